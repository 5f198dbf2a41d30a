/*
 * Pins the canvas size in host mode, where the width is capped, and outside it, where the density
 * is.
 */
import { expect, it } from 'vitest';
import { hitungUkuranRender, type OpsiUkuranRender } from './ukuran-render';

// First row: 405 × 3 = 1215 is capped at 720, and the height follows as 720 × 720 / 405 = 1280.
it.each<[OpsiUkuranRender, number, number]>([
  [{ cw: 405, ch: 720, dpr: 3, hp: true }, 720, 1280],
  [{ cw: 405, ch: 720, dpr: 3, hp: true, kualitas: 'rendah' }, 540, 960],
  [{ cw: 200, ch: 356, dpr: 2, hp: true, kualitas: 'tinggi' }, 400, 712],
  [{ cw: 0, ch: 0, hp: true }, 1, 1],
  [{ cw: 720, ch: 1280, dpr: 2, batasDpr: 1.5 }, 1080, 1920],
  [{ cw: 720, ch: 1280, dpr: Number.NaN, batasDpr: 2 }, 720, 1280],
])('%o draws %i × %i pixels', (opsi, w, h) => {
  expect(hitungUkuranRender(opsi)).toEqual({ w, h });
});
