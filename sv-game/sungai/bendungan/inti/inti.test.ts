/*
 * Plays whole rounds without a page: the real simulation and gift bus run against mocked HUD,
 * stage and sound. A shared setup brings a game past its intro; each test then sends gifts or sets
 * state, steps time on and checks water, HP, leaks or calls. Later tests carry snapshots from one
 * game to another, and the last one checks on its own how gifts are shared out among actors.
 */
import { expect, test, vi } from 'vitest';
import { buatBusGift } from '../../../runtime/bus-gift';
import { harusLanjutUtuh, PENONTON_UJI } from '../../../runtime/keadaan/bantu-uji';
import { AKSI_BENDUNGAN } from '../../../shared/bendungan';
import { sebutPemberi } from '../../bersama/pemberi';
import { serahkan } from '../aksi/giliran';
import { ketAir } from '../hud/dasar';
import { buatIntiBendungan } from '.';

function pasang(aturan = {}, telat = 0) {
  const hud = {
    ...{ update: vi.fn(), toast: vi.fn(), sorot: vi.fn(), ronde: vi.fn(), hitung: vi.fn() },
    ...{ kritis: vi.fn(), adu: vi.fn(), aduSelesai: vi.fn(), hasil: vi.fn() },
  };
  const pentas = { mulai: vi.fn(), adu: vi.fn(), akhir: vi.fn(), pulihkan: vi.fn() };
  const input = { kiri: false, kanan: false, jatuh: false, jatuhBaru: 0 };
  const bunyi = vi.fn();
  const bus = buatBusGift();
  const inti = buatIntiBendungan({ input, bus, hud, pentas, suara: { bunyi } });
  // Time passes in steps of 1/120 s, rounded to whole steps: 0.01 s makes one step, and 0 makes
  // none.
  function maju(detik: number) {
    for (let i = Math.round(120 * detik); i > 0; i--) inti.step(1 / 120);
  }
  inti.tahan(telat > 0);
  maju(telat);
  // The natural changes are set to 0, so that only what a test sends or asks for moves the water
  // and the wall.
  inti.atur({ aturan: { naikAlami: 0, bocorAlami: 0, bocorRusak: 0, luapRusak: 0, ...aturan } });
  inti.tahan(false);
  const kirim = (kind: string, n = 1, nama = 'Rina', koin?: number, av = '') =>
    bus.ingest(kind, n, nama, 'e', av, koin);
  // Brings the game to the end of its intro with the round's time still untouched, as a later test
  // checks with exactly 60 s.
  maju(1.6);
  return { ...inti, hud, pentas, input, bunyi, maju, kirim };
}

test.each([
  // kind, count, coins, leaks before → water, HP, leaks, what the card says
  ['karung', 1, 5, 7, 6.5, 50, 2, 'air turun 0,5 m'],
  ['hujanDeras', 3, undefined, 7, 8.65, 44, 8, 'air naik 1,7 m'],
  ['heli', 1, undefined, 5, 3.1, 65, 0, 'air turun 3,9 m'],
  ['pompa', 1, 20, 0, 4.6, 60, 0, 'air turun 2,4 m'],
  ['kapalSedot', 1, 999, 0, 0.5, 100, 0, 'air turun 139,9 m'],
  ['badai', 1, undefined, 0, 10.9, 35, 2, 'air naik 3,9 m'],
  ['likeBanjir', 10, 99, 0, 7.15, 50, 0, undefined],
])('%s × %d at %s coins', (kind, n, koin, sebelum, air, hp, bocor, ket) => {
  const g = pasang();
  // Half the HP leaves room both ways, so that gains and losses show before the clamp at 0 or 100.
  g.S.hp = 50;
  g.bocor.buka(sebelum);
  g.kirim(kind, n, 'Rina', koin);
  g.maju(6);
  expect(g.status()).toMatchObject({ air, hp, bocor });
  expect(g.hud.toast.mock.calls.map(([kartu]) => ketAir(kartu.air))).toEqual(ket ? [ket] : []);
});

// Both rows reach the floor of 0.5 m, and then a storm adds 3.9 m. The single gifts of 1000 have
// finished draining, so 4.4 m is left; the one large gift drains for longer and takes the storm's
// water away too.
test.each([
  ['30 gifts of 1000 coins', 30, 1000, 4.4],
  ['one of 44,999', 1, 44_999, 0.5],
])('what %s drain: the water a minute later, after a storm, and in the next round', (_, n, koin, air) => {
  const g = pasang({ durasi: 100, jedaHasil: 3 });
  g.kirim('kapalSedot', n, 'Rina', koin);
  g.maju(60);
  g.kirim('badai', 1, 'Tono', 30);
  g.maju(6);
  expect(g.S.air).toBeCloseTo(air);
  g.maju(50);
  // The 34 s left, the result of 3 s and the intro fit into these 50 s. The second round starts
  // from 7 m, untouched by the long drain.
  expect(g.status()).toMatchObject({ ronde: 2, ayo: false, air: 7 });
});

test('15 storms of 31 coins ask for 31 leaks', () => {
  const g = pasang({ bocorLebih: 1 });
  g.kirim('badai', 15, 'Tono', 31);
  g.kirim('tukang', 40);
  g.maju(1 / 120);
  // A storm costs 15 HP at 30 coins, so 15.5 at 31. Eight leaks find a place and the other 23 cost
  // 1 HP each: 100 - 232.5 + 200 - 23 = 44.5. Clamping after each gift would give another result,
  // so this also proves that a step's gifts are added up first.
  expect(g.S.hp).toBeCloseTo(100 - 15 * 15.5 + 200 - (31 - 8));
});

test('high water opens leaks past the limit of gifts, and overflow and leaks wear the wall', () => {
  const g = pasang({ bocorAlami: 2, bocorMaks: 1, luapRusak: 2, bocorRusak: 1 });
  g.S.air = 11;
  g.maju(5);
  // Five seconds of overflow cost 10 HP. The leaks open after 2 s and 4 s, so they drain for 3 s
  // and 1 s, which leaves 86.
  expect(g.status()).toMatchObject({ bocor: 2, hp: 100 - 10 - 3 - 1 });
});

test('a clash needs an even fight, and its winner gets a quarter more', () => {
  const g = pasang();
  g.kirim('karung', 30);
  g.kirim('hujan', 17, 'Tono');
  g.maju(1);
  // At 17 against 30 there is no clash yet; the two more below bring the sides close enough.
  expect(g.S.adu).toBeNull();
  g.kirim('hujan', 2, 'Tono');
  g.maju(0.2);
  expect(g.S.adu?.lv).toBe(2);
  g.kirim('karung', 10, 'Ayu');
  g.maju(10);
  expect(g.hud.adu).toHaveBeenLastCalledWith(expect.objectContaining({ topJaga: ['Ayu'] }));
  expect(g.hud.aduSelesai.mock.calls).toEqual([[{ menang: 'jaga', bonus: 1, persen: 25 }]]);
  expect(g.status().air).toBe(3.9);
});

test('the first round has the length that its late rules ask for', () => {
  const g = pasang({ durasi: 60, airAwal: 4 }, 5);
  expect(g.status()).toMatchObject({ ayo: false, sisa: 60, air: 4 });
  // Comes while the round is in play, so its time stays: 1.5 s later the clock shows 59, not 89.
  g.atur({ aturan: { durasi: 90 } });
  g.maju(1.5);
  expect(g.status().sisa).toBe(59);
});

test('a wall that breaks in the last step loses, and gifts of the result act in the next round', () => {
  const g = pasang({ jedaHasil: 3, durasi: 60 });
  const onHasil = vi.fn();
  g.G.onHasil = onHasil;
  expect(g.S.sisa).toBe(60);
  // The name is also that of a member every plain object inherits, so it shows that contributions
  // are kept apart from inherited ones.
  g.kirim('tsunami', 3, 'constructor');
  // Leaves less than one step, so the time runs out in the same step in which the gifts break the
  // wall.
  g.S.sisa = 0.001;
  g.maju(0.1);
  expect(onHasil.mock.calls).toMatchObject([
    [
      {
        hasil: 'kalah',
        win: -1,
        mvp: { banjir: [{ m: 42 }] },
        podiumTim: { mundur: [{ nama: 'constructor', koin: 300 }] },
      },
    ],
  ]);
  g.kirim('ombak');
  g.maju(4);
  expect(g.status()).toMatchObject({ ronde: 2, ayo: true, hp: 100, air: 7 });
  // Once for the tsunami and once for the ombak: the smaller gift is not played again when the
  // next round begins.
  expect(g.pentas.mulai).toHaveBeenCalledTimes(2);
  g.maju(1);
  expect(g.S.hp).toBe(95);
});

test('the crane drops one sack a press; the first is heard as it plugs the leak, and the second falls on', () => {
  const g = pasang();
  g.bocor.buka(2);
  // The second entry only goes on holding, so four entries make two presses. From x = 0 the leak
  // at 1.2 is within reach and the one at -7.5 is not.
  for (const jatuh of [true, true, false, true]) {
    g.input.jatuh = jatuh;
    g.maju(0.1);
  }
  expect(g.derek.S.slot).toBe(2);
  g.maju(2.5);
  expect(g.bocor.aktif).toMatchObject([{ x: -7.5 }]);
  expect(g.derek.mendarat.map(({ y }) => y)).toEqual([expect.closeTo(4.2), expect.closeTo(0.45)]);
  expect(g.derek.S.slot).toBe(4);
  expect(g.bunyi.mock.calls).toEqual([['benturan', { T: 3 }]]);
});

test('every press drops its sack, also those that begin and end between two frames', () => {
  const g = pasang();
  g.input.jatuhBaru = 2;
  // Twelve steps, of which the first two each use up one counted press though the button never
  // reads as held.
  g.maju(0.1);
  expect([g.derek.S.slot, g.input.jatuhBaru]).toEqual([2, 0]);
});

test('a reload in any phase changes nothing', () => {
  harusLanjutUtuh({
    ...{ saat: 300, tiap: 4 },
    mulai: () => pasang({ durasi: 30, jedaHasil: 3, bocorRusak: 1, bonusAdu: 50, bocorAlami: 3 }),
    buat: pasang,
    main({ input, kirim, maju }, pilih) {
      const { by, av } = pilih(PENONTON_UJI);
      if (pilih([true, false, false]))
        kirim(pilih(Object.keys(AKSI_BENDUNGAN)), pilih([1, 1, 3]), by, pilih([undefined, 5, 99]), av);
      Object.assign(input, { kiri: pilih([true, false]), kanan: pilih([true, false]), jatuh: pilih([true, false]) });
      maju(pilih([0.01, 0.1, 0.5, 3]));
      // The keys are let go and a single step follows, so that the crane has seen the release by
      // the end of each turn.
      Object.assign(input, { kiri: false, kanan: false, jatuh: false });
      maju(0.01);
    },
    keadaan: ({ S, derek, bocor, potret }) => ({ S, derek: derek.S, jatuh: derek.jatuh, bocor, potret: potret() }),
    beda: {
      'derek.jatuhTekan': 'The key that was held on the old page is not held on the new one.',
      'derek.target': 'Every step aims anew.',
      'bocor.aktif.*.slot': 'The view hands its spouts out anew.',
      'potret.kartu': 'A card that the reload took away shows from its start.',
    },
  });
});

test.each([null, { v: 2 }, { v: 1, S: { fase: 'main', ronde: 0 } }])('a snapshot that is %j is refused', (rusak) => {
  expect(pasang().dariPotret(rusak)).toBe(false);
});

test('a snapshot with broken cards shows those that can be read', () => {
  const g = pasang();
  const kartu = [null, 7, { tim: 'x' }, { tim: 'jaga', nama: 'Ani', n: 'dua', air: null, tingkat: 9, t: -1e9 }];
  expect(g.dariPotret({ ...(g.potret() as object), kartu })).toBe(true);
  g.maju(1);
  // Of the four cards only the last is an object with a known team. Its unreadable count becomes
  // 1, its missing water 0, and its level is brought down to 5.
  expect(g.hud.toast.mock.calls).toMatchObject([[{ tim: 'jaga', nama: 'Ani', n: 1, air: 0, tingkat: 5 }]]);
  g.maju(2);
  expect(g.potret()).toMatchObject({ kartu: [] });
});

test('a reload in a busy result keeps the ending and every waiting gift', () => {
  const [a, b] = [pasang(), pasang()];
  a.S.sisa = 0;
  for (let i = 0; i < 700; i++) {
    a.maju(1 / 120);
    // Sent after the step, so the last gift is still on the bus when the snapshot is taken. The
    // count of 700 below would miss it if the snapshot did not empty the bus.
    a.kirim('hujan', 1, `p${i % 7}`);
  }
  b.dariPotret(a.potret());
  expect(b.pentas.akhir.mock.calls).toEqual([['menang']]);
  expect(b.hud.hasil).toHaveBeenCalledOnce();
  b.maju(5);
  expect(b.S.diterapkan).toBe(700);
  expect(b.S.koinTim.banjir.p0.m).toBe(100);
});

test('an entry joins a young actor, or the newest when all are busy', () => {
  const regu = [0, 1].map(() => ({ jalan: false, t: 0, n: 0, nama: '', per: new Map<string, number>() }));
  for (const [detik, nama] of [
    [0, 'a'],
    [0.5, 'a'],
    [0.5, 'b'],
    [1, 'c'],
    [0, 'd'],
    [0, 'e'],
  ] as const) {
    for (const aktor of regu) aktor.t += detik;
    serahkan(regu, { n: 1, per: { [nama]: { n: 1, ev: '' } } }).jalan = true;
  }
  // The second a joins the first actor while it is young, and b gets the idle one. With both busy,
  // c, d and e go to the newest, which counts four gifts but names only three givers.
  expect(regu.map((aktor) => [aktor.n, sebutPemberi(aktor)])).toEqual([
    [2, 'a'],
    [4, 'b, c, d'],
  ]);
});
