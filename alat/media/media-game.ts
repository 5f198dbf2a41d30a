import type { PanggungKartu } from './panggung';
import type { Kunjungan } from './sesi';

/** A photo that the control app shows. They are kept in git, so that building the pages needs no browser. */
export interface Ambilan {
  /** Its file below `media/`, without the ending. */
  dari: string;
  /** Its name in `alat/gambar/foto` and below the control app's `sv-games/`. */
  nama: string;
  ukuran: readonly [lebar: number, tinggi: number];
  /** WebP quality, where the usual one would make too large a file. */
  mutu?: number;
}

/** What a game photographs and films of itself: `MEDIA` in a file of `game` that has its name. */
export interface MediaGame {
  video: readonly Kunjungan[];
  foto: readonly Kunjungan[];
  /** The stages of the pictures in its settings. */
  kartu: readonly PanggungKartu[];
  /** Only what looks better than a drawing would, at the size at which the app shows it. */
  ambil: readonly Ambilan[];
}

export const MOMEN = [960, 540] as const;

/** Photos that keep their folder and names. */
export const ambil = (folder: string, ukuran: Ambilan['ukuran'], nama: readonly string[]): Ambilan[] =>
  nama.map((satu) => ({ ukuran, dari: `${folder}/${satu}`, nama: `${folder}/${satu}` }));
