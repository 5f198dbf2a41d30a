/*
 * Presses real keys in a browser page: one arrow gives throttle and right at once, a lost focus
 * drops held keys, and typing in a form field does not steer.
 */
import { expect, it } from 'vitest';
import { bukaHalaman } from '../../uji/peramban';

it('reads held keys, but not while somebody types', async () => {
  const hal = await bukaHalaman();
  await hal.evaluate(async () => {
    const { buatInput } = await import('/game/runtime/input.ts');
    document.body.innerHTML = '<input>';
    Object.assign(window, { masukan: buatInput() });
  });
  // The flags are getters, so each read spreads them into a plain copy of that moment.
  const baca = () => hal.evaluate(() => ({ ...(window as unknown as { masukan: object }).masukan }));
  await hal.keyboard.down('ArrowRight');
  expect(await baca()).toMatchObject({ gas: true, kanan: true, rem: false });
  await hal.evaluate(() => dispatchEvent(new Event('blur')));
  expect(await baca()).toMatchObject({ gas: false });
  await hal.keyboard.up('ArrowRight');
  await hal.focus('input');
  await hal.keyboard.down('KeyA');
  expect(await baca()).toMatchObject({ kiri: false });
  expect(hal.galat).toEqual([]);
});
