/*
 * Checks `hitungPasBaris` against totals worked out by hand: host plus both rows, then window over
 * total for the zoom until a limit is reached.
 */
import { expect, test } from 'vitest';
import { hitungPasBaris } from './pas';

/**
 * With the gap of 0.3 m each takes 5 m, so five and the host make 31 m and the zoom is 24 / 31.
 */
const deret = (n: number) => Array<number>(n).fill(4.7);

// A window of 24 m, a host of 6 m, and pushers of 5 m with their gap.
test.each([
  { n: 0, zoomLantai: 0.9, tumpuk: 0, a: 1, muat: true },
  { n: 5, zoomLantai: 24 / 31, tumpuk: 0, a: 1, muat: true },
  { n: 9, zoomLantai: 0.5, tumpuk: 0.0857, a: 1, muat: true },
  { n: 30, zoomLantai: 24 / 51, tumpuk: 0.75, a: 1, muat: true },
  { n: 33, zoomLantai: 24 / 44.5, tumpuk: 0.5, a: 0.6, muat: true },
  { n: 60, zoomLantai: 0.5, tumpuk: 0.5, a: 0.6, muat: false },
])('$n pushers: the camera backs off, then they overlap, then they shrink', ({ n, zoomLantai, tumpuk, a, muat }) => {
  const pas = hitungPasBaris({ maju: deret(n), mundur: [] });
  expect(pas).toMatchObject({ zoomLantai: expect.closeTo(zoomLantai, 4), tumpuk: expect.closeTo(tumpuk, 4), a, muat });
  if (n) expect(pas.maju[0]).toEqual({ d: 0, s: 1, t: 0 });
});

test('a plane far ahead counts in place of a shorter row', () => {
  // 6 + 10 + 14 is 30 m, as 14 replaces the single pusher's 5, and 24 / 30 is 0.8.
  expect(hitungPasBaris({ maju: deret(2), mundur: deret(1) }, { kananMin: 14 }).zoomLantai).toBeCloseTo(0.8);
});
