/*
 * Builds one cleaner from nested shapes and runs each incoming team message through it, so that
 * callers get a typed state from input of unknown type. `satisfies` checks three of the tables
 * against the message types at compile time, so a field of the wrong type fails the build.
 */
import { bentuk, boolean, bulat, daftar, pilihan, rekamBila, rekamDari, teks } from '../shared/bersih/bentuk';
import type { AnggotaBaru, CaraGabung, PesanTim, TabelDari } from '../shared/live/pesan';
import { DAFTAR_TIM } from '../shared/tim';
import type { KeadaanJoin } from './tipe';

const ANGGOTA = bentuk({ nama: teks('', 80), av: teks('', 600) });
const TIM = bentuk({
  n: bulat(0, { min: 0, maks: 1e9 }),
  akhir: daftar(rekamBila(ANGGOTA), 20),
});
const CARA = bentuk({
  komentar: boolean(false),
  kataMaju: teks('', 40),
  kataMundur: teks('', 40),
  giftMaju: teks('', 80),
  giftMundur: teks('', 80),
  imgMaju: teks('', 600),
  imgMundur: teks('', 600),
} satisfies TabelDari<CaraGabung>);
const BARU = bentuk({
  // Kept as it came, text or number; a missing id or one of another type becomes the empty string.
  id: (isi) => (typeof isi === 'string' || typeof isi === 'number' ? isi : ''),
  tim: pilihan(DAFTAR_TIM, 'maju'),
  nama: teks('', 80),
  av: teks('', 600),
  cara: teks('', 20),
} satisfies TabelDari<AnggotaBaru>);
const JOIN = bentuk({
  on: boolean(false),
  maju: rekamDari(TIM),
  mundur: rekamDari(TIM),
  cara: rekamDari(CARA),
  baru: rekamBila(BARU),
} satisfies TabelDari<PesanTim>);

/** The team state as it comes in a message. */
export const bersihkanKeadaanJoin = (masuk: unknown): KeadaanJoin => JOIN.bersihkan(masuk);
