// What the build remembers: a file for each source, so that builds of different games can run side by side.
import { mkdirSync, readdirSync, readFileSync, renameSync, rmSync, writeFileSync } from 'node:fs';
import { dirname, join } from 'node:path';
import type { IsiBerkas } from './produk';

export interface Catatan {
  /** The mark of the source's code at its last complete build; empty while something is left to make. */
  sidik: string;
  /** The mark of the product that each file was made from. */
  berkas: Record<string, string>;
  /** The mark of the text of each file that git keeps: a merge or a hand may change those. */
  teks?: Record<string, string>;
}

export type Buku = ReturnType<typeof bukaBuku>;

export function bukaBuku(akar: string) {
  const folder = join(akar, '.aset');
  const letak = (sumber: string) => join(folder, `${sumber.replaceAll('/', '+')}.json`);
  mkdirSync(folder, { recursive: true });

  /** The file appears whole or not at all, also when the run is cut short. */
  function tulisUtuh(berkas: string, isi: IsiBerkas) {
    const sementara = join(folder, `sementara-${process.pid}`);
    mkdirSync(dirname(berkas), { recursive: true });
    writeFileSync(sementara, isi);
    renameSync(sementara, berkas);
  }

  function baca(sumber: string): Catatan {
    try {
      return JSON.parse(readFileSync(letak(sumber), 'utf8'));
    } catch {
      return { sidik: '', berkas: {} };
    }
  }

  return {
    tulisUtuh,
    baca,
    tulis: (sumber: string, catatan: Catatan) => tulisUtuh(letak(sumber), JSON.stringify(catatan)),
    hapus: (sumber: string) => rmSync(letak(sumber), { force: true }),
    /** The sources that have been built here. */
    semua: () =>
      readdirSync(folder)
        .filter((nama) => nama.endsWith('.json'))
        .map((nama) => nama.slice(0, -'.json'.length).replaceAll('+', '/')),
  };
}
