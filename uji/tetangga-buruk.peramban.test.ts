import { afterAll, beforeAll, describe, expect, it, onTestFinished, vi } from 'vitest';
import { GAME_ROBLOX } from '../sv-game/shared/roblox';
import { TEKS_HP } from '../sv-ui/teks/teks-hp';
import { jalankanAplikasiHp } from './aplikasi-hp';
import { NAMA_BARIS } from './live-baris';
import { BURUK, PANJANG, SISIPAN } from './tetangga/dunia';
import { type Aplikasi, bukaGame, bukaLivePc, bukaOverlay, type Korban } from './tetangga/korban';

// Bad neighbours: whatever comes over the sockets, the clock or the storage, every game, every overlay and the control
// app go on and show nothing wrong. The service is the real one. Every page has a full storage and gets no picture.

vi.setConfig({ testTimeout: 240_000, hookTimeout: 180_000 });

let app: Aplikasi;
beforeAll(async () => {
  app = await jalankanAplikasiHp();
});
afterAll(() => app.tutup());

type Baris = [nama: string, buka: () => Promise<Korban>];

const KORBAN: Baris[] = [
  ...NAMA_BARIS.map((nama): Baris => [nama, () => bukaGame(app, nama)]),
  ...Object.keys(GAME_ROBLOX).map((game): Baris => [`overlay ${game}`, () => bukaOverlay(app, game)]),
  ['overlay gerobak in a duel', () => bukaOverlay(app, 'gerobak', true)],
  ['a live from the PC', () => bukaLivePc(app, 'tetangga@contoh.id')],
];

const NAMA_BURUK = [SISIPAN, PANJANG, '__proto__', 'constructor', 'toString', '\u202eBudi', '😀'.repeat(60)];
const JENIS_ASING = [null, 5, {}, 'entah', 'constructor', '__proto__', 'toString'].map((t) =>
  JSON.stringify({ t, a: 1 }),
);
const BUKAN_PESAN = ['', '{', 'NaN', 'null', '5', '"x"', '[1]', '{}', SISIPAN, PANJANG, ...JENIS_ASING];

interface Serangan {
  nama: string;
  serang(korban: Korban): Promise<unknown>;
  /** It forges actions, so that the books no longer agree with the gifts. */
  memalsukan?: boolean;
}

const geserJam = (jam: number): Serangan => ({
  nama: `goes on when the clock jumps by ${jam} hours`,
  serang: ({ bingkai }) =>
    Promise.all(bingkai.map((satu) => satu.evaluate((ms) => tetangga.geserJam(ms), jam * 3_600_000))),
});

/** They meet a page one after the other, in this order. */
const SERANGAN: Serangan[] = [
  {
    nama: 'ignores what is no message, and kinds that it does not know',
    serang: ({ bingkai }) =>
      Promise.all(bingkai.map((satu) => satu.evaluate((semua) => semua.forEach(tetangga.kirim), BUKAN_PESAN))),
  },
  { nama: 'takes viewers of any name', serang: (korban) => korban.tonton(NAMA_BURUK) },
  {
    nama: 'goes on when messages come again in a wrong order',
    async serang({ bingkai }) {
      for (const satu of bingkai) {
        await satu.evaluate(() => {
          const { terakhir, kirim } = tetangga;
          const awal = ['tn_dunia', 'ev_mulai', 'session'].filter((t) => terakhir.has(t)).map((t) => terakhir.get(t)!);
          for (const pesan of [...terakhir.values()].reverse().concat(awal)) {
            if (pesan.t !== 'hello') kirim(JSON.stringify(pesan));
          }
        });
      }
    },
  },
  geserJam(24),
  geserJam(-24),
  {
    nama: 'survives every message with any part of it broken',
    memalsukan: true,
    async serang({ bingkai, contoh }) {
      for (const satu of bingkai) {
        const banyak = await satu.evaluate(
          async ({ lain, buruk }) => {
            // The greeting makes the app load everything again; its account is tried by itself.
            const semua = [...tetangga.terakhir.values(), ...lain].filter(({ t }) => t !== 'hello');
            for (const pesan of semua) await tetangga.rusakkan(pesan, buruk);
            return semua.length;
          },
          { lain: await contoh(satu), buruk: BURUK },
        );
        expect(banyak).toBeGreaterThan(1);
      }
    },
  },
];

/** A gift still takes its whole road, and nobody saw anything wrong. */
async function semuaBerjalan({ halaman, bingkai, berjalan }: Korban, dipalsukan = false) {
  try {
    await berjalan(dipalsukan);
  } finally {
    const salah = await Promise.all(bingkai.map((satu) => satu.evaluate(() => tetangga.salah())));
    const galat = halaman.flatMap((hal) => hal.galat.splice(0)).map((teks) => teks.slice(0, 200));
    expect.soft([...new Set([...salah.flat(), ...galat])].join('\n')).toBe('');
  }
}

const tutup = ({ halaman }: Korban) => Promise.all(halaman.map((hal) => hal.context().close()));

// A second try would meet a page that has already shown its fault.
describe.each(KORBAN)('%s', { retry: 0 }, (_nama, buka) => {
  let korban: Korban;
  beforeAll(async () => {
    korban = await buka();
    return () => tutup(korban);
  });

  it.each(SERANGAN.map((satu) => [satu.nama, satu] as const))('%s', async (_judul, { serang, memalsukan }) => {
    await serang(korban);
    await semuaBerjalan(korban, memalsukan);
  });
});

it('opens the phone’s screens over settings documents that are broken', { retry: 0 }, async () => {
  const live = await bukaLivePc(app, 'dokumen@contoh.id');
  onTestFinished(async () => void (await tutup(live)));
  const { klien, hp } = live;
  const medan = ['v', 'actions', 'pengaman', 'live', 'moderasi', 'tts', 'komentar', 'sounds', 'tiers', 'games'];
  const dokumen = [5, [], ...BURUK.map((buruk) => Object.fromEntries(medan.map((nama) => [nama, buruk])))];
  for (const data of dokumen) {
    for (const nama of ['aksi', 'kontrol', 'suara', 'tangga']) {
      // The app may have saved the document as it has mended it.
      await vi.waitFor(async () => {
        const { version } = (await klien.panggil('GET', `/v1/docs/${nama}`)).isi;
        expect((await klien.panggil('PUT', `/v1/docs/${nama}`, { data, version })).status).toBe(200);
      }, 30_000);
    }
    for (const layar of ['bacaan', 'game/tanjakan', 'lainnya', 'beranda']) {
      await hp.evaluate((hash) => {
        location.hash = hash;
      }, `#/hp/${layar}`);
      await expect.poll(() => hp.locator('main').innerText()).toMatch(/\w/);
      expect(await hp.getByText(TEKS_HP.galatUmum).count()).toBe(0);
    }
  }
  await semuaBerjalan(live);
});
