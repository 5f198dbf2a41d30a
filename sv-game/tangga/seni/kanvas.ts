import { PALET } from '../gaya';

// Paths and the strokes that nearly every drawing ends with.

export type Ctx = CanvasRenderingContext2D;

export const SEPUTARAN = 2 * Math.PI;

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

export function jalurKotakBulatTangga(ctx: Ctx, x: number, y: number, w: number, h: number, r: number) {
  ctx.beginPath();
  ctx.roundRect(x, y, w, h, Math.max(0, r));
}

/** A five-pointed star; at `sudut` 0 one point is straight up. */
export function jalurBintang(ctx: Ctx, x: number, y: number, r: number, sudut = 0) {
  ctx.beginPath();
  for (let i = 0; i < 10; i++) {
    const arah = sudut + (i * Math.PI) / 5 - Math.PI / 2;
    const jarak = i % 2 ? 0.45 * r : r;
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

/** Outlines the current path, with round corners and ends. */
export function garisi(ctx: Ctx, tebal: number, warna: string = PALET.garis) {
  ctx.lineWidth = tebal;
  ctx.strokeStyle = warna;
  ctx.lineJoin = 'round';
  ctx.lineCap = 'round';
  ctx.stroke();
}

/** Fills the current path and, given a width, outlines it. */
export function isiJalur(ctx: Ctx, isi: string | CanvasGradient, tebal = 0, garis?: string) {
  ctx.fillStyle = isi;
  ctx.fill();
  if (tebal > 0) garisi(ctx, tebal, garis);
}

/** Deeper than any drawing nests its `save` calls; a `restore` too many does nothing. */
const SIMPANAN_MAKS = 64;

/** After a frame that threw: its open clips, transforms and opacity would otherwise spoil every later frame. */
export function pulihkanKonteks(ctx: Ctx) {
  for (let i = 0; i < SIMPANAN_MAKS; i++) ctx.restore();
  ctx.resetTransform();
  ctx.globalAlpha = 1;
  ctx.globalCompositeOperation = 'source-over';
  ctx.setLineDash([]);
}
