import { execFileSync, spawn } from 'node:child_process';
import { mkdtempSync } from 'node:fs';
import { createServer } from 'node:net';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { AKAR } from '../alat/vite';
import { palingBanyak } from './ukuran';

const portBebas = () =>
  new Promise<number>((jawab) => {
    const server = createServer().listen(0, '127.0.0.1', () => {
      const { port } = server.address() as { port: number };
      server.close(() => jawab(port));
    });
  });

/** Seconds from `npm start` to the printed address. */
async function mulai(folder: string): Promise<number> {
  const env = { ...process.env, SORVANI_PORT: String(await portBebas()) };
  const awal = performance.now();
  // A group of its own: npm does not hand a signal on to what it started.
  const proses = spawn('npm', ['start'], { cwd: folder, env, detached: true });
  const hentikan = (tanda: NodeJS.Signals) => process.kill(-(proses.pid as number), tanda);
  const terputus = () => hentikan('SIGKILL');
  process.once('exit', terputus);
  let tulisan = '';
  const detik = await new Promise<number>((jawab, gagal) => {
    const dengar = (isi: Buffer) => {
      tulisan += isi;
      if (tulisan.includes('Sorvani runs at')) jawab((performance.now() - awal) / 1000);
    };
    proses.stdout.on('data', dengar);
    proses.stderr.on('data', dengar);
    proses.on('close', () => gagal(new Error(`npm start ended:\n${tulisan}`)));
  });
  const selesai = new Promise((jawab) => proses.once('close', jawab));
  hentikan('SIGTERM');
  await selesai;
  process.off('exit', terputus);
  return detik;
}

/** How long a newcomer waits: a clone without packages, pictures or built pages, and the start after that one. */
export async function ukur() {
  const folder = join(mkdtempSync(join(tmpdir(), 'sorvani-klon-')), 'sorvani');
  execFileSync('git', ['clone', '--quiet', AKAR, folder]);
  return [
    palingBanyak('First npm start in a clean clone', await mulai(folder), 120, 's'),
    palingBanyak('Next npm start', await mulai(folder), 5, 's'),
  ];
}
