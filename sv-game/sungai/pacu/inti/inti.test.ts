/*
 * Plays whole races through the public interface of the race core, with a real gift bus and a real
 * scene queue, while the HUD and the stage are spies. Time is simulated in fixed steps, so minutes
 * of racing need no waiting and the expected numbers can be exact. The cases cover gifts before
 * and during a race, the finish, clashes, the drum, pauses for scenes, and going on from a
 * snapshot.
 */
import { describe, expect, it, vi } from 'vitest';
import { buatBusGift } from '../../../runtime/bus-gift';
import { harusLanjutUtuh, PENONTON_UJI } from '../../../runtime/keadaan/bantu-uji';
import { AKSI_PACU, DAFTAR_SISI_PACU } from '../../../shared/pacu';
import { buatIntiPacu } from '.';
import { buatAntreanSinema } from './sinema';
import type { HudLomba, PentasLomba } from './tipe';

const DT = 1 / 120;

/** A record in which every function that is asked for is a spy. */
const pengintai = <T extends object>(isi: Partial<T>) =>
  new Proxy(isi as Record<string, unknown>, { get: (punya, nama: string) => (punya[nama] ??= vi.fn()) }) as T;

/**
 * The defaults take away what would blur the numbers: no scenes, a countdown of one second, no
 * current and no automatic rival. The new round comes after the rules, so that it starts from
 * them; it is also why the first race played here is number 2.
 */
function buka(aturan: object = {}, pentas: Partial<PentasLomba> = {}) {
  const bus = buatBusGift();
  const hud = pengintai<HudLomba>({ sinema: buatAntreanSinema() });
  const game = buatIntiPacu({ bus, hud, pentas: pengintai<PentasLomba>(pentas), acak: () => 0.5 });
  game.atur({ aturan: { sinematik: 'mati', hitungMulai: 1, arusBalik: 0, lawanAuto: 0, ...aturan } });
  game.rondeBaru();
  // The callback runs after each step, so a gift it sends is taken in by the following step, or by
  // a snapshot.
  function main(detik: number, tiapLangkah?: () => void) {
    for (let i = 0; i < detik / DT; i++) {
      game.step(DT);
      tiapLangkah?.();
    }
  }
  return { bus, hud, game, S: game.S, main };
}

describe('the boat race', () => {
  it('holds a gift of the countdown for the start, then gives all its metres', () => {
    const { bus, hud, S, main } = buka();
    // The viewer is called 'constructor' because plain objects inherit a property of that name; a
    // careless lookup by name would find it and spoil the sums.
    bus.ingest('bono', 1, 'constructor');
    main(0.9);
    expect([S.gap, S.diterapkan, vi.mocked(hud.toast).mock.calls.length]).toEqual([0, 0, 1]);
    main(6);
    expect(S.gap).toBeCloseTo(300);
    // The boats lie much closer together than the gap says: 300 m of lead are drawn as about 23 m.
    expect(S.posK - S.posL).toBeCloseTo(23.1, 1);
    expect(Object.entries(S.mvp.kawan)).toEqual([['constructor', { m: 300, av: '' }]]);
  });

  it('names who gave most of the gifts that come in one frame', () => {
    const { bus, hud, main } = buka({ sinematik: 'penuh', panggil: false });
    bus.ingest('bono', 1, 'Budi', '', 'https://a.example/budi');
    bus.ingest('bono', 449, 'Sultan', '', 'https://a.example/sultan');
    main(2 * DT);
    const { kini } = hud.sinema.potret();
    // The two gifts merge into one scene of 1 + 449 = 450, which carries the name and picture of
    // the larger giver, although he came second.
    expect(kini).toMatchObject({ nama: 'Sultan', av: 'https://a.example/sultan', n: 450 });
  });

  it.each([
    ['in its countdown', 7],
    ['in its intro, which they end', 1],
  ])('counts the first race down by rules that come late, %s', (_, detik) => {
    const { game, S, main } = buka({ hitungMulai: 2, sinematik: 'penuh' });
    game.tahan(true);
    main(detik);
    game.atur({ aturan: { hitungMulai: 4, sinematik: 'singkat' } });
    game.tahan(false);
    // The hold kept the countdown from starting, so the late rule of 4 s applies in full: still
    // waiting after 3.9 s, racing after 4.1 s.
    main(3.9);
    expect(S.fase).toBe('siap');
    main(0.2);
    expect(S.fase).toBe('main');
  });

  it.each([
    [200, 'sorak', 'menang', 1],
    [5000, 'sorakLawan', 'kalah', -1],
  ])('ends a race of %i m at its gate and starts the next', (panjang, kind, hasil, win) => {
    const { bus, game, hud, S, main } = buka({ panjang, laju: 20, targetWin: 1, panggil: false });
    const finis: unknown[] = [];
    game.G.onHasil = (isi) => finis.push([isi.hasil, isi.win, Math.floor(Math.max(S.posK, S.posL)), S.juara]);
    bus.ingest(kind);
    // At 20 m/s the road of 200 m takes about 10 s; the other 9.5 s cover the countdown and the
    // result, and end before the third race starts.
    main(panjang / 20 + 9.5);
    expect(finis).toEqual([[hasil, win, panjang, win === 1]]);
    expect([S.fase, S.ronde]).toEqual(['siap', 3]);
    expect(vi.mocked(hud.selamatkan).mock.lastCall?.[1]).toBe(0);
    // Nobody is asked to fill a meter that calls nothing.
    expect(vi.mocked(hud.update).mock.lastCall?.[0].tim.kawan.meter.target).toBe(0);
  });

  it('rows a race to its own end when the road is made shorter, and the next one to the new', () => {
    const { game, S, main } = buka({ panjang: 600, laju: 20 });
    const finis: number[] = [];
    game.G.onHasil = () => finis.push(Math.floor(S.posK));
    // One second of countdown and 15 s at 20 m/s bring the boats to about 300 m, already beyond
    // the new length of 200, so applying it at once would end the race on the spot.
    main(16);
    game.atur({ aturan: { panjang: 200 } });
    game.atur({ aturan: { targetWin: 5 } });
    main(40);
    expect(finis).toEqual([600, 200]);
  });

  it('counts every gift and reports the result when no scene can be shown', () => {
    const laporan = vi.spyOn(console, 'error').mockImplementation(() => {});
    const gagal = () => {
      throw new Error('no picture');
    };
    // A target of one coin makes the call scenes fail as well, not just those of the gifts.
    const { bus, game, main } = buka({ panjang: 200, laju: 20, panggilTarget: 1 }, { mulai: gagal, pesta: gagal });
    const mvp: string[] = [];
    game.G.onHasil = (isi) => void mvp.push(...isi.mvp.kawan.map(({ nama }) => nama));
    bus.ingest('sorak', 1, 'Ani');
    bus.ingest('layang', 1, 'Budi');
    main(12);
    // Budi stands first though Ani gave earlier: the list goes by metres, not by arrival.
    expect(mvp).toEqual(['Budi', 'Ani']);
    laporan.mockRestore();
  });

  it.each([
    [2, 1, false],
    [10, 5, false],
    [10, 6, true],
  ])('%i cheers against %i: clash %s', (kawan, lawan, adu) => {
    const { bus, S, main } = buka();
    bus.ingest('sorak', kawan);
    bus.ingest('sorakLawan', lawan);
    // A cheer is worth 3 m. Thus 30 m against 15 starts no clash but 30 against 18 does, although
    // all of these exceed the threshold of 6.
    main(1.1);
    expect(S.adu !== null).toBe(adu);
    main(11);
    expect(S.gap).toBeCloseTo(3 * (kawan - lawan) + (adu ? 7.5 : 0));
  });

  it('keeps both boats at the gate when a huge gift decides the last metres', () => {
    const { bus, S, main } = buka({ panjang: 200 });
    // One second of countdown and 30 s at 6.5 m/s leave 5 m to the gate.
    main(1 + 195 / 6.5);
    bus.ingest('bono', 100);
    main(6);
    expect(S.hasil).toBe('menang');
    // The finish caps the speed at twice 6.5 m/s, and coasting sheds 0.6 of it per second, so a
    // boat glides less than 13 / 0.6, about 22 m, further.
    expect(S.posK).toBeLessThan(225);
    expect(S.posL).toBeGreaterThan(175);
  });

  it.each([
    ['bono', 'sorakLawan', 'menang'],
    ['nagaHadang', 'sorak', 'kalah'],
  ])('a gift of 45,000 coins (%s) still leads at the gate, against small gifts', (besar, kecil, hasil) => {
    const { bus, S, main } = buka({ arusBalik: 1.5 });
    main(20);
    // Of 450 × 300 = 135,000 m, half of what exceeds 3000 comes later: 66,000 m at 60 m/s last
    // 1100 s, longer than the race, so the push is still there at the gate.
    bus.ingest(besar, 450, 'Sultan');
    let langkah = 0;
    main(280, () => langkah++ % 240 === 0 && bus.ingest(kecil));
    main(10);
    expect(S.hasil).toBe(hasil);
  });

  it('pushes within five seconds all that viewers give up to 1000 coins each', () => {
    const { bus, S, main } = buka({ panggil: false });
    main(2);
    // Ten gifts of 300 m are exactly the 3000 m that one viewer may push at once. The limit holds
    // per viewer, so all 9000 m come without delay.
    for (const nama of ['Ani', 'Budi', 'Cici']) bus.ingest('bono', 10, nama);
    main(5.1);
    expect(S.gap).toBeCloseTo(9000);
  });

  it('lets a flawless player keep the combo through a clash and a new tempo', () => {
    const { bus, game, S, main } = buka({ lawanAuto: 100 });
    const { I, periode, harap } = game.irama;
    let k = 0;
    // Presses at the first step that reaches beat k, and moves on to the next beat only after
    // pressing.
    const dayung = () => I.jalan && I.t >= k * periode() && game.tekan(harap(k++));
    main(100, dayung);
    for (const kind of ['layang', 'gendangPerang']) bus.ingest(kind);
    main(4, dayung);
    // A clash speeds up the drum by 1.25: 96 × 1.25 = 120 beats a minute, or 0.5 s a beat.
    expect([S.adu?.lv, periode()]).toEqual([2, 0.5]);
    game.atur({ aturan: { bpm: 140 } });
    main(20, dayung);
    expect(I).toMatchObject({ meleset: 0, combo: k, cepat: 1 });
  });

  it.each([1.5, 5])('never lets a current of %f throw a huge lead to the other side', (arusBalik) => {
    const { bus, S, main } = buka({ arusBalik, panggilTarget: 10, panggilBonus: 2000, lawanAuto: 0 });
    bus.ingest('bono', 450);
    // Starting from 0, this can only fall, so a final 0 proves that the gap was not negative after
    // any step.
    let terkecil = 0;
    main(10, () => {
      terkecil = Math.min(terkecil, S.gap);
    });
    expect(terkecil).toBe(0);
  });

  it('stands still for a peak while gifts go on counting', () => {
    const { bus, game, S, main } = buka({ sinematik: 'penuh' });
    // The press ends the intro, so the two seconds that follow are one of countdown and one of
    // racing.
    game.tekan('lain');
    main(2);
    bus.ingest('bono');
    const { rata } = S;
    main(2);
    bus.ingest('sorakLawan', 600);
    main(2);
    // The opposing side's 2100 m are 600 cheers of 3 m and two calls of 150 m, all booked while
    // the boats stood still.
    expect([S.rata, S.diterapkan, game.panggil.kali('lawan'), S.dorong.lawan]).toEqual([rata, 601, 2, 2100]);
    main(1);
    expect(S.rata).toBeGreaterThan(rata);
  });

  it('counts the seconds to save a boat by the race’s clock, which a peak stops', () => {
    const { bus, game, hud, main } = buka({ sinematik: 'penuh', panjang: 200, laju: 10, panggil: false });
    const seruan = () => vi.mocked(hud.selamatkan).mock.lastCall;
    game.tekan('lain');
    bus.ingest('sorakLawan', 2);
    main(5.55);
    expect(seruan()).toEqual(['kawan', 15]);
    bus.ingest('bono');
    main(4.5);
    expect(seruan()).toEqual(['kawan', 15]);
    main(3);
    expect(seruan()).toEqual(['lawan', 12]);
  });

  it.each([
    [0, 1],
    [1, 0],
  ])('with the helm at %i is hit by %i logs', (arah, kena) => {
    const { game, S, main } = buka({ kesulitan: 'sulit' });
    game.kemudiSentuh(arah);
    let tabrak = 0;
    main(20, () => {
      // A hit sets the timer to exactly 0.6 and the next step lowers it, so each hit is counted
      // once.
      tabrak += Number(S.tabrakT === 0.6);
    });
    expect(tabrak).toBe(kena);
  });

  it('keeps every waiting gift through a reload in a busy countdown', () => {
    const { bus, game, main } = buka({ hitungMulai: 10 });
    main(6, () => bus.ingest('sorak', 1, 'Ani'));
    const baru = buka();
    baru.game.dariPotret(JSON.parse(JSON.stringify(game.potret())));
    baru.main(5);
    // Six seconds of 120 steps send 720 gifts. The last is still in the bus when the snapshot is
    // taken, and must not be missing.
    expect(baru.S.diterapkan).toBe(720);
    expect(baru.game.regu.orang('kawan', 'Ani')?.koin).toBe(720);
  });

  it.each([
    ['a race', 2, 0],
    ['a countdown', 0, 2],
  ])('seats a viewer in %s by all that he has given in the live, each gift once', (_, sebelum, sesudah) => {
    const { bus, game, main } = buka();
    main(sebelum);
    // He gave 100 coins before the page was open.
    for (const total of [105, 110]) {
      bus.ingest('layang', 1, 'Ani');
      game.koinPenonton('Ani', total);
    }
    main(sesudah || DT);
    // The two gifts add 10 coins to the 100 given earlier. Adding them on top of the reported
    // total of 110 would wrongly give 120.
    expect(game.regu.orang('kawan', 'Ani')).toMatchObject({ koin: 110, lv: 7 });
  });

  it('goes on from a snapshot as if nothing had happened', () => {
    const aturan = { bpm: 120, panggilTarget: 20, panggilBonus: 5, panjang: 600, laju: 10 };
    const mulai = (aturan?: object) => {
      const { bus, hud, game } = buka(aturan);
      return { ...game, bus, hud };
    };
    harusLanjutUtuh({
      ...{ benih: 2, saat: 300, tiap: 4 },
      mulai() {
        const inti = mulai({ ...aturan, kesulitan: 'sulit', targetWin: 1, sinematik: 'penuh', arusBalik: 1.5 });
        // These two begin a clash.
        inti.bus.ingest('meriam', 5, 'Rina');
        inti.bus.ingest('jaring', 4, 'Tono');
        return inti;
      },
      buat: mulai,
      main({ bus, step, atur, tekan, koinPenonton, kemudiSentuh }, pilih) {
        const { by, av } = pilih(PENONTON_UJI);
        // A meter may hold more than a lowered target.
        if (pilih([true, false, false])) atur({ aturan: { panggilTarget: pilih([20, 500]) } });
        if (pilih([true, false, false]))
          bus.ingest(pilih(Object.keys(AKSI_PACU)), pilih([1, 1, 3]), by, 'e', av, pilih([undefined, 5, 99]));
        if (pilih([true, false])) tekan(pilih(['kiri', 'kanan']));
        if (pilih([true, false, false])) koinPenonton(by, pilih([5, 100, 3000]));
        kemudiSentuh(pilih([-1, 0, 1]));
        for (let i = pilih([1, 12, 60, 300]); i > 0; i--) step(DT);
        kemudiSentuh(0);
      },
      // The rules s are compared too, so a game built without these settings has to get them from
      // the snapshot.
      keadaan: ({ S, s, irama, kayu, regu, panggil, potret }) => ({
        ...{ S, s, irama: irama.I, kayu, potret: potret() },
        tim: DAFTAR_SISI_PACU.map((g) => ({ kursi: regu.kursi(g, 99), isi: panggil.isi(g), kali: panggil.kali(g) })),
      }),
      beda: {
        'potret.regu': 'See `tim`.',
        'tim.*.kursi.*.urut': 'It is counted over both teams, and only the order within one matters.',
      },
    });
    const pulih = mulai();
    // A snapshot with a phase that the race does not know is refused.
    expect(pulih.dariPotret({ ...pulih.potret(), S: { fase: 'istirahat', ronde: 1 } })).toBe(false);
  });

  it('goes on with the big moments after a reload, and plays their scenes again', () => {
    const asli = buka({ sinematik: 'penuh' });
    asli.game.tekan('lain');
    asli.bus.ingest('bono', 1, 'Rina');
    asli.bus.ingest('gajah', 2, 'Tono');
    asli.main(1);
    const ulang = vi.fn();
    const pulih = buka({}, { ulang });
    pulih.game.dariPotret(JSON.parse(JSON.stringify(asli.game.potret())));
    expect(ulang.mock.calls.map(([{ kind, n, names }]) => [kind, n, ...names])).toEqual([
      ['bono', 1, 'Rina'],
      ['gajah', 2, 'Tono'],
    ]);
    pulih.main(4);
    // The peak that stopped the race is over by now; the splash that waited behind it plays
    // without stopping the boats.
    expect([pulih.S.jeda, pulih.hud.sinema.potret().kini]).toMatchObject([false, { kind: 'gajah', jenis: 'splash' }]);
  });

  it('shows a clash again after a reload, but no level that a supporter had before', () => {
    const asli = buka();
    asli.bus.ingest('meriam', 5, 'Rina');
    asli.bus.ingest('jaring', 4, 'Tono');
    asli.main(2);
    const pulih = buka();
    expect(pulih.game.dariPotret(asli.game.potret())).toBe(true);
    expect(pulih.hud.adu).toHaveBeenLastCalledWith(expect.objectContaining({ kawan: 150, lawan: 120 }));
    expect(pulih.hud.naik).not.toHaveBeenCalled();
  });
});
