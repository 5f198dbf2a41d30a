/*
 * Loads the runtime modules inside a browser page and watches them from outside. The first two
 * tests take over the page's clock and read the rows from `window.SV_UKUR`. The third clicks and
 * asks for the page's full-screen and wake state.
 */
import { expect, it } from 'vitest';
import { bukaHalaman } from '../../../uji/peramban';

it('measures the frames of the game and shows them at three taps in the corner', async () => {
  const hal = await bukaHalaman();
  const baca = () => hal.evaluate(() => [document.querySelector('#sv-ukur')?.textContent, window.SV_UKUR?.baris()]);
  await hal.clock.install();
  await hal.evaluate(async () => {
    const { pasangJembatanHp } = await import('/game/runtime/jembatan/jembatan-hp.ts');
    const { pasangUkur } = await import('/game/runtime/ukur/index.ts');
    const hp = pasangJembatanHp(new URLSearchParams('hp=1&fps=0'));
    const pertama = pasangUkur({ hp });
    if (pasangUkur({ hp }) !== pertama) throw new Error('two overlays');
    // The 101 calls make 100 gaps of 20 ms, and 1000 / 20 gives the 50 that the panel shows after
    // `1%`.
    for (let t = 0; t <= 2_000; t += 20) hp.bingkai?.(t);
    // A minute out of sight is no frame of a minute.
    dispatchEvent(new Event('sv-tampak'));
    // This call comes 60 seconds after the last one; `ftMaks` 20 and `f50` 0 below hold only if
    // that gap is dropped.
    hp.bingkai?.(62_000);
    hp.ws('tutup', { kode: 4010 });
  });
  await hal.clock.runFor(1_000);
  expect((await baca())[0]).toMatch(/^ukur .* fps · 1% 50\n>50md 0 · aksi 0\nsedang ∞ · \n.*ws tutup 4010$/);
  await hal.clock.runFor(10_000);
  expect((await baca())[1]).toEqual([
    expect.objectContaining({ ftMaks: 20, f50: 0, vis: [[expect.any(Number), 'tampak1']], batasFps: 0 }),
  ]);
  const panel = hal.locator('#sv-ukur');
  // The panel starts out visible, so the first three clicks hide it and the next three bring it
  // back.
  for (const terlihat of [false, true]) {
    for (let i = 0; i < 3; i++) await hal.mouse.click(1270, 10);
    expect(await panel.isVisible()).toBe(terlihat);
  }
});

it('closes a row every ten seconds without a bridge too', async () => {
  const hal = await bukaHalaman();
  await hal.clock.install({ time: 0 });
  // With the clock paused, only the jump below moves time, and it is exactly one row long.
  await hal.clock.pauseAt(3_600_000);
  await hal.evaluate(async () => void (await import('/game/runtime/ukur/index.ts')).pasangUkur());
  await hal.clock.fastForward(10_000);
  expect(await hal.evaluate(() => window.SV_UKUR?.baris())).toMatchObject([{ kualitas: '', batasFps: 0 }]);
});

it('turns the page full screen at the first touch and keeps the screen awake', async () => {
  const hal = await bukaHalaman();
  const kunci = await hal.evaluateHandle(async () => {
    const { pasangPenuh } = await import('/game/runtime/layar-penuh.ts');
    const kunci = { released: false };
    const nav = { wakeLock: { request: async () => ({ ...kunci }) } } as unknown as Navigator;
    return { penuh: pasangPenuh({ nav }), kunci };
  });
  const baca = () => kunci.evaluate(({ penuh }) => [document.fullscreenElement !== null, penuh.nyala]);
  // Keeping awake needs no touch, but browsers grant full screen only on a user's gesture.
  await expect.poll(baca).toEqual([false, true]);
  await hal.mouse.click(100, 100);
  await expect.poll(baca).toEqual([true, true]);
});
