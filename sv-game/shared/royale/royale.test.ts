/*
 * Checks that default profiles share no objects, and that the two royale variants keep their own
 * values.
 */
import { expect, it } from 'vitest';
import { KUNCI_ZONA_ROYALE, setelanRoyaleBawaan, TINGKAT_ROYALE_BAWAAN } from './index';

function semuaObjek(nilai: unknown): unknown[] {
  // typeof null is 'object', hence the second test. The walk has no guard against cycles, so it
  // suits only tree-shaped data.
  return typeof nilai === 'object' && nilai ? [nilai, ...Object.values(nilai).flatMap(semuaObjek)] : [];
}

it('gives every new profile tables of its own, in each of its parts', () => {
  const objek = semuaObjek([setelanRoyaleBawaan(), setelanRoyaleBawaan(), TINGKAT_ROYALE_BAWAAN]);
  // A Set compares objects by identity, so one object reached by two paths makes it smaller than
  // the list.
  expect(new Set(objek).size).toBe(objek.length);
});

it('plays the royale in Roblox by tiers on its six areas, and the sandbox one as before', () => {
  const { roblox, gta, audio, teams, layout } = setelanRoyaleBawaan();
  expect(roblox.royale).toMatchObject({ maxAlive: 60, spawnPerSecond: 6, useTiers: true, arenas: KUNCI_ZONA_ROYALE });
  expect(gta.royale).toMatchObject({ maxAlive: 80, spawnPerSecond: 8, useTiers: false, tiers: roblox.royale.tiers });
  // Index 5 is Hearts because the royale list has no row for Chicken and Cola.
  expect(gta.royale.gifts[5]).toEqual({ gift: 'Hearts', item: 'weapon', amount: 3, coin: 199, giftId: 5586 });
  expect([Object.keys(audio.sounds).length, teams[1], layout[0]]).toEqual([
    28,
    { name: 'BIRU', color: '#3d8bff', logo: '' },
    { type: 'townhall', x: 2, y: 18 },
  ]);
});
