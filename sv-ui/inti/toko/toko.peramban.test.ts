/*
 * Opens a browser page for each test, runs one function of the example module in it and compares
 * the plain values that come back. The path goes in as an argument because the callback runs in
 * the page, where this module's constants do not exist.
 */
import { expect, it } from 'vitest';
import { bukaHalaman } from '../../../uji/peramban';

const CONTOH = '/ui/inti/toko/toko.contoh.tsx';

it('draws a component again only when the part that it reads has changed', async () => {
  const hal = await bukaHalaman();
  const { hasil, teks } = await hal.evaluate(async (jalur) => (await import(jalur)).hitungGambar(), CONTOH);
  expect(hasil).toEqual([
    { pilihan: 1, semua: 1 },
    { pilihan: 1, semua: 2 },
    { pilihan: 2, semua: 3 },
    { pilihan: 2, semua: 4 },
  ]);
  // The 5 is the `overlays` drawn by `Pilihan`, the 3 the `viewers` drawn by `Semua`.
  expect(teks).toBe('53');
});

it('loads a screen’s data, keeps it through a failure, and drops late answers', async () => {
  const hal = await bukaHalaman();
  const hasil = await hal.evaluate(async (jalur) => (await import(jalur)).muatData(), CONTOH);
  expect(hasil).toEqual([
    [1, false],
    [1, true],
    [4, false],
    [4, false],
  ]);
});

it('ticks while asked to, and knows whether a component is on screen', async () => {
  const hal = await bukaHalaman();
  const hasil = await hal.evaluate(async (jalur) => (await import(jalur)).detikDanTerpasang(), CONTOH);
  expect(hasil).toEqual([true, true, false]);
});
