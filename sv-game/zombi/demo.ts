/*
 * Feeds a fixed list of gifts into a bus, each due at its own second plus 40 for every round
 * already finished.
 */
import type { BusGift } from '../runtime/bus-gift';
import type { KindZombi } from '../shared/zombi/aksi';

const SKRIP_DEMO_ZOMBI: readonly (readonly [detik: number, kind: KindZombi, n?: number])[] = [
  [2, 'esteh', 3],
  [4, 'cabai', 2],
  [6, 'sandal'],
  [9, 'pisang'],
  [12, 'tahu'],
  [15, 'durian'],
  [18, 'bakso'],
  [22, 'mertua'],
  [26, 'skuter'],
  [30, 'layangan'],
  [34, 'sapu'],
  [37, 'odong'],
];
const LAMA_PUTARAN = 40;
const PENONTON = ['Sari', 'Budi', 'Dewi', 'Joko', 'Rina', 'Agus', 'Wulan', 'Bayu'];

/** Gives the step of a show that sends the same gifts over and over. */
export function buatDemoZombi(bus: Pick<BusGift, 'ingest'>): (dt: number) => void {
  let jam = 0;
  let putaran = 0;
  let nomor = 0;
  return (dt) => {
    jam += dt;
    // A loop, so that one long step sends all that has come due. It relies on times that rise down
    // the list and stay below LAMA_PUTARAN.
    while (jam >= SKRIP_DEMO_ZOMBI[nomor][0] + LAMA_PUTARAN * putaran) {
      const [, kind, n = 1] = SKRIP_DEMO_ZOMBI[nomor];
      bus.ingest(kind, n, PENONTON[(nomor + 3 * putaran) % PENONTON.length]);
      nomor = (nomor + 1) % SKRIP_DEMO_ZOMBI.length;
      if (nomor === 0) putaran++;
    }
  };
}
