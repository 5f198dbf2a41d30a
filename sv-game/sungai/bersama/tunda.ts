import type { EntriBusGift } from '../../runtime/bus-gift';

/** A snapshot keeps 500 waiting entries; from here on they are added up, so that a reload loses none. */
const TUNDA_TERPISAH = 400;

/** Holds an entry back for the next round. */
export function tahan(tunda: EntriBusGift[], entri: EntriBusGift): void {
  const sama =
    tunda.length >= TUNDA_TERPISAH &&
    tunda.find((e) => e.kind === entri.kind && e.koin === entri.koin && e.kg === entri.kg);
  if (!sama) {
    tunda.push(entri);
    return;
  }
  sama.n += entri.n;
  for (const [nama, isi] of Object.entries(entri.per)) {
    sama.per[nama] = { ...sama.per[nama], ...isi, n: isi.n + (sama.per[nama]?.n ?? 0) };
  }
}
