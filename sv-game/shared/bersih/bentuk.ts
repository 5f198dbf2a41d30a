import { adalahRekam, bulatkan, keRekam, rapikanTeks, saringBool, saringInt, saringReal } from './saring';

/** One field of a cleaner: any value in, a valid one out. It never throws. */
export type Medan<T> = (masuk: unknown) => T;

type Tabel = Record<string, Medan<unknown>>;
export type IsiTabel<T extends Tabel> = { [K in keyof T]: T[K] extends Medan<infer N> ? N : never };

export interface Rentang {
  readonly min: number;
  readonly maks: number;
  /** The value is rounded to the nearest multiple before it is clamped. */
  readonly langkah?: number;
}

/** A number's field also tells its range: the settings pages take it from here. */
export type MedanAngka = Medan<number> & { readonly rentang: Rentang };

type KunciBerentang<T extends Tabel> = { [K in keyof T]: T[K] extends MedanAngka ? K : never }[keyof T];

/** `K` are the fields that have a range. */
export interface Bentuk<T, K extends PropertyKey = never> {
  /** A complete record: known keys only, each in its range or at its default. */
  bersihkan: Medan<T>;
  /** A fresh record of the defaults. */
  bawaan(): T;
  rentang: Readonly<Record<K, Rentang>>;
}

/** A cleaner of one's own for a number, with the range that its field shows. */
export const berentang = (rentang: Rentang, medan: Medan<number>): MedanAngka =>
  Object.assign((masuk: unknown) => medan(masuk), { rentang });

export function bulat(bawaan: number, rentang: Rentang): MedanAngka {
  const { min, maks, langkah = 1 } = rentang;
  return berentang(rentang, (masuk) => {
    const angka = saringReal(masuk, Number.NEGATIVE_INFINITY, Number.POSITIVE_INFINITY, bawaan);
    return saringInt(Math.round(angka / langkah) * langkah, min, maks, bawaan);
  });
}

export function pecahan(bawaan: number, rentang: Omit<Rentang, 'langkah'> & { desimal?: number }): MedanAngka {
  const { min, maks, desimal } = rentang;
  return berentang(rentang, (masuk) => {
    const angka = saringReal(masuk, min, maks, bawaan);
    return desimal === undefined ? angka : bulatkan(angka, desimal);
  });
}

export const boolean =
  (bawaan: boolean): Medan<boolean> =>
  (masuk) =>
    saringBool(masuk, bawaan);

/** A text without control characters, trimmed and cut; a value that is not text takes the default. */
export const teks =
  (bawaan: string, batas = 60): Medan<string> =>
  (masuk) =>
    typeof masuk === 'string' ? rapikanTeks(masuk, batas) : bawaan;

export const pilihan =
  <const T extends string | number>(daftar: readonly T[], bawaan: NoInfer<T>): Medan<T> =>
  (masuk) =>
    daftar.includes(masuk as T) ? (masuk as T) : bawaan;

/** One of a list of numbers; a numeric text counts. */
export const pilihanAngka =
  (daftar: readonly number[], bawaan: number): Medan<number> =>
  (masuk) => {
    const angka = saringReal(masuk, Number.NEGATIVE_INFINITY, Number.POSITIVE_INFINITY, bawaan);
    return daftar.find((satu) => satu === angka) ?? bawaan;
  };

/** A colour "#rrggbb", in lower case. */
export const warnaHex =
  (bawaan: string): Medan<string> =>
  (masuk) =>
    typeof masuk === 'string' && /^#[0-9a-f]{6}$/i.test(masuk) ? masuk.toLowerCase() : bawaan;

/** The first `maks` entries, each cleaned; `null` from the entry's cleaner drops it. */
export const daftar =
  <T>(isi: Medan<T | null>, maks: number): Medan<T[]> =>
  (masuk) =>
    (Array.isArray(masuk) ? masuk.slice(0, maks) : []).map(isi).filter((nilai): nilai is T => nilai !== null);

/**
 * A cleaner as a table: each field's rule is said once, and the record's type comes out of it.
 *
 *     const ATURAN = bentuk({ panjang: bulat(1000, { min: 200, maks: 10_000 }), nama: teks('', 40) });
 *     export type Aturan = ReturnType<typeof ATURAN.bersihkan>;
 */
export function bentuk<T extends Tabel>(tabel: T): Bentuk<IsiTabel<T>, KunciBerentang<T>> {
  const medan = Object.entries(tabel);
  const rentang = medan.flatMap(([nama, isi]) => ('rentang' in isi ? [[nama, isi.rentang]] : []));
  function bersihkan(masuk: unknown) {
    const rekam = keRekam(masuk);
    const hasil: Record<string, unknown> = {};
    for (const [nama, isi] of medan) hasil[nama] = isi(Object.hasOwn(rekam, nama) ? rekam[nama] : undefined);
    return hasil as IsiTabel<T>;
  }
  return { bersihkan, bawaan: () => bersihkan({}), rentang: Object.fromEntries(rentang) };
}

/** A record inside a record. */
export const rekamDari = <T>(isi: Bentuk<T>): Medan<T> => isi.bersihkan;

/** A record that may be missing. */
export const rekamBila =
  <T>(isi: Bentuk<T>): Medan<T | null> =>
  (masuk) =>
    adalahRekam(masuk) ? isi.bersihkan(masuk) : null;

/** A field that stays away unless the input has a usable value. */
export const opsional =
  <T>(isi: Medan<T>, sah: (masuk: unknown) => boolean = (masuk) => masuk !== undefined): Medan<T | undefined> =>
  (masuk) =>
    sah(masuk) ? isi(masuk) : undefined;

/** A map from keys that pass the test to cleaned values; at most `maks` entries of the input are looked at. */
export const petaDari =
  <T>(kunciSah: (kunci: string) => boolean, isi: Medan<T | null>, maks = 1000): Medan<Record<string, T>> =>
  (masuk) => {
    const hasil: Record<string, T> = {};
    if (!adalahRekam(masuk)) return hasil;
    for (const [kunci, nilai] of Object.entries(masuk).slice(0, maks)) {
      const bersih = kunci !== '__proto__' && kunciSah(kunci) ? isi(nilai) : null;
      if (bersih !== null) hasil[kunci] = bersih;
    }
    return hasil;
  };
