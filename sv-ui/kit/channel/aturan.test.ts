/*
 * Checks which usernames are accepted after tidying, and how the daily limit names a time.
 */
import { expect, it } from 'vitest';
import { cekUsername, formatJamMenit, rapikanUsername, teksBatasHarian } from './aturan';

it.each([
  ['@warung.sorvani', true],
  ['a_1', true],
  ['@a', false],
  ['a-b', false],
  ['a b', false],
  ['x'.repeat(40), true],
  ['x'.repeat(41), false],
])('username %s is usable: %s', (teks, boleh) => {
  // Tidying comes first, so the at sign does not count towards the length of 2 to 40.
  expect(cekUsername(rapikanUsername(teks))).toBe(boleh);
});

it('names the time from which channels may be added again, when there is one', () => {
  // Built from local parts, so "09.05" holds in every time zone.
  const pagi = new Date(2026, 4, 1, 9, 5).getTime();
  expect([formatJamMenit(pagi), formatJamMenit(null), formatJamMenit('kapan')]).toEqual(['09.05', '', '']);
  expect(teksBatasHarian(pagi)).toContain('sudah habis, boleh menambah lagi sekitar pukul 09.05. Channel');
  expect(teksBatasHarian(null)).toContain('sudah habis. Channel');
});
