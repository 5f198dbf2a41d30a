import { buatTeksturKanvas } from '../../../runtime/tiga-d/kit';

/** Yellow with slanted dark bars. */
export const teksturBahaya = (kuning = '#ffc928') =>
  buatTeksturKanvas(256, 32, (ctx) => {
    ctx.fillStyle = kuning;
    ctx.fillRect(0, 0, 256, 32);
    ctx.fillStyle = '#1d1f24';
    for (let k = -2; k <= 19; k++) {
      ctx.beginPath();
      ctx.moveTo(24 * k, 32);
      ctx.lineTo(24 * k + 12, 32);
      ctx.lineTo(24 * k + 44, 0);
      ctx.lineTo(24 * k + 32, 0);
      ctx.fill();
    }
  });
