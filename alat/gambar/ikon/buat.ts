// Writes the drawings that the control app's icon tables name into modules of the app, so that its bundle carries
// those and no others: npx tsx alat/gambar/ikon/buat.ts
import { readFileSync, writeFileSync } from 'node:fs';
import { createRequire } from 'node:module';
import { join } from 'node:path';
import { pathToFileURL } from 'node:url';
import type { AsalIkon } from './asal';
import { PETA_HP } from './peta-hp';
import { PETA_PC, PETA_TAMBAHAN } from './peta-pc';

/**
 * Library entries and the paths that jalur makes share this shape, so unsur can write either.
 */
type Simpul = [tag: string, atribut: Record<string, string | number>];

/**
 * Read once when the module loads and resolved from this file, so the working directory doesn't
 * matter.
 */
const PUSTAKA: Record<string, Simpul[]> = JSON.parse(
  readFileSync(createRequire(import.meta.url).resolve('@tabler/icons/tabler-nodes-outline.json'), 'utf8'),
);

const unsur = ([tag, atribut]: Simpul) =>
  `<${tag}${Object.entries(atribut)
    .map(([kunci, nilai]) => ` ${kunci}="${nilai}"`)
    .join('')}/>`;

const jalur = (d: string): Simpul => ['path', { d }];

export function susunIkon(nama: string, sumber: AsalIkon): string {
  const { asal, aksen, isi } = typeof sumber === 'string' ? { asal: sumber } : sumber;
  // Ready markup wins and any accent beside it is ignored.
  if (isi) return isi;
  const simpul = typeof asal === 'string' ? PUSTAKA[asal] : asal.map(jalur);
  // Only a library name can fail here: a list of paths gives an array, which is truthy even when
  // empty.
  if (!simpul) throw new Error(`Icon "${nama}": the drawing library has no "${asal}"`);
  const garis = simpul.map(unsur).join('');
  if (aksen === undefined) return garis;
  // A number counts shapes from 0, and since 0 is a valid choice the test above is for undefined
  // and not for falsy.
  const bentuk = typeof aksen === 'string' ? jalur(aksen) : simpul[aksen];
  if (!bentuk) throw new Error(`Icon "${nama}" has no shape ${aksen}`);
  // The accent goes first so that the strokes paint over it. Its opacity falls back to 0, so it
  // stays unseen until a style sets the variable.
  return `<g class="ik-a" stroke="none" fill="var(--sv-ikon-aksen,#FF6A4A)" opacity="var(--sv-ikon-aksen-o,0)">${unsur(bentuk)}</g>${garis}`;
}

const tabel = (peta: Record<string, AsalIkon>) =>
  Object.entries(peta)
    .map(([nama, asal]) => `  ${/^\w+$/.test(nama) ? nama : `'${nama}'`}: '${susunIkon(nama, asal)}',`)
    .join('\n');

const modul = (...isi: [nama: string, peta: Record<string, AsalIkon>][]) =>
  `// Made by alat/gambar/ikon/buat.ts from the tables beside it.
${isi.map(([nama, peta]) => `\nexport const ${nama}: Readonly<Record<string, string>> = {\n${tabel(peta)}\n};\n`).join('')}`;

/** The modules' texts by file name. */
const modulIkon = () => ({
  'ikon-pc.ts': modul(['IKON_PC', PETA_PC], ['IKON_TAMBAHAN', PETA_TAMBAHAN]),
  'ikon-hp.ts': modul(['IKON_HP', PETA_HP]),
});

// Holds only when the script is run directly; importing susunIkon writes no files.
if (import.meta.url === pathToFileURL(process.argv[1] ?? '').href) {
  const folder = join(import.meta.dirname, '../../../sv-ui/icons');
  for (const [berkas, teks] of Object.entries(modulIkon())) writeFileSync(join(folder, berkas), teks);
}
