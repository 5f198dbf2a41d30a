/*
 * Plays whole rounds of the 2D game on a test canvas and looks at the state, the snapshot and the
 * recorded drawing calls. Most tests start from `mulai`, send gifts through `bus.ingest`, let time
 * pass with `main` and then compare. Times given to `main` add up within a test, so changing one
 * shifts every later check. `muatUlang` stands for a page reload: a second game that gets nothing
 * but the snapshot and the rules.
 */
import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest';
import { KENDARAAN_TINGKAT } from '../../shared/tanjakan/kendaraan';
import { bersihkanOverlayTanjakan } from '../../shared/tanjakan/setelan-overlay';
import { ADEGAN_25, letakElemen, RENDER_25, TINGGI_PAPAN_GO } from '../kanvas';
import { buatKanvasUji, pasangSeniUji } from '../kanvas/bantu-uji';
import { buatPenerimaAksi } from '../terima-aksi';
import type { LabelOrang } from '../tipe';
import { buatGameUji, pasangHalamanUji } from './bantu-uji';
import { ubahAksi2d } from './gift';
import { KEADAAN_P2 } from './kuas';
import type { LapisSuara2d } from './suara';

beforeEach(() => pasangHalamanUji());
// `KEADAAN_P2` is shared by the whole module and some tests switch it on, so it has to be put back
// or it would leak into the next test.
afterEach(() => {
  KEADAAN_P2.siap = false;
  vi.unstubAllGlobals();
});

/** A game in play, on the slope. */
function mulai(aturan = {}, opsi: Parameters<typeof buatGameUji>[0] = {}) {
  const uji = buatGameUji(opsi);
  // The caller's rules are spread last, so a test can add a win mode or override the arena's
  // length.
  uji.game.atur({ aturan: { versi: 'lama', panjangArena: 10_000, ...aturan } });
  uji.main(3.1);
  uji.taruh(400);
  return uji;
}

/** As the page does it: the snapshot, the win mode's record, and later the rules. */
function muatUlang({ game }: ReturnType<typeof mulai>, aturan = {}) {
  // Going through text shows that the snapshot can be stored: functions and undefined values would
  // be lost here, and shared references cut.
  const potret = JSON.parse(JSON.stringify(game.potret()));
  const baru = buatGameUji();
  expect(baru.game.dariPotret(potret)).toBe(true);
  baru.game.pengendali.pulih();
  baru.game.atur({ aturan: { versi: 'lama', panjangArena: 10_000, ...aturan } });
  return baru;
}

// The expected coins are the given ones where there are some, as with 30 and 9999; the move sent
// with 0 coins comes out with 2999. The last two rows expect null, which is no conversion at all.
it.each([
  ['gokartKawan', 30, undefined, { kind: 'trukTangki', koin: 30 }],
  ['tnt', 0, { km: 'wilayahMundur' }, { kind: 'wilayahMundur', koin: 2999 }],
  ['roket', 9999, { km: 'wilayahMaju' }, { kind: 'wilayahMaju', koin: 9999 }],
  ['nitro', 5, { kind: 'nitro', koin: 5 }, null],
  ['likeMaju', 0, undefined, null],
])('plays %s of %d coins with %j as %j', (kind, koin, aksi, hasil) => {
  expect(ubahAksi2d(kind, koin, aksi)).toEqual(hasil);
});

describe('scenes', () => {
  it('holds the round still for a WIN gift, which counts once when its time is up', () => {
    const { game, bus, main, S } = mulai();
    bus.ingest('winTambah', 2, 'Ani');
    // A frame of no length lets the gift be taken up before `faseT` is read, so that the whole of
    // the next 3 s must be frozen.
    game.render(0);
    const { faseT } = S;
    main(3);
    expect([S.faseT, S.win, game.status().bekuDtk]).toEqual([faseT, 0, 3]);
    main(4);
    expect(S.win).toBe(2);
    // The phase clock gains more than 1.5 s of these 4, which means that the scene ended less than
    // 5.5 s after it began.
    expect(S.faseT).toBeGreaterThan(faseT + 1.5);
  });

  // The WIN gift plays first although it was sent second; the two special moves keep their order.
  it('plays the scenes of a special move and of a WIN gift one after the other', () => {
    const { game, bus, main, S } = mulai();
    bus.ingest('wilayahMaju', 1, 'Ani', '', '', 2999);
    bus.ingest('winTambah', 1, 'Budi');
    bus.ingest('wilayahMundur', 1, 'Cici', '', '', 2999);
    const urutan: string[] = [];
    for (let i = 0; i < 25 * 20; i++) {
      main(0.05);
      // Scenes running together would be joined as 'win+Ani', which the expected list does not
      // hold, so this also proves that no two overlap.
      const kini = [game.videoWin.beku && 'win', game.wilayah.beku && game.wilayah.aktif?.by].filter(Boolean).join('+');
      if (kini && kini !== urutan.at(-1)) urutan.push(kini);
    }
    expect([urutan, S.win]).toEqual([['win', 'Ani', 'Cici'], 1]);
  });

  // Forty gifts, one every 3 s, make 120 s of play. Less than 66 s of it may be frozen, half with
  // a little slack.
  it('goes on half of the time while WIN gifts keep coming, and tells whose have no scene', () => {
    const { game, bus, main } = mulai();
    KEADAAN_P2.siap = true;
    const disebut = new Set<string>();
    for (let i = 0; i < 40; i++) {
      const maju = i % 2 === 0;
      bus.ingest(maju ? 'winTambah' : 'winKurang', 1, `P${i}`, '', '', 1299);
      for (let j = 0; j < 30; j++) {
        main(0.1);
        game.majukanKartu(0.1);
        // These are the card queues of the two sides; within this block the name `maju` hides the
        // flag above.
        const { maju, mundur } = game.splashB.antre;
        for (const nama of [game.videoWin.aktif?.nama, maju.aktif?.nama, mundur.aktif?.nama]) disebut.add(nama ?? '');
      }
    }
    expect(game.status().bekuDtk).toBeLessThan(66);
    // No gift may get lost: each is either counted by the bus or still waiting for its scene.
    expect(bus.total + game.videoWin.antre.tertunda().reduce((jumlah, { n }) => jumlah + n, 0)).toBe(40);
    // The last five still wait.
    expect([...disebut].filter(Boolean).length).toBeGreaterThanOrEqual(35);
  });

  it('takes back a WIN whose scene still runs', () => {
    const { game, bus, main, S } = mulai();
    // Wired up as a receiver of messages, so the gifts pass through `ubahAksi2d` and `kirim`
    // before they reach the bus, unlike in the tests that call `ingest` themselves.
    const terima = buatPenerimaAksi({
      ...{ game, hud: { sorot() {} }, mesin: '2d', ubahAksi: ubahAksi2d, jurus() {} },
      kirim(kind, ...isi) {
        bus.ingest(String(kind), ...isi);
        return true;
      },
    });
    terima({ t: 'tn_aksi', kind: 'winTambah', by: 'Ani', koin: 1299 });
    main(1);
    terima({ t: 'tn_aksi', kind: 'winKurang', by: 'Budi', koin: 1299 });
    // Long enough for all scenes to end. The counter is back at 0, and neither gift has become a
    // push.
    main(14);
    expect([S.win, S.pushes]).toEqual([0, []]);
  });

  // The gifts come 0.1 s apart, all during the first scene. A Set keeps the order in which names
  // were added, so the comparison also checks who is named before whom.
  it('names everyone who gives a WIN while a scene runs: one in the next scene, the others after it', () => {
    const { game, bus, main } = mulai();
    KEADAAN_P2.siap = true;
    const disebut = new Set<string>();
    for (const nama of ['Ani', 'Budi', 'Cici', 'Dedi']) {
      bus.ingest('winTambah', 1, nama, '', '', 1299);
      main(0.1);
    }
    for (let i = 0; i < 200; i++) {
      main(0.1);
      game.majukanKartu(0.1);
      for (const nama of [game.videoWin.aktif?.nama, game.splashB.antre.maju.aktif?.nama]) if (nama) disebut.add(nama);
    }
    expect([...disebut]).toEqual(['Ani', 'Budi', 'Cici', 'Dedi']);
  });

  // The giant arrives half a second into the scene. After 4.5 s in all its own clock must still
  // stand at 0, so none of its time on screen is spent while it is covered.
  it('keeps a banner and a giant until the scene that covers them has gone', () => {
    const { game, bus, main, V } = mulai();
    V.siapGambar = true;
    bus.ingest('wilayahMaju', 1, 'Ani', '', '', 2999);
    main(0.5);
    bus.ingest('keretaKelinci', 1, 'Budi', '', '', 99);
    main(4);
    expect(game.elemen.st.raksasa).toMatchObject([{ nama: 'Budi', t: 0 }]);
    main(2);
    // With no decimals `closeTo` accepts anything less than 0.5 away, so `t` lies between 1 and 2:
    // the clock started at some point within these 2 s.
    expect(game.elemen.st.raksasa).toMatchObject([{ nama: 'Budi', t: expect.closeTo(1.5, 0) }]);
  });

  it('plays the scene of a WIN gift when the counter takes it: after the result', () => {
    const { game, bus, main, S } = mulai({ jedaHasil: 9 });
    game.akhiri('menang');
    main(1);
    bus.ingest('winTambah', 1, 'Ani', '', '', 1299);
    const kini = (detik: number) => {
      main(detik);
      return [S.fase, game.videoWin.aktif?.nama, S.win];
    };
    // The entries are evaluated in order and their times add up, to 4, 10 and 15 s after the end
    // of the round. The 1 in the first is the win of the round itself; the gift adds the second
    // only when its scene is over.
    expect([kini(3), kini(6), kini(5)]).toEqual([
      ['hasil', undefined, 1],
      ['siap', 'Ani', 1],
      ['siap', undefined, 2],
    ]);
  });

  it('leaves a flyer that still has metres on the road under the result', async () => {
    await pasangSeniUji({ 'momen.podium': {} });
    const { game, bus, main, layar, V } = mulai();
    V.siapGambar = true;
    bus.ingest('pesawatPenarik', 1, 'Ani', '', '', 999);
    main(3);
    game.akhiri('menang');
    const juara = { nama: 'Budi', av: '', m: 1, nGift: 1, ev: '', evN: 1, lain: [] };
    const data = { ronde: 1, tJ: 1, tM: 0, aduJ: 0, aduM: 0, maju: juara, mundur: null, jeda: 9 };
    game.momen2d.hasilSendiri('menang', 1, { ...data, berikut: { ronde: 2, tema: 'Gurun' } });
    main(2);
    // Forgetting the earlier calls leaves the record with a single frame, so the positions
    // compared below belong to the same picture.
    layar.lupakan();
    game.render(0);
    // Its rope is a curve.
    const tali = layar.urutan('quadraticCurveTo', () => true);
    // Above 0, so that a rope which was not found cannot pass as one drawn early.
    expect(tali).toBeGreaterThan(0);
    expect(tali).toBeLessThan(layar.urutan('fillText', (isi) => isi === 'MENANG!'));
  });

  it('takes the gift lists and a duel off the giver whom a WIN gift names', () => {
    const { bus, main, V } = mulai();
    const kelas = new Set<string>();
    // Keeps a real set of class names in place of the page's, so the test can ask at any time
    // whether the class is on.
    const toggle = (nama: string, on: boolean) => void (on ? kelas.add(nama) : kelas.delete(nama));
    vi.stubGlobal('document', { ...globalThis.document, documentElement: { classList: { toggle } } });
    bus.ingest('winTambah', 1, 'Ani');
    // The first look falls within the scene, the second more than 7 s later, when it is over and
    // the class must be gone again.
    const tertutup = [0.5, 7].map((detik) => {
      V.siapGambar = false;
      main(detik);
      V.siapGambar = true;
      main(0.05);
      return kelas.has('t2d-adegan');
    });
    expect(tertutup).toEqual([true, false]);
  });

  // A snapshot counts waiting gifts as if they had been played, while the live counter stays as it
  // is. Taking 5 from 3 stops at 0, and a counter that already stands at -2 is not lowered
  // further.
  it.each([
    [3, 'winTambah', 2, 5],
    [3, 'winKurang', 5, 0],
    [-2, 'winKurang', 5, -2],
  ])('stores the counter %d with a waiting %s of %d as %d', (awal, kind, n, tersimpan) => {
    const { game, bus, S } = mulai();
    S.win = awal;
    bus.ingest(kind, n, 'Ani');
    expect([game.potret()?.S.win, S.win]).toEqual([tersimpan, awal]);
  });

  it('keeps a WIN that was handed over just before a snapshot', () => {
    const { game, bus, S } = mulai();
    S.win = 3;
    bus.ingest('winTambah', 1, 'Ani');
    game.render(0);
    bus.ingest('winTambah', 1, 'Budi');
    // Stops at the very frame in which the first gift is counted. The live counter is then 4, and
    // the snapshot's 5 includes the second gift, which still waits.
    while (!bus.total) game.render(0.05);
    expect([game.potret()?.S.win, S.win]).toEqual([5, 4]);
  });

  it('brings special moves through a reload, for their senders and without another cinematic', () => {
    const lama = mulai();
    lama.bus.ingest('wilayahMaju', 1, 'Ani', '', '', 2999);
    lama.bus.ingest('wilayahMundur', 2, 'Budi', '', '', 5000);
    lama.main(2);
    // Nothing has been counted before the reload, so whatever the new game shows must come from
    // the waiting moves in the snapshot.
    expect(lama.S.masuk).toBe(0);
    const { game, main, S } = muatUlang(lama);
    main(3);
    const { maju, mundur } = game.effects.papan.keadaan();
    // The metres are ten times the coins: 2999 × 10 = 29,990 for one, and 2 × 5000 × 10 = 100,000
    // for two. The counts below are 1 + 2 = 3, with no frozen time.
    expect([...maju, ...mundur].map(({ nama, m }) => [nama, m])).toEqual([
      ['Ani', 29_990],
      ['Budi', 100_000],
    ]);
    expect([S.masuk, S.diterapkan, game.status().bekuDtk]).toEqual([3, 3, 0]);
  });
});

it('brings a card that has yet to be read through a reload, where the banners are off', async () => {
  await pasangSeniUji({ 'splash.maju5': {} }, () => ({
    getBoundingClientRect: () => ({ left: 0, top: 300, width: 360, height: 166 }),
    classList: { contains: () => false },
    style: { getPropertyValue: () => '' },
  }));
  ADEGAN_25.ovl = bersihkanOverlayTanjakan({ baru: { pita: { on: false } } });
  // The hook reads `uji` only when a splash comes. It must not be called while `mulai` still runs,
  // as the constant has no value until then.
  const uji = mulai({}, { hud: { splash: (...isi) => void uji.game.momen2d.splashBesar(...isi) } });
  uji.bus.ingest('jetKawan', 1, 'Ani', '', '', 1000);
  uji.main(0.5);
  expect(uji.game.potret()?.kabar).toMatchObject([{ by: 'Ani', n: 1, sisi: 'maju' }]);
});

describe('win modes', () => {
  // The clock has run for 4 s before the reload and 0.1 s after it. The 5.9 s left show that it
  // went on from there and did not start again at 10.
  it('goes on with the clock behind the start line after a reload', () => {
    const lama = mulai({ menang: 'timer' });
    lama.taruh(-9);
    lama.main(4);
    lama.game.atur({ aturan: {} });
    const { game, main, S } = muatUlang(lama, { menang: 'timer' });
    main(0.1);
    expect(game.car?.x).toBeLessThan(-5);
    expect(game.menang.hitung()?.sisa).toBeCloseTo(5.9, 0);
    main(11);
    expect([S.hasil, game.pengendali.alasan]).toEqual(['kalah', 'zonaStart']);
    // No wall was broken, so the result must not say so.
    expect([ADEGAN_25.judulHasil?.(false)?.judul, S.dataHasil?.alasan]).toEqual(['KALAH', 'zonaStart']);
    // A new round must drop the title of the last one: a loss is again announced as a broken wall.
    game.rondeBaru();
    expect([true, false].map((menang) => ADEGAN_25.judulHasil?.(menang)?.judul)).toEqual(['MENANG!', 'TEMBOK JEBOL!']);
  });

  it("counts down beside a vote's panel, not behind it", () => {
    const { game, main, taruh, layar, V } = mulai({ menang: 'timer' });
    V.siapGambar = true;
    taruh(-9);
    main(4);
    game.elemen.pesan({ t: 'tn_go', fase: 'jalan', target: 5, sisa: 30 });
    main(0.1);
    layar.lupakan();
    game.render(0);
    const { W, H } = RENDER_25;
    // In a transform the fifth and sixth values are the shift in x and y. The number is taken to
    // be the last thing placed on the middle of the screen.
    const angka = layar.isiDari('transform').findLast(([, , , , x]) => x === W / 2);
    const pelat = layar.isiDari('roundRect').find(([, , , tinggi]) => tinggi === TINGGI_PAPAN_GO);
    const atas = Number(pelat?.[1]) + letakElemen('go').y * H;
    // The lower edge of the number, 50 px below its centre, must lie above the plate. If either
    // was not drawn the sum is NaN and the comparison fails.
    expect(Number(angka?.[5]) + 50).toBeLessThan(atas);
  });

  // The wall has taken 1296 of its 2000 points, which leaves 704. The car is put beyond the 10,000
  // m of the arena, and the round must still be going 20 s after the reload.
  it('keeps the finish wall, with the hit points that the streamer typed', () => {
    const aturan = { menang: 'dinding', hpManual: 2000 };
    const lama = mulai(aturan);
    lama.game.G.tekanFinis?.(1296);
    lama.taruh(10_005);
    lama.game.atur({ aturan: {} });
    const { game, main, S } = muatUlang(lama, aturan);
    main(20);
    expect([S.fase, game.menang.st.fw?.hp, game.menang.st.fw?.hpMax]).toEqual(['main', 704, 2000]);
  });
});

// `jauh` is the car's distance to the end of the track and `tampak` how far beyond that end the
// view must reach, both in metres. At 50 px a metre, 640 px of building are 12.8 m, or 14.8 with
// the 2 m before them.
it.each([
  ['the whole building that celebrates with it', 6, 2 + 640 / 50],
  ['as much of that building as there is room for, from the edge of the finish', 16, 2 + 320 / 50],
])("shows a winner's car and %s", (_, jauh, tampak) => {
  const { game, main, taruh, V } = mulai();
  const { ujung } = game.track!;
  V.siapGambar = true;
  taruh(ujung - jauh);
  main(0.2);
  game.akhiri('menang');
  main(4);
  // A point 3 m behind the car must still be on the screen, so the view may not move on to the
  // building at the car's expense.
  expect(game.P.sx(ujung - jauh - 3)).toBeGreaterThanOrEqual(0);
  expect(game.P.sx(ujung + tampak)).toBeLessThan(RENDER_25.W);
});

it("shows a winner's car beside the stand of a wide screen", () => {
  const { canvas } = buatKanvasUji().ctx;
  const kotak = { left: 0, top: 0, width: 1280, height: 720 };
  const kanvas = Object.assign(canvas, { clientWidth: 1280, clientHeight: 720, getBoundingClientRect: () => kotak });
  const { game, main, taruh, V } = mulai({}, { kanvas });
  const x = game.track!.finish + 1;
  V.siapGambar = true;
  taruh(x);
  main(0.2);
  game.akhiri('menang');
  main(4);
  // Merely being on the screen is not enough here: the car has to stay clear of the left fifth.
  expect(game.P.sx(x - 3)).toBeGreaterThan(0.2 * RENDER_25.W);
});

it.each([
  ['menang', 'finis', 'rayakan', 'HOTEL'],
  ['kalah', 'start', 'ledak', 'PANGKALAN TAKSI'],
] as const)(
  "shows the host's own building when the round is %s, also after a reload",
  async (hasil, sisi, mode, nama) => {
    await pasangSeniUji({ 'momen.podium': {} });
    const atas = buatKanvasUji();
    vi.spyOn(document, 'createElement').mockReturnValue(atas.ctx.canvas);
    // Sends the result on to the game's own podium, as the hook would otherwise show nothing. It
    // may read `uji` because no round ends before `mulai` has returned.
    const uji = mulai({ mobil: 'sedan' }, { hud: { hasil: (...isi) => void uji.game.momen2d.hasilSendiri(...isi) } });
    uji.V.siapGambar = true;
    uji.game.akhiri(hasil);
    uji.main(2);
    expect(uji.layar.teks()).toContain(nama);
    // The building's state has to come from the snapshot, as the new game has not seen the round
    // end.
    expect(muatUlang(uji).game.gedung[sisi].mode).toBe(mode);
  },
);

it('takes its own rules, and leaves what a message does not name', () => {
  const { game, V } = buatGameUji();
  game.atur({ aturan: { kmjMaks: 90, gerakMobil: 'kuat', sopir: 's2', mobil: 'jip' } });
  game.atur({ aturan: { gerakMobil: 'constructor' } });
  // 90 km/h is 25 m/s, for both limits. 'constructor' is a name that every plain object inherits,
  // so a careless lookup would accept it as a way of moving; the earlier 'kuat' must stay, and so
  // must the rules that the second message leaves out.
  expect(V).toMatchObject({ batas1: 25, batas2: 25, gerak: 'kuat', sopir: 's2', mobil: 'jip' });
});

it.each([
  ['ojol', 1, [], ''],
  ['pikapSayur', 2, ['kecil'], ''],
  ['trukTangki', 4, ['besar'], 'ledakan-1'],
  ['keretaKelinci', 5, ['besar'], 'ledakan-2'],
])('lets %s ram at level %d', (kind, level, sorak, ledakan) => {
  const [benturan, penonton, diam] = [vi.fn(), vi.fn(), () => true];
  const suara = {
    bunyi: diam,
    aksi: diam,
    suspensi: diam,
    benturan,
    penonton,
  } as Partial<LapisSuara2d> as LapisSuara2d;
  const { game, bus, main } = mulai({}, { suara });
  // So few coins that the push is used up at the first contact, which leaves only the time for
  // which the vehicle stays.
  bus.ingest(kind, 1, 'Ani', '', '', 0.01);
  // Ends at the first ram, so the checks below see the effects while they are fresh.
  while (!benturan.mock.calls.length) main(0.05);
  expect([benturan.mock.calls.flat(), penonton.mock.calls.flat()]).toEqual([[level], sorak]);
  expect(['ledakan-1', 'ledakan-2'].find(game.efekVideo.aktif) ?? '').toBe(ledakan);
  expect(game.depan.st.lompat > 0).toBe(level >= 4);
  // Its push is spent at once, and it stays to be seen.
  main(3);
  // Still pushing 3 s after the ram and leaving at 3.6 s, so the stay ends somewhere between the
  // two.
  expect(game.tataAktor().darat[0].a.fase).toBe('dorong');
  main(0.6);
  expect(game.tataAktor().darat[0].a.fase).toBe('pergi');
});

it("writes the remaining metres as the road's, on label, WAR bar and VS board", () => {
  const label = new Map<unknown, LabelOrang>();
  const { game, bus, main, teks, S, V } = mulai({}, { hud: { orang: (id, isi) => void label.set(id, isi) } });
  bus.ingest('ojol', 1, 'Ani', '', '', 100);
  bus.ingest('sapiLepas', 1, 'Budi', '', '', 100);
  main(3);
  V.siapGambar = true;
  // The sign tells the sides apart. The expected lead is their difference, 2400 - 1600 = 800 m for
  // Maju.
  for (const satu of S.pushes) satu.m = satu.m > 0 ? 2400 : -1600;
  for (let i = 0; i < 12; i++) game.render(0.25);
  expect(game.G.skala()).toBe(10);
  expect([...label.values()].map(({ baris, sisa }) => [baris[0].nama, sisa]).sort()).toEqual([
    ['Ani', 'sisa 2.400 m'],
    ['Budi', 'sisa 1.600 m'],
  ]);
  const tertulis = ['MAJU 2.400 m', 'WAR · Maju unggul 800 m', '2.400 m', '1.600 m', 'MAJU +800 m'];
  expect(teks()).toEqual(expect.arrayContaining(tertulis));
});

// The last number is how many lines each label must have. A negative x puts the car behind the
// start line, where the countdown runs and its number takes up room.
it.each([
  ['on a phone', 720, 1280, 400, 3],
  ['below the WAR bar of a wide screen', 1280, 720, 400, 2],
  ["beside the countdown's number", 720, 1280, -9, 1],
])('keeps the labels of a crowd between the boards and the host: %s', (_, lebar, tinggi, x, banyak) => {
  const label = new Map<unknown, LabelOrang>();
  const orangSelesai = vi.fn();
  const hud = { orang: (id: unknown, isi: LabelOrang) => void label.set(id, isi), orangSelesai };
  const { game, bus, layar, main, taruh, V } = mulai({ menang: 'timer' }, { hud });
  const ukuran = { clientWidth: lebar, clientHeight: tinggi };
  const getBoundingClientRect = () => ({ left: 0, top: 0, width: lebar, height: tinggi });
  Object.assign(layar.ctx.canvas, ukuran, { getBoundingClientRect });
  for (const kind of ['ojol', 'heliDerek', 'sapiLepas', 'hujanBadai']) {
    for (const nama of ['Ani', 'Budi', 'Cici']) bus.ingest(kind, 1, nama, '', '', 900);
  }
  main(4);
  taruh(x);
  V.siapGambar = true;
  main(1);
  // Giants hide the names beneath them, so they are removed before the labels are counted.
  game.elemen.st.raksasa.length = 0;
  game.render(0);
  // Drops the labels of earlier frames, so that only those of the next one are judged.
  label.clear();
  game.render(0.25);
  // Two metres above the host, at 50 px a metre times the zoom, as a share of the height. Labels
  // must stay between this and the upper quarter.
  const atap = (V.pose!.pm.y - 2 * 50 * game.P.zoom) / game.R.H;
  expect(label.size).toBeGreaterThan(2);
  for (const { y, baris } of label.values()) expect([y > 0.25, y < atap, baris.length]).toEqual([true, true, banyak]);
  // The HUD then keeps them off the number.
  expect(orangSelesai.mock.lastCall?.[0]?.length ?? 0).toBe(x < 0 ? 1 : 0);
});

// Before the giant comes there are names on both halves of the screen; afterwards only those on
// the right are left, since the giant covers the left.
it('hides only the names under a giant, and no comments', () => {
  const x = new Set<string>();
  const hud = { orang: (_: unknown, isi: LabelOrang) => void x.add(isi.x < 0.5 ? 'kiri' : 'kanan') };
  const { game, bus, main, V } = mulai({}, { hud });
  const toggle = vi.fn();
  vi.stubGlobal('document', { ...globalThis.document, documentElement: { classList: { toggle } } });
  for (const kind of ['ojol', 'sapiLepas']) bus.ingest(kind, 1, 'Ani', '', '', 900);
  main(4);
  V.siapGambar = true;
  main(0.2);
  const semua = [...x].sort();
  bus.ingest('heliDerek', 1, 'Budi', '', '', 900);
  main(0.2);
  // Emptied after the giant had 0.2 s to appear, so names shown before it do not count.
  x.clear();
  main(1);
  expect([semua, [...x], game.elemen.st.raksasa.length]).toEqual([['kanan', 'kiri'], ['kanan'], 1]);
  expect(toggle).not.toHaveBeenCalledWith('t2d-momen', true);
});

it('lifts the car off the road in the fast mode', () => {
  const { game, bus, main, V } = mulai();
  V.siapGambar = true;
  /** Between the wheels and the road, m. */
  function celah() {
    const { P } = game;
    const { wb, rM } = game.fisikaHost();
    const x = V.xt ?? 0;
    const tinggi = [P.syH(x - wb / 2, rM) - V.pose!.pr.y, P.syH(x + wb / 2, rM) - V.pose!.pf.y];
    // The mean of the gaps at both ends, which cancels a tilt of the car, turned from pixels into
    // metres.
    return (tinggi[0] + tinggi[1]) / 2 / (50 * P.zoom);
  }
  main(0.5);
  expect(Math.abs(celah())).toBeLessThan(0.1);
  bus.ingest('heliDerek', 1, 'Ani', '', '', 900);
  V.siapGambar = false;
  main(4);
  V.siapGambar = true;
  main(2);
  expect(V.diam).toBeGreaterThan(0.95);
  // Compared with less than 0.1 m at rest, so the lift cannot be mistaken for the play of the
  // springs.
  expect(celah()).toBeGreaterThan(0.25);
});

it('draws a crowded round to both of its ends without any art', () => {
  const orang = vi.fn();
  const { game, bus, layar, main, S, V } = mulai({}, { hud: { orang } });
  // One gift of every kind there is, so a painter that fails without its picture would show up
  // here.
  for (const kind of Object.keys(KENDARAAN_TINGKAT)) bus.ingest(kind, 1, 'Ani', '', '', 500);
  main(4);
  V.siapGambar = true;
  game.kamera.zoom = 0.45;
  main(0.5);
  expect(game.tataAktor().darat).toHaveLength(17);
  expect(V.diam).toBeGreaterThan(0.5);
  expect(orang).toHaveBeenCalled();
  game.akhiri('kalah');
  // Checked before any time passes: the shake, the flash and the burning building must start with
  // the loss itself.
  expect([V.getar, V.kilat, game.gedung.start.mode]).toEqual([1, 1, 'ledak']);
  main(0.2);
  game.rondeBaru();
  main(0.05);
  // The view has to be back at the car within one short frame instead of travelling from the place
  // of the last loss.
  expect([V.xt, game.gedung.start.mode]).toEqual([expect.closeTo(game.car?.x ?? 0, 1), 'utuh']);
  // Set by hand to skip the wait before the round, so that it can be won at once.
  S.fase = 'main';
  game.akhiri('menang');
  main(0.2);
  expect([game.gedung.finis.mode, layar.bersih()]).toEqual(['rayakan', true]);
});
