/*
 * Checks the row edits and the derived texts of the model against real game modules. The edits
 * start from one small document and are compared as short strings, so a case shows order, column,
 * action and count at once.
 */
import { expect, it } from 'vitest';
import { modulLari as K, modulSultanbola } from '../../../../sv-game/shared/roblox';
import {
  contohKaliBawaan,
  type DokumenBaris,
  labelAksiJenis,
  pasangGift,
  pindahKolom,
  samaBawaanRoblox,
  teksPecahRoblox,
  urutkanBaris,
} from './model';

const baris = (giftId: string, aksi: string) => ({ giftId, gift: giftId, koin: 1, aksi, n: 1 });
/**
 * Three rows against one, so that moves within a column, across columns and out of the only place
 * in a column can be told apart.
 */
const dok: DokumenBaris = {
  ...K.clean(),
  maju: [baris('a', 'semangat'), baris('b', 'sepatu'), baris('c', 'roket')],
  ganggu: [baris('x', 'tomat')],
};
const gift = (id: string, coin: number) => ({ id, name: id, coin });
/**
 * Writes the columns as maju | ganggu, and the count only above 1: x:perisai2 is gift x running
 * perisai twice.
 */
const ringkas = ({ maju, ganggu }: DokumenBaris) =>
  [maju, ganggu]
    .map((kolom) => kolom.map(({ giftId, aksi, n }) => `${giftId}:${aksi}${n > 1 ? n : ''}`).join(' '))
    .join(' | ');

// A gift stands in one row only, so choosing one already in use removes its old row. A replaced
// gift keeps the row's action but gets a new count.
it.each([
  [
    'a gift of the other column',
    pasangGift(K, dok, { sisi: 'maju' }, gift('x', 25)),
    'a:semangat b:sepatu c:roket x:perisai2 | ',
  ],
  [
    "another row's gift",
    pasangGift(K, dok, { sisi: 'maju', giftId: 'b' }, gift('a', 15)),
    'a:sepatu3 c:roket | x:tomat',
  ],
  [
    "the row's own gift",
    pasangGift(K, dok, { sisi: 'maju', giftId: 'a' }, gift('a', 5000)),
    'a:semangat1000 b:sepatu c:roket | x:tomat',
  ],
  ['the other column', pindahKolom(K, dok, dok.maju[1], 'ganggu'), 'a:semangat c:roket | x:tomat b:kulit'],
  ['a drop below', urutkanBaris(dok, 'a', 'b', true), 'b:sepatu a:semangat c:roket | x:tomat'],
  ['a drop above', urutkanBaris(dok, 'c', 'a', false), 'c:roket a:semangat b:sepatu | x:tomat'],
  ['a drop on itself', urutkanBaris(dok, 'a', 'a', true), ringkas(dok)],
  ['a drop in the other column', urutkanBaris(dok, 'a', 'x', true), ringkas(dok)],
])('edits the rows: %s', (_, hasil, harapan) => {
  expect(ringkas(hasil)).toBe(harapan);
});

it('speaks of the game that it shows', () => {
  expect(labelAksiJenis(K, 'ganggu')).toBe('lempar tomat, kulit pisang, genangan lem, angin topan, hujan meteor');
  expect([K, modulSultanbola].map(contohKaliBawaan)).toEqual([' (Banana Peel 10 koin = Kulit Pisang ×2)', '']);
  expect([107, 0].map((koin) => teksPecahRoblox(K, koin, 'maju'))).toEqual([
    'Roket Raksasa + Sepatu Roket + Semangat ×2',
    'belum cukup untuk tingkat 1',
  ]);
  // A changed rule still counts as default, because samaBawaanRoblox compares the rows, donations
  // and free triggers but not aturan.
  expect([K.clean({ aturan: { likeTiap: 5 } }), dok].map((satu) => samaBawaanRoblox(K, satu))).toEqual([true, false]);
});
