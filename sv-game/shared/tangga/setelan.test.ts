/*
 * Pins down how a settings document is cleaned and what the gift guide then says in both versions.
 * Most cases pass a partial document through cleanTangga or panduanTangga and compare a few
 * fields, so defaults that are not named may change freely. The expected step counts depend on the
 * price curves and the default rules, and have to move with them.
 */
import { afterEach, expect, it, vi } from 'vitest';
import { papanBawaan } from '../aturan/papan-gift';
import {
  aksiGratisTangga,
  cleanAturanTangga,
  cleanTangga,
  giftUtamaTangga,
  panduanTangga,
  setelanTanggaBawaan,
} from '.';

// Undoes the environment stub of the test on a build without shipped configuration, so that it
// does not reach later tests.
afterEach(() => vi.unstubAllEnvs());

const event = (id: string, koin: number, kind: string, n = 1) => ({
  id,
  pemicu: { gift: id, koin },
  aksi: { kind, n },
});
/**
 * Maps row ids to texts; of several gifts in one board cell, which share an id, the last one
 * remains.
 */
const efek = (dokumen: unknown) => Object.fromEntries(panduanTangga(dokumen).map(({ id, ket }) => [id, ket]));

it.each([
  ['hitung', '12', 12],
  ['puncak', 250.6, 251],
  ['puncak', null, 200],
  ['puncak', 'abc', 1000],
  ['detikLambat', 1.234, 1.23],
  ['detikLambat', undefined, 3],
  ['bantuJalan', 'yes', false],
  ['versi', 'Melayang', 'lama'],
])('reads the rule %s = %j as %j', (kunci, nilai, harap) => {
  // Note that null and unreadable text end differently: `puncak` becomes 200 for null but 1000 for
  // 'abc'.
  expect(cleanAturanTangga({ [kunci]: nilai })).toHaveProperty(kunci, harap);
});

it('takes the shipped blocks only where a document has none, and leaves a clean document as it is', () => {
  const bawaan = setelanTanggaBawaan();
  expect(bawaan).toMatchObject({ join: { likeTiap: 20 }, overlay: { ukPanduan: 150, letak: { posisi: { x: -55 } } } });
  // An empty object counts as present, so it gets the cleaner's own defaults (a like count of 1, a
  // guide of 100 percent) and not the shipped 20 and 150.
  expect(cleanTangga({ join: {}, overlay: {} })).toMatchObject({ join: { likeTiap: 1 }, overlay: { ukPanduan: 100 } });
  // With another format number the events are ignored, and the board then comes from the defaults
  // as well.
  expect(cleanTangga({ format: 2, events: [event('a', 1, 'naik1')] })).toEqual(bawaan);
  expect(cleanTangga(JSON.parse(JSON.stringify(bawaan)))).toEqual(bawaan);
});

it('falls back on two gifts and the base rules in a build without the shipped configuration', async () => {
  vi.stubEnv('SV_TANPA_BAWAAN_ADMIN', '1');
  // Modules already loaded would keep what they read before the stub; after the reset the dynamic
  // import evaluates them again.
  vi.resetModules();
  const { events, aturan, join } = (await import('./setelan')).setelanTanggaBawaan();
  expect([events.map(({ id }) => id), aturan.detikLambat, join.likeTiap]).toEqual([['rose', 'tiktok'], 1.6, 1]);
});

it("builds a missing board from the streamer's own gifts, which name the main gift in both versions", () => {
  const events = [event('Kopi', 0, 'naik3'), event('Teh', 5, 'likeNaik'), event('Susu', 1, 'naik1')];
  const lama = cleanTangga({ format: 1, events });
  // Kopi has no price, yet lands at place 4, the tier of 30 coins that continues naik3.
  expect([lama.papan.gift.maju[4][0].gift, lama.papan.gift.mundur[1][0].gift]).toEqual(['Kopi', 'Teh']);
  expect(giftUtamaTangga(lama, 'maju').gift).toBe('Kopi');
  // The classic version names the first suitable event, Kopi; the melayang version goes by the
  // board, where Susu holds the cheapest maju tier.
  expect(giftUtamaTangga(cleanTangga({ ...lama, aturan: { versi: 'melayang' } }), 'maju').gift).toBe('Susu');
});

it('keeps the chosen action of a trigger that is switched off', () => {
  const aksiGratis = { follow: { maju: 'naik3', mundur: 'likeTurun' }, like: { maju: 'turun1' } };
  const { join } = cleanTangga({ join: { follow: { on: false, tingkat: 4 }, aksiGratis } });
  // A kind of the wrong side is replaced: follow for mundur falls back on turun4, in line with
  // `tingkat: 4`, and like for maju on likeNaik.
  expect(join.aksiGratis).toMatchObject({ follow: { maju: 'naik3', mundur: 'turun4' }, like: { maju: 'likeNaik' } });
  expect(aksiGratisTangga(join, 'follow', 'maju')).toBe('');
  expect(aksiGratisTangga({ ...join, follow: { on: true } }, 'follow', 'maju')).toBe('naik3');
});

it('tells in the classic guide what each gift and trigger pushes', () => {
  const baris = efek(
    cleanTangga({
      format: 1,
      events: [event('lima', 5, 'naik1'), event('dua', 5, 'naik1', 2), event('sepuluh', 10, 'turun1')],
      aturan: { likeTangga: 4 },
      join: { aksiGratis: { like: { maju: 'naik3' }, follow: { maju: '' } } },
    }),
  );
  expect(baris).toMatchObject({ lima: '+67 tangga', dua: '+20 tangga', sepuluh: '−10 tangga' });
  expect(baris).toMatchObject({ 'gratis-maju-like': '+500 tangga', 'gratis-mundur-like': '−4 tangga' });
  // An empty choice removes the row for maju, while mundur, which chose nothing, keeps its
  // default.
  expect(['gratis-maju-follow' in baris, 'gratis-mundur-follow' in baris]).toEqual([false, true]);
});

it('lists the board in the melayang guide, a gift that costs more than its tier by its own price', () => {
  const aturan = { versi: 'melayang', likeTangga: 3 };
  const join = { aksiGratis: { follow: { maju: '' } } };
  expect(efek({ aturan, join })).toMatchObject({
    'p-maju-6': '+1.978 tangga',
    'p-mundur-10': '−19.980 tangga · MENGUASAI 3:20',
    'gratis-maju-follow': '+30 tangga',
  });
  const papan = papanBawaan();
  // Lowers the price of tier 7 below the 199 coins of its gift, so the row has to show which of
  // the two counts.
  papan.koin[6] = 150;
  const baris = panduanTangga({ aturan, papan }).find(({ id }) => id === 'p-maju-7');
  expect(baris).toMatchObject({
    kind: 'naik.becakTerbang',
    nama: 'Becak Terbang',
    koin: 199,
    ket: '+3.980 tangga · MENGUASAI 0:40',
  });
});
