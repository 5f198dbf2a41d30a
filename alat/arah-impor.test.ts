import { existsSync, readdirSync, readFileSync } from 'node:fs';
import { dirname, join, sep } from 'node:path';
import { expect, it } from 'vitest';
import { AKAR } from './vite';

const SHARED = 'sv-game/shared';
const RUNTIME = 'sv-game/runtime';
const TOOLS = 'sv-game/tools';
/** The control app's floors, the lowest first: each knows those below it. A page's entry counts as part of its folder. */
const LANTAI = 'styles icons host teks inti aksi sambungan kit setelan mulai hp pc contoh'
  .split(' ')
  .map((nama) => `sv-ui/${nama}`);
/** What each part of the system knows beside itself. Every other folder of sv-game is a game. */
const KENAL: Record<string, readonly string[]> = {
  ...Object.fromEntries(LANTAI.map((lantai, i) => [lantai, [SHARED, ...LANTAI.slice(0, i)]])),
  [SHARED]: [],
  [RUNTIME]: [SHARED],
  layanan: [SHARED],
};
const GAME = [SHARED, RUNTIME];
const IMPOR = /\b(?:from|import)\s*\(?\s*'([^']+)'/g;
/**
 * The imports and re-exports that load a file of ours before this one runs. `import type` loads nothing, while
 * `import { type A }` still does; `import()` comes when this one has run.
 */
const IMPOR_MUAT = /^(?:import|export)\s+(?!type\b)(?:[^;'=]*?\bfrom\s+)?'(\.[^']*)'/gm;
const AKHIRAN = ['', '.ts', '.tsx', `${sep}index.ts`, `${sep}index.tsx`];

/** The text of each source file, by its path. */
type Sumber = ReadonlyMap<string, string>;

const SUMBER: Sumber = new Map(
  ['sv-game', 'sv-ui', 'layanan']
    .flatMap((atas) =>
      readdirSync(join(AKAR, atas), { recursive: true, encoding: 'utf8' }).map((nama) => join(atas, nama)),
    )
    .filter((berkas) => /\.tsx?$/.test(berkas) && !/\.(test|contoh)\./.test(berkas))
    .map((berkas) => [berkas, readFileSync(join(AKAR, berkas), 'utf8')]),
);

/** "sv-game/tanjakan/hud/adu.ts" belongs to "sv-game/tanjakan"; the entry of the game page knows them all. */
function bagian(berkas: string) {
  const [atas, folder] = berkas.split(sep);
  if (atas === 'sv-ui') return `${atas}/${folder.replace(/\.tsx?$/, '')}`;
  const diFolder = folder && !folder.includes('.') && existsSync(join(AKAR, atas, folder));
  return atas === 'sv-game' && diFolder ? `${atas}/${folder}` : atas;
}

function dimuatOleh(berkas: string, sumber: Sumber): Set<string> {
  const tujuan = [...(sumber.get(berkas) ?? '').matchAll(IMPOR_MUAT)].flatMap(([, dari]) => {
    const dasar = join(dirname(berkas), dari);
    return AKHIRAN.map((akhiran) => dasar + akhiran).find((calon) => sumber.has(calon)) ?? [];
  });
  return new Set(tujuan);
}

/** Circles of files that load each other, each as "a.ts → b.ts → a.ts". */
function cariLingkaran(sumber: Sumber): string[] {
  const lingkaran: string[] = [];
  const selesai = new Set<string>();
  function telusuri(berkas: string, jalan: readonly string[]) {
    if (jalan.includes(berkas)) {
      lingkaran.push([...jalan.slice(jalan.indexOf(berkas)), berkas].join(' → '));
    } else if (!selesai.has(berkas)) {
      for (const tujuan of dimuatOleh(berkas, sumber)) telusuri(tujuan, [...jalan, berkas]);
      selesai.add(berkas);
    }
  }
  for (const berkas of sumber.keys()) telusuri(berkas, []);
  return lingkaran;
}

it('lets no part of the system use one that it must not know', () => {
  const salah: string[] = [];
  for (const [berkas, isi] of SUMBER) {
    const milik = bagian(berkas);
    const kenal = milik === 'sv-game' || milik === TOOLS ? undefined : (KENAL[milik] ?? GAME);
    for (const [impor, dari] of isi.matchAll(IMPOR)) {
      const tujuan = dari.startsWith('.') ? bagian(join(dirname(berkas), dari)) : dari;
      const boleh = dari.startsWith('.') ? tujuan === milik || kenal?.includes(tujuan) : milik !== SHARED;
      // A game reaches the media tools only when they are asked for; they know every game, but start none.
      const alatDiminta = kenal === GAME && tujuan === TOOLS && impor.includes('(');
      if (kenal && !boleh && !alatDiminta) salah.push(`${berkas} uses ${tujuan}`);
      if (milik === TOOLS && dari.endsWith('/mulai')) salah.push(`${berkas} starts ${dari}`);
    }
  }
  expect(salah).toEqual([]);
});

it('lets no files import each other in a circle', () => {
  expect(cariLingkaran(SUMBER)).toEqual([]);
});

it.each([
  ["import {\n  a,\n  type A,\n} from '../a';", true],
  ["export * from '../a';", true],
  ["import '../a';", true],
  ["import type { A } from '../a';", false],
  ["export type { A } from '../a';", false],
])('knows whether %j closes a circle', (impor, menutup) => {
  const indeks = join('b', 'index.ts');
  const sumber = new Map([
    ['a.tsx', "import { b } from './b';"],
    [indeks, impor],
  ]);
  expect(cariLingkaran(sumber)).toEqual(menutup ? [`a.tsx → ${indeks} → a.tsx`] : []);
});
