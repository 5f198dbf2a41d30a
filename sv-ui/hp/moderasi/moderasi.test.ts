/*
 * Checks how typed text turns into banned words and blocked names, and how a stored block is
 * completed. Both tables keep the expected list and the expected refusal text in one column, since
 * a parse yields one or the other.
 */
import { expect, it } from 'vitest';
import { TEKS_HP } from '../../teks/teks-hp';
import { bacaModerasi, uraikanKataTerlarang, uraikanNamaBlokir } from './moderasi';

const seratus = (jumlah: number) => Array.from({ length: jumlah }, (_, i) => `kata${i}`);

it.each([
  ['judi, Judi;slot  gacor ', [], ['judi', 'slot gacor']],
  ['judi\npinjol', ['judi'], ['pinjol']],
  ['Judi', ['judi'], TEKS_HP.modSudahAda],
  [' , ;', [], TEKS_HP.modKosong],
  ['judi, x', [], TEKS_HP.modKataPendek],
  ['a'.repeat(41), [], TEKS_HP.modKataPanjang],
  ['baru', seratus(300), TEKS_HP.modTerlalu(300)],
])('reads banned words: %j', (teks, ada, hasil) => {
  const { tambah, galat } = uraikanKataTerlarang(teks, ada);
  // `galat` is "" on success, so `||` falls through to the list.
  expect(galat || tambah).toEqual(hasil);
});

it.each([
  ['@@Penonton_Usil akun.palsu', [], ['penonton_usil', 'akun.palsu']],
  ['ab, x', [], TEKS_HP.modNamaSalah('x')],
  ['ada!', ['ada'], TEKS_HP.modNamaSalah('ada!')],
  ['@', [], TEKS_HP.modKosong],
  ['baru', seratus(500), TEKS_HP.modTerlalu(500)],
])('reads names to block: %j', (teks, ada, hasil) => {
  const { tambah, galat } = uraikanNamaBlokir(teks, ada);
  expect(galat || tambah).toEqual(hasil);
});

it('completes the stored block', () => {
  const kosong = { users: [], words: [], perUserMax: 0, perUserSec: 60 };
  expect(bacaModerasi({})).toEqual(kosong);
  // -2 is raised to 0; 1.2 rounds to 1 and is lifted to the floor of 5; the text in `users` gives
  // an empty list.
  expect(bacaModerasi({ moderasi: { users: 'x', perUserMax: -2, perUserSec: 1.2, lain: 1 } })).toEqual({
    ...kosong,
    perUserSec: 5,
  });
});
