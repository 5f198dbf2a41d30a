/*
 * Checks the pusher list from selection through texts to fading, using bare actors that hold only
 * the fields these functions read. The last test keeps one map across frames, so its steps depend
 * on their order.
 */
import { expect, it } from 'vitest';
import type { AktorPendorong } from '../tipe';
import {
  animasikanDaftarPendorong,
  buatPetaDaftar,
  susunDaftarPendorong,
  teksBarisPendorong,
} from './daftar-pendorong';

const aktor = (urut: number, m: number, lain: Partial<AktorPendorong> = {}) =>
  ({ urut, tim: m < 0 ? 'musuh' : 'bantuan', fase: 'dorong', pushes: [{ m }], ...lain }) as AktorPendorong;

it('gives both teams their rows, the largest first, and lists nobody who is not pushing', () => {
  // At scale 10 these leave 80, 120, 0.5 and 0.4 m: the third just reaches the minimum, the fourth
  // misses it. With two rows the teams take turns, so 3 beats the larger 1.
  const semua = [aktor(1, 800), aktor(2, 1200), aktor(3, -5), aktor(4, 4), aktor(5, 9000, { fase: 'pergi' }), null];
  const id = (maks: number) => susunDaftarPendorong(semua, 10, maks).map((baris) => baris.id);
  expect([id(1), id(2), id(9)]).toEqual([[2], [2, 3], [2, 1, 3]]);
});

it('names the three who gave most, the later of equals, in the order in which they came', () => {
  const siapa = new Map(Object.entries({ A: 2, '@B': 5, C: 2, D: 2 }).map(([nama, n]) => [nama, { n, av: '' }]));
  // D ties with A and pushes it out; one dropped name plus three anonymous senders make +4. The
  // tiny excess over 12 must not round up to 13.
  const [baris] = susunDaftarPendorong([aktor(1, 12.0000001, { siapa, anon: 3 })]);
  expect(teksBarisPendorong(baris)).toEqual({ nama: 'B · C · D dkk +4', sisa: 'sisa 12 m' });
  expect(teksBarisPendorong({ ...baris, sisa: 12.2 }).sisa).toBe('sisa 13 m');
  const [bersama] = susunDaftarPendorong([aktor(1, 12, { siapa: new Map(), anon: 1 })]);
  expect(teksBarisPendorong(bersama).nama).toBe('Penonton');
});

it('lets a row that has left fade at the end, and come back without fading in again', () => {
  const peta = buatPetaDaftar();
  const semua = [aktor(1, 50), aktor(2, 10)];
  // Steps of 0.175 s are half the fade-out: a missing row shows alpha 1, then 0.5, then is gone.
  const bingkai = (dari: number) =>
    animasikanDaftarPendorong(peta, susunDaftarPendorong(semua.slice(dari)), 0.175).map(
      ({ id, alfa, masuk }) => `${id}:${alfa}:${masuk.toFixed(1)}`,
    );
  expect([0, 1, 1, 0, 1, 1, 1].map(bingkai).map(String)).toEqual([
    '1:1:0.6,2:1:0.6',
    '2:1:1.0,1:1:1.0',
    '2:1:1.0,1:0.5:1.0',
    '1:1:1.0,2:1:1.0',
    '2:1:1.0,1:1:1.0',
    '2:1:1.0,1:0.5:1.0',
    '2:1:1.0',
  ]);
});
