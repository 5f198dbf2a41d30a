import {
  closeSync,
  fdatasync,
  fstatSync,
  fsyncSync,
  ftruncateSync,
  mkdirSync,
  openSync,
  readFileSync,
  renameSync,
  writeSync,
} from 'node:fs';
import { dirname } from 'node:path';

export interface Catatan<T> {
  /** The entries that were whole when the file was opened. */
  readonly awal: T[];
  /** Adds an entry; it survives an end of this process as soon as the call returns. */
  tambah(isi: T): void;
  /** Resolves when everything added so far also survives a power cut. */
  amankan(): Promise<void>;
  /** Puts a shorter list in place of the file, in one step. */
  ganti(isi: Iterable<T>): void;
  tutup(): void;
}

function bacaBaris<T>(berkas: string): { isi: T[]; utuh: boolean } {
  let teks = '';
  try {
    teks = readFileSync(berkas, 'utf8');
  } catch (galat) {
    if ((galat as NodeJS.ErrnoException).code !== 'ENOENT') throw galat;
  }
  const baris = teks.split('\n');
  // What follows the last line break was cut off in mid-write and had not been answered as saved.
  let utuh = baris.pop() === '';
  const isi: T[] = [];
  for (const satu of baris) {
    try {
      isi.push(JSON.parse(satu));
    } catch {
      utuh = false;
      console.warn(`An unreadable entry in ${berkas} was left out.`);
    }
  }
  return { isi, utuh };
}

/** A file of JSON lines that only grows, so that a crash can cost no more than the entry being written. */
export function bukaCatatan<T>(berkas: string): Catatan<T> {
  mkdirSync(dirname(berkas), { recursive: true, mode: 0o700 });
  const { isi: awal, utuh } = bacaBaris<T>(berkas);
  let fd = openSync(berkas, 'a', 0o600);
  let menunggu: (() => void)[] = [];
  let menyimpan = false;

  function tulis(ke: number, isi: T) {
    const bita = Buffer.from(`${JSON.stringify(isi)}\n`);
    let ditulis = 0;
    try {
      while (ditulis < bita.length) ditulis += writeSync(ke, bita, ditulis);
    } catch (galat) {
      // The half line that a full disk leaves would make the next entry unreadable too.
      if (ditulis > 0) ftruncateSync(ke, fstatSync(ke).size - ditulis);
      throw galat;
    }
  }

  /** One sync serves everybody who asked while the one before was running. */
  function simpanBerikut() {
    if (menyimpan || menunggu.length === 0) return;
    menyimpan = true;
    const selesai = menunggu;
    menunggu = [];
    fdatasync(fd, () => {
      menyimpan = false;
      for (const lanjut of selesai) lanjut();
      simpanBerikut();
    });
  }

  function ganti(isi: Iterable<T>) {
    const sementara = `${berkas}.baru`;
    const baru = openSync(sementara, 'w', 0o600);
    for (const satu of isi) tulis(baru, satu);
    fsyncSync(baru);
    closeSync(baru);
    renameSync(sementara, berkas);
    closeSync(fd);
    fd = openSync(berkas, 'a', 0o600);
  }

  if (!utuh) ganti(awal);
  return {
    awal,
    tambah: (isi) => tulis(fd, isi),
    amankan: () =>
      new Promise((lanjut) => {
        menunggu.push(lanjut);
        simpanBerikut();
      }),
    ganti,
    tutup: () => closeSync(fd),
  };
}
