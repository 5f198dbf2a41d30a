/*
 * Steps flows through `langkahArus` tick by tick and holds the result against the sums of
 * `buatArus`, the phases of the two sides and the fade at the end.
 */
import { expect, it } from 'vitest';
import { alfaArus, bobotArus, buatArus, fArus, langkahArus } from './arus';

const arus = (jumlah: number, dur: number, sisi: 'naik' | 'turun' = 'naik') =>
  buatArus({ id: 1, sisi, kind: 'naik1', akey: 'naik1', tier: 1, nama: 'Ani', unit: jumlah, jumlah, dur, now: 3.3 });

it.each([
  [10, 5, 300],
  [19_980, 199.8, 11_988],
  [800, 400, 24_000],
  [7, 0.001, 1],
  [0, 1, 60],
])('delivers %d steps over %d s in %d ticks, with no jump at the end', (jumlah, dur, tick) => {
  const satu = arus(jumlah, dur);
  const langkah = Array.from({ length: satu.n }, () => langkahArus(satu));
  expect([satu.n, satu.sisa]).toEqual([tick, 0]);
  expect(langkah.reduce((a, b) => a + b)).toBeCloseTo(jumlah, 8);
  // With 24,000 ticks `S` comes from the closed form, while `cw` adds up each weight, so this line
  // compares the two ways.
  expect(satu.cw).toBeCloseTo(satu.S, 6);
  if (tick > 1) expect(Math.max(langkah[0], langkah[tick - 1])).toBeLessThanOrEqual(jumlah / tick / 50);
});

it('lets the two sides swing against each other', () => {
  const [naik, turun] = [arus(10, 5), arus(10, 5, 'turun')];
  // 108 ticks are one wobble of 1.8 s, and ticks 50 to 157 of 300 lie clear of the easing at both
  // ends.
  const bobot = Array.from({ length: 108 }, (_, i) => [bobotArus(naik, 50 + i), bobotArus(turun, 50 + i)]);
  for (const [a, b] of bobot) expect(a + b).toBeCloseTo(2);
  expect(Math.max(...bobot.flat())).toBeCloseTo(1.15);
});

it('tells how far it has come, and fades in its last second', () => {
  const satu = arus(2000, 20);
  while (satu.k < 1140) langkahArus(satu);
  expect(fArus(satu, 0.95)).toBeCloseTo(1 - satu.sisa / 2000, 9);
  // The fade takes 1/20 of the time, so tick 1170 is halfway through it: 1 − 0.5 × 0.6 = 0.70.
  expect([1140, 1170, 1200].map((k) => alfaArus({ ...satu, k }).toFixed(2))).toEqual(['1.00', '0.70', '0.40']);
});
