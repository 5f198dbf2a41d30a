import { readFileSync } from 'node:fs';
import { dirname, join } from 'node:path';
import { fileURLToPath } from 'node:url';
import type { InlineConfig, Plugin } from 'vite';
import { hitungData } from './data-halaman';
import { POTONGAN_GAME, pisahkanHalaman } from './potongan-game';

export const AKAR = dirname(dirname(fileURLToPath(import.meta.url)));

/** The two pages of the system: the folder of each, where it is served, and its HTML entries. */
export const HALAMAN = {
  game: { folder: 'sv-game', dasar: '/game/', masuk: ['index.html'] },
  ui: { folder: 'sv-ui', dasar: '/', masuk: ['hp.html', 'pc.html'] },
} as const;

/** The page that is served must carry this itself: it works when nothing else has come. */
const pulihkanHalaman: Plugin = {
  name: 'pulihkan-halaman',
  transformIndexHtml(html) {
    const isi = readFileSync(join(import.meta.dirname, 'halaman-rusak.js'), 'utf8');
    return html.replace('<title>', (judul) => `<script>\n${isi}</script>\n    ${judul}`);
  },
};

/** What the pages take from the environment of their build. */
export const AWALAN_ENV = ['VITE_', 'SV_TANPA_BAWAAN_ADMIN'];

export type NamaHalaman = keyof typeof HALAMAN;

/** Vite's settings for one page, shared by the build, the development server and the browser tests. */
export function setelanVite(nama: NamaHalaman, tambahan: InlineConfig = {}): InlineConfig {
  const { folder, dasar, masuk } = HALAMAN[nama];
  const akar = join(AKAR, folder);
  return {
    configFile: false,
    root: akar,
    // Built pages use relative addresses, so that they work below any path.
    base: tambahan.server ? dasar : './',
    publicDir: join(akar, 'public'),
    envPrefix: AWALAN_ENV,
    logLevel: 'warn',
    plugins: [pulihkanHalaman, hitungData(AWALAN_ENV), nama === 'game' && pisahkanHalaman()],
    build: {
      outDir: join(AKAR, 'dist', nama),
      emptyOutDir: true,
      target: 'es2022',
      modulePreload: { polyfill: false },
      assetsInlineLimit: 0,
      chunkSizeWarningLimit: 1500,
      rolldownOptions: {
        input: masuk.map((berkas) => join(akar, berkas)),
        treeshake: {
          // A frozen table that a page never reads is left out of it.
          manualPureFunctions: ['Object.freeze'],
          // So is a rule or a table that only the control app or the service uses: these modules do nothing when they load.
          moduleSideEffects: [{ test: /sv-game\/shared\//, sideEffects: false }],
        },
        // A constant that is written out where it is used lets the code around it be worked out, or left out.
        optimization: { inlineConst: { mode: 'all', pass: 3 } },
        output: nama === 'game' ? { codeSplitting: POTONGAN_GAME } : {},
      },
    },
    ...tambahan,
  };
}
