import type { EntriBusGift } from '../../../runtime/bus-gift';

/** Entries that come within so many seconds of an actor's start join it. */
const MUDA = 0.8;

export interface Pemeran {
  jalan: boolean;
  t: number;
  n: number;
  names: string[];
}

/** Gives an entry to one of its kind's actors. One that does not yet run is then for the caller to start. */
export function serahkan<T extends Pemeran>(regu: readonly T[], { n, names }: Pick<EntriBusGift, 'n' | 'names'>): T {
  const [termuda] = regu.filter(({ jalan }) => jalan).sort((a, b) => a.t - b.t);
  const bebas = termuda?.t < MUDA ? undefined : regu.find(({ jalan }) => !jalan);
  const aktor = bebas ? Object.assign(bebas, { t: 0, n: 0, names: [] }) : termuda;
  aktor.n += n;
  aktor.names = [...new Set([...aktor.names, ...names])].filter(Boolean).slice(0, 3);
  return aktor;
}
