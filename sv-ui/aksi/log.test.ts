import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { bukaDuniaKontrol } from '../../uji/dunia-kontrol';

beforeEach(() => {
  vi.useFakeTimers({ now: 1_000_000 });
});
afterEach(() => {
  vi.useRealTimers();
  vi.unstubAllGlobals();
});

it('keeps the newest lines, and shows one failure once in half a minute', async () => {
  bukaDuniaKontrol();
  const { ambilKeadaan } = await import('../inti/toko');
  const { tampilkanGalatJarang, tulisLogAksi } = await import('./log');
  for (let i = 0; i < 105; i++) tulisLogAksi(`${i}`, i % 2 === 0);
  const { aksiLog } = ambilKeadaan();
  expect([aksiLog.length, aksiLog[0], aksiLog[99].text]).toEqual([100, { at: 1_000_000, text: '104', ok: true }, '5']);

  const terlihat = () => ambilKeadaan().toasts.map(({ text }) => text);
  for (const teks of ['a', 'a', 'b']) tampilkanGalatJarang(teks);
  expect(terlihat()).toEqual(['a', 'b']);
  vi.advanceTimersByTime(29_999);
  tampilkanGalatJarang('a');
  expect(terlihat()).toEqual([]);
  vi.advanceTimersByTime(1);
  tampilkanGalatJarang('a');
  expect(terlihat()).toEqual(['a']);
});
