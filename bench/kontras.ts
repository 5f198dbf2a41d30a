/*
 * Opens the sample page once per theme, lets cariTeksPudar find the faintest text there, and
 * reports the lowest contrast of all themes with its theme and text.
 */
import { chromium } from 'playwright-core';
import { TEMA } from '../sv-ui/inti/toko/tema';
import { bukaSumber } from '../uji/sumber';
import { cariTeksPudar } from './bantu/kontras';
import { palingSedikit } from './ukuran';

/** How well the texts of the control app's widgets can be read, in every theme. */
export async function ukur() {
  const sumber = await bukaSumber();
  const peramban = await chromium.connect(sumber.peramban);
  let terburuk = { kontras: Number.POSITIVE_INFINITY, di: '' };
  for (const tema of TEMA) {
    const hal = await peramban.newPage({ viewport: { width: 1280, height: 800 }, reducedMotion: 'reduce' });
    // Playwright sends a function to the page as source text. Loaders built on esbuild can add
    // __name calls to it, which the page must then define.
    await hal.addInitScript('globalThis.__name = (fungsi) => fungsi');
    await hal.goto(`${sumber.alamat}/contoh.html?tema=${tema}`);
    await hal.locator('.hp-app').first().waitFor();
    // Makes skipped content render and colours reach their final values at once.
    await hal.addStyleTag({ content: '* { content-visibility: visible !important; transition: none !important }' });
    const { kontras, teks } = await hal.evaluate(cariTeksPudar);
    if (kontras < terburuk.kontras) terburuk = { kontras, di: `${tema}: ${teks}` };
    await hal.close();
  }
  await sumber.tutup();
  return [palingSedikit(`Contrast of the faintest text (${terburuk.di})`, terburuk.kontras, 4.5, ': 1')];
}
