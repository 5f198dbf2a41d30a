/*
 * Builds the rules of a game that is played by its gift board alone; the shared builder handles
 * gifts, donations and free actions, and this game adds its kinds, limits on settings and guide.
 */
import {
  AKSI_BENDUNGAN,
  bersihkanSetelanBendungan,
  LIKE_BENDUNGAN,
  panduanBendungan,
  setelanBawaanBendungan,
  TANGGA_KIND_BENDUNGAN,
} from '../../../sv-game/shared/bendungan';
import { buatAturanPapan } from './papan';
import { pesanDenganPanduan } from './umum';

/**
 * Tiers count from 1 and the lists of kinds from 0, so tier 4 reads index 3.
 */
export const ATURAN_BENDUNGAN = buatAturanPapan({
  nama: 'Waduk Bocor',
  bersihkan: bersihkanSetelanBendungan,
  bawaan: setelanBawaanBendungan,
  AKSI: AKSI_BENDUNGAN,
  LIKE: LIKE_BENDUNGAN,
  // The tier chooses the actor; the page scales its water by the coins.
  dorong: ({ tingkat, koin }, tim) => [{ kind: TANGGA_KIND_BENDUNGAN[tim][tingkat - 1], koin }],
  pesanSetelan: (setelan) => pesanDenganPanduan(setelan, panduanBendungan(setelan)),
});
