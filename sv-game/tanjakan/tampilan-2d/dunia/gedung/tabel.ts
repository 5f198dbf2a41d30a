// Every host car has an errand: it leaves one building and drives to another.
import { ambilMilik } from '../../../../shared/bersih/saring';

/**
 * The shape picks the painter in gambarGedungSederhana. There 'gudang' and 'blok' share
 * lukisBangunan, and a shape added here without a branch of its own would also end up there, with
 * the window grid of a 'blok'.
 */
type BentukGedung = 'gudang' | 'blok' | 'pasar' | 'tenda' | 'gunung';
/**
 * GEDUNG_GERBANG unpacks these by position. The three colours are all plain strings, so the
 * compiler does not notice when two of them change places.
 */
type Baris = readonly [
  nama: string,
  bentuk: BentukGedung,
  dinding: string,
  atap: string,
  aksen: string,
  w: number,
  h: number,
];

/**
 * The const assertion keeps the keys as literals, from which KunciGedung is derived, while
 * satisfies still checks each row against the tuple. A row added here becomes a valid key and a
 * finished record without further edits.
 */
const BARIS = {
  dapurMbg: ['DAPUR BERGIZI', 'gudang', '#F4F1E6', '#2E8B57', '#2E8B57', 600, 170],
  sekolah: ['SEKOLAH', 'blok', '#F7E7B6', '#B5523A', '#2E6FBF', 640, 190],
  gudangKoperasi: ['GUDANG KOPERASI DESA', 'gudang', '#E9E2D0', '#B33A3A', '#B33A3A', 640, 170],
  pasarDesa: ['PASAR DESA', 'pasar', '#F2D9A0', '#D9531E', '#D9531E', 560, 160],
  rumah: ['RUMAH', 'blok', '#F1DDC2', '#A84A32', '#7A4F2B', 460, 170],
  wisata: ['TEMPAT WISATA', 'tenda', '#7FD1C7', '#E8A33D', '#E8A33D', 560, 190],
  poolTravel: ['POOL TRAVEL', 'gudang', '#DCE6F2', '#2A5DA8', '#2A5DA8', 520, 170],
  terminal: ['TERMINAL', 'pasar', '#E4E8EE', '#3C6EA5', '#3C6EA5', 640, 170],
  pangkalanTaksi: ['PANGKALAN TAKSI', 'gudang', '#FFF1A8', '#E0B000', '#1E1E1E', 440, 160],
  hotel: ['HOTEL', 'blok', '#E9D7C0', '#7A3B2E', '#C79A3B', 520, 220],
  baseCamp: ['BASE CAMP', 'tenda', '#D8C9A3', '#5B7F4B', '#5B7F4B', 520, 170],
  puncak: ['PUNCAK GUNUNG', 'gunung', '#8C9AA6', '#F4F7FA', '#E34A4A', 560, 230],
  stasiunDaya: ['STASIUN ISI DAYA', 'gudang', '#E6F4F1', '#12A58C', '#12A58C', 520, 160],
  mal: ['MAL', 'blok', '#E8E2F4', '#6A4FB8', '#6A4FB8', 640, 220],
  gudangEkspedisi: ['GUDANG EKSPEDISI', 'gudang', '#E8E4DC', '#D65A1E', '#D65A1E', 640, 170],
  tokoGrosir: ['TOKO GROSIR', 'pasar', '#FBE8B5', '#C23A3A', '#C23A3A', 520, 160],
  posAmbulans: ['POS AMBULANS', 'gudang', '#F6F6F6', '#C9D3DC', '#1F7A55', 440, 160],
  rumahSakit: ['RUMAH SAKIT', 'blok', '#F6F6F6', '#C9D3DC', '#1F7A55', 600, 220],
  garasi: ['GARASI BENGKEL TUA', 'gudang', '#CBB79A', '#7A4F2B', '#7A4F2B', 500, 160],
  pameran: ['GEDUNG PAMERAN', 'blok', '#EFE6D2', '#8A6A3B', '#8A6A3B', 640, 200],
} as const satisfies Record<string, Baris>;

export type KunciGedung = keyof typeof BARIS;

/**
 * One row of BARIS with its fields named, plus its own key, so that a building can be identified
 * from the record alone.
 */
export interface Gedung2d {
  kunci: KunciGedung;
  nama: string;
  bentuk: BentukGedung;
  dinding: string;
  atap: string;
  aksen: string;
  /** Pixels at zoom 1. */
  w: number;
  h: number;
}

/**
 * Object.fromEntries loses the exact keys, hence the cast. The freeze covers the map but not the
 * records in it, and gedungUntukMobil hands out these same records, so callers must treat them as
 * read-only.
 */
export const GEDUNG_GERBANG = Object.freeze(
  Object.fromEntries(
    Object.entries(BARIS).map(([kunci, [nama, bentuk, dinding, atap, aksen, w, h]]) => [
      kunci,
      { kunci, nama, bentuk, dinding, atap, aksen, w, h },
    ]),
  ) as Record<KunciGedung, Gedung2d>,
);

/**
 * Building names are checked against KunciGedung, but car names are plain strings. Cars may share
 * a pair, as kopdes and pikap do. The mbg entry has to stay, because gedungUntukMobil falls back
 * on it.
 */
export const GEDUNG_PER_MOBIL: Readonly<Record<string, readonly [start: KunciGedung, finis: KunciGedung]>> =
  Object.freeze({
    mbg: ['dapurMbg', 'sekolah'],
    kopdes: ['gudangKoperasi', 'pasarDesa'],
    pikap: ['gudangKoperasi', 'pasarDesa'],
    mpv: ['rumah', 'wisata'],
    angkot: ['poolTravel', 'terminal'],
    sedan: ['pangkalanTaksi', 'hotel'],
    jip: ['baseCamp', 'puncak'],
    listrik: ['stasiunDaya', 'mal'],
    engkel: ['gudangEkspedisi', 'tokoGrosir'],
    ambulans: ['posAmbulans', 'rumahSakit'],
    sport: ['garasi', 'pameran'],
    klasik: ['garasi', 'pameran'],
  });

/**
 * Each end is given twice, as the record to draw and as the key to look other things up by; the
 * two must name the same building.
 */
export interface PasanganGedung {
  start: Gedung2d;
  finis: Gedung2d;
  kunciStart: KunciGedung;
  kunciFinis: KunciGedung;
}

/**
 * A car without an entry gets the pair of mbg, so both ends are filled for any string. A car with
 * one, such as 'jip', goes from baseCamp to puncak.
 */
export function gedungUntukMobil(varian: string): PasanganGedung {
  const [kunciStart, kunciFinis] = ambilMilik(GEDUNG_PER_MOBIL, varian) ?? GEDUNG_PER_MOBIL.mbg;
  return { start: GEDUNG_GERBANG[kunciStart], finis: GEDUNG_GERBANG[kunciFinis], kunciStart, kunciFinis };
}
