/*
 * Runs the whole page of the 3D view against a played service and checks that a reload brings back
 * the round, the hit points and the running clock of the win mode. No frames arrive, so `main`
 * steps the game by hand, `keadaan` reads its state, and the socket handler sends the rules and
 * collects the results. The test then lets the clock run out and tries the landscape view and slow
 * motion in the same page.
 */
import type { Page } from 'playwright-core';
import { expect, it } from 'vitest';
import { bukaHalaman } from '../../../uji/peramban';
import type { PengendaliMenang } from '../inti/cara-menang';
import type { PeganganTanjakan } from '../sambungkan';
import type { Tanjakan3d } from './game';

/** The page's test handle with what this view adds to it. */
type Pegangan = PeganganTanjakan & { baru: PengendaliMenang; game: Tanjakan3d };

const siap = (hal: Page) =>
  expect.poll(() => hal.evaluate(() => 'baru' in (globalThis.SV ?? {})), { timeout: 60_000 }).toBe(true);

/** Plays without drawing. */
const main = (hal: Page, detik: number) =>
  hal.evaluate((detik) => {
    const { game } = globalThis.SV as Pegangan;
    // Only the drawing call is emptied; `game.render` itself still runs.
    game.G.rend.render = () => {};
    // Steps of 1/120 s: 4 s of play are 480 steps, done in one go without waiting for real time.
    for (let i = 0; i < 120 * detik; i++) game.step(1 / 120);
    game.render(1 / 60);
  }, detik);

const keadaan = (hal: Page) =>
  hal.evaluate(() => {
    const { game, baru } = globalThis.SV as Pegangan;
    const { fase, ronde, hp } = game.S;
    const { menang, zonaStart } = baru.keadaan();
    return { fase, ronde, hp, menang, zonaStart, x: game.car?.x, tema: game.G.tema?.kunci };
  });

it('goes on after a reload where it was, with the clock of its win mode', async () => {
  const hal = await bukaHalaman('/kosong', { viewport: { width: 240, height: 426 } });
  const hasil: Record<string, unknown>[] = [];
  // Lives outside the page, so it goes on over the reload: the first connection sends 0 and then
  // 1, the next one 1 and then 2.
  let wseq = 0;
  // Without frames nothing is drawn: compiling the shaders in software would take longer than all the rest.
  await hal.addInitScript(() => {
    globalThis.requestAnimationFrame = () => 0;
  });
  await hal.routeWebSocket(/\/v1\/game\/ws/, (ws) => {
    ws.onMessage((isi) => {
      const pesan = JSON.parse(String(isi));
      if (pesan.t === 'tn_hasil') hasil.push(pesan);
    });
    ws.send(JSON.stringify({ t: 'tn_dunia', sesi: 'sesi-1', wseq }));
    const aturan = { versi: 'poles', menang: 'timer', targetWin: 5 };
    ws.send(JSON.stringify({ t: 'tn_atur', wseq: ++wseq, aturan }));
  });
  await hal.goto(`${new URL(hal.url()).origin}/game/index.html?t=tiket&suara=0&kualitas=rendah&tema=3`);
  await siap(hal);
  await expect.poll(async () => (await keadaan(hal)).menang).toBe('timer');
  await main(hal, 4);
  // A wall that cannot break has no strength to tell.
  expect(await hal.evaluate(() => getComputedStyle(document.querySelector('.w-tembok')!).visibility)).toBe('hidden');
  // Puts the car in the start zone, whose clock must then pass 2.5 s within the 3 s played.
  await hal.evaluate(() => {
    const { car } = (globalThis.SV as Pegangan).game;
    if (car) car.x = -6;
  });
  await main(hal, 3);
  // The record of the win mode is written once a second.
  await hal.waitForTimeout(1100);
  // `main` does not wait for its seconds to pass, so real time has to go by before these 12 steps.
  await main(hal, 0.1);
  const sebelum = await keadaan(hal);
  expect(sebelum).toMatchObject({ fase: 'main', ronde: 3, tema: 'salju' });
  expect(sebelum.zonaStart.detik).toBeGreaterThan(2.5);

  await hal.reload();
  await siap(hal);
  await expect.poll(async () => (await keadaan(hal)).menang).toBe('timer');
  const sesudah = await keadaan(hal);
  expect(sesudah).toMatchObject({ fase: 'main', ronde: 3, tema: 'salju', hp: sebelum.hp });
  expect(sesudah.zonaStart).toMatchObject({ batas: sebelum.zonaStart.batas });
  expect(sesudah.zonaStart.detik).toBeGreaterThanOrEqual(sebelum.zonaStart.detik - 0.1);
  expect(Math.abs((sesudah.x ?? 0) - (sebelum.x ?? 0))).toBeLessThan(2);

  // The round is lost by the clock, and says so.
  await main(hal, 25);
  await expect.poll(() => hasil.at(0)).toMatchObject({ hasil: 'kalah', alasan: 'zonaStart' });

  await hal.setViewportSize({ width: 426, height: 240 });
  await expect.poll(() => hal.evaluate(() => (globalThis.SV as Pegangan).game.G.rig.width)).toBe(38);
  const laju = await hal.evaluate(async () => {
    const { game, loop } = globalThis.SV as Pegangan;
    game.G.gerakLambat?.(0.5, 0.05);
    // The second call is the slower and longer one; the end of the first after 0.05 s must not
    // bring back full speed, so 0.3 still holds at 100 ms.
    game.G.gerakLambat?.(0.3, 0.2);
    await new Promise((jadi) => setTimeout(jadi, 100));
    return loop.timeScale;
  });
  expect(laju).toBe(0.3);
  await expect.poll(() => hal.evaluate(() => globalThis.SV?.loop.timeScale)).toBe(1);
  expect(hal.galat).toEqual([]);
});
