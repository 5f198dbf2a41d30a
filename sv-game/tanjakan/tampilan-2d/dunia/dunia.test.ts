/*
 * Checks the rules of the scenery by its numbers alone, without a canvas: zones and gates, camera
 * zoom, layer offsets, tyre dust and the buildings' end of a round. The tests step their state
 * objects with fixed time steps, so the results repeat exactly.
 */
import { describe, expect, it } from 'vitest';
import {
  buatDebuBan,
  buatGeserLapis,
  buatKamera2d,
  buatKeadaanGedung,
  campurZona,
  daftarGapura,
  gedungUntukMobil,
  guncangGedung,
  ikutiKamera2d,
  ledakkanGedung,
  perbaruiDebuBan,
  perbaruiGedung,
  perbaruiGeserLapis,
  pulihkanGedung,
} from '.';

describe('zones', () => {
  // A zone here is 100 m long and blends into the next over its last 30 m: 0 at 70 m, 0.5 at 85 m.
  // The unknown id 'entah' must still give a valid zone.
  it.each([
    // x, arena, start zone: zone, next zone, blend
    [-20, 1000, 'sawit', 'sawit', 'kebakaran', 0],
    [70, 1000, 'sawit', 'sawit', 'kebakaran', 0],
    [85, 1000, 'sawit', 'sawit', 'kebakaran', 0.5],
    [100, 1000, 'sawit', 'kebakaran', 'sawah', 0],
    [810, 1000, 'sawit', 'kampung', 'pasar', 0],
    [35, 300, 'entah', 'kampung', 'pasar', 0.5],
    [3990, 1000, 'kampung', 'malam', 'kampung', 0],
  ])('at %d m of %d from %s', (x, arena, awal, a, b, t) => {
    expect(campurZona(x, arena, awal)).toMatchObject({ a: { id: a }, b: { id: b }, t });
  });

  it('have their gates at the boundaries, and the first after the start', () => {
    const gapura = daftarGapura(1000);
    expect(gapura.map(({ x }) => x)).toEqual([11, 100, 200, 300, 400, 500, 600, 700, 800, 900]);
    expect(gapura.at(-1)?.zona.id).toBe('pasar');
  });
});

describe('camera', () => {
  it.each([
    [0, 0, 14.4, 1],
    [6.5, 0, 14.4, 0.683],
    [6.5, 0, 25.6, 1],
    [20, 0, 14.4, 0.5],
    [20, 1, 14.4, 0.45],
  ])('settles gently for a span of %d m, held %d, in a view of %d m', (rentang, diam, lebar, zoom) => {
    const kam = buatKamera2d();
    for (let i = 0; i < 100; i++) {
      const tadi = kam.zoom;
      ikutiKamera2d(kam, 5, () => 0, 0, 0.4, rentang, lebar, undefined, diam);
      // The step of 0.4 s must count as at most 0.05 s, so a slow frame cannot make the zoom jump:
      // 0.55 a second allows 0.0275 a step.
      expect(Math.abs(kam.zoom - tadi)).toBeLessThanOrEqual(0.55 * 0.05 + 1e-9);
    }
    expect(kam.zoom).toBeCloseTo(zoom, 2);
  });

  it('moves no layer by zooming, and starts anew after a jump', () => {
    const off = buatGeserLapis();
    const ke = (x: number, zoom: number) => {
      perbaruiGeserLapis(off, x, zoom);
      return off.cam;
    };
    // Going on by 2 m at zoom 0.5 adds 2 * 50 * 0.5 = 50 px. The jump of 60 m sets the offset anew
    // to 162 * 50 * 0.5 = 4050.
    expect([ke(100, 1), ke(100, 0.5), ke(102, 0.5), ke(162, 0.5)]).toEqual([5000, 5000, 5050, 4050]);
  });
});

it.each([
  [5, 0, 0],
  [40, 22, -1],
  [-40, 22, 1],
])('tyres at %d m/s throw %d puffs a second', (laju, jumlah, sisi) => {
  const debu = buatDebuBan();
  // 64 steps of 1/64 s add up to exactly one second in binary, so no puff is lost to rounding.
  for (let i = 0; i < 64; i++) perbaruiDebuBan(debu, 1 / 64, 0, laju, 1);
  expect([debu.i, Math.sign(debu.x[21])]).toEqual([jumlah, sisi]);
});

describe('buildings', () => {
  it('fall back on the first pair for an unknown car', () => {
    // 'constructor' is inherited by plain objects, so a bare lookup would find a function in place
    // of a pair.
    expect(['jip', 'constructor'].map((mobil) => gedungUntukMobil(mobil).finis.nama)).toEqual([
      'PUNCAK GUNUNG',
      'SEKOLAH',
    ]);
  });

  it('explode once and the same way for a round, until they are restored', () => {
    const [satu, dua] = [buatKeadaanGedung(), buatKeadaanGedung()];
    for (const gedung of [satu, dua]) {
      ledakkanGedung(gedung, 3);
      for (let i = 0; i < 30; i++) perbaruiGedung(gedung, 0.015);
    }
    // Another seed must change nothing while the building is exploding.
    ledakkanGedung(dua, 4);
    expect(dua).toEqual(satu);
    // 30 steps of 0.015 s make 0.45 s, half of LAMA_GUNCANG.
    expect(guncangGedung(satu)).toBeCloseTo(0.5);
    for (let i = 0; i < 300; i++) perbaruiGedung(satu, 0.02);
    expect(satu.puing.filter(({ y }) => y <= 0 && y > -2)).toHaveLength(26);
    pulihkanGedung(dua);
    expect([guncangGedung(dua), dua.puing]).toEqual([0, []]);
  });
});
