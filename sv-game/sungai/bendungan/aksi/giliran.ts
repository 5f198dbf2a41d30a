import type { EntriBusGift } from '../../../runtime/bus-gift';
import type { Patungan } from '../../../runtime/terbesar';
import { ikutkan } from '../../bersama/pemberi';

/** Entries that come within so many seconds of an actor's start join it. */
const MUDA = 0.8;

export interface Pemeran extends Patungan {
  jalan: boolean;
  t: number;
  n: number;
}

/** Gives an entry to one of its kind's actors. One that does not yet run is then for the caller to start. */
export function serahkan<T extends Pemeran>(regu: readonly T[], entri: Pick<EntriBusGift, 'n' | 'per' | 'koin'>): T {
  const [termuda] = regu.filter(({ jalan }) => jalan).sort((a, b) => a.t - b.t);
  const bebas = termuda?.t < MUDA ? undefined : regu.find(({ jalan }) => !jalan);
  const aktor = bebas ? Object.assign(bebas, { t: 0, n: 0, nama: '', per: new Map() }) : termuda;
  aktor.n += entri.n;
  ikutkan(aktor, entri, entri.koin || 1);
  return aktor;
}
