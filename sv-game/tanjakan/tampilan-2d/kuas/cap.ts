// Pictures that are painted once and stamped, where a frame would otherwise need a filter or a gradient.
import { hafalkan } from '../../../runtime/kanvas/hafalan';
import type { Ctx } from '../../../runtime/kanvas/jalur';
import { buatPermukaan } from '../../../runtime/kanvas/permukaan';
import type { Gambar2d } from './tipe';

const JARI_PENDAR = 32;

/** A copy of a picture through a canvas filter, such as "brightness(0.5)". */
export const salinTersaring = hafalkan((gambar: Gambar2d, saring: string): HTMLCanvasElement => {
  const ctx = buatPermukaan(gambar.width, gambar.height);
  ctx.filter = saring;
  ctx.drawImage(gambar, 0, 0);
  return ctx.canvas;
});

const capPendar = hafalkan((warna: string) => {
  const ctx = buatPermukaan(2 * JARI_PENDAR, 2 * JARI_PENDAR);
  const gradasi = ctx.createRadialGradient(JARI_PENDAR, JARI_PENDAR, 0, JARI_PENDAR, JARI_PENDAR, JARI_PENDAR);
  gradasi.addColorStop(0.15, warna);
  gradasi.addColorStop(1, `${warna}00`);
  ctx.fillStyle = gradasi;
  ctx.fillRect(0, 0, 2 * JARI_PENDAR, 2 * JARI_PENDAR);
  return ctx.canvas;
});

/** A round glow that fades to its rim. `warna` is written "#RRGGBB". */
export function gambarPendar(ctx: Ctx, x: number, y: number, r: number, warna: string) {
  ctx.drawImage(capPendar(warna), x - r, y - r, 2 * r, 2 * r);
}
