import { jepit } from '../../../shared/bersih/saring';

/** The small spring that every ground vehicle carries. */
export interface Pantul {
  /** Height in metres, and its speed. */
  y: number;
  v: number;
  /** Lean of load and rider, and its speed. */
  sway: number;
  sv: number;
  /** The last road position and speed. */
  lx: number | null;
  vx: number;
}

/** A longer step would make the spring grow without bound. */
const LANGKAH_MAKS = 0.05;

export const buatPantul = (): Pantul => ({ y: 0, v: 0, sway: 0, sv: 0, lx: null, vx: 0 });

export function langkahPantul(p: Pantul, x: number, dt: number, dorong = 0): void {
  if (p.lx !== null && dt > 0) {
    const laju = (x - p.lx) / dt;
    const percepatan = (laju - p.vx) / dt;
    p.vx = laju;
    p.sv += jepit(-percepatan * 0.0009, -3, 3);
    p.v += Math.min(2, Math.abs(percepatan) * 0.0004) * (Math.sin(7 * x) > 0 ? 1 : -1);
  }
  p.lx = x;
  const e = jepit(dt, 0, LANGKAH_MAKS);
  p.v += (-160 * p.y - 11 * p.v + 30 * dorong) * e;
  p.y = jepit(p.y + p.v * e, -0.12, 0.12);
  p.sv += (-40 * p.sway - 6 * p.sv) * e;
  p.sway = jepit(p.sway + p.sv * e, -0.35, 0.35);
}
