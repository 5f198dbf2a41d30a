/*
 * Drives the 2D page in a browser with both of its inputs held by hand: the request for rig.json
 * stays unanswered, and the test itself speaks for the service on the socket. The rules go in
 * first and the art second, and the round's time may run only once both are there. The last steps
 * watch which kit pictures are requested and whether the page's widgets show as the overlay
 * changes.
 */
import type { Route, WebSocketRoute } from 'playwright-core';
import { expect, it } from 'vitest';
import { bukaHalaman } from '../../../uji/peramban';
import type { Pegangan2d } from './mulai';

const SABAR = { timeout: 60_000 };

it('counts down only with both art and rules, and paints its boards in place of the widgets', async () => {
  const hal = await bukaHalaman('/kosong', { viewport: { width: 240, height: 426 } });
  let seni: Route | undefined;
  let soket: WebSocketRoute | undefined;
  const kirim = (pesan: object) => soket?.send(JSON.stringify(pesan));
  // Keeps the request without answering it, so the page goes on waiting for its art until
  // `continue` below.
  await hal.route('**/tanjakan2d/rig.json', (jalur) => {
    seni = jalur;
  });
  await hal.routeWebSocket(/\/v1\/game\/ws/, (ws) => {
    soket = ws;
  });
  // With the page's timers held, neither wait can run out on a slow machine.
  await hal.clock.install({ time: 0 });
  await hal.clock.pauseAt(60_000);
  await hal.goto(`${new URL(hal.url()).origin}/game/index.html?t=tiket&tampilan=2d&suara=0&kualitas=rendah`);
  await expect.poll(() => Boolean(soket && seni), SABAR).toBe(true);
  const keadaan = () =>
    hal.evaluate(() => {
      const { S, V, track } = (SV as Pegangan2d).game2d;
      const widget = getComputedStyle(document.querySelector('.w-progres')!).visibility;
      return { jalan: S.faseT > 0, siap: V.siapGambar, panjang: track?.finish, widget };
    });

  kirim({ t: 'tn_dunia', sesi: 'sesi-1', wseq: 0 });
  kirim({ t: 'tn_atur', wseq: 1, aturan: { panjangArena: 5000 } });
  await expect.poll(keadaan, SABAR).toMatchObject({ panjang: 5000 });
  // Gives a countdown that ignored the missing art time to start and so fail the next check.
  await hal.clock.runFor(600);
  expect(await keadaan()).toMatchObject({ jalan: false, siap: false, widget: 'hidden' });

  // Must listen before the art is released, because its arrival sets off these requests.
  const seniKit = new Set<string>();
  hal.on('request', (minta) => {
    const [, nama] = /\/tanjakan25\/(?:splash|poles)\/(?:.*\/)?(.+)\.webp/.exec(minta.url()) ?? [];
    if (nama) seniKit.add(nama);
  });
  await seni?.continue();
  await expect.poll(keadaan, SABAR).toMatchObject({ siap: true, jalan: false });
  await hal.clock.runFor(200);
  expect(await keadaan()).toMatchObject({ jalan: true });
  // The result shows the streamer's own car, not the pictures of the other view's. Only large gifts bring a giant.
  const raksasa = ['maju', 'mundur'].flatMap((tim) => [199, 299, 499, 99, 999].map((koin) => `${tim}-${koin}`));
  // Compares in order of first request: the podium, then five icons for each team, and no card
  // among them.
  await expect.poll(() => [...seniKit], SABAR).toEqual(['momen-podium', ...raksasa]);

  // Without its ribbons the view shows the kit's cards.
  kirim({ t: 'tn_set', overlay: { gaya: 'tv', baru: { pita: { on: false } } } });
  await expect.poll(() => [...seniKit], SABAR).toEqual(expect.arrayContaining(['maju4', 'mundur-1']));
  await expect.poll(keadaan, SABAR).toMatchObject({ widget: 'visible' });
  kirim({ t: 'tn_set', overlay: { gaya: '' } });
  await expect.poll(keadaan, SABAR).toMatchObject({ widget: 'hidden' });
});
