import type { Tim } from '../tim';

/** Coin values of the ten tiers; a gift reaches the highest tier it can pay for. */
export const TANGGA_KOIN: readonly number[] = Object.freeze([1, 5, 10, 20, 30, 99, 199, 299, 499, 999]);
export const JUMLAH_TINGKAT_POLES = TANGGA_KOIN.length;
/** The first tier whose vehicles play a cinematic. */
export const TINGKAT_SINEMA_POLES = 6;
/** The five-step tier that stands for each of the ten. */
export const TINGKAT_LAMA: readonly number[] = Object.freeze([1, 2, 3, 3, 4, 5, 5, 5, 5, 5]);

/** The base vehicles of each team, and the coins that reach each of them. */
export const TANGGA_AKSI_LAMA: readonly number[] = Object.freeze([1, 5, 10, 30, 100]);
export const KENDARAAN_TANJAKAN = {
  maju: ['gokartKawan', 'trukKawan', 'buldoserKawan', 'roket', 'jetKawan'],
  mundur: ['gokartLawan', 'trukLawan', 'buldoserLawan', 'tnt', 'jet'],
} as const satisfies Record<Tim, readonly string[]>;

/** The kinds that each team may use in a gift rule or on a step of the join ladder. */
export const AKSI_TIM_TANJAKAN = {
  maju: [...KENDARAAN_TANJAKAN.maju, 'bensin', 'winTambah'],
  mundur: [...KENDARAAN_TANJAKAN.mundur, 'sapi', 'mobil', 'badai', 'kuras', 'winKurang'],
} as const satisfies Record<Tim, readonly string[]>;

/** The kinds whose push follows the coins of the gift. */
export const KIND_KOIN_TANJAKAN: ReadonlySet<string> = new Set([
  ...KENDARAAN_TANJAKAN.maju,
  ...KENDARAAN_TANJAKAN.mundur,
  'sapi',
  'mobil',
  'badai',
]);

export const JENIS_LIKE: ReadonlySet<string> = new Set(['like', 'likeMaju', 'likeMundur']);

/** Display metres that one gift coin pushes. */
export const METER_PER_KOIN = 10;
