/*
 * Gives short marks by which the build tells whether code or data changed. `sidikModul` follows
 * local imports from one file and gathers their texts, the marks of data folders and the versions
 * of packages in one map, then hashes its values in the order found.
 */
import { createHash } from 'node:crypto';
import { existsSync, readdirSync, readFileSync, statSync } from 'node:fs';
import { dirname, join } from 'node:path';

export const AKAR = join(import.meta.dirname, '../..');

const IMPOR = /^(?:import|export)\s+(?!type\b)(?:[\w\s{},*$]+\sfrom\s+)?'([^']+)'|\bimport\('([^']+)'\)/gm;
/** A folder of files that a module reads, named as `new URL('./folder/', import.meta.url)`. */
const FOLDER_DATA = /\bnew URL\('(\.[^']*\/)', import\.meta\.url\)/g;
const NAMA_PAKET = /^(?:@[^/]+\/)?[^/]+/;

/**
 * The null character keeps the parts apart: 'ab', 'c' and 'a', 'bc' get different marks.
 */
export const sidik = (...isi: string[]) => createHash('sha1').update(isi.join('\0')).digest('hex').slice(0, 16);

const cariModul = (jalur: string) =>
  [`${jalur}.ts`, join(jalur, 'index.ts'), jalur].find((calon) => statSync(calon, { throwIfNoEntry: false })?.isFile());

function versiPaket(impor: string): string {
  const berkas = join(AKAR, 'node_modules', NAMA_PAKET.exec(impor)?.[0] ?? '', 'package.json');
  return existsSync(berkas) ? JSON.parse(readFileSync(berkas, 'utf8')).version : '';
}

const sidikFolder = (folder: string) =>
  sidik(
    ...readdirSync(folder, { recursive: true, withFileTypes: true })
      .filter((isi) => isi.isFile())
      .map(({ parentPath, name }) => join(parentPath, name))
      .sort()
      .map((berkas) => readFileSync(berkas, 'base64')),
  );

/** A mark of a module with all that it imports and its data folders, found by reading them: nothing is run. */
export function sidikModul(modul: string): string {
  const isi = new Map<string, string>();
  function baca(berkas: string) {
    // A file enters the map before its imports are followed, so a circle of imports ends here.
    if (isi.has(berkas)) return;
    const teks = readFileSync(berkas, 'utf8');
    isi.set(berkas, teks);
    for (const [, nama] of teks.matchAll(FOLDER_DATA)) {
      const folder = join(dirname(berkas), nama);
      if (existsSync(folder)) isi.set(folder, sidikFolder(folder));
    }
    for (const [, tetap, dinamis] of teks.matchAll(IMPOR)) {
      const dari = tetap ?? dinamis;
      // False means a package, whose version is noted below; undefined means a local path without
      // a file, which adds nothing.
      const tujuan = dari.startsWith('.') && cariModul(join(dirname(berkas), dari));
      if (tujuan) baca(tujuan);
      else if (tujuan === false && !isi.has(dari)) isi.set(dari, versiPaket(dari));
    }
  }
  baca(modul);
  return sidik(...isi.values());
}
