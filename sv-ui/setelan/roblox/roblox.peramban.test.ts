/*
 * Drives the game settings pages in a real browser against one app server that all four tests
 * share, from the first click to what a server or another page then shows. The first two tests
 * open an account under a fresh address, the third signs in as the admin, and the last mounts a
 * sample module without an account. Edits are made through visible labels, then checked by polling
 * the settings through a client, by reloading, or by reading the overlay. Waiting for a saved
 * message or a changed text is what orders the steps, so dropping a wait can let the next step run
 * too early.
 */
import type { Locator, Page } from 'playwright-core';
import { afterAll, beforeAll, expect, it, onTestFinished } from 'vitest';
import { jalankanAplikasiHp } from '../../../uji/aplikasi-hp';
import { buatKlien } from '../../../uji/klien';
import { bukaHalaman, type HalamanUji, klikYakin } from '../../../uji/peramban';

/**
 * Filled by beforeAll, so it may be read inside a test but not while the tests are being declared.
 */
let app: Awaited<ReturnType<typeof jalankanAplikasiHp>>;
beforeAll(async () => {
  app = await jalankanAplikasiHp(false, { admin: [ADMIN] });
});
afterAll(() => app.tutup());

/** Sees also what other streamers do not have yet. */
const ADMIN = 'admin@contoh.id';
/**
 * In milliseconds, so each test gets three minutes.
 */
const LAMA = 180_000;

/**
 * The whole name has to match, case included. Without that, a label that merely contains the text
 * would match too, and Playwright refuses a click that fits two elements.
 */
const tombol = (di: Page | Locator, name: string) => di.getByRole('button', { name, exact: true });
const tab = (hal: Page, name: string) =>
  hal.getByRole('navigation', { name: 'Bagian pengaturan game' }).getByRole('link', { name }).click();
/**
 * The clock makes the address new on every run, so settings left by an earlier run do not leak in.
 */
const emailBaru = (nama: string) => `${nama}${Date.now()}@contoh.id`;

/**
 * Replaces the whole content, then commits with Enter. Filling alone leaves the value uncommitted
 * until the field loses focus.
 */
async function ketik(isian: Locator, teks: string) {
  await isian.fill(teks);
  await isian.press('Enter');
}

/**
 * Must be called while a test is running. The whole browser context is closed afterwards, even
 * when the test fails, and the page is handed back so that the call can wrap its opening.
 */
function selamaUji(hal: HalamanUji) {
  onTestFinished(() => hal.context().close());
  return hal;
}

it('links a game by its code, and a gift moved on the board runs its new action in the live', {
  timeout: LAMA,
}, async () => {
  const sim = selamaUji(await bukaHalaman(`${app.asal}/sim`));
  await sim.getByRole('combobox', { name: 'Game' }).selectOption('lari');
  await tombol(sim, 'Open').click();
  // Keeps only the digits, because the simulator shows the code with other text around it.
  const kode = (await sim.getByText(/^Code \d/).innerText()).replace(/\D/g, '');

  const { hal, klien } = await app.buka(emailBaru('papan'), '#/hp/game/lari/atur/aturan');
  selamaUji(hal);
  const isianKode = hal.getByLabel('Kode sambung', { exact: true });
  await ketik(isianKode, '12345');
  await hal.getByText('Kode sambung terdiri dari 6 angka').waitFor();
  // The wrong code must have six digits, to get past the length check, and must differ from the
  // real one. Should the real code be 000000, then 000001 is sent.
  await ketik(isianKode, kode === '000000' ? '000001' : '000000');
  await hal.getByText('Kode tidak dikenal.').waitFor();
  // The list cannot be had for a moment: the link has worked all the same.
  await hal.route('**/v1/roblox/sambung', (rute) =>
    rute.request().method() === 'GET' ? rute.fulfill({ status: 500, json: {} }) : rute.continue(),
  );
  // Typed in two groups, as 123 456 for 123456, so the space must not count against the six
  // digits.
  await ketik(isianKode, `${kode.slice(0, 3)} ${kode.slice(3)}`);
  await hal.getByText('Roblox tersambung · mulai live Adu Sprint').waitFor();
  // An emptied field and no failure text show that the failing list request is not mistaken for a
  // failed link.
  expect([await isianKode.inputValue(), await hal.getByText('Gagal menyambungkan').count()]).toEqual(['', 0]);
  await hal.unrouteAll();

  await tab(hal, 'Aksi game');
  await tombol(hal, 'Coba MAJU · membantu tingkat 2').click();
  await hal.getByText('Coba aksi berjalan saat live Adu Sprint tersambung').waitFor();
  await tombol(hal, 'Ganti gift MAJU · membantu tingkat 4').click();
  // The word boundary keeps out names that merely begin with these letters, and the first match is
  // taken since the gift may be listed more than once.
  await hal
    .getByRole('dialog')
    .getByRole('button', { name: /^Rose\b/ })
    .first()
    .click();
  await ketik(hal.getByLabel('Stud dorongan per koin'), '2,5');
  await hal.getByText('· Tersimpan otomatis').waitFor();

  const alamat = await sim.getByRole('link', { name: 'Overlay' }).getAttribute('href');
  const overlay = selamaUji(await bukaHalaman(`${app.asal}${alamat}`, { viewport: { width: 360, height: 640 } }));
  await klien.panggil('POST', '/v1/sessions', { game: 'lari', gameId: 'lari' });
  // The gift must not be sent before the overlay has the new assignment, or the old one could
  // decide the action. Attached is enough, as the mark need not be visible.
  await overlay.locator('[data-id="jetpack"] [title="Rose"]').waitFor({ state: 'attached' });
  // Gives a new poll on each call, which rereads the text until it matches or time runs out.
  const aksi = () => expect.poll(() => overlay.locator('[data-w="aksi"]').textContent());
  await klien.acara({ t: 'gift', user: { id: 'a', name: 'Ayu' }, gift: 'Rose', unit: 1, repeat: 1, end: true });
  await aksi().toMatch(/Ayu.*Jet Pack/);
  await tombol(hal, 'Coba GANGGU · menghambat tingkat 1').click();
  await aksi().toMatch(/Coba.*Lempar Tomat/);
  await tombol(hal, 'Kirim donasi uji').click();
  // The dot groups thousands, so this is twenty-five thousand rupiah.
  await hal.getByLabel('Nominal (Rp)').fill('25.000');
  await tombol(hal.getByRole('dialog'), 'Kirim donasi uji').click();
  await aksi().toMatch(/Donatur uji.*Roket Raksasa/);

  // After a reload the page has lost its memory, so the gift and the 2,5 can only come from what
  // was stored.
  await hal.reload();
  await hal.getByRole('group', { name: 'MAJU · membantu tingkat 4' }).getByText('Rose', { exact: true }).waitFor();
  expect(await hal.getByLabel('Stud dorongan per koin').inputValue()).toBe('2,5');
  await tab(hal, 'Aturan');
  await hal.getByText('Tersambung · live mengalir ke game').waitFor();
  expect([...hal.galat, ...overlay.galat]).toEqual([]);
});

it('stores 20 quick edits across both tabs while requests are delayed unevenly', { timeout: LAMA }, async () => {
  const { hal, klien } = await app.buka(emailBaru('cepat'), '#/hp/game/jelajah/atur/aturan');
  selamaUji(hal);
  let nomor = 0;
  // Saves are held for 450, 150 and 0 ms in turn. Sent without waiting for each other, the third
  // would arrive first and the first last, leaving old values stored.
  await hal.route('**/v1/games/jelajah/settings', async (rute) => {
    // Unchecked, a save would be overtaken by the next one, and by every load.
    if (rute.request().method() === 'PUT')
      await new Promise((lanjut) => setTimeout(lanjut, [450, 150, 0][nomor++ % 3]));
    await rute.continue();
  });
  // Seven visits with 20 edits in all. Several fields return in later visits, so an older save
  // that lands late would show up as an older number.
  const giliran: [tab: string, isian: Record<string, string>][] = [
    [
      'Aturan',
      {
        lobi: 'Waktu lobi',
        maksPelari: 'Pelari per lomba',
        hostBantu: 'Kamera kembali ke siaran',
        sorotStreak: 'Sorotan juara',
      },
    ],
    ['Aksi game', { likeTiap: 'Like per kumpulan', shareJeda: 'Jeda share', studKoin: 'Stud dorongan per koin' }],
    ['Aturan', { lobi: 'Waktu lobi', maksPelari: 'Pelari per lomba', hostBantu: 'Kamera kembali ke siaran' }],
    [
      'Aksi game',
      {
        likeMaksDtk: 'Kumpulan like paling',
        likeStud: 'Stud dorongan per kumpulan',
        followStud: 'Stud dorongan follow',
        rpKoin: 'Rupiah donasi',
      },
    ],
    ['Aturan', { lobi: 'Waktu lobi', sorotStreak: 'Sorotan juara' }],
    ['Aksi game', { shareStud: 'Stud dorongan share', likeTiap: 'Like per kumpulan', shareJeda: 'Jeda share' }],
    ['Aturan', { lobi: 'Waktu lobi' }],
  ];
  const harapan: Record<string, number> = {};
  // Each edit gets its own number, from 31 to 50. The field lobi is set to 31, 38, 45 and finally
  // 50, and only 50 may survive.
  let nilai = 30;
  for (const [nama, isian] of giliran) {
    // The last field of a tab is committed by the tap on the other.
    await tab(hal, nama);
    for (const [kunci, label] of Object.entries(isian)) {
      harapan[kunci] = ++nilai;
      await hal.getByLabel(label).fill(String(nilai));
    }
  }
  // No later tap takes the focus from the last field, so Enter has to commit it.
  await hal.keyboard.press('Enter');
  await hal.getByText('Tersimpan otomatis', { exact: true }).waitFor();
  const { aturan, gratis, donasi } = (await klien.panggil('GET', '/v1/games/jelajah/settings')).isi.settings;
  // The three groups are flattened because the expected values are kept by field name alone.
  // Settings that were not edited may be present as well.
  expect({ ...aturan, ...gratis, ...donasi }).toMatchObject(harapan);
});

it("edits rules and music on the desktop page, and shows no game another's document", { timeout: LAMA }, async () => {
  const klien = await buatKlien(app.asal, ADMIN);
  await klien.panggil('POST', '/v1/links/tiktok', { handle: 'uji.musik' });
  const hal = selamaUji(await bukaHalaman());
  // Runs before the page's own scripts, so the sign-in and the desktop stub are there when the app
  // starts. The stubbed read never settles: no sound data arrives, yet the try button must still
  // turn into a stop button and back.
  await hal.addInitScript((refresh) => {
    localStorage.setItem('sv_refresh', JSON.stringify(refresh));
    const files = {
      pickSounds: async () => [{ path: 'D:\\Lagu\\pagi.mp3', name: '' }],
      read: () => new Promise<never>(() => {}),
    };
    globalThis.sv = { isDesktop: true, files };
  }, klien.masuk.refresh);
  // Changes only the hash, so the app is not reloaded and keeps its memory from one game to the
  // next. That is what could let one game's document appear under another.
  const buka = (alamat: string) => hal.evaluate((ke) => location.assign(`#/game/${ke}`), alamat);
  // Reads through the client instead of the page, and polls because a save may still be on its
  // way.
  const tersimpan = (game: string) =>
    expect.poll(async () => (await klien.panggil('GET', `/v1/games/${game}/settings`)).isi);
  await hal.goto(`${app.asal}/pc.html#/game/sultanbola/jendela`);

  await hal.getByRole('combobox', { name: 'Babak berjalan' }).selectOption('sendiri');
  await ketik(hal.getByLabel('ID audio Babak berjalan'), '12x345');
  await hal.getByText('ID audio Roblox berupa angka').waitFor();
  await ketik(hal.getByLabel('ID audio Babak berjalan'), '123456');
  await tombol(hal, 'Berkas dari PC').click();
  await tombol(hal, 'Pilih berkas').first().click();
  await tombol(hal, 'Coba putar Babak berjalan').click();
  await tombol(hal, 'Hentikan Babak berjalan').click();
  await tombol(hal, 'Coba putar Babak berjalan').waitFor();
  await tombol(hal, 'Stadion Pantai').click();
  // Resetting the round rules takes back the theme just chosen, while the music set before it must
  // stay.
  await klikYakin(hal.getByRole('region', { name: 'Aturan babak' }).getByText('Kembalikan ke bawaan'));
  const musik = { main: '123456', sumber: 'file', file: { main: { nama: 'pagi.mp3' } } };
  await tersimpan('sultanbola').toMatchObject({ settings: { aturan: { tema: 'malam', musik } } });

  // Fails every load for this game, just after another game's settings were on screen. No switch
  // may remain, as it would belong to that other game.
  await hal.route('**/v1/games/jelajah/settings', (rute) => rute.fulfill({ status: 500, json: {} }));
  await buka('jelajah/jendela');
  await hal.getByText('Setelan gagal dimuat:').waitFor();
  expect(await hal.getByRole('main').getByRole('switch').count()).toBe(0);

  await buka('lari/jendela');
  // With all four themes on at first, three clicks leave only Kota Senja, the fourth is refused
  // with the message, and the fifth turns Pantai Tropis on again. That leaves pantai and kota.
  for (const tema of ['Pantai Tropis', 'Hutan Rimba', 'Gunung Salju', 'Kota Senja', 'Pantai Tropis'])
    await tombol(hal, tema).click();
  await hal.getByText('Minimal satu tema lintasan').waitFor();
  await tersimpan('lari').toMatchObject({ settings: { aturan: { tema: ['pantai', 'kota'] } } });

  await buka('menara/jendela');
  // The comma is a decimal sign: 10 coins at 2.5 give 25 steps, and 100 give 250.
  await ketik(hal.getByLabel('Tangga tiap koin'), '2,5');
  await hal.getByText('Lurus: 10 koin = 25 tangga, 100 koin = 250 tangga.').waitFor();

  await buka('menara/aksigame');
  // Turned off on one page, the switch must change the note on another without a reload.
  await hal.getByRole('switch', { name: 'Like', exact: true }).click();
  await buka('menara/jendela');
  await hal.getByText('Like sedang mati: nyalakan di Aksi game.').waitFor();

  await buka('gerobak/aksigame');
  await ketik(hal.getByLabel('Like per dorongan'), '20');
  await hal.getByText(/tiap 5 like gerobaknya lebih cepat sesaat.* per 20 like$/).waitFor();

  await buka('royale/aturan');
  // The comma is stored as the number 1.5, and clicking one of six arenas leaves five. The reset
  // must bring back both, 3 and six.
  await ketik(hal.getByLabel('Kerusakan di luar zona'), '1,5');
  await tombol(hal, 'Kota Pulau').click();
  await tersimpan('royale').toMatchObject({
    profile: { roblox: { royale: { zoneDamage: 1.5, arenas: { length: 5 } } } },
  });
  await klikYakin(tombol(hal, 'Kembalikan bawaan halaman ini'));
  await tersimpan('royale').toMatchObject({
    profile: { roblox: { royale: { zoneDamage: 3, arenas: { length: 6 } } } },
  });
});

it('edits a gift row in its dialog, which follows it into the other column', { timeout: LAMA }, async () => {
  const hal = selamaUji(await bukaHalaman('/kosong', { viewport: { width: 1280, height: 900 } }));
  // The path goes in as an argument and the import runs inside the page, so the browser loads the
  // sample, not the test's module loader.
  await hal.evaluate(async (jalur) => (await import(jalur)).mainkan(), '/setelan/roblox/baris/baris.contoh.tsx');
  const kolom = (nama: string) => hal.getByRole('region', { name: `Kolom ${nama}` }).getByRole('listitem');
  // Dropping near the top edge of the third row puts the first row just above it. The moved row is
  // then second, which is why index 1 is edited next.
  await kolom('MAJU')
    .first()
    .dragTo(kolom('MAJU').nth(2), { targetPosition: { x: 8, y: 4 } });
  await tombol(kolom('MAJU').nth(1), 'Edit').click();

  const dialog = hal.getByRole('dialog', { name: 'Edit aksi · Rose' });
  const lewatDonasi = dialog.getByRole('switch', { name: 'Juga lewat donasi' });
  await lewatDonasi.click();
  expect(await lewatDonasi.isChecked()).toBe(false);
  // Capitals and the space are dropped on the way: #Gas 1 is expected back as #gas1.
  await ketik(dialog.getByLabel('Kode', { exact: true }), '#Gas 1');
  await tombol(dialog, 'Tambah').click();
  await dialog.getByRole('button', { name: /^GANGGU/ }).click();
  await dialog.getByRole('radio', { name: /Genangan Lem/ }).click();
  await tombol(dialog, 'Selesai').click();
  // Choosing an action from the other group moves the row to the end of that column, with its
  // count of two and its code kept.
  expect(await kolom('GANGGU').last().textContent()).toMatch(/Rose.*×2Genangan Lem.*#gas1 · Rp1\.000/);
  await hal.getByText('"#gas1 gas!" → Genangan Lem ×2').waitFor();
});
