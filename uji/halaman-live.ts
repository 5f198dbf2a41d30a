import type { Route } from 'playwright-core';
import sharp from 'sharp';
import { onTestFinished } from 'vitest';
import type { MasukMentah, PesanAksi, PesanDariGame } from '../sv-game/shared/live/pesan';
import type { BarisUji } from './baris-game';
import { bukaBingkaiHp } from './game-hp';
import { bukaHalaman } from './peramban';
import { pasangSadapGl } from './sadap-gl';

/** Shaders are compiled in software here, on a machine that may be crowded. */
const LAMA_MUAT = 120_000;
const JENDELA = { width: 360, height: 640 };

/** Stopped a moment later, a slow loop may say for ever after that it stands still. */
function hentikanBilaBerjalan() {
  const game = globalThis.SV;
  if (!game?.loop.fps || game.siap === false) return false;
  game.loop.stop();
  return true;
}

/** The graphics card is a program here: a 2D canvas is painted much faster without it. */
export function lukisTanpaKartu() {
  for (const { prototype } of [HTMLCanvasElement, OffscreenCanvas]) {
    const asli = prototype.getContext as (jenis: string, opsi?: object) => unknown;
    Object.assign(prototype, {
      getContext(jenis: string, opsi?: object) {
        return asli.call(this, jenis, jenis === '2d' ? { ...opsi, willReadFrequently: true } : opsi);
      },
    });
  }
}

/**
 * A game's page in a live, stepped by hand, and all that went over its socket. It is open to the test's end: in a frame, as
 * in the phone app, or in a window of its own, as on a PC.
 */
export async function bukaHalamanLive(
  { game, query = '', folderAset }: BarisUji,
  asal: string,
  tiket: string,
  pc = false,
) {
  const luar = await bukaHalaman('/kosong', { viewport: JENDELA });
  onTestFinished(() => luar.context().close());
  await luar.addInitScript(pasangSadapGl);
  await luar.addInitScript(lukisTanpaKartu);
  /** The actions that came, each once. The browser may not tell of those right before a reload. */
  const aksi = new Map<unknown, PesanAksi>();
  /** The rounds whose result the page has sent. */
  const ronde = new Set<unknown>();
  /** Those results, and the podiums with which they were answered. */
  const hasil: unknown[] = [];
  const podium: unknown[] = [];
  const masalah = luar.galat;
  let sesi = '';
  let diblokir = false;
  /** The files that a page without its assets has asked for in vain. */
  const ditolak: string[] = [];
  const diminta: string[] = [];
  luar.on('request', (minta) => diminta.push(minta.url()));

  luar.on('websocket', (soket) => {
    if (!soket.url().includes('/v1/game/ws')) return;
    soket.on('framereceived', ({ payload }) => {
      const pesan = JSON.parse(String(payload));
      if (pesan.t === 'tn_dunia') sesi = pesan.sesi;
      if (pesan.t === 'tn_aksi') aksi.set(`${sesi} ${pesan.wseq}`, pesan);
      if (pesan.t === 'tn_podium') podium.push(pesan);
    });
    soket.on('framesent', ({ payload }) => {
      const pesan: MasukMentah<PesanDariGame> = JSON.parse(String(payload));
      if (pesan.t === 'tn_hasil') {
        ronde.add(pesan.ronde);
        hasil.push(pesan);
      }
      // A page that plays many seconds at once takes that for a stall.
      if (pesan.t === 'tn_galat' && pesan.jenis !== 'macet') masalah.push(`${pesan.jenis}: ${pesan.pesan}`);
    });
  });
  luar.on('response', (jawab) => jawab.status() >= 400 && masalah.push(`${jawab.status()} ${jawab.url()}`));
  // The source server has a game's modules under the same path as its assets, where the two folders share a name.
  const aset = ({ pathname }: URL) =>
    !/\.(ts|css)$/.test(pathname) && folderAset.some((folder) => pathname.startsWith(`/game/${folder}/`));
  function tolak(rute: Route) {
    ditolak.push(rute.request().url());
    return rute.abort();
  }
  const alamat = `${asal}/game/index.html?game=${game}&kualitas=rendah&${query}&${pc ? 'suara=0' : 'hp=1'}#t=${encodeURIComponent(tiket)}`;
  if (pc) await luar.goto(alamat, { timeout: LAMA_MUAT });
  const hal = pc ? luar.mainFrame() : await bukaBingkaiHp(luar, alamat, LAMA_MUAT);

  async function tungguSiap() {
    await hal.waitForFunction(hentikanBilaBerjalan, null, { timeout: LAMA_MUAT });
    await hal.waitForFunction(() => SV?.link?.keadaan().dunia, null, { timeout: LAMA_MUAT });
  }
  await tungguSiap();

  /** Plays so many seconds at once, at ten frames a second. */
  const main = (detik: number) =>
    hal.evaluate((bingkai) => {
      for (let i = 0; i < bingkai; i++) SV?.loop.maju(0.1);
    }, 10 * detik);

  return {
    hal,
    aksi,
    ronde,
    hasil,
    podium,
    masalah,
    ditolak,
    diminta,
    /** `mendadak`: without a last snapshot, as when the phone runs out of memory. */
    async muatUlang({ mendadak = false, tanpaAset = false }) {
      if (tanpaAset !== diblokir) await (tanpaAset ? luar.route(aset, tolak) : luar.unroute(aset));
      diblokir = tanpaAset;
      if (mendadak) await hal.evaluate(() => SV?.keadaan.simpan?.lepas());
      await hal.goto(hal.url(), { timeout: LAMA_MUAT });
      await tungguSiap();
    },
    /** The window on a PC is closed in mid-live and opened again five minutes later: only what outlives a window is left. */
    async bukaLagi() {
      await hal.waitForFunction(() => Object.keys(localStorage).some((kunci) => kunci.startsWith('sv.warisan.')));
      await luar.route('**/tutup', (rute) => rute.fulfill({ contentType: 'text/html', body: '' }));
      await luar.goto(`${asal}/tutup`);
      await luar.evaluate(() => sessionStorage.clear());
      await luar.addInitScript(() => {
        const { now } = Date;
        Date.now = () => now() + 300_000;
      });
      await luar.goto(alamat, { timeout: LAMA_MUAT });
      await tungguSiap();
    },
    main,
    /** The page plays for this live, or for none. It may load anew for that. */
    async ikuti(sesi: string) {
      const ikut = (sesi: string) => {
        const link = globalThis.SV?.link;
        return link?.tersambung && link.keadaan().dunia && link.keadaan().sesi === sesi;
      };
      await hal.waitForFunction(ikut, sesi, { timeout: LAMA_MUAT });
      await tungguSiap();
    },
    /**
     * The game itself in the middle of such a window, as a viewer sees it: the share of that place which is the game's, and
     * in how many colours. What stays there without the game's canvas is page elements, or what lies over it.
     */
    async tengah(width: number, height: number) {
      // Some games already run under their loading screen.
      await hal.locator('.layar-muat:not([hidden])').waitFor({ state: 'detached', timeout: LAMA_MUAT });
      await luar.setViewportSize({ width, height });
      await hal.evaluate(() => new Promise((siap) => requestAnimationFrame(() => setTimeout(siap))));
      await main(0.5);
      await hal.evaluate(() => {
        sadapGl.mode = 'gambar';
        SV?.loop.maju(1 / 60);
        sadapGl.mode = 'lewati';
      });
      const sisi = Math.round(Math.min(width, height) / 3);
      const clip = { x: (width - sisi) >> 1, y: (height - sisi) >> 1, width: sisi, height: sisi };
      async function potret() {
        const gambar = sharp(await luar.screenshot({ clip })).ensureAlpha();
        return new Uint32Array((await gambar.raw().toBuffer()).buffer);
      }
      const dengan = await potret();
      const tirai = await hal.addStyleTag({ content: '#kanvas { visibility: hidden }' });
      const tanpa = await potret();
      await tirai.evaluate((el) => el.parentNode?.removeChild(el));
      const miliknya = dengan.filter((warna, i) => warna !== tanpa[i]);
      await luar.setViewportSize(JENDELA);
      return { bagian: miliknya.length / dengan.length, warna: new Set(miliknya).size };
    },
    /** Really draws a frame; the result is how many different colours it has, out of a few hundred points. */
    warna: () =>
      hal.evaluate(() => {
        sadapGl.mode = 'gambar';
        SV?.loop.maju(1 / 60);
        sadapGl.mode = 'lewati';
        const ctx = new OffscreenCanvas(16, 24).getContext('2d')!;
        ctx.drawImage(document.querySelector<HTMLCanvasElement>('#kanvas')!, 0, 0, 16, 24);
        return new Set(new Uint32Array(ctx.getImageData(0, 0, 16, 24).data.buffer)).size;
      }),
    /** How many results wait for the service's answer. */
    hasilTertunda: (): Promise<number> =>
      hal.evaluate(
        (kunci) => JSON.parse(localStorage.getItem(kunci) ?? sessionStorage.getItem(kunci) ?? '{}').antre?.length ?? 0,
        `sv.${game}.hasil`,
      ),
  };
}
