export { DOKUMEN_BAWAAN } from './dokumen-bawaan';
export * from './elemen-kanvas';
export {
  ambilLetakWidget,
  kunciLetak,
  LETAK_BAWAAN_2D,
  LETAK_BAWAAN_3D,
  LETAK_BAWAAN_25D,
} from './letak';
export {
  MOBIL_TANJAKAN_LAIN,
  MOBIL_TANJAKAN_UTAMA,
  MODE_MENANG,
  MODE_MENANG_BAWAAN,
  type ModeMenang,
  TEMA_GERBANG_FINIS,
} from './pilihan';
export { buatSetelanBawaan } from './setelan';
export { ambilTemaWidget, PANEL_TIM_BAWAAN } from './setelan-overlay';
export {
  AKSI_TIM_TANJAKAN,
  JUMLAH_TINGKAT_POLES,
  KENDARAAN_TANJAKAN,
  KIND_KOIN_TANJAKAN,
  TANGGA_KOIN,
  TINGKAT_LAMA,
  TINGKAT_SINEMA_POLES,
} from './tangga';
export * from './widget';
