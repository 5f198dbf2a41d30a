/*
 * Tests the browser's game window against a faked open: a reload must find the window again, and a
 * new window must be led straight to the game.
 */
import { afterEach, expect, it, vi } from 'vitest';
import type { PermintaanJendelaGame } from '../../host/desktop';
import { buatJendelaPengganti } from './jendela';

afterEach(() => {
  vi.useRealTimers();
  vi.unstubAllGlobals();
});

it.each([
  ['the game', 'http://sv.uji/game/index.html', 'zombi', 0, 2],
  ['an empty page, because it was closed', 'about:blank', undefined, 1, 1],
])('finds %s in its window after a reload', async (_nama, URL, game, ditutup, diminta) => {
  // A found window starts a repeating check, which fake timers keep from running during the test.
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
  // Stands for a second reload. The game's window is asked for again, which makes two calls of
  // open. After the empty page the first round has already deleted the stored request, so open
  // stays at one.
  buatJendelaPengganti();
  expect([close.mock.calls.length, open.mock.calls.length]).toEqual([ditutup, diminta]);
});

it('leads a new window to the game within the click, or the browser would keep its sound off', async () => {
  vi.useFakeTimers();
  const open = vi.fn((_alamat: string) => ({ closed: false, document: { URL: 'about:blank' }, focus() {} }));
  vi.stubGlobal('open', open);
  vi.stubGlobal('screen', { availWidth: 1920, availHeight: 1080 });
  const minta = { game: 'zombi', nama: 'Zombi', layar: 'datar', kualitas: 'tinggi', token: 't', srv: 'http://sv.uji' };
  // Deliberately not awaited: the next line finds a call only if buka reaches open before its
  // first await.
  void buatJendelaPengganti().buka?.(minta as PermintaanJendelaGame);
  expect(open.mock.calls[0][0]).toMatch(/^http:\/\/sv\.uji\/game\/.*game=zombi.*#t=t$/);
});
