import { adalahRekam, type Rekam, rapikanTeks } from '../sv-game/shared/bersih/saring';

/** Far more than any document has, and far less than what overflows `JSON.stringify`. */
const KEDALAMAN_MAKS = 100;
const TEKS_MAKS = 80;
const ISI_DAFTAR_MAKS = 10;

const lebihDalam = (nilai: unknown, sisa: number): boolean =>
  typeof nilai === 'object' &&
  nilai !== null &&
  (sisa === 0 || Object.values(nilai).some((isi) => lebihDalam(isi, sisa - 1)));

/** The record that a body or a socket message holds; null for anything else, and for what could not be written again. */
export function bacaJson(teks: string): Rekam | null {
  try {
    const isi: unknown = JSON.parse(teks);
    return adalahRekam(isi) && !lebihDalam(isi, KEDALAMAN_MAKS) ? isi : null;
  } catch {
    return null;
  }
}

function nilaiKecil(nilai: unknown) {
  if (typeof nilai === 'string') return rapikanTeks(nilai, TEKS_MAKS);
  return typeof nilai === 'number' || typeof nilai === 'boolean' ? nilai : null;
}

/** What may be kept of a record whose fields each game chooses itself: its first ones, flat and short. */
export function rekamKecil(rekam: Rekam, medanMaks: number): Rekam {
  const kecil = (nilai: unknown) =>
    Array.isArray(nilai) ? nilai.slice(0, ISI_DAFTAR_MAKS).map(nilaiKecil) : nilaiKecil(nilai);
  const medan = Object.entries(rekam).slice(0, medanMaks);
  return Object.fromEntries(medan.map(([nama, nilai]) => [rapikanTeks(nama, TEKS_MAKS), kecil(nilai)]));
}
