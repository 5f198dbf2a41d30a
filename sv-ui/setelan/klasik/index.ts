// The page "Aksi game" of the games whose gifts stand in team columns and push by their coins.

export * from './gambar';
export * from './game';
export * from './gratis';
export * from './halaman';
export * from './kepala';
export * from './tabel';
export * from './uji';
