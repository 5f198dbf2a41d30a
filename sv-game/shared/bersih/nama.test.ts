/*
 * Checks that a left-to-right mark goes before signed counts after a right-to-left name, and not
 * before a bare number.
 */
import { expect, it } from 'vitest';
import { luruskanEkor } from './nama';

it.each([
  ['محمد ×2 +5 penonton', 'محمد\u200e ×2 +5 penonton'],
  ['محمد 99 🔥 ×2', 'محمد 99 🔥\u200e ×2'],
  ['محمد علي 99', 'محمد علي 99'],
  ['Budi ×2', 'Budi ×2'],
])('keeps the counts of %j behind the name', (teks, hasil) => {
  expect(luruskanEkor(teks)).toBe(hasil);
});
