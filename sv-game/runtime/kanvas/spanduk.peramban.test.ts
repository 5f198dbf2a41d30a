/*
 * Films nothing real: a page gets a faked clock and two flat-coloured pictures, and
 * `gambarSpanduk` is asked frame by frame whether it drew. The answers are gathered inside the
 * page and compared outside it, first for a running clock, then for given hours, and last by
 * reading the cloth's pixels.
 */
import { expect, it } from 'vitest';
import { bukaHalaman } from '../../../uji/peramban';

it('flies on schedule, leaves out held time and waves behind a still pole', async () => {
  const hal = await bukaHalaman();
  const gambar = (lebar: number, tinggi: number, warna: string) =>
    `<svg xmlns="http://www.w3.org/2000/svg" width="${lebar}" height="${tinggi}"><rect width="100%" height="100%" fill="${warna}"/></svg>`;
  await hal.route('**/merek/*', (rute) => {
    const url = rute.request().url();
    // Red and blue let the pixel scan tell the cloth from the plane; other files under that path
    // get a 404.
    const isi = url.includes('pesawat')
      ? gambar(520, 225, 'red')
      : url.includes('spanduk')
        ? gambar(640, 239, 'blue')
        : '';
    return isi ? rute.fulfill({ contentType: 'image/svg+xml', body: isi }) : rute.fulfill({ status: 404 });
  });
  const hasil = await hal.evaluate(async () => {
    const { gambarSpanduk } = await import('/game/runtime/kanvas/spanduk.ts');
    let kini = 1000;
    performance.now = () => kini;
    const ctx = document.createElement('canvas').getContext('2d', { willReadFrequently: true })!;
    Object.assign(ctx.canvas, { width: 1280, height: 720 });
    const terbang = (detik: number, opsi = {}) => {
      kini += detik * 1000;
      return gambarSpanduk(ctx, 0, opsi);
    };
    /** The highest row of the cloth at a distance behind the pole. */
    const atas = (x: number) => {
      const { data } = ctx.getImageData(x, 0, 1, 720);
      for (let y = 0; y < 720; y++) if (data[4 * y + 2] > 200 && data[4 * y] < 50) return y;
      return -1;
    };
    terbang(0);
    // The faked `performance.now` stands still here, so this real wait gives the pictures time to
    // load without using up the schedule.
    await new Promise((lanjut) => setTimeout(lanjut, 500));
    const main = [
      terbang(24.9),
      terbang(0.2),
      terbang(10, { tahan: true }),
      terbang(0),
      terbang(6),
      terbang(1),
      terbang(83),
    ];
    // Flights start at 25, 115 and 205, so 90 apart, and the one from 25 is over at 32.
    const jam = [24, 25, 31.9, 32, 115, 205].map((j) => terbang(0, { jam: j }));
    ctx.clearRect(0, 0, 1280, 720);
    globalThis.__svMerekUji = 0.5;
    terbang(0, { W: 1280, skala: 1, y: 300 });
    // Comes to 1310 - 1267 + 551 = 594, so the columns read below are 597, 717, 837 and 957.
    const kiri = 1310 - 0.5 * (1340 + 1160 + 34) + 520 - 3 + 34;
    return { main, jam, kibar: [0, 120, 240, 360].map((x) => atas(Math.round(kiri + x) + 3)) };
  });
  expect(hasil.main).toEqual([false, true, false, true, true, false, true]);
  expect(hasil.jam).toEqual([false, true, true, false, true, true]);
  expect(new Set(hasil.kibar).size).toBeGreaterThan(2);
  expect(hal.galat).toEqual([]);
});
