/*
 * Crawls the app from a start address as a signed-in user, on the desktop and the phone page, for
 * a plain and an admin account. The test keeps a growing set of addresses, and the function run in
 * the page returns the notice shown at each one and the addresses found there. Addresses that turn
 * out unknown are gathered, so one failure lists them all.
 */
import { expect, onTestFinished, test } from 'vitest';
import { uraiRuteHp } from '../sv-ui/inti/rute';
import { jalankanAplikasiHp } from './aplikasi-hp';
import { buatKlien } from './klien';
import { bukaHalaman } from './peramban';

const ADMIN = 'admin@contoh.id';

/** Runs in the page: opens an address, waits until nothing moves any more, and tells where it leads on. */
async function kunjungi(alamat: string): Promise<{ pesan: string; tautan: string[] }> {
  // The helpers live inside because only this function's own source reaches the page; nothing from
  // the module scope would exist there.
  const tunggu = (ms: number) => new Promise((selesai) => setTimeout(selesai, ms));
  async function buka(hash: string) {
    location.hash = hash;
    // Settled means four repeats of the same address and markup length, 40 ms apart. While
    // "Memuat" shows, the countdown itself is the reading, so it differs each turn and resets the
    // count. After 250 turns, about 10 seconds of waiting, it goes on regardless.
    for (let [lama, sama, sisa] = ['', 0, 250]; sama < 4 && sisa > 0; sisa--) {
      await tunggu(40);
      const { textContent, innerHTML } = document.getElementById('app')!;
      const kini = /Memuat/.test(textContent) ? `${sisa}` : `${location.hash} ${innerHTML.length}`;
      sama = kini === lama ? sama + 1 : 0;
      lama = kini;
    }
  }
  await buka(alamat);
  const pesan = document.querySelector('.hp-toast')?.textContent ?? '';
  // No notice of this address may be taken for one of the next.
  while (document.querySelector('.hp-toast')) await tunggu(100);
  const tautan = [...document.querySelectorAll('a[href]')].map((a) => a.getAttribute('href')!);
  const kini = location.hash;
  // Queried anew at each use, since returning to the page may have replaced the buttons.
  const tombol = () => document.querySelectorAll<HTMLElement>('.siap-live button');
  for (let i = 0; i < tombol().length; i++) {
    tombol()[i].click();
    tautan.push(location.hash);
    await buka(kini);
  }
  return { pesan, tautan };
}

test.each([
  ['pc', 'streamer@contoh.id', '#/game/tanjakan/jendela'],
  ['pc', ADMIN, '#/game/tanjakan/jendela'],
  ['hp', 'streamer@contoh.id', '#/hp/beranda'],
  ['hp', ADMIN, '#/hp/beranda'],
])('every address that a page links to is there: %s.html, %s', { timeout: 300_000 }, async (nama, email, awal) => {
  const { asal, tutup } = await jalankanAplikasiHp(false, { admin: [ADMIN] });
  onTestFinished(tutup);
  const klien = await buatKlien(asal, email);
  await klien.panggil('POST', '/v1/links/tiktok', { handle: 'uji.alamat' });
  const hal = await bukaHalaman('/kosong', nama === 'hp' ? { viewport: { width: 390, height: 844 } } : {});
  // Init scripts run before the page's own, so the app finds the sign-in in storage when it
  // starts.
  await hal.addInitScript((isi) => {
    localStorage.setItem('sv_refresh', JSON.stringify(isi));
    localStorage.setItem('sv_hp_siap', '1');
  }, klien.masuk.refresh);
  await hal.goto(`${asal}/${nama}.html${awal}`);
  await hal.locator('a[href^="#/"]').first().waitFor();

  const salah: string[] = [];
  const dilihat = new Set([awal]);
  // A Set's loop also reaches entries added during it, and duplicates are ignored, so this is the
  // crawl's queue and its record in one.
  for (const alamat of dilihat) {
    const { pathname, hash, origin } = new URL(alamat, hal.url());
    if (origin !== asal) continue;
    if (!pathname.endsWith(`/${nama}.html`)) {
      // Another page of ours: its own round visits what it links to.
      const ada = (await fetch(asal + pathname)).ok && (!hash || uraiRuteHp(hash)?.tidakDikenal !== true);
      if (!ada) salah.push(alamat);
      continue;
    }
    const { pesan, tautan } = await hal.evaluate(kunjungi, hash);
    if (/^Bagian i/.test(pesan) || uraiRuteHp(hash)?.tidakDikenal) salah.push(`${alamat}: ${pesan}`);
    for (const satu of tautan) dilihat.add(satu);
  }
  expect(salah).toEqual([]);
  // Without a minimum, a crawl that found hardly any links would pass.
  expect(dilihat.size).toBeGreaterThan(15);
  expect(hal.galat).toEqual([]);
});
