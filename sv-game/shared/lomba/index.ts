export * from './aksi';
export * from './aturan';
export * from './dorong';
export * from './event';
export * from './overlay';
export * from './tetapan';
export * from './validasi';
