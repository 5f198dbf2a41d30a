/*
 * Hands `barisLomba` this game's core, its title and its download bounds, and exports the row.
 */
import { buatIntiKualibelanga } from '../../sv-game/lomba/kualibelanga/inti';
import { barisLomba } from '../bantu/baris-lomba';

export const BARIS = barisLomba({
  judul: 'Kuali vs Belanga',
  game: 'kualibelanga',
  penguji: 'KB_UJI',
  buatInti: buatIntiKualibelanga,
  banyakSeni: 18,
  unduhan: { skrip: 150, gambar: 2048 },
});
