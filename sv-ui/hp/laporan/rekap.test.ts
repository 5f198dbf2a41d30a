/*
 * Checks the sums, ranges and sources behind the history, statistics and leaderboard screens. Time
 * is passed in as the fixed `kini`, so results do not depend on the day the tests run. Broken
 * input appears among the good, because stored choices and replies may hold anything.
 */
import { expect, it } from 'vitest';
import type { BarisSesi } from '../../inti/toko/keadaan';
import {
  barisPeringkat,
  deretHarian,
  keteranganPeringkat,
  pilihHariStatistik,
  rekapSesi,
  riwayatTerpotong,
  saringSesiRentang,
  sesiAktifRiwayat,
  sumberPeringkat,
  tinggiBatang,
} from './rekap';

/**
 * Noon on 5 November 2026 in local time, as months count from 0.
 */
const kini = new Date(2026, 10, 5, 12).getTime();
/**
 * Each live lasts one minute and has two gifts, unless `lain` says otherwise.
 */
const sesi = (id: string, hariLalu: number, lain: Partial<BarisSesi> = {}): BarisSesi => {
  const mulai = kini - hariLalu * 86_400_000;
  return { id, status: 'ended', started_at: mulai, ended_at: mulai + 60_000, gifts: 2, ...lain };
};

it('sums up the lives of a range', () => {
  // 6.9 days ago lies within the range of 7 and 8 days ago does not. The running live is left out
  // of every range.
  const baris = [sesi('jalan', 0, { status: 'live' }), sesi('a', 1), sesi('b', 6.9), sesi('c', 8)];
  const id = (rentang: string) => saringSesiRentang(baris, rentang, kini).map((satu) => satu.id);
  expect([id('7'), id('30'), id('semua')]).toEqual([
    ['a', 'b'],
    ['a', 'b', 'c'],
    ['a', 'b', 'c'],
  ]);
  // Without the running one, three lives make 3 × 60 = 180 seconds and 3 × 2 = 6 gifts.
  expect(rekapSesi(baris.slice(1))).toEqual({ live: 3, detik: 180, gift: 6 });
  expect([sesiAktifRiwayat(baris, 'semua', ''), sesiAktifRiwayat(baris, 'semua', 'c')]).toEqual(['a', 'c']);
});

it('says when older lives of the range may be missing', () => {
  // Fifty lives spread evenly, newest first, the last exactly `hariTerakhir` days ago.
  const lima = (hariTerakhir: number) => Array.from({ length: 50 }, (_, i) => sesi(`${i}`, (hariTerakhir * i) / 49));
  const terpotong = (hari: number, rentang: string) => riwayatTerpotong(lima(hari), rentang, kini);
  // A full list that reaches back 3 days may lack older lives of the last 7; one that reaches back
  // 10 days covers them. 'semua' has no start that a full list could cover.
  expect([terpotong(3, '7'), terpotong(10, '7'), terpotong(10, 'semua')]).toEqual([true, false, true]);
  // With 49 rows the list is not full, so nothing was cut off.
  expect(riwayatTerpotong(lima(3).slice(1), 'semua', kini)).toBe(false);
});

it('asks for the leaderboard where it is kept', () => {
  // Only 'semua' with a game uses the game's own list. An unknown range becomes 7 days, and an id
  // such as '../me' never enters the path.
  expect([
    sumberPeringkat('semua', 'tangga'),
    sumberPeringkat('semua', ''),
    sumberPeringkat('30', 'tangga'),
    sumberPeringkat('entah', '../me'),
  ]).toEqual([
    { jenis: 'penonton', path: '/v1/games/tangga/penonton?n=10', sembilanPuluh: false },
    { jenis: 'stats', path: '/v1/stats?days=90', sembilanPuluh: true },
    { jenis: 'stats', path: '/v1/stats?days=30&game=tangga', sembilanPuluh: false },
    { jenis: 'stats', path: '/v1/stats?days=7', sembilanPuluh: false },
  ]);
});

it('reads both kinds of leaderboard, with what tells whether a viewer is hidden', () => {
  // Sari has no handle, so her name takes its place; the row without name and coins is dropped.
  const daftar = [{ nama: 'Sari', koin: 9, level: 3 }, { nama: 'Budi', handle: 'budi.id', koin: 5 }, { koin: 0 }];
  const penonton = barisPeringkat({ daftar }, 'penonton');
  expect(penonton.map(({ nama, handle }) => [nama, handle])).toEqual([
    ['Sari', 'Sari'],
    ['Budi', 'budi.id'],
  ]);
  const stats = barisPeringkat({ topGifters: [{ handle: 'sari', koin: 9, gifts: 1200 }] }, 'stats');
  expect([...penonton, ...stats].map(keteranganPeringkat)).toEqual(['Lv 3', '', '1.200 gift']);
  expect([barisPeringkat(null, 'stats'), barisPeringkat({ daftar: 'x' }, 'penonton')]).toEqual([[], []]);
});

it('draws one bar for each of the last days, today included', () => {
  // Seven days up to 5 November begin on 30 October. The text '1000' is read as a number and sets
  // the full height of 100; 3 coins would be 0.3 but get 4, so the bar can be seen, while days
  // without coins stay at 0.
  const deret = deretHarian([{ day: '2026-11-05', koin: 3 }, { day: '2026-11-02', koin: '1000' }, null], 7, kini);
  expect([deret[0].day, deret.at(-1)!.day]).toEqual(['2026-10-30', '2026-11-05']);
  expect(tinggiBatang(deret)).toEqual([0, 0, 0, 100, 0, 0, 4]);
  // With no coins at all the highest value is 0, and the height must still be a plain 0.
  expect(tinggiBatang([{ koin: 0 }])).toEqual([0]);
  expect(['90', '8', null].map(pilihHariStatistik)).toEqual(['90', '7', '7']);
});
