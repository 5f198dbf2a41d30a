import { type ChildProcess, fork } from 'node:child_process';
import { createRequire } from 'node:module';
import { availableParallelism } from 'node:os';
import { join } from 'node:path';
import { pathToFileURL } from 'node:url';
import type { Jawaban, Pesanan } from './pekerja';

/** Filters take many large buffers; kept instead of given back each time, they cost a tenth. (GNU's C library only.) */
const SETELAN_MEMORI = {
  MALLOC_MMAP_THRESHOLD_: String(2 ** 30),
  MALLOC_TRIM_THRESHOLD_: String(2 ** 31),
  MALLOC_TOP_PAD_: String(2 ** 27),
};

export type Suruh = (pesanan: Pesanan) => Promise<Jawaban>;
export type Regu = ReturnType<typeof buatRegu>;

const mulaiPekerja = () =>
  fork(join(import.meta.dirname, 'pekerja.ts'), {
    execArgv: ['--import', pathToFileURL(createRequire(import.meta.url).resolve('tsx')).href],
    env: { ...process.env, ...SETELAN_MEMORI },
    serialization: 'advanced',
  });

/** A process for each core, started when there is work for it. One that dies fails its order and is replaced. */
export function buatRegu() {
  const pekerja: (ChildProcess | undefined)[] = [];

  function suruh(nomor: number, pesanan: Pesanan): Promise<Jawaban> {
    const proses = pekerja[nomor]?.connected ? pekerja[nomor] : mulaiPekerja();
    pekerja[nomor] = proses;
    return new Promise((selesai) => {
      const terima = (jawaban: Jawaban) => {
        proses.off('message', terima).off('exit', berhenti);
        selesai(jawaban);
      };
      const berhenti = (kode: number | null, sinyal: string | null) => {
        pekerja[nomor] = undefined;
        terima({ galat: `its process ended (${sinyal ?? kode})` });
      };
      proses.on('message', terima).on('exit', berhenti).send(pesanan);
    });
  }

  /** Works through the list in its order, with at most `paling` processes. */
  async function kerjakan<T>(daftar: readonly T[], paling: number, kerja: (satu: T, suruh: Suruh) => Promise<void>) {
    let berikut = 0;
    const jumlah = Math.min(availableParallelism(), daftar.length, Math.max(1, paling));
    await Promise.all(
      Array.from({ length: jumlah }, async (_, nomor) => {
        while (berikut < daftar.length) await kerja(daftar[berikut++], (pesanan) => suruh(nomor, pesanan));
      }),
    );
  }

  function bubar() {
    for (const proses of pekerja) proses?.kill();
  }

  return { kerjakan, bubar };
}
