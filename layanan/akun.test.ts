/*
 * Tests the lifetime of a sign-in, the allowance of new channels and the address in account
 * messages. The first test calls buatAkun directly on a store in a temporary folder; the other two
 * go through a running service with clients. Where time matters, Date is faked and moved by hand,
 * and the real clock returns after each test.
 */
import { mkdtempSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { afterEach, expect, it, onTestFinished, vi } from 'vitest';
import { buatKlien } from '../uji/klien';
import { layananSementara } from '../uji/layanan-sementara';
import { buatAkun } from './akun';
import { bukaGudang } from './gudang';

const HARI_MS = 24 * 3600_000;
afterEach(() => vi.useRealTimers());

it('keeps whoever uses the app signed in, and lets a sign-in run out after 90 days without use', () => {
  const folder = mkdtempSync(join(tmpdir(), 'sorvani-'));
  const gudang = bukaGudang(folder);
  onTestFinished(() => {
    gudang.tutup();
    rmSync(folder, { recursive: true });
  });
  vi.useFakeTimers({ now: 1_000_000, toFake: ['Date'] });
  const akun = buatAkun(gudang, { umurAksesDetik: 900, kabariKode() {} });
  const { refresh } = akun.periksaKode('a@contoh.id', akun.kirimKode('a@contoh.id', ''), '');
  // Three rounds of 80 days: the last use is on day 240, far beyond the first 90, and works only
  // because each segarkan moves the end of the same refresh token to 90 days from then.
  for (let hari = 0; hari < 200; hari += 80) {
    vi.advanceTimersByTime(80 * HARI_MS);
    expect(akun.bacaAkses(akun.segarkan(refresh).access)).toBeDefined();
  }
  vi.advanceTimersByTime(91 * HARI_MS);
  expect(() => akun.segarkan(refresh)).toThrow('perlu_masuk');
});

it('takes five new channels in 24 hours, counts deleted ones too, and tells when the next may come', async () => {
  const { asal } = await layananSementara();
  // With only Date faked, real timers keep running for the service and its requests. The date
  // stands still between the jumps, so bolehLagi can be compared to the millisecond.
  vi.useFakeTimers({ now: Date.now(), toFake: ['Date'] });
  const mulai = Date.now();
  const tambah = async (...handle: string[]) => {
    // A day later the sign-in has to be a new one.
    const klien = await buatKlien(asal);
    const galat: unknown[] = [];
    for (const satu of handle)
      galat.push((await klien.panggil('POST', '/v1/links/tiktok', { handle: satu })).isi.error);
    const { channels, channelBatas } = (await klien.panggil('GET', '/v1/me')).isi;
    await klien.panggil('POST', '/v1/links/tiktok/hapus', { id: channels[0].id });
    return { galat: galat.filter(Boolean), ...channelBatas };
  };
  // The repeated handle takes no second place: 5 - 2 = 3.
  expect(await tambah('satu', 'dua', 'satu')).toEqual({ galat: [], sisa: 3, bolehLagi: null });
  vi.advanceTimersByTime(HARI_MS / 2);
  const penuh = { galat: ['channel_terlalu_banyak'], sisa: 0, bolehLagi: mulai + HARI_MS };
  expect(await tambah('tiga', 'empat', 'lima', 'enam')).toEqual(penuh);
  vi.advanceTimersByTime(HARI_MS / 2);
  // The first two are now exactly 24 hours old and no longer count; the three from half a day ago
  // and this one leave 5 - 4 = 1.
  expect(await tambah('enam')).toEqual({ galat: [], sisa: 1, bolehLagi: null });
});

it('tells every device of a change with the address by which that device reaches the service', async () => {
  const { asal } = await layananSementara();
  const semua = [asal, asal.replace('127.0.0.1', 'localhost')];
  const klien = [await buatKlien(semua[0]), await buatKlien(semua[1])];
  const kontrol = klien.map((satu) => satu.kontrol());
  // Both connections must be up before the change, or a device could miss the message about it.
  for (const satu of kontrol) await satu.tunggu((p) => p.t === 'jendela_game');
  await klien[1].panggil('POST', '/v1/links/tiktok', { handle: 'uji.live' });
  const me = await Promise.all(kontrol.map(async (satu) => (await satu.tunggu((p) => p.t === 'me')).me));
  expect(me.map((satu) => new URL((satu as { overlayUrl: string }).overlayUrl).origin)).toEqual(semua);
});
