/*
 * Hands the shared builder this game's action tables, like pushes and join defaults; the kit that
 * comes back cleans the join block for `bersihkanJoinTangga`.
 */
import { buatAturanEvent } from '../aturan/event';
import {
  AKSI_TANGGA,
  KIND_TINGKAT_TANGGA,
  KOIN_TINGKAT_TANGGA,
  LIKE_TANGGA,
  tanggaLike,
  teksAksiTangga,
  teksEfekTangga,
} from './aksi';
import { KATA_GABUNG_TANGGA } from './sisi';

/** The shared kit of gift rules with this game's tables. */
export const aturanEventTangga = buatAturanEvent({
  AKSI: AKSI_TANGGA,
  KIND_TINGKAT: KIND_TINGKAT_TANGGA,
  AKSI_TIM: KIND_TINGKAT_TANGGA,
  like: LIKE_TANGGA,
  joinBawaan: {
    kataMaju: KATA_GABUNG_TANGGA.maju,
    kataMundur: KATA_GABUNG_TANGGA.mundur,
    tangga: [...KOIN_TINGKAT_TANGGA],
    follow: { on: true, tingkat: 0 },
    share: { on: true, tingkat: 0 },
  },
  ketAksi: teksAksiTangga,
  // Steps come from the settings document: with `likeTangga` 5 the text promises +5, not the
  // catalogue's 1.
  ketLike: (tim, dokumen) => teksEfekTangga(tim, tanggaLike(dokumen)),
});
