/*
 * Describes this game to the shared test, with gifts from its default board. Coins are checked in
 * two places, the side totals and the sums over the viewers' board, and actions are counted
 * separately because one gift can become several.
 */
import { pecahKoinZombi, setelanBawaanZombi } from '../../sv-game/shared/zombi';
import type { PeganganZombi } from '../../sv-game/zombi/mulai';
import type { BarisUji } from '../baris-game';
import { giftDariPapan } from '../hujan-gift';

/** The actions that gifts become, as each price is split over the tiers. */
const banyakAksi = (perHarga: ReadonlyMap<number, number>) =>
  [...perHarga].flatMap(([koin, gift]) => pecahKoinZombi(koin).map(({ n }) => gift * n)).reduce((a, b) => a + b, 0);

export const BARIS: BarisUji = {
  game: 'zombi',
  setelan: (bawaan) => ({ ...bawaan, aturan: { ...bawaan.aturan, jedaHasil: 3 } }),
  kata: { maju: 'lapar', mundur: 'kebun' },
  gift: giftDariPapan(setelanBawaanZombi().papan.gift),
  folderAset: ['zombi-aksi'],
  hitung() {
    const { koinLive, mvpLive, terapan } = (SV as PeganganZombi).game.S;
    const jumlah = (papan: Map<string, number>) => [...papan.values()].reduce((a, b) => a + b, 0);
    return { terapan, koinLive, papan: { lapar: jumlah(mvpLive.lapar), kebun: jumlah(mvpLive.kebun) } };
  },
  // Coins carry over one to one, but actions depend on how each price is split: if a price splits
  // into parts with n of 2 and 1, five such gifts make 15 actions.
  harapan: ({ koin, perHarga }) => ({
    terapan: banyakAksi(perHarga.maju) + banyakAksi(perHarga.mundur),
    koinLive: { lapar: koin.maju, kebun: koin.mundur },
    papan: { lapar: koin.maju, kebun: koin.mundur },
  }),
  // Takes the hit points to 0 through the game's test handle, during play only.
  akhiri() {
    const { S, uji } = (SV as PeganganZombi).game;
    if (S.fase === 'main') uji.hp(0);
  },
};
