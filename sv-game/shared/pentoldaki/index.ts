export * from './aksi';
export * from './aturan';
export * from './koin';
export * from './setelan';
export * from './tetapan';
