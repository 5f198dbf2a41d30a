export * from './kualitas';
export * from './lama-tampil';
export * from './palet';
export * from './primitif';
export * from './tata';
export * from './tulisan';
