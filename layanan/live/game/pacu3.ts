/*
 * Builds the rules of a race whose classic mode is played by its gift board, beside the two-camp
 * mode from the race builder.
 */
import {
  AKSI,
  cleanPacu3,
  kindGift,
  LIKE,
  NAMA,
  panduanPacu3,
  type SetelanPacu3,
  setelanBawaan,
} from '../../../sv-game/shared/pacu3';
import { buatAturanLomba } from './lomba';
import { mainPapan } from './papan';

export const ATURAN_PACU3 = buatAturanLomba<SetelanPacu3>({
  id: 'pacu3',
  nama: NAMA,
  bersihkan: cleanPacu3,
  bawaan: setelanBawaan,
  AKSI,
  panduan: panduanPacu3,
  // The kind follows the counted coins; the board's tier is not read.
  klasik: (setelan) => mainPapan(setelan, { LIKE, dorong: ({ koin }, tim) => [{ kind: kindGift(koin, tim), koin }] }),
});
