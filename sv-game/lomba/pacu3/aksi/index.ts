// The gifts' actions on the host's boat: their flights, scenes, stickers and big splashes.

export { halangiAngkaPacu3, langkahTempatAngkaPacu3, munculAngkaPacu3 } from './angka';
export { gambarLapisAksiPacu3, gambarProyektilAksiPacu3, gambarSplashKartuPacu3 } from './gambar';
export { mulaiRawatAksiPacu3, perbaruiAksiPacu3 } from './langkah';
export { dengarLemparanLomba, lemparHatiLikePacu3, pulihkanAksiPacu3 } from './lemparan';
export { memoriStikerLomba, stikerAksiLomba } from './stiker';
