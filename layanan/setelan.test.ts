import { expect, test } from 'vitest';
import { buatKlien } from '../uji/klien';
import { layananSementara } from '../uji/layanan-sementara';

test("a new account gets the administrator's, the service's and the built-in defaults, an older one keeps its own", async () => {
  const { asal } = await layananSementara({ admin: ['Bos@contoh.id'], versiTangga: 'melayang' });
  const bos = await buatKlien(asal, 'bos@contoh.id');
  const baca = async (klien: typeof bos, game: string) =>
    (await klien.panggil('GET', `/v1/games/${game}/settings`)).isi;
  const semua = [await buatKlien(asal)];
  for (const target of [7, 9]) {
    await bos.panggil('PUT', '/v1/games/tanjakan/settings', { settings: { aturan: { go: { target } } } });
    await bos.panggil('POST', '/v1/dev/bawaan/tanjakan');
    semua.push(await buatKlien(asal, `baru${target}@contoh.id`));
  }
  const [lama] = semua;
  expect((await lama.panggil('POST', '/v1/dev/bawaan/tanjakan')).status).toBe(403);
  const target = semua.map(async (klien) => (await baca(klien, 'tanjakan')).settings.aturan.go.target);
  expect(await Promise.all(target)).toEqual([100, 7, 9]);
  expect((await baca(lama, 'tangga')).settings.aturan.versi).toBe('melayang');
  expect((await baca(lama, 'royale')).profile.roblox.royale.tiers).toHaveLength(6);
});

test("Lereng Berani's pages offer the newer rules, so accounts that never chose a view have them, too", async () => {
  const klien = await buatKlien((await layananSementara()).asal);
  const alamat = '/v1/games/tanjakan/settings';
  const versi = async () => (await klien.panggil('GET', alamat)).isi.settings.aturan.versi;
  expect(await versi()).toBe('poles');
  await klien.panggil('PUT', alamat, { settings: { aturan: { versi: 'lama', menang: 'timer' } } });
  expect(await versi()).toBe('poles');
});
