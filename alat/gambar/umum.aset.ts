import { AKSI_GAME } from './baris/game/aksi';
import { BALOK } from './baris/game/balok';
import { KUALIBELANGA } from './baris/game/kualibelanga';
import { LOGO_GAME } from './baris/game/logo';
import { PENTOLDAKI } from './baris/game/pentoldaki';
import { SUNGAI } from './baris/game/sungai';
import { TANGGA } from './baris/game/tangga';
import { TANJAKAN } from './baris/game/tanjakan';
import { ZOMBI } from './baris/game/zombi';
import { BARIS_HADIAH } from './baris/hadiah';
import { BARIS_HP } from './baris/hp';
import { BARIS_MASKOT } from './baris/maskot';
import { BARIS_MEREK } from './baris/merek';
import { BARIS_TANJAKAN } from './baris/tanjakan';
import { produkGambar } from './produk';

/** The pictures of the control app and those that belong to no game's atlas: a row each, in a file of `baris`. */
export const PRODUK = [
  ...BARIS_MEREK,
  ...BARIS_MASKOT,
  ...BARIS_HP,
  ...BARIS_TANJAKAN,
  ...BARIS_HADIAH,
  ...LOGO_GAME,
  ...AKSI_GAME,
  ...TANJAKAN,
  ...SUNGAI,
  ...TANGGA,
  ...KUALIBELANGA,
  ...ZOMBI,
  ...PENTOLDAKI,
  ...BALOK,
].map(produkGambar);
