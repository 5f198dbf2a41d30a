/*
 * Paints a text on a canvas and shows it in the scene as a sprite. The builder keeps the canvas
 * context once, and each later call of set clears that canvas, paints on it and flags the texture
 * for upload. Text and fill colour of the last painting are remembered, so a repeated call with
 * the same values returns early.
 */
import { Sprite, SpriteMaterial } from 'three';
import { buatTeksturKanvas } from '../../../runtime/tiga-d/kit';
import { HURUF_PAPAN, tulis } from '../bantu';

const LEBAR = 512;
const TINGGI = 128;
const LEBAR_TEKS = 470;

export type LabelTeks3d = Sprite & {
  /** Draws the text anew only when it or its colour changes. */
  set(teks: string, warna?: string, garis?: string): void;
};

/** A text that floats over the scene and always faces the camera; blank until it is set. */
export function buatLabelTeks3d(skala = 1): LabelTeks3d {
  let ctx!: CanvasRenderingContext2D;
  const map = buatTeksturKanvas(LEBAR, TINGGI, (kanvas) => {
    ctx = kanvas;
  });
  const bahan = new SpriteMaterial({ map, transparent: true, depthWrite: false, depthTest: false, fog: false });
  const label = new Sprite(bahan);
  label.renderOrder = 30;
  // 4.8 by 1.2 has the canvas's ratio of 4 to 1, so letters are not stretched.
  label.scale.set(4.8 * skala, 1.2 * skala, 1);
  let teksLama: string | undefined;
  let warnaLama: string | undefined;

  return Object.assign(label, {
    set(teks: string, warna = '#ffffff', garis = '#1d2530') {
      if (teks === teksLama && warna === warnaLama) return;
      teksLama = teks;
      warnaLama = warna;
      ctx.clearRect(0, 0, LEBAR, TINGGI);
      let ukuran = 86;
      ctx.font = `${ukuran}px ${HURUF_PAPAN}`;
      const lebar = ctx.measureText(teks).width;
      // Width grows with the font size: a text 940 wide at 86 gets floor(86 * 470 / 940) = 43. The
      // size never goes below 40.
      if (lebar > LEBAR_TEKS) ukuran = Math.max(40, Math.floor((ukuran * LEBAR_TEKS) / lebar));
      tulis(ctx, teks, LEBAR / 2, 68, { ukuran, warna, garis, tebal: Math.max(8, 0.19 * ukuran), berat: 'normal' });
      map.needsUpdate = true;
    },
  });
}
