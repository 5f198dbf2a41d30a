/*
 * Checks where susunLabel puts labels among side margins, boards, a banner and gift cards. It
 * writes its results into the letak array passed in, which therefore needs one entry per label
 * beforehand. Positions and half widths are shares of the window.
 */
import { expect, it } from 'vitest';
import { susunLabel } from './susun-label';

/**
 * One HUD unit is 0.01 of the width and 0.005 of the height, so tepi keeps 12 units free at each
 * side.
 */
const RUANG = { ux: 0.01, uy: 0.005, tepi: 0.12, atas: 0.2 };

it.each([
  ['in the open', 0.5, 0.6],
  ['on a guide panel', 0.02, 0.6],
  ['behind the boards', 0.98, 0.1],
])('keeps six labels of one spot %s apart and in view', (_, x, y) => {
  const daftar = Array.from({ length: 6 }, (_, i) => ({ teks: 'Budi, '.repeat(1 + 3 * i), tim: '', x, y }));
  const letak = daftar.map(() => ({ x: 0, y: 0, separuh: 0 }));
  susunLabel(daftar, RUANG, letak);
  letak.sort((a, b) => a.y - b.y);
  for (const [i, satu] of letak.entries()) {
    // The whole label must lie between 0.12 and 0.88; the tiny addition allows for rounding when
    // it touches the margin.
    expect(Math.abs(satu.x - 0.5) + satu.separuh).toBeLessThan(0.5 - RUANG.tepi + 1e-9);
    // After sorting by height, neighbours must be more than 5 units, or 0.025, apart. The first is
    // measured from the top limit.
    expect(satu.y - (letak[i - 1]?.y ?? RUANG.atas)).toBeGreaterThan(5 * RUANG.uy);
  }
});

it.each([
  ['beside both', 0.2, 0.48],
  ['beside the lower of', 0.3, 0.68],
  ['below', 0.5, 0.88],
])('finds room for a label %s two boards at the right panel', (_, y, tepi) => {
  // The expected right edge is 1 - 0.12 less the widest board reaching down to y: 0.4 at y 0.2,
  // 0.2 at y 0.3, none at 0.5.
  const letak = [{ x: 0, y: 0, separuh: 0 }];
  const kanan = [
    { lebar: 0.2, sampai: 0.4 },
    { lebar: 0.4, sampai: 0.25 },
  ];
  susunLabel([{ teks: 'Ani', tim: '', x: 0.9, y }], { ...RUANG, kanan }, letak);
  expect(letak[0].x + letak[0].separuh).toBeCloseTo(tepi);
});

it.each([
  ['below', 0.6, 0.45],
  ['beside', 0.8, 0.25],
])('puts a label %s a banner in the middle', (_, x, y) => {
  const letak = [{ x: 0, y: 0, separuh: 0 }];
  // At x 0.6 the banner, 0.2 to each side of the middle, pushes the label below its end at 0.422;
  // at 0.8 the label keeps its height.
  susunLabel([{ teks: 'Ani', tim: '', x, y: 0.25 }], { ...RUANG, tengah: [{ separuh: 0.2, sampai: 0.422 }] }, letak);
  expect(letak[0].y).toBeCloseTo(y);
});

it('stacks labels above the gift cards, not on them', () => {
  const daftar = ['Ani', 'Budi'].map((teks) => ({ teks, tim: '', x: 0.2, y: 0.76 }));
  const letak = daftar.map(() => ({ x: 0, y: 0, separuh: 0 }));
  susunLabel(daftar, { ...RUANG, bawah: 0.7 }, letak);
  expect(letak[0].y).toBe(0.7);
  expect(letak[1].y).toBeLessThan(0.7);
});

it('leaves labels that do not meet where they are', () => {
  const daftar = [0.3, 0.7].map((x) => ({ teks: 'Ani', tim: '', x, y: 0.5 }));
  const letak = daftar.map(() => ({ x: 0, y: 0, separuh: 0 }));
  susunLabel(daftar, RUANG, letak);
  expect(letak).toMatchObject(daftar.map(({ x, y }) => ({ x, y })));
});

it('cuts a long name short beside the panels, and no sooner than it must below them', () => {
  const daftar = [0.3, 0.8].map((y) => ({ teks: 'Budi, '.repeat(9), tim: '', x: 0.5, y }));
  const letak = daftar.map(() => ({ x: 0, y: 0, separuh: 0 }));
  susunLabel(daftar, { ...RUANG, sampai: 0.5, teks: 40 }, letak);
  // Only the first label lies above sampai, so the limit of 40 units narrows it; the lower one may
  // grow wider.
  expect(letak.map(({ separuh }) => separuh)).toEqual([0.24, 0.29]);
});
