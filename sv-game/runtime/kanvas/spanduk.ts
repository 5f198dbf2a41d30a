export { ALAMAT_WEB } from '../../shared/alamat-web';
export { gambarSpanduk, JADWAL_MEREK, type OpsiSpanduk } from './gambar-spanduk';
export { type GayaPapan, gambarPapanMerek } from './papan-merek';
export { type Merek, type OpsiMerek, pasangMerek } from './pasang-merek';
