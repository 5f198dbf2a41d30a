export * from '../warna';
export * from './aksi';
export * from './arena';
export * from './gaya-hud';
export * from './pendorong';
export * from './potret';
export { JENIS_LIKE, METER_PER_KOIN } from './tangga';
export * from './zona';
