/*
 * Builds one small set of gift rules and checks it from raw settings to guide rows. Most tests
 * pass untidy input through `dok`, which cleans it as the game would, and then ask the same
 * `aturan` object what a gift, a coin count or a team leads to. The expected values therefore
 * depend on the defaults set up here as much as on each test's own input.
 */
import { describe, expect, it } from 'vitest';
import { buatAturanEvent } from './event';

const KIND_TINGKAT = {
  maju: ['m1', 'm2', 'm3', 'm4', 'm5'],
  mundur: ['u1', 'u2', 'u3', 'u4', 'u5'],
};
/**
 * Of the mundur kinds only `u1` has an entry. A rule with `u2` is still valid, but the guide has
 * no label for it and leaves it out.
 */
const AKSI = {
  ...Object.fromEntries(KIND_TINGKAT.maju.map((k) => [k, { label: `Maju ${k}`, golongan: 'maju' as const, efek: k }])),
  u1: { label: 'Sapi', golongan: 'mundur' as const, efek: '-3 m' },
};
/**
 * `ekstra` is allowed for maju without being a step of the default ladder. `joinBawaan` replaces
 * whole members, so `follow` needs both of its fields.
 */
const aturan = buatAturanEvent({
  AKSI,
  KIND_TINGKAT,
  AKSI_TIM: { maju: [...KIND_TINGKAT.maju, 'ekstra'], mundur: KIND_TINGKAT.mundur },
  like: { maju: 'likeMaju', mundur: 'likeMundur' },
  joinBawaan: { kataMaju: 'naik', follow: { on: false, tingkat: 3 } },
});
const dok = (events: unknown, join?: unknown) => ({ events: aturan.cleanEvents(events), join: aturan.cleanJoin(join) });

describe('gift rules', () => {
  it('cleans a list: ids stay unique, other triggers go, the first 80 count', () => {
    const kotor = [
      { id: 'a', aksi: { kind: 'm2', n: '5' } },
      { id: 'a', pemicu: { jenis: 'like' } },
      { id: 'a', aksi: { kind: 'constructor', n: null }, donasi: { on: true, kode: 'Gas Pol!' } },
      'rusak',
      { id: 'a' },
    ];
    // Ids count positions in the raw list: the like rule is dropped, yet `'rusak'` at index 3
    // still becomes `e4`. The third `a` turns into `ax`, and the last needs two more letters
    // because `ax` is taken by then. `constructor` is no allowed kind, so it falls back to the
    // first mundur kind.
    const bersih = aturan.cleanEvents(kotor);
    expect(bersih.map(({ id, aksi }) => [id, aksi.kind, aksi.n])).toEqual([
      ['a', 'm2', 5],
      ['ax', 'u1', 1],
      ['e4', 'u1', 1],
      ['axx', 'u1', 1],
    ]);
    expect(bersih[1].donasi).toEqual({ on: true, kode: 'gaspol', harga: 10_000 });
    expect(bersih[0]).not.toHaveProperty('donasi');
    expect(aturan.cleanEvents(Array(100).fill({}))).toHaveLength(80);
  });

  it('triggers every rule that a gift matches by id, name or coins', () => {
    const { events } = dok([
      { id: 'rose', pemicu: { gift: 'Rose', giftId: 5655 } },
      { id: 'idSaja', pemicu: { giftId: 77 } },
      { id: 'mahal', pemicu: { dari: 100, sampai: 200 } },
      { id: 'semua' },
      { id: 'mati', on: false },
    ]);
    const kena = (gift: object) => aturan.eventsUntukGift(events, gift).map((e) => e.id);
    // An id of 0 counts as no id, so the name alone decides, trimmed and in lower case.
    expect(kena({ gift: ' ROSE ', giftId: 0, koin: 1 })).toEqual(['rose', 'semua']);
    expect(kena({ gift: 'Mawar', giftId: 5655, koin: 150 })).toEqual(['rose', 'mahal', 'semua']);
    expect(kena({ gift: '', giftId: 5, koin: 1 })).toEqual(['semua']);
    // Zero coins lie below the default `dari` of 1, so even the rule without a gift stays silent.
    expect(kena({ gift: '', giftId: 77, koin: 0 })).toEqual(['idSaja']);
  });

  it('finds the main gift and the active donation keywords of a team', () => {
    // The first rule has an id but no name, so `giftUtama` passes over it. The code `!` of the
    // second is cleaned to nothing, which leaves its donation inactive.
    const isi = dok([
      { aksi: { kind: 'm1' }, pemicu: { giftId: 9 }, donasi: { on: true, kode: 'x' } },
      { aksi: { kind: 'm1' }, pemicu: { gift: 'Rosa' }, donasi: { on: true, kode: '!' } },
    ]);
    expect(aturan.giftUtama(isi, 'maju')).toEqual({ gift: 'Rosa', giftId: 0 });
    expect(aturan.giftUtama(isi, 'mundur')).toEqual({ gift: '', giftId: 0 });
    expect(aturan.kodeDonasiAktif(isi)).toMatchObject([{ kode: 'x', harga: 10_000, tim: 'maju' }]);
  });
});

describe('join block', () => {
  it('completes any value, ladder and texts included', () => {
    const kotor = {
      kataMaju: ' ',
      kataMundur: ' Turun ',
      likeTiap: 0,
      tangga: [1, 5, 5, 30, 100],
      tanggaAksi: { maju: ['ekstra', 'u1', 'm3'] },
      follow: { on: true },
      tampil: { like: false, lain: true },
    };
    // The repeated 5 throws out the whole ladder, while the action list is mended step by step:
    // `u1` isn't maju's and gives way to `m2`, and the two missing steps become `m4` and `m5`.
    expect(aturan.cleanJoin(kotor)).toEqual({
      ...aturan.JOIN_BAWAAN,
      kataMundur: 'turun',
      tanggaAksi: { maju: ['ekstra', 'm2', 'm3', 'm4', 'm5'], mundur: KIND_TINGKAT.mundur },
      follow: { on: true, tingkat: 3 },
      tampil: { ...aturan.JOIN_BAWAAN.tampil, like: false },
    });
    expect(aturan.cleanJoin({ tangga: ['2', 4, 6, 8, 10.4] }).tangga).toEqual([2, 4, 6, 8, 10]);
    expect(aturan.cleanJoin(null).kataMaju).toBe('naik');
  });

  it('splits coins over the ladder', () => {
    // 37 = 30 + 5 + 2 × 1; the step of 10 is skipped because only 7 coins are left after the 30.
    expect(aturan.pecahTangga(37, aturan.cleanJoin({}), 'maju')).toEqual([
      { i: 3, kali: 1, kind: 'm4' },
      { i: 1, kali: 1, kind: 'm2' },
      { i: 0, kali: 2, kind: 'm1' },
    ]);
  });
});

it('lists the guide: the rules first, then what each team gets for free', () => {
  const isi = dok(
    [
      { id: 'r', aksi: { kind: 'm2', n: 3 }, pemicu: { gift: 'Rose', img: 'https://a/r.webp', koin: 1 } },
      { id: 'tanpaInfo', aksi: { kind: 'u2' } },
    ],
    { likeTiap: 1000, share: { on: false } },
  );
  // An empty picture from the callback gives way to the rule's own `img`.
  const baris = aturan.panduan(isi, (_id, nama) => (nama === 'Rose' ? '' : 'x'));
  expect(baris[0]).toEqual({
    id: 'r',
    tim: 'maju',
    kind: 'm2',
    nama: 'Maju m2 ×3',
    ket: 'm2',
    img: 'https://a/r.webp',
    gift: 'Rose',
    ikon: '',
    koin: 1,
  });
  expect(baris.slice(1, 4).map(({ id, nama, ket, koin }) => [id, nama, ket, koin])).toEqual([
    ['tangga-maju', 'Gift lain', 'sesuai koin', 1],
    ['gratis-maju-kata', 'Ketik "naik"', 'Gabung', 0],
    ['gratis-maju-like', 'Tiap 1.000 like', '', 0],
  ]);
  // One row for the rule, then three a team: ladder, join word and likes. Follow is off by this
  // game's defaults, share by the settings above, and the donation row is hidden unless
  // `donasiLayar` is on.
  expect(baris).toHaveLength(7);
  const donasi = aturan.panduan(dok([], { tampil: { donasiLayar: true } })).find((b) => b.id === 'donasi-mundur');
  expect(donasi).toMatchObject({ nama: 'Donasi "mundur"', ket: 'Rp100 = 1 koin', kind: 'u2' });
});
