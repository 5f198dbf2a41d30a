// Sound elements of things that are hit, dropped, rung or sprung. `keras` is an element's level.
import { BERGEMA, loncengZb } from '../alat-musik';
import { desauZb, frekuensiMidi, GETAR_PEGAS_ZB, GETAR_TIUP_ZB, nadaZb } from '../blok';
import type { SaluranZb } from '../graf';
import { TABEL_MUSIK_ZB } from '../tabel-musik';

/** The partials of a handbell. */
export const GENTA = { rasio: [1, 1.47, 2.09, 2.56, 3.2] };
/**
 * Spread first into the options of both spring sounds, so a key written after the spread wins over
 * the one here. `as const` keeps the wave type a literal instead of a plain string.
 */
const PEGAS = { tipe: 'triangle', a: 0.004, h: 0.05, getar: GETAR_PEGAS_ZB, getarL: 0.7 } as const;

/** A pop. */
export function letupZb(v: SaluranZb, t: number, keras: number) {
  nadaZb(v, t, 380, 980, keras, { geser: 0.05, a: 0.002, d: 0.09 });
  desauZb(v, t, 0.4 * keras, { bp: 2500, d: 0.015 });
}

/** A clink of glass. */
export function dentingZb(v: SaluranZb, t: number, f: number, keras: number, luruh = 0.4) {
  nadaZb(v, t, f, 0, keras, { a: 0.002, d: luruh });
  // The upper partial is weaker and dies sooner, as in a struck object: for `f` 1000 and the
  // default `luruh` it lies at 2760 with 0.3 of the level and a decay of 0.12 against 0.4.
  nadaZb(v, t, 2.76 * f, 0, 0.3 * keras, { a: 0.001, d: 0.3 * luruh });
}

/** A boing. */
export function pegasZb(v: SaluranZb, t: number, keras: number, f = 280, naik = true) {
  // From the default 280 the pitch goes to 672 when rising and to 140 when falling, and the fall
  // is given five times as long a `geser`.
  nadaZb(v, t, f, (naik ? 2.4 : 0.5) * f, keras, { ...PEGAS, geser: naik ? 0.07 : 0.35, d: 0.45, getarT: 0.06 });
}

/**
 * Unlike `pegasZb` it has a fixed range, from 140 up to three times that, and starts an octave
 * below the other's default.
 */
export function pegasNaikZb(v: SaluranZb, t: number, keras: number) {
  nadaZb(v, t, 140, 420, keras, { ...PEGAS, geser: 0.1, d: 0.5, getarT: 0.08 });
}

/**
 * The second frequency is half the first, so the drop is one octave for any `f`, 700 to 350 by
 * default.
 */
export function blipTurunZb(v: SaluranZb, t: number, keras: number, f = 700) {
  nadaZb(v, t, f, 0.5 * f, keras, { geser: 0.04, a: 0.002, d: 0.07 });
}

/** A slap. */
export function tamparZb(v: SaluranZb, t: number, keras: number) {
  desauZb(v, t, keras, { hp: 1500, d: 0.045 });
  nadaZb(v, t, 240, 160, 0.6 * keras, { a: 0.001, d: 0.05 });
}

/** A boom. */
export function dentumZb(v: SaluranZb, t: number, f0: number, f1: number, keras: number, lama = 0.3) {
  // The slide is tied to the length, so it covers the same share of a short boom as of a long one:
  // 0.21 for the default 0.3.
  nadaZb(v, t, f0, f1, keras, { geser: 0.7 * lama, a: 0.003, d: lama });
}

/** A thud. */
export function gedebukZb(v: SaluranZb, t: number, keras: number, f = 130) {
  // By default the tone falls from 130 to 71.5, and the short dull noise on top marks the impact.
  dentumZb(v, t, f, 0.55 * f, keras, 0.18);
  desauZb(v, t, 0.35 * keras, { lp: 800, d: 0.03 });
}

/** A knock. */
export function ketukZb(v: SaluranZb, t: number, keras: number) {
  nadaZb(v, t, 520, 260, keras, { tipe: 'triangle', geser: 0.06, a: 0.002, d: 0.08 });
  desauZb(v, t, 0.3 * keras, { bp: 1200, d: 0.03 });
}

export function klikZb(v: SaluranZb, t: number, keras: number, f = 2500) {
  desauZb(v, t, keras, { bp: f, q: 2, a: 0.001, d: 0.012 });
}

/** A crackle. */
export function kresekZb(v: SaluranZb, t: number, keras: number) {
  // Six clicks with gaps of 8 to 28 ms, so the last one starts 40 to 140 ms after `t`. Each turn
  // draws three times here from the shared generator: level, pitch, then gap. Changing the number
  // or order of draws alters the random values of later sounds too.
  for (let i = 0, saat = t; i < 6; i++, saat += 0.008 + 0.02 * v.acak()) {
    klikZb(v, saat, (0.6 + 0.4 * v.acak()) * keras, 1800 + 1400 * v.acak());
  }
}

/** A bubble. */
export function gelembungZb(v: SaluranZb, t: number, keras: number, f = 300) {
  nadaZb(v, t, f, 2.4 * f, keras, { geser: 0.04, a: 0.003, d: 0.05 });
}

export function gentaZb(v: SaluranZb, t: number, keras: number, f = 880) {
  loncengZb(v, t, f, keras, 0.9, GENTA);
}

/** A metal bar. */
export function bilahZb(v: SaluranZb, t: number, f: number, keras: number) {
  loncengZb(v, t, f, keras, 1.2, BERGEMA);
}

/** A spoon on a bowl. */
export function mangkukZb(v: SaluranZb, t: number, f: number, keras: number) {
  // The partials lie off the whole-number multiples, which gives the metallic ring: `f` 500 leads
  // to 500, 1355, 2550 and 4100.
  loncengZb(v, t, f, keras, 0.7, { rasio: [1, 2.71, 5.1, 8.2] });
}

/** A jingle. */
export function kerincingZb(v: SaluranZb, t: number, keras: number) {
  loncengZb(v, t, 1150, keras, 0.18, GENTA);
  klikZb(v, t, 0.6 * keras, 3000);
}

/** A wooden clog. */
export function keletakZb(v: SaluranZb, t: number, keras: number, f: number) {
  // All parts follow `f`, so a pair of clogs can differ by pitch alone: 400 gives tones at 400 and
  // 920 and noise around 600.
  nadaZb(v, t, f, 0, keras, { a: 0.001, d: 0.07 });
  nadaZb(v, t, 2.3 * f, 0, 0.4 * keras, { a: 0.001, d: 0.03 });
  desauZb(v, t, 0.3 * keras, { bp: 1.5 * f, q: 2, d: 0.02 });
}

export function pipZb(v: SaluranZb, t: number, keras: number, f = 620) {
  nadaZb(v, t, f, 0.7 * f, keras, { tipe: 'triangle', geser: 0.05, a: 0.002, d: 0.07 });
  desauZb(v, t, 0.2 * keras, { bp: 2000, d: 0.015 });
}

/** A whistle. */
export function peluitZb(v: SaluranZb, t: number, keras: number) {
  nadaZb(v, t, 2300, 1750, keras, { geser: 0.35, a: 0.01, h: 0.2, d: 0.15, getar: GETAR_TIUP_ZB, getarT: 0 });
}

/** A crash of scrap. */
export function gubrakZb(v: SaluranZb, t: number, keras: number) {
  desauZb(v, t, keras, { bp: 500, q: 0.8, a: 0.002, d: 0.12 });
  dentumZb(v, t, 90, 60, 0.7 * keras, 0.12);
  nadaZb(v, t, 80, 70, 0.4 * keras, { tipe: 'sawtooth', lp: 600, a: 0.002, d: 0.08 });
}

/** A bicycle bell. */
export function kringZb(v: SaluranZb, t: number, keras: number) {
  // Drawn once and used for both strikes, so they stay one bell: a draw of 0.5 gives 1400 and,
  // 0.12 s later, a softer 1428.
  const f = 1250 + 300 * v.acak();
  loncengZb(v, t, f, keras, 0.35, GENTA);
  loncengZb(v, t + 0.12, 1.02 * f, 0.45 * keras, 0.2, GENTA);
}

/** An electric buzz. */
export function dengungZb(v: SaluranZb, t: number, lama: number, keras: number) {
  // Attack, hold and decay add up to `lama`: for 0.5 that is 0.01 + 0.44 + 0.05. It must be longer
  // than 0.06, or the hold would turn negative.
  nadaZb(v, t, 110, 0, keras, { tipe: 'square', bp: 1000, a: 0.01, h: lama - 0.06, d: 0.05, am: [34, 0.8] });
}

/** A string that snaps. */
export function tasZb(v: SaluranZb, t: number, keras: number) {
  nadaZb(v, t, 1900, 1200, keras, { tipe: 'triangle', geser: 0.05, a: 0.001, d: 0.12 });
  klikZb(v, t, 0.8 * keras, 3500);
}

/** A taut string that hums. */
export function ngingZb(v: SaluranZb, t: number, keras: number) {
  nadaZb(v, t, 1320, 1400, keras, { geser: 0.5, h: 0.35, d: 0.6 });
  // Both frequencies are twice those of the line above, so the overtone stays an octave higher
  // throughout the slide; its shorter hold and decay let it fade first.
  nadaZb(v, t, 2640, 2800, 0.3 * keras, { geser: 0.5, h: 0.2, d: 0.4 });
}

/** Two toots. */
export function tetotZb(v: SaluranZb, t: number, keras: number) {
  for (const tunda of [0, 0.16]) {
    // Two notes sound together in each toot. Their hold and decay last 0.11 s, which leaves a
    // short gap before the second toot at 0.16.
    for (const f of [587, 740]) nadaZb(v, t + tunda, f, 0, keras, { tipe: 'square', lp: 3000, h: 0.08, d: 0.03 });
  }
}

/** A squelch. */
export function pencetZb(v: SaluranZb, t: number, keras: number) {
  desauZb(v, t, keras, { lp: 1500, d: 0.05 });
  nadaZb(v, t, 220, 140, 0.7 * keras, { a: 0.001, d: 0.06 });
}

/** A fall and its bounce. */
export function jatuhZb(v: SaluranZb, t: number, keras: number) {
  dentumZb(v, t, 110, 55, keras, 0.2);
  // The bounce starts before the first thud has fully decayed, and is lower and softer so that it
  // does not sound like a second fall.
  dentumZb(v, t + 0.14, 95, 50, 0.8 * keras, 0.2);
  desauZb(v, t, 0.4 * keras, { lp: 700, d: 0.08 });
}

/** A hard shell that cracks. */
export function retakZb(v: SaluranZb, t: number, keras: number) {
  // The slow falling tone carries the sound, while the ring and the click, both starting with it,
  // supply the hard edge.
  nadaZb(v, t, 640, 300, keras, { tipe: 'triangle', geser: 0.25, a: 0.001, d: 0.45 });
  loncengZb(v, t, 610, 0.4 * keras, 0.4, { rasio: [1, 1.58, 2.31] });
  klikZb(v, t, 0.5 * keras, 2000);
}

/** Sparkles, scattered over `rentang` seconds. */
export function percikZb(v: SaluranZb, t: number, rentang: number, banyak: number, keras: number) {
  const { percik } = TABEL_MUSIK_ZB;
  for (let i = 0; i < banyak; i++) {
    // The table holds MIDI note numbers. The index stays within it as long as the generator gives
    // values from 0 up to but not including 1.
    const f = frekuensiMidi(percik[Math.floor(v.acak() * percik.length)]);
    // Starts are drawn independently, so notes may overlap or come out of order, and one that
    // starts near the end of `rentang` rings on past it.
    nadaZb(v, t + v.acak() * rentang, f, 0, keras, { a: 0.002, d: 0.25, gema: true });
  }
}
