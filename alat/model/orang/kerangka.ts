import { sepasang, type V } from '../bahan/bentuk';
import type { TabelTulang } from '../bahan/jala';

/** A figure faces +z, so its left side is at +x. */
export const sisi = (tulang: string, s: number) => `${tulang}_${s > 0 ? 'l' : 'r'}`;

export const PINGGUL = 0.74;
export const KEPALA: V = [0, 1.49, 0.01];

/** At rest the arms hang a little away from the body. They are long, to reach both grips of a paddle. */
export const sendi = (s: number) =>
  ({
    bahu: [s * 0.2, 1.17, 0],
    siku: [s * 0.31, 0.875, -0.01],
    tangan: [s * 0.41, 0.58, 0.02],
    paha: [s * 0.1, 0.7, 0],
    lutut: [s * 0.11, 0.38, 0.01],
    tumit: [s * 0.11, 0.08, 0],
  }) as const;

export const TULANG: TabelTulang = {
  root: [null, [0, 0, 0]],
  pelvis: ['root', [0, PINGGUL, 0]],
  spine_01: ['pelvis', [0, 0.8, 0]],
  spine_02: ['spine_01', [0, 0.93, 0]],
  spine_03: ['spine_02', [0, 1.06, 0]],
  Head: ['spine_03', [0, 1.27, 0]],
  ...Object.fromEntries(
    sepasang((s) => [
      [sisi('clavicle', s), ['spine_03', [s * 0.05, 1.18, 0]]],
      [sisi('upperarm', s), [sisi('clavicle', s), sendi(s).bahu]],
      [sisi('lowerarm', s), [sisi('upperarm', s), sendi(s).siku]],
      [sisi('hand', s), [sisi('lowerarm', s), sendi(s).tangan]],
      [sisi('thigh', s), ['pelvis', sendi(s).paha]],
      [sisi('calf', s), [sisi('thigh', s), sendi(s).lutut]],
    ]).flat(),
  ),
};
