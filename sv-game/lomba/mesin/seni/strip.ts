// Wide pictures that scroll past, and their lamps.

import { modulo } from '../../../runtime/kanvas/easing';
import type { Sprite } from '../../../runtime/kanvas/sprite/tipe';
import { type Ctx, gambarPendarLomba } from '../kanvas';
import { LEBAR_PANGGUNG_LOMBA } from '../tetapan';

/** In the pixels of its picture. */
export type LampuLomba = readonly [x: number, y: number, jari: number];

export type StripLomba = Pick<Sprite, 'bmp' | 'w' | 'h'>;

/** Edges between two pixels are drawn half clear, so each copy reaches this far under the next. */
const TINDIH = 0.6;
const TEPI_LAMPU = 30;

/** Where the first copy of a repeating picture begins: at the stage's left edge or before it. */
export const awalStripLomba = (geser: number, periode: number): number => -modulo(geser, periode);

/** One copy of a strip, its upper left corner on (x, y). */
export function gambarStripLomba(ctx: Ctx, { bmp, w, h }: StripLomba, x: number, y: number, skala = 1) {
  if (x < LEBAR_PANGGUNG_LOMBA) ctx.drawImage(bmp, x, y, w * skala + TINDIH, h * skala);
}

/** Lays copies of a picture side by side across the stage, scrolled left by `geser`. */
export function ulangStripLomba(ctx: Ctx, sprite: StripLomba, geser: number, y: number, skala = 1) {
  const lebar = sprite.w * skala;
  for (let x = awalStripLomba(geser, lebar); x < LEBAR_PANGGUNG_LOMBA; x += lebar) {
    gambarStripLomba(ctx, sprite, x, y, skala);
  }
}

/** The breathing glow of the lamps of a picture whose upper left corner is on (x0, y0). */
export function gambarLampuLomba(
  ctx: Ctx,
  lampu: readonly LampuLomba[],
  x0: number,
  y0: number,
  skala: number,
  t: number,
  pekat = 1,
) {
  ctx.save();
  ctx.globalCompositeOperation = 'lighter';
  const dasar = ctx.globalAlpha * pekat;
  for (let i = 0; i < lampu.length; i++) {
    const x = x0 + lampu[i][0] * skala;
    if (x < -TEPI_LAMPU || x > LEBAR_PANGGUNG_LOMBA + TEPI_LAMPU) continue;
    ctx.globalAlpha = dasar * (0.55 + 0.2 * Math.sin(2.2 * t + 1.7 * i));
    const jari = Math.max(7, 3.4 * lampu[i][2] * skala);
    gambarPendarLomba(ctx, x, y0 + lampu[i][1] * skala, jari, 'rgba(255,194,74,.62)');
  }
  ctx.restore();
}
