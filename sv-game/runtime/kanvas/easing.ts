export { campur, dekati } from '../../shared/kurva';

const lewat = (jauh: number) => (x: number) => 1 + (x - 1) ** 2 * ((jauh + 1) * (x - 1) + jauh);

/** Curves from 0 to 1 for x from 0 to 1; they do not clamp. The two "Back" ones overshoot before they settle. */
export const EASING = {
  inCubic: (x: number) => x ** 3,
  outCubic: (x: number) => 1 - (1 - x) ** 3,
  inOutCubic: (x: number) => (x < 0.5 ? 4 * x ** 3 : 1 - (2 - 2 * x) ** 3 / 2),
  outQuad: (x: number) => 1 - (1 - x) ** 2,
  inOutQuad: (x: number) => (x < 0.5 ? 2 * x ** 2 : 1 - (2 - 2 * x) ** 2 / 2),
  inOutSine: (x: number) => (1 - Math.cos(Math.PI * x)) / 2,
  outBack: lewat(1.70158),
  outBackKuat: lewat(2.6),
} as const;

export const jepitSatu = (x: number): number => Math.min(1, Math.max(0, x));

/** Clamps to 0 to 1 and eases both ends. */
export function halusSatu(x: number): number {
  const t = jepitSatu(x);
  return t * t * (3 - 2 * t);
}

/** The remainder that is never negative. */
export const modulo = (x: number, periode: number): number => ((x % periode) + periode) % periode;
