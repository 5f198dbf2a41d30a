/*
 * Opens a Chromium page that starts with a client's refresh value in its storage, and runs the
 * default export of the script named by the second argument on it; the browser closes even when
 * that script throws.
 */
import { chromium } from 'playwright-core';
import { buatKlien } from './uji/klien';

const asal = 'http://localhost:5321';
const b = await chromium.launch({
  executablePath: process.env.CHROMIUM || '/usr/bin/chromium',
  args: ['--no-sandbox'],
});
const klien = await buatKlien(asal, process.argv[2] ?? 'a@uji.id');
await klien.panggil('POST', '/v1/links/tiktok', { handle: 'uji.pc' });
const k = await b.newContext({ viewport: { width: 1280, height: 720 } });
// Runs inside the page before its own scripts, so the value must come in as an argument.
await k.addInitScript((isi) => {
  localStorage.setItem('sv_refresh', JSON.stringify(isi));
  localStorage.setItem('sv_hp_siap', '1');
}, klien.masuk.refresh);
const hal = await k.newPage();
hal.on('pageerror', (e) => console.log('galat', String(e)));
hal.setDefaultTimeout(90000);
const foto = (n: string) => hal.screenshot({ path: `/tmp/aplikasi/${n}.png` });
try {
  await (await import(`/tmp/aplikasi/${process.argv[3]}.ts`)).default({ hal, k, foto, klien, asal });
} finally {
  await b.close();
}
