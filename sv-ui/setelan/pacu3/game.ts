/*
 * Holds what the 'pacu3' settings screens share: the paddle key label, the team colours and the
 * try-out caller.
 */
import { NAMA } from '../../../sv-game/shared/pacu3';
import type { WarnaPapan } from '../papan/logika';
import { buatUjiGame } from '../uji/panggil';

export const TOMBOL_KAYUH_PACU3 = 'Spasi / W / ↑';

export const WARNA_PACU3 = {
  maju: { rgb: '233,119,28', teks: '#ffb347' },
  mundur: { rgb: '62,134,224', teks: '#8ec9ff' },
} satisfies WarnaPapan;

export const ujiPacu3 = buatUjiGame('pacu3', NAMA);
