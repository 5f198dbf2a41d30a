import { rmSync } from 'node:fs';
import { createServer as buatServerHttp, type IncomingMessage, type Server, type ServerResponse } from 'node:http';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { createServer, type ViteDevServer } from 'vite';
import { JALUR_MUAT_ULANG } from '../layanan/soket/muat-ulang';
import { AKAR, HALAMAN, type NamaHalaman, setelanVite } from './vite';

export interface ViteDev {
  /** Answers a request for a page or one of its modules from the sources. */
  layani(req: IncomingMessage, res: ServerResponse): void;
  tutup(): Promise<void>;
}

const PAKET: Record<NamaHalaman, string[]> = {
  game: [],
  ui: ['react', 'react-dom/client', 'react/jsx-runtime', 'react/jsx-dev-runtime', 'zustand/vanilla'],
};

/** All that may be read under /@fs/. The service's data, with its keys, lies beside these. */
const TERBACA = [...Object.values(HALAMAN).map(({ folder }) => folder), 'node_modules'];

/**
 * Serves both pages from their sources below an existing HTTP server, with live reload unless `diam`. `namaHost` are
 * the names under which it may be asked for, beside localhost and addresses.
 */
export async function pasangViteDev(server: Server, diam = false, namaHost: string[] = []): Promise<ViteDev> {
  // Several servers may run at once (tests beside a development session): each keeps its own cache.
  const cache = join(tmpdir(), `sorvani-vite-${process.pid}`);
  process.once('exit', () => rmSync(cache, { recursive: true, force: true }));
  // Vite would read every upgrade of the real server, also those that the service has refused.
  const muatUlang = buatServerHttp();
  if (!diam) {
    server.on('upgrade', (req, soket, kepala) => {
      if (soket.writable && JALUR_MUAT_ULANG.test(req.url ?? '')) muatUlang.emit('upgrade', req, soket, kepala);
    });
  }
  const buat = (nama: NamaHalaman) =>
    createServer(
      setelanVite(nama, {
        appType: 'mpa',
        cacheDir: join(cache, nama),
        // three and its addons are served as they are: bundled ahead, an addon found late would bring a second three.
        optimizeDeps: { include: PAKET[nama], exclude: ['three'] },
        server: {
          middlewareMode: true,
          hmr: diam ? false : { server: muatUlang, path: `/__muat-ulang-${nama}` },
          ws: diam ? false : undefined,
          watch: diam ? null : undefined,
          allowedHosts: namaHost,
          fs: { allow: TERBACA.map((folder) => join(AKAR, folder)) },
        },
      }),
    );
  const [game, ui]: ViteDevServer[] = await Promise.all([buat('game'), buat('ui')]);
  return {
    layani(req, res) {
      // /ui/ names the control app's modules without a clash with the service's own paths.
      req.url = req.url?.replace(/^\/ui\//, '/');
      const untuk = req.url?.startsWith('/game/') ? game : ui;
      untuk.middlewares(req, res, () => {
        res.statusCode = 404;
        res.end('Not found');
      });
    },
    async tutup() {
      await Promise.all([game.close(), ui.close()]);
    },
  };
}
