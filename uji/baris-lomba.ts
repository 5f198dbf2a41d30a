import type { PeganganLomba } from '../sv-game/lomba/mesin/halaman/jalankan';
import { meterDariKoin } from '../sv-game/shared/dua-kubu';
import type { Tim } from '../sv-game/shared/tim';
import type { BarisUji, Kiriman } from './baris-game';

/** In tenths, as sums in another order differ in their last digits. */
export const meterTim = ({ perHarga }: Kiriman, tim: Tim) =>
  Math.round([...perHarga[tim]].reduce((jumlah, [koin, n]) => jumlah + 10 * n * meterDariKoin(koin), 0));

/** What the rows of the two classic races share: the round's length, and the ledger against the coin curve. */
export const BARIS_LOMBA: Pick<BarisUji, 'setelan' | 'hitung' | 'harapan' | 'akhiri'> = {
  setelan: (bawaan) => ({ ...bawaan, aturan: { ...bawaan.aturan, durasi: 60 } }),
  hitung() {
    const { S, inti } = (SV as PeganganLomba).game;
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
  akhiri: () => void (SV as PeganganLomba).game.inti.keSisa(0.1),
};
