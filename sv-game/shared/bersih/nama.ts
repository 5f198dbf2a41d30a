const KANAN_KE_KIRI = /[\u0590-\u08ff\ufb1d-\ufefc]/;

/** Whether some of the text is in a script that runs from right to left. */
export const keKiri = (teks: string): boolean => KANAN_KE_KIRI.test(teks);

/**
 * What was left of a name, with its "…". After letters that run from right to left its place is at their left, which the
 * first mark says; the second keeps what follows on the right.
 */
export const denganElipsis = (awal: string): string => (keKiri(awal) ? `${awal}…\u200f\u200e` : `${awal}…`);

/** A name of more than `maks` characters ends in "…". An emoji is one character, and is never cut in two. */
export function singkatkanNama(nama: string, maks: number): string {
  const huruf = [...nama];
  return huruf.length > maks ? denganElipsis(huruf.slice(0, Math.max(1, maks - 1)).join('')) : nama;
}

/** A line in which the count after a name stays on the right, also after one that runs from right to left. */
export const luruskanEkor = (teks: string): string =>
  keKiri(teks) ? teks.replace(/(?<=[\u0590-\u08ff\ufb1d-\ufefc][^\p{L}×]*)(?=\s+[×+−♥])/gu, '\u200e') : teks;
