import { jepit } from '../../shared/bersih/saring';
import { skalaSelisihLomba } from '../mesin/pentas/hitung';
import { GESER_SAINGAN_LOMBA, X_PELARI_LOMBA, X_SAINGAN_MAKS_LOMBA, X_SAINGAN_MIN_LOMBA } from './tetapan';

const xBebas = (gap: number) => X_PELARI_LOMBA - GESER_SAINGAN_LOMBA * skalaSelisihLomba(gap);

/** Where a gap puts the rival. */
export const xSaingan = (gap: number): number => jepit(xBebas(gap), X_SAINGAN_MIN_LOMBA, X_SAINGAN_MAKS_LOMBA);

/** True when he would stand beyond the stage's edge, where a pointer then shows him. */
export const sainganDiLuar = (gap: number): boolean => Math.abs(xBebas(gap) - xSaingan(gap)) > 0.5;
