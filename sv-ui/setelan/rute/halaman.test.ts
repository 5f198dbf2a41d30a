/*
 * Checks that cariHalaman lends a Roblox game the general pages, and gives null for other ids.
 */
import { expect, it } from 'vitest';
import { cariHalaman } from './halaman';

it('gives a game in Roblox the general pages where it has none of its own', () => {
  const [jelajah, sultanbola, lari, menara] = ['jelajah', 'sultanbola', 'lari', 'menara'].map((id) => cariHalaman(id)!);
  expect([jelajah.Aksi, jelajah.Jendela]).toEqual([sultanbola.Aksi, lari.Jendela]);
  expect(menara.Jendela).not.toBe(lari.Jendela);
});

// Plain objects inherit `constructor`, so a bare key lookup would find something there.
it.each(['royale', 'constructor'])('has no page that could edit another game’s document as %s', (id) => {
  expect(cariHalaman(id)).toBeNull();
});
