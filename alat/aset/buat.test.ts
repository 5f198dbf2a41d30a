/*
 * Runs real builds, worker processes included, in a temporary folder that each test gets anew. A
 * test writes sources with `tulisGame`, builds with `bangun`, and compares the names made and
 * removed, without their public prefix. The record of one build stays in the folder for the next,
 * so the order of the steps within a test matters.
 */
import { existsSync, mkdirSync, mkdtempSync, readFileSync, rmSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { dirname, join } from 'node:path';
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { buatAset } from './buat';

let akar: string;
const PUBLIK = 'sv-game/public/';

function tulis(berkas: string, isi: string) {
  mkdirSync(dirname(join(akar, berkas)), { recursive: true });
  writeFileSync(join(akar, berkas), isi);
}
const baca = (berkas: string) => readFileSync(join(akar, berkas), 'utf8');
const pendek = (berkas: string[]) => berkas.map((satu) => satu.slice(PUBLIK.length));
const bangun = async (...pilihan: string[]) => {
  const { dibuat, dihapus } = await buatAset({ akar, pilihan });
  return [pendek(dibuat), pendek(dihapus)];
};

/** A game whose rows lie in a module of their own, and which notes each time that they run. */
function tulisGame(game: string, baris: Record<string, string>) {
  // The source only imports its rows, so a change here is noticed only if the mark of a source
  // follows its imports.
  tulis(`alat/${game}/baris.ts`, `export const BARIS = ${JSON.stringify(baris)};`);
  tulis(
    `alat/${game}/teks.aset.ts`,
    `import { appendFileSync } from 'node:fs';
import { olah } from '../olah';
import { BARIS } from './baris';
appendFileSync(${JSON.stringify(join(akar, 'jalan'))}, '${game}');
export const PRODUK = Object.entries(BARIS).map(([nama, isi]) => ({
  berkas: ['${PUBLIK}' + nama],
  pembuat: ${JSON.stringify(join(akar, 'alat/olah.ts'))},
  diGit: nama === 'tabel',
  resep: () => isi,
  buat: async () => [olah(isi)],
}));`,
  );
}

beforeEach(() => {
  akar = mkdtempSync(join(tmpdir(), 'sorvani-aset-'));
  vi.spyOn(console, 'log').mockImplementation(() => {});
  tulis('package.json', '{ "type": "module" }');
  tulis(
    'alat/olah.ts',
    `export function olah(isi) {
  if (isi === 'mati') process.kill(process.pid, 'SIGKILL');
  if (isi === 'salah') throw new Error('refused');
  return isi.toUpperCase();
}`,
  );
});
afterEach(() => rmSync(akar, { recursive: true }));

it('makes only what changed or is missing, and runs no row when nothing did', { timeout: 90_000 }, async () => {
  tulisGame('a', { satu: 'x', dua: 'y', tiga: 'z' });
  expect(await bangun()).toEqual([['dua', 'satu', 'tiga'], []]);
  expect(baca(`${PUBLIK}satu`)).toBe('X');

  // Loading the source would add its name to this emptied file, so it stays empty only if the
  // build stops at comparing marks.
  tulis('jalan', '');
  expect(await bangun()).toEqual([[], []]);
  expect(baca('jalan')).toBe('');

  // The missing file makes the whole source count as changed, but the plan of `satu` and `tiga`
  // still matches the record, so one product is made.
  rmSync(join(akar, PUBLIK, 'dua'));
  expect(await bangun()).toEqual([['dua'], []]);

  // Only the recipe of `satu` differs. `tiga` has no row any more, so its file goes.
  tulisGame('a', { satu: 'baru', dua: 'y' });
  expect(await bangun()).toEqual([['satu'], ['tiga']]);

  // `dua` moves from one source to the other and must not be removed, as the record of `b` now
  // holds it. The new maker changes the mark of both products: 'y' becomes 'yy'.
  tulisGame('a', { satu: 'baru' });
  tulisGame('b', { dua: 'y' });
  tulis('alat/olah.ts', 'export const olah = (isi) => isi + isi;');
  expect(await bangun()).toEqual([['dua', 'satu'], []]);
  expect(baca(`${PUBLIK}dua`)).toBe('yy');
});

it('goes on past a broken source, a refused row and a dead process', { timeout: 90_000 }, async () => {
  tulisGame('a', { a1: 'x' });
  await bangun();
  // The rows of `a` can't load, so it has no plan and its record and files stay as they were: `a1`
  // survives.
  tulis('alat/a/baris.ts', 'export const BARIS = {');
  // 'mati' kills the worker only while the product is made, not while it is planned. The next
  // order for that worker starts a new process, so `b3` still comes out.
  tulisGame('b', { b1: 'mati', b2: 'salah', b3: 'z' });

  const galat = await bangun().catch((sebab: Error) => sebab.message);
  for (const bagian of ['alat/a/teks:', 'b1: its process ended', 'b2: refused']) expect(galat).toContain(bagian);
  expect(['a1', 'b1', 'b3'].map((nama) => existsSync(join(akar, PUBLIK, nama)))).toEqual([true, false, true]);
  await expect(bangun('b')).rejects.toThrow('b2: refused');

  // `b3` was recorded in the failed build and its recipe is the same, so only the other two are
  // made. Choosing `b` also keeps the broken `a` out of this build.
  tulisGame('b', { b1: 'x', b2: 'y', b3: 'z' });
  expect(await bangun('b')).toEqual([['b1', 'b2'], []]);
});

it('writes a table again that was changed by hand, but not before the tests', { timeout: 90_000 }, async () => {
  tulisGame('a', { tabel: 'x' });
  await bangun();
  // The product's mark still fits; only the mark of the text, kept for `diGit` files, shows this
  // change.
  tulis(`${PUBLIK}tabel`, 'usang');
  // The skipped table leaves the source's mark empty, so the next build looks at it again.
  expect((await buatAset({ akar, tanpaGit: true })).dibuat).toEqual([]);
  await bangun();
  expect(baca(`${PUBLIK}tabel`)).toBe('X');
});
