export * from './katalog';
export * from './setelan';
