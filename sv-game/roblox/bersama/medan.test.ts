/*
 * Feeds each address to the viewer filter and the gift filter and compares only whether the
 * results are truthy, a refused address being falsy.
 */
import { expect, it } from 'vitest';
import { orang, urlGambarAman } from './medan';

it.each([
  ['https://p16.contoh/a.webp', true, true],
  ['./hadiah/5655.webp', true, true],
  ['/hadiah/5655.webp', false, true],
  ['//127.0.0.1/a.png', false, false],
  ['/\\127.0.0.1/a.png', false, false],
  ['http://127.0.0.1/a.png', false, true],
])('%s as a viewer’s picture: %s, as a gift’s: %s', (alamat, penonton, gift) => {
  expect([orang.avatar(alamat), urlGambarAman(alamat)].map(Boolean)).toEqual([penonton, gift]);
});
