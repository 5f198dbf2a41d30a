/*
 * Plays a fixed script of pretended viewers into the game's core. Three small builders make the
 * input objects, and the tester's panel uses the same ones. Each script row pairs a time in
 * seconds with one input or a list of them, and the callback at the end passes these on one by
 * one.
 */
import { DAFTAR_TIM, type Tim } from '../../../../shared/tim';
import type { IntiDuaKubu, MasukanDuaKubu } from '../../../dua-kubu/inti';
import { type BarisNaskah, buatNaskahDuaKubu } from '../../../dua-kubu/uji/naskah';

/**
 * A repeated gift is one input with a count, not several inputs: three gifts of 5 coins travel as
 * koin 5 and n 3.
 */
export const gift = (tim: Tim, koin: number, nama: string, n = 1): MasukanDuaKubu => ({
  jenis: 'gift',
  tim,
  koin,
  n,
  nama,
  foto: '',
});
export const gabung = (tim: Tim, nama: string): MasukanDuaKubu => ({
  jenis: 'gabung',
  tim,
  nama,
  foto: '',
  komen: true,
});
export const like = (tim: Tim, nama: string, n: number): MasukanDuaKubu => ({ jenis: 'like', tim, nama, n });

/**
 * The burst of 40 picks the name by i % 8 and the team by i % 2. As eight is even, a name stays
 * with one team throughout the burst and gives five times.
 */
const DELAPAN = ['Agus', 'Fitri', 'Hendra', 'Putri', 'Joko', 'Sari', 'Tono', 'Wulan'];
/**
 * Teams alternate over this cycle of four, so one gets the 1s and the other 5 and 10: of 200
 * gifts, 100 coins against 750.
 */
const KOIN_RAMAI = [1, 5, 1, 10];

/** So many gifts at once, for the two teams in turn. */
const serbuan = (banyak: number, koin: (i: number) => number, nama: (i: number) => string) =>
  Array.from({ length: banyak }, (_, i) => gift(DAFTAR_TIM[i % 2], koin(i), nama(i)));

// biome-ignore format: a script
const SKENARIO_DUAKUBU_PACU3: readonly BarisNaskah<MasukanDuaKubu | readonly MasukanDuaKubu[]>[] = [
  [-3.4, gabung('maju', 'Ayu')],
  [-2.8, gabung('mundur', 'Bagas')],
  [0.6, gift('maju', 1, 'Citra')],
  [1.4, gift('mundur', 1, 'Dimas')],
  [2, gabung('maju', 'Eka')],
  [2.4, gabung('mundur', 'Fajar')],
  [3, gift('maju', 10, 'Gita')],
  [4.2, gift('mundur', 20, 'Hana')],
  [5.2, [like('maju', 'Indra', 8), like('mundur', 'Joko', 6)]],
  [6, gift('maju', 30, 'Kirana')],
  [9.6, gift('mundur', 99, 'Lukman')],
  [11, gift('maju', 5, 'Citra', 3)],
  [12.2, gift('mundur', 1, 'Dimas', 5)],
  [13.4, serbuan(40, () => 1, (i) => DELAPAN[i % DELAPAN.length])],
  [15.2, gift('maju', 199, 'Maya')],
  [17, gift('mundur', 199, 'Nanda')],
  [22, gift('maju', 999, 'Citra')],
  [26.6, gift('mundur', 499, 'Dimas')],
  [31, gift('maju', 20, 'Gita')],
  [32, gift('mundur', 10, 'Hana')],
  [34, gabung('maju', 'Oki')],
  [34.5, gabung('mundur', 'Putri')],
  [36, [like('maju', 'Indra', 8), like('mundur', 'Joko', 8)]],
  [38, gift('mundur', 299, 'Lukman')],
  [41.4, gift('maju', 299, 'Kirana')],
  [44, gift('maju', 99, 'Eka')],
  [45, gift('mundur', 20, 'Hana', 2)],
  [46, gift('maju', 10, 'Eka')],
  [47, serbuan(200, (i) => KOIN_RAMAI[i % KOIN_RAMAI.length], (i) => `Penonton ${(i % 50) + 1}`)],
  [49, gift('mundur', 999, 'Nanda')],
  [52.5, gift('maju', 499, 'Maya')],
  [55, gift('mundur', 5, 'Bagas')],
  [56, gift('mundur', 30, DELAPAN[0])],
  [57.5, gift('maju', 20, 'Oki')],
];

/** A minute of pretended viewers, played anew in every round. */
export const buatDemoDuaKubuPacu3 = (inti: IntiDuaKubu) => ({
  SKENARIO: SKENARIO_DUAKUBU_PACU3,
  ...buatNaskahDuaKubu(inti, SKENARIO_DUAKUBU_PACU3, (isi) => {
    // A single input becomes a list of one, and a burst is flattened by one level, so the core
    // gets separate inputs in script order.
    for (const masukan of [isi].flat()) inti.terima(masukan);
  }),
});
