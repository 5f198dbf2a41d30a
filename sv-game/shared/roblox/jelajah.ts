import { angkaKetat } from '../angka';
import { bentuk, bulat, pilihan } from '../bersih/bentuk';
import { bulatkan, jepit } from '../bersih/saring';
import { buatModulRoblox, KALI_MAKS, katalogAksi } from './buat-modul';
import { donasi, gratisDasar, musik, nyala, stud, studKoin } from './medan';
import type { AturanRoblox } from './tipe';

export const STUD_KOIN_BAWAAN = 30;
export const MAKS_PELARI = 300;

const AKSI = katalogAksi('maju', [
  ['cepat', 1, 'Lari Cepat', '⚡', 'sprint sesaat, jejak biru'],
  ['terbang', 10, 'Terbang', '🕊️', 'bersayap, melayang jauh'],
  ['kilat', 30, 'Kilat Kuning', '🌩️', 'lari super cepat berjejak petir'],
]);

export const studPerKoin = (aturan: Pick<AturanRoblox, 'studKoin'> | undefined): number =>
  Number(aturan?.studKoin) > 0 ? Number(aturan?.studKoin) : STUD_KOIN_BAWAAN;

const studGift = (aturan: Pick<AturanRoblox, 'studKoin'> | undefined, koin: number): number =>
  bulatkan(Math.max(0, Number(koin) || 0) * studPerKoin(aturan), 2);

const lamaPutaran = [480, 240, 360] as const;

/** A long run around five zones in which gifts speed up the sender's runner. */
export const modulJelajah = buatModulRoblox({
  GAME: 'jelajah',
  NAMA: 'Jelajah Jauh',
  AKSI,
  ISTILAH: { pemain: 'pelari', ikut: 'ikut lomba', aksi: 'aksi', lomba: 'lomba' },
  JENIS: { maju: { judul: 'MAJU', sub: 'membantu pelari si pengirim', warna: '#5be37d' } },
  kolom: {
    maju: [
      ['5655', 'Rose', 1, 'cepat'],
      ['5487', 'Finger Heart', 5, 'cepat'],
      ['8913', 'Rosa', 10, 'terbang'],
      ['5879', 'Doughnut', 30, 'kilat'],
      ['5660', 'Hand Heart', 100, 'kilat'],
    ],
  },
  donasi: donasi(''),
  gratis: bentuk({
    ...gratisDasar(['ikut', 'join', 'gas']),
    likeStud: stud(10.5),
    followStud: stud(90),
    shareStud: stud(60),
  }),
  aturan: bentuk({
    lap: bulat(1, { min: 1, maks: 3 }),
    /** Seconds of one lap without gifts. */
    lama: (masuk) => pilihan(lamaPutaran, 480)(angkaKetat(masuk)),
    lobi: bulat(10, { min: 5, maks: 300 }),
    maksPelari: bulat(MAKS_PELARI, { min: 2, maks: MAKS_PELARI }),
    hostBantu: bulat(8, { min: 3, maks: 60 }),
    hostSprint: nyala,
    likeTiap: bulat(10, { min: 1, maks: 500 }),
    shareJeda: bulat(20, { min: 0, maks: 600 }),
    studKoin,
    likeMaksDtk: bulat(30, { min: 1, maks: 10_000 }),
    sorotStreak: bulat(10, { min: 1, maks: 1000 }),
    peserta: pilihan(['aktif', 'semua', 'reset'], 'aktif'),
    musik: musik({ lobi: '900000000000101', lari: '900000000000102', podium: '900000000000103' }),
  }),
  studGift,
  kali: (aturan, aksi, koin) =>
    bulatkan(jepit(studGift(aturan, koin) / (AKSI[aksi].koin * STUD_KOIN_BAWAAN), 0.01, KALI_MAKS), 2),
});
