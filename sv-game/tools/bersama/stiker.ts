import { buatKuas, isiKotak, type Kanvas } from './kanvas';

/** Copies of the silhouette in this colour, in so many directions, at each of the distances. */
export type Tepian = readonly [warna: string, arah: number, ...jarak: number[]];

/** Outlines a picture that has room for it, the outermost line first. */
export function beriTepian(gambar: Kanvas, ...tepian: Tepian[]): Kanvas {
  const { width, height } = gambar;
  const ctx = buatKuas(width, height);
  for (const [warna, arah, ...jarak] of tepian) {
    const siluet = buatKuas(width, height);
    siluet.drawImage(gambar, 0, 0);
    siluet.globalCompositeOperation = 'source-in';
    isiKotak(siluet, warna, 0, 0, width, height);
    for (const jauh of jarak) {
      for (let i = 0; i < arah; i++) {
        const sudut = (2 * Math.PI * i) / arah;
        ctx.drawImage(siluet.canvas, jauh * Math.cos(sudut), jauh * Math.sin(sudut));
      }
    }
  }
  ctx.drawImage(gambar, 0, 0);
  return ctx.canvas;
}
