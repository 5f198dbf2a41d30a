import { fmtMenitDetik } from '../../../shared/angka';
import { jepit } from '../../../shared/bersih/saring';
import { TOLERANSI } from '../tetapan';

// The small sums of the presentation.

export { buatAcak as acakBenihLomba } from '../../../shared/acak';
export { fmtAngka as teksAngkaLomba } from '../../../shared/angka';
export { jepit as jepitLomba };

/** True in the step, just done, in which the clock passed a multiple of `periode`. */
export const tiapLomba = (now: number, dt: number, periode: number): boolean =>
  Math.floor((now + TOLERANSI) / periode) > Math.floor((now - dt + TOLERANSI) / periode);

/** A clock that shows 0:00 only when the time is up. */
export const teksWaktuLomba = (detik: number): string => fmtMenitDetik(Math.ceil(detik - TOLERANSI));

/** Metres up to which the scale is about even, and at which it is full. */
const SELISIH_RATA = 15;
const SELISIH_PENUH = 2000;

/** A gap as a share from −1 to 1, on which the first metres show as well as the thousandth. */
export const skalaSelisihLomba = (gap: number): number =>
  Math.sign(gap) * Math.min(1, Math.log1p(Math.abs(gap) / SELISIH_RATA) / Math.log1p(SELISIH_PENUH / SELISIH_RATA));
