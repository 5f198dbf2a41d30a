import { buatAcak } from '../../shared/acak';

/** The one sequence from which the presentation draws its chance. No rule may depend on it. */
export const acakVisual = buatAcak(20261016);

export const acakAntara = (a: number, b: number): number => a + (b - a) * acakVisual();

/** A number in [0, 1) for two whole numbers, the same on every frame and machine. */
export function hashAcak(a: number, b = 0): number {
  const awal = (Math.imul(a, 374761393) + Math.imul(b, 668265263) + 668265261) | 0;
  const aduk = Math.imul(awal ^ (awal >>> 13), 1274126177);
  return ((aduk ^ (aduk >>> 16)) >>> 0) / 2 ** 32;
}

/** Five fixed random numbers in [0, 1) for each streak or speck of an effect. */
export function barisAcak(jumlah: number, benih: number) {
  const acak = buatAcak(benih);
  return Array.from({ length: jumlah }, () => ({ u: acak(), p: acak(), l: acak(), w: acak(), a: acak() }));
}
