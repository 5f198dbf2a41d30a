/*
 * Runs the text cache in a real browser page under a clock set by hand, and reports for each write
 * whether the target context painted glyphs or only received a picture. The page gathers plain
 * values in one go, and the expectations afterwards check them outside it. The writes share one
 * cache, so their order matters: each step builds on what earlier ones left behind.
 */
import { expect, it } from 'vitest';
import { bukaHalaman } from '../../../uji/peramban';

it('stamps a text that stays as it would paint it, and spreads new pictures over frames', async () => {
  const hal = await bukaHalaman();
  const hasil = await hal.evaluate(async () => {
    const { buatCacheTeks } = await import('/game/runtime/kanvas/cache-teks.ts');
    const { buatPermukaan } = await import('/game/runtime/kanvas/permukaan.ts');
    let kini = 0;
    performance.now = () => kini;
    const huruf = { judul: { bobot: 800, keluarga: 'sans-serif' } };
    const cache = buatCacheTeks({ huruf, bawaan: 'judul', garis: '#000', kemunculan: 2 });
    function tulis(teks: string, isi: string | string[] = '#fff') {
      const ctx = buatPermukaan(200, 80);
      let dicap = true;
      const isiTeks = ctx.fillText.bind(ctx);
      // Stamping uses `drawImage`, so a call of the target's own `fillText` proves direct
      // painting.
      ctx.fillText = (...argumen) => {
        dicap = false;
        isiTeks(...argumen);
      };
      const lebar = cache.tulis(ctx, teks, 180, 40, 60, isi, { maksW: 120, align: 'right' });
      const pekat = ctx.getImageData(0, 0, 200, 80).data.filter((_, i) => i % 4 === 3);
      // Mean position weighted by alpha, which lets a stamp be compared with direct painting
      // without equal pixels.
      const rata = (letak: (i: number) => number) =>
        pekat.reduce((jumlah, a, i) => jumlah + a * letak(i), 0) / pekat.reduce((jumlah, a) => jumlah + a, 0);
      return { dicap, lebar, x: rata((i) => i % 200), y: rata((i) => Math.floor(i / 200)) };
    }
    const [langsung, dicap] = [tulis('JUARA 1'), tulis('JUARA 1')];
    const gradien = [1, 2].map(() => tulis('JUARA 1', ['#fff', '#f00']).dicap);
    const pemanasan = cache.tanpaCache(() => ['a', 'a', 'JUARA 1'].map((teks) => tulis(teks).dicap));
    const nama = Array.from({ length: 15 }, (_, i) => `nama ${i}`);
    const sebingkai = [1, 2, 3].map(() => {
      // 17 ms is just over the 16 ms window, so each round gets a new allowance: 0 stamps while
      // counting, then 12, then all 15.
      kini += 17;
      return nama.filter((teks) => tulis(teks).dicap).length;
    });
    cache.kosongkan();
    return { langsung, dicap, gradien, pemanasan, sebingkai, sesudahKosong: tulis('JUARA 1').dicap };
  });
  expect(hasil).toMatchObject({
    langsung: { dicap: false },
    dicap: { dicap: true, lebar: hasil.langsung.lebar },
    gradien: [false, true],
    pemanasan: [false, false, true],
    sebingkai: [0, 12, 15],
    sesudahKosong: false,
  });
  expect(Math.abs(hasil.dicap.lebar - 120)).toBeLessThan(4);
  expect(Math.hypot(hasil.dicap.x - hasil.langsung.x, hasil.dicap.y - hasil.langsung.y)).toBeLessThan(1);
});
