import type { Frame } from 'playwright-core';
import { afterAll, expect, it } from 'vitest';
import type { PeganganTanjakan } from '../sv-game/tanjakan/sambungkan';
import { bingkaiGame, tanpaGambar } from './game-hp';
import { buatKlien } from './klien';
import { buatLayananMati } from './layanan-mati';
import { bukaHalaman, type HalamanUji } from './peramban';

// The service dies at each step of a live, at the worst moment: when it has done what it was asked for and has not said
// so yet. The streamer reads what is wrong and then only waits.

const layanan = buatLayananMati();
afterAll(layanan.tutup);

const SABAR = { timeout: 60_000 };
const PUTUS = 'Internet HP-mu sepertinya putus.';

/** The next thing that the app asks for at the path is done, and the answer is lost with the service. */
async function matiSaatMenjawab(hal: HalamanUji, jalur: string, sempatMenjawab = false) {
  await hal.route(jalur, async (rute) => {
    if (rute.request().method() !== 'POST') return void (await rute.fallback());
    const jawaban = await rute.fetch();
    layanan.matikan();
    await (sempatMenjawab ? rute.fulfill({ response: jawaban }) : rute.abort());
    await hal.unroute(jalur);
  });
}

it('brings the streamer back to where they were, whenever the service dies', { timeout: 300_000 }, async () => {
  const asal = await layanan.nyalakan();
  const hal = await bukaHalaman('/kosong', { viewport: { width: 360, height: 720 } });
  await hal.addInitScript(tanpaGambar);
  const tombol = (name: string) => hal.getByRole('button', { name, exact: true });
  const email = `mati${Date.now()}@contoh.id`;

  // The code outlives the service, and a sign-in whose account has not come yet is not lost.
  await hal.goto(`${asal}/hp.html`);
  await hal.getByLabel('Email').fill(email);
  await hal.getByRole('checkbox').check();
  await tombol('Kirim kode masuk').click();
  await expect.poll(() => hal.getByLabel('Kode 6 angka').inputValue(), SABAR).toMatch(/^\d{6}$/);
  layanan.matikan();
  await tombol('Masuk').click();
  await hal.getByText(PUTUS).waitFor();
  await layanan.nyalakan();
  await matiSaatMenjawab(hal, '**/v1/auth/email/verify', true);
  await tombol('Masuk').click();
  await hal.getByText('Belum bisa terhubung ke Sorvani').waitFor();
  await layanan.nyalakan();
  await hal.getByLabel('Username TikTok').fill('rara.live');
  await tombol('Simpan channel').click();
  await tombol('Lanjut').click();
  await tombol('Selesai').click();
  await hal.getByRole('link', { name: 'Pilih game' }).click();
  await tombol('Pilih Lereng Berani').click();
  await hal.getByRole('link', { name: 'Beranda' }).click();

  // A live that nobody confirmed is there all the same, and there once.
  await matiSaatMenjawab(hal, '**/v1/sessions');
  await tombol('Mulai Live').click();
  await hal.getByText(PUTUS).first().waitFor();
  await layanan.nyalakan();
  await tombol('Mulai main').dispatchEvent('click');
  const klien = await buatKlien(asal, email);
  let nomor = 0;
  const gift = () =>
    klien.acara({
      t: 'gift',
      gift: 'Rose',
      end: true,
      repeat: 2,
      msgId: `m${++nomor}`,
      user: { id: 'u', name: 'Sari' },
    });
  const masuk = (game: Frame) => game.evaluate(() => (SV as PeganganTanjakan | undefined)?.game.S.masuk);
  let game = await bingkaiGame(hal);
  await gift();
  await expect.poll(() => masuk(game), SABAR).toBe(2);

  // A game that loads itself anew meanwhile leaves an error page, which no viewer should look at for long.
  layanan.matikan();
  await game.evaluate(() => location.reload());
  await hal.getByText('Game belum termuat. Kami coba lagi…').waitFor();
  expect(await hal.locator('iframe').count()).toBe(0);
  await layanan.nyalakan();
  // Then a part of its code is lost on the way.
  await hal.route(/\/mulai[^/]*\.[jt]s/, (rute) => rute.abort(), { times: 1 });
  game = await bingkaiGame(hal);
  await gift();
  await expect.poll(() => masuk(game), SABAR).toBe(4);
  expect(await hal.getByText('Game belum termuat').count()).toBe(0);

  await tombol('Buka laci live').click();
  await tombol('Akhiri Live').click();
  await matiSaatMenjawab(hal, '**/end');
  await tombol('Ya, akhiri').click();
  await hal.getByText(PUTUS).first().waitFor();
  await layanan.nyalakan();
  await hal.getByText('Live selesai!').waitFor();
  const { rows } = (await klien.panggil('GET', '/v1/sessions')).isi;
  expect(rows).toMatchObject([{ status: 'ended', gifts: 4 }]);
});
