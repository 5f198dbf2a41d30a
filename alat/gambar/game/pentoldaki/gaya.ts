// The manner of all pictures of Pentol Mendaki: one outline, three tones a material, light from the upper left.
import { WARNA_GARIS_PENTOLDAKI } from '../../../../sv-game/pentoldaki/rupa/palet';
import type { Bahan } from '../../kuas';
import { BAMBU, buatKuasPadat } from '../../kuas-padat';

export * from '../../kuas';
export * from '../../kuas-padat';

export const GARIS = WARNA_GARIS_PENTOLDAKI;
/** Art pixels a metre of the figures and props, and the outline at that scale. */
export const PXM = 200;
export const TEBAL_GARIS = 4.5;

export const BAHAN = {
  /** The two teams. */
  toska: ['#8FE9F0', '#25AEC4', '#146F8C'],
  oyen: ['#FFD08A', '#F7992E', '#CC5F18'],
  bakso: ['#EBCDAE', '#C4966E', '#8A5C44'],
  kuah: ['#FFF0B8', '#F7C45A', '#D18A2A'],
  emas: ['#FFF6C8', '#FFD35A', '#DE8F1F'],
  kulit: ['#FFE0B8', '#F2B884', '#CC8256'],
  putih: ['#FFFFFF', '#FFF9EE', '#D6C4C4'],
  krem: ['#FFFBEA', '#FFE9BC', '#DDB57C'],
  merah: ['#FF917E', '#E8403A', '#A51E2C'],
  jingga: ['#FFC070', '#FF7F22', '#C84E10'],
  kuning: ['#FFF4A8', '#FFD23F', '#DB9420'],
  hijau: ['#8FE3A0', '#35AE66', '#1B714E'],
  daun: ['#BCE86E', '#62B844', '#2C7E3E'],
  biru: ['#A3D4FF', '#4A90E4', '#2856A8'],
  nila: ['#6A7BB4', '#3A4678', '#232A52'],
  ungu: ['#C9AEF8', '#8B5CD8', '#56339A'],
  jambon: ['#FFD3DE', '#FF86A8', '#CC4E80'],
  kayu: ['#E0A465', '#B06D35', '#74401F'],
  kayuMuda: ['#FFE2AC', '#EDB870', '#B87838'],
  bambu: BAMBU,
  baja: ['#FFFFFF', '#C5CEDC', '#7C88A3'],
  besi: ['#A3ADC4', '#5C6278', '#2F3040'],
  karet: ['#7A7488', '#433C4C', '#27222F'],
  batu: ['#DAD3CC', '#A89E9A', '#726872'],
  rambut: ['#6B5258', '#35262C', '#1E151B'],
} as const satisfies Record<string, Bahan>;

/** The brushes for a sheet of `pxm` art pixels a metre: their outline is equally wide on the screen at every scale. */
export const kuasPada = (pxm: number) => buatKuasPadat((TEBAL_GARIS * pxm) / PXM, GARIS);

export const { padat, batang, rinci, keping, bambu } = kuasPada(PXM);

/** The direction from one point to another, in degrees clockwise from the right. */
export const arahDari = ([x0, y0]: readonly number[], [x1, y1]: readonly number[]) =>
  (Math.atan2(y1 - y0, x1 - x0) * 180) / Math.PI;
