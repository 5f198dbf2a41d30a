/*
 * Runs the control app's own modules in Node against a service in a child process, which is killed
 * repeatedly during a stream of gifts. Browser globals are stubbed, and a mock records the gifts
 * that reach the app instead of playing them. After sign-in and the start of a live, gifts are
 * posted in tens while a document is edited. The test then compares accepted gifts with executed
 * ones and the saved document with the local one, and lastly signs in with a second account. Each
 * new process gets the same port and folder.
 */
import { type ChildProcess, spawn } from 'node:child_process';
import { mkdtempSync, rmSync } from 'node:fs';
import { createServer } from 'node:net';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { afterAll, beforeAll, expect, it, vi } from 'vitest';
import { WebSocket } from 'ws';
import { buatPenyimpanan } from './penyimpanan';

// The control app's core and the local service together, while the service is killed again and again.

const dijalankan = vi.hoisted(() => [] as string[]);
// Vitest moves this call above the imports, so the factory can use only an array that `vi.hoisted`
// has made just as early.
vi.mock('../sv-ui/aksi/masukan-live', () => {
  const catat = ({ t, streakId = '' }: { t: string; streakId?: string }) => {
    // These ids are later compared with the posted `msgId`s, so the check relies on a gift
    // arriving with its `msgId` as `streakId`.
    if (t === 'gift') dijalankan.push(streakId);
    return 0;
  };
  // Live and replayed events share one recorder, so a gift that comes both ways is listed twice
  // and fails the test.
  return { jalankanEventLive: catat, putarUlangEvent: catat };
});

const EVENT = Number(process.env.UJI_EVENT ?? 1000);
const MATI = Number(process.env.UJI_MATI ?? 3);
/** The service is a process of its own, which a crowded machine may keep waiting. */
const SABAR = { timeout: 30_000, interval: 100 };

const folder = mkdtempSync(join(tmpdir(), 'sorvani-'));
let port = 0;
let proses: ChildProcess;

/** A socket as the browser has it: a failed connection is an event, not an uncaught error. */
class SoketPeramban extends WebSocket {
  constructor(alamat: string) {
    super(alamat);
    this.on('error', () => {});
  }
}

/**
 * Resolves at the first output of the child. `proses` is replaced each time, so later kills hit
 * the newest process.
 */
const nyalakan = () =>
  new Promise<void>((siap) => {
    proses = spawn(process.execPath, ['--import', 'tsx', 'uji/layanan-proses.ts', String(port), folder]);
    proses.stdout?.once('data', () => siap());
  });

const tunggu = (ms: number) => new Promise((lanjut) => setTimeout(lanjut, ms));

beforeAll(async () => {
  port = await new Promise((dapat) => {
    const server = createServer().listen(0, '127.0.0.1', () => {
      const { port: bebas } = server.address() as { port: number };
      // Answers only once the probing server has closed, because the child has to bind the same
      // port.
      server.close(() => dapat(bebas));
    });
  });
  await nyalakan();
  vi.stubGlobal('sv', { exe: { server: `http://127.0.0.1:${port}` } });
  vi.stubGlobal('WebSocket', SoketPeramban);
  vi.stubGlobal('localStorage', buatPenyimpanan());
  vi.stubGlobal('navigator', { platform: 'Uji' });
  vi.stubGlobal('location', { hash: '', search: '', pathname: '/', origin: '' });
  vi.stubGlobal('addEventListener', () => {});
});

afterAll(() => {
  proses.kill('SIGKILL');
  rmSync(folder, { recursive: true, force: true });
  vi.unstubAllGlobals();
});

it('runs every gift once, saves or reports every edit, and leaves nothing for the next account', async () => {
  // Imported here and not at the top, so that the stubs and the port from `beforeAll` exist before
  // these modules run.
  const { keluarAkun, mintaKodeMasuk, verifikasiKodeMasuk } = await import('../sv-ui/sambungan/akun/masuk');
  const { muatUlangAkun } = await import('../sv-ui/sambungan/akun/catatan-akun');
  const { hentikanSoket, mulaiSoket } = await import('../sv-ui/sambungan/soket');
  const { panggilApi } = await import('../sv-ui/inti/api');
  const { akhiriSesiLive, mulaiSesiLive } = await import('../sv-ui/sambungan/live/sesi');
  const { ubahDok } = await import('../sv-ui/inti/dokumen');
  const { ambilKeadaan } = await import('../sv-ui/inti/toko');

  const masuk = async (email: string) => {
    const { devCode = '' } = await mintaKodeMasuk(email);
    await verifikasiKodeMasuk(email, devCode);
  };

  mulaiSoket((await import('../sv-ui/sambungan/soket/urus-pesan')).urusPesanSoket);
  await masuk('uji@contoh.id');
  await panggilApi('/v1/links/tiktok', { method: 'POST', body: { handle: 'uji.live' } });
  await muatUlangAkun();
  await vi.waitFor(() => expect(ambilKeadaan().docs.preset?.state).toBe('siap'), SABAR);
  await mulaiSesiLive('tanjakan', { channelOk: true });
  await vi.waitFor(() => expect(ambilKeadaan().net.ws).toBe('on'), SABAR);

  const diterima = new Set<string>();
  const user = { id: 'u1', name: 'Sari', handle: 'sari' };
  // With 1000 events and 3 kills this is 250, so the service dies after the batches at 250, 500
  // and 750.
  const perMati = Math.round(EVENT / (MATI + 1) / 10) * 10;
  for (let i = 0; i < EVENT; i += 10) {
    const id = Array.from({ length: 10 }, (_, j) => `m${i + j}`);
    const events = id.map((msgId) => ({ t: 'gift', msgId, gift: 'Rose', giftId: 5655, repeat: 1, end: true, user }));
    const kirim = () =>
      fetch(`http://127.0.0.1:${port}/sim/event`, {
        method: 'POST',
        headers: { 'content-type': 'application/json' },
        body: JSON.stringify({ events }),
      });
    // Only confirmed batches must turn up later. One whose answer was lost may have run or not,
    // but still not twice.
    if ((await kirim().catch(() => null))?.ok) for (const satu of id) diterima.add(satu);
    if (i % 100 === 0) ubahDok('preset', (data) => ({ ...data, ke: i }));
    if (i > 0 && i % perMati === 0) {
      proses.kill('SIGKILL');
      await tunggu(100 + Math.random() * 400);
      await nyalakan();
    }
    await tunggu(2);
  }

  const hilang = () => [...diterima].filter((satu) => !dijalankan.includes(satu));
  await vi.waitFor(() => expect(hilang()).toEqual([]), SABAR);
  // Equal sizes mean that no id was recorded twice.
  expect(new Set(dijalankan).size).toBe(dijalankan.length);
  // Keeps the test from passing because hardly anything was accepted: of 1000 gifts, more than 900
  // must be.
  expect(diterima.size).toBeGreaterThan(EVENT * 0.9);

  // The last edit is saved, or the streamer was told that it is not.
  await vi.waitFor(() => expect(['siap', 'gagal']).toContain(ambilKeadaan().docs.preset?.state), SABAR);
  const { data } = await panggilApi<'dok'>('/v1/docs/preset');
  const { preset } = ambilKeadaan().docs;
  // Holds in both directions: `siap` requires the service to have the local `ke`, and `gagal`
  // requires it to differ.
  expect((data as { ke: number }).ke === preset?.data?.ke).toBe(preset?.state === 'siap');

  await akhiriSesiLive();
  await vi.waitFor(() => expect(ambilKeadaan()).toMatchObject({ session: null, lastEnded: {} }), SABAR);
  await keluarAkun();
  expect(ambilKeadaan()).toMatchObject({ auth: 'out', me: null, docs: {} });
  await masuk('lain@contoh.id');
  await vi.waitFor(() => expect(ambilKeadaan().docs.preset).toMatchObject({ state: 'siap', data: { v: 1 } }), SABAR);
  // `ke` was written only by the first account's edits, so finding it here would mean that its
  // document had carried over.
  expect(ambilKeadaan().docs.preset?.data?.ke).toBeUndefined();
  hentikanSoket();
}, 120_000);
