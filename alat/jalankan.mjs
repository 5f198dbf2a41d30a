// The one entry behind `npm start`, `npm run dev`, `npm test` and `npm run bench`.
// Plain JavaScript without packages, since it has to run on a fresh clone: it brings the packages
// up to date and hands over to the TypeScript tools.
import { spawnSync } from 'node:child_process';
import { createHash } from 'node:crypto';
import { existsSync, readFileSync, writeFileSync } from 'node:fs';
import { dirname, join } from 'node:path';
import { fileURLToPath } from 'node:url';

const akar = dirname(dirname(fileURLToPath(import.meta.url)));
const [perintah = 'mulai', ...sisa] = process.argv.slice(2);

function berhenti(pesan) {
  console.error(`\n${pesan}\n`);
  process.exit(1);
}

const [besar, kecil] = process.versions.node.split('.').map(Number);
if (besar < 20 || (besar === 20 && kecil < 19)) {
  berhenti(`Sorvani needs Node.js 20.19 or newer; this is ${process.versions.node}.`);
}

// The mark inside node_modules says which lock file the packages there belong to.
const tanda = join(akar, 'node_modules', '.sorvani-kunci');
const kunci = createHash('sha256')
  .update(readFileSync(join(akar, 'package-lock.json')))
  .digest('hex');
if (!existsSync(tanda) || readFileSync(tanda, 'utf8') !== kunci) {
  console.log('Installing packages …');
  const hasil = spawnSync('npm', ['ci', '--no-audit', '--no-fund', '--loglevel=error'], {
    cwd: akar,
    stdio: 'inherit',
    shell: process.platform === 'win32',
  });
  if (hasil.status !== 0) berhenti('The packages could not be installed. Check the network connection and try again.');
  writeFileSync(tanda, kunci);
}

const { status, signal } = spawnSync(
  process.execPath,
  ['--import', 'tsx', join(akar, 'alat', 'perintah.ts'), perintah, ...sisa],
  { cwd: akar, stdio: 'inherit' },
);
process.exit(signal ? 130 : (status ?? 1));
