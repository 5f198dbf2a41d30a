// A zapin band on the river bank, in D: accordion and flute over a plucked lute and small gongs. The streamer taps to the
// boat's drum, which has a tempo of its own, so the band has no deep drum that he could take for it.
import { AUDIO_PACU3 } from '../../../sv-game/shared/pacu3/audio';
import { bonang } from '../bahan/benda';
import { iring, lagu, laluTutup } from '../lagu';

const AWAL = `A4 - D5 E5 F#5 - E5,F#5 D5 | E5 F#5 G5 F#5 E5 D5 B4 - | A4 - D5 E5 F#5 - A5 F#5 | G5,F#5 E5 F#5 D5 E5 - - . |
  B5 - A5 G5 F#5 G5 A5 - | F#5 - E5 D5 B4 D5 F#5 -`;
const TANYA = { akor: 'D G D A G Bm Em A', melodi: `${AWAL} | G5 F#5 E5 D5 E5 F#5 G5 E5 | A5 - - G5,F#5 E5 - . .` };
const JAWAB = { akor: 'D G D A G Bm A D', melodi: `${AWAL} | E5 G5 F#5 E5 C#5 A4 B4 C#5 | D5 - - - . . . .` };
const REFREIN = {
  akor: 'Bm F#m G D Em Bm G A',
  melodi: `B5 - - A5,B5 D6 - B5 - | A5 - F#5 E5 F#5 - - . | G5 - - F#5,G5 B5 - A5 G5 | F#5 - E5 D5 A4 - - . |
    E5 - G5 - B5 - A5 G5 | F#5 - D5 - B4 C#5 D5 - | B4 D5 G5 - F#5 - E5 D5 | E5 - - - C#5 - A4 .`,
};
const SAHUT = 'D D G D Bm G A A';

const irama = (akor: string) => ({
  bas: iring(akor, 'E2', '1 - - 5 - . 8 5'),
  gambus: iring(akor, 'A2', '1 . 8,8 5 10 8 5 8'),
  marwas: laluTutup(3, '. tak tung . tak? tung . tak', '. tak tung . tak,tak tung,tak tung,tung tak'),
  kerincing: 'rebana? . rebana? rebana . rebana? rebana .',
});

const tingkah = (akor: string) => iring(akor, 'G4', '1 5? 3 5? . 5? 8 5?');
const refrein = { ...irama(REFREIN.akor), suling: REFREIN.melodi, calempong: tingkah(REFREIN.akor) };

export const MUSIK = lagu({
  bpm: AUDIO_PACU3.lpMusik.bpm!,
  pemain: {
    akordeon: { alat: 'akordeon', pan: -0.15, tahan: 0.9 },
    suling: { alat: 'suling', db: -1, pan: 0.2 },
    biola: { alat: 'gesek', db: -10, pan: 0.35 },
    gambus: { alat: 'gitar', db: -5, pan: -0.45, tahan: 1.2 },
    calempong: { bunyi: bonang(587.33, 0.7), pangkal: 'D5', db: -9, pan: 0.45 },
    bas: { alat: 'basBetot', db: -3 },
    marwas: { alat: 'perkusi', db: -11, pan: -0.3 },
    kerincing: { alat: 'perkusi', db: -18, pan: 0.4 },
  },
  bagian: [
    { ...irama(TANYA.akor), akordeon: TANYA.melodi },
    { ...irama(JAWAB.akor), suling: JAWAB.melodi, calempong: tingkah(JAWAB.akor) },
    { ...refrein, biola: iring(REFREIN.akor, 'A3', 'X') },
    { ...irama(JAWAB.akor), akordeon: JAWAB.melodi, biola: iring(JAWAB.akor, 'A3', 'X') },
    {
      ...irama(SAHUT),
      calempong: `D5 F#5 A5 F#5 D5 F#5 A5 . | . | D5 G5 B5 G5 D5 G5 B5 . | . |
        D5 F#5 B5 F#5 D5 F#5 B5 . | . | E5 A5 C#5 E5 A4 C#5 E5 . | A5,A5 G5 F#5,F#5 E5 D5 C#5 B4 A4`,
      akordeon: `. | A4 B4,A4 F#4 A4 D5 - . . | . | F#5 E5,D5 E5 F#5 D5 - . . |
        . | B4 D5,B4 G4 B4 D5 - . . | . | .`,
    },
    { ...refrein, akordeon: iring(REFREIN.akor, 'A3', '. X? . X? . X? X? .') },
  ],
});

const TABUH = 'tak! tak? tung tak tak? tung tak! tak? tung tak tak? tung tak! tung tak tak?';
const DESAK = {
  kompang: laluTutup(3, TABUH, 'tak tak tung tung tak tak tung tung tak,tak tak,tak tung,tung tung,tung tak! . tak! .'),
  simbal: 'simbal | . | . | .',
  gesek: 'A3! A3 A4 A3 A3! A4 A3 A4',
  calempong: 'A5,A5 E5 A5,A5 E5 A5,A5 E5 A5 E5',
};

/** Joins the race tune on any of its bars, so it keeps to drums and to A and E, which suit all of its chords. */
export const MUSIK_AKHIR = lagu({
  bpm: AUDIO_PACU3.lpMusikAkhir.bpm!,
  pemain: {
    kompang: { alat: 'perkusi', db: -3, pan: 0.2 },
    simbal: { alat: 'perkusi', db: -9, pan: -0.4 },
    gesek: { alat: 'tremolo', db: -4, pan: -0.3, tahan: 0.6 },
    calempong: { bunyi: bonang(880, 0.4), pangkal: 'A5', db: -7, pan: 0.5 },
    serunai: { alat: 'trompetRedam', db: -4, pan: 0.3, tahan: 0.7 },
  },
  bagian: [
    DESAK,
    { ...DESAK, serunai: 'A4! - - E5 - - A4 . | .' },
    { ...DESAK, serunai: 'A5! - E5 A5 - E5 A5 . | E5,E5 E5 A5 - . . . .' },
  ],
});
