import { createHash } from 'node:crypto';
import { readFileSync } from 'node:fs';
import type { Produk } from '../aset/produk';
import { AMBILAN } from '../media/ambil';

const FOLDER = new URL('./foto/', import.meta.url);

/** The pictures that the games took of themselves (`npm run media`), copied as they are. */
export const PRODUK = AMBILAN.map(({ nama }): Produk => {
  const baca = () => readFileSync(new URL(`${nama}.webp`, FOLDER));
  return {
    berkas: [`sv-ui/public/sv-games/${nama}.webp`],
    pembuat: import.meta.filename,
    resep: () => createHash('sha1').update(baca()).digest('hex'),
    buat: async () => [baca()],
    detik: 0,
  };
});
