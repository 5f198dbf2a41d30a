import { fork } from 'node:child_process';
import { once } from 'node:events';
import { mkdtempSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { type CDPSession, chromium, type Frame, type Page } from 'playwright-core';
import { siapkanChromium } from '../alat/chromium';
import type { Tanjakan3d } from '../sv-game/tanjakan/tampilan-3d/game';
import { ukurIsiHeap } from './bantu/isi-heap';
import { pasangJam } from './bantu/jam';
import type { Perintah, UkuranLayanan } from './bantu/layanan';
import { bukaLiveHp } from './bantu/live-hp';
import { median, palingBanyak, type Ukuran } from './ukuran';

const MENIT = 180;
/** The pace of the simulator's busy live. */
const PER_DETIK = 20;
/** Minutes whose ends are compared: the first ones after the tenth, and the last ones. */
const CONTOH = 5;
/** Without events, so that what viewers see for a moment is gone. */
const HENING_DETIK = 20;
const PUTUS_TIAP_MENIT = 15;
/** One viewer's gifts decide a round, so that the first ten minutes have seen its end too. */
const MENANG_TIAP_MENIT = 10;
/** Drawing is done in software here, and leaves nothing that the next drawing does not replace. */
const GAMBAR_TIAP = 1000;

async function jalankanLayanan() {
  const data = mkdtempSync(join(tmpdir(), 'sorvani-data-'));
  const proses = fork(join(import.meta.dirname, 'bantu', 'layanan.ts'), [data], {
    execArgv: ['--expose-gc', '--import', 'tsx'],
  });
  const [{ asal, kini }] = (await once(proses, 'message')) as [{ asal: string; kini: number }];
  async function minta<T>(perintah: Perintah): Promise<T> {
    proses.send(perintah);
    return (await once(proses, 'message'))[0];
  }
  return {
    asal,
    kini,
    maju: (ms: number, perDetik = 0) => minta({ apa: 'maju', ms, perDetik }),
    putus: () => minta({ apa: 'putus' }),
    menang: () => minta({ apa: 'menang' }),
    ukur: () => minta<UkuranLayanan>({ apa: 'ukur' }),
    tutup: () => proses.disconnect(),
  };
}

type Layanan = Awaited<ReturnType<typeof jalankanLayanan>>;

/** What a live must not pile up. */
async function hitung(layanan: Layanan, hal: Page, game: Frame, cdp: CDPSession) {
  const heap = await ukurIsiHeap(cdp);
  const { metrics } = await cdp.send('Performance.getMetrics');
  const metrik = (apa: string) => metrics.find(({ name }) => name === apa)?.value ?? 0;
  const { geometries, textures } = await game.evaluate(() => (SV!.game as Tanjakan3d).G.rend.renderer.info.memory);
  const { memori, sambungan } = await layanan.ukur();
  return {
    heap: heap / 2 ** 20,
    timer: await hal.evaluate(() => jamTangan.banyak),
    pendengar: metrik('JSEventListeners'),
    // Also those that scripts still hold after taking them off the page.
    elemen: metrik('Nodes'),
    grafis: geometries + textures,
    sambungan,
    layanan: memori / 2 ** 20,
  };
}

type Hitungan = Awaited<ReturnType<typeof hitung>>;

/** Three hours of a busy live on the phone page with the game in its frame, as fast as the machine can play them. */
export async function ukur(): Promise<Ukuran[]> {
  const layanan = await jalankanLayanan();
  const peramban = await chromium.launch({
    executablePath: siapkanChromium(),
    args: ['--use-angle=swiftshader', '--enable-unsafe-swiftshader', '--autoplay-policy=no-user-gesture-required'],
  });
  const hal = await peramban.newPage({ viewport: { width: 360, height: 640 } });
  const galat: Error[] = [];
  hal.on('pageerror', (satu) => galat.push(satu));
  await hal.addInitScript('globalThis.__name = (fungsi) => fungsi');
  await hal.addInitScript(pasangJam, layanan.kini);
  await bukaLiveHp(hal, layanan.asal);
  const maju = (ms: number, perDetik?: number) =>
    Promise.all([layanan.maju(ms, perDetik), hal.evaluate((ms) => jamTangan.maju(ms), ms)]);

  async function tungguGame(): Promise<Frame> {
    for (let i = 0; i < 1000; i++) {
      await maju(100);
      const bingkai = hal.frames().find((satu) => satu.url().includes('/game/'));
      if (await bingkai?.evaluate(() => 'baru' in (globalThis.SV ?? {})).catch(() => false)) return bingkai as Frame;
      await new Promise((lanjut) => setTimeout(lanjut, 50));
    }
    throw new Error('The game did not start.');
  }
  const game = await tungguGame();
  await game.evaluate((tiap) => {
    const { rend } = (SV!.game as Tanjakan3d).G;
    const { render } = rend;
    let ke = 0;
    rend.render = (dt) => {
      if (++ke % tiap === 0) render(dt);
    };
  }, GAMBAR_TIAP);

  /** The streamer has a look at the home screen and into the drawer. */
  async function lihatLihat() {
    for (const hash of ['#/hp/beranda', '#/hp/live']) {
      await hal.evaluate((hash) => {
        location.hash = hash;
      }, hash);
      await maju(1000, PER_DETIK);
    }
    for (let i = 0; i < 2; i++) {
      await hal.evaluate(() => document.querySelector<HTMLElement>('.hp-tombol-laci')?.click());
      await maju(1000, PER_DETIK);
    }
  }

  const cdp = await hal.context().newCDPSession(hal);
  await cdp.send('Performance.enable');
  const contoh: Hitungan[] = [];
  for (let menit = 1; menit <= MENIT; menit++) {
    if (menit % PUTUS_TIAP_MENIT === 0) await layanan.putus();
    if (menit % MENANG_TIAP_MENIT === 2) await layanan.menang();
    await lihatLihat();
    for (let detik = 4; detik < 60 - HENING_DETIK; detik++) await maju(1000, PER_DETIK);
    const diukur = (menit > 10 && menit <= 10 + CONTOH) || menit > MENIT - CONTOH;
    for (let detik = 0; detik < HENING_DETIK; detik++) await maju(1000, diukur ? 0 : PER_DETIK);
    if (diukur) contoh.push(await hitung(layanan, hal, game, cdp));
  }
  const { event } = await layanan.ukur();
  const diterima = await game.evaluate(() => SV?.keadaan.sambungan()?.keadaan().wseq ?? 0);
  await peramban.close();
  layanan.tutup();
  if (galat.length > 0) throw new AggregateError(galat, `The pages threw ${galat.length} errors.`);
  if (diterima < event / 4) throw new Error(`The game heard of ${diterima} actions in ${event} events.`);

  const tumbuh = (apa: keyof Hitungan) =>
    median(contoh.slice(-CONTOH).map((satu) => satu[apa])) - median(contoh.slice(0, CONTOH).map((satu) => satu[apa]));
  const baris = (nama: string, apa: keyof Hitungan, batas: number, satuan = '') =>
    palingBanyak(`Long live, growth since the tenth minute: ${nama}`, tumbuh(apa), batas, satuan);
  return [
    baris('memory of the pages', 'heap', 2, 'MB'),
    baris('timers', 'timer', 3),
    baris('listeners', 'pendengar', 5),
    // Names come and go with the pushers.
    baris('page elements', 'elemen', 100),
    baris('shapes and pictures of the 3D view', 'grafis', 10),
    baris('connections', 'sambungan', 0),
    // It keeps who gave what: some ten thousand gifts by the end.
    baris('memory of the service', 'layanan', 4, 'MB'),
  ];
}
