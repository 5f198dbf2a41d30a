import { expect, it } from 'vitest';
import { bukaHalaman } from '../uji/peramban';

it('loads the one part that the address asks for, after the bridge to the phone app', async () => {
  const hal = await bukaHalaman();
  const diminta: string[] = [];
  hal.on('request', (minta) => diminta.push(minta.url()));
  await hal.goto(new URL('/game/?game=bendungan&hp=1', hal.url()).href);
  await hal.waitForFunction(() => document.querySelector('#hud')?.textContent);
  expect(await hal.textContent('#hud')).toBe('Waduk Bocor belum tersedia di versi ini.');
  expect(await hal.evaluate(() => window.__svHp?.game)).toBe('bendungan');
  expect(diminta.filter((alamat) => /three|tanjakan/.test(alamat))).toEqual([]);
  expect(await hal.evaluate(() => getComputedStyle(document.body).backgroundColor)).toBe('rgb(13, 16, 24)');
  expect(await hal.evaluate(async () => (await document.fonts.load('700 20px Orbitron')).length)).toBe(1);
  expect(hal.galat).toEqual([]);
});
