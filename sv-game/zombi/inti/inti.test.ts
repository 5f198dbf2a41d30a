/*
 * Checks the money side of the rounds: that coins, metres, HP and tallies stay in step through
 * splits, pauses, round changes, new rules and reloads. Most tests send gifts with kirim, run the
 * clock, and compare S and the recorded events with sums worked out by hand. Where a snapshot is
 * restored it mostly goes through JSON first, as a stored one would. Several tests place the
 * zombie or set a phase directly, to get at one rule without playing up to it.
 */
import { expect, test } from 'vitest';
import { buatBusGift } from '../../runtime/bus-gift';
import { harusLanjutUtuh, PENONTON_UJI } from '../../runtime/keadaan/bantu-uji';
import { AKSI_ZOMBI } from '../../shared/zombi';
import { buatIntiZombi, teratasZombi } from '.';
import { siapkan } from './bantu-uji';

/**
 * Maps and undefined values don't survive this, so a snapshot that relies on them fails here.
 */
const lewatJson = (data: unknown) => JSON.parse(JSON.stringify(data));

test('beyond an end a gift costs exactly its coins, a free push nothing', () => {
  const { S, kirim, sampai, kejadian } = siapkan();
  kirim('sapu');
  sampai(() => S.dorong.length === 0);
  // At position 0 every pushed metre goes beyond the end, so all 30 coins of the sapu come off
  // 1000.
  expect(S.tenaga).toBe(970);
  // Puts the zombie at the door, where pushes forward cost the door their coins.
  S.pos = 900;
  kirim('kerupukLapar', 30);
  sampai(() => S.dorong.length === 0);
  expect([S.hpPintu, S.koinRonde]).toEqual([1000, { lapar: 0, kebun: 30 }]);
  kirim('skuter', 25);
  sampai(() => S.dorong.length === 0);
  expect(S.hpPintu).toBe(250);
  // 25 times 30 coins leave 250 of 1000, a quarter: the marks 0.6 and 0.3 are passed, 0.1 is not.
  expect(kejadian('ambang')).toMatchObject([{ sisi: 'pintu', p: 0.6 }, { p: 0.3 }]);
});

test('coins below the lowest price push and cost just what they are', () => {
  const { S, kirim, sampai } = siapkan({ aturan: { koinTingkat: [10, 20, 30, 40, 50, 99, 199, 299, 499, 999] } });
  S.pos = 900;
  // 13 coins are no sum of these prices, yet both gifts must be ranked, pushed and charged in
  // full: 26 coins, at 3.5 metres each.
  kirim('esteh', 2, 'Ani', 13);
  expect([S.mvp.lapar.get('Ani'), S.mvpM.lapar.get('Ani')]).toEqual([26, expect.closeTo(26 * 3.5)]);
  sampai(() => S.dorong.length === 0);
  expect(S.hpPintu).toBe(974);
});

test('a flood of small gifts still hurries after the end of a round, and of the next', () => {
  const { S, kirim, jalan } = siapkan({ aturan: { hp: 500 } });
  kirim('nenek', 8);
  kirim('esteh', 800);
  jalan(62);
  expect(S.ronde).toBeGreaterThan(1);
  // What a round leaves over may be running or still held back, so both lists are searched.
  expect([...S.dorong, ...S.tundaDorong].filter(({ kind }) => kind === 'esteh')).toEqual([]);
});

test('a flood of one kind has moved the zombie within half a minute of its last gift, also when the rules change', () => {
  const { inti, S, kirim, jalan } = siapkan({ aturan: { hp: 2000 } });
  for (let detik = 0; detik < 60; detik++) {
    kirim('esteh', 12);
    jalan(1);
  }
  const { mJalan } = S;
  jalan(15);
  // Only the highest price changes, but that rebuilds every running push. The rebuilt one must
  // keep its buru, or the rest of the flood would slow down.
  inti.atur({ koinTingkat: S.aturan.koinTingkat.with(9, 2000) });
  jalan(10);
  // 60 times 12 gifts of 3 metres make 2160, all of them moved 25 s after the last gift.
  expect([mJalan > 1300, S.mJalan, S.dorong]).toEqual([true, expect.closeTo(60 * 12 * 3), []]);
});

test('a gift is split into the tiers that its coins buy', () => {
  const { S, kirim, kejadian } = siapkan();
  kirim('esteh', 2, 'Ani', 17);
  kirim('tidakAda', 3);
  expect(kejadian('gift')).toMatchObject([
    { kind: 'tahu', n: 2 },
    { kind: 'sandal', n: 2 },
    { kind: 'esteh', n: 4, per: { Ani: { n: 4 } } },
  ]);
  // Ranked by coins, 2 times 17; the three gifts of an unknown kind still count as handled.
  expect([S.mvp.lapar.get('Ani'), S.terapan]).toEqual([34, 5]);
});

test('big gifts pause the race one after the other, and nothing that waits is lost', () => {
  const { S, kirim, jalan, kejadian } = siapkan({ aturan: { hp: 2000 } });
  // The second layangan joins the first one's pause, jengkol and odong wait for pauses of their
  // own, and the orangan is only queued.
  for (const kind of ['layangan', 'layangan', 'jengkol', 'odong', 'orangan']) kirim(kind);
  for (const [i, nama] of [...'abcdefghij'].entries()) kirim('cabai', i === 2 ? 5 : 1, nama);
  expect(kejadian('gift').slice(0, 6)).toMatchObject([
    { jeda: 5, ditunda: false },
    { gabung: true, ditunda: false },
    { tunggu: true, ditunda: true },
    { tunggu: true },
    { ditunda: true },
    { ditunda: true },
  ]);
  jalan(4.9);
  // The race and its clock stand still during the pause, while the step loop goes on.
  expect([S.pos, S.waktu, S.jedaNama]).toEqual([0, 0, 'Ani']);
  jalan(0.1);
  expect(S.dorong).toMatchObject([{ kind: 'layangan', m: 792 }, { kind: 'orangan' }, { kind: 'cabai', m: 42 }]);
  // Fourteen cabai from ten senders: the three highest keep their names, and the seven others,
  // with one each, are summed under the blank name.
  const per = new Map(Object.entries({ c: 5, a: 1, b: 1, '': 7 }));
  expect(kejadian('jalan')).toMatchObject([{ kind: 'orangan' }, { kind: 'cabai', n: 14, nama: 'c', per }]);
  // Jengkol and odong still wait, so this one starts no pause and pushes at once.
  kirim('orangan');
  expect(kejadian('gift').at(-1)).toMatchObject({ tanpaJeda: true, ditunda: false });
  jalan(6.9);
  expect(kejadian('jeda')).toEqual([]);
  // The race gets time to run between pauses. Then odong comes before jengkol, though it was sent
  // later.
  jalan(12.3);
  expect(kejadian('jeda')).toMatchObject([
    { kind: 'odong', lama: 6 },
    { kind: 'jengkol', lama: 5 },
  ]);
});

test('who outdoes the sender of a pause takes it over, also after a reload, and the others are told at its end', () => {
  const { inti, S, kirim, jalan, kejadian } = siapkan({ aturan: { hp: 2000 } });
  kirim('nenek', 1, 'Ani');
  jalan(4);
  kirim('nenek', 1, 'Budi');
  kirim('nenek', 45, 'Sultan');
  kirim('nenek', 1, 'Sultan');
  // Budi's gift is queued. Sultan's 45 take the pause over without lengthening it: 10 s less the 4
  // that have passed.
  expect(kejadian('gift').slice(1)).toMatchObject([
    { ditunda: true },
    { ditunda: false, jeda: expect.closeTo(6) },
    { gabung: true },
  ]);
  const ulang = siapkan();
  ulang.inti.dariPotret(lewatJson(inti.potret()));
  // The entry with tampil is Budi's, the only sender who has not yet had a pause in his name; he
  // alone is told at the end.
  expect(ulang.S).toMatchObject({ jedaNama: 'Sultan', antreJeda: [{ n: 46 }, { n: 1 }, { tampil: true }] });
  jalan(6);
  expect(kejadian('jalan')).toMatchObject([{ nama: 'Budi', n: 1 }]);
  // All 48 nenek push, whoever held the pause: 1 + 1 + 45 + 1.
  expect(S.dorong).toMatchObject([{ m: expect.closeTo(48 * 999 * 4.3) }]);
});

test('fans who have stopped the race for long get no more pauses, but for a gift that outdoes theirs', () => {
  const { S, kirim, jalan, kejadian } = siapkan({ aturan: { hp: 2000 } });
  for (const kind of ['nenek', 'bangkai', 'nenek']) {
    kirim(kind);
    kirim(kind);
    jalan(12);
  }
  // After three such turns even two bangkai at once only push.
  kirim('bangkai', 2);
  expect(kejadian('gift').at(-1)).toMatchObject({ tanpaJeda: true });
  jalan(1);
  kirim('nenek', 45, 'Sultan');
  expect([S.jeda, S.jedaNama]).toEqual([10, 'Sultan']);
});

test('the next round gets what was left of the pushes, and the gifts from in between', () => {
  const { inti, S, kirim, sampai, jalan, kejadian } = siapkan({ aturan: { hp: 500, winTarget: 1 } });
  S.pos = 900;
  kirim('skuter', 20);
  sampai(() => S.fase === 'hasil');
  // The tally keeps all 600 coins, at 3.8 metres each, though 500 were enough to break the door.
  expect(S.hasil).toMatchObject({ pemenang: 'lapar', win: 1, juara: true, mvp: { lapar: [{ koin: 600, m: 2280 }] } });
  for (let i = 0; i < 1000; i++) kirim('cabai', 1, `P${i % 300}`);
  // From 200 entries on, a gift joins the last one like it, so the list stops growing while the
  // count goes on.
  expect([inti.tertunda(), S.tunda.length]).toEqual([1000, 200]);
  sampai(() => S.fase === 'main');
  // The coins left over from round one were tallied there and are not counted again; all 300 names
  // survive the joining.
  expect([S.pola, S.koinRonde, S.mvp.kebun.size]).toEqual(['B', { lapar: 0, kebun: 1000 }, 300]);
  expect(kejadian('jalan')).toMatchObject([{ kind: 'cabai', n: 1000 }]);
  jalan(1.5);
  expect(S.dorong).toHaveLength(1);
  jalan(0.15);
  // The left-over push starts only after about 1.5 s. It is worth the 600 coins less the 500 that
  // the door took, less what has just been moved.
  expect(S.dorong[1].m / 3.8).toBeCloseTo(99, -1);
});

test('a lost round reaches no target, though WIN still stands at it', () => {
  const { S, kirim, sampai } = siapkan({ aturan: { hp: 300, winTarget: 1 } });
  // The loss takes WIN from 2 to 1, which equals the target, but only a won round may reach it.
  S.win = 2;
  kirim('sapu', 60);
  sampai(() => S.fase === 'hasil');
  expect(S.hasil).toMatchObject({ pemenang: 'kebun', win: 1, juara: false });
});

test('a follow pushes as its likes would, and is told apart from them even after it was held', () => {
  const follow = ['kerupukLapar', 5, 'Budi', undefined, 'gratis-maju-follow'] as const;
  const jeda = siapkan();
  // The pause holds the free gifts back, so that they are in the snapshot.
  jeda.kirim('layangan');
  for (const { kirim } of [jeda, siapkan()]) {
    kirim('kerupukLapar', 2, 'Ani', undefined, 'gratis-maju-like');
    kirim(...follow);
  }
  const pulih = siapkan();
  pulih.inti.dariPotret(lewatJson(jeda.inti.potret()));
  pulih.jalan(5);
  // The likes and the follow share one entry of 7, and ikut tells how many of them came from the
  // follow.
  expect(pulih.kejadian('jalan')).toMatchObject([{ kind: 'kerupukLapar', n: 7, ikut: 5 }]);
  expect(pulih.S.dorong[1]).toMatchObject({ kind: 'kerupukLapar', m: 21 });

  // The same follow, now held between two rounds instead of by a pause.
  const ronde = siapkan();
  ronde.inti.rondeBaru();
  ronde.kirim(...follow);
  ronde.sampai(() => ronde.S.fase === 'main');
  expect([...ronde.kejadian('gift'), ...ronde.kejadian('jalan')]).toMatchObject([{ ikut: 5 }, { n: 5, ikut: 5 }]);
});

test('a gift that was paid stays worth its coins when the board’s prices change', () => {
  const { inti, S, kirim, sampai, kejadian } = siapkan();
  kirim('cabai', 2);
  const [{ m }] = S.dorong;
  const lama = S.aturan.koinTingkat;
  inti.atur({ koinTingkat: lama.map((koin) => 2 * koin) });
  expect(S.dorong[0].m).toBeCloseTo(m);
  sampai(() => S.dorong.length === 0);
  // The price at the time of sending counts, not the doubled one.
  expect(S.tenaga).toBe(1000 - 2 * lama[AKSI_ZOMBI.cabai.tingkat - 1]);
  // Also one that waits for the next round.
  inti.rondeBaru();
  // Sent at the doubled price and released at the old one, it must still count double.
  kirim('pisang');
  inti.atur({ koinTingkat: lama });
  sampai(() => S.fase === 'main');
  expect(S.koinRonde.kebun).toBe(2 * lama[AKSI_ZOMBI.pisang.tingkat - 1]);
  // One that now costs less than the cheapest action runs it, but is ranked by what was paid.
  inti.rondeBaru();
  kirim('cabai');
  inti.atur({ koinTingkat: lama.map((koin) => 5 * koin) });
  sampai(() => S.fase === 'main');
  expect(S.koinRonde.kebun).toBe(lama[AKSI_ZOMBI.cabai.tingkat - 1]);
  // Prices that rise and fall again before the round begins change nothing.
  inti.atur({ koinTingkat: lama });
  inti.rondeBaru();
  for (const kind of ['esteh', 'skuter']) kirim(kind);
  // A stored gift is not split until the round begins, so each one comes out whole again, with n
  // 1.
  for (const harga of [lama.map((koin) => 7 * koin), lama]) inti.atur({ koinTingkat: harga });
  sampai(() => S.fase === 'main');
  expect(kejadian('jalan').slice(-2)).toMatchObject([
    { kind: 'esteh', n: 1 },
    { kind: 'skuter', n: 1 },
  ]);
});

test('a coin stays worth one HP when its metres change', () => {
  const berjalan = siapkan();
  berjalan.kirim('cabai');
  berjalan.inti.atur({ mKoin: 30 });
  berjalan.kirim('cabai', 10);
  berjalan.sampai(() => berjalan.S.dorong.length === 0);
  // One coin from before the change and ten after it: 11 HP, whatever metres each of them stood
  // for.
  expect(berjalan.S.tenaga).toBe(989);

  const { inti, S, kirim } = siapkan({ aturan: { mKoin: 20 } });
  kirim('sapu', 3);
  inti.rondeBaru();
  // Set by hand, so that no step runs and the left-over sapu stays in tundaDorong.
  S.fase = 'main';
  for (const kind of ['jengkol', 'orangan', 'kerupukKebun']) kirim(kind);
  inti.atur({ mKoin: 0 });
  const meter = [...S.tundaDorong, ...S.antreJeda, ...S.jedaTunggu].map(({ m }) => Math.round(m));
  // Every waiting list is converted. The three sapu, for one, are 90 coins at 3.8 metres, 342.
  expect(meter).toEqual([342, 396, 3, 816]);
});

test('a new hp holds at once only while both ends are whole', () => {
  const { inti, S, kirim, jalan } = siapkan();
  inti.atur({ hp: 500 });
  kirim('sapu');
  jalan(1);
  inti.atur({ hp: 2000 });
  // The sapu has already cost tenaga, so the 2000 must not hold yet; the 500, set while both ends
  // were whole, did.
  expect([S.hpPintu, S.tenagaMax]).toEqual([500, 500]);
});

test('of equal viewers the first one leads, also one called by a number and after a cut snapshot', () => {
  const awal = siapkan({ aturan: { hp: 500 } });
  awal.kirim('cabai', 1, 'Kecil');
  // A plain object would list '2024' and '7' before the other names and treat '__proto__'
  // specially, so the order has to be kept in another way.
  for (const nama of ['Sari', '2024', '__proto__', '7']) awal.kirim('sapu', 5, nama);
  const { inti, S, sampai } = siapkan();
  // Cut to three names: Kecil, who came first but gave least, and '7', the last of the equals,
  // drop out.
  inti.dariPotret(lewatJson(awal.inti.potret(3)));
  sampai(() => S.fase === 'akhir');
  const urutan = ['Sari', '2024', '__proto__'];
  expect(S.hasil?.mvp.kebun.map(({ nama }) => nama)).toEqual(urutan);
  expect(S.hasil?.podium.mundur.map(({ nama }) => nama)).toEqual(urutan);
  expect(teratasZombi(S.mvpLive.kebun, 12).map(([nama]) => nama)).toEqual(urutan);
});

test('a reload in any phase changes nothing', () => {
  const bus = buatBusGift();
  harusLanjutUtuh({
    ...{ saat: 500, tiap: 5 },
    mulai() {
      // Little HP and a short result phase make rounds end often, so that reloads meet every
      // phase.
      const inti = buatIntiZombi({ aturan: { hp: 300, jedaHasil: 4, winTarget: 2, mKoin: 2 } });
      // What obstacles and bonuses do is rare.
      Object.assign(inti.S, { pegas: 60, lambat: 0.5, lambatSisa: 60, henti: 60, mundurLaju: 1, lolosBeruntun: 2 });
      return inti;
    },
    buat: buatIntiZombi,
    main(inti, pilih) {
      const { by, av } = pilih(PENONTON_UJI);
      const koin = pilih([undefined, undefined, 5, 99]);
      // A push would sweep the obstacles aside, so that in every third round nobody gives anything.
      if (inti.S.ronde % 3 > 0 && pilih([true, false, false]))
        bus.ingest(pilih(Object.keys(AKSI_ZOMBI)), pilih([1, 1, 4]), by, 'e', av, koin);
      inti.terima(bus.drain());
      // For a while the streamer leaves the zombie to the pilot.
      const aktif = inti.S.ronde % 4 > 0;
      const masukan = { geser: aktif ? pilih([-0.6, 0, 0, 0.6]) : 0, lompat: aktif && pilih([true, false]), aktif };
      // Runs of very different length let the gifts fall into all parts of a pause, a push or a
      // jump.
      for (let i = pilih([1, 2, 21, 60, 200]); i > 0; i--) inti.langkah(1 / 60, masukan);
      inti.kuras();
    },
  });
});

test.each([{ fase: 'akhir' }, { pola: 'D' }, { rintangan: Array(27).fill({}) }, { mvp: null }, { dorong: {} }])(
  'a snapshot with %o is refused',
  (rusak) => {
    const inti = buatIntiZombi();
    const sebelum = inti.potret();
    // The new win is valid by itself: if a refused snapshot were applied in part, it would show in
    // the comparison below.
    expect(inti.dariPotret({ ...sebelum, win: 5, ...rusak })).toBe(false);
    expect(inti.potret()).toEqual(sebelum);
  },
);

test('the first round waits for rules that come late', () => {
  const inti = buatIntiZombi();
  const jalan = (detik: number) => {
    for (let i = 60 * detik; i > 0; i--) inti.langkah(1 / 60, { geser: 0, lompat: false, aktif: false });
  };
  inti.tahanMulai(true);
  // Far longer than the opening lasts, and still nothing starts.
  jalan(10);
  inti.atur({ hp: 500 });
  expect(inti.status()).toMatchObject({ fase: 'ayo', hpMax: 500, jarak: 0 });
  inti.tahanMulai(false);
  // The phase clock went on while the start was held, so the next step begins the main phase.
  jalan(1);
  expect(inti.S.fase).toBe('main');
});
