/*
 * Drives the phone's settings pages in a real browser page and compares what they say with what
 * the service has stored. One application is started for all the tests, and each test opens it
 * through `buka` under a name that no other test uses. Edits are made as a user would make them,
 * then read back over the settings route until they match. Two tests go on to start a live, send
 * it a viewer's event and check the message that reaches the game window, so the page's promise is
 * held against the game's behaviour.
 */
import { afterAll, beforeAll, expect, test } from 'vitest';
import { eventGift } from '../../../sv-game/shared/lomba';
import { jalankanAplikasiHp } from '../../../uji/aplikasi-hp';

// The phone's gift list and free actions, against the real service.

let aplikasi: Awaited<ReturnType<typeof jalankanAplikasiHp>>;
beforeAll(async () => {
  aplikasi = await jalankanAplikasiHp();
});
afterAll(() => aplikasi.tutup());

/**
 * Opens a page for `nama` and moves it to one tab of a game's settings. `isi` is spread over the
 * stored settings one level deep, so a key such as `aturan` is sent as given, without the old
 * values inside it.
 */
async function buka(nama: string, id: string, tab: string, isi?: object) {
  const { hal, klien } = await aplikasi.buka(`${nama}@contoh.id`);
  const jalur = `/v1/games/${id}/settings`;
  const baca = async () => (await klien.panggil('GET', jalur)).isi.settings;
  // Stored before the move to the tab, so that the tab opens on these settings.
  if (isi) await klien.panggil('PUT', jalur, { settings: { ...(await baca()), ...isi } });
  // Only the hash changes, so the app's own router shows the tab and the document is not loaded
  // again.
  await hal.evaluate((ke) => location.assign(ke), `#/hp/game/${id}/atur/${tab}`);
  // `name` matches part of a label, so "Meter tiap dorongan like" also finds the field whose label
  // goes on with "(0 = otomatis)".
  async function ketik(name: string, teks: string) {
    await hal.getByRole('spinbutton', { name }).fill(teks);
    await hal.keyboard.press('Enter');
  }
  // `tersimpan` reads the settings again and again until the matcher holds, which covers the delay
  // of an automatic save. It checks nothing unless it is awaited.
  return { hal, klien, baca, ketik, tersimpan: () => expect.poll(baca) };
}

test('a finger drags one of 40 rows without a layout read or a scroll, and saves once', async () => {
  const events = Array.from({ length: 40 }, (_, i) => eventGift(`g${i}`, `Gift ${i}`, 0, 1, 'maju1'));
  const { hal, baca } = await buka('seret', 'kualibelanga', 'urut', { events });
  const pegangan = hal.getByRole('button', { name: 'Seret untuk memindah Gift 3', exact: true });
  // Hovering scrolls the handle into view first, so the box measured next has the viewport
  // coordinates that the touches need.
  await pegangan.hover();
  const kotak = (await pegangan.boundingBox()) ?? expect.unreachable();
  let kiriman = 0;
  // Counts the page's own saves. The setup's PUT came earlier, so it is not among them.
  hal.on('request', (minta) => (kiriman += Number(minta.method() === 'PUT' && minta.url().endsWith('/settings'))));
  // Touches go in through the DevTools protocol, so the browser treats them as a finger that could
  // also scroll the page. This needs Chromium.
  const cdp = await hal.context().newCDPSession(hal);
  const sentuh = (type: 'touchStart' | 'touchMove', dy: number) =>
    cdp.send('Input.dispatchTouchEvent', { type, touchPoints: [{ x: kotak.x + 20, y: kotak.y + 20 + dy }] });
  const gulir = await hal.evaluate(() => scrollY);

  await sentuh('touchStart', 0);
  await hal.locator('.diseret').waitFor();
  // Installed only after the drag has begun, because its start measures every row once and those
  // reads are allowed. The handle keeps pointing at the live counter in the page.
  const bacaan = await hal.evaluateHandle(() => {
    const hitung = { n: 0 };
    const asli = Element.prototype.getBoundingClientRect;
    Element.prototype.getBoundingClientRect = function () {
      hitung.n++;
      return asli.call(this);
    };
    return hitung;
  });
  for (const dy of [-30, -80, -150]) await sentuh('touchMove', dy);
  // Reads inline styles only, so looking at the rows adds nothing to the counter.
  const geseran = () =>
    hal.evaluate(() => [...document.querySelectorAll<HTMLElement>('[data-urut]')].map(({ style }) => style.translate));
  // Row 3 follows the finger by 150 px, rows 1 and 2 make room by a full row height, and rows 0
  // and 4 stay where they are.
  await expect
    .poll(async () => (await geseran()).slice(0, 5))
    .toEqual(['', expect.stringContaining('100%'), expect.stringContaining('100%'), '0px -150px', '']);
  // No layout read, the same scroll position and no save while the finger is still down.
  expect([await bacaan.evaluate(({ n }) => n), await hal.evaluate(() => scrollY), kiriman]).toEqual([0, gulir, 0]);

  await cdp.send('Input.dispatchTouchEvent', { type: 'touchEnd', touchPoints: [] });
  await hal.getByText('Tersimpan otomatis.', { exact: true }).waitFor();
  // Row 3 was dropped at index 1, so g1 and g2 each moved down by one.
  expect((await baca()).events.slice(0, 4).map(({ id }: { id: string }) => id)).toEqual(['g0', 'g3', 'g1', 'g2']);
  expect(kiriman).toBe(1);
  await hal.close();
});

test("a gift taken from the other team's row pushes for its new team as the row says", async () => {
  const { hal, klien } = await buka('pindah', 'kualibelanga', 'gift');
  await hal.getByRole('radio', { name: 'Tim BELANGA' }).click();
  await hal.getByRole('button', { name: 'Ganti gift TikTok' }).click();
  await hal.locator('.ubin-gift', { hasText: 'Rose' }).first().click();
  await hal.getByText('Rose dipindah dari Tim KUALI.').waitFor();
  await hal.locator('.hp-gt-kartu', { hasText: 'Rose' }).getByText('−3 m untuk Tim BELANGA').waitFor();
  // The live below must start from the stored change, so the save has to be finished first.
  await hal.getByText('Tersimpan otomatis.', { exact: true }).waitFor();
  await hal.close();

  const jendela = klien.game((await klien.mulaiLive('kualibelanga')).tiket);
  // Waits for the window's settings message, so that the gift is not sent before the window
  // listens.
  await jendela.tunggu(({ t }) => t === 'tn_set');
  await klien.acara({
    t: 'gift',
    user: { id: 'u1', name: 'Sari' },
    gift: 'Rose',
    giftId: 5655,
    unit: 1,
    repeat: 1,
    end: true,
  });
  // One gift of one coin runs the action of the BELANGA side, although Rose began in KUALI's row.
  expect(await jendela.tunggu(({ t }) => t === 'tn_aksi')).toMatchObject({ kind: 'mundur1', koin: 1 });
  jendela.tutup();
});

test('in the two-camp mode the like metres and the tiers are those of that mode', async () => {
  const { hal, ketik, tersimpan } = await buka('kubu', 'pacu3', 'gratis', { aturan: { cara: 'duakubu' } });
  // The comma is a decimal sign here, and 4.5 becomes 5 because this field takes whole metres.
  await ketik('Meter untuk tim tiap dorongan like', '4,5');
  await hal.getByText('= 5 m untuk timnya').waitFor();
  await hal.getByRole('button', { name: /^Tingkat aksi Follow/ }).click();
  await hal.getByText('Aksi untuk tim penonton yang follow, sama di kedua tim.').waitFor();
  await hal.getByRole('radio', { name: /Tingkat 4 · 78\sm Mesin Pompong/ }).click();
  await hal.getByText('Follow di atas tingkat 2').waitFor();
  // Only the mode's own like metres change, and the ordinary `likeMeter` stays 1. Tier 4 on the
  // page is stored as 3, since `tingkat` is an index from zero.
  await tersimpan().toMatchObject({
    aturan: { likeMeter: 1, duakubu: { likeMeter: 5 } },
    join: { follow: { on: true, tingkat: 3 } },
  });
  await hal.close();
});

test("tangga's free actions are chosen per team, none included; tanjakan's like takes decimals", async () => {
  const { hal, tersimpan } = await buka('gratis', 'tangga', 'gratis');
  await hal.getByRole('button', { name: /^Follow penonton Tim TURUN/ }).click();
  await hal.getByRole('radio', { name: /Tidak ada/ }).click();
  await hal.getByRole('button', { name: /^Like penonton Tim NAIK/ }).click();
  await hal.getByRole('radio').nth(3).click();
  await hal.getByText('Like datang sangat sering').waitFor();
  await hal.getByRole('switch', { name: 'Share aktif' }).click();
  // Choosing none for one team stores an empty kind and leaves the other team's follow action at
  // `naik1`.
  await tersimpan().toMatchObject({
    join: {
      aksiGratis: { follow: { maju: 'naik1', mundur: '' }, like: { maju: 'naik3' } },
      share: { on: true },
    },
  });
  expect(hal.galat).toEqual([]);
  await hal.close();

  const tanjakan = await buka('desimal', 'tanjakan', 'gratis');
  // Unlike the race's field above, this one keeps the half metre, as its step is 0.5.
  await tanjakan.ketik('Meter tiap dorongan like', '2,5');
  await tanjakan.hal.getByRole('switch', { name: 'Tampil di panel gift untuk Like' }).click();
  await tanjakan.tersimpan().toMatchObject({ aturan: { meterLike: 2.5 }, join: { tampil: { like: true } } });
  await tanjakan.hal.close();
});

test('a follow pushes as the page says where a live counts it in like pushes', async () => {
  const { hal, klien, ketik, tersimpan } = await buka('dorongan', 'pacu3', 'gratis', { aturan: { likeMeter: 2 } });
  await ketik('Dorongan tiap follow', '7');
  // 7 pushes of 2 m each make 14 m.
  await hal.getByText(/dorongan = 14\sm/).waitFor();
  await tersimpan().toMatchObject({ aturan: { followDorong: 7 } });
  await hal.close();

  const jendela = klien.game((await klien.mulaiLive('pacu3')).tiket);
  await jendela.tunggu(({ t }) => t === 'tn_set');
  await klien.acara({ t: 'follow', user: { id: 'u1', name: 'Sari' } });
  // `n` counts like pushes, not metres, so it is the 7 that was typed and not the 14 shown.
  expect(await jendela.tunggu(({ t }) => t === 'tn_aksi')).toMatchObject({ kind: 'likeMundur', n: 7 });
  jendela.tutup();
});
