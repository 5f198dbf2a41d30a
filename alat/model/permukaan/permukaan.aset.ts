/*
 * Makes one product for each sky and each surface: the files to fill, the script that paints them
 * and a function that returns their images. A surface's buffers come in the order of its `peta`,
 * as its file names do.
 */
import { join } from 'node:path';
import { berkasAset } from '../../../sv-game/sungai/aset/pustaka';
import type { Produk } from '../../aset/produk';
import { gambarLangit, LANGIT } from './langit';
import { gambarPeta, PERMUKAAN } from './tekstur';

const berkas = (id: string, peta?: string) => berkasAset(id, peta).replace('./', 'sv-game/public/');

export const PRODUK: Produk[] = [
  ...Object.entries(LANGIT).map(([id, langit]) => ({
    berkas: [berkas(id)],
    pembuat: join(import.meta.dirname, 'langit.ts'),
    resep: () => id,
    buat: async () => [gambarLangit(langit)],
  })),
  ...Object.entries(PERMUKAAN).map(([id, permukaan]) => ({
    berkas: permukaan.peta.map((peta) => berkas(id, peta)),
    pembuat: join(import.meta.dirname, 'tekstur.ts'),
    resep: () => id,
    buat: () => gambarPeta(permukaan),
  })),
];
