import { expect, it } from 'vitest';
import { cleanLetak, hitungUkuranRender, type OpsiUkuranRender } from './ukuran-render';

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

it('keeps the offsets that move a known element', () => {
  const letak = { win: { x: 900, y: 'a', s: 3 }, meter: { x: 0, y: 0.2, s: 1 }, lain: { x: 5 }, papan: { y: -3.6 } };
  expect(cleanLetak(letak, [{ id: 'win' }, { id: 'meter' }, { id: 'papan' }, { id: 'constructor' }])).toEqual({
    win: { x: 720, y: 0, s: 1.8 },
    papan: { x: 0, y: -4, s: 1 },
  });
});
