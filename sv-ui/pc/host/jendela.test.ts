import { afterEach, expect, it, vi } from 'vitest';
import { buatJendelaPengganti } from './jendela';

afterEach(() => {
  vi.useRealTimers();
  vi.unstubAllGlobals();
});

it.each([
  ['the game', 'http://sv.uji/game/index.html', 'zombi', 0, 2],
  ['an empty page, because it was closed', 'about:blank', undefined, 1, 1],
])('finds %s in its window after a reload', async (_nama, URL, game, ditutup, diminta) => {
  vi.useFakeTimers();
  const simpanan = new Map([['sv_jendelaGame', JSON.stringify({ game: 'zombi', layar: 'datar', kualitas: 'tinggi' })]]);
  const close = vi.fn();
  const open = vi.fn(() => ({ closed: false, document: { URL }, close }));
  vi.stubGlobal('open', open);
  vi.stubGlobal('sessionStorage', {
    getItem: (kunci: string) => simpanan.get(kunci) ?? null,
    setItem: (kunci: string, isi: string) => simpanan.set(kunci, isi),
    removeItem: (kunci: string) => simpanan.delete(kunci),
  });
  expect((await buatJendelaPengganti().status?.())?.game).toBe(game);
  buatJendelaPengganti();
  expect([close.mock.calls.length, open.mock.calls.length]).toEqual([ditutup, diminta]);
});
