// Shapes. Each starts a new path, so that the next fill or stroke is of this shape alone.

export {
  jalurBintang as jalurBintangLomba,
  jalurHati as jalurHatiLomba,
  jalurKotakBulat as jalurKotakBulatLomba,
  jalurPoligon as jalurPoligonLomba,
} from '../../../runtime/kanvas/jalur';

export type Ctx = CanvasRenderingContext2D;

export const PUTARAN = 2 * Math.PI;

export function jalurElipsLomba(ctx: Ctx, x: number, y: number, rx: number, ry: number, putar = 0) {
  ctx.beginPath();
  ctx.ellipse(x, y, Math.max(0.1, rx), Math.max(0.1, ry), putar, 0, PUTARAN);
}

/** A flame, tip up. */
export function jalurApiLomba(ctx: Ctx, x: number, y: number, s: number) {
  ctx.beginPath();
  ctx.moveTo(x, y - 1.25 * s);
  ctx.bezierCurveTo(x + 0.35 * s, y - 0.6 * s, x + s, y - 0.2 * s, x + 0.78 * s, y + 0.45 * s);
  ctx.bezierCurveTo(x + 0.55 * s, y + s, x - 0.55 * s, y + s, x - 0.78 * s, y + 0.45 * s);
  ctx.bezierCurveTo(x - s, y - 0.1 * s, x - 0.2 * s, y - 0.45 * s, x, y - 1.25 * s);
  ctx.closePath();
}

/** A drop: a ball of radius `r` with a tip 1.6 `r` above its centre. */
export function jalurTetesLomba(ctx: Ctx, x: number, y: number, r: number) {
  ctx.beginPath();
  ctx.moveTo(x, y - 1.6 * r);
  ctx.quadraticCurveTo(x + r, y - 0.6 * r, x + r, y);
  ctx.arc(x, y, r, 0, Math.PI);
  ctx.quadraticCurveTo(x - r, y - 0.6 * r, x, y - 1.6 * r);
  ctx.closePath();
}
