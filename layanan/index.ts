import { mkdirSync } from 'node:fs';
import { createServer, type IncomingMessage, type ServerResponse } from 'node:http';
import type { AddressInfo } from 'node:net';
import { join } from 'node:path';
import { getRequestListener } from '@hono/node-server';
import { serveStatic } from '@hono/node-server/serve-static';
import { type Context, Hono } from 'hono';
import { bodyLimit } from 'hono/body-limit';
import { compress } from 'hono/compress';
import { cors } from 'hono/cors';
import { buatAkun } from './akun';
import { GalatLayanan } from './galat';
import { bukaGudang } from './gudang';
import { jalurAkun, jalurMasuk } from './http/akun';
import type { Layanan } from './http/konteks';
import { jalurMedia, jalurPublik } from './http/media';
import { jalurSesi } from './http/sesi';
import { jalurSetelan } from './http/setelan';
import { buatTiket } from './kunci';
import { buatLayananLive } from './live';
import { buatSetelan } from './setelan';
import { buatSiaran } from './siaran';
import { jalurSimulator } from './simulator';
import { pasangSoket } from './soket';

export interface OpsiLayanan {
  port: number;
  /** Network address to listen on; only this computer by default. */
  alamat?: string;
  /** Folder of everything that is kept. */
  data: string;
  /** Folder of the built pages. */
  halaman?: string;
  /** Answers page requests in place of the built pages (development, tests). */
  sumber?: (req: IncomingMessage, res: ServerResponse) => void;
  umurAksesDetik?: number;
  /** Further origins whose pages may use the service. */
  asalLain?: string[];
  diam?: boolean;
}

/** Development servers of the two pages, which may run beside this one. */
const ASAL_PENGEMBANGAN = [5206, 5207].flatMap((port) => [`http://localhost:${port}`, `http://127.0.0.1:${port}`]);
const LOKAL = ['127.0.0.1', '::1', 'localhost'];
const BADAN_MAKS = 16 * 1024 * 1024;

export async function jalankanLayanan(opsi: OpsiLayanan) {
  const { port, alamat = '127.0.0.1', data, halaman, sumber, asalLain = [] } = opsi;
  const gudang = bukaGudang(data);
  const folderMedia = join(data, 'media');
  mkdirSync(folderMedia, { recursive: true });
  const siaran = buatSiaran();
  const setelan = buatSetelan(gudang);
  const layanan: Layanan = {
    gudang,
    siaran,
    setelan,
    akun: buatAkun(gudang, {
      umurAksesDetik: opsi.umurAksesDetik ?? 900,
      kabariKode: (email, kode) => opsi.diam || console.log(`Sign-in code for ${email}: ${kode}`),
    }),
    tiket: buatTiket(gudang),
    live: buatLayananLive(gudang, data, siaran, setelan),
    folderMedia,
    terbuka: !LOKAL.includes(alamat),
  };

  const asalBoleh = [...ASAL_PENGEMBANGAN, ...asalLain];
  const aplikasi = new Hono();

  aplikasi.onError((galat, c) => {
    if (galat instanceof GalatLayanan) return c.json({ error: galat.kode, ...galat.lain }, galat.status);
    console.error(galat);
    return c.json({ error: 'kesalahan_server' }, 500);
  });
  aplikasi.notFound((c) => c.json({ error: 'jalur_tidak_ada' }, 404));
  const lintasAsal = cors({
    origin: (asal) => (asalBoleh.includes(asal) ? asal : undefined),
    allowMethods: ['GET', 'POST', 'PUT', 'DELETE'],
    allowHeaders: ['authorization', 'content-type', 'x-sv-perangkat'],
  });
  aplikasi.use('*', compress());
  aplikasi.use('/v1/*', lintasAsal);
  aplikasi.use('*', async (c, lanjut) => {
    await lanjut();
    c.header('x-content-type-options', 'nosniff');
  });
  /** Hears the upload out first: who is cut off while still sending never reads the answer. */
  const terlaluBesar =
    (kode: string) =>
    async ({ req }: Context) => {
      const { body } = req.raw;
      if (!body?.locked) await body?.pipeTo(new WritableStream());
      throw new GalatLayanan(kode);
    };
  aplikasi.use('/v1/media', bodyLimit({ maxSize: BADAN_MAKS, onError: terlaluBesar('media_terlalu_besar') }));
  aplikasi.use('*', bodyLimit({ maxSize: BADAN_MAKS, onError: terlaluBesar('terlalu_besar') }));

  aplikasi.route('/v1/auth', jalurMasuk(layanan));
  aplikasi.route('/v1/publik', jalurPublik());
  for (const jalur of [jalurAkun, jalurSesi, jalurSetelan, jalurMedia]) aplikasi.route('/v1', jalur(layanan));
  aplikasi.route('/sim', jalurSimulator(layanan));

  // Sounds are fetched and decoded by pages of other origins.
  const berkas = (folder: string, awalan: string) =>
    serveStatic({ root: folder, rewriteRequestPath: (jalur) => jalur.slice(awalan.length) });
  aplikasi.use('/media/*', cors(), berkas(folderMedia, '/media'));
  aplikasi.get('/overlay', (c) => c.html('<!doctype html><html lang="id"><title>Overlay Sorvani</title></html>'));
  aplikasi.get('/', (c) => c.redirect('/hp.html'));
  if (halaman) {
    aplikasi.use('/game/*', cors(), berkas(join(halaman, 'game'), '/game'));
    aplikasi.use('/app/*', berkas(join(halaman, 'ui'), '/app'));
    aplikasi.use('*', berkas(join(halaman, 'ui'), ''));
  }

  const dengar = getRequestListener(aplikasi.fetch);
  const milikLayanan = /^\/(?:v1|sim|media|overlay)(?:[/?]|$)|^\/(?:\?|$)/;
  const server = createServer((req, res) => {
    if (sumber && !milikLayanan.test(req.url ?? '')) sumber(req, res);
    else dengar(req, res);
  });

  /** Pages of other sites must not open our sockets; programs without an origin may. */
  function asalSah({ headers: { origin, host } }: IncomingMessage) {
    return !origin || asalBoleh.includes(origin) || origin.replace(/^https?:\/\//, '') === host;
  }
  const soket = pasangSoket(server, layanan, asalSah);

  await new Promise<void>((siap, gagal) => {
    server.once('error', gagal);
    server.listen(port, alamat, siap);
  });
  const nama = LOKAL.includes(alamat) ? 'localhost' : alamat;
  return {
    server,
    layanan,
    asal: `http://${nama}:${(server.address() as AddressInfo).port}`,
    async tutup() {
      soket.tutup();
      server.closeAllConnections();
      await new Promise((selesai) => server.close(selesai));
      layanan.live.tutup();
      gudang.tutup();
    },
  };
}
