import type { Sprite } from '../../runtime/kanvas/sprite/tipe';
import type { Ctx } from '../seni/kanvas';
import { gambarSpriteAda } from '../seni/sprite';

const opsi = { skala: 1, cermin: false, sudut: 0, jangkar: 'pivot' };

/** Draws a piece of the world without making an options record for it. False while it is not loaded. */
export function taruh(
  ctx: Ctx,
  sprite: Sprite | string | null,
  x: number,
  y: number,
  skala: number,
  cermin = false,
  sudut = 0,
  jangkar = 'pivot',
): boolean {
  opsi.skala = skala;
  opsi.cermin = cermin;
  opsi.sudut = sudut;
  opsi.jangkar = jangkar;
  return gambarSpriteAda(ctx, sprite, x, y, opsi);
}

/** One of a list, by a number in [0, 1). */
export const pilih = <T>(daftar: readonly T[], undian: number): T => daftar[Math.floor(daftar.length * undian)];
