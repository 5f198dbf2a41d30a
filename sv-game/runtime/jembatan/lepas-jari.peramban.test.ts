/*
 * Replaces a framed page while a finger rests on it, and checks that the page that follows still
 * hears a touch.
 */
import { expect, it } from 'vitest';
import { bukaHalaman } from '../../../uji/peramban';

it('leaves the touch to the next page of its frame, though it goes under a finger', async () => {
  const hal = await bukaHalaman('/kosong', { hasTouch: true });
  // The DevTools session sends the start and the end of a touch apart, so the frame can be
  // replaced in between.
  const layar = await hal.context().newCDPSession(hal);
  const sentuh = (type: 'touchStart' | 'touchEnd', ...touchPoints: { x: number; y: number }[]) =>
    layar.send('Input.dispatchTouchEvent', { type, touchPoints });
  async function buka() {
    await hal.evaluate(async () => {
      document.body.innerHTML = '<iframe src="/kosong" style="position: fixed; inset: 0"></iframe>';
      await new Promise((siap) => document.querySelector('iframe')?.addEventListener('load', siap));
    });
    const bingkai = hal.frames()[1];
    await bingkai.evaluate(async () => {
      const { lepasJariSaatPergi } = await import('/game/runtime/jembatan/lepas-jari.ts');
      lepasJariSaatPergi();
      addEventListener('pointerdown', () => {
        document.title += 'ketuk';
      });
    });
    return bingkai;
  }
  for (let i = 0; i < 2; i++) {
    const bingkai = await buka();
    await sentuh('touchStart', { x: 50, y: 50 });
    await expect.poll(() => bingkai.title()).toContain('ketuk');
    // The second round needs only its touch to be heard. In the first, the new iframe removes the
    // old one under the finger, and the touch ends only after that.
    if (i > 0) continue;
    await buka();
    await sentuh('touchEnd');
  }
});
