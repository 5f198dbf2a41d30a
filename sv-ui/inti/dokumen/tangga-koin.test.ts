/*
 * Checks the coin ladder: which stored lists are refused or completed, how coins fall into tiers,
 * and whether a game uses its own ladder or the account's. The last test works on the app state,
 * so it imports the store after `bukaDuniaKontrol` has run.
 */
import { afterEach, expect, it, vi } from 'vitest';
import { bukaDuniaKontrol } from '../../../uji/dunia-kontrol';
import type { DokTangga } from '../toko/keadaan';
import {
  cariTingkat,
  minTingkatEnam,
  type TanggaKoin,
  tanggaKoinBawaan,
  teksRentangTingkat,
  validasiTanggaKoin,
} from './tangga-koin';

afterEach(() => {
  vi.unstubAllGlobals();
});

const tangga = (...min: unknown[]) => min.map((isi) => ({ min: isi }));

it('refuses a ladder with any unusable minimum as a whole', () => {
  // In turn: one tier, eleven tiers, a minimum of 0, one above 500,000, a fraction, a repeat, null
  // as minimum, null as tier, and an object that is no array.
  const salah = [
    tangga(1),
    tangga(...Array.from({ length: 11 }, (_, i) => i + 1)),
    tangga(0, 5),
    tangga(1, 500_001),
    tangga(1, 12.5),
    tangga(5, 5),
    tangga(1, null),
    [null, { min: 5 }],
    { length: 2 },
  ];
  for (const isi of salah) expect(validasiTanggaKoin(isi)).toBeNull();
});

it('completes the tiers and tells them apart', () => {
  const masuk = [
    { id: 'x', nama: ' Kecil ', min: '1', warna: '#abcdef', lain: 1 },
    { id: 'x', min: 5, warna: 'red' },
    { id: '', min: 500_000, nama: null },
  ];
  const hasil = validasiTanggaKoin(masuk);
  // The repeated `x` at index 1 gets the suffix `-2`; `red` is no hex colour, so the palette entry
  // of that position replaces it.
  expect(hasil).toEqual([
    { id: 'x', nama: 'Kecil', min: 1, warna: '#ABCDEF' },
    { id: 'x-2', nama: 'Tingkat 2', min: 5, warna: '#8CC8FF' },
    { id: 't3', nama: 'Tingkat 3', min: 500_000, warna: '#B794FF' },
  ]);
  // The same array gives the same result object, because the reading is cached by array identity.
  expect(validasiTanggaKoin(masuk)).toBe(hasil);
  // The third id first becomes `x-3`, which is taken, so the suffix is added again: `x-3-3`.
  const id = ['x-3', 'x', 'x'].map((isi, i) => ({ id: isi, min: i + 1 }));
  expect(new Set(validasiTanggaKoin(id)?.map((isi) => isi.id)).size).toBe(3);
});

it('sorts coins into tiers and names their ranges', () => {
  expect([0, 1, 99, 5000, 'x'].map((koin) => cariTingkat(koin, tanggaKoinBawaan))).toEqual([-1, 0, 3, 5, -1]);
  const rentang = (isi: TanggaKoin) => [...isi, null].map((_, i) => teksRentangTingkat(isi, i));
  expect(rentang(tanggaKoinBawaan).slice(0, 2)).toEqual(['1–9 koin', '10–29 koin']);
  expect(rentang(tanggaKoinBawaan).slice(-2)).toEqual(['1.000 koin ke atas', '']);
  expect(rentang(validasiTanggaKoin(tangga(1, 2, 1500))!).slice(0, 2)).toEqual(['1 koin', '2–1.499 koin']);
  // The missing tiers get 1,000,000 − 1 and 1,000,000, which keeps the six minimums rising.
  expect(minTingkatEnam(validasiTanggaKoin(tangga(1, 2, 3, 4))!)).toEqual([1, 2, 3, 4, 999_999, 1_000_000]);
});

it('keeps a ladder for the account and one for each game that wants its own', async () => {
  bukaDuniaKontrol();
  const { ambilKeadaan, ubahKeadaan } = await import('../toko');
  const { ambilTanggaKoin, salinTanggaKeGame, simpanTanggaKoin } = await import('./tangga-koin');
  const mulai = (data: object) => ubahKeadaan({ docs: { tangga: { state: 'siap', data: data as DokTangga } } });
  const min = (game: string) => ambilTanggaKoin(ambilKeadaan(), game).map((isi) => isi.min);

  mulai({ v: 1, tiers: null, games: [] });
  expect(min('zombi')).toEqual([1, 10, 30, 99, 500, 1000]);
  expect([simpanTanggaKoin(tangga(2, 1)), simpanTanggaKoin(tangga(1, 2))]).toEqual([false, true]);
  // `zombi` now holds its own copy of 1 and 2, so the account's later 3 and 4 don't reach it.
  salinTanggaKeGame(ambilKeadaan(), 'zombi');
  salinTanggaKeGame(ambilKeadaan(), '');
  expect(simpanTanggaKoin(tangga(3, 4))).toBe(true);
  expect([min('zombi'), min('tangga'), min('constructor')]).toEqual([
    [1, 2],
    [3, 4],
    [3, 4],
  ]);

  // A valid ladder of the game's own survives the copy, along with the entry's other fields.
  mulai({ v: 1, tiers: null, games: { zombi: { lain: 1, tiers: tangga(7, 8) } } });
  salinTanggaKeGame(ambilKeadaan(), 'zombi');
  expect(ambilKeadaan().docs.tangga?.data?.games).toEqual({ zombi: { lain: 1, tiers: tangga(7, 8) } });
});
