import { fmtMenitDetik } from '../../../shared/angka';
import { jepit } from '../../../shared/bersih/saring';
import { teksMeter } from '../../../shared/lomba';
import { TOLERANSI } from '../tetapan';

// The small sums of the presentation.

export { EASING as EASING_LOMBA } from '../../../runtime/kanvas/easing';
export { buatAcak as acakBenihLomba } from '../../../shared/acak';
export { fmtAngka as teksAngkaLomba } from '../../../shared/angka';
export { jepit as jepitLomba };

export const jepit01Lomba = (x: number): number => jepit(x, 0, 1);
export const lerpLomba = (dari: number, ke: number, t: number): number => dari + (ke - dari) * t;
/** The remainder that is never negative. */
export const moduloLomba = (x: number, periode: number): number => ((x % periode) + periode) % periode;
/** One step of easing towards a target, at `laju` per second whatever the step's length. */
export const dekatiLomba = (dari: number, ke: number, laju: number, dt: number): number =>
  lerpLomba(dari, ke, 1 - Math.exp(-laju * dt));
/** True in the step, just done, in which the clock passed a multiple of `periode`. */
export const tiapLomba = (now: number, dt: number, periode: number): boolean =>
  Math.floor((now + TOLERANSI) / periode) > Math.floor((now - dt + TOLERANSI) / periode);

/** A gap with its sign; one that would be a draw has none. */
export const teksSelisihLomba = (gap: number): string =>
  Math.abs(gap) >= 0.05 ? teksMeter(gap > 0 ? 'maju' : 'mundur', gap) : '0,0 m';

/** A clock that shows 0:00 only when the time is up. */
export const teksWaktuLomba = (detik: number): string => fmtMenitDetik(Math.ceil(detik - TOLERANSI));

/** Metres up to which the scale is about even, and at which it is full. */
const SELISIH_RATA = 15;
const SELISIH_PENUH = 2000;

/** A gap as a share from −1 to 1, on which the first metres show as well as the thousandth. */
export const skalaSelisihLomba = (gap: number): number =>
  Math.sign(gap) * Math.min(1, Math.log1p(Math.abs(gap) / SELISIH_RATA) / Math.log1p(SELISIH_PENUH / SELISIH_RATA));
