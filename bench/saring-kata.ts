/*
 * Runs the comment filter over two word lists and reports the share of disguised words found, at
 * least 95 %, and the hits among harmless words, where none is allowed.
 */
import { readFileSync } from 'node:fs';
import { join } from 'node:path';
import { AKAR } from '../alat/vite';
import { buatPenyaringKata } from '../sv-game/shared/saring-kata';
import { palingBanyak, palingSedikit } from './ukuran';

/**
 * Trimming first keeps a final newline from becoming an empty entry, which would count as a word
 * and shift the percentage.
 */
const baca = (nama: string) =>
  readFileSync(join(AKAR, 'sv-game', 'shared', 'saring-kata', `${nama}.txt`), 'utf8')
    .trim()
    .split(/\s*\n\s*/);

/** How many disguised words the comment filter finds, and how many harmless ones it takes for them. */
export async function ukur() {
  const { ada } = buatPenyaringKata();
  const samaran = baca('kata-samaran');
  const biasa = baca('kata-biasa').flatMap((baris) => baris.split(/\s+/));
  const persen = (100 * samaran.filter(ada).length) / samaran.length;
  return [
    palingSedikit(`Word filter: found of ${samaran.length} disguised words`, persen, 95, '%'),
    palingBanyak(`Word filter: hits in ${biasa.length} harmless words`, biasa.filter(ada).length, 0, 'words'),
  ];
}
