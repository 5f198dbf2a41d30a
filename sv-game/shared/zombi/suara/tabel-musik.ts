/*
 * Holds the music as data, built once when the module loads. Bars are written as short strings,
 * which are parsed into MIDI numbers and lengths and then placed on a chord by a running position.
 * Melodies count in eighths, but drum hits count in sixteenths, so a player must convert between
 * the two.
 */
import type { PukulanZb } from './alat-musik';

/**
 * Semitones above C. G4 becomes 12 * (4 + 1) + 7 = 67. A letter that is not listed here would give
 * NaN.
 */
const SETENGAH_NADA: Readonly<Record<string, number>> = { C: 0, D: 2, E: 4, G: 7, A: 9, B: 11 };

/** The MIDI number of a name such as "G4". */
export const not = (nama: string): number => 12 * (Number(nama[1]) + 1) + SETENGAH_NADA[nama[0]];

export const deretNot = (nama: string): number[] => nama.split(' ').map(not);

/** Reads a bar such as "G4:2 A4 -" into MIDI numbers and lengths in eighths; a rest is MIDI 0. */
const uraiNadaZb = (birama: string): [midi: number, lama: number][] =>
  birama.split(' ').map((kata) => {
    // A word without a colon lasts one eighth: "A4" gives 1, "G4:2" gives 2.
    const [nama, lama = 1] = kata.split(':');
    return [nama === '-' ? 0 : not(nama), Number(lama)];
  });

interface Akor {
  akor: readonly number[];
  bas: number;
}

interface Birama extends Akor {
  /** By the eighth at which it starts. */
  melodi: ReadonlyMap<number, { midi: number; lama: number }>;
}

/**
 * The lengths in `teks` must add up to 8 eighths to fill a bar; nothing here checks that.
 */
function birama(akor: Akor, teks: string): Birama {
  const melodi = new Map<number, { midi: number; lama: number }>();
  let letak = 0;
  for (const [midi, lama] of uraiNadaZb(teks)) {
    // A rest is left out of the map but still moves `letak`, so later notes keep their place.
    // 'G4:2 A4 B4 D5:2 B4:2' starts notes at 0, 2, 3, 4 and 6.
    if (midi > 0) melodi.set(letak, { midi, lama });
    letak += lama;
  }
  return { ...akor, melodi };
}

/**
 * These four chords stay between MIDI 55 and 66, so a change of chord moves the upper notes by
 * only a few semitones.
 */
const G = { akor: [55, 59, 62], bas: 43 };
const C = { akor: [55, 60, 64], bas: 48 };
const EM = { akor: [55, 59, 64], bas: 40 };
const D = { akor: [57, 62, 66], bas: 38 };
const PESTA_C = { akor: [60, 64, 67], bas: 48 };
const PESTA_G = { akor: [59, 62, 67], bas: 43 };

/**
 * The song below repeats these three bars as the same objects, so an edit here is heard at each
 * place they stand.
 */
const TANYA = birama(G, 'G4:2 A4 B4 D5:2 B4:2');
const JAWAB = birama(C, 'E5:2 D5 E5 G5:3 E5');
const TURUN = birama(D, 'D5:2 E5 D5 B4:2 A4:2');

export type LapisZb = 0 | 1 | 2;

/** The sixteenths of a bar at which each drum is hit. */
const KENDANG: Record<LapisZb, Record<PukulanZb, readonly number[]>> = {
  0: { dhung: [0, 10], tak: [6, 12], ket: [] },
  1: { dhung: [0, 8, 10], tak: [4, 6, 12], ket: [3, 11, 14] },
  2: { dhung: [0, 8, 9], tak: [4, 6, 12, 14], ket: [2, 3, 7, 10, 11, 13, 15] },
};

export const TABEL_MUSIK_ZB = {
  lagu: [
    TANYA,
    JAWAB,
    birama(EM, 'D5:2 B4 A4 G4:2 A4 B4'),
    birama(D, 'A4:2 B4 A4 D5 D5 A5:2'),
    TANYA,
    JAWAB,
    TURUN,
    birama(G, 'G4:2 B4 D5 G5:4'),
    birama(EM, 'B4 D5 E5:2 E5 D5 E5:2'),
    birama(C, 'G5:2 E5:2 D5:2 E5:2'),
    birama(G, 'D5 B4 D5:2 B4 A4 G4:2'),
    birama(D, 'A4:2 B4:2 D5:2 E5 D5'),
    TANYA,
    JAWAB,
    TURUN,
    birama(G, 'G4 A4 B4 D5 G5:3 -'),
  ],
  frase: [
    birama(PESTA_C, 'C5 E5 G5 E5 A5:2 G5:2'),
    birama(PESTA_G, 'G5 E5 D5 E5 G5:3 D5'),
    birama({ akor: [57, 60, 64], bas: 45 }, 'E5 A5 G5 E5 C5:2 D5:2'),
    birama(PESTA_G, 'E5:2 D5 C5 D5:4'),
    birama(PESTA_C, 'C5 E5 G5 E5 C6:2 A5:2'),
    birama({ akor: [57, 60, 65], bas: 41 }, 'A5 G5 E5 G5 A5:3 G5'),
    birama(PESTA_G, 'G5 E5 D5 E5 G5 D5 E5 D5'),
    birama(PESTA_C, 'C5:2 E5 G5 C6:3 -'),
  ],
  kendang: KENDANG,
  kerasKendang: [
    ['dhung', 0.26],
    ['tak', 0.15],
    ['ket', 0.08],
  ],
  /** Tim Lapar's scale climbs, Tim Kebun's falls. */
  tangga: { lapar: deretNot('G5 B5 D6 E6 G6'), kebun: deretNot('D6 B5 A5 G5 E5') },
  percik: [91, 93, 95, 98, 100, 103],
} as const;
