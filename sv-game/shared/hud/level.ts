/** The coins at which levels 2 to 10 begin. */
export const AMBANG_LEVEL: readonly number[] = [1, 5, 15, 30, 60, 100, 300, 1000, 3000];

export interface GelarLevel {
  nama: string;
  warna: string;
}

/**
 * Must run from the highest threshold down, since the first one reached wins: level 7 misses 10
 * and 8, then stops at 6, EMAS. In rising order every level from 2 would end at PERUNGGU.
 */
const GELAR: readonly (readonly [dari: number, gelar: GelarLevel])[] = [
  [10, { nama: 'LEGENDA', warna: '#ff4f7b' }],
  [8, { nama: 'BERLIAN', warna: '#b98cff' }],
  [6, { nama: 'EMAS', warna: '#ffd23f' }],
  [4, { nama: 'PERAK', warna: '#dfe8f0' }],
  [2, { nama: 'PERUNGGU', warna: '#d0894a' }],
];
const PEMULA: GelarLevel = { nama: 'PEMULA', warna: '#9aa7b4' };

/** A supporter's level, 1 to 10, from the coins given. */
export const levelDariKoin = (koin: number): number => 1 + AMBANG_LEVEL.filter((ambang) => koin >= ambang).length;

/**
 * Levels below 2, and NaN, reach no threshold and get PEMULA.
 */
export const gelarLevel = (level: number): GelarLevel => GELAR.find(([dari]) => level >= dari)?.[1] ?? PEMULA;
