/*
 * Gives `barisLomba` the core of this race and the bounds its row must keep.
 */
import { buatIntiPacu3 } from '../../sv-game/lomba/pacu3/inti';
import { barisLomba } from '../bantu/baris-lomba';

export const BARIS = barisLomba({
  judul: 'Lomba Perahu',
  game: 'pacu3',
  penguji: 'PACU3_UJI',
  buatInti: buatIntiPacu3,
  banyakSeni: 20,
  unduhan: { skrip: 150, gambar: 2441 },
});
