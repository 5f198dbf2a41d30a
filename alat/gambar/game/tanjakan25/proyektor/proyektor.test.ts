/*
 * Checks the projection against answers that plain geometry gives: where paint meets a skin, which
 * part hides which, and what mirroring does to a panel and a wheel. Small solids run through the
 * real functions, without mocks.
 */
import { expect, test } from 'vitest';
import { BAHAN } from '../gaya';
import { balok, bingkaiModel, bola, diKulit, keLayar, letakkan, padat, panel, pindah, profil } from '.';
import { urutkan } from './urut';

// One decimal accepts errors below 0.05. The slanted edge goes from u 2 at the ground to u 1 at
// height 2, so it lies at 1.5 halfway up; the unit ball at u 0.6 is sqrt(1 - 0.36) = 0.8 high.
test('paint lands on the skin of flat, slanted and round faces', () => {
  expect(diKulit(balok(2, 0.8, [0, 2], 0.3), 'sisi', [1, 1])[1]).toBeCloseTo(0.8, 1);
  expect(
    diKulit(
      profil(
        [
          [0, 0],
          [2, 0],
          [1, 2],
          [0, 2],
        ],
        1,
        0,
      ),
      'depan',
      [0.2, 1],
    )[0],
  ).toBeCloseTo(1.5, 1);
  expect(diKulit(bola([0, 0, 0], 1), 'atas', [0.6, 0])[2]).toBeCloseTo(0.8, 1);
});

test('a long body covers its far wheel and not its near one, whichever way it is turned', () => {
  const bagian = [
    padat(balok([2.5, 3.5], [1, 1.2], [0, 1]), BAHAN.karet),
    padat(balok(4, 1, [0.4, 3]), BAHAN.merah),
    padat(balok([-3.5, -2.5], [-1.2, -1], [0, 1]), BAHAN.besi),
  ];
  // Each part has its own material, so `rupa` is enough to tell them apart after sorting.
  const urutan = (belok: number) => urutkan(pindah(bagian, { belok })).map(({ rupa }) => rupa);
  expect(urutan(0)).toEqual([BAHAN.besi, BAHAN.merah, BAHAN.karet]);
  expect(urutan(180)).toEqual([BAHAN.karet, BAHAN.merah, BAHAN.besi]);
});

test('a mirrored model keeps its text panel readable, and its wheel ellipse is the wheel', () => {
  const badan = balok(2, 1, [0, 2]);
  const model = {
    bagian: [padat(badan, BAHAN.putih)],
    titik: { stiker: panel(badan, 'sisi', 1, [0.5, 1.5]) },
    jariRoda: 0.5,
  };
  const { titik = {}, ciri = {} } = bingkaiModel('uji', letakkan(model, { balik: true }), 1);
  const [kiri, kanan, , bawah] = titik.stiker as number[][];
  expect(kanan[0]).toBeGreaterThan(kiri[0]);
  expect(bawah[1]).toBeGreaterThan(kiri[1]);

  const [rx, ry, derajat] = ciri.rodaElips as number[];
  // Turned back by `derajat` and divided by the two radii, a point on the ellipse must have length
  // 1.
  const [cos, sin] = [Math.cos((derajat * Math.PI) / 180), Math.sin((derajat * Math.PI) / 180)];
  for (const t of [0, 1, 2]) {
    const [x, y] = keLayar([0.5 * Math.cos(t), 0, 0.5 * Math.sin(t)]);
    expect(Math.hypot((x * cos + y * sin) / rx, (y * cos - x * sin) / ry)).toBeCloseTo(1, 1);
  }
});
