/*
 * Gives `buatMedia` the visits and the copy list for the river game pacu: a demo film, icons and
 * logo, stills taken in turn on one page, and a looping card with two posed scenes.
 */
import { filmSungai, gift, KECIL, panggil, poster, SPANDUK } from '../kunjungan';
import { ambil, type MediaGame, MOMEN } from '../media-game';
import { adegan, berloop, DATAR, jendela, KARTU } from '../panggung';

/**
 * The `finis` scene does not play the whole race: after `maju(9)` it sets `rata` to 45 short of
 * `panjang`, then plays 2 more.
 */
export const MEDIA: MediaGame = {
  video: [filmSungai('pacu')],
  foto: [
    panggil('game=pacu&langkah=1&suara=0', KECIL, 'SV.alat.ikonAksi()', 'SV.alat.logo()'),
    poster(
      'pacu',
      ['aksi', 9, gift('gajah', 'layang'), 2.5],
      ['naga', 6, gift('nagaHadang'), 2.5],
      ['ombak', 8, gift('bono'), 3],
    ),
  ],
  kartu: [
    berloop(
      'game=pacu',
      DATAR,
      jendela('pacu', DATAR, `maju(14); kirim('sorak', 2); maju(2)`),
      adegan(
        'pacu/adu-kuat',
        KARTU,
        `kirim('sorak', 9); kirim('gendangPerang', 3, 'Tono'); maju(2.4)`,
        [0.55, 0.58, 0.75],
      ),
      adegan('pacu/finis', KARTU, 'maju(9); SV.game.S.rata = SV.game.s.panjang - 45; maju(2)', [0.52, 0.42, 0.7]),
    ),
  ],
  ambil: [...ambil('pacu', SPANDUK, ['aksi']), ...ambil('pacu', MOMEN, ['naga'])],
};
