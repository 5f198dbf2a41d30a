export * from './acak';
export * from './gambar-partikel';
export * from './garis-laju';
export * from './kamera';
export * from './lemparan';
export {
  ambilPartikelLomba,
  aturJatahPartikelLomba,
  faktorPartikelLomba,
  matikanPartikelLomba,
  perbaruiPartikelLomba,
  tanpaJatahPartikelLomba,
} from './partikel';
export * from './sembur';
export * from './tempel';
