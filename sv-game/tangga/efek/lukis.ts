import { ambilSprite } from '../aset/pemuat';
import { gambarApiRoket } from '../seni/benda';
import { gambarDiTengah } from '../seni/cap';
import type { Ctx } from '../seni/kanvas';
import { gambarSpriteTangga } from '../seni/sprite';
import { emojiPolos } from '../seni/stiker';

// What the thrown props and the cutscenes both draw.

export const SPRITE_ROKET = 'naik.properti.roket-ransel';
export const TINT_NAGA = '#E0281F';
const BINGKAI_API = [1, 2, 3, 4].map((nomor) => `naik.properti.api-${nomor}`);

const opsiApi = { skala: 1, sudut: 0 };

/** The flame behind a nozzle at (x, y) of a rocket that points to `sudut`. False while it is not loaded. */
export function gambarApiSeni(ctx: Ctx, x: number, y: number, panjang: number, sudut: number, t: number): boolean {
  const sprite = ambilSprite(BINGKAI_API[Math.floor(14 * t) % BINGKAI_API.length]);
  if (!sprite) return false;
  opsiApi.skala = (panjang / sprite.w) * (1 + 0.08 * Math.sin(40 * t));
  opsiApi.sudut = sudut;
  return gambarSpriteTangga(ctx, sprite, x, y, opsiApi);
}

export function gambarApiCadangan(
  ctx: Ctx,
  x: number,
  y: number,
  panjang: number,
  lebar: number,
  sudut: number,
  t: number,
) {
  ctx.save();
  ctx.translate(x, y);
  ctx.rotate(sudut + Math.PI / 2);
  gambarApiRoket(ctx, 0, 0, panjang, lebar, t);
  ctx.restore();
}

export function gambarTerputar(ctx: Ctx, gambar: HTMLCanvasElement, x: number, y: number, sudut: number) {
  ctx.save();
  ctx.translate(x, y);
  ctx.rotate(sudut);
  gambarDiTengah(ctx, gambar, 0, 0);
  ctx.restore();
}

/** An emoji in place of a picture that is missing. */
export function gambarEmoji(
  ctx: Ctx,
  glyph: string,
  ukuran: number,
  x: number,
  y: number,
  sudut: number,
  tint?: string,
) {
  gambarTerputar(ctx, emojiPolos(glyph, ukuran, tint ?? null), x, y, sudut);
}
