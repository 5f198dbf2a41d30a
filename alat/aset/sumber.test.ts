/*
 * Checks the real sources against the pages that use their products. All sources are loaded once,
 * and the tests share the products and the flat list of their files. One test compares the tables
 * in git with fresh output; the others gather picture paths, from source text or from the control
 * app's own tables, and look for them among the files that the rows promise. Pictures themselves
 * are not made here.
 */
import { readdirSync, readFileSync } from 'node:fs';
import { join } from 'node:path';
import { beforeAll, expect, it } from 'vitest';
import { NAMA_TINGKAT_DUAKUBU } from '../../sv-game/shared/dua-kubu';
import { JURUS_WILAYAH } from '../../sv-game/shared/tanjakan/jurus';
import { PILIHAN_SOPIR } from '../../sv-game/shared/tanjakan/pilihan';
import { DAFTAR_TIM } from '../../sv-game/shared/tim';
import { KATALOG_GAME } from '../../sv-ui/inti/katalog/daftar-game';
import { gambarGame } from '../../sv-ui/setelan/aturan/ikat';
import { LATAR_JENDELA_GAME } from '../../sv-ui/setelan/jendela/umum';
import { ETALASE_GAME } from '../../sv-ui/setelan/roblox/etalase';
import { TABEL_SUARA_GAME } from '../../sv-ui/setelan/suara/katalog';
import { daftarKendaraanVersi, foto } from '../../sv-ui/setelan/tanjakan/katalog';
import { TAMPILAN_TANJAKAN } from '../../sv-ui/setelan/tanjakan/tampilan';
import type { VersiTampilan } from '../../sv-ui/setelan/tanjakan/versi';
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
    // A checkout may turn line ends into CRLF, which must not make a table look stale.
    const ada = readFileSync(join(AKAR, berkas[0]), 'utf8').replaceAll('\r\n', '\n');
    expect.soft(ada, `${berkas[0]} is stale: npm run aset`).toBe(isi);
  }
});

it('makes every picture that the pages name, and no file twice', () => {
  const katalog = KATALOG_GAME.flatMap(({ logo, logoBesar, tulisan }) => [logo, logoBesar, tulisan]).flatMap((jalur) =>
    jalur ? [{ berkas: 'sv-ui/inti/katalog/daftar-game.ts', jalur }] : [],
  );
  expect(cariYangHilang(dibuat, [...cariJalur(AKAR), ...katalog])).toEqual([]);
  // A file is a repeat when its first place in the list lies before this one: 'a', 'b', 'a' leaves
  // the second 'a'.
  expect(dibuat.filter((berkas, i) => dibuat.indexOf(berkas) < i)).toEqual([]);
});

/** These pages serve both races. */
const FOLDER_LOMBA = ['lomba', 'dua-kubu'];

/** The pictures that a game's settings pages ask for by name alone, such as foto('finis'). */
function fotoDiHalaman(): string[] {
  const folder = join(AKAR, 'sv-ui/setelan');
  return readdirSync(folder, { recursive: true, encoding: 'utf8' })
    .filter((berkas) => /\.tsx?$/.test(berkas))
    .flatMap((berkas) => {
      const [milik] = berkas.split(/[\\/]/);
      // The first folder names the game, except for the shared race pages, where a name is looked
      // up for each key of the level table.
      const game = (FOLDER_LOMBA.includes(milik) ? Object.keys(NAMA_TINGKAT_DUAKUBU) : [milik]).map(gambarGame);
      const panggilan = readFileSync(join(folder, berkas), 'utf8').matchAll(
        /\bfoto(Aksi)?\('([^']*)'(?:, '([^']+)')?\)/g,
      );
      // With two arguments the call is complete and gives one path. With one, such as
      // foto('finis') under `lomba`, it gives a path for each race.
      return [...panggilan].flatMap(([, aksi, pertama, kedua]) =>
        kedua ? foto(pertama, kedua) : game.map((satu) => satu[aksi ? 'fotoAksi' : 'foto'](pertama)),
      );
    });
}

// The test above lets any file stand for a path that code puts together, and these paths all are.
it('makes every picture that the control app names in its tables', () => {
  // The nesting doesn't matter, since the paths are picked out of the JSON text below. JSON drops
  // functions, so what `gerbang` returns has to be asked for here, once for each car.
  const tabel = [
    LATAR_JENDELA_GAME,
    TABEL_SUARA_GAME,
    ETALASE_GAME,
    Object.entries(TAMPILAN_TANJAKAN).map(([versi, tampilan]) => [
      tampilan,
      tampilan.mobil.map(({ id }) => tampilan.gerbang({ mobil: id })),
      DAFTAR_TIM.map((tim) => daftarKendaraanVersi(versi as VersiTampilan, tim)),
    ]),
    PILIHAN_SOPIR.filter(Boolean).map((id) => foto('-2d', `sopir/${id}`)),
    Object.values(JURUS_WILAYAH).map(({ ikon }) => foto('-2d', `aksi/${ikon}`)),
    Object.entries(NAMA_TINGKAT_DUAKUBU).map(([id, tingkat]) =>
      tingkat.map(({ gambar }) => gambarGame(id).fotoAksi(gambar)),
    ),
    fotoDiHalaman(),
  ];
  // Takes the path after "./ in each string, so './sv-games/x.webp' gives 'sv-games/x.webp'.
  // Without a hit `match` gives null, which makes an empty set.
  const disebut = [...new Set(JSON.stringify(tabel).match(/(?<="\.\/)sv-games\/[^"]+\.webp/g))];
  // An empty list would pass the next check without testing anything.
  expect(disebut).not.toEqual([]);
  expect(disebut.filter((jalur) => !dibuat.includes(`sv-ui/public/${jalur}`))).toEqual([]);
});

it.each([
  ['sv-game/a.ts', 'img/host/rig.webp', true],
  ['sv-game/a.ts', './tangga/img/…/rig.webp', true],
  ['sv-game/a.ts', 'img/naik/rig.webp', false],
  ['sv-ui/a.ts', 'img/host/rig.webp', false],
])('knows whether the file that %s names as %s is made', (berkas, jalur, ada) => {
  // The made file lies under `tangga`. The first path fits because a folder may come before it,
  // the second because the dots stand for 'host'. The third names another folder, and the last
  // page looks only under `sv-ui`.
  expect(cariYangHilang(['sv-game/public/tangga/img/host/rig.webp'], [{ berkas, jalur }])).toHaveLength(ada ? 0 : 1);
});
