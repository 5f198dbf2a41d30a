import { mkdtempSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { afterEach, expect, it, onTestFinished, vi } from 'vitest';
import { buatAkun } from './akun';
import { bukaGudang } from './gudang';

const HARI_MS = 24 * 3600_000;
afterEach(() => vi.useRealTimers());

it('keeps whoever uses the app signed in, and lets a sign-in run out after 90 days without use', () => {
  const folder = mkdtempSync(join(tmpdir(), 'sorvani-'));
  const gudang = bukaGudang(folder);
  onTestFinished(() => {
    gudang.tutup();
    rmSync(folder, { recursive: true });
  });
  vi.useFakeTimers({ now: 1_000_000, toFake: ['Date'] });
  const akun = buatAkun(gudang, { umurAksesDetik: 900, kabariKode() {} });
  const { refresh } = akun.periksaKode('a@contoh.id', akun.kirimKode('a@contoh.id', ''), '');
  for (let hari = 0; hari < 200; hari += 80) {
    vi.advanceTimersByTime(80 * HARI_MS);
    expect(akun.bacaAkses(akun.segarkan(refresh).access)).toBeDefined();
  }
  vi.advanceTimersByTime(91 * HARI_MS);
  expect(() => akun.segarkan(refresh)).toThrow('perlu_masuk');
});
