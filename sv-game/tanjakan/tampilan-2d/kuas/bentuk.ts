// The shapes and colours of what is painted where a picture is missing.
import { type Ctx, jalurLingkaran } from '../../../runtime/kanvas/jalur';

export const WARNA_CERIA: readonly string[] = [
  '#E24A4A',
  '#3F7AD9',
  '#F2B233',
  '#34A853',
  '#9B59B6',
  '#E8761E',
  '#2FB5B5',
  '#F5F5F0',
];
export const WARNA_KULIT: readonly string[] = ['#E8B98C', '#D9A371', '#C68B5E', '#F0C7A0'];
export const GARIS_GELAP = 'rgba(30,20,10,0.55)';

const TEBAL_GARIS = 1.5;

/**
 * Paints the path that the caller has just built. An empty `garis` skips the stroke; the path and
 * the chosen styles stay on the context afterwards.
 */
function isiJalur(ctx: Ctx, isi: string, garis = '') {
  ctx.fillStyle = isi;
  ctx.fill();
  if (!garis) return;
  ctx.strokeStyle = garis;
  ctx.lineWidth = TEBAL_GARIS;
  ctx.stroke();
}

/** A rectangle whose bottom centre is (x, y). */
export function kotakBerdiri(ctx: Ctx, x: number, y: number, w: number, h: number, isi: string, garis = GARIS_GELAP) {
  ctx.beginPath();
  // Canvas y grows downwards, so the top edge is y - h: x 50, y 100, w 20, h 30 gives the corner
  // (40, 70).
  ctx.rect(x - w / 2, y - h, w, h);
  isiJalur(ctx, isi, garis);
}

export function lingkaran(ctx: Ctx, x: number, y: number, r: number, isi: string, garis?: string) {
  // A radius of zero or below still paints a dot half a pixel in radius.
  jalurLingkaran(ctx, x, y, Math.max(0.5, r));
  isiJalur(ctx, isi, garis);
}

export function tarikGaris(ctx: Ctx, x1: number, y1: number, x2: number, y2: number, warna: string, tebal: number) {
  ctx.strokeStyle = warna;
  ctx.lineWidth = tebal;
  ctx.beginPath();
  ctx.moveTo(x1, y1);
  ctx.lineTo(x2, y2);
  ctx.stroke();
}

/** The path stays current, for a stroke. */
export function poligon(ctx: Ctx, isi: string, ...xy: number[]) {
  ctx.beginPath();
  // On an empty path the first lineTo only sets the starting point, so no moveTo is needed. An odd
  // number left over at the end is ignored.
  for (let i = 0; i + 1 < xy.length; i += 2) ctx.lineTo(xy[i], xy[i + 1]);
  ctx.closePath();
  isiJalur(ctx, isi);
}

export function gambarRoda(ctx: Ctx, x: number, y: number, r: number) {
  lingkaran(ctx, x, y, r, '#23262B');
  lingkaran(ctx, x, y, r / 2, '#B8BEC6');
}
