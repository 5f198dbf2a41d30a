import { MathUtils } from 'three';

/** The races' vertical field of view. Their upright shots are framed for 9:16: a narrower screen sees more height, not less width. */
export function sudutPandang(aspek: number): number {
  if (aspek >= 1) return 38;
  return 2 * MathUtils.radToDeg(Math.atan(Math.tan(MathUtils.degToRad(25)) * Math.max(1, 9 / 16 / aspek)));
}
