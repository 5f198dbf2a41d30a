import { mkdtempSync, readFileSync, rmSync, statSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { gzipSync } from 'node:zlib';
import { type Browser, chromium, type Page } from 'playwright-core';
import { build, preview } from 'vite';
import { siapkanChromium } from '../../alat/chromium';
import { setelanVite } from '../../alat/vite';
import { gameBerjalan, pasangSadapGl } from '../../uji/sadap-gl';
import { median, palingBanyak, palingSedikit, type Ukuran } from '../ukuran';
import type { Adegan, BarisBench, LajuInti } from './baris-game';
import { ambilAlih, type Pemain } from './bingkai';

const DETIK_UKUR = 3;
const ULANGAN = 3;
/** Themes come round again after this many rounds. */
const PUTARAN = 20;
/** So many pairs of rounds, twenty apart, are compared. */
const PASANGAN = 5;
/** A HUD may have a card more at any moment, and the heap keeps compiled code. */
const SISA_ELEMEN = 15;
const SISA_HEAP_MB = 5;
const GAMBAR = /\.(webp|png|jpg|svg)$/;
/**
 * A phone paints a 2D canvas on its graphics chip. Here the page's thread does, as soon as a frame has drawn 32 MB of
 * pictures: a frame just above that costs five times one just below. With these bounds no frame is painted within its time.
 */
const LUKIS_NANTI = '--enable-features=Canvas2DAutoFlushParams:max_pinned_image_kb/4000000/max_recorded_op_kb/1000000';

/** A figure that counts only where the row gives it a bound. */
const bila = (nama: string, nilai: number, batas: number | undefined, satuan: string) =>
  batas === undefined ? [] : [palingBanyak(nama, nilai, batas, satuan)];

/** Seconds of game for each second of processor time; the engine's own threads count too. */
function ukurInti({ nama, buat, detik, batas }: LajuInti): Ukuran {
  const main = buat();
  main(20);
  function sekali() {
    const mulai = process.cpuUsage();
    main(detik);
    const { user, system } = process.cpuUsage(mulai);
    return detik / ((user + system) / 1e6);
  }
  // The least disturbed of several runs: other programs share the processor's caches.
  return palingSedikit(`core ${nama}`, Math.max(...Array.from({ length: 5 }, sekali)), batas, '× real time');
}

async function ukurAdegan(
  { hal, mainkan, ukur }: Pemain,
  { nama, mulai, gift, ancang = 3, batas }: Adegan,
): Promise<Ukuran[]> {
  const program = () => hal.evaluate(() => sadapGl.program);
  const sebelum = await program();
  if (mulai) await hal.evaluate(mulai);
  await mainkan(ancang, gift);
  const putaran = [];
  for (let i = 0; i < ULANGAN; i++) putaran.push(await ukur(DETIK_UKUR, gift?.sekali ? undefined : gift));
  // The least disturbed run, as with the cores.
  const tengah = Math.min(...putaran.map((satu) => median(satu.map(({ ms }) => ms))));
  const bingkai = putaran.flat();
  const terbanyak = (apa: 'panggilan' | 'segitiga') => Math.max(...bingkai.map((satu) => satu[apa]));
  return [
    palingBanyak(`${nama}: whole frame, median`, tengah, batas.skrip, 'ms of processor'),
    ...bila(`${nama}: draw calls`, terbanyak('panggilan'), batas.panggilan, 'a frame'),
    ...bila(`${nama}: triangles`, terbanyak('segitiga'), batas.segitiga, 'a frame'),
    ...bila(`${nama}: shaders compiled`, (await program()) - sebelum, batas.program, ''),
  ];
}

/** What is left over when the same kind of round comes again. */
async function ukurSisa({ hal, mainkan }: Pemain, { aksi, mulai }: BarisBench['ronde']): Promise<Ukuran[]> {
  const alat = await hal.context().newCDPSession(hal);
  async function satuRonde() {
    await hal.evaluate(() => SV?.game.rondeBaru());
    if (mulai) await hal.evaluate(mulai);
    await mainkan(3, { perDetik: aksi.length, aksi, sekali: true });
    await alat.send('HeapProfiler.collectGarbage');
    const { usedSize } = await alat.send('Runtime.getHeapUsage');
    const isi = await hal.evaluate(() => ({ sumber: sadapGl.sumber, elemen: document.querySelectorAll('*').length }));
    return { ...isi, heap: usedSize / 2 ** 20 };
  }
  const ronde: Awaited<ReturnType<typeof satuRonde>>[] = [];
  while (ronde.length < PUTARAN + PASANGAN) ronde.push(await satuRonde());
  // A leak shows in every pair of rounds; a pool that still fills, or a label that happens to be up, does not.
  const tumbuh = (apa: 'sumber' | 'elemen' | 'heap') =>
    Math.min(...ronde.slice(PUTARAN).map((satu, i) => satu[apa] - ronde[i][apa]));
  const sisa = (apa: string) => `${apa} left by ${PUTARAN} rounds`;
  return [
    ...bila(sisa('shapes, pictures, shaders'), tumbuh('sumber'), ronde[0].sumber > 0 ? 0 : undefined, ''),
    palingBanyak(sisa('page elements'), tumbuh('elemen'), SISA_ELEMEN, ''),
    palingBanyak(sisa('heap'), tumbuh('heap'), SISA_HEAP_MB, 'MB'),
  ];
}

async function ukurHalaman(hal: Page, alamat: string, folder: string, baris: BarisBench): Promise<Ukuran[]> {
  const berkas = new Set<string>();
  const galat: string[] = [];
  hal.on('pageerror', (satu) => galat.push(String(satu.stack)));
  hal.on('response', (jawab) => {
    if (!jawab.url().startsWith(alamat) || jawab.request().isNavigationRequest()) return;
    if (jawab.status() >= 400) galat.push(`${jawab.status()} ${jawab.url()}`);
    else berkas.add(join(folder, decodeURIComponent(new URL(jawab.url()).pathname)));
  });
  const kb = (pilih: (nama: string) => boolean, ukuran = (nama: string) => statSync(nama).size) =>
    [...berkas].filter(pilih).reduce((jumlah, nama) => jumlah + ukuran(nama), 0) / 1024;
  const skrip = (nama: string) => nama.endsWith('.js');
  const gambar = () => kb((nama) => GAMBAR.test(nama));

  // The tool that runs this file wraps named functions, also those that are handed to the page.
  await hal.addInitScript('globalThis.__name = (fungsi) => fungsi');
  await hal.addInitScript(pasangSadapGl);
  await hal.goto(`${alamat}?${baris.query}`);
  await hal.waitForFunction(() => globalThis.SV && SV?.siap !== false, null, { timeout: 120_000 });
  const gambarAwal = gambar();
  await hal.waitForFunction(gameBerjalan, null, { timeout: 120_000 });
  const pemain = await ambilAlih(hal, baris.fps);
  if (baris.siapkan) await hal.evaluate(baris.siapkan);

  const hasil: Ukuran[] = [];
  for (const adegan of baris.adegan) hasil.push(...(await ukurAdegan(pemain, adegan)));
  hasil.push(...(await ukurSisa(pemain, baris.ronde)));
  const { unduhan } = baris;
  const termampat = kb(skrip, (nama) => gzipSync(readFileSync(nama)).length);
  const bukanSkrip = kb((nama) => !skrip(nama));
  hasil.push(
    palingBanyak('compressed script', termampat, unduhan.skrip, 'KB'),
    palingBanyak('pictures', gambar(), unduhan.gambar, 'KB'),
    ...bila('pictures before play', gambarAwal, unduhan.gambarAwal, 'KB'),
    ...bila('all files but script', bukanSkrip, unduhan.berkas, 'KB'),
    ...((await baris.lain?.(hal)) ?? []),
  );
  if (galat.length > 0) throw new Error(galat.join('\n'));
  return hasil;
}

/** Builds the game page into a folder of its own, serves it and opens a browser, for the time of `kerja`. */
export async function denganHalamanGame<T>(
  kerja: (peramban: Browser, alamat: string, folder: string) => Promise<T>,
): Promise<T> {
  const outDir = mkdtempSync(join(tmpdir(), 'sorvani-bench-'));
  const dasar = setelanVite('game', { appType: 'mpa' });
  const setelan = { ...dasar, build: { ...dasar.build, outDir } };
  await build(setelan);
  const server = await preview({ ...setelan, preview: { port: 0, host: '127.0.0.1' } });
  const peramban = await chromium.launch({
    executablePath: siapkanChromium(),
    args: [
      '--use-angle=swiftshader',
      '--enable-unsafe-swiftshader',
      '--disable-gpu-compositing',
      LUKIS_NANTI,
      '--autoplay-policy=no-user-gesture-required',
    ],
  });
  try {
    const [alamat] = server.resolvedUrls?.local ?? [];
    return await kerja(peramban, alamat, outDir);
  } finally {
    await peramban.close();
    await server.close();
    rmSync(outDir, { recursive: true });
  }
}

/** What a game costs a phone that plays and broadcasts at once, measured on the built page. */
export async function ukurGame(baris: BarisBench): Promise<Ukuran[]> {
  const inti = (baris.inti ?? []).map(ukurInti);
  const halaman = await denganHalamanGame(async (peramban, alamat, folder) =>
    ukurHalaman(await peramban.newPage({ viewport: { width: 360, height: 640 } }), alamat, folder, baris),
  );
  return [...inti, ...halaman].map((satu) => ({ ...satu, nama: `${baris.judul}, ${satu.nama}` }));
}
