import { join } from 'node:path';
import { berkasTeks, type Produk } from '../aset/produk';
import { gambarTugas, keWebp } from './gambar';
import type { Baris } from './lapis';
import { buatTugas, susunSvg } from './susun';

/** Pixels that one core draws in a second, filters included. */
export const PIKSEL_SEDETIK = 400_000;

/** A picture that is a file of its own and has no place in a frame table. */
export function produkGambar(baris: Baris): Produk {
  const { path, size, layers } = baris;
  if (!/^sv-(?:game|ui)\/[\w./-]+\.(?:webp|svg)$/.test(path)) throw new Error(`${path} is no path of a page's picture`);
  const berkas = path.replace('/', '/public/');
  if (path.endsWith('.svg')) return berkasTeks(berkas, () => susunSvg(baris));
  return {
    berkas: [berkas],
    pembuat: join(import.meta.dirname, 'gambar.ts'),
    resep: () => buatTugas(baris),
    buat: async () => [await keWebp(await gambarTugas(buatTugas(baris)))],
    detik: (size[0] * size[1]) / PIKSEL_SEDETIK,
    // Pictures that take in the same finished drawing stay together, so that it is drawn once.
    kelompok: /href="(beku:\w+)"/.exec(layers.join(''))?.[1],
  };
}
