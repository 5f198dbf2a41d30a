/*
 * Checks the feature menu: its groups, the search, what a game offers, where entries lead and
 * which of them a live locks. The tests use the real feature list and game catalogue, so a change
 * to either can alter the expected values.
 */
import { describe, expect, it } from 'vitest';
import { menuFiturHp } from './fitur-hp';
import { adaUntukGame, cariMenuHp, ruteMenuHp, ruteTerkunci } from './layar-lainnya';

it('groups the features', () => {
  const grup = Object.fromEntries(menuFiturHp().map(([nama, entri]) => [nama, entri.map(([menu]) => menu).join(' ')]));
  // Comparing arrays also fixes the order of the groups, not just their presence.
  expect(Object.keys(grup)).toEqual(['live', 'permainan', 'penonton', 'laporan', 'akun']);
  expect([grup.live, grup.akun]).toEqual(['mulai panduan kualitas wajah', 'kabar bantuan']);
});

it('finds a feature by its name or by what it is about', () => {
  const cari = (kata: string, game = 'tangga') => cariMenuHp(kata, game).map(([, nama]) => nama);
  // `panas` is only a search word of `Kualitas game`, not part of its name. For `lari` the same
  // word finds nothing, because that game does not offer the entry.
  expect([cari(' PANAS '), cari('moder'), cari('tidak ada ini'), cari('  '), cari('panas', 'lari')]).toEqual([
    ['Kualitas game'],
    ['Moderasi'],
    [],
    [],
    [],
  ]);
});

it('offers only what the game has on the phone', () => {
  const menu = ['kualitas', 'wajah', 'overlay', 'donasi'];
  expect(['tangga', 'lari', 'zombi'].map((game) => menu.filter((satu) => adaUntukGame(satu, game)))).toEqual([
    menu,
    ['overlay', 'donasi'],
    ['kualitas', 'wajah', 'overlay'],
  ]);
});

describe('where an entry leads', () => {
  const TANPA = { gameId: '', siaran: false, sesiHp: false };
  const PC = { gameId: 'tangga', siaran: true, sesiHp: false };
  // `constructor` is a name that plain objects inherit; it must lead home like any unknown entry.
  it.each([
    ['mulai', TANPA, '#/hp/beranda/mulai'],
    ['mulai', PC, '#/hp/beranda'],
    ['mulai', { ...PC, sesiHp: true }, '#/hp/live'],
    ['aksi', PC, '#/hp/game/tangga/atur/gift'],
    ['suara', PC, '#/hp/game/tangga/atur/suara'],
    ['suara', TANPA, '#/hp/game'],
    ['panduan', TANPA, '#/hp/bantuan'],
    ['wajah', TANPA, 'lembar'],
    ['constructor', TANPA, '#/hp/beranda'],
  ])('%s', (menu, konteks, tujuan) => {
    expect(ruteMenuHp(menu, konteks)).toBe(tujuan);
  });
});

it.each([
  ['no live', { siaran: false, sesiHp: false }, ''],
  ['a live of the PC', { siaran: true, sesiHp: false }, 'statistik moderasi riwayat kabar'],
  ['a live of this phone', { siaran: true, sesiHp: true }, 'statistik moderasi riwayat kabar aksi aturan donasi'],
])('locks what %s closes', (_nama, live, terkunci) => {
  const konteks = { gameId: 'tangga', ...live };
  const menu = 'statistik moderasi riwayat kabar aksi aturan donasi suara peringkat bacaan game'.split(' ');
  // The filter keeps the order of `menu`, so the expected strings must list their entries in that
  // order.
  expect(menu.filter((satu) => ruteTerkunci(ruteMenuHp(satu, konteks), konteks)).join(' ')).toBe(terkunci);
});
