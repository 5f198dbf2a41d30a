import { BARIS_HP } from './baris/hp';
import { BARIS_MASKOT } from './baris/maskot';
import { BARIS_MEREK } from './baris/merek';
import { BARIS_TANJAKAN } from './baris/tanjakan';
import type { Baris } from './lapis';

/** Every picture that the pages ask for. Whoever needs another one adds a row to a file in `baris`. */
export const TABEL_GAMBAR: readonly Baris[] = [...BARIS_MEREK, ...BARIS_MASKOT, ...BARIS_HP, ...BARIS_TANJAKAN];
