/*
 * Hands the classic core, its coin constant and the download bounds to the shared builder, which
 * returns the bench row.
 */
import { KOIN_TINGKAT_TANGGA } from '../../sv-game/shared/tangga/aksi';
import { buatIntiTangga } from '../../sv-game/tangga/inti/klasik';
import { barisBenchTangga } from '../bantu/tangga';

export const BARIS = barisBenchTangga({
  judul: 'Undakan Langit, classic',
  versi: 'lama',
  buatInti: buatIntiTangga,
  koin: KOIN_TINGKAT_TANGGA,
  unduhan: { skrip: 140, gambar: 3 * 1024 },
});
