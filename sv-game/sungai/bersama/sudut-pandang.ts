import { MathUtils } from 'three';

/** The vertical field of view. Upright shots are framed for 9:16: a narrower screen sees more height, not less width. */
export function sudutPandang(aspek: number, tegak = 50, datar = 38): number {
  if (aspek >= 1) return datar;
  return 2 * MathUtils.radToDeg(Math.atan(Math.tan(MathUtils.degToRad(tegak / 2)) * Math.max(1, 9 / 16 / aspek)));
}
