import { mkdtempSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { afterEach, beforeEach, expect, it } from 'vitest';
import { buatKlien } from '../../uji/klien';
import { jalankanLayanan } from '../index';

let data: string;
let layanan: Awaited<ReturnType<typeof jalankanLayanan>>;
beforeEach(async () => {
  data = mkdtempSync(join(tmpdir(), 'sorvani-'));
  layanan = await jalankanLayanan({ port: 0, data, diam: true });
});
afterEach(async () => {
  await layanan.tutup();
  rmSync(data, { recursive: true });
});

it('tells the page that acts next how long serious mode has been on', async () => {
  const klien = await buatKlien(layanan.asal);
  await klien.mulaiLive('tanjakan', 'pc');
  const halaman = (nama: string) => klien.kontrol({ halaman: nama, device: { desktop: true } });
  const pertama = halaman('a');
  await pertama.tunggu(({ t, ya }) => t === 'pelaku' && ya === true);
  const serius = { lamaMs: 5000, by: 'Budi', gift: 'Rose', host: false, saat: 'paksa' };
  pertama.kirim({ t: 'ev_ok', upto: 0, serius });
  const kedua = halaman('b');
  await kedua.tunggu(({ t }) => t === 'hello');
  pertama.tutup();
  const giliran = await kedua.tunggu(({ t, ya }) => t === 'pelaku' && ya === true);
  expect(giliran.serius).toEqual({ ...serius, lamaMs: expect.any(Number) });
  expect((giliran.serius as typeof serius).lamaMs).toBeGreaterThanOrEqual(5000);
  kedua.tutup();
});
