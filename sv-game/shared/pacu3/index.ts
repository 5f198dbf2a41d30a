// The rules of the long-boat race in one place, for the game page, the service and the settings screens.

export { meterDariKoin, TITIK_KOIN } from '../dua-kubu';
export * from '../lomba';
export { KIND_TINGKAT as AKSI_TIM } from '../lomba';
export * from './aksi';
export * from './aturan';
export * from './setelan';
