/*
 * Says how the river game bendungan is filmed, photographed and shown on its settings card, and at
 * what sizes `buatMedia` copies the stills.
 */
import { filmSungai, gift, KECIL, panggil, poster, SPANDUK } from '../kunjungan';
import { ambil, type MediaGame, MOMEN } from '../media-game';
import { adegan, berloop, DATAR, jendela, KARTU } from '../panggung';

/**
 * The four stills come from one page, so each starts from the state the last one left. `aksi` runs
 * 12 × 30 = 360 steps, sends its gifts and runs 75 more.
 */
export const MEDIA: MediaGame = {
  video: [filmSungai('bendungan')],
  foto: [
    panggil('game=bendungan&langkah=1&suara=0', KECIL, 'SV.alat.logo()'),
    poster(
      'bendungan',
      ['aksi', 12, gift('heli', 'tukang'), 2.5],
      ['adu-kuat', 4, gift('kapalSedot', 'tsunami'), 2.5],
      ['jebol', 1, 'SV.game.S.hp = 0', 4],
      ['selamat', 18, 'Object.assign(SV.game.S, { sisa: 0, air: 6 })', 4],
    ),
  ],
  kartu: [
    berloop(
      'game=bendungan',
      DATAR,
      jendela('bendungan', DATAR, `maju(6); kirim('karung', 2); maju(2.5)`),
      adegan('bendungan/tsunami', KARTU, `maju(4); kirim('tsunami', 1, 'Tono'); maju(2.5)`, [0.5, 0.4, 0.8]),
    ),
  ],
  ambil: [...ambil('bendungan', SPANDUK, ['aksi']), ...ambil('bendungan', MOMEN, ['adu-kuat', 'jebol', 'selamat'])],
};
