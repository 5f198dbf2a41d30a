import { expect, onTestFinished, test } from 'vitest';
import { jalankanAplikasiHp } from '../../uji/aplikasi-hp';
import { buatKlien } from '../../uji/klien';
import { bukaHalaman, klikYakin } from '../../uji/peramban';

test('a live from the desktop page takes a gift through its reader, once', async () => {
  const { asal, tutup } = await jalankanAplikasiHp();
  onTestFinished(tutup);
  const klien = await buatKlien(asal);
  await klien.panggil('POST', '/v1/links/tiktok', { handle: 'uji.pc' });
  const hal = await bukaHalaman();
  const terkirim: string[] = [];
  hal.on('websocket', (ws) => ws.on('framesent', ({ payload }) => terkirim.push(String(payload))));
  // It follows a sign-in of another tab. Who has chosen no game yet begins with one that can go live.
  await hal.goto(`${asal}/pc.html`);
  await hal.getByRole('link', { name: 'Masuk' }).waitFor();
  const lain = await hal.context().newPage();
  await lain.goto(`${asal}/sim`);
  await lain.evaluate((isi) => localStorage.setItem('sv_refresh', JSON.stringify(isi)), klien.masuk.refresh);
  await lain.close();
  await hal.waitForURL(/#\/game\/tanjakan\/jendela$/);
  await hal.goto(`${asal}/pc.html#/game/zombi/beranda`);
  await hal.getByText('Jendela tertutup').waitFor();

  await hal.context().route('**/game/index.html*', (rute) => rute.fulfill({ contentType: 'text/html', body: 'game' }));
  const dibuka = hal.waitForEvent('popup');
  await hal.getByRole('button', { name: 'Buka jendela game' }).click();
  const jendela = await dibuka;
  await hal.getByText('Jendela terbuka').waitFor();
  expect(jendela.url()).toMatch(/game=zombi&.*kualitas=tinggi#t=./);
  await jendela.close();
  await hal.getByText('Jendela tertutup').waitFor();

  const membaca = hal.waitForResponse(/\/sim\/pembaca\//);
  await hal.getByRole('button', { name: 'Mulai Live' }).click();
  await hal.getByRole('button', { name: 'Ya, mulai' }).click();
  const sesi = (await membaca).url().split('/').at(-1);
  await klien.acara({ t: 'gift', user: { id: 'a', name: 'Ayu' }, gift: 'Rose', unit: 1, repeat: 1, end: true });
  const gifts = async () => (await klien.panggil('GET', `/v1/sessions/${sesi}/gifts`)).isi.rows;
  await expect.poll(gifts).toMatchObject([{ nickname: 'Ayu', repeat_count: 1 }]);
  const olehPembaca = () => terkirim.filter((teks) => teks.includes('"t":"tt"') && teks.includes('Rose')).length;
  await expect.poll(olehPembaca).toBe(1);

  // The game that the streamer captures is neither replaced nor closed by a stray click, also after a reload.
  const jendelaLive = hal.waitForEvent('popup');
  await hal.getByRole('button', { name: 'Buka jendela game' }).click();
  await jendelaLive;
  await hal.reload();
  await hal.getByText('Jendela terbuka').waitFor();
  await hal.goto(`${asal}/pc.html#/game/tangga/jendela`);
  // The list of what is missing for a live leads to the same button, but says yes to no question of it.
  const diDaftar = hal.getByRole('button', { name: 'Buka jendela game', exact: true });
  await diDaftar.click();
  await hal.getByRole('button', { name: 'game live di jendela itu diganti', disabled: false }).waitFor();
  await diDaftar.click();
  await hal.getByRole('button', { name: 'game live di jendela itu diganti' }).waitFor();
  await hal.getByRole('button', { name: 'Tutup', exact: true }).click();
  await hal.getByRole('button', { name: 'game live ditutup' }).waitFor();
  expect((await jendelaLive).url()).toContain('game=zombi');
  // Who replaces it all the same is told that the gifts go elsewhere.
  await klikYakin(hal.getByRole('button', { name: 'Buka jendela game ini' }));
  await hal.getByRole('status').getByText('Jendela game berisi Undakan Langit').waitFor();

  // However long the page, the live's button stays, and notices lie over it.
  const akhiri = hal.getByRole('button', { name: /live$/ }).filter({ hasText: /Akhiri|akhiri/ });
  await hal.locator('.main').evaluate((isi) => {
    isi.querySelectorAll('.sr-only').item(0).scrollIntoView();
    isi.lastElementChild!.scrollIntoView(false);
    document.documentElement.scrollTop = 1e6;
  });
  expect((await akhiri.boundingBox())!.y).toBeGreaterThan(0);
  await akhiri.click({ trial: true });
  await klikYakin(akhiri);
  expect((await hal.getByText('Live selesai').boundingBox())!.y).toBeLessThan(720);
  const laporan = () => hal.getByRole('link', { name: 'Riwayat live' }).getAttribute('href');
  await expect.poll(laporan).toContain(sesi);
  // The next live begins on the phone while this page is closed, which then opens on its game.
  await hal.goto('about:blank');
  const { sesi: diHp } = await klien.mulaiLive('pentoldaki');
  await hal.goto(`${asal}/pc.html`);
  await hal.waitForURL(/#\/game\/pentoldaki\//);
  // It ends while the page is closed again.
  await hal.goto('about:blank');
  await klien.panggil('POST', `/v1/sessions/${diHp}/end`);
  await hal.goto(`${asal}/pc.html`);
  await expect.poll(laporan, { timeout: 60_000 }).toContain(diHp);
  expect(hal.galat).toEqual([]);
});

test('keeps the list of viewers whom no report names', async () => {
  const { asal, tutup } = await jalankanAplikasiHp();
  onTestFinished(tutup);
  const klien = await buatKlien(asal);
  const hal = await bukaHalaman();
  await hal.addInitScript((isi) => localStorage.setItem('sv_refresh', JSON.stringify(isi)), klien.masuk.refresh);
  await hal.goto(`${asal}/pc.html`);
  await hal.getByRole('link', { name: 'Jangan tampilkan di papan' }).click();
  await hal.getByLabel('Tambah penonton').fill('@Rahasia');
  await hal.keyboard.press('Enter');
  await hal.getByText('@rahasia', { exact: true }).waitFor();
  const tersimpan = async () => (await klien.panggil('GET', '/v1/overlay')).isi.widgets?.leaderboard?.sembunyi;
  await expect.poll(tersimpan).toEqual(['rahasia']);
  expect(hal.galat).toEqual([]);
});
