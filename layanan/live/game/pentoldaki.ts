import {
  AKSI_PENTOLDAKI,
  AKSI_TIM_PENTOLDAKI,
  BATAS_GRATIS_PENTOLDAKI,
  bersihkanSetelanPentoldaki,
  FOLLOW_PENTOLDAKI,
  JUDUL_PENTOLDAKI,
  KOIN_BESAR_PENTOLDAKI,
  LIKE_PENTOLDAKI,
  setelanBawaanPentoldaki,
  tingkatKoinPentoldaki,
} from '../../../sv-game/shared/pentoldaki';
import { buatAturanPapan } from './papan';

export const ATURAN_PENTOLDAKI = buatAturanPapan({
  nama: JUDUL_PENTOLDAKI,
  bersihkan: bersihkanSetelanPentoldaki,
  bawaan: setelanBawaanPentoldaki,
  AKSI: AKSI_PENTOLDAKI,
  LIKE: LIKE_PENTOLDAKI,
  GRATIS: { follow: FOLLOW_PENTOLDAKI, share: LIKE_PENTOLDAKI },
  // The page splits the coins over its tiers, whatever cell of the board the gift is in; the report names the highest.
  // Of 99 coins none is of the top tier, so only `besar` gets them their cinematic.
  dorong: ({ koin }, tim) => [
    {
      kind: AKSI_TIM_PENTOLDAKI[tim][tingkatKoinPentoldaki(koin)],
      ...{ koin, ...(koin >= KOIN_BESAR_PENTOLDAKI && { besar: koin }) },
    },
  ],
  koinBesar: KOIN_BESAR_PENTOLDAKI,
  batas: { share: BATAS_GRATIS_PENTOLDAKI.shareMaks, per: 'ronde' },
  komentar: ({ tim, nama, av }, teks) => ({ t: 'pd_komentar', tim, by: nama, teks, av }),
  pesanSetelan: ({ aturan, overlay }) => [
    { t: 'tn_atur', aturan },
    { t: 'tn_set', overlay },
  ],
});
