/*
 * Runs `buatGambar` on tiny tables in a temporary folder, then holds the real table against the
 * pages and the game catalogue, and checks that text becomes outlines from the chosen font. The
 * cases in the first group share one folder, made before them and deleted after them. The last
 * three cases draw no picture files.
 */
import { mkdirSync, mkdtempSync, readFileSync, rmSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import sharp from 'sharp';
import { afterAll, beforeAll, describe, expect, it } from 'vitest';
import { KATALOG_GAME } from '../../sv-ui/inti/katalog/daftar-game';
import { buatGambar } from './buat';
import { type Baris, emoji, teks } from './lapis';
import { cariJalur, periksaTabel } from './periksa';
import { TABEL_GAMBAR } from './tabel';

const kotak = (warna: string) => `<rect width="32" height="32" fill="${warna}"/>`;
const baris = (path: string, ...layers: string[]): Baris => ({ path, size: [32, 32], layers });

describe('making the pictures', () => {
  let akar: string;
  beforeAll(() => {
    akar = mkdtempSync(join(tmpdir(), 'sorvani-gambar-'));
    mkdirSync(join(akar, 'sv-ui'), { recursive: true });
    // One fixed name and one with a variable part. The backslashes keep `${n}` as text in the
    // written file. The second case relies on the fixed name having no row.
    writeFileSync(
      join(akar, 'sv-ui/layar.ts'),
      `const a = './hp/a.webp';\nconst b = (n: string) => \`./hp/ikon/\${n}.webp\`;\n`,
    );
  });
  afterAll(() => rmSync(akar, { recursive: true }));

  it('draws changed rows only, removes what no row makes any more, and copies vector pictures', async () => {
    const tabel = [
      baris('sv-ui/hp/a.webp', kotak('#ff0000')),
      baris('sv-ui/hp/ikon/b.webp', emoji('1f680', 32, { x: 16, y: 16 })),
      baris('sv-ui/logo.svg', kotak('#00ff00')),
    ];
    expect(await buatGambar({ akar, tabel })).toEqual({ dibuat: 3, tetap: 0, dihapus: 0 });
    const { data, info } = await sharp(join(akar, 'sv-ui/public/hp/a.webp'))
      .raw()
      .toBuffer({ resolveWithObject: true });
    // The raw data starts with the red and green of the first pixel. Limits instead of exact
    // values leave room for what packing does to a colour.
    expect([info.width, info.height, data[0] > 240, data[1] < 20]).toEqual([32, 32, true, true]);
    expect(readFileSync(join(akar, 'sv-ui/public/logo.svg'), 'utf8')).toContain('#00ff00');

    // One row has a new colour, one is the same and the logo's row is gone, hence one made, one
    // kept and one deleted.
    const baru = [baris('sv-ui/hp/a.webp', kotak('#0000ff')), tabel[1]];
    expect(await buatGambar({ akar, tabel: baru })).toEqual({ dibuat: 1, tetap: 1, dihapus: 1 });
    expect(() => readFileSync(join(akar, 'sv-ui/public/logo.svg'))).toThrow();
  });

  it('stops with the name of everything that is missing', async () => {
    const tabel = [
      baris('sv-ui/hp/ikon/b.webp', kotak('#fff')),
      baris('sv-ui/hp/ikon/b.webp', kotak('#000')),
      baris('sv-ui/x.webp', emoji('1f999999', 32)),
    ];
    // Turns the rejection into its message. All three faults must be in that one message, so the
    // run may not stop at the first.
    const galat = await buatGambar({ akar, tabel }).catch((g: Error) => g.message);
    expect(galat).toContain('sv-ui/layar.ts names ./hp/a.webp');
    expect(galat).toContain('sv-ui/hp/ikon/b.webp stands in the table twice');
    expect(galat).toContain('sv-ui/x.webp needs the emoji picture 1f999999');
  });
});

it('the table makes every picture that the pages name', () => {
  // Comparing with an empty list makes a failure print the faults themselves.
  expect(periksaTabel(TABEL_GAMBAR, cariJalur(join(import.meta.dirname, '../..')))).toEqual([]);
});

it('the table has the signs of every game in the catalogue', () => {
  const ada = new Set(TABEL_GAMBAR.map(({ path }) => path));
  const disebut = KATALOG_GAME.flatMap(({ logo, logoBesar, tulisan }) => [logo, logoBesar, tulisan]);
  // The catalogue writes './hp/a.webp' where the table has 'sv-ui/hp/a.webp'. Games that leave a
  // sign out are passed over.
  expect(disebut.filter((jalur) => jalur && !ada.has(jalur.replace('./', 'sv-ui/')))).toEqual([]);
});

it('letters come from the installed fonts, whatever the machine has', () => {
  const lilita = teks('A', { huruf: 'lilita', tinggi: 100, isi: '#000' });
  const arcade = teks('A', { huruf: 'arcade', tinggi: 100, isi: '#000' });
  // Only path commands and numbers may appear, so the letter is a shape and needs no font when it
  // is drawn.
  expect(lilita).toMatch(/<path d="M[-\d. LQMZ]+"/);
  expect(lilita).not.toBe(arcade);
  expect(() => teks('漢', { huruf: 'lilita', tinggi: 10, isi: '#000' })).toThrow(/no character/);
});
