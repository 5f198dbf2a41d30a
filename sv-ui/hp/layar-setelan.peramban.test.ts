/*
 * Drives the phone settings screens in a real browser against a running app and service, each test
 * with an account of its own. A test acts through the page's roles and labels, then checks the
 * outcome on the page, in the service's answers or after a reload. All tests share one app,
 * started before the first and closed after the last. Three of them end by checking that the page
 * gathered no errors in `galat`.
 */
import { afterAll, beforeAll, expect, it } from 'vitest';
import { jalankanAplikasiHp } from '../../uji/aplikasi-hp';

let app: Awaited<ReturnType<typeof jalankanAplikasiHp>>;
beforeAll(async () => {
  app = await jalankanAplikasiHp();
});
afterAll(() => app.tutup());

/**
 * An init script runs before the page's own scripts on every load, so the flag is there at the
 * first render and again after `reload()`.
 */
const siap = (hal: { addInitScript(isi: () => void): unknown }) =>
  hal.addInitScript(() => localStorage.setItem('sv_hp_siap', '1'));

it('chooses the game of the next live, and keeps it while one runs', async () => {
  const { hal, klien } = await app.buka('game@contoh.id', '#/hp/game', siap);
  await hal.getByRole('button', { name: 'Pilih Lereng Berani' }).click();
  await hal.getByRole('region', { name: 'Game dipilih: Lereng Berani' }).waitFor();
  await hal.reload();
  await hal.getByRole('region', { name: 'Game dipilih: Lereng Berani' }).waitFor();

  // The live is started through the service and not in the page, so the lock has to reach a screen
  // that is already open.
  await klien.panggil('POST', '/v1/sessions', { game: 'tanjakan', gameId: 'tanjakan' });
  await hal.getByText('Game bisa diganti lagi setelah live selesai.').waitFor();
  // Each matching button becomes true or false, so a single one that is still enabled puts a false
  // in the list and fails the check.
  expect(
    await hal
      .getByRole('button', { name: /^Pilih / })
      .evaluateAll((semua) => semua.map((b) => 'disabled' in b && b.disabled)),
  ).not.toContain(false);
  expect(hal.galat).toEqual([]);
});

it('sends moderation and read-aloud settings to the service', async () => {
  const { hal, klien } = await app.buka('moderasi@contoh.id', '#/hp/moderasi', siap);
  const dok = async (nama: string) => (await klien.panggil('GET', `/v1/docs/${nama}`)).isi.data;
  const kata = hal.getByLabel('Tambah kata terlarang');
  // The comma separates entries while a space stays inside one: this gives "judi" and "slot
  // gacor", the first in lower case, as the name of its remove button shows.
  await kata.fill('Judi, slot gacor');
  await kata.press('Enter');
  await hal.getByText('2 ditambahkan').waitFor();
  await hal.getByRole('button', { name: 'Hapus judi dari daftar' }).click();
  await hal.getByLabel('Blokir penonton').fill('@Usil x');
  await hal.getByRole('button', { name: 'Tambah' }).nth(1).click();
  await hal.getByRole('alert').getByText('"x" bukan nama').waitFor();
  await hal.getByRole('radio', { name: '3', exact: true }).click();
  await hal.getByRole('radio', { name: '2 mnt' }).click();
  const moderasi = { users: [], words: ['slot gacor'], perUserMax: 3, perUserSec: 120 };
  await expect.poll(async () => (await dok('kontrol')).moderasi).toEqual(moderasi);

  await hal.evaluate(() => {
    // The stub puts the voice's values in the title, where the test can read them. Changing only
    // the hash below keeps the document, and with it the stub.
    speechSynthesis.speak = ({ rate, pitch, lang }) => {
      document.title = `${lang} ${rate.toFixed(2)} ${pitch.toFixed(2)}`;
    };
    localStorage.setItem('sv_liveGame', '"zombi"');
    location.hash = '#/hp/bacaan';
  });
  // The chosen game is one of the last in a row that scrolls.
  const cip = (await hal.getByRole('button', { name: 'Hantu Bekal', pressed: true }).boundingBox())!;
  // A right edge below 360 pixels shows that the row has scrolled to the pressed button.
  expect(cip.x + cip.width).toBeLessThan(360);
  await hal.getByRole('radio', { name: 'Cepat' }).click();
  await hal.getByRole('radio', { name: 'Tinggi' }).click();
  await hal.getByRole('button', { name: 'Dengar contoh' }).click();
  // The spoken pitch is 1.19 while the stored one, checked below, is 3: the setting is a step, not
  // the factor that the voice gets.
  expect(await hal.title()).toBe('id-ID 1.30 1.19');
  await hal.getByRole('radio', { name: 'Semua komentar' }).click();
  await hal.getByText('Yang dibacakan: follower, subscriber').waitFor();
  await expect
    .poll(async () => Object.values((await dok('suara')).games))
    .toMatchObject([{ tts: { rate: 1.3, pitch: 3, gaya: 'kustom' }, komentar: { mode: 'semua', awalan: '!tts' } }]);

  // What is set during a live is meant for that live.
  await klien.panggil('POST', '/v1/sessions', { game: 'tanjakan', gameId: 'tanjakan' });
  // The selection moves from the "zombi" set above to the game of the live that has just started.
  await hal.getByRole('button', { name: 'Lereng Berani', pressed: true }).waitFor();
  expect(hal.galat).toEqual([]);
});

it('shows what the service made of a privacy switch, and keeps the chosen theme', async () => {
  const { hal, klien } = await app.buka('akun@contoh.id', '#/hp/akun', siap);
  const sakelar = hal.getByRole('switch', { name: 'Tampilkan saya di website & Discord saat live' });
  await sakelar.click();
  await expect.poll(() => sakelar.getAttribute('aria-checked')).toBe('true');
  await expect.poll(async () => (await klien.panggil('GET', '/v1/me')).isi.sedangLive.tampilWeb).toBe(true);
  // Blocked only after the first change was stored, so that the second click fails with a known
  // value to fall back to.
  await hal.route('**/tampil-web-discord', (jalur) => jalur.abort());
  await sakelar.click();
  await hal.getByText('Pilihan belum tersimpan. Coba lagi, ya.').waitFor();
  // The failed click wanted "false"; the switch still shows what the service last accepted.
  expect(await sakelar.getAttribute('aria-checked')).toBe('true');

  await hal.getByRole('button', { name: 'Tema' }).click();
  await hal.getByRole('radio', { name: 'Terang' }).click();
  const latar = () => hal.evaluate(() => getComputedStyle(document.documentElement).backgroundColor);
  await expect.poll(latar).toBe('rgb(246, 242, 236)');
  await hal.reload();
  await expect.poll(latar).toBe('rgb(246, 242, 236)');
  expect(hal.galat).toEqual([]);
});
