export { jepitKoinGift } from '../angka';
export * from './masukan';
export * from './papan';
export * from './putusan';
export * from './tetapan';
/** The two-camp pages' short name for it. */
export { JUMLAH_TINGKAT_DUAKUBU as JUMLAH_TINGKAT } from './tetapan';
