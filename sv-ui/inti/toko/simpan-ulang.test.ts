/*
 * Runs each kind of self-saving settings against a fake service that can drop out of reach, and
 * checks that a failed load or save goes out again by itself once the service answers. Each row of
 * the table pairs an address with a function that opens that kind and hands back its load and one
 * edit. The first test takes all of them through a lost load and then a lost save; the second lets
 * a waiting save be refused. Timers are fake, so the delays pass only when a test advances them.
 */
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { bukaDuniaKontrol, type Permintaan } from '../../../uji/dunia-kontrol';

beforeEach(() => {
  vi.useFakeTimers();
});
afterEach(() => {
  vi.useRealTimers();
  vi.unstubAllGlobals();
});

interface Setelan {
  muat(): Promise<unknown>;
  /** Writes "baru" into it. */
  sunting(): void;
}

/** Every kind of settings that the pages save by themselves, by its address. */
const SETELAN: [jalur: string, buka: () => Promise<Setelan>][] = [
  [
    '/v1/games/zombi/settings',
    async () => {
      // Imported when the row is opened, which is after `bukaDuniaKontrol` has been called; a
      // static import would load the module before that.
      const { muatSetelanGame, ubahJoin } = await import('../../setelan/toko');
      return {
        muat: () => muatSetelanGame('zombi'),
        sunting: () => ubahJoin((join) => Object.assign(join, { kataMaju: 'baru' }), 'zombi'),
      };
    },
  ],
  [
    '/v1/docs/kontrol',
    async () => {
      const { muatDok, ubahDok } = await import('../dokumen');
      return {
        muat: () => muatDok('kontrol'),
        sunting: () => ubahDok('kontrol', (data) => ({ ...data, moderasi: { words: ['baru'] } })),
      };
    },
  ],
  [
    '/v1/overlay',
    async () => {
      const { muatOverlay, ubahOverlay } = await import('../overlay');
      return {
        muat: muatOverlay,
        sunting: () => ubahOverlay((look) => ({ ...look, obs: { pisah: ['baru'], simulasi: true } })),
      };
    },
  ],
  [
    '/v1/games/royale/settings',
    async () => {
      const { muatSetelanRoyale, ubahSetelanRoyale } = await import('../dokumen/setelan-royale');
      return {
        muat: muatSetelanRoyale,
        sunting: () => ubahSetelanRoyale((setelan) => Object.assign(setelan, { x: 'baru' })),
      };
    },
  ],
  [
    '/v1/games/lari/settings',
    async () => {
      const { dokumenRoblox } = await import('../../setelan/roblox/dokumen');
      // `clean` supplies an empty `aturan` only where the incoming document has none, because the
      // spread comes after it.
      const dokumen = dokumenRoblox({ GAME: 'lari', clean: (masuk) => ({ aturan: {}, ...(masuk as object) }) })();
      return { muat: dokumen.muat, sunting: () => dokumen.ubah((kini) => ({ ...kini, x: 'baru' })) };
    },
  ],
];

it.each(SETELAN)('loads and saves what the network kept away, when it is back: %s', async (jalur, buka) => {
  let putus = true;
  const disimpan: string[] = [];
  // One answer serves all the addresses: each kind reads its document from a field of its own, the
  // overlay from the whole.
  const isi = { settings: {}, profile: {}, data: {}, version: 1, theme: { key: 'neon' }, widgets: {} };
  const dunia = bukaDuniaKontrol({
    [`GET ${jalur}`]: () => (putus ? null : isi),
    [`PUT ${jalur}`]: ({ body }: Permintaan) => {
      if (putus) return null;
      disimpan.push(JSON.stringify(body));
      return { ...body, profile: {}, version: 2 };
    },
    'GET /v1/publik/pengumuman': () => (putus ? null : {}),
  });
  (await import('../api/token')).simpanToken({ access: 'a' });
  const { ambilKeadaan } = await import('./index');
  const { muat, sunting } = await buka();
  void muat();
  // A load carries no text for a toast and does not count as a waiting save, so its failure leaves
  // `simpanTertunda` at 0.
  await vi.advanceTimersByTimeAsync(30_000);
  expect(ambilKeadaan()).toMatchObject({ simpanTertunda: 0, toasts: [] });
  putus = false;
  await vi.advanceTimersByTimeAsync(5000);

  putus = true;
  // Edits are ignored while there is no document, so the save below also shows that the lost load
  // was repeated.
  sunting();
  await vi.advanceTimersByTimeAsync(30_000);
  // The page speaks of the save that waits; a toast beside it would say that it has failed.
  expect([disimpan, ambilKeadaan()]).toMatchObject([[], { simpanTertunda: 1, toasts: [] }]);
  // Only one PUT in 30 seconds: the repeat waits for word that the service can be reached instead
  // of sending the document again and again.
  expect(dunia.apa().filter((apa) => apa.startsWith('PUT'))).toHaveLength(1);
  putus = false;
  await vi.advanceTimersByTimeAsync(5000);
  expect([disimpan.length, ambilKeadaan().simpanTertunda]).toEqual([1, 0]);
  expect(disimpan[0]).toContain('baru');
});

it('says so when the service refuses a save that has waited for it', async () => {
  // Null stands for no answer, to the save as well as to the announcement request. The load has a
  // fixed answer, so only the save has to wait.
  let jawaban: unknown = null;
  bukaDuniaKontrol({
    'GET /v1/docs/kontrol': { data: {}, version: 1 },
    'PUT /v1/docs/kontrol': () => jawaban,
    'GET /v1/publik/pengumuman': () => jawaban && {},
  });
  (await import('../api/token')).simpanToken({ access: 'a' });
  const { ambilKeadaan } = await import('./index');
  const { muatDok, ubahDok } = await import('../dokumen');
  await muatDok('kontrol');
  ubahDok('kontrol', (data) => ({ ...data, moderasi: { words: ['baru'] } }));
  await vi.advanceTimersByTimeAsync(30_000);
  // Status and body of a refusal. A 400 is neither `jaringan` nor 500 and above, so the repeated
  // save is given up: the toast appears, and the count goes from 1 back to 0.
  jawaban = [400, { error: 'dokumen_terlalu_besar' }];
  await vi.advanceTimersByTimeAsync(2000);
  expect(ambilKeadaan()).toMatchObject({
    simpanTertunda: 0,
    toasts: [{ text: expect.stringMatching(/^Belum tersimpan: /) }],
  });
});
