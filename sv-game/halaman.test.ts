/*
 * Checks which page an address opens for a given query and tanjakan view.
 */
import { expect, it } from 'vitest';
import { pilihHalaman } from './halaman';
import type { Tampilan } from './shared/alamat-halaman';

// Plain objects inherit `constructor`, so it must not pass for a game. `bendungan` gives way to
// tanjakan's overlay only for an overlay's mode, which `lain` is not.
it.each<[string, Tampilan, string]>([
  ['', '3d', 'tanjakan3d'],
  ['game=tanjakan', '2.5d', 'tanjakan25d'],
  ['game=', '2d', 'tanjakan2d'],
  ['game=constructor', '2d', 'tanjakan3d'],
  ['game=menara', '2d', 'tanjakan3d'],
  ['game=tangga&mode=hud', '3d', 'tangga'],
  ['game=menara&mode=hud', '3d', 'overlayMenara'],
  ['game=menara&mode=atur', '3d', 'overlayTanjakan'],
  ['game=gerobak&mode=pratinjau', '3d', 'overlayRoblox'],
  ['game=bendungan&mode=hud', '3d', 'overlayTanjakan'],
  ['game=bendungan&mode=lain', '3d', 'bendungan'],
])('the address "%s" with the %s view opens %s', (query, tampilan, halaman) => {
  expect(pilihHalaman(new URLSearchParams(query), () => tampilan)).toBe(halaman);
});
