import { mkdtempSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { expect, onTestFinished, test, vi } from 'vitest';
import { keRekam } from '../sv-game/shared/bersih/saring';
import { buatKlien } from '../uji/klien';
import { layananSementara } from '../uji/layanan-sementara';
import { bukaGudang } from './gudang';
import { buatSetelan } from './setelan';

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

test('a new default holds no former one, and only those stay that an account began with', async () => {
  const folder = mkdtempSync(join(tmpdir(), 'sorvani-'));
  const gudang = bukaGudang(folder);
  onTestFinished(() => {
    gudang.tutup();
    rmSync(folder, { recursive: true });
  });
  const isi = (target: number) => ({ aturan: { go: { target } } });
  for (const dibuat of [5, 15, 35]) gudang.simpan(`akun/a${dibuat}`, { dibuat });
  // As former services stored the defaults of the times 10, 20 and 30.
  const lama = { isi: isi(20), versi: 2, pada: 20, lama: { isi: isi(10), versi: 1, pada: 10 } };
  gudang.simpan('bawaan/tanjakan', { isi: isi(30), versi: 3, pada: 30, lama });
  const setelan = buatSetelan(gudang);
  const target = (akun: string) => keRekam(keRekam(setelan.game(akun, 'tanjakan')).aturan).go;
  const sebelum = ['a5', 'a15', 'a35'].map(target);
  expect(sebelum).toMatchObject([{ target: 100 }, { target: 10 }, { target: 30 }]);

  for (const versi of [4, 5]) expect(await setelan.jadikanBawaan('a35', 'tanjakan')).toMatchObject({ versi });
  expect(gudang.ambil('bawaan/tanjakan')).toMatchObject({ versi: 5, lama: 3 });
  expect(gudang.daftar('bawaan/')).toMatchObject([{ versi: 5 }, { versi: 1 }, { versi: 3, lama: 1 }]);
  expect(['a5', 'a15', 'a35'].map(target)).toEqual(sebelum);
});

test("Lereng Berani's pages offer the newer rules, so accounts that never chose a view have them, too", async () => {
  const klien = await buatKlien((await layananSementara()).asal);
  const alamat = '/v1/games/tanjakan/settings';
  const versi = async () => (await klien.panggil('GET', alamat)).isi.settings.aturan.versi;
  expect(await versi()).toBe('poles');
  await klien.panggil('PUT', alamat, { settings: { aturan: { versi: 'lama', menang: 'timer' } } });
  expect(await versi()).toBe('poles');
});

test.each([
  ['/v1/overlay', (x: string) => ({ widgets: x })],
  ['/v1/games/royale/settings', (x: string) => ({ patch: { view: x } })],
  ['/v1/games/tanjakan/settings', (x: string) => ({ settings: { join: { kataMaju: x } } })],
])('a save is answered with its own version, whoever saves while the disk is waited for: %s', async (jalur, isi) => {
  const { asal, layanan } = await layananSementara();
  const klien = await buatKlien(asal);
  const { simpan } = layanan.gudang;
  let selesai = () => {};
  const cakram = new Promise<void>((jawab) => {
    selesai = jawab;
  });
  // The number is stored first, then the document.
  const lambat: typeof simpan = (...entri) => simpan(...entri).then(() => cakram);
  const mata = vi.spyOn(layanan.gudang, 'simpan').mockImplementationOnce(simpan).mockImplementationOnce(lambat);
  const pertama = klien.panggil('PUT', jalur, { ...isi('satu'), version: 0 });
  await expect.poll(() => mata.mock.calls.length).toBe(2);
  const kedua = await klien.panggil('PUT', jalur, { ...isi('dua'), version: 1 });
  selesai();
  for (const [{ isi: jawab }, kata, version] of [[await pertama, 'satu', 1] as const, [kedua, 'dua', 2] as const]) {
    expect(jawab.version).toBe(version);
    expect(JSON.stringify(jawab)).toContain(`"${kata}"`);
  }
});
