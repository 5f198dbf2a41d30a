// The rules of the tangga game. A screen that needs only a part of them imports that file.

export * from './aksi';
export * from './aksi-gratis';
export * from './aksi-masuk';
export * from './aturan';
export * from './aturan-event';
export * from './dorong';
export * from './gabung';
export * from './melayang';
export * from './overlay';
export * from './panduan';
export * from './pendukung';
export * from './periksa-katalog';
export * from './setelan';
export * from './sisi';
