import { join } from 'node:path';
import { aman } from './aman';
import { bukaCatatan } from './catatan';

/** Everything that the service keeps: JSON values under keys such as "akun/<id>". */
export interface Gudang {
  ambil<T>(kunci: string): T | undefined;
  /** The value is kept when the call returns; the promise resolves when it also survives a power cut. */
  simpan(kunci: string, nilai: unknown): Promise<void>;
  /**
   * As `simpan`, but a full disk keeps nothing from taking effect: the value is written with the first one that finds room
   * again. The result says whether it has been.
   */
  ingat(kunci: string, nilai: unknown): Promise<boolean>;
  /** On a full disk too. */
  hapus(kunci: string): void;
  /** Removes every value below the prefix that the test accepts. */
  hapusBila<T>(awalan: string, uji: (nilai: T) => boolean): void;
  /** The values whose keys begin with the prefix, in the order in which they were first stored. */
  daftar<T>(awalan: string): T[];
  /** Drops old values from the file. That also happens by itself whenever they are most of it. */
  rapatkan(): void;
  tutup(): void;
}

export type Entri = [kunci: string, nilai?: unknown];

/** The file is made shorter once it is so large, and so many times as large as it was when it held no old value. */
const RAPATKAN = { bita: 1024 * 1024, kali: 8 };
/** So often a full disk is tried again. */
const COBA_LAGI_MS = 10_000;

/** `urai` reads a line of the file in place of `JSON.parse`. */
export function bukaGudang(folder: string, urai?: (baris: Buffer) => Entri): Gudang {
  const isi = new Map<string, unknown>();
  /** Keys whose last change the file lacks, as the disk was full. */
  const tertunda = new Set<string>();
  function terima(entri: Entri) {
    if (!Array.isArray(entri) || typeof entri[0] !== 'string') throw new Error('no entry');
    pasang(entri);
  }
  const catatan = bukaCatatan(join(folder, 'gudang.jsonl'), terima, 0, urai);
  let panjangRapat = catatan.panjang;

  function pasang([kunci, nilai]: Entri) {
    if (nilai === undefined || nilai === null) isi.delete(kunci);
    else isi.set(kunci, nilai);
  }

  const susulkan = aman(() => {
    for (const kunci of tertunda) {
      catatan.tambah([kunci, isi.get(kunci)]);
      tertunda.delete(kunci);
    }
  });

  // Nothing else may be saved before the service is killed.
  const detak = setInterval(susulkan, COBA_LAGI_MS).unref();

  function tulis(entri: Entri) {
    susulkan();
    // What could not be written must not be read back either.
    catatan.tambah(entri);
    pasang(entri);
    if (catatan.panjang > Math.max(RAPATKAN.bita, RAPATKAN.kali * panjangRapat)) rapatkan();
  }

  /** Without room for the short file, the long one goes on. */
  function rapatkan() {
    aman(catatan.ganti)(isi);
    panjangRapat = catatan.panjang;
  }

  async function ingat(kunci: string, nilai?: unknown) {
    try {
      tulis([kunci, nilai]);
    } catch (galat) {
      console.error(galat);
      pasang([kunci, nilai]);
      tertunda.add(kunci);
      return false;
    }
    await catatan.amankan();
    return true;
  }

  function hapus(kunci: string) {
    if (isi.has(kunci)) ingat(kunci);
  }

  return {
    ambil: <T>(kunci: string) => isi.get(kunci) as T | undefined,
    simpan(kunci, nilai) {
      tulis([kunci, nilai]);
      return catatan.amankan();
    },
    ingat,
    hapus,
    hapusBila<T>(awalan: string, uji: (nilai: T) => boolean) {
      for (const [kunci, nilai] of [...isi]) if (kunci.startsWith(awalan) && uji(nilai as T)) hapus(kunci);
    },
    daftar: <T>(awalan: string) =>
      [...isi].filter(([kunci]) => kunci.startsWith(awalan)).map(([, nilai]) => nilai as T),
    rapatkan,
    tutup() {
      clearInterval(detak);
      susulkan();
      catatan.tutup();
    },
  };
}
