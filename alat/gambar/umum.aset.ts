import { BARIS_HADIAH } from './baris/hadiah';
import { BARIS_HP } from './baris/hp';
import { BARIS_MASKOT } from './baris/maskot';
import { BARIS_MEREK } from './baris/merek';
import { BARIS_TANJAKAN } from './baris/tanjakan';
import { produkGambar } from './produk';

/** The pictures of the control app that belong to no single game: a row each, in a file of `baris`. */
export const PRODUK = [...BARIS_MEREK, ...BARIS_MASKOT, ...BARIS_HP, ...BARIS_TANJAKAN, ...BARIS_HADIAH].map(
  produkGambar,
);
