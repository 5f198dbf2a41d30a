import { type Browser, type BrowserContextOptions, chromium, type Locator, type Page } from 'playwright-core';
import { afterAll, inject } from 'vitest';

let peramban: Browser | undefined;

export interface HalamanUji extends Page {
  /** Errors that the page threw or rejected with, so that a test can demand that there were none. */
  galat: string[];
}

/**
 * Opens a page of ours in the shared Chromium, in a storage of its own. The default is an empty page, from which a
 * test loads the modules that it checks: `hal.evaluate(async () => (await import('/game/runtime/x.ts')).f())`.
 * Modules of the game page lie under `/game/`, those of the control app under `/ui/`.
 */
export async function bukaHalaman(jalur = '/kosong', opsi: BrowserContextOptions = {}): Promise<HalamanUji> {
  peramban ??= await chromium.connect(inject('peramban'));
  const konteks = await peramban.newContext({ viewport: { width: 1280, height: 720 }, ...opsi });
  // On a crowded machine a first page alone may take a minute.
  konteks.setDefaultTimeout(90_000);
  // The test runner rewrites import() in the functions that tests hand to the page; there it means import() again. The
  // control app's modules import each other from the root: by another address a module would be there twice.
  await konteks.addInitScript(
    `globalThis.__vite_ssr_dynamic_import__ = (jalur) => import(jalur.replace(/^\\/ui\\//, '/'))`,
  );
  const hal = (await konteks.newPage()) as HalamanUji;
  hal.galat = [];
  // A style sheet brings the development client along, which finds no live reload here and says so.
  hal.on('pageerror', (galat) => galat.message.startsWith('WebSocket closed') || hal.galat.push(String(galat)));
  await hal.goto(new URL(jalur, inject('alamat')).href);
  return hal;
}

/**
 * Presses a button that acts only at a second click, and forgets the first after some seconds: so much may pass between two
 * clicks of the test itself.
 */
export const klikYakin = (tombol: Locator) =>
  tombol.evaluate(async (el: HTMLElement) => {
    el.click();
    do await new Promise((lanjut) => setTimeout(lanjut, 50));
    while (el.ariaDisabled);
    el.click();
  });

afterAll(async () => {
  await peramban?.close();
  peramban = undefined;
});
