import type { KindLomba } from '../../../../shared/lomba';
import type { EntriAnimasiAksi } from '../tipe';
import { BEBEK } from './bebek';
import { BONO } from './bono';
import { BUAYA } from './buaya';
import { GAJAH } from './gajah';
import { HARIMAU } from './harimau';
import { JALA } from './jala';
import { LIKE_MAJU, LIKE_MUNDUR } from './like';
import { ONJAI } from './onjai';
import { PATIN } from './patin';
import { POMPONG } from './pompong';
import { SERINDIT } from './serindit';

/** The allies push at the stern, the hindrances hold at the bow. */
export const ANIMASI_AKSI_PACU3: Readonly<Record<KindLomba, EntriAnimasiAksi>> = {
  maju1: SERINDIT,
  maju2: ONJAI,
  maju3: POMPONG,
  maju4: GAJAH,
  maju5: BONO,
  likeMaju: LIKE_MAJU,
  mundur1: PATIN,
  mundur2: BEBEK,
  mundur3: JALA,
  mundur4: BUAYA,
  mundur5: HARIMAU,
  likeMundur: LIKE_MUNDUR,
};
