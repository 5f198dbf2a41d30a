import { existsSync, readdirSync, readFileSync } from 'node:fs';
import { join, relative } from 'node:path';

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
      // The media tools name pictures that they write, not ones that they load.
      if (/^sv-\w+\/public\/|^sv-game\/tools\//.test(berkas)) continue;
      // An expression inside a template may hold quotes of its own; only its place matters here.
      const teks = readFileSync(penuh, 'utf8').replace(/\$\{[^{}]*\}/g, ISIAN);
      for (const [, jalur] of teks.matchAll(POLA_GAMBAR)) hasil.push({ berkas, jalur });
    }
  }
  return hasil;
}

const polaJalur = (jalur: string) => {
  const pola = jalur
    .replace(/^(?:\.{0,2}\/)+/, '')
    .split(ISIAN)
    .map((potong) => potong.replace(/[.*+?^${}()|[\]\\]/g, '\\$&'))
    .join('.+');
  // Other code may put a folder before it, such as a game's asset base.
  return new RegExp(`^sv-\\w+/public/(?:.+/)?${pola}$`);
};

/** The paths that a page names and that are none of the files made. */
export function cariYangHilang(dibuat: readonly string[], dipakai: readonly JalurDipakai[]): string[] {
  return dipakai
    .filter(({ berkas, jalur }) => {
      // What both pages share may name a picture of either.
      const dalam = berkas.startsWith('sv-game/shared/') ? 'sv-' : `${berkas.split('/')[0]}/`;
      const pola = polaJalur(jalur);
      return !dibuat.some((satu) => satu.startsWith(dalam) && pola.test(satu));
    })
    .map(({ berkas, jalur }) => `${berkas} names ${jalur}`);
}
