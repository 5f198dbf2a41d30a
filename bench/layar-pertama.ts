/*
 * Serves the built pages from a service with a temporary data folder, opens the phone page in
 * Chromium, and adds up the gzipped size of the script responses until the network rests. The sum,
 * in thousands of bytes, is held against the bound.
 */
import { mkdtempSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { gzipSync } from 'node:zlib';
import { chromium } from 'playwright-core';
import { AKAR } from '../alat/vite';
import { jalankanLayanan } from '../layanan';
import { palingBanyak } from './ukuran';

const BATAS_KB = 160;

/** What a newcomer's phone downloads until the first screen stands. */
export async function ukur() {
  const data = mkdtempSync(join(tmpdir(), 'sorvani-bench-'));
  const layanan = await jalankanLayanan({ port: 0, data, diam: true, halaman: join(AKAR, 'dist') });
  const peramban = await chromium.launch({ executablePath: process.env.CHROMIUM });
  const hal = await peramban.newPage({ viewport: { width: 360, height: 800 } });
  const skrip: Promise<number>[] = [];
  // Listens before the page is opened, so that the first scripts count too. A body arrives later
  // than its response, hence promises, which are awaited before the browser closes.
  hal.on('response', (jawab) => {
    if (jawab.request().resourceType() === 'script') skrip.push(jawab.body().then((isi) => gzipSync(isi).length));
  });
  await hal.goto(`${layanan.asal}/hp.html`);
  await hal.locator('input[type="email"]').waitFor();
  await hal.waitForLoadState('networkidle');
  const bita = (await Promise.all(skrip)).reduce((jumlah, satu) => jumlah + satu, 0);
  await peramban.close();
  await layanan.tutup();
  rmSync(data, { recursive: true });
  return [palingBanyak('Script of the first phone screen, compressed', bita / 1000, BATAS_KB, 'KB')];
}
