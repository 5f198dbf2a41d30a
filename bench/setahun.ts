/*
 * Measures how much later a service gives its first answer when its store holds 700 ended lives
 * than when it starts with an empty folder. tulisSetahun writes the store directly, jawabanPertama
 * starts a service on a folder and times it, and ukur compares the two. The first start on the
 * full folder must come before the repeated ones, because it waits until the store has shrunk
 * below a tenth of its size.
 */
import { mkdirSync, mkdtempSync, statSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { setTimeout as tunggu } from 'node:timers/promises';
import { jalankanLayanan } from '../layanan';
import { buatKeadaanLive } from '../layanan/live/keadaan';
import type { CatatanSesi } from '../layanan/live/sesi';
import type { EventLive } from '../sv-game/shared/live/event';
import { median, palingBanyak } from './ukuran';

const LIVE = 700;
const PEMBERI = 2000;
const SETENGAH_HARI_MS = 43_200_000;
const ULANG = 5;

/** What remains of a live in which each of two thousand viewers has given something. */
function isiLive(): Partial<CatatanSesi> {
  const keadaan = buatKeadaanLive();
  for (let i = 0; i < PEMBERI; i++) {
    // Numbers near 7e18 are 1024 apart, so steps of a million keep the ids distinct although they
    // are beyond the exact integers.
    const user = { id: String(7e18 + i * 1e6), handle: `penonton_setia_${i}`, name: `Penonton Setia ${i}`, avatar: '' };
    const e = {
      t: 'gift',
      user,
      gift: ['Rose', 'Lion', 'Doughnut'][i % 3],
      run: 1 + (i % 4),
      koin: 1 + i,
    } as EventLive;
    keadaan.terapkan({ b: 'ev', at: i, e, game: [] });
  }
  return { summary: keadaan.ringkasan(0, 7_200_000), rekap: keadaan.rekap(), gifts: keadaan.gifts() };
}

/** A store in which a streamer's lives of a year still lie whole, as each of them is left by its end. */
function tulisSetahun(gudang: string) {
  const isi = isiLive();
  for (let i = 0; i < LIVE; i++) {
    // At twelve hours apart, the first of 700 lives starts 350 days ago and the last one twelve
    // hours ago. Each lasts two hours, so they do not overlap and have ended by now.
    const startedAt = Date.now() - (LIVE - i) * SETENGAH_HARI_MS;
    const game = { gameCode: 'tanjakan', gameId: 'tanjakan', title: '', handle: 'uji', asal: 'hp', ep: '' };
    const sesi = { id: `live-${i}`, akun: 'uji', status: 'ended', startedAt, endedAt: startedAt + 7_200_000, ...game };
    writeFileSync(gudang, `${JSON.stringify([`sesi/${sesi.id}`, { ...sesi, ...isi }])}\n`, { flag: 'a' });
  }
}

/** Seconds until a service with this folder answers. */
async function jawabanPertama(data: string, selagi = async () => {}) {
  const awal = performance.now();
  const { asal, tutup } = await jalankanLayanan({ port: 0, data, diam: true });
  await (await fetch(`${asal}/v1/me`)).text();
  const detik = (performance.now() - awal) / 1000;
  // Runs after the time is taken but while the service is still up, so that waiting here does not
  // lengthen the result.
  await selagi();
  await tutup();
  return detik;
}

/** What a year of lives adds to every start. */
export async function ukur() {
  const [kosong, setahun] = ['kosong', 'setahun'].map((nama) => mkdtempSync(join(tmpdir(), `sorvani-${nama}-`)));
  const gudang = join(setahun, 'gudang.jsonl');
  mkdirSync(join(setahun, 'live'));
  tulisSetahun(gudang);
  const utuh = statSync(gudang).size;
  const pindah = await jawabanPertama(setahun, async () => {
    while (statSync(gudang).size > utuh / 10) await tunggu(100);
  });
  const detik: Record<string, number[]> = { [kosong]: [], [setahun]: [] };
  // Taking the folders in turn spreads a slow spell of the machine over both. The median of five
  // is the third smallest.
  for (let i = 0; i < ULANG; i++) for (const data of [kosong, setahun]) detik[data].push(await jawabanPertama(data));
  const tanpa = median(detik[kosong]);
  const nama = `First answer with ${LIVE} lives of ${PEMBERI} givers, later than with none`;
  return [
    palingBanyak(nama, median(detik[setahun]) - tanpa, 2, 's'),
    palingBanyak('The same, once, while they still lie whole in the store', pindah - tanpa, 2, 's'),
  ];
}
