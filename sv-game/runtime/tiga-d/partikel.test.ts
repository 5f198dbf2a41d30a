/*
 * Checks the random sequence, the particle and debris pools, and the number of pieces in an
 * explosion. The pools run on a real scene without a renderer and are read back through their
 * buffers; the explosion gets mock pools that only count calls.
 */
import { Scene, Texture } from 'three';
import { expect, it, vi } from 'vitest';
import { buatAcak } from '../../shared/acak';
import { buatKolamPartikel } from './kolam-partikel';
import { buatKolamPuing } from './kolam-puing';
import { ledakkan } from './ledakan';
import type { EfekPartikel } from './partikel';

it('repeats a seeded sequence', () => {
  const deret = (benih?: number) => Array.from({ length: 4 }, buatAcak(benih));
  expect(deret(1).map((x) => x.toFixed(6))).toEqual(['0.627074', '0.002736', '0.527447', '0.981051']);
  // Seeds wrap at 32 bits.
  expect(deret(2 ** 32)).toEqual(deret(0));
});

it('ages particles and reuses the oldest slot', () => {
  const kolam = buatKolamPartikel(new Scene(), 2, new Texture(), true);
  const baca = (nama: string, i = 0) => kolam.titik.geometry.getAttribute(nama).getX(i);
  kolam.emit({ life: 1, s0: 2, s1: 4, vx: 8, vy: 0, drag: 2, grav: 8, c0: [3, 0, 0], c1: [1, 0, 0] });
  // A new particle counts as alive only after the next update.
  expect([kolam.alive, kolam.titik.visible]).toEqual([0, false]);
  kolam.update(0.125);
  // One eighth of the life has passed: size 2 + 2/8, colour 3 - 2/8, and x = 8 * (1 - 2/8) / 8
  // with drag taken off before the move.
  expect([kolam.alive, baca('aSize'), baca('aColor'), baca('position')]).toEqual([1, 2.25, 2.75, 0.75]);
  expect(baca('aAlpha')).toBeCloseTo(1 - 1 / 64);
  kolam.update(1);
  expect([kolam.alive, baca('aAlpha')]).toEqual([1, 0]);
  kolam.update(1);
  expect([kolam.alive, kolam.titik.visible]).toEqual([0, false]);
  for (const x of [1, 2, 3]) kolam.emit({ x });
  // The first `emit` took slot 0, so 1 lands in slot 1, 2 in slot 0, and 3 replaces 1.
  expect([baca('position', 0), baca('position', 1)]).toEqual([2, 3]);
});

it('lets debris bounce on the road only', () => {
  const kolam = buatKolamPuing(new Scene(), 2);
  for (const z of [0, 7]) kolam.emit(0, 5, z, 0, 0, 0, 0.5, 0xffffff);
  // Element 13 of a column-major matrix is its height.
  const tinggi = (i: number) => kolam.mesh.instanceMatrix.array[16 * i + 13];
  for (let i = 0; i < 50; i++) {
    kolam.update(0.02, () => 3);
    expect(tinggi(0)).toBeGreaterThan(3.2);
  }
  expect(tinggi(1)).toBeLessThan(0);
});

it.each([
  [0.5, [23, 14, 30, 7]],
  [5, [138, 84, 180, 42]],
])('scales an explosion with its power %s', (daya, banyak) => {
  const pancar = [vi.fn(), vi.fn(), vi.fn(), vi.fn()];
  const [fire, smoke, sparks, debris] = pancar.map((emit) => ({ emit }));
  ledakkan({ fire, smoke, sparks, debris, ring: vi.fn(), flash: vi.fn() } as unknown as EfekPartikel, 0, 0, 0, daya, 1);
  expect(pancar.map((emit) => emit.mock.calls.length)).toEqual(banyak);
});
