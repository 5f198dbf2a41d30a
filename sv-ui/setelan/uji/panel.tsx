import '../baris/baris.css';
import './panel.css';
import { useState } from 'react';
import { DAFTAR_TIM, type Tim } from '../../../sv-game/shared/tim';
import { Ikon } from '../../icons';
import { formatAngka } from '../../inti/dasar/angka';
import { InputAngka } from '../../kit';
import { gayaWarnaPapan, type WarnaPapan } from '../papan/logika';
import { TEKS_UJI_TANPA_STATISTIK, type UjiGame } from './panggil';

const KOIN_UJI_MAKS = 50_000;
const JUMLAH_BERUNTUN = 10;

export interface TombolUji {
  teks: string;
  title: string;
  coba: () => unknown;
}

/** One tier's button; `km` is the melayang action that it shows. */
export interface TingkatUji {
  kind: string;
  koin: number;
  title: string;
  km?: string;
}

export interface PropsPanelUjiGift {
  uji: UjiGame;
  /** Element id of the free value's field. */
  idKoin: string;
  warna?: WarnaPapan;
  judul: (tim: Tim) => string;
  /** The lowest first: the combo and the free value use its kind. */
  tingkat: (tim: Tim) => readonly TingkatUji[];
  like: Readonly<Record<Tim, string>>;
  /** Sent with the likes as their free trigger. */
  gratisLike?: string;
  titleLike?: (tim: Tim) => string;
  titleCombo?: string;
  koinAwal?: number;
  /** What the free value is worth, after the "=" and before the full stop. */
  nilai: (koin: number) => string;
  /** Tests that take both teams. */
  ekstra?: readonly TombolUji[];
}

export function tombolTim(props: PropsPanelUjiGift, tim: Tim, bebas: number): TombolUji[] {
  const { uji, like, gratisLike, titleLike, titleCombo } = props;
  const tingkat = props.tingkat(tim);
  const [{ kind: terkecil, koin: termurah, km: kmTermurah }] = tingkat;
  // Most games find a gift's action by its coins. Where the tiers name theirs, the streamer's prices decide.
  const sampai = tingkat.findLast(({ km, koin }) => km && koin <= bebas) ?? tingkat[0];
  return [
    ...tingkat.map(({ kind, koin, title, km }) => ({
      teks: `${formatAngka(koin)} koin`,
      title,
      coba: () => uji.aksi(kind, 1, koin, '', km),
    })),
    {
      teks: `Combo ×${JUMLAH_BERUNTUN}`,
      title: titleCombo ?? `${JUMLAH_BERUNTUN} gift ${formatAngka(termurah)} koin sekaligus (combo)`,
      coba: () => uji.aksi(terkecil, JUMLAH_BERUNTUN, termurah, '', kmTermurah),
    },
    {
      teks: `Like ×${JUMLAH_BERUNTUN}`,
      title: titleLike?.(tim) ?? `${JUMLAH_BERUNTUN} dorongan like`,
      coba: () => uji.aksi(like[tim], JUMLAH_BERUNTUN, 0, gratisLike),
    },
    {
      teks: `${formatAngka(bebas)} koin`,
      title: `Satu gift ${formatAngka(bebas)} koin`,
      coba: () => uji.aksi(sampai.kind, 1, bebas, '', sampai.km),
    },
  ];
}

/** For each team a test of every tier, a combo, a burst of likes, a gift of any value and a viewer who joins. */
export function PanelUjiGift(props: PropsPanelUjiGift) {
  const { uji, idKoin, warna, judul, koinAwal = 99, nilai, ekstra = [] } = props;
  const [bebas, aturBebas] = useState(Math.min(koinAwal, KOIN_UJI_MAKS));
  return (
    <div className="uji-panel" style={gayaWarnaPapan(warna)}>
      {DAFTAR_TIM.map((tim) => (
        <section key={tim} className={`uji-tim br-${tim}`} aria-label={`Coba gift ${judul(tim)}`}>
          <b>{judul(tim)}</b>
          <div>
            {tombolTim(props, tim, bebas).map(({ teks, title, coba }, i) => (
              // biome-ignore lint/suspicious/noArrayIndexKey: the free value may read as a tier does.
              <button key={i} type="button" className="btn kecil" title={title} onClick={coba}>
                {teks}
              </button>
            ))}
            <button type="button" className="btn kecil uji-gabung" onClick={() => uji.gabung(tim)}>
              Coba gabung
            </button>
          </div>
        </section>
      ))}
      <div className="jajar">
        <span>Gift bebas senilai</span>
        <InputAngka
          id={idKoin}
          label="Koin gift coba"
          belakang="koin"
          min={1}
          max={KOIN_UJI_MAKS}
          style={{ width: 140 }}
          value={bebas}
          onCommit={aturBebas}
        />
        <small className="sk-sub">
          = {nilai(bebas)}. {TEKS_UJI_TANPA_STATISTIK}
        </small>
        {ekstra.map(({ teks, title, coba }) => (
          <button key={teks} type="button" className="btn kecil" title={title} onClick={coba}>
            <Ikon name="putar" size={14} /> {teks}
          </button>
        ))}
      </div>
    </div>
  );
}
