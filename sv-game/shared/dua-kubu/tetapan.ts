import type { Tim } from '../tim';

export const JUMLAH_TINGKAT_DUAKUBU = 10;
/** Metres of the track. */
export const PANJANG_LINTASAN = 1000;
/** A race whose camps end nearer to each other than this, in metres, is a tie. */
export const AMBANG_SERI = 0.05;
/** The lowest tier whose gifts get a big splash. */
export const TINGKAT_SPLASH = 5;

/** Gift names shown for joining a camp whose board column is empty. */
export const GIFT_GABUNG: Readonly<Record<Tim, string>> = Object.freeze({ maju: 'Rose', mundur: 'TikTok' });

export type Rentang = readonly [min: number, maks: number];
/** Seconds for which a tier may push its own camp and hold the other one. */
export const RENTANG_DUR: Rentang = [0.5, 30];
export const RENTANG_TAHAN: Rentang = [0, 15];

/** Coins and the metres they are worth; between two points the metres rise evenly. */
export const TITIK_KOIN: readonly (readonly [koin: number, meter: number])[] = [
  [1, 3],
  [5, 16],
  [10, 35],
  [30, 120],
  [100, 450],
];
/** Metres of each coin beyond the last point. */
export const PER_KOIN_ATAS = 4.5;

/** No single action counts for more coins. */
export const KOIN_AKSI_MAKS = 1_000_000;

export interface NamaTingkat {
  nama: string;
  /** Key of a picture in the game's own art set. */
  gambar: string;
}

const tingkat = (...baris: (readonly [nama: string, gambar: string])[]): readonly NamaTingkat[] =>
  Object.freeze(baris.map(([nama, gambar]) => Object.freeze({ nama, gambar })));

/** What the ten tiers are called in each game. */
export const NAMA_TINGKAT_DUAKUBU = Object.freeze({
  kualibelanga: tingkat(
    ['Kerupuk Pegas', 'maju1'],
    ['Cabai Rawit', 'mundur2'],
    ['Bakiak Roda', 'maju2'],
    ['Kipas Sate', 'maju3'],
    ['Gelembung Raksasa', 'dk5-gelembung'],
    ['Soang Galak', 'mundur3'],
    ['Tampah Terbang', 'dk7-tampah'],
    ['Gerobak Bakso', 'dk8-gerobak'],
    ['Komodo Kilat', 'dk9-komodo'],
    ['Kapal Kerupuk', 'dk10-kapal'],
  ),
  pacu3: tingkat(
    ['Serindit Hinggap', 'maju1'],
    ['Patin Sundul', 'mundur1'],
    ['Bebek Konvoi', 'mundur2'],
    ['Mesin Pompong', 'pompong'],
    ['Gandeng Berang-berang', 'berang'],
    ['Tapir Mandi', 'tapir'],
    ['Gajah Bersin', 'maju4'],
    ['Barisan Buaya', 'mundur4'],
    ['Harimau Si Belang', 'harimau'],
    ['Ombak Bono', 'maju5'],
  ),
});
export type GameDuaKubu = keyof typeof NAMA_TINGKAT_DUAKUBU;
