/*
 * Finds the measurements by listing two folders, runs the chosen ones one at a time in child
 * processes, and prints their figures. Each child sends its result back as a single message, which
 * jalankan turns into a return value or an error. ukurSemua collects figures and errors
 * separately, so one failed measurement does not stop the rest. It throws at the end if any
 * failed, after the table has been printed.
 */
import { fork } from 'node:child_process';
import { mkdtempSync, readdirSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import type { Ukuran } from './ukuran';

const BUKAN_UKURAN = ['index.ts', 'ukuran.ts'];
const BATAS_MENIT = 60;

/**
 * Small figures keep two decimals and larger ones none: 4.567 prints as 4.57, 1234.56 as 1,235.
 */
const angka = (nilai: number) => nilai.toLocaleString('en', { maximumFractionDigits: Math.abs(nilai) < 10 ? 2 : 0 });

/** Measures in a process and a folder of its own, so that one measurement neither slows the next nor leaves anything. */
async function jalankan(nama: string, signal: AbortSignal): Promise<Ukuran[]> {
  const folder = mkdtempSync(join(tmpdir(), 'sorvani-bench-'));
  const anak = fork(join(import.meta.dirname, 'bantu', 'satu.ts'), [nama], {
    execArgv: ['--expose-gc', '--import', 'tsx'],
    env: { ...process.env, TMPDIR: folder, TEMP: folder },
    timeout: BATAS_MENIT * 60_000,
    signal,
  });
  let hasil: Ukuran[] | undefined;
  anak.once('message', (isi) => {
    hasil = isi as Ukuran[];
  });
  // An 'error' event without a listener would throw here, and an abort raises one. The missing
  // result reports the failure instead.
  anak.on('error', () => {});
  // The folder may go only after the child has ended and can no longer write to it.
  await new Promise((selesai) => anak.once('close', selesai));
  rmSync(folder, { recursive: true, force: true, maxRetries: 5 });
  if (!hasil) throw new Error(`The measurement "${nama}" gave no result.`);
  return hasil;
}

function cetak(baris: Ukuran[]) {
  const isi = baris.map(({ nama, nilai, satuan, batas, arah, baik }) => [
    nama,
    angka(nilai),
    `${arah} ${angka(batas)}${satuan && ` ${satuan}`}`,
    baik ? 'ok' : 'MISSED',
  ]);
  const semua = [['Figure', 'Measured', 'Bound', ''], ...isi];
  // Headings take part in the widths, so a column is never narrower than its title.
  const lebar = semua[0].map((_, i) => Math.max(...semua.map((satu) => satu[i].length)));
  console.log('');
  for (const [nama, nilai, batas, putusan] of semua) {
    console.log(`${nama.padEnd(lebar[0])}  ${nilai.padStart(lebar[1])}  ${batas.padEnd(lebar[2])}  ${putusan}`);
  }
}

/** Runs every measurement beside this file and in `game/`, or those with one of the words in their name, and prints one table. */
export async function ukurSemua(pilihan: string[] = []) {
  const ada = ['', 'game/'].flatMap((folder) =>
    readdirSync(join(import.meta.dirname, folder))
      .filter((berkas) => berkas.endsWith('.ts') && !BUKAN_UKURAN.includes(berkas))
      .map((berkas) => folder + berkas.replace('.ts', '')),
  );
  // An unknown word is refused before anything runs, even if other words do match. A word may
  // match several names: "tangga" selects inti-tangga and both tangga rows in game/.
  const asing = pilihan.find((kata) => !ada.some((nama) => nama.includes(kata)));
  if (asing) throw new Error(`There is no measurement "${asing}". There are: ${ada.join(', ')}.`);

  const baris: Ukuran[] = [];
  const gagal: string[] = [];
  const henti = new AbortController();
  // With this handler the first interrupt aborts the running child instead of ending the process.
  // It is removed once used, so a second interrupt has its default effect.
  process.once('SIGINT', () => henti.abort());
  for (const nama of ada.filter((satu) => pilihan.length === 0 || pilihan.some((kata) => satu.includes(kata)))) {
    console.log(`Measuring ${nama} …`);
    await jalankan(nama, henti.signal).then(
      (hasil) => baris.push(...hasil),
      (galat: Error) => gagal.push(galat.message),
    );
    // An aborted child has already landed in gagal as an ordinary failure; without this check the
    // loop would go on to the next name.
    if (henti.signal.aborted) throw new Error('The measurements were interrupted.');
  }
  if (baris.length > 0) cetak(baris);
  const luput = baris.filter(({ baik }) => !baik);
  console.log(luput.length === 0 ? '' : `\n${luput.length} of ${baris.length} figures miss their bound:`);
  for (const { nama, nilai, arah, batas, satuan } of luput) {
    console.log(`  ${nama}: ${angka(nilai)} instead of ${arah} ${angka(batas)} ${satuan}`);
  }
  // Comes before the closing message, so a run with failures never claims that all figures are
  // fine.
  if (gagal.length > 0) throw new Error(gagal.join('\n'));
  if (luput.length === 0) console.log('Every figure is within its bound.');
}
