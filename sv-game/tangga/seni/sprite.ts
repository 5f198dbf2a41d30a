import {
  gambarSprite,
  type Jangkar,
  type OpsiSprite,
  titikJangkar,
  titikSprite,
} from '../../runtime/kanvas/sprite/letak';
import { buatTint } from '../../runtime/kanvas/sprite/tint';
import type { BentukSprite, Sprite, Titik } from '../../runtime/kanvas/sprite/tipe';
import { ambilSprite, spriteDunia, spriteTanpaGambar } from '../aset/pemuat';
import type { Ctx } from './kanvas';

export { type Jangkar, type OpsiSprite, titikJangkar };

const BATAS_SKALA_BYTE = 6 * 1024 * 1024;
const salinan = buatTint(BATAS_SKALA_BYTE);

/** Draws a sprite with its anchor on (x, y). False while it is not loaded, so that the caller can paint a stand-in. */
export const gambarSpriteTangga = (ctx: Ctx, sprite: Sprite | string | null, x: number, y: number, opsi?: OpsiSprite) =>
  gambarSprite(ctx, typeof sprite === 'string' ? ambilSprite(sprite) : sprite, x, y, opsi);

/** The same for a piece of the world, see `spriteDunia`. */
export const gambarSpriteAda = (ctx: Ctx, sprite: Sprite | string | null, x: number, y: number, opsi?: OpsiSprite) =>
  gambarSprite(ctx, typeof sprite === 'string' ? spriteDunia(sprite) : sprite, x, y, opsi);

/**
 * Where a point lands when the sprite is drawn so, also before its picture has come; (x, y) for an unknown id.
 * On the frame path, hand in a `hasil` of your own to be filled.
 */
export function titikSpriteTangga(
  sprite: BentukSprite | string,
  titik: Jangkar,
  x: number,
  y: number,
  opsi?: OpsiSprite,
  hasil: [x: number, y: number] = [0, 0],
): Titik {
  const bentuk = typeof sprite === 'string' ? spriteTanpaGambar(sprite) : sprite;
  if (bentuk) return titikSprite(bentuk, titik, x, y, opsi, hasil);
  hasil[0] = x;
  hasil[1] = y;
  return hasil;
}

const keDuaPuluhan = (nilai: number) => Math.round(20 * nilai) / 20;

/**
 * A copy of a world sprite with `skala` pixels to one of the frame's, under a tint of strength `kadar`. It keeps the
 * frame's size and points, and is drawn like the sprite itself.
 */
export function spriteSkala(id: string, skala: number, warna?: string, kadar = 0): Sprite | null {
  const asal = spriteDunia(id);
  if (!asal) return null;
  const rapat = Math.max(0.05, keDuaPuluhan(skala)) / asal.skalaBmp;
  return salinan.rata(asal, warna ?? '#FFFFFF', warna ? keDuaPuluhan(kadar) : 0, rapat);
}
