import { type AturanMeter, meterPerKoinTanjakan } from '../../../sv-game/shared/tanjakan/meter';

/** The present rate as a value that `meterKoin` can hold. */
export const meterKoinSendiri = (aturan: AturanMeter): number => Math.max(10, Math.round(meterPerKoinTanjakan(aturan)));

/** "1 koin = 10 m · 10 koin = 100 m · …" */
export const teksContohMeter = (aturan: AturanMeter, format: (meter: number) => string): string =>
  [1, 10, 30, 100].map((koin) => `${koin} koin = ${format(koin * meterPerKoinTanjakan(aturan))} m`).join(' · ');
