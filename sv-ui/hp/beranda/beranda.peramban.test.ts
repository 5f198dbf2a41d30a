/*
 * Walks the phone's home and the pages around it in a browser, the way a streamer would, against
 * one app that is started before the first test and closed after the last. A test opens a page,
 * acts on it by visible names and waits for the text or route that must follow; `klien`, where a
 * test has one, acts on the same account from outside the page, like a second device. Network
 * trouble is played by routes that delay, abort or answer requests. Checks that something is
 * absent come after a wait for something present, because a page that is not drawn yet would pass
 * them as well.
 */
import type { Locator, Page } from 'playwright-core';
import { afterAll, beforeAll, expect, it } from 'vitest';
import { jalankanAplikasiHp } from '../../../uji/aplikasi-hp';
import { bukaHalaman } from '../../../uji/peramban';

let app: Awaited<ReturnType<typeof jalankanAplikasiHp>>;
beforeAll(async () => {
  app = await jalankanAplikasiHp();
});
// The arrow puts off reading `app` until the end; at this point in loading it is still undefined.
afterAll(() => app.tutup());

/**
 * Gives a poll, not a value: the matcher after it must be awaited and reads the hash again until
 * it fits or time runs out.
 */
const rute = (hal: Page) => expect.poll(() => hal.evaluate(() => location.hash));
/**
 * With a string, `exact` compares the whole name and its case, which keeps "Akhiri Live" on the
 * live page apart from "Akhiri live" on the home. A pattern is matched as written.
 */
const tombol = (hal: Page, name: string | RegExp) => hal.getByRole('button', { name, exact: true });
/**
 * The inner function runs in the browser and cannot see `kunci` here, so the key travels as an
 * argument. A key that is not there gives null.
 */
const simpanan = (hal: Page, kunci: string) => hal.evaluate((nama) => localStorage.getItem(nama), kunci);
/**
 * Stored as JSON, so `lari` is kept with its quotes. This only writes the storage; the tests do it
 * before they go on to the home.
 */
const pilihGame = (hal: Page, id: string) =>
  hal.evaluate((game) => localStorage.setItem('sv_liveGame', JSON.stringify(game)), id);

/** The game itself is not what these tests are about. */
const tanpaGame = (hal: Page) =>
  hal.route('**/game/index.html*', (jalur) => jalur.fulfill({ contentType: 'text/html', body: '<title>Game</title>' }));

// One long walk, since each step needs what the one before has left: the sign-in, the channel, the
// permission, the chosen game.
it('leads a newcomer from the first screen to a live that has started', async () => {
  const hal = await bukaHalaman('/kosong', {
    viewport: { width: 360, height: 800 },
    permissions: ['clipboard-read', 'clipboard-write', 'notifications'],
  });
  await hal.goto(`${app.asal}/hp.html`);

  // Collects the path of each POST from here on, to show below that none of the refused attempts
  // has reached the service.
  const terkirim: string[] = [];
  hal.on('request', (minta) => minta.method() === 'POST' && terkirim.push(new URL(minta.url()).pathname));
  const email = hal.getByLabel('Email');
  // No @, a space inside, and a domain without a dot. The next address has spaces only around it
  // and must get past this check, to the question of consent.
  for (const salah of ['rara', 'rara contoh@mail.id', 'rara@contoh']) {
    await email.fill(salah);
    await tombol(hal, 'Kirim kode masuk').click();
    await hal.getByText('Tulis alamat email yang benar dulu.').waitFor();
  }
  await email.fill(' rara@contoh.id ');
  await tombol(hal, 'Kirim kode masuk').click();
  await hal.getByText('Centang dulu persetujuan di atas, ya.').waitFor();
  expect(terkirim).toEqual([]);
  expect(await hal.getByText('tertutup hitam').count()).toBe(0);
  await hal.getByRole('checkbox').check();
  await tombol(hal, 'Kirim kode masuk').click();

  // The service here hands its code out; a streamer copies it from the e-mail.
  const kode = hal.getByLabel('Kode 6 angka');
  const benar = await kode.inputValue();
  expect(benar).toMatch(/^\d{6}$/);
  await hal.getByText(/^Kirim ulang \(\d+\)$/).waitFor();
  // A right code of 000000 is answered with 111111, any other with 000000, so the typed one is
  // wrong in every run. The x and the space leave six digits among other characters.
  await kode.fill(benar === '000000' ? 'x111 111' : 'x000 000');
  await hal.getByText('Kode masuk salah. Cek lagi 6 angkanya.').waitFor();
  // The text holds two numbers, the code and the 10 of the minutes; pasting must pick the six
  // digits. No other button is pressed before the route changes, so pasting also sends the code.
  await hal.evaluate((isi) => navigator.clipboard.writeText(isi), `Sorvani: kode masukmu ${benar}. Berlaku 10 menit.`);
  await tombol(hal, 'Tempel kode').click();

  await rute(hal).toBe('#/hp/tiktok');
  await hal.getByLabel('Username TikTok').fill('rara.live');
  await tombol(hal, 'Simpan channel').click();
  await hal.getByRole('radio', { name: 'Tidak ada' }).click();
  await tombol(hal, 'Lanjut').click();
  await rute(hal).toBe('#/hp/siap');
  await tombol(hal, 'Selesai').click();
  await rute(hal).toBe('#/hp/beranda');
  // A browser opens no settings of the phone, so nothing may look as if it did.
  await hal.goto(`${app.asal}/hp.html#/hp/akun`);
  await hal.getByText('Nyala', { exact: true }).waitFor();
  // `count()` does not wait, which is why "Nyala" has to be on the page first.
  expect(await tombol(hal, /^Notifikasi/).count()).toBe(0);
  // The permission was granted when the page was opened. It is taken back here so that the home
  // has a reason to offer "Izinkan".
  await hal.context().clearPermissions();
  await hal.goto(`${app.asal}/hp.html#/hp/beranda`);
  // Without the permission this browser refuses, and nobody is asked.
  await tombol(hal, 'Izinkan').click();
  await hal.getByText(/^Notifikasi untuk Sorvani masih mati/).waitFor();

  // A locator is looked up anew at each use, so this one serves before and after the trip to the
  // guide.
  const mulai = tombol(hal, 'Mulai Live');
  expect(await mulai.isDisabled()).toBe(true);
  await hal.getByRole('listitem').filter({ hasText: 'Live dari HP butuh menu ini' }).getByRole('button').click();
  // Not a yes, and still the start must become possible: the card goes on listing the menu, but
  // the button can be clicked once a game is chosen.
  await hal.getByRole('radio', { name: 'Belum tahu' }).click();
  await pilihGame(hal, 'tanjakan');
  // Has to stand before the live page asks for the game's frame.
  await tanpaGame(hal);
  await tombol(hal, 'Lanjut').click();
  await mulai.click();
  await rute(hal).toBe('#/hp/live');
  await hal.getByText('Siaranmu sudah terbaca!').waitFor();
  expect(await tombol(hal, /Jangan Ganggu/).count()).toBe(0);
  expect(await simpanan(hal, 'sv_hp_sesi')).toBeTruthy();
  expect(hal.galat).toEqual([]);
});

it('sends one new code for several taps on a slow line', async () => {
  const hal = await bukaHalaman('/kosong', { viewport: { width: 360, height: 800 } });
  let terkirim = 0;
  await hal.route('**/v1/auth/email/start', async (jalur) => {
    // Counted before the delay, so a second request within that half second would make it 2.
    terkirim++;
    await new Promise((lanjut) => setTimeout(lanjut, 500));
    await jalur.fulfill({ json: {} });
  });
  // Runs before the page's own scripts, so the code page finds an address although nobody has
  // signed in here.
  await hal.addInitScript(() => sessionStorage.setItem('sv_hp_email', 'lambat@contoh.id'));
  await hal.goto(`${app.asal}/hp.html#/hp/kode`);
  await tombol(hal, 'Kirim ulang kode').dblclick();
  await hal.getByText('Kode baru sudah dikirim.').waitFor();
  expect(terkirim).toBe(1);
});

it('controls the running live from a home that shows nothing private', async () => {
  const { hal, klien } = await app.buka('sari@contoh.id', '#/hp/beranda', tanpaGame);
  await hal.getByText('Hai, Sari').waitFor();
  await klien.mulaiLive();
  await rute(hal).toBe('#/hp/live');

  // Another phone's game has no sound that could be switched off here.
  await hal.evaluate(() => {
    location.hash = '#/hp/beranda';
  });
  await tombol(hal, 'Kontrol live').waitFor();
  // "Kontrol live" comes from the same row of buttons, so once it is there a missing sound button
  // is really left out.
  expect(await tombol(hal, 'Suara nyala').count()).toBe(0);
  await hal.getByRole('link', { name: 'Kembali ke live' }).first().click();
  // From here the game plays on this phone, and the home shows the sound button further below.
  await tombol(hal, 'Mulai main').click();

  // A drag is no tap, and its place outlives the page.
  const laci = tombol(hal, 'Buka laci live');
  // The pointer grips the button 10 pixels inside its corner and lets go at -90, +210. The corner
  // therefore moves by -100 and +200, which is what is expected after the reload.
  const { x, y } = (await laci.boundingBox())!;
  await hal.mouse.move(x + 10, y + 10);
  await hal.mouse.down();
  await hal.mouse.move(x - 90, y + 210, { steps: 4 });
  await hal.mouse.up();
  expect(await hal.getByRole('dialog').count()).toBe(0);
  await hal.reload();
  const kini = (await laci.boundingBox())!;
  expect([kini.x, kini.y].map(Math.round)).toEqual([x - 100, y + 200].map(Math.round));

  // Beside a thumb on the game browsers make no click of a tap.
  const layar = await hal.context().newCDPSession(hal);
  const sentuh = (type: 'touchStart' | 'touchEnd', ...touchPoints: { id: number; x: number; y: number }[]) =>
    layar.send('Input.dispatchTouchEvent', { type, touchPoints });
  const jempol = { id: 1, x: 180, y: 600 };
  async function ketuk(tempat: Locator, ...lain: (typeof jempol)[]) {
    // A trial click waits until the button is visible, still and uncovered, but does not press it.
    // Only then is its box worth reading: one at 300, 400 and 48 pixels wide and high is touched
    // at 324, 424.
    await tempat.click({ trial: true });
    const { x, y, width, height } = (await tempat.boundingBox())!;
    const jari = { id: 2, x: x + width / 2, y: y + height / 2 };
    await sentuh('touchStart', ...lain, jari);
    await sentuh('touchEnd', jari);
  }
  // The thumb stays down through both taps, the one that opens the drawer and the one that closes
  // it.
  await sentuh('touchStart', jempol);
  await ketuk(laci, jempol);
  await ketuk(tombol(hal, 'Kembali ke game'), jempol);
  await hal.getByRole('dialog').waitFor({ state: 'detached' });
  await sentuh('touchEnd', jempol);
  // Nor is there one of a stylus, whose touch the button has taken.
  for (const jenis of ['pointerdown', 'pointerup'])
    await laci.dispatchEvent(jenis, { pointerId: 3, pointerType: 'pen', isPrimary: true });
  await ketuk(tombol(hal, 'Kembali ke game'));
  await hal.getByRole('dialog').waitFor({ state: 'detached' });
  await ketuk(laci);
  // A double click on the red button does not answer the question that it raises.
  await tombol(hal, 'Akhiri Live').dblclick();
  // The question must still stand there unanswered; the trial leaves the live running for the
  // steps below.
  await tombol(hal, 'Ya, akhiri').click({ trial: true });

  await hal.evaluate(() => {
    location.hash = '#/hp/beranda';
  });
  await hal.getByText('Mode aman').waitFor();
  expect(await hal.locator('body').innerText()).not.toMatch(/Sari|Live terakhir|Intip live/);
  await tombol(hal, 'Suara nyala').click();
  // The game's frame stays in the page behind the home, and the switch reaches it through its
  // address.
  await expect.poll(() => hal.locator('iframe').getAttribute('src')).toContain('suara=0');

  // The failed end leaves the question open with the message inside it, so the same button can be
  // pressed again once the route is gone.
  await hal.route('**/end', (jalur) => jalur.abort());
  await tombol(hal, 'Akhiri live').click();
  await tombol(hal, 'Ya, akhiri').click();
  await hal.getByRole('status').filter({ hasText: 'Internet HP-mu sepertinya putus' }).waitFor();
  await hal.unroute('**/end');
  // Nor on the way to the results, while the broadcast still runs.
  const tampak = await hal.evaluateHandle(() => {
    const teks: string[] = [];
    new MutationObserver(() => teks.push(document.body.textContent)).observe(document.body, {
      childList: true,
      subtree: true,
    });
    return teks;
  });
  await tombol(hal, 'Ya, akhiri').click();
  await rute(hal).toMatch(/^#\/hp\/selesai\//);
  await hal.getByText('Live selesai!').waitFor();
  expect(await tampak.evaluate((teks) => teks.filter((satu) => satu.includes('Hai, ')))).toEqual([]);
  expect(hal.galat).toEqual([]);
});

it('does not say of a live from the PC that viewers see this tablet', async () => {
  const { hal, klien } = await app.buka('tablet@contoh.id', '#/hp/beranda');
  await hal.setViewportSize({ width: 1180, height: 820 });
  // Started straight at the service and without naming a phone, so the home has to treat it as a
  // live of the PC.
  await klien.panggil('POST', '/v1/sessions', { game: 'zombi', gameId: 'zombi' });
  await hal.getByText('Live sedang jalan dari PC.').waitFor();
  const aman = await hal.getByRole('region', { name: 'Mode aman menyala' }).innerText();
  expect(aman).toContain('Live terakhir kamu');
  expect(aman).not.toContain('tersiar');
});

it('covers no button and breaks no word on a narrow phone', async () => {
  const { hal } = await app.buka('sempit@contoh.id', '#/hp/bantuan');
  await hal.setViewportSize({ width: 320, height: 700 });
  // Size and game are set while the help page is open, so the home is laid out for them from its
  // first drawing.
  await pilihGame(hal, 'lari');
  await hal.evaluate(() => {
    location.hash = '#/hp/beranda';
  });
  const kotak = async (elemen: Locator) => (await elemen.boundingBox())!;
  const judul = await kotak(hal.getByRole('heading', { name: 'Pengendali Roblox' }));
  const chip = await kotak(hal.getByText('TikTok tersambung'));
  // The chip's right edge against the link's left one: a chip at 20 that is 150 wide ends at 170,
  // and the link must begin beyond that.
  expect(chip.x + chip.width).toBeLessThan((await kotak(hal.getByRole('link', { name: /^Kabar/ }))).x);
  // Beside the button the title's longest word has no room.
  expect((await kotak(hal.getByRole('link', { name: 'Ganti' }))).y).toBeGreaterThan(judul.y + judul.height);
});

it('keeps control of a Roblox live whose start was not answered, whose line breaks and whose end has failed', async () => {
  // The line as the page sees it. `tutup` is replaced with each socket that connects and so closes
  // the latest one.
  const jaringan = { putus: false, tutup() {} };
  const { hal, klien } = await app.buka(`roblox${Date.now()}@contoh.id`, '#/hp/bantuan', (hal) =>
    hal.routeWebSocket('**/v1/ws', (soket) => {
      // While the line is down new sockets are closed at once, so the page's attempts to connect
      // again fail as well.
      if (jaringan.putus) return void soket.close();
      soket.connectToServer();
      jaringan.tutup = () => void soket.close();
    }),
  );
  const server = (await klien.panggil('POST', '/sim/roblox/buka', { game: 'lari' })).isi;
  await pilihGame(hal, 'lari');
  await hal.evaluate(() => {
    location.hash = '#/hp/beranda';
  });
  await hal.route('**/v1/sessions', async (jalur) => {
    if (jalur.request().method() !== 'POST') return jalur.continue();
    // The service does get the request and starts the live; only its answer is lost. The page has
    // to find that live by itself.
    await jalur.fetch();
    await jalur.abort();
  });
  await tombol(hal, 'Mulai Live').click();
  await tombol(hal, 'Ya, mulai live').click();
  await hal.getByText('Adu Sprint di Roblox').waitFor();

  const kode = hal.getByLabel('Kode sambung 6 angka');
  // The first has three digits only. The second has six but differs from the server's code,
  // whatever that is.
  for (const [isi, jawaban] of [
    ['12a3', 'Kode harus 6 angka.'],
    [server.kode === '999999' ? '000000' : '999999', 'Kode tidak dikenal.'],
  ]) {
    await kode.fill(isi!);
    await tombol(hal, 'Sambungkan').click();
    await hal.getByText(jawaban!).waitFor();
  }
  // A code of 123456 is typed as "123 456 789": the first six digits must count and the rest be
  // dropped.
  await kode.fill(`${server.kode.slice(0, 3)} ${server.kode.slice(3)} 789`);
  await tombol(hal, 'Sambungkan').click();
  await hal.getByText('Game Roblox tersambung').waitFor();

  // The live's numbers stand still then.
  const putus = hal.getByRole('status').filter({ hasText: 'Sambungan putus sebentar' });
  // The flag goes first; in the other order a quick new connection could slip through.
  jaringan.putus = true;
  jaringan.tutup();
  await putus.waitFor();
  jaringan.putus = false;
  await putus.waitFor({ state: 'detached' });

  await hal.route('**/end', (jalur) => jalur.abort());
  await tombol(hal, 'Akhiri live').click();
  await tombol(hal, 'Ya, akhiri').click();
  await hal.getByRole('status').filter({ hasText: 'Internet HP-mu sepertinya putus' }).waitFor();
  // The end has failed, so this phone must still hold the id of the session that the service
  // reports as running.
  expect(await simpanan(hal, 'sv_hp_pengendali')).toBe((await klien.panggil('GET', '/v1/me')).isi.session.id);
  // Playwright asks the route added last first, so this answer replaces the abort. A session that
  // the service no longer knows counts as ended, and the phone gives up its control.
  await hal.route('**/end', (jalur) => jalur.fulfill({ status: 404, json: { error: 'sesi_tidak_ada' } }));
  await tombol(hal, 'Ya, akhiri').click();
  await hal.getByText('Pengendali Roblox').waitFor();
  expect(await simpanan(hal, 'sv_hp_pengendali')).toBeNull();
  expect(hal.galat).toEqual([]);
});

it('lets a tablet leave the guide of a live that the phone has started, without ending it', async () => {
  const { klien, hal } = await app.buka('tabletkedua@contoh.id', '', tanpaGame);
  // Either of the two shows that the page is ready. `first()` is needed because a locator that
  // matches both would be refused.
  await tombol(hal, 'Batal')
    .or(hal.getByRole('link', { name: 'Pilih game' }))
    .first()
    .waitFor();
  const { sesi } = await klien.mulaiLive();
  await rute(hal).toBe('#/hp/live');
  await tombol(hal, 'Batal').click();
  await rute(hal).toBe('#/hp/beranda');
  // Asked of the service itself, since the tablet's page could look right even if the live had
  // been ended.
  expect((await klien.panggil('GET', `/v1/sessions/${sesi}`)).isi.session.status).toBe('live');
  await hal.context().close();
});
