import { bulatkan } from '../bersih/saring';
import { pecahKeTangga } from '../donasi';

/** The prices of tiers 1 to 5. */
export const KOIN_TINGKAT_PENTOLDAKI: readonly number[] = Object.freeze([1, 5, 10, 30, 100]);

const METER_PER_KOIN = [1.5, 1.65, 1.8, 2, 2.2];
const DETIK_DORONG = [3.5, 4.5, 5.5, 8, 12];

/** Index (0 to 4) of the highest tier whose price the coins reach. */
export const tingkatKoinPentoldaki = (koin: number): number =>
  Math.max(
    0,
    KOIN_TINGKAT_PENTOLDAKI.findLastIndex((harga) => koin >= harga),
  );

/** How far and for how many seconds the coins push. */
export function dorongKoinPentoldaki(koin: number): { meter: number; durasi: number } {
  const i = tingkatKoinPentoldaki(koin);
  return { meter: bulatkan(Math.max(0, koin) * METER_PER_KOIN[i], 6), durasi: DETIK_DORONG[i] };
}

/** Coins as units of the tier prices, the largest first; `tingkat` counts from 1. Less than one coin has no units. */
export function pecahKoinPentoldaki(koin: number): { tingkat: number; koin: number; n: number }[] {
  if (!(koin >= 1)) return [];
  return pecahKeTangga(koin, KOIN_TINGKAT_PENTOLDAKI).map(({ i, kali }) => ({
    tingkat: i + 1,
    koin: KOIN_TINGKAT_PENTOLDAKI[i],
    n: kali,
  }));
}
