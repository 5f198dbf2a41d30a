import { buatTeksturKanvas } from '../../../runtime/tiga-d/kit';

/** Slanted bars that run on where the picture repeats: their width, their spacing and how far their tops lean over. */
export function lukisBatang(
  ctx: CanvasRenderingContext2D,
  warna: string,
  lebar: number,
  jarak: number,
  miring: number,
) {
  const { width, height } = ctx.canvas;
  ctx.fillStyle = warna;
  for (let x = -Math.ceil(miring / jarak) * jarak; x < width; x += jarak) {
    ctx.beginPath();
    ctx.moveTo(x, height);
    ctx.lineTo(x + lebar, height);
    ctx.lineTo(x + lebar + miring, 0);
    ctx.lineTo(x + miring, 0);
    ctx.fill();
  }
}

/** Yellow with slanted dark bars. */
export const teksturBahaya = (kuning = '#ffc928') =>
  buatTeksturKanvas(256, 32, (ctx) => {
    ctx.fillStyle = kuning;
    ctx.fillRect(0, 0, 256, 32);
    lukisBatang(ctx, '#1d1f24', 12, 24, 32);
  });
