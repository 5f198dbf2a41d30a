/** The number that a typed text begins with, with a comma or a point before the decimals; null when there is none. */
export function bacaAngka(teks: string | null | undefined): number | null {
  const angka = Number.parseFloat(String(teks ?? '').replace(',', '.'));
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
  const angka = bacaAngka(teks);
  return angka === null ? null : jepitAngka(angka, min, max, int);
}
