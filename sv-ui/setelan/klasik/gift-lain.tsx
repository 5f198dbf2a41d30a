/*
 * Explains what a gift is worth that stands in no team column, in three views of the same rules.
 * The tier cards walk through KOIN_TINGKAT, the calculator takes one number of coins and a team,
 * and the table lists the coins that rupa names. Distances and tiers come from game, seconds and
 * wording from rupa, so the views agree with each other. The cards and the calculator can also
 * send a test gift through game.uji.
 */
import { useState } from 'react';
import { DAFTAR_TIM, type Tim } from '../../../sv-game/shared/tim';
import { Ikon } from '../../icons';
import { formatAngka, formatDesimal } from '../../inti/dasar/angka';
import { InputAngka, Segmen } from '../../kit';
import { TombolCoba } from '../baris';
import { BagianLanjut } from '../kartu';
import { GambarAksi } from './gambar';
import { type GameKlasik, kindKoin, teksEfekKoin, teksJarakKoin } from './game';
import { Tabel } from './tabel';

/** How a game tells what a gift does that stands in no column. */
export interface RupaGiftLain {
  /** Seconds of the push that the coins buy, under the current rules. */
  detikKoin(koin: number): number;
  /** Ends the section's sentence, after the tiers' distances. */
  akhirTeks: string;
  /** On a tier's card: the word before its seconds, and what follows them on the highest. */
  kataLama: string;
  /**
   * Left out, the highest card simply ends after its seconds.
   */
  akhirTertinggi?: string;
  /** The unit as a word: "meter". */
  namaSatuan: string;
  /**
   * One table row for each number, in the order given here.
   */
  koinTabel: readonly number[];
  catatanCombo: string;
}

interface Props {
  game: GameKlasik;
  rupa: RupaGiftLain;
}

const teksDetik = ({ detikKoin }: RupaGiftLain, koin: number) => `${formatDesimal(detikKoin(koin))} dtk`;

/**
 * One tier, where i counts from 0 and the heading from 1. The distance and seconds are those of
 * the tier's lowest coin value, not of its whole range.
 */
function KartuTingkat({ game, rupa, i }: Props & { i: number }) {
  const koin = game.KOIN_TINGKAT[i];
  // Undefined on the highest tier, which then shows an open range such as "100+". Elsewhere the
  // range ends one coin below the next threshold: 5 followed by 15 reads "5–14". This needs
  // KOIN_TINGKAT in rising order.
  const berikut = game.KOIN_TINGKAT.at(i + 1);
  return (
    <li className="kartu">
      <header>
        <b>Tingkat {i + 1}</b>
        <span className="br-harga">{berikut ? `${koin}–${berikut - 1}` : `${koin}+`} koin</span>
      </header>
      <p>
        Gift {koin} koin = <b>{teksJarakKoin(game, koin)}</b> {rupa.kataLama} {teksDetik(rupa, koin)}
        {!berikut && rupa.akhirTertinggi}
      </p>
      {DAFTAR_TIM.map((tim) => {
        // The coins and both teams' actions are read at the same index, so KIND_TINGKAT needs an
        // entry for each threshold.
        const kind = game.KIND_TINGKAT[tim][i];
        const { label } = game.AKSI[kind];
        return (
          <div key={tim} className={`br-sisi br-${tim}`}>
            <GambarAksi game={game} kind={kind} />
            <div>
              <b>{label}</b>
              <small className="br-efek">{game.tim[tim].judul}</small>
            </div>
            <TombolCoba
              label={`Coba ${label}`}
              title={`Coba gift ${koin} koin ${game.tim[tim].pendek}`}
              onClick={() => void game.uji.aksi(kind, 1, koin)}
            />
          </div>
        );
      })}
    </li>
  );
}

function HitungCepat({ game, rupa }: Props) {
  // Changes only when the field commits a number. Its minimum of 1 matters, because the worth per
  // coin is a division by this value: 67 over 5 coins shows 13.4 per coin.
  const [koin, aturKoin] = useState(99);
  const [tim, aturTim] = useState<Tim>('maju');
  // Worked out from the coins and the team on each render, not stored, so the label, the tier and
  // the test gift follow both fields at once.
  const kind = kindKoin(game, koin, tim);
  const { label, tingkat } = game.AKSI[kind];
  return (
    <div className={`kartu jajar kl-hitung br-${tim}`}>
      <span>
        <b>Hitung cepat:</b> gift senilai
      </span>
      <InputAngka
        id={`${game.awalan}Hitung`}
        label="Jumlah koin satu gift"
        belakang="koin"
        min={1}
        max={100_000}
        style={{ width: 140 }}
        value={koin}
        onCommit={aturKoin}
      />
      <Segmen<Tim>
        label="Tim pengirim"
        value={tim}
        options={DAFTAR_TIM.map((sisi) => [sisi, `${game.tim[sisi].panah} ${game.tim[sisi].pendek}`])}
        onChange={aturTim}
      />
      <output htmlFor={`${game.awalan}Hitung`}>
        <b className="kl-tim">{teksEfekKoin(game, koin, tim)}</b>
        <small className="sk-sub">
          {label} · tingkat {tingkat} · {teksDetik(rupa, koin)} · {formatDesimal(game.jarakKoin(koin) / koin, 2)}{' '}
          {game.satuan} per koin
        </small>
      </output>
      <button type="button" className="btn kecil hanya-pc" onClick={() => void game.uji.aksi(kind, 1, koin)}>
        <Ikon name="play" size={14} /> Coba gift ini
      </button>
    </div>
  );
}

/** The tiers' cards, a calculator and a table. */
export function GiftLain({ game, rupa }: Props) {
  // Must not be empty: the column's head is made by raising its first letter, "meter" to "Meter".
  const { namaSatuan } = rupa;
  const judul = `Tabel koin → ${namaSatuan}`;
  // The unit is not said again where it is the column's own name.
  const jarak = (koin: number) =>
    namaSatuan === game.satuan ? game.formatJarak(game.jarakKoin(koin)) : teksJarakKoin(game, koin);
  // The cards are keyed by their coins, so the thresholds have to differ from one another.
  return (
    <>
      <ul className="kl-tingkat" data-jumlah={game.KOIN_TINGKAT.length}>
        {game.KOIN_TINGKAT.map((koin, i) => (
          <KartuTingkat key={koin} game={game} rupa={rupa} i={i} />
        ))}
      </ul>
      <HitungCepat game={game} rupa={rupa} />
      <BagianLanjut
        judul={judul}
        ringkas={`makin besar gift, makin banyak ${namaSatuan} per koin · tidak ada gift yang lebih rugi`}
      >
        <Tabel
          label={judul}
          kolom={['Koin satu gift', namaSatuan[0].toUpperCase() + namaSatuan.slice(1), 'Lama dorongan', 'Tingkat']}
          baris={rupa.koinTabel.map((koin) => [
            `${formatAngka(koin)} koin`,
            jarak(koin),
            teksDetik(rupa, koin),
            game.tingkatKoin(koin),
          ])}
        />
        <small className="sk-sub">{rupa.catatanCombo}</small>
      </BagianLanjut>
    </>
  );
}
