// The scenes on the cards and in the window previews of the settings: where each is played, and what is kept of it.
import { ZONA_2D, ZONA_AWAL_2D } from '../../sv-game/tanjakan/tampilan-2d/dunia/tabel-zona';

type Ukuran = readonly [lebar: number, tinggi: number];

/**
 * The words in `kode` mean what the stage's `awal` defines, so a scene cannot move freely between
 * kinds of stage: `kirim` takes kind, count, name and coins in AWAL_LOOP, but an action and a name
 * in AWAL_25.
 */
export interface AdeganKartu {
  /** Below the control app's `sv-games/`, without the ending. */
  nama: string;
  ukuran: Ukuran;
  /** Runs in the page, which goes on from the scene before. */
  kode: string;
  /** The middle and the width of what is kept, as shares of the screen; all of it unless given. */
  potong?: readonly [x: number, y: number, lebar: number];
  /** Keeps the page's elements over the canvas. */
  hud?: boolean;
}

export interface PanggungKartu {
  q: string;
  layar: Ukuran;
  /** True once the page can be played. */
  siap: string;
  /** Defines the words that the scenes use, and `lagi()` where pictures are fetched as they come into view. */
  awal: string;
  /**
   * Order matters: each scene starts from the state that the one before it left.
   */
  adegan: readonly AdeganKartu[];
}

/**
 * Pass this constant, not the same numbers again: `jendela` and BERLOOP compare with this very
 * array, and an equal copy would be named as wide.
 */
const TEGAK = [540, 960] as const;
const DATAR = [960, 540] as const;
const KARTU = [640, 360] as const;
const PILIHAN = [480, 270] as const;
/** In a strip of small pictures. */
const PETAK = [240, 240] as const;

const adegan = (nama: string, ukuran: Ukuran, kode: string, potong?: AdeganKartu['potong']): AdeganKartu => ({
  nama,
  ukuran,
  kode,
  potong,
});

/**
 * The file name takes its ending from `ukuran`: `jendela('pacu3', TEGAK, kode, 'duakubu')` gives
 * `pacu3/aturan/duakubu-tegak`, and without the last argument `pacu3/aturan/latar-tegak`.
 */
const jendela = (game: string, ukuran: Ukuran, kode: string, nama = 'latar'): AdeganKartu => ({
  ...adegan(`${game}/aturan/${nama}-${ukuran === TEGAK ? 'tegak' : 'datar'}`, ukuran, kode),
  hud: true,
});

// ---------------------------------------------------------------- games that are stepped by their loop

/** Steps skip the drawing calls of 3D; `gambar` draws. The very first frame is drawn, since it prepares the sky. */
const AWAL_LOOP = `
  globalThis.kirim = (kind, n = 1, nama = 'Rina', koin) => SV.kirim(kind, n, nama, 'kartu', '', koin);
  globalThis.gambar = () => SV.loop.maju(0.1);
  globalThis.maju = (detik) => {
    const gl = WebGL2RenderingContext.prototype;
    const nama = ['clear', 'drawArrays', 'drawElements', 'drawArraysInstanced', 'drawElementsInstanced'];
    const asli = nama.map((satu) => gl[satu]);
    for (const satu of nama) gl[satu] = () => {};
    for (let i = 0; i < 10 * detik; i++) gambar();
    nama.forEach((satu, i) => (gl[satu] = asli[i]));
  };
  Promise.resolve(SV.siap).then(gambar)`;

/**
 * `maju` swaps the WebGL drawing calls for empty ones while it steps, so without the closing
 * `gambar()` the canvas would not show where the scene has got to. That call also moves the game
 * on by 0.1 s.
 */
const berloop = (q: string, layar: Ukuran, ...semua: AdeganKartu[]): PanggungKartu => ({
  q: `${q}&langkah=1&kualitas=sedang`,
  layar,
  siap: 'globalThis.SV?.loop && SV.siap !== false',
  awal: AWAL_LOOP,
  adegan: semua.map((satu) => ({ ...satu, kode: `${satu.kode}; gambar()` })),
});

/**
 * Ninety steps of 0.1 s, gifts from two senders, then fifteen steps more; with the closing
 * `gambar()` the picture stands 10.6 s after the scene began.
 */
const LOMBA = `maju(9); kirim('maju2'); kirim('mundur1', 2, 'Budi'); maju(1.5)`;
const DUA_KUBU = `maju(8); kirim('dk.gift.maju.3', 1, 'Rina', 10); kirim('dk.gift.mundur.2', 1, 'Budi', 5); maju(2.6)`;
const ZOMBI = `maju(6); kirim('esteh', 3); kirim('cabai', 2, 'Budi'); kirim('sandal'); maju(4)`;
const TANJAKAN_3D = `maju(5); kirim('trukKawan', 2); maju(7); kirim('trukKawan'); maju(2.3)`;

/**
 * The `duakubu` stages set `siap` after the spread, so that they wait for `DK_SIAP` instead of the
 * loop. Later scenes of a stage build on earlier ones: `pacu/adu-kuat` sends its gifts at once,
 * into a game that the window scene has already run for 16 s.
 */
const BERLOOP = [
  berloop(
    'game=tangga',
    TEGAK,
    jendela('tangga', TEGAK, `maju(7); kirim('naik2', 2); maju(4); kirim('naik1', 3, 'Sari'); maju(1.9)`),
  ),
  ...['kualibelanga', 'pacu3'].flatMap((game) => [
    berloop(`game=${game}`, TEGAK, jendela(game, TEGAK, LOMBA)),
    {
      ...berloop(`game=${game}&cara=duakubu`, TEGAK, jendela(game, TEGAK, DUA_KUBU, 'duakubu')),
      siap: 'globalThis.DK_SIAP',
    },
  ]),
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
  ...[TEGAK, DATAR].flatMap((layar) => [
    berloop('game=zombi', layar, jendela('zombi', layar, ZOMBI)),
    berloop('tampilan=3d', layar, adegan(`tanjakan/latar-${layar === TEGAK ? 'tegak' : 'datar'}`, layar, TANJAKAN_3D)),
  ]),
  berloop(
    'game=bendungan',
    DATAR,
    jendela('bendungan', DATAR, `maju(6); kirim('karung', 2); maju(2.5)`),
    adegan('bendungan/tsunami', KARTU, `maju(4); kirim('tsunami', 1, 'Tono'); maju(2.5)`, [0.5, 0.4, 0.8]),
  ),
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
];

// ---------------------------------------------------------------- tanjakan from the side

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

/**
 * Scenes stay as written, with no closing `gambar()`. AWAL_2D empties the `gambar` of six layers,
 * such as `papanHud`, so those draw nothing here.
 */
const panggung2d = (layar: Ukuran, ...semua: AdeganKartu[]): PanggungKartu => ({
  q: 'tampilan=2d&uji=1&langkah=1',
  layar,
  siap: 'globalThis.SV?.game2d?.V.siapGambar',
  awal: AWAL_2D,
  adegan: semua,
});

/**
 * `keZona` counts zones from this one and has to wrap around. With ten zones and this index at 2,
 * zone 0 gives (0 - 2 + 10) % 10 = 8, so the car goes to 850 m; without the added length the
 * remainder would be negative.
 */
const ZONA_PERTAMA = ZONA_2D.findIndex(({ id }) => id === ZONA_AWAL_2D);

/** Puts the car in a zone's middle, on the arena of 1000 m. */
const keZona = (zona: string) =>
  `ke(${50 + 100 * ((ZONA_2D.findIndex(({ id }) => id === zona) - ZONA_PERTAMA + ZONA_2D.length) % ZONA_2D.length)})`;

/**
 * `ke` stops the car at each new place and runs 1 s, so a scene does not inherit its speed.
 * Nothing takes back earlier gifts, though: the 8 s at the start of `adu-dorong` part its own from
 * those of `versi-2d`.
 */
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

// ---------------------------------------------------------------- tanjakan in 2.5D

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

/**
 * `q` is glued to the end, so it is empty or starts with `&`. The words `kirim` and `profil` go
 * through `SV.poles`, and only the scenes of the stage with `&poles=1` use them.
 */
const panggung25 = (q: string, layar: Ukuran, ...semua: AdeganKartu[]): PanggungKartu => ({
  q: `tampilan=2.5d&uji=1${q}`,
  layar,
  siap: 'globalThis.TN25_UJI',
  awal: AWAL_25,
  adegan: semua,
});

/**
 * `gaya` is both the file name and the value of the finish setting.
 */
const finis = (gaya: string, kode: string, potong: AdeganKartu['potong']) =>
  adegan(`tanjakan25-finish/${gaya}`, PILIHAN, `SV.atur({ aturan: { finish: '${gaya}' } }); ${kode}`, potong);
/**
 * `baru()` comes before `ke`, as it steps 5 s in which the car could leave its place; `ke` steps
 * only 0.6 s after setting it down at rest.
 */
const diGaris = (sebelum: number) => `baru(); ke(game.G.track.finish - ${sebelum})`;

/** Where in each zone, clear of bridge and tunnel. */
const ZONA_POLES = { kampung: 0.74, sawahteh: 0.26, hutan: 0.74, pantai: 0.14, pasarmalam: 0.45, kota: 0.45 };

/**
 * The keys of ZONA_POLES must stand in the order of the track: `sawahteh` is number 1, so its car
 * goes to 1.26 zone lengths. In the neon scene, if `waktu` gains 0.1 a step, the phase moves by
 * 0.5; the sine stays above 0.9 for about 0.9 of phase, so the loop cannot step over the peak.
 */
const MIRING = [
  panggung25(
    '',
    [1600, 900],
    adegan('tanjakan25/latar-datar', DATAR, `foto('maju2', 2.6)`, [0.45, 0.52, 0.85]),
    adegan('tanjakan-poles/aturan/versi-klasik', KARTU, `foto('maju3', 2.4)`, [0.38, 0.62, 0.56]),
    adegan('tanjakan25/adu-dorong', KARTU, `foto('konvoi', 2.6)`, [0.5, 0.48, 0.7]),
    adegan('tanjakan25/badai', PETAK, `foto('badai', 3.4)`, [0.49, 0.38, 0.36]),
    adegan('tanjakan25/horeg', PETAK, `foto('mundur4', 3.2)`, [0.53, 0.47, 0.32]),
    adegan('tanjakan25/rekam-banjir', PETAK, `foto('portal', 0.1); TN25_UJI.kirim('jet'); maju(3)`, [0.42, 0.55, 0.3]),
    adegan('tanjakan25/rekam-finis', PETAK, `foto('finis', 3)`, [0.38, 0.36, 0.4]),
    ...['klasik', 'balon', 'merdeka'].map((gaya) => finis(gaya, diGaris(3.2), [0.5, 0.49, 0.42])),
    finis('podium', `${diGaris(7)}; maju(4)`, [0.53, 0.43, 0.48]),
    // The neon is a thin line that pulses: close up, and two steps before it is at its brightest.
    finis('neon', `foto('finis', 2); while (Math.sin(5 * (game.R.waktu + 0.2)) < 0.9) lagi()`, [0.45, 0.14, 0.26]),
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
 * Names must differ across all three lists, since a scene's name is the path of its picture.
 */
export const PANGGUNG_KARTU: readonly PanggungKartu[] = [...MIRING, ...SAMPING, ...BERLOOP];
