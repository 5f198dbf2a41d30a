export * from './bantu';
export * from './info';
export * from './jalur-kamera';
export * from './kolam';
export * from './kurva';
export type * from './tipe';
