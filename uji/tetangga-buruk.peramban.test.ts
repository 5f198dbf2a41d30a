import type { Frame, WebSocketRoute } from 'playwright-core';
import { afterAll, beforeAll, expect, it, vi } from 'vitest';
import type { PeganganTanjakan } from '../sv-game/tanjakan/sambungkan';
import type { Tanjakan3d } from '../sv-game/tanjakan/tampilan-3d/game';
import { TEKS_HP } from '../sv-ui/teks/teks-hp';
import { jalankanAplikasiHp } from './aplikasi-hp';
import type { buatKlien } from './klien';
import { bukaHalaman, type HalamanUji } from './peramban';

// Bad neighbours: whatever comes over the sockets, the clock or the storage, the game, the overlay and the control app
// go on and show nothing wrong. The service is the real one; the test stands between it and the pages.

vi.setConfig({ testTimeout: 240_000, hookTimeout: 180_000 });
const SABAR = { timeout: 90_000 };

const SISIPAN = '<img src=x onerror="window.kena = 1"><b>tebal</b>';
const PANJANG = 'x'.repeat(10_000);
const BURUK = [null, 5, -1, 1e300, 'x', {}, [], [null], true, SISIPAN, PANJANG, '__proto__'];

type Isi = Record<string, unknown>;

/** Copies of a value, each with another part of it replaced by something bad. */
function* rusakkan(isi: unknown, dalam: number): Generator<unknown> {
  if (dalam === 0 || typeof isi !== 'object' || isi === null) return;
  for (const [kunci, nilai] of Object.entries(isi).slice(0, Array.isArray(isi) ? 1 : undefined)) {
    const ganti = (baru: unknown) => (Array.isArray(isi) ? [baru, ...isi.slice(1)] : { ...isi, [kunci]: baru });
    for (const buruk of BURUK) yield ganti(buruk);
    for (const buruk of rusakkan(nilai, dalam - 1)) yield ganti(buruk);
  }
}

type Nama = 'game' | 'hud' | 'kontrol';
/** One socket of a page, and the last message of each kind that the service has sent on it. */
interface Sambungan {
  kirim(pesan: unknown): void;
  terakhir: Map<string, Isi>;
}
const sambungan = {} as Record<Nama, Sambungan>;

/** Before a page's own scripts: a full storage, a clock to set, and an eye on what nobody should ever read. */
function pasangDunia(): void {
  Storage.prototype.setItem = () => {
    throw new DOMException('full', 'QuotaExceededError');
  };
  const jam = Date.now;
  Date.now = () => jam() + (globalThis.geserJam ?? 0);
  globalThis.salah = [];
  const lihat = (simpul: Node) => {
    const teks = simpul instanceof HTMLStyleElement ? '' : (simpul.textContent ?? '');
    const kena = /.{0,20}(NaN|undefined|\[object|Infinity|∞|\bnull\b).{0,20}/.exec(teks);
    if (kena) globalThis.salah.push(kena[0]);
  };
  new MutationObserver((perubahan) => {
    for (const { target, addedNodes } of perubahan) {
      if (target instanceof Text) lihat(target);
      addedNodes.forEach(lihat);
    }
  }).observe(document, { subtree: true, childList: true, characterData: true });
}
declare global {
  var geserJam: number | undefined;
  var salah: string[];
  var kena: unknown;
}

async function pasangTetangga(hal: HalamanUji) {
  await hal.addInitScript(pasangDunia);
  await hal.routeWebSocket(/\/v1\/(game\/)?ws/, (ws: WebSocketRoute) => {
    const alamat = ws.url();
    const nama = !alamat.includes('/game/') ? 'kontrol' : alamat.includes('peran=hud') ? 'hud' : 'game';
    const terakhir = sambungan[nama]?.terakhir ?? new Map();
    const layanan = ws.connectToServer();
    layanan.onMessage((teks) => {
      const pesan = JSON.parse(String(teks));
      terakhir.set(pesan.t, pesan);
      ws.send(teks);
    });
    sambungan[nama] = { terakhir, kirim: (isi) => ws.send(typeof isi === 'string' ? isi : JSON.stringify(isi)) };
  });
}

let app: Awaited<ReturnType<typeof jalankanAplikasiHp>>;
let klien: Awaited<ReturnType<typeof buatKlien>>;
let hp: HalamanUji;
let siaran: HalamanUji;
let game: Frame;
let hud: Frame;

beforeAll(async () => {
  app = await jalankanAplikasiHp();
  ({ klien, hal: hp } = await app.buka('tetangga@contoh.id', '', async (hal) => {
    await hal.route(/\.(webp|png|svg)$/, (jalur) => jalur.abort());
    await pasangTetangga(hal);
  }));
  await klien.panggil('POST', '/v1/sessions', { game: 'tanjakan', gameId: 'tanjakan', asal: 'pc' });
  const { isi: me } = await klien.panggil('GET', '/v1/me');

  // The game, and the overlay that mirrors it, side by side on an empty page of the service. No picture ever comes.
  siaran = await bukaHalaman('/kosong', { viewport: { width: 420, height: 320 } });
  await siaran.route(/\.(webp|png|svg)$/, () => {});
  await pasangTetangga(siaran);
  await siaran.goto(`${app.asal}/overlay`);
  await siaran.evaluate((t) => {
    const bingkai = (query: string) =>
      `<iframe src="/game/index.html?${query}&t=${t}" style="width:200px;height:300px"></iframe>`;
    document.body.innerHTML = bingkai('suara=0&kualitas=rendah') + bingkai('mode=hud');
  }, encodeURIComponent(me.tokenJendela));
  [game, hud] = siaran.frames().slice(1);
  await game.waitForFunction(() => (globalThis.SV?.loop.fps ?? 0) > 0, null, { timeout: 150_000 });
  // Drawing is slow in software; all else of the game runs.
  await game.evaluate(() => {
    (SV!.game as Tanjakan3d).G.rend.render = () => {};
  });
  await hp.getByText('Live sedang jalan dari PC.').waitFor();
});
afterAll(() => app.tutup());

let pengirim = 0;
/** A gift still takes its whole road, and nobody saw anything wrong. */
async function semuaBerjalan() {
  const name = `Sari${++pengirim}`;
  const acara = { t: 'gift', gift: 'Rose', giftId: 5655, repeat: 3, end: true, user: { id: name, name } };
  expect((await klien.acara(acara)).status).toBe(200);
  for (const bingkai of [game, hud]) {
    await expect.poll(() => bingkai.evaluate(() => document.body.textContent), SABAR).toContain(name);
  }
  await expect.poll(() => sambungan.kontrol.terakhir.get('ev'), SABAR).toMatchObject({ e: { user: { name } } });
  await hp.getByText('Live sedang jalan dari PC.').waitFor();
  const takMasukAkal = await game.evaluate(() => {
    const kena: string[] = [];
    const periksa = (nama: string, nilai: unknown) => {
      if (typeof nilai === 'number' && !(Math.abs(nilai) < 1e18)) kena.push(`${nama} ${nilai}`);
      return nilai;
    };
    JSON.stringify([(SV as PeganganTanjakan).game.keadaanHud(), (SV as PeganganTanjakan).game.car?.x], periksa);
    return kena;
  });
  expect(takMasukAkal).toEqual([]);
  for (const bingkai of [game, hud, hp.mainFrame()]) {
    expect(await bingkai.evaluate(() => ({ salah: globalThis.salah.splice(0), kena: globalThis.kena }))).toEqual({
      salah: [],
      kena: undefined,
    });
  }
  const galat = [...siaran.galat.splice(0), ...hp.galat.splice(0)].map((teks) => teks.slice(0, 200));
  expect([...new Set(galat)]).toEqual([]);
}

it('ignores what is no message, and kinds that it does not know', async () => {
  const jenis = [null, 5, {}, 'entah', 'constructor', '__proto__', 'toString'].map((t) => JSON.stringify({ t, a: 1 }));
  for (const { kirim } of Object.values(sambungan)) {
    for (const teks of ['', '{', 'NaN', 'null', '5', '"x"', '[1]', '{}', SISIPAN, PANJANG, ...jenis]) kirim(teks);
  }
  await semuaBerjalan();
});

/** What other services send too. Without a live the app shows their texts. */
const PESAN_LAIN = [
  { t: 'warn', text: 'Awas' },
  { t: 'cmd_ok', ok: false, pesan: 'Tidak bisa' },
  { t: 'feedAll', rows: [{ who: 'Ani', gift: 'Rose' }] },
  { t: 'logAll', lines: ['a'] },
  { t: 'ended', session: 's', reason: 'r', summary: {} },
];

it.each<Nama>(['game', 'hud', 'kontrol'])('survives every message with any part of it broken: %s', async (nama) => {
  const { kirim, terakhir } = sambungan[nama];
  const { me } = terakhir.get('hello') ?? {};
  const semua: Isi[] = [
    ...terakhir.values(),
    ...(me ? [{ t: 'me', me: { ...me, session: null } }, ...PESAN_LAIN] : []),
  ];
  expect(semua.length).toBeGreaterThan(1);
  for (const { wseq, seq, ...asli } of semua) {
    // The greeting makes the app load everything again; its account is tried by itself.
    if (asli.t === 'hello') continue;
    const dalam = asli.t === 'tn_set' ? 2 : 4;
    for (const rusak of rusakkan(asli, dalam)) kirim({ ...(rusak as Isi), t: asli.t });
    kirim({ ...asli, wseq, seq });
  }
  await semuaBerjalan();
});

it('opens its screens over settings documents that are broken', async () => {
  const medan = ['v', 'actions', 'pengaman', 'live', 'moderasi', 'tts', 'komentar', 'sounds', 'tiers', 'games'];
  const dokumen = [5, [], ...BURUK.map((buruk) => Object.fromEntries(medan.map((nama) => [nama, buruk])))];
  for (const [version, data] of dokumen.entries()) {
    for (const nama of ['aksi', 'kontrol', 'suara', 'tangga']) {
      expect((await klien.panggil('PUT', `/v1/docs/${nama}`, { data, version })).status).toBe(200);
    }
    for (const layar of ['bacaan', 'game/tanjakan', 'lainnya', 'beranda']) {
      await hp.evaluate((hash) => {
        location.hash = hash;
      }, `#/hp/${layar}`);
      await expect.poll(() => hp.locator('main').innerText()).toMatch(/\w/);
      expect(await hp.getByText(TEKS_HP.galatUmum).count()).toBe(0);
    }
  }
  await semuaBerjalan();
});

it('takes viewers of any name', async () => {
  const nama = [SISIPAN, PANJANG, '__proto__', 'constructor', 'toString', '\u202eBudi', '😀'.repeat(60)];
  const user = (name: string, i: number) => ({
    id: `n${i}`,
    name,
    handle: name,
    avatar: 'https://tidak.ada.invalid/a.png',
  });
  await klien.acara(
    ...nama.map((name, i) => ({ t: 'gift', gift: 'Rose', giftId: 5655, repeat: 1, end: true, user: user(name, i) })),
    ...nama.map((name, i) => ({ t: 'chat', text: name, user: user(name, i) })),
  );
  for (const by of nama) sambungan.game.kirim({ t: 'tn_aksi', kind: 'roket', n: 1, by, km: 'wilayahMaju', tp: 'maju' });
  await semuaBerjalan();
});

it('goes on when messages come again in a wrong order', async () => {
  for (const { kirim, terakhir } of Object.values(sambungan)) {
    for (const pesan of [...terakhir.values()].reverse()) if (pesan.t !== 'hello') kirim(pesan);
    for (const t of ['tn_dunia', 'ev_mulai', 'session']) if (terakhir.has(t)) kirim(terakhir.get(t));
  }
  await semuaBerjalan();
});

it.each([24, -24])('goes on when the clock jumps by %i hours', async (jam) => {
  for (const bingkai of [game, hud, hp.mainFrame()]) {
    await bingkai.evaluate((ms) => {
      globalThis.geserJam = (globalThis.geserJam ?? 0) + ms;
    }, jam * 3_600_000);
  }
  await semuaBerjalan();
});
