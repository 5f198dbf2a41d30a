/*
 * Runs the three-way join of JSON documents against tables of a base, this device's value, the
 * other device's value, the expected result and the reported conflicts. The first table joins
 * edits of two devices; the second covers saves of this device that the service already holds.
 */
import { expect, it } from 'vitest';
import { gabungTiga } from './gabung-tiga';

/**
 * Every row has `n: 0`, so that only presence and order can differ.
 */
const baris = (...id: string[]) => id.map((satu) => ({ id: satu, n: 0 }));

// `slot` keeps its length in all three lists, so it counts as places and the other device's list
// stands; `kata` changes length and is joined text by text.
it.each<[string, unknown, unknown, unknown, unknown, string[]]>([
  ['other fields', { a: 1, b: { c: 1 } }, { a: 2, b: { c: 1 } }, { a: 1, b: { c: 3 } }, { a: 2, b: { c: 3 } }, []],
  ['the same field', { winTarget: 1 }, { winTarget: 2 }, { winTarget: 3 }, { winTarget: 3 }, ['win target 2']],
  ['a new field', {}, { a: { b: 2 } }, { a: { b: 3 } }, { a: { b: 3 } }, ['b 2']],
  ['the same value', { a: 1 }, { a: 2 }, { a: 2 }, { a: 2 }, []],
  ['a field taken out', { a: 1, b: 1 }, { b: 1 }, { a: 1, b: 2 }, { b: 2 }, []],
  ['a row each', baris('a', 'b'), baris('a', 'x', 'b'), baris('a', 'b', 'y'), baris('a', 'x', 'b', 'y'), []],
  ['a row and an order', baris('a', 'b'), baris('b', 'a'), baris('a', 'b', 'c'), baris('b', 'c', 'a'), []],
  ['rows taken out', baris('a', 'b', 'c'), baris('b', 'c'), baris('a', 'b'), baris('b'), []],
  ['words', { kata: ['a', 'b'] }, { kata: ['b'] }, { kata: ['a', 'b', 'c'] }, { kata: ['b', 'c'] }, []],
  ['two places', { slot: ['a', 'b'] }, { slot: ['x', 'b'] }, { slot: ['a', 'y'] }, { slot: ['a', 'y'] }, ['slot']],
  ['numbers', { n: [1, 2] }, { n: [1, 2, 3] }, { n: [4, 2] }, { n: [4, 2] }, ['n']],
])('joins the changes of two devices: %s', (_nama, asal, milik, lain, isi, ditolak) => {
  expect(gabungTiga([asal, milik], milik, lain)).toEqual({ isi, ditolak });
});

it.each<[string, unknown, unknown, unknown, unknown, unknown]>([
  ['changed further', { a: 1 }, { a: 2 }, { a: 3 }, { a: 2, b: 1 }, { a: 3, b: 1 }],
  ['taken back', { a: 1 }, { a: 2 }, { a: 1 }, { a: 2, b: 1 }, { a: 1, b: 1 }],
  ['a row put back', baris('a', 'b'), baris('a'), baris('a', 'b'), baris('a', 'c'), baris('a', 'c', 'b')],
  ['an order put back', baris('a', 'b'), baris('b', 'a'), baris('a', 'b'), baris('b', 'a', 'c'), baris('a', 'c', 'b')],
])(
  'does not take what this device has sent itself for a change of another: %s',
  (_nama, asal, terkirim, milik, lain, isi) => {
    // In "taken back" the other value 2 is one of the bases, so this device's 1 wins.
    expect(gabungTiga([asal, terkirim, milik], milik, lain)).toEqual({ isi, ditolak: [] });
  },
);
