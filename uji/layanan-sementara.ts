import { mkdtempSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { onTestFinished } from 'vitest';
import { jalankanLayanan, type OpsiLayanan } from '../layanan';

/** A service with an empty store, which lasts as long as the running test. */
export async function layananSementara(opsi: Partial<OpsiLayanan> = {}) {
  const data = mkdtempSync(join(tmpdir(), 'sorvani-'));
  const layanan = { ...(await jalankanLayanan({ port: 0, data, diam: true, ...opsi })), data };
  onTestFinished(async () => {
    await layanan.tutup();
    rmSync(data, { recursive: true });
  });
  return layanan;
}
