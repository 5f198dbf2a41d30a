// A stair into the sky, on the five notes of a degung gamelan from D: D, F#, G, A and C#.
import { bonang, gong } from '../bahan/benda';
import { iring, lagu, laluTutup } from '../lagu';

/**
 * Six bars of eight steps. Question and answer each add two bars, which makes eight, one for each
 * chord in their `akor`; the question ends on A over A, the answer on D over D.
 */
const AWAL = `A4 - D5 - F#5 - G5 F#5 | A5 - - - F#5 - D5 - | G5 - - F#5 G5 - A5 G5 | F#5 - - - D5 - . . |
  F#5 - D5 F#5 - D5 C#5 D5 | G5 - D5 G5 - F#5 D5 -`;
const TANYA = { akor: 'D D G D Bm G A A', melodi: `${AWAL} | C#5 - D5 C#5 A4 - G4 - | A4 - - - . . . .` };
const JAWAB = { akor: 'D D G D Bm G A D', melodi: `${AWAL} | A5 - G5 F#5 C#5 - A4 C#5 | D5 - - - - - . .` };
const NAIK = {
  akor: 'G A F#m Bm G A D A',
  melodi: `D5 - G5 - - - F#5 G5 | A5 - - - C#5 - - . | F#5 - A5 - - - G5,A5 C#6 | D6 - - C#6 F#5 - - . |
    G5 - A5 - D6 - C#6 D6 | C#6 - A5 - G5 - A5 G5 | F#5 - - G5 A5 - D5 - | C#5 - - - A4 - . .`,
};
const SELINGAN = 'Bm G D A Bm G A A';

/**
 * `pangkal` names the pitch that `bunyi` already has: 73.42 Hz is D2, and 587.33 Hz below is D5.
 * Changing one without the other puts the whole part out of tune.
 */
const GONG = { bunyi: gong(73.42, 5), pangkal: 'D2' };
const BONANG = { bunyi: bonang(587.33), pangkal: 'D5' };

/**
 * The backing of an eight-bar section. The gong is written out for all eight bars, so it is struck
 * at the start of the section and then rests.
 */
const irama = (akor: string) => ({
  kalimba: iring(akor, 'G3', '1 5 8 5 10 5 8 5 | 1 5 8 10 . 8 5 8'),
  bas: iring(akor, 'E2', '1 - - 1 . . 5 - | 1 - - 1 . 5 8 5'),
  kendang: laluTutup(
    3,
    'dut . . tak? tung . tak . . dut dang . tak . tung tak?',
    'dut . . tak? tung . tak . dang . dang tak dut tak dut .',
  ),
  dram: 'dum . . . dum? . tepi .',
  kocok: 'kocok? kocok kocok? kocok! kocok? kocok kocok?,kocok? kocok!',
  gong: 'D2 | . | . | . | . | . | . | .',
});

/**
 * One step per bar, so the full chord is held throughout it, stacked from the first root at or
 * above F#3: D gives D4, F#4 and A4.
 */
const latar = (akor: string) => iring(akor, 'F#3', 'X');

/**
 * Five sections of eight bars at 2 s a bar make 80 s, and the loop in the sound row must agree
 * within 5 ms, so adding a bar means changing that row as well. Part names must be those in
 * `pemain`. Each section spreads `irama` first, so the parts after it replace the backing: a lone
 * `.` silences the drums in the fourth.
 */
export const MUSIK = lagu({
  bpm: 120,
  ruang: [0.22, 1.6],
  pemain: {
    bonang: { ...BONANG, db: 1, pan: -0.2 },
    suling: { alat: 'suling', db: -2, pan: 0.15 },
    kecapi: { alat: 'kecapi', db: -1, pan: 0.35, tahan: 1.5 },
    kalimba: { alat: 'kalimba', db: -6, pan: 0.45, tahan: 1.5 },
    gesek: { alat: 'gesek', db: -12, pan: -0.4, tahan: 1 },
    bas: { alat: 'basBetot', db: -2 },
    gong: { ...GONG, db: -4 },
    kendang: { alat: 'perkusi', db: -5, pan: -0.3 },
    dram: { alat: 'perkusi', db: -7 },
    kocok: { alat: 'perkusi', db: -18, pan: 0.4 },
  },
  bagian: [
    { ...irama(TANYA.akor), bonang: TANYA.melodi },
    { ...irama(JAWAB.akor), suling: JAWAB.melodi, bonang: iring(JAWAB.akor, 'G3', '. . 8? . . . 5? .') },
    {
      ...irama(NAIK.akor),
      suling: NAIK.melodi,
      gesek: latar(NAIK.akor),
      gong: 'G2 | . | . | . | G2? | . | D2 | .',
      dram: 'dum . tepi . dum dum? tepi .',
    },
    {
      ...irama(SELINGAN),
      // The two play into each other's gaps.
      kecapi: `F#4 . D5 . F#4 . C#5 D5 | G4 . D5 . G4 . F#4 G4 | A4 . D5 . F#5 . D5 A4 | C#5 - A4 - . . . . |
        F#4 . D5 . F#5 . D5 C#5 | D5 . G5 . F#5 . D5 G4 | A4 . C#5 . D5 . F#5 G5 | A5 - - - . . . .`,
      bonang: iring(SELINGAN, 'G4', '. 5? . 8? . 5? . .'),
      kalimba: iring(SELINGAN, 'G3', '1 . . 5 . . 8 .'),
      dram: '.',
      gong: 'B1 | . | . | . | . | . | A2? | .',
    },
    {
      ...irama(JAWAB.akor),
      bonang: JAWAB.melodi,
      kecapi: iring(JAWAB.akor, 'G3', '. . . . . . 5? 8? | 10? . . . . . . .'),
      gesek: latar(JAWAB.akor),
    },
  ],
});

/**
 * Four bars, used twice, with the horn added the second time. The move to Eb comes halfway through
 * bar two in the bass, the bells and the strings alike, so those lines have to be edited together.
 */
const desak = {
  bedug: laluTutup(3, 'D3! . . D3 . . A3 D3', 'D3! . D3 D3 A3,A3 A3,A3 D3! D3!'),
  kendang: 'tak tak? tung tak dut . tak tung tak tak? dang tak dut dut tak tak?',
  kocok: 'rebana kocok? kocok rebana? kocok kocok? rebana kocok',
  bas: 'D2 D2 D3 D2 D2 D3 D2 D2 | D2 D2 D3 D2 Eb2 Eb3 Eb2 Eb2 | Bb2 Bb2 F2 Bb2 Bb2 F2 Bb2 Bb2 | A2 A2 A2 A2 A2 A2 Bb2 A2',
  bonang: `D5,A4 D5,Eb5 D5,A4 D5,F5 D5,A4 D5,Eb5 F5,Eb5 D5,A4 | D5,A4 D5,Eb5 D5,A4 D5,F5 Eb5,Bb4 Eb5,F5 Eb5,Bb4 F5,Eb5 |
    F5,D5 F5,Bb5 F5,D5 F5,A5 F5,D5 F5,Bb5 A5,F5 Eb5,D5 | A4,D5 A4,Eb5 A4,D5 A4,Eb5 A4,D5 Eb5,F5 A5,F5 Eb5,A4`,
  gong: 'D2 | . | Bb2? | A2?',
  gesek: 'D4+A4 | D4+A4 Eb4+Bb4 | F4+Bb4 | D4+A4',
};

/** The same ensemble in its dark mode, with the big drum; the theme's first steps return on the horns. */
export const MUSIK_TEGANG = lagu({
  bpm: 120,
  keras: 1,
  pemain: {
    bonang: { bunyi: bonang(587.33, 0.45), pangkal: 'D5', db: -4, pan: -0.35 },
    horn: { alat: 'horn', db: -1, pan: 0.2 },
    gesek: { alat: 'tremolo', db: -8, pan: 0.4, tahan: 1 },
    bas: { alat: 'basListrik', db: -3, tahan: 0.7 },
    gong: { ...GONG, db: -3 },
    bedug: { alat: 'bedug', db: -1, geser: 12 },
    kendang: { alat: 'perkusi', db: -5, pan: -0.2 },
    kocok: { alat: 'perkusi', db: -14, pan: 0.4 },
  },
  bagian: [
    desak,
    { ...desak, horn: 'A3 - D4 - F4 - Eb4 F4 | A4 - - - Bb4 - - - | Bb4 - - A4 F4 - Bb4 - | A4 - - - - - . .' },
  ],
});
