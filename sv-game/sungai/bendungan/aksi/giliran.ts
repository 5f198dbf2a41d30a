import type { EntriBusGift } from '../../../runtime/bus-gift';

/** Entries that come within so many seconds of an actor's start join it. */
const MUDA = 0.8;

export interface Pemeran {
  jalan: boolean;
  t: number;
  n: number;
  names: string[];
  /** What all of them have paid. */
  koin: number;
}

/**
 * Gives an entry to one of its kind's actors, who bears three names: first that of who gives more than all before him.
 * One that does not yet run is then for the caller to start.
 */
export function serahkan<T extends Pemeran>(
  regu: readonly T[],
  { n, names, koin = 0 }: Pick<EntriBusGift, 'n' | 'names' | 'koin'>,
): T {
  const [termuda] = regu.filter(({ jalan }) => jalan).sort((a, b) => a.t - b.t);
  const bebas = termuda?.t < MUDA ? undefined : regu.find(({ jalan }) => !jalan);
  const aktor = bebas ? Object.assign(bebas, { t: 0, n: 0, names: [], koin: 0 }) : termuda;
  const urut = n * koin > aktor.koin ? [names, aktor.names] : [aktor.names, names];
  aktor.n += n;
  aktor.koin += n * koin;
  aktor.names = [...new Set(urut.flat())].filter(Boolean).slice(0, 3);
  return aktor;
}
