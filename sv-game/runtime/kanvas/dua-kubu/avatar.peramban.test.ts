/*
 * Drives the avatar loader in a browser page against a routed host that can answer, fail or hold a
 * request. The addresses of the requests are collected outside the page, while states and pixels
 * are read inside it through `minta`. The loader's module state lives on between these calls, so
 * the later totals include the earlier pictures.
 */
import sharp from 'sharp';
import { expect, it } from 'vitest';
import { bukaHalaman } from '../../../../uji/peramban';

/** A picture twice as wide as high: its middle is green, its sides are red. */
const GAMBAR = `<svg xmlns="http://www.w3.org/2000/svg" width="400" height="200">
  <rect width="400" height="200" fill="red"/><rect x="100" width="200" height="200" fill="lime"/></svg>`;

it('loads viewers pictures once, a few at a time, and cuts them round', async () => {
  const hal = await bukaHalaman();
  const diminta: string[] = [];
  let tahan: (() => void)[] = [];
  const png = await sharp(Buffer.from(GAMBAR)).png().toBuffer();
  await hal.route('https://foto.uji/**', async (rute) => {
    const jalur = new URL(rute.request().url()).pathname;
    diminta.push(jalur);
    if (jalur === '/hilang') return rute.abort();
    // Held requests keep their download slots taken until the test calls the collected functions.
    if (jalur.startsWith('/lambat')) await new Promise<void>((lepas) => tahan.push(lepas));
    const headers = { 'access-control-allow-origin': '*' };
    if (jalur === '/svg') return rute.fulfill({ contentType: 'image/svg+xml', headers, body: GAMBAR });
    return rute.fulfill({ contentType: 'image/png', headers, body: png });
  });
  const minta = (jalur: string[]) =>
    hal.evaluate(async (jalur) => {
      const { ambilAvatar, statAvatar } = await import('/game/runtime/kanvas/dua-kubu/index.ts');
      const titik = jalur.map((alamat) => {
        const ctx = ambilAvatar(alamat)?.getContext('2d') as CanvasRenderingContext2D | undefined;
        // Reads the centre, a point near the left edge and the corner. At 128 px high the picture
        // is 256 wide, so its green middle fills the canvas exactly.
        return ctx && [64, 6, 0].map((x) => [...ctx.getImageData(x, x ? 64 : 0, 1, 1).data].join());
      });
      return { titik, stat: statAvatar() };
    }, jalur);

  // A missing scheme, plain http and an address over 1000 characters are refused before an entry
  // exists.
  const ditolak = await minta(['//foto.uji/a', 'http://foto.uji/a', `https://foto.uji/${'a'.repeat(1000)}`]);
  expect(ditolak.stat.total).toBe(0);

  // Bitmaps are not made of SVG: that one comes by a picture element.
  const [satu, svg, hilang] = ['satu', 'svg', 'hilang'].map((nama) => `https://foto.uji/${nama}`);
  expect((await minta([satu, satu, svg, hilang])).stat).toMatchObject({ total: 3, memuat: 3 });
  await expect.poll(async () => (await minta([])).stat).toMatchObject({ siap: 2, gagal: 1 });
  // The middle and the edge show the picture's middle part; the corner is empty.
  const bulat = ['0,255,0,255', '0,255,0,255', '0,0,0,0'];
  expect((await minta([satu, svg, hilang])).titik).toEqual([bulat, bulat, undefined]);

  const banyak = Array.from({ length: 69 }, (_, i) => `https://foto.uji/lambat${i}`);
  // Four load and 64 wait; the 69th address pushes one out, entry included, which leaves 68.
  expect((await minta(banyak)).stat).toMatchObject({ total: 3 + 68, memuat: 68, antre: 64 });
  await expect.poll(() => tahan.length).toBe(4);
  const lepas = tahan;
  // A fresh list, so that the next poll counts only requests that started after the release.
  tahan = [];
  for (const lanjut of lepas) lanjut();
  await expect.poll(() => tahan.length).toBe(4);
  // The fifth one had waited longest when the queue ran over.
  expect(diminta).toContain('/lambat5');
  expect(diminta).not.toContain('/lambat4');
  expect(diminta.filter((jalur) => jalur === '/satu')).toHaveLength(1);
  expect(hal.galat).toEqual([]);
});
