/*
 * Opens the game's entry page in a real browser and checks what it loads, what it stores and how
 * it copes without 3D. Each test starts on a blank page of the same origin, so that listeners,
 * stored values or a patched canvas are in place before the game's first code runs.
 */
import { expect, it } from 'vitest';
import { bukaHalaman } from '../uji/peramban';

it('loads the one part that the address asks for, after the bridge to the phone app', async () => {
  const hal = await bukaHalaman('/kosong');
  const diminta: string[] = [];
  hal.on('request', (minta) => diminta.push(minta.url()));
  const alamat = new URL('/game/index.html?game=pentoldaki&hp=1&langkah=1', hal.url()).href;
  const bingkai = await hal.evaluateHandle((src) => {
    const iframe = document.body.appendChild(document.createElement('iframe'));
    return Object.assign(iframe, { src });
  }, alamat);
  const game = (await bingkai.contentFrame())!;
  await game.waitForFunction(() => globalThis.SV);
  expect(await game.textContent('#hud')).toContain('GENG OYEN');
  expect(await game.evaluate(() => window.__svHp?.game)).toBe('pentoldaki');
  // Exactly one start module may be requested, and it has to be this game's.
  expect(diminta.filter((alamat) => /\/mulai\.ts/.test(alamat))).toEqual([expect.stringContaining('/pentoldaki/')]);
  expect(await game.evaluate(() => getComputedStyle(document.body).backgroundColor)).toBe('rgb(13, 16, 24)');
  // The load resolves to the matching font faces. The list would be empty if the page declared no
  // such font.
  expect(await game.evaluate(async () => (await document.fonts.load('700 20px Orbitron')).length)).toBe(1);
  expect(hal.galat).toEqual([]);
});

it("leaves the phone's live alone when a stranger's link with a made-up ticket opens it in a tab", async () => {
  const hal = await bukaHalaman('/kosong');
  const awal = { 'sv.jendela.game': 'pentoldaki|asli', 'sv.keadaan.pentoldaki': '{}', 'sv.wseq.pentoldaki': '{}' };
  await hal.evaluate((isi) => Object.assign(localStorage, isi), awal);
  // Waiting starts before the navigation, or the event could be missed. The storage is read only
  // after the page has opened its socket.
  const ditolak = hal.waitForEvent('websocket');
  await hal.goto(new URL('/game/index.html?game=pentoldaki&hp=1#t=palsu', hal.url()).href);
  await ditolak;
  // Further keys are allowed, but the three set above must be unchanged.
  expect(await hal.evaluate(() => ({ ...localStorage }))).toMatchObject(awal);
});

it('has the game once the browser gives 3D, which it refuses for minutes after several crashes', async () => {
  const hal = await bukaHalaman('/kosong');
  await hal.addInitScript(() => {
    const asli = HTMLCanvasElement.prototype.getContext as (...isi: unknown[]) => unknown;
    HTMLCanvasElement.prototype.getContext = function (this: HTMLCanvasElement, ...isi: unknown[]) {
      // The count is kept in sessionStorage because it outlives a reload, while this script runs
      // anew on each load. The first five requests for webgl2 get null and the sixth gets the real
      // context. Storage holds strings, hence Number here and '5' below.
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
