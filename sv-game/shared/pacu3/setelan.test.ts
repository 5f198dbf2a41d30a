/*
 * Checks the race's settings from the outside, through the index: cleaning of rules, conversion of
 * older documents, and the texts of the gift guide. Expected values are mostly written out, so a
 * changed price, default or rounding shows up here.
 */
import { expect, it } from 'vitest';
import {
  ATURAN_BAWAAN,
  cleanAturan,
  cleanPacu3,
  efekAksi,
  eventGift,
  panduanPacu3,
  setelanBawaan,
  validasiKatalog,
} from '.';

it('has sound tables, and defaults that survive their cleaner', () => {
  expect(validasiKatalog()).toEqual([]);
  expect(cleanPacu3(JSON.parse(JSON.stringify(setelanBawaan())))).toEqual(setelanBawaan());
});

// The text '45' is read as a number before it is raised to the minimum of 60, whereas the unknown
// difficulty falls back to its default.
it('brings each rule into its range and drops unknown ones', () => {
  const masuk = { durasi: '45', skalaLambat: 0.333, mKoin: 12, kesulitan: 'gila', cara: 'duakubu', pawaiKoin: 1 };
  expect(cleanAturan(masuk)).toEqual({ ...ATURAN_BAWAAN, durasi: 60, skalaLambat: 0.33, mKoin: 10, cara: 'duakubu' });
});

// Tier 2 counts from 0, so it means the third action. Tripling the metres of a like cuts 35 pushes
// to 11.67, rounded to 12; an explicit `followDorong` wins over the tier.
it.each([
  [{}, 35],
  [{ likeMeter: 3 }, 12],
  [{ followDorong: 7 }, 7],
])('turns the follow tier of an old document with the rules %j into %i pushes', (aturan, dorong) => {
  const { followDorong, shareDorong } = cleanPacu3({ aturan, join: { follow: { on: true, tingkat: 2 } } }).aturan;
  expect([followDorong, shareDorong]).toEqual([dorong, 3]);
});

// The coins choose the cell and the cell chooses the action, so Corgi at 299 ends as maju5
// although its rule said maju1. Without `format` the same rules are ignored.
it('builds the board from the gift rules of a document of its own format only', () => {
  const events = [eventGift('a', 'Corgi', 0, 299, 'maju1'), eventGift('b', 'Perfume', 0, 20, 'mundur5')];
  const ringkas = cleanPacu3({ format: 1, events }).events.map((e) => `${e.id} ${e.pemicu.gift} ${e.aksi.kind}`);
  expect(ringkas).toEqual(['p-maju-8 Corgi maju5', 'p-mundur-4 Perfume mundur3']);
  expect(cleanPacu3({ events }).papan).toEqual(setelanBawaan().papan);
});

it('tells in the guide what a board tier, a follow and a share really push', () => {
  const dok = setelanBawaan();
  const baris = (id: string) => panduanPacu3(dok).find((satu) => satu.id === id);
  expect(baris('p-maju-6')?.ket).toBe('+445 m');
  Object.assign(dok.aturan, { mKoin: 0.5, followDorong: 4, likeMeter: 2 });
  expect(baris('p-mundur-6')?.ket).toBe('−50 m');
  expect(baris('gratis-mundur-follow')).toMatchObject({ kind: 'likeMundur', ket: '−8 m' });
  expect(baris('gratis-maju-share')).toMatchObject({ kind: 'likeMaju', ket: '+6 m' });
  expect(efekAksi('maju5', 3, dok)).toBe('+150 m');
  // The race shows a gift by its coins, whatever tier they buy, or by its tier's price when that is higher.
  dok.papan.koin = [2, 4, 6, 40, 45, 60, 70, 80, 90, 120];
  // At 0.5 m a coin, the second cell's gift costs 5, above the board's 4, and gives 2.5 m. The
  // fourth uses the board's 40, and the ninth its gift's 500.
  const rupa = ['p-maju-2', 'p-maju-4', 'p-mundur-9'].map((id) => `${baris(id)?.kind} ${baris(id)?.ket}`);
  expect(rupa).toEqual(['maju2 +2,5 m', 'maju4 +20 m', 'mundur5 −250 m']);
});
