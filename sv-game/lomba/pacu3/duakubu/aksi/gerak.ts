import { halusSatu } from '../../../../runtime/kanvas/easing';
import { TINGKAT_SPLASH } from '../../../../shared/dua-kubu';
import type { Dorongan } from './tipe';

// What a push does to its boat, and the moments that motion, picture and sound have to agree on.

/** Seconds between the catfish's three bumps, and the moment of one. */
export const selaSundul = (dur: number) => Math.max(0.6, (dur - 0.8) / 3);
export const saatSundul = (dur: number, ke: number) => (ke + 0.6) * selaSundul(dur);
export const SAAT_BERSIN = 0.75;
export const SAAT_MESIN_HIDUP = 1.1;
export const SELA_TAPIR = 0.8;
/** The crocodiles are counted from this moment of their hold on, one after the other. */
export const HITUNG_BUAYA = { mulai: 0.45, sela: 0.5, akhir: 3.1, banyak: 5 };

/** A swing forward that dies away. */
const sentakan = (u: number, t0: number, jauh: number) =>
  u < t0 ? 0 : jauh * Math.exp(-5 * (u - t0)) * Math.cos(9 * (u - t0));

const puncakBono = (u: number, dur: number, lama: number) => halusSatu(u / lama) * halusSatu((dur - u) / lama);

export function sentakDorong({ kunci, tk, u, dur }: Dorongan): number {
  switch (kunci) {
    case 'serindit':
      return sentakan(u, 0.6, 7);
    case 'patin':
      return (
        sentakan(u, saatSundul(dur, 0), 9) + sentakan(u, saatSundul(dur, 1), 9) + sentakan(u, saatSundul(dur, 2), 9)
      );
    case 'pompong':
      return sentakan(u, SAAT_MESIN_HIDUP, 16);
    case 'tapir':
      return sentakan(u % SELA_TAPIR, 0.1, 7);
    case 'gajah':
      return sentakan(u, SAAT_BERSIN, 18);
    case 'bono':
      return 10 * puncakBono(u, dur, 0.6) * puncakBono(u, dur, 0.8);
    default:
      return sentakan(u, 0.3, tk >= TINGKAT_SPLASH ? 12 : 8);
  }
}

export function putarDorong({ kunci, u, dur }: Dorongan): number {
  if (kunci === 'pompong') return -0.07 * halusSatu((u - 1.05) / 0.25) * halusSatu((2.7 - u) / 0.4);
  return kunci === 'bono' ? (0.05 * Math.sin(2.4 * u) - 0.03) * puncakBono(u, dur, 0.6) : 0;
}

export const angkatDorong = ({ kunci, u, dur }: Dorongan): number =>
  kunci === 'bono' ? -22 * puncakBono(u, dur, 0.6) : 0;
