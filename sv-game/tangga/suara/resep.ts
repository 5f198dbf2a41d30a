/*
 * Describes the synthesized sounds as data. Each recipe names its bus and limits, and its isi
 * builds the list of voices anew for a given gain; buatBunyiSekali checks the limits, then hands
 * the list to mainkan. The table is checked with satisfies rather than typed as a Record, so its
 * keys stay literal and CADANGAN_CUE can name only recipes that exist.
 */
import { type Frekuensi, nada, rendah, type Suara, tengah, tinggi } from '../../shared/suara/resep/suara';
import type { BusTangga } from './tipe';

/** A synthesized sound. Times are seconds. */
export interface ResepSintesis {
  /**
   * Used when the recipe is asked for by its own name; as the backup of a cue it sounds on the
   * cue's bus instead.
   */
  bus: BusTangga;
  /** The least gap between two starts, and how long it counts as a voice. */
  jeda: number;
  /**
   * sintesis adds 0.03 before the guard sees it, so pop with 0.12 counts for 0.15 seconds.
   */
  lama: number;
  /** `g` is the gain that was asked for; some recipes keep their level. */
  isi(g: number): Suara[];
}

const resep = (bus: BusTangga, jeda: number, lama: number, isi: ResepSintesis['isi']) => ({ bus, jeda, lama, isi });

/**
 * The layer begins at 0, together with the sound. tengah and tinggi fit the type of rendah, so a
 * recipe can pass any of the three.
 */
const desis = (saring: typeof rendah, f: Frekuensi, lama: number, puncak: number, serang = 0.01) =>
  saring(f, 0, lama, puncak, { serang, Q: 1.2 });

/**
 * menang plays these one by one at 0, 0.12, 0.24 and 0.36 seconds, then together from 0.5, just
 * before the last single note ends at 0.52.
 */
const AKOR_MENANG = [523, 659, 784, 1047];

// biome-ignore format: a line for each voice
export const RESEP_SINTESIS = {
  whoosh: resep('splash', 0.06, 0.45, (g) => [desis(tengah, [380, 2600], 0.38, 0.32 * g, 0.09)]),
  boing: resep('splash', 0.07, 0.5, () => [
    nada('sine', 190, 0, 0.45, 0.35, { luncur: [[620, 0.12], [260, 0.45]], getar: [17, 45] }),
  ]),
  pop: resep('splash', 0.035, 0.12, (g) => [
    nada('sine', [900, 180], 0, 0.09, 0.3 * g),
    desis(tinggi, [2000, 4000], 0.05, 0.12 * g),
  ]),
  hop: resep('utama', 0.05, 0.12, () => [nada('triangle', [320, 640], 0, 0.1, 0.12)]),
  ledak: resep('benturan', 0.09, 0.8, (g) => [
    desis(rendah, [1600, 90], 0.75, 0.55 * g, 0.005),
    nada('sine', [110, 38], 0, 0.6, 0.45 * g),
  ]),
  rune: resep('splash', 0.12, 1.1, (g) =>
    [880, 1320, 1760, 2640].map((f, i) => nada('triangle', [f, 0.995 * f], 0.045 * i, 0.9, 0.1 * g, { serang: 0.01 }))),
  raung: resep('splash', 0.4, 1.15, () => [
    nada('sawtooth', [150, 62], 0, 1, 0.42, { serang: 0.05, lp: 900, getar: [23, 18] }),
    desis(rendah, [900, 200], 1, 0.3, 0.05),
  ]),
  tik: resep('akhir', 0.05, 0.06, () => [nada('square', 1500, 0, 0.045, 0.1)]),
  detak: resep('akhir', 0.3, 0.4, () => [
    nada('sine', [80, 50], 0, 0.14, 0.6),
    nada('sine', [70, 45], 0.2, 0.16, 0.45),
  ]),
  gesek: resep('benturan', 0.09, 0.14, () => [desis(tinggi, [3000, 5000], 0.12, 0.12)]),
  stempel: resep('akhir', 0.2, 0.3, () => [
    desis(rendah, [1200, 200], 0.25, 0.45),
    nada('square', [180, 90], 0, 0.25, 0.2),
  ]),
  menang: resep('akhir', 1, 1.5, () => [
    ...AKOR_MENANG.map((f, i) => nada('square', f, 0.12 * i, 0.16, 0.13)),
    ...AKOR_MENANG.map((f) => nada('triangle', f, 0.5, 0.9, 0.1, { serang: 0.02 })),
  ]),
  kalah: resep('akhir', 1, 1, () =>
    [392, 330, 262, 196].map((f, i) => nada('sawtooth', [f, 0.97 * f], 0.2 * i, 0.24, 0.12))),
  adu: resep('adu', 0.5, 0.3, () => [
    nada('square', [310, 300], 0, 0.18, 0.12),
    nada('square', [466, 450], 0.02, 0.22, 0.09),
    desis(tengah, [2500, 1200], 0.2, 0.2),
  ]),
  lepas: resep('adu', 0.4, 0.6, (g) => [
    desis(tengah, [300, 3200], 0.5, 0.35 * g, 0.02),
    nada('sine', [220, 880], 0, 0.35, 0.2 * g),
    nada('sine', [90, 40], 0.05, 0.4, 0.35 * g),
  ]),
} satisfies Record<string, ResepSintesis>;
