/*
 * Runs seeded races through one full round and checks the order, the spread and the reset.
 */
import { expect, it } from 'vitest';
import { buatAcak } from '../../shared/acak';
import { buatBalapPacu6 } from './balap';

it.each([1, 2, 3])('runs a close race to the gate, and the next one from the start line (seed %i)', (benih) => {
  const kabar: unknown[] = [];
  const { S, step, mulaiRonde } = buatBalapPacu6(
    { onMulai: () => kabar.push('mulai'), onHasil: (urutan) => kabar.push(urutan) },
    buatAcak(benih),
  );
  // Before mulaiRonde a step does nothing, not even to the clock.
  step(1);
  expect(S.waktu).toBe(0);

  mulaiRonde();
  let terjauh = 0;
  while (!S.hasil) {
    step(1 / 120);
    terjauh = Math.max(terjauh, ...S.pos.map((jarak) => Math.abs(jarak - S.rata)));
  }
  const { hasil } = S;
  const jarak = hasil.map((k) => S.pos[k]);
  expect(jarak).toEqual([...S.pos].sort((a, b) => b - a));
  expect(jarak[0]).toBeCloseTo(900, 0);
  expect(terjauh).toBeGreaterThan(5);
  expect(terjauh).toBeLessThan(24);

  // Eight seconds outlast the 7 of the result but end inside the next countdown of 3, so no second
  // 'mulai' has been reported.
  for (let i = 0; i < 8 * 120; i++) step(1 / 120);
  expect(S).toMatchObject({ fase: 'hitung', ronde: 2, pos: [0, 0, 0, 0, 0, 0], urut: [0, 1, 2, 3, 4, 5] });
  expect(kabar).toEqual(['mulai', hasil, null]);
});
