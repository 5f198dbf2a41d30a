import { existsSync, readdirSync, readFileSync } from 'node:fs';
import { join, relative } from 'node:path';
import type { Baris } from './lapis';

/** Picture tables of views that are not part of the pages yet; their sheets come with those views. */
const BELUM_ADA: readonly string[] = ['sv-game/shared/tanjakan/tabel-25d.ts'];

/** Stands where code fills in a part of a path. */
const ISIAN = '…';
const POLA_BERKAS = /\.(?:tsx?|css|html)$/;
const POLA_UJI = /\.test\.tsx?$/;
const POLA_GAMBAR = /['"`(]([^'"`()\s]*[\w…]\.(?:webp|png|svg))['"`)?]/g;

export interface JalurDipakai {
  /** Source file, relative to the repository. */
  berkas: string;
  jalur: string;
}

/** The picture paths that the pages' sources name, with a dot row where code fills in a part. */
export function cariJalur(akar: string): JalurDipakai[] {
  const hasil: JalurDipakai[] = [];
  for (const folder of ['sv-game', 'sv-ui']) {
    if (!existsSync(join(akar, folder))) continue;
    for (const masuk of readdirSync(join(akar, folder), { recursive: true, withFileTypes: true })) {
      const penuh = join(masuk.parentPath, masuk.name);
      const berkas = relative(akar, penuh).replaceAll('\\', '/');
      if (!masuk.isFile() || !POLA_BERKAS.test(berkas) || POLA_UJI.test(berkas)) continue;
      if (/^sv-\w+\/public\//.test(berkas) || BELUM_ADA.includes(berkas)) continue;
      // An expression inside a template may hold quotes of its own; only its place matters here.
      const teks = readFileSync(penuh, 'utf8').replace(/\$\{[^{}]*\}/g, ISIAN);
      for (const [, jalur] of teks.matchAll(POLA_GAMBAR)) hasil.push({ berkas, jalur });
    }
  }
  return hasil;
}

const polaJalur = (jalur: string) => {
  const bersih = jalur.replace(/^(?:\.?\/)+/, '');
  // A bare file name belongs to a folder that other code puts before it.
  const folder = bersih.includes('/') ? '' : '(?:.+/)?';
  const pola = bersih
    .split(ISIAN)
    .map((potong) => potong.replace(/[.*+?^${}()|[\]\\]/g, '\\$&'))
    .join('.+');
  return new RegExp(`^sv-\\w+/${folder}${pola}$`);
};

/** What is wrong with the table as a whole: paths made twice, and paths that a page names and no row makes. */
export function periksaTabel(tabel: readonly Baris[], dipakai: readonly JalurDipakai[]): string[] {
  const galat: string[] = [];
  const ada = new Set<string>();
  for (const { path } of tabel) {
    if (!/^sv-(?:game|ui)\/[\w./-]+\.(?:webp|svg)$/.test(path)) galat.push(`${path} is no path of a page's picture`);
    if (ada.has(path)) galat.push(`${path} stands in the table twice`);
    ada.add(path);
  }
  const semua = [...ada];
  const sudah = new Map<string, boolean>();
  for (const { berkas, jalur } of dipakai) {
    const halaman = berkas.split('/')[0];
    // What both pages share may name a picture of either.
    const dalam = berkas.startsWith('sv-game/shared/') ? 'sv-' : `${halaman}/`;
    const kunci = `${dalam}|${jalur}`;
    let cocok = sudah.get(kunci);
    if (cocok === undefined) {
      const pola = polaJalur(jalur);
      cocok = semua.some((path) => path.startsWith(dalam) && pola.test(path));
      sudah.set(kunci, cocok);
      if (!cocok) galat.push(`${berkas} names ${jalur}, which no row of the table makes`);
    }
  }
  return galat;
}
