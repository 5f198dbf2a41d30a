/*
 * Describes the climb to the shared test; the canvas looks reuse this row. Gifts must be received,
 * applied and turned into metres in proportion to their coins.
 */
import { giftBawaan } from '../../sv-game/shared/aturan/papan-gift';
import { keRekam } from '../../sv-game/shared/bersih/saring';
import { METER_PER_KOIN } from '../../sv-game/shared/tanjakan';
import type { PeganganTanjakan } from '../../sv-game/tanjakan/sambungkan';
import type { BarisUji } from '../baris-game';
import { giftDariPapan } from '../hujan-gift';

export const BARIS: BarisUji = {
  game: 'tanjakan',
  setelan: (bawaan) => ({
    ...bawaan,
    aturan: { ...bawaan.aturan, panjangArena: 1000, tahanFinish: 3, jedaHasil: 5, hpTembok: 300 },
    papan: { ...keRekam(bawaan.papan), gift: giftBawaan() },
  }),
  kata: { maju: 'maju', mundur: 'mundur' },
  gift: giftDariPapan(giftBawaan()),
  folderAset: ['aksi', 'hadiah', 'merek', 'tanjakan-hud'],
  // Metres per side are the remainder plus those in the entries of o. A remainder of 3 and an
  // entry of 5 for maju give 8. The sum is made on a copy, so the game's own remainder stays as it
  // is.
  hitung() {
    const { S, effects } = (SV as PeganganTanjakan).game;
    const { o, sisa } = effects.papan.potret().live;
    const meter = { ...sisa };
    for (const [tim, , m] of o) meter[tim] += m;
    return { masuk: S.masuk, diterapkan: S.diterapkan, meter };
  },
  harapan: ({ banyak, koin }) => ({
    masuk: banyak.maju + banyak.mundur,
    diterapkan: banyak.maju + banyak.mundur,
    meter: { maju: koin.maju * METER_PER_KOIN, mundur: koin.mundur * METER_PER_KOIN },
  }),
  akhiri: () => (SV as PeganganTanjakan).game.akhiri('menang'),
};
