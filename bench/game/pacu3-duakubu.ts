/*
 * Sets the title and download bounds of a row that `barisDuaKubu` builds.
 */
import { barisDuaKubu } from '../bantu/baris-dua-kubu';

export const BARIS = barisDuaKubu({
  judul: 'Lomba Perahu, two camps',
  game: 'pacu3',
  unduhan: { skrip: 150, gambar: 2441 },
});
