import type { Sisi } from '../shared/tangga/sisi';

export const PALET = {
  /** The iris. */
  svGelap: '#1A0E0A',
  garis: '#42170E',
  /** Plates behind texts. */
  pelat: 'rgba(42,26,16,.82)',
  pelatTipis: 'rgba(42,26,16,.66)',
  /** The host's marker on the mini tower. */
  kualiAtas: '#FBA341',
  kualiBawah: '#F6596E',
  kualiGaris: '#42100A',
  tutup: '#F4EAC7',
  naik: '#0E8FB0',
  naikTerang: '#2CC8EE',
  naikTua: '#0B6E8A',
  naikTeks: '#5FDBFA',
  turun: '#E0403A',
  turunTerang: '#FF6B5F',
  turunTua: '#A82420',
  turunTeks: '#FF8A80',
  ungu: '#8E44D8',
  emas: '#FFC93C',
  emasTerang: '#FFE27A',
  emasTua: '#FF9F1C',
} as const;

const WARNA_NAIK = [PALET.naikTerang, PALET.naik, PALET.emas, '#FFFFFF'];
const WARNA_TURUN = [PALET.turunTerang, PALET.turun, '#B266FF', '#FFFFFF'];

/** The colours of a side's particles. */
export const warnaSisi = (sisi: Sisi): readonly string[] => (sisi === 'naik' ? WARNA_NAIK : WARNA_TURUN);

/** Titles, and the numbers on cards. */
export const FONT_JUDUL = '"Lilita One","Segoe UI Black","Arial Black",system-ui,sans-serif';
export const BERAT_JUDUL = 400;
/** Names and running text. */
export const FONT_TEKS = '"Plus Jakarta Sans","Segoe UI",system-ui,-apple-system,Roboto,Arial,sans-serif';
export const BERAT_TEKS = 800;
/** Outlined labels, drawn at weight 900. */
export const FONT_UI = '"Segoe UI","Trebuchet MS",system-ui,-apple-system,Roboto,Arial,sans-serif';
export const FONT_EMOJI = '"Segoe UI Emoji","Apple Color Emoji","Noto Color Emoji","Segoe UI Symbol",sans-serif';
