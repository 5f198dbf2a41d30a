export { type Ctx, jalurKotakBulat } from '../../../runtime/kanvas/jalur';
export { acakTetap } from '../../kanvas/gambar/nilai';
export * from './bentuk';
export * from './cap';
export * from './gudang';
export type * from './manifes';
export * from './sprite';
export * from './teks';
export * from './tipe';
