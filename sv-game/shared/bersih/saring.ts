export type Rekam = Record<string, unknown>;

/** True for a record read from outside: an object that is not a list. */
export const adalahRekam = (nilai: unknown): nilai is Rekam =>
  typeof nilai === 'object' && nilai !== null && !Array.isArray(nilai);

/** The value as a record, or an empty one, so that a cleaner can read fields without asking first. */
export const keRekam = (nilai: unknown): Rekam => (adalahRekam(nilai) ? nilai : {});

export const keDaftar = (nilai: unknown): unknown[] => (Array.isArray(nilai) ? nilai : []);

/** The records among a list's entries. */
export const daftarRekam = (nilai: unknown): Rekam[] => keDaftar(nilai).filter(adalahRekam);

/** A text as it is; all else, numbers too, is empty. */
export const teksSaja = (nilai: unknown): string => (typeof nilai === 'string' ? nilai : '');

/** A text, or a number as one. A record is none: its own conversion may throw. */
export const keTeks = (nilai: unknown): string => (typeof nilai === 'number' ? String(nilai) : teksSaja(nilai));

/** Own-key lookup: names from outside such as "constructor" must not find what every object inherits. */
export function ambilMilik<T>(tabel: Readonly<Record<string, T>>, kunci: unknown): T | undefined {
  return typeof kunci === 'string' && Object.hasOwn(tabel, kunci) ? tabel[kunci] : undefined;
}

/** The lenient numeric reading of settings: numeric texts, booleans and null count; anything else is NaN. */
function bacaAngka(nilai: unknown): number {
  if (nilai === undefined || typeof nilai === 'symbol' || typeof nilai === 'bigint') return Number.NaN;
  // Only lists may be read through their text; a record's own conversion could run foreign code or throw.
  if (adalahRekam(nilai) || typeof nilai === 'function') return Number.NaN;
  try {
    const angka = Number(nilai);
    return Number.isFinite(angka) ? angka : Number.NaN;
  } catch {
    return Number.NaN;
  }
}

export const jepit = (nilai: number, min: number, maks: number) => Math.min(maks, Math.max(min, nilai));

export const bulatkan = (nilai: number, desimal: number) => Math.round(nilai * 10 ** desimal) / 10 ** desimal;

export function saringReal<B>(nilai: unknown, min: number, maks: number, bawaan: B): number | B {
  const angka = bacaAngka(nilai);
  return Number.isNaN(angka) ? bawaan : jepit(angka, min, maks);
}

export function saringInt<B>(nilai: unknown, min: number, maks: number, bawaan: B): number | B {
  const angka = bacaAngka(nilai);
  return Number.isNaN(angka) ? bawaan : jepit(Math.round(angka), min, maks);
}

export const saringBool = <B>(nilai: unknown, bawaan: B): boolean | B => (typeof nilai === 'boolean' ? nilai : bawaan);

/** The start of a text; no emoji is cut in half. */
export const potongAwal = (teks: string, batas: number): string => teks.slice(0, batas).replace(/[\ud800-\udbff]$/, '');

export function rapikanTeks(nilai: unknown, batas = 60): string {
  if (typeof nilai !== 'string') return '';
  return potongAwal(nilai.replace(/[\u0000-\u001f\u007f]/g, '').trim(), batas);
}

/** A lookup table without inherited keys: a name from outside such as "constructor" finds nothing in it. */
export const tabelKunci = <T>(isi: Record<string, T>): Record<string, T> => Object.assign(Object.create(null), isi);

/** A record with only the named fields of another. */
export const pilihMedan = <T, K extends keyof T>(rekam: T, ...kunci: K[]): Pick<T, K> =>
  Object.fromEntries(kunci.map((nama) => [nama, rekam[nama]])) as Pick<T, K>;
