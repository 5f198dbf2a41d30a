import { buatKurvaDur } from '../kurva';
import { besarMeter } from './aksi';

/** How long a push of so many metres lasts. Between the points the curve is smooth in the logarithm of the metres. */
export const DURASI_DORONG: readonly (readonly [meter: number, detik: number])[] = [
  [3, 1],
  [16, 2],
  [35, 3],
  [120, 5.5],
  [450, 10],
];
/** Metres per second of a push beyond the last point. */
export const LAJU_MAKS = 45;

const kurva = buatKurvaDur(DURASI_DORONG);

/** Seconds over which a push pays its metres. */
export const durDorong = (meter: unknown, laju = LAJU_MAKS): number => kurva(besarMeter(meter), Math.max(1, laju));
