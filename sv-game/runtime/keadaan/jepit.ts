import { adalahRekam, jepit, potongAwal } from '../../shared/bersih/saring';

// The sanitisers of snapshots and other stored records. They are stricter than those of settings: a numeric text is
// not a number here, since only our own code has written these records.

/** Longest name of a viewer that a game keeps. */
export const NAMA_MAKS = 40;

export type Peta<T> = Record<string, T>;

/** A map without inherited keys, so that a viewer may be called "constructor". */
export const buatPeta = <T>(): Peta<T> => Object.create(null);

export const salinPeta = <T = unknown>(nilai: unknown): Peta<T> =>
  Object.assign(buatPeta<T>(), adalahRekam(nilai) ? nilai : null);

export const jepitNilai = (nilai: unknown, bawaan = 0, min = -1e9, maks = 1e9): number =>
  typeof nilai === 'number' && Number.isFinite(nilai) ? jepit(nilai, min, maks) : bawaan;

export const jepitNilaiBulat = (nilai: unknown, bawaan = 0, min = -1e9, maks = 1e9): number =>
  Math.round(jepitNilai(nilai, bawaan, min, maks));

export const potongTeks = (nilai: unknown, maks = 80): string =>
  typeof nilai === 'string' ? potongAwal(nilai, maks) : '';

export const pilihDari = <T, B>(nilai: unknown, daftar: readonly T[], bawaan: B): T | B =>
  daftar.includes(nilai as T) ? (nilai as T) : bawaan;

export const saringUrlHttps = (nilai: unknown): string =>
  typeof nilai === 'string' && nilai.startsWith('https://') ? nilai.slice(0, 600) : '';
