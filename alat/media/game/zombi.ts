/*
 * Makes zombi's film and four posed photos through the hook ZB_REKAM, one photo by the page's own
 * tool, and a looping card for each screen shape.
 */
import { type Berkait, filmLayar, fotoLayar, otomatis, tanpaGambar } from '../kunjungan';
import { ambil, type MediaGame } from '../media-game';
import { berloop, DATAR, jendela, TEGAK } from '../panggung';

const ZOMBI: Berkait = {
  game: 'zombi',
  kait: 'ZB_REKAM',
  siap: 'globalThis.ZB_REKAM && true',
  // The array runs both parts in order and `[0]` hands back the result of `kode`. `ZB_maju(0)`
  // comes second, when the wrapper has readied the next render to catch up.
  lewati: (kode) => `[${tanpaGambar('SV.game.rend', kode)}, ZB_maju(0)][0]`,
  bingkai: '!ZB_REKAM.maju().selesai',
};

const MAIN = `maju(6); kirim('esteh', 3); kirim('cabai', 2, 'Budi'); kirim('sandal'); maju(4)`;

export const MEDIA: MediaGame = {
  video: [filmLayar(ZOMBI)],
  foto: [
    otomatis('game=zombi&langkah=1&foto=aksi'),
    ...['main', 'jeda', 'jebol', 'menang'].map((nama) => fotoLayar(ZOMBI, nama)),
  ],
  kartu: [TEGAK, DATAR].map((layar) => berloop('game=zombi', layar, jendela('zombi', layar, MAIN))),
  ambil: ambil('zombi-aksi', [512, 512], ['sandal', 'pisang', 'bakiakLapar', 'bakiakKebun']),
};
