// Made once and used often, where a frame would otherwise need a filter or a new gradient.
import { hafalkan } from '../../../runtime/kanvas/hafalan';
import type { Ctx } from '../../../runtime/kanvas/jalur';
import { buatPermukaan } from '../../../runtime/kanvas/permukaan';
import { gambarPendar, gradienBulat } from '../../kanvas/gambar/cahaya';
import type { Gambar2d } from './tipe';

/** The tint of what has burnt, on a grey of full light. */
const SANGIT = [1.35, 1.2, 0.94];

const salinan = hafalkan((gambar: Gambar2d, terang: number, pudar: number, hangus: number): HTMLCanvasElement => {
  const ctx = buatPermukaan(gambar.width, gambar.height);
  const { width, height } = ctx.canvas;
  ctx.drawImage(gambar, 0, 0);
  // Upon itself until its soft edges are solid, or the layers' own colours would show in them.
  for (let i = 0; i < 4; i++) ctx.drawImage(ctx.canvas, 0, 0);
  ctx.globalCompositeOperation = 'saturation';
  ctx.globalAlpha = pudar + hangus;
  ctx.fillStyle = '#808080';
  ctx.fillRect(0, 0, width, height);
  ctx.globalCompositeOperation = 'multiply';
  ctx.globalAlpha = 1;
  ctx.fillStyle = `rgb(${SANGIT.map((nada) => 255 * terang * (1 - hangus + hangus * nada)).join(' ')})`;
  ctx.fillRect(0, 0, width, height);
  ctx.globalCompositeOperation = 'destination-in';
  ctx.drawImage(gambar, 0, 0);
  return ctx.canvas;
});

/**
 * A copy of a picture with `terang` of its light, of whose colours a part has faded to grey and another to a burnt brown.
 * It is mixed from layers, as Safari has no canvas filters.
 */
export const salinRedup = (gambar: Gambar2d, terang: number, pudar = 0, hangus = 0): HTMLCanvasElement =>
  salinan(gambar, terang, pudar, hangus);

const gradienNyala = hafalkan((warna: string) =>
  gradienBulat([
    [0.15, warna],
    [1, `${warna}00`],
  ]),
);

/** A round glow that fades to its rim. `warna` is written "#RRGGBB". */
export function gambarNyala(ctx: Ctx, x: number, y: number, r: number, warna: string) {
  gambarPendar(ctx, gradienNyala(warna), x, y, r);
}
