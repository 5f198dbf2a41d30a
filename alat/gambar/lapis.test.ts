/*
 * Turns single-layer rows into finished pictures through `produkGambar`, and checks that lettering
 * becomes outlines of the chosen font.
 */
import sharp from 'sharp';
import { expect, it } from 'vitest';
import { emoji, teks } from './lapis';
import { produkGambar } from './produk';

const buat = async (path: string, lapis: string) =>
  (await produkGambar({ path, size: [32, 32], layers: [lapis] }).buat())[0];

it('makes a picture of a row, leaves a vector picture as it is and names an emoji that is missing', async () => {
  const merah = '<rect width="32" height="32" fill="#ff0000"/>';
  const { data, info } = await sharp(await buat('sv-ui/a.webp', merah))
    .raw()
    .toBuffer({ resolveWithObject: true });
  // Red and green of the first pixel are held against bounds, since WebP may shift 255 and 0 a
  // little.
  expect([info.width, info.height, data[0] > 240, data[1] < 20]).toEqual([32, 32, true, true]);
  expect(await buat('sv-ui/logo.svg', merah)).toContain(merah);
  // Writing the layer does not fail: `emoji` only puts the code in as a name, and the error comes
  // when the picture is made.
  await expect(buat('sv-ui/x.webp', emoji('1f999999', 32))).rejects.toThrow('no emoji picture 1f999999');
});

it('letters come from the installed fonts, whatever the machine has', () => {
  const lilita = teks('A', { huruf: 'lilita', tinggi: 100, isi: '#000' });
  const arcade = teks('A', { huruf: 'arcade', tinggi: 100, isi: '#000' });
  expect(lilita).toMatch(/<path d="M[-\d. LQMZ]+"/);
  expect(lilita).not.toBe(arcade);
  expect(() => teks('漢', { huruf: 'lilita', tinggi: 10, isi: '#000' })).toThrow(/no character/);
});
