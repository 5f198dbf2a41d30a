export { bukaSplash, PENGIRIM_SPLASH_MAKS } from './buka';
export { gambarSplash, splashDemo } from './gambar';
export { panaskanGarisLuar } from './gambar/garis-luar';
export { harusDisebut, type PermintaanSplash, tambahKeSplash } from './kartu';
export { perbaruiSplash } from './perbarui';
export { type KartuTersimpan, potretKartu, pulihkanKartu } from './potret';
export { posisiSplash, titikLempar } from './titik';
