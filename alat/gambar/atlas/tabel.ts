import { tataLembar } from './tata';
import type { Atlas } from './tipe';

/** What a pixel of our pictures weighs in its file. The table is written without them, so `byte` is this estimate. */
const BYTE_SEPIKSEL = 0.16;

/** A value as it would be written by hand. Coordinates are rounded to a hundredth of a pixel. */
function harfiah(nilai: unknown, koordinat = false): string {
  if (typeof nilai === 'number') return String(Number(nilai.toFixed(koordinat ? 2 : 6)));
  if (typeof nilai === 'string') return `'${JSON.stringify(nilai).slice(1, -1).replaceAll("'", "\\'")}'`;
  if (Array.isArray(nilai)) return `[${nilai.map((satu) => harfiah(satu, koordinat)).join(', ')}]`;
  if (typeof nilai !== 'object' || !nilai) return String(nilai);
  const isi = Object.entries(nilai)
    .filter(([, satu]) => satu !== undefined)
    .map(([nama, satu]) => {
      const kunci = /^[a-z_]\w*$/i.test(nama) ? nama : harfiah(nama);
      return `${kunci}: ${harfiah(satu, koordinat || nama === 'pivot' || nama === 'titik')}`;
    });
  return `{ ${isi.join(', ')} }`;
}

/** The module from which the page and its tests know the frames: numbers only, a line a frame. */
export function tulisTabel({ lembar }: Atlas): string {
  const berkas: string[] = [];
  const bingkai = new Map<string, string>();
  for (const satu of lembar) {
    const { tempat, ...ukuran } = tataLembar(satu);
    const byte = Math.ceil(BYTE_SEPIKSEL * tempat.reduce((luas, { w, h }) => luas + w * h, 0));
    berkas.push(`  ${harfiah(satu.berkas)}: ${harfiah({ ...ukuran, byte })},\n`);
    for (const { id, x, y, w, h, bingkai: baris } of tempat) {
      if (bingkai.has(id)) throw new Error(`${id} stands in the table twice`);
      const { pivot, titik, ciri } = baris;
      const letak = satu.susun === 'utuh' ? {} : { x, y };
      const entri = { b: satu.berkas, ...letak, w, h, pivot, ...satu.ciri, ...ciri, titik };
      bingkai.set(id, `  ${harfiah(id)}: ${harfiah(entri)},\n`);
    }
  }
  return (
    '// Written by `npm run aset` from the rows that draw these frames. Change the rows, not this file.\n\n' +
    `export const BERKAS = {\n${berkas.join('')}} as const;\n\n` +
    `export const BINGKAI = {\n${[...bingkai.values()].join('')}} as const;\n\n` +
    'export type IdBingkai = keyof typeof BINGKAI;\n'
  );
}
