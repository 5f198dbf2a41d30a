import { jepitSatu } from '../../runtime/kanvas/easing';

export type Kurva = (t: number) => number;

const LEWAT = 1.70158;
const parabola = (t: number, tengah: number, dasar: number) => 7.5625 * (t - tengah / 2.75) ** 2 + dasar;

/** Easing curves of t from 0 to 1. */
export const KURVA_ZOMBI = {
  linear: (t) => t,
  halus: (t) => t * t * (3 - 2 * t),
  masuk: (t) => t * t,
  keluar: (t) => 1 - (1 - t) ** 3,
  /** Overshoots by a tenth, then settles. */
  mantul: (t) => 1 + (LEWAT + 1) * (t - 1) ** 3 + LEWAT * (t - 1) ** 2,
  /** Swings about its end like a spring. */
  pegas: (t) => (t <= 0 || t >= 1 ? jepitSatu(t) : 2 ** (-10 * t) * Math.sin(((10 * t - 0.75) * 2 * Math.PI) / 3) + 1),
  /** Bounces like a dropped ball. */
  pantul(t) {
    if (t < 1 / 2.75) return parabola(t, 0, 0);
    if (t < 2 / 2.75) return parabola(t, 1.5, 0.75);
    return t < 2.5 / 2.75 ? parabola(t, 2.25, 0.9375) : parabola(t, 2.625, 0.984375);
  },
  /** Up and down again. */
  bukit: (t) => Math.sin(Math.PI * jepitSatu(t)),
} satisfies Record<string, Kurva>;

/** How far t has come from a to b, 0 to 1. */
export const kemajuan = (t: number, a: number, b: number): number =>
  a === b ? Number(t >= b) : jepitSatu((t - a) / (b - a));

export const kemajuanKurva = (t: number, a: number, b: number, kurva: Kurva = KURVA_ZOMBI.halus): number =>
  kurva(kemajuan(t, a, b));
