/*
 * Lists each pose in POSE_MASKOT twice, at 128 and 256 pixels, both from the same 256-unit
 * drawing.
 */
import { POSE_MASKOT } from '../../../sv-ui/icons/maskot';
import { maskot } from '../bentuk/pose';
import type { Baris } from '../lapis';

export const BARIS_MASKOT: Baris[] = POSE_MASKOT.flatMap((pose) =>
  ([128, 256] as const).map((sisi) => ({
    path: `sv-ui/maskot/kuali-${pose}-${sisi}.webp`,
    size: [sisi, sisi],
    kotak: [256, 256],
    layers: [maskot(pose)],
  })),
);
