/*
 * Recipes for the moments of a round that are not actions, such as the countdown, the win and a
 * hit. The caller looks up a moment by name, reads its bus, spacing, gain and length, and calls
 * `main` with a start time and a running number. Just two entries use that number; the others
 * sound the same on each call, apart from random detail. The win is the one entry whose end
 * depends on a value returned while it is being scheduled.
 */
import { angklungZb, BERGEMA, gongZb, kendangZb, loncengZb, sulingZb } from '../alat-musik';
import { desauZb, nadaZb } from '../blok';
import type { SaluranZb } from '../graf';
import { BIRAMA_INTI, lamaKetukan, mainPotonganMusikZb } from '../pemain';
import { deretNot, not } from '../tabel-musik';
import { dentingZb, dentumZb, GENTA, gedebukZb, gentaZb, ketukZb, klikZb, kresekZb, pegasZb } from './benda';
import { sorakZb, wusZb } from './udara';
import { larikSuling } from './umum';

/**
 * The keys of the table below. Since that is a full `Record`, a name added here won't compile
 * until it has a recipe.
 */
export type MomenZb =
  | 'ayo'
  | 'hitung'
  | 'brak'
  | 'pingsan'
  | 'menang'
  | 'kalah'
  | 'kena'
  | 'lolos'
  | 'bonus'
  | 'lompat'
  | 'ambang'
  | 'potong';

interface ResepMomenZb {
  /**
   * The same names appear among the volume settings that `atur` takes.
   */
  bus: 'akhir' | 'benturan';
  /** The least seconds between two of them. */
  jeda: number;
  gain: number;
  /**
   * Seconds the sound needs; keep it past the last thing that `main` schedules.
   */
  lama: number;
  /** `urutan` counts the countdown's beats from 0, and the hits. */
  main(v: SaluranZb, t: number, urutan: number): void;
}

/**
 * Used both for the length and for the playing of the win, which would drift apart if each had its
 * own number.
 */
const TEMPO_MENANG = 144;

export const RESEP_MOMEN_ZB: Readonly<Record<MomenZb, ResepMomenZb>> = {
  ayo: {
    bus: 'akhir',
    jeda: 0.2,
    gain: 1,
    lama: 1.4,
    main(v, t) {
      gentaZb(v, t, 0.2);
      larikSuling(v, t, 0.22, [0.22, 'G4', 0.15], [0.38, 'A4', 0.15], [0.54, 'B4', 0.15], [0.7, 'D5', 0.5]);
      kendangZb(v, t + 0.22, 'dhung', 0.24);
      kendangZb(v, t + 0.7, 'dhung', 0.26);
    },
  },
  hitung: {
    bus: 'akhir',
    jeda: 0.35,
    gain: 1,
    lama: 0.8,
    main(v, t, urutan) {
      // `not` gives a MIDI number, so adding `urutan` lifts each beat by a semitone: 0 is D5, 1 is
      // D sharp, 2 is E5.
      sulingZb(v, t, not('D5') + urutan, 0.5, 0.26, BERGEMA);
      kendangZb(v, t, 'dhung', 0.24);
    },
  },
  brak: {
    bus: 'akhir',
    jeda: 0.2,
    gain: 1.8,
    lama: 1.6,
    main(v, t) {
      dentumZb(v, t, 96, 34, 0.75, 0.75);
      dentumZb(v, t, 180, 70, 0.35, 0.25);
      desauZb(v, t, 0.5, { bp: 1100, f1: 500, q: 0.6, a: 0.002, d: 0.6, gema: true });
      desauZb(v, t, 0.3, { lp: 400, a: 0.002, h: 0.1, d: 0.9 });
      kresekZb(v, t + 0.005, 0.45);
      // Debris: sixteen clicks strewn over 0.7 s, each with its own random time, strength and
      // pitch, so no two crashes are alike. The three thuds after it come late, like heavy pieces
      // landing.
      for (let i = 0; i < 16; i++) klikZb(v, t + 0.03 + 0.7 * v.acak(), 0.12 + 0.16 * v.acak(), 1200 + 2600 * v.acak());
      gedebukZb(v, t + 0.42, 0.3, 150);
      gedebukZb(v, t + 0.6, 0.3, 120);
      gedebukZb(v, t + 0.74, 0.3, 170);
    },
  },
  pingsan: {
    bus: 'akhir',
    jeda: 0.2,
    gain: 1.6,
    lama: 1.9,
    main(v, t) {
      pegasZb(v, t, 0.2, 620, false);
      pegasZb(v, t + 0.38, 0.18, 520, false);
      // Three strokes on one pitch, with gaps of 0.23 and then 0.14 and falling levels, like a
      // bell bouncing to rest.
      loncengZb(v, t + 0.75, 1180, 0.16, 0.4, GENTA);
      loncengZb(v, t + 0.98, 1180, 0.1, 0.4, GENTA);
      loncengZb(v, t + 1.12, 1180, 0.06, 0.4, GENTA);
    },
  },
  menang: {
    bus: 'akhir',
    jeda: 1.5,
    gain: 1,
    lama: 64 * lamaKetukan(TEMPO_MENANG) + 2.6,
    main(v, t) {
      // The player returns the length of the piece, and the finale hangs on that. `lama` reckons
      // the same length ahead as 64 beats and adds 2.6 s for the finale, so a change to the piece
      // must be carried over there.
      const penutup = t + mainPotonganMusikZb(v, t, BIRAMA_INTI, TEMPO_MENANG, 1.25);
      larikSuling(v, penutup, 0.24, [0, 'G5', 0.09], [0.1, 'B5', 0.09], [0.2, 'D6', 0.09], [0.3, 'G6', 0.9]);
      angklungZb(v, penutup + 0.3, deretNot('G4 B4 D5 G5'), 1.2, 0.06, BERGEMA);
      gongZb(v, penutup + 0.3, 196, 0.18, 2.4, BERGEMA);
      sorakZb(v, penutup + 0.2, 2.2, 0.2);
    },
  },
  kalah: {
    bus: 'akhir',
    jeda: 1.5,
    gain: 1,
    lama: 2.8,
    main(v, t) {
      for (const [k, midi] of deretNot('D5 B4 A4 G4').entries())
        sulingZb(v, t + 0.36 * k, midi, 0.3, 0.2, { turun: 70 });
      // `turun` grows from 70 to 400 and 500, so the last two notes droop far more than the four
      // before them. The final one ends at 2.5.
      sulingZb(v, t + 1.5, not('G4'), 0.32, 0.2, { turun: 400 });
      sulingZb(v, t + 1.9, not('D4'), 0.6, 0.2, { turun: 500 });
    },
  },
  kena: {
    bus: 'benturan',
    jeda: 0.12,
    gain: 3.6,
    lama: 0.3,
    // Even numbers give the thud and odd ones the knock, so quick hits don't repeat one sound.
    // Both functions must go on accepting the same three arguments.
    main: (v, t, urutan) => (urutan % 2 ? ketukZb : gedebukZb)(v, t, 0.2),
  },
  lolos: { bus: 'benturan', jeda: 0.3, gain: 2.6, lama: 0.5, main: (v, t) => dentingZb(v, t, 2093, 0.12, 0.45) },
  bonus: {
    bus: 'benturan',
    jeda: 0.1,
    gain: 2.2,
    lama: 0.9,
    main(v, t) {
      nadaZb(v, t, 1568, 0, 0.09, { a: 0.012, d: 0.6 });
      nadaZb(v, t + 0.09, 2349, 0, 0.07, { a: 0.012, d: 0.7 });
    },
  },
  lompat: {
    bus: 'benturan',
    jeda: 0.12,
    gain: 3.6,
    lama: 0.25,
    main(v, t) {
      nadaZb(v, t, 260, 470, 0.17, { tipe: 'triangle', geser: 0.1, a: 0.015, d: 0.13 });
      desauZb(v, t, 0.05, { bp: 1400, d: 0.08 });
    },
  },
  ambang: {
    bus: 'akhir',
    jeda: 0.2,
    gain: 1,
    lama: 2.8,
    main(v, t) {
      gongZb(v, t, 110, 0.3, 2.6);
      // Each heartbeat is a pair, the second 0.18 s later, lower and softer. The last falls at
      // 2.38, while the gong still rings.
      for (const denyut of [0.6, 1.4, 2.2]) {
        dentumZb(v, t + denyut, 70, 45, 0.3, 0.2);
        dentumZb(v, t + denyut + 0.18, 66, 42, 0.22, 0.2);
      }
    },
  },
  potong: { bus: 'akhir', jeda: 0.2, gain: 2, lama: 0.6, main: (v, t) => wusZb(v, t, 0.5, 0.22) },
};
