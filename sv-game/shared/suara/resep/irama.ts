import type { Sirine } from '../katalog';
import { nada, rendah, type Suara, tengah, tinggi, ulang } from './suara';

export interface SiklusSirine {
  /** Seconds from one cycle to the next. */
  periode: number;
  /** The voices of a cycle; `c` counts a siren's cycles from 1. */
  isi(c: number): Suara[];
}

/** One cycle of each siren that sounds while its vehicle is active. */
export const SIKLUS_SIRINE: Readonly<Record<Sirine, SiklusSirine>> = {
  polisi: {
    periode: 0.36,
    isi: () => [
      nada('square', [740, 1480], 0, 0.18, 0.05, { lp: 2600, serang: 0.01 }),
      nada('square', [1480, 740], 0.18, 0.18, 0.05, { lp: 2600, serang: 0.01 }),
    ],
  },
  ambulans: {
    periode: 1.3,
    isi: () => [
      nada('triangle', [620, 1280], 0, 0.65, 0.1, { serang: 0.06 }),
      nada('triangle', [1280, 620], 0.65, 0.65, 0.1, { serang: 0.06 }),
    ],
  },
  damkar: {
    periode: 2.6,
    isi: (c) => [
      nada('sawtooth', [260, 900], 0, 1.3, 0.055, { lp: 1700, serang: 0.25 }),
      nada('sawtooth', [900, 260], 1.3, 1.3, 0.055, { lp: 1700, serang: 0.05 }),
      // The horn sounds on every other cycle.
      ...(c % 2 === 0
        ? [nada('sawtooth', 110, 0.05, 0.55, 0.12, { lp: 900 }), nada('sawtooth', 147, 0.05, 0.55, 0.1, { lp: 900 })]
        : []),
    ],
  },
  taksi: {
    periode: 1.7,
    isi: () =>
      [0, 0.2].flatMap((pada) => [
        nada('square', 523, pada, 0.12, 0.07, { lp: 2400 }),
        nada('square', 659, pada, 0.12, 0.06, { lp: 2400 }),
      ]),
  },
  derek: {
    periode: 0.9,
    isi: () => [
      nada('sine', 1050, 0, 0.32, 0.12, { serang: 0.01 }),
      nada('sawtooth', [62, 60], 0, 0.9, 0.08, { lp: 300, serang: 0.1 }),
    ],
  },
  molen: {
    periode: 1.1,
    isi: () => [
      nada('sawtooth', [52, 58], 0, 1.15, 0.12, { lp: 260, serang: 0.15 }),
      tengah([500, 300], 0.3, 0.5, 0.12, { Q: 3 }),
    ],
  },
  roket: { periode: 0.5, isi: () => [tengah([600, 1400], 0, 0.7, 0.16, { Q: 0.9, serang: 0.15 })] },
  jet: {
    periode: 0.6,
    isi: () => [
      tengah([1700, 1100], 0, 0.85, 0.2, { Q: 1.2, serang: 0.2 }),
      rendah([160, 120], 0, 0.85, 0.22, { serang: 0.2 }),
    ],
  },
};

/** Seconds of a beat, at 118 beats a minute. */
export const PERIODE_KETUK = 60 / 118;
/** The bass note of each bar in Hz. */
const NADA_BAS = [55, 55, 65.4, 49] as const;
const NADA_LAGU = [1, 1.5, 2, 1.5];

/** The voices of music beat `n`; a higher intensity (1 to 3) adds hi-hats, then a lead. */
export function ketukMusik(n: number, intensitas = 1): Suara[] {
  const ketuk = n % 4;
  const bas = NADA_BAS[Math.floor(n / 4) % 4];
  const p = PERIODE_KETUK;
  const isi = [nada('sine', [110, 40], 0, 0.18, 0.55), nada('sawtooth', bas, p / 2, 0.45 * p, 0.16, { lp: 380 })];
  if (ketuk % 2 === 1) isi.push(tengah([1800, 1500], 0, 0.16, 0.25, { Q: 0.8 }));
  if (intensitas >= 2) isi.push(...ulang(2, (k) => tinggi(7000, (k * p) / 2, 0.04, 0.08)));
  if (intensitas >= 3) isi.push(nada('square', 4 * bas * NADA_LAGU[ketuk], p / 4, 0.12, 0.05, { lp: 2600 }));
  return isi;
}
