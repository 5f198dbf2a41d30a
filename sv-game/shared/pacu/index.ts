export * from './aksi';
export * from './aturan';
export * from './setelan';
