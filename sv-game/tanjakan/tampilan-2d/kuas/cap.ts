// Made once and used often, where a frame would otherwise need a filter or a new gradient.
import { hafalkan } from '../../../runtime/kanvas/hafalan';
import type { Ctx } from '../../../runtime/kanvas/jalur';
import { buatPermukaan } from '../../../runtime/kanvas/permukaan';
import { gambarPendar, gradienBulat } from '../../kanvas/gambar/cahaya';
import type { Gambar2d } from './tipe';

/** A copy of a picture through a canvas filter, such as "brightness(0.5)". */
export const salinTersaring = hafalkan((gambar: Gambar2d, saring: string): HTMLCanvasElement => {
  const ctx = buatPermukaan(gambar.width, gambar.height);
  ctx.filter = saring;
  ctx.drawImage(gambar, 0, 0);
  return ctx.canvas;
});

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
