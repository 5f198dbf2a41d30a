import {
  AKSI_ZOMBI,
  bersihkanSetelanZombi,
  JUDUL_ZOMBI,
  KIND_TINGKAT_ZOMBI,
  LIKE_ZOMBI,
  pecahKoinZombi,
  setelanBawaanZombi,
} from '../../../sv-game/shared/zombi';
import { buatAturanPapan } from './papan';

export const ATURAN_ZOMBI = buatAturanPapan({
  nama: JUDUL_ZOMBI,
  bersihkan: bersihkanSetelanZombi,
  bawaan: setelanBawaanZombi,
  AKSI: AKSI_ZOMBI,
  LIKE: LIKE_ZOMBI,
  // The board only gives the team. Every action has a fixed price, so the coins are split over them and none is lost.
  dorong: (gift, tim) =>
    pecahKoinZombi(gift.koin).map(({ tingkat, koin, n }) => ({ kind: KIND_TINGKAT_ZOMBI[tim][tingkat - 1], koin, n })),
  batas: { share: 3 },
  pesanSetelan: ({ aturan }) => [{ t: 'tn_atur', aturan }],
});
