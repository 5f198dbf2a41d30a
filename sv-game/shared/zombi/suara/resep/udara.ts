// Sound elements of moving air and of voices. `keras` is an element's level.
import {
  arahStereoZb,
  desauZb,
  keluaran,
  nadaZb,
  type OpsiBlokZb,
  osilator,
  selubungZb,
  suaraVokalZb,
  sumberDerau,
} from '../blok';
import { buatSaring, type SaluranZb } from '../graf';
import { dentumZb, klikZb } from './benda';

/** A whoosh. */
export function wusZb(v: SaluranZb, t: number, lama: number, keras: number, naik = true, opsi: OpsiBlokZb = {}) {
  // Without options the band sweeps from 450 to 2800, or back when `naik` is false. The decay is
  // whatever the attack leaves of `lama`, so `a` must stay below `lama`: 1.3 with an attack of 1.1
  // decays for 0.2. Other fields of `opsi` are ignored.
  const { bp = naik ? 450 : 2800, f1 = naik ? 2800 : 450, a = 0.45 * lama, ke } = opsi;
  desauZb(v, t, keras, { bp, f1, q: 0.8, a, d: lama - a, ke });
}

/** A sizzle of hot oil. */
export function desisZb(v: SaluranZb, t: number, lama: number, keras: number) {
  // The three parts add up to `lama`, which must be at least 0.2 or the hold turns negative.
  desauZb(v, t, keras, { hp: 4200, a: 0.03, h: lama - 0.2, d: 0.17 });
  // The number of crackles grows with the length: 0.65 s gives 12 and 1.1 s gives 20.
  for (let i = 0; i < 18 * lama; i++) klikZb(v, t + v.acak() * lama, (0.4 + v.acak()) * keras, 3000 + 3000 * v.acak());
}

/** A flutter. */
export function kepakZb(v: SaluranZb, t: number, lama: number, keras: number) {
  desauZb(v, t, keras, { bp: 900, a: 0.05, h: lama - 0.2, d: 0.15, am: [28, 0.9] });
}

/** A scraping that dies down. */
export function srekZb(v: SaluranZb, t: number, lama: number, keras: number) {
  // The scrapes come at uneven gaps and go round three bands, 1300, 1600 and 1900, so they don't
  // merge into a buzz. The level falls in a straight line towards 0.4 of `keras`; 0.8 s holds
  // about 8 to 11 scrapes.
  for (let i = 0, lewat = 0; lewat < lama; i++, lewat += 0.075 + 0.03 * v.acak()) {
    desauZb(v, t + lewat, keras * (1 - (0.6 * lewat) / lama), { bp: 1300 + 300 * (i % 3), q: 0.8, a: 0.006, d: 0.05 });
  }
}

/** A cheering crowd. */
export function sorakZb(v: SaluranZb, t: number, lama: number, keras: number) {
  desauZb(v, t, 0.4 * keras, { bp: 1300, q: 0.6, a: 0.3 * lama, h: 0.3 * lama, d: 0.4 * lama });
  for (let i = 0; i < 6; i++) {
    const f = 330 + 260 * v.acak();
    const suku = [0, f, 0.28 + 0.2 * v.acak(), f * (1.25 + 0.3 * v.acak())] as const;
    // Six rising shouts over the noise bed start at random within the first 0.6 of the length, so
    // that the later ones have time to finish. They take turns between two vowels and are spread
    // from side to side.
    suaraVokalZb(v, t + v.acak() * 0.6 * lama, i % 2 ? 'e' : 'a', [suku], 0.55 * keras, { pan: 1.4 * v.acak() - 0.7 });
  }
}

/** A deep puff. */
export function hembusZb(v: SaluranZb, t: number, keras: number) {
  nadaZb(v, t, 92, 58, keras, { geser: 0.6, a: 0.12, d: 0.5 });
}

/** A sniff. */
export function srutZb(v: SaluranZb, t: number, keras: number) {
  desauZb(v, t, keras, { bp: 1600, f1: 2800, q: 2, a: 0.06, d: 0.06 });
}

/** The breath before a sneeze. */
export function bersinTarikZb(v: SaluranZb, t: number, lama: number, keras: number) {
  desauZb(v, t, keras, { bp: 700, f1: 1500, q: 1.4, a: 0.8 * lama, d: 0.06 });
  suaraVokalZb(v, t, 'a', [[0, 260, lama, 330]], 0.45 * keras);
}

/**
 * A sharp burst of noise, a falling cry at half its level, and a low thump 0.05 s later. It brings
 * no breath of its own; the caller places `bersinTarikZb` before it.
 */
export function bersinZb(v: SaluranZb, t: number, keras: number) {
  desauZb(v, t, keras, { bp: 2400, q: 0.7, a: 0.01, d: 0.3 });
  suaraVokalZb(v, t, 'i', [[0, 480, 0.18, 300]], 0.5 * keras);
  desauZb(v, t + 0.05, 0.4 * keras, { lp: 700, d: 0.2 });
}

/** One stroke of a broom. */
export function sapuanZb(v: SaluranZb, t: number, keras: number, pan: number) {
  // One panned output for both layers, so the stroke stays in one place.
  const ke = arahStereoZb(v, pan);
  desauZb(v, t, keras, { bp: 2600, f1: 3800, q: 0.7, a: 0.08, h: 0.06, d: 0.14, ke });
  desauZb(v, t, 0.5 * keras, { bp: 900, q: 0.8, a: 0.06, d: 0.18, ke });
}

/** Chatter without words, round the pitch `dasar`. */
export function cerewetZb(v: SaluranZb, t: number, lama: number, pan: number, dasar: number, keras: number) {
  // Called below without `v` in front, so `acak` must not rely on `this`.
  const { acak } = v;
  // The last syllable may begin just before the end.
  const osc = osilator(v, t, t + lama + 0.15, dasar, { tipe: 'square' });
  const rongga = buatSaring(v.ctx, 'bandpass', 1100, 2.5);
  // The tone passes through a band filter and then this gain. The loop moves all three: pitch for
  // melody, filter for the vowel, gain for the syllables.
  const mulut = keluaran(v, { ke: arahStereoZb(v, pan) });
  osc.connect(rongga).connect(mulut);
  // `saat` moves on at the end of the body. A syllable lasts 0.075 to 0.125 s, so even one begun
  // at the very end is over before the oscillator stops, 0.15 s later.
  for (let saat = t; saat < t + lama; ) {
    const suku = 0.075 + 0.05 * acak();
    const f = dasar * (0.8 + 0.5 * acak());
    osc.frequency.setValueAtTime(f, saat).linearRampToValueAtTime(f * (acak() < 0.5 ? 1.15 : 0.88), saat + suku);
    rongga.frequency.setValueAtTime(700 + 400 * Math.floor(3 * acak()), saat);
    // The gain starts from 0 and is back at 0 by 0.95 of the syllable. The jumps in pitch and
    // filter at the next start thus fall into silence and don't click.
    mulut.gain.setValueAtTime(0, saat).linearRampToValueAtTime(keras, saat + 0.012);
    mulut.gain.linearRampToValueAtTime(0.6 * keras, saat + 0.6 * suku).linearRampToValueAtTime(0, saat + 0.95 * suku);
    // A gap of 0.01 s, and in about one case of eight another 0.08, as if to take a breath.
    saat += suku + 0.01 + (acak() < 0.12 ? 0.08 : 0);
  }
}

/** A low rumble. */
export function gemuruhRendahZb(v: SaluranZb, t: number, lama: number, keras: number) {
  desauZb(v, t, keras, { lp: 220, a: 0.1, h: 0.4 * lama, d: 0.5 * lama, am: [7, 0.6, 'sine'] });
  nadaZb(v, t, 55, 48, 0.6 * keras, { a: 0.08, h: 0.3 * lama, d: 0.5 * lama });
}

/** A rasp. */
export function serakZb(v: SaluranZb, t: number, lama: number, keras: number) {
  const osc = nadaZb(v, t, 170, 0, keras, { tipe: 'sawtooth', bp: 1100, q: 3, a: 0.03, h: lama - 0.1, d: 0.07 });
  // Jumps to a new pitch between 150 and 210 every 30 ms, with no glide; these steps make the
  // roughness. A rasp of 0.5 s gets about 16 of them.
  for (let lewat = 0.03; lewat < lama; lewat += 0.03) osc.frequency.setValueAtTime(150 + 60 * v.acak(), t + lewat);
}

/** A long breath out. */
export function hembusTurunZb(v: SaluranZb, t: number, keras: number) {
  desauZb(v, t, keras, { lp: 900, f1: 300, a: 0.12, h: 0.3, d: 0.6 });
  nadaZb(v, t, 220, 120, 0.35 * keras, { geser: 0.9, a: 0.1, d: 0.8 });
}

/** A murmur with a held nose. */
export function gumamZb(v: SaluranZb, t: number, keras: number) {
  suaraVokalZb(v, t, 'm', [[0, 170, 0.45, 150]], keras, { lp: 700 });
  // The nose opens: this puff starts just as the hum of 0.45 s ends.
  desauZb(v, t + 0.45, 0.6 * keras, { bp: 1200, d: 0.1 });
}

/** A groan. */
export function erangZb(v: SaluranZb, t: number, keras: number) {
  desauZb(v, t, keras, { bp: 400, f1: 900, q: 0.7, a: 0.15, d: 0.5 });
  nadaZb(v, t, 90, 70, 0.6 * keras, { a: 0.1, d: 0.5 });
}

/** A roaring gust. */
export function wusGemuruhZb(v: SaluranZb, t: number, keras: number) {
  const saring = buatSaring(v.ctx, 'lowpass', 250, 0.7);
  // The filter opens within 0.25 s and closes again by 1 s. The first value anchors the ramps, and
  // exponential ramps need targets above zero.
  saring.frequency.setValueAtTime(250, t).exponentialRampToValueAtTime(1800, t + 0.25);
  saring.frequency.exponentialRampToValueAtTime(300, t + 1);
  sumberDerau(v, t, t + 1.2, 1).connect(saring);
  // This envelope takes 0.18 + 0.1 + 0.8 = 1.08 s, so it has closed before the noise source stops
  // at 1.2.
  saring.connect(selubungZb(keluaran(v, { gema: true }), t, keras, [0.18, 0.1, 0.8]));
  dentumZb(v, t, 62, 45, 0.9 * keras, 0.9);
}

/** A falling splash. */
export function desauTurunZb(v: SaluranZb, t: number, keras: number) {
  desauZb(v, t, keras, { bp: 2800, f1: 500, q: 0.6, a: 0.03, h: 0.1, d: 0.7 });
  desauZb(v, t, 0.5 * keras, { lp: 600, d: 0.5 });
}
