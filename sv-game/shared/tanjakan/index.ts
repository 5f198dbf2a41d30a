export * from './bawaan';
export * from './kanvas-25d';
export * from './kendaraan';
export * from './panduan';
export * from './setelan';
export * from './tabel';
export * from './tabel-25d';
export * from './tampilan-aksi';
