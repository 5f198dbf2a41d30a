// A dangdut band on the road, in D. Its tune climbs a step with every line, as the car does.
import { AUDIO } from '../../../sv-game/shared/tanjakan/seni-25d';
import { kentongan } from '../bahan/benda';
import { iring, lagu, laluTutup } from '../lagu';

/** A hair under 124, so that 48 bars fill the loop. */
const BPM = (48 * 240) / ((AUDIO.tnMusik.loop?.akhir ?? 0) - (AUDIO.tnMusik.loop?.mulai ?? 0));

/**
 * Six bars that both halves of the verse open with, eight steps to a bar. The text ends without a
 * bar line, so whatever is appended must start with one and bring two more bars, to match the
 * eight chords beside it.
 */
const NAIK = `D5 . D5 E5 F#5 - A5 - | F#5 E5 D5 E5 F#5 - . . | G5 . G5 A5 B5 - D6 - | C#6 B5 A5 G5 A5 - . . |
  A5 . A5 F#5 A5 - B5 A5 | F#5 - D5 - B4 - D5 E5`;
const TANYA = { akor: 'D D G A D Bm Em A', melodi: `${NAIK} | G5 - F#5 E5 G5 - F#5 D5 | E5 - - - . A4 B4 C#5` };
/**
 * The first six chords equal those of `TANYA`, as the shared bars need. Then the two part: Em and
 * A stay open, with A4 B4 C#5 climbing to the next D, while A and D come to rest.
 */
const JAWAB = { akor: 'D D G A D Bm A D', melodi: `${NAIK} | E5 - G5 F#5 E5 D5 C#5 E5 | D5 - - - . . . .` };
const PUNCAK = {
  akor: 'G A F#m Bm G A D D',
  melodi: `B5 - - A5 B5 - D6 - | C#6 - - B5 A5 - E5 - | A5 - - F#5 A5 - C#6 - | B5 - A5 F#5 - - . . |
    G5 A5 B5 - B5 A5 G5 - | A5 B5 C#6 - E6 - C#6 - | D6 - A5 F#5 A5 - F#5 E5 | D5 - - - . . . .`,
};
const TURUN = {
  akor: 'Bm Bm G A Bm G Em A',
  melodi: `B4 . D5 . F#5 - E5 D5 | F#5 - . F#5 E5 D5 B4 . | B4 . D5 . G5 - F#5 E5 | E5 - . E5 D5 C#5 A4 . |
    B4 . D5 . F#5 - A5 F#5 | G5 - B5 - A5 G5 F#5 G5 | E5 - G5 - B5 - G5 E5 | A5 - . A4 B4 C#5 E5 C#5`,
};

const irama = (akor: string) => ({
  bas: iring(akor, 'E2', '1 . . 1 5 . 8 5 | 1 . . 1 5 . 3 5'),
  gitar: iring(akor, 'A3', '. X . X?,X? . X . X'),
  kendang: laluTutup(7, 'tak . tung tak? . tak dang dut', 'tak,tak tung,tung tak,tak dang dut,dut dang dut .'),
  dram: 'dum kocok? rebana? kocok? dum kocok? rebana? kocok?',
});
/**
 * `dram` stands after the spread, so it replaces the one from `irama`. One bar with the cymbal,
 * six of the beat and one fill make 1 + 6 + 1 = 8 bars, the length of `PUNCAK`.
 */
const ramai = (akor: string) => ({
  ...irama(akor),
  dram: `dum+simbal? hat? snar? hat? dum dum? snar? hat? | ${laluTutup(6, 'dum hat? snar? hat? dum dum? snar? hat?', 'dum . snar? . snar? snar? snar .')}`,
});

/**
 * Six sections of eight bars give the 48 that `BPM` counts on, so adding or dropping one means
 * changing that number too. In the last section saxophone and flute share a melody, and the
 * saxophone's `geser` of -12 puts it an octave below.
 */
export const MUSIK = lagu({
  bpm: BPM,
  pemain: {
    suling: { alat: 'suling', db: -1, pan: 0.15, tahan: 0.85 },
    saksofon: { alat: 'saksofon', db: -2, pan: -0.2, tahan: 0.8, geser: -12 },
    marimba: { alat: 'marimba', db: -2, pan: 0.35 },
    gitar: { alat: 'gitarListrik', db: -8, pan: -0.5, tahan: 0.5 },
    bas: { alat: 'basListrik', db: -3, tahan: 1.3 },
    kendang: { alat: 'perkusi', db: -4, pan: 0.25 },
    dram: { alat: 'perkusi', db: -6 },
  },
  bagian: [
    { ...irama(TANYA.akor), suling: TANYA.melodi },
    { ...irama(JAWAB.akor), saksofon: JAWAB.melodi, marimba: iring(JAWAB.akor, 'A4', '. | . . . . . 5? 8? 5?') },
    { ...ramai(PUNCAK.akor), suling: PUNCAK.melodi, marimba: iring(PUNCAK.akor, 'A3', '1? 5? 8? 5? 10? 8? 5? 8?') },
    { ...irama(TURUN.akor), gitar: '.', dram: 'dum . kocok? . . kocok? tepi .', marimba: TURUN.melodi },
    { ...irama(JAWAB.akor), marimba: JAWAB.melodi, suling: iring(JAWAB.akor, 'A4', '3? - - - 5? - - .') },
    { ...ramai(PUNCAK.akor), saksofon: PUNCAK.melodi, suling: PUNCAK.melodi },
  ],
});

/**
 * The bed under all three sections, four bars long. The build comes from what is laid on top: the
 * `kentongan` goes from four strokes a bar to eight in the last section, and the xylophone from
 * none to eight to eleven.
 */
const desak = {
  tomtom: laluTutup(
    3,
    'tom tim? tim? tom tim? tim? tom tim?',
    'tom,tom tim,tim tom,tom tim,tim snar,snar snar,snar snar,snar snar!',
  ),
  hat: 'hat hat? hat? hat? hat hat? hat? hat? hat hat? hat? hat? hat hat? hat? hat?',
  gesek: 'A3+E4 - - - | A3+E4 - - - | A3+A4 - - - | E4+A4 - - -',
};

/** It joins the tune on any bar, so it keeps to A, B and E, which suit every one of its chords. */
export const MUSIK_AKHIR = lagu({
  bpm: BPM,
  keras: -1,
  pemain: {
    tomtom: { alat: 'perkusi', db: -1 },
    hat: { alat: 'perkusi', db: -10, pan: -0.4 },
    gesek: { alat: 'tremolo', db: -6, pan: -0.25, tahan: 1 },
    xilofon: { alat: 'xilofon', db: -6, pan: 0.4 },
    kentongan: { bunyi: kentongan(659), pangkal: 'E5', db: -5, pan: 0.5 },
  },
  bagian: [
    { ...desak, kentongan: 'E5 A4 E5 A4' },
    { ...desak, kentongan: 'E5 A4 E5 A4', xilofon: 'A5 E5 A5 B5 A5 E5 B5 E5' },
    { ...desak, kentongan: 'E5 E5 A4 E5 E5 A4 E5 A4', xilofon: 'A5,A5 E6 B5,B5 E6 A5,A5 E6 B5 A5' },
  ],
});
