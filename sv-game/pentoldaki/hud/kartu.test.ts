/*
 * Sends small gifts of one kind in short steps and checks that they share one card, naming the top
 * giver or, at a tie, the latest.
 */
import { expect, it } from 'vitest';
import { BARIS } from '../../../uji/momen/game/pentoldaki';

it.each([
  ['the last of those who gave as much', ['Ani', 'Budi', 'Cici'], 'Cici'],
  ['who gave most, one by one', [...Array(9).fill('Ani'), 'Budi', 'Budi'], 'Ani'],
])('a card of small gifts names %s', async (_, pemberi, nama) => {
  const { terima, langkah, sebutan } = await BARIS.buka({});
  for (const by of pemberi) {
    terima({ t: 'tn_aksi', kind: 'pentol', n: 1, by, koin: 1 });
    langkah(0.1);
  }
  expect(sebutan()).toMatchObject([{ nama, n: pemberi.length }]);
});
