import type { GagalAudio } from '../audio';
import type { Kualitas } from './kualitas';

/** One more file of a load is done, well or not. Files weigh by their bytes. */
export interface ProgresAset {
  selesai: number;
  total: number;
  byte: number;
  byteTotal: number;
  rasio: number;
  berkas: string;
  ok: boolean;
}

export interface LaporanAset {
  /** How many of the sprites asked for are there now, and the ids of those that are not. */
  ok: number;
  gagal: string[];
  gagalAudio: string[];
  ms: number;
  byte: number;
  memoriGambar: number;
  kualitas: Kualitas;
  versi: string;
}

export interface GagalLembar {
  /** Null when more than one sprite was wanted of the sheet. */
  id: string | null;
  ids: string[];
  berkas: string;
  alasan: string;
}

interface KabarAset {
  progres: ProgresAset;
  gagal: GagalLembar | GagalAudio;
  selesai: LaporanAset;
}

type Pendengar<Nama extends keyof KabarAset> = (isi: KabarAset[Nama]) => void;

/** The events of a loader. A listener that throws stops neither the others nor the load. */
export function buatKabarAset() {
  const pendengar: { [Nama in keyof KabarAset]: Set<Pendengar<Nama>> } = {
    progres: new Set(),
    gagal: new Set(),
    selesai: new Set(),
  };

  /** Returns what takes the listener off again. */
  function dengar<Nama extends keyof KabarAset>(nama: Nama, fungsi: Pendengar<Nama>): () => void {
    pendengar[nama].add(fungsi);
    return () => pendengar[nama].delete(fungsi);
  }

  function umumkan<Nama extends keyof KabarAset>(nama: Nama, isi: KabarAset[Nama]) {
    for (const fungsi of pendengar[nama]) {
      try {
        fungsi(isi);
      } catch (galat) {
        console.error('[aset] pendengar', nama, galat);
      }
    }
  }

  return { dengar, umumkan };
}
