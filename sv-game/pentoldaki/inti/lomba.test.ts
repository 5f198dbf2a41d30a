/*
 * Runs the race core through simulated seconds and checks what it reports and what HP is left.
 * `siapkan` hands out a core with its live state `S`; `setel` puts the cart or the HP where a case
 * needs them, `kirim` sends gifts, `jalan` lets time pass, and `ambil` takes the events of the
 * named types, which a later `ambil` does not return again. Events therefore have to be read after
 * the seconds that produce them. The cases lead from obstacles and jumps through HP to whole
 * rounds and their start.
 */
import { describe, expect, it } from 'vitest';
import type { KindPentoldaki } from '../../shared/pentoldaki';
import { siapkan } from './bantu-uji';
import { buatIntiPentoldaki } from './inti';
import { buatLintasanPentoldaki } from './lintasan';
import { LANGKAH_PENTOLDAKI } from './tetapan';

describe('the course', () => {
  it.each([
    ['A', 'batu 24, lubang 34, polisi 47', 264],
    ['D', 'ember 28.5, batu 39.5, lubang 49.5', 269.5],
    ['E', 'batu 24, lubang 34, polisi 47', 264],
  ])('of pattern %s', (huruf, awal, terakhir) => {
    const { rintangan } = buatLintasanPentoldaki(huruf);
    expect(
      rintangan
        .slice(0, 3)
        .map(({ jenis, z }) => `${jenis} ${z}`)
        .join(', '),
    ).toBe(awal);
    // Obstacles are numbered from 0, so a last one with `i` 21 means 22 of them in each of these
    // patterns.
    expect(rintangan.at(-1)).toMatchObject({ i: 21, z: terakhir });
  });

  it.each([
    [false, [0, 1, 3, 4, 6, 8, 9, 11, 12, 14, 17, 19, 20]],
    [true, Array.from({ length: 22 }, (_, i) => i)],
  ])('is jumped automatically (smart: %s), and the cart waits at the gate', (pintar, lolos) => {
    const { S, jalan, ambil } = siapkan({}, { otomatisPaksa: true, pintar });
    jalan(330);
    // An obstacle gives one event, jumped or hit. A hit does not throw the cart back the 2 m that
    // would let it meet the same one again, so the total stays 22.
    const lintasan = ambil('lolos', 'kena');
    expect(lintasan).toHaveLength(22);
    expect(lintasan.filter(({ t }) => t === 'lolos').map(({ i }) => i)).toEqual(lolos);
    // The cart's own drive carries no coins, so reaching the gate at 300 m costs the gate nothing.
    expect(S).toMatchObject({ fase: 'main', pos: 300, hpGerbang: 1000, host: { keadaan: 'gerbang' } });
  });

  it('stops a cart that hits it, is met again only from 2 m below, and is swept by pushes', () => {
    const { inti, S, jalan, kirim, ambil } = siapkan({ lompatOtomatis: 0 });
    inti.setel({ pos: 23.5 });
    jalan(1.7);
    expect(S.pos).toBeCloseTo(23.4, 1);
    // The stone stands at 24 and can be met again only from below 24 - 2 = 22. At 22.5 it still
    // counts as passed, so driving over it brings no second `kena`.
    inti.setel({ pos: 22.5 });
    jalan(3);
    expect(ambil('kena')).toMatchObject([{ jenis: 'batu' }]);
    // From 21.5 the next step clears the stone's marks. The push then meets it anew and sweeps it,
    // and after it the hole at 34.
    inti.setel({ pos: 21.5 });
    kirim('rombongan');
    jalan(4);
    expect(ambil('kena', 'sapu')).toMatchObject([
      { t: 'sapu', i: 0 },
      { t: 'sapu', i: 1 },
    ]);
  });
});

describe('the seller', () => {
  it.each([
    [0.45, false, 1],
    [0.55, true, 2],
  ])('takes a second press %f s into a jump: %s', (detik, diterima, lompatan) => {
    const { inti, jalan, ambil } = siapkan();
    inti.lompat();
    jalan(detik);
    expect(inti.lompat()).toBe(diterima);
    // The jumps are counted two seconds later, so that one beginning some time after the press is
    // in the count too.
    jalan(2);
    expect(ambil('lompat')).toHaveLength(lompatan);
  });

  it('looks back, then jumps by himself until the host presses', () => {
    const { inti, jalan, ambil } = siapkan({ lompatOtomatis: 20 });
    jalan(25);
    inti.lompat();
    // The last event comes from the press: it takes the jumping out of the pilot's hands again.
    expect(ambil('menoleh', 'otomatis', 'lolos')).toMatchObject([
      { t: 'menoleh' },
      { on: true },
      { t: 'lolos' },
      { on: false },
    ]);
  });
});

describe('HP', () => {
  // HP are lost by the share of the metres that goes beyond the end. With three coins against one
  // at the gate, two thirds of the forward metres go beyond, and 3 * 2/3 = 2 HP are lost.
  it.each<[string, number, KindPentoldaki[], number, number]>([
    ['a coin at the gate', 300, ['pentol'], 1, 0],
    ['a free push', 300, ['pantulMaju', 'kentonganMaju'], 0, 0],
    ['pushes against each other', 300, ['pentol', 'pentol', 'pentol', 'meong'], 2, 0],
    ['coins at the pond', 0, ['kardus'], 0, 10],
  ])('lost to %s', (_, pos, kinds, gerbang, gerobak) => {
    const { inti, jalan, kirim } = siapkan();
    inti.setel({ pos });
    for (const kind of kinds) kirim(kind);
    jalan(6);
    expect(inti.status()).toMatchObject({ hp: 1000 - gerbang, hpGerobak: 1000 - gerobak });
  });

  it('counts coins when `mKoin` changes under a running push', () => {
    const { inti, jalan, kirim } = siapkan();
    inti.setel({ pos: 300 });
    kirim('pentol');
    jalan(1);
    inti.atur({ mKoin: 10 });
    kirim('pentol', 30);
    jalan(5);
    // 1 + 30 coins cost 31 HP: the new metres per coin change how far a push goes, not what it
    // costs the gate.
    expect(inti.akun().hp.gerbang).toBeCloseTo(31);
  });

  it('counts coins when `mKoin` changes while they are carried over', () => {
    const { inti, jalan, kirim } = siapkan({ mKoin: 10 });
    kirim('rebahan', 3);
    inti.rondeBaru();
    inti.atur({ mKoin: 0 });
    jalan(10);
    // Three `rebahan` are worth 90 coins. They keep that worth through the change of round, even
    // when a coin no longer buys any metres.
    expect(inti.akun().hp.gerobak).toBeCloseTo(90);
  });

  it('takes a new maximum at once only in an untouched round', () => {
    const { inti, S } = siapkan();
    inti.atur({ hp: 300 });
    // One HP missing at one end makes the round a touched one for both: the gate is still full,
    // yet it stays at 300 until the next round.
    inti.setel({ hpGerobak: 299 });
    inti.atur({ hp: 2000 });
    expect(S.hpGerbang).toBe(300);
    inti.rondeBaru();
    expect(S.hpGerbang).toBe(2000);
  });
});

it('ends a round with its countdown and result, and carries what is left into the next', () => {
  const { inti, S, jalan, kirim, ambil } = siapkan({ hp: 300, winTarget: 1, sinematik: 'mati' });
  inti.setel({ pos: 300 });
  // Thirteen `turbo` at 30 coins make 390 against a gate of 300 HP. The gate falls, and the 90
  // coins left over reach the next round as about 180 m.
  kirim('turbo', 4, '7');
  kirim('turbo', 4, '3');
  kirim('turbo', 5, 'UJI · Coba');
  // While the result is held no new round begins, which is why the 30 seconds below end with
  // `hasil` and without a `ronde`.
  inti.tahan(true);
  jalan(30);
  const kejadian = ambil('ambang', 'akhir', 'hitung', 'brak', 'hasil', 'ronde');
  expect(kejadian).toMatchObject([
    { p: 0.6 },
    { p: 0.3 },
    { p: 0.1 },
    { t: 'akhir' },
    { n: 3 },
    { n: 2 },
    { n: 1 },
    { t: 'brak', pemenang: 'maju' },
    { t: 'hasil' },
  ]);
  expect(S.hasil).toMatchObject({ win: 1, juara: true, koin: { maju: 390 }, mvpUtama: { nama: '7', koin: 120 } });
  // Both gave 120 coins, so the earlier giver leads. The names look like integers, which a plain
  // object lists in ascending order; insertion order alone would put 3 first. The test sender gave
  // 150 and counts in the round's coins, but gets no place.
  expect(S.hasil?.podium.maju.map(({ nama }) => nama)).toEqual(['7', '3']);

  // A gift sent during the result waits: it pushes after `mulai` and is booked to round 2.
  kirim('meong');
  inti.tahan(false);
  jalan(LANGKAH_PENTOLDAKI);
  const [ronde] = ambil('ronde');
  expect(ronde).toMatchObject({ ronde: 2, tema: 'kebunteh' });
  expect(Math.abs(ronde.bawa.maju - 180)).toBeLessThan(2.5);
  jalan(1.6);
  expect(ambil('mulai', 'jalan')).toMatchObject([{ t: 'mulai' }, { kind: 'meong', n: 1 }]);
  // The carried metres are not booked as coins a second time, so `maju` starts at 0.
  expect(S.koinRonde).toEqual({ maju: 0, mundur: 1 });
});

it('crowns nobody for a lost round, though WIN still stands at its target', () => {
  const { inti, S, jalan, kirim } = siapkan({ winTarget: 1, sinematik: 'mati' });
  // The loss takes WIN from 2 to 1, which still reaches the target of 1. The title needs a won
  // round as well.
  S.win = 2;
  inti.setel({ pos: 0, hpGerobak: 1 });
  kirim('meong', 5);
  jalan(12);
  expect(S.hasil).toMatchObject({ pemenang: 'mundur', win: 1, juara: false });
});

it('starts the first round only when the streamer’s rules have come', () => {
  const inti = buatIntiPentoldaki();
  // Rounding gives a whole number of steps even where the division leaves a fraction just below
  // it.
  const jalan = (detik: number) => {
    for (let i = Math.round(detik / LANGKAH_PENTOLDAKI); i > 0; i--) inti.langkah(LANGKAH_PENTOLDAKI);
  };
  inti.tahanMulai(true);
  jalan(10);
  // The round has not begun and both ends are untouched, so the new HP hold at once.
  inti.atur({ hp: 500 });
  expect(inti.status()).toMatchObject({ fase: 'ayo', hpMax: 500 });
  inti.tahanMulai(false);
  jalan(1);
  expect(inti.S.fase).toBe('main');
});
