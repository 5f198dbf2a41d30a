/*
 * Exercises the rule cleaner, the coin-to-metre sums, the settings document and the stored result,
 * all through the folder's index. Raw input goes in and the finished value is compared, with no
 * state passed between tests. The expected numbers hang on the tier prices and rates, so a change
 * to those tables means working them out again.
 */
import { expect, test } from 'vitest';
import {
  AKSI_ZOMBI,
  bersihkanAturanZombi,
  bersihkanHasilZombi,
  bersihkanSetelanZombi,
  meterAksiZombi,
  meterKoinZombi,
  pecahKoinZombi,
  setelanBawaanZombi,
  teksAksiZombi,
} from '.';

// Fields a row does not name take their defaults. A `jedaHasil` of 0 counts as not given and
// yields 6, while 2 is clamped to 3.
test.each([
  ['hp', '2000', 2000],
  ['hp', 1500, 1000],
  ['jalanOtomatis', 0, 0],
  ['jedaHasil', 0, 6],
  ['jedaHasil', 2, 3],
  ['jedaHasil', 7.5, 7.5],
  ['winTarget', 0, 10],
  ['winTarget', 150, 99],
  ['mKoin', '', 0],
  ['mKoin', 2.345, 2.3],
  ['shareJeda', null, 0],
  ['shareJeda', 'lama', 15],
  ['tandaOtomatis', 0, false],
  ['papanLive', 'ya', true],
] as const)('the rule %s reads %j as %j', (medan, masuk, hasil) => {
  expect(bersihkanAturanZombi({ [medan]: masuk })[medan]).toBe(hasil);
});

test('coins become metres by their tier, or by the rate of the streamer when they are paid', () => {
  // 998 is one coin short of the top tier, so it still moves at 4.25: 998 * 4.25 = 4241.5.
  expect([4, 5, 998, -5].map(meterKoinZombi)).toEqual([12, 16, 4241.5, 0]);
  const { nenek, kerupukLapar, bakiakKebun } = AKSI_ZOMBI;
  // The rate of 2 reaches only the paid kind, 999 * 2 = 1998. The free ones keep their tier
  // metres, 1 * 3 and 5 * 3.2.
  expect([nenek, kerupukLapar, bakiakKebun].map((aksi) => meterAksiZombi({ mKoin: 2 }, aksi))).toEqual([1998, 3, 16]);
  expect([teksAksiZombi('odong', 2), teksAksiZombi('cabai'), teksAksiZombi('constructor')]).toEqual([
    'maju 1.631,8 m',
    'mundur 3 m',
    '',
  ]);
  expect(pecahKoinZombi(1014)).toEqual([
    { tingkat: 10, koin: 999, n: 1 },
    { tingkat: 3, koin: 10, n: 1 },
    { tingkat: 2, koin: 5, n: 1 },
  ]);
});

test('the gift rules follow from the board; a document without one gets it from its rules', () => {
  const bawaan = setelanBawaanZombi();
  expect(bawaan.events).toHaveLength(20);
  expect(bawaan.events[19]).toMatchObject({ id: 'p-mundur-10', aksi: { kind: 'bangkai', n: 1 } });
  expect(bawaan.join).toMatchObject({ kataMaju: 'lapar', likeTiap: 5, tangga: bawaan.papan.koin });

  const events = [null, { pemicu: { gift: 'Topi' }, aksi: { kind: 'sapu' } }];
  expect(bersihkanSetelanZombi({ papan: bawaan.papan, events })).toEqual(bawaan);
  // Without a board, the old rule supplies the gift name and the tier of `sapu` the price of 30.
  const lama = bersihkanSetelanZombi({ events, join: 7 });
  expect(lama.events).toMatchObject([{ id: 'p-mundur-5', pemicu: { gift: 'Topi', koin: 30 }, aksi: { kind: 'sapu' } }]);
  expect(bersihkanSetelanZombi(lama)).toEqual(lama);
});

test('a stored result needs a winner of this game, and numbers that are numbers', () => {
  expect(bersihkanHasilZombi({ pemenang: 'maju' })).toBeNull();
  const mvp = { kebun: [1, { nama: 'Sari', koin: '9', m: 2.6 }] };
  // The text '4' falls back to the minimum 1, and the bare 1 in `mvp` is dropped.
  expect(bersihkanHasilZombi({ pemenang: 'kebun', ronde: '4', win: -3.2, mvp, podium: [] })).toEqual({
    pemenang: 'kebun',
    ronde: 1,
    win: -3,
    waktu: 0,
    mvp: { lapar: [], kebun: [{ nama: 'Sari', koin: 0, m: 3 }] },
    podium: { maju: [], mundur: [] },
    juara: false,
  });
});
