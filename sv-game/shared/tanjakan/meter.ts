import { jepit, saringReal } from '../bersih/saring';
import { METER_PER_KOIN } from './tangga';

/** The rules that decide how far a push goes. */
export interface AturanMeter {
  meterKoin?: number;
  panjangArena?: number;
  meterLike?: number;
  likeMaksKoin?: number;
}

const ANGKA = new Intl.NumberFormat('id-ID', { maximumFractionDigits: 1 });

/** Indonesian digit grouping, at most one decimal. */
export const fmtMeterTanjakan = (meter: number): string => ANGKA.format(meter);

const positif = (nilai: unknown) => saringReal(nilai, 0, Number.POSITIVE_INFINITY, 0);

/** A long arena gets longer pushes, so that a gift keeps its share of the road. */
const skalaPanjang = (aturan: AturanMeter | null | undefined) =>
  jepit((positif(aturan?.panjangArena) || 1000) / 1000, 1, 10);

/** World metres of one display metre. */
export const skalaArenaTanjakan = (aturan?: AturanMeter | null): number =>
  positif(aturan?.meterKoin) / METER_PER_KOIN || skalaPanjang(aturan);

export const meterPerKoinTanjakan = (aturan?: AturanMeter | null): number =>
  METER_PER_KOIN * skalaArenaTanjakan(aturan);

/** Metres of one like push; the metres of a coin play no part in it. */
export const meterLikeTanjakan = (aturan?: AturanMeter | null): number =>
  positif(aturan?.meterLike) || 1.5 * skalaPanjang(aturan);

/** The most metres that one team's likes push in a second. */
export const meterLikeMaksTanjakan = (aturan?: AturanMeter | null): number =>
  (positif(aturan?.likeMaksKoin) || 1) * meterPerKoinTanjakan(aturan);

/** What one like push moves, which is never more than a second lets through. */
export const meterDorongLike = (aturan?: AturanMeter | null): number =>
  Math.min(meterLikeTanjakan(aturan), meterLikeMaksTanjakan(aturan));

/** The push text of a coin amount, such as "−50 m". */
export const teksMeterTanjakan = (aturan: AturanMeter | null | undefined, tim: string, koin: number): string =>
  `${tim === 'mundur' ? '−' : '+'}${fmtMeterTanjakan(Math.round(koin * meterPerKoinTanjakan(aturan) * 10) / 10)} m`;
