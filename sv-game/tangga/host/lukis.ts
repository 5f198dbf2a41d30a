import { jepitSatu } from '../../runtime/kanvas/easing';
import { type Ctx, garisi } from '../seni/kanvas';
import type { Jangkar, OpsiSprite } from '../seni/sprite';

// Small means of the host's painters. Opacities multiply, so that he can be drawn faintly as a whole.

const opsi: OpsiSprite = {};

/** The one record of sprite options that all these painters share: use it at once. */
export function opsiSprite(skala: number | undefined, sudut = 0, cermin = false, jangkar?: Jangkar): OpsiSprite {
  opsi.skala = skala;
  opsi.sudut = sudut;
  opsi.cermin = cermin;
  opsi.jangkar = jangkar;
  opsi.sx = opsi.sy = 1;
  return opsi;
}

/** Saves the context and fades it; the caller restores it. */
export function pudarkan(ctx: Ctx, pekat: number) {
  ctx.save();
  ctx.globalAlpha *= jepitSatu(pekat);
}

export function garisiPudar(ctx: Ctx, tebal: number, warna: string, pekat: number) {
  pudarkan(ctx, pekat);
  garisi(ctx, tebal, warna);
  ctx.restore();
}
