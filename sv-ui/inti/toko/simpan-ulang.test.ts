import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { bukaDuniaKontrol, type Permintaan } from '../../../uji/dunia-kontrol';

beforeEach(() => {
  vi.useFakeTimers();
});
afterEach(() => {
  vi.useRealTimers();
  vi.unstubAllGlobals();
});

/** Every kind of settings that the pages save by themselves: its address, and an edit that writes "baru" into it. */
const SETELAN: [jalur: string, siapkan: () => Promise<() => void>][] = [
  [
    '/v1/games/zombi/settings',
    async () => {
      const { muatSetelanGame, ubahJoin } = await import('../../setelan/toko');
      await muatSetelanGame('zombi');
      return () => ubahJoin((join) => Object.assign(join, { kataMaju: 'baru' }), 'zombi');
    },
  ],
  [
    '/v1/docs/kontrol',
    async () => {
      const { muatDok, ubahDok } = await import('../dokumen');
      await muatDok('kontrol');
      return () => ubahDok('kontrol', (data) => ({ ...data, moderasi: { words: ['baru'] } }));
    },
  ],
  [
    '/v1/overlay',
    async () => {
      const { muatOverlay, ubahOverlay } = await import('../overlay');
      await muatOverlay();
      return () => ubahOverlay((look) => ({ ...look, obs: { pisah: ['baru'], simulasi: true } }));
    },
  ],
  [
    '/v1/games/royale/settings',
    async () => {
      const { muatSetelanRoyale, ubahSetelanRoyale } = await import('../dokumen/setelan-royale');
      await muatSetelanRoyale();
      return () => ubahSetelanRoyale((setelan) => Object.assign(setelan, { x: 'baru' }));
    },
  ],
  [
    '/v1/games/lari/settings',
    async () => {
      const { dokumenRoblox } = await import('../../setelan/roblox/dokumen');
      const { muat, simpan } = dokumenRoblox({
        GAME: 'lari',
        clean: (masuk) => ({ aturan: {}, ...(masuk as object) }),
      });
      await muat();
      return () => simpan((kini) => ({ ...kini, x: 'baru' }));
    },
  ],
];

it.each(SETELAN)('saves what was changed while the network was away, when it is back: %s', async (jalur, siapkan) => {
  let putus = false;
  const disimpan: string[] = [];
  const dunia = bukaDuniaKontrol({
    [`GET ${jalur}`]: { settings: {}, profile: {}, data: {}, version: 1, theme: { key: 'neon' }, widgets: {} },
    [`PUT ${jalur}`]: ({ body }: Permintaan) => {
      if (putus) return null;
      disimpan.push(JSON.stringify(body));
      return { ...body, profile: {}, version: 2 };
    },
    'GET /v1/publik/pengumuman': () => (putus ? null : {}),
  });
  (await import('../api/token')).simpanToken({ access: 'a' });
  const { ambilKeadaan } = await import('./index');
  const sunting = await siapkan();

  putus = true;
  sunting();
  await vi.advanceTimersByTimeAsync(30_000);
  expect([disimpan, ambilKeadaan().simpanTertunda]).toEqual([[], 1]);
  expect(dunia.apa().filter((apa) => apa.startsWith('PUT'))).toHaveLength(1);
  putus = false;
  await vi.advanceTimersByTimeAsync(5000);
  expect([disimpan.length, ambilKeadaan().simpanTertunda]).toEqual([1, 0]);
  expect(disimpan[0]).toContain('baru');
});
