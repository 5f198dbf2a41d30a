/*
 * Checks the word filter through its public functions, first with the built-in words against two
 * word lists and a table of masked sentences, then with the streamer's own words. Most cases
 * compare the whole masked text, so a wrong span shows as well as a missed word.
 */
import { describe, expect, it } from 'vitest';
import { buatPenyaringKata } from './index';
import biasa from './kata-biasa.txt?raw';
import samaran from './kata-samaran.txt?raw';

const { ada, samarkan } = buatPenyaringKata();

describe('the built-in words', () => {
  it('are found in at least 95 % of the disguises, and in no harmless word or name', () => {
    const disamarkan = samaran.trim().split('\n');
    const wajar = biasa.trim().split(/\s+/);
    // Sets leave out duplicates, so a repeated entry cannot make up the numbers. With 300
    // disguises, the 15 misses allowed below are the 5 %.
    expect([new Set(disamarkan).size, new Set(wajar).size]).toEqual([300, 1000]);
    const lolos = disamarkan.filter((kata) => !ada(kata));
    expect(lolos.length, lolos.join(' | ')).toBeLessThanOrEqual(15);
    expect(wajar.filter(ada)).toEqual([]);
  });

  it.each([
    ['dasar b a b i kau', 'dasar b****** kau'],
    ['awas!!! gob1ok, 4njing2x', 'awas!!! g*****, 4*****2x'],
    ['kafirin dan Colinnya, tapi dicoli', 'kafirin dan Colinnya, tapi d*****'],
    ['anjingku lucu, anjingnya tidak', 'anjingku lucu, a******** tidak'],
    ['bitches be bitching', 'b****** be bitching'],
    ['sate babi hutannya, kamu babi', 'sate babi hutannya, kamu b***'],
    ['E. coli di tahi lalatnya Dick Tracy', 'E. coli di tahi lalatnya Dick Tracy'],
    ['anak haramnya', 'a************'],
  ])('%s', (teks, hasil) => {
    expect(samarkan(teks)).toBe(hasil);
  });

  it('are looked for in the first 1000 characters only, which come back', () => {
    // "babi" takes units 994 to 998 and two x's still fit before the cut, so the word read is
    // "babixx" and stays. In the second text "babi" ends exactly at 1000 and "anjing" is dropped.
    const teks = `${'a '.repeat(497)}babi${'x'.repeat(500)}`;
    expect(samarkan(teks)).toBe(teks.slice(0, 1000));
    expect(samarkan(`${'ab '.repeat(332)}babi anjing`)).toBe(`${'ab '.repeat(332)}b***`);
  });
});

describe('the streamer’s words', () => {
  it('match whole, without affixes, and are never excused', () => {
    const { samarkan } = buatPenyaringKata(['daging babi', 'bro', 'toko sebelah', '🍆', 'c++', 'a1b']);
    const teks = 'BRROO bros bronya; daging babi, t0ko  sebelah 🍆🍆 C++ a1b a11b';
    // "a11b" stays because a word with a digit must match its run lengths exactly, whereas "BRROO"
    // may hold its letters down.
    expect(samarkan(teks)).toBe('B**** bros bronya; d**********, t************ ** C** a** a11b');
  });

  it('are all that is looked for without the built-in ones', () => {
    const { samarkan } = buatPenyaringKata(['babi'], { bawaan: false });
    expect(samarkan('anjing makan babi guling', () => 'piip')).toBe('anjing makan piip guling');
  });

  it('are taken while they can be looked for, up to 300', () => {
    // Too short, too long, nine words, no word at all, or no string: none of these counts towards
    // the 300.
    const salah = ['', ' a ', 'x'.repeat(65), 'a b c d e f g h i', '...', null, 7];
    expect(buatPenyaringKata([...salah, 'ab', 'a b c d e f g h']).jumlah).toBe(2);
    // The two last letters differ for each `i`, since `fromCharCode` drops the fraction: 299 gives
    // "katanl" and 300 "kataol".
    const banyak = Array.from({ length: 301 }, (_, i) => `kata${String.fromCharCode(97 + (i % 26), 97 + i / 26)}`);
    const penyaring = buatPenyaringKata([...salah, ...banyak]);
    expect([penyaring.jumlah, penyaring.ada(banyak[299]), penyaring.ada(banyak[300])]).toEqual([300, true, false]);
  });
});
