/*
 * Runs the widget cleaners on clean, broken and old-style input and compares what comes out. One
 * shared block puts the same two demands on five of them: cleaning twice changes nothing, and
 * input of any shape still gives a complete widget. The blocks after it pin down what is
 * particular to a widget: defaults, limits, and how settings in an older form map to today's
 * fields. Many checks use toMatchObject, so they fix the listed fields only and leave the rest of
 * the result open.
 */
import { describe, expect, it } from 'vitest';
import {
  bersihkanTemplatDonasi,
  bersihkanWidgetAlert,
  bersihkanWidgetHujan,
  bersihkanWidgetStatistik,
  bersihkanWidgetTerakhir,
  bersihkanWidgetTicker,
  templatAlertBawaan,
} from './setelan';

/**
 * Object.entries turns this into pairs of name and function, and the name fills the %s in the
 * block's title, so a failure tells which cleaner broke.
 */
const semua = {
  bersihkanWidgetAlert,
  bersihkanWidgetHujan,
  bersihkanWidgetStatistik,
  bersihkanWidgetTerakhir,
  bersihkanWidgetTicker,
};

describe.each(Object.entries(semua))('%s', (_nama, bersihkan) => {
  it('leaves a clean widget as it is', () => {
    const sekali = bersihkan({ on: true, theme: 'neon', items: ['gift', { kind: 'koin' }], sound: true });
    // The result of a cleaning must pass unchanged through the next one, or a widget would drift
    // each time it is saved and read. The JSON round trip below does the same with a copy that
    // went through text.
    expect(bersihkan(sekali)).toEqual(sekali);
    expect(bersihkan(JSON.parse(JSON.stringify(sekali)))).toEqual(sekali);
  });

  it('makes a complete widget of anything', () => {
    for (const masuk of [null, 'x', [], { isi: 1, teks: [], sisip: null, pemicu: 7, opsiGift: 'x' }]) {
      // Where a cleaner spreads its input first, x leads the keys and slice(1) drops it, which
      // leaves the fields that a complete widget must have.
      expect(Object.keys(bersihkan(masuk))).toEqual(expect.arrayContaining(Object.keys(bersihkan({ x: 1 })).slice(1)));
    }
  });
});

describe('alerts', () => {
  // Old switches move into today's fields: sound without suara gives 'satu', but an explicit
  // 'mati' wins over sound. A value in events likewise beats the old switch at the top. For sec, a
  // missing value gives 5, null ends at 2 and '99' at 15.
  it.each([
    [
      { sound: true, showImage: false, donasi: false, lain: 1 },
      {
        suara: 'satu',
        sound: true,
        showImage: false,
        isi: { gambar: false },
        events: { donasi: false, gift: true },
        lain: 1,
      },
    ],
    [
      { suara: 'mati', sound: true },
      { suara: 'mati', sound: false },
    ],
    [{ sec: null }, { sec: 2 }],
    [{}, { sec: 5, suara: 'mati', teks: templatAlertBawaan, events: { join: false } }],
    [
      { events: { gift: false }, gift: true, sec: '99' },
      { events: { gift: false }, sec: 15 },
    ],
    [
      { teks: { donasi: ' donasi {rupiah}' }, model: 'x' },
      { teks: { donasi: 'berdonasi. Makasih!' }, model: '' },
    ],
  ])('%j', (masuk, hasil) => expect(bersihkanWidgetAlert(masuk)).toMatchObject(hasil));

  // With the amount shown, a text without a place for it gives way to 'donasi {rupiah}'. Without
  // the amount, placeholders are cut out together with the spare spaces, and if only punctuation
  // is left, as in '{nama} {rupiah} {koin}!', the built-in text returns.
  it.each([
    ['', true, 'donasi {rupiah}'],
    ['berdonasi. Makasih!', true, 'donasi {rupiah}'],
    ['kirim {rupiah}', true, 'kirim {rupiah}'],
    ['', false, 'berdonasi. Makasih!'],
    ['{nama} {rupiah} {koin}!', false, 'berdonasi. Makasih!'],
    ['kasih  {rupiah} buat kopi', false, 'kasih buat kopi'],
  ])('donation text %j, with the amount: %s', (templat, nominal, hasil) =>
    expect(bersihkanTemplatDonasi(templat, nominal)).toBe(hasil),
  );
});

describe('the running text', () => {
  it('invites viewers, between live events, when nobody has set it up', () => {
    // Both inputs count as a widget that nobody has set up, so live events start switched on.
    for (const baru of [{}, { theme: '' }]) {
      const { pesan, sisip } = bersihkanWidgetTicker(baru);
      expect(pesan).toEqual([{ teks: expect.stringContaining('Ketik "join"'), label: '', on: true }]);
      expect(sisip).toMatchObject({ on: true, gift: true, join: false, tiap: 3 });
    }
    // The field on is enough to count as set up; sisip then gets its ordinary default, which is
    // off.
    expect(bersihkanWidgetTicker({ on: true }).sisip.on).toBe(false);
  });

  it('keeps ten messages, of which older readers get five', () => {
    // Twelve messages, p0 to p11, with p1 switched off. The blank one and the null go before the
    // cut at ten, so p0 to p9 stay, and texts skips p1 before its own cut at five.
    const pesan = Array.from({ length: 12 }, (_, i) => ({ teks: `p${i}`, on: i !== 1 }));
    const hasil = bersihkanWidgetTicker({ pesan: [{ teks: ' ' }, null, ...pesan] });
    expect(hasil.pesan).toHaveLength(10);
    expect(hasil.texts).toEqual(['p0', 'p2', 'p3', 'p4', 'p5']);
    expect(bersihkanWidgetTicker({ texts: ['a', 3, 'b'] }).pesan.map(({ teks }) => teks)).toEqual(['a', 'b']);
  });
});

// Unknown kinds drop out and a repeated one keeps its first place; with nothing known left, the
// four defaults appear.
it.each([
  [
    ['x', 1],
    ['gift', 'follow', 'donasi', 'share'],
  ],
  [
    ['share', 'x', 'gift', 'share'],
    ['share', 'gift'],
  ],
])('shows the latest events %j', (items, hasil) => expect(bersihkanWidgetTerakhir({ items }).items).toEqual(hasil));

describe('the rain', () => {
  it('reads the first version’s settings and writes them for its readers', () => {
    // The single old amount sets both triggers, like and gift, while follow stays off.
    const banyak = { on: true, gaya: '', banyak: 'banyak' };
    expect(bersihkanWidgetHujan({ set: 'bintang', amount: 'banyak', lain: 1 })).toMatchObject({
      gaya: 'neon',
      padat: 'padat',
      pemicu: { like: banyak, gift: banyak, follow: { on: false } },
      set: 'bintang',
      amount: 'banyak',
      like: true,
    });
    expect(bersihkanWidgetHujan({ like: false }).pemicu.like.on).toBe(false);
  });

  it('holds nothing but its own fields', () => {
    // An old theme name is translated, the colour is trimmed and put in capitals, and badaiAt
    // rises from 1 to its least value, 2.
    const hujan = bersihkanWidgetHujan({ theme: 'piksel', accent: ' #aabbcc ', lain: 1, opsiGift: { badaiAt: 1 } });
    expect(hujan).toMatchObject({
      theme: 'rpg',
      accent: '#AABBCC',
      opsiGift: { badaiAt: 2 },
      gaya: 'hati',
      set: 'hati',
    });
    expect(hujan).not.toHaveProperty('lain');
  });
});

it('shows up to six different statistics', () => {
  // Of nine entries, x is unknown and the second like is a repeat. Seven remain, and the cut at
  // six drops durasi.
  const jenis = ['like', 'koin', 'x', 'like', 'gift', 'share', 'chat', 'donasi', 'durasi'];
  const { items, ganti } = bersihkanWidgetStatistik({
    items: jenis.map((kind) => ({ kind, label: 'a' })),
    ganti: '10',
  });
  expect(items.map(({ kind }) => kind)).toEqual(['like', 'koin', 'gift', 'share', 'chat', 'donasi']);
  expect(ganti).toBe(10);
  expect(bersihkanWidgetStatistik({ items: [{ kind: 'x' }] }).items.map(({ kind }) => kind)).toEqual([
    'viewers',
    'like',
    'koin',
  ]);
});
