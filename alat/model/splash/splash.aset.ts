/*
 * Makes one asset product for each `SPLASH` entry, with its output path looked up in the catalogue
 * by the same id; an id the catalogue lacks throws while the module loads.
 */
import { join } from 'node:path';
import { PUSTAKA_ASET } from '../../../sv-game/sungai/aset/katalog';
import type { Produk } from '../../aset/produk';
import { SPLASH } from './adegan';

export const PRODUK: Produk[] = Object.entries(SPLASH).map(([id, gambar]) => ({
  berkas: [`sv-game/public/${PUSTAKA_ASET[id].berkas}`],
  pembuat: join(import.meta.dirname, 'adegan.ts'),
  resep: () => id,
  buat: async () => [await gambar()],
  detik: 0.6,
}));
