/*
 * Runs the real service and a browser page to check two sentences that depend on the coin
 * calculation: one on the action page and one on the rules page. The settings are saved through
 * the service first, then the page is opened as the same signed-in user, so the texts come from
 * stored settings.
 */
import { expect, test } from 'vitest';
import { jalankanAplikasiHp } from '../../../uji/aplikasi-hp';
import { buatKlien } from '../../../uji/klien';
import { bukaHalaman } from '../../../uji/peramban';

test('the pages tell what a live makes of a dear gift in a cheap cell, and of 100 coins', async () => {
  const layanan = await jalankanAplikasiHp();
  const klien = await buatKlien(layanan.asal, 'zombi@contoh.id');
  // All ten slots hold the same empty array. That does no harm because nothing is pushed into it,
  // and with() returns a changed copy, so kosong stays empty and can serve as the other team's
  // board.
  const kosong: object[][] = Array(10).fill([]);
  // The gift costs 299 coins but sits in the first cell. This is the mismatch that the first page
  // has to point out.
  const gift = { maju: kosong.with(0, [{ gift: 'Mahal', koin: 299 }]), mundur: kosong };
  await klien.panggil('PUT', '/v1/games/zombi/settings', { settings: { papan: { gift } } });
  const hal = await bukaHalaman();
  // The script runs before the page's own scripts, so the refresh token is already in storage when
  // the app starts. Setting it after goto would be too late for that first start.
  await hal.addInitScript((isi) => localStorage.setItem('sv_refresh', JSON.stringify(isi)), klien.masuk.refresh);
  await hal.goto(`${layanan.asal}/pc.html#/game/zombi/aksigame`);
  // The page must name the action that 299 coins bring, not the action of the cell in which the
  // gift was placed.
  await hal.getByText('Gift ini 299 koin; aksinya Bus Klakson Musik').waitFor();
  await hal.goto(`${layanan.asal}/pc.html#/game/zombi/aturan`);
  // No rules were sent with the settings, so this is the distance under the default strength. It
  // is the sum over the tiers into which 100 coins are split.
  await hal.getByText('100 koin = 399 m').waitFor();
  // Errors are checked after both pages have been visited, so one check covers the two of them.
  expect(hal.galat).toEqual([]);
  await hal.close();
  await layanan.tutup();
});
