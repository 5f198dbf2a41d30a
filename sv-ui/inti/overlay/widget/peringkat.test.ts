/*
 * Checks the widget cleaners and text helpers through the single entry module that exports them.
 * Most cases are tables of input and expected output, matched partially, so a row names just the
 * fields it is about. The first table runs the cleaners against shared rules, and the later groups
 * cover one widget or formatter each.
 */
import { describe, expect, it } from 'vitest';
import {
  bersihkanLevelCombo,
  bersihkanWidgetCombo,
  bersihkanWidgetGoal,
  bersihkanWidgetLeaderboard,
  bersihkanWidgetRaja,
  bersihkanWidgetTopDonasi,
  bersihkanWidgetWinLose,
  formatNilaiRaja,
  formatRupiahRingkas,
  isiKurung,
  kunciNamaDonatur,
  namaTampilPenonton,
  satuanGoal,
  teksLamaBerkuasa,
  teksRaja,
  teksTopDonasi,
} from './peringkat';

/**
 * Cleaners listed here are held to the shared rules below; a new one has to be added to get the
 * same checks.
 */
const semua = {
  bersihkanWidgetCombo,
  bersihkanWidgetGoal,
  bersihkanWidgetLeaderboard,
  bersihkanWidgetRaja,
  bersihkanWidgetTopDonasi,
  bersihkanWidgetWinLose,
};

// Cleaned settings get cleaned again, so a second pass must change nothing. A default or
// conversion that fires on its own output would fail here.
it.each(Object.entries(semua))('%s leaves a clean widget as it is', (_nama, bersihkan) => {
  // One record mixes old fields of several widgets, such as `showRecord` for combos and `kind`
  // with `target` for goals. `lain` belongs to none of them and stands for a field the cleaner
  // doesn't know.
  const lama = { on: true, title: 'Judul', kind: 'koin', target: 700, showLast: false, showRecord: false, lain: 1 };
  // The third input puts wrong types where records and lists belong; these must give defaults
  // rather than throw.
  for (const masuk of [{}, lama, { teks: 'x', tampil: [], daftar: {}, lawan: null }]) {
    const sekali = bersihkan(masuk);
    expect(bersihkan(sekali)).toEqual(sekali);
  }
  expect(bersihkan(lama)).toMatchObject({ on: true, lain: 1 });
});

// The second row has one stored field, which is enough to lose the podium start. A `max` of null
// ends at the lower limit 3, not at the default 5. The podium row stores the list layout's
// built-in text and expects the podium's in its place.
it.each([
  [{}, { bentuk: 'podium', max: 5, title: 'Top Gifter' }],
  [{ metric: 'like' }, { bentuk: 'daftar', title: 'Raja Like' }],
  [{ metric: 'share', title: 'Penyebar' }, { teks: { judul: { share: 'Penyebar', gift: 'Top Gifter' } } }],
  [
    { max: null, sembunyi: ['@Budi', 'b udi', 3, ''] },
    { max: 3, sembunyi: ['budi'] },
  ],
  [
    { bentuk: 'podium', teks: { selisih: '{nama} kurang {jumlah} {satuan} untuk naik ke #{posisi}' } },
    { teks: { selisih: '{nama} kurang {jumlah} {satuan} untuk naik podium' } },
  ],
  [{ teks: { selisih: 'ayo', gelar: ['Raja', 1] } }, { teks: { selisih: 'ayo', gelar: ['Raja', '', ''] } }],
])('leaderboard %j', (masuk, hasil) => expect(bersihkanWidgetLeaderboard(masuk)).toMatchObject(hasil));

describe('the king', () => {
  // An empty widget shows the vacant throne, while a stored metric alone makes it an existing one
  // that hides it. A lone old title becomes the gift title.
  it.each([
    [{}, { kosong: 'tampil', title: 'Raja Live' }],
    [{ metric: 'chat' }, { kosong: 'sembunyi', title: 'Raja Komentar' }],
    [{ title: 'Sultan' }, { title: 'Sultan', teks: { gelar: { gift: 'Sultan', like: '' } } }],
  ])('%j', (masuk, hasil) => expect(bersihkanWidgetRaja(masuk)).toMatchObject(hasil));

  // The unknown metric "entah" falls back to gift, and a valid third argument beats the widget's
  // own metric. Blank texts give way to the built-in ones, and "constructor" must not find an
  // inherited property.
  it.each([
    [null, 'gelar', 'entah', 'Raja Live'],
    [{ metric: 'like' }, 'satuan', undefined, 'like'],
    [{ metric: 'like' }, 'ajakan', 'chat', 'Ramaikan komentar untuk merebut takhta!'],
    [{ teks: { gelar: { gift: ' ', like: 'Jempol' } } }, 'gelar', 'like', 'Jempol'],
    [{ teks: { baru: 'WOW' } }, 'baru', undefined, 'WOW'],
    [{ teks: { baru: ' ' } }, 'baru', undefined, 'RAJA BARU!'],
    [{}, 'constructor', undefined, ''],
  ])('text of %j for %s', (widget, kunci, metrik, hasil) => expect(teksRaja(widget, kunci, metrik)).toBe(hasil));

  // The first two rows sit on either side of a full minute. 3,720,000 ms is 62 minutes, hence one
  // hour and two.
  it.each([
    [59_999, 'baru saja'],
    [60_000, '1 mnt'],
    [3_720_000, '1 jam 2 mnt'],
  ])('has reigned for %d ms', (ms, teks) => expect(teksLamaBerkuasa(ms)).toBe(teks));
});

// When `tampil` is stored, the old `showLast` no longer counts and comes back as true. In the
// target row, 500 comes out as 1000 and keeps its reward "a", so the later entry at 1000 with "b"
// is dropped as a duplicate.
describe('top donations', () => {
  it.each([
    [{ showLast: false }, { tampil: { terakhir: false, nominal: false }, showLast: false, kosong: 'sembunyi' }],
    [
      { showLast: false, tampil: { rupiah: true } },
      { tampil: { terakhir: true, nominal: true }, showLast: true },
    ],
    [{ title: 'Dermawan' }, { title: 'Dermawan', teks: { judul: 'Dermawan', anonim: 'Anonim' } }],
    [{ title: 'Dermawan', teks: { judul: '' } }, { title: '' }],
    [{ teks: { kosong: 'Belum ada donasi. Jadilah yang pertama!' } }, { teks: { kosong: 'Belum ada donasi' } }],
    [{ sembunyi: ['Budi', '@BUDI', 'Anonim', 'Hamba  Allah', 'Ani'] }, { sembunyi: ['Budi', 'Ani'] }],
    [
      { target: { daftar: [{ at: 5000 }, { at: 500, hadiah: 'a' }, { at: 1000, hadiah: 'b' }, { at: 0 }] } },
      {
        target: {
          daftar: [
            { at: 1000, hadiah: 'a' },
            { at: 5000, hadiah: '' },
          ],
        },
      },
    ],
  ])('%j', (masuk, hasil) => expect(bersihkanWidgetTopDonasi(masuk)).toMatchObject(hasil));

  it('falls back to the built-in texts', () => {
    const widget = bersihkanWidgetTopDonasi({ teks: { besar: 'WAH' } });
    // "label" has no built-in text and "toString" is merely inherited, so both give an empty
    // string.
    expect(['judul', 'besar', 'label', 'toString'].map((kunci) => teksTopDonasi(widget, kunci))).toEqual([
      'Top Donasi',
      'WAH',
      '',
      '',
    ]);
    // The key ignores case, the at sign, outer spaces and doubled inner ones, so different
    // spellings of a donor's name match.
    expect(kunciNamaDonatur(' @Mas  Joko ')).toBe('mas joko');
  });
});

describe('targets', () => {
  // Must equal the old starting target in all three fields, or the goal cleaner takes it for a
  // choice somebody made.
  const bawaanLama = { kind: 'like', target: 1000, title: 'Target like live ini' };
  const koin = { kind: 'koin', target: 5000, title: 'Ayo' };
  // A donation has no counterpart among the goal kinds, so it can't become the widget's current
  // target.
  const donasi = { kind: 'donasi', target: 9, title: 'x' };
  // In the row "a new one", the main target 5000 comes from the first old item, not from the
  // default of ten steps. The list item's target is 3, the first step of the sorted list, and its
  // kind is "like" because the old format has no "rupiah".
  it.each([
    [
      'an old one goes on',
      { on: true, items: [koin] },
      { kind: 'gift', cara: 'sekali', target: 5000, step: 500, teks: { judul: 'Ayo' }, items: [koin] },
    ],
    [
      'what nobody chose gives way',
      { on: false, items: [bawaanLama] },
      { kind: 'like', cara: 'kelipatan', step: 1000, target: 10_000, teks: { judul: '' } },
    ],
    ['the same target, switched on, stays', { on: true, items: [bawaanLama] }, { cara: 'sekali', target: 1000 }],
    ['one without a list', { kind: 'follow', target: 20 }, { kind: 'follow', cara: 'sekali', target: 20 }],
    [
      'donations are counted elsewhere',
      { on: true, items: [donasi, koin] },
      { kind: 'like', cara: 'kelipatan', items: [{ kind: 'like', target: 1000, title: '' }, donasi, koin] },
    ],
    [
      'a new one',
      {
        cara: 'daftar',
        kind: 'rupiah',
        daftar: [{ at: 9 }, { at: 3, hadiah: 'a' }, { at: 9 }, { at: 0 }],
        items: [koin, koin],
      },
      { kind: 'rupiah', target: 5000, daftar: [{ at: 3 }, { at: 9 }], items: [{ kind: 'like', target: 3 }, koin] },
    ],
    ['a new one without a target', { cara: 'sekali', items: [koin] }, { kind: 'gift', target: 5000 }],
  ])('%s', (_nama, masuk, hasil) => expect(bersihkanWidgetGoal(masuk)).toMatchObject(hasil));

  it('names its unit', () => {
    // The custom unit applies to the widget's own kind, so asking for "follow" gives the built-in
    // one. An unknown kind ends at "like".
    const widget = { kind: 'gift', teks: { satuan: 'berlian' } };
    expect([satuanGoal(widget), satuanGoal(widget, 'follow'), satuanGoal(null, 'entah')]).toEqual([
      'berlian',
      'follower',
      'like',
    ]);
  });
});

describe('combos', () => {
  // In the last row "x" takes the second default, 20, and the missing fourth level takes 100.
  // Sorting 100, 20, 5, 100 leaves two at 100, and the later one moves to 101.
  it.each([
    [
      [50, 50, 50, 50],
      [50, 51, 52, 53],
    ],
    [
      [9999, 9999, 9999, 9999],
      [9996, 9997, 9998, 9999],
    ],
    [
      [100, 'x', 5],
      [5, 20, 100, 101],
    ],
  ])('levels %j rise', (at, hasil) =>
    expect(bersihkanLevelCombo(at.map((isi) => ({ at: isi }))).map((isi) => isi.at)).toEqual(hasil),
  );

  it('keeps an empty word and the old switch of the record', () => {
    // An empty word is a choice and stays, whereas levels without a stored word get the built-in
    // one.
    const widget = bersihkanWidgetCombo({ showRecord: false, lv: [{ kata: '' }], gifts: [' Rose', 'rose', 3] });
    expect(widget).toMatchObject({ showRecord: false, tampil: { rekor: false }, gifts: ['rose'] });
    expect(widget.lv.map(({ kata }) => kata)).toEqual(['', 'MANTAP!', 'GILA!', 'DEWA COMBO!']);
  });
});

it('completes the win and loss counter', () => {
  // The best-of count may arrive as text, the gift name is lowercased, an unknown choice takes its
  // default and a blank label is filled in.
  const widget = bersihkanWidgetWinLose({ bo: '5', lawan: { gift: 'Rose', lain: 'x' }, teks: { win: '' } });
  expect(widget).toMatchObject({ bo: 5, lawan: { gift: 'rose', lain: 'kunci' }, teks: { win: 'WIN' }, tampil: 'auto' });
});

// 999,950 would round to 1000,0 thousand, so it has to move up to the next unit; 999,949 is the
// last value that stays below. Negative values are written as 0.
it.each([
  [999, '999'],
  [1500, '1,5rb'],
  [999_949, '999,9rb'],
  [999_950, '1jt'],
  [12_340_000, '12,3jt'],
  [-5, '0'],
])('writes %d short as %s', (nilai, teks) => {
  expect(formatNilaiRaja({ angka: 'ringkas' }, nilai)).toBe(teks);
  expect(formatRupiahRingkas({ angka: 'ringkas' }, nilai)).toBe(`Rp${teks}`);
});

it('writes names and texts for announcements', () => {
  // An inserted value that looks like a placeholder must not be expanded again. Null and inherited
  // names leave the placeholder standing.
  expect(isiKurung('{nama} {x} {toString}', { nama: '{x}', x: null })).toBe('{x} {x} {toString}');
  const orang = { name: 'Budi', handle: '@budi1' };
  expect(namaTampilPenonton({ namaTampil: 'username' }, orang)).toBe('@budi1');
  expect(namaTampilPenonton(null, orang)).toBe('Budi');
  expect(formatNilaiRaja(null, 1500)).toBe('1.500');
});
