import { createHash } from 'node:crypto';
import { readdirSync, readFileSync } from 'node:fs';
import type { Produk } from '../aset/produk';

const FOLDER = new URL('./foto/', import.meta.url);

const semua = readdirSync(FOLDER, { recursive: true, encoding: 'utf8' }).map((berkas) => berkas.replaceAll('\\', '/'));

/** The pictures that the games took of themselves (`npm run media`), copied as they are. */
export const PRODUK = semua
  .filter((berkas) => berkas.endsWith('.webp'))
  .map((berkas): Produk => {
    const baca = () => readFileSync(new URL(berkas, FOLDER));
    return {
      berkas: [`sv-ui/public/sv-games/${berkas}`],
      pembuat: import.meta.filename,
      resep: () => createHash('sha1').update(baca()).digest('hex'),
      buat: async () => [baca()],
      detik: 0,
    };
  });
