import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { buatLoop, type OpsiLoop } from './loop';

let bingkai: FrameRequestCallback | undefined;
let t = 0;

beforeEach(() => {
  t = 0;
  vi.stubGlobal('requestAnimationFrame', (f: FrameRequestCallback) => {
    bingkai = f;
    return 1;
  });
  vi.spyOn(performance, 'now').mockImplementation(() => t);
});
afterEach(() => vi.unstubAllGlobals());

/** Runs `n` frames of `ms` each; the result is the number of steps in each. */
function jalankan(n: number, ms: number, opsi: Partial<OpsiLoop> = {}, timeScale = 1) {
  const langkah: number[] = [];
  const gambar: number[] = [];
  let kini = 0;
  const loop = buatLoop({ step: () => kini++, render: (dt) => gambar.push(dt), ...opsi });
  loop.timeScale = timeScale;
  loop.start();
  for (let i = 0; i < n; i++) {
    t += ms;
    kini = 0;
    bingkai?.(t);
    langkah.push(kini);
  }
  return { langkah, gambar, loop };
}

it('runs whole steps at an even pace', () => {
  expect(new Set(jalankan(600, 1000 / 60).langkah)).toEqual(new Set([2]));
  expect(new Set(jalankan(600, 1000 / 60, { hz: 60 }).langkah)).toEqual(new Set([1]));
  expect(jalankan(6, 1000 / 60, {}, 0.25).langkah).toEqual([0, 1, 0, 1, 0, 1]);
  expect(jalankan(144, 1000 / 144).langkah.reduce((a, b) => a + b)).toBe(120);
});

it('drops what a long pause leaves over', () => {
  expect(jalankan(1, 5000).langkah).toEqual([30]);
  expect(jalankan(2, 5000, { hz: 60, maxSteps: 15 }).langkah).toEqual([15, 15]);
});

it('keeps to the frame-rate cap', () => {
  const { gambar, loop } = jalankan(120, 1000 / 60, { batasFps: 30 });
  expect(gambar).toHaveLength(60);
  expect(gambar.at(-1)).toBeCloseTo(1 / 30, 3);
  expect(loop.fps).toBe(30);
});

it('goes on after an error in the game', () => {
  const rusak = buatLoop({
    step: () => {
      throw new Error('x');
    },
    render: () => {},
  });
  rusak.start();
  const pertama = bingkai;
  bingkai = undefined;
  expect(() => pertama?.(20)).toThrow('x');
  expect(bingkai).toBeDefined();
});
