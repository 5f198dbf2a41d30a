// The scenes on the cards and in the window previews of the settings: where each is played, and what is kept of it.
export type Ukuran = readonly [lebar: number, tinggi: number];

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
  adegan: readonly AdeganKartu[];
}

/** Also for films in real time, where every pixel costs frames. */
export const TEGAK = [540, 960] as const;
export const DATAR = [960, 540] as const;
export const KARTU = [640, 360] as const;
export const PILIHAN = [480, 270] as const;
/** In a strip of small pictures. */
export const PETAK = [240, 240] as const;

export const adegan = (nama: string, ukuran: Ukuran, kode: string, potong?: AdeganKartu['potong']): AdeganKartu => ({
  nama,
  ukuran,
  kode,
  potong,
});

export const jendela = (game: string, ukuran: Ukuran, kode: string, nama = 'latar'): AdeganKartu => ({
  ...adegan(`${game}/aturan/${nama}-${ukuran === TEGAK ? 'tegak' : 'datar'}`, ukuran, kode),
  hud: true,
});

/** Steps skip the drawing calls of 3D; `gambar` draws. The very first frame is drawn, since it prepares the sky. */
export const AWAL_LOOP = `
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

export const berloop = (q: string, layar: Ukuran, ...semua: AdeganKartu[]): PanggungKartu => ({
  q: `${q}&langkah=1&kualitas=sedang`,
  layar,
  siap: 'globalThis.SV?.loop && SV.siap !== false',
  awal: AWAL_LOOP,
  adegan: semua.map((satu) => ({ ...satu, kode: `${satu.kode}; gambar()` })),
});

const LOMBA = `maju(9); kirim('maju2'); kirim('mundur1', 2, 'Budi'); maju(1.5)`;
const DUA_KUBU = `maju(8); kirim('dk.gift.maju.3', 1, 'Rina', 10); kirim('dk.gift.mundur.2', 1, 'Budi', 5); maju(2.6)`;

/** The window previews of a race, in each of its modes. */
export const panggungLomba = (game: string): PanggungKartu[] => [
  berloop(`game=${game}`, TEGAK, jendela(game, TEGAK, LOMBA)),
  {
    ...berloop(`game=${game}&cara=duakubu`, TEGAK, jendela(game, TEGAK, DUA_KUBU, 'duakubu')),
    siap: 'globalThis.DK_SIAP',
  },
];
