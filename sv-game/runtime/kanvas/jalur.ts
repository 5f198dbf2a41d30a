// Shapes. Each but the streak starts a new path, so that the next fill or stroke is of this shape alone.

export type Ctx = CanvasRenderingContext2D;

export const SEPUTARAN = 2 * Math.PI;
/** One degree, in radians. */
export const DERAJAT = Math.PI / 180;

export function jalurGaris(ctx: Ctx, x0: number, y0: number, x1: number, y1: number) {
  ctx.beginPath();
  ctx.moveTo(x0, y0);
  ctx.lineTo(x1, y1);
}

/** A line that bends towards (cx, cy). */
export function jalurLengkung(ctx: Ctx, x0: number, y0: number, cx: number, cy: number, x1: number, y1: number) {
  ctx.beginPath();
  ctx.moveTo(x0, y0);
  ctx.quadraticCurveTo(cx, cy, x1, y1);
}

/** A closed path through the points. */
export function jalurPoligon(ctx: Ctx, titik: readonly (readonly number[])[]) {
  ctx.beginPath();
  for (let i = 0; i < titik.length; i++) ctx.lineTo(titik[i][0], titik[i][1]);
  ctx.closePath();
}

export function jalurLingkaran(ctx: Ctx, x: number, y: number, r: number) {
  ctx.beginPath();
  ctx.arc(x, y, Math.max(0, r), 0, SEPUTARAN);
}

export function jalurElips(ctx: Ctx, x: number, y: number, rx: number, ry: number, sudut = 0) {
  ctx.beginPath();
  ctx.ellipse(x, y, Math.max(0, rx), Math.max(0, ry), sudut, 0, SEPUTARAN);
}

export function jalurKotakBulat(ctx: Ctx, x: number, y: number, w: number, h: number, r: number) {
  ctx.beginPath();
  ctx.roundRect(x, y, w, h, Math.max(0, r));
}

/** A star; at `sudut` 0 one point is straight up. `dalam` is the inner radius as a share of `r`. */
export function jalurBintang(ctx: Ctx, x: number, y: number, r: number, sudut = 0, ujung = 5, dalam = 0.45) {
  ctx.beginPath();
  for (let i = 0; i < 2 * ujung; i++) {
    const arah = sudut + (i * Math.PI) / ujung - Math.PI / 2;
    const jarak = i % 2 ? dalam * r : r;
    ctx.lineTo(x + jarak * Math.cos(arah), y + jarak * Math.sin(arah));
  }
  ctx.closePath();
}

export function jalurHati(ctx: Ctx, x: number, y: number, r: number) {
  ctx.beginPath();
  ctx.moveTo(x, y + 0.9 * r);
  ctx.bezierCurveTo(x - 1.4 * r, y - 0.1 * r, x - 0.6 * r, y - 1.2 * r, x, y - 0.35 * r);
  ctx.bezierCurveTo(x + 0.6 * r, y - 1.2 * r, x + 1.4 * r, y - 0.1 * r, x, y + 0.9 * r);
  ctx.closePath();
}

/** Adds a speed streak to the current path, pointing along the unit vector (dx, dy). */
export function jalurGores(ctx: Ctx, x: number, y: number, dx: number, dy: number, panjang: number, lebar: number) {
  const alasX = x - 0.4 * dx * lebar;
  const alasY = y - 0.4 * dy * lebar;
  ctx.moveTo(alasX - (dy * lebar) / 2, alasY + (dx * lebar) / 2);
  ctx.lineTo(x + dx * panjang, y + dy * panjang);
  ctx.lineTo(alasX + (dy * lebar) / 2, alasY - (dx * lebar) / 2);
  ctx.closePath();
}
