const BERTITIK_RIBUAN = /^\s*-?[1-9]\d{0,2}(\.\d{3})+(?!\d)/;

/**
 * The number that a typed text begins with, with a comma or a point before the decimals; null when there is none.
 * Where only a whole number makes sense, "1.000" is a thousand.
 */
export function bacaAngka(teks: string | null | undefined, int = false): number | null {
  const isi = String(teks ?? '');
  const polos = int ? isi.replace(BERTITIK_RIBUAN, (bulat) => bulat.replaceAll('.', '')) : isi;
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
  const angka = bacaAngka(teks, int);
  return angka === null ? null : jepitAngka(angka, min, max, int);
}
