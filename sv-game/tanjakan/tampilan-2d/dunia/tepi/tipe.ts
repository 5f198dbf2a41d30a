import type { Ctx } from '../../kuas';

/** Draws a prop standing on (x, y), at `skala` pixels a metre. `v` is its own value in [0, 1). */
export type PelukisProp = (
  ctx: Ctx,
  x: number,
  y: number,
  skala: number,
  v: number,
  waktu: number,
  malam: boolean,
) => void;

/** A prop painted on the origin in centimetres, up being negative, with round line ends. */
export type Coretan = (ctx: Ctx, v: number, waktu: number, malam: boolean) => void;

/** Laid over any colour, these give a material its other two tones. */
export const TERANG = 'rgba(255,255,255,0.3)';
export const TEDUH = 'rgba(36,18,60,0.24)';

export const KAYU = '#9A6436';
export const BESI = '#6B7080';
export const PUTIH = '#F6F4FA';
export const ARANG = '#332B45';
