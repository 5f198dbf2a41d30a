import { mkdtempSync, readFileSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { gzipSync } from 'node:zlib';
import { chromium, type Page } from 'playwright-core';
import { build, preview } from 'vite';
import { siapkanChromium } from '../alat/chromium';
import { setelanVite } from '../alat/vite';
import type { Tanjakan3d } from '../sv-game/tanjakan/tampilan-3d/game';
import { median, palingBanyak, type Ukuran } from './ukuran';

/** Ten kinds a side, so that each has a vehicle of its own. */
const PENDORONG = [
  ...['gokartKawan', 'trukKawan', 'buldoserKawan', 'roket', 'jetKawan'],
  ...['ojol', 'bajaj', 'pikapSayur', 'busTelolet', 'barongsai'],
  ...['gokartLawan', 'trukLawan', 'buldoserLawan', 'tnt', 'jet'],
  ...['sapi', 'mobil', 'angkotNgetem', 'ekskavator', 'trukSawit'],
];
/** Themes and finish gates come round again after this many rounds. */
const PUTARAN = 20;

/** What the renderer reports after a drawn frame. */
interface Beban {
  calls: number;
  triangles: number;
  /** Shapes, pictures and shader programs on the graphics card. */
  sumber: number;
}

/** Plays `detik` seconds at the 30 frames a second of a phone and draws only the last frame: drawing is done in software here. */
const mainkan = (hal: Page, detik: number) =>
  hal.evaluate((detik): { beban: Beban; waktu: number[] } => {
    const game = SV?.game as Tanjakan3d;
    const { rend } = game.G;
    const { render } = rend;
    const waktu: number[] = [];
    const banyak = Math.round(30 * detik);
    for (let i = 1; i <= banyak; i++) {
      rend.render = i === banyak ? render : () => {};
      const mulai = performance.now();
      for (let k = 0; k < 4; k++) game.step(1 / 120);
      game.render(1 / 30);
      if (i < banyak) waktu.push(performance.now() - mulai);
    }
    const { render: gambar, memory, programs } = rend.renderer.info;
    const sumber = memory.geometries + memory.textures + (programs?.length ?? 0);
    return { beban: { calls: gambar.calls, triangles: gambar.triangles, sumber }, waktu };
  }, detik);

/** Puts the car on the slope, with the countdown over. */
const taruhMobil = (hal: Page) =>
  hal.evaluate(() => {
    const { car, track, S } = SV!.game;
    if (!car || !track) return;
    Object.assign(car, { x: 400, y: track.h(400) + 1.4, vx: 0, vy: 0 });
    S.faseT = 3;
  });

/** One gift of every kind, worth so many coins. */
const beriGift = (hal: Page, koin: number) =>
  hal.evaluate(
    ([kinds, koin]) => {
      for (const kind of kinds) SV!.kirim(kind, 1, `Penonton ${kind}`, '', '', koin);
    },
    [PENDORONG, koin] as const,
  );

/** Resources that are left over when the same kind of round comes again. */
async function tumbuh(hal: Page) {
  const putar = async (ronde: number) => {
    let akhir = 0;
    for (let i = 0; i < ronde; i++) {
      await hal.evaluate(() => SV!.game.rondeBaru());
      await taruhMobil(hal);
      await beriGift(hal, 1);
      // The first frame after a change frees what was replaced.
      await mainkan(hal, 0.1);
      akhir = (await mainkan(hal, 2)).beban.sumber;
    }
    return akhir;
  };
  const sebelum = await putar(2);
  return (await putar(PUTARAN)) - sebelum;
}

/** What the 3D view costs a phone that plays and broadcasts at once. */
export async function ukur(): Promise<Ukuran[]> {
  const outDir = mkdtempSync(join(tmpdir(), 'sorvani-bench-'));
  const setelan = setelanVite('game');
  const buildKe = { ...setelan.build, outDir };
  await build({ ...setelan, build: buildKe });
  const server = await preview({ ...setelan, build: buildKe, preview: { port: 0, host: '127.0.0.1' } });
  const peramban = await chromium.launch({
    executablePath: siapkanChromium(),
    args: ['--use-angle=swiftshader', '--enable-unsafe-swiftshader'],
  });
  try {
    const hal = await peramban.newPage({ viewport: { width: 426, height: 240 } });
    const skrip = new Set<string>();
    hal.on('response', (jawab) => {
      const { pathname } = new URL(jawab.url());
      if (pathname.endsWith('.js')) skrip.add(pathname);
    });
    const [alamat] = server.resolvedUrls?.local ?? [];
    await hal.goto(`${alamat}?kualitas=rendah&suara=0`);
    await hal.waitForFunction(() => globalThis.SV && 'baru' in globalThis.SV, null, { timeout: 120_000 });
    const unduhan = [...skrip].reduce(
      (jumlah, berkas) => jumlah + gzipSync(readFileSync(join(outDir, berkas))).length,
      0,
    );

    // The length of the arena that the built-in settings ask for.
    await hal.evaluate(() => {
      SV?.loop.stop();
      SV?.atur({ aturan: { panjangArena: 10_000 } });
      SV?.game.rondeBaru();
    });
    await mainkan(hal, 1);
    await taruhMobil(hal);
    await mainkan(hal, 2);
    const diam = await mainkan(hal, 10);
    await beriGift(hal, 300);
    await mainkan(hal, 3);
    const ramai = await mainkan(hal, 5);
    const pendorong = await hal.evaluate(
      () => SV!.game.effects.pendorong.aktor.filter(({ fase }) => fase === 'dorong').length,
    );
    const sisa = await tumbuh(hal);
    return [
      palingBanyak('3D view at rest: draw calls', diam.beban.calls, 150, 'a frame'),
      palingBanyak('3D view at rest: triangles', diam.beban.triangles, 300_000, 'a frame'),
      palingBanyak('3D view at rest: script, median', median(diam.waktu), 4, 'ms a frame'),
      palingBanyak(`3D view, ${pendorong} pushers: draw calls`, ramai.beban.calls, 300, 'a frame'),
      palingBanyak(`3D view, ${pendorong} pushers: script, median`, median(ramai.waktu), 4, 'ms a frame'),
      palingBanyak(`3D view: shapes, pictures, shaders left by ${PUTARAN} rounds`, sisa, 0, ''),
      palingBanyak('3D view: compressed script', unduhan / 1024, 330, 'KB'),
    ];
  } finally {
    await peramban.close();
    await server.close();
    rmSync(outDir, { recursive: true });
  }
}
