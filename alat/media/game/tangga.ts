/*
 * Sets out tangga's media: one visit that films, three that each open the page for one `foto`
 * tool, and a looping card.
 */
import { otomatis, panggil, SPANDUK, TEGAK_BESAR } from '../kunjungan';
import { ambil, type MediaGame, MOMEN } from '../media-game';
import { berloop, jendela, TEGAK } from '../panggung';

/**
 * The card's script plays 7 + 4 + 1.9 = 12.9 in all, with its gifts sent at 7 and 11.
 */
export const MEDIA: MediaGame = {
  video: [panggil('game=tangga&suara=0', TEGAK_BESAR, 'SV.alat.rekam()')],
  foto: ['aksi', 'logo', 'media'].map((foto) => otomatis(`game=tangga&suara=0&foto=${foto}`, undefined, TEGAK_BESAR)),
  kartu: [
    berloop(
      'game=tangga',
      TEGAK,
      jendela('tangga', TEGAK, `maju(7); kirim('naik2', 2); maju(4); kirim('naik1', 3, 'Sari'); maju(1.9)`),
    ),
  ],
  ambil: [...ambil('tangga', SPANDUK, ['splash']), ...ambil('tangga', MOMEN, ['memanjat', 'duel', 'menang', 'jebol'])],
};
