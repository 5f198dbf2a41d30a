/*
 * Tests the gift picker from its list to its tiles: sorting and removing duplicates, searching by
 * name or by price, and the text that tells how a gift is already used. The tile tests share one
 * set of actions, which is first turned into a lookup by trigger and then passed to the tile
 * together with the coin tiers.
 */
import { describe, expect, it } from 'vitest';
import { tanggaKoinBawaan } from '../inti/dokumen/tangga-koin';
import type { AksiKustom } from '../inti/model-aksi';
import type { Gift } from '../inti/toko/keadaan';
import { aksiGiftTerpasang, giftUnikUrutHarga, labelHasilCariGift, petakanAksiPemicu, saringGift } from './cari-gift';
import { pemakaianGift } from './ubin-gift';

const gift = (name: string, coin: number): Gift => ({ id: name.toLowerCase(), name, coin });
const DAFTAR = [gift('Rose', 1), gift('Rosa', 10), gift('Crane', 99), gift('Hands', 101), gift('Galaxy', 1000)];
const MURAH = gift('GG', 1);

it('lists gifts of different names, the cheapest first', () => {
  // "rose " repeats "Rose" once case and spaces are ignored, and the nameless gift is dropped.
  // Rose and GG cost the same and keep their order.
  const urut = giftUnikUrutHarga([gift('Galaxy', 1000), gift('Rose', 1), gift('rose ', 2), gift('', 3), gift('GG', 1)]);
  expect(urut.map(({ name }) => name)).toEqual(['Rose', 'GG', 'Galaxy']);
  expect(giftUnikUrutHarga(null)).toEqual([]);
});

// A number with "koin" searches by price, with or without the thousands dot or the space; "koin"
// alone is an ordinary name search. No gift costs 100, so the neighbours at 99 and 101 are
// offered.
it.each([
  ['', 'Rose Rosa Crane Hands Galaxy', 'Semua gift · 5'],
  [' ROS ', 'Rose Rosa', 'Hasil cari "ROS" · 2 gift'],
  ['koin', '', 'Hasil cari "koin" · 0 gift'],
  ['1.000 koin', 'Galaxy', 'Gift 1.000 koin · 1'],
  ['1000koin', 'Galaxy', 'Gift 1.000 koin · 1'],
  ['100 koin', 'Crane Hands', 'Tidak ada gift 100 koin · terdekat 99 & 101 koin'],
])('finds for "%s": %s', (cari, nama, label) => {
  const temuan = saringGift(DAFTAR, cari);
  expect(temuan.hasil.map(({ name }) => name).join(' ')).toBe(nama);
  expect(labelHasilCariGift(temuan, cari)).toBe(label);
});

describe('a gift tile', () => {
  // The triggers name their gift by `gift` or by `giftName` and in mixed case, and "Besar" has no
  // trigger but hangs on tier t4.
  const aksi: AksiKustom[] = [
    { id: 'a', name: 'Hujan', scope: 'tangga', triggers: [{ type: 'gift', gift: 'rose' }] },
    {
      id: 'b',
      name: 'Petir',
      scope: 'tangga',
      triggers: [{ type: 'gift', giftName: 'ROSE' }, { type: 'gift', giftName: 'Rosa' }, { type: 'follow' }],
    },
    { id: 'c', name: 'Umum', triggers: [{ type: 'gift', giftName: 'Crane' }] },
    { id: 'd', name: 'Besar', scope: 'tangga', tangga: 't4' },
  ];
  const peta = petakanAksiPemicu(aksi, 'tangga');
  // Draws the use of one gift by name. Tiers that start at 1 coin are left out, so that a gift of
  // 1 coin can stay without any use.
  const lihat = (nama: string, { aksiIni = '', tolakLain = false } = {}) =>
    pemakaianGift([...DAFTAR, MURAH].find(({ name }) => name === nama)!, {
      aksi: peta.gift.get(nama.toLowerCase()) ?? [],
      aksiIni,
      tolakLain,
      tangga: tanggaKoinBawaan.filter(({ min }) => min > 1),
      aksiTingkat: (id) => aksi.filter(({ tangga }) => tangga === id),
    });

  it('names the actions of its own scope', () => {
    expect(peta.ev.get('follow')).toEqual([aksi[1]]);
    // An empty scope finds the action that has no scope.
    expect(petakanAksiPemicu(aksi, '').gift.get('crane')).toEqual([aksi[2]]);
    expect(lihat('Rose')).toMatchObject({ baris: '→ 2 aksi', title: 'Rose: Hujan, Petir', tolak: false });
    expect(lihat('Rosa')).toMatchObject({ baris: '→ Petir', dipakai: true });
  });

  it("counts the game's own gift rules as uses", () => {
    // The rule without a gift leaves no entry, and the key of the other is in lower case.
    const milikGame = aksiGiftTerpasang(
      [
        ['Gift Baru', 'Tim NAIK tingkat 2'],
        [undefined, 'Like'],
      ],
      'tangga',
    );
    expect([...petakanAksiPemicu(milikGame, 'tangga').gift]).toMatchObject([
      ['gift baru', [{ name: 'Tim NAIK tingkat 2' }]],
    ]);
  });

  it('refuses a gift of another action, not one of the edited action', () => {
    // Rosa belongs only to Petir, so while "a" is edited it is refused.
    expect(lihat('Rosa', { aksiIni: 'a', tolakLain: true })).toMatchObject({
      tolak: true,
      title: 'Rosa dipakai Petir. Satu gift hanya untuk satu aksi.',
    });
    // Rose is shared by both actions, and being part of the edited one is enough to keep it
    // selectable.
    expect(lihat('Rose', { aksiIni: 'a', tolakLain: true })).toMatchObject({ tolak: false, baris: 'di aksi ini' });
  });

  it('names the coin tier that takes a free gift', () => {
    expect(lihat('Crane')).toMatchObject({
      baris: '→ tangga Spesial',
      title:
        'Crane: belum punya aksi sendiri, sekarang masuk tangga Spesial (99–499 koin) → Besar. Dipasang ke aksi ini = tidak lagi lewat tangga.',
    });
    // The tier for 1000 coins has no action, which the row says with "kosong".
    expect(lihat('Galaxy').baris).toBe('→ tangga Legenda · kosong');
    expect(lihat('GG')).toMatchObject({ baris: 'belum dipakai', warna: '' });
  });
});
