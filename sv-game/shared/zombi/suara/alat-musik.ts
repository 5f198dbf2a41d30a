// The instruments. Notes are MIDI numbers, lengths are seconds.
import {
  desauZb,
  frekuensiMidi,
  GETAR_TIUP_ZB,
  GETAR_VOKAL_ZB,
  keluaran,
  nadaZb,
  type OpsiBlokZb,
  osilator,
  selubungZb,
} from './blok';
import { buatSaring, type SaluranZb } from './graf';

/**
 * Plays instruments by layering the notes and noise bursts of `blok`, scheduled on a voice `v`
 * from audio time `t`. Nothing is returned, so a caller that must know when the sound ends has to
 * work that out itself. Some functions take a MIDI number and convert it, while the bell, bar and
 * gong take hertz. The destination options go down to the blocks, where `ke` replaces the voice's
 * gain and `gema` adds a send to the echo.
 */
type Tujuan = Pick<OpsiBlokZb, 'ke' | 'gema'>;

export const BERGEMA: Tujuan = { gema: true };

/** A bamboo flute with its breath. `turun` lets the note's second half sag by so many cents. */
export function sulingZb(
  v: SaluranZb,
  t: number,
  midi: number,
  lama: number,
  puncak: number,
  { d = 0.09, turun, ke, gema }: Tujuan & { d?: number; turun?: number } = {},
): void {
  const f = frekuensiMidi(midi);
  // Vibrato is left out of short notes, as it sets in only after 0.12 s, and out of sagging ones.
  const getar = !turun && lama > 0.28 ? GETAR_VOKAL_ZB : undefined;
  // With the default decay, a note of 0.5 s holds for 0.435 s, starts to fade at 0.47 s and ends
  // at 0.56 s, slightly overlapping the next.
  const h = Math.max(0.01, lama - 0.065);
  const osc = nadaZb(v, t, f, 0, puncak, { gel: 'suling', a: 0.035, h, d, getar, getarT: 0.12, ke, gema });
  if (turun) {
    // The first call pins the pitch at the note's middle; without it the ramp would begin at the
    // note's start. A `turun` of 50 ends at about 0.97 of `f`.
    osc.frequency.setValueAtTime(f, t + lama / 2).exponentialRampToValueAtTime(f * 2 ** (-turun / 1200), t + lama + d);
  }
  desauZb(v, t, 0.2 * puncak, { bp: 2 * f, q: 2.5, a: 0.01, d: 0.07, ke });
}

/** A chord of bamboo rattles, shaken thirteen times a second. */
export function angklungZb(
  v: SaluranZb,
  t: number,
  akor: readonly number[],
  lama: number,
  puncak: number,
  tujuan: Tujuan = {},
): void {
  // Half a second gives 6.5, rounded to 7 strokes; even the shortest chord gets two.
  const pukulan = Math.max(2, Math.round(13 * lama));
  for (const midi of akor) {
    const tabung = keluaran(v, tujuan);
    let saat = t;
    let sisa = 0;
    for (let k = 0; k < pukulan; k++) {
      // Strokes are 77 ms apart. With `v.acak()` from 0 to 1, the jitter adds up to 6 ms and a
      // stroke's ramps take 68, so they end before the next begins. The first stroke stays on the
      // beat.
      saat = t + k / 13 + (k > 0 ? v.acak() * 0.006 : 0);
      const kuat = puncak * 0.86 ** k * (0.75 + 0.25 * v.acak());
      // Each stroke rises from the level the last one left, which avoids a jump in the gain.
      tabung.gain.setValueAtTime(sisa, saat).linearRampToValueAtTime(kuat, saat + 0.008);
      sisa = 0.14 * kuat;
      tabung.gain.exponentialRampToValueAtTime(sisa, saat + 0.068);
    }
    tabung.gain.exponentialRampToValueAtTime(1e-4, saat + 0.3);
    const f = frekuensiMidi(midi) * (1 + (v.acak() - 0.5) * 0.004);
    osilator(v, t, saat + 0.33, f, { gel: 'angklung' }).connect(tabung);
  }
}

export function klaksonZb(v: SaluranZb, t: number, midi: number, lama: number, puncak: number, tujuan: Tujuan = {}) {
  const corong = buatSaring(v.ctx, 'lowpass', 2400, 1.4);
  corong.connect(selubungZb(keluaran(v, tujuan), t, puncak, [0.03, Math.max(0.01, lama - 0.03), 0.14]));
  for (const sen of [-8, 8]) {
    const osc = osilator(v, t, t + lama + 0.2, frekuensiMidi(midi + sen / 100), { gel: 'klakson' });
    // The curve takes over `detune`, so the 8 cents either way that make the two reeds beat are
    // put into the frequency instead.
    osc.detune.setValueCurveAtTime(GETAR_TIUP_ZB, t + 0.06, 4);
    osc.connect(corong);
  }
}

/** A bell of partials at the ratios `rasio`; each is `turun` times as loud as the one before. */
export function loncengZb(
  v: SaluranZb,
  t: number,
  f: number,
  puncak: number,
  luruh: number,
  { rasio = [1, 2.76, 5.4, 8.93], turun = 0.55, ...tujuan }: Tujuan & { rasio?: number[]; turun?: number } = {},
): void {
  for (const [i, kali] of rasio.entries()) {
    // Higher partials also die sooner: the fourth starts at 0.17 of the peak and decays in `luruh`
    // / 2.8.
    nadaZb(v, t, f * kali, 0, puncak * turun ** i, { a: 0.002, d: luruh / (1 + 0.6 * i), ...tujuan });
  }
}

/** A struck bar of wood, or a tube of bamboo. */
export function ketukNadaZb(
  v: SaluranZb,
  t: number,
  f: number,
  puncak: number,
  { bambu = false, d = 0.4, gema = false } = {},
): void {
  nadaZb(v, t, f, 0, puncak, { a: 0.002, d, gema });
  nadaZb(v, t, f * (bambu ? 3.01 : 3.95), 0, puncak * (bambu ? 0.3 : 0.2), { a: 0.001, d: 0.07 });
  if (bambu) desauZb(v, t, 0.3 * puncak, { bp: 1.5 * f, q: 3, d: 0.03 });
}

export function gongZb(v: SaluranZb, t: number, f: number, puncak: number, luruh: number, { gema }: Tujuan = {}) {
  nadaZb(v, t, f, 0, puncak, { a: 0.006, d: luruh, gema });
  // A second tone 0.6 percent higher makes the gong throb slowly: at 100 Hz, about once in 1.7 s.
  nadaZb(v, t, f * 1.006, 0, 0.7 * puncak, { a: 0.006, d: 0.9 * luruh, gema });
  nadaZb(v, t, f * 2.01, 0, 0.28 * puncak, { a: 0.004, d: 0.5 * luruh });
  nadaZb(v, t, f * 2.93, 0, 0.12 * puncak, { a: 0.003, d: 0.3 * luruh });
  desauZb(v, t, 0.35 * puncak, { lp: 900, d: 0.06 });
}

export type PukulanZb = 'dhung' | 'tak' | 'ket';

export function kendangZb(v: SaluranZb, t: number, pukulan: PukulanZb, puncak: number): void {
  if (pukulan === 'dhung') {
    // Only this stroke has a marked fall in pitch, from 118 to 74 Hz within 0.12 s; the other two
    // are mainly noise.
    nadaZb(v, t, 118, 74, puncak, { geser: 0.12, a: 0.002, d: 0.3 });
    desauZb(v, t, 0.25 * puncak, { lp: 1200, d: 0.025 });
  } else if (pukulan === 'tak') {
    desauZb(v, t, 0.8 * puncak, { bp: 2100, q: 1.3, d: 0.05 });
    nadaZb(v, t, 360, 310, 0.5 * puncak, { a: 0.001, d: 0.045 });
  } else {
    desauZb(v, t, 0.45 * puncak, { bp: 3400, q: 1.5, d: 0.03 });
    nadaZb(v, t, 540, 0, 0.2 * puncak, { a: 0.001, d: 0.03 });
  }
}

export function tikTinggiZb(v: SaluranZb, t: number, puncak: number): void {
  desauZb(v, t, puncak, { hp: 6500, a: 0.006, d: 0.04 });
}

export function basZb(v: SaluranZb, t: number, midi: number, lama: number, puncak: number): void {
  // Hold and decay add up to 1.1 times `lama`, so successive bass notes run into each other.
  nadaZb(v, t, frekuensiMidi(midi), 0, puncak, { gel: 'bas', lp: 700, a: 0.01, h: 0.5 * lama, d: 0.6 * lama });
}

export function organZb(v: SaluranZb, t: number, midi: number, lama: number, puncak: number): void {
  const h = Math.max(0.01, lama - 0.05);
  nadaZb(v, t, frekuensiMidi(midi), 0, puncak, { gel: 'organ', lp: 3600, a: 0.008, h, d: 0.07 });
}

export function dentingFraseZb(v: SaluranZb, t: number, midi: number, puncak: number): void {
  const f = frekuensiMidi(midi);
  nadaZb(v, t, f, 0, puncak, { a: 0.001, d: 0.55 });
  nadaZb(v, t, 2.76 * f, 0, 0.25 * puncak, { a: 0.001, d: 0.12 });
}
