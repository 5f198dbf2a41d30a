/*
 * Photographs scenes of the 2.5D tanjakan page for the settings, and lets the page film itself and
 * make its own media. Each `panggung25` is one page: `kunjunganKartu` waits for TN25_UJI, runs
 * AWAL_25 once and then plays the scenes in order. Scenes are strings evaluated in the page, so
 * they can use only its globals, and each one inherits the state that the previous one left.
 */
import { otomatis, tunggu } from '../kunjungan';
import type { MediaGame } from '../media-game';
import {
  type AdeganKartu,
  adegan,
  DATAR,
  KARTU,
  type PanggungKartu,
  PETAK,
  PILIHAN,
  TEGAK,
  type Ukuran,
} from '../panggung';

/**
 * The helpers go on `globalThis` because each scene is evaluated later, in a block of its own.
 * `potret` calls `lagi` twice before the screenshot, which moves the game on by 0.2; the neon
 * scene counts on that. `tungguSiap()` stands last so that `hal.evaluate` waits for its promise.
 */
const AWAL_25 = `
  globalThis.game = SV.game;
  globalThis.maju = (detik) => TN25_UJI.maju(detik, 10);
  globalThis.lagi = () => maju(0.1);
  globalThis.foto = (nama, detik, tema) => TN25_UJI.foto(nama, detik, { fps: 10, tema });
  globalThis.baru = () => (TN25_UJI._bersih(), TN25_UJI.jeda(), maju(5));
  globalThis.ke = (u) => {
    Object.assign(game.G.car, { x: u, y: game.G.track.h(u) + 1, vx: 0, vy: 0 });
    game.V.xt = game.V.xa = game.V.xb = undefined;
    game.V.kamera.u0 = u;
    maju(0.6);
  };
  globalThis.profil = () => SV.poles.jalur.profil();
  globalThis.kirim = (km, by) => {
    const { kind, koin } = SV.poles.ubahAksi(km, 0, { km, by, n: 1 });
    SV.kirim(kind, 1, by, '', '', koin);
  };
  TN25_UJI.tungguSiap()`;

const panggung25 = (q: string, layar: Ukuran, ...semua: AdeganKartu[]): PanggungKartu => ({
  q: `tampilan=2.5d&uji=1${q}`,
  layar,
  siap: 'globalThis.TN25_UJI',
  awal: AWAL_25,
  adegan: semua,
});

/**
 * The style is set before `kode` runs, so that the finish is played under it.
 */
const finis = (gaya: string, kode: string, potong: AdeganKartu['potong']) =>
  adegan(`tanjakan25-finish/${gaya}`, PILIHAN, `SV.atur({ aturan: { finish: '${gaya}' } }); ${kode}`, potong);
/**
 * `baru` comes before `ke`, since it clears the run and plays on for 5, which would undo the
 * placing.
 */
const diGaris = (sebelum: number) => `baru(); ke(game.G.track.finish - ${sebelum})`;

/** Where in each zone, clear of bridge and tunnel. */
const ZONA_POLES = { kampung: 0.74, sawahteh: 0.26, hutan: 0.74, pantai: 0.14, pasarmalam: 0.45, kota: 0.45 };

/**
 * A crop gives its centre x, centre y and width as shares of the screen: [0.45, 0.52, 0.85] on
 * 1600 × 900 is 1360 wide and starts at 720 − 680 = 40. Zones are numbered by the order of the
 * keys in ZONA_POLES, so `sawahteh`, the second, lies at 1.26 × `zonaL`; of the zone scenes, only
 * the first plays 12 beforehand.
 */
const MIRING = [
  panggung25(
    '',
    [1600, 900],
    // The neon is a thin line that pulses: close up, and two steps before it is at its brightest.
    finis('neon', `foto('finis', 2); while (Math.sin(5 * (game.R.waktu + 0.2)) < 0.9) lagi()`, [0.45, 0.14, 0.26]),
    adegan('tanjakan25/latar-datar', DATAR, `foto('maju2', 2.6)`, [0.45, 0.52, 0.85]),
    adegan('tanjakan-poles/aturan/versi-klasik', KARTU, `foto('maju3', 2.4)`, [0.38, 0.62, 0.56]),
    adegan('tanjakan25/adu-dorong', KARTU, `foto('konvoi', 2.6)`, [0.5, 0.48, 0.7]),
    adegan('tanjakan25/badai', PETAK, `foto('badai', 3.4)`, [0.49, 0.38, 0.36]),
    adegan('tanjakan25/horeg', PETAK, `foto('mundur4', 3.2)`, [0.53, 0.47, 0.32]),
    adegan(
      'tanjakan25/rekam-banjir',
      PETAK,
      `foto('portal', 0.1); TN25_UJI.kirim('jet'); maju(3)`,
      [0.284, 0.66, 0.38],
    ),
    adegan('tanjakan25/rekam-finis', PETAK, `foto('finis', 3)`, [0.38, 0.36, 0.4]),
    ...['klasik', 'balon', 'merdeka'].map((gaya) => finis(gaya, diGaris(3.2), [0.5, 0.49, 0.42])),
    finis('podium', `${diGaris(7)}; maju(14)`, [0.53, 0.43, 0.48]),
  ),
  panggung25('', TEGAK, adegan('tanjakan25/latar-tegak', TEGAK, `foto('maju2', 2.6)`)),
  panggung25(
    '&poles=1',
    [1600, 900],
    adegan(
      'tanjakan-poles/aturan/gerbang-start',
      PETAK,
      `baru(); SV.poles.pesan({ t: 'tn_host', nama: 'nama_kamu' }); ke(game.G.car.x)`,
      [0.6, 0.36, 0.36],
    ),
    adegan(
      'tanjakan-poles/aturan/versi-baru',
      KARTU,
      `ke(0.5 * profil().zonaL); kirim('pikapSayur', 'Ani'); kirim('ojol', 'Ani'); maju(2.6)`,
      [0.38, 0.6, 0.62],
    ),
    ...Object.entries(ZONA_POLES).map(([zona, bagian], i) =>
      adegan(
        `tanjakan-poles/aturan/zona-${zona}`,
        PETAK,
        `${i ? '' : 'maju(12);'} ke(${i + bagian} * profil().zonaL)`,
        [0.34, 0.44, 0.49],
      ),
    ),
    adegan('tanjakan-poles/aturan/gerbang-finish', PETAK, 'ke(profil().finish - 1)', [0.66, 0.33, 0.37]),
  ),
];

/**
 * `ambil` may be empty, because `buatMedia` copies the card scenes without being told.
 */
export const MEDIA: MediaGame = {
  video: [otomatis('tampilan=2.5d&rekam=1&foto=0&suara=0')],
  foto: [
    {
      q: 'tampilan=2.5d&uji=1&suara=0',
      async kerja(hal) {
        await tunggu(hal, 'globalThis.TN25_UJI && true');
        // Chained so that `media()` starts only when the page is ready, and `kerja` lasts until
        // the whole chain has settled.
        return hal.evaluate('TN25_UJI.tungguSiap().then(() => TN25_UJI.media())');
      },
    },
  ],
  kartu: MIRING,
  ambil: [],
};
