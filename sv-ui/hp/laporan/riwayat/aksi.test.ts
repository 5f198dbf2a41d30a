/*
 * Checks the names and pictures that `aksiLaporan` finds for action kinds of several games and
 * modes: a table covers those with a picture, the last case one without.
 */
import { expect, it } from 'vitest';
import { aksiLaporan } from './aksi';

it.each([
  ['kualibelanga', 'dk.gift.mundur.9', 'Komodo Kilat · BELANGA', 'kualibelanga-aksi/dk9-komodo'],
  ['pacu3', 'dk.follow.maju.1', 'Serindit Hinggap · KAWAN (follow)', 'pacu3-aksi/maju1'],
  ['pacu3', 'dk.like.mundur.0', 'Like · LAWAN', 'pacu3-aksi/like'],
  ['kualibelanga', 'likeMundur', 'Like · BELANGA', 'kualibelanga-aksi/like'],
  ['tangga', 'butoIjo', 'Buto Ijo Raksasa', 'tangga-aksi/butoIjo'],
  ['tangga', 'balonPeri', 'Balon Peri', 'tangga-aksi/naik1'],
  ['tanjakan', 'bajaj', 'Bajaj Ngebut', 'tanjakan-poles/maju-10'],
  ['tanjakan', 'wilayahMundur', 'Iblis Lahar', 'tanjakan-2d/aksi/wilayah-mundur'],
  ['tanjakan', 'sapi', 'Sapi', 'tanjakan-aksi/sapi'],
])('a report of %s names %s', (game, kind, nama, gambar) => {
  // The table holds only the middle of the path. `toMatchObject` leaves other fields, such as an
  // emoji, unchecked.
  expect(aksiLaporan(game, kind)).toMatchObject({ nama, gambar: `./sv-games/${gambar}.webp` });
});

it('names a follow that ran no action of its own', () => {
  // `toEqual` pins the empty picture too, which makes the detail screen fall back to the emoji.
  expect(aksiLaporan('pacu3', 'follow')).toEqual({ nama: 'Follow', gambar: '', emoji: '➕' });
});
