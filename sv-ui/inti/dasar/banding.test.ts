/*
 * Checks which values count as equal one level deep, and that joining an old value with a new one
 * hands back the old objects wherever nothing changed.
 */
import { expect, it } from 'vitest';
import { gabungBerbagi, salinDalam, samaDangkal } from './banding';

it.each([
  [{ a: 1 }, { a: 1 }, true],
  [{ a: 1 }, { a: 1, b: undefined }, false],
  [{ a: undefined }, { b: undefined }, false],
  [[1], { 0: 1 }, false],
  [Number.NaN, Number.NaN, true],
  [null, {}, false],
])('compares one level deep: %j, %j', (a, b, sama) => expect(samaDangkal(a, b)).toBe(sama));

it('keeps what did not change and copies only along the way to what did', () => {
  const lama = { aksi: [{ id: 1, isi: { x: 1 } }, { id: 2 }], tts: { vol: 1 }, lalu: 1 };
  expect(gabungBerbagi(lama, salinDalam(lama))).toBe(lama);

  // Only `x` in row 1 differs, so `tts` and row 2 must stay the old objects.
  const baru = { aksi: [{ id: 1, isi: { x: 2 } }, { id: 2 }, { id: 3 }], tts: { vol: 1 } };
  const hasil = gabungBerbagi(lama, baru);
  expect(hasil).toEqual(baru);
  expect(hasil.tts).toBe(lama.tts);
  expect(hasil.aksi[1]).toBe(lama.aksi[1]);
  expect(hasil.aksi[0]).not.toBe(lama.aksi[0]);
});
