/*
 * Guards the order and form of the release list, because other code takes the app's version from
 * its first entry.
 */
import { expect, it } from 'vitest';
import { KABAR_RILIS } from './kabar-rilis';

it('begins with the newest release, which gives the app its version', () => {
  const versi = KABAR_RILIS.map((entri) => entri.versi);
  // Numeric comparison puts 3.10.0 above 3.9.0, which plain text order would reverse. toSorted
  // works on a copy, so versi keeps the order of the list for the check.
  const terbaruDulu = versi.toSorted((a, b) => b.localeCompare(a, 'en', { numeric: true }));
  expect(versi).toEqual(terbaruDulu);
  // Two equal versions side by side would pass the order check, so repeats are caught by counting
  // the distinct ones.
  expect(new Set(versi).size).toBe(versi.length);
  // Only the first entry must have three numbers; the oldest one, 3.2, names a series and has two.
  expect(versi[0]).toMatch(/^\d+\.\d+\.\d+$/);
});
