import {
  closeSync,
  fdatasync,
  fstatSync,
  fsyncSync,
  mkdirSync,
  openSync,
  readSync,
  renameSync,
  rmSync,
  truncateSync,
  writeSync,
} from 'node:fs';
import { dirname } from 'node:path';

const POTONGAN = 1024 * 1024;
/** Far longer than any entry of ours; a string has an end, and reading would stop there. */
const BARIS_MAKS = 64 * POTONGAN;

export interface Catatan<T> {
  /** Adds an entry; it survives an end of this process as soon as the call returns. */
  tambah(isi: T): void;
  /** Resolves when everything added so far also survives a power cut. */
  amankan(): Promise<void>;
  /** Puts a shorter list in place of the file, in one step. */
  ganti(isi: Iterable<T>): void;
  /** Bytes of the file. */
  readonly panjang: number;
  tutup(): void;
}

const uraiJson = (baris: Buffer) => JSON.parse(baris.toString());

/**
 * Hands over one entry after the other between two bytes, since a long live's log outgrows any string; answers where the
 * last one ends. What cannot be read, or what `terima` refuses with an error, is left out.
 */
export function bacaCatatan<T>(
  berkas: string,
  terima: (isi: T) => void,
  dari = 0,
  sampai = Number.POSITIVE_INFINITY,
  urai: (baris: Buffer) => T = uraiJson,
): number {
  const fd = openSync(berkas, 'r');
  const potong = Buffer.alloc(POTONGAN);
  /** The parts of a line that one read did not hold. */
  let sisa: Buffer[] = [];
  let panjangSisa = 0;
  let panjang = dari;

  function simpanSisa(bita: Buffer) {
    panjangSisa += bita.length;
    if (panjangSisa <= BARIS_MAKS) sisa.push(Buffer.from(bita));
    else sisa = [];
  }

  function ambilBaris() {
    try {
      if (panjangSisa > BARIS_MAKS) throw new Error('too long');
      terima(urai(Buffer.concat(sisa)));
    } catch {
      console.warn(`An unreadable entry in ${berkas} was left out.`);
    }
    panjang += panjangSisa + 1;
    sisa = [];
    panjangSisa = 0;
  }

  for (let letak = dari; ; ) {
    const banyak = readSync(fd, potong, 0, Math.min(POTONGAN, sampai - letak), letak);
    if (banyak === 0) break;
    letak += banyak;
    let mulai = 0;
    for (let akhir = potong.indexOf('\n'); akhir >= 0 && akhir < banyak; akhir = potong.indexOf('\n', mulai)) {
      simpanSisa(potong.subarray(mulai, akhir));
      ambilBaris();
      mulai = akhir + 1;
    }
    simpanSisa(potong.subarray(mulai, banyak));
  }
  closeSync(fd);
  return panjang;
}

function tulis(fd: number, isi: unknown): number {
  const bita = Buffer.from(`${JSON.stringify(isi)}\n`);
  for (let mulai = 0; mulai < bita.length; ) mulai += writeSync(fd, bita, mulai);
  return bita.length;
}

/**
 * A file of JSON lines that only grows, so that a crash can cost no more than the entry being written. `terima` gets the
 * entries that it has, without those in the first `lewati` bytes.
 */
export function bukaCatatan<T>(
  berkas: string,
  terima: (isi: T) => void,
  lewati = 0,
  urai?: (baris: Buffer) => T,
): Catatan<T> {
  mkdirSync(dirname(berkas), { recursive: true, mode: 0o700 });
  let fd = openSync(berkas, 'a', 0o600);
  /** Where the last whole entry ends. */
  let panjang = bacaCatatan(berkas, terima, lewati, undefined, urai);
  // What follows it was cut off in mid-write and had not been answered as saved.
  if (fstatSync(fd).size > panjang) truncateSync(berkas, panjang);
  let menunggu: (() => void)[] = [];
  let menyimpan = false;

  function tambah(isi: T) {
    try {
      panjang += tulis(fd, isi);
    } catch (galat) {
      // The half line that a full disk leaves would make the next entry unreadable too.
      truncateSync(berkas, panjang);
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
    let panjangBaru = 0;
    try {
      for (const satu of isi) panjangBaru += tulis(baru, satu);
      fsyncSync(baru);
    } catch (galat) {
      // Half a copy would take the last room of a full disk.
      rmSync(sementara);
      throw galat;
    } finally {
      closeSync(baru);
    }
    // Windows replaces no file that is open.
    closeSync(fd);
    try {
      renameSync(sementara, berkas);
      panjang = panjangBaru;
    } finally {
      fd = openSync(berkas, 'a', 0o600);
    }
  }

  return {
    tambah,
    amankan: () =>
      new Promise((lanjut) => {
        menunggu.push(lanjut);
        simpanBerikut();
      }),
    ganti,
    get panjang() {
      return panjang;
    },
    tutup: () => closeSync(fd),
  };
}
