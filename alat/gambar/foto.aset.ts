import { createHash } from 'node:crypto';
import { readdirSync, readFileSync } from 'node:fs';
import type { Produk } from '../aset/produk';

const FOLDER = new URL('./foto/', import.meta.url);

/** The stickers that Hantu Bekal's cards show too. */
const STIKER_ZOMBI = 'zombi-aksi/';

const semua = readdirSync(FOLDER, { recursive: true, encoding: 'utf8' }).map((berkas) => berkas.replaceAll('\\', '/'));

/** The pictures that the games took of themselves (`npm run media`), copied as they are. */
export const PRODUK = semua
  .filter((berkas) => berkas.endsWith('.webp'))
  .map((berkas): Produk => {
    const baca = () => readFileSync(new URL(berkas, FOLDER));
    const tujuan = [`sv-ui/public/sv-games/${berkas}`];
    if (berkas.startsWith(STIKER_ZOMBI)) tujuan.push(`sv-game/public/${berkas}`);
    return {
      berkas: tujuan,
      pembuat: import.meta.filename,
      resep: () => createHash('sha1').update(baca()).digest('hex'),
      buat: async () => tujuan.map(baca),
      detik: 0,
    };
  });
