import { WARNA_TIM } from '../../../../sv-game/shared/tanjakan/tabel-25d';
import type { Bahan } from '../../kuas';
import { buatKuasPadat } from '../../kuas-padat';

export const GARIS = WARNA_TIM.garis;
/** The outline round every figure, in units of the reference canvas. */
export const TEBAL_GARIS = 1.6;

export const BAHAN = {
  putih: ['#FFFFFF', '#F6F2F4', '#ABA3C6'],
  krem: ['#FFFBEA', '#F7E6C0', '#C9A06E'],
  merah: ['#FF9480', '#EE3D38', '#981634'],
  jingga: ['#FFC577', '#FF8324', '#BF420E'],
  kuning: ['#FFF3A0', '#FFC52E', '#D67A14'],
  emas: ['#FFF6B8', '#FFC93C', '#D9761A'],
  hijau: ['#9CF09A', '#36B35A', '#14683E'],
  daun: ['#C2EC6E', '#5DB33E', '#22703C'],
  toska: ['#96F2DE', '#2BB9A8', '#146A78'],
  langit: ['#B4ECFF', '#41B4F2', '#1E62B4'],
  biru: ['#8FB4FF', '#3560DC', '#1E2A88'],
  ungu: ['#CBA8FF', '#8650E0', '#44268E'],
  jambon: ['#FFCBDD', '#FF6FA6', '#B83474'],
  baja: ['#FFFFFF', '#C5CEDC', '#6F7A9A'],
  besi: ['#9BA2BC', '#585C74', '#2B2B3C'],
  karet: ['#6E6884', '#3A3548', '#1E1A28'],
  kayu: ['#E8B070', '#B5733A', '#6E3A1E'],
  karung: ['#FFEBBE', '#E2BE84', '#A27840'],
  tanah: ['#CE9660', '#9A6238', '#5C341E'],
  sawit: ['#FF9A3C', '#D2451E', '#5E1420'],
  kulit: ['#FFDDB0', '#F2B27A', '#C07848'],
  beton: ['#F2EEE6', '#CFC9C2', '#8E8890'],
} as const satisfies Record<string, Bahan>;

/** Brushes for flat drawings in the pixels of a sheet that is shown at the scale `k`. */
export const kuasUntuk = (k: number) => buatKuasPadat(TEBAL_GARIS / k, GARIS);
