import { readdirSync, readFileSync, rmSync, statSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { setFlagsFromString } from 'node:v8';
import { runInNewContext } from 'node:vm';
import { expect, test, vi } from 'vitest';
import { buatKlien } from '../../uji/klien';
import { layananSementara } from '../../uji/layanan-sementara';
import { jalankanLayanan } from '..';
import { uraiEntri } from './laporan';
import type { CatatanSesi } from './sesi';

const cakram = vi.hoisted(() => ({ penuh: false }));
vi.mock('node:fs/promises', async (asli) => {
  const fs = await asli<typeof import('node:fs/promises')>();
  const writeFile: typeof fs.writeFile = async (berkas, isi, opsi) => {
    await fs.writeFile(berkas, cakram.penuh ? '{"half' : isi, opsi);
    if (cakram.penuh) throw new Error('ENOSPC');
  };
  return { ...fs, writeFile };
});

/** A service whose only live has ended, and everything that tells who gave in it. */
async function liveSelesai() {
  const layanan = await layananSementara();
  const [gudang, folder] = ['gudang.jsonl', 'laporan'].map((nama) => join(layanan.data, nama));
  let klien = await buatKlien(layanan.asal);
  const { sesi } = await klien.mulaiLive();
  const siapa = (id: string) => ({ id, handle: id, name: id });
  await klien.acara(
    { t: 'gift', user: siapa('sari'), gift: 'Rose', unit: 1, repeat: 3, end: true },
    { t: 'gift', user: siapa('budi'), gift: 'Lion', unit: 2999, repeat: 1, end: true },
    { t: 'donasi', user: siapa('rina'), rp: 9000 },
  );
  await klien.panggil('POST', `/v1/sessions/${sesi}/end`);
  const utuh = readFileSync(gudang);
  return {
    layanan,
    folder,
    /** The store as the live's end has left it: so services kept it that knew no other place. */
    kembalikanGudang: () => writeFileSync(gudang, utuh),
    /** Changes when the store is written anew. */
    berkasGudang: () => statSync(gudang).ino,
    /** Whether the store has given up who gave what. */
    ringkas: () => !readFileSync(gudang, 'utf8').includes('"budi"'),
    async mulaiLagi(ubah = () => {}) {
      await layanan.tutup();
      ubah();
      Object.assign(layanan, await jalankanLayanan({ port: 0, data: layanan.data, diam: true }));
      klien = await buatKlien(layanan.asal);
    },
    async baca() {
      const jalur = ['sessions', `sessions/${sesi}/gifts`, 'stats', 'games/tanjakan/penonton'];
      return Promise.all(jalur.map(async (satu) => (await klien.panggil('GET', `/v1/${satu}`)).isi));
    },
  };
}

test.each([
  ['in a folder of a former version', (folder: string) => rmSync(folder, { recursive: true, force: true })],
  [
    'after a kill while its files were written',
    (folder: string) => {
      for (const [i, nama] of readdirSync(folder).entries()) {
        if (i > 0) rmSync(join(folder, nama));
        writeFileSync(join(folder, `${nama}.baru`), '[{"id":"bu');
      }
    },
  ],
])('a live’s report reads as before %s, and leaves the store', async (_, ubah) => {
  const { folder, kembalikanGudang, ringkas, mulaiLagi, baca } = await liveSelesai();
  const laporan = await baca();
  expect(laporan[1].rows).toHaveLength(3);
  await mulaiLagi(() => {
    kembalikanGudang();
    ubah(folder);
  });
  expect(await baca()).toEqual(laporan);
  await expect.poll(ringkas).toBe(true);
  expect(await baca()).toEqual(laporan);
  await mulaiLagi();
  expect(await baca()).toEqual(laporan);
  expect(readdirSync(folder)).toHaveLength(2);
});

test('a full disk keeps a live’s report where it is until there is room, and writes nothing anew', async () => {
  vi.spyOn(console, 'error').mockImplementation(() => {});
  cakram.penuh = true;
  const { folder, ringkas, berkasGudang, mulaiLagi, baca } = await liveSelesai();
  const laporan = await baca();
  const semula = berkasGudang();
  await mulaiLagi();
  expect(await baca()).toEqual(laporan);
  expect(readdirSync(folder)).toEqual([]);
  cakram.penuh = false;
  await mulaiLagi(() => expect(berkasGudang()).toBe(semula));
  await expect.poll(ringkas).toBe(true);
  expect(await baca()).toEqual(laporan);
});

test('without its files a live keeps its place in the history and its totals', async () => {
  const { folder, mulaiLagi, baca } = await liveSelesai();
  const [riwayat, , statistik] = await baca();
  await mulaiLagi(() => rmSync(folder, { recursive: true }));
  expect(await baca()).toEqual([
    riwayat,
    { rows: [] },
    expect.objectContaining({
      summary: { ...statistik.summary, gifters: 0, donations: 0, donationRp: 0 },
      perDay: statistik.perDay,
      topGifters: [],
    }),
    { daftar: [] },
  ]);
});

test('of a year of whole records, those that have been read leave the memory again', () => {
  setFlagsFromString('--expose-gc');
  const gc: () => void = runInNewContext('gc');
  const pendukung = Array.from({ length: 20_000 }, (_, i) => ({ id: `${i}`, koin: i }));
  const baris = Buffer.from(JSON.stringify(['sesi/a', { id: 'a', rekap: { pendukung }, gifts: [] }]));
  const semua = Array.from({ length: 30 }, () => uraiEntri(baris)[1] as CatatanSesi);
  function terpakai() {
    gc();
    return process.memoryUsage().heapUsed / 2 ** 20;
  }
  const awal = terpakai();
  for (const { rekap } of semua) expect(rekap?.pendukung).toHaveLength(20_000);
  expect(terpakai() - awal).toBeLessThan(5);
});
