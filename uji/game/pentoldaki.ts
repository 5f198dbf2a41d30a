/*
 * Describes this game to the shared test, with gifts from its default board. The game's books are
 * compared with the gifts sent, both in total and summed over the members of each side.
 */
import type { PeganganPentoldaki } from '../../sv-game/pentoldaki/mulai';
import { setelanBawaanPentoldaki } from '../../sv-game/shared/pentoldaki';
import type { BarisUji } from '../baris-game';
import { giftDariPapan } from '../hujan-gift';

export const BARIS: BarisUji = {
  game: 'pentoldaki',
  setelan: (bawaan) => ({ ...bawaan, aturan: { ...bawaan.aturan, jedaHasil: 3 } }),
  kata: { maju: 'bakso', mundur: 'oyen' },
  gift: giftDariPapan(setelanBawaanPentoldaki().papan.gift),
  folderAset: ['pentoldaki'],
  hitung() {
    const { S, inti } = (SV as PeganganPentoldaki).game;
    const { gift, koin, tertunda } = inti.akun();
    // A list in the order of the teams in S.anggota; harapan puts maju first, so that order has to
    // match.
    const anggota = Object.values(S.anggota).map((tim) =>
      Object.values(tim).reduce((jumlah, satu) => jumlah + satu.koinLive, 0),
    );
    return { gift, koin, tertunda, anggota };
  },
  // Nothing may be left pending: gifts still on their way would show in tertunda.
  harapan: ({ banyak, koin }) => ({
    gift: banyak.maju + banyak.mundur,
    koin,
    tertunda: 0,
    anggota: [koin.maju, koin.mundur],
  }),
  akhiri() {
    const { S, uji } = (SV as PeganganPentoldaki).game;
    if (S.fase === 'main') uji.setel({ hpGerbang: 0 });
  },
};
