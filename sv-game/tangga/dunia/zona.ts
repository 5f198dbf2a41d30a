import { modulo } from '../../runtime/kanvas/easing';
import { puncakTangga } from '../keadaan';

/** The stone of a block. */
export const BALOK = { batu: 0, ungu: 1, emas: 2, senja: 3 } as const;

/** A step on a scale of 1,000, so that the climb looks the same with any summit. Below ground the step itself counts. */
export const tinggiNormal = (n: number): number => (n > 0 ? (n * 1000) / puncakTangga() : n);

export function zonaBalok(n: number): number {
  if (n >= puncakTangga()) return BALOK.emas;
  if (n < 1) return BALOK.ungu;
  return tinggiNormal(n) >= 820 ? BALOK.senja : BALOK.batu;
}

/** 0 to 3 from the foot to the summit, 4 below ground. */
export function zonaDekal(n: number): number {
  if (n <= 0) return 4;
  const tinggi = tinggiNormal(n);
  if (tinggi < 500) return tinggi < 250 ? 0 : 1;
  return tinggi < 800 ? 2 : 3;
}

export const varianBalok = (n: number, baris: number): number => modulo(37 * n + 11 * baris + 7, 3);
