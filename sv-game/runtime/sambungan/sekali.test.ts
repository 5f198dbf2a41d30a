/*
 * Checks over real sockets that no gift is lost or counted twice while connections are cut and
 * pages are replaced. A small server keeps a log of all gifts and resends from the number that a
 * returning link names. The page stores its counts through the state writer and restores them
 * before it opens the link. One loop creates the gifts and draws at random when to cut or reload;
 * at the end every streak must have the same total.
 */
import type { AddressInfo } from 'node:net';
import { afterAll, beforeAll, expect, it } from 'vitest';
import { WebSocket, WebSocketServer } from 'ws';
import { buatPenyimpanan } from '../../../uji/penyimpanan';
import { buatAcak } from '../../shared/acak';
import { buatPenulisKeadaan, pulihkanKeadaan } from '../keadaan';
import type { Penyimpanan } from '../penyimpanan';
import { bukaSambungan, type JamSambungan, type Sambungan } from '.';

const BANYAK = 2_000;
const acak = buatAcak(7);

/** Sends numbered gifts; a returning page gets all after the number that it names, and a few that it knows. */
let server: WebSocketServer;
const catatan: { wseq: number; ev: string; lahir: number }[] = [];

function kirimAksi(soket: WebSocket, { wseq, ev, lahir }: (typeof catatan)[number]) {
  // Resent gifts are old, so that the link also merges the parts of one streak.
  const umurMs = Date.now() - lahir > 20 ? 3_000 : 0;
  soket.send(JSON.stringify({ t: 'tn_aksi', kind: 'truk', n: 1, by: 'Ani', ev, wseq, umurMs }));
}

beforeAll(async () => {
  server = new WebSocketServer({ port: 0, host: '127.0.0.1' });
  await new Promise((siap) => server.once('listening', siap));
  server.on('connection', (soket, { url = '' }) => {
    const query = new URL(url, 'http://x').searchParams;
    // A page without the session s1 starts at 0 and gets the whole log.
    const dari = query.get('wsesi') === 's1' ? Number(query.get('wseq')) : 0;
    soket.send(JSON.stringify({ t: 'tn_dunia', sesi: 's1', wseq: dari }));
    // Gift n stands at index n - 1, so a page that names 10 gets the gifts from 6 on and must drop
    // five as known.
    for (const aksi of catatan.slice(Math.max(0, dari - 5))) kirimAksi(soket, aksi);
  });
});
afterAll(() => server.close());

/** The real clock with waits a fiftieth as long. */
const jam: JamSambungan = {
  // Only the timers are shortened; the time itself is real, so limits that compare two times keep
  // their full length.
  now: () => Date.now(),
  setTimeout: (f, ms) => setTimeout(f, ms / 50),
  clearTimeout: (id) => clearTimeout(id as NodeJS.Timeout),
  setInterval: (f, ms) => setInterval(f, ms / 50),
  clearInterval: (id) => clearInterval(id as NodeJS.Timeout),
  acak,
};

class Soket extends WebSocket {
  constructor(alamat: string) {
    super(alamat);
    // Cutting a socket that is still connecting emits an error, and an emitter without a listener
    // for it would throw.
    this.on('error', () => {});
  }
}

const isi = new Map<string, string>();

/** A page with a game that counts the gifts of each streak; its storage outlives it. */
function bukaHalaman() {
  let hidup = true;
  const asli = buatPenyimpanan(isi);
  // A closed page must not write over the storage that its successor already uses.
  const penyimpanan: Penyimpanan = { ...asli, setItem: (k, v) => hidup && asli.setItem(k, v) };
  let hitungan: Record<string, number> = {};
  let link: Sambungan | null = null;
  pulihkanKeadaan({
    penyimpanan,
    game: 'tanjakan',
    token: 't1',
    pakai(data) {
      hitungan = data.hitungan as Record<string, number>;
    },
  });
  const jendela = new EventTarget() as Window;
  const penulis = buatPenulisKeadaan({
    game: 'tanjakan',
    penyimpanan,
    ambil: () => ({ hitungan }),
    // Read through a function, because the writer is created before the link.
    link: () => link,
    jendela,
    dokumen: new EventTarget() as Document,
  });
  link = bukaSambungan({
    srv: `http://127.0.0.1:${(server.address() as AddressInfo).port}`,
    token: 't1',
    game: 'tanjakan',
    penyimpanan,
    jam,
    WebSocket: Soket as unknown as typeof globalThis.WebSocket,
    onAksi(_kind, n = 1, _by, ev) {
      hitungan[ev] = (hitungan[ev] ?? 0) + n;
    },
    status() {
      // Each status request also takes a snapshot, so a crashed page leaves a state behind that is
      // older than its last gifts.
      penulis.tulis();
      return {};
    },
  });
  return {
    baca: () => hitungan,
    /** A page that crashes has no time for a last snapshot. */
    tutup(mendadak: boolean) {
      // Comes before hidup is cleared, or the last snapshot would not be stored.
      if (!mendadak) jendela.dispatchEvent(new Event('pagehide'));
      hidup = false;
      link?.tutup();
    },
  };
}

it('applies every gift exactly once through cut sockets, reloads and crashes', async () => {
  const tidur = (ms: number) => new Promise((lanjut) => setTimeout(lanjut, ms));
  let halaman = bukaHalaman();
  let putus = 0;
  let muatUlang = 0;
  for (let wseq = 1; wseq <= BANYAK; wseq++) {
    // Four gifts in a row share a streak: 1 to 4 belong to g1, 5 to 8 to g2.
    const aksi = { wseq, ev: `g${Math.ceil(wseq / 4)}`, lahir: Date.now() };
    catatan.push(aksi);
    for (const soket of server.clients) kirimAksi(soket, aksi);
    if (acak() < 0.02) {
      putus++;
      for (const soket of server.clients) soket.terminate();
    }
    if (acak() < 0.01) {
      muatUlang++;
      // A crash is allowed only once a snapshot exists; until then the page closes in an orderly
      // way.
      halaman.tutup(isi.has('sv.keadaan.tanjakan') && acak() < 0.5);
      halaman = bukaHalaman();
    }
    if (wseq % 10 === 0) await tidur(4);
  }
  await expect.poll(() => Object.keys(halaman.baca()).length, { timeout: 5_000 }).toBe(BANYAK / 4);
  // All streaks have appeared by now, but parts of the last ones may still be on their way.
  await tidur(50);
  // A total below 4 means a lost gift, one above it a gift counted twice.
  expect(new Set(Object.values(halaman.baca()))).toEqual(new Set([4]));
  // About 40 cuts and 20 reloads are likely in 2,000 rounds; the lower bounds make sure that the
  // run has tested something.
  expect(putus).toBeGreaterThan(20);
  expect(muatUlang).toBeGreaterThan(10);
  halaman.tutup(false);
});
