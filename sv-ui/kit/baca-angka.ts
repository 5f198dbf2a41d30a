const BERTITIK_RIBUAN = /^\s*-?[1-9]\d{0,2}(\.\d{3})+(?!\d)/;
const BERTANDA_RIBUAN = /^\s*-?[1-9]\d{0,2}([.,]\d{3})+(?!\d)/;

/**
 * The number that a typed text begins with, with a comma or a point before the decimals; null when there is none.
 * "1.000" is a thousand where only a whole number makes sense, or where `max` lets so much in; "1,000" only in the first.
 */
export function bacaAngka(teks: string | null | undefined, int = false, max = 0): number | null {
  const isi = String(teks ?? '');
  const ribuan = int ? BERTANDA_RIBUAN : BERTITIK_RIBUAN;
  const polos = int || max >= 1000 ? isi.replace(ribuan, (bulat) => bulat.replace(/[.,]/g, '')) : isi;
  const angka = Number.parseFloat(polos.replace(',', '.'));
  return Number.isNaN(angka) ? null : angka;
}

/** Halves go up, and no result is minus zero. */
export const jepitAngka = (angka: number, min: number, max: number, int: boolean): number => {
  const terjepit = Math.min(max, Math.max(min, angka));
  return (int ? Math.round(terjepit) : terjepit) + 0;
};

export function bacaAngkaTerjepit(
  teks: string | null | undefined,
  min = Number.NEGATIVE_INFINITY,
  max = Number.POSITIVE_INFINITY,
  int = true,
): number | null {
  const angka = bacaAngka(teks, int, max);
  return angka === null ? null : jepitAngka(angka, min, max, int);
}
