/*
 * Describes the race to the shared game test: short waits, four gifts at three prices, and a way
 * to end a round. Gifts are checked twice, as actions applied and as coins credited to the members
 * of each side.
 */
import type { PeganganPacu } from '../../sv-game/sungai/pacu/mulai';
import type { BarisUji } from '../baris-game';

export const BARIS: BarisUji = {
  game: 'pacu',
  setelan: (bawaan) => ({
    ...bawaan,
    aturan: { ...bawaan.aturan, hitungMulai: 1, jedaHasil: 3, sinematik: 'singkat' },
    overlay: { panduan: true, kartu: true },
  }),
  kata: { maju: 'kawan', mundur: 'lawan' },
  gift: [
    { tim: 'maju', gift: 'Rose', giftId: 5655, koin: 1 },
    { tim: 'mundur', gift: 'TikTok', giftId: 5269, koin: 1 },
    { tim: 'maju', gift: 'Corgi', giftId: 6267, koin: 299 },
    { tim: 'mundur', gift: 'Paper Crane', giftId: 5659, koin: 99 },
  ],
  folderAset: ['pacu', 'pustaka'],
  hitung() {
    const { S, regu } = (SV as PeganganPacu).game;
    // Asks for as many seats as the side has members, so that the sum leaves nobody out.
    const koin = (g: 'kawan' | 'lawan') => regu.kursi(g, regu.jumlah(g)).reduce((jumlah, p) => jumlah + p.koin, 0);
    return { diterapkan: S.diterapkan, koin: { maju: koin('kawan'), mundur: koin('lawan') } };
  },
  // At the ladder's prices 299 coins are 2 + 3 + 1 + 4 actions, and 99 are 3 + 1 + 4.
  harapan({ koin, perHarga: { maju, mundur } }) {
    // One-coin gifts are one action each. With 10 Roses, 4 TikToks, 2 Corgis and 1 Paper Crane
    // that is 14 + 20 + 8 = 42.
    const kecil = (maju.get(1) ?? 0) + (mundur.get(1) ?? 0);
    return { diterapkan: kecil + 10 * (maju.get(299) ?? 0) + 8 * (mundur.get(99) ?? 0), koin };
  },
  akhiri() {
    const { S, s } = (SV as PeganganPacu).game;
    if (S.fase === 'main') S.rata = s.panjang;
  },
};
