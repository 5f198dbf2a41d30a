/*
 * Follows the lending of sound through a fake `AudioContext` and a fake event target, on faked
 * timers: first no gesture, then a click, then a window that no longer asks.
 */
import { afterEach, expect, it, vi } from 'vitest';
import { sediakanSuara } from './pinjaman';

afterEach(() => {
  vi.unstubAllGlobals();
  vi.useRealTimers();
});

it.each([
  ['each sound', false],
  ['the page', true],
])(
  'a browser where a gesture opens %s: lends what is open, and says when a window waits for a click',
  async (_, lekat) => {
    vi.useFakeTimers();
    const halaman = new EventTarget();
    vi.stubGlobal('addEventListener', halaman.addEventListener.bind(halaman));
    let diklik = false;
    vi.stubGlobal(
      'AudioContext',
      class {
        suspend = vi.fn(async () => {});
        close = vi.fn(async () => {});
        /**
         * Without a gesture the promise stays pending forever instead of being rejected.
         */
        resume = () => (diklik ? Promise.resolve() : new Promise(() => {}));
      },
    );
    const klik = async () => {
      diklik = true;
      halaman.dispatchEvent(new Event('touchend'));
      await vi.advanceTimersByTimeAsync(0);
      // After the click, later resumes succeed only where one gesture opens the whole page.
      diklik = lekat;
    };
    const kabari = vi.fn();
    // Asks once a second, as a waiting window would, and stops at the first loan.
    const tanya = async (detik: number) => {
      for (let i = 0; i < detik; i++) {
        if (globalThis.svPinjamSuara?.()) return true;
        await vi.advanceTimersByTimeAsync(1000);
      }
      return false;
    };
    const lepas = sediakanSuara(kabari);
    expect([await tanya(2), kabari.mock.calls]).toEqual([false, []]);
    expect([await tanya(3), kabari.mock.lastCall]).toEqual([false, [true]]);
    await klik();
    expect([await tanya(1), kabari.mock.lastCall]).toEqual([true, [false]]);
    await vi.advanceTimersByTimeAsync(0);
    // A second loan needs no new click only in the browser where the first one opened the page.
    expect(await tanya(5)).toBe(lekat);
    // The window was closed.
    await vi.advanceTimersByTimeAsync(5000);
    expect(kabari.mock.lastCall).toEqual([false]);
    lepas();
  },
);
