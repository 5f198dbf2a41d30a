/*
 * Lets a streamer set how many rupiah make a coin in one game and whether words in the message
 * choose a team. NilaiDonasi works on settings its parent already has, while KartuNilaiDonasi
 * reads them from the store and puts the same fields in a card that a page can jump to.
 */
import type { SetelanJoin } from '../../../sv-game/shared/aturan/join';
import type { Tim } from '../../../sv-game/shared/tim';
import { ambilDefinisiGame, type IdGameWeb } from '../../inti/model-game/definisi';
import { BarisSetelan, InputAngka, Sakelar } from '../../kit';
import { angkaJoin } from '../aturan/ikat';
import { pakaiLompatBagian } from '../bersama/lompat';
import { BagianKartu } from '../kartu';
import { pakaiSetelanGame, ubahJoin } from '../toko';
import { BatasEfekDonasi } from './batas-efek';

export interface PropsNilaiDonasi {
  gameId: string;
  /** Beginning of the field's id. */
  awalan: string;
  /**
   * Must be the settings of `gameId`, as the fields show these but write under that id.
   */
  join: SetelanJoin;
  tim: Readonly<Record<Tim, { judul: string }>>;
}

/** What a donation is worth in one game, and whether its message chooses the team. */
export function NilaiDonasi({ gameId, awalan, join, tim }: PropsNilaiDonasi) {
  // The switch changes `donasiKata` alone. The two words stay stored and named in the note, so
  // switching it on again brings them back.
  return (
    <div>
      <BarisSetelan
        title="Nilai donasi"
        note="Nominal donasi dihitung jadi koin, lalu mendorong seperti Gift lain untuk tim donatur"
      >
        <div className="jajar">
          <InputAngka
            id={`${awalan}RpKoin`}
            label="Rupiah donasi per 1 koin"
            depan="Rp"
            style={{ width: 150 }}
            {...angkaJoin(join, gameId, 'rpKoin')}
          />
          <b>= 1 koin</b>
        </div>
      </BarisSetelan>
      <BarisSetelan
        title="Pilih tim lewat pesan"
        note={`Pesan berisi "${join.kataMaju}" = ${tim.maju.judul}, "${join.kataMundur}" = ${tim.mundur.judul}`}
      >
        <Sakelar
          label="Kata tim di pesan donasi"
          on={join.donasiKata}
          onChange={(donasiKata) => ubahJoin((kini) => Object.assign(kini, { donasiKata }), gameId)}
        />
      </BarisSetelan>
      <BatasEfekDonasi />
    </div>
  );
}

/**
 * Shared by the card and the jump to it; with different ids the jump would find no card.
 */
const ID_KARTU = 'dn-nilai';

/** The same as a card of its own, under a gift board. `bagian` is the section that the page was opened at. */
export function KartuNilaiDonasi({ id, bagian }: { id: IdGameWeb; bagian?: string }) {
  const { data } = pakaiSetelanGame<string>(id);
  // Stands above the early return because a hook has to run at every render, also while the
  // settings are not there yet.
  pakaiLompatBagian(bagian, { donasi: ID_KARTU });
  if (!data) return null;
  return (
    <BagianKartu id={ID_KARTU} bagian="donasi" ikon="donasi" judul="Donasi">
      <NilaiDonasi gameId={id} awalan="dn" join={data.join} tim={ambilDefinisiGame<IdGameWeb>(id).TIM} />
    </BagianKartu>
  );
}
