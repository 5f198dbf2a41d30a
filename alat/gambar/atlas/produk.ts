/*
 * Turns an atlas into products: one for each sheet it paints itself, then the frame table if it
 * has a path. Layout and checks wait until a product's `resep` or `buat` is called, so bad rows
 * don't fail while the list is being made.
 */
import { join } from 'node:path';
import { berkasTeks, type Produk } from '../../aset/produk';
import { PIKSEL_SEDETIK } from '../produk';
import { buatTugas, type Tugas } from '../susun';
import { isiBingkai } from './bingkai';
import { lukisLembar, type ResepLembar } from './lukis';
import { periksaTata } from './periksa';
import { tulisTabel } from './tabel';
import { tataLembar } from './tata';
import type { Atlas, Lembar, Tempat } from './tipe';

/** A sheet keeps its rows, for the contact sheets. */
export interface ProdukLembar extends Produk {
  lembar: Lembar;
}

export const tugasBingkai = ({ id, bingkai }: Tempat): Tugas =>
  buatTugas({ path: id, size: bingkai.size, layers: [isiBingkai(bingkai)] });

function resepLembar(lembar: Lembar): ResepLembar {
  const tata = tataLembar(lembar);
  const galat = periksaTata(tata);
  // Faults in the numbers stop the sheet before any frame is drawn.
  if (galat.length) throw new Error(galat.join('\n    '));
  const { w, h, tempat } = tata;
  return { w, h, bingkai: tempat.map((satu) => ({ x: satu.x, y: satu.y, tugas: tugasBingkai(satu) })) };
}

const produkLembar = (folder: string, lembar: Lembar): ProdukLembar => ({
  lembar,
  berkas: [`sv-game/public/${folder}/${lembar.berkas}`],
  pembuat: join(import.meta.dirname, 'lukis.ts'),
  resep: () => resepLembar(lembar),
  // The layout is worked out afresh here, which is sound because equal rows give equal places.
  buat: async () => [await lukisLembar(resepLembar(lembar))],
  detik: lembar.bingkai.reduce((luas, { size: [w, h] }) => luas + w * h, 0) / PIKSEL_SEDETIK,
});

/** The sheets of an atlas and its frame table. */
export function produkAtlas(atlas: Atlas): Produk[] {
  const { folder, tabel, lembar } = atlas;
  // Borrowed sheets are left out of the painting only; `tulisTabel` gets the whole atlas and still
  // lists their frames.
  const semua = lembar.filter(({ pinjaman }) => !pinjaman).map((satu) => produkLembar(folder, satu));
  return tabel ? [...semua, { ...berkasTeks(tabel, () => tulisTabel(atlas)), diGit: true }] : semua;
}
