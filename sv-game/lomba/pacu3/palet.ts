/*
 * Holds the race's colours as plain strings and regroups the two teams' shades into the record
 * that the shared stage code takes. The team record reads its shades from the palette, so changing
 * `maju` there changes both. Entries that merely repeat a value, such as `pitaTuan` beside `maju`,
 * are separate strings and must be changed on their own.
 */
import type { Tim } from '../../shared/tim';
import type { WarnaTim } from '../mesin/pentas/rupa';

export const PALET_PACU3 = {
  // Sky and land.
  langitAtas: '#4DB8EC',
  langitTengah: '#8FD6F5',
  cakrawala: '#D9F3F7',
  matahari: '#FFF1B8',
  awan: '#FFFFFF',
  bukit: '#5FA88A',
  bukitGelap: '#3F8470',
  tebing: '#7A5A3A',
  tebingGelap: '#4A3322',
  rumput: '#7CBF4E',
  // The river.
  airJauh: '#5CCBC0',
  air: '#2BB3A3',
  airDalam: '#168A86',
  airGelap: '#0E6670',
  buih: '#F2FFFB',
  riak: 'rgba(255,255,255,.55)',
  /** Behind the whole world. */
  latar: '#0E3A3C',
  // Boats, rowers and the dancer.
  kayuTerang: '#E2B074',
  kayuTerangGelap: '#B57E45',
  kayuGelap: '#6E4428',
  kayuGelapTua: '#3F2617',
  pitaTuan: '#FF7A1A',
  pitaTuanEmas: '#FFC93C',
  pitaSaingan: '#3E86E0',
  pitaSainganToska: '#2E8F9E',
  kulit: '#C68E5E',
  kancil: '#D2884A',
  kancilPerut: '#F3D9B0',
  tanjak: '#2BB3A3',
  songket: '#7A3E9D',
  // The teams.
  maju: '#FF7A1A',
  majuTerang: '#FFB347',
  majuGelap: '#9A3F00',
  mundur: '#3E86E0',
  mundurTerang: '#8EC9FF',
  mundurGelap: '#123A6B',
  // Plates and letters.
  pelat: 'rgba(26,14,10,.8)',
  pelatTipis: 'rgba(26,14,10,.62)',
  garis: '#42170E',
  emas: '#FFC93C',
  emasTerang: '#FFE27A',
  emasTua: '#FF9F1C',
  putih: '#FFFFFF',
  krem: '#F3E3CC',
  kremRedup: '#D9C3A6',
} as const;

const { maju, majuTerang, majuGelap, mundur, mundurTerang, mundurGelap } = PALET_PACU3;

/**
 * Team text takes the light shade, so `teks` and `terang` move together. The `Record` over `Tim`
 * makes a missing team a compile error.
 */
export const WARNA_TIM_PACU3: Readonly<Record<Tim, WarnaTim>> = {
  maju: { utama: maju, terang: majuTerang, gelap: majuGelap, teks: majuTerang },
  mundur: { utama: mundur, terang: mundurTerang, gelap: mundurGelap, teks: mundurTerang },
};
