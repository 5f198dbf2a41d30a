/*
 * Drives the phone app in a real browser and checks its routes, its game frame and the commands it
 * sends to the host. The tests share one running app, but each opens a page under an account of
 * its own. `klien` acts on the service from outside the page, for example to start or end a live,
 * while `hostUji` inside the page records commands and plays the host's events. The page reacts
 * some time after each step, so most checks poll or wait for an element before the next step is
 * taken.
 */
import type { Page } from 'playwright-core';
import { afterAll, beforeAll, expect, it } from 'vitest';
import { jalankanAplikasiHp } from '../../uji/aplikasi-hp';

let app: Awaited<ReturnType<typeof jalankanAplikasiHp>>;
beforeAll(async () => {
  app = await jalankanAplikasiHp(true);
});
afterAll(() => app.tutup());

/**
 * Gives a polling expectation: `await rute(hal).toBe(...)` reads the hash again until it matches
 * or time runs out.
 */
const rute = (hal: Page) => expect.poll(() => hal.evaluate(() => location.hash));
/**
 * Returns once the hash is set, not once the app has reacted, so a check of the result has to
 * poll.
 */
const ke = (hal: Page, hash: string) =>
  hal.evaluate((baru) => {
    location.hash = baru;
  }, hash);
/**
 * Each command becomes one string, such as `penuh {"on":true}`, so that order and data can be
 * compared together.
 */
const perintah = (hal: Page) => hal.evaluate(() => hostUji.perintah.map(({ p, d }) => `${p} ${JSON.stringify(d)}`));
const kembali = (hal: Page) => hal.evaluate(() => hostUji.siarkan('kembali'));

/** A game page that only says it is ready, and remembers what it is told. */
const GAME = `<!doctype html><body style="background:#063"><script>
  globalThis.pesan = [];
  addEventListener('message', (e) => pesan.push(e.data));
  globalThis.penuhSaatDisentuh = [];
  addEventListener('click', () => penuhSaatDisentuh.push(parent.hostUji.perintah.some(({ p }) => p === 'penuh')));
  parent.postMessage({ sv: 'siap', game: 'tanjakan' }, location.origin);
</script>`;

it('keeps every address inside the phone app', async () => {
  const { hal } = await app.buka('rute@contoh.id', '#/game/tangga/aksigame/tim-donasi');
  await rute(hal).toBe('#/hp/game/tangga/atur/donasi');
  await ke(hal, '#/hp/game');
  await hal.locator('.hp-bilah').waitFor();
  // An unknown screen falls back to beranda. The PC address below instead leaves the user on
  // bantuan with a notice, which is why bantuan is opened first: the two outcomes can then be told
  // apart.
  await ke(hal, '#/hp/xyz');
  await rute(hal).toBe('#/hp/beranda');
  await ke(hal, '#/hp/bantuan');
  await ke(hal, '#/akun/perangkat/obs');
  await rute(hal).toBe('#/hp/bantuan');
  await hal.getByText('Bagian ini ada di aplikasi PC.').waitFor();

  // A screen begins at its top, but is found again as it was left.
  const gulir = () => hal.evaluate(() => scrollY);
  // The page hears of it with the next frame.
  const turun = () =>
    hal.evaluate(() => {
      scrollTo(0, 120);
      return new Promise((lanjut) => requestAnimationFrame(() => lanjut(scrollY)));
    });
  // Polls the scrolling itself, not just the position: while the page is still too short the
  // browser stops before 120, and the next try scrolls again.
  await expect.poll(turun).toBe(120);
  await ke(hal, '#/hp/akun');
  await expect.poll(gulir).toBe(0);
  await hal.goBack();
  await expect.poll(gulir).toBe(120);

  // The sign-in is the phone host's: this page can only ask it.
  expect(await hal.evaluate(() => JSON.stringify(localStorage))).not.toContain('refresh');
  // The first back leads from bantuan to beranda; the second, already at beranda, asks the host to
  // put the app in the background.
  await kembali(hal);
  await rute(hal).toBe('#/hp/beranda');
  await kembali(hal);
  await expect.poll(() => perintah(hal)).toContain('keBelakang {}');
  // The module is loaded inside the page by its served path. The cast to string keeps TypeScript
  // from trying to resolve that path.
  await hal.evaluate(async () => (await import('/sambungan/akun/masuk.ts' as string)).keluarAkun());
  await rute(hal).toBe('#/hp/masuk');
  await ke(hal, '#/hp/akun');
  await rute(hal).toBe('#/hp/masuk');
  expect(hal.galat).toEqual([]);
});

it('runs a live from its start guide to its results with one game frame', async () => {
  // Counts the loads of the game page. It must still be 1 at the end, after the live was left and
  // entered again.
  let muatan = 0;
  const { hal, klien } = await app.buka('live@contoh.id', '#/hp/beranda', (hal) =>
    hal.route('**/game/index.html*', (jalur) => {
      muatan++;
      return jalur.fulfill({ contentType: 'text/html', body: GAME });
    }),
  );
  await hal.locator('.hp-bilah').waitFor();
  const setelan = '/v1/games/tanjakan/settings';
  const { settings } = (await klien.panggil('GET', setelan)).isi;
  // Builds on the stored settings, so the PUT changes only these two values. The frame's address
  // must then follow `versiPilih`, 2d, and not `tampilan`, 2.5d.
  const aturan = { ...settings.aturan, tampilan: '2.5d', versiPilih: '2d' };
  await klien.panggil('PUT', setelan, { settings: { ...settings, aturan } });
  const { sesi } = await klien.mulaiLive();
  await rute(hal).toBe('#/hp/live');
  const bingkai = await hal.waitForSelector('iframe');
  const isi = await bingkai.contentFrame();
  // The game page fills this global in the same script that adds its click listener, so once it
  // exists no click can be missed.
  await isi!.waitForFunction(() => 'penuhSaatDisentuh' in globalThis);
  await hal.getByRole('button', { name: 'Mulai main' }).click();
  // The tap wakes its sound before the request for full screen uses it up, and so does every later one beside the game.
  await hal.keyboard.press('Shift');
  // One entry per click that reached the game: at the first no 'penuh' had been sent yet, at the
  // one caused by the Shift key it had.
  expect(await isi!.evaluate('penuhSaatDisentuh')).toEqual([false, true]);
  // A phone that is too weak for another view never loads it.
  expect(await bingkai.getAttribute('src')).toContain('&tampilan=2d#t=');
  const pesan = () => isi!.evaluate(() => JSON.stringify((globalThis as { pesan?: unknown }).pesan));
  await expect.poll(pesan).toContain('{"sv":"tampak","on":true}');

  await kembali(hal);
  await hal.getByRole('dialog', { name: 'Laci live' }).waitFor();
  await hal.getByRole('button', { name: 'Ke Beranda' }).click();
  // Anchored to the end of the list, so it is the latest message that must say the game is hidden;
  // an earlier one would not do.
  await expect.poll(pesan).toMatch(/"on":false}]$/);
  // Wanders through other screens while the live runs. However many were opened, one back from
  // beranda must return to the live.
  for (const hash of ['#/hp/lainnya', '#/hp/game', '#/hp/akun', '#/hp/bacaan']) await ke(hal, hash);
  await ke(hal, '#/hp/akun');
  await rute(hal).toBe('#/hp/beranda');
  await kembali(hal);
  await rute(hal).toBe('#/hp/live');
  await expect.poll(pesan).toMatch(/"on":true}]$/);
  // One load and a frame element still in the document together show that the same game kept
  // running, hidden, and was not mounted again.
  expect([muatan, await bingkai.evaluate((satu) => satu.isConnected)]).toEqual([1, true]);

  await ke(hal, '#/hp/game');
  await klien.panggil('POST', `/v1/sessions/${sesi}/end`);
  await rute(hal).toBe(`#/hp/selesai/${sesi}`);
  const urutan = (await perintah(hal)).filter((satu) => /^(mulaiLive|selesaiLive|penuh|layarMenyala)/.test(satu));
  // Checked only in part, for the heartbeat address and its interval of 25000 ms.
  expect(urutan[0]).toContain(`/v1/sessions/${sesi}/detak","tiapMs":25000`);
  // The first two on/off pairs of 'penuh' belong to the two visits to the live screen. The last
  // 'off' comes with the end of the live, after 'selesaiLive', although full screen was already
  // off.
  expect(urutan.slice(1)).toEqual([
    'layarMenyala {"on":true}',
    'penuh {"on":true}',
    'penuh {"on":false}',
    'penuh {"on":true}',
    'penuh {"on":false}',
    'selesaiLive {"kabar":true}',
    'penuh {"on":false}',
    'layarMenyala {"on":false}',
  ]);
  expect(hal.galat).toEqual([]);
});

it('shows the start guide only until viewers see the live from another phone', async () => {
  const { hal, klien } = await app.buka('tablet@contoh.id', '#/hp/beranda', (hal) =>
    hal.route('**/game/index.html*', (jalur) => jalur.fulfill({ contentType: 'text/html', body: GAME })),
  );
  await hal.locator('.hp-bilah').waitFor();
  const { tiket } = await klien.mulaiLive();
  await hal.getByRole('button', { name: 'Mulai main' }).waitFor();
  const game = klien.game(tiket);
  // Plays the game on another device. `terlihat: true` is what closes the guide here, and this
  // page must go to beranda without a game frame of its own.
  game.kirim({ t: 'tn_status', fase: 'main', ronde: 1, fps: 30, terlihat: true });
  await rute(hal).toBe('#/hp/beranda');
  await hal.reload();
  await hal.getByText('Lereng Berani sedang berjalan').waitFor();
  expect(await hal.locator('iframe').count()).toBe(0);
  await hal.getByRole('link', { name: 'Kembali ke live' }).first().click();
  await hal.getByRole('button', { name: 'Buka laci live' }).waitFor();
  game.tutup();
  expect(hal.galat).toEqual([]);
});

it('lets go of a phone live that a live on the PC has replaced', async () => {
  const { hal, klien } = await app.buka('ganti@contoh.id', '#/hp/beranda', (hal) =>
    hal.route('**/game/index.html*', (jalur) => jalur.fulfill({ contentType: 'text/html', body: GAME })),
  );
  await hal.locator('.hp-bilah').waitFor();
  await klien.mulaiLive();
  await rute(hal).toBe('#/hp/live');
  // As after an outage: the next greeting of the service already carries the other live.
  await hal.evaluate(async () => {
    const { terapkanSesi } = await import('/sambungan/live/ikuti-sesi.ts' as string);
    terapkanSesi({ id: 'pc', asal: 'pc', status: 'live', gameCode: 'tanjakan', gameId: 'tanjakan', startedAt: 1 });
  });
  await rute(hal).toBe('#/hp/beranda');
  await expect.poll(() => perintah(hal)).toContain('selesaiLive {"kabar":true}');
  await hal.evaluate(async () => (await import('/sambungan/live/ikuti-sesi.ts' as string)).terapkanSesi(null));
  // A fixed wait, because the point is that nothing happens: a poll would pass at once, before a
  // late change of route could show.
  await hal.waitForTimeout(200);
  await rute(hal).toBe('#/hp/beranda');
});

it('takes the phone host out of a live that ended while the page was gone', async () => {
  // Init scripts run before the page's own, so the app finds the stored live at startup, though
  // this account has none running.
  const { hal } = await app.buka('lama@contoh.id', '#/hp/beranda', (hal) =>
    hal.addInitScript(() => localStorage.setItem('sv_hp_sesi', 'lama')),
  );
  await expect.poll(() => perintah(hal)).toContain('selesaiLive {"kabar":true}');
});
