import { readdirSync } from 'node:fs';
import { join } from 'node:path';
import { pathToFileURL } from 'node:url';
import type { Produk } from './produk';

const AKHIRAN = '.aset.ts';

/**
 * The sources, each named by its path under `alat` without the ending. A choice such as "tangga" or "suara/tangga"
 * takes those that have all of its words as a folder or as their file name; no choice takes them all.
 */
export function cariSumber(akar: string, pilihan: readonly string[] = []): string[] {
  const semua = readdirSync(join(akar, 'alat'), { recursive: true, encoding: 'utf8' })
    .filter((berkas) => berkas.endsWith(AKHIRAN))
    .map((berkas) => berkas.slice(0, -AKHIRAN.length).replaceAll('\\', '/'))
    .sort();
  const cocok = (sumber: string, pilih: string) => pilih.split('/').every((kata) => sumber.split('/').includes(kata));
  const asing = pilihan.find((pilih) => !semua.some((sumber) => cocok(sumber, pilih)));
  if (asing !== undefined) throw new Error(`No assets are called "${asing}". There are:\n  ${semua.join('\n  ')}`);
  return pilihan.length ? semua.filter((sumber) => pilihan.some((pilih) => cocok(sumber, pilih))) : semua;
}

export const berkasSumber = (akar: string, sumber: string) => join(akar, 'alat', sumber + AKHIRAN);

/** Runs a source's rows. */
export async function muatSumber(akar: string, sumber: string): Promise<readonly Produk[]> {
  const { PRODUK }: { PRODUK?: readonly Produk[] } = await import(pathToFileURL(berkasSumber(akar, sumber)).href);
  if (!PRODUK) throw new Error('it exports no PRODUK');
  const semua = PRODUK.flatMap(({ berkas }) => berkas);
  const ganda = semua.filter((berkas, i) => semua.indexOf(berkas) < i);
  if (ganda.length) throw new Error(`it makes ${ganda.join(', ')} twice`);
  return PRODUK;
}
