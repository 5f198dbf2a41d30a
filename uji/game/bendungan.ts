/*
 * Tells the shared game test how to set up this game, which gifts to send, which counters to read
 * from its page and what they must show.
 */
import type { PeganganBendungan } from '../../sv-game/sungai/bendungan/mulai';
import type { BarisUji } from '../baris-game';

export const BARIS: BarisUji = {
  game: 'bendungan',
  // A wall that the gifts cannot wear down, so that rounds end when the test says so.
  setelan: (bawaan) => ({
    ...bawaan,
    aturan: { ...bawaan.aturan, jedaHasil: 3, luapRusak: 0, bocorRusak: 0, bocorLebih: 0 },
  }),
  kata: { maju: 'jaga', mundur: 'banjir' },
  gift: [
    { tim: 'maju', gift: 'Rose', giftId: 5655, koin: 1 },
    { tim: 'mundur', gift: 'TikTok', giftId: 5269, koin: 1 },
    { tim: 'maju', gift: 'Corgi', giftId: 6267, koin: 299 },
  ],
  folderAset: ['bendungan', 'pustaka'],
  hitung() {
    const { masuk, diterapkan } = (SV as PeganganBendungan).game.S;
    return { masuk, diterapkan };
  },
  // Price and side don't matter here: 30 gifts for one side and 20 for the other make 50 received
  // and 50 applied.
  harapan: ({ banyak: { maju, mundur } }) => ({ masuk: maju + mundur, diterapkan: maju + mundur }),
  // Runs the clock out, and only during play, so a result already showing is left alone.
  akhiri() {
    const { S } = (SV as PeganganBendungan).game;
    if (S.fase === 'main') S.sisa = 0;
  },
};
