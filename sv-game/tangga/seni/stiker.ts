import { hafalkan } from '../../runtime/kanvas/hafalan';
import { buatPermukaan } from '../../runtime/kanvas/permukaan';
import { FONT_EMOJI, PALET } from '../gaya';
import { type Ctx, SEPUTARAN } from './kanvas';

/** Lays a colour over what a canvas shows, and over nothing else of it. */
export function lapisiWarna(ctx: Ctx, warna: string | CanvasGradient, kadar: number) {
  ctx.save();
  ctx.globalCompositeOperation = 'source-atop';
  ctx.globalAlpha = kadar;
  ctx.fillStyle = warna;
  ctx.fillRect(0, 0, ctx.canvas.width, ctx.canvas.height);
  ctx.restore();
}

/** The picture's shape in one colour. */
export function siluetWarna(gambar: HTMLCanvasElement, warna: string): HTMLCanvasElement {
  const ctx = buatPermukaan(gambar.width, gambar.height);
  ctx.drawImage(gambar, 0, 0);
  ctx.globalCompositeOperation = 'source-in';
  ctx.fillStyle = warna;
  ctx.fillRect(0, 0, gambar.width, gambar.height);
  return ctx.canvas;
}

/** Stamps a silhouette all round its place, which thickens it by `jarak`. */
export function capMelingkar(ctx: Ctx, siluet: HTMLCanvasElement, tepi: number, jarak: number, kali: number) {
  for (let i = 0; i < kali; i++) {
    const arah = (i * SEPUTARAN) / kali;
    ctx.drawImage(siluet, tepi + jarak * Math.cos(arah), tepi + jarak * Math.sin(arah));
  }
}

/** The picture with a white rim inside a dark one; both widths count from its edge. Returns the new canvas's context. */
export function bingkaiStiker(gambar: HTMLCanvasElement, putih: number, gelap: number): Ctx {
  const tepi = gelap + 2;
  const ctx = buatPermukaan(gambar.width + 2 * tepi, gambar.height + 2 * tepi);
  capMelingkar(ctx, siluetWarna(gambar, PALET.garis), tepi, gelap, 20);
  capMelingkar(ctx, siluetWarna(gambar, '#FFFFFF'), tepi, putih, 16);
  ctx.drawImage(gambar, tepi, tepi);
  return ctx;
}

export function tulisEmoji(ctx: Ctx, glyph: string, x: number, y: number, ukuran: number) {
  ctx.font = `${ukuran}px ${FONT_EMOJI}`;
  ctx.textAlign = 'center';
  ctx.textBaseline = 'middle';
  ctx.fillStyle = '#000000';
  ctx.fillText(glyph, x, y);
}

function lukisEmoji(glyph: string, ukuran: number, tint: string | null): HTMLCanvasElement {
  const sisi = Math.ceil(1.35 * ukuran);
  const ctx = buatPermukaan(sisi, sisi);
  tulisEmoji(ctx, glyph, sisi / 2, sisi / 2 + 0.05 * ukuran, ukuran);
  if (tint) lapisiWarna(ctx, tint, 0.5);
  return ctx.canvas;
}

/** An emoji without a sticker's rims. Each size is kept for good. */
export const emojiPolos = hafalkan(lukisEmoji);

const stiker = hafalkan((glyph: string, ukuran: number, kecil: boolean, tint: string | null) => {
  const [putih, gelap] = kecil ? [2.5, 4.5] : [Math.max(3, 0.05 * ukuran), Math.max(5, 0.09 * ukuran)];
  return bingkaiStiker(lukisEmoji(glyph, ukuran, tint), putih, gelap).canvas;
});

/** An emoji as a sticker. Each size is kept for good: scale the picture for an animation, not the size. */
export const glyphStiker = (
  glyph: string,
  ukuran: number,
  kecil = false,
  tint: string | null = null,
): HTMLCanvasElement => stiker(glyph, ukuran, kecil, tint);
