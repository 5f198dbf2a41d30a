import { expect, it } from 'vitest';
import { bukaHalaman } from '../uji/peramban';

it('loads the one part that the address asks for, after the bridge to the phone app', async () => {
  const hal = await bukaHalaman('/kosong');
  const diminta: string[] = [];
  hal.on('request', (minta) => diminta.push(minta.url()));
  await hal.goto(new URL('/game/index.html?game=pentoldaki&hp=1&langkah=1', hal.url()).href);
  await hal.waitForFunction(() => globalThis.SV);
  expect(await hal.textContent('#hud')).toContain('GENG OYEN');
  expect(await hal.evaluate(() => window.__svHp?.game)).toBe('pentoldaki');
  expect(diminta.filter((alamat) => /\/mulai\.ts/.test(alamat))).toEqual([expect.stringContaining('/pentoldaki/')]);
  expect(await hal.evaluate(() => getComputedStyle(document.body).backgroundColor)).toBe('rgb(13, 16, 24)');
  expect(await hal.evaluate(async () => (await document.fonts.load('700 20px Orbitron')).length)).toBe(1);
  expect(hal.galat).toEqual([]);
});
