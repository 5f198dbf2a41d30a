/*
 * Pins the hash and the seeded rows to six decimals, so changed arithmetic or another draw order
 * fails.
 */
import { expect, it } from 'vitest';
import { barisAcak, hashAcak } from './acak';

it('gives the same world on every machine', () => {
  const angka = [hashAcak(0, 0), hashAcak(1), hashAcak(10, 5), ...Object.values(barisAcak(1, 7331)[0])];
  expect(angka.map((satu) => +satu.toFixed(6))).toEqual([
    0.361584, 0.644445, 0.620366, 0.973739, 0.653223, 0.135567, 0.239805, 0.663098,
  ]);
});
