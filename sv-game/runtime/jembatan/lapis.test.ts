/*
 * Tests the logic of the comment strip and the ribbon without a page: drawing is a mock, and fake
 * timers move the clock.
 */
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { createPitaTunda } from './pita-tunda';
import { createStripKomentar } from './strip-komentar';

beforeEach(() => vi.useFakeTimers({ now: 1e6 }));
afterEach(() => vi.useRealTimers());

it('shows the last four comments for twenty seconds each', () => {
  const gambar = vi.fn();
  const strip = createStripKomentar({ gambar });
  const kirim = (teks: string, lain: object = {}) => strip.pesan({ t: 'tn_chat', nama: 'Ani', teks, ...lain });
  const teks = () => strip.daftar().map((baris) => baris.teks);
  for (const satu of ['a', 'b', 'c', 'd', 'e']) {
    kirim(satu);
    vi.advanceTimersByTime(1_000);
  }
  // Five seconds have passed: "a" came at 0 s and "e" at 4 s, and "a" had to go because only four
  // are kept.
  expect(teks()).toEqual(['b', 'c', 'd', 'e']);
  vi.advanceTimersByTime(16_000);
  // At 21 s the twenty seconds of "b", which came at 1 s, are over; "e" follows at 24 s.
  expect(teks()).toEqual(['c', 'd', 'e']);
  vi.advanceTimersByTime(3_000);
  expect(teks()).toEqual([]);
  expect(gambar).toHaveBeenLastCalledWith([]);

  expect(kirim('\u200b \u202e\u2066')).toBe(false);
  // A repeated id is refused, but equal texts without an id both count.
  expect([kirim('x', { id: '1' }), kirim('x', { id: '1' }), kirim('x'), kirim('x')]).toEqual([true, false, true, true]);
  kirim('  halo\n\u200fdunia ', { nama: '\u200b' });
  expect(strip.daftar().at(-1)).toMatchObject({ nama: 'penonton', teks: 'halo dunia' });
  strip.setOn(false);
  expect(teks()).toEqual([]);
  expect(kirim('y')).toBe(false);
});

it('keeps the ribbon while delayed gifts play, and two seconds longer', () => {
  const gambar = vi.fn();
  const pita = createPitaTunda({ gambar });
  const kirim = (putar: boolean) => pita.pesan({ t: 'tn_tunda', putar });
  kirim(false);
  kirim(true);
  kirim(false);
  vi.advanceTimersByTime(1_900);
  // Comes 1.9 s after the stop and cancels the pending hide, so the ribbon is not drawn anew.
  kirim(true);
  vi.advanceTimersByTime(9_000);
  kirim(false);
  vi.advanceTimersByTime(1_999);
  expect(gambar.mock.calls).toEqual([[true]]);
  vi.advanceTimersByTime(1);
  expect(gambar.mock.calls).toEqual([[true], [false]]);
});
