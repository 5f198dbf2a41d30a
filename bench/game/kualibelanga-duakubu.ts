/*
 * Sets the title and download bounds of a row that `barisDuaKubu` builds.
 */
import { barisDuaKubu } from '../bantu/baris-dua-kubu';

export const BARIS = barisDuaKubu({
  judul: 'Kuali vs Belanga, two camps',
  game: 'kualibelanga',
  unduhan: { skrip: 150, gambar: 2441 },
});
