import { tabelKunci } from '../bersih/saring';

/** Run-up in metres of an arriving pusher; a kind without an entry takes `JARAK_DATANG_BAWAAN`. The views may add entries. */
export const JARAK_DATANG: Record<string, number> = tabelKunci({
  gokartKawan: 20,
  trukKawan: 24,
  buldoserKawan: 28,
  roket: 30,
  gokartLawan: 20,
  trukLawan: 24,
  buldoserLawan: 26,
  tnt: 28,
  jet: 30,
  sapi: 16,
  mobil: 22,
  jetKawan: 46,
});
export const JARAK_DATANG_BAWAAN = 24;

/** Pusher lengths in metres that replace the picture's own. The views may add entries. */
export const PANJANG_PENDORONG: Record<string, number> = tabelKunci({
  sapi: 2.4,
  jet: 3.5,
  like: 0.9,
  likeMaju: 0.9,
  likeMundur: 0.9,
});

/** Gap between pushers in a row, m. */
export const JARAK_ANTAR_PENDORONG = 0.3;
/** Flying height of airborne pushers, m. */
export const TINGGI_UDARA = 6.5;
/** How far ahead of the host a pulling plane flies, m. */
export const JARAK_PESAWAT = 9.5;
/** Most sender names drawn over pushers in one frame. */
export const MAKS_LABEL_PENDORONG = 10;
/** Most like pushers drawn for one team. */
export const MAKS_PENDORONG_TAMPIL = 18;
/** Life of a leaving pusher's ghost, s. */
export const LAMA_HANTU = 1.4;
