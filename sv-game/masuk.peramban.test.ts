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

it('has the game once the browser gives 3D, which it refuses for minutes after several crashes', async () => {
  const hal = await bukaHalaman('/kosong');
  await hal.addInitScript(() => {
    const asli = HTMLCanvasElement.prototype.getContext as (...isi: unknown[]) => unknown;
    HTMLCanvasElement.prototype.getContext = function (this: HTMLCanvasElement, ...isi: unknown[]) {
      const ditolak = Number(sessionStorage.ditolak ?? 0);
      if (isi[0] !== 'webgl2' || ditolak >= 5) return asli.apply(this, isi);
      sessionStorage.ditolak = ditolak + 1;
      return null;
    } as typeof HTMLCanvasElement.prototype.getContext;
  });
  await hal.goto(new URL('/game/index.html?game=pacu6', hal.url()).href);
  await hal.waitForFunction(() => globalThis.SV);
  expect(await hal.evaluate(() => sessionStorage.ditolak)).toBe('5');
});
