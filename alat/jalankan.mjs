// The one entry behind `npm start`, `npm run dev`, `npm test` and `npm run bench`.
// Plain JavaScript without packages, since it has to run on a fresh clone: it brings the packages
// up to date and hands over to the TypeScript tools.
import { spawnSync } from 'node:child_process';
import { readFileSync } from 'node:fs';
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

/** npm notes in node_modules what it installed; packages for other computers are rightly missing there. */
function paketSesuai() {
  const daftar = (...jalur) => JSON.parse(readFileSync(join(akar, ...jalur), 'utf8')).packages;
  try {
    const ada = daftar('node_modules', '.package-lock.json');
    return Object.entries(daftar('package-lock.json')).every(
      ([nama, { version, optional }]) => nama === '' || ada[nama]?.version === version || (optional && !ada[nama]),
    );
  } catch {
    return false;
  }
}

if (!paketSesuai()) {
  console.log('Installing packages …');
  const hasil = spawnSync('npm', ['ci', '--include=dev', '--no-audit', '--no-fund', '--loglevel=error'], {
    cwd: akar,
    stdio: 'inherit',
    shell: process.platform === 'win32',
  });
  if (hasil.status !== 0) berhenti('The packages could not be installed. Check the network connection and try again.');
}

const { status, signal } = spawnSync(
  process.execPath,
  ['--import', 'tsx', join(akar, 'alat', 'perintah.ts'), perintah, ...sisa],
  { cwd: akar, stdio: 'inherit' },
);
process.exit(signal ? 130 : (status ?? 1));
