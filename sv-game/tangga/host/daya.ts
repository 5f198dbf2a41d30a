import { jepitSatu } from '../../runtime/kanvas/easing';
import type { Sisi } from '../../shared/tangga/sisi';
import { keadaanTangga as S } from '../keadaan';

/** How hard a side is seen to pull: 0 to 1, full at about 110 steps a second. */
export const dayaSisi = (sisi: Sisi): number => jepitSatu(Math.log10(1 + S.lajuVis[sisi]) / 2.05);
