/*
 * Checks the HUD's rules that need no canvas: which banners give way, how coins divide the bar and
 * how names are cut and joined with numbers. The banner cases replace the list in the shared state
 * before each run.
 */
import { expect, it } from 'vitest';
import { keadaanTangga as S } from '../keadaan';
import type { BannerTangga } from '../tipe-visual';
import { tambahBanner } from './banner';
import { porsiKoin, teksBaris } from './kanvas/meter';
import { potongNama } from './teks';

it.each<[lama: BannerTangga['jenis'], umur: number, baru: BannerTangga['jenis'], bertahan: boolean]>([
  ['besar', 0, 'besar', false],
  ['besar', 2.8, 'besar', true],
  ['besar', 0, 'stempel', true],
  ['stempel', 0, 'besar', false],
  ['kecil', 0, 'besar', true],
  ['besar', 0, 'kecil', true],
])('a %s banner of age %d under a new %s one stays: %s', (lama, umur, baru, bertahan) => {
  S.banner = [{ teks: 'lama', sub: '', w: '', t: umur, dur: 3, jenis: lama }];
  tambahBanner('baru', '', '', 3, baru);
  expect(S.banner.map(({ teks }) => teks)).toEqual(bertahan ? ['lama', 'baru'] : ['baru']);
});

it.each([
  [0, 0, 0.5],
  [5, 0, 1],
  [1, 999, 0.12],
  [999, 1, 0.88],
])('coins of %d and %d give NAIK %d of the bar', (naik, turun, porsi) => {
  // The share glides towards its goal from call to call, so 60 calls let it settle. One coin
  // against 999 would be 0.001 but stops at 0.12; only a side without coins yields the whole bar.
  for (let i = 0; i < 60; i++) porsiKoin({ naik, turun });
  expect(porsiKoin({ naik, turun })).toBeCloseTo(porsi);
});

it.each([
  ['no emoji in two', 'Sari🌹🌹🌹🌹', 'Sari🌹🌹…'],
  ['an Arabic one at its left end', 'محمد عبد الرحمن', 'محمد ع…\u200f\u200e'],
])('cuts of a name %s', (_, nama, hasil) => {
  // Seven counts whole characters: four letters, two roses and the ellipsis.
  expect(potongNama(nama, 7)).toBe(hasil);
});

it('keeps the coins of one of the best senders behind his name, also behind an Arabic one', () => {
  const baris = ['Sari', 'يوسف'].map((nama) => teksBaris({ nama, koin: 40, tangga: 0 }));
  expect(baris).toEqual(['Sari 40', 'يوسف\u200e 40']);
});
