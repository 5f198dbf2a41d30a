import { readFileSync } from 'node:fs';
import { join } from 'node:path';
import { gzipSync } from 'node:zlib';
import { AKAR } from '../alat/vite';
import { palingBanyak } from './ukuran';

/** What every game page downloads before its game: the scripts that the page itself names. */
export async function ukur() {
  const folder = join(AKAR, 'dist', 'game');
  const nama = new Set(readFileSync(join(folder, 'index.html'), 'utf8').match(/[^"]+\.js(?=")/g));
  const bita = [...nama].reduce((jumlah, berkas) => jumlah + gzipSync(readFileSync(join(folder, berkas))).length, 0);
  return [palingBanyak('Game page without a game: compressed script', bita / 1000, 40, 'KB')];
}
