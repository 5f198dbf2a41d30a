/*
 * Photographs the 2D tanjakan page for the settings' cards; there is no film and no other photo.
 * Two pages, one wide and one upright, each run AWAL_2D once. Their scenes then follow in order on
 * the same car, which `keZona` sets down in the wanted zone.
 */
import { ZONA_2D, ZONA_AWAL_2D } from '../../../sv-game/tanjakan/tampilan-2d/dunia/tabel-zona';
import type { MediaGame } from '../media-game';
import {
  type AdeganKartu,
  AWAL_LOOP,
  adegan,
  DATAR,
  KARTU,
  type PanggungKartu,
  PETAK,
  TEGAK,
  type Ukuran,
} from '../panggung';

/**
 * The listed layers get an empty `gambar`, so that they add nothing to the photos.
 */
const AWAL_2D = `${AWAL_LOOP};
  globalThis.game = SV.game2d;
  for (const lapis of ['depan', 'splashB', 'panelVs', 'war', 'elemen', 'papanHud']) game[lapis].gambar = () => {};
  globalThis.lagi = gambar;
  globalThis.ke = (x) => {
    Object.assign(game.car, { x, y: game.track.h(x) + 1.2, vx: 0, vy: 0 });
    game.V.xt = undefined;
    maju(1);
  };
  maju(4)`;

const panggung2d = (layar: Ukuran, ...semua: AdeganKartu[]): PanggungKartu => ({
  q: 'tampilan=2d&uji=1&langkah=1',
  layar,
  siap: 'globalThis.SV?.game2d?.V.siapGambar',
  awal: AWAL_2D,
  adegan: semua,
});

/**
 * `keZona` counts zones from here and wraps round the table. With ten zones, the start at index 3
 * and the wanted one at 1, (1 − 3 + 10) % 10 = 8 gives x = 850; without the added length it would
 * be −150.
 */
const ZONA_PERTAMA = ZONA_2D.findIndex(({ id }) => id === ZONA_AWAL_2D);

/** Puts the car in a zone's middle, on the arena of 1000 m. */
const keZona = (zona: string) =>
  `ke(${50 + 100 * ((ZONA_2D.findIndex(({ id }) => id === zona) - ZONA_PERTAMA + ZONA_2D.length) % ZONA_2D.length)})`;

const SAMPING = [
  panggung2d(
    [1280, 720],
    ...ZONA_2D.map(({ id }) => adegan(`tanjakan-2d/zona/zona-${id}`, PETAK, keZona(id), [0.5, 0.38, 0.42])),
    adegan('tanjakan-2d/latar-datar', DATAR, keZona('kampung')),
    adegan(
      'tanjakan-poles/aturan/versi-2d',
      KARTU,
      `${keZona('sawit')}; kirim('pikapSayur', 1, 'Ani', 5); kirim('sapiLepas', 1, 'Dodi', 5); maju(2.2)`,
      [0.47, 0.48, 0.66],
    ),
    adegan(
      'tanjakan-2d/adu-dorong',
      KARTU,
      `maju(8); ${keZona('sawah')}; kirim('busTelolet', 1, 'Ani', 20); kirim('ekskavator', 1, 'Dodi', 20); maju(2.6)`,
      [0.46, 0.5, 0.76],
    ),
  ),
  panggung2d(TEGAK, adegan('tanjakan-2d/latar-tegak', TEGAK, keZona('sawah'))),
];

export const MEDIA: MediaGame = {
  video: [],
  foto: [],
  kartu: SAMPING,
  ambil: [],
};
