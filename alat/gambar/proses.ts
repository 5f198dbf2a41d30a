import { type ChildProcess, fork } from 'node:child_process';
import { createRequire } from 'node:module';
import { availableParallelism } from 'node:os';
import { join } from 'node:path';
import { pathToFileURL } from 'node:url';
import type { Jawaban, Pesanan } from './pekerja';
import type { Tugas } from './susun';

const TUGAS_SEPEKERJA = 6;

/** Filters take many large buffers; kept instead of given back each time, they cost a tenth. (GNU's C library only.) */
const SETELAN_MEMORI = {
  MALLOC_MMAP_THRESHOLD_: String(2 ** 30),
  MALLOC_TRIM_THRESHOLD_: String(2 ** 31),
  MALLOC_TOP_PAD_: String(2 ** 27),
};

function suruh(pekerja: ChildProcess, pesanan: Pesanan): Promise<void> {
  return new Promise((selesai, gagal) => {
    const lepas = () => pekerja.off('message', terima).off('exit', berhenti);
    const terima = ({ galat }: Jawaban) => {
      lepas();
      if (galat) gagal(new Error(galat));
      else selesai();
    };
    const berhenti = (kode: number | null) => {
      lepas();
      gagal(new Error(`${pesanan.tugas.path}: the drawing process ended (${kode})`));
    };
    pekerja.on('message', terima).on('exit', berhenti);
    pekerja.send(pesanan);
  });
}

const luas = ({ tugas }: Pesanan) => tugas.size[0] * tugas.size[1];

/**
 * Parts the pictures among the processes, the long work first. Pictures that take in the same finished drawing stay
 * together, so that it is drawn once.
 */
function kelompokkan(pesanan: readonly Pesanan[]): Pesanan[][] {
  const menurutBeku = new Map<string, Pesanan[]>();
  for (const p of pesanan) {
    const kunci = Object.keys(p.tugas.beku)[0] ?? p.tugas.path;
    const kelompok = menurutBeku.get(kunci);
    if (kelompok) kelompok.push(p);
    else menurutBeku.set(kunci, [p]);
  }
  const jumlahLuas = (kelompok: Pesanan[]) => kelompok.reduce((jumlah, p) => jumlah + luas(p), 0);
  return [...menurutBeku.values()].sort((a, b) => jumlahLuas(b) - jumlahLuas(a));
}

/** Draws the pictures in several processes, tells of each one that is done, and returns what went wrong. */
export async function gambarSemua(pesanan: readonly Pesanan[], selesai: (tugas: Tugas) => void) {
  const tsx = pathToFileURL(createRequire(import.meta.url).resolve('tsx')).href;
  const jumlah = Math.min(availableParallelism(), Math.ceil(pesanan.length / TUGAS_SEPEKERJA));
  const antre = kelompokkan(pesanan);
  let berikut = 0;
  const kerja = async () => {
    const pekerja = fork(join(import.meta.dirname, 'pekerja.ts'), {
      execArgv: ['--import', tsx],
      env: { ...process.env, ...SETELAN_MEMORI },
    });
    try {
      while (berikut < antre.length) {
        for (const satu of antre[berikut++]) {
          await suruh(pekerja, satu);
          selesai(satu.tugas);
        }
      }
    } finally {
      pekerja.kill();
    }
  };
  const hasil = await Promise.allSettled(Array.from({ length: jumlah }, kerja));
  return hasil.flatMap((h) => (h.status === 'rejected' ? [String(h.reason.message)] : []));
}
