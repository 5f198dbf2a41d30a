import type { TitikGambar } from '../jalur';

export const titikBaru = (): TitikGambar => ({ x: 0, y: 0 });

export function setelTitik(titik: TitikGambar, x: number, y: number): TitikGambar {
  titik.x = x;
  titik.y = y;
  return titik;
}

/** Sets a point to the offset (dx, dy) from another, turned by an angle. */
export function putarDari(titik: TitikGambar, asal: TitikGambar, dx: number, dy: number, sudut: number): TitikGambar {
  const cos = Math.cos(sudut);
  const sin = Math.sin(sudut);
  return setelTitik(titik, asal.x + dx * cos - dy * sin, asal.y + dx * sin + dy * cos);
}
