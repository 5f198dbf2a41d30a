/*
 * Checks which view is loaded and when a rule set makes the page reload to another. Storage,
 * location and clock are fakes, so reloads show up as calls of `replace` and the waiting time is
 * stepped by hand. The page never really changes, which is why each call is given the current view
 * as an argument.
 */
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { buatPenyimpanan } from '../../uji/penyimpanan';
import { cekPindahTampilan, pilihTampilan } from './tampilan';

vi.mock('./setelan-bangun', () => ({ ASAL_GAME_HP: 'https://hp.test', ASAL_UI: [] }));

const replace = vi.fn();
const penulis = { tulis: vi.fn(() => true) };
const aturan = (tampilan: string, versiPilih = '') => ({ tampilan, versiPilih });

beforeEach(() => {
  vi.useFakeTimers({ now: 1e12 });
  vi.clearAllMocks();
  vi.stubGlobal('localStorage', buatPenyimpanan());
  vi.stubGlobal('sessionStorage', buatPenyimpanan());
  const href = 'https://game.test/game/?srv=https%3A%2F%2Fa&tampilan=3d';
  vi.stubGlobal('location', { href, origin: 'https://game.test', hash: '', search: '', replace });
});
afterEach(() => {
  vi.useRealTimers();
  vi.unstubAllGlobals();
});

it('loads the view that the streamer last chose, once a ticket is known', () => {
  const pilih = (query: string, asal?: string) => pilihTampilan(new URLSearchParams(query), asal);
  localStorage.setItem('sv.tanjakan.tampilan', '2.5d');
  expect(pilih('tampilan=2d')).toBe('2d');
  expect(pilih('tampilan=2d&t=x')).toBe('2.5d');
  expect(pilih('tampilan=2d&t=x&hp=1', 'https://hp.test')).toBe('3d');
  // Here the origin is the stubbed `game.test`, so the 3D limit doesn't hold; the address with
  // `hp=1` still beats the stored 2.5d.
  expect(pilih('tampilan=2d&t=x&hp=1')).toBe('2d');
  expect(pilih('t=x&hp=1')).toBe('2.5d');
  expect(pilih('tampilan=4d')).toBe('3d');
});

it('reloads to another view, with a snapshot and never twice in ten seconds', () => {
  expect(cekPindahTampilan(aturan('3d'), '3d', penulis)).toBe(false);
  // No switch is stored yet, so the last one counts as time 0 and the reload comes at once.
  expect(cekPindahTampilan(aturan('2.5d'), '3d', penulis)).toBe(true);
  expect(penulis.tulis).toHaveBeenCalledOnce();
  expect(String(replace.mock.lastCall)).toBe('https://game.test/game/?srv=https%3A%2F%2Fa&tampilan=2.5d');

  vi.advanceTimersByTime(4_000);
  expect(cekPindahTampilan(aturan('3d'), '2.5d', penulis)).toBe(false);
  // This replaces the timer that the line before has set, so only 2d is loaded in the end.
  expect(cekPindahTampilan(aturan('2.5d', '2d'), '2.5d', penulis)).toBe(false);
  // Four of the ten seconds are gone, so the timer runs 6,000 + 50 ms; this stops one millisecond
  // short of it.
  vi.advanceTimersByTime(6_049);
  expect(replace).toHaveBeenCalledOnce();
  vi.advanceTimersByTime(1);
  expect(String(replace.mock.lastCall)).toContain('tampilan=2d');
  expect(replace).toHaveBeenCalledTimes(2);

  cekPindahTampilan(aturan('3d'), '2d', penulis);
  // Asking for the view already shown cancels the pending switch to 3d.
  cekPindahTampilan(aturan('2.5d', '2d'), '2d', penulis);
  vi.advanceTimersByTime(60_000);
  expect(replace).toHaveBeenCalledTimes(2);
});

it('waits ten seconds at most after the clock was set back', () => {
  sessionStorage.setItem('sv.tanjakan.tampilan.pindah', String(Date.now() + 3_600_000));
  cekPindahTampilan(aturan('2.5d'), '3d', penulis);
  vi.advanceTimersByTime(10_050);
  expect(replace).toHaveBeenCalledOnce();
});
