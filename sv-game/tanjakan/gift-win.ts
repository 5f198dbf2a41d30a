import type { EntriBusGift } from '../runtime/bus-gift';
import type { PesanAksi } from '../shared/live/pesan';
import { AKSI_WIN_GIFT } from '../shared/tanjakan/gift-khusus';
import { jenisUjiTanjakan, kendaraanDariKoin } from '../shared/tanjakan/kendaraan';

// A gift takes no WIN where there is none: then its coins push, or its sender would have paid for nothing.

/** In time for the views, which stage a gift when it comes. */
export function dorongTanpaWin(pesan: PesanAksi, win: number): PesanAksi {
  const { kind, koin = 0 } = pesan;
  if (kind !== AKSI_WIN_GIFT.mundur || koin <= 0 || win > 0) return pesan;
  return { ...pesan, kind: jenisUjiTanjakan(koin, 'mundur') };
}

/** The first `n` units of an entry, sender by sender, and the others. */
function belah(entri: EntriBusGift, n: number): [EntriBusGift, EntriBusGift] {
  const awal: EntriBusGift = { ...entri, n, names: [], per: {} };
  const sisa: EntriBusGift = { ...entri, n: entri.n - n, names: [], per: {} };
  let muat = n;
  for (const [nama, penonton] of Object.entries(entri.per)) {
    const masuk = Math.min(muat, penonton.n);
    muat -= masuk;
    if (masuk > 0) awal.per[nama] = { ...penonton, n: masuk };
    if (penonton.n > masuk) sisa.per[nama] = { ...penonton, n: penonton.n - masuk };
  }
  for (const satu of [awal, sisa]) satu.names = Object.keys(satu.per).slice(0, 3);
  return [awal, sisa];
}

/** The gifts of an entry as they act: several may want the last WIN, or it has gone while they waited for a result's end. */
export function pisahTanpaWin(entri: EntriBusGift, win: number): EntriBusGift[] {
  const { kind, n, koin = 0 } = entri;
  const ada = Math.max(0, win);
  if (kind !== AKSI_WIN_GIFT.mundur || koin <= 0 || n <= ada) return [entri];
  const [ambil, dorong] = belah(entri, ada);
  dorong.kind = kendaraanDariKoin(koin, 'mundur');
  return ada > 0 ? [ambil, dorong] : [dorong];
}
