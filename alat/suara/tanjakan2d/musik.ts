// Eight tunes in five moods, each with a band of its own. Most have a verse that comes back in another voice, with other
// strains between.
import { bpmLagu } from '../../../sv-game/shared/tanjakan/suara-2d';
import { bonang, gong, kayu } from '../bahan/benda';
import { iring, lagu, laluTutup } from '../lagu';
import { kunciNot, namaNot } from '../mesin/notasi';

/**
 * One strain of a tune. `akor` holds one chord for each bar of `melodi`, whose bars are parted by
 * `|`, so the two must be edited together: eight chords need eight bars. Within a bar the steps
 * share the time evenly, `-` holds a note and `.` is a rest.
 */
interface Bait {
  akor: string;
  melodi: string;
}
const bait = (akor: string, melodi: string): Bait => ({ akor, melodi });

/** Keroncong on the veranda: two ukuleles that answer each other, and a flute. */
function menunggu() {
  const a = bait(
    'C C F G C Am Dm G',
    `E5 - G5 - C6 - - B5 | A5 G5 E5 - G5 - - - | A5 - C6 - A5 - G5 F5 | G5 - - - D5 - . . |
     E5 - G5 - C6 - D6 E6 | C6 - A5 - E5 - - - | F5 - A5 - G5 F5 E5 F5 | D5 - - - . . . .`,
  );
  const b = bait(
    'F G Em Am F G C C',
    `A5 - - C6 A5 - F5 - | B5 - - D6 B5 - G5 - | G5 - E5 G5 B5 - A5 G5 | A5 - - - E5 - . . |
     F5 G5 A5 - C6 - A5 - | G5 - F5 - D5 - B4 D5 | C5 - - - E5 - G5 - | C5 - - - . . . .`,
  );
  // The D chord in the seventh bar brings an F#5, the one note outside C major in the four
  // strains. It pulls towards the G that follows, so an F there would clash with the
  // accompaniment.
  const c = bait(
    'Am Em F C Dm Am D G',
    `E5 - A5 - C6 - B5 A5 | B5 - G5 - E5 - - - | A5 - F5 A5 C6 - A5 F5 | G5 - - - E5 - . . |
     F5 - A5 - D6 - C6 A5 | C6 - - A5 E5 - - - | F#5 - A5 - D6 - A5 F#5 | G5 - - - B5 - . .`,
  );
  // While this plays, the flute answers with G5 B5 D6 at the end of every fourth bar. Those notes
  // are written out and do not follow `akor`, so they fit because the fourth and eighth chords are
  // both G.
  const d = bait(
    'C Am F G Em Am Dm G',
    `G5 E5 G5 C6 - - G5 - | A5 E5 A5 C6 - - A5 - | C6 A5 F5 - A5 G5 F5 E5 | D5 - G5 - B5 - - - |
     B5 - G5 E5 G5 - B5 - | C6 - B5 A5 E5 - - - | F5 - E5 D5 F5 - A5 - | G5 - - - D5 - . .`,
  );
  // Takes just the chords of a strain, so any strain can be laid over the same band and each
  // section adds its own melody. The plucked parts follow the chords, while the shaker repeats one
  // bar.
  const irama = ({ akor }: Bait) => ({
    cuk: iring(akor, 'G3', '1 3 5 3 8 5 3 5'),
    cak: iring(akor, 'E4', '. X . X?,X? . X . X?,X?'),
    bas: iring(akor, 'E2', '1 - 5 -'),
    kocok: 'kocok kocok? kocok kocok? kocok kocok? kocok kocok?',
  });
  // The name given to `bpmLagu` is also the key of this tune in `MUSIK`, and the two are separate
  // strings that have to stay equal. The same holds for the other tunes below.
  return lagu({
    bpm: bpmLagu('t2MusikMenunggu'),
    keras: -2,
    pemain: {
      flute: { alat: 'flute', db: -1, pan: 0.1 },
      vibrafon: { alat: 'vibrafon', db: -1, pan: -0.15, tahan: 1.2 },
      cuk: { alat: 'gitar', db: -7, pan: -0.5 },
      cak: { alat: 'ukulele', db: -8, pan: 0.5, tahan: 0.6 },
      bas: { alat: 'basBetot', db: -3 },
      kocok: { alat: 'perkusi', db: -17, pan: 0.3 },
    },
    bagian: [
      { ...irama(a), flute: a.melodi },
      { ...irama(b), vibrafon: b.melodi },
      { ...irama(c), flute: c.melodi, vibrafon: iring(c.akor, 'E4', '. . . . 8? 5? 3? -') },
      { ...irama(d), vibrafon: d.melodi, flute: '. | . | . | . . . . G5? B5? D6? -' },
    ],
  });
}

/** Bamboo: marimba and flute over a kendang. */
function santai1() {
  const a = bait(
    'G G C D G Em D G',
    `G4 B4 D5 - D5 E5 D5 B4 | D5 - B4 - G4 - . . | E5 G5 E5 - C5 D5 E5 G5 | A5 - F#5 - D5 - . . |
     G4 B4 D5 - D5 E5 G5 A5 | B5 - G5 - E5 - G5 E5 | D5 - F#5 A5 F#5 D5 E5 F#5 | G5 - - - . . . .`,
  );
  // Ends on two bars of D, which leave the tune open for the next strain instead of closing it on
  // G.
  const b = bait(
    'C G Am D C G D D',
    `G5 - - E5 G5 - A5 G5 | D5 - - B4 D5 - . . | E5 - - C5 E5 - A5 E5 | F#5 - E5 D5 A4 - . . |
     G5 - - E5 G5 - C6 - | B5 - A5 G5 D5 - G5 - | A5 - F#5 - D5 - E5 F#5 | A5 - - - . . . .`,
  );
  // Half as long as its neighbours, four bars. The flute holds one note a bar above it, E5 F#5 G5
  // A5, a rising line in which each note belongs to its chord: the root of Em, then the fifths of
  // Bm, C and D.
  const c = bait(
    'Em Bm C D',
    'B4 - E5 - G5 - E5 B4 | D5 - F#5 - B5 - F#5 - | E5 - G5 - C6 - B5 G5 | A5 - F#5 - D5 - F#5 A5',
  );
  // The kalimba rests on steps 1 and 5, where the bass strikes, so the two interlock. Three bars
  // of kendang and a fill make a cycle of four, which lets the fill close both the eight-bar
  // strains and the four-bar one.
  const irama = ({ akor }: Bait) => ({
    kalimba: iring(akor, 'G3', '. 5 8 5 . 10 8 5'),
    bas: iring(akor, 'E2', '1 - . 5 8 - 5 .'),
    kendang: laluTutup(3, 'dut . tak tung . tak dang .', 'dut . tak tung tak,tak dang dut,dut .'),
    dram: 'dum kocok? tepi? kocok? dum? kocok? tepi? kocok?',
  });
  return lagu({
    bpm: bpmLagu('t2MusikSantai1'),
    pemain: {
      marimba: { alat: 'marimba', db: 0, pan: 0.2 },
      suling: { alat: 'suling', db: -1, pan: -0.15, tahan: 0.88 },
      kalimba: { alat: 'kalimba', db: -8, pan: -0.5 },
      bas: { alat: 'basListrik', db: -4 },
      kendang: { alat: 'perkusi', db: -5, pan: 0.3 },
      dram: { alat: 'perkusi', db: -8 },
    },
    bagian: [
      { ...irama(a), marimba: a.melodi },
      { ...irama(b), suling: b.melodi },
      {
        ...irama(c),
        marimba: c.melodi,
        suling: 'E5 - - - - - - - | F#5 - - - - - - - | G5 - - - - - - - | A5 - - - - - . .',
      },
      { ...irama(a), suling: a.melodi, marimba: iring(a.akor, 'G3', 'X? . . X? . . X? .') },
    ],
  });
}

/** An island band: steel pan, a whistler, and the guitar on the off-beat. */
function santai2() {
  // Kept apart because it is used twice: as the beat inside the eight-bar drum part, and alone
  // under the third strain. That strain has four bars, where seven bars and a fill would not fit.
  const ketuk = 'dum hat? hat? tepi dum hat? tepi hat?';
  // Several bars open with a rest, so the melody enters just after the bass and drum have marked
  // the beat. Moving those notes forward a step would take away the lilt.
  const a = bait(
    'F Bb F C F Bb C F',
    `. C5 F5 A5 - F5 A5 - | Bb5 - . F5 - D5 F5 - | . C5 F5 A5 - C6 A5 F5 | G5 - - E5 - - . . |
     . C5 F5 A5 - F5 A5 - | D6 - . Bb5 - F5 Bb5 - | C6 - G5 E5 - G5 E5 - | F5 - - - . . . .`,
  );
  const b = bait(
    'Dm Am Bb F Gm Dm Bb C',
    `D5 - F5 - A5 - - G5 | E5 - C5 - E5 - - - | D5 - F5 - Bb5 - - A5 | A5 - F5 - C5 - - - |
     Bb4 D5 G5 - G5 A5 Bb5 - | A5 - F5 - D5 - F5 - | F5 G5 Bb5 - D6 - Bb5 - | C6 - - - G5 - E5 -`,
  );
  // Each of the first three bars starts on the third of its chord, D5, C5 and Bb4, which makes a
  // falling line. The whistler holds the fifths above them, F5, E5 and D5, so a changed chord
  // means changing both parts.
  const c = bait(
    'Bb Am Gm C',
    'D5 - F5 Bb5 - F5 D5 - | C5 - E5 A5 - E5 C5 - | Bb4 - D5 G5 - A5 Bb5 - | C6 - Bb5 G5 E5 - G5 -',
  );
  const irama = ({ akor }: Bait) => ({
    gitar: iring(akor, 'A3', '. X . X . X . X'),
    bas: iring(akor, 'E2', '1 - . 3 5 - . 5 | 1 - . 1 5 3 1 .'),
    dram: laluTutup(7, ketuk, 'dum . tim tim,tim tom . tom,tom .'),
  });
  // The steel pan's `geser` of -12 makes it sound an octave below what is written. In the last
  // section it shares the melody with the whistler, and the two are therefore heard an octave
  // apart.
  return lagu({
    bpm: bpmLagu('t2MusikSantai2'),
    pemain: {
      panci: { alat: 'drumBaja', db: -1, pan: 0.2, geser: -12 },
      siul: { alat: 'siulan', db: -3, pan: -0.15, tahan: 0.85 },
      gitar: { alat: 'ukulele', db: -7, pan: -0.45, tahan: 0.5 },
      bas: { alat: 'basListrik', db: -3 },
      dram: { alat: 'perkusi', db: -5 },
    },
    bagian: [
      { ...irama(a), panci: a.melodi },
      { ...irama(b), siul: b.melodi, panci: iring(b.akor, 'A4', '. | . . . . 8? 5? 3? 5?') },
      {
        ...irama(c),
        panci: c.melodi,
        siul: 'F5 - - - - - - - | E5 - - - - - - - | D5 - - - G5 - - - | G5 - - - . . . .',
        dram: ketuk,
      },
      { ...irama(a), panci: a.melodi, siul: a.melodi },
    ],
  });
}

/** A chase: a twanging guitar over koplo drums. */
function tegang1() {
  // Like the other strains here it ends on E major, whose G# leads back to A minor. That is why
  // the strains can follow one another, and the first can return after the third.
  const a = bait(
    'Am Am F E Am Am Dm E',
    `A4 . A4 C5 E5 - D5 C5 | B4 C5 A4 - . E4 G#4 B4 | A4 . A4 C5 F5 - E5 D5 | E5 - B4 - G#4 - . . |
     A4 . A4 C5 E5 - A5 - | G5 E5 C5 E5 A4 - . . | D5 - F5 - A5 G5 F5 D5 | E5 - G#5 - B5 - . .`,
  );
  const b = bait(
    'F G Am Am F G E E',
    `A5 - - - F5 - A5 - | B5 - - - G5 - B5 - | C6 - B5 A5 E5 - A5 - | C6 B5 A5 - . . . . |
     A5 - C6 - A5 - F5 - | B5 - D6 - B5 - G5 - | G#5 - B5 - E6 - D6 C6 | B5 - G#5 - E5 - . .`,
  );
  const c = bait(
    'Dm Dm Am Am Bb Bb E E',
    `D5 - - F5 A5 - - G5 | F5 - E5 - D5 - - - | C5 - - E5 A5 - - B5 | C6 - B5 - A5 - - - |
     Bb5 - - A5 F5 - D5 - | Bb5 A5 F5 D5 F5 - - - | G#5 - B5 - E5 - G#5 - | B5 G#5 E5 G#5 B5 - . .`,
  );
  // The guitar plays in the first half of each of the first four bars and leaves the second half
  // empty for `jawab`. From the fifth bar the roles change: the guitar runs and the other voice
  // holds long notes.
  const d = bait(
    'Am C G Dm F C E E',
    `A4 C5 E5 - . . . . | G4 C5 E5 - . . . . | G4 B4 D5 - . . . . | F4 A4 D5 - . . . . |
     F5 E5 C5 A4 F4 - A4 - | G5 E5 C5 G4 E4 - G4 - | E5 D5 B4 G#4 E4 - G#4 B4 | E5 - - - . . . .`,
  );
  // Must line up with the strain above bar for bar, as its rests fall where the guitar plays. It
  // has no chords of its own but follows those of `d`: A5 over F, G5 over C, G#5 and B5 over E.
  // The saxophone sounds it an octave lower.
  const jawab = `. . . . E5 D5 C5 - | . . . . E5 D5 C5 - | . . . . D5 C5 B4 - | . . . . D5 E5 F5 - |
     A5 - - - - - - - | G5 - - - - - - - | G#5 - - - B5 - - - | E5 . E5 . E5 - . .`;
  const irama = ({ akor }: Bait) => ({
    organ: iring(akor, 'A3', '. X . . X . X .'),
    bas: iring(akor, 'E2', '1 1 5 1 8 1 5 1'),
    kendang: laluTutup(
      3,
      'tak,tak? dang dut tung tak,tak? dang dut dang,dut',
      'tak,tak tung,tung tak,tak dang,dang dut,dut dang dut .',
    ),
    dram: 'dum hat? snar? hat? dum dum? snar? hat?',
  });
  return lagu({
    bpm: bpmLagu('t2MusikTegang1'),
    pemain: {
      gitar: { alat: 'gitarListrik', db: 0, pan: 0.15 },
      saksofon: { alat: 'saksofon', db: -2, pan: -0.15, geser: -12, tahan: 0.85 },
      organ: { alat: 'organ', db: -9, pan: -0.5, tahan: 0.55 },
      bas: { alat: 'basListrik', db: -3, tahan: 0.7 },
      kendang: { alat: 'perkusi', db: -4, pan: 0.3 },
      dram: { alat: 'perkusi', db: -5 },
    },
    bagian: [
      { ...irama(a), gitar: a.melodi },
      { ...irama(b), saksofon: b.melodi },
      { ...irama(c), saksofon: c.melodi, gitar: iring(c.akor, 'A3', '1? - . . 5? - . .') },
      { ...irama(a), gitar: a.melodi, saksofon: iring(a.akor, 'A4', '5? - - - 3? - - .') },
      { ...irama(d), gitar: d.melodi, saksofon: jawab },
    ],
  });
}

/** A gamelan in a hurry, in a scale close to pelog. */
function tegang2() {
  // All three melodies of this tune keep to five notes, D, Eb, F, A and Bb. Any G or C would break
  // the scale, so even over Gm in the next strain the tune uses Bb, D and their neighbours and
  // leaves the G to the accompaniment.
  const a = bait(
    'Dm Dm Eb Dm Bb Bb Eb Dm',
    `D5 F5 A5 F5 Bb5 A5 F5 A5 | D5 F5 A5 F5 Eb5 F5 D5 . | Eb5 Bb4 Eb5 F5 Bb5 A5 F5 Eb5 | D5 - A4 - D5 - . . |
     Bb4 D5 F5 D5 Bb5 A5 F5 D5 | F5 A5 Bb5 D6 Bb5 A5 F5 . | Eb6 D6 Bb5 A5 Bb5 F5 Eb5 F5 | D5 - - - A4 - . .`,
  );
  const b = bait(
    'Gm Gm Dm Dm Eb Bb Eb Dm',
    `Bb4 - - - D5 - Eb5 D5 | Bb4 - A4 - Bb4 - - - | A4 - - - D5 - F5 Eb5 | D5 - - - A4 - - - |
     Bb4 - Eb5 - F5 - Eb5 - | F5 - - - Bb5 - A5 F5 | Eb5 - F5 - Eb5 - Bb4 - | D5 - - - . . . .`,
  );
  const c = bait(
    'Dm Bb Eb Bb Bb Dm Eb Dm',
    `A5 Bb5 A5 F5 A5 Bb5 A5 F5 | Bb5 D6 Bb5 F5 Bb5 D6 Bb5 F5 | Eb5 F5 Bb5 F5 Eb5 F5 Bb5 F5 | D5 F5 Bb5 A5 F5 - D5 - |
     D6 Bb5 A5 F5 D5 F5 A5 Bb5 | A5 F5 Eb5 D5 F5 - A5 - | Bb5 - F5 - Eb5 - F5 Eb5 | D5 - - - . . . .`,
  );
  // The gong is struck on D once in four bars, so twice in a strain, and does not follow the
  // chords. The kendang has the same cycle, three bars and a fill, so each stroke comes right
  // after a fill.
  const irama = ({ akor }: Bait) => ({
    petik: iring(akor, 'A2', '1 8 5 8 1 8 5 8'),
    bas: iring(akor, 'D2', '1 - . 1 . . 1 .'),
    gong: 'D3 | . | . | .',
    kendang: laluTutup(
      3,
      'dum+dut . tak dum+dut . tak dum+dang tak,tak',
      'dum+dut tak,tak dang tak,tak dum+dut dang,dang dut,dut tak',
    ),
  });
  // `bonang` and `gong` are played from a single sound made at a given pitch, and `pangkal` names
  // that pitch: 587.3 Hz is D5 and 146.8 Hz is D3. Changing one without the other would put the
  // whole part out of tune.
  return lagu({
    bpm: bpmLagu('t2MusikTegang2'),
    pemain: {
      bonang: { bunyi: bonang(587.3, 0.7), pangkal: 'D5', db: -1, pan: 0.25 },
      gesek: { alat: 'gesek', db: -2, pan: -0.2, tahan: 1 },
      petik: { alat: 'petik', db: -6, pan: -0.45 },
      bas: { alat: 'basListrik', db: -4 },
      gong: { bunyi: gong(146.8, 4), pangkal: 'D3', db: -8 },
      kendang: { alat: 'perkusi', db: -3, pan: 0.15 },
    },
    bagian: [
      { ...irama(a), bonang: a.melodi },
      { ...irama(b), gesek: b.melodi, bonang: iring(b.akor, 'A4', '. 8? . 5? . 8? 5? 8?') },
      { ...irama(a), bonang: a.melodi, gesek: iring(a.akor, 'A3', '1+5?') },
      { ...irama(c), bonang: c.melodi, gesek: iring(c.akor, 'A3', '1 - - - 5 - 3 -') },
    ],
  });
}

/** Rock with a brass section. */
function war1() {
  // The second and sixth bars open with `-`, which carries the B4 over the bar line. With a note
  // or a rest there the push ahead of the beat would be lost.
  const a = bait(
    'Em Em C D Em Em C B',
    `E4 E4 . E4 G4 - A4 B4 | - B4 A4 G4 E4 - . . | E4 E4 . E4 G4 - C5 B4 | A4 - F#4 - D4 - F#4 A4 |
     B4 B4 . B4 E5 - D5 B4 | - B4 A4 G4 B4 - . . | C5 - E5 - G5 - E5 C5 | B4 - D#5 - F#5 - . .`,
  );
  const b = bait(
    'C D G Em C D B B',
    `G5 - - E5 - - G5 - | A5 - - F#5 - - A5 - | B5 - A5 G5 D5 - G5 - | E5 - - - . B4 D5 E5 |
     G5 - - E5 - - G5 - | A5 - - F#5 - - D5 - | D#5 - F#5 - B5 - A5 - | F#5 - D#5 - B4 - . .`,
  );
  const c = bait(
    'C G D Em C G Am B',
    `E5 - - - G5 - - - | D5 - - - B4 - - - | F#5 - - - A5 - - - | G5 - F#5 - E5 - - - |
     G5 - - - C6 - - - | B5 - - - D5 - G5 - | A5 - C6 - E6 - C6 A5 | B5 - A5 - F#5 - D#5 -`,
  );
  // The first strain's riff moved up a fourth: E4 E4 . E4 G4 becomes A4 A4 . A4 C5, and its fifth
  // and sixth bars move likewise. It is played before `c`, although it is written after it.
  const d = bait(
    'Am Am F G Am Am F B',
    `A4 A4 . A4 C5 - D5 E5 | - E5 D5 C5 A4 - . . | F4 A4 . C5 F5 - E5 C5 | D5 - B4 - G4 - B4 D5 |
     E5 E5 . E5 A5 - G5 E5 | - E5 D5 C5 E5 - . . | F5 - A5 - C6 - A5 F5 | F#5 - D#5 - B4 - . .`,
  );
  /** The band stops and shouts. */
  const e = bait('Em Em Em B', 'E5 . . E5 . . E5 . | G5 . . G5 . . G5 . | B5 . . B5 . . B5 . | B4 D#5 F#5 A5 B5 - . .');
  const ketuk = 'dum hat snar hat dum dum snar hat';
  // The guitar is accented on steps 1, 4 and 7, the same steps on which the shouts of `e` fall.
  // `replace` with a plain string changes the first match alone, so just the opening `dum` gains a
  // cymbal. One such bar, two plain ones and a fill make four, which fits `e` once and the other
  // strains twice.
  const irama = ({ akor }: Bait) => ({
    gitar: iring(akor, 'E2', '1+5! 1+5? 1+5? 1+5! 1+5? 1+5? 1+5! 1+5?'),
    bas: iring(akor, 'E2', '1 1 1 1 1 1 5 8'),
    dram: `${ketuk.replace('dum', 'dum+simbal')} | ${laluTutup(2, ketuk, 'dum hat snar hat snar,snar tim,tim tom,tom snar')}`,
  });
  return lagu({
    bpm: bpmLagu('t2MusikWar1'),
    keras: 1,
    pemain: {
      tiup: { alat: 'tiup', db: 0, pan: 0.2, tahan: 0.8 },
      trompet: { alat: 'trompet', db: -1, pan: 0.1, tahan: 0.85 },
      gitar: { alat: 'gitarKasar', db: -6, pan: -0.45, tahan: 0.7 },
      bas: { alat: 'basListrik', db: -4, tahan: 0.75 },
      dram: { alat: 'perkusi', db: -2 },
    },
    bagian: [
      { ...irama(a), tiup: a.melodi },
      { ...irama(b), trompet: b.melodi, tiup: iring(b.akor, 'G3', 'X? - . X? - . X? .') },
      { ...irama(d), tiup: d.melodi },
      { ...irama(c), trompet: c.melodi, tiup: iring(c.akor, 'G3', 'X? - - - - - - .') },
      { ...irama(a), tiup: a.melodi, trompet: iring(a.akor, 'B3', '. | . . . . . 5 8,8 8') },
      { ...irama(e), tiup: e.melodi, trompet: e.melodi },
    ],
  });
}

/** A street parade turned up loud: shawm and big drum over a dance bass. */
function war2() {
  const a = bait(
    'Gm Gm Eb F Gm Gm Eb D',
    `G5 - D5 G5 Bb5 A5 G5 D5 | G5 G5 . G5 F5 D5 F5 - | G5 - Eb5 G5 Bb5 A5 G5 Eb5 | F5 F5 . F5 A5 C6 A5 - |
     D6 - Bb5 G5 D6 C6 Bb5 G5 | Bb5 Bb5 . A5 G5 D5 G5 - | Eb5 G5 Bb5 G5 Eb6 - C6 Bb5 | A5 - F#5 - D5 - . .`,
  );
  const b = bait(
    'Cm Gm Cm D Eb F D D',
    `C5 . Eb5 . G5 - - Eb5 | D5 . G5 . Bb5 - - G5 | C6 - Bb5 G5 Eb5 - G5 - | F#5 - A5 - D5 - . . |
     Eb5 . G5 . Bb5 - - G5 | F5 . A5 . C6 - - A5 | D6 - C6 - Bb5 - A5 - | F#5 G5 A5 F#5 D5 - . .`,
  );
  const c = bait(
    'Eb Bb F Gm Eb Bb D D',
    `G5 - Bb5 - Eb6 - - - | D6 - Bb5 - F5 - - - | A5 - C6 - F5 - A5 - | Bb5 - A5 - G5 - - - |
     G5 Bb5 Eb6 Bb5 G5 Bb5 Eb6 - | F5 Bb5 D6 Bb5 F5 Bb5 D6 - | F#5 A5 D6 A5 F#5 A5 D6 - | C6 - Bb5 - A5 - F#5 -`,
  );
  // The chords go down twice, Gm F Eb D. The first time each bar starts on the third, Bb5 A5 G5
  // F#5, and the second time on the fifth, D6 C6 Bb5 A5, so the same descent returns higher.
  const d = bait(
    'Gm F Eb D Gm F Eb D',
    `Bb5,A5 G5 Bb5,A5 G5 D6 - Bb5 - | A5,G5 F5 A5,G5 F5 C6 - A5 - | G5,F5 Eb5 G5,F5 Eb5 Bb5 - G5 - | F#5 - A5 - D6 - . . |
     D6 - . D6 Bb5 - . Bb5 | C6 - . C6 A5 - . A5 | Bb5 - . Bb5 G5 - . G5 | A5 F#5 D5 F#5 A5 - . .`,
  );
  // The bass plays on the even steps and the drum's `dum` on the odd ones, so they never sound
  // together. The bedug is pitched, but stays on G and D whatever the chord.
  const irama = ({ akor }: Bait) => ({
    bas: iring(akor, 'D2', '. 1 . 1 . 1 . 8'),
    bedug: laluTutup(3, 'G3! . . G3 . . G3 .', 'G3! . G3 G3 D4,D4 D4 G3,G3 G3'),
    dram: 'dum hat dum+tepuk hat dum hat dum+tepuk hat,hat?',
  });
  return lagu({
    bpm: bpmLagu('t2MusikWar2'),
    keras: 1,
    pemain: {
      serunai: { alat: 'serunai', db: -2, pan: 0.15, tahan: 0.8, geser: -12 },
      gergaji: { alat: 'sintesis', db: -3, pan: -0.3, tahan: 0.7 },
      bas: { alat: 'basSintesis', db: -3, tahan: 0.8 },
      bedug: { alat: 'bedug', db: -4, pan: 0.3 },
      dram: { alat: 'perkusi', db: -3 },
    },
    bagian: [
      { ...irama(a), serunai: a.melodi },
      { ...irama(b), gergaji: b.melodi },
      { ...irama(c), gergaji: c.melodi, serunai: iring(c.akor, 'G4', '. | . . . . 5? 8? 5? 3?') },
      { ...irama(a), serunai: a.melodi, gergaji: iring(a.akor, 'G3', 'X? . . X? . . X? .') },
      { ...irama(d), serunai: d.melodi, gergaji: iring(d.akor, 'G3', 'X? . X? . X? . X? .') },
    ],
  });
}

/** The clock: four bars and an answer that come back higher every time. */
function akhir() {
  // Moves every note name in the text by `n` semitones and leaves rests, holds, commas and bar
  // lines as they are. The pattern knows sharps but not flats: D#5 is matched whole, while Eb5
  // would be passed over and stay where it was. Melodies given to it must therefore be written
  // with sharps.
  const geser = (teks: string, n: number) => teks.replace(/[A-G]#?\d/g, (not) => namaNot(kunciNot(not) + n));
  const tanya = 'A4 A4 C5 A4 E5 - D#5 E5 | A4 A4 C5 A4 E5 - A5 - | F5 F5 E5 D5 C5 - D5 D#5 | E5 - G#4 B4 E5 . E5,E5 E5';
  // Four bars over Dm Am F E, ending with the same E5 figure as `tanya`, so that the next round
  // may start after either.
  const jawab = 'D5 - F5 A5 - F5 D5 - | C5 - E5 A5 - E5 C5 - | F5 A5 C6 A5 F5 A5 C6 - | B5 - G#5 - E5 . E5,E5 E5';
  // Shifts the melody but not the chords, so `akor` must already be in the new key: with `naik` 1,
  // Am Am F E has to be given as Bbm Bbm F# F. The trumpet is silent at 0 and otherwise plays an
  // octave below the xylophone. The clock stays on E6 and A5 in every key.
  const putaran = (naik: number, akor: string, melodi = tanya) => ({
    xilofon: geser(melodi, naik + 12),
    trompet: naik > 0 ? geser(melodi, naik) : '.',
    gesek: iring(akor, 'G3', 'X'),
    bas: iring(akor, 'E2', '1 8 1 8 1 8 1 8'),
    jam: 'E6 A5 E6 A5',
    dram: laluTutup(
      3,
      'dum hat? snar? hat? dum hat? snar? snar?',
      'dum snar?,snar? snar?,snar? snar,snar snar,snar snar,snar tom,tom dum+simbal',
    ),
  });
  // Nine rounds of four bars, 36 in all, rising by 0, 1, 2, 3 and 5 semitones. At 2 the question
  // is played without its answer, which hurries the climb to 3.
  return lagu({
    bpm: bpmLagu('t2MusikAkhir'),
    keras: 1,
    pemain: {
      xilofon: { alat: 'xilofon', db: -3, pan: 0.3 },
      trompet: { alat: 'trompet', db: -2, pan: -0.15, tahan: 0.7 },
      gesek: { alat: 'tremolo', db: -7, pan: -0.4, tahan: 1 },
      bas: { alat: 'basListrik', db: -3, tahan: 0.7 },
      jam: { bunyi: kayu(1319, 0.1), pangkal: 'E6', db: -7, pan: 0.5 },
      dram: { alat: 'perkusi', db: -3 },
    },
    bagian: [
      putaran(0, 'Am Am F E'),
      putaran(0, 'Dm Am F E', jawab),
      putaran(1, 'Bbm Bbm F# F'),
      putaran(1, 'Ebm Bbm F# F', jawab),
      putaran(2, 'Bm Bm G F#'),
      putaran(3, 'Cm Cm Ab G'),
      putaran(3, 'Fm Cm Ab G', jawab),
      putaran(5, 'Dm Dm Bb A'),
      putaran(5, 'Gm Dm Bb A', jawab),
    ],
  });
}

/**
 * Each builder runs once, when the module is loaded, so the table holds finished tunes and not
 * functions.
 */
export const MUSIK = {
  t2MusikMenunggu: menunggu(),
  t2MusikSantai1: santai1(),
  t2MusikSantai2: santai2(),
  t2MusikTegang1: tegang1(),
  t2MusikTegang2: tegang2(),
  t2MusikWar1: war1(),
  t2MusikWar2: war2(),
  t2MusikAkhir: akhir(),
};
