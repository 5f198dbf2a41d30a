/*
 * Makes pentoldaki's film, sound and posed photos through the page's hook PD_REKAM, while `aksi`
 * and `logo` come from visits on which the page runs its tool by itself.
 */
import { type Berkait, berkait, filmLayar, fotoLayar, otomatis } from '../kunjungan';
import { ambil, type MediaGame, MOMEN } from '../media-game';
import { adegan, berloop, jendela, KARTU, TEGAK } from '../panggung';

/**
 * `&& true` turns the hook into a plain boolean, since `tunggu` hands the awaited value back out
 * of the page.
 */
const PENTOLDAKI: Berkait = {
  game: 'pentoldaki',
  kait: 'PD_REKAM',
  siap: 'globalThis.PD_REKAM && globalThis.PD_ASET && true',
  // Nothing is wrapped here: the code runs as it stands.
  lewati: (kode) => kode,
  bingkai: 'PD_REKAM.maju()',
};

/**
 * The numbers beside the scene names are themes: `raja: 2` adds `&tema=2` to the query, while 0
 * adds nothing.
 */
export const MEDIA: MediaGame = {
  video: [
    filmLayar(PENTOLDAKI),
    berkait(
      PENTOLDAKI,
      (hal) => hal.evaluate(`PD_REKAM.audio('pratinjau', '/__simpan/pentoldaki/pratinjau.wav')`),
      '&suara=rekam',
    ),
  ],
  foto: [
    ...['aksi', 'logo'].map((foto) => otomatis(`game=pentoldaki&foto=${foto}&paksa=1`)),
    ...Object.entries({ main: 0, adu: 1, bakso: 0, raja: 2, kartu: 0, menang: 3 }).map(([nama, tema]) =>
      fotoLayar(PENTOLDAKI, nama, tema),
    ),
  ],
  kartu: [
    berloop(
      'game=pentoldaki',
      [720, 1280],
      jendela(
        'pentoldaki',
        TEGAK,
        `maju(7); kirim('mangkok', 2); kirim('benang', 1, 'Budi'); kirim('pentol', 3, 'Sari'); maju(3)`,
      ),
      adegan(
        'pentoldaki/main',
        KARTU,
        `maju(11); kirim('pentol', 4); kirim('meong', 3, 'Budi'); maju(2.1)`,
        [0.5, 0.45, 1],
      ),
    ),
  ],
  ambil: ambil('pentoldaki', MOMEN, ['adu', 'kartu', 'menang']),
};
