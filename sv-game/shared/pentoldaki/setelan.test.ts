/*
 * Checks the settings of the cart game through its index: single rules, the board and its gift
 * rules, the join block, and the small readers of text, event ids and round numbers. The cleaners
 * get deliberately odd input, because they must return a complete, valid result rather than throw.
 */
import { expect, it } from 'vitest';
import {
  AKSI_TIM_PENTOLDAKI,
  ATURAN_PENTOLDAKI_BAWAAN,
  type AturanPentoldaki,
  bacaEvGratisPentoldaki,
  bersihkanAturanPentoldaki,
  bersihkanSetelanPentoldaki,
  setelanBawaanPentoldaki,
  teksAksiPentoldaki,
  temaRondePentoldaki,
  timDariTeksPentoldaki,
} from '.';

// Choices from a list fall back to the default when the value is not on it, so 700 becomes 1000;
// ranges clamp and round instead. Fixed rules ignore their input altogether.
it.each<[keyof AturanPentoldaki, unknown, unknown]>([
  ['hp', '500', 500],
  ['hp', 700, 1000],
  ['panjang', 600, 300],
  ['jedaHasil', 2.6, 3],
  ['winTarget', 0, 1],
  ['lompatOtomatis', 45, 30],
  ['lompatOtomatis', null, 0],
  ['mKoin', 0.12345, 0.123],
  ['mKoin', 11, 10],
  ['followSekali', false, true],
  ['shareJeda', 60, 15],
  ['sinematik', 'SINGKAT', 'penuh'],
  ['aduDorong', 'false', true],
])('cleans the rule %s from %j to %j', (nama, masuk, hasil) => {
  // Comparing the whole record also proves that the unknown `lain` is dropped and no other rule
  // moves.
  expect(bersihkanAturanPentoldaki({ [nama]: masuk, lain: 1 })).toEqual({ ...ATURAN_PENTOLDAKI_BAWAAN, [nama]: hasil });
});

// Ten cells a team give 20 rules, maju first, so index 15 is the sixth mundur cell. The old rule
// names no tier; its action `benang`, second of its team, places Rose in cell 2.
it('makes the gift rules from the board, and a board from an old document’s rules', () => {
  const { events } = setelanBawaanPentoldaki();
  expect(events).toHaveLength(20);
  expect(events[15]).toMatchObject({ id: 'p-mundur-6', pemicu: { koin: 99 }, aksi: { kind: 'rebahan', n: 1 } });
  const lama = { events: [{ on: true, pemicu: { jenis: 'hadiah', gift: 'Rose' }, aksi: { kind: 'benang' } }] };
  expect(bersihkanSetelanPentoldaki(lama).events).toMatchObject([{ id: 'p-mundur-2', pemicu: { gift: 'Rose' } }]);
});

// The ladder and its actions are fixed, so the custom ones are discarded, while `on` survives. The
// text 'false' is no boolean and leaves `kartu` at its default.
it('keeps the join ladder its own, and the switches the streamer’s', () => {
  const { join, overlay } = bersihkanSetelanPentoldaki({
    join: { tangga: [2, 4, 6, 8, 10], tanggaAksi: { maju: ['turbo'] }, follow: { on: false, tingkat: 3 } },
    overlay: { ruangAtas: 50, kartu: 'false', label: false },
  });
  expect(join).toMatchObject({
    kataMundur: 'oyen',
    tangga: [1, 5, 10, 30, 100],
    tanggaAksi: AKSI_TIM_PENTOLDAKI,
    follow: { on: false, tingkat: 1 },
  });
  expect(overlay).toMatchObject({ ruangAtas: 35, kartu: true, label: false });
});

// `benang` costs 5 coins at 1.65 m each, so 8.25 m is shown as 8,3. A rate of 2 m a coin turns
// `mangkok` into 10 m but leaves the free `pantulMaju` at 1,5.
it('tells what actions do, and reads teams, free actions and themes', () => {
  const teks = [
    ['benang'],
    ['mangkok', 2],
    ['mangkok', 1, { mKoin: 2 }],
    ['pantulMaju', 1, { mKoin: 2 }],
    ['x'],
  ] as const;
  expect(teks.map(([kind, n, aturan]) => teksAksiPentoldaki(kind, n, aturan))).toEqual([
    'turun 8,3 m',
    'naik 16,5 m',
    'naik 10 m',
    'naik 1,5 m',
    '',
  ]);
  // A team is read from a whole word in either case; naming both teams gives neither.
  expect(['ayo BAKSO!!', 'oyen', 'bakso oyen', 'baksonya'].map(timDariTeksPentoldaki)).toEqual([
    'maju',
    'mundur',
    '',
    '',
  ]);
  expect(['gratis-mundur-follow', 'gratis-maju-komentar', 'xgratis-maju-like'].map(bacaEvGratisPentoldaki)).toEqual([
    { tim: 'mundur', jenis: 'follow' },
    null,
    null,
  ]);
  expect([4, 5, 0, Number.NaN].map((ronde) => temaRondePentoldaki(ronde).pola)).toEqual(['D', 'A', 'A', 'A']);
});
