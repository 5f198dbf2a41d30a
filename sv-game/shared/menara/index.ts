// The rules of the climb that is played in Roblox. Its actions and figures are those of tangga's melayang version.

export { kodeDonasi } from '../donasi';
export { USERNAME_ROBLOX } from '../roblox/medan';
export { tanggaDariKoin } from '../tangga/aksi';
export { SINEMA_WAKTU, SINEMATIK } from '../tangga/aturan';
export { durDorong, fmtJam, koinSahM, LAJU_MAKS_M, lamaGiftM, teksKuasaiM } from '../tangga/dorong';
export { komenGabungM, putuskanGabungM } from '../tangga/gabung';
export {
  JUMLAH_TINGKAT_M,
  KOIN_KUASAI_M,
  KOIN_SINEMA_M,
  KOIN_TINGKAT_M,
  kuasaiKoinM,
  sinemaKahM,
  TINGKAT_KUASAI_M,
  TINGKAT_SINEMA_M,
  tingkatDariKoinM,
} from '../tangga/melayang';
export { jenisAduM, podiumTigaM, URUT_PODIUM, unggulKuasaiM, urutPendukungM } from '../tangga/pendukung';
export * from './aksi';
// The names under which every Roblox game's module has these.
export { AKSI_M as AKSI, SISI_M as JENIS_DAFTAR, URUT_M as URUT } from './aksi';
export * from './gift';
export { jenisGiftM as jenisGift, kodeDonasiAktifM as kodeDonasiAktif, tanggaOverlayM as tanggaOverlay } from './gift';
export * from './luau';
export * from './periksa';
export { validasiMelayangMn as validasiKatalog } from './periksa';
export * from './pesan';
export * from './setelan';
export {
  ATURAN_BAWAAN_M as ATURAN_BAWAAN,
  aturanDuniaM as aturanDunia,
  cleanMenaraM as clean,
  GRATIS_BAWAAN_M as GRATIS_BAWAAN,
  setelanBawaanM as setelanBawaan,
} from './setelan';
export * from './tim';
