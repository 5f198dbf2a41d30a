/*
 * Checks the team names that a game id leads to, and the name, tier and picture found for the
 * action of a gift rule.
 */
import { expect, it } from 'vitest';
import { infoAksiBaris } from '../inti/model-game/info-aksi';
import { namaTimGame } from './gambar-game';

// The short names are either the full ones without "Tim" or "Jalur", as in "Tim maju" to "maju",
// or words of their own. The unknown id "entah" gets the general names.
it.each([
  ['tanjakan', 'Tim maju', 'Tim mundur', 'maju', 'mundur'],
  ['pacu', 'Jalur Kawan', 'Jalur Lawan', 'KAWAN', 'LAWAN'],
  ['pentoldaki', 'Tim Pembeli', 'Geng Oyen', 'PEMBELI', 'OYEN'],
  ['menara', 'Tim NAIK', 'Tim TURUN', 'NAIK', 'TURUN'],
  ['entah', 'Tim Kawan', 'Tim Lawan', 'Kawan', 'Lawan'],
])('names the teams of %s', (game, maju, mundur, majuPendek, mundurPendek) => {
  expect(namaTimGame(game)).toEqual({ maju, mundur, pendek: { maju: majuPendek, mundur: mundurPendek } });
});

it('names and pictures the action of a gift rule', () => {
  const baris = (kind: string) => ({ aksi: { kind }, pemicu: { gift: 'Rose' } });
  expect(infoAksiBaris('tanjakan', baris('roket'))).toEqual({
    nama: 'Roket',
    tingkat: 4,
    gambar: './sv-games/tanjakan-aksi/roket.webp',
  });
  expect(infoAksiBaris('kualibelanga', baris('likeMaju')).gambar).toBe('./sv-games/kualibelanga-aksi/like.webp');
  expect(infoAksiBaris('pentoldaki', baris('pantulMaju')).gambar).toBe('./sv-games/pentoldaki-aksi/pantulMaju.webp');
  // "constructor" exists on every plain object, so it must not pass for a known action; the gift's
  // name stands in, with tier 0.
  expect(infoAksiBaris('tangga', baris('constructor'))).toEqual({
    nama: 'Rose',
    tingkat: 0,
    gambar: './sv-games/tangga-aksi/naik1.webp',
  });
  expect(infoAksiBaris('zombi', {})).toEqual({ nama: 'Gift', tingkat: 0, gambar: '' });
});
