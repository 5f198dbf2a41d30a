/*
 * Holds the scene's colours in one table and builds each team's set from it, so a team's shade is
 * changed in one place. The table is read once, when the module loads.
 */
import type { Tim } from '../../shared/tim';
import type { WarnaTim } from '../mesin/pentas/rupa';

/**
 * Equal values are separate entries: `handuk` matches `belanga` today, but a new team blue would
 * leave the towel as it is.
 */
export const PALET_KUALIBELANGA = {
  // The night market.
  malamAtas: '#1B1446',
  malamTengah: '#3B2470',
  cakrawala: '#8A3B6E',
  lampu: '#FFC24A',
  lampuPanas: '#FF8A3D',
  tendaA: '#2BB3A3',
  tendaB: '#FFD23F',
  tendaC: '#7A4FD0',
  tanah: '#C9A36B',
  tanahGelap: '#A57E4C',
  kapur: '#F2EEE9',
  // The teams.
  kuali: '#FF7A1A',
  kualiTerang: '#FFB347',
  kualiGelap: '#9A3F00',
  belanga: '#3E86E0',
  belangaTerang: '#8EC9FF',
  belangaGelap: '#123A6B',
  // Plates and letters.
  pelat: 'rgba(26,14,10,.94)',
  pelatTipis: 'rgba(26,14,10,.62)',
  garis: '#42170E',
  emas: '#FFC93C',
  emasTerang: '#FFE27A',
  emasTua: '#FF9F1C',
  putih: '#FFFFFF',
  krem: '#F3E3CC',
  kremRedup: '#D9C3A6',
  // Si Kuali, Si Belanga and the sack.
  kualiAtas: '#FBA341',
  kualiBawah: '#F6596E',
  kualiPipi: '#F9884D',
  tutup: '#F4EAC7',
  tutupBayang: '#D9C49A',
  tombol: '#FDD525',
  besi: '#2B2B33',
  besiKilap: '#6B7385',
  kumis: '#1A1110',
  handuk: '#3E86E0',
  medali: '#FFC93C',
  goni: '#D8C08A',
  goniGelap: '#B89A62',
  jahitan: '#9A7A45',
} as const;

const { kuali, kualiTerang, kualiGelap, belanga, belangaTerang, belangaGelap } = PALET_KUALIBELANGA;

/**
 * `maju` takes the `kuali` shades and `mundur` the `belanga` ones. Text uses the light shade, not
 * the main one.
 */
export const WARNA_TIM_KUALIBELANGA: Readonly<Record<Tim, WarnaTim>> = {
  maju: { utama: kuali, terang: kualiTerang, gelap: kualiGelap, teks: kualiTerang },
  mundur: { utama: belanga, terang: belangaTerang, gelap: belangaGelap, teks: belangaTerang },
};
