/*
 * Runs the project's commands: the first argument picks an entry of `PERINTAH`, `mulai` if there
 * is none, and the rest is passed on to it. The two commands that serve first check that the port
 * is free, then make the assets, and outside dev mode build the pages too, before the service
 * starts. The others check, test, measure or make media, partly through programs in `node_modules`
 * run by `jalankan`. A thrown error ends the process with 1, an unknown command with 2.
 */
import { spawnSync } from 'node:child_process';
import { createHash } from 'node:crypto';
import { existsSync, mkdirSync, readdirSync, readFileSync, rmSync, statSync, writeFileSync } from 'node:fs';
import { createServer } from 'node:http';
import { networkInterfaces } from 'node:os';
import { join } from 'node:path';
import { jalankanLayanan } from '../layanan';
import { buatAset } from './aset/buat';
import { siapkanChromium } from './chromium';
import { AKAR, AWALAN_ENV, HALAMAN, type NamaHalaman, setelanVite } from './vite';

const PORT = Number(process.env.SORVANI_PORT ?? 5206);
const DATA = process.env.SORVANI_DATA ?? join(AKAR, 'data');
/**
 * Loopback unless set, so other devices reach the service only when asked for.
 */
const ALAMAT = process.env.SORVANI_ALAMAT ?? '127.0.0.1';
/**
 * Commas and spaces both separate names, and the filter makes an unset variable an empty list
 * instead of one empty name.
 */
const NAMA_HOST = (process.env.SORVANI_NAMA_HOST ?? '').split(/[\s,]+/).filter(Boolean);
const HASIL = join(AKAR, 'dist');

/** A mark that changes with any source file of the pages; reading the contents would make every start slower. */
function tandaSumber() {
  const tanda = createHash('sha256');
  for (const folder of ['sv-game', 'sv-ui']) {
    for (const isi of readdirSync(join(AKAR, folder), { recursive: true, withFileTypes: true })) {
      // Tests are no part of the pages, so changing one causes no new build.
      if (!isi.isFile() || isi.name.includes('.test.')) continue;
      const berkas = join(isi.parentPath, isi.name);
      const { mtimeMs, size } = statSync(berkas);
      tanda.update(`${berkas}|${mtimeMs}|${size}\n`);
    }
  }
  // These few files shape the build itself and are read in full, as is the lock file, which stands
  // for the installed packages.
  for (const berkas of ['vite.ts', 'data-halaman.ts', 'potongan-game.ts', 'halaman-rusak.js'])
    tanda.update(readFileSync(join(AKAR, 'alat', berkas)));
  tanda.update(readFileSync(join(AKAR, 'package-lock.json')));
  for (const [nama, nilai] of Object.entries(process.env))
    if (AWALAN_ENV.some((awalan) => nama.startsWith(awalan))) tanda.update(`${nama}=${nilai}`);
  return tanda.digest('hex');
}

/** Builds both pages, unless the last build is of the same sources. */
export async function bangun() {
  const berkas = join(HASIL, 'tanda');
  const tanda = tandaSumber();
  if (existsSync(berkas) && readFileSync(berkas, 'utf8') === tanda) return;
  console.log('Building the pages …');
  // A build that is broken off leaves pages of no sources at all.
  rmSync(berkas, { force: true });
  const { build } = await import('vite');
  for (const nama of Object.keys(HALAMAN) as NamaHalaman[]) await build(setelanVite(nama));
  mkdirSync(HASIL, { recursive: true });
  // Written last, so a build that throws leaves no mark and the next start builds again. The mark
  // was taken before building, so a source changed meanwhile also counts as new.
  writeFileSync(berkas, tanda);
}

/** What another device in the network opens, when the service listens to all of them. */
function alamatJaringan() {
  const semua = Object.values(networkInterfaces()).flatMap((satu) => satu ?? []);
  return semua.find(({ family, internal }) => family === 'IPv4' && !internal)?.address ?? 'localhost';
}

async function layani(dev: boolean) {
  await buatAset();
  if (!dev) await bangun();
  // Filled in only after the service is up, because Vite's dev handler needs the service's server.
  // The callback below reads the variable at each request and does nothing until then.
  let sumber: Parameters<typeof jalankanLayanan>[0]['sumber'];
  const layanan = await jalankanLayanan({
    port: PORT,
    alamat: ALAMAT,
    namaHost: NAMA_HOST,
    admin: (process.env.SORVANI_ADMIN ?? '').split(/[\s,]+/).filter(Boolean),
    versiTangga: process.env.SORVANI_TANGGA,
    data: DATA,
    halaman: dev ? undefined : HASIL,
    sumber: dev ? (req, res) => sumber?.(req, res) : undefined,
  });
  if (dev) {
    const { pasangViteDev } = await import('./vite-dev');
    const { denganSimpan } = await import('./media/simpan');
    sumber = denganSimpan((await pasangViteDev(layanan.server, false, NAMA_HOST)).layani);
  }
  // Listening on all interfaces gives an address nobody can open, so it is replaced, once for
  // other devices and once for this one. Any other address is printed unchanged.
  const asal = layanan.asal.replace('//0.0.0.0:', `//${alamatJaringan()}:`);
  const disini = layanan.asal.replace('//0.0.0.0:', '//localhost:');
  console.log(`\nSorvani runs at ${asal}\nViewers for tests: ${disini}/sim\n`);
  // The service guards its own handlers. What still gets through, from a library say, must not end a live either.
  process.on('uncaughtException', (galat) => console.error(galat));
  for (const tanda of ['SIGINT', 'SIGTERM'] as const) {
    process.once(tanda, async () => {
      // An open page may keep its connection for live reload.
      setTimeout(() => process.exit(0), 2000).unref();
      // The timer above ends the process after two seconds if closing hangs, and being
      // unreferenced it does not keep the process alive itself.
      await layanan.tutup();
      process.exit(0);
    });
  }
}

function jalankan(nama: string, argumen: string[], env: NodeJS.ProcessEnv = process.env) {
  const program = join(AKAR, 'node_modules', '.bin', process.platform === 'win32' ? `${nama}.cmd` : nama);
  const { status } = spawnSync(program, argumen, {
    cwd: AKAR,
    stdio: 'inherit',
    env,
    shell: process.platform === 'win32',
  });
  // A failing program ends the whole run here, so the steps after a call only happen on success.
  // The status is null when the program could not start or was killed, which counts as 1.
  if (status !== 0) process.exit(status ?? 1);
}

const PERINTAH: Record<string, (sisa: string[]) => Promise<void>> = {
  mulai: () => layani(false),
  dev: () => layani(true),
  // Without arguments the full round: lint, types, a build, and then the tests with the built
  // pages. With arguments only the matching tests run, and `SORVANI_HALAMAN` is not set for them.
  async uji(sisa) {
    await buatAset({ tanpaGit: true });
    const env = { ...process.env, CHROMIUM: siapkanChromium() };
    if (sisa.length === 0) {
      jalankan('biome', ['ci', '.']);
      jalankan('tsc', ['--noEmit']);
      await bangun();
      Object.assign(env, { SORVANI_HALAMAN: HASIL });
    }
    jalankan('vitest', ['run', ...sisa], env);
  },
  async aset(sisa) {
    const pilihan = sisa.filter((kata) => kata !== '--paksa');
    const { dibuat, dihapus } = await buatAset({ pilihan, paksa: sisa.includes('--paksa') });
    console.log(`Assets: ${dibuat.length} made, ${dihapus.length} removed`);
  },
  async kontak([game, ...saring]) {
    if (!game) throw new Error('Name a game: npm run kontak kualibelanga');
    const { tulisKontak } = await import('./gambar/atlas/kontak');
    for (const berkas of await tulisKontak(game, saring)) console.log(berkas);
  },
  async spektrum([game, ...kata]) {
    if (!game) throw new Error('Name a game: npm run spektrum tangga');
    const { tulisSpektrum } = await import('./suara/lembar');
    for (const berkas of await tulisSpektrum(game, kata)) console.log(berkas);
  },
  async media(sisa) {
    const { buatMedia } = await import('./media');
    await buatMedia(sisa);
  },
  async format() {
    jalankan('biome', ['check', '--write', '.']);
  },
  async periksa() {
    jalankan('biome', ['check', '.']);
    jalankan('tsc', ['--noEmit']);
  },
  async bench(sisa) {
    await buatAset();
    await bangun();
    // Set in this process, not in a copy as for the tests, because the measuring runs here and not
    // in a child.
    process.env.CHROMIUM = siapkanChromium();
    const { ukurSemua } = await import('../bench');
    await ukurSemua(sisa);
  },
};

/** True when something else listens there already. */
const terpakai = () =>
  new Promise<boolean>((jawab) => {
    // Listens for a moment to find out, and answers only after closing, so that the port is free
    // again for the service. Other errors count as not in use and are left to show when the
    // service starts.
    const coba = createServer();
    coba.once('error', (galat: NodeJS.ErrnoException) => jawab(galat.code === 'EADDRINUSE'));
    coba.listen(PORT, ALAMAT, () => coba.close(() => jawab(false)));
  });

const [nama = 'mulai', ...sisa] = process.argv.slice(2);
/**
 * Own keys only: a word such as `toString` would otherwise find an inherited function.
 */
const perintah = Object.hasOwn(PERINTAH, nama) ? PERINTAH[nama] : undefined;
if (!perintah) {
  console.error(`Unknown command "${nama}".`);
  process.exit(2);
}
if ((nama === 'mulai' || nama === 'dev') && (await terpakai())) {
  console.error(
    `\nPort ${PORT} is already in use. Stop the program that uses it, or choose another port:\n` +
      `  SORVANI_PORT=${PORT + 100} npm ${nama === 'dev' ? 'run dev' : 'start'}\n`,
  );
  process.exit(1);
}
try {
  await perintah(sisa);
} catch (galat) {
  // Normally just the message; with `DEBUG` set the whole error with its stack.
  console.error(galat instanceof Error && !process.env.DEBUG ? `\n${galat.message}\n` : galat);
  process.exit(1);
}
