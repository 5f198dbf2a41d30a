/*
 * Tests the wiring between a real core, its HUD and the outside, without a view. One test plays
 * the service over a faked WebSocket, breaks the connection and reloads the page; the other frames
 * the game and talks to it by messages. Game time passes when `main` is called, while sockets and
 * polls run in real time, so each check first steps the game or waits for the reply it needs.
 */
import type { Frame, Page, WebSocketRoute } from 'playwright-core';
import { expect, it } from 'vitest';
import { bukaHalaman } from '../../uji/peramban';
import type { PeganganTanjakan } from './sambungkan';

interface Pesan {
  t: string;
  [medan: string]: unknown;
}

/** Starts a game without a view in the page: a core, its HUD, and the wiring under test. */
const mulaiGame = (hal: Page | Frame) =>
  hal.evaluate(async () => {
    // These run in the browser, so the modules are loaded by their address on the test server;
    // nothing from the test's own scope is reachable here.
    const { buatBusGift } = await import('/game/runtime/bus-gift.ts');
    const { buatLoopHalaman } = await import('/game/runtime/halaman/index.ts');
    const { buatIntiTanjakan } = await import('/game/tanjakan/inti/index.ts');
    const { buatHudTanjakan } = await import('/game/tanjakan/hud/index.ts');
    const { bungkusHud, sambungkanTanjakan } = await import('/game/tanjakan/sambungkan.ts');
    const root = document.createElement('div');
    root.style.cssText = 'position:fixed;inset:0';
    document.body.append(root);
    const hud = buatHudTanjakan(root);
    hud.setOverlay({});
    const bungkus = bungkusHud(hud);
    const bus = buatBusGift();
    const game = buatIntiTanjakan({ bus, input: { gas: false, rem: false }, hud: bungkus.hud });
    const loop = buatLoopHalaman({ langkah: true }, game);
    const q = new URLSearchParams(location.search);
    const { pulihan } = sambungkanTanjakan({ game, bungkus, bus, loop, demo: false, q });
    // Each 1/60 s frame is two steps of 1/120 s and one render, so `main(4)` makes 480 steps and
    // 240 renders. The HUD is updated once, at the end.
    const main = (detik: number) => {
      for (let i = 0; i < detik * 60; i++) {
        game.step(1 / 120);
        game.step(1 / 120);
        game.render(1 / 60);
      }
      bungkus.hud.update(game.keadaanHud());
    };
    // Later `evaluate` calls can't reach this closure, so it is left on the window. A reload
    // removes it, and `mulaiGame` has to run again.
    Object.assign(window, { main });
    // Tells whether a saved game was picked up: false on the first start, true after the reload.
    return pulihan !== null;
  });

const main = (hal: Page | Frame, detik: number) =>
  hal.evaluate((d) => (window as unknown as { main(detik: number): void }).main(d), detik);

it('plays what the service sends, reports back, and goes on after a reload', async () => {
  const hal = await bukaHalaman();
  const terima: Pesan[] = [];
  let soket: WebSocketRoute | undefined;
  // Lives outside the route handler, so the count goes on over reconnects: after the seven
  // messages below, the next connection is greeted with 7.
  let wseq = 0;
  await hal.routeWebSocket(/\/v1\/game\/ws/, (ws) => {
    soket = ws;
    ws.onMessage((isi) => void terima.push(JSON.parse(String(isi))));
    ws.send(JSON.stringify({ t: 'tn_dunia', sesi: 'sesi-1', wseq }));
  });
  const kirim = (...pesan: Pesan[]) => {
    for (const satu of pesan) soket?.send(JSON.stringify({ wseq: ++wseq, ...satu }));
  };
  const dari = (t: string) => terima.filter((p) => p.t === t);
  await hal.goto(`${hal.url()}?t=tiket`);
  expect(await mulaiGame(hal)).toBe(false);
  await expect.poll(() => dari('tn_status').length).toBeGreaterThan(0);
  // The road is that of the streamer's rules, however long they take.
  await main(hal, 4);
  expect(await hal.evaluate(() => (SV as PeganganTanjakan).game.status().fase)).toBe('siap');

  // The unknown kind `tidakAda` stands between valid gifts: those around it must still play, and
  // its event `g2` must leave no trace in the mirror.
  kirim(
    { t: 'tn_hud_minta', n: 1 },
    { t: 'tn_atur', aturan: { targetWin: 5 } },
    { t: 'tn_aksi', kind: 'jetKawan', n: 1, by: 'Ani', ev: 'g1' },
    { t: 'tn_aksi', kind: 'tidakAda', n: 1, by: 'Budi', ev: 'g2' },
    { t: 'tn_aksi', kind: 'wilayahMundur', km: 'wilayahMundur', n: 2, by: '<i>Citra', ev: 'g3', koin: 1 },
    { t: 'tn_cmd', do: 'win_tambah' },
    { t: 'tn_tim', on: true, maju: { n: 3 }, cara: { giftMaju: 7 } },
  );
  // The sender's `<` and `>` are stripped, so `<i>Citra` reads `iCitra`. It is looked for before
  // stepping on, because the announcement goes away by real time after a few seconds.
  await expect.poll(() => hal.locator('#tn-jurus.tampil span').textContent()).toBe('Iblis Lahar · iCitra ×2');
  await main(hal, 6);
  // The mirror sends many states: the last one is meant.
  const s = { fase: 'main', win: 1, targetWin: 5, skala: 1, lajuMaks: 120, tim: { maju: { n: 3 } } };
  await expect.poll(() => dari('tn_hud').at(-1)).toMatchObject({ s, ronde: [1, 'Padang rumput'] });
  // Every mirror message carries its own list of HUD calls, so they are joined before the search.
  // The check asks for certain calls, in any order and among others.
  const panggilan = dari('tn_hud').flatMap((p) => p.ev as [string, unknown[]][]);
  expect(panggilan.map(([nama, isi]) => `${nama} ${isi[0]}`)).toEqual(
    expect.arrayContaining(['sorot g1', 'sorot g3', 'winGift 1', 'toast jetKawan']),
  );
  expect(panggilan.some(([, isi]) => isi[0] === 'g2')).toBe(false);

  // A result that falls into a broken connection follows when it is back.
  await soket?.close({ code: 1006 });
  // The win command made it 1, and winning the round makes it 2, the number that the late result
  // has to carry.
  await hal.evaluate(() => (SV as PeganganTanjakan).game.akhiri('menang'));
  expect(dari('tn_hasil')).toEqual([]);
  await expect.poll(() => dari('tn_hasil')).toMatchObject([{ hasil: 'menang', ronde: 1, win: 2 }]);

  // Nobody answered it, so it may have been lost: it comes once more, and never again after the answer.
  await soket?.close({ code: 1006 });
  await expect.poll(() => dari('tn_hasil').length).toBe(2);
  kirim({ t: 'tn_podium' });

  await main(hal, 1);
  // The page's game is gone after this, but `terima`, `wseq` and the route belong to the test and
  // go on, so the counts below include what came before.
  await hal.reload();
  expect(await mulaiGame(hal)).toBe(true);
  expect(await hal.evaluate(() => (SV as PeganganTanjakan).game.status())).toMatchObject({
    fase: 'hasil',
    win: 2,
    ronde: 1,
  });
  expect(await hal.locator('.h-hasil').textContent()).toContain('MENANG!');
  await expect.poll(() => hal.evaluate(() => SV?.keadaan.sambungan()?.keadaan().dunia)).toBe(true);
  // Waiting for two more status messages gives a wrongly repeated result time to arrive before the
  // count of two is checked.
  const status = dari('tn_status').length;
  await expect.poll(() => dari('tn_status').length).toBeGreaterThan(status + 1);
  expect(dari('tn_hasil')).toHaveLength(2);
  expect(hal.galat).toEqual([]);
});

it('takes gifts and settings from the page that frames it, and reports the boxes of its widgets', async () => {
  const hal = await bukaHalaman();
  await hal.evaluate(() => {
    const diterima: unknown[] = [];
    addEventListener('message', (e) => diterima.push(e.data));
    Object.assign(window, { diterima });
    document.body.innerHTML = '<iframe name="game" src="/kosong?a" width="720" height="405"></iframe>';
  });
  await expect.poll(() => hal.frame('game')?.url()).toContain('kosong');
  const game = hal.frame('game') as Frame;
  // The game is built inside the frame's document, which has to be loaded first.
  await game.waitForLoadState();
  await mulaiGame(game);
  await hal.evaluate(() => {
    frames[0].postMessage({ sv: 'gift', kind: 'roket', n: 2, by: 'Ani' }, '*');
    frames[0].postMessage({ sv: 'atur', aturan: { targetWin: 7 } }, '*');
    frames[0].postMessage({ sv: 'set', overlay: {}, editor: true }, '*');
  });
  const baca = () => hal.evaluate(() => (window as unknown as { diterima: Record<string, unknown>[] }).diterima);
  // Exact and in order: the ready message, then a single report, since unchanged boxes are not
  // sent again.
  await expect.poll(async () => (await baca()).map((p) => p.sv)).toEqual(['game-siap', 'tn-kotak']);
  const [, { arah, kotak }] = await baca();
  // The frame is 720 by 405, wider than tall.
  expect(arah).toBe('datar');
  expect(kotak).toHaveProperty('win');
  // One gift message with `n: 2` counts as 2 on the bus.
  expect(await game.evaluate(() => [SV?.bus.total, (SV as PeganganTanjakan).game.S.aturan.targetWin])).toEqual([2, 7]);
});
