/*
 * Runs the rescue display on fake timers, with one plain object as the element it creates, so the
 * markup can be read from it.
 */
import { expect, it, vi } from 'vitest';
import { buatSelamatkan } from './momen';

it('the rescue count waits with the race while a peak shows', () => {
  vi.useFakeTimers();
  const el = { hidden: true, className: '', innerHTML: '' };
  vi.stubGlobal('document', { createElement: () => el });
  let puncak = false;
  // Answers `puncak` whatever class is asked for.
  const hud = { append() {}, appendChild: () => el, classList: { contains: () => puncak } };
  buatSelamatkan(hud as never)('kawan', 20);
  vi.advanceTimersByTime(5000);
  puncak = true;
  vi.advanceTimersByTime(5000);
  puncak = false;
  expect(el.innerHTML).toBe('SELAMATKAN KAWAN! <b>15</b>');
  vi.advanceTimersByTime(15_000);
  expect(el.hidden).toBe(true);
  vi.useRealTimers();
  vi.unstubAllGlobals();
});
