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

const LOG_METER = DURASI_DORONG.map(([meter]) => Math.log(meter));
const DETIK = DURASI_DORONG.map(([, detik]) => detik);

/** Slopes at the points with which a cubic through them never turns back (Fritsch and Carlson). */
function tangenMonoton(x: readonly number[], y: readonly number[]): number[] {
  const sekan = x.slice(1).map((kanan, i) => (y[i + 1] - y[i]) / (kanan - x[i]));
  const tangen = x.map((_, i) => {
    const kiri = sekan[Math.max(0, i - 1)];
    const kanan = sekan[Math.min(sekan.length - 1, i)];
    return kiri * kanan <= 0 ? 0 : (kiri + kanan) / 2;
  });
  for (const [i, miring] of sekan.entries()) {
    const lebih = Math.hypot(tangen[i] / miring, tangen[i + 1] / miring) / 3;
    if (lebih > 1) {
      tangen[i] /= lebih;
      tangen[i + 1] /= lebih;
    }
  }
  return tangen;
}

const TANGEN_DURASI_DORONG: readonly number[] = tangenMonoton(LOG_METER, DETIK);

/** Seconds over which a push pays its metres. */
export function durDorong(meter: unknown, laju = LAJU_MAKS): number {
  const besar = besarMeter(meter);
  const [meterAwal, detikAwal] = DURASI_DORONG[0];
  const [meterAkhir, detikAkhir] = DURASI_DORONG[DURASI_DORONG.length - 1];
  if (besar <= meterAwal) return detikAwal * Math.sqrt(besar / meterAwal);
  if (besar >= meterAkhir) return Math.max(detikAkhir, besar / Math.max(1, laju));

  const x = Math.log(besar);
  const i = LOG_METER.findIndex((kanan, titik) => titik > 0 && kanan >= x) - 1;
  const lebar = LOG_METER[i + 1] - LOG_METER[i];
  const t = (x - LOG_METER[i]) / lebar;
  return (
    (2 * t ** 3 - 3 * t ** 2 + 1) * DETIK[i] +
    (t ** 3 - 2 * t ** 2 + t) * lebar * TANGEN_DURASI_DORONG[i] +
    (3 * t ** 2 - 2 * t ** 3) * DETIK[i + 1] +
    (t ** 3 - t ** 2) * lebar * TANGEN_DURASI_DORONG[i + 1]
  );
}
