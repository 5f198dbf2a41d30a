import { AKUN } from './hp/akun';
import { ATUR } from './hp/atur';
import { BERANDA } from './hp/beranda';
import { GAME } from './hp/game';
import { KABAR } from './hp/kabar';
import { LAPORAN } from './hp/laporan';
import { LIVE } from './hp/live';
import { MASUK } from './hp/masuk';
import { MODERASI } from './hp/moderasi';
import { UMUM } from './hp/umum';

/** Every text of the phone app. Numbers reach the functions as the screen shows them. */
export const TEKS_HP = {
  ...UMUM,
  ...MASUK,
  ...BERANDA,
  ...GAME,
  ...LIVE,
  ...LAPORAN,
  ...KABAR,
  ...MODERASI,
  ...AKUN,
  ...ATUR,
};
