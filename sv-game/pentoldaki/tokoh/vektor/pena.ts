// The vector figures are drawn in a space of their own: the feet on the origin, one size = 100 units.
import type { Ctx } from '../../../runtime/kanvas/jalur';
import { jalurLengkung } from '../../../runtime/kanvas/jalur';
import { garisPentoldaki, lingkaranPentoldaki, WARNA_GARIS_PENTOLDAKI } from '../../rupa';

const SATUAN = 100;

/** Enters that space and returns the outline's width in it. The caller restores the context. */
export function masukRuang(ctx: Ctx, x: number, y: number, ukuran: number, tebal: number, sudut = 0): number {
  ctx.save();
  ctx.translate(x, y);
  ctx.rotate(sudut);
  ctx.scale(ukuran / SATUAN, ukuran / SATUAN);
  return ukuran > 0 ? (tebal * SATUAN) / ukuran : 0;
}

/** Strokes the current path as an outlined limb. */
export function goresAnggota(ctx: Ctx, lebar: number, warna: string, garis: number) {
  ctx.lineCap = 'round';
  ctx.lineJoin = 'round';
  if (garis > 0) {
    ctx.lineWidth = lebar + 1.5 * garis;
    ctx.strokeStyle = WARNA_GARIS_PENTOLDAKI;
    ctx.stroke();
  }
  ctx.lineWidth = lebar;
  ctx.strokeStyle = warna;
  ctx.stroke();
}

/** A leg from the hip to a foot that points ahead; `arah` is 1 for those who face right. */
export function jalurTungkai(ctx: Ctx, pinggulX: number, pinggulY: number, x: number, y: number, arah = 1) {
  jalurLengkung(ctx, pinggulX, pinggulY, (pinggulX + x) / 2 + 4 * arah, (pinggulY + y) / 2, x, y);
  ctx.lineTo(x + 6 * arah, y);
}

/** A closed eye, a brow or a smile: it bulges down by `lengkung`, or up when that is negative. */
export function busur(ctx: Ctx, x: number, y: number, r: number, lengkung: number) {
  jalurLengkung(ctx, x - r, y, x, y + 2 * lengkung, x + r, y);
  goresAnggota(ctx, 3, WARNA_GARIS_PENTOLDAKI, 0);
}

export function mataTitik(ctx: Ctx, x: number, y: number, r = 4) {
  lingkaranPentoldaki(ctx, x, y, r, WARNA_GARIS_PENTOLDAKI);
  lingkaranPentoldaki(ctx, x - 0.3 * r, y - 0.35 * r, 0.35 * r, '#fff');
}

export function mataSilang(ctx: Ctx, x: number, y: number) {
  garisPentoldaki(ctx, x - 4, y - 4, x + 4, y + 4, 3);
  garisPentoldaki(ctx, x - 4, y + 4, x + 4, y - 4, 3);
}

export const WARNA_MULUT = '#9c2a34';
export const WARNA_PIPI = 'rgba(255,110,110,.45)';

/** An arm whose hand comes to (x, y) from the feet however the figure leans. */
export function jalurLenganDorong(ctx: Ctx, bahuY: number, x: number, y: number, condong: number) {
  const tanganX = x * Math.cos(condong) + y * Math.sin(condong);
  const tanganY = y * Math.cos(condong) - x * Math.sin(condong);
  jalurLengkung(ctx, -8, bahuY, tanganX / 2, Math.max(bahuY, tanganY) + 14, tanganX, tanganY);
}
