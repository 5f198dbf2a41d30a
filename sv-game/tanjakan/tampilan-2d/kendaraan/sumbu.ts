import type { Ctx, Titik2d } from '../kuas';

/** Moves the origin to a vehicle's pivot and turns the axes so that +x is ahead and -y is up, whichever way it faces. */
export function masukSumbu(ctx: Ctx, x: number, y: number, sudut: number, dir: number) {
  const c = Math.cos(sudut);
  const s = Math.sin(sudut);
  ctx.transform(c, s, -s * dir, c * dir, x, y);
}

export const diAtas = (titik: Titik2d, naik: number): Titik2d => ({ x: titik.x, y: titik.y - naik });

/** The fraction of a number, in [0, 1) also below zero. */
export const pecahan = (n: number): number => n - Math.floor(n);
