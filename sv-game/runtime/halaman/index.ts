export * from './alamat';
export * from './jalankan';
export * from './loop-halaman';
export * from './panggung';
export * from './penahan';
export { type PotretGame, type Pulihan, syaratPotret, type TempatPotret } from './potret-halaman';
export * from './tipe';
