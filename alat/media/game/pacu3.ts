/*
 * Has pacu3 film itself, calls its photo tool once the race's pictures are in, and uses the photo
 * `bono` as `splash`.
 */
import { otomatis, panggil, SENI_LOMBA, SPANDUK, TEGAK_BESAR } from '../kunjungan';
import type { MediaGame } from '../media-game';
import { panggungLomba } from '../panggung';

export const MEDIA: MediaGame = {
  video: [otomatis('game=pacu3&suara=0&rekam=1', undefined, TEGAK_BESAR)],
  foto: [panggil('game=pacu3&suara=0', TEGAK_BESAR, SENI_LOMBA, 'SV.alat.media()')],
  kartu: panggungLomba('pacu3'),
  ambil: [{ dari: 'pacu3/bono', nama: 'pacu3/splash', ukuran: SPANDUK }],
};
