/*
 * Draws a shout whose scale, turn and fade all act round its anchor, by moving the canvas origin
 * there first.
 */
import type { IsiTeks } from '../../../runtime/kanvas/cache-teks';
import { type Ctx, type OpsiTeksLomba, tulisTeksLomba } from '../../mesin/kanvas';

const SERUAN: OpsiTeksLomba = {};

/** A shout round a point, which may pop, lean and fade. */
export function tulisSeruan(ctx: Ctx, teks: string, x: number, y: number, rupa: RupaSeruan, skala = 1, alfa = 1) {
  if (alfa <= 0) return;
  ctx.save();
  // Multiplied, not set, so that a fade already on the canvas still counts.
  ctx.globalAlpha *= Math.min(1, alfa);
  ctx.translate(x, y);
  ctx.rotate(rupa.putar ?? 0);
  ctx.scale(skala, skala);
  SERUAN.tebal = rupa.tebal;
  tulisTeksLomba(ctx, teks, 0, 0, rupa.px, rupa.isi, SERUAN);
  ctx.restore();
}

interface RupaSeruan {
  px: number;
  isi: IsiTeks;
  tebal: number;
  putar?: number;
}
