/*
 * Runs the quality governor on fake timers, with readings that stay the same through a case, and
 * collects the steps it asks for.
 */
import { afterEach, expect, it, vi } from 'vitest';
import { buatPengaturKualitas, type Mutu } from './pengatur-kualitas';

afterEach(() => vi.useRealTimers());

it.each<[string, Mutu, number, string[]]>([
  ['40 fps under 60', { kualitas: 'tinggi', batasFps: 60 }, 40, ['sedang 60', 'rendah 30']],
  ['20 fps at the bottom', { kualitas: 'rendah', batasFps: 0 }, 20, ['rendah 30']],
  ['20 fps under 24', { kualitas: 'sedang', batasFps: 24 }, 17, ['rendah 24']],
  ['a smooth game', { kualitas: 'tinggi', batasFps: 60 }, 45, []],
  ['a game that tells nothing', { kualitas: 'tinggi', batasFps: 60 }, 0, []],
])('steps down for %s', (_nama, mutu, fps, langkah) => {
  vi.useFakeTimers();
  const turun: string[] = [];
  let terlihat = true;
  const pengatur = buatPengaturKualitas({
    mutu: () => mutu,
    fps: () => fps,
    terlihat: () => terlihat,
    turunkan(baru) {
      mutu = baru;
      turun.push(`${baru.kualitas} ${baru.batasFps}`);
    },
  });
  pengatur.mulai();
  vi.advanceTimersByTime(9_000);
  pengatur.ulang();
  // The reset restarts the slow spell at the 10 s sample, so it is nine seconds old at 19 s;
  // without it the first step would come at 11 s.
  vi.advanceTimersByTime(10_000);
  expect(turun).toEqual([]);
  vi.advanceTimersByTime(60_000);
  expect(turun).toEqual(langkah);
  terlihat = false;
  mutu = { kualitas: 'tinggi', batasFps: 60 };
  vi.advanceTimersByTime(60_000);
  expect(turun).toEqual(langkah);
});
