// Small helpers of everything that emits particles.

export const antara = (a: number, b: number): number => a + (b - a) * Math.random();
/** A number within `n` on either side of 0. */
export const sebar = (n: number): number => n * (2 * Math.random() - 1);

/** How many particles a stream owes this frame: rates add up in fractions, whatever the frame rate. */
export function jatah(acc: Record<string, number>, aliran: string, laju: number, dt: number): number {
  const utang = (acc[aliran] ?? 0) + laju * dt;
  const bulat = Math.floor(utang);
  acc[aliran] = utang - bulat;
  return bulat;
}
