/*
 * Checks the cleaning of the stored action panel with tables of raw input and expected output. The
 * first group covers the widget's look and its older field names, the second its entries, keys and
 * sides. Most rows compare only the fields they name, so other defaults may change without
 * breaking them.
 */
import { describe, expect, it } from 'vitest';
import { bersihkanDaftarKunci, bersihkanDaftarPanel, bersihkanItemPanel, bersihkanSisiPanel } from './item-panel';
import { bersihkanWidgetPanel } from './panel-aksi';

describe('the action panel', () => {
  // `perSisi` wins over the older `max` and is then clamped, so 2 becomes 3. Sizes snap to steps
  // of 5: 97 / 5 = 19.4 gives 95, and 98 / 5 = 19.6 gives 100. "constructor" must not be found as
  // an inherited property.
  it.each([
    [{ max: 12 }, { perSisi: 12, max: 12 }],
    [
      { max: 12, perSisi: 2 },
      { perSisi: 3, max: 3 },
    ],
    [{ perPapan: 40 }, { papanBaris: 15 }],
    [{ ukuran: 97 }, { ukuran: 95 }],
    [{ ukuran: 98 }, { ukuran: 100 }],
    [{ ukuran: 200 }, { ukuran: 130 }],
    [{ size: 'besar' }, { ukuran: 120 }],
    [{ size: 'constructor' }, { ukuran: 100 }],
    [{ putar: '12' }, { putar: 12 }],
    [{ putar: 10 }, { putar: 8 }],
    [{ jarak: 0 }, { jarak: 0 }],
    [{ jarak: '' }, { jarak: null }],
    [{ jarak: 45 }, { jarak: 30 }],
    [
      { gaya: 'entah', warna: { aksen: '#abc', latar: '#a1b2c3 ' } },
      { gaya: 'chip', warna: { aksen: '', latar: '#A1B2C3' } },
    ],
    [{ tampil: { infoDonasi: true, donasi: false } }, { tampil: { infoDonasi: true, donasi: true, nama: false } }],
    [
      { teks: { koin: ' ' }, on: true },
      { teks: { koin: '{koin} koin' }, on: true, rotate: true },
    ],
  ])('%j', (masuk, hasil) => expect(bersihkanWidgetPanel(masuk)).toMatchObject(hasil));

  it('drops what older versions placed by hand, and leaves a clean one as it is', () => {
    const widget = bersihkanWidgetPanel({ kolom: 1, baris: 2, posisi: 3, lain: 4, items: [{ ev: 'like', act: 'a' }] });
    expect(widget).not.toHaveProperty('kolom');
    expect(widget).toMatchObject({ lain: 4, items: [{ key: 'lama:0', label: 'a', coin: 0 }] });
    // Cleaning must be repeatable: the key `lama:0` from the first pass is kept by the second.
    expect(bersihkanWidgetPanel(widget)).toEqual(widget);
  });
});

describe('its entries', () => {
  // An entry needs both a trigger and something to say; ending serious mode counts as the latter,
  // even without a label.
  it.each([
    [{ gift: 'Rose' }, null],
    [{ act: 'a' }, null],
    [{ act: 'a', rp: 0, ev: 'join' }, null],
    [
      { gift: 'Rose', batal: true },
      { batal: true, act: '' },
    ],
    [
      { label: 'a', rp: 5.4, key: '__proto__' },
      { act: 'a', label: 'a', rp: 5, key: 'lama:7' },
    ],
    [
      { act: 'a', kode: '\u0007 kopi  susu', actionId: 12 },
      { kode: 'kopi', actionId: '12' },
    ],
    [
      { act: 'a', giftId: '5', img: 'data:image/png;base64,x', aimg: `https://a/${'x'.repeat(500)}` },
      { img: '', aimg: '' },
    ],
  ])('%j', (masuk, hasil) => {
    // Position 7 shows up as `lama:7` where the entry's own key is refused.
    const item = bersihkanItemPanel(masuk, 7);
    if (hasil) expect(item).toMatchObject(hasil);
    else expect(item).toBeNull();
  });

  it('are at most 60, each key once', () => {
    // `i >> 1` gives every two neighbours one key, so 90 entries leave 45. With the prefixed
    // copies there are 90 keys, cut to 60.
    const items = Array.from({ length: 90 }, (_, i) => ({ key: `k${i >> 1}`, act: `${i}`, ev: 'like' }));
    expect(bersihkanDaftarPanel(items)).toHaveLength(45);
    expect(bersihkanDaftarPanel([...items, ...items.map((isi) => ({ ...isi, key: `x${isi.key}` }))])).toHaveLength(60);
  });

  it('are ordered and placed by safe keys only', () => {
    expect(bersihkanDaftarKunci([' a ', 'a', 'toString', 3, 'b'])).toEqual(['a', 'b']);
    // `JSON.parse` makes `__proto__` an ordinary own key, which an object literal would not. " a"
    // trims to a key already taken, and the first side stays.
    const sisi = JSON.parse('{"a":"ki"," a":"kn","b":"x","__proto__":"ki","c":"kn"}');
    expect(bersihkanSisiPanel(sisi)).toEqual({ a: 'ki', c: 'kn' });
  });
});
