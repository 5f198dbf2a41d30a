import { readFileSync } from 'node:fs';
import { join } from 'node:path';
import { beforeAll, expect, it } from 'vitest';
import { KATALOG_GAME } from '../../sv-ui/inti/katalog/daftar-game';
import { cariJalur, cariYangHilang } from './jalur-dipakai';
import type { Produk } from './produk';
import { AKAR } from './sidik';
import { cariSumber, muatSumber } from './sumber';

let produk: Produk[];
let dibuat: string[];

beforeAll(async () => {
  produk = (await Promise.all(cariSumber(AKAR).map((sumber) => muatSumber(AKAR, sumber)))).flat();
  dibuat = produk.flatMap(({ berkas }) => berkas);
}, 120_000);

it('keeps tables in git that say what the rows say now', async () => {
  for (const { berkas, buat } of produk.filter(({ diGit }) => diGit)) {
    const [isi] = await buat();
    const ada = readFileSync(join(AKAR, berkas[0]), 'utf8').replaceAll('\r\n', '\n');
    expect.soft(ada, `${berkas[0]} is stale: npm run aset`).toBe(isi);
  }
});

it('makes every picture that the pages name, and no file twice', () => {
  const katalog = KATALOG_GAME.flatMap(({ logo, logoBesar, tulisan }) => [logo, logoBesar, tulisan]).flatMap((jalur) =>
    jalur ? [{ berkas: 'sv-ui/inti/katalog/daftar-game.ts', jalur }] : [],
  );
  expect(cariYangHilang(dibuat, [...cariJalur(AKAR), ...katalog])).toEqual([]);
  expect(dibuat.filter((berkas, i) => dibuat.indexOf(berkas) < i)).toEqual([]);
});

it.each([
  ['sv-game/a.ts', 'img/host/rig.webp', true],
  ['sv-game/a.ts', './tangga/img/…/rig.webp', true],
  ['sv-game/a.ts', 'img/naik/rig.webp', false],
  ['sv-ui/a.ts', 'img/host/rig.webp', false],
])('knows whether the file that %s names as %s is made', (berkas, jalur, ada) => {
  expect(cariYangHilang(['sv-game/public/tangga/img/host/rig.webp'], [{ berkas, jalur }])).toHaveLength(ada ? 0 : 1);
});
