/*
 * Hands zombi's catalogues, defaults and free ways to buatAturanPapan, which makes the rule object
 * from them, and tells it how a gift becomes pushes.
 */
import {
  AKSI_ZOMBI,
  bersihkanSetelanZombi,
  FOLLOW_ZOMBI,
  JUDUL_ZOMBI,
  KIND_TINGKAT_ZOMBI,
  LIKE_ZOMBI,
  pecahKoinZombi,
  SHARE_MAKS_ZOMBI,
  setelanBawaanZombi,
} from '../../../sv-game/shared/zombi';
import { buatAturanPapan } from './papan';

export const ATURAN_ZOMBI = buatAturanPapan({
  nama: JUDUL_ZOMBI,
  bersihkan: bersihkanSetelanZombi,
  bawaan: setelanBawaanZombi,
  AKSI: AKSI_ZOMBI,
  LIKE: LIKE_ZOMBI,
  GRATIS: { follow: FOLLOW_ZOMBI, share: LIKE_ZOMBI },
  // Every action costs its tier's price, so the coins are split over them.
  dorong: (gift, tim, papan) =>
    pecahKoinZombi(gift.koin, papan.koin).map(({ tingkat, koin, n }) => ({
      kind: KIND_TINGKAT_ZOMBI[tim][tingkat - 1],
      koin,
      n,
    })),
  batas: { share: SHARE_MAKS_ZOMBI },
  // The tier prices belong to the board, so they are copied into the rules that the window
  // receives.
  pesanSetelan: ({ aturan, papan }) => [{ t: 'tn_atur', aturan: { ...aturan, koinTingkat: papan.koin } }],
});
