/*
 * Plays whole rounds on a core built by buatInti and checks what view, HUD and service get from
 * it. Gifts go in through bus.ingest, or straight into the state through G.apply; main then runs
 * the game clock for some seconds, or until its condition holds. Results are read from the shared
 * state S, from G and from the order of the noted calls. Several expected values depend on timing:
 * the countdown lasts 3 s and the pause after a result 9 s, so the seconds passed to main are
 * chosen to stop just before or after them.
 */
import { afterEach, describe, expect, it, vi } from 'vitest';
import type { HudTanjakan, KaitTampilan, PayloadHasil } from '../tipe';
import { buatInti } from './bantu-uji';

// The WIN test swaps localStorage for a stub; left in place it would reach the cores of later
// tests.
afterEach(() => vi.unstubAllGlobals());

/** A core whose view and HUD note what they are told. */
function buatBercatatan(opsi: Parameters<typeof buatInti>[1] = {}) {
  const catatan: string[] = [];
  // Objects, and so arrays and null, are dropped from a note, while undefined or an empty string
  // still takes its place in the join. That is where the two spaces in 'hasil  1' come from.
  const catat =
    (nama: string) =>
    (...isi: unknown[]) =>
      void catatan.push([nama, ...isi.filter((i) => typeof i !== 'object')].join(' '));
  const hud: Partial<HudTanjakan> = {
    toast: catat('toast'),
    winGift: catat('winGift'),
    targetCapai: catat('targetCapai'),
    hasil: catat('hasil'),
    ronde: catat('ronde'),
  };
  // The lanjut hook gets an object, which catat would drop, so its forward metres are taken out
  // and noted as a plain number.
  const kait: KaitTampilan = { picu: catat('picu'), win: catat('win'), lanjut: ({ maju }) => catat('lanjut')(maju) };
  return { ...buatInti(kait, { hud, ...opsi }), catatan };
}

describe('a round', () => {
  it('runs from its first gifts to the result and into the next round', () => {
    const { inti, bus, main, G, S, catatan } = buatBercatatan();
    let payload: PayloadHasil | undefined;
    G.onHasil = (isi) => {
      payload = isi;
    };
    // The longer arena is set before any gift arrives. At 2000 m everything counts double, so the
    // metres expected below are twice those of the default 1000 m road.
    inti.atur({ aturan: { panjangArena: 2000 } });
    bus.ingest('jetKawan', 2, 'Ani', 'a');
    bus.ingest('trukLawan', 1, 'Budi', 'b');
    main(90, () => S.fase === 'hasil');
    expect(inti.status()).toMatchObject({ fase: 'hasil', ronde: 1, win: 1, panjang: 2000, tema: 'rumput' });
    expect(S.dataHasil).toMatchObject({
      tJ: 4000,
      tM: 100,
      maju: { nama: 'Ani', m: 4000, nGift: 2, ev: 'a', evN: 2, lain: [] },
      mundur: { nama: 'Budi', m: 100 },
      berikut: { ronde: 2, tema: 'Gurun' },
      jeda: 9,
    });
    expect(payload).toEqual({
      hasil: 'menang',
      ronde: 1,
      win: 1,
      mvp: { maju: { nama: 'Ani', m: 4000 }, mundur: { nama: 'Budi', m: 100 }, tJ: 4000, tM: 100 },
    });
    // The result shows for 9 s, so 9.1 s is just enough to bring up round 2 without ending its
    // countdown.
    main(9.1);
    expect(inti.status()).toMatchObject({ fase: 'siap', ronde: 2, tema: 'gurun' });
    expect(catatan.slice(-3)).toEqual(['hasil  1', 'ronde 2 Gurun', expect.stringMatching(/^lanjut /)]);
  });

  // The default hold is 10 s. With no countdown length, or 0, the last 3 s run at 0.4 of the
  // speed: 7 + 3 / 0.4 = 14.5 s. A length of 12 is cut to 10, so the whole hold is slow and takes
  // 25 s.
  it.each([
    [undefined, 7 + 3 / 0.4],
    [0, 7 + 3 / 0.4],
    [12, 10 / 0.4],
  ])('is won after a hold whose last seconds run slower (final countdown %s)', (akhirDetik, detik) => {
    const { inti, main, mulai, G, S } = buatInti();
    inti.atur({ aturan: { akhirDetik } });
    mulai();
    if (G.car) G.car.x = 1005;
    const awal = G.t;
    main(40, () => S.fase === 'hasil');
    expect(G.t - awal).toBeCloseTo(detik, 1);
  });

  it('starts the hold anew when the car is pushed back over the line', () => {
    const { main, mulai, G, S } = buatInti();
    mulai();
    // The hold counts from 2.1 m behind car.x, so at 1003 the car is a mere 0.9 m past the finish
    // at 1000 and a short push takes it back.
    if (G.car) G.car.x = 1003;
    main(5);
    expect(S.finishT).toBeGreaterThan(4.9);
    G.apply('gokartLawan', 1);
    main(1);
    expect(S.finishT).toBe(0);
  });

  it('burns a full tank in 66 s of throttle and picks up the cans on the road', () => {
    const { main, mulai, input, G, S } = buatInti();
    mulai();
    input.gas = true;
    main(15);
    // After 15 of 66 s about 77 is left, which also shows that no can has been taken yet.
    expect(S.bensin).toBeCloseTo(100 - (15 / 66) * 100, 0);
    main(5);
    expect(G.jeriken.map((j) => j.ambil)).toEqual([true, false, false, false]);
    // Without the can, 20 s of throttle would leave about 70; its 25 lift that to about 95.
    expect(S.bensin).toBeGreaterThan(90);
  });

  it('hands its unfinished pushes to the next one, where they wait for GO', () => {
    const { inti, bus, main, mulai, S, catatan } = buatBercatatan();
    mulai();
    bus.ingest('jetKawan', 1, 'Ani', 'a');
    main(5);
    // The rocket comes 0.1 s before the change of rounds, so it is still on its way when the new
    // round takes it over.
    bus.ingest('roket', 1, 'Budi', 'b');
    main(0.1);
    inti.rondeBaru();
    const sisa = S.pushes[0].m;
    expect(sisa).toBeGreaterThan(850);
    expect(catatan.at(-1)).toBe(`lanjut ${sisa}`);
    // Just short of the 3 s countdown: the push must not have lost a metre yet. The 2 s that
    // follow include about 1.9 s of play.
    main(2.9);
    expect([S.pushes[0].m, S.fase, inti.status().ronde]).toEqual([sisa, 'siap', 2]);
    main(2);
    expect(S.pushes[0].m).toBeLessThan(sisa - 30);
    // The gift that had not arrived plays again, but was credited before.
    expect(catatan.filter((c) => c.startsWith('toast roket'))).toHaveLength(2);
    expect(S.pushes.some((p) => p.kind === 'roket')).toBe(true);
    // The new board starts empty, although the metres carried over still push.
    expect(inti.keadaanHud().papan?.maju).toEqual([]);
    expect(inti.tertunda()).toBe(0);
  });

  it('keeps the gifts that come while the result shows, also over a snapshot', () => {
    const { inti, bus, main, mulai, S, catatan } = buatBercatatan();
    mulai();
    inti.akhiri('kalah');
    bus.ingest('roket', 1, 'Ani');
    main(1);
    expect(inti.potret()?.S.antreBus).toMatchObject([{ kind: 'roket', n: 1 }]);
    bus.ingest('sapi', 2, 'Budi');
    // With the second before it this makes 8 of the 9 s pause. Spreading the toasts behind the
    // phase lets one assertion show that the result still stands and no gift has played.
    main(7);
    expect([S.fase, ...catatan.filter((c) => c.startsWith('toast'))]).toEqual(['hasil']);
    main(1.1, () => S.fase === 'siap');
    expect(catatan.filter((c) => c.startsWith('toast'))).toEqual(['toast roket 1 bantuan', 'toast sapi 2 musuh']);
    // One roket and two sapi: gifts are counted by number, not by entry, and all three are still
    // to take effect.
    expect([S.masuk, inti.tertunda()]).toEqual([3, 3]);
  });
});

it("announces the big gifts of a result's pause giver by giver, and the small ones under who gave most", () => {
  const kabar: string[] = [];
  const { bus, main, mulai, inti } = buatInti({ picu: (kind, n, nama) => void kabar.push(`${kind} ${n} ${nama}`) });
  mulai();
  inti.akhiri('menang');
  // Ani gives first each time, yet Sultan's 449 must lead. At 99 coins each giver gets an
  // announcement; at 1 coin both share one of 450, with the names ordered by amount.
  for (const [kind, koin] of [
    ['jetKawan', 99],
    ['gokartKawan', 1],
  ] as const) {
    bus.ingest(kind, 1, 'Ani', '', '', koin);
    bus.ingest(kind, 449, 'Sultan', '', '', koin);
  }
  main(14);
  expect(kabar).toEqual(['jetKawan 449 Sultan', 'jetKawan 1 Ani', 'gokartKawan 450 Sultan,Ani']);
});

it('announces the gifts that a new round takes over giver by giver, too', () => {
  const kabar: string[] = [];
  const { bus, main, mulai, inti } = buatInti({ picu: (kind, n, nama) => void kabar.push(`${kind} ${n} ${nama}`) });
  mulai();
  // Ani's two gifts are added up although Budi's lies between them. The same pair of announcements
  // then comes twice, once in each round.
  for (const nama of ['Ani', 'Budi', 'Ani']) bus.ingest('jetKawan', 1, nama, '', '', 99);
  main(0.1);
  inti.rondeBaru();
  expect(kabar).toEqual(['jetKawan 2 Ani', 'jetKawan 1 Budi', 'jetKawan 2 Ani', 'jetKawan 1 Budi']);
});

it('names each giver of WIN gifts that come at once', () => {
  const kabar: string[] = [];
  const { bus, main, mulai, S } = buatInti({ win: (delta, nama) => void kabar.push(`${delta} ${nama}`) });
  mulai();
  for (const nama of ['Ani', 'Budi', 'Ani']) bus.ingest('winTambah', 1, nama, '', '', 1299);
  main(0.1);
  expect([S.win, kabar]).toEqual([3, ['2 Ani', '1 Budi']]);
});

it('plays a gift that the view cannot show, and those behind it', () => {
  const laporan = vi.spyOn(console, 'error').mockImplementation(() => {});
  const picu = (kind: string) => {
    if (kind === 'jet') throw new Error('no picture');
  };
  const { bus, main, mulai, inti, S } = buatInti({ picu });
  mulai();
  bus.ingest('jet', 1, 'Ani');
  bus.ingest('trukKawan', 2, 'Budi');
  main(12);
  // The jet counts as applied despite its failed hook: 1 + 2 = 3 applied, none pending and a
  // single error reported.
  expect([inti.tertunda(), S.diterapkan, laporan.mock.calls.length]).toEqual([0, 3, 1]);
  laporan.mockRestore();
});

it('plays on to the result and the next round when the view fails at everything', () => {
  const laporan = vi.spyOn(console, 'error').mockImplementation(() => {});
  const rusak = () => {
    throw new Error('no picture');
  };
  // Hooks fail both at the top level and inside the nested pendorong record, so the guard has to
  // reach down into it.
  const kait: KaitTampilan = {
    pendorong: { muncul: rusak, susun: rusak, gerak: rusak, tiba: rusak, lepas: rusak },
    ...{ pasangLintasan: rusak, ronde: rusak, hasil: rusak, bersihkan: rusak, gambar: rusak },
  };
  const { bus, main, mulai, G, S } = buatInti(kait, { hud: { hasil: rusak, ronde: rusak } });
  const hasil = vi.fn();
  G.onHasil = hasil;
  mulai();
  bus.ingest('jet', 2, 'Ani');
  main(60, () => S.fase === 'hasil');
  // The outer array also fixes the number of calls: onHasil must run exactly once.
  expect(hasil.mock.calls).toMatchObject([[{ hasil: 'kalah', mvp: { mundur: { nama: 'Ani' } } }]]);
  main(10);
  expect([S.ronde, S.fase]).toEqual([2, 'siap']);
  laporan.mockRestore();
});

describe('the WIN counter', () => {
  // Taking away stops at 0 but never lifts a count that is already negative: 2 less 5 gives 0,
  // while -3 stays -3. Adding works from below zero too.
  it.each([
    [0, 'winKurang', 1, 0],
    [-3, 'winKurang', 1, -3],
    [2, 'winKurang', 5, 0],
    [-3, 'winTambah', 1, -2],
  ])('at %i takes %s ×%i to %i', (awal, kind, n, akhir) => {
    const { G, S, catatan } = buatBercatatan();
    S.win = awal;
    G.apply(kind, n, ['Ani']);
    expect(S.win).toBe(akhir);
    const delta = akhir - awal;
    // The change announced is the one that really happened, so 2 less 5 is told as -2, and a
    // change of 0 is not told at all.
    expect(catatan.slice(1)).toEqual(delta === 0 ? [] : [`win ${delta} Ani`, `winGift ${delta} Ani ${akhir}`]);
  });

  it('outlives the page and celebrates its target once', () => {
    const isi = new Map([['sv.tanjakan.win', '9']]);
    const localStorage = {
      getItem: (k: string) => isi.get(k) ?? null,
      setItem: (k: string, v: string) => isi.set(k, v),
    };
    vi.stubGlobal('localStorage', localStorage);
    const { inti, catatan } = buatBercatatan({ demo: false });
    inti.winManual(1);
    // The first step goes from 9 to the target of 10 and celebrates; the second, to 11, must stay
    // quiet.
    inti.winManual(1);
    expect(isi.get('sv.tanjakan.win')).toBe('11');
    expect(catatan.filter((c) => c.startsWith('target'))).toEqual(['targetCapai 10 10']);
    inti.resetWin();
    expect(isi.get('sv.tanjakan.win')).toBe('0');
    expect(buatInti({}, { demo: true }).S.win).toBe(0);
  });
});

describe('a change of the rules', () => {
  it('gives a waiting round the new arena at once, a running one keeps its road', () => {
    const { inti, mulai, G, S } = buatInti();
    G.apply('roket', 1);
    inti.atur({ aturan: { panjangArena: 2000, hpTembok: 500 } });
    // Scale 2 applies to the waiting push as well as to the wall, whose 500 becomes 1000.
    expect([G.track?.panjang, G.skala(), S.pushes[0].m, S.hp]).toEqual([2000, 2, 600, 1000]);
    mulai();
    inti.atur({ aturan: { panjangArena: 4000 } });
    expect([G.track?.panjang, G.skala()]).toEqual([2000, 2]);

    const lain = buatInti();
    // The trip through JSON shows that a snapshot survives as plain text. The restored core must
    // rebuild the running 2000 m road, not the 4000 m that the rules already ask for.
    lain.inti.dariPotret(JSON.parse(JSON.stringify(inti.potret())));
    expect([lain.G.track?.panjang, lain.S.hpMax]).toEqual([2000, 1000]);
    // A push carried over keeps its share of the road, not its metres, so its metres double on the
    // 4000 m arena.
    const bagian = S.pushes[0].m / 2000;
    inti.rondeBaru();
    expect([G.track?.panjang, S.pushes[0].m]).toEqual([4000, 4000 * bagian]);
  });

  it('keeps the share that the start wall has left', () => {
    const { inti, mulai, S } = buatInti();
    mulai();
    S.hp = 250;
    inti.atur({ aturan: { hpTembok: 2000 } });
    // A quarter of the wall was left, 250 of 1000, and a quarter stays: 500 of 2000, then 1000 of
    // 4000 once meterKoin has doubled the maximum.
    expect([S.hp, S.hpMax]).toEqual([500, 2000]);
    inti.atur({ aturan: { meterKoin: 20 } });
    expect([S.hp, S.hpMax]).toEqual([1000, 4000]);
  });

  it('takes numbers into their range and leaves out what is no number', () => {
    const { inti, S, G } = buatInti();
    inti.atur({
      aturan: { tahanFinish: 1, lajuMaks: '90', jedaHasil: Number.NaN, meterLike: -4, targetWin: 3.6, finish: 'neon' },
      tim: { like: 'bantuan', roket: 'musuh', constructor: 'musuh' },
    });
    expect(S.aturan).toMatchObject({ tahanFinish: 3, lajuMaks: 60, jedaHasil: 9, meterLike: 0, targetWin: 4 });
    // Neither roket nor constructor takes the team asked for; the latter is a name that every
    // plain object inherits, so a careless lookup would find it.
    expect(['like', 'roket', 'constructor'].map(G.timDari)).toEqual(['bantuan', 'bantuan', 'bantuan']);
    expect(inti.inti.gayaFinish()).toBe('neon');
    // Passes by not throwing: rules and teams of the wrong type must be harmless.
    inti.atur({ aturan: 'x', tim: null });
  });
});
