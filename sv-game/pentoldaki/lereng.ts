import { jepit } from '../shared/bersih/saring';
import { KEMIRINGAN_PENTOLDAKI, PANJANG_PENTOLDAKI } from '../shared/pentoldaki';

// The world is measured in metres: x along the slope from the start, heights upward from its foot.

/** The pond behind the start: its centre, the half axes of its water, and the height of the surface. */
export const KOLAM_PENTOLDAKI = Object.freeze({ x: -9.6, rx: 3.3, ry: 0.62, air: -0.28 });

const tinggiLerengPentoldaki = (x: number): number => KEMIRINGAN_PENTOLDAKI * x + 0.7 * Math.sin(0.045 * x);

/** The road: level before the start and behind the gate. */
export interface LerengPentoldaki {
  /** Its length, and its height at the gate. */
  readonly P: number;
  readonly hP: number;
  tinggiTanah(x: number): number;
  kemiringan(x: number): number;
}

export function buatLerengPentoldaki(P = PANJANG_PENTOLDAKI): LerengPentoldaki {
  const tinggiTanah = (x: number) => tinggiLerengPentoldaki(jepit(x, 0, P));
  const kemiringan = (x: number) => (tinggiTanah(x + 0.3) - tinggiTanah(x - 0.3)) / 0.6;
  return { P, hP: tinggiTanah(P), tinggiTanah, kemiringan };
}
