import { expect, it } from 'vitest';
import {
  buangKodeDonasi,
  buatId,
  formatAngka,
  formatBertanda,
  formatMinus,
  formatPersen,
  formatRupiah,
  inisialNama,
  isiTemplatTeks,
  normalkanTeks,
} from './angka';

it.each([
  [formatAngka(1234.5), '1.235'],
  [formatAngka(undefined), '0'],
  [formatAngka('2500'), '2.500'],
  [formatRupiah(25_000), 'Rp25.000'],
  [formatMinus(0), '−0'],
  [formatMinus(-1500), '−1.500'],
  [formatBertanda(-0.4), '0'],
  [formatBertanda(12), '+12'],
  [formatBertanda(-12), '−12'],
  [formatPersen(0.125, 1), '12,5%'],
  [formatPersen(0.125), '13%'],
  [normalkanTeks(' RoSe '), 'rose'],
  [normalkanTeks(null), ''],
  [inisialNama('budi'), 'BU'],
  [inisialNama('@siti_rahma 99'), 'SR'],
  [inisialNama('!!!', 'tv'), 'TV'],
  [inisialNama('é😀'), 'É'],
  [buangKodeDonasi('halo #kopi-1 ( ) bang  [] '), 'halo bang'],
  [buangKodeDonasi('nomor # 1 (satu)'), 'nomor # 1 (satu)'],
])('writes %j', (hasil, harap) => expect(hasil).toBe(harap));

it('fills all placeholders in one pass', () => {
  const teks = '{nama} kirim {gift} {jumlah}x {entah}{koin}';
  expect(isiTemplatTeks(teks, { nama: '{koin}', gift: 'Rose', jumlah: 0 })).toBe('{koin} kirim Rose 0x {entah}');
});

it('makes ids that differ, also within one millisecond', () => {
  const id = Array.from({ length: 1000 }, () => buatId('q'));
  expect(new Set(id).size).toBe(1000);
  expect(id.every((isi) => /^q[0-9a-z]+$/.test(isi))).toBe(true);
});
