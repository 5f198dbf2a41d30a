/*
 * Plays the race of two sides without a page, and checks its rules, what its director puts on the
 * screen, and the messages around them. `lomba` steps the rules and the director together at 60
 * steps a second of simulated time, so the results do not depend on the speed of the machine.
 * Tests give gifts, let time pass with `main`, and then read the rules' state `S` or the director
 * `A`. To get from one race to the next they call `habiskan` and then `paksaMulai`, and what is
 * given between the two belongs to the break.
 */
import { expect, it } from 'vitest';
import { harusLanjutUtuh, PENONTON_UJI } from '../../runtime/keadaan/bantu-uji';
import { DAFTAR_TIM, type Tim } from '../../shared/tim';
import { tipsIkut } from './halaman/cara';
import { buatPesanHasilDuaKubu } from './halaman/pesan-hasil';
import { buatPenerimaTim } from './halaman/tim';
import { buatIntiDuaKubu } from './inti';
import type { OpsiIntiDuaKubu } from './inti/keadaan';
import { buatSutradaraDuaKubu } from './sutradara';
import { pembukuan } from './uji/pembukuan';

function lomba() {
  const inti = buatIntiDuaKubu();
  const A = buatSutradaraDuaKubu(inti, { prioritasBalas: true, bekuLuarLomba: true });
  function main(detik: number) {
    for (let i = 0; i < Math.round(60 * detik); i++) {
      // The rules go first, so that the director sees the state of the same step.
      inti.langkah(1 / 60);
      A.langkah();
    }
  }
  // Leaves no time on the clock and takes the single step in which the race ends.
  function habiskan() {
    inti.keSisa(0);
    main(1 / 60);
  }
  main(4.2);
  const gift = (tim: Tim, koin: number, nama = 'Ani') => inti.terima({ jenis: 'gift', tim, koin, nama });
  return { inti, S: inti.S, A, main, gift, habiskan };
}

it("keeps a held side's metres back, and counts them at time-up", () => {
  const { S, main, gift, habiskan } = lomba();
  gift('maju', 30);
  gift('mundur', 20, 'Budi');
  main(1.5);
  // The 30 coins hold the other side for 2 seconds, so after 1.5 the push of `mundur` is still
  // kept back.
  expect([S.dorong.mundur, S.akun.geser.maju]).toEqual([0, expect.closeTo(7.5)]);
  habiskan();
  expect(S.hasil).toMatchObject({ menang: 'maju', gap: 50, win: { maju: 1, mundur: 0 } });
});

it('frees a side by a counter-hold, whose splash cuts in and gives the screen back', () => {
  const { inti, A, main, gift } = lomba();
  gift('maju', 999);
  main(2.3);
  gift('mundur', 30, 'Budi');
  // A gift of 999 holds for 8 seconds, so `mundur` would still be held after 2.3. The answer of 30
  // coins ends that at once and holds `maju` for 2.
  expect(inti.status()).toMatchObject({ tahanMaju: 2, tahanMundur: 0 });
  main(0.1);
  expect([A.splash?.nama, A.adu?.tim]).toEqual(['Budi', 'mundur']);
  main(3.2);
  // Ani's splash was cut short by Budi's, so it comes once more, marked `ulang`.
  expect(A.splash).toMatchObject({ nama: 'Ani', ulang: true, dur: 2.2 });
});

it('names everyone in a long fight of five givers', () => {
  const { A, main, gift } = lomba();
  // Who is still to be named, with the second of the gift since which they wait. Later gifts do
  // not reset it, so the wait counts from the first one.
  const belum = new Map<string | undefined, number>();
  let terlama = 0;
  for (let detik = 0; detik < 150; detik++) {
    const ke = detik % 5;
    const nama = `P${ke}`;
    gift(ke % 2 ? 'maju' : 'mundur', 199, nama);
    if (!belum.has(nama)) belum.set(nama, detik);
    main(1);
    // Without a splash this deletes undefined, which is nobody's name; that is why the key's type
    // allows it.
    belum.delete(A.splash?.nama);
    // Measured every second and not just on naming, so that somebody who is never named counts as
    // well.
    for (const sejak of belum.values()) terlama = Math.max(terlama, detik - sejak);
  }
  expect(terlama).toBeLessThan(45);
});

it('names ten friends of one instant within a minute, though a fan goes on giving far more', () => {
  const { A, main, gift } = lomba();
  const belum = new Set<string | undefined>(Array.from({ length: 10 }, (_, i) => `P${i}`));
  for (const nama of belum) gift('maju', 99, nama);
  for (let detik = 0; detik < 60; detik++) {
    // The fan gives 2999 every four seconds for the other side, so there is a greater gift to show
    // again and again while the ten wait.
    if (detik % 4 === 0) gift('mundur', 2999, 'Sultan');
    main(1);
    belum.delete(A.splash?.nama);
  }
  expect([...belum]).toEqual([]);
});

it('names the greatest gift next, though friends of one instant have waited long', () => {
  const { A, main, gift } = lomba();
  for (let i = 0; i < 10; i++) gift('maju', 99, `P${i}`);
  // Sixteen seconds are too short to name all ten, so some still wait when the great gift comes.
  main(16);
  gift('mundur', 44_999, 'Sultan');
  main(2);
  expect(A.splash?.nama).toBe('Sultan');
});

it('shows a splash that its race left no time for in the next one, shortly and marked, and no other', () => {
  const { inti, A, main, gift, habiskan } = lomba();
  gift('maju', 999, 'Terlihat');
  main(2.5);
  gift('maju', 499, 'Menunggu');
  gift('maju', 1, 'Kecil');
  main(2.3);
  habiskan();
  // The same viewer gives the same amount again, now in the break. The two must not merge: both
  // splashes below have `n: 1`, and only the one from the race before is marked `lalu`.
  gift('maju', 499, 'Menunggu');
  main(0.5);
  inti.paksaMulai();
  expect(A.kartu.maju).toEqual([]);
  main(0.1);
  expect(A.splash).toMatchObject({ nama: 'Menunggu', n: 1, lalu: true, dur: 2.2 });
  main(2.2);
  expect(A.splash).toMatchObject({ nama: 'Menunggu', n: 1, dur: 3.2 });
  // The empty queue shows that the single coin of Kecil was not carried over, nor the splash that
  // had been seen.
  expect([A.splash?.lalu, A.antre]).toEqual([undefined, []]);
});

it("names who gives most in a race's last seconds before its end, and first in the next one", () => {
  const { inti, A, main, gift, habiskan } = lomba();
  inti.keSisa(4);
  gift('maju', 999);
  main(0.3);
  gift('maju', 44_999, 'Sultan');
  main(0.1);
  // With under four seconds left he is on the screen a tenth of a second after his gift, though
  // Ani's splash had only just begun.
  expect(A.splash?.nama).toBe('Sultan');
  habiskan();
  gift('maju', 199, 'Budi');
  gift('mundur', 499, 'Cici');
  inti.paksaMulai();
  main(0.1);
  // His splash had a mere tenth of a second before the race ended, so it goes ahead of the gifts
  // from the break.
  expect(A.splash).toMatchObject({ nama: 'Sultan', lalu: true });
});

it('shows what a counter-hold has cut in its own race only', () => {
  const { inti, A, main, gift, habiskan } = lomba();
  gift('maju', 999);
  main(2.3);
  gift('mundur', 30, 'Budi');
  main(0.1);
  habiskan();
  inti.paksaMulai();
  main(0.1);
  // Ani's splash would have come again after Budi's within the same race, but the new race no
  // longer queues it.
  expect([A.splash?.nama, A.antre]).toEqual(['Budi', []]);
});

it("merges a viewer's cards and folds another's", () => {
  const { A, gift } = lomba();
  for (const nama of ['Ani', 'Ani', 'Budi']) gift('maju', 5, nama);
  // No step has run since the gifts, so the cards are merged on receipt: Ani's two become one with
  // `n: 2`, and Budi is only counted in `lain`.
  expect(A.kartu.maju).toMatchObject([{ nama: 'Ani', n: 2, meter: 32, lain: 1 }]);
});

it("brings the break's coins, push and hold into the next round, from a full side and after a change of sides", () => {
  const { inti, A, gift, habiskan } = lomba();
  // 360 different givers fill the side, which is the most supporters that it keeps.
  for (let i = 0; i < 360; i++) gift('maju', 1, `p${i}`);
  habiskan();
  gift('maju', 999);
  inti.terima({ jenis: 'gabung', tim: 'mundur', nama: 'Ani' });
  inti.paksaMulai();
  // Ani has changed to `mundur`, but her coins stay with the side that she gave them to.
  expect(inti.podium3()).toEqual([{ nama: 'Ani', tim: 'maju', koin: 999, foto: '' }]);
  expect(inti.status()).toMatchObject({ tahanMundur: 8, dorongMaju: 4496, pendukungMaju: 360, pendukungMundur: 1 });
  expect(A.aksi.maju).toMatchObject({ tingkat: 10, dur: 6 });
});

it("lists the break's gifts, the dearest first, until the start", () => {
  const { inti, A, gift, habiskan } = lomba();
  gift('maju', 499, 'Dalam lomba');
  habiskan();
  gift('mundur', 44_999, 'Sultan');
  gift('mundur', 999, 'Budi');
  for (const nama of ['Ani', 'Ani', 'Cici', 'Dewi', 'Dewi']) gift('maju', 1, nama);
  inti.terima({ jenis: 'gift', tim: 'maju', nama: 'Eko', tingkat: 2, gratis: 'follow' });
  // Six people gave in the break: three get a row, and Ani, Cici and Eko are counted in `lain`.
  // Ani and Dewi both gave two coins, and the later one has the row.
  expect(A.tunda).toMatchObject({ baris: [{ nama: 'Sultan' }, { nama: 'Budi' }, { nama: 'Dewi', n: 2 }], lain: 3 });
  inti.paksaMulai();
  expect(A.tunda).toEqual({ baris: [], lain: 0 });
});

it('balances its books and keeps its bounds through a flood with restores', () => {
  const { inti, S, main, gift } = lomba();
  for (let i = 0; i < 5000; i++) {
    // The 1999 names are far more than a side keeps, and `__proto__` would upset a plain object
    // that is keyed by name.
    gift(i % 3 ? 'maju' : 'mundur', S.T.koin[i % 10], i % 50 ? `p${i % 1999}` : '__proto__');
    main(0.05);
    if (i % 250) continue;
    const potret = inti.potret();
    // Goes through JSON as a stored snapshot would, so a value that JSON cannot hold would show up
    // in the comparison below. This happens 20 times in the 5000 gifts.
    expect(inti.pulih(JSON.parse(JSON.stringify(potret)))).toBe(true);
    expect(inti.potret()).toEqual(potret);
    expect(S.arus.maju.length <= 48 && S.ukuran.maju <= 360).toBe(true);
  }
  const { selisih, buku, gift: banyak } = pembukuan(inti);
  expect([banyak, S.ronde]).toEqual([5000, 2]);
  // The sums are of fractions, so they are compared with a tiny tolerance instead of zero.
  for (const meter of [selisih.maju, selisih.mundur, buku]) expect(Math.abs(meter)).toBeLessThan(1e-6);
  expect(inti.pulih({ ...inti.potret(), fase: 'lain' })).toBe(false);
});

it('goes on after a reload as if nothing had happened', () => {
  const buat = (opsi?: OpsiIntiDuaKubu) => {
    const inti = buatIntiDuaKubu(opsi);
    return { ...inti, dariPotret: inti.pulih };
  };
  harusLanjutUtuh({
    ...{ saat: 800, tiap: 23 },
    // The rules, names and tiers are set here only. An instance that `buat` makes without options
    // has to get them from the snapshot.
    mulai: () =>
      buat({
        aturan: { durasi: 60, mKoin: 2 },
        nama: { maju: 'Kuali', mundur: 'Belanga' },
        tangga: [2, 5, 9, 20, 40, 70, 100, 200, 500, 900],
      }),
    buat,
    main(inti, pilih) {
      const { by: nama, av: foto } = pilih(PENONTON_UJI);
      const siapa = { tim: pilih(DAFTAR_TIM), nama, foto };
      const gift = { jenis: 'gift', koin: pilih([1, 5, 30, 499, 999]), n: pilih([1, 3]) };
      const gratis = { jenis: 'gift', tingkat: 2, gratis: 'follow' };
      // Nobody plays in every fourth round: a draw.
      if (inti.S.ronde % 4 > 0)
        inti.terima({ ...siapa, ...pilih([gift, gift, gratis, { jenis: 'gabung' }, { jenis: 'like', n: 7 }]) });
      // From no step to a whole second, so that some gifts fall in the same instant and others far
      // apart.
      for (let i = pilih([0, 2, 21, 60]); i > 0; i--) inti.langkah(1 / 60);
    },
  });
});

it('lets the last joiner change sides, and takes no repeat for a join', () => {
  const { S, inti } = lomba();
  const { terima } = buatPenerimaTim({ ...inti, setCara() {} }, () => true);
  terima({ t: 'tn_tim', baru: { id: 'lama', nama: 'Lama', tim: 'maju' } });
  terima({ t: 'tn_tim', wseq: 1, baru: { id: 'a', nama: 'Ani', tim: 'maju' } });
  terima({ t: 'tn_tim', wseq: 2, baru: { id: 'a', nama: 'Ani', tim: 'mundur' } });
  // The first message has no `wseq` and so counts as a repeat: Lama is in neither side. Ani counts
  // once, on the side that she chose last.
  expect(S.anggota).toEqual({ maju: 0, mundur: 1 });
});

it('takes in who joined before the page could hear of it, without a word', () => {
  const { S, A, inti } = lomba();
  const { terima } = buatPenerimaTim({ ...inti, setCara() {} }, () => true);
  // A side as the service reports it: the number of members and the latest of them, the newest
  // first.
  const tim = (...nama: string[]) => ({
    n: nama.length,
    akhir: nama.map((satu) => ({ id: satu, nama: satu, av: '' })),
  });
  terima({ t: 'tn_tim', maju: tim('Budi', 'Ani'), mundur: tim('Cici') });
  terima({ t: 'tn_tim', wseq: 1, baru: { id: 'Dewi', nama: 'Dewi', tim: 'maju' }, maju: tim('Dewi', 'Budi', 'Ani') });
  // The lists come newest first but are taken in from their end, which gives the order of joining.
  // Budi and Ani are in both messages and still count once.
  expect(inti.urutPendukung('maju').map(({ nama }) => nama)).toEqual(['Ani', 'Budi', 'Dewi']);
  expect([S.anggota, A.gabung.map(({ nama }) => nama)]).toEqual([{ maju: 3, mundur: 1 }, ['Dewi']]);
});

it.each([
  [{ komentar: true }, ['Ketik GAS atau REM untuk ikut, gratis']],
  [{ komentar: false }, []],
])('tells while it loads how a comment joins: %j', (cara, tips) => {
  const bawaan = { kataMaju: 'gas', kataMundur: 'rem', giftMaju: '', giftMundur: '' };
  expect(tipsIkut({ ...bawaan, ...cara }, 'ikut')).toEqual(tips);
});

it('cleans a result for the service', () => {
  // The entry with an unknown side is dropped, the coins 2.6 are rounded to 3, and the `http`
  // picture is left out. A negative push becomes 0, while the gap may stay below zero.
  const podium = [{ tim: 'x' }, { tim: 'maju', nama: 'Ani', koin: 2.6, foto: 'http://a' }];
  expect(buatPesanHasilDuaKubu({ gap: -12.345, dorong: { maju: -5 }, podium })).toMatchObject({
    gap: -12.3,
    dorong: { maju: 0, mundur: 0 },
    podium: [{ nama: 'Ani', koin: 3, foto: '' }],
  });
});

it.each([
  ['maju', 6],
  ['mundur', 6],
  ['mundur', 1],
] as const)(
  'names who gives far more at once, behind answers of %s, the first %i of them before him',
  (tim, sebelum) => {
    const { A, main, gift } = lomba();
    const tampil = new Set<string | undefined>();
    const beri = (banyak: number, awalan: string) => {
      for (let i = 0; i < banyak; i++) {
        // For `mundur` the sides take turns, so that each gift answers the one before; for `maju`
        // all come from one side.
        gift(tim === 'mundur' && i % 2 ? 'mundur' : 'maju', 999, `${awalan}${i}`);
        main(0.4);
      }
    };
    beri(sebelum, 'A');
    gift('maju', 44_999, 'Sultan');
    beri(6, 'B');
    // Looks once a second, and only after the last of the later gifts, so he has to be on the
    // screen at one of these four moments.
    for (let detik = 0; detik < 4; detik++) {
      main(1);
      tampil.add(A.splash?.nama);
    }
    expect(tampil).toContain('Sultan');
  },
);
