/*
 * Drives the pusher queue inside a core made by buatInti and checks what happens between a gift
 * and its push. The tests build that core with buatAntre, send gifts through trigger or
 * bus.ingest, move time on with main, and then compare the queue, the pushers and S. The view
 * hooks write into catatan, which is emptied before each test, so the order of its entries shows
 * the order of events.
 */
import { beforeEach, describe, expect, it } from 'vitest';
import { daftarkanKendaraanTingkat } from '../../shared/tanjakan/tabel';
import type { AktorPendorong, KaitPendorong } from '../tipe';
import { MAKS_ANTRE_KIRIMAN } from './antre-datang';
import { buatInti } from './bantu-uji';

let catatan: string[];
/**
 * The count is read when the hook fires, so a vehicle that joins is logged with the running total
 * of the pusher that took it in: tambah 2, tambah 3 and so on.
 */
const catat = (nama: string) => (a: AktorPendorong) => void catatan.push(`${nama} ${a.kind} ${a.n}`);

function buatAntre(kait: KaitPendorong = {}) {
  // kait is spread last, so a hook given by a test replaces the logger of the same name.
  const uji = buatInti({ pendorong: { tiba: catat('tiba'), tambah: catat('tambah'), pergi: catat('pergi'), ...kait } });
  uji.mulai();
  return { ...uji, antre: uji.inti.effects.pendorong };
}
beforeEach(() => {
  catatan = [];
});

describe('a gift', () => {
  it('pushes when its vehicle reaches the car; the vehicles behind it join in', () => {
    const { antre, S, main } = buatAntre();
    antre.trigger('gokartKawan', 5, ['Ani']);
    // The first vehicle carries the push of all five units. The other four carry 0 and only raise
    // the count when they join.
    expect(antre.antre.map(({ n, dorong }) => [n, dorong])).toEqual([
      [1, 5],
      [1, 0],
      [1, 0],
      [1, 0],
      [1, 0],
    ]);
    expect(antre.antre[2].mulai - antre.antre[1].mulai).toBeCloseTo(0.2, 9);
    main(0.8);
    expect(S.pushes).toEqual([]);
    main(1.2);
    expect(catatan).toEqual(['tiba gokartKawan 1', ...[2, 3, 4, 5].map((n) => `tambah gokartKawan ${n}`)]);
    expect(S.pushes).toMatchObject([{ n: 5, mT: 50, by: 'Ani' }]);
    // Five vehicles of one sender give one entry, because their units are added up under the name.
    expect([...antre.aktor[0].siapa]).toEqual([['Ani', { n: 5, av: '' }]]);
    main(10);
    expect([catatan.at(-1), antre.count()]).toEqual(['pergi gokartKawan 5', 0]);
  });

  it('of a huge streak queues a bounded number of vehicles and loses no unit', () => {
    const { antre, main } = buatAntre();
    antre.trigger('mobil', 999_000, ['Ani']);
    const daftar = antre.antre;
    expect(daftar).toHaveLength(MAKS_ANTRE_KIRIMAN);
    // However short the bounded list is, its vehicles together still stand for all units of the
    // streak.
    expect(daftar.reduce((n, satu) => n + satu.n, 0)).toBe(999_000);
    main(3);
    expect(antre.aktor[0].pushes).toMatchObject([{ n: 999_000 }]);
  });

  it('goes on after a later gift of the same kind was sent behind it', () => {
    const { antre } = buatAntre();
    antre.trigger('roket', 20, ['Ani']);
    antre.trigger('roket', 1, ['Budi']);
    const [pertama, kedua] = antre.antre;
    // With 0.125 s between rockets, Ani's twenty take 20 × 0.125 = 2.5 s, and that is when Budi's
    // turn comes.
    expect(kedua.mulai - pertama.mulai).toBeCloseTo(0.125, 9);
    expect(antre.antre.at(-1)).toMatchObject({ nama: 'Budi', mulai: pertama.mulai + 2.5 });
  });
});

describe('a burst', () => {
  it('of hundreds of gifts a second keeps no gift waiting for long, and loses none', () => {
    const { inti, antre, bus, main, S } = buatAntre();
    inti.atur({ aturan: { hpTembok: 100_000 } });
    // Eight gifts per step of 1/60 s are 480 a second, kept up for 1500 steps or 25 s, with the
    // two kinds taking turns.
    for (let i = 0; i < 12_000; i++) {
      bus.ingest(i % 2 ? 'gokartKawan' : 'gokartLawan', 1, `P${i}`);
      if (i % 8 === 7) main(1 / 60);
    }
    // Taken right after the flood, when a pusher that kept all its senders could hold thousands of
    // names.
    const siapa = antre.aktor.map((a) => a.siapa.size);
    main(12);
    expect([inti.tertunda(), S.diterapkan, S.fase]).toEqual([0, 12_000, 'main']);
    expect(Math.max(...siapa)).toBeLessThan(1000);
  });

  it('of streaks that waited for a result together keeps no gift waiting for long either', () => {
    const { inti, bus, main, S } = buatAntre();
    for (let i = 0; i < 100; i++) bus.ingest('gokartKawan', 40, `P${i}`);
    main(14);
    // diterapkan counts units, not gifts: 100 streaks of 40 make 4000.
    expect([inti.tertunda(), S.diterapkan]).toEqual([0, 4000]);
  });

  it('lets eight vehicles appear in one frame and thirty of a team arrive at once', () => {
    const { antre, main } = buatAntre();
    const maju = [
      'roket',
      'jetKawan',
      'gokartKawan',
      'trukKawan',
      'buldoserKawan',
      'ojol',
      'bajaj',
      'pikapSayur',
      'busTelolet',
    ];
    for (const kind of [...maju, 'trukTangki']) antre.trigger(kind, 100, ['Ani']);
    // Ten kinds are waiting by now, yet a single frame lets only eight vehicles in.
    main(1 / 60);
    expect(antre.count()).toBe(8);
    let terbanyak = 0;
    for (let i = 0; i < 60; i++) {
      main(1 / 60);
      terbanyak = Math.max(terbanyak, antre.aktor.filter((a) => a.fase === 'datang').length);
    }
    expect(terbanyak).toBe(30);
    // A kind that comes later must still appear within two frames, whatever the earlier gifts have
    // queued.
    antre.trigger('sapi', 1, ['Budi']);
    main(2 / 60);
    expect(antre.aktor.some((a) => a.kind === 'sapi')).toBe(true);
  });

  it('of likes sends three hearts and applies the others at once', () => {
    const { antre, S, main } = buatAntre();
    for (const nama of ['A', 'B', 'C', 'D']) antre.trigger('like', 1, [nama]);
    antre.trigger('like', 2, ['B']);
    // B's two later likes join the heart it already has waiting, 1 + 2 = 3. D finds three hearts
    // queued and pushes without one.
    expect(antre.antre.map(({ nama, n }) => [nama, n])).toEqual([
      ['A', 1],
      ['B', 3],
      ['C', 1],
    ]);
    expect(S.pushes).toMatchObject([{ kind: 'like', by: 'D' }]);
    main(0.5);
    // A heart is pushing by now, so E's like goes straight to it.
    antre.trigger('like', 1, ['E']);
    expect(antre.aktor.find((a) => a.fase === 'dorong')?.siapa.has('E')).toBe(true);
  });
});

it('gives back what has not pushed yet, by kind and coin value', () => {
  const { antre, main } = buatAntre();
  antre.trigger('roket', 2, [], { Ani: { n: 2, av: 'https://a/1' } });
  main(0.1);
  // The coin value sets this gift apart from the first, so the same kind comes back as two
  // entries.
  antre.trigger('roket', 3, ['Budi'], null, 30);
  const siapa = (isi: object) => Object.assign(Object.create(null), isi);
  expect(antre.bersihkan()).toEqual([
    { kind: 'roket', n: 3, names: ['Budi'], siapa: siapa({ Budi: { n: 3, av: '' } }), koin: 30 },
    { kind: 'roket', n: 2, names: ['Ani'], siapa: siapa({ Ani: { n: 2, av: 'https://a/1' } }) },
  ]);
  expect([antre.count(), antre.antre, antre.tertunda()]).toEqual([0, [], []]);
});

it('holds a vehicle for as long as the view wants', () => {
  let tahan = true;
  const { antre, G, S, main } = buatAntre({ tahanPergi: () => tahan });
  // One flag serves both holds. tahanTiba is removed first, so that the pusher can arrive while
  // tahanPergi still keeps it from leaving.
  G.tahanTiba = () => tahan;
  antre.trigger('gokartKawan', 1, ['Ani']);
  main(3);
  expect(S.pushes).toEqual([]);
  G.tahanTiba = undefined;
  main(8);
  // The push has run out and left the list, but the pusher stays in dorong until the view lets it
  // go.
  expect(antre.aktor).toMatchObject([{ fase: 'dorong', pushes: [] }]);
  tahan = false;
  main(2);
  expect(antre.count()).toBe(0);
});

it('knows the tiered vehicles once, however often they are registered', () => {
  daftarkanKendaraanTingkat();
  const { antre } = buatAntre();
  // punya can be handed to map on its own because it does not use this.
  expect(['ojol', 'wilayahMaju', 'badai', 'nitro'].map(antre.punya)).toEqual([true, true, false, false]);
});
