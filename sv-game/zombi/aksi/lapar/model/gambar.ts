/*
 * Paints small canvas textures: white notes, and the dark shapes of a woman and her ladle. The
 * notes go through the texture cache and are shared, while the two dark shapes are made anew at
 * each call, which is why their callers must free them.
 */
import { buatTeksturKanvas } from '../../../../runtime/tiga-d/kit';
import { cacheTekstur, lukisBulat } from '../../../kit';

const BAYANGAN = 'rgba(46,20,30,.95)';

function lukisGaris(ctx: CanvasRenderingContext2D, tebal: number, x0: number, y0: number, x1: number, y1: number) {
  ctx.lineWidth = tebal;
  ctx.beginPath();
  ctx.moveTo(x0, y0);
  ctx.lineTo(x1, y1);
  ctx.stroke();
}

/** Two beamed notes. */
export const teksturNot = () =>
  cacheTekstur('lapar:not', () =>
    buatTeksturKanvas(64, 64, (ctx) => {
      ctx.fillStyle = ctx.strokeStyle = '#ffffff';
      lukisBulat(ctx, 17, 49, 9, 7, -0.45);
      lukisBulat(ctx, 46, 43, 9, 7, -0.45);
      lukisGaris(ctx, 5, 25, 47, 25, 13);
      lukisGaris(ctx, 5, 54, 41, 54, 7);
      lukisGaris(ctx, 8, 25, 14, 54, 8);
    }),
  );

/** Grandmother's silhouette with her wok. The caller frees it. */
export const buatTeksturNenek = () =>
  buatTeksturKanvas(128, 128, (ctx) => {
    ctx.fillStyle = BAYANGAN;
    ctx.beginPath();
    ctx.moveTo(20, 128);
    ctx.quadraticCurveTo(24, 70, 62, 68);
    ctx.quadraticCurveTo(100, 70, 106, 128);
    ctx.fill();
    ctx.fillRect(54, 60, 14, 12);
    lukisBulat(ctx, 60, 48, 17);
    lukisBulat(ctx, 74, 33, 11);
    ctx.beginPath();
    // From 0 to PI is the lower half, as y points down on a canvas, which gives the wok a flat top
    // at 110.
    ctx.ellipse(64, 110, 42, 15, 0, 0, Math.PI);
    ctx.fill();
    ctx.fillRect(100, 107, 26, 6);
  });

/** Her ladle. The caller frees it. */
export const buatTeksturSendok = () =>
  buatTeksturKanvas(64, 128, (ctx) => {
    ctx.fillStyle = ctx.strokeStyle = BAYANGAN;
    ctx.lineCap = 'round';
    // The round caps add half the width of 13, so the upper end reaches 1.5 and stays on the
    // canvas.
    lukisGaris(ctx, 13, 32, 8, 32, 82);
    lukisBulat(ctx, 32, 106, 11, 17);
  });
