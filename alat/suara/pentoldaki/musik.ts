// A street band in G. The seller has clarinet and accordion and taps his bowl; the cats sneak in E minor.
import { kentongan, keramik } from '../bahan/benda';
import { iring, lagu, laluTutup } from '../lagu';

/**
 * Five bars of eight steps, shared by TANYA and JAWAB. Each adds three bars of its own to make
 * eight, one for each chord in its `akor`, so a bar added here needs a chord in both.
 */
const AWAL =
  'D5 D5 B4 D5 G5 - D5 . | E5 E5 C5 E5 G5 - E5 . | D5 - B4 G4 B4 D5 E5 D5 | A4 - - - . F#4 G4 A4 | B4 B4 G4 B4 D5 - G5 .';
/**
 * Stops on D5 over the dominant chord D, which leaves the tune hanging; JAWAB goes through C and D
 * to close it on G4.
 */
const TANYA = {
  akor: 'G C G D G C Am D',
  melodi: `${AWAL} | G5 - E5 C5 E5 - G5 E5 | C5 - E5 - A5 G5 E5 C5 | D5 - - - . . . .`,
};
const JAWAB = {
  akor: 'G C G D G C D G',
  melodi: `${AWAL} | A5 G5 E5 C5 E5 - G5 - | F#5 - D5 - A4 C5 B4 A4 | G4 - - - . . . .`,
};
/**
 * The comma puts two notes in one step, so Bb4,B4 slips into B from a semitone below. D# is the
 * third of the B chord and pulls towards E.
 */
const KUCING = {
  akor: 'Em Em Am Em Am Em B D',
  melodi: `E4 . G4 . B4 . Bb4,B4 . | G4 . E4 . . . D#4 E4 | A4 . C5 . E5 . D#5,E5 . | B4 - G4 . . . . . |
    C5 . B4 . A4 . C5 E5 | B4 . A4 . G4 . E4 G4 | F#4 . B4 . D#5 - B4 . | A4 . F#4 . D4 E4 F#4 A4`,
};
/**
 * The last chord, D, leads into the G that opens JAWAB, which follows the first `puncak`.
 */
const PUNCAK = {
  akor: 'C D G Em C D G D',
  melodi: `E5 - - - G5 - E5 G5 | F#5 - - - A5 - F#5 D5 | G5 - F#5 G5 B5 - A5 G5 | E5 - - - B4 - . . |
    C5 - E5 - G5 - A5 G5 | F#5 - A5 - D5 - E5 F#5 | G5 - D5 - B4 - D5 - | A4 - - - . . . .`,
};

/**
 * `pangkal` names the pitch that `bunyi` is built at: D7 is about 2349 Hz, and D5 below is about
 * 587. Change the two together.
 */
const MANGKOK = { bunyi: keramik(2349, 0.35), pangkal: 'D7' };
const KENTONGAN = { bunyi: kentongan(587), pangkal: 'D5' };
/**
 * Sixteen steps, twice as many as a melody bar is written in; the closing pattern in `irama` has
 * sixteen too.
 */
const KOPLO = 'tak . tak? dang dut . tung . tak tak? . dang dut . dang dut';

/**
 * The backing that follows the chords it is given. Only `bas` and `gitar` depend on `akor`; the
 * bowl waits for the fourth bar of its pattern.
 */
const irama = (akor: string) => ({
  bas: iring(akor, 'E2', '1 . . 5 8 . 5 . | 1 . . 5 1 . 3 5'),
  gitar: iring(akor, 'G3', '. X . X . X . X?,X?'),
  kendang: laluTutup(3, KOPLO, 'tak . tak? dang dut . tung . tak tung tak tung dang dut dut .'),
  dram: 'dum hat? tepi hat? dum hat? tepi hat?',
  mangkok: '. | . | . | . . . . D7 D7?,D7 D7 .',
});

/**
 * Keys after the spread win, so of `irama` only the bass is left: guitar and bowl are silenced
 * with '.', and both drum parts are replaced by sparser ones.
 */
const kucing = {
  ...irama(KUCING.akor),
  gitar: '.',
  mangkok: '.',
  petik: iring(KUCING.akor, 'E3', '1 . X . 5 . X .'),
  kendang: 'dut . . tak . . dang .',
  dram: 'dum . hat? . . . hat? hat?',
  kentongan: '. | . . . . D5 A4 . . | . | . . . . D5 D5 A4 .',
};

const puncak = { ...irama(PUNCAK.akor), dram: 'dum rebana? tepuk rebana? dum dum? tepuk rebana?' };

/**
 * Every part named in a section has its player in `pemain`. All six sections are eight bars long,
 * and JAWAB and PUNCAK each come twice with the lead handed to another instrument.
 */
export const MUSIK = lagu({
  bpm: 120,
  pemain: {
    klarinet: { alat: 'klarinet', db: -1, pan: 0.15, tahan: 0.8 },
    akordeon: { alat: 'akordeon', db: -3, pan: -0.2, tahan: 0.85 },
    xilofon: { alat: 'xilofon', db: -3, pan: 0.3 },
    fagot: { alat: 'fagot', db: -1, pan: -0.15, tahan: 0.7, geser: -12 },
    petik: { alat: 'petik', db: -6, pan: 0.4 },
    gitar: { alat: 'gitar', db: -7, pan: -0.5, tahan: 0.5 },
    bas: { alat: 'basListrik', db: -3, tahan: 1.4 },
    kendang: { alat: 'perkusi', db: -4, pan: 0.25 },
    dram: { alat: 'perkusi', db: -6 },
    mangkok: { ...MANGKOK, db: -13, pan: 0.6 },
    kentongan: { ...KENTONGAN, db: -8, pan: -0.6 },
  },
  bagian: [
    { ...irama(TANYA.akor), klarinet: TANYA.melodi },
    { ...irama(JAWAB.akor), akordeon: JAWAB.melodi, xilofon: iring(JAWAB.akor, 'G4', '. | . . . . . 5? 8? 5?') },
    { ...kucing, fagot: KUCING.melodi },
    { ...puncak, klarinet: PUNCAK.melodi, akordeon: iring(PUNCAK.akor, 'G3', 'X? - - . X? - . .') },
    { ...irama(JAWAB.akor), xilofon: JAWAB.melodi, fagot: iring(JAWAB.akor, 'G3', '1? - - - 3? - 5? -') },
    { ...puncak, akordeon: PUNCAK.melodi, petik: iring(PUNCAK.akor, 'G3', '1 5 8 5 10 8 5 8') },
  ],
});

/**
 * Four bars, half the length of a section in MUSIK. The closing B, with its D#, pulls back to the
 * Em that starts the next round.
 */
const KEJAR = 'Em Em C B';
/**
 * Bass and `kentongan` both group the eight steps as 3 + 3 + 2, which gives the chase its push.
 */
const kejar = {
  bas: iring(KEJAR, 'E2', '1 1 8 1 1 8 1 5'),
  akordeon: iring(KEJAR, 'G3', '. X . X . X X .'),
  kendang: laluTutup(
    3,
    'tak tak? dang tak dut tak? tung tak tak tak? dang tak dut dut dang dut',
    'tak tak tung tung tak tak dang dang tak tak dut dut dut dut dut .',
  ),
  dram: 'dum hat snar? hat dum dum snar? hat',
  kentongan: 'D5 D5 . D5 D5 . D5 . | .',
};

/** The cats' theme as a chase. */
export const MUSIK_TEGANG = lagu({
  bpm: 120,
  keras: 1,
  pemain: {
    xilofon: { alat: 'xilofon', db: -2, pan: 0.3 },
    trompet: { alat: 'trompet', db: -2, pan: -0.15, tahan: 0.75 },
    akordeon: { alat: 'akordeon', db: -7, pan: -0.45, tahan: 0.55 },
    bas: { alat: 'basListrik', db: -2, tahan: 0.7 },
    kendang: { alat: 'perkusi', db: -3, pan: 0.25 },
    dram: { alat: 'perkusi', db: -4 },
    kentongan: { ...KENTONGAN, db: -8, pan: -0.6 },
  },
  bagian: [
    {
      ...kejar,
      xilofon:
        'E5,E5 G5 B5 G5 Bb5,B5 G5 E5 G5 | E5,E5 G5 B5 G5 Bb5,B5 G5 D#5 E5 | C5,C5 E5 G5 E5 F#5,G5 E5 C5 E5 | B4,B4 D#5 F#5 B5 A5,G5 F#5,E5 D#5 B4',
    },
    {
      ...kejar,
      trompet: 'E4 . G4 . B4 - Bb4 B4 | E5 - B4 . G4 . B4 . | C5 - E5 - G5 - F#5 E5 | D#5 - F#5 - B4 - . .',
      xilofon: iring(KEJAR, 'B4', '8? 5? 8? 5? 8? 5? 8? 5?'),
    },
  ],
});
