import { EASING, jepitSatu } from '../../../runtime/kanvas/easing';

/** 0 before `a`, 1 after `b`. */
export const landai = (t: number, a: number, b: number): number => jepitSatu((t - a) / (b - a));

/** The same, slowing down towards its end. */
export const landaiHalus = (t: number, a: number, b: number): number => EASING.outCubic(landai(t, a, b));

export const melewati = (lalu: number, kini: number, saat: number): boolean => lalu < saat && kini >= saat;
