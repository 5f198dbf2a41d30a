/*
 * Checks which address field a game's rules become: tanjakan ignores a leftover `versi`, and
 * zombi, which has no mode field, gets an empty result.
 */
import { expect, it } from 'vitest';
import { alamatHalaman } from './alamat-halaman';

it.each([
  ['tanjakan', { tampilan: '2.5d', versiPilih: '2d', versi: 'lama' }, { tampilan: '2d' }],
  ['tanjakan', {}, {}],
  ['tangga', { versi: 'melayang' }, { versi: 'melayang' }],
  ['pacu3', { cara: 'duakubu' }, { cara: 'duakubu' }],
  ['zombi', { cara: 'duakubu' }, {}],
])('names what %s loads by the rules %o', (game, aturan, alamat) => {
  expect(alamatHalaman(game, aturan)).toEqual(alamat);
});
