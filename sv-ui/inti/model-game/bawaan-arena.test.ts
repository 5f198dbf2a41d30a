/*
 * Checks that bagianArenaBawaan builds new nested objects on each call, so edits to one result
 * never reach the next.
 */
import { expect, it } from 'vitest';
import { bagianArenaBawaan } from './bawaan-arena';

it('gives every new profile tables of its own', () => {
  const pertama = bagianArenaBawaan();
  pertama.troops.giant.hp = 1;
  pertama.layout[0].x = 99;
  pertama.teams[0].logo = 'x';
  pertama.sources.chat.on = true;
  // Must come after the edits: shared tables would show hp 1 here.
  const kedua = bagianArenaBawaan();
  expect([kedua.troops.giant.hp, kedua.layout[0], kedua.sources.chat.on]).toEqual([
    900,
    { type: 'townhall', x: 2, y: 18 },
    false,
  ]);
  expect(kedua.teams).toEqual([
    { name: 'MERAH', color: '#ff4a3d', logo: '' },
    { name: 'BIRU', color: '#3d8bff', logo: '' },
  ]);
});
