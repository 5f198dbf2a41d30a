/*
 * Checks how viewers get into a team, by comment, message or another way, and how their coins
 * become metres and podium places. Tables of cases cover the two ways of reading words; the podium
 * is built once from a mixed list and once from lists per team.
 */
import { expect, it } from 'vitest';
import {
  hitungMeterKoin,
  podiumTimDariDaftar,
  podiumTimDariPeta,
  putuskanGabung,
  timDalamPesan,
  timDariKomentar,
} from './penonton';

// The whole comment must be the join word, so "ayo maju" gives no team. A word of signs alone,
// such as "!!", reads as empty and leaves the default in force.
it.each([
  ['  MAJU!!', undefined, 'maju'],
  ['¡mundur!', undefined, 'mundur'],
  ['ayo maju', undefined, ''],
  ['ｍａｊｕ', undefined, 'maju'],
  ['gas', { kataMaju: 'gas!' }, 'maju'],
  ['GAS!', { kataMaju: 'ｇａｓ' }, 'maju'],
  ['mundur', { kataMaju: 'naik', kataMundur: '!!' }, 'mundur'],
  ['panas', { kataMaju: 'Panas ', kataMundur: 'panas!' }, ''],
  [7, undefined, ''],
])('reads the comment %o with the words %o as team "%s"', (komentar, join, tim) => {
  expect(timDariKomentar(komentar, join)).toBe(tim);
});

// Signs between the words count as blanks, but another word between them breaks the match.
it.each([
  ['Ayo maju, semangat', 'maju'],
  ['Semangat ＭＡＪＵ.', 'maju'],
  ['awas(tim  merah)!', 'mundur'],
  ['tim yang merah', ''],
  ['majulah', ''],
  ['maju lawan tim merah', ''],
  [undefined, ''],
])('finds in the message %o the join word of team "%s"', (pesan, tim) => {
  expect(timDalamPesan(pesan, { kataMaju: 'maju', kataMundur: 'tim merah' })).toBe(tim);
});

it('moves a viewer only on a wish of the viewer', () => {
  const di = { tim: 'maju' };
  expect([
    putuskanGabung(null, 'maju', 'komentar'),
    putuskanGabung(di, 'maju', 'komentar'),
    putuskanGabung(di, 'mundur', 'like'),
    putuskanGabung(di, 'mundur', 'komentar'),
    putuskanGabung(di, 'tengah', 'komentar'),
  ]).toEqual(['gabung', 'sama', 'tetap', 'pindah', '']);
});

it('turns coins into metres by the rate, else by the curve', () => {
  const kurva = (n: number) => n * 3;
  // A rate above 0 wins over the curve: 7 × 0.25 = 1.75. Negative coins count as 0.
  expect([hitungMeterKoin(0.25, 7, kurva), hitungMeterKoin(0, 7, kurva), hitungMeterKoin(0, -3)]).toEqual([
    1.75, 21, 0,
  ]);
});

it('puts the three best supporters of each team on the podium', () => {
  const p = (nama: string, koin: number, t: number, lain = {}) => ({ nama, koin, t, tim: 'maju', ...lain });
  const daftar = [
    p('Dua', 100, 2, { av: 'http://x/a' }),
    p('Satu', 100, 1, { av: `https://x/${'a'.repeat(700)}` }),
    p('Kecil', 10, 0),
    p('Tiga', 50.126, 0),
    p('uji  · Ani', 900, 0),
    p('Coba', 900, 0, { uji: true }),
    p('Nol', 0, 0),
    // Of its last emoji only half would fit.
    p(`R${'🌸'.repeat(20)}`, 5, 0, { tim: 'mundur' }),
    p('Tanpa', 5, 0, { tim: '' }),
  ];
  // Satu and Dua tie at 100 coins, and the smaller `t` goes first.
  const { maju, mundur } = podiumTimDariDaftar(daftar);
  expect(maju.map((b) => [b.peringkat, b.nama, b.koin, b.av?.length])).toEqual([
    [1, 'Satu', 100, 600],
    [2, 'Dua', 100, undefined],
    [3, 'Tiga', 50.13, undefined],
  ]);
  // R and 20 emoji take 41 UTF-16 units against a limit of 40, so the last emoji goes whole.
  expect(mundur.map((b) => b.nama)).toEqual([`R${'🌸'.repeat(19)}`]);
  // Position in the list replaces `t`, so Z stays ahead despite its 9, and the key sets the team.
  const seri = podiumTimDariPeta({ mundur: [p('Z', 5, 9), p('A', 5, 1)] });
  expect(seri.mundur.map((b) => [b.nama, b.tim])).toEqual([
    ['Z', 'mundur'],
    ['A', 'mundur'],
  ]);
});
