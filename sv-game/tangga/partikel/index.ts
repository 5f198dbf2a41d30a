export * from './angka';
export * from './gambar';
export * from './kolam';
export * from './sembur';
