// Single marks for the scenery's painters. None of them allocates once it has been used.
import { hafalkan } from '../../../runtime/kanvas/hafalan';
import { type Ctx, jalurElips, jalurKotakBulat } from '../../../runtime/kanvas/jalur';
import { type Gradien, gradienTetap } from '../../kanvas/gambar/cahaya';
import { type Gambar2d, lingkaran, type OpsiTeks, tulisTeks } from '../kuas';

const bentuk = hafalkan((d: string) => new Path2D(d));
const opsiTeks: OpsiTeks = {};

/** The member of a list for a value in [0, 1). */
export const pilih = <T>(daftar: readonly T[], v: number): T =>
  daftar[Math.min(daftar.length - 1, Math.floor(v * daftar.length))];

export function petak(ctx: Ctx, x: number, y: number, w: number, h: number, warna: string) {
  ctx.fillStyle = warna;
  ctx.fillRect(x, y, w, h);
}

/** The path stays current, for `garisi`; so it does after `elips`. */
export function petakBulat(ctx: Ctx, x: number, y: number, w: number, h: number, r: number, warna: string) {
  jalurKotakBulat(ctx, x, y, w, h, r);
  ctx.fillStyle = warna;
  ctx.fill();
}

export function elips(ctx: Ctx, x: number, y: number, rx: number, ry: number, warna: string, sudut = 0) {
  jalurElips(ctx, x, y, rx, ry, sudut);
  ctx.fillStyle = warna;
  ctx.fill();
}

export function garisi(ctx: Ctx, warna: string, tebal: number) {
  ctx.strokeStyle = warna;
  ctx.lineWidth = tebal;
  ctx.stroke();
}

/** Fills SVG path data. It is kept for good, so it must be a constant. */
export function pulas(ctx: Ctx, d: string, warna: string) {
  ctx.fillStyle = warna;
  ctx.fill(bentuk(d));
}

/** Strokes SVG path data; a constant, as for `pulas`. */
export function gores(ctx: Ctx, d: string, warna: string, tebal: number) {
  ctx.strokeStyle = warna;
  ctx.lineWidth = tebal;
  ctx.stroke(bentuk(d));
}

export function cakram(ctx: Ctx, x: number, y: number, r: number, warna: string, alfa: number) {
  const semula = ctx.globalAlpha;
  ctx.globalAlpha *= alfa;
  lingkaran(ctx, x, y, r, warna);
  ctx.globalAlpha = semula;
}

/** Saves the context and moves its origin; the caller restores it. */
export function masuk(ctx: Ctx, x: number, y: number, sudut = 0, skalaX = 1, skalaY = Math.abs(skalaX)) {
  const cos = Math.cos(sudut);
  const sin = Math.sin(sudut);
  ctx.save();
  ctx.transform(cos * skalaX, sin * skalaX, -sin * skalaY, cos * skalaY, x, y);
}

/** A picture standing on (x, y). `condong` leans its top by that share of its height. */
export function dirikan(
  ctx: Ctx,
  gambar: Gambar2d,
  x: number,
  y: number,
  w: number,
  h: number,
  cermin = false,
  condong = 0,
) {
  ctx.save();
  ctx.transform(cermin ? -1 : 1, 0, condong, 1, x, y);
  ctx.drawImage(gambar, -w / 2, -h, w, h);
  ctx.restore();
}

export function tulis(
  ctx: Ctx,
  teks: string,
  x: number,
  y: number,
  ukuran: number,
  warna: string,
  maksW = 0,
  garis = '',
) {
  opsiTeks.maksW = maksW;
  opsiTeks.garis = garis;
  tulisTeks(ctx, teks, x, y, ukuran, warna, opsiTeks);
}

/** From `atas` at y 0 (and down to `tahan`) to `bawah` at y 1. */
export const gradienTegak = hafalkan(
  (atas: string, bawah: string, tahan: number): Gradien =>
    gradienTetap(
      (ctx) => ctx.createLinearGradient(0, 0, 0, 1),
      [
        [tahan, atas],
        [1, bawah],
      ],
    ),
);

/** Fills the current path with an upright gradient that runs from y0 to y1. */
export function isiTegak(ctx: Ctx, gradien: Gradien, y0: number, y1: number, alfa = 1) {
  masuk(ctx, 0, y0, 0, 1, Math.max(1, y1 - y0));
  ctx.globalAlpha *= alfa;
  ctx.fillStyle = gradien(ctx);
  ctx.fill();
  ctx.restore();
}

/** A band across the canvas that holds the whole gradient. */
export function pitaTegak(ctx: Ctx, gradien: Gradien, W: number, y0: number, y1: number, alfa = 1) {
  ctx.beginPath();
  ctx.rect(0, y0, W, y1 - y0);
  isiTegak(ctx, gradien, y0, y1, alfa);
}
