import { fork } from 'node:child_process';
import { EventEmitter } from 'node:events';
import { appendFileSync, existsSync, mkdtempSync, readdirSync, readFileSync, rmSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { expect, onTestFinished, test, vi } from 'vitest';
import type { EventLive } from '../sv-game/shared/live/event';
import { buatKlien } from '../uji/klien';
import { layananSementara } from '../uji/layanan-sementara';
import { jalankanLayanan } from '.';
import { bukaGudang } from './gudang';
import { pulihkan, rawatPotret, siapkanPotret } from './live/potret';
import { bukaLive, type CatatanSesi } from './live/sesi';

const cakram = vi.hoisted(() => ({ penuh: false, sempit: false, sebelumTulis: () => {} }));
vi.mock('node:child_process', () => ({ fork: vi.fn() }));
vi.mock('node:fs', async (asli) => {
  const fs = await asli<typeof import('node:fs')>();
  /** A full disk takes a part of what it is given, then nothing. */
  function writeSync(fd: number, bita: Buffer, mulai = 0) {
    if (cakram.penuh && mulai > 0) throw new Error('ENOSPC');
    return fs.writeSync(fd, bita, mulai, cakram.penuh ? 5 : undefined);
  }
  /** One that is nearly full takes a line, but no snapshot. */
  function writeFileSync(...isi: Parameters<typeof fs.writeFileSync>) {
    if (cakram.sempit) throw new Error('ENOSPC');
    cakram.sebelumTulis();
    fs.writeFileSync(...isi);
  }
  return { ...fs, writeSync, writeFileSync };
});

test('a full disk loses no gift of the show, and nothing that is written before or after', async () => {
  vi.spyOn(console, 'error').mockImplementation(() => {});
  const layanan = await layananSementara();
  const klien = await buatKlien(layanan.asal);
  const { sesi, tiket } = await klien.mulaiLive();
  const [kontrol, game] = [klien.kontrol(), klien.game(tiket)];
  await kontrol.tunggu(({ t }) => t === 'jendela_game');
  const kirim = async (n: number) => {
    const gift = (by: string) => ({
      t: 'gift',
      user: { id: by, name: by },
      gift: 'Rose',
      repeat: 1,
      end: true,
      msgId: by,
    });
    kontrol.kirim({ t: 'tt', session: sesi, n, events: [gift(`a${n}`), gift(`b${n}`)] });
    await kontrol.tunggu(({ t, upto }) => t === 'tt_ok' && upto === n);
  };
  await kirim(1);
  cakram.penuh = true;
  await kirim(2);
  cakram.penuh = false;
  await kirim(3);
  const pengirim = () => game.pesan.flatMap(({ t, by }) => (t === 'tn_aksi' ? [by] : []));
  await expect.poll(pengirim).toEqual(['a1', 'b1', 'a2', 'b2', 'a3', 'b3']);
  const catatan = readFileSync(join(layanan.data, 'live', `${sesi}.jsonl`), 'utf8').trimEnd();
  const tertulis = catatan.split('\n').flatMap((baris) => JSON.parse(baris).e?.msgId ?? []);
  expect(tertulis).toEqual(['a1', 'b1', 'a3', 'b3']);

  // What the log lacks stands beside it soon after.
  await expect.poll(() => existsSync(join(layanan.data, 'live', `${sesi}.jsonl.potret`))).toBe(true);

  // The pages leave out every number that they have had, so a restarted service must not give one again.
  const nomor = Math.max(...kontrol.pesan.flatMap(({ t, seq }) => (t === 'ev' ? Number(seq) : [])));
  await layanan.tutup();
  const { asal, tutup } = await jalankanLayanan({ port: 0, data: layanan.data, diam: true });
  layanan.tutup = tutup;
  const lagi = await buatKlien(asal);
  expect(await lagi.kontrol().tunggu(({ t }) => t === 'ev_mulai')).toMatchObject({ sesi, seq: nomor });
  expect((await lagi.panggil('GET', '/v1/me')).isi.session.stats.gifts).toBe(6);
});

/** A live whose log has one line, and which knows five likes more once it is `bolong`. */
function liveBerlubang() {
  vi.useFakeTimers({ toFake: ['performance'] });
  const folder = mkdtempSync(join(tmpdir(), 'sorvani-'));
  const live = bukaLive({ startedAt: 0 } as CatatanSesi, join(folder, 'live.jsonl'));
  onTestFinished(() => {
    vi.useRealTimers();
    live.catatan.tutup();
    rmSync(folder, { recursive: true });
  });
  live.catatan.tambah({ b: 'nomor', seq: 0, wseq: 0 });
  return {
    live,
    lubangi() {
      live.keadaan.terapkan({ b: 'ev', at: 0, e: { t: 'like', count: 5, user: { id: 'a' } } as EventLive, game: [] });
      live.tertulis = 'bolong';
    },
    suka: () => pulihkan(live.berkas).keadaan.hitung.like,
  };
}

test('what a log lacks is kept as soon as there is room for a snapshot, too', () => {
  const { live, lubangi, suka } = liveBerlubang();
  lubangi();
  cakram.sempit = true;
  expect(() => rawatPotret(live)).toThrow('ENOSPC');
  cakram.sempit = false;
  vi.advanceTimersByTime(60_000);
  rawatPotret(live);
  expect(suka()).toBe(5);
});

test('a slow process that began its snapshot earlier does not undo the one that knows what the log lacks', async () => {
  const { live, lubangi, suka } = liveBerlubang();
  const pekerja = Object.assign(new EventEmitter(), { pid: process.pid, unref() {} });
  vi.mocked(fork).mockReturnValue(pekerja as never);
  live.dipotret = Number.NEGATIVE_INFINITY;
  rawatPotret(live);
  await vi.waitFor(() => expect(fork).toHaveBeenCalled());
  cakram.sebelumTulis = () => {
    cakram.sebelumTulis = () => {};
    lubangi();
    rawatPotret(live);
  };
  siapkanPotret(live.berkas, live.catatan.panjang);
  pekerja.emit('exit', 0);
  expect(suka()).toBe(5);
});

test('a live and a sign-in can be ended on a full disk, and have ended once there is room', async () => {
  vi.spyOn(console, 'error').mockImplementation(() => {});
  const layanan = await layananSementara();
  const klien = await buatKlien(layanan.asal);
  const { sesi } = await klien.mulaiLive();
  const tamu = await buatKlien(layanan.asal);
  cakram.penuh = true;
  expect((await klien.panggil('POST', `/v1/sessions/${sesi}/end`)).status).toBe(200);
  expect((await tamu.panggil('POST', '/v1/auth/logout')).status).toBe(200);
  expect((await tamu.panggil('GET', '/v1/me')).status).toBe(401);
  cakram.penuh = false;
  await klien.panggil('PUT', '/v1/me/tampil-sedang-live', { boleh: true });
  await layanan.tutup();
  const { asal, tutup } = await jalankanLayanan({ port: 0, data: layanan.data, diam: true });
  layanan.tutup = tutup;
  const saya = async ({ access }: Record<string, unknown>) => {
    const jawab = await fetch(`${asal}/v1/me`, { headers: { authorization: `Bearer ${access}` } });
    return [jawab.status, (await jawab.json()).session];
  };
  expect(await saya(klien.masuk)).toEqual([200, null]);
  expect((await saya(tamu.masuk))[0]).toBe(401);
  expect(readdirSync(join(layanan.data, 'live'))).toEqual([]);
});

test('what a full disk kept out is written once there is room, though nothing else is saved', async () => {
  vi.spyOn(console, 'error').mockImplementation(() => {});
  vi.useFakeTimers({ toFake: ['setInterval', 'clearInterval'] });
  const folder = mkdtempSync(join(tmpdir(), 'sorvani-'));
  const gudang = bukaGudang(folder);
  onTestFinished(() => {
    vi.useRealTimers();
    gudang.tutup();
    rmSync(folder, { recursive: true });
  });
  cakram.penuh = true;
  expect(await gudang.ingat('live', 'ended')).toBe(false);
  cakram.penuh = false;
  vi.advanceTimersByTime(10_000);
  expect(readFileSync(join(folder, 'gudang.jsonl'), 'utf8')).toBe('["live","ended"]\n');
});

test('with a full disk the service starts again, and its streamers stay signed in', async () => {
  vi.spyOn(console, 'error').mockImplementation(() => {});
  const layanan = await layananSementara();
  const klien = await buatKlien(layanan.asal);
  const { sesi } = await klien.mulaiLive();
  await klien.panggil('PUT', '/v1/me/tampil-sedang-live', { boleh: true });
  await layanan.tutup();
  cakram.penuh = true;
  onTestFinished(() => {
    cakram.penuh = false;
  });
  const { asal, tutup } = await jalankanLayanan({ port: 0, data: layanan.data, diam: true });
  layanan.tutup = tutup;
  const { refresh } = klien.masuk;
  const segar = await fetch(`${asal}/v1/auth/refresh`, { method: 'POST', body: JSON.stringify({ refresh }) });
  const { access } = await segar.json();
  const saya = await fetch(`${asal}/v1/me`, { headers: { authorization: `Bearer ${access}` } });
  expect(await saya.json()).toMatchObject({ session: { id: sesi }, sedangLive: { tampil: true } });
  expect(readdirSync(layanan.data)).not.toContain('gudang.jsonl.baru');
});

test('after a restart no live runs that could not begin, and of two of an account only the newer one', async () => {
  vi.spyOn(console, 'error').mockImplementation(() => {});
  const layanan = await layananSementara();
  const klien = await buatKlien(layanan.asal);
  const mulai = async () => (await klien.panggil('POST', '/v1/sessions', { game: 'tanjakan' })).status;
  const [folderLog, gudang] = ['live', 'gudang.jsonl'].map((nama) => join(layanan.data, nama));
  await klien.panggil('POST', '/v1/links/tiktok', { handle: 'uji.live' });
  writeFileSync(folderLog, '');
  expect(await mulai()).toBe(500);
  rmSync(folderLog);
  cakram.penuh = true;
  expect(await mulai()).toBe(500);
  cakram.penuh = false;
  expect(readdirSync(folderLog)).toEqual([]);

  const { sesi: lama } = await klien.mulaiLive();
  await klien.acara({ t: 'gift', user: { id: 'a' }, gift: 'Rose', repeat: 1, end: true });
  const belumBerakhir = [gudang, join(folderLog, `${lama}.jsonl`)].map((nama) => [nama, readFileSync(nama)] as const);
  await klien.panggil('POST', `/v1/sessions/${lama}/end`);
  const { sesi } = await klien.mulaiLive();
  const baru = readFileSync(gudang, 'utf8')
    .split('\n')
    .filter((baris) => baris.includes(`"sesi/${sesi}"`));
  await layanan.tutup();
  for (const [nama, isi] of belumBerakhir) writeFileSync(nama, isi);
  appendFileSync(gudang, `${baru.join('\n')}\n`);

  const { asal, tutup } = await jalankanLayanan({ port: 0, data: layanan.data, diam: true });
  layanan.tutup = tutup;
  const { rows } = (await (await buatKlien(asal)).panggil('GET', '/v1/sessions')).isi;
  expect(rows).toMatchObject([
    { id: sesi, status: 'live' },
    { id: lama, status: 'ended', gifts: 1, end_reason: 'server_mati' },
  ]);
});
