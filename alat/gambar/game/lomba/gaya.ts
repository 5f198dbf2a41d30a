// The manner of the pictures of both races: one outline, three tones a material, light from the upper left.
import type { Bahan } from '../../kuas';
import { BAMBU, buatKuasPadat } from '../../kuas-padat';

export * from '../../kuas-padat';

export const WARNA_GARIS = '#42170E';
/** Figures, props and UI pieces are drawn at one and a half times the size they are shown at. */
export const LOGIS = 0.6667;

export const BAHAN = {
  emas: ['#FFF3B0', '#FFC93C', '#E0821A'],
  kayu: ['#E0A465', '#B06D35', '#74401F'],
  kayuMuda: ['#FFE2AC', '#EDB870', '#B87838'],
  bambu: BAMBU,
  rotan: ['#D9965A', '#A85E2C', '#6E3418'],
  tali: ['#FFF3CF', '#E8D09A', '#A9854A'],
  besi: ['#A3ADC4', '#555A6E', '#2B2B38'],
  baja: ['#FFFFFF', '#C5CEDC', '#7C88A3'],
  karet: ['#77728A', '#3C3848', '#221F2C'],
  merah: ['#FF8B78', '#E8342E', '#A3162A'],
  putih: ['#FFFFFF', '#FFF8EC', '#D8C3BC'],
  jingga: ['#FFC070', '#FF7A1A', '#C44A0C'],
  biru: ['#9AD0FF', '#3E86E0', '#2250A3'],
  toska: ['#8AEBD8', '#2BB3A3', '#177078'],
  kuning: ['#FFF4A8', '#FFD23F', '#DB9420'],
  ungu: ['#B99AF5', '#7A4FD0', '#4A2C92'],
  jambon: ['#FFD0DC', '#FF7FA6', '#C94A80'],
  daun: ['#B6E86A', '#58B23E', '#277A3C'],
  /** What the page colours through a mask: at this lightness the team's colour comes out as it is. */
  netral: ['#F0ECE6', '#BDB7B0', '#88817C'],
} as const satisfies Record<string, Bahan>;

export const buatKuas = (tebal: number, warna = WARNA_GARIS) => buatKuasPadat(tebal, warna);
