/*
 * Pins teksJarak's gap text at 0.28 metres a stud: the minus appears only from half a metre on.
 */
import { expect, it } from 'vitest';
import type { Pelari } from '../pesan';
import { teksJarak } from './lomba';

it.each([
  [0, '0 m'],
  [1, '0 m'],
  [2, '−1 m'],
  [4000, '−1.120 m'],
])('a runner %i studs behind the leader reads %s', (sela, teks) => {
  const urut = [{ m: 5000 }, { m: 5000 - sela }] as Pelari[];
  expect(teksJarak(urut, 1, 0.28)).toBe(teks);
});
