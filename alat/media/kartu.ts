// Plays the scenes of the settings' cards and photographs them from outside.
import { mkdir } from 'node:fs/promises';
import { dirname, join } from 'node:path';
import type { Page } from 'playwright-core';
import sharp from 'sharp';
import { jepit } from '../../sv-game/shared/bersih/saring';
import type { AdeganKartu, PanggungKartu } from './panggung';
import type { Kunjungan } from './sesi';
import { FOLDER_MEDIA } from './simpan';

/** The game is stepped faster than the page's own animations run: they jump to their ends. */
const GAYA = `* { animation-duration: 0s !important; transition: none !important }
  .tanpa-hud *:not(#kanvas) { visibility: hidden !important } #kanvas { visibility: visible !important }`;

function bidang({ ukuran, potong = [0.5, 0.5, 1] }: AdeganKartu, [lebar, tinggi]: PanggungKartu['layar']) {
  const width = Math.round(potong[2] * lebar);
  const height = Math.round((width * ukuran[1]) / ukuran[0]);
  const left = Math.round(jepit(potong[0] * lebar - width / 2, 0, lebar - width));
  const top = Math.round(jepit(potong[1] * tinggi - height / 2, 0, tinggi - height));
  return { left, top, width, height };
}

async function potret(hal: Page, adegan: AdeganKartu, layar: PanggungKartu['layar']) {
  await hal.evaluate(`{ ${adegan.kode} } void 0`);
  await hal.evaluate((hud) => document.body.classList.toggle('tanpa-hud', !hud), adegan.hud);
  // A frame asks for the pictures of its scene, and what these bring may ask for more.
  for (let i = 0; i < 2; i++) {
    await hal.waitForTimeout(500);
    await hal.evaluate('void globalThis.lagi?.()');
  }
  const berkas = join(FOLDER_MEDIA, `kartu/${adegan.nama}.webp`);
  await mkdir(dirname(berkas), { recursive: true });
  await sharp(await hal.screenshot())
    .extract(bidang(adegan, layar))
    .webp({ quality: 95 })
    .toFile(berkas);
}

export const kunjunganKartu = ({ q, layar, siap, awal, adegan }: PanggungKartu): Kunjungan => ({
  q: `${q}&suara=0`,
  layar,
  async kerja(hal) {
    await hal.waitForFunction(`Boolean(${siap})`, null, { polling: 200 });
    // Loading screens leave by a timer.
    await hal.waitForTimeout(5000);
    await hal.evaluate(awal);
    await hal.addStyleTag({ content: GAYA });
    for (const satu of adegan) await potret(hal, satu, layar);
  },
});
