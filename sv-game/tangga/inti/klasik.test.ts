/*
 * Plays whole rounds on a real core: gifts go in through `terimaGift`, `jalankan` lets the seconds
 * pass, and the events and the state are compared with exact times and positions. Events are
 * stamped with the core's own `now`, which moves only with its ticks, so the times come out the
 * same in every run. Each test builds its own core, and the order of its calls matters, since
 * later times count on from the earlier ones.
 */
import { expect, it, vi } from 'vitest';
import { jalankan, rekam } from './bantu-uji';
import { buatIntiTangga } from './klasik';
import type { HasilRondeTangga } from './tipe';

const buat = (aturan: object = {}) => buatIntiTangga({ aturan });

it("throws, hits and flows by the tier's times, and a lane's next push follows without a gap", () => {
  const inti = buat();
  const catatan = rekam(inti, 'gift', 'lepas', 'kena', 'arusSelesai');
  inti.terimaGift({ kind: 'naik2', by: 'Ani' });
  expect(inti.terimaGift({ kind: 'naik2', by: 'Budi', n: 2 })).toMatchObject({ aksi: 'naik2', tangga: 140, antre: 2 });
  jalankan(inti, 25);
  // Budi's two pushes flow as one, so there are two `gift` events for three pushes. His comes at
  // 7.98, a throw of 0.55 s before Ani's flow ends, and so hits at 8.53 just as hers is done.
  expect(catatan).toEqual([
    ...['gift 0.00', 'lepas 0.30', 'kena 0.55', 'gift 7.98', 'lepas 8.28', 'kena 8.53'],
    ...['arusSelesai 8.53', 'arusSelesai 24.52'],
  ]);
  // Three pushes of 140 steps from step 1: 1 + 420 = 421.
  expect([inti.S.pos, inti.tertunda()]).toEqual([421, 0]);
});

it('shows the gifts of a long lane when they come, each once', () => {
  const inti = buat();
  const tampak: string[] = [];
  inti.on('gift', ({ nama }) => tampak.push(nama));
  for (const by of 'abcdefgh') {
    inti.terimaGift({ kind: 'naik3', koin: 99, by });
    jalankan(inti, 3);
  }
  expect(tampak).toEqual([...'abcdefgh']);
  jalankan(inti, 180);
  // Another 180 s empty the lane and add no event: a gift that was shown on arrival is not shown
  // again when its push flows.
  expect([tampak.length, inti.tertunda()]).toEqual([8, 0]);
});

it.each([
  [99, 1],
  [30, 4],
  [1, 300],
])('shows all who give %i coins × %i in one moment at once, not each when the others have pushed', (koin, n) => {
  const inti = buat();
  const tampak: string[][] = [];
  inti.on('gift', ({ per }) => tampak.push(Object.keys(per)));
  const per = Object.fromEntries([...'abcde'].map((nama) => [nama, { n }]));
  inti.terimaGift({ kind: 'naik3', koin, n: 5 * n, per });
  // No tick has run yet, so the one event with all five names must come from within `terimaGift`.
  expect(tampak).toEqual([[...'abcde']]);
  jalankan(inti, 200);
  expect([tampak.length, inti.tertunda()]).toEqual([1, 0]);
});

it('shows the first gift behind the biggest one at once', () => {
  const inti = buat({ sinematik: 'mati' });
  const tampak: string[] = [];
  inti.on('gift', ({ nama }) => tampak.push(nama));
  inti.terimaGift({ kind: 'naik4', koin: 44_999, by: 'Sultan' });
  jalankan(inti, 30);
  inti.terimaGift({ kind: 'naik4', koin: 199, by: 'Dedi' });
  expect(tampak).toEqual(['Sultan', 'Dedi']);
});

it('goes by the coins, not the kind, and refuses what is no kind', () => {
  const inti = buat({ tanggaKoin: 2, likeTangga: 3 });
  expect(inti.terimaGift({ kind: 'turun1', koin: 50 })).toMatchObject({ aksi: 'turun3', tier: 3, tangga: 928 });
  expect(inti.terimaGift({ kind: 'likeNaik', koin: 50 })).toMatchObject({ aksi: 'likeNaik', koin: 0, tangga: 3 });
  // Plain objects inherit a `constructor`, so a bare lookup by kind would find something here.
  expect(inti.terimaGift({ kind: 'constructor' })).toBeNull();
});

it('stops the game for a full cutscene; gifts meanwhile join it or wait, and the next one is short', () => {
  const inti = buat({ puncak: 5000 });
  const catatan = rekam(inti, 'sinemaMulai', 'sinemaGabung', 'sinemaKamera', 'sinemaSelesai', 'lepas', 'kena');
  const raksasa = (ev = '') => inti.terimaGift({ kind: 'naik1', koin: 100, by: 'Ani', ev })?.sinema;
  expect(raksasa()).toBe('penuh');
  jalankan(inti, 1);
  expect(raksasa()).toBe('gabung');
  inti.terimaGift({ kind: 'turun1' });
  jalankan(inti, 6);
  // 7 s have passed and the cutscene ends at 7.20: nobody has moved yet, but the gift that joined
  // is already counted.
  expect([inti.jeda, inti.S.pos, inti.S.sinemaN.naik]).toEqual([true, 1, 2]);
  jalankan(inti, 1);
  // The cutscene's own push hits in the tick after its end, without a throw. The TURUN gift that
  // waited is thrown only then: 0.25 s to the release, 0.2 s more to the hit.
  expect(catatan).toEqual([
    ...['sinemaMulai 0.00', 'sinemaGabung 1.00', 'sinemaKamera 3.00', 'sinemaSelesai 7.20'],
    ...['kena 7.22', 'lepas 7.45', 'kena 7.65'],
  ]);
  // The same gift with a `gratis` event is still accepted, but gets no cutscene.
  expect([raksasa(), raksasa('gratis-maju-follow')]).toEqual(['singkat', null]);
});

it('lets the cards of a short cutscene throw, and keeps them out of snapshots', () => {
  const inti = buat({ sinematik: 'singkat' });
  inti.on('gift', (dorong) => {
    dorong.vis = Object.keys(dorong.per).map((nama) => ({ nama }));
  });
  inti.terimaGift({ kind: 'naik4', n: 2, per: { Ani: { n: 1 }, Budi: { n: 1 } } });
  expect(inti.S.acara[0].g.vis).toEqual([{ nama: 'Ani' }]);
  // `vis` is still on the waiting entry at this moment, so it is the snapshot that leaves it out.
  expect(JSON.stringify(inti.potret())).not.toContain('"vis"');
});

it('wins after the countdown, which only a stronger TURUN cancels and no cutscene interrupts near its end', () => {
  const inti = buat({ detikLambat: 1.6 });
  const catatan = rekam(inti, 'hitungMulai', 'batal', 'menang', 'rondeBaru');
  inti.ke(1000);
  inti.terimaGift({ kind: 'naik2' });
  jalankan(inti, 1);
  inti.terimaGift({ kind: 'turun1', by: 'Ani' });
  jalankan(inti, 2);
  // Ani's TURUN is weaker than the NAIK flow that is still running, so he stays at the top and the
  // countdown goes on.
  expect([inti.S.pos, inti.status().fase]).toEqual([1000, 'puncak']);
  inti.terimaGift({ kind: 'turun2', by: 'Budi' });
  jalankan(inti, 9);
  expect(catatan).toEqual(['hitungMulai 0.02', expect.stringMatching(/^batal \S+ Budi$/)]);

  inti.ke(1000);
  jalankan(inti, 9);
  expect(inti.sisaHitung()).toBeCloseTo(2.82);
  expect(inti.terimaGift({ kind: 'naik4' })?.sinema).toBe('singkat');
  jalankan(inti, 6);
  // 21 s had passed with 2.82 s to go, and the win comes at 23.82: the cutscene of `naik4` did not
  // hold up the countdown. The new round follows 3 s later.
  expect(catatan.slice(2)).toEqual(['hitungMulai 12.02', 'menang 23.82', 'rondeBaru 26.82']);
  expect(inti.status()).toMatchObject({ fase: 'main', ronde: 2, win: 1, streak: 1 });
});

it('loses when wall 2 breaks; the rest of the push waits out the result and hits the new wall', () => {
  const inti = buat({ bawah: 100, hpTembok: 1000 });
  const hasil: HasilRondeTangga[] = [];
  inti.on('kalah', (satu) => hasil.push(satu));
  inti.setTembok(1, 91);
  inti.setTembok(2, 125);
  inti.ke(50);
  inti.terimaGift({ kind: 'turun3', by: 'Ani' });
  inti.terimaGift({ kind: 'likeNaik', by: 'UJI · Budi' });
  jalankan(inti, 10);
  const tertunda = inti.tertunda();
  jalankan(inti, 1);
  // The rest of the push must not shrink while the result is shown.
  expect([inti.status().fase, inti.tertunda()]).toEqual(['kalah', tertunda]);
  jalankan(inti, 10);
  // Of 500 steps down the like takes back one. 49 lead to step 1, 91 break wall 1, 101 lead down
  // to wall 2 and 125 break it; the last 133 hit the new wall 1 and leave 867.
  expect(inti.status()).toMatchObject({ ronde: 2, pos: 1, t1: 1000 - (499 - 49 - 91 - 101 - 125), win: -1 });
  expect(hasil).toMatchObject([{ penentu: 'Ani', mvp: { maju: null, mundur: { nama: 'Ani', m: 500 } } }]);
  expect(hasil[0].top).toEqual({ maju: [], mundur: [{ nama: 'Ani', koin: 30, tangga: 500 }] });
});

it('keeps a rest that breaks through the new walls too', () => {
  const inti = buat({ bawah: 100, hpTembok: 100 });
  // From step 1 a round is lost after 100 + 101 + 100 = 301 steps. Two rounds use up 602, and the
  // last 40 leave the third round's wall 1 at 60.
  inti.terapkanGeser(-(2 * 301 + 40));
  jalankan(inti, 7);
  expect(inti.status()).toMatchObject({ ronde: 3, streak: -2, t1: 60 });
});

it.each([
  [4.5, []],
  [3, ['aduLepas 5.78 turun']],
])('announces the end of a duel only when it lasted: TURUN comes after %d s', (tunda, lepas) => {
  const inti = buat();
  const catatan = rekam(inti, 'aduMulai', 'aduLepas');
  inti.terimaGift({ kind: 'naik1' });
  jalankan(inti, tunda);
  inti.terimaGift({ kind: 'turun1' });
  jalankan(inti, 8);
  // The duel starts when TURUN hits, 0.45 s after the gift. From 3.45 to 5.78 is long enough for
  // `aduLepas`; the one that starts at 4.95 ends without it.
  expect([catatan, inti.S.adu.on]).toEqual([[`aduMulai ${tunda + 0.45}`, ...lepas], false]);
});

it('hops one step at a time, longer at a landing, and by itself at the edge of a tread', () => {
  const inti = buat();
  const catatan = rekam(inti, 'mendarat');
  inti.ke(9);
  for (let i = 0; i < 2; i++) {
    expect([inti.lompat(), inti.lompat()]).toEqual([true, false]);
    jalankan(inti, 1);
  }
  // The second hop starts at 1.00 from step 10, a landing, and takes 0.40 s instead of 0.28.
  expect([catatan, inti.S.pos]).toEqual([['mendarat 0.28', 'mendarat 1.40'], 11]);
  jalankan(inti, 0.7, { maju: true });
  expect(inti.S.pos).toBe(12);
  inti.atur({ dOtomatis: false });
  jalankan(inti, 3, { maju: true });
  expect(inti.S.pos).toBe(12);
  inti.panjat(true);
  jalankan(inti, 3);
  // One press every 0.36 s makes about eight hops in 3 s, from 12 to 20, even with `dOtomatis`
  // off.
  expect(inti.S.pos).toBeCloseTo(20, 0);
});

it('takes new rules in mid-round without repairing a wall', () => {
  const inti = buat();
  inti.setTembok(1, 400);
  inti.ke(900);
  inti.atur({ hpTembok: 5000, puncak: 300, bentuk: 'lurus' });
  // The damaged wall keeps its 400, the whole one takes the new 5000, and he is brought down from
  // 900 to the new summit.
  expect([inti.status(), inti.J]).toMatchObject([
    { pos: 300, t1: 400, t2: 5000 },
    { puncak: 300, bentuk: 'lurus' },
  ]);
  expect(inti.ke(-50)).toBe(1);
});

it('loses no gift to a listener that throws', () => {
  const inti = buat({ puncak: 5000 });
  const lapor = vi.spyOn(console, 'error').mockImplementation(() => {});
  const lepas = inti.on('gift', () => {
    throw new Error('no card');
  });
  inti.terimaGift({ kind: 'naik4' });
  lepas();
  inti.terimaGift({ kind: 'naik1' });
  // The steps of both gifts are pending, though the listener threw on the first; it was removed
  // before the second, hence one report.
  expect([inti.tertunda(), lapor.mock.calls.length]).toEqual([2010, 1]);
  lapor.mockRestore();
});

it('refuses what is no snapshot, and drops the damaged parts of one that is', () => {
  const asal = buat();
  for (const by of ['Ani', 'Budi']) asal.terimaGift({ kind: 'naik2', by });
  jalankan(asal, 1);
  const potret = asal.potret();
  const inti = buat();
  for (const salah of [null, [], { ...potret, pos: '3' }, { ...potret, tembok: [null, {}, {}] }]) {
    // `now` is still 0, so a refused snapshot has left the core as it was.
    expect([inti.dariPotret(salah), inti.S.now]).toEqual([false, 0]);
  }
  const [entri] = potret.antre.naik2.daftar;
  const rusak = {
    ...{ ...potret, adu: null, hop: {}, win: 'x', acara: [{ t: 1 }], sinema: { t: 0, dur: 7, sisi: 'x' } },
    arus: [...potret.arus, { sisa: null }],
    antre: {
      naik2: { n: 99, daftar: [{ ...entri, per: null }, { ...entri, n: -1 }, 'x'] },
      'naik.layanganTarik': { daftar: [entri] },
    },
  };
  // The count of 99 is not believed: one entry of one push is left. The entry without `per` is
  // kept, while the negative one, the text and the lane of the other version are dropped.
  expect([inti.dariPotret({ S: rusak }), inti.antrean()]).toEqual([true, { naik2: 1 }]);
  jalankan(inti, 20);
  // Ani's flow and Budi's push both arrive in full: 1 + 140 + 140 = 281.
  expect(inti.status()).toMatchObject({ pos: 281, win: 0 });
});
