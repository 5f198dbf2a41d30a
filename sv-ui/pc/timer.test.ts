/*
 * Runs `jagaTimer` against a fake `Worker` that collects requests and answers them when told to,
 * so that no real time passes.
 */
import { afterEach, expect, it, vi } from 'vitest';
import { jagaTimer } from './timer';

/**
 * `jagaTimer` overwrites these globals, so they are kept here to be put back after the test.
 */
const asli = { setTimeout, setInterval, clearTimeout, clearInterval };
afterEach(() => {
  Object.assign(globalThis, asli);
  vi.unstubAllGlobals();
});

it('times by the worker alone, as the page’s own timers would', () => {
  const diminta: [id: number, ms: number][] = [];
  let pekerja: { onmessage?(pesan: { data: number }): void } = {};
  vi.stubGlobal(
    'Worker',
    class {
      onmessage = undefined;
      constructor() {
        pekerja = this;
      }
      postMessage = (isi: [number, number]) => void diminta.push(isi);
    },
  );
  /** The worker answers all that it was asked for so far. */
  const bangunkan = () => {
    // `splice(0)` empties the list first, so what a repeating timer asks for during this round
    // waits for the next.
    for (const [data] of diminta.splice(0)) pekerja.onmessage?.({ data });
  };
  jagaTimer();

  const log: unknown[] = [];
  const catat = (...isi: unknown[]) => void log.push(...isi);
  setTimeout(catat, 20, 'sekali', 1);
  clearTimeout(setTimeout(catat, 5, 'batal'));
  const ulang = setInterval(catat, 100, 'ulang');
  // The cancelled timer was requested too; its answer finds no task.
  expect(diminta.map(([, ms]) => ms)).toEqual([20, 5, 100]);
  bangunkan();
  bangunkan();
  clearInterval(ulang);
  bangunkan();
  expect(log).toEqual(['sekali', 1, 'ulang', 'ulang']);
  expect(diminta).toEqual([]);
});
