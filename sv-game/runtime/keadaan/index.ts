export * from './gudang-ronde';
export * from './jepit';
export * from './penulis';
export * from './potret';
export * from './saring-potret';
export * from './templat';
