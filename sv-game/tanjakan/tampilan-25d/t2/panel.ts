// Pictures on the blank quads of a sprite. A quad runs clockwise from its upper left corner.
import { campur } from '../../../runtime/kanvas/easing';
import type { Ctx } from '../../../runtime/kanvas/jalur';
import { buatPermukaan } from '../../../runtime/kanvas/permukaan';
import type { Titik25 } from '../../kanvas/seni/tipe';

export type Panel = readonly Titik25[];

const SISI_LOGO = 128;
const antara = (p: Titik25, q: Titik25, t: number): Titik25 => [campur(p[0], q[0], t), campur(p[1], q[1], t)];
export const jarakTitik = (p: Titik25, q: Titik25): number => Math.hypot(q[0] - p[0], q[1] - p[1]);

/** The part from a to b of its width. */
export const irisLebar = (p: Panel, a: number, b: number): Panel => [
  antara(p[0], p[1], a),
  antara(p[0], p[1], b),
  antara(p[3], p[2], b),
  antara(p[3], p[2], a),
];

/** The part from a to b of its height. */
export const irisTinggi = (p: Panel, a: number, b: number): Panel => [
  antara(p[0], p[3], a),
  antara(p[1], p[2], a),
  antara(p[1], p[2], b),
  antara(p[0], p[3], b),
];

/** The sprite is being drawn at scale s with its pixel (ax, ay) on the origin. */
export function tempelGambarPanel(
  ctx: Ctx,
  gambar: CanvasImageSource | null,
  p: Panel,
  { ax, ay, s }: { ax: number; ay: number; s: number },
  isi = 0.9,
  persegi = true,
): void {
  if (!gambar) return;
  const lebar = persegi ? Math.min(1, jarakTitik(p[0], p[3]) / (jarakTitik(p[0], p[1]) || 1)) : 1;
  ctx.save();
  ctx.transform(
    (p[1][0] - p[0][0]) * s * lebar,
    (p[1][1] - p[0][1]) * s * lebar,
    (p[3][0] - p[0][0]) * s,
    (p[3][1] - p[0][1]) * s,
    ((p[1][0] + p[3][0]) / 2 - ax) * s,
    ((p[1][1] + p[3][1]) / 2 - ay) * s,
  );
  ctx.drawImage(gambar, -isi / 2, -isi / 2, isi, isi);
  ctx.restore();
}

/** Gives a square logo once it has come; the first asking fetches it. A canvas, since an SVG is rendered anew at each size. */
export function buatLogo(alamat: () => string): () => HTMLCanvasElement | null {
  let kanvas: HTMLCanvasElement | null = null;
  let diminta = false;

  function minta() {
    diminta = true;
    const gambar = new Image();
    gambar.decoding = 'async';
    gambar.onload = () => {
      const ctx = buatPermukaan(SISI_LOGO, SISI_LOGO);
      ctx.drawImage(gambar, 0, 0, SISI_LOGO, SISI_LOGO);
      kanvas = ctx.canvas;
    };
    gambar.src = alamat();
  }

  return () => {
    if (!diminta && typeof Image === 'function') minta();
    return kanvas;
  };
}
