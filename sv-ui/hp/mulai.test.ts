/*
 * Checks when a phone counts as burdened, and the token store that hands the sign-in to the phone
 * host. The store test is one sequence: each step starts from the flag that the step before it
 * left, so their order matters.
 */
import { expect, it, vi } from 'vitest';
import type { panggilPonsel } from './host/jembatan-ponsel';
import { perangkatTerbebani } from './perangkat/beban-perangkat';
import { penyimpananTokenPonsel } from './perangkat/penyimpanan-token';

it('takes costly looks away from a phone that is hot, full or saving', () => {
  const berat = [{ termal: 2 }, { headroom: 0.85 }, { ramRendah: true }, { hemat: true }];
  const ringan = [{ termal: 1, headroom: 0.84 }, { hemat: 'true' } as object, null, {}];
  // The limits are inclusive: 2 and 0.85 count, 1 and 0.84 do not, and neither does the text
  // 'true'.
  expect([...berat, ...ringan].map(perangkatTerbebani)).toEqual([true, true, true, true, false, false, false, false]);
});

it('leaves the sign-in with the phone host', async () => {
  const panggil = vi.fn<(perintah: string, data?: unknown) => Promise<unknown>>(async () => ({ access: 'baru' }));
  const token = penyimpananTokenPonsel(false, panggil as typeof panggilPonsel);
  token.simpan({ access: 'a' });
  expect([token.adaMasuk(), panggil.mock.calls]).toEqual([false, []]);

  token.simpan({ access: 'a', refresh: 'r' });
  expect(token.adaMasuk()).toBe(true);
  panggil.mockRejectedValueOnce(new Error('penuh'));
  token.simpan({ access: 'a', refresh: 'r' });
  // The flag rises before the host answers and falls when the rejected call settles, hence the
  // wait.
  await vi.waitFor(() => expect(token.adaMasuk()).toBe(false));

  expect(await token.segarkan({ paksa: true })).toEqual({ access: 'baru' });
  expect(token.adaMasuk()).toBe(true);
  token.bersihkan();
  expect([token.adaMasuk(), panggil.mock.lastCall?.[0]]).toEqual([false, 'keluarMasuk']);
  const galat = { kode: 'perlu_masuk_lagi' };
  panggil.mockRejectedValueOnce(galat);
  await expect(token.segarkan({ paksa: false })).rejects.toBe(galat);
});
