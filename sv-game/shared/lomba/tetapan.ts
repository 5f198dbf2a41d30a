import type { TierLomba } from './aksi';

/** Metres of the track. The race position runs over them with the clock, whatever the teams do. */
export const PANJANG = 1000;
/** Format number of a race's settings document. */
export const FORMAT = 1;
export const LANGKAH_PER_DETIK = 60;

/** Seconds from a gift's arrival to its hit. */
export const KENA: Readonly<Record<TierLomba, number>> = { 1: 0.45, 2: 0.5, 3: 0.6, 4: 0.7, 5: 0.8 };

export const KARET_PILIH = ['mati', 'ringan', 'kuat'] as const;
export type KaretLomba = (typeof KARET_PILIH)[number];
/** The share of the gap beyond `BATAS_KARET` metres that the rubber band takes back in a second. */
export const KARET: Readonly<Record<KaretLomba, number>> = { mati: 0, ringan: 0.01, kuat: 0.025 };
export const BATAS_KARET = 200;

export const SINEMATIK = ['penuh', 'singkat', 'mati'] as const;

/** `pecahan` keeps two decimals; all other numbers are whole. */
export type RentangAturan = readonly [min: number, maks: number, pecahan?: true];

/** The ranges of the numbers that the rules of every race have. */
export const RENTANG_LOMBA = {
  durasi: [60, 600],
  hostKuat: [0, 200],
  hitungAkhir: [3, 20],
  lambatAkhir: [0, 5],
  skalaLambat: [0.25, 1, true],
  jedaHasil: [2, 10],
  likeMeter: [1, 20],
  targetWin: [1, 999],
  seriPiala: [0, 9],
  shareJeda: [0, 600],
} as const satisfies Record<string, RentangAturan>;
