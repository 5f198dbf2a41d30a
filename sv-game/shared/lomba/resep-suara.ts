/*
 * Builds the sounds as data: a recipe is a function that returns a list of voices, with times in
 * seconds from its start. Sounds that vary come from makers, which take lengths or peaks and
 * return a recipe; the fixed ones stand in one table. Melodies in it differ only in the notes and
 * timing that they hand to `deret`.
 */
import type { ResepGame } from '../suara/pemutar/panggung';
import { nada, type Suara, tengah, tinggi, ulang } from '../suara/resep/suara';

// The synthesized sounds that both races have. A voice reads: frequency or glide, start, length, peak.

/** The attack of a noise burst that names none. */
export const KETUK = { serang: 0.005 };

/**
 * Equal temperament: 12 steps double the frequency and negative steps go down, so 440 and 3 give
 * about 523.
 */
export const semiton = (dasar: number, langkah: number): number => dasar * 2 ** (langkah / 12);

/** Notes one after the other, `jarak` seconds apart. */
export const deret = (
  jenis: OscillatorType,
  not: readonly number[],
  jarak: number,
  lama: number,
  puncak: number,
): Suara[] => not.map((f, i) => nada(jenis, f, jarak * i, lama, puncak));

/**
 * `lama` is fixed when the recipe is made, `kuat` scales the peaks when it runs. Later bands start
 * higher and glide less: i = 3 goes from 1600 to 1700, 0.15 s in.
 */
export const resepSorak =
  (lama: number): ResepGame =>
  ({ kuat }) =>
    ulang(4, (i) => tengah([700 + 300 * i, 1100 + 200 * i], 0.05 * i, lama, 0.08 * kuat, { Q: 0.7, serang: 0.15 }));

/** Two breaths with these peaks. */
export const resepNapas =
  (hirup: number, embus: number): ResepGame =>
  () => [
    tengah([900, 600], 0, 0.25, hirup, { Q: 0.8, serang: 0.06 }),
    tengah([700, 500], 0.35, 0.3, embus, { Q: 0.8, serang: 0.06 }),
  ];

export const RESEP_LOMBA = {
  wus: () => [tengah([400, 2400], 0, 0.35, 0.3, { Q: 1.2, serang: 0.08 })],
  // The splashes last longer from 1 to 5: 0.06, 0.25, 0.35, 0.55 and 0.8 s, counting the late low
  // voice of the last two.
  splash1: () => [nada('sine', [600, 900], 0, 0.06, 0.12)],
  splash2: () => [tengah([600, 2000], 0, 0.25, 0.2, { Q: 1.2, serang: 0.05 })],
  splash3: () => [
    tengah([500, 2600], 0, 0.35, 0.26, { Q: 1.2, serang: 0.06 }),
    nada('triangle', [660, 990], 0, 0.2, 0.08),
  ],
  splash4: () => [tengah([300, 3000], 0, 0.5, 0.32, { serang: 0.08 }), nada('sine', [110, 60], 0.15, 0.4, 0.4)],
  splash5: () => [tengah([250, 3600], 0, 0.7, 0.36, { serang: 0.1 }), nada('sine', [90, 40], 0.2, 0.6, 0.6)],
  pop: () => [nada('sine', [700, 1100], 0, 0.05, 0.08)],
  // The sine takes over at 0.12 s, just as the sawtooth ends, and at the same 900, so the glide
  // turns without a jump.
  aduLepas: () => [nada('sawtooth', [160, 900], 0, 0.12, 0.18), nada('sine', [900, 300], 0.12, 0.25, 0.15)],
  salip: () => [
    nada('sawtooth', [340, 360], 0, 0.3, 0.12, { serang: 0.02 }),
    nada('sawtooth', [360, 420], 0.32, 0.35, 0.12, { serang: 0.02 }),
  ],
  detak: () => [nada('sine', [70, 40], 0, 0.12, 0.6), nada('sine', [65, 38], 0.18, 0.12, 0.45)],
  cekrek: () => [tinggi(2500, 0, 0.03, 0.4, KETUK), tengah(1500, 0.09, 0.05, 0.35, { ...KETUK, Q: 2 })],
  // Notes are longer than their spacing and ring into each other: the last starts at 0.36 s and
  // ends at 0.71 s.
  menang: () => deret('triangle', [523, 659, 784, 1047], 0.12, 0.35, 0.16),
  kalah: () => [
    nada('sawtooth', [300, 250], 0, 0.4, 0.1, { serang: 0.03 }),
    nada('sawtooth', [250, 180], 0.5, 0.6, 0.1, { serang: 0.03 }),
  ],
  juara: () => deret('triangle', [523, 659, 784, 1047, 784, 1047, 1319], 0.14, 0.4, 0.15),
  piala: () => deret('triangle', [659, 784, 988, 1319], 0.16, 0.5, 0.15),
  beruntun: () => deret('sine', [880, 1109, 1319], 0.08, 0.2, 0.14),
} satisfies Record<string, ResepGame>;
