// Musical signals that the games share, each game in the key of its own tune: `geser` is semitones above C.
import type { Alat } from '../alat-musik';
import { frasa, gabung, LAPANG, type Lapis, MEGAH, pada, type Resep, resep } from '../lapis';
import { ancang, wus } from './alam';
import { debum, ledakan } from './benda';
import { sorak } from './makhluk';

/**
 * `luruh` sets only the decay; the stroke's slot stays one long, so a longer ring never shifts it
 * in time.
 */
export const simbal = (luruh: number): Lapis => frasa('perkusi', 1, 'simbal', { luruh });

/**
 * Both lines split 0.36 into six steps of 0.06, so a change to one length or step count must be
 * made in the other too. The celesta sounds on every other step: C6 at 0, G6 at 0.12 and C7 at
 * 0.24, just ahead of the glockenspiel's C7 at 0.30.
 */
export const kilau = (geser: number): Lapis =>
  gabung([
    frasa('glockenspiel', 0.36, 'G5? C6 E6 G6 E6? C7', { geser, luruh: 1.3 }),
    frasa('celesta', 0.36, 'C6 . G6 . C7 .', { geser, db: -5, luruh: 1.3 }),
  ]);

/** Three steps up and a bell: one more of the same gift. */
export const beruntun = (alat: Alat, geser: number): Lapis =>
  gabung(
    [
      frasa(alat, 0.32, 'C5 E5 G5 C6!', { geser, tahan: 3 }),
      frasa('glockenspiel', 0.4, 'C6+G6', { geser, t: 0.24, db: -6 }),
    ],
    { luruh: 2 },
  );

/** A line on trumpets over the band's chords, its bass and its drums, all of the same bars. */
export function fanfar(birama: number, geser: number, [melodi, akor, bas, tabuh]: readonly string[]): Lapis {
  // The four strings are taken by position: melody, chords, bass, drums. All get the same
  // `birama`, the length of one bar, so they stay together only if their bars match. The
  // glockenspiel doubles the melody an octave up. The drums get no `geser`, since their notation
  // names instruments, not pitches.
  return gabung([
    frasa('trompet', birama, melodi, { geser, tahan: 0.85 }),
    frasa('glockenspiel', birama, melodi, { geser: geser + 12, db: -12 }),
    frasa('tiup', birama, akor, { geser, db: -3, tahan: 0.85 }),
    frasa('tuba', birama, bas, { geser, db: -7, tahan: 0.8 }),
    frasa('perkusi', birama, tabuh, { db: -4 }),
  ]);
}

/**
 * Two bars of 1.32, six steps of 0.22 each: the top C6 lands at 1.32 + 0.22 = 1.54. The envelope
 * lies over the whole band, holds until 2.3 and has sunk to 0.1 by 2.95. A new `birama` needs new
 * envelope times.
 */
export const menang = (geser: number): Resep =>
  resep(
    [
      {
        ...fanfar(1.32, geser, [
          'G4,G4 C5 E5 G5! - E5 | G5 C6! - - - -',
          '. E4+G4 . E4+G4+C5 - . | D4+G4+B4 E4+G4+C5! - - - -',
          '. C3 . G2 . . | G2 C3 - - - -',
          'snar?,snar? dum+snar snar? dum+snar . snar?,snar? | dum+snar dum+simbal! . . . .',
        ]),
        selubung: [
          [2.3, 1],
          [2.95, 0.1],
        ],
      },
    ],
    LAPANG,
  );

/**
 * Three bars of 1, with the last chord at 2. The band fades from 3 to 3.6; the crowd is a layer of
 * its own, outside that envelope, and ends at the same moment: 1.5 + 2.1 = 3.6.
 */
export const juara = (geser: number): Resep =>
  resep(
    [
      {
        ...fanfar(1, geser, [
          'C5! - C5,C5 G4 C5 E5 | F5 - F5 G5 - G5 | C6! - - - - -',
          'E4+G4 - . . E4+G4 . | F4+A4+C5 - . G4+B4+D5 - . | E4+G4+C5+E5! - - - - -',
          'C3 - . G2 - . | F2 - . G2 - . | C3 - - - - -',
          'dum+simbal . snar?,snar? snar snar? snar | dum . snar dum snar?,snar? snar,snar | dum+simbal! . . . . .',
        ]),
        selubung: [
          [3, 1],
          [3.6, 0.1],
        ],
      },
      pada(1.5, -7, sorak(2.1)),
    ],
    LAPANG,
  );

/** The sad trombone: three steps down and a long wobble. */
export const kalah = (geser: number): Resep =>
  resep(
    [
      frasa('trombon', 1.6, 'G3 F#3 F3 E3 - -', {
        geser,
        tahan: 0.88,
        laju: [
          [1.15, 1],
          [1.8, 0.93],
        ],
      }),
      frasa('trompetRedam', 1.6, 'G4 F#4 F4 E4 - -', {
        geser,
        tahan: 0.88,
        db: -4,
        laju: [
          [1.15, 1],
          [1.8, 0.93],
        ],
        getar: [
          [
            [0.8, 3.75],
            [0.9, 7],
          ],
          0.55,
        ],
      }),
      frasa('timpani', 1, 'E2', { geser: geser + 12, t: 0.8, db: -8, luruh: 1.6 }),
    ],
    { ...LAPANG, keras: -1 },
  );

/** A harp sweeps up to a shining chord. */
export const piala = (geser: number): Resep =>
  resep(
    [
      frasa('harpa', 0.55, 'C4 E4 G4 A4 C5 D5 E5 G5 A5 C6', { geser, tahan: 5, db: -2 }),
      frasa('gesek', 1.3, 'C4+G4+E5', { geser, t: 0.4, db: -5 }),
      frasa('lonceng', 1, 'C5', { geser, t: 0.55, db: -3, luruh: 3 }),
      pada(0.55, -2, kilau(geser)),
      pada(1.15, -9, kilau(geser)),
    ],
    MEGAH,
  );

/** The entrance of a gift's card, from a flick at tier 2 to an orchestra's blow at tier 5. */
export function kartu(tingkat: 2 | 3 | 4 | 5, alat: Alat, geser: number): Resep {
  // The notes share `lama` equally, from `t` on. Tier 5 doesn't call this, so `alat` makes no
  // difference there.
  const petikan = (lama: number, notasi: string, t: number) =>
    frasa(alat, lama, notasi, { geser, t, tahan: 2, luruh: 1.7 });
  switch (tingkat) {
    case 2:
      return resep([pada(0, -7, wus(0.4, [600, 2200, 1300])), petikan(0.22, 'G4 C5!', 0.1)], LAPANG);
    // Four notes in 0.36 are 0.09 apart, so the last falls at 0.1 + 3 × 0.09 = 0.37, where trumpet
    // and bell join it.
    case 3:
      return resep(
        [
          pada(0, -6, wus(0.5, [450, 2900, 1500], 0.25)),
          pada(0.1, -4, debum(200, 0.2)),
          petikan(0.36, 'C5 E5 G5 C6!', 0.1),
          frasa('trompet', 0.24, 'E5+G5', { geser, t: 0.37, db: -3 }),
          frasa('glockenspiel', 0.3, 'C6', { geser, t: 0.37, db: -6, luruh: 1.2 }),
        ],
        LAPANG,
      );
    // The rush lasts 0.24 and the thud follows at once. Six steps of 0.125 put the second chord at
    // 0.24 + 0.25 = 0.49, together with the cymbal and the run. The run's own `t` is 0 because
    // `pada` already places it.
    case 4:
      return resep(
        [
          pada(0, -4, ancang(0.24)),
          pada(0.24, -2, debum(140, 0.5)),
          frasa('tiup', 0.75, 'G4+C5+E5! . C5+E5+G5 - - -', { geser, t: 0.24 }),
          pada(0.49, -7, simbal(2)),
          pada(0.49, -6, petikan(0.4, 'C5 E5 G5 C6 E6', 0)),
        ],
        { ...LAPANG, keras: 1 },
      );
    // The blast and the orchestra's hit come as the rush ends, at 0.3. Nine steps in 1.05 bring
    // the held fourth chord at 0.42 + 0.35 = 0.77, on the cymbal.
    case 5:
      return resep(
        [
          pada(0, -3, ancang(0.3, 200, 4000)),
          pada(0.3, -1, ledakan(1.4)),
          frasa('hentakOrkes', 0.3, 'C4+C5', { geser, t: 0.3, db: -1 }),
          frasa('tiup', 1.05, 'E4+G4+C5! G4+C5+E5! C5+E5+G5! C4+E5+G5+C6 - - - - -', { geser, t: 0.42 }),
          pada(0.77, -6, simbal(2.2)),
          pada(0.8, -7, kilau(geser)),
        ],
        { ...LAPANG, keras: 2 },
      );
  }
}
