import type { Titik } from '../../../runtime/kanvas/sprite/tipe';
import { jepit } from '../../../shared/bersih/saring';
import type { Tim } from '../../../shared/tim';
import { type NamaSeniJalur, seniTerpasangPacu3 } from '../seni/daftar';

// A hull's own coordinates: the origin on the water line at mid-length, x towards the bow, y down.

// biome-ignore format: a list of names
export type JangkarJalur =
  | 'puncakBuritan' | 'buritanTempel' | 'pompong' | 'ekor'
  | 'dekLuan' | 'ukiranLuan' | 'dasarLuan' | 'hidung' | 'ukiranDalam' | 'garisAir';

export interface TitikJalur extends Readonly<Record<JangkarJalur, Titik>> {
  /** The seats and the rim, from the stern on. */
  readonly kursi: readonly Titik[];
  readonly bibir: readonly Titik[];
  readonly lebar: readonly [kiri: number, kanan: number];
}

// biome-ignore format: rows of points
export const TITIK_JALUR: TitikJalur = {
  // The stern: the top of its post, where pushes attach, the engine mount, the tip of the tail.
  puncakBuritan: [-263.9, -97.7],
  buritanTempel: [-268.2, -21.6],
  pompong: [-258, -1.6],
  ekor: [-280, -82],
  // The bow: the dancer's deck, the carved head, the water line, the foremost point, the carving's inner side.
  dekLuan: [221.9, -24.7],
  ukiranLuan: [268.6, -60.6],
  dasarLuan: [246.4, 0],
  hidung: [280, -49.8],
  ukiranDalam: [251.1, -41.2],
  garisAir: [0, 0],
  kursi: [
    [-155.1, -18.7], [-109.2, -18.1], [-65.1, -17.6], [-21.9, -17.5], [25.4, -17.6], [68, -17.9], [112.3, -18.5], [157.7, -19.7],
  ],
  bibir: [
    [-197.9, -20.8], [-164.6, -19.2], [-105.7, -18.4], [-46.8, -17.9], [2.3, -17.9],
    [51.3, -18], [110.2, -18.8], [169.1, -20.4], [192.6, -21.6], [202.5, -22.4],
  ],
  lebar: [-281, 281],
};

export const JUMLAH_KURSI_PACU3 = TITIK_JALUR.kursi.length;
export const SENI_JALUR_PACU3: Readonly<Record<Tim, NamaSeniJalur>> = { maju: 'jalur-tuan', mundur: 'jalur-saingan' };

const titikDari = (tim: Tim) => seniTerpasangPacu3[SENI_JALUR_PACU3[tim]]?.titik ?? TITIK_JALUR;

/** An anchor of a team's boat, as its picture has it when that is loaded. */
export const titikJalur = (nama: JangkarJalur, tim: Tim = 'maju'): Titik => titikDari(tim)[nama];
export const titikKursi = (kursi: number, tim: Tim = 'maju'): Titik => titikDari(tim).kursi[kursi];

/** The y of the rim; beyond its ends it stays level. */
export function tinggiBibirPacu3(x: number): number {
  const { bibir } = TITIK_JALUR;
  let i = 1;
  while (i < bibir.length - 1 && bibir[i][0] < x) i++;
  const bagian = jepit((x - bibir[i - 1][0]) / (bibir[i][0] - bibir[i - 1][0]), 0, 1);
  return bibir[i - 1][1] + (bibir[i][1] - bibir[i - 1][1]) * bagian;
}

/** What a bend adds to the y of every point at `x`. Above 0 it lifts the middle of the hull. */
export const lenturJalur = (x: number, lentur: number): number =>
  lentur ? -16 * lentur * (1 - jepit(x / 260, -1, 1) ** 2) : 0;
