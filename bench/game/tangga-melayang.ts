/*
 * Builds the bench row for the melayang core; besides the shared settings, it supplies a query
 * that the classic row lacks.
 */
import { KOIN_TINGKAT_M } from '../../sv-game/shared/tangga/melayang';
import { kuasaiKosong } from '../../sv-game/tangga/inti/kuasai';
import { buatIntiMelayang } from '../../sv-game/tangga/inti/melayang';
import { barisBenchTangga } from '../bantu/tangga';

/**
 * Made once at load and passed to each query.
 */
const kuasai = kuasaiKosong();

export const BARIS = barisBenchTangga({
  judul: 'Undakan Langit, melayang',
  versi: 'melayang',
  buatInti: buatIntiMelayang,
  tanya: (inti) => inti.kuasai(kuasai),
  koin: KOIN_TINGKAT_M,
  unduhan: { skrip: 165, gambar: 5 * 1024 },
});
