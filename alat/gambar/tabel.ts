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
import type { Baris } from './lapis';

/** Every picture that the pages ask for. Whoever needs another one adds a row to a file in `baris`. */
export const TABEL_GAMBAR: readonly Baris[] = [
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
];
