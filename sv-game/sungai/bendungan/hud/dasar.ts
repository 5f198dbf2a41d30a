/*
 * Names the teams and writes water levels as Indonesian text, with a decimal comma.
 */
import type { SisiBendungan } from '../../../shared/bendungan';
import { bulatkan } from '../../../shared/bersih/saring';

export const NAMA_TIM: Record<SisiBendungan, string> = { jaga: 'TIM PENJAGA', banjir: 'TIM BANJIR' };

const sepersepuluh = new Intl.NumberFormat('id-ID', { minimumFractionDigits: 1, maximumFractionDigits: 1 });
export const fmtMeter = (meter: number): string => `${sepersepuluh.format(meter)} m`;

const angka = new Intl.NumberFormat('id-ID');

/** Such as "air turun 0,55 m"; below a metre to the centimetre. */
export function ketAir(air: number): string {
  // The sign only picks the word, and 0 reads "naik". The tiny addition keeps a half stored
  // slightly too low from rounding down.
  const meter = Math.abs(air);
  return `air ${air < 0 ? 'turun' : 'naik'} ${angka.format(bulatkan(meter + 1e-9, meter < 1 ? 2 : 1))} m`;
}
