import { once } from 'node:events';
import { closeSync, openSync, readdirSync, statSync, writeFileSync } from 'node:fs';
import { type IncomingMessage, request } from 'node:http';
import { connect, type Socket } from 'node:net';
import { join } from 'node:path';
import { text } from 'node:stream/consumers';
import { afterEach, describe, expect, it, onTestFinished, vi } from 'vitest';
import { WebSocket } from 'ws';
import { AKAR } from '../alat/vite';
import { pasangViteDev, type ViteDev } from '../alat/vite-dev';
import type { Rekam } from '../sv-game/shared/bersih/saring';
import { buatKlien } from '../uji/klien';
import { layananSementara } from '../uji/layanan-sementara';
import type { OpsiLayanan } from '.';

const ASING = '192.0.2.7';
const SITUS_LAIN = { origin: 'https://evil.example' };
const NAMA_PINJAMAN = { host: 'evil.example', origin: 'http://evil.example' };
const BERSARANG = `${'['.repeat(20_000)}${']'.repeat(20_000)}`;
const MULAI = '/v1/auth/email/start';
const EMAIL = { email: 'pemilik@contoh.id' };

interface Permintaan {
  metode?: string;
  isi?: Rekam | string;
  header?: Record<string, string>;
  /** The address that the service sees it come from. */
  dari?: string;
  /** With the streamer's sign-in. */
  masuk?: boolean;
}

/** A service in mid-live, and a stranger's ways to it. Everything stays on loopback. */
async function bukaSasaran(opsi: Partial<OpsiLayanan> = {}) {
  const sasaran = await layananSementara({ namaHost: ['Studio.lan'], ...opsi });
  const port = Number(new URL(sasaran.asal).port);
  const klien = await buatKlien(sasaran.asal);
  const { sesi, tiket } = await klien.mulaiLive();
  const [game, kontrol] = [klien.game(tiket), klien.kontrol()];
  await Promise.all([game.tunggu((p) => p.t === 'tn_set'), kontrol.tunggu((p) => p.t === 'hello')]);

  /** fetch() would mend the path and the headers. */
  async function minta(path: string, { isi, metode = isi ? 'POST' : 'GET', header, dari }: Permintaan = {}) {
    const samarkan = (soket: Socket) => Object.defineProperty(soket, 'remoteAddress', { value: dari });
    if (dari) sasaran.server.prependOnceListener('connection', samarkan);
    const req = request({ host: '127.0.0.1', port, path, method: metode, headers: header, agent: false });
    req.end(typeof isi === 'object' ? JSON.stringify(isi) : isi);
    const [jawab] = (await once(req, 'response')) as [IncomingMessage];
    const teks = await text(jawab);
    const json: Rekam = teks.startsWith('{') ? JSON.parse(teks) : {};
    return { status: jawab.statusCode, header: jawab.headers, teks, json };
  }

  /** A connection after an upgrade, and the status that it was answered with. */
  async function bukaUpgrade(path: string, header: Record<string, string> = {}) {
    const semua = {
      host: `localhost:${port}`,
      connection: 'Upgrade',
      upgrade: 'websocket',
      'sec-websocket-version': '13',
      'sec-websocket-key': 'AAAAAAAAAAAAAAAAAAAAAA==',
      ...header,
    };
    const baris = Object.entries(semua).map(([nama, nilai]) => `${nama}: ${nilai}\r\n`);
    const soket = connect({ port, host: '127.0.0.1', allowHalfOpen: true }).on('error', () => {});
    soket.write(`GET ${path} HTTP/1.1\r\n${baris.join('')}\r\n`);
    const [jawab] = await once(soket, 'data');
    return { soket, status: Number(String(jawab).split(' ')[1]) };
  }

  /** The status that an upgrade is answered with; then the connection is reset. */
  async function upgrade(...isi: Parameters<typeof bukaUpgrade>) {
    const { soket, status } = await bukaUpgrade(...isi);
    soket.resetAndDestroy();
    return status;
  }

  /** A gift still takes its whole road, over the connections that were open before. */
  async function masihLive() {
    const user = { id: 'saksi', name: 'Saksi' };
    await klien.acara({ t: 'gift', gift: 'Rose', repeat: 1, end: true, user });
    await Promise.all([game.tunggu((p) => p.by === user.name), kontrol.tunggu((p) => p.t === 'feed')]);
  }

  const bearer = { authorization: `Bearer ${klien.masuk.access}` };
  return { ...sasaran, port, klien, sesi, tiket, game, kontrol, bearer, minta, bukaUpgrade, upgrade, masihLive };
}

afterEach(() => {
  vi.useRealTimers();
  vi.restoreAllMocks();
});

it.each<[string, string, Permintaan, number, string]>([
  ['a rebound name', MULAI, { isi: EMAIL, header: NAMA_PINJAMAN }, 403, 'host_ditolak'],
  [
    'a name that only begins like ours',
    '/hp.html',
    { header: { host: 'localhost.evil.example' } },
    403,
    'host_ditolak',
  ],
  ['a host in place of the path', `http://evil.example${MULAI}`, { isi: EMAIL }, 400, 'jalur_tidak_ada'],
  ['a sign-in from another site', MULAI, { isi: EMAIL, header: SITUS_LAIN }, 403, 'asal_ditolak'],
  ['an address that is too long', MULAI, { isi: { email: `a@b.${'c'.repeat(251)}` } }, 400, 'email_tidak_valid'],
  ['an address that steers the terminal', MULAI, { isi: { email: '\u001b[2J@b.id' } }, 400, 'email_tidak_valid'],
  ['a big sign-in', MULAI, { isi: { ...EMAIL, isi: 'x'.repeat(5000) } }, 413, 'terlalu_besar'],
  [
    'one of untold length',
    MULAI,
    { isi: 'x'.repeat(5000), header: { 'transfer-encoding': 'chunked' } },
    413,
    'terlalu_besar',
  ],
  ['a look at the lives from the network', '/sim/keadaan', { dari: ASING }, 403, 'hanya_komputer_ini'],
  ['a gift from the network', '/sim/event', { isi: { e: {} }, dari: ASING }, 403, 'hanya_komputer_ini'],
  ['the simulator through a proxy', '/sim', { header: { host: 'studio.lan' } }, 403, 'hanya_komputer_ini'],
  [
    'an overlong document',
    '/v1/docs/suara',
    { metode: 'PUT', isi: { version: 0, data: 'x'.repeat(1_100_000) }, masuk: true },
    413,
    'dokumen_terlalu_besar',
  ],
  [
    'one that is no document, before it is read',
    '/v1/games/tanjakan/settings',
    { metode: 'PUT', isi: '{'.repeat(1_100_000), masuk: true },
    413,
    'dokumen_terlalu_besar',
  ],
  ['a flood in one post', '/sim/event', { isi: { events: Array(501).fill({}) } }, 413, 'terlalu_besar'],
])('refuses %s', async (_, jalur, permintaan, status, error) => {
  const { minta, masihLive, bearer } = await bukaSasaran();
  const header = { ...permintaan.header, ...(permintaan.masuk && bearer) };
  expect(await minta(jalur, { ...permintaan, header })).toMatchObject({ status, json: { error } });
  await masihLive();
});

it.each<[string, Record<string, string>, number]>([
  ['//', {}, 404],
  ['http://[', {}, 404],
  ['/__muat-ulang', {}, 404],
  ['/__muat-ulang-ui', {}, 404],
  ['/v1/ws', SITUS_LAIN, 403],
  ['/v1/ws', NAMA_PINJAMAN, 403],
  ['/v1/ws', { 'sec-websocket-key': 'rusak' }, 400],
  ['/v1/game/ws?t=%&wseq=%ff', {}, 101],
  ['/v1/ws', { host: 'studio.lan:80', origin: 'http://studio.lan:80' }, 101],
])('outlasts an upgrade to %s with %o, and its reset', async (jalur, header, status) => {
  const { upgrade, masihLive } = await bukaSasaran();
  expect(await upgrade(jalur, header)).toBe(status);
  await masihLive();
});

it.each([
  ['who has not signed in', () => '/v1/ws'],
  ['whose ticket is dead', () => '/v1/game/ws?t=palsu'],
  [
    'with an overlay’s address',
    (overlay: string) => `/v1/game/ws?game=tanjakan&t=${new URL(overlay).searchParams.get('t')}`,
  ],
])('keeps little of a message without end of somebody %s', async (_, jalur) => {
  const { klien, bukaUpgrade, masihLive } = await bukaSasaran();
  const { soket } = await bukaUpgrade(jalur((await klien.panggil('GET', '/v1/me')).isi.overlayUrl));
  const putus = vi.fn();
  soket.on('end', () => soket.destroy()).on('close', putus);
  // The start of a masked text of three million bytes.
  soket.write(Buffer.from([0x81, 0xff, 0, 0, 0, 0, 0, 0x2d, 0xc6, 0xc0, 0, 0, 0, 0]));
  soket.write(Buffer.alloc(100_000, 'x'));
  await expect.poll(() => putus.mock.calls.length).toBe(1);
  await masihLive();
});

it('asks for the sign-in before it takes a body, which may have no end', async () => {
  const { port } = await bukaSasaran();
  for (const jalur of ['/v1/media', '/v1/docs/suara', '/v1/entah']) {
    const soket = connect(port, '127.0.0.1').on('error', () => {});
    soket.write(`POST ${jalur} HTTP/1.1\r\nhost: localhost\r\ntransfer-encoding: chunked\r\n\r\n1\r\nx\r\n`);
    expect(String(await once(soket, 'data'))).toContain('401');
    soket.destroy();
  }
});

describe('requests that come before the last answer is out', () => {
  async function bukaBerkas() {
    const sasaran = await bukaSasaran();
    const berkas = join(sasaran.data, 'media', 'a.mp3');
    writeFileSync(berkas, Buffer.alloc(1_000_000));
    const minta = (header = '') => `GET /media/a.mp3 HTTP/1.1\r\nhost: localhost\r\n${header}\r\n`;
    return { ...sasaran, berkas, minta, buka: () => connect(sasaran.port, '127.0.0.1').on('error', () => {}) };
  }

  it('are answered in their order', async () => {
    const { minta, buka } = await bukaBerkas();
    const bita = Array.from({ length: 20 }, (_, i) => `${i + 1}-${i + 1}`);
    const soket = buka();
    soket.write(bita.map((satu) => minta(`range: bytes=${satu}\r\n`)).join('') + minta('connection: close\r\n'));
    const jawab = await text(soket);
    expect(jawab.match(/(?<=content-range: bytes )[\d-]+/g)).toEqual(bita);
    expect(jawab.length).toBeGreaterThan(1_000_000);
  });

  it('leave no file open when their sender goes without reading', async () => {
    const { asal, server, berkas, minta, buka, masihLive } = await bukaBerkas();
    /** The highest of some new ones, which fill the gaps that closed connections leave: it rises with what stays open. */
    function nomorBerkas() {
      const nomor = Array.from({ length: 20 }, () => openSync(berkas, 'r'));
      for (const satu of nomor) closeSync(satu);
      return Math.max(...nomor);
    }
    const awal = nomorBerkas();
    const datang = vi.fn();
    server.on('request', datang);
    for (const banyak of [30, 300]) {
      datang.mockClear();
      const soket = Array.from({ length: 5 }, () => buka().pause());
      for (const satu of soket) satu.write(minta().repeat(banyak));
      await expect.poll(() => datang.mock.calls.length, { timeout: 10_000 }).toBeGreaterThanOrEqual(5 * 30);
      for (const satu of soket) satu.destroy();
      // Files are opened one after another: then those before this one are, too.
      await (await fetch(`${asal}/media/a.mp3`)).arrayBuffer();
      await expect.poll(nomorBerkas, { timeout: 10_000 }).toBeLessThan(awal + 10);
    }
    await masihLive();
  });
});

it('lets an overlay’s address only look', async () => {
  const { klien, sesi, masihLive } = await bukaSasaran();
  const { overlayUrl } = (await klien.panggil('GET', '/v1/me')).isi;
  const overlay = klien.game(new URL(overlayUrl).searchParams.get('t')!);
  await overlay.tunggu(({ t }) => t === 'tn_set');
  overlay.kirim({ t: 'tn_hasil', hasil: 'menang', ronde: 1, win: 1 });
  await masihLive();
  await klien.panggil('POST', `/v1/sessions/${sesi}/end`);
  expect((await klien.panggil('GET', `/v1/sessions/${sesi}`)).isi.session.summary.rounds).toBe(0);
});

it('shows no forbidden word as a viewer’s name, and tells the streamer the real one', async () => {
  const { klien, game, kontrol } = await bukaSasaran();
  await klien.panggil('PUT', '/v1/docs/kontrol', { version: 0, data: { moderasi: { words: ['belatung'] } } });
  const user = { id: 'x', handle: 'x1', name: 'Si Belatung' };
  await klien.acara({ t: 'chat', text: 'maju', user }, { t: 'gift', gift: 'Rose', repeat: 1, end: true, user });
  expect(await game.tunggu(({ t }) => t === 'tn_aksi')).toMatchObject({ by: 'Si B*******' });
  expect(JSON.stringify(game.pesan)).not.toContain('Belatung');
  const { e } = await kontrol.tunggu(({ t }) => t === 'ev');
  expect(e).toMatchObject({ user: { name: 'Si B*******', asli: { handle: 'x1', name: user.name } } });
});

it.each([
  ['game', 60],
  ['hud', 15],
] as const)('cuts off a page of role %s that reads nothing of %i MB, and only that', async (peran, mega) => {
  const { port, tiket, layanan, masihLive } = await bukaSasaran();
  const ws = new WebSocket(`ws://localhost:${port}/v1/game/ws?t=${tiket}&peran=${peran}`);
  await once(ws, 'open');
  ws.pause();
  const [jendela] = layanan.siaran.jendela(layanan.live.semua()[0].akun, undefined, peran).slice(-1);
  for (let i = 0; i < mega; i++) jendela.kirimTeks('x'.repeat(1_000_000));
  await expect.poll(() => layanan.siaran.semua()).not.toContain(jendela);
  await masihLive();
});

it('takes no more uploads than it has room for, however many come at once', async () => {
  const { asal, klien, bearer, data } = await bukaSasaran();
  const unggah = () =>
    fetch(`${asal}/v1/media?nama=a&mime=audio/mpeg&dur=1`, { method: 'POST', body: 'x', headers: bearer });
  await Promise.all(Array.from({ length: 350 }, unggah));
  expect((await klien.panggil('GET', '/v1/media')).isi.media).toHaveLength(300);
  expect(readdirSync(join(data, 'media'))).toHaveLength(300);
});

it('loses no gift to a desktop page that has stopped reading them', async () => {
  const { asal, klien, sesi, game } = await bukaSasaran();
  const bacaan = await fetch(`${asal}/sim/pembaca/${sesi}`);
  await klien.acara({ t: 'gift', gift: 'Rose', repeat: 1, end: true, user: { id: 'a', name: 'Ayu' } });
  await game.tunggu(({ by }) => by === 'Ayu');
  await bacaan.body?.cancel();
});

it('counts a gift once that a reader hands over again, however much has come in between', async () => {
  const { klien, layanan } = await bukaSasaran();
  const user = { id: 'a', name: 'Ayu' };
  const mawar = { t: 'gift', msgId: 'mawar', gift: 'Rose', repeat: 1, end: true, user };
  // Reports of a streak that doesn't grow are the fastest to handle.
  const ramai = Array.from({ length: 30_000 }, (_, i) => ({ ...mawar, msgId: `${i}`, end: false, streak: true }));
  layanan.live.masuk(layanan.live.semua()[0].akun, [mawar, ...ramai, mawar]);
  expect((await klien.panggil('GET', '/v1/me')).isi.session.stats.gifts).toBe(2);
});

describe('what cannot be kept', () => {
  it('is refused as a document, which stays as it was', async () => {
    const { minta, bearer, layanan } = await bukaSasaran();
    const isi = `{"version":0,"data":${BERSARANG}}`;
    const jawab = await minta('/v1/docs/suara', { metode: 'PUT', isi, header: bearer });
    expect(jawab).toMatchObject({ status: 400, json: { error: 'json_rusak' } });
    expect((await minta('/v1/docs/suara', { header: bearer })).json).toEqual({ data: {}, version: 0 });
    expect(() => layanan.gudang.simpan('rusak', JSON.parse(BERSARANG))).toThrow();
    expect(layanan.gudang.ambil('rusak')).toBeUndefined();
  });

  it('is refused or cut on the game socket', async () => {
    const { port, tiket, klien, sesi, masihLive } = await bukaSasaran();
    const ws = new WebSocket(`ws://localhost:${port}/v1/game/ws?t=${tiket}`);
    const jawaban: string[] = [];
    ws.on('message', (data) => jawaban.push(JSON.parse(String(data)).t));
    await once(ws, 'open');
    for (const t of ['tn_status', 'tn_hasil', 'tn_hud']) ws.send(`{"t":"${t}","mvp":${BERSARANG}}`);
    const panjang = 'x'.repeat(100_000);
    ws.send(JSON.stringify({ t: 'tn_status', fase: 'main', tema: panjang, dalam: { panjang } }));
    ws.send(JSON.stringify({ t: 'tn_hasil', hasil: 'menang', mvp: { maju: { nama: 'Sari', panjang }, panjang } }));
    const jawab = () => jawaban.filter((t) => ['error', 'tn_podium'].includes(t));
    await expect.poll(jawab).toEqual(['error', 'error', 'error', 'tn_podium']);

    const { session } = (await klien.panggil('GET', '/v1/me')).isi;
    await masihLive();
    await klien.panggil('POST', `/v1/sessions/${sesi}/end`);
    const { summary } = (await klien.panggil('GET', `/v1/sessions/${sesi}`)).isi.session;
    expect([session.game.fase, summary.game.mvp]).toMatchObject(['main', [{ maju: { nama: 'Sari' } }]]);
    expect(JSON.stringify([session, summary]).length).toBeLessThan(3000);
  });
});

it('goes on after an error in a socket’s handler, in a timer and in the pages’ server', async () => {
  const catat = vi.spyOn(console, 'error').mockImplementation(() => {});
  const gagal = (di: string) => () => {
    throw new Error(di);
  };
  const { layanan, game, kontrol, minta, masihLive } = await bukaSasaran({ sumber: gagal('halaman') });
  expect((await minta('/hp.html')).status).toBe(500);
  vi.spyOn(layanan.live, 'statusLokal').mockImplementation(gagal('soket'));
  kontrol.kirim({ t: 'tt_status' });
  const kabar = vi.spyOn(layanan.siaran, 'kirimKontrol').mockImplementation(gagal('timer'));
  game.kirim({ t: 'tn_status', fase: 'main' });
  await expect.poll(() => new Set(catat.mock.calls.map(([galat]) => galat.message)).size).toBe(3);
  kabar.mockRestore();
  await masihLive();
});

describe('the sign-in', () => {
  it.each<[string, Permintaan, boolean]>([
    ['this computer', { header: { host: '[::1]:5206' } }, true],
    ['the network', { header: { host: 'localhost' }, dari: ASING }, false],
    ['a proxy under a name of the settings', { header: { host: 'studio.lan' } }, false],
    ['a proxy that says so', { header: { 'x-forwarded-for': ASING } }, false],
  ])('answers %s, with the code only for this computer', async (_, permintaan, denganKode) => {
    const { minta } = await bukaSasaran();
    const { status, json } = await minta(MULAI, { isi: EMAIL, ...permintaan });
    expect([status, 'devCode' in json]).toEqual([200, denganKode]);
  });

  it('keeps a bounded number of codes, and room for whoever asks for few', async () => {
    const { minta, data, layanan } = await bukaSasaran();
    const code = layanan.akun.kirimKode(EMAIL.email, '198.51.100.1');
    let diterima = 0;
    for (let i = 0; i < 650; i++) {
      const dari = `192.0.2.${Math.floor(i / 25)}`;
      if ((await minta(MULAI, { isi: { email: `asing${i}@contoh.id` }, dari })).status === 200) diterima++;
      if (i === 24) expect(diterima).toBe(20);
    }
    expect(diterima).toBe(520);
    expect(layanan.gudang.daftar('kode/')).toHaveLength(500);
    expect(statSync(join(data, 'gudang.jsonl')).size).toBeLessThan(200_000);
    const jawab = await minta('/v1/auth/email/verify', { isi: { ...EMAIL, code }, dari: '198.51.100.1' });
    expect(jawab.status).toBe(200);
  });

  it('makes a guesser wait ever longer, over new codes too, while the owner gets in', async () => {
    vi.useFakeTimers({ toFake: ['Date'] });
    const { minta, layanan } = await bukaSasaran();
    const kodePemilik = layanan.akun.kirimKode(EMAIL.email, '192.0.2.99');
    const coba = async (code: unknown, dari: string) =>
      (await minta('/v1/auth/email/verify', { isi: { ...EMAIL, code }, dari })).json;
    async function tebak() {
      await minta(MULAI, { isi: EMAIL, dari: ASING });
      const { error, cobaLagiDetik } = await coba({ toString: 1 }, ASING);
      vi.setSystemTime(Date.now() + Number(cobaLagiDetik ?? 10) * 1000);
      return cobaLagiDetik ?? error;
    }
    for (let i = 0; i < 10; i++) expect(await tebak()).toBe('kode_salah');
    // Ten seconds of each wait have passed.
    for (const jawab of [20, 'kode_salah', 50, 'kode_salah', 110]) expect(await tebak()).toBe(jawab);
    expect(await coba(kodePemilik, '192.0.2.99')).toHaveProperty('refresh');
  });

  it('makes only those wait who failed, not the owner, whom a neighbour with many addresses wants to shut out', async () => {
    const { minta, layanan } = await bukaSasaran();
    const [ponsel, isi] = ['198.51.100.1', { ...EMAIL, code: 'salah' }];
    for (let i = 0; i < 60; i++) {
      const dari = `192.0.2.${i % 12}`;
      await minta(MULAI, { isi: EMAIL, dari });
      await minta('/v1/auth/email/verify', { isi, dari });
    }
    const code = layanan.akun.kirimKode(EMAIL.email, ponsel);
    expect((await minta('/v1/auth/email/verify', { isi, dari: ponsel })).json.error).toBe('kode_salah');
    expect((await minta('/v1/auth/email/verify', { isi: { ...EMAIL, code }, dari: ponsel })).status).toBe(200);
  });

  it('closes the control socket of a sign-out, and no other', async () => {
    const { asal, masihLive } = await bukaSasaran();
    const kedua = await buatKlien(asal);
    const kontrol = kedua.kontrol();
    await kontrol.tunggu((p) => p.t === 'hello');
    await kedua.panggil('POST', '/v1/auth/logout');
    expect(await kontrol.selesai).toBe(4001);
    await masihLive();
  });
});

it('lets other sites frame the game, but neither the control app nor the simulator', async () => {
  const { minta } = await bukaSasaran({ sumber: (_, res) => res.end() });
  const aturan = async (jalur: string) => (await minta(jalur)).header['content-security-policy'];
  for (const jalur of ['/hp.html', '/app/hp.html', '/sim', '/game/../hp.html', '/game/%2e%2e/hp.html']) {
    expect(await aturan(jalur), jalur).toBe("frame-ancestors 'self'");
  }
  expect(await aturan('/game/index.html?game=tanjakan')).toBeUndefined();
});

it('serves only sources and packages in development, and keeps its live reload', async () => {
  for (const keluaran of ['error', 'warn'] as const) vi.spyOn(console, keluaran).mockImplementation(() => {});
  let vite: ViteDev | undefined;
  const { server, minta, upgrade, masihLive } = await bukaSasaran({ sumber: (req, res) => vite?.layani(req, res) });
  vite = await pasangViteDev(server);
  onTestFinished(vite.tutup);

  // The data folder lies beside this file.
  for (const jalur of [`/@fs${AKAR}/README.md`, `/game/@fs${AKAR}/README.md?raw`]) {
    expect((await minta(jalur)).status).toBe(403);
  }
  expect((await minta(`/@fs${AKAR}/sv-game/shared/tim.ts`)).teks).toContain('DAFTAR_TIM');
  const muatUlang = { 'sec-websocket-protocol': 'vite-ping' };
  expect(await upgrade('/__muat-ulang-ui', muatUlang)).toBe(101);
  expect(await upgrade('/game/__muat-ulang-game', muatUlang)).toBe(101);
  expect(await upgrade('/__muat-ulang-ui', { ...muatUlang, ...NAMA_PINJAMAN })).toBe(403);
  await masihLive();
});

it('brings a step’s game effect to the game, and admits that it cannot show an alert or a clip', async () => {
  const { klien, sesi, game } = await bukaSasaran();
  const user = { id: 'budi', name: 'Budi' };
  await klien.acara({ t: 'chat', text: 'mundur', user });
  expect((await klien.panggil('POST', `/v1/sessions/${sesi}/game-effect`, { tier: 3, user })).status).toBe(200);
  const aksi = await game.tunggu((p) => p.t === 'tn_aksi');
  expect(aksi).toMatchObject({ kind: 'buldoserLawan', n: 1, koin: 10, kg: 0, by: 'Budi', wseq: 2 });
  for (const langkah of ['alert', 'media']) {
    const { status, isi } = await klien.panggil('POST', `/v1/sessions/${sesi}/${langkah}`, {});
    expect([status, isi.pesan]).toEqual([409, expect.stringContaining('tidak tampil')]);
  }
  expect((await klien.panggil('POST', '/v1/sessions/lain/game-effect', {})).isi.error).toBe('sesi_tidak_ada');
});
