// The rules of the sack race in one place, for the game page, the service and the settings screens.

export { jepitKoinGift, meterDariKoin, PER_KOIN_ATAS, TITIK_KOIN } from '../dua-kubu';
export * from '../lomba';
export { KIND_TINGKAT as AKSI_TIM } from '../lomba';
export { DAFTAR_TIM as GOLONGAN } from '../tim';
export * from './aksi';
export * from './aturan';
export * from './bawaan';
export * from './setelan';
