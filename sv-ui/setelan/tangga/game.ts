/*
 * Describes the classic tangga game to the code that the classic games share: its actions, tiers,
 * rule ranges, team names and coin curve in one object. The melayang version builds on it too,
 * taking the test panel made from this object and replacing the prices, tiers and value text.
 */
import {
  AKSI_TANGGA,
  KIND_TINGKAT_TANGGA,
  KOIN_TINGKAT_TANGGA,
  NAMA_TANGGA,
  RENTANG_ATURAN_TANGGA,
  tanggaDariKoin,
  tingkatTanggaDariKoin,
} from '../../../sv-game/shared/tangga';
import { formatAngka } from '../../inti/dasar/angka';
import { efekBarisTangga } from '../../inti/model-game/baris-event';
import type { GameKlasik } from '../klasik/game';
import { buatUjiGame } from '../uji/panggil';

/**
 * Team names for both versions. The melayang card takes the short names from here but brings
 * colours of its own.
 */
export const TIM_TANGGA = {
  maju: { judul: 'Tim NAIK', pendek: 'NAIK', panah: '▲', sub: 'Bersama host: dorong ke puncak' },
  mundur: { judul: 'Tim TURUN', pendek: 'TURUN', panah: '▼', sub: 'Tarik host ke bawah & jebol tembok' },
};

/**
 * The tier and distance functions are the classic curve and know nothing of a document's board
 * prices.
 */
export const TANGGA: GameKlasik = {
  id: 'tangga',
  awalan: 'tg',
  AKSI: AKSI_TANGGA,
  KIND_TINGKAT: KIND_TINGKAT_TANGGA,
  KOIN_TINGKAT: KOIN_TINGKAT_TANGGA,
  RENTANG: RENTANG_ATURAN_TANGGA,
  tim: TIM_TANGGA,
  warna: { maju: { rgb: '52,190,110', teks: '#8ff0b0' }, mundur: { rgb: '235,72,72', teks: '#ffa3a3' } },
  uji: buatUjiGame('tangga', NAMA_TANGGA),
  tingkatKoin: tingkatTanggaDariKoin,
  jarakKoin: tanggaDariKoin,
  satuan: 'tangga',
  formatJarak: formatAngka,
  efekBaris: efekBarisTangga,
  lebarModal: 980,
};
