// Small helpers of everything that emits particles.
import type { Warna3 } from '../../runtime/tiga-d/partikel';

export const WARNA_LUMPUR: Warna3 = [0.33, 0.21, 0.1];

/** How many particles a stream owes this frame: rates add up in fractions, whatever the frame rate. */
export function jatah(acc: Record<string, number>, aliran: string, laju: number, dt: number): number {
  const utang = (acc[aliran] ?? 0) + laju * dt;
  const bulat = Math.floor(utang);
  acc[aliran] = utang - bulat;
  return bulat;
}
