// Made once and used often, where a frame would otherwise need a filter or a new gradient.
import { hafalkan } from '../../../runtime/kanvas/hafalan';
import type { Ctx } from '../../../runtime/kanvas/jalur';
import { buatPermukaan } from '../../../runtime/kanvas/permukaan';
import { gambarPendar, gradienBulat } from '../../kanvas/gambar/cahaya';
import type { Gambar2d } from './tipe';

/** The tint of what has burnt, on a grey of full light. */
const SANGIT = [1.35, 1.2, 0.94];

const salinan = hafalkan((gambar: Gambar2d, terang: number, pudar: number, hangus: number): HTMLCanvasElement => {
  const ctx = buatPermukaan(gambar.width, gambar.height, { willReadFrequently: true });
  ctx.drawImage(gambar, 0, 0);
  const isi = ctx.getImageData(0, 0, ctx.canvas.width, ctx.canvas.height);
  const { data } = isi;
  const asli = terang * (1 - pudar - hangus);
  const [r, g, b] = SANGIT.map((nada) => terang * (pudar + hangus * nada));
  for (let i = 0; i < data.length; i += 4) {
    const kelabu = 0.29 * data[i] + 0.57 * data[i + 1] + 0.14 * data[i + 2];
    data[i] = asli * data[i] + r * kelabu;
    data[i + 1] = asli * data[i + 1] + g * kelabu;
    data[i + 2] = asli * data[i + 2] + b * kelabu;
  }
  ctx.putImageData(isi, 0, 0);
  return ctx.canvas;
});

/**
 * A copy of a picture with `terang` of its light, of whose colours a part has faded to grey and another to a burnt brown.
 * Its points are worked out here, as Safari has no canvas filters.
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
