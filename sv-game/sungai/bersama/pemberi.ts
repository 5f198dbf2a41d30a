import type { EntriBusGift } from '../../runtime/bus-gift';
import { ikutPatungan, type Patungan } from '../../runtime/terbesar';

const SEBUT_MAKS = 3;

type Pengirim = Pick<EntriBusGift, 'per'>;

/** Adds an entry's viewers to what they give for; `satuan` is what one of its gifts counts for. */
export function ikutkan(ke: Patungan, { per }: Pengirim, satuan = 1): void {
  for (const nama in per) ikutPatungan(ke, nama, satuan * per[nama].n);
}

/** Three of those who gave: first the one who is named, then as they came. */
export const sebutPemberi = ({ nama, per }: Patungan): string =>
  [...new Set([nama, ...per.keys()])].filter(Boolean).slice(0, SEBUT_MAKS).join(', ') || 'Penonton';

/** The same of one entry. */
export function sebutEntri(entri: Pengirim): string {
  const ke: Patungan = { nama: '', per: new Map() };
  ikutkan(ke, entri);
  return sebutPemberi(ke);
}

/** An entry in parts, each with no more viewers than are named. */
export function bagiPemberi(entri: EntriBusGift): EntriBusGift[] {
  const per = Object.entries(entri.per);
  const bagian: EntriBusGift[] = [];
  let { n } = entri;
  while (per.length > SEBUT_MAKS) {
    const tiga = per.splice(0, SEBUT_MAKS);
    const banyak = tiga.reduce((jumlah, [, satu]) => jumlah + satu.n, 0);
    bagian.push({ ...entri, n: banyak, per: Object.fromEntries(tiga) });
    n -= banyak;
  }
  return [...bagian, { ...entri, n, per: Object.fromEntries(per) }];
}
