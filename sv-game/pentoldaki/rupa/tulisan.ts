import { hafalkan } from '../../runtime/kanvas/hafalan';
import type { Ctx } from '../../runtime/kanvas/jalur';
import { WARNA_GARIS_PENTOLDAKI } from './palet';

const font = hafalkan((keluarga: string, bobot: number, px: number) => `${bobot} ${px}px ${keluarga}`, 400);

/** Sets a centred font. The size goes in half pixels, so that a zoom does not make a new one in every frame. */
export function pakaiHurufPentoldaki(ctx: Ctx, keluarga: string, bobot: number, px: number) {
  ctx.font = font(keluarga, bobot, Math.round(2 * px) / 2);
  ctx.textAlign = 'center';
  ctx.textBaseline = 'middle';
}

/** Writes in the font that is set, over an outline. */
export function tulisBertepiPentoldaki(
  ctx: Ctx,
  teks: string,
  x: number,
  y: number,
  warna: string,
  tebal: number,
  lebarMaks?: number,
) {
  ctx.lineJoin = 'round';
  ctx.lineWidth = tebal;
  ctx.strokeStyle = WARNA_GARIS_PENTOLDAKI;
  ctx.strokeText(teks, x, y, lebarMaks);
  ctx.fillStyle = warna;
  ctx.fillText(teks, x, y, lebarMaks);
}
