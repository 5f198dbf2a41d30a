/*
 * Recipes for eleven more action kinds, in the same form as the garden side's table: `khas`
 * schedules a whole scene against `t`, and `aksen` gives the short reminder. Layers that belong
 * together share one envelope object, so that they start and stop as one. Two recipes also call
 * the music player, and the meteor draws on the voice's own random source, so its bubbles differ
 * between plays. The bus engine and the meatball tables stand apart from the main table because of
 * their size.
 */
import type { KindZombi } from '../../aksi';
import { angklungZb, BERGEMA, dentingFraseZb, gongZb, klaksonZb } from '../alat-musik';
import { desauZb, frekuensiMidi, GETAR_VOKAL_ZB, nadaZb, suaraVokalZb } from '../blok';
import type { SaluranZb } from '../graf';
import { BIRAMA_INTI, mainFraseMusikZb, mainPotonganMusikZb } from '../pemain';
import { deretNot, not } from '../tabel-musik';
import {
  bilahZb,
  blipTurunZb,
  dengungZb,
  dentingZb,
  dentumZb,
  gedebukZb,
  gelembungZb,
  gentaZb,
  gubrakZb,
  keletakZb,
  kerincingZb,
  klikZb,
  kresekZb,
  kringZb,
  letupZb,
  mangkukZb,
  ngingZb,
  pegasZb,
  peluitZb,
  tamparZb,
  tasZb,
  tetotZb,
} from './benda';
import { desauTurunZb, desisZb, hembusZb, kepakZb, sorakZb, srekZb, srutZb, wusZb } from './udara';
import { larikSuling, type ResepAksiZb } from './umum';

/**
 * Two sawtooths and a noise bed under one envelope of 1 + 6 + 1.5 = 8.5 s, just short of the bus
 * recipe's `lama` of 8.6. The upper tone is 66.5 and not 66, the exact fifth over 44: its second
 * harmonic, 133, then beats once a second against the third harmonic of 44, 132.
 */
function mesinBus(v: SaluranZb, t: number, g: number) {
  const selubung = { a: 1, h: 6, d: 1.5 };
  for (const [f, keras] of [
    [44, 0.16],
    [66.5, 0.09],
  ]) {
    const osc = nadaZb(v, t, f, 0, keras * g, {
      ...selubung,
      tipe: 'sawtooth',
      lp: 380,
      q: 1.2,
      am: [4.5, 0.25, 'sine'],
    });
    // The pitch sinks to 0.8 of itself during the 1.5 s decay, for example from 44 to 35.2.
    // `setValueAtTime` pins the start at `t + 7`; without it the ramp would run from the previous
    // event and the engine would sag much too early.
    osc.frequency.setValueAtTime(f, t + 7).exponentialRampToValueAtTime(0.8 * f, t + 8.5);
  }
  desauZb(v, t, 0.06 * g, { ...selubung, lp: 180 });
}

/** When the small meatballs land, and their pitches. */
const JATUH_BAKSO = [2.42, 2.55, 2.63, 2.79, 2.88, 3.02, 3.1, 3.24, 3.37, 3.45, 3.58, 3.66];
/**
 * Read by the index of `JATUH_BAKSO`, so both lists must keep the same length, now twelve. A
 * missing entry would pass `undefined` as the pitch.
 */
const NADA_BAKSO = [180, 220, 160, 240, 200, 170, 260, 190, 230, 150, 210, 180];

export const RESEP_LAPAR_ZB = {
  esteh: {
    gain: 2.6,
    lama: 3,
    khas(v, t, g) {
      letupZb(v, t, 0.3);
      desauZb(v, t + 0.45, 0.16 * g, { bp: 700, f1: 2600, q: 3, a: 0.1, h: 0.45, d: 0.18 });
      // The bubbles start between 0.5 and 0.94 and climb from 260 to 380, inside the slurping
      // noise that runs from 0.45 to 1.18.
      for (let k = 0; k < 5; k++) gelembungZb(v, t + 0.5 + 0.11 * k, 0.05, 260 + 30 * k);
      suaraVokalZb(v, t + 1.4, 'a', [[0, 300, 0.32, 470]], 0.22);
      wusZb(v, t + 1.8, 0.55, 0.2 * g);
      dentingZb(v, t + 1.95, 2637, 0.07);
      dentingZb(v, t + 2.12, 3136, 0.06);
      dentingZb(v, t + 2.3, 2794, 0.05);
    },
    aksen: (v, t) => dentingZb(v, t, 2637, 0.07),
    lamaAksen: 0.4,
  },
  sandal: {
    gain: 1.8,
    lama: 3.3,
    khas(v, t, g) {
      tamparZb(v, t + 0.3, 0.32);
      tamparZb(v, t + 0.42, 0.28);
      dengungZb(v, t + 0.5, 0.32, 0.12);
      wusZb(v, t + 1, 0.6, 0.22 * g);
      pegasZb(v, t + 2.6, 0.18);
      blipTurunZb(v, t + 2.9, 0.25);
    },
    aksen: (v, t) => tamparZb(v, t, 0.2),
    lamaAksen: 0.2,
  },
  tahu: {
    gain: 1.3,
    lama: 3.7,
    khas(v, t, g) {
      desisZb(v, t, 0.65, 0.11);
      for (const saat of [0.2, 0.36, 0.52]) kerincingZb(v, t + saat, 0.2);
      // Shared by both tones. Attack, hold and decay make 2.6 s, the same as `geser`, so the glide
      // fills the whole note. It ends at 3.2, and the voice follows at 3.3.
      const melayang = { geser: 2.6, a: 0.4, h: 1.7, d: 0.5 };
      nadaZb(v, t + 0.6, 233, 262, 0.07 * g, { ...melayang, getar: GETAR_VOKAL_ZB });
      // Starts and ends about a fifth above the tone before it (349 over 233, 392 over 262), so
      // the two glide in parallel.
      nadaZb(v, t + 0.6, 349, 392, 0.03 * g, { ...melayang, tipe: 'triangle' });
      suaraVokalZb(
        v,
        t + 3.3,
        'a',
        [
          [0, 420, 0.12],
          [0.15, 560, 0.18],
        ],
        0.22,
      );
    },
    aksen: (v, t) => kerincingZb(v, t, 0.15),
    lamaAksen: 0.3,
  },
  bakso: {
    gain: 1.9,
    lama: 4.1,
    khas(v, t, g) {
      // The rolling noise lasts 0.25 + 2.9 + 0.45 = 3.6 s, which is when the whistle blows. The
      // five bowls, from 1 to 3, are struck while it rolls.
      desauZb(v, t, 0.1 * g, { bp: 260, q: 1.2, a: 0.25, h: 2.9, d: 0.45, am: [38, 0.85] });
      gedebukZb(v, t + 0.8, 0.35);
      for (const [k, midi] of deretNot('D6 A5 E6 B5 G5').entries())
        mangkukZb(v, t + 1 + 0.5 * k, frekuensiMidi(midi), 0.1);
      peluitZb(v, t + 3.6, 0.1);
    },
    aksen: (v, t) => mangkukZb(v, t, frekuensiMidi(not('B5')), 0.08),
    lamaAksen: 0.7,
  },
  skuter: {
    gain: 1.55,
    lama: 4.5,
    khas(v, t, g) {
      // Both engine layers take this envelope of 4 s, so they fall silent just as the crash comes
      // at 4. `as const` keeps `am` a tuple; a plain array of numbers and a string would not fit
      // the option's type.
      const knalpot = { a: 0.15, h: 3.6, d: 0.25, am: [9, 0.9, 'sawtooth'] } as const;
      nadaZb(v, t, 68, 84, 0.16 * g, { ...knalpot, tipe: 'sawtooth', geser: 2, lp: 1100 });
      desauZb(v, t, 0.07 * g, { ...knalpot, bp: 700, q: 0.8 });
      kringZb(v, t + 1.6, 0.14);
      kringZb(v, t + 2.45, 0.12);
      kringZb(v, t + 3.3, 0.13);
      gubrakZb(v, t + 4, 0.3);
    },
    aksen: (v, t) => gubrakZb(v, t, 0.15),
    lamaAksen: 0.2,
  },
  layangan: {
    gain: 1.1,
    lama: 7.8,
    khas(v, t, g) {
      // The attack of 0.6 replaces the usual 0.45 of the length, here 0.63.
      wusZb(v, t, 1.4, 0.24 * g, true, { a: 0.6 });
      kepakZb(v, t + 0.4, 1.1, 0.11);
      ngingZb(v, t + 1.6, 0.13);
      suaraVokalZb(
        v,
        t + 1.8,
        'e',
        [
          [0, 300, 0.12],
          [0.18, 330, 0.12],
          [0.36, 360, 0.22, 520],
        ],
        0.2,
      );
      sorakZb(v, t + 3, 1.4, 0.18);
      // Two chords of 0.9 s, a second apart, start together with the cheer.
      angklungZb(v, t + 3, deretNot('G4 B4 D5 G5'), 0.9, 0.05, BERGEMA);
      angklungZb(v, t + 4, deretNot('G4 C5 E5 G5'), 0.9, 0.05, BERGEMA);
      wusZb(v, t + 5, 1.2, 0.24 * g);
      tasZb(v, t + 7.4, 0.2);
    },
    aksen: (v, t) => kepakZb(v, t, 0.35, 0.08),
    lamaAksen: 0.4,
  },
  odong: {
    gain: 1,
    lama: 8.8,
    khas(v, t, g) {
      // The music is given 8.6 s, which leaves 0.2 s before the voice's `lama` runs out. The horn,
      // the shout and the chime are laid over it.
      mainFraseMusikZb(v, t, 8.6, g, 6);
      tetotZb(v, t + 0.3, 0.07);
      suaraVokalZb(v, t + 1.4, 'e', [[0, 520, 0.22, 760]], 0.15);
      bilahZb(v, t + 2.6, 1046, 0.11);
    },
    aksen: (v, t) => dentingFraseZb(v, t, not('G6'), 0.07),
    lamaAksen: 0.6,
  },
  bus: {
    gain: 1.1,
    lama: 8.6,
    khas(v, t, g) {
      mesinBus(v, t, g);
      desauZb(v, t + 1, 0.12, { hp: 2500, a: 0.01, d: 0.6 });
      klikZb(v, t + 1.3, 0.25);
      for (const [k, midi] of deretNot('G4 C5 E5').entries()) {
        // Plays a three-note call with its last note held about twice as long. The loop also sets
        // two quicker repeats, from 4.3 and from 5.5, at 0.7 and 0.55 of the level. For k = 2 the
        // starts are 3.5, 4.86 and 6.06.
        klaksonZb(v, t + 2.5 + 0.5 * k, midi, k < 2 ? 0.42 : 0.85, 0.12 * g, BERGEMA);
        hembusZb(v, t + 2.5 + 0.5 * k, 0.18);
        klaksonZb(v, t + 4.3 + 0.28 * k, midi, k < 2 ? 0.24 : 0.5, 0.12 * g * 0.7, BERGEMA);
        klaksonZb(v, t + 5.5 + 0.28 * k, midi, k < 2 ? 0.24 : 0.5, 0.12 * g * 0.55, BERGEMA);
      }
      for (const saat of [4, 4.8, 5.6, 6.4]) hembusZb(v, t + saat, 0.12);
    },
    aksen: (v, t) => klaksonZb(v, t, not('E5'), 0.3, 0.07),
    lamaAksen: 0.5,
  },
  meteor: {
    gain: 1,
    lama: 10.4,
    khas(v, t, g) {
      // The whistle's envelope makes 0.3 + 0.6 + 0.4 = 1.3 s, and the whoosh swells for 1.1 of its
      // 1.3 s. Both thus run out at the impact at 1.3; shift all of them together.
      nadaZb(v, t, 2400, 260, 0.11 * g, { tipe: 'triangle', a: 0.3, h: 0.6, d: 0.4, getar: GETAR_VOKAL_ZB });
      wusZb(v, t, 1.3, 0.18 * g, true, { a: 1.1 });
      dentumZb(v, t + 1.3, 95, 36, 0.5 * g, 0.6);
      for (let k = 0; k < 4; k++) gelembungZb(v, t + 1.34 + 0.07 * k, 0.09, 200 + 60 * k);
      desauZb(v, t + 1.3, 0.2, { lp: 500, d: 0.25 });
      kresekZb(v, t + 2.3, 0.3);
      desauZb(v, t + 2.3, 0.14, { bp: 1800, d: 0.12 });
      // The thuds run from 2.42 to 3.66, after the burst at 2.3 and before the splash at 3.7.
      for (const [k, saat] of JATUH_BAKSO.entries()) gedebukZb(v, t + saat, 0.16, NADA_BAKSO[k]);
      suaraVokalZb(
        v,
        t + 2.6,
        'e',
        [
          [0, 380, 0.09],
          [0.13, 350, 0.09],
          [0.26, 320, 0.11],
        ],
        0.14,
      );
      desauTurunZb(v, t + 3.7, 0.28);
      for (let k = 0; k < 34; k++) {
        // The random shift is scaled by 0.08, well under the step of 0.19, so the bubbles keep
        // their order without sounding regular. From k = 22, near 7.98, they get quieter, as the
        // closing whoosh enters at 8. The last unshifted start is 10.07, inside `lama`.
        gelembungZb(v, t + 3.8 + 0.19 * k + 0.08 * v.acak(), k < 22 ? 0.05 : 0.035, 120 + 200 * v.acak());
      }
      wusZb(v, t + 8, 1.6, 0.1);
    },
    aksen: (v, t) => gedebukZb(v, t, 0.18, 200),
    lamaAksen: 0.3,
  },
  nenek: {
    gain: 0.8,
    lama: 13.2,
    khas(v, t, g) {
      desisZb(v, t, 1.1, 0.1);
      gentaZb(v, t + 0.15, 0.1, 1480);
      gentaZb(v, t + 0.4, 0.08, 1480);
      gongZb(v, t + 1.2, 293.7, 0.2, 2.6, BERGEMA);
      // The offsets count from `t`, not from the gong; the first note comes 0.05 s after it.
      larikSuling(v, t, 0.22, [1.25, 'D5', 0.2], [1.47, 'E5', 0.2], [1.69, 'G5', 0.24], [1.95, 'D6', 1]);
      srekZb(v, t + 1.5, 0.9, 0.09);
      wusZb(v, t + 2.4, 1.4, 0.15, true, { bp: 400, f1: 900 });
      nadaZb(v, t + 2.4, 196, 220, 0.06, { a: 0.5, h: 0.4, d: 0.6 });
      bilahZb(v, t + 2.7, 1568, 0.08);
      srutZb(v, t + 3.8, 0.14);
      srutZb(v, t + 4, 0.16);
      suaraVokalZb(v, t + 4.25, 'a', [[0, 300, 0.55, 430]], 0.2);
      // Starting at 5 leaves the piece 8.2 s of the 13.2 in `lama`. A slower tempo would need a
      // longer `lama`.
      mainPotonganMusikZb(v, t + 5, BIRAMA_INTI, 120, 1.2 * g);
    },
    aksen: (v, t) => bilahZb(v, t, 1568, 0.06),
    lamaAksen: 1.2,
  },
  bakiakLapar: {
    gain: 3.6,
    lama: 3.4,
    khas(v, t) {
      // The reverse of the garden clogs: the level rises from 0.08 to 0.144, so the steps seem to
      // come nearer, on higher pitches.
      for (let k = 0; k < 9; k++) keletakZb(v, t + 0.1 + 0.34 * k, 0.08 + 0.008 * k, k % 2 ? 880 : 740);
    },
    aksen: (v, t) => keletakZb(v, t, 0.1, 880),
    lamaAksen: 0.1,
  },
} satisfies Partial<Record<KindZombi, ResepAksiZb>>;
