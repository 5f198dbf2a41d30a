/*
 * Opens one account's settings on a phone page and a PC page, and follows a change from one to the
 * other. With both online, the phone reloads what the PC has set. Then the phone goes offline,
 * both pages edit, and after the phone's return both have to end on one merged state. The order
 * matters: the PC's save must reach the service before the phone is back.
 */
import { afterAll, beforeAll, expect, it } from 'vitest';
import { jalankanAplikasiHp } from './aplikasi-hp';
import { bukaHalaman, type HalamanUji } from './peramban';

const SABAR = { timeout: 30_000, interval: 100 };
const TOAST = /^Pengaturan ini baru diubah dari perangkat lain\. Versi terbaru dimuat/;

let aplikasi: Awaited<ReturnType<typeof jalankanAplikasiHp>>;
beforeAll(async () => {
  aplikasi = await jalankanAplikasiHp();
});
afterAll(() => aplikasi.tutup());

async function isi(hal: HalamanUji, nilai: Record<string, number>) {
  for (const [label, angka] of Object.entries(nilai)) {
    await hal.getByRole('spinbutton', { name: label, exact: true }).fill(String(angka));
    await hal.getByRole('spinbutton', { name: label, exact: true }).press('Enter');
  }
}

const tampil = (hal: HalamanUji) =>
  Promise.all(
    ['Target WIN', 'Layar hasil', 'Jeda share'].map((label) =>
      hal.getByRole('spinbutton', { name: label, exact: true }).inputValue(),
    ),
  );

it('shows each device what the other has set, and says which offline change was not taken over', {
  timeout: 240_000,
  retry: 0,
}, async () => {
  const { hal: hp, klien } = await aplikasi.buka('dua@contoh.id', '#/hp/game/zombi/atur/aturan');
  await hp.setViewportSize({ width: 390, height: 844 });
  const pc = await bukaHalaman();
  await pc.addInitScript((refresh) => localStorage.setItem('sv_refresh', JSON.stringify(refresh)), klien.masuk.refresh);
  await pc.goto(`${aplikasi.asal}/pc.html#/game/zombi/aturan`);
  await isi(pc, { 'Layar hasil': 8 });
  await hp.getByText(TOAST).waitFor();
  // Just the second of the three fields was set by the PC; 10 and 15 stand as they were.
  await expect.poll(() => tampil(hp), SABAR).toEqual(['10', '8', '15']);

  await hp.context().setOffline(true);
  await isi(hp, { 'Target WIN': 20, 'Jeda share': 30 });
  await hp.getByText(/belum tersimpan/).waitFor();
  await isi(pc, { 'Target WIN': 42, 'Layar hasil': 9 });
  // Until the service holds 42 the phone must stay offline, or its 20 might be saved first and the
  // other side would be told.
  await expect
    .poll(async () => (await klien.panggil('GET', '/v1/games/zombi/settings')).isi.settings.aturan.winTarget, SABAR)
    .toBe(42);
  // The wait starts before the phone reconnects, so that a toast which comes and goes during the
  // phone's own wait is still seen.
  const diPc = pc.getByText(TOAST).waitFor();
  await hp.context().setOffline(false);
  await hp.getByText(/ulangi perubahan kamu: Target WIN 20\.$/).waitFor();
  await diPc;
  // Target WIN was changed on both, so the PC's 42 stands; 9 is the PC's and 30 the phone's, and
  // neither was in dispute.
  for (const hal of [hp, pc]) await expect.poll(() => tampil(hal), SABAR).toEqual(['42', '9', '30']);
  expect([...hp.galat, ...pc.galat]).toEqual([]);
});
