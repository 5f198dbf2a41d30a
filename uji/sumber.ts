/*
 * Starts one Chromium that tests join over a websocket, and one local HTTP server that answers an
 * empty page itself and leaves the rest to Vite. The caller gets both addresses and must call
 * tutup to end them.
 */
import { createServer } from 'node:http';
import type { AddressInfo } from 'node:net';
import { chromium } from 'playwright-core';
import { siapkanChromium } from '../alat/chromium';
import { pasangViteDev } from '../alat/vite-dev';

const KOSONG = '<!doctype html><html lang="id"><meta charset="utf-8"><title>Uji</title><body></body></html>';

/** One Chromium, and one server of the pages' sources with an empty page beside them. */
export async function bukaSumber() {
  const peramban = await chromium.launchServer({
    executablePath: siapkanChromium(),
    args: [
      '--disable-background-networking',
      '--disable-component-update',
      '--autoplay-policy=no-user-gesture-required',
      '--use-angle=swiftshader',
      '--enable-unsafe-swiftshader',
    ],
  });
  const server = createServer((req, res) => {
    if (req.url?.split('?')[0] === '/kosong') {
      res.setHeader('content-type', 'text/html; charset=utf-8');
      res.end(KOSONG);
    } else vite.layani(req, res);
  });
  // The handler above uses vite, which exists only from here on; no request can come earlier
  // because listening starts afterwards.
  const vite = await pasangViteDev(server, true);
  // Port 0 lets the system pick a free one, so several runs can stand side by side.
  await new Promise<void>((siap) => server.listen(0, '127.0.0.1', siap));
  return {
    peramban: peramban.wsEndpoint(),
    alamat: `http://127.0.0.1:${(server.address() as AddressInfo).port}`,
    async tutup() {
      await peramban.close();
      await vite.tutup();
      server.close();
    },
  };
}
