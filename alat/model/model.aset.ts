/*
 * Turns each entry of MODEL into a product whose model is built and exported only when buat runs.
 */
import { join } from 'node:path';
import type { Produk } from '../aset/produk';
import { eksporModel } from './bahan/ekspor';
import { MODEL } from './daftar';

export const PRODUK: Produk[] = Object.entries(MODEL).map(([jalur, bangun]) => ({
  berkas: [`sv-game/public/${jalur}`],
  pembuat: join(import.meta.dirname, 'model.aset.ts'),
  resep: () => jalur,
  buat: async () => [await eksporModel(bangun(), jalur.endsWith('.glb'))],
  detik: 0.06,
}));
