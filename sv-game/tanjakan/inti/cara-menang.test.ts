import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest';
import { buatInti } from './bantu-uji';
import { buatPengendaliMenang } from './cara-menang';
import type { OpsiPengendaliMenang } from './tipe-menang';

const POLES = { versi: 'poles', menang: 'timer' };

/** A page as the views build it: the controller follows the core's rounds, steps and rules. */
function buatHalaman(opsi: OpsiPengendaliMenang = {}) {
  // The core wants its round hook before the controller can exist, since the controller is built
  // from the core. This variable breaks the circle: rounds begun before it is filled reach an
  // empty function.
  let saatRonde = () => {};
  const uji = buatInti({ ronde: () => saatRonde() });
  const { inti, S } = uji;
  const baru = buatPengendaliMenang(inti, opsi);
  saatRonde = baru.ronde;
  // Taken before the replacement below, or the new step would call itself. The helper's main looks
  // up inti.step at each call, so it plays the wrapped one.
  const { step } = inti;
  inti.step = (dt) => {
    const sebelum = S.faseT;
    step(dt);
    // The second argument tells whether the phase clock moved on in this step; it is false when
    // the core held it still or set it back.
    baru.langkah(dt, S.faseT > sebelum);
    baru.perbaruiHitung(dt);
  };
  return { ...uji, baru };
}

/** An empty store, as a new tab or a restarted phone app has it. */
function pasangPenyimpanan(jenis: string) {
  // Each call brings a new map, so calling it again within a test empties that one store and
  // leaves the other as it was.
  const isi = new Map<string, string>();
  vi.stubGlobal(jenis, {
    getItem: (k: string) => isi.get(k) ?? null,
    setItem: (k: string, v: string) => isi.set(k, v),
  });
}

beforeEach(() => {
  // The record is written once a second; the tests play faster than that.
  let kini = 0;
  // Every reading moves the clock on by 50 ms, so a second passes after twenty readings, however
  // little game time was played.
  vi.spyOn(performance, 'now').mockImplementation(() => {
    kini += 50;
    return kini;
  });
  for (const jenis of ['sessionStorage', 'localStorage']) pasangPenyimpanan(jenis);
});
afterEach(() => {
  vi.unstubAllGlobals();
  vi.restoreAllMocks();
});

describe('the timer mode', () => {
  it('moves the start boundary back, keeps the wall whole and loses a car that stays behind the line', () => {
    const geser: number[] = [];
    const angka: number[] = [];
    const { baru, G, S, main, mulai } = buatHalaman({
      geserBatas: (m) => void geser.push(m),
      bunyiHitung: (n) => void angka.push(n),
    });
    baru.atur(POLES);
    // The boundary goes from 0.6 to -15.4, and the view is told once, by how many metres.
    expect([G.batasStart, geser]).toEqual([0.6 - 16, [16]]);
    const bunyi = vi.fn();
    Object.assign(G, { suara: { bunyi } });
    mulai();
    G.apply('jet', 1);
    main(4);
    expect([S.hp, S.fase, G.car && G.car.x < -10]).toEqual([S.hpMax, 'main', true]);
    // The shield drops the rest of the enemy push, so the car stays where it is and just the clock
    // behind the line decides. That clock is set to zero so that the loss can be timed from here.
    G.apply('perisai', 1);
    const awal = G.t;
    baru.st.zS = 0;
    main(20, () => S.fase === 'hasil');
    // 7 + 7.5 gives 14.5 s of game time, to within 0.05 s; a frame lasts about 0.017 s, so
    // checking between frames is exact enough.
    expect(G.t - awal).toBeCloseTo(7 + 3 / 0.4, 1);
    expect([S.hasil, S.jebol, baru.alasan]).toEqual(['kalah', false, 'zonaStart']);
    // No wall is heard to fall.
    expect(bunyi).toHaveBeenLastCalledWith('kalah');
    // The tail alone is compared, so numbers sounded before the clock was set to zero do not
    // matter.
    expect(angka.slice(-4)).toEqual([4, 3, 2, 1]);
  });

  it('forgets the time behind the line as soon as the car is out', () => {
    const { baru, G, S, main, mulai } = buatHalaman();
    baru.atur(POLES);
    mulai();
    if (G.car) G.car.x = -5;
    main(3);
    expect(baru.keadaan().hitung).toMatchObject({ sisi: 'start' });
    // About ten metres forward, enough to bring the car from -5 over the line within the two
    // seconds.
    G.apply('gokartKawan', 1);
    main(2);
    expect([baru.st.zS, baru.hitung(), S.fase]).toEqual([0, null, 'main']);
  });
});

describe('the wall mode', () => {
  it('wins by breaking the finish wall, never by staying', () => {
    const { baru, G, S, main, mulai } = buatHalaman();
    baru.atur({ ...POLES, menang: 'dinding', hpManual: 300 });
    expect([S.hp, baru.st.fw]).toMatchObject([300, { hp: 300, hpMax: 300 }]);
    mulai();
    if (G.car) G.car.x = 1008;
    main(15);
    expect([S.fase, S.finishT]).toEqual(['main', 0]);
    // A push of some 1000 m runs into the road's end, and what does not fit goes to the finish
    // wall as damage. With 300 hp one gift is enough.
    G.apply('jetKawan', 1);
    main(5);
    expect(baru.keadaan().tembokFinis?.hp).toBeLessThan(250);
    main(20, () => S.fase === 'hasil');
    expect([S.hasil, baru.alasan, baru.st.fw?.jebol]).toEqual(['menang', 'tembokFinis', true]);
  });
});

describe('the settings', () => {
  it('change the mode of a waiting round at once, that of a running one with the next', () => {
    const { baru, inti, mulai } = buatHalaman();
    baru.atur(POLES);
    baru.atur({ menang: 'dinding' });
    expect(baru.keadaan().menang).toBe('dinding');
    mulai();
    baru.atur({ menang: 'timer' });
    // The running round keeps its mode, while menangAturan already shows the one that waits for
    // rondeBaru.
    expect(baru.keadaan()).toMatchObject({ menang: 'dinding', menangAturan: 'timer' });
    inti.rondeBaru();
    expect(baru.keadaan().menang).toBe('timer');
  });

  it('switched off give back a little of a wall that only the mode still held', () => {
    const { baru, S, G, mulai } = buatHalaman();
    baru.atur(POLES);
    mulai();
    // An empty wall ends the round at the next press unless the mode holds that end back. Without
    // the 100 hp given back, switching off would leave the round lost at the first touch.
    S.hp = 0;
    baru.atur({ versi: 'lama' });
    expect([S.hp, G.batasStart, G.perangSisa, baru.on]).toEqual([100, undefined, false, false]);
  });

  it.each(['timer', 'dinding'])(
    'that change the look in mid-round keep the mode %s, its clock and its wall',
    (menang) => {
      // Two controllers share one core, and their conditions exclude each other. Just the first is
      // joined to the step, so what klasik shows after the change is what it took over.
      const { baru, inti, G, S, mulai, main } = buatHalaman({ syarat: ({ versiPilih }) => versiPilih !== 'klasik' });
      const klasik = buatPengendaliMenang(inti, { syarat: ({ versiPilih }) => versiPilih === 'klasik' });
      const atur = (versiPilih: string) => {
        // The controller that is on hears the settings first, so it lets go before the other takes
        // hold. The order is fixed before the loop, as baru.on may change within it.
        for (const lapis of baru.on ? [baru, klasik] : [klasik, baru]) lapis.atur({ ...POLES, menang, versiPilih });
      };
      atur('baru');
      mulai();
      baru.cm.tekanFinis(400);
      if (G.car) G.car.x = -8;
      main(2);
      const ingat = ({ cm, st }: typeof baru) => [cm.mode(), st.zS, st.fw?.hp, G.batasStart];
      const awal = ingat(baru);
      atur('klasik');
      expect([baru.on, ingat(klasik)]).toEqual([false, awal]);
      atur('baru');
      expect([klasik.on, ingat(baru), S.fase]).toEqual([false, awal, 'main']);
      // In timer mode two seconds behind the line have counted and there is no finish wall to
      // press. In wall mode that clock stays at 0 and 400 of 1000 hp are gone.
      expect(awal.slice(0, 3)).toEqual(
        menang === 'timer' ? ['timer', expect.closeTo(2, 0), undefined] : ['dinding', 0, 600],
      );
    },
  );

  it.each([{ meterKoin: 100 }, { hpTembok: 5000 }])('%j in mid-round leaves both walls their share', (aturan) => {
    const { baru, inti, S, mulai } = buatHalaman();
    baru.atur({ ...POLES, menang: 'dinding' });
    mulai();
    baru.cm.tekanFinis(400);
    S.hp *= 0.5;
    inti.atur({ aturan });
    // The finish wall stood at 600 of 1000, a share of 0.6. A tenth of the new maximum takes it to
    // 0.5, which holds only if the rule change scaled its hp along with the maximum.
    baru.cm.tekanFinis(0.1 * S.hpMax);
    const { hp = 0, hpMax = 0 } = baru.st.fw ?? {};
    expect([S.hp / S.hpMax, hp / hpMax, hpMax / S.hpMax]).toEqual([0.5, 0.5, 1].map((n) => expect.closeTo(n)));
    // Proves that the rule did change the walls; otherwise the shares above would hold by
    // themselves.
    expect(S.hpMax).not.toBe(1000);
  });

  it('decide whether gifts come as the tiered vehicles', () => {
    const { baru } = buatHalaman();
    expect(baru.ubahAksi('trukKawan', 5)).toBeNull();
    baru.atur(POLES);
    expect(baru.ubahAksi('trukKawan', 5)).toEqual({ kind: 'pikapSayur', koin: 5 });
    // The third argument names the vehicle itself, and the coin value then comes from that
    // vehicle, not from the 0 passed in.
    expect(baru.ubahAksi('roket', 0, { kind: 'roket', km: 'ondelOndel' })).toEqual({ kind: 'ondelOndel', koin: 999 });
    for (const kind of ['like', 'nitro', 'winTambah']) expect(baru.ubahAksi(kind, 5)).toBeNull();
  });
});

describe('a reload of the page', () => {
  /** The views' order: core, controller, snapshot, record, and only then the settings. */
  function muatUlang(lama: ReturnType<typeof buatHalaman>, opsi?: OpsiPengendaliMenang) {
    // The trip through JSON keeps the pages from sharing objects and shows that the snapshot
    // survives as plain text.
    const potret = JSON.parse(JSON.stringify(lama.inti.potret()));
    const halaman = buatHalaman(opsi);
    halaman.inti.dariPotret(potret);
    halaman.baru.pulih();
    return halaman;
  }

  it('keeps the start-zone clock, the boundary and the unbroken wall', () => {
    const lama = buatHalaman();
    lama.baru.atur(POLES);
    lama.mulai();
    if (lama.G.car) lama.G.car.x = -8;
    lama.main(4);
    const { baru, G, S, main } = muatUlang(lama);
    // Four seconds were played, but the record may be up to about a second old, so a little of the
    // clock may be lost.
    expect(baru.st.zS).toBeGreaterThan(2.9);
    expect([G.batasStart, G.car?.x]).toEqual([0.6 - 16, lama.G.car?.x]);
    // Thirty metres back from -8 reach the boundary at -15.4 and press away the last hp. The round
    // still goes on, because the restored mode holds the end before any settings have come.
    S.hp = 1;
    G.apply('gokartLawan', 3);
    main(3);
    expect([S.fase, S.jebol, S.hp]).toEqual(['main', false, 0]);
    baru.atur(POLES);
    main(0.1);
    expect([baru.keadaan().menang, S.hp]).toEqual(['timer', S.hpMax]);
  });

  it('keeps what is left of the finish wall, also through a second one before the rules come', () => {
    const lama = buatHalaman();
    lama.baru.atur({ ...POLES, menang: 'dinding' });
    lama.mulai();
    lama.baru.cm.tekanFinis(400);
    lama.main(1.2);
    const { baru, G } = muatUlang(muatUlang(lama));
    expect(baru.st.fw).toMatchObject({ hp: 600, hpMax: 1000, jebol: false });
    expect(G.tahanAkhir?.('finish')).toBe(true);
  });
  it('keeps the mode when it brings another view, whose own record is older', () => {
    const lama = buatHalaman({ kunciSesi: 'tn3d-baru-menang' });
    lama.baru.atur({ ...POLES, menang: 'dinding' });
    lama.mulai();
    lama.main(1.2);
    const kini = Date.now();
    vi.spyOn(Date, 'now').mockReturnValue(kini + 20_000);
    const dua = muatUlang(lama, { kunciSesi: 'tn2d-menang', syarat: () => true });
    dua.baru.atur({ ...POLES, menang: 'dinding' });
    // The wall is damaged under the second key alone, so the 600 hp at the end can come just from
    // the newer record, not from the first view's own.
    dua.baru.cm.tekanFinis(400);
    dua.main(1.2);
    const { baru } = muatUlang(dua, { kunciSesi: 'tn3d-baru-menang' });
    baru.atur(POLES);
    expect(baru.keadaan()).toMatchObject({ menang: 'dinding', tembokFinis: { hp: 600, hpMax: 1000 } });
  });

  it('leaves no mode behind in a look that is off, which a later round could take up without its walls', () => {
    const lama = buatHalaman();
    lama.baru.atur({ ...POLES, menang: 'dinding' });
    lama.mulai();
    // No versiPilih is set after the reload, so the condition fails and this controller stays off
    // until the last atur, in the middle of the next round.
    const { baru, inti, G, mulai } = muatUlang(lama, { syarat: ({ versiPilih }) => versiPilih === 'klasik' });
    baru.atur(POLES);
    inti.rondeBaru();
    mulai();
    baru.atur({ ...POLES, versiPilih: 'klasik' });
    expect([baru.keadaan().menang, G.tahanAkhir?.('finish')]).toEqual(['keduanya', false]);
  });

  it('keeps the mode in the phone app too, which loses the session with its frame, but not into another live', () => {
    vi.stubGlobal('__svHp', { aktif: true });
    const lama = buatHalaman();
    lama.baru.atur({ ...POLES, menang: 'dinding' });
    lama.mulai();
    lama.baru.cm.tekanFinis(400);
    lama.main(1.2);
    // Empties the session store but leaves localStorage, where the record must then be found. An
    // hour later the same record is too old and gives no wall.
    pasangPenyimpanan('sessionStorage');
    expect(muatUlang(lama).baru.keadaan().tembokFinis).toMatchObject({ hp: 600, hpMax: 1000 });
    const kini = Date.now();
    vi.spyOn(Date, 'now').mockReturnValue(kini + 3_600_000);
    expect(muatUlang(lama).baru.keadaan().tembokFinis).toBeNull();
  });
});
