import { jepit } from '../../shared/bersih/saring';
import { skalaSelisihLomba } from '../mesin/pentas/hitung';
import { GESER_SAINGAN_LOMBA, X_PELARI_LOMBA, X_SAINGAN_MAKS_LOMBA, X_SAINGAN_MIN_LOMBA } from './tetapan';

/**
 * On the gap's scale alone the hero would hide him for the first fifty metres. So the first `meter` move him `jauh`
 * further, which the scale takes back until it stands at `sampai`.
 */
const INTIP = { jauh: 95, meter: 3, sampai: 0.8 };

/** Where he waits for the start, beside the hero. */
export const X_SAINGAN_SIAP = X_PELARI_LOMBA - 125;

function xBebas(gap: number): number {
  const skala = skalaSelisihLomba(gap);
  const intip = INTIP.jauh * Math.tanh(gap / INTIP.meter) * Math.max(0, 1 - Math.abs(skala) / INTIP.sampai);
  return X_PELARI_LOMBA - GESER_SAINGAN_LOMBA * skala - intip;
}

/** Where a gap puts the rival. */
export const xSaingan = (gap: number): number => jepit(xBebas(gap), X_SAINGAN_MIN_LOMBA, X_SAINGAN_MAKS_LOMBA);

/** True when the gap would put him beyond the place where he stops; a pointer then tells how far ahead he is. */
export const sainganDiLuar = (gap: number): boolean => Math.abs(xBebas(gap) - xSaingan(gap)) > 0.5;
