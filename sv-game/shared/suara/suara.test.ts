/*
 * Checks the cleaning of sound settings and the lookup of catalogue keys, then the helpers that
 * read numbers and split donations. Most cases pair a raw input with the exact value that must
 * remain.
 */
import { describe, expect, it } from 'vitest';
import { saringInt } from '../bersih/saring';
import { hitungKode, kodeDonasi, pecahKeTangga, rpSingkat } from '../donasi';
import { KATALOG_SUARA, kunciKatalog, VOLUME_BAWAAN } from './katalog';
import { bersihkanSuaraBawaan, cleanGantiSuara, cleanSetelanSuara } from './setelan';

const berkas = '0123456789abcdef01234567.mp3';

describe('sound settings', () => {
  it('keeps valid levels and replacements and defaults the rest', () => {
    // Level 9 is out of range, '2' is text and replacement `x` is no object, so each leaves its
    // default and no `ganti` key appears.
    expect(cleanSetelanSuara({ utama: 3, musik: 9, mesin: '2', penonton: 0, ganti: { x: 1 } })).toEqual({
      ...VOLUME_BAWAAN,
      utama: 3,
      penonton: 0,
    });
  });

  // Undefined means that the whole entry is dropped. `mesin` accepts no file, so only its volume
  // is left.
  it.each([
    ['menang', { s: 'lain', k: 'juara', v: 3 }, { s: 'lain', k: 'juara', v: 3 }],
    ['menang', { s: 'lain', k: 'menang' }, undefined],
    ['menang', { s: 'lain', k: 'constructor' }, undefined],
    ['tgMusik', { s: 'lain', k: 'juara' }, undefined],
    ['tgMusik', { s: 'file', f: berkas, n: 'Lagu' }, { s: 'file', f: berkas, n: 'Lagu' }],
    ['mesin', { s: 'file', f: berkas, v: 1 }, { s: 'bawaan', v: 1 }],
    ['sirine:polisi', { v: 0 }, { s: 'bawaan', v: 0 }],
    ['menang', { s: 'bawaan', v: 2 }, undefined],
    ['menang', { s: 'file', f: '../rahasia.mp3' }, undefined],
  ])('cleans the replacement of %s: %o', (kunci, masuk, hasil) => {
    expect(cleanGantiSuara({ [kunci]: masuk })[kunci]).toEqual(hasil);
  });

  it('cleans the service catalogue of default sounds', () => {
    // `x` fails by its key and `kalah` by its file name. The blank name and the length of 500 are
    // repaired instead.
    const isi = { x: { f: berkas }, menang: { f: berkas, n: '  ', d: 500 }, kalah: { f: 'x' } };
    expect(bersihkanSuaraBawaan(isi)).toEqual({ menang: { f: berkas, n: 'suara', d: 300 } });
  });

  it('finds the catalogue key of a played recipe', () => {
    expect(Object.keys(KATALOG_SUARA)).toHaveLength(49);
    // Levels outside 1 to 5 use the nearest end, and a missing one counts as 1.
    expect([7, 0, undefined].map((T) => kunciKatalog('benturan', { T }))).toEqual([
      'benturan5',
      'benturan1',
      'benturan1',
    ]);
    expect(kunciKatalog('hujanSuara', { deras: true })).toBe('hujanDeras');
  });
});

describe('numbers from outside', () => {
  // Each row holds input, minimum, maximum and result. Unreadable input and infinity give the
  // fallback 50, not a limit; halves round upwards, so -2.5 becomes -2.
  it.each([
    [' 12 ', 1, 100, 12],
    [null, 1, 100, 1],
    ['12abc', 1, 100, 50],
    [2.5, 0, 10, 3],
    [-2.5, -9, 10, -2],
    [[7], 1, 100, 7],
    [{}, 1, 100, 50],
    [Number.POSITIVE_INFINITY, 1, 100, 50],
  ])('reads %o', (masuk, min, maks, hasil) => {
    expect(saringInt(masuk, min, maks, 50)).toBe(hasil);
  });

  it('splits donations and counts', () => {
    expect(hitungKode(25_000, 10_000)).toEqual({ kali: 2, sisaKoin: 50 });
    expect(kodeDonasi('Gas-Pol 7!')).toBe('gaspol7');
    expect([100, 1500, 10_000, 2_500_000].map(rpSingkat)).toEqual(['Rp100', 'Rp1,5rb', 'Rp10rb', 'Rp2,5jt']);
    // The largest steps go first: 37 = 30 + 5 + 2 * 1, where `i` is the index in the ladder.
    expect(pecahKeTangga(37, [1, 5, 10, 30, 100])).toEqual([
      { i: 3, kali: 1 },
      { i: 1, kali: 1 },
      { i: 0, kali: 2 },
    ]);
    // Even nothing yields one smallest step.
    expect(pecahKeTangga(0, [1, 5])).toEqual([{ i: 0, kali: 1 }]);
    expect(pecahKeTangga(7, [2, 5])).toEqual([
      { i: 1, kali: 1 },
      { i: 0, kali: 1 },
    ]);
    // No coin that was paid is lost below the smallest step.
    expect(pecahKeTangga(8, [2, 5])).toEqual([
      { i: 1, kali: 1 },
      { i: 0, kali: 2 },
    ]);
  });
});
