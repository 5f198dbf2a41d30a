/*
 * Runs the phone app in a browser against a started service and follows whole paths through the
 * report screens. One app serves all tests, while each test opens a page under an account of its
 * own. `klien` changes things on the service side and `hal` is the page where the effect is
 * checked. Screens update some time after a call, so most checks poll or wait for an element
 * instead of reading once.
 */
import type { Page } from 'playwright-core';
import { afterAll, beforeAll, expect, it } from 'vitest';
import { jalankanAplikasiHp } from '../../../uji/aplikasi-hp';

/**
 * Filled in `beforeAll`, so it may be used inside tests and hooks only.
 */
let app: Awaited<ReturnType<typeof jalankanAplikasiHp>>;
beforeAll(async () => {
  app = await jalankanAplikasiHp();
});
afterAll(() => app.tutup());

declare global {
  /** What the page handed to the share sheet. */
  var dibagikan: { title?: string; files?: File[] }[];
}

const rute = (hal: Page) => expect.poll(() => hal.evaluate(() => location.hash));
/**
 * Assigning a hash changes the route without loading the page again, so what the app holds in
 * memory stays.
 */
const ke = (hal: Page, hash: string) => hal.evaluate((baru) => location.assign(baru), hash);
/**
 * The lowercased name is both id and handle, which is what the hidden list is matched with.
 */
const gift = (name: string, unit: number) => {
  const handle = name.toLowerCase();
  return { t: 'gift', user: { id: handle, handle, name }, gift: 'Rose', giftId: 5655, unit, repeat: 1, end: true };
};

/** Runs in the page before the app: a share sheet that takes files. */
function pasangBagikan(): void {
  // This function is sent to the page as source text, so it must not use anything from the test
  // file's scope. `share` records its argument and resolves at once, so no system dialog holds up
  // the test.
  globalThis.dibagikan = [];
  Object.assign(navigator, {
    canShare: () => true,
    share: async (isi: ShareData) => void globalThis.dibagikan.push(isi),
  });
}

it('leads from the end of a live to who gave most, and shares them as a picture', async () => {
  const { hal, klien } = await app.buka('laporan@contoh.id', '#/hp/beranda', async (hal) => {
    // An init script runs again for every document, so it survives the reloads below, each time
    // with an empty `dibagikan`.
    await hal.addInitScript(pasangBagikan);
    await hal.route('**/game/index.html*', (jalur) => jalur.fulfill({ contentType: 'text/html', body: '' }));
  });
  await hal.locator('.hp-bilah').waitFor();
  await klien.panggil('PUT', '/v1/overlay', { widgets: { leaderboard: { sembunyi: ['budi'] } } });
  // The page loads again so that it starts with the hidden list just stored.
  await hal.reload();
  await hal.locator('.hp-bilah').waitFor();
  const { sesi } = await klien.mulaiLive();
  await rute(hal).toBe('#/hp/live');
  const { user } = gift('Sari', 0);
  // Wawan gives 900 and Budi 5; Sari's donation of Rp 10.000 shows up as 100 coins, which puts her
  // between them.
  await klien.acara(gift('Wawan', 900), gift('Budi', 5), { t: 'donasi', user, rp: 10_000 });
  await klien.panggil('POST', `/v1/sessions/${sesi}/end`);
  await rute(hal).toBe(`#/hp/selesai/${sesi}`);
  const pendukung = hal.getByRole('region', { name: 'Pendukung teratas' }).getByRole('listitem');
  // A hidden viewer keeps the place in the ranking; only the name is masked, down to its first and
  // last letter.
  await expect.poll(() => pendukung.allInnerTexts()).toEqual(['1\nWawan', '2\nSari', '3\nB•••i disembunyikan']);

  await hal.getByRole('link', { name: 'Lihat rincian' }).click();
  const gifter = hal.getByRole('region', { name: 'Gifter teratas live ini' });
  await expect.poll(() => gifter.getByRole('listitem').allInnerTexts()).toContain('2\nSari\n100\nkoin');
  // Wawan is not on the hidden list, so the masked name can only come from this switch.
  await gifter.getByRole('switch').click();
  await gifter.getByText('W•••n', { exact: true }).waitFor();

  await hal.getByRole('button', { name: 'Bagikan kartu MVP' }).click();
  await expect.poll(() => hal.evaluate(() => dibagikan.length)).toBe(1);
  // A File cannot be returned from `evaluate`, so the picture is decoded in the page and only
  // plain values come back.
  const kartu = await hal.evaluate(async () => {
    const [{ title, files }] = dibagikan;
    const { name, type } = files![0];
    const { width, height } = await createImageBitmap(files![0]);
    return { title, name, type, width, height };
  });
  expect(kartu).toEqual({ title: 'MVP live', name: 'kartu-mvp.png', type: 'image/png', width: 1080, height: 1350 });

  // The choice holds for every screen, also after a new start.
  await hal.reload();
  await ke(hal, '#/hp/peringkat');
  await hal.getByText('W•••n', { exact: true }).waitFor();
  expect(hal.galat).toEqual([]);
});

it('never shows a late reply under another range, nor a viewer whom the streamer hides', async () => {
  const jawab = (name: string) => ({ topGifters: [{ name, handle: name, koin: 5, gifts: 1 }] });
  const { hal, klien } = await app.buka('papan@contoh.id', '#/hp/beranda', async (hal) => {
    // The reply for 7 days, the range shown first, is held for 600 ms so that it arrives after the
    // change to 30 days.
    await hal.route('**/v1/stats?days=7', async (jalur) => {
      await new Promise((lanjut) => setTimeout(lanjut, 600));
      await jalur.fulfill({ json: jawab('Terlambat') });
    });
    await hal.route('**/v1/stats?days=30', (jalur) => jalur.fulfill({ json: jawab('Wawan') }));
  });
  await hal.locator('.hp-bilah').waitFor();
  // The entry has an @ and capitals while the reply says 'Wawan', so the match must ignore both.
  await klien.panggil('PUT', '/v1/overlay', { widgets: { leaderboard: { sembunyi: ['@WAWAN'] } } });
  await hal.reload();
  await ke(hal, '#/hp/peringkat');
  // The wait starts before the click, otherwise the reply could pass unnoticed.
  const terlambat = hal.waitForResponse('**/v1/stats?days=7');
  await hal.getByRole('radio', { name: '30 hari' }).click();
  const juara = hal.getByRole('list', { name: 'Tiga besar' });
  await juara.getByText('disembunyikan').waitFor();
  await terlambat;
  // One more frame gives a wrongly accepted reply the time to be drawn; without it the count of 0
  // would prove little.
  await hal.evaluate(() => new Promise(requestAnimationFrame));
  expect(await juara.innerText()).toContain('W•••n');
  expect(await hal.getByText('Terlambat').count()).toBe(0);
});

it('keeps a new release on the news screen until it is left, and then off the bell', async () => {
  const { hal } = await app.buka('kabar@contoh.id');
  await hal.getByRole('link', { name: 'Kabar, ada kabar baru' }).click();
  const rilis = hal.getByText(/^Yang baru di Sorvani/);
  await rilis.waitFor();
  // The first reply about the phone draws the list again.
  await expect.poll(() => hal.evaluate(() => hostUji.perintah.some(({ p }) => p === 'status'))).toBe(true);
  // Leaves time for the redraw that the reply causes, so that the count checks the list after it.
  await hal.evaluate(() => new Promise((lanjut) => setTimeout(lanjut, 100)));
  expect(await rilis.count()).toBe(1);
  // Leaving the news screen is what marks the release as seen; the link then has the plain name
  // 'Kabar'.
  await ke(hal, '#/hp/peringkat');
  await hal.getByRole('link', { name: 'Kabar', exact: true }).click();
  await hal.getByText('Belum ada kabar baru.').waitFor();
});
