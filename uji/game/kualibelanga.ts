import type { PeganganKualibelanga } from '../../sv-game/lomba/kualibelanga/halaman';
import { EVENTS_BAWAAN, meterDariKoin, timBaris } from '../../sv-game/shared/kualibelanga';
import type { Tim } from '../../sv-game/shared/tim';
import type { BarisUji, Kiriman } from '../baris-game';

/** In tenths, as sums in another order differ in their last digits. */
const meterTim = ({ perHarga }: Kiriman, tim: Tim) =>
  Math.round([...perHarga[tim]].reduce((jumlah, [koin, n]) => jumlah + 10 * n * meterDariKoin(koin), 0));

export const BARIS: BarisUji = {
  game: 'kualibelanga',
  setelan: (bawaan) => ({ ...bawaan, aturan: { ...bawaan.aturan, durasi: 60 } }),
  kata: { maju: 'kuali', mundur: 'belanga' },
  gift: EVENTS_BAWAAN.map((e) => ({
    tim: timBaris(e) ?? 'maju',
    gift: e.pemicu.gift,
    giftId: e.pemicu.giftId || undefined,
    koin: e.pemicu.koin,
  })),
  folderAset: ['kualibelanga', 'hadiah'],
  hitung() {
    const { S, inti } = (SV as PeganganKualibelanga).game;
    const { gift, terimaMaju, terimaMundur, alirMaju, alirMundur } = S.akun;
    return {
      gift,
      diterima: [terimaMaju, terimaMundur].map((meter) => Math.round(10 * meter)),
      dibayar: [alirMaju, alirMundur].map((meter) => Math.round(10 * meter)),
      seimbang: Math.abs(inti.selisihBuku()) < 1e-6,
      galat: S.galat,
    };
  },
  harapan(kiriman) {
    const meter = [meterTim(kiriman, 'maju'), meterTim(kiriman, 'mundur')];
    const gift = kiriman.banyak.maju + kiriman.banyak.mundur;
    return { gift, diterima: meter, dibayar: meter, seimbang: true, galat: 0 };
  },
  akhiri: () => void (SV as PeganganKualibelanga).game.inti.keSisa(0.1),
};
