import { createTampilDuaKubu, type KabarGabung, type TampilDuaKubu } from '../../../runtime/kanvas/dua-kubu';
import type { Tim } from '../../../shared/tim';
import { BEDA_DUAKUBU } from '../../dua-kubu/beda';
import type { PentasDuaKubu } from '../../dua-kubu/halaman/tipe';
import type { IntiDuaKubu, KeadaanDuaKubu, PerTim } from '../../dua-kubu/inti';
import type { KartuDuaKubu, SutradaraDuaKubu } from '../../dua-kubu/sutradara';
import { tulisPasDuaKubu } from '../../dua-kubu/teks';
import { nolPerTim } from '../../mesin/inti/keadaan';
import { type Ctx, gambarElipsLomba, isiGarisLomba, taruhLomba, ukurTeksLomba } from '../../mesin/kanvas';
import type { OpsiBunyi } from '../../mesin/pentas';
import { PALET_PACU3 as PALET, WARNA_TIM_PACU3 as WARNA } from '../palet';
import type { PresetPacu3 } from '../rupa';
import type { SuaraPacu3 } from '../suara';
import { buatTeksCaraDuaKubuPacu3 } from './teks';

export type PentasDuaKubuPacu3 = PentasDuaKubu<PresetPacu3, SuaraPacu3>;

interface VisualDuaKubu {
  /** Where the lead puts each boat, and where it is shown: slid back by a hold, kicked by a push. */
  x: PerTim<number>;
  xTampil: PerTim<number>;
  geser: PerTim<number>;
  sentak: PerTim<number>;
  putar: PerTim<number>;
  angkat: PerTim<number>;
  /** The stroke's phase, and the hull's bend. */
  kayuh: PerTim<number>;
  lentur: PerTim<number>;
  /** Metres by which each lane's rope has run. */
  taliM: PerTim<number>;
  /** Where a gate stands when the leader's bow reaches it, and what is left of the last change of lead. */
  xAcuan: number;
  timAcuan: Tim | null;
  geserAcuan: number;
  hitung: { n: number; t0: number } | null;
  /** The clash banner, and the director's record that was taken last. */
  adu: SutradaraDuaKubu['adu'];
  aduSumber: SutradaraDuaKubu['adu'];
  /** From 0, full cards, to 1, the chips that leave room for a splash. */
  kS: number;
}

/** What every part of the page's presentation works on. */
export interface KonteksDuaKubuPacu3 {
  readonly pentas: PentasDuaKubuPacu3;
  readonly I: IntiDuaKubu;
  readonly S: KeadaanDuaKubu;
  readonly A: SutradaraDuaKubu;
  readonly T: TampilDuaKubu;
  readonly V: VisualDuaKubu;
  bunyi(kunci: string, opsi?: OpsiBunyi): boolean;
  teksCara: string;
  tampilCara: boolean;
  /** Gifts a second, smoothed; and whether they are a flood. */
  lajuGift: number;
  ramai: boolean;
  /** A record's number as it is to be shown: in a flood it changes no more than ten times a second. */
  tenang(pemilik: object, kunci: string, nilai: number): number;
  readonly kabar: (KabarGabung & { t0: number })[];
  readonly yKartu: WeakMap<KartuDuaKubu, number>;
}

export const X_PERAHU = 372;
const JEDA_TENANG = 0.1;

/** A long boat small enough for a score plate: a true one would be a line there. Both bows point at the middle. */
function ikon(ctx: Ctx, tim: Tim, x: number, y: number, skala: number) {
  taruhLomba(ctx, x, y - 6, skala);
  if (tim === 'mundur') ctx.scale(-1, 1);
  for (const dx of [-17, 1, 19]) gambarElipsLomba(ctx, dx, -27, 8, 8, PALET.kulit, 3);
  ctx.beginPath();
  ctx.moveTo(-40, -36);
  ctx.quadraticCurveTo(-32, -20, -18, -19);
  ctx.lineTo(18, -19);
  ctx.quadraticCurveTo(34, -22, 42, -46);
  ctx.quadraticCurveTo(46, 2, 16, 4);
  ctx.lineTo(-18, 4);
  ctx.quadraticCurveTo(-42, 0, -40, -36);
  isiGarisLomba(ctx, tim === 'maju' ? PALET.emas : PALET.krem, 4);
  ctx.fillStyle = WARNA[tim].gelap;
  ctx.fillRect(-27, -10, 54, 6);
  ctx.restore();
}

const visualAwal = (): VisualDuaKubu => ({
  x: { maju: X_PERAHU, mundur: X_PERAHU },
  xTampil: { maju: X_PERAHU, mundur: X_PERAHU },
  geser: nolPerTim(),
  sentak: nolPerTim(),
  putar: nolPerTim(),
  angkat: nolPerTim(),
  kayuh: { maju: 0, mundur: 0.4 },
  lentur: nolPerTim(),
  taliM: nolPerTim(),
  xAcuan: 0,
  timAcuan: null,
  geserAcuan: 0,
  hitung: null,
  adu: null,
  aduSumber: null,
  kS: 0,
});

export function buatKonteksDuaKubuPacu3(
  pentas: PentasDuaKubuPacu3,
  bunyi: KonteksDuaKubuPacu3['bunyi'],
): KonteksDuaKubuPacu3 {
  const { S } = pentas;
  const tertahan = new WeakMap<object, Record<string, { nilai: number; t: number }>>();

  function tenang(pemilik: object, kunci: string, nilai: number): number {
    if (!D.ramai) return nilai;
    const semua = tertahan.get(pemilik) ?? {};
    tertahan.set(pemilik, semua);
    semua[kunci] ??= { nilai, t: S.now };
    const satu = semua[kunci];
    if (S.now - satu.t >= JEDA_TENANG || S.now < satu.t) {
      satu.nilai = nilai;
      satu.t = S.now;
    }
    return satu.nilai;
  }

  const D: KonteksDuaKubuPacu3 = {
    pentas,
    I: pentas.inti,
    S,
    A: pentas.sutradara,
    T: createTampilDuaKubu({
      tulis: tulisPasDuaKubu,
      lebarTeks: ukurTeksLomba,
      label: BEDA_DUAKUBU.pacu3.label,
      pelari: { maju: 'JALUR KAWAN', mundur: 'JALUR LAWAN' },
      ikon,
    }),
    V: visualAwal(),
    bunyi,
    teksCara: buatTeksCaraDuaKubuPacu3(pentas),
    tampilCara: true,
    lajuGift: 0,
    ramai: false,
    tenang,
    kabar: [],
    yKartu: new WeakMap(),
  };
  return D;
}

/** The splash on the screen: outside the race the director's waits unseen. */
export const splashKini = ({ A }: KonteksDuaKubuPacu3) => (A.bekuSplash ? null : A.splash);
