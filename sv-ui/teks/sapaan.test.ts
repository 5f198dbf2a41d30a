/*
 * Checks that the formal "Anda" becomes "kamu" on the phone and stays on the desktop. The first
 * table passes the mode in by hand; the second lets it follow from the page address, so each case
 * loads the module afresh.
 */
import { afterEach, expect, it, vi } from 'vitest';
import { sesuaikanSapaan } from './sapaan';

afterEach(() => {
  vi.resetModules();
  vi.unstubAllGlobals();
});

it.each([
  ['Periksa internet Anda.', 'Periksa internet kamu.'],
  ['Anda menjaga gawang. Anda menang bila Anda menepis.', 'Kamu menjaga gawang. Kamu menang bila kamu menepis.'],
  ['Ketuk "Akun Anda" dulu.', 'Ketuk "Akun Anda" dulu.'],
  ['Andai gift masuk, Andalan tim jalan.', 'Andai gift masuk, Andalan tim jalan.'],
])('rewords for the phone: %s', (resmi, santai) => {
  expect(sesuaikanSapaan(true, resmi)).toBe(santai);
  expect(sesuaikanSapaan(false, resmi)).toBe(resmi);
});

it.each([
  ['/hp.html', 'Tulis username-mu.', 'Cek akun kamu.'],
  ['/index.html', 'Tulis username Anda.', 'Cek akun Anda.'],
])('chooses by the page that runs: %s', async (pathname, sepasang, tunggal) => {
  vi.stubGlobal('location', { pathname, search: '' });
  // The import below must evaluate the module under the stubbed address; a cached copy would keep
  // the mode of its first load.
  vi.resetModules();
  const { pilihSapaan } = await import('./sapaan');
  expect(pilihSapaan('Tulis username Anda.', 'Tulis username-mu.')).toBe(sepasang);
  expect(pilihSapaan('Cek akun Anda.')).toBe(tunggal);
});
