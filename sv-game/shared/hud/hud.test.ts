/*
 * Pins how the HUD helpers write numbers, escape markup and rank supporters, each checked against
 * literal results.
 */
import { expect, it } from 'vitest';
import {
  amankanHtml,
  fmtAngka,
  fmtMenitDetik,
  gelarLevel,
  htmlAvatar,
  hurufAwal,
  levelDariKoin,
  saringUrlGambar,
  warnaAvatar,
} from './index';

// Halves round upwards, so 2.5 gives 3 but -2.5 gives -2, and -0.4 loses its sign. Times drop the
// fraction, and minutes run on past 59.
it('writes numbers and times', () => {
  expect([1234567, 2.5, -2.5, -0.4, -1234].map(fmtAngka)).toEqual(['1.234.567', '3', '-2', '0', '-1.234']);
  expect([0, 59.9, 75.9, 3600, -3].map(fmtMenitDetik)).toEqual(['0:00', '0:59', '1:15', '60:00', '0:00']);
});

it('lets no outside text into the markup of an avatar', () => {
  expect(amankanHtml(`<a b="c" d='e'>&`)).toBe('&lt;a b=&quot;c&quot; d=&#39;e&#39;&gt;&amp;');
  const chip = htmlAvatar('<b>', 'https://a/b"onload="x');
  expect(chip).toContain('&lt;');
  expect(chip).toContain('src="https://a/b&quot;onload=&quot;x"');
  // The relative address passes the filter, yet an avatar takes only https pictures.
  for (const alamat of ['./a.webp', 'http://a/b', 'javascript:1', null]) {
    expect(htmlAvatar('Ani', alamat)).not.toContain('<img');
  }
  expect(['./a', '/a', 'http://a', 'https://a', 5].map(saringUrlGambar)).toEqual(['./a', '', '', 'https://a', '']);
});

it('takes a whole character as initial', () => {
  // An empty name becomes '?' before the @ is cut, so a lone '@' leaves no initial.
  expect(['@budi', '', '@', '😀 Ani', 'sri'].map(hurufAwal)).toEqual(['B', '?', '', '😀', 'S']);
  expect([warnaAvatar('a'), warnaAvatar('b'), warnaAvatar('')]).toEqual(['#2f9e57', '#3a7bd5', '#e0533f']);
});

it('ranks supporters by coins', () => {
  expect([-1, 0.5, 1, 4, 5, 2999, 3000].map(levelDariKoin)).toEqual([1, 1, 2, 2, 3, 9, 10]);
  expect([1, 3, 7, 12].map((lv) => gelarLevel(lv).nama)).toEqual(['PEMULA', 'PERUNGGU', 'EMAS', 'LEGENDA']);
});
