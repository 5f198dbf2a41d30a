/*
 * Shows the card of free actions for a team game, one row with a switch for each free trigger.
 * Rows are drawn from the game's stored join settings, and a switch writes back through the
 * settings store under the same game id, so the card keeps no state of its own. Until the settings
 * are there it shows nothing.
 */
import { Fragment } from 'react';
import { keRekam } from '../../../sv-game/shared/bersih/saring';
import { DAFTAR_TIM, type Tim } from '../../../sv-game/shared/tim';
import { ambilDefinisiGame, type IdGameWeb } from '../../inti/model-game/definisi';
import { BarisSetelan, Sakelar } from '../../kit';
import { pakaiLompatBagian } from '../bersama/lompat';
import { LABEL_PEMICU_GRATIS, PEMICU_GRATIS_HP, pemicuGratisNyala, setPemicuGratis } from '../hp/model-gratis';
import { ketPemicuGratisHp } from '../hp/teks';
import { BagianKartu } from '../kartu';
import { pakaiSetelanGame, ubahJoin } from '../toko';
import { isianKata } from './ikat';
import { InputKata } from './input-kata';

const ID_BAGIAN = 'gt-gratis';

/** `bagian` is the section that the page was opened at. */
export interface PropsGratisTim {
  id: IdGameWeb;
  bagian?: string;
}

/**
 * Joining by comment with its two words, and the switches of likes, follows and shares, for games whose rules page only
 * says how strong these are.
 */
export function KartuGratisTim({ id, bagian }: PropsGratisTim) {
  const { data } = pakaiSetelanGame<string>(id);
  const { TIM } = ambilDefinisiGame<IdGameWeb>(id);
  // This stays above the early return, so that it runs on every render in the same order, as React
  // requires of hooks.
  pakaiLompatBagian(bagian, { gratis: ID_BAGIAN });
  if (!data) return null;
  const { join } = data;
  // One row for a team's join word, titled with the team name from the game's definition; the
  // label also names the input.
  function kata(tim: Tim) {
    const label = `Kata gabung ${TIM[tim].judul}`;
    return (
      <BarisSetelan key={tim} title={label}>
        <InputKata label={label} {...isianKata(join, id, tim)} />
      </BarisSetelan>
    );
  }
  return (
    <BagianKartu id={ID_BAGIAN} bagian="gratis" ikon="suka" judul="Gratis">
      <div>
        {PEMICU_GRATIS_HP.map((pemicu) => {
          const nama = LABEL_PEMICU_GRATIS[pemicu];
          // Read once for two uses: it sets the switch, and for comments it decides whether the
          // word rows follow. With comments off, the words are hidden but not changed here.
          const nyala = pemicuGratisNyala(join, pemicu);
          return (
            <Fragment key={pemicu}>
              <BarisSetelan title={nama} note={ketPemicuGratisHp(id, data, pemicu)}>
                <Sakelar
                  label={`${nama} menyala`}
                  on={nyala}
                  onChange={(on) => ubahJoin((kini) => setPemicuGratis(keRekam(kini), pemicu, on), id)}
                />
              </BarisSetelan>
              {pemicu === 'komentar' && nyala && DAFTAR_TIM.map(kata)}
            </Fragment>
          );
        })}
      </div>
    </BagianKartu>
  );
}
