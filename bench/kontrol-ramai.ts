/*
 * Starts the service and a phone-sized browser page, then has the simulator send 200 events a
 * second for a minute. Meanwhile ukurTugas records the page's tasks, and a socket listener counts
 * the events that arrive. The count proves that the load was really there, without which short
 * tasks would mean little.
 */
import { mkdtempSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { chromium } from 'playwright-core';
import { siapkanChromium } from '../alat/chromium';
import { AKAR } from '../alat/vite';
import { jalankanLayanan } from '../layanan';
import { bukaLiveHp } from './bantu/live-hp';
import { ukurTugas } from './bantu/tugas';
import { palingBanyak, palingSedikit, persentil } from './ukuran';

const PER_DETIK = 200;
/** Half a minute each: the live page with its drawer open, and the home screen. */
const LAYAR = ['#/hp/live', '#/hp/beranda'];

/** Whether the control app stays responsive in a live that is busier than any. */
export async function ukur() {
  const data = mkdtempSync(join(tmpdir(), 'sorvani-data-'));
  const layanan = await jalankanLayanan({
    port: 0,
    data,
    diam: true,
    halaman: join(AKAR, 'dist'),
  });
  const peramban = await chromium.launch({ executablePath: siapkanChromium() });
  const hal = await peramban.newPage({ viewport: { width: 360, height: 800 } });
  // The game has figures of its own.
  await hal.route('**/game/**', (jalur) => jalur.fulfill({ contentType: 'text/html', body: '' }));
  let diterima = 0;
  // Registered before the app is opened, so that sockets made while it loads are counted too.
  hal.on('websocket', (soket) => {
    soket.on('framereceived', ({ payload }) => {
      // Compares the start of the text instead of parsing it; this relies on "t" being written
      // first in the message.
      if (String(payload).startsWith('{"t":"ev",')) diterima++;
    });
  });
  await bukaLiveHp(hal, layanan.asal);
  await hal.getByRole('button', { name: 'Buka laci live' }).click();

  const ramai = (perDetik: number) =>
    fetch(`${layanan.asal}/sim/ramai`, {
      method: 'POST',
      headers: { 'content-type': 'application/json' },
      body: JSON.stringify({ perDetik }),
    });
  const tugas = await ukurTugas(hal, async () => {
    await ramai(PER_DETIK);
    for (const layar of LAYAR) {
      // The function runs in the page and cannot see this loop, so the hash goes along as an
      // argument.
      await hal.evaluate((hash) => {
        location.hash = hash;
      }, layar);
      await hal.waitForTimeout(60_000 / LAYAR.length);
    }
    await ramai(0);
  });
  await peramban.close();
  await layanan.tutup();
  // Five percent may be missing: 200 × 60 × 0.95 asks for 11,400 of 12,000 events.
  return [
    palingSedikit('Control app: events received in a busy minute', diterima, PER_DETIK * 60 * 0.95, ''),
    palingBanyak('The same: 99 % of its tasks are shorter than', persentil(tugas, 0.99), 50, 'ms'),
  ];
}
