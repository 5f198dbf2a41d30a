/*
 * Runs the particle pool and the floating numbers against the shared state `S`. Effects are
 * spawned, then the live slots or `S.angka` are read back. The pool outlives a test, so it is
 * emptied before each.
 */
import { beforeEach, expect, it } from 'vitest';
import { resetVisual, keadaanTangga as S } from '../keadaan';
import {
  aturJatahPartikel,
  hapusPartikel,
  KOLAM_PARTIKEL,
  kembangApi,
  partikel,
  perbaruiPartikel,
  semburKonfeti,
  tambahAngka,
  tanpaJatahPartikel,
} from '.';

const hidup = () => KOLAM_PARTIKEL.filter((butir) => butir.hidup);

beforeEach(() => {
  S.arus = [];
  S.kualitas = 2;
  resetVisual();
  hapusPartikel();
  // Comes after `S.arus` is emptied, since the budget is set from its length.
  aturJatahPartikel();
});

it('keeps to the budget of a busy tick, except for a big moment', () => {
  S.arus.length = 10;
  aturJatahPartikel();
  tanpaJatahPartikel(() => semburKonfeti(0, 0, true, 60));
  // A callback that throws must still give the budget back, or the next burst would add 60, not
  // 14.
  expect(() => tanpaJatahPartikel(() => JSON.parse(''))).toThrow();
  semburKonfeti(0, 0, true, 60);
  expect(hidup()).toHaveLength(60 + 14);
});

it('takes the particle nearest to its end when the slots of the quality are full', () => {
  S.kualitas = 0;
  tanpaJatahPartikel(() => {
    // Particle 40 lives 1 s against 2, so it must give way.
    for (let x = 0; x < 90; x++) partikel({ x, y: 0, umur: x === 40 ? 1 : 2, teks: 'lama' });
  });
  expect(partikel({ x: -1, y: 0 }).teks).toBe('');
  expect(hidup()).toHaveLength(90);
  expect(hidup().map(({ x }) => x)).not.toContain(40);
});

it('lets fireworks wait their turn, fly, and free their slots', () => {
  kembangApi(0, 0, true, 3);
  const maju = (tick: number) => {
    for (let i = 0; i < tick; i++) perbaruiPartikel(1 / 60);
    return [hidup().filter(({ t }) => t > 0).length, S.jumlahPartikel];
  };
  // A burst is 16 sparks and a ring, each burst 0.18 s after the last: one flies at 0.1 s, two at
  // 0.25 s, and the third ends at 1.46 s, before 1.75 s.
  expect([maju(6), maju(9), maju(90)]).toEqual([
    [17, 51],
    [34, 51],
    [0, 0],
  ]);
});

it('adds up quick hits of one sender, and the likes of each side apart', () => {
  for (const nama of ['Sari', 'Sari', 'Budi']) tambahAngka(10, 'naik', nama, 'naik1');
  for (const nama of ['Sari', 'Budi']) tambahAngka(1, 'turun', nama, 'likeTurun');
  tambahAngka(1, 'naik', 'Sari', 'likeNaik');
  // Hits add up per sender, but likes on one side merge across senders into −2.
  expect(S.angka.map(({ teks }) => teks)).toEqual(['+20 ×2', '+10', '−2', '+1']);
});

it('makes room on a side that shows three numbers', () => {
  for (let i = 1; i <= 5; i++) tambahAngka(i, 'naik', `penonton ${i}`, 'naik1');
  // Number 1 is gone and 2 is moved on to 1.25, which leaves three fresh ones.
  expect(S.angka.map(({ nilai, t }) => [nilai, t])).toEqual([
    [2, 1.25],
    [3, 0],
    [4, 0],
    [5, 0],
  ]);
});
