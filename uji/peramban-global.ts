import { createServer } from 'node:http';
import type { AddressInfo } from 'node:net';
import { chromium } from 'playwright-core';
import type { TestProject } from 'vitest/node';
import { siapkanChromium } from '../alat/chromium';
import { pasangViteDev } from '../alat/vite-dev';

declare module 'vitest' {
  export interface ProvidedContext {
    peramban: string;
    alamat: string;
  }
}

const KOSONG = '<!doctype html><html lang="id"><meta charset="utf-8"><title>Uji</title><body></body></html>';

/** One Chromium and one server of the page sources for all browser tests. */
export default async function siapkan({ provide }: TestProject) {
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
  const vite = await pasangViteDev(server, true);
  await new Promise<void>((siap) => server.listen(0, '127.0.0.1', siap));
  provide('peramban', peramban.wsEndpoint());
  provide('alamat', `http://127.0.0.1:${(server.address() as AddressInfo).port}`);
  return async () => {
    await peramban.close();
    await vite.tutup();
    server.close();
  };
}
