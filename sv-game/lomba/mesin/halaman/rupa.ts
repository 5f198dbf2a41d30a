import type { AturanLomba, IdHudLomba } from '../../../shared/lomba';
import type { PerTim } from '../inti';
import type { Titik } from '../pentas';

/** A round touch button; centre and radius in stage units. */
export interface TombolSentuh extends Titik {
  r: number;
  /** Its class, after the prefix. */
  nama: string;
  teks: string;
  jenis: 'tekan' | 'sorak';
  /** Only an outline, since the canvas shows beneath it what to press. */
  bening?: boolean;
}

/** What a game says of the page elements over its canvas. */
export interface RupaHalaman {
  /** Every element has the style sheet's class, "lomba-cara", and the same under this prefix for the game's own rules. */
  awalan: string;
  /** The join words, until the settings bring others. */
  kata: PerTim<string>;
  tombol: readonly TombolSentuh[];
  /** The HUD element with which the buttons move; without it they keep their place. */
  tombolIkut?: IdHudLomba;
  kredit: { judul: string; baris: readonly string[] };
  muat: { judul: string; subjudul: string; tips(aturan: AturanLomba): readonly string[] };
  /** The join toast's plates, and the loading screen from top to bottom. */
  warna: { gabung: PerTim<string>; muat: readonly [string, string, string] };
}

export const kelasLomba = ({ awalan }: Pick<RupaHalaman, 'awalan'>, nama: string): string =>
  `lomba-${nama} ${awalan}-${nama}`;
