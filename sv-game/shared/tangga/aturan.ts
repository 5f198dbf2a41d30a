import { bentuk, boolean, bulat, type Medan, pecahan, pilihan } from '../bersih/bentuk';
import { adalahRekam } from '../bersih/saring';
import { VOLUME_BAWAAN } from '../suara/katalog';
import { cleanSetelanSuara } from '../suara/setelan';
import { ADMIN_BERLAKU } from './bawaan';

export const GAME_ID_TANGGA = 'tangga';
export const NAMA_TANGGA = 'Undakan Langit';

export type VersiTangga = 'lama' | 'melayang';
const bersihVersi = (nilai: unknown): VersiTangga => (nilai === 'melayang' ? 'melayang' : 'lama');

/** What a gift of a high tier plays: a cutscene that stops the game, a short one beside it, or none. */
export const SINEMATIK = ['penuh', 'singkat', 'mati'] as const;

/**
 * Seconds: the two phases of a full cutscene, the time after it in which only short ones play, and the rest of a
 * countdown that no full one may interrupt.
 */
export const SINEMA_WAKTU = Object.freeze({ splash: 3, kamera: 4.2, gabung: 12, hitungAman: 3 });

/** Least and most of each number; a third member marks one with two decimals. */
export const RENTANG_ATURAN_TANGGA = {
  puncak: [200, 5000],
  hpTembok: [100, 10_000],
  bawah: [100, 5000],
  hitung: [3, 30],
  lambatAkhir: [0, 5],
  detikLambat: [1, 3, true],
  jedaHasil: [2, 10],
  lajuMaks: [5, 2000],
  likeTangga: [1, 100],
  tanggaKoin: [0, 1000],
  followDorong: [1, 1000],
  shareDorong: [1, 1000],
  likeMaksDtk: [1, 1000],
  targetWin: [1, 999],
  shareJeda: [0, 600],
} as const;

const ATURAN_TANGGA_DASAR = {
  puncak: 1000,
  hpTembok: 1000,
  bawah: 1000,
  hitung: 10,
  lambatAkhir: 3,
  detikLambat: 1.6,
  jedaHasil: 3,
  lajuMaks: 100,
  likeTangga: 1,
  tanggaKoin: 0,
  followDorong: 10,
  shareDorong: 10,
  likeMaksDtk: 30,
  targetWin: 10,
  dOtomatis: true,
  bantuJalan: false,
  bentuk: 'zigzag',
  followSekali: true,
  shareJeda: 15,
  sinematik: 'penuh',
  suara: VOLUME_BAWAAN,
} as const;

const BAWAAN = { ...ATURAN_TANGGA_DASAR, ...ADMIN_BERLAKU?.aturan };

function angka(kunci: keyof typeof RENTANG_ATURAN_TANGGA): Medan<number> {
  const [min, maks, berdesimal] = RENTANG_ATURAN_TANGGA[kunci];
  return berdesimal ? pecahan(BAWAAN[kunci], { min, maks, desimal: 2 }) : bulat(BAWAAN[kunci], { min, maks });
}

const ATURAN = bentuk({
  /** The summit's step. */
  puncak: angka('puncak'),
  /** Steps that each of the two walls takes before it breaks. */
  hpTembok: angka('hpTembok'),
  /** Depth of the second wall below the first. */
  bawah: angka('bawah'),
  /** The countdown at the summit: its first number, how many of its last ones are slow, and their seconds. */
  hitung: angka('hitung'),
  lambatAkhir: angka('lambatAkhir'),
  detikLambat: angka('detikLambat'),
  /** Seconds for which a result shows. */
  jedaHasil: angka('jedaHasil'),
  /** Steps a second that no single push exceeds. */
  lajuMaks: angka('lajuMaks'),
  likeTangga: angka('likeTangga'),
  /** Steps a coin in the melayang version; 0 for the curve. */
  tanggaKoin: angka('tanggaKoin'),
  /** Like pushes of a follow and of a share in the melayang version. */
  followDorong: angka('followDorong'),
  shareDorong: angka('shareDorong'),
  /** Like pushes a team and second. */
  likeMaksDtk: angka('likeMaksDtk'),
  targetWin: angka('targetWin'),
  /** Holding forward at a tread's edge makes the host hop. */
  dOtomatis: boolean(BAWAAN.dOtomatis),
  /** The host walks and hops by himself. */
  bantuJalan: boolean(BAWAAN.bantuJalan),
  bentuk: pilihan(['zigzag', 'lurus'], BAWAAN.bentuk),
  followSekali: boolean(BAWAAN.followSekali),
  /** Seconds between two shares of one viewer that count. */
  shareJeda: angka('shareJeda'),
  sinematik: pilihan(SINEMATIK, BAWAAN.sinematik),
  suara: (masuk: unknown) => cleanSetelanSuara(adalahRekam(masuk) ? masuk : BAWAAN.suara),
  versi: bersihVersi,
});

export const cleanAturanTangga = ATURAN.bersihkan;
export type AturanTangga = ReturnType<typeof cleanAturanTangga>;

export const ATURAN_TANGGA_BAWAAN: Readonly<AturanTangga> = Object.freeze(ATURAN.bawaan());
