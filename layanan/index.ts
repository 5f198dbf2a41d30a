import { mkdirSync } from 'node:fs';
import { createServer, type IncomingMessage, type ServerResponse } from 'node:http';
import type { AddressInfo } from 'node:net';
import { join } from 'node:path';
import { getRequestListener } from '@hono/node-server';
import { Hono } from 'hono';
import { except } from 'hono/combine';
import { compress } from 'hono/compress';
import { cors } from 'hono/cors';
import { etag } from 'hono/etag';
import { type Akun, buatAkun } from './akun';
import { pakaiFolder } from './folder-sendiri';
import { GalatLayanan } from './galat';
import { bukaGudang } from './gudang';
import { jalurAkun, jalurMasuk } from './http/akun';
import { BADAN_MAKS, batasBadan, UNGGAHAN_MAKS } from './http/batas-badan';
import { berkas } from './http/berkas';
import { jalurEfek } from './http/efek';
import { satuPerSatu } from './http/giliran';
import { type Layanan, type LingkupDasar, wajibMasuk } from './http/konteks';
import { jalurMedia, jalurPublik } from './http/media';
import { jalurSesi } from './http/sesi';
import { jalurSetelan } from './http/setelan';
import { jalurSuara } from './http/suara';
import { buangUnggahanPutus } from './http/unggah';
import { buatTiket } from './kunci';
import { buatLayananLive } from './live';
import { uraiEntri } from './live/laporan';
import { asalSendiri, hostSah } from './pengunjung';
import { buatSetelan, TERLALU_BESAR } from './setelan';
import { buatSiaran } from './siaran';
import { jalurSimulator } from './simulator';
import { buatTiruanRoblox } from './simulator/roblox';
import { pasangSoket } from './soket';
import { buatSuaraBawaan } from './suara-bawaan';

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
  /** Names under which the service may be asked for, beside localhost and its addresses. */
  namaHost?: string[];
  /** E-mail addresses of the administrators. */
  admin?: string[];
  /** Tangga's version for accounts without a document of it. */
  versiTangga?: string;
  diam?: boolean;
}

/** Development servers of the two pages, which may run beside this one. */
const ASAL_PENGEMBANGAN = [5206, 5207].flatMap((port) => [`http://localhost:${port}`, `http://127.0.0.1:${port}`]);
const LOKAL = ['127.0.0.1', '::1', 'localhost'];
/** Anybody may post to the sign-in's paths. */
const BADAN_MASUK_MAKS = 4 * 1024;
const UNGGAHAN = ['/v1/media', '/v1/admin/suara-bawaan/:game/berkas'];
/** The game's page and the overlay are made to be shown inside other pages; the control app and the simulator are not. */
const BOLEH_DIBINGKAI = /^\/(?:game\/(?:index\.html)?|overlay)(?:\?|$)/;
const MILIK_LAYANAN = /^\/(?:v1|sim|media|suara-bawaan|overlay)(?:[/?]|$)|^\/(?:\?|$)/;

function tolak(res: ServerResponse, status: number, error: string) {
  res.writeHead(status, { 'content-type': 'application/json' }).end(JSON.stringify({ error }));
}

export async function jalankanLayanan(opsi: OpsiLayanan) {
  const { port, alamat = '127.0.0.1', data, halaman, sumber, asalLain = [] } = opsi;
  const lepasFolder = await pakaiFolder(data);
  const gudang = bukaGudang(data, uraiEntri);
  const folderMedia = join(data, 'media');
  const folderSuaraBawaan = join(data, 'suara-bawaan');
  for (const folder of [folderMedia, folderSuaraBawaan]) {
    mkdirSync(folder, { recursive: true });
    buangUnggahanPutus(folder);
  }
  const siaran = buatSiaran();
  const adalahAdmin = ({ email }: Akun) => (opsi.admin ?? []).some((satu) => satu.toLowerCase() === email);
  const suaraBawaan = buatSuaraBawaan(gudang, siaran, adalahAdmin);
  const setelan = buatSetelan(gudang, opsi.versiTangga);
  const tiruanRoblox = buatTiruanRoblox();
  const layanan: Layanan = {
    gudang,
    siaran,
    setelan,
    akun: buatAkun(gudang, {
      umurAksesDetik: opsi.umurAksesDetik ?? 900,
      kabariKode: (email, kode) => opsi.diam || console.log(`Sign-in code for ${email}: ${kode}`),
    }),
    tiket: buatTiket(gudang),
    live: buatLayananLive(gudang, data, siaran, setelan, suaraBawaan, tiruanRoblox.bukaDunia),
    folderMedia,
    suaraBawaan,
    folderSuaraBawaan,
    folderGame: halaman ? join(halaman, 'game') : join(import.meta.dirname, '../sv-game/public'),
    adalahAdmin,
  };

  const asalBoleh = [...ASAL_PENGEMBANGAN, ...asalLain];
  /** Pages of other sites must neither sign in nor open our sockets. */
  const asalSah = (req: IncomingMessage) => asalSendiri(req) || asalBoleh.includes(req.headers.origin ?? '');
  const namaHost = (opsi.namaHost ?? []).map((nama) => nama.toLowerCase());
  const aplikasi = new Hono<LingkupDasar>();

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
  aplikasi.use('/v1/auth/*', async (c, lanjut) => {
    if (!asalSah(c.env.incoming)) throw new GalatLayanan('asal_ditolak');
    await lanjut();
  });
  aplikasi.use('/v1/auth/*', batasBadan(BADAN_MASUK_MAKS));
  aplikasi.route('/v1/auth', jalurMasuk(layanan));
  aplikasi.route('/v1/publik', jalurPublik());

  aplikasi.use('/v1/*', wajibMasuk(layanan.akun));
  for (const jalur of UNGGAHAN) aplikasi.use(jalur, batasBadan(UNGGAHAN_MAKS, 'media_terlalu_besar'));
  aplikasi.use('/v1/*', except(UNGGAHAN, batasBadan(BADAN_MAKS, 'dokumen_terlalu_besar', TERLALU_BESAR)));
  for (const jalur of [jalurAkun, jalurSesi, jalurEfek, jalurSetelan, jalurMedia, jalurSuara]) {
    aplikasi.route('/v1', jalur(layanan));
  }
  aplikasi.route('/sim', jalurSimulator(layanan, tiruanRoblox));

  // A game's window loads anew at the start of a live, and viewers wait for it.
  aplikasi.use('*', etag());
  // Sounds are fetched and decoded by pages of other origins.
  aplikasi.use('/media/*', cors(), berkas(folderMedia, '/media'));
  aplikasi.use('/suara-bawaan/*', cors(), berkas(folderSuaraBawaan, '/suara-bawaan'));
  aplikasi.get('/overlay', (c) => c.html('<!doctype html><html lang="id"><title>Overlay Sorvani</title></html>'));
  aplikasi.get('/', (c) => c.redirect('/hp.html'));
  if (halaman) {
    aplikasi.use('/game/*', cors(), berkas(join(halaman, 'game'), '/game'));
    aplikasi.use('/app/*', berkas(join(halaman, 'ui'), '/app'));
    aplikasi.use('*', berkas(join(halaman, 'ui'), ''));
  }

  const dengar = getRequestListener(aplikasi.fetch);
  const layani = satuPerSatu(async (req, res) => {
    const jalur = req.url ?? '';
    if (!hostSah(req, namaHost)) return tolak(res, 403, 'host_ditolak');
    // A whole address in place of the path would bring a host of its own.
    if (!jalur.startsWith('/')) return tolak(res, 400, 'jalur_tidak_ada');
    if (!BOLEH_DIBINGKAI.test(jalur)) res.setHeader('content-security-policy', "frame-ancestors 'self'");
    try {
      await (sumber && !MILIK_LAYANAN.test(jalur) ? sumber : dengar)(req, res);
    } catch (galat) {
      console.error(galat);
      if (res.headersSent) res.destroy();
      else tolak(res, 500, 'kesalahan_server');
    }
  });
  const server = createServer(layani);
  // With the usual five seconds, a busy machine closes an idle connection just as its client sends on it.
  server.keepAliveTimeout = 60_000;
  const soket = pasangSoket(server, layanan, (req) => hostSah(req, namaHost) && asalSah(req));

  await new Promise<void>((siap, gagal) => {
    server.once('error', gagal);
    server.listen(port, alamat, siap);
  });
  // Such as a connection that could not be accepted: the lives go on.
  server.on('error', console.error);
  const nama = LOKAL.includes(alamat) ? 'localhost' : alamat;
  return {
    server,
    layanan,
    asal: `http://${nama}:${(server.address() as AddressInfo).port}`,
    async tutup() {
      soket.tutup();
      server.closeAllConnections();
      await new Promise((selesai) => server.close(selesai));
      await layanan.live.tutup();
      gudang.tutup();
      await lepasFolder();
    },
  };
}
