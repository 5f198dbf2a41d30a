import { createServer } from 'node:http';
import type { AddressInfo } from 'node:net';
import { chromium, type Page } from 'playwright-core';
import { siapkanChromium } from '../chromium';
import { pasangViteDev } from '../vite-dev';
import { denganSimpan } from './simpan';

/** One visit to the game page. */
export interface Kunjungan {
  /** The page's query. */
  q: string;
  layar?: readonly [lebar: number, tinggi: number];
  /** Runs in the page before its own scripts. */
  awal?(): void;
  /** What it resolves with must hold no `galat`. */
  kerja(hal: Page): Promise<unknown>;
}

/** Without a graphics card a 3D game's film takes a good part of this. */
const BATAS_MS = 45 * 60_000;
const ARGUMEN = ['--enable-unsafe-swiftshader', '--disable-accelerated-2d-canvas', '--disable-gpu-compositing'];

function periksa(hasil: unknown) {
  for (const satu of [hasil].flat()) {
    if (satu && typeof satu === 'object' && 'galat' in satu) throw new Error(String(satu.galat));
  }
}

/** The pages' sources with the save endpoint, and a Chromium that visits them. */
export async function bukaSesi() {
  const peramban = await chromium.launch({ executablePath: siapkanChromium(), args: ARGUMEN });
  const server = createServer();
  const vite = await pasangViteDev(server, true);
  server.on('request', denganSimpan(vite.layani));
  await new Promise<void>((siap) => server.listen(0, '127.0.0.1', siap));
  const asal = `http://127.0.0.1:${(server.address() as AddressInfo).port}`;

  async function kunjungi({ q, layar: [width, height] = [1280, 720], awal, kerja }: Kunjungan) {
    const konteks = await peramban.newContext({ viewport: { width, height } });
    konteks.setDefaultTimeout(BATAS_MS);
    let batas: NodeJS.Timeout | undefined;
    try {
      // The loader of these sources wraps named functions in a helper, also those that are sent to the page.
      await konteks.addInitScript('globalThis.__name = (f) => f');
      if (awal) await konteks.addInitScript(awal);
      const hal = await konteks.newPage();
      const gagal = new Promise<never>((_, tolak) => {
        batas = setTimeout(tolak, BATAS_MS, new Error('it took too long'));
        // The development client finds no live reload here and says so.
        hal.on('pageerror', (galat) => galat.message.startsWith('WebSocket closed') || tolak(galat));
      });
      const jalan = hal.goto(`${asal}/game/?${q}&kualitas=tinggi`).then(() => kerja(hal));
      periksa(await Promise.race([jalan, gagal]));
    } catch (galat) {
      throw new Error(`?${q} failed: ${galat instanceof Error ? galat.message : galat}`, { cause: galat });
    } finally {
      clearTimeout(batas);
      await konteks.close();
    }
  }

  return {
    kunjungi,
    async tutup() {
      await peramban.close();
      await vite.tutup();
      server.close();
    },
  };
}
