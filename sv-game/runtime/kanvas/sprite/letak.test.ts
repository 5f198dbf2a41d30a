/*
 * Checks where `titikSprite` places points of one made-up frame, with the anchor at (100, 200) in
 * each row.
 */
import { expect, it } from 'vitest';
import { type Jangkar, type OpsiSprite, titikSprite } from './letak';

const BENTUK = {
  w: 40,
  h: 60,
  pivot: [20, 60],
  logis: 0.5,
  titik: {
    kenop: [30, 0],
    kaki: [
      [10, 60],
      [30, 56],
    ],
    badan: [20, 30, 18],
    alas_y: 58,
  },
} as const;

// The first row goes (30, 0) - (20, 60) = (10, -60), halved by `logis` to (5, -30), hence (105,
// 170). In the last, mirroring gives (-10, -60), which a quarter turn makes (60, -10); turning
// first would end elsewhere.
it.each<[string, Jangkar, OpsiSprite, number[]]>([
  ['at the scale of its entry', 'kenop', {}, [105, 170]],
  ['of a list', 'kaki', { indeksTitik: 1, skala: 1 }, [110, 196]],
  ['beyond a list, as its first', 'kaki', { indeksTitik: 5, skala: 1 }, [90, 200]],
  ['with a radius', 'badan', { skala: 1, sy: 2 }, [100, 140]],
  ['that is unknown, on the pivot', 'ekor', {}, [100, 200]],
  ['that is one number, on the pivot', 'alas_y', {}, [100, 200]],
  ['about another anchor', 'pivot', { jangkar: 'kenop', skala: 1 }, [90, 260]],
  ['mirrored first and turned then', [30, 0], { skala: 1, cermin: true, sudut: Math.PI / 2 }, [160, 190]],
])('places a point %s', (_, titik, opsi, harap) => {
  expect(titikSprite(BENTUK, titik, 100, 200, opsi).map(Math.round)).toEqual(harap);
});
