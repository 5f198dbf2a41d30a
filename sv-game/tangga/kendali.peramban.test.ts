/*
 * Sends key events to a real browser page and reads the controls one tick at a time through ambil.
 */
import { expect, it } from 'vitest';
import { bukaHalaman } from '../../uji/peramban';

it('gives one jump for a held key, lets go with the focus, and leaves typing alone', async () => {
  const hal = await bukaHalaman();
  const kendali = await hal.evaluateHandle(async () => {
    document.body.innerHTML = '<input>';
    return (await import('/game/tangga/kendali.ts')).buatKendali();
  });
  const ambil = () => kendali.evaluate((satu) => satu.ambil());
  await hal.keyboard.down('KeyD');
  await hal.keyboard.down('Space');
  expect(await ambil()).toMatchObject({ maju: true, lompat: true });
  // The key is still down, so this arrives as an auto-repeat, which must not jump again.
  await hal.keyboard.down('Space');
  expect(await ambil()).toMatchObject({ maju: true, lompat: false });
  // Releasing the arrow must not stop the host while KeyD is held.
  await hal.keyboard.press('ArrowRight');
  expect(await ambil()).toMatchObject({ maju: true });
  // Clears KeyD, which is never released here.
  await hal.evaluate(() => dispatchEvent(new Event('blur')));
  await hal.focus('input');
  await hal.keyboard.down('KeyA');
  expect(await ambil()).toMatchObject({ maju: false, mundur: false });
});
