/*
 * Checks how typed numbers are read and clamped, and how a field is rewritten with dots while the
 * caret keeps its place among the digits.
 */
import { expect, it } from 'vitest';
import { bacaKetikan, beriTitik, posisiKursor } from './angka-titik';
import { bacaAngkaTerjepit } from './baca-angka';

it.each([
  ['1,5', true, 2],
  ['2,4', true, 2],
  ['-2,5', true, -2],
  ['-0.4', true, 0],
  ['1,5', false, 1.5],
  ['12 koin', true, 12],
  ['0.050', true, 0],
  ['0.050', false, 0.05],
  ['900', true, 100],
  ['', true, null],
  [null, true, null],
])('reads %j, whole %s, as %s', (teks, int, hasil) => {
  // toBe tells 0 from -0, so "-0.4" also proves that no minus zero comes out. "900" shows the
  // clamp to 100.
  expect(bacaAngkaTerjepit(teks, -10, 100, int)).toBe(hasil);
});

it.each([
  ['1.000', 1000, 1000, 1],
  ['1,500', 1500, 1.5, 1.5],
  ['-12.500,4', -12500, -12500.4, -12.5],
  ['1.000.000', 1_000_000, 1_000_000, 1],
  ['1.0000', 1, 1, 1],
  ['0.500', 1, 0.5, 0.5],
])('reads the marks of thousands in %j: %s whole, %s where so much fits, else %s', (teks, bulat, besar, kecil) => {
  // With a limit of 999 a thousand cannot fit, so the point in "1.000" marks decimals and gives 1.
  expect([
    bacaAngkaTerjepit(teks),
    bacaAngkaTerjepit(teks, -1e9, 1e9, false),
    bacaAngkaTerjepit(teks, -1e9, 999, false),
  ]).toEqual([bulat, besar, kecil]);
});

// The bar marks the caret.
it.each([
  ['0012|', '12|'],
  ['000|', '0|'],
  ['0|012', '|12'],
  ['1.2|34.567', '1.2|34.567'],
  ['1.29|34.567', '12.9|34.567'],
  ['1234567890123|', '123.456.789.012|'],
  ['a1b|2', '1|2'],
  ['2,|', '2,|'],
  ['1.234,5|', '1.234,5|'],
  ['1,000|', '1.000|'],
  ['1.000,000|', '1.000.000|'],
])('takes %s as %s', (ketikan, hasil) => {
  // The bar's index is the caret once the bar is taken out.
  const { isi, kursor } = bacaKetikan(ketikan.replace('|', ''), ketikan.indexOf('|'));
  const teks = beriTitik(isi);
  const posisi = posisiKursor(teks, kursor);
  expect(`${teks.slice(0, posisi)}|${teks.slice(posisi)}`).toBe(hasil);
});
