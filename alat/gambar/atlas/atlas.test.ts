/*
 * Tests the way from frame rows to painted sheets and their table, using the real packer and
 * painter but writing no files. `buat` runs the products of a small atlas in memory and returns
 * the evaluated table beside the image buffers, so a test can compare the numbers with the pixels.
 * The layout is also tested alone, and a list of bad sheets must each fail with its own message.
 */
import sharp from 'sharp';
import { expect, it } from 'vitest';
import type { EntriAtlas } from '../../../sv-game/runtime/kanvas/sprite/tipe';
import { bingkai, utuh } from './bingkai';
import { produkAtlas } from './produk';
import { tataLembar } from './tata';
import type { Bingkai, Lembar } from './tipe';

/**
 * The rectangle is far larger than the frame, so it fills the frame and would spill onto
 * neighbours if it were not clipped.
 */
const kotak = (kunci: string, w: number, h: number, lain: Partial<Bingkai> = {}): Bingkai => ({
  kunci,
  size: [w, h],
  pivot: [0, 0],
  gambar: `<rect x="-9" y="-9" width="999" height="999" fill="#f00"/>`,
  ...lain,
});

async function buat(...lembar: Lembar[]) {
  const produk = produkAtlas({ folder: 'uji', tabel: 'tabel.ts', lembar });
  // `produkAtlas` puts the table last. Reversing brings it to the front for destructuring, and the
  // second reverse restores the order of the sheets.
  const [tabel, ...gambar] = (await Promise.all(produk.map((satu) => satu.buat()))).flat().reverse();
  // `new Function` takes plain JavaScript, so the type line, the `export` words and `as const`
  // must go first.
  const kode = String(tabel).replace(/export type.*|export | as const/g, '');
  const entri: Record<string, EntriAtlas> = new Function(`${kode}; return BINGKAI`)();
  return { entri, gambar: gambar.reverse() };
}

it('puts the pixels where the table says, and a point where it was drawn', async () => {
  const ujung = [12, -4] as const;
  const gambar = `<circle cx="${ujung[0]}" cy="${ujung[1]}" r="2"/>`;
  const titik = bingkai({
    kunci: 'titik',
    kotak: [-5, -10, 20, 5],
    skala: 2,
    titik: { ujung, lampu: [[0, 1, 3]] },
    gambar,
  });
  const hasil = await buat(
    { berkas: 'a.webp', awalan: 'a.', ciri: { logis: 0.6667 }, bingkai: [kotak('merah', 40, 70), titik] },
    utuh('b.webp', kotak('b', 8, 8)),
  );
  // The packer chooses x and y, so they are taken out here and used below to find the pixel. The
  // rest follows from the box and the scale: `ujung` becomes (12 + 5) × 2 = 34 and (-4 + 10) × 2 =
  // 12, and the lamp's radius 3 becomes 6.
  const { x = 0, y = 0, ...sisa } = hasil.entri['a.titik'];
  expect(sisa).toEqual({
    b: 'a.webp',
    w: 50,
    h: 30,
    pivot: [10, 20],
    logis: 0.6667,
    titik: { ujung: [34, 12], lampu: [[10, 22, 6]] },
  });
  expect(hasil.entri.b).toEqual({ b: 'b.webp', w: 8, h: 8, pivot: [0, 0] });

  // One channel leaves one byte a pixel, so the index below needs no factor of 4. The circle's
  // radius is 4 px after scaling, hence the area of 16π.
  const { data, info } = await sharp(hasil.gambar[0])
    .extractChannel('alpha')
    .raw()
    .toBuffer({ resolveWithObject: true });
  expect(data[(y + 12) * info.width + x + 34]).toBe(255);
  // The red frame draws far beyond its edges, and none of that may reach the sheet.
  expect(data.reduce((jumlah, pekat) => jumlah + pekat / 255, 0)).toBeCloseTo(40 * 70 + Math.PI * 16, -1);
});

it('packs 2 px apart, and lays a grid without gaps', () => {
  const banyak = Array.from({ length: 60 }, (_, i) => kotak(`k${i}`, 20 + ((i * 37) % 200), 20 + ((i * 53) % 150)));
  const { w, h, tempat } = tataLembar({ berkas: 'a.webp', bingkai: banyak });
  // For each pair, the largest of the four signed distances is the gap on the axis that parts
  // them; it is negative when they overlap.
  const jarak = tempat.flatMap((a, i) =>
    tempat.slice(0, i).map((b) => Math.max(a.x - b.x - b.w, b.x - a.x - a.w, a.y - b.y - b.h, b.y - a.y - a.h)),
  );
  expect(Math.min(...jarak)).toBe(2);
  expect(tempat.reduce((luas, satu) => luas + satu.w * satu.h, 0) / (w * h)).toBeGreaterThan(0.8);

  const kisi = tataLembar({ berkas: 'a.webp', susun: { kolom: 2 }, bingkai: [...'abc'].map((k) => kotak(k, 10, 6)) });
  expect([kisi.w, kisi.h, kisi.tempat.map(({ x, y }) => `${x},${y}`)]).toEqual([20, 12, ['0,0', '10,0', '0,6']]);
});

// The pivot at 20 is excused by `luar`, but `kaki` at y = 10 is beyond the height of 9. NaN is
// refused even when listed. Two frames of 9 px need 9 + 2 + 9 = 20, one more than 19.
it.each<[string, Omit<Lembar, 'berkas'>]>([
  ['a is empty', { bingkai: [kotak('a', 9, 9, { gambar: '<rect x="20" width="5" height="5"/>' })] }],
  ['a cannot be drawn', { bingkai: [kotak('a', 9, 9, { gambar: '<g>' })] }],
  [
    'a has its kaki at 3, 10',
    {
      bingkai: [
        kotak('a', 9, 9, {
          pivot: [0, 20],
          luar: ['pivot'],
          titik: {
            kaki: [
              [1, 1],
              [3, 10],
            ],
          },
        }),
      ],
    },
  ],
  ['a has its pivot at NaN', { bingkai: [kotak('a', 9, 9, { pivot: [Number.NaN, 0], luar: ['pivot'] })] }],
  ['a stands in the table twice', { bingkai: [kotak('a', 9, 9), kotak('a', 9, 9)] }],
  ['b overlaps a', { susun: 'utuh', bingkai: [kotak('a', 9, 9), kotak('b', 9, 9)] }],
  ['do not fit into 19 × 9', { size: [19, 9], bingkai: [kotak('a', 9, 9), kotak('b', 9, 9)] }],
])('refuses a sheet where %s', async (pesan, lembar) => {
  await expect(buat({ berkas: 'a.webp', ...lembar })).rejects.toThrow(pesan);
});
