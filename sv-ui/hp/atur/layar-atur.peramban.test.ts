import { afterAll, beforeAll, expect, it } from 'vitest';
import { jalankanAplikasiHp } from '../../../uji/aplikasi-hp';

let aplikasi: Awaited<ReturnType<typeof jalankanAplikasiHp>>;
beforeAll(async () => {
  aplikasi = await jalankanAplikasiHp();
});
afterAll(() => aplikasi.tutup());

it("shows each game's tabs and whether a live locks them, and the reorder button only over the phone's own list", async () => {
  const { hal } = await aplikasi.buka('atur@contoh.id', '#/hp/game/tangga/atur/urut');
  const bagian = hal.getByRole('navigation', { name: 'Bagian pengaturan game' }).getByRole('link');
  const lihat = async () => [
    await hal.locator('main.hp-atur').getAttribute('data-bagian'),
    (await bagian.allTextContents()).join(),
    await hal.locator('.hp-kepala').getByRole('button', { name: 'Ubah urutan' }).count(),
    await hal.locator('.hp-atur-lipat').count(),
    (await hal.locator('main.hp-atur > p').first().textContent())?.match(CATATAN)?.[0],
  ];
  const CATATAN = /Dikunci|juga saat live|Aturan donasi di bawah|sampai live selesai/;
  const TAB = 'Aksi game,Aturan,Suara';
  const LENGKAP = `${TAB},Gift tim,Gift lain,Donasi,Gratis`;
  for (const [alamat, ...harapan] of [
    ['tangga/atur/urut', 'gift', LENGKAP, 0, 0, 'Dikunci'],
    ['tangga/atur/gift', 'gift', LENGKAP, 1, 1, 'Dikunci'],
    ['tangga/atur/lain', 'tangga', LENGKAP, 0, 0, 'sampai live selesai'],
    ['tangga/atur/donasi', 'donasi', LENGKAP, 0, 0, 'Aturan donasi di bawah'],
    ['pacu3/atur/donasi', 'donasi', LENGKAP, 0, 0, 'Aturan donasi di bawah'],
    ['zombi/atur/lain', 'gift', TAB, 0, 0, 'Dikunci'],
    ['lari/atur/suara', 'aturan', 'Aksi game,Aturan', 0, 0, 'juga saat live'],
  ]) {
    await hal.evaluate((ke) => location.assign(`#/hp/game/${ke}`), alamat);
    await expect.poll(lihat, { timeout: 60_000 }).toEqual(harapan);
  }
  expect(hal.galat).toEqual([]);
});

it('scrolls to the ladder from both chips that share it', async () => {
  const { hal } = await aplikasi.buka('cip@contoh.id', '#/hp/game/tanjakan/atur/gift');
  const tangga = hal.locator('#ag-gift');
  const jarak = () => expect.poll(async () => (await tangga.boundingBox())?.y);
  await jarak().toBeLessThan(220);
  await hal.getByRole('link', { name: 'Gift lain' }).click();
  await hal.locator('main[data-tab="lain"]').waitFor();
  await jarak().toBeLessThan(220);
});
