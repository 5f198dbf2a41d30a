import { join } from 'node:path';
import { aman } from './aman';
import { bukaCatatan } from './catatan';

/** Everything that the service keeps: JSON values under keys such as "akun/<id>". */
export interface Gudang {
  ambil<T>(kunci: string): T | undefined;
  /** The value is kept when the call returns; the promise resolves when it also survives a power cut. */
  simpan(kunci: string, nilai: unknown): Promise<void>;
  /** As `simpan`, but on a full disk the value is kept all the same, for as long as this process runs. */
  ingat(kunci: string, nilai: unknown): void;
  hapus(kunci: string): void;
  /** Removes every value below the prefix that the test accepts. */
  hapusBila<T>(awalan: string, uji: (nilai: T) => boolean): void;
  /** The values whose keys begin with the prefix, in the order in which they were first stored. */
  daftar<T>(awalan: string): T[];
  tutup(): void;
}

type Entri = [kunci: string, nilai?: unknown];

export function bukaGudang(folder: string): Gudang {
  const isi = new Map<string, unknown>();
  let baris = 0;
  const catatan = bukaCatatan<Entri>(join(folder, 'gudang.jsonl'), (entri) => {
    pasang(entri);
    baris++;
  });

  function pasang([kunci, nilai]: Entri) {
    if (nilai === undefined || nilai === null) isi.delete(kunci);
    else isi.set(kunci, nilai);
  }

  function tulis(entri: Entri) {
    // What could not be written must not be read back either.
    catatan.tambah(entri);
    pasang(entri);
    // Old versions of values are dropped once they clearly outweigh the living ones.
    if (++baris > 5000 && baris > isi.size * 8) rapatkan();
  }

  /** Without room for the short file, the long one goes on. */
  function rapatkan() {
    aman(catatan.ganti)(isi);
    baris = isi.size;
  }

  if (baris > isi.size) rapatkan();

  function hapus(kunci: string) {
    if (isi.has(kunci)) tulis([kunci]);
  }

  return {
    ambil: <T>(kunci: string) => isi.get(kunci) as T | undefined,
    simpan(kunci, nilai) {
      tulis([kunci, nilai]);
      return catatan.amankan();
    },
    ingat(kunci, nilai) {
      aman(tulis)([kunci, nilai]);
      pasang([kunci, nilai]);
    },
    hapus,
    hapusBila<T>(awalan: string, uji: (nilai: T) => boolean) {
      for (const [kunci, nilai] of [...isi]) if (kunci.startsWith(awalan) && uji(nilai as T)) hapus(kunci);
    },
    daftar: <T>(awalan: string) =>
      [...isi].filter(([kunci]) => kunci.startsWith(awalan)).map(([, nilai]) => nilai as T),
    tutup: catatan.tutup,
  };
}
