/*
 * Measures how strong each pitch band is at one moment of a signal. `spektrum` fades a window of
 * samples in and out, and `fourier` overwrites it with its frequencies. Each band then reports its
 * strongest bin.
 */
import { CUPLIK, PUTARAN, type Sinyal } from './sinyal';

export const [HZ_BAWAH, HZ_ATAS] = [50, 14_000];

/** The fast Fourier transform, in place; the length is a power of two. */
function fourier(re: Float64Array, im: Float64Array): void {
  const n = re.length;
  // `j` is `i` with its bits reversed: for n = 8 it runs 4, 2, 6, 1, 5, 3, 7. Swapping only when i
  // < j keeps a pair from being swapped back.
  for (let i = 1, j = 0; i < n; i++) {
    let bit = n >> 1;
    for (; j & bit; bit >>= 1) j ^= bit;
    j ^= bit;
    if (i < j) [re[i], re[j], im[i], im[j]] = [re[j], re[i], im[j], im[i]];
  }
  for (let separuh = 1; separuh < n; separuh *= 2) {
    for (let k = 0; k < separuh; k++) {
      const [cos, sin] = [Math.cos((Math.PI * k) / separuh), -Math.sin((Math.PI * k) / separuh)];
      for (let i = k, j = k + separuh; i < n; i += 2 * separuh, j += 2 * separuh) {
        const x = re[j] * cos - im[j] * sin;
        const y = re[j] * sin + im[j] * cos;
        re[j] = re[i] - x;
        im[j] = im[i] - y;
        re[i] += x;
        im[i] += y;
      }
    }
  }
}

/** Decibels under full scale round the sample `tengah`, in `baris` bands of equal musical width, lowest first. */
export function spektrum(sinyal: Sinyal, tengah: number, jendela: number, baris: number): number[] {
  const re = new Float64Array(jendela).map(
    (_, i) => (sinyal[tengah - jendela / 2 + i] ?? 0) * (1 - Math.cos((PUTARAN * i) / jendela)),
  );
  const im = new Float64Array(jendela);
  fourier(re, im);
  const petak = (y: number) => Math.round((HZ_BAWAH * (HZ_ATAS / HZ_BAWAH) ** (y / baris) * jendela) / CUPLIK);
  return Array.from({ length: baris }, (_, y) => {
    let maks = 0;
    // Low bands can be narrower than one bin; the `+ 1` lets them still read one.
    for (let i = petak(y); i < Math.max(petak(y) + 1, petak(y + 1)); i++)
      maks = Math.max(maks, re[i] ** 2 + im[i] ** 2);
    // The window averages 1, so a full-scale sine peaks near jendela / 2 and gives 0 dB; silence
    // gives -Infinity.
    return 10 * Math.log10(maks / (jendela / 2) ** 2);
  });
}
