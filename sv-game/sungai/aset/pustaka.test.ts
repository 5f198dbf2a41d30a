/*
 * Checks how slots lead to files and how credits are sorted. The path tests run on the real
 * catalogue and slot tables, so moving an asset there means changing the expected paths here. The
 * credit rules need foreign works, which a changed copy of the catalogue supplies.
 */
import { expect, test } from 'vitest';
import { PUSTAKA_ASET } from './katalog';
import { berkasAset, berkasSlotAset, daftarKredit } from './pustaka';

// The empty results cover an empty slot, an unknown slot, an unknown game and a name that plain
// objects inherit.
test.each([
  ['bendungan', 'kapal-sedot', '', './pustaka/model/kapal-kargo.glb'],
  ['pacu', 'tanah-tepi', 'ao', './pustaka/tekstur/tanah-hutan-ao.jpg'],
  ['pacu', 'video-bono', '', ''],
  ['pacu', 'splash-sorak', '', ''],
  ['pacu6', 'langit', '', ''],
  ['constructor', 'name', '', ''],
])('the slot %s %s %s gives "%s"', (game, slot, peta, jalur) => {
  expect(berkasSlotAset(game, slot, peta)).toBe(jalur);
});

test('an unknown asset is refused by its name', () => {
  expect(() => berkasAset('paus')).toThrow('aset tidak ada di pustaka: paus');
});

test.each(['pacu', 'bendungan', 'pacu6'])('%s credits nobody, as all of its art is our own', (game) => {
  expect(daftarKredit(game)).toEqual({ ccby: [], cc0: [], lain: [] });
});

test('works of others are listed by licence and title, each for the games that use it', () => {
  const pustaka = { ...PUSTAKA_ASET };
  for (const [id, karya, pembuat, lisensi] of [
    ['heli', 'Terbang', 'Ani', 'CC BY 4.0'],
    ['bebek', 'Bebek', 'Budi', 'CC BY 4.0'],
    ['tanah-hutan', 'Tanah', 'Citra', 'CC0'],
    ['kulit-kayu', 'Kulit', 'Citra', 'CC0'],
    ['berang', 'Berang', '', 'MIT'],
    ['batu-lumut', 'Batu', 'Dewi', 'MIT'],
  ]) {
    // Replaces the entry instead of changing it, because the copy is shallow and shares its
    // entries with the real catalogue.
    pustaka[id] = { ...pustaka[id], sumber: { karya, pembuat, lisensi, url: '' } };
  }
  expect(daftarKredit('bendungan', pustaka)).toEqual({
    ccby: ['"Bebek" oleh Budi', '"Terbang" oleh Ani'],
    cc0: ['Citra'],
    lain: ['"Batu" (MIT, Dewi)', '"Berang" (MIT)'],
  });
  expect(daftarKredit('pacu', pustaka)).toEqual({ ccby: [], cc0: ['Citra'], lain: [] });
});
