import { BARISAN_PENTOLDAKI } from '../inti';
import { ATLAS_PENTOLDAKI, selisihTitikPentoldaki, titikAtlasPentoldaki } from '../seni';
import type { PoseKucing } from './tipe';

/** Art pixels a metre of the figures' parts, and of the seller's whole poses. */
export const PIKSEL_METER_TOKOH = 200;
export const PIKSEL_METER_POSE = ATLAS_PENTOLDAKI['mangbakso-pose.menang']?.pxm ?? 347.1;

/** The king's frames are drawn at different sizes; these factors even them out. */
export const SKALA_POSE_RAJA: Readonly<Record<PoseKucing | 'jalan', number>> = {
  jalan: 0.8,
  dorong: 0.6,
  mangkok: 0.67,
  manja: 0.67,
  rebahan: 0.66,
  terpental: 0.5,
};

/** Metres along the road from the cart's position. They depend on the art. */
export interface PenempatanPentoldaki {
  /** The sprites' distances are in force, whether or not their sheets have come. */
  seni: boolean;
  /** Back to the pivot of the cart's body, so that its front edge is at the position. */
  pivotM: number;
  /** Back to the seller and the first buyer. */
  hostJarak: number;
  pembeliMulai: number;
  /** Ahead to the first cat and the king. */
  kucingMulai: number;
  rajaDorong: number;
}

export const PENEMPATAN_PENTOLDAKI: PenempatanPentoldaki = {
  seni: false,
  pivotM: 0,
  hostJarak: BARISAN_PENTOLDAKI.hostJarak,
  pembeliMulai: BARISAN_PENTOLDAKI.pembeliMulai,
  kucingMulai: BARISAN_PENTOLDAKI.kucingMulai,
  rajaDorong: BARISAN_PENTOLDAKI.kucingMulai,
};

const SELA_PEGANGAN = 0.7;
const SELA_BARISAN = 0.62;

function meterDariPivot(id: string, nama: string): number | null {
  return titikAtlasPentoldaki(id, nama) && selisihTitikPentoldaki(id, nama)[0] / PIKSEL_METER_TOKOH;
}

/** The distances that the frames give; null when the cart lacks a point. */
export function ukurSeniTokoh(): PenempatanPentoldaki | null {
  const depan = meterDariPivot('gerobak.badan', 'depan');
  const pegangan = meterDariPivot('gerobak.badan', 'pegangan');
  if (depan === null || pegangan === null) return null;
  const cakar = meterDariPivot('raja.raja-berdiri-dorong', 'tangan');
  const hostJarak = depan - pegangan + SELA_PEGANGAN;
  return {
    seni: true,
    pivotM: depan,
    hostJarak,
    pembeliMulai: hostJarak + SELA_BARISAN,
    kucingMulai: SELA_BARISAN,
    rajaDorong: cakar === null ? 0.5 : -cakar * SKALA_POSE_RAJA.dorong,
  };
}
