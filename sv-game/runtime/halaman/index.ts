export * from './alamat';
export * from './jalankan';
export * from './loop-halaman';
export * from './panggung';
export * from './penahan';
export type { PotretGame, Pulihan } from './potret-halaman';
export * from './tipe';
