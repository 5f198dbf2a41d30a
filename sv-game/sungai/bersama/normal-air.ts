/*
 * Adds eight sine waves into a height field, takes the slope at each pixel from its neighbours and
 * paints the slopes as normals on a canvas texture. Both the waves and the neighbour lookup wrap
 * round, so the edges meet without a seam.
 */
import type { CanvasTexture } from 'three';
import { buatTeksturKanvas } from '../../runtime/tiga-d/kit';

/** Whole periods across and down, so that the picture tiles; amplitude; phase. */
const GELOMBANG = [
  [3, 1, 0.5, 0.3],
  [1, 4, 0.35, 1.7],
  [5, -2, 0.22, 2.3],
  [-2, 7, 0.16, 0.9],
  [9, 4, 0.1, 4.1],
  [11, -6, 0.07, 3.3],
  [14, 3, 0.05, 5.2],
  [-17, 9, 0.035, 1.1],
];

/** A tiling normal map of small waves. */
export function buatPetaNormalAir(ukuran = 512): CanvasTexture {
  const tinggi = new Float32Array(ukuran * ukuran);
  for (const [kx, ky, a, fase] of GELOMBANG) {
    const sinus = Float32Array.from({ length: ukuran }, (_, i) => a * Math.sin((2 * Math.PI * i) / ukuran + fase));
    for (let y = 0, i = 0; y < ukuran; y++) {
      // The added 32 periods keep the index from going negative, as `%` keeps the sign: with kx =
      // -17, x = 511 and y = 0, -8687 + 16384 = 7697, which leaves 17.
      for (let x = 0; x < ukuran; x++) tinggi[i++] += sinus[(kx * x + ky * y + 32 * ukuran) % ukuran];
    }
  }
  const h = (x: number, y: number) => tinggi[((y + ukuran) % ukuran) * ukuran + ((x + ukuran) % ukuran)];

  function lukis(ctx: CanvasRenderingContext2D) {
    const gambar = ctx.createImageData(ukuran, ukuran);
    for (let y = 0, i = 0; y < ukuran; y++) {
      for (let x = 0; x < ukuran; x++) {
        const nx = -6 * (h(x + 1, y) - h(x - 1, y));
        const ny = -6 * (h(x, y + 1) - h(x, y - 1));
        // Scales the normal to length 127.5. Flat water has k = 127.5 and so the colour 127.5,
        // 127.5, 255 before rounding.
        const k = 127.5 / Math.sqrt(nx * nx + ny * ny + 1);
        gambar.data[i++] = nx * k + 127.5;
        gambar.data[i++] = ny * k + 127.5;
        gambar.data[i++] = k + 127.5;
        gambar.data[i++] = 255;
      }
    }
    ctx.putImageData(gambar, 0, 0);
  }
  return buatTeksturKanvas(ukuran, ukuran, lukis, { linear: true, repeat: [1, 1] });
}
