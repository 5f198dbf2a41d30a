export * from './aksi';
export * from './aturan';
export * from './hasil';
export * from './meter';
export * from './setelan';
