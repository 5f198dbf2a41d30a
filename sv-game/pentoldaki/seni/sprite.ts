import type { Ctx } from '../../runtime/kanvas/jalur';
import { gambarSprite, type Jangkar, type OpsiSprite } from '../../runtime/kanvas/sprite/letak';
import { buatTint } from '../../runtime/kanvas/sprite/tint';
import type { Sprite } from '../../runtime/kanvas/sprite/tipe';
import { ambilSpritePentoldaki } from './pemuat';

/** A frame's id, a loaded sprite, or a tinted copy of one. */
export type SumberSprite = string | Sprite | null;

/** False, with nothing drawn, while the sprite is not loaded. */
export function gambarSpritePentoldaki(ctx: Ctx, sumber: SumberSprite, x: number, y: number, opsi?: OpsiSprite) {
  return gambarSprite(ctx, typeof sumber === 'string' ? ambilSpritePentoldaki(sumber) : sumber, x, y, opsi);
}

const opsiBagian: OpsiSprite = {};

/** The short form, which needs no record of options. */
export function gambarBagianPentoldaki(
  ctx: Ctx,
  sumber: SumberSprite,
  x: number,
  y: number,
  skala: number,
  sudut = 0,
  jangkar: Jangkar = 'pivot',
  alpha?: number,
): boolean {
  opsiBagian.skala = skala;
  opsiBagian.sudut = sudut;
  opsiBagian.jangkar = jangkar;
  opsiBagian.alpha = alpha;
  return gambarSpritePentoldaki(ctx, sumber, x, y, opsiBagian);
}

const cacheGelapPentoldaki = buatTint();

/** A limb on the far side of its body. */
export const spriteTeduhPentoldaki = (id: string): Sprite | null =>
  cacheGelapPentoldaki.rata(ambilSpritePentoldaki(id), '#000', 0.22);
