import {
  AKSI_PENTOLDAKI,
  BATAS_GRATIS_PENTOLDAKI,
  bersihkanSetelanPentoldaki,
  JUDUL_PENTOLDAKI,
  KIND_TINGKAT_PENTOLDAKI,
  KOIN_BESAR_PENTOLDAKI,
  LIKE_PENTOLDAKI,
  setelanBawaanPentoldaki,
} from '../../../sv-game/shared/pentoldaki';
import { buatAturanPapan } from './papan';

export const ATURAN_PENTOLDAKI = buatAturanPapan({
  nama: JUDUL_PENTOLDAKI,
  bersihkan: bersihkanSetelanPentoldaki,
  bawaan: setelanBawaanPentoldaki,
  AKSI: AKSI_PENTOLDAKI,
  LIKE: LIKE_PENTOLDAKI,
  // The page splits the coins over its tiers. Of 99 none is of the top tier, so only `besar` gets them their cinematic.
  dorong: ({ tingkat, koin }, tim) => [
    { kind: KIND_TINGKAT_PENTOLDAKI[tim][tingkat - 1], koin, ...(koin >= KOIN_BESAR_PENTOLDAKI && { besar: koin }) },
  ],
  batas: { share: BATAS_GRATIS_PENTOLDAKI.shareMaks, per: 'ronde' },
  komentar: ({ tim, nama, av }, teks) => ({ t: 'pd_komentar', tim, by: nama, teks, av }),
  pesanSetelan: ({ aturan, overlay }) => [
    { t: 'tn_atur', aturan },
    { t: 'tn_set', overlay },
  ],
});
