// The village band at the sack race, in A: marimba and flute over ukulele, bass and kendang.
import { AUDIO_KUALIBELANGA } from '../../../sv-game/shared/kualibelanga/audio';
import { iring, lagu, laluTutup } from '../lagu';

/**
 * Six bars of eight steps that question and answer share; each adds two bars to make eight. It has
 * no bar line at its end because `TANYA` and `JAWAB` put one in.
 */
const AWAL = `E5 . C#5 E5 F#5 E5 C#5 . | A4 B4 C#5 - E5 - . . | F#5 . D5 F#5 A5 F#5 D5 . | E5 C#5 B4 C#5 A4 - . . |
  C#5 . A4 C#5 F#5 - E5 C#5 | D5 . F#5 A5 - F#5 E5 D5`;
/**
 * Stops on E and so stays open: B4, then C#5 and D5 within one step, climb to the E5 that opens
 * the answer.
 */
const TANYA = { akor: 'A A D A F#m D E E', melodi: `${AWAL} | B4 - E5 - G#5 F#5 E5 D5 | B4 - - - . . B4 C#5,D5` };
/**
 * Differs from `TANYA` in its last chord, A instead of E, which brings the phrase home.
 */
const JAWAB = { akor: 'A A D A F#m D E A', melodi: `${AWAL} | E5 - G#4 B4 D5 C#5 B4 G#4 | A4 - - - . . . .` };
/**
 * The closing E pulls back to A, the first chord both of the part that follows and of the loop's
 * restart.
 */
const REFREIN = {
  akor: 'D E C#m F#m Bm E A E',
  melodi: `A5 - - F#5 A5 - B5 A5 | G#5 - - E5 B4 - - . | G#5 - - E5 G#5 - A5 G#5 | F#5 - - C#5 A4 - - . |
    D5 - F#5 - B5 - A5 F#5 | G#5 - E5 - B4 C#5 D5 - | C#5 - E5 - A5 - - - | G#5 - F#5 - E5 - . .`,
};
/**
 * One chord for each bar of a call and response: the trumpet plays in the odd bars, the marimba
 * replies in the even ones.
 */
const SAHUT = 'F#m D A E F#m D E E';

/**
 * Four bars, so a part of eight plays it twice, with the fill in bars 4 and 8.
 */
const KENDANG = laluTutup(
  3,
  'dut . tak tak? . tung dang . dut . tak . dang dut tak tak?',
  'dut . tak tak? . tung dang . tak tak tung tung dang dang dut dut',
);

/**
 * `iring` gives a bar per chord, so `akor` sets the length and the one-bar drum lines repeat under
 * it. The bass alternates its two patterns bar by bar. On the ukulele the fifth of A folds down
 * from E5 to E4, so X becomes A4, C#5 and E4.
 */
const irama = (akor: string) => ({
  bas: iring(akor, 'E2', '1 - . 1 5 - . 5 | 1 - . 5 8 . 5 3'),
  ukulele: iring(akor, 'E4', '. X . X?,X? . X . X'),
  kendang: KENDANG,
  dram: 'dum . tepi . dum . tepi dum?',
  kocok: 'kocok kocok? kocok! kocok? kocok kocok? kocok! kocok?',
});

/**
 * The spread has to come first: its bass, ukulele and kendang stay, while `dram` and `kocok` below
 * replace its lines.
 */
const refrein = {
  ...irama(REFREIN.akor),
  flute: REFREIN.melodi,
  gitar: iring(REFREIN.akor, 'A2', '1 5 8 10 12 10 8 5'),
  dram: laluTutup(7, 'dum . tepuk . dum dum? tepuk .', 'dum . tepuk . snar? snar?,snar? snar snar'),
  kocok: 'kocok rebana? kocok rebana kocok rebana? kocok rebana',
};

/**
 * Six parts of eight bars last 48 * 240 / bpm seconds, which must equal the loop, so adding or
 * dropping a bar changes that length.
 */
export const MUSIK = lagu({
  bpm: AUDIO_KUALIBELANGA.kbMusik.bpm!,
  pemain: {
    marimba: { alat: 'marimba', pan: -0.15, tahan: 1.5 },
    flute: { alat: 'flute', db: -2, pan: 0.15 },
    trompet: { alat: 'trompet', db: -4, pan: 0.25, tahan: 0.75 },
    ukulele: { alat: 'ukulele', db: -7, pan: 0.5, tahan: 0.6 },
    gitar: { alat: 'gitar', db: -7, pan: -0.5, tahan: 1.6 },
    bas: { alat: 'basBetot', db: -2 },
    kendang: { alat: 'perkusi', db: -5, pan: -0.3 },
    dram: { alat: 'perkusi', db: -5 },
    kocok: { alat: 'perkusi', db: -17, pan: 0.4 },
  },
  bagian: [
    { ...irama(TANYA.akor), marimba: TANYA.melodi },
    { ...irama(JAWAB.akor), flute: JAWAB.melodi, marimba: iring(JAWAB.akor, 'E3', '1? . 5? 8? . 5? 10? .') },
    refrein,
    {
      ...irama(JAWAB.akor),
      marimba: JAWAB.melodi,
      trompet:
        '. | . . . . . . E4 F#4 | A4 . . . . . . . | . . . . . E4 F#4 G#4 | A4 . . . . . . . | . | . | . . C#5 B4 A4 . . .',
    },
    {
      ...irama(SAHUT),
      ukulele: iring(SAHUT, 'E4', '. . X . . . X? .'),
      dram: laluTutup(7, 'dum . . . . . tepi .', 'dum . snar? . snar? snar? snar snar'),
      trompet:
        'F#4 . A4 . C#5 B4 A4 . | . | E4 . A4 . C#5 B4 A4 . | . | F#4 . A4 . C#5 - E5 . | . | B4 . B4 . G#4 A4 B4 . | .',
      marimba: `. | F#5 F#5 A5 F#5 E5 D5 A4 . | . | E5 E5 G#5 E5 C#5 B4 G#4 . |
        . | D5,E5 F#5 A5 F#5 D5,E5 F#5 A5 . | . | E4,F#4 G#4,A4 B4,C#5 D5,E5 G#5 . E5 .`,
    },
    { ...refrein, marimba: iring(REFREIN.akor, 'A3', '8? . 5? 8? . 10? 8? 5?') },
  ],
});

/**
 * Sixteen strokes to the bar, against eight steps in `bedug` and `gesek`.
 */
const DERAP = 'snar! snar? snar? snar snar? snar? snar! snar? snar snar? snar! snar? snar? snar snar? snar?';
/**
 * The snare and cymbal lines make each part four bars long. Lines of one or two bars repeat to
 * fill it; one of three would make `lagu` throw.
 */
const DESAK = {
  snar: laluTutup(
    3,
    DERAP,
    'snar? snar? snar? snar? snar snar snar snar snar,snar snar,snar snar!,snar snar!,snar snar! . snar! .',
  ),
  bedug: 'E3! . . E3 . . E3 . | E3! . . E3 . B3 E3 E3',
  simbal: 'simbal | . | . | .',
  gesek: 'E4! E4 E5 E4 E4! E5 E4 E5',
};

/** Joins the race tune on any of its bars, so it keeps to drums and to E and B, which suit all of its chords. */
export const MUSIK_AKHIR = lagu({
  bpm: AUDIO_KUALIBELANGA.kbMusikAkhir.bpm!,
  pemain: {
    snar: { alat: 'perkusi', db: -3, pan: 0.2 },
    bedug: { alat: 'bedug', db: -2, geser: 12 },
    simbal: { alat: 'perkusi', db: -9, pan: -0.4 },
    gesek: { alat: 'tremolo', db: -6, pan: -0.3, tahan: 0.6 },
    tiup: { alat: 'tiup', db: -3, pan: 0.3, tahan: 0.6 },
    xilofon: { alat: 'xilofon', db: -8, pan: -0.5 },
  },
  bagian: [
    { ...DESAK, tiup: 'E4+B4 . . E4+B4 . . . . | .' },
    { ...DESAK, tiup: 'E4+B4! . . E4+B4 . . E4+E5 . | . . . . . B4,B4 E5 .' },
    { ...DESAK, tiup: 'E4+E5! . . E4+B4 . . E4+E5 .', xilofon: 'E6,E6 B5 E6,E6 B5 E6,E6 B5 E6 B5' },
  ],
});
