// A process that draws pictures for `buat.ts`: SVG is drawn by one thread a process.
import { gambarTugas } from './gambar';
import type { Tugas } from './susun';
import { tulisUtuh } from './tulis';

export interface Pesanan {
  tugas: Tugas;
  berkas: string;
}

export interface Jawaban {
  galat?: string;
}

process.on('message', async ({ tugas, berkas }: Pesanan) => {
  const jawab = (jawaban: Jawaban) => process.send?.(jawaban);
  try {
    await tulisUtuh(berkas, await gambarTugas(tugas));
    jawab({});
  } catch (galat) {
    jawab({ galat: `${tugas.path}: ${galat instanceof Error ? galat.message : galat}` });
  }
});
