import type { Frame, Page } from 'playwright-core';
import { afterAll, beforeAll, expect, it } from 'vitest';
import type { PeganganTanjakan } from '../sv-game/tanjakan/sambungkan';
import type { Tanjakan3d } from '../sv-game/tanjakan/tampilan-3d/game';
import { jalankanAplikasiHp } from './aplikasi-hp';
import { buatKlien } from './klien';
import { bukaHalaman } from './peramban';

// A newcomer's first live, with the real service, the real game and viewers who play along.

let app: Awaited<ReturnType<typeof jalankanAplikasiHp>>;
beforeAll(async () => {
  app = await jalankanAplikasiHp();
});
afterAll(() => app.tutup());

/** Shaders are compiled in software here. */
const LAMA_MUAT = 120_000;

const tombol = (hal: Page, name: string) => hal.getByRole('button', { name, exact: true });
const siapa = (name: string) => ({ id: `id-${name}`, handle: name.toLowerCase(), name });
const gift = (name: string, gift: string, repeat = 1) => ({ t: 'gift', user: siapa(name), gift, repeat, end: true });

/** Plays some seconds of the running game at once and leaves the drawing out, which is slow in software. */
const main = (game: Frame, detik: number) =>
  game.evaluate((detik) => {
    const permainan = SV!.game as Tanjakan3d;
    permainan.G.rend.render = () => {};
    for (let i = 0; i < 60 * detik; i++) {
      permainan.step(1 / 120);
      permainan.step(1 / 120);
      permainan.render(1 / 60);
    }
    return permainan.status();
  }, detik);

/** How many different colours a frame of the game has, out of a few hundred points. */
const warna = (game: Frame) =>
  game.evaluate(() => {
    const ctx = new OffscreenCanvas(16, 24).getContext('2d')!;
    (SV as PeganganTanjakan).game.render(1 / 60);
    ctx.drawImage(document.querySelector('canvas')!, 0, 0, 16, 24);
    return new Set(new Uint32Array(ctx.getImageData(0, 0, 16, 24).data.buffer)).size;
  });

async function masukDanSiapkan(hal: Page, email: string) {
  await hal.getByLabel('Email').fill(email);
  await hal.getByRole('checkbox').check();
  await tombol(hal, 'Kirim kode masuk').click();
  // The service here hands its code out.
  await expect.poll(() => hal.getByLabel('Kode 6 angka').inputValue()).toMatch(/^\d{6}$/);
  await tombol(hal, 'Masuk').click();
  await hal.getByLabel('Username TikTok').fill('rara.live');
  await tombol(hal, 'Simpan channel').click();
  await tombol(hal, 'Lanjut').click();
  await tombol(hal, 'Selesai').click();
  await hal.getByRole('link', { name: 'Pilih game' }).click();
  await tombol(hal, 'Pilih Lereng Berani').click();
  await hal.getByRole('link', { name: 'Beranda' }).click();
}

it(
  'leads a newcomer from the sign-in through a round that the viewers win to its results',
  async () => {
    const hal = await bukaHalaman('/kosong', { viewport: { width: 320, height: 568 } });
    await hal.goto(`${app.asal}/hp.html`);
    // A second try must be a newcomer again.
    const email = `rara${Date.now()}@contoh.id`;
    await masukDanSiapkan(hal, email);

    const klien = await buatKlien(app.asal, email);
    const alamat = '/v1/games/tanjakan/settings';
    const { settings } = (await klien.panggil('GET', alamat)).isi;
    const aturan = { ...settings.aturan, panjangArena: 1000, tahanFinish: 3, jedaHasil: 20 };
    await klien.panggil('PUT', alamat, { settings: { ...settings, aturan } });

    await tombol(hal, 'Mulai Live').click();
    await tombol(hal, 'Mulai main').dispatchEvent('click');
    const game = (await (await hal.waitForSelector('iframe')).contentFrame())!;
    await game.waitForFunction(() => (globalThis.SV?.loop.fps ?? 0) > 0, null, { timeout: LAMA_MUAT });
    expect(await warna(game)).toBeGreaterThan(30);
    // The countdown waits for the streamer's rules.
    await expect.poll(() => main(game, 4)).toMatchObject({ fase: 'main', ronde: 1, panjang: 1000 });

    // Two viewers choose a team, one comes with a follow, and the teams push against each other.
    await klien.acara(
      { t: 'viewers', count: 120 },
      { t: 'chat', user: siapa('Sari'), text: 'maju' },
      { t: 'chat', user: siapa('Budi'), text: 'mundur' },
      { t: 'follow', user: siapa('Ayu') },
      { t: 'like', user: siapa('Budi'), count: 30 },
      gift('Sari', 'Rose', 5),
      gift('Budi', 'TikTok', 2),
    );
    const papan = () => game.evaluate(() => (SV as PeganganTanjakan).game.effects.papan.keadaan());
    await expect
      .poll(async () => {
        await main(game, 0.1);
        const { maju, mundur } = await papan();
        return [maju, mundur].map((tim) => tim.map(({ nama, m }) => `${nama} ${m}`));
      })
      .toEqual([['Sari 50'], ['Budi 22', 'Ayu 10']]);

    // One big gift carries the car over the finish, and the round is won when it has held out there.
    await klien.acara(gift('Joko', 'Little Crown', 2));
    await expect.poll(async () => (await main(game, 2)).fase).toBe('hasil');
    const hasil = hal.frameLocator('iframe').locator('.h-hasil');
    await expect.poll(() => hasil.innerText()).toMatch(/MENANG!.*WIN \+1 → 1.*TIM MAJU.*Joko/s);

    await tombol(hal, 'Buka laci live').click();
    await tombol(hal, 'Akhiri Live').click();
    await tombol(hal, 'Ya, akhiri').click();
    await hal.getByText('Live selesai!').waitFor();
    const teks = (nama: string) => hal.getByRole('region', { name: nama }).getByRole('listitem').allInnerTexts();
    await expect.poll(() => teks('Pendukung teratas')).toEqual(['1\nJoko\nTim maju', '2\nSari', '3\nBudi\nTim mundur']);
    expect(await hal.locator('main').innerText()).toMatch(/9\s+gift\s+1–0\s+maju menang/);

    await hal.getByRole('link', { name: 'Lihat rincian' }).click();
    const gifter = ['1\nJoko\nTim maju\n198\nkoin', '2\nSari\n5\nkoin', '3\nBudi\nTim mundur\n2\nkoin'];
    await expect.poll(() => teks('Gifter teratas live ini')).toEqual(gifter);
    const angka = /9\s+gift\s+30\s+like\s+2\s+komentar\s+120\s+penonton puncak/;
    expect(await hal.locator('main').innerText()).toMatch(angka);
    await hal.getByRole('link', { name: 'Riwayat' }).click();
    await hal.getByRole('link', { name: /Lereng Berani.*9 gift/ }).waitFor();
    expect(hal.galat).toEqual([]);
  },
  3 * LAMA_MUAT,
);
