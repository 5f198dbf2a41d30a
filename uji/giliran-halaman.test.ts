/*
 * Starts a real service and several page processes of one account, then sends gifts while pages
 * are closed, frozen and opened. Each process prints the gifts it has acted on, and the tests
 * compare these lines with the names of the senders. The first test checks that no gift is lost or
 * run twice; the second, which device reads a live that a phone has started.
 */
import { type ChildProcess, spawn } from 'node:child_process';
import { mkdtempSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { jalankanLayanan } from '../layanan';
import { buatKlien } from './klien';

// Several pages of one account in a live, each a process of its own: of all of them one reads aloud and acts.

const SABAR = { timeout: 60_000, interval: 50 };

let data: string;
let layanan: Awaited<ReturnType<typeof jalankanLayanan>>;
/**
 * Filled by bukaHalaman and emptied after each test, so that pages of a failed test end too.
 */
let proses: ChildProcess[] = [];

beforeEach(async () => {
  data = mkdtempSync(join(tmpdir(), 'sorvani-'));
  layanan = await jalankanLayanan({ port: 0, data, diam: true });
});
afterEach(async () => {
  // SIGKILL also ends a process that SIGSTOP has frozen, which would not act on SIGTERM until it
  // was woken.
  for (const satu of proses) satu.kill('SIGKILL');
  proses = [];
  await layanan.tutup();
  rmSync(data, { recursive: true });
});

const jeda = (ms: number) => new Promise((lanjut) => setTimeout(lanjut, ms));

/** A page, the gifts that it has acted on, and what may happen to it. */
async function bukaHalaman(refresh: string, ...hp: string[]) {
  const anak = spawn(process.execPath, ['--import', 'tsx', 'uji/halaman-proses.ts', layanan.asal, refresh, ...hp]);
  proses.push(anak);
  const baris: string[] = [];
  // One chunk may hold several lines, hence the split.
  anak.stdout.on('data', (isi) => baris.push(...String(isi).trim().split('\n')));
  anak.stderr.on('data', (isi) => console.error(String(isi)));
  // Returns only when the page has reported itself ready, so gifts sent afterwards find it
  // running.
  await vi.waitFor(() => expect(baris).toContain('siap'), SABAR);
  return {
    gift: () => baris.filter((satu) => satu !== 'siap'),
    tutup: () => anak.kill('SIGTERM'),
    // Freezes the process without ending it: it says no goodbye, and its connections aren't closed
    // by it.
    tidur: () => anak.kill('SIGSTOP'),
    bangun: () => anak.kill('SIGCONT'),
  };
}

/** Viewers who send one gift each, and what must have come of them. */
function buatPenonton({ acara }: Awaited<ReturnType<typeof buatKlien>>) {
  const semua: string[] = [];
  return {
    semua,
    async kirim(banyak: number) {
      for (let i = 0; i < banyak; i++) {
        // The running number makes each sender unique, so one name stands for one gift in the
        // comparisons.
        const name = `Ani ${semua.length}`;
        semua.push(name);
        await acara({ t: 'gift', user: { id: name, name }, gift: 'Rose', giftId: 5655, repeat: 1, end: true });
        await jeda(10);
      }
      await jeda(300);
    },
  };
}

it('a gift runs once, whichever page is closed, opened anew or asleep', { timeout: 180_000 }, async () => {
  const klien = await buatKlien(layanan.asal);
  const { panggil, masuk } = klien;
  await panggil('POST', '/v1/links/tiktok', { handle: 'uji.live' });
  const steps = [{ t: 'umum', k: 'tunggu', sec: 0.1 }];
  const triggers = [{ type: 'gift', giftName: 'Rose', coin: 1 }];
  const actions = [{ id: 'a', name: 'Mawar', on: true, jalan: 'langsung', triggers, steps }];
  // The save has to name the version it builds on, so the document is read first.
  const { isi } = await panggil('GET', '/v1/docs/aksi');
  await panggil('PUT', '/v1/docs/aksi', { version: isi.version, data: { v: 1, actions, points: [] } });
  await panggil('POST', '/v1/sessions', { game: 'tanjakan', gameId: 'tanjakan' });

  const [a, b, hp] = await Promise.all([
    bukaHalaman(masuk.refresh),
    bukaHalaman(masuk.refresh),
    bukaHalaman(masuk.refresh, 'hp'),
  ]);
  const penonton = buatPenonton(klien);
  await penonton.kirim(30);
  // One of the two PC pages must have run all 30, in the order sent; which one is left open.
  await vi.waitFor(() => expect([a.gift(), b.gift()]).toContainEqual(penonton.semua), SABAR);
  // Names the pages by what they did, so the rest holds whichever of them won the turn.
  const [bertindak, lain] = a.gift().length ? [a, b] : [b, a];
  expect(lain.gift()).toEqual([]);

  bertindak.tidur();
  await penonton.kirim(30);
  // The idle page must take over all 30 gifts sent during the sleep, although the sleeper never
  // signed off.
  await vi.waitFor(() => expect(lain.gift()).toHaveLength(30), SABAR);
  bertindak.bangun();
  await penonton.kirim(30);

  lain.tutup();
  await penonton.kirim(30);
  const baru = await bukaHalaman(masuk.refresh);
  await penonton.kirim(30);
  bertindak.tutup();
  await penonton.kirim(30);

  // Sorted, because the gifts are spread over three pages. A lost gift or one run twice would make
  // the list differ from the 180 names sent in six rounds.
  const dijalankan = () => [a, b, baru].flatMap((satu) => satu.gift()).sort();
  await vi.waitFor(() => expect(dijalankan()).toEqual(penonton.semua.toSorted()), SABAR);
  // Once both older pages are closed this one alone is left to act, besides the phone page, which
  // must stay silent.
  expect(baru.gift().length).toBeGreaterThan(0);
  expect(hp.gift()).toEqual([]);
});

it('the phone that started a live reads it, and a tablet only while that phone is gone', {
  timeout: 180_000,
}, async () => {
  // Two logins, so the service can tell the phone that starts the live from the other devices.
  const [telepon, lain] = [await buatKlien(layanan.asal), await buatKlien(layanan.asal)];
  await telepon.mulaiLive();
  const penonton = buatPenonton(telepon);
  // The tablet opens first and is alone for the first five gifts, before the phone's page exists.
  const tablet = await bukaHalaman(lain.masuk.refresh, 'hp');
  await penonton.kirim(5);
  const hp = await bukaHalaman(telepon.masuk.refresh, 'hp');
  const pc = await bukaHalaman(lain.masuk.refresh);
  await penonton.kirim(5);
  await vi.waitFor(() => expect(hp.gift()).toHaveLength(5), SABAR);
  hp.tutup();
  await penonton.kirim(5);
  // Ten are the five before the phone's page opened and the five after it closed.
  await vi.waitFor(() => expect(tablet.gift()).toHaveLength(10), SABAR);
  // The phone has exactly the middle five, numbers 5 to 9, and the PC page none, even while the
  // phone was gone.
  expect([hp.gift(), pc.gift()]).toEqual([penonton.semua.slice(5, 10), []]);
});
