/*
 * Opens one account's storage after another over a single shared map, so that a value written
 * under the wrong key would show in a later reading.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { buatPenyimpanan } from '../../uji/penyimpanan';
import { penyimpananAkun } from './penyimpanan-akun';

const ORIGIN = 'https://game.test';
const tiket = (akun: string) => `g1.${akun}.0f8fad5b-d9cb-469f-a165-70867728950e.x.y.z`;

afterEach(() => vi.unstubAllGlobals());

test('each streamer has a counter, which no link to a ticket or to a stranger’s service changes', () => {
  vi.stubGlobal('location', { origin: ORIGIN });
  const isi = new Map([
    ['win', '7'],
    ['sv.akun', 'rara'],
  ]);
  const buka = (token: string, srv = '') =>
    penyimpananAkun({ hash: `#t=${token}`, search: `?game=tanjakan&srv=${srv}`, origin: ORIGIN }, buatPenyimpanan(isi));
  // From before each had keys of its own.
  for (const token of [tiket('rara'), 'jendela']) expect(buka(token)?.getItem('win')).toBe('7');
  buka(tiket('rara'))?.setItem('win', '8');
  // The plain 7 is noted as rara's under `sv.akun`, so budi starts with nothing.
  expect(buka(tiket('budi'))?.getItem('win')).toBeNull();
  buka(tiket('budi'))?.setItem('win', '0');
  expect(buka(tiket('rara'), 'https://jahat.test')).toBeNull();
  // The 0 went to budi's own key, and the page's own origin is accepted as a service.
  expect(buka(tiket('rara'), ORIGIN)?.getItem('win')).toBe('8');
});
