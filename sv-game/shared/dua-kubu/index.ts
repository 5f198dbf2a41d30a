export { jepitKoinGift } from '../angka';
export * from './masukan';
export * from './mode';
export * from './papan';
export * from './putusan';
export * from './tetapan';
