import type { Rolldown } from 'vite';

// Left alone, the bundler makes a file for every set of pages that share a module: forty for one game, each fetched and
// compressed by itself. These groups join what is loaded together anyway. A named module brings all that it imports,
// unless an earlier group has that, and every page that needs one module of a group downloads all of it.

// biome-ignore format: a table
const KELOMPOK: Readonly<Record<string, readonly string[]>> = {
  // Every page, the overlays too.
  sambungan: [
    'runtime/sambungan/index', 'runtime/elemen', 'shared/angka', 'shared/donasi', 'shared/kurva',
    'shared/aturan/papan-gift', 'shared/aturan/penonton',
  ],
  // Every game.
  halaman: [
    'runtime/halaman/index', 'runtime/bus-gift', 'runtime/input', 'runtime/kanvas/gambar-spanduk', 'shared/acak',
    'shared/aturan/event', 'shared/hud/index', 'shared/suara/resep/suara', 'shared/tunggu',
  ],
  // Every game on a 2D canvas.
  kanvas: [
    'runtime/kanvas/(audio|easing|hafalan|jalur|kolam-partikel)', 'runtime/kanvas/sprite/(letak|pemuat|tint)',
    'shared/suara/pemutar/(meja|penjaga|putaran)', 'shared/suara/tabel-audio', 'shared/letak', 'shared/warna',
  ],
  // Undakan Langit, and the overlays that follow its rules.
  'aturan-tangga': ['shared/tangga/(melayang|pendukung)'],
};

const polaModul = (nama: readonly string[]) => new RegExp(`/sv-game/(${nama.join('|')})\\.ts$`);

/** Modules of one game's pages, by folder; a file only takes those that so many of the pages share, and nothing else. */
// biome-ignore format: a table
const SEGAME: readonly (readonly [nama: string, halaman: number, folder: RegExp])[] = [
  // The three views and the overlay; the views; the two on a 2D canvas.
  ['hud-tanjakan', 4, /\/sv-game\/(shared\/tanjakan|tanjakan\/hud|tanjakan\/(item-panduan|keadaan-join))\b/],
  ['inti-tanjakan', 3, /\/sv-game\/tanjakan\/(inti\/|[a-z-]+\.ts)/],
  ['kanvas-tanjakan', 2, /\/sv-game\/tanjakan\/(kanvas|hud\/kulit)\/(?!daftar-25d|seni\/(klasik|poles)\.buatan)/],
  // The two versions.
  ['tangga', 2, /\/sv-game\/tangga\/(?!klasik\/|melayang\/)/],
];

/** How the game page's shared modules are put into files. */
export const POTONGAN_GAME: Rolldown.CodeSplittingOptions = {
  groups: [
    // Not the entry with its table: they name every other file, so they change with each of them.
    { name: 'dasar', tags: ['$initial'], test: /^(?!.*(sv-game\/(masuk|halaman)\.ts|\.html|\.css|polyfill\.js)$)/ },
    ...Object.entries(KELOMPOK).map(([name, modul]) => ({ name, test: polaModul(modul) })),
    ...SEGAME.map(([name, minShareCount, test]) => ({
      ...{ name, minShareCount, test },
      includeDependenciesRecursively: false,
    })),
  ],
};
