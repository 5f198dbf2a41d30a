import { bentuk, type Medan, rekamDari } from '../../../../sv-game/shared/bersih/bentuk';
import { keRekam } from '../../../../sv-game/shared/bersih/saring';
import { angkaRentang, teksBersih } from '../dasar';

// Fields that the widgets of the overlay have in common.

/** A number or a text of one; null, booleans and blank texts take the default. */
export const hitungan =
  <B extends number | null>(bawaan: B, min: number, maks: number): Medan<number | B> =>
  (masuk) =>
    angkaRentang(masuk, min, maks, bawaan);

/** One of the numbers, also written as a text. */
export const pilihanAngka =
  (daftar: readonly number[], bawaan: number): Medan<number> =>
  (masuk) => {
    const angka = typeof masuk === 'string' && masuk.trim() ? Number(masuk) : masuk;
    return daftar.find((isi) => isi === angka) ?? bawaan;
  };

/** A text; a blank one, or an older version's default, takes the default. */
export const teks =
  (batas: number, bawaan = '', lama: readonly string[] = []): Medan<string> =>
  (masuk) => {
    const isi = teksBersih(masuk, batas, bawaan);
    return lama.includes(isi) ? bawaan : isi;
  };

/** "#RRGGBB", or "" for the theme's colour. */
export const warna: Medan<string> = (masuk) => {
  const isi = typeof masuk === 'string' ? masuk.trim() : '';
  return /^#[0-9a-f]{6}$/i.test(isi) ? isi.toUpperCase() : '';
};

/** A record with the same kind of field under every key. */
export const perKunci = <K extends string, T>(kunci: readonly K[], isi: (kunci: K) => Medan<T>): Medan<Record<K, T>> =>
  rekamDari(bentuk(Object.fromEntries(kunci.map((k) => [k, isi(k)])) as Record<K, Medan<T>>)) as Medan<Record<K, T>>;

export const kunciDari = <K extends string>(tabel: Readonly<Record<K, unknown>>): K[] => Object.keys(tabel) as K[];

export const ANGKA_TAMPIL = ['lengkap', 'ringkas'] as const;

/**
 * A widget that nobody has set up yet, which begins with other choices than one from an older version. The look's
 * cleaner has given every widget its `theme` by then.
 */
export const widgetBaru = (masuk: unknown): boolean =>
  Object.entries(keRekam(masuk)).every(([kunci, isi]) => kunci === 'theme' && isi === '');

/** Entries in their order, of equal ones the first. */
export function tanpaUlang<T>(daftar: readonly T[], kunci: (isi: T) => unknown = (isi) => isi): T[] {
  const ada = new Set<unknown>();
  return daftar.filter((isi) => !ada.has(kunci(isi)) && ada.add(kunci(isi)));
}

/** A stored list, of which no more than `maks` entries are looked at. */
export const bacaDaftar = (masuk: unknown, maks = 100): unknown[] => (Array.isArray(masuk) ? masuk.slice(0, maks) : []);
