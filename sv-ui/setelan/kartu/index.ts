// The cards from which the settings pages are built. They keep no value: it comes in, and a change goes out.

export * from './angka';
export * from './bagian';
export { IkonBesar, type ItemStrip, jalurAsetGame, StripGambar } from './gambar';
export * from './info-tanya';
export * from './pilihan';
