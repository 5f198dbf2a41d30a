/*
 * Checks the gift guide from settings document to finished rows, along with the effect texts and
 * the cleaning of the comment challenge. Small documents built by `dokumen` go through
 * `daftarPanduanGift`, and `baris` picks one row by its id. The expected metres follow from coins,
 * at 10 m a coin, times the arena's scale, so a change to either rule shows up in many of these
 * texts.
 */
import { describe, expect, it } from 'vitest';
import { gantiGift } from '../aturan/papan-gift';
import { buatSetelanBawaan } from './bawaan';
import { bersihkanTantanganGo, daftarPanduanGift } from './panduan';
import { bersihkanSetelanTanjakan } from './setelan';
import { efekAksiTanjakan, efekKoinTanjakan, gambarAksiTanjakan } from './tampilan-aksi';

/**
 * The arena length of 1000 gives scale 1 unless `aturan` overrides it. No test passes both `papan`
 * and `join`, so an uncleaned document from here takes the cleaning path of `daftarPanduanGift`.
 */
const dokumen = (
  aturan: object,
  { aksi = {}, koin = 0, ...lain }: { aksi?: object; koin?: number; join?: object; papan?: object } = {},
) => ({
  format: 4,
  events: [{ id: 'satu', pemicu: { jenis: 'hadiah', gift: 'Rose', koin }, aksi }],
  aturan: { panjangArena: 1000, ...aturan },
  ...lain,
});
const baris = (masuk: unknown, id = 'satu') => daftarPanduanGift(masuk).find((item) => item.id === id);

describe('guide of the gift rules', () => {
  it('tells the built-in settings in six rows', () => {
    const setelan = buatSetelanBawaan();
    expect(daftarPanduanGift(setelan).map(({ gift, nama, ket }) => [gift, nama, ket])).toEqual([
      ['Rose', 'Mobil polisi', '+100 m'],
      ['TikTok', 'Taksi', '−100 m'],
      ['Doughnut', 'Roket', '+3.000 m'],
      ['Hand Heart', 'Jet kawan', '+10.000 m'],
      ['Bouquet Flower', 'Roket TNT', '−3.000 m'],
      ['Bouquet', 'Jet tempur', '−10.000 m'],
    ]);
    // The action names depend on the view, so the same rule gets another vehicle's name after this
    // change.
    setelan.aturan.tampilan = '2.5d';
    expect(daftarPanduanGift(setelan)[0].nama).toBe('Ojol');
  });

  it('shows the gift that took the place of another on the board', () => {
    const setelan = buatSetelanBawaan();
    setelan.papan = gantiGift(setelan.papan, 'maju', 0, { gift: 'Spinning Soccer' }).papan;
    const maju = daftarPanduanGift(setelan).filter(({ tim }) => tim === 'maju');
    expect(maju.map(({ gift }) => gift)).toEqual(['Spinning Soccer', 'Doughnut', 'Hand Heart']);
    // The id shows that this row was built from the board and not from a rule; cell index 0
    // becomes 1 in it. Its lower price puts it ahead of the dearer gifts of the team.
    expect(maju[0]).toMatchObject({ id: 'papan-maju-1', nama: 'Mobil polisi', ket: '+100 m' });
  });

  // Without coins the count multiplies the kind's own metres: 3 × −15 is −45 m. With 2 coins the
  // push is 2 × 10 m, and the count shows only in the name. Texts that aren't metres get the count
  // appended, whatever the coins.
  it.each([
    [{ kind: 'sapi', n: 3 }, 0, 'Sapi ×3', '−45 m'],
    [{ kind: 'sapi', n: 3 }, 2, 'Sapi ×3', '−20 m'],
    [{ kind: 'winTambah', n: 2 }, 500, 'WIN +1 ×2', 'WIN +1 ×2'],
    [{ kind: 'bensin' }, 0, 'Tambah bensin', '+30% bensin'],
  ])('%o for %d coins', (aksi, koin, nama, ket) => {
    expect(baris(dokumen({}, { aksi, koin }))).toMatchObject({ nama, ket });
  });

  it('lists the free ways of each team after the gifts', () => {
    const join = { likeTiap: 1000, rpKoin: 1500, share: { tingkat: 3 }, tampil: { donasiLayar: true } };
    // An arena of 3000 has scale 3, so a like pushes 1.5 × 3 = 4.5 m and a follow worth 1 coin 30
    // m. The share's 900 m stand for 30 coins. The slice drops the one gift row.
    const panduan = daftarPanduanGift(dokumen({ panjangArena: 3000 }, { join })).slice(1);
    expect(panduan.slice(0, 6).map(({ id, kind, nama, ket }) => [id, kind, nama, ket])).toEqual([
      ['tangga-maju', 'buldoserKawan', 'Gift lain', 'sesuai koin'],
      ['donasi-maju', 'trukKawan', 'Donasi "maju"', 'Rp1,5rb = 1 koin'],
      ['gratis-maju-kata', 'gokartKawan', 'Ketik "maju"', 'Gabung'],
      ['gratis-maju-like', 'likeMaju', 'Tiap 1.000 like', '+4,5 m'],
      ['gratis-maju-follow', 'gokartKawan', 'Follow', '+30 m'],
      ['gratis-maju-share', 'roket', 'Share', '+900 m'],
    ]);
    expect(panduan.at(-1)).toMatchObject({ tim: 'mundur', kind: 'tnt', ket: '−900 m', ikon: 'share' });
  });
});

it("the new version's guide follows the board", () => {
  const gift = { maju: Array(10).fill([]), mundur: Array(10).fill([]) };
  // `fill` puts the same empty array into all ten cells, so the cell is replaced by `with`;
  // pushing into it would add the gift to every tier. Index 5 becomes tier 6 in the row's id.
  gift.maju = gift.maju.with(5, [{ gift: 'Little Crown' }]);
  const setelan = bersihkanSetelanTanjakan(dokumen({ versi: 'poles', meterFollow: 50 }, { papan: { gift } }));
  const panduan = daftarPanduanGift(setelan);
  expect(panduan[0]).toMatchObject({ id: 'papan-maju-6', kind: 'roket', km: 'keretaKelinci', ket: '+990 m', koin: 99 });
  expect(panduan[1].id).toBe('tangga-maju');
  // The 50 m set for a follow are turned back into 50 / 10 = 5 coins, and that amount chooses the
  // vehicle.
  expect(baris(setelan, 'gratis-maju-follow')).toMatchObject({ kind: 'trukKawan', ket: '+50 m' });
  expect(baris(setelan, 'gratis-mundur-share')).toMatchObject({ kind: 'trukLawan', ket: '−50 m' });
});

it('effect texts follow coins, counts and the rules of likes', () => {
  // 45 coins × 10 m × scale 10 make 4,500 m. "constructor" stands for a name that every plain
  // object inherits: it must not pass for a kind. The like text tells the metres of a single like,
  // 1.5 × 2 = 3, and ignores the count.
  expect(efekKoinTanjakan('roket', 45, 10)).toBe('+4.500 m maju');
  expect(efekKoinTanjakan('tukang', 45, 2)).toBe('+300 m HP tembok');
  expect(efekKoinTanjakan('constructor', 45)).toBe('');
  expect(efekAksiTanjakan('jet', 3)).toBe('−3.000 m mundur');
  expect(efekAksiTanjakan('likeMundur', 3, { panjangArena: 2000 })).toBe('−3 m per like');
  expect(['likeMaju', 'jet', 'nitro'].map(gambarAksiTanjakan)).toEqual(['like.webp', 'jet.webp', 'sapi.webp']);
});

// Case, outer punctuation and repeated spaces don't matter. "Maju!", whose word also joins a team,
// gives way to "go", as does input without any letters. Numbers out of range move to the nearest
// allowed value, such as 12 to 10 and 3 to 5.
it.each([
  [{ kata: '  GO!! ' }, { kata: 'go' }],
  [{ kata: 'Ayo   Dorong' }, { kata: 'ayo dorong' }],
  [{ kata: 'Maju!' }, { kata: 'go' }],
  [{ kata: '?!' }, { kata: 'go' }],
  [{ kata: 'dorong terus sampai atas' }, { kata: 'dorong terus sampai' }],
  [
    { hadiah: 12, target: 3, detik: '45' },
    { hadiah: 10, target: 5, detik: 45, on: true, otomatis: false },
  ],
])('cleans the comment challenge %o', (masuk, keluar) => {
  expect(bersihkanTantanganGo(masuk)).toMatchObject(keluar);
});
