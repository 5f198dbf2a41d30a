import type { PesanAksi } from '../shared/live/pesan';
import { AKSI_WIN_GIFT } from '../shared/tanjakan/gift-khusus';
import { jenisUjiTanjakan } from '../shared/tanjakan/kendaraan';

/** A gift takes no WIN where there is none: then its coins push, or its sender would have paid for nothing. */
export function dorongTanpaWin(pesan: PesanAksi, win: number): PesanAksi {
  const { kind, koin = 0 } = pesan;
  if (kind !== AKSI_WIN_GIFT.mundur || koin <= 0 || win > 0) return pesan;
  return { ...pesan, kind: jenisUjiTanjakan(koin, 'mundur') };
}
