import { type ChildProcess, spawn } from 'node:child_process';
import { once } from 'node:events';
import { mkdtempSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { inject } from 'vitest';

/** The local service as a process of its own, which a test kills and starts again with everything that it kept. */
export function buatLayananMati() {
  const folder = mkdtempSync(join(tmpdir(), 'sorvani-'));
  const halaman = process.env.SORVANI_HALAMAN ?? inject('alamat');
  let proses: ChildProcess | undefined;
  let port = '0';

  const matikan = () => void proses?.kill('SIGKILL');
  return {
    matikan,
    /** Drops every connection, as a bad network does. */
    putuskan: () => void proses?.send('putus'),
    /** Gives the address, which stays the same. */
    async nyalakan(): Promise<string> {
      // A killed process holds its port until it is gone.
      if (proses?.killed && proses.exitCode === null && proses.signalCode === null) await once(proses, 'exit');
      proses = spawn(process.execPath, ['--import', 'tsx', 'uji/layanan-proses.ts', port, folder, halaman], {
        stdio: ['ignore', 'pipe', 'ignore', 'ipc'],
      });
      const asal = await new Promise<string>((siap) => {
        proses?.stdout?.once('data', (teks) => siap(String(teks).trim()));
      });
      ({ port } = new URL(asal));
      return asal;
    },
    tutup() {
      matikan();
      rmSync(folder, { recursive: true, force: true });
    },
  };
}
