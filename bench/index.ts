import { readdirSync } from 'node:fs';
import { join } from 'node:path';
import type { Ukuran } from './ukuran';

const BUKAN_UKURAN = ['index.ts', 'ukuran.ts'];

const angka = (nilai: number) => nilai.toLocaleString('en', { maximumFractionDigits: nilai < 10 ? 2 : 0 });

/** Runs every measurement beside this file (or the named ones) and prints one table with the bounds. */
export async function ukurSemua(pilihan: string[] = []) {
  const nama = readdirSync(import.meta.dirname)
    .filter((berkas) => berkas.endsWith('.ts') && !BUKAN_UKURAN.includes(berkas))
    .filter((berkas) => pilihan.length === 0 || pilihan.some((satu) => berkas.includes(satu)));
  const baris: Ukuran[] = [];
  for (const berkas of nama) {
    console.log(`Measuring ${berkas.replace('.ts', '')} …`);
    const { ukur }: { ukur(): Promise<Ukuran[]> } = await import(join(import.meta.dirname, berkas));
    baris.push(...(await ukur()));
  }
  const lebar = Math.max(...baris.map((satu) => satu.nama.length));
  console.log('');
  for (const { nama, nilai, satuan, batas, baik } of baris) {
    const kolom = [nama.padEnd(lebar), angka(nilai).padStart(12), `(bound ${angka(batas)}) ${satuan}`.padEnd(34)];
    console.log(`${kolom.join('  ')}${baik ? 'ok' : 'MISSED'}`);
  }
  const luput = baris.filter(({ baik }) => !baik);
  console.log(
    luput.length === 0 ? '\nEvery figure is within its bound.' : `\n${luput.length} of ${baris.length} missed.`,
  );
}
