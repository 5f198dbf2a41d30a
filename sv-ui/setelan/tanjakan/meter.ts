import type { SetelanJoin } from '../../../sv-game/shared/aturan/join';
import { type AturanMeter, meterPerKoinTanjakan } from '../../../sv-game/shared/tanjakan/meter';

const KUNCI_METER_GRATIS = { follow: 'meterFollow', share: 'meterShare' } as const;
export type PemicuMeter = keyof typeof KUNCI_METER_GRATIS;
type KunciMeter = (typeof KUNCI_METER_GRATIS)[PemicuMeter];

/** The rule that sets the metres of a follow or a share, and those of its step on the join ladder, which hold at 0. */
export function meterGratisTanjakan(
  { aturan, join }: { aturan: AturanMeter & { [K in KunciMeter]?: unknown }; join: SetelanJoin },
  pemicu: PemicuMeter,
) {
  const kunci = KUNCI_METER_GRATIS[pemicu];
  const bawaan = (join.tangga[join[pemicu].tingkat] ?? 1) * meterPerKoinTanjakan(aturan);
  return { kunci, bawaan, kini: Number(aturan[kunci]) || bawaan };
}

/** The present rate as a value that `meterKoin` can hold. */
export const meterKoinSendiri = (aturan: AturanMeter): number => Math.max(10, Math.round(meterPerKoinTanjakan(aturan)));

/** "1 koin = 10 m · 10 koin = 100 m · …" */
export const teksContohMeter = (aturan: AturanMeter, format: (meter: number) => string): string =>
  [1, 10, 30, 100].map((koin) => `${koin} koin = ${format(koin * meterPerKoinTanjakan(aturan))} m`).join(' · ');
