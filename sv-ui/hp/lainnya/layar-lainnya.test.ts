import { describe, expect, it } from 'vitest';
import { menuFiturHp } from './fitur-hp';
import { cariMenuHp, ruteMenuHp } from './layar-lainnya';

it('groups the features', () => {
  const grup = Object.fromEntries(menuFiturHp().map(([nama, entri]) => [nama, entri.map(([menu]) => menu).join(' ')]));
  expect(Object.keys(grup)).toEqual(['live', 'permainan', 'penonton', 'laporan', 'akun']);
  expect([grup.live, grup.akun]).toEqual(['mulai panduan kualitas wajah', 'kabar bantuan']);
});

it('finds a feature by its name or by what it is about', () => {
  const cari = (kata: string) => cariMenuHp(kata).map(([, nama]) => nama);
  expect([cari(' PANAS '), cari('moder'), cari('tidak ada ini'), cari('  ')]).toEqual([
    ['Kualitas game'],
    ['Moderasi'],
    [],
    [],
  ]);
});

describe('where an entry leads', () => {
  const TANPA = { gameId: '', siaran: false, sesiHp: false };
  const PC = { gameId: 'tangga', siaran: true, sesiHp: false };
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
