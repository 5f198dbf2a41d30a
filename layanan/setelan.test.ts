import { expect, test } from 'vitest';
import { buatKlien } from '../uji/klien';
import { layananSementara } from '../uji/layanan-sementara';

test("an account without documents gets the administrator's, the service's and the built-in defaults", async () => {
  const { asal } = await layananSementara({ admin: ['Bos@contoh.id'], versiTangga: 'melayang' });
  const [bos, tamu] = [await buatKlien(asal, 'bos@contoh.id'), await buatKlien(asal)];
  const baca = async (game: string) => (await tamu.panggil('GET', `/v1/games/${game}/settings`)).isi;
  await bos.panggil('PUT', '/v1/games/tanjakan/settings', { settings: { aturan: { go: { target: 7 } } } });
  expect((await tamu.panggil('POST', '/v1/dev/bawaan/tanjakan')).status).toBe(403);
  await bos.panggil('POST', '/v1/dev/bawaan/tanjakan');
  expect((await baca('tanjakan')).settings.aturan.go.target).toBe(7);
  expect((await baca('tangga')).settings.aturan.versi).toBe('melayang');
  expect((await baca('royale')).profile.roblox.royale.tiers).toHaveLength(6);
});

test("Lereng Berani's pages offer the newer rules, so accounts that never chose a view have them, too", async () => {
  const klien = await buatKlien((await layananSementara()).asal);
  const alamat = '/v1/games/tanjakan/settings';
  const versi = async () => (await klien.panggil('GET', alamat)).isi.settings.aturan.versi;
  expect(await versi()).toBe('poles');
  await klien.panggil('PUT', alamat, { settings: { aturan: { versi: 'lama', menang: 'timer' } } });
  expect(await versi()).toBe('poles');
});
