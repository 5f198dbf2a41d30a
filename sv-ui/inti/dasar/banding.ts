import { adalahRekam } from '../../../sv-game/shared/bersih/saring';

type Isi = Record<string, unknown>;
const adalahWadah = (nilai: unknown): nilai is Isi => typeof nilai === 'object' && nilai !== null;

/** The same value, or two records (or two lists) with the same fields whose values are identical. */
export function samaDangkal(a: unknown, b: unknown): boolean {
  if (Object.is(a, b)) return true;
  if (!adalahWadah(a) || !adalahWadah(b) || Array.isArray(a) !== Array.isArray(b)) return false;
  const kunci = Object.keys(a);
  return kunci.length === Object.keys(b).length && kunci.every((k) => Object.hasOwn(b, k) && Object.is(a[k], b[k]));
}

/** The new value with every branch that did not change taken from the old one, so that watchers see it unchanged. */
export function gabungBerbagi<T>(lama: unknown, baru: T): T;
export function gabungBerbagi(lama: unknown, baru: unknown): unknown {
  if (Object.is(lama, baru)) return lama;
  if (Array.isArray(lama) && Array.isArray(baru)) {
    const hasil = baru.map((isi, i) => gabungBerbagi(lama[i], isi));
    return samaDangkal(lama, hasil) ? lama : hasil;
  }
  if (!adalahRekam(lama) || !adalahRekam(baru)) return baru;
  const hasil = Object.fromEntries(
    Object.entries(baru).map(([k, isi]) => [k, gabungBerbagi(Object.hasOwn(lama, k) ? lama[k] : undefined, isi)]),
  );
  return samaDangkal(lama, hasil) ? lama : hasil;
}

/** Equal JSON data, in whatever order the keys stand. */
export const samaIsi = (a: unknown, b: unknown): boolean => Object.is(gabungBerbagi(a, b), a);

/** A deep copy of JSON data. Long texts (pictures in a document) are shared, not copied. */
export function salinDalam<T>(nilai: T): T;
export function salinDalam(nilai: unknown): unknown {
  if (Array.isArray(nilai)) return nilai.map((isi) => salinDalam(isi));
  if (!adalahRekam(nilai)) return nilai;
  return Object.fromEntries(Object.entries(nilai).map(([k, isi]) => [k, salinDalam(isi)]));
}
