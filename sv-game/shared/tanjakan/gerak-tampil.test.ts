/*
 * Checks speed limits, display mode and position smoothing by feeding in fixed time steps. The
 * mode and position tests each carry one state object through all their steps, so reordering or
 * removing a step changes what later ones expect.
 */
import { expect, it } from 'vitest';
import {
  buatKeadaanGerak,
  haluskanPosisi,
  hitungBatasLaju,
  type MasukanGerak,
  type PosisiHalus,
  perbaruiModeGerak,
} from './gerak-tampil';

// Speeds are in m/s. With a top of 40 the default second limit of 50 drops to 36, and a first
// limit of 50 over a second of 40 drops to 34. A second limit of 0 stays 0, while NaN and -1 give
// the defaults.
it.each([
  [undefined, undefined, 240 / 3.6, 100 / 3.6, 50],
  [undefined, undefined, 40, 100 / 3.6, 36],
  [60, 0, 40, 36, 0],
  [50, 40, 0, 34, 40],
  [Number.NaN, -1, 0, 100 / 3.6, 50],
])('keeps the limits %s and %s apart and below %s', (batas1, batas2, maks, ...harap) => {
  expect(Object.values(hitungBatasLaju(batas1, batas2, maks))).toEqual(harap);
});

it('changes the display mode late and leaves it later, so that it never flickers', () => {
  const keadaan = buatKeadaanGerak();
  const jalan: [MasukanGerak, detik: number, mode: string][] = [
    [{ laju: 19.5 }, 2, 'A'],
    [{ laju: -21 }, 2, 'A2'],
    [{ laju: 19 }, 2, 'A2'],
    [{ laju: 18 }, 2, 'A'],
    [{ laju: 0, adu: true, warBesar: true }, 0.25, 'C'],
    [{ laju: 0, adu: true, warBesar: true }, 0.1, 'B'],
    [{ laju: 0, adu: true }, 0.45, 'B'],
    [{ laju: 0, adu: true }, 0.1, 'C'],
    [{ laju: 24, batas2: 21 }, 3, 'A2'],
    [{ laju: 45 }, 2, 'B'],
    [{ laju: 33 }, 3, 'B'],
    [{ laju: 45, batas2: 0 }, 0.01, 'A2'],
    [{ laju: 45 }, 2, 'B'],
    [{ laju: 45, aktif: false }, 0.01, 'A2'],
  ];
  const mode = jalan.map(([masukan, detik]) => {
    // Steps of 0.01 s let the delays build up: 0.25 s is 25 calls, and a 0.01 s row is a single
    // call, which proves an immediate change.
    for (let i = 0; i < detik * 100; i++) perbaruiModeGerak(keadaan, { batas1: 20, batas2: 40, ...masukan }, 0.01);
    return keadaan.mode;
  });
  expect(mode).toEqual(jalan.map((baris) => baris[2]));
});

it('snaps the shown car at first, trails a jump by 8 m at most, and arrives without overshoot', () => {
  const posisi: PosisiHalus = { vT: 0 };
  expect(haluskanPosisi(posisi, 100, 1 / 60).xt).toBe(100);
  expect(haluskanPosisi(posisi, 120, 0).xt).toBe(100);
  expect(haluskanPosisi(posisi, 120, 1 / 60).xt).toBe(112);
  for (let i = 0; i < 10; i++) expect(haluskanPosisi(posisi, 120, 0.2).xt).toBeLessThanOrEqual(120);
  expect(posisi.xt).toBe(120);
  expect(haluskanPosisi(posisi, 116, 0.01, false, 10).xt).toBeCloseTo(119.9);
  expect(haluskanPosisi(posisi, 6000, 0.01)).toMatchObject({ xt: 6000, vT: 0 });
});
