import { jepit } from '../../shared/bersih/saring';
import { type AturanPentoldaki, KOIN_BESAR_PENTOLDAKI } from '../../shared/pentoldaki';
import type { Tim } from '../../shared/tim';
import type { FasePentoldaki, VarianSinemaPentoldaki } from './tipe';

// Times are seconds, distances metres.

export const LANGKAH_PENTOLDAKI = 1 / 60;
/** Of every comparison of times and positions. */
export const TOLERANSI = 1e-9;
/** The clock time of something that has not happened yet. */
export const BELUM_PERNAH = -99;

/** The get-ready phase of a round. */
export const AYO_PENTOLDAKI = 1.6;
/** Shares of an end's HP whose crossing is announced. */
export const AMBANG_HP_PENTOLDAKI: readonly number[] = Object.freeze([0.6, 0.3, 0.1]);
/** Time without a press after which the seller looks back at the host. */
export const MENOLEH_PENTOLDAKI = 5;

/** A press at most `penyangga` before the landing is kept; no jump starts within `jedaDarat` after it. */
export const LOMPAT_PENTOLDAKI = Object.freeze({ puncak: 1, lama: 0.65, penyangga: 0.15, jedaDarat: 0.12 });

export const ALIRAN_DORONG_PENTOLDAKI = Object.freeze({
  /** A new push takes this long to reach its rate. */
  rampMasuk: 0.3,
  /** Of one push, m/s. */
  vMaks: 150,
  /** For this long after a push, obstacles are swept away instead of hit. */
  sesudah: 0.5,
});

/** The push duel: the gap between the teams' gifts, its least length, the rest after it, the coins of its levels. */
export const ADU_PENTOLDAKI = Object.freeze({ jendela: 2.5, minimal: 3, jeda: 6, lv2: 30, lv3: 100 });

export function levelAduPentoldaki(koin: number): number {
  if (koin >= ADU_PENTOLDAKI.lv3) return 3;
  return koin >= ADU_PENTOLDAKI.lv2 ? 2 : 1;
}

/** Between the breaking blow and the result: the beats of the countdown, the burst, and the slow motion. */
export const AKHIR_PENTOLDAKI = Object.freeze({
  lama: 5.5,
  hitung: [0.4, 1, 1.6],
  brak: 2.2,
  lambatDari: 0.4,
  lambatSampai: 2.2,
  skala: 0.2,
} as const);

/** The speed of the picture, `t` seconds after a round was decided. The simulation never slows. */
export const skalaWaktuAkhirPentoldaki = (t: number): number =>
  t > AKHIR_PENTOLDAKI.lambatDari && t < AKHIR_PENTOLDAKI.lambatSampai ? AKHIR_PENTOLDAKI.skala : 1;

export const SINEMA_PENTOLDAKI = Object.freeze({
  lama: 6.4,
  /** Added when the other team answers within `jendelaDuel`. */
  duel: 1.2,
  maks: 9,
  /** From the end of a full cinematic to the start of the next. */
  jedaAntar: 12,
  jendelaDuel: 2.5,
  besarKoin: KOIN_BESAR_PENTOLDAKI,
  /** Added for each further big gift of the same team. */
  gabung: 0.5,
  /** This near to its goal, a team gets the close variant. */
  dekat: 90,
});

interface SaatSinema {
  fase: FasePentoldaki;
  sinematik?: AturanPentoldaki['sinematik'];
  /** Since the last cinematic ended. */
  sejak?: number;
}

/** The form in which a big gift is shown. */
export function pilihSinemaPentoldaki(saat: SaatSinema): 'penuh' | 'singkat' | null {
  const { fase, sinematik = 'penuh', sejak = Number.POSITIVE_INFINITY } = saat;
  if (sinematik === 'mati') return null;
  const penuh = sinematik === 'penuh' && fase === 'main' && sejak >= SINEMA_PENTOLDAKI.jedaAntar - TOLERANSI;
  return penuh ? 'penuh' : 'singkat';
}

export function varianSinemaPentoldaki(tim: Tim, pos: number, panjang: number): VarianSinemaPentoldaki {
  const lereng = Math.max(1, panjang);
  const z = jepit(pos, 0, lereng);
  if ((tim === 'maju' ? lereng - z : z) <= SINEMA_PENTOLDAKI.dekat) return 'dekat';
  const pemimpin = z >= lereng / 2 ? 'maju' : 'mundur';
  return tim === pemimpin ? 'unggul' : 'tertinggal';
}

export interface BabakSinemaPentoldaki {
  babak: 'pembuka' | 'dekat' | 'varian';
  /** How far the stage has come, and the fade-out at the very end; both from 0 to 1. */
  u: number;
  keluar: number;
}

const BABAK = { pembuka: 1.4, dekat: 4.2, keluar: 0.45 };

/** The stage of a cinematic, `t` seconds after its start. On the frame path, hand it a record to fill. */
export function babakSinemaPentoldaki(
  t: number,
  lama: number = SINEMA_PENTOLDAKI.lama,
  duel = false,
  hasil: BabakSinemaPentoldaki = { babak: 'pembuka', u: 0, keluar: 0 },
): BabakSinemaPentoldaki {
  const akhirDekat = BABAK.dekat + (duel ? SINEMA_PENTOLDAKI.duel : 0);
  hasil.keluar = jepit((t - (lama - BABAK.keluar)) / BABAK.keluar, 0, 1);
  if (t < BABAK.pembuka) {
    hasil.babak = 'pembuka';
    hasil.u = t / BABAK.pembuka;
  } else if (t < akhirDekat) {
    hasil.babak = 'dekat';
    hasil.u = (t - BABAK.pembuka) / (akhirDekat - BABAK.pembuka);
  } else {
    hasil.babak = 'varian';
    hasil.u = Math.min(1, (t - akhirDekat) / Math.max(0.1, lama - akhirDekat));
  }
  return hasil;
}

/** The rows of buyers and cats. */
export const BARISAN_PENTOLDAKI = Object.freeze({
  /** Between neighbours in a row. */
  jarak: 0.36,
  /** Between the hops of neighbours after the seller's jump. */
  tunda: 0.085,
  lompatLama: 0.65,
  lompatTinggi: 1,
  /** Members from which on a team stands in one more row. */
  lapisMulai: 10,
  lapisMaks: 3,
  /** The puff of one who joins. */
  gabungLama: 1.35,
  /** From the cart to the seller, the first buyer and the first cat. The sprites bring their own. */
  hostJarak: 2.15,
  pembeliMulai: 2.95,
  kucingMulai: 0.55,
});

/** What keeps the simulation bounded. */
export const BATAS_INTI = Object.freeze({
  kejadian: 5000,
  /** Senders named in one gift event. */
  pengirimTeratas: 3,
  /** Senders of a kind are counted together until it rests this long, up to `namaPengirim` of them. */
  jendelaPengirim: 5,
  namaPengirim: 100_000,
  /** A team above `timBesar` members keeps a ranking for `umurPeringkat`. */
  timBesar: 500,
  umurPeringkat: 0.25,
  /** Big-gift notices that wait for the next step. */
  kabarBesar: 50,
  /** Characters of a viewer's name. */
  nama: 60,
});
