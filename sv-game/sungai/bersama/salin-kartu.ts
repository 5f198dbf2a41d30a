import { adalahRekam } from '../../shared/bersih/saring';

const HURUF_MAKS = 20_000;

/** A result card for a snapshot or out of one; null when it is no record or too long. */
export function salinKartu<T>(masuk: unknown): T | null {
  const teks = adalahRekam(masuk) ? JSON.stringify(masuk) : '';
  return teks && teks.length <= HURUF_MAKS ? JSON.parse(teks) : null;
}
