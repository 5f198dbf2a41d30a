/*
 * Pins the game's rules to worked figures, from coins through steps and seconds to joining, podium
 * and duels. It goes through the index, so the re-exports are exercised too. The tests share no
 * state; a change to a curve, price or limit has to be carried into the expected values.
 */
import { expect, it } from 'vitest';
import {
  AKSI_M,
  bersihAksiM,
  durDorong,
  fmtJam,
  jenisAduM,
  kindTanggaDariMelayang,
  koinGiftSahM,
  koinSahM,
  komenGabungM,
  kuasaiKoinM,
  lajurDariKindM,
  podiumTigaM,
  putuskanGabungM,
  sinemaKahM,
  tanggaDariKoin,
  tanggaDariKoinAturan,
  tingkatDariKoinM,
  unggulKuasaiM,
  urutPendukungM,
  validasiKatalogTangga,
} from '.';

it('turns coins into steps', () => {
  const koin = [0, 'abc', 2.7, 5, 7, 9, 50, 99, 101, 1e6];
  // Straight between two points, then cut down: 5 coins give 10 + 4 × 130 / 9 = 67.8, so 67. Zero
  // and text count as one coin.
  expect(koin.map(tanggaDariKoin)).toEqual([10, 10, 24, 67, 96, 125, 928, 1978, 2020, 2e7]);
  expect([2.5, 0].map((tanggaKoin) => tanggaDariKoinAturan({ tanggaKoin }, 7))).toEqual([17.5, 96]);
});

// The rate limit can only lengthen a push: 1000 steps at 50 a second need 20 s, more than the
// curve's 15.77. Beyond 2000 steps time grows in proportion, and a negative push still takes time.
it.each([
  [0, 100, 0],
  [5, 100, 3.5355],
  [67, 100, 6.7784],
  [-320, 100, 10.2484],
  [1000, 0, 15.7723],
  [1978, 100, 19.9361],
  [2001, 2000, 20.01],
  [1000, 50, 20],
])('lets %d steps at no more than %d a second flow for %d s', (tangga, laju, detik) => {
  expect(durDorong(tangga, laju)).toBeCloseTo(detik, 4);
});

it('reads coins and finds their tier', () => {
  // A positive amount never rounds away to nothing: 0.4 becomes 1, while `true` is refused rather
  // than read as 1.
  expect([true, '', -3, 0.4, '12', 5e6, {}].map(koinSahM)).toEqual([0, 0, 0, 1, 12, 1e6, 0]);
  expect([0.004, 12.345].map(koinGiftSahM)).toEqual([0.01, 12.35]);
  expect([0, 4, 5, 98, 99, 998, 5000].map(tingkatDariKoinM)).toEqual([1, 1, 2, 5, 6, 9, 10]);
  expect([sinemaKahM(98), sinemaKahM(99), kuasaiKoinM(198), kuasaiKoinM(199)]).toEqual([false, true, false, true]);
});

it('gives a melayang action its classic kind and its lane', () => {
  expect(kindTanggaDariMelayang('nagaMerah')).toEqual({ kind: 'turun3', km: 'nagaMerah', koin: 99 });
  expect(kindTanggaDariMelayang('likeNaik', 50)).toEqual({ kind: 'likeNaik', km: 'likeNaik' });
  // An inherited property name must not pass for a kind.
  expect(kindTanggaDariMelayang('constructor')).toBeNull();
  const lajur = ['sepatuPegas', 'butoIjo', 'likeTurun', 'naik1'].map(lajurDariKindM);
  expect(lajur).toEqual(['naik2', 'turun.butoIjo', 'likeTurun', '']);
});

it('writes times', () => {
  const teks = [fmtJam(59.5), fmtJam(3725), fmtJam(0.2, 'atas'), fmtJam(0, 'atas'), fmtJam(-4)];
  expect(teks).toEqual(['1:00', '1:02:05', '0:01', '0:00', '0:00']);
});

it('ships a sound catalogue and notices an unfair one', () => {
  expect(validasiKatalogTangga()).toEqual([]);
  // Two altered fields are enough for six messages, since steps also feed duration, value per coin
  // and the balance between the teams.
  const butoIjo = { ...AKSI_M.butoIjo, tangga: 100, label: 'Balon Peri' };
  expect(validasiKatalogTangga({ ...AKSI_M, butoIjo })).toEqual([
    'butoIjo: tangga ≠ kurva',
    'butoIjo: lama ≠ kurva',
    'butoIjo: lebih rugi per koin',
    'butoIjo: MENGUASAI bukan 20 tangga/koin, koin × 0,2 dtk',
    'label ganda Balon Peri',
    'tingkat 10 tidak seimbang',
  ]);
});

it.each<[unknown, object | null]>([
  [
    { kind: 'turun2', koin: 499 },
    { km: 'guritaAwan', sisi: 'turun', tingkat: 9, koin: 499, unit: 9980 },
  ],
  [{ kind: 'naik4' }, { km: 'roketLangit', koin: 100 }],
  [
    { kind: 'likeNaik', koin: 50, n: 5e9 },
    { km: 'likeNaik', like: true, koin: 0, koinGift: 0, n: 1e6 },
  ],
  [
    { km: 'pinisiLangit', n: -3, av: 'http://a/b' },
    { koin: 999, koinGift: 999, n: 1, av: '' },
  ],
  [
    { km: 'balonPeri', kg: 0, tp: 'mundur' },
    { koinGift: 0, tim: 'maju', tp: 'mundur' },
  ],
  [
    { km: 'balonPeri', ev: 'gratis-maju-follow' },
    { gratis: true, koinGift: 0 },
  ],
  [{ kind: 'constructor' }, null],
  ['naik1', null],
])('takes in %j', (aksi, harap) => {
  // A null expectation is compared as it is; otherwise only the listed fields count.
  expect(bersihAksiM(aksi)).toEqual(harap && expect.objectContaining(harap));
});

// With now at 100 and a pause of 60, a choice made at 70 still binds and one made at 39 does not.
// The pause holds back comments only; a gift in the current round locks even a further gift.
it.each([
  [null, 'komentar', 'gabung'],
  [{ tim: 'maju' }, 'like', 'sama'],
  [{ tim: 'mundur' }, 'like', 'kunci'],
  [{ tim: 'mundur', t: 70 }, 'komentar', 'kunci'],
  [{ tim: 'mundur', t: 70 }, 'gift', 'pindah'],
  [{ tim: 'mundur', t: 39 }, 'komentar', 'pindah'],
  [{ tim: 'mundur', t: 70, otomatis: true }, 'komentar', 'pindah'],
  [{ tim: 'mundur', giftRonde: 3 }, 'gift', 'kunci'],
  [{ tim: 'mundur', giftRonde: 2 }, 'gift', 'pindah'],
])('answers %j, who wants team maju by %s, with %s', (anggota, cara, putusan) => {
  expect(putuskanGabungM(anggota, 'maju', cara, { now: 100, ronde: 3, pindahJeda: 60 })).toBe(putusan);
});

it("joins by the game's own words", () => {
  // The arrow keeps the index that `map` passes out of the `join` parameter.
  expect([' NAIK!! ', 'turun¡', 'naik dong', 'maju'].map((k) => komenGabungM(k))).toEqual(['maju', 'mundur', '', '']);
});

it('shows the more recent of equal supporters first, but puts the earlier on the podium', () => {
  const daftar = [
    { nama: 'Ani', koin: 12.6, t: 1 },
    { nama: 'Budi', koin: 12.6, t: 2, tim: 'mundur' },
    { nama: 'Cici', koin: 0 },
  ];
  // Nine supporters in total less the two shown leave 7.
  const { tampil, lebih } = urutPendukungM(daftar, 2, 9);
  expect([tampil.map((p) => `${p.nama} ${p.mahkota}`), lebih]).toEqual([['Budi true', 'Ani false'], 7]);
  // The "UJI · " entry stays off the podium despite its 99 coins, and a missing team counts as
  // maju.
  expect(podiumTigaM([...daftar, { nama: 'UJI · Dodi', koin: 99 }])).toEqual([
    { peringkat: 1, nama: 'Ani', koin: 13, tim: 'maju' },
    { peringkat: 2, nama: 'Budi', koin: 13, tim: 'mundur' },
  ]);
});

it('names a duel by the sides that dominate', () => {
  const adu = { lajuNaik: 5, lajuTurun: 3 };
  // One pushing side is no duel; with both pushing, the number of dominating sides sets the size.
  const semua = [{ lajuNaik: 5 }, adu, { ...adu, kuasaiTurun: true }, { ...adu, kuasaiNaik: true, kuasaiTurun: true }];
  expect(semua.map((satu) => jenisAduM(satu).jenis)).toEqual(['', 'biasa', 'kecil', 'raksasa']);
  expect([unggulKuasaiM(1, 2), unggulKuasaiM(Number.NaN, 0)]).toEqual(['turun', '']);
});
