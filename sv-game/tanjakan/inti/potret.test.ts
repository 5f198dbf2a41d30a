/*
 * Checks that a round outlives its snapshot. The tests play on a core from `buatInti`, take
 * `potret`, send it through JSON and hand it to `periksaPotret` or to `dariPotret` of a fresh
 * core. Damaged records come first, then fixed and random rounds that change pages midway,
 * compared with what an unbroken run gives. The last tests cover names still to be announced and
 * pushes the duel has already counted.
 */
import { describe, expect, it } from 'vitest';
import { harusLanjutUtuh, PENONTON_UJI } from '../../runtime/keadaan/bantu-uji';
import { adalahRekam, type Rekam } from '../../shared/bersih/saring';
import { AKSI_TANJAKAN } from '../../shared/tanjakan/tabel';
import { perTim } from '../../shared/tim';
import { buatInti } from './bantu-uji';
import { gabungAntreBus, type PotretTanjakan, periksaPotret } from './potret';

type Uji = ReturnType<typeof buatInti>;
/**
 * What a stored snapshot goes through: undefined fields vanish, NaN becomes null, and nothing is
 * shared with the core it came from.
 */
const lewatJson = (isi: unknown) => JSON.parse(JSON.stringify(isi));

/** A record with some of its values, however deep, replaced. */
const gabung = (asli: unknown, ubahan: unknown): unknown =>
  adalahRekam(asli) && adalahRekam(ubahan)
    ? { ...asli, ...Object.fromEntries(Object.entries(ubahan).map(([k, nilai]) => [k, gabung(asli[k], nilai)])) }
    : ubahan;

/** The snapshot of a running round, changed as a damaged or foreign record might be. */
function periksa(ubahan: Rekam = {}): PotretTanjakan | null {
  const { inti, mulai } = buatInti();
  mulai();
  // The changes go in after the JSON trip, so that an undefined in `ubahan` still reaches the
  // check.
  return periksaPotret(gabung(lewatJson(inti.potret()), ubahan));
}

describe('a stored snapshot', () => {
  it.each<[string, Rekam]>([
    ['another format', { v: 2 }],
    ['an unknown phase', { S: { fase: 'jeda' } }],
    ['round 0', { S: { ronde: 0 } }],
    ['a round that is text', { S: { ronde: '3' } }],
    ['an arena too short', { S: { aturan: { panjangArena: 900 } } }],
    ['a wall without hit points', { S: { aturan: { hpTembok: 0 } } }],
    ['no car', { car: null }],
  ])('is refused with %s', (_, ubahan) => {
    // The unchanged snapshot has to pass, or a refusal below would prove nothing about the change.
    expect(periksa()).not.toBeNull();
    expect(periksa(ubahan)).toBeNull();
  });

  it('loses only its bad entries, and the indices follow', () => {
    const dorongan = (kind: string) => ({ kind, g: 'bantuan', m: 5, n: 1 });
    const potret = periksa({
      pushes: ['nitro', 'roket', 'bonus', 'constructor', 'jet'].map(dorongan),
      slot: [
        { kind: 'roket', p: [1, 1, -1, 7.5, 99, 0] },
        { kind: 'jet', p: [4], siapa: [['Ani', 2, 'http://a']] },
      ],
      pickups: [3, 3, -1, 2.5, 10_000],
      tim: { like: 'musuh', foo: 'musuh', sapi: 'teman' },
      tertunda: [
        { kind: 'roket', n: 0.4 },
        { kind: 'sapi', n: 1.6, names: ['a', 'b', 'c', 'd'], koin: 2e6, siapa: { '': { n: 1 }, Ani: { n: 1 } } },
      ],
      adu: { momen: { fase: 'tunggu' } },
      kabar: [
        null,
        { kind: 'constructor', by: 'Ani', sisi: 'maju' },
        { kind: 'roket', by: '', sisi: 'maju' },
        { kind: 'roket', by: 'Ani', sisi: 'maju', n: -3, meter: '9', av: 'http://a' },
      ],
    });
    // `nitro` and `constructor` are no pushes that can be kept, so the old indices 1, 2 and 4
    // become 0, 1 and 2.
    expect(potret?.pushes.map((p) => p.kind)).toEqual(['roket', 'bonus', 'jet']);
    // Of the first slot's indices only 1 survives, once, as 0: the others are a repeat, out of
    // range, fractional or point at the dropped `nitro`. The second slot's 4 becomes 2, and its
    // plain http avatar is emptied.
    expect(potret?.slot).toMatchObject([{ p: [0] }, { p: [2], siapa: [['Ani', 2, '']] }]);
    expect([potret?.pickups, potret?.tim, potret?.adu.momen]).toEqual([[3], { like: 'musuh' }, null]);
    // 0.4 of a gift rounds to none and drops out, while 1.6 becomes 2. The fourth name, the
    // nameless sender and the oversized coin value go too.
    expect(potret?.tertunda).toMatchObject([{ kind: 'sapi', n: 2, names: ['a', 'b', 'c'], siapa: { Ani: { n: 1 } } }]);
    expect(potret?.tertunda[0]).not.toHaveProperty('koin');
    // One bad field does not cost the entry: -3 becomes 1, and the text '9' counts as 0 metres.
    expect(potret?.kabar).toEqual([{ kind: 'roket', by: 'Ani', sisi: 'maju', n: 1, meter: 0, ev: '', av: '' }]);
    // A snapshot without the list is still accepted.
    expect(periksa({ kabar: undefined })?.kabar).toEqual([]);
  });

  it('keeps the car on the road when a wheel has a value of another type', () => {
    const { inti, main, G } = buatInti();
    const potret = lewatJson(inti.potret());
    // Text in `comp` would make the spring's speed in `langkahRoda` NaN, and with it the force on
    // the car.
    potret.car.roda[0] = { comp: 'x', cx: true, putar: 4 };
    inti.dariPotret(potret);
    main(1);
    expect(G.car?.x).toBeCloseTo(3.4, 1);
    // The sound value beside the two bad ones is kept.
    expect(G.car?.roda[0].putar).toBeCloseTo(4, 1);
  });
});

it('merges gifts that came during a result by kind and coin value', () => {
  const entri = (n: number, koin?: number) => ({
    kind: 'roket',
    n,
    names: ['Ani'],
    per: { Ani: { n, ev: 'r' } },
    koin,
  });
  // Later calls ignore the return value, so the merging has to happen in this very list. The entry
  // without a coin value stays apart from the two at 5 coins, whose 2 and 3 units add up to 5.
  const daftar = gabungAntreBus([], entri(1));
  gabungAntreBus(daftar, entri(2, 5));
  gabungAntreBus(daftar, { ...entri(3, 5), names: ['Ani', 'Budi'] });
  expect(daftar).toMatchObject([{ n: 1 }, { n: 5, koin: 5, names: ['Ani', 'Budi'], per: { Ani: { n: 5 } } }]);
});

describe('a round that is taken over by another page', () => {
  // Gifts by the second in which they arrive. They crowd around seconds 5 to 7, where several of
  // the moves below fall, so that a page is also replaced with pushes fresh or under way.
  const GIFT: Record<number, (u: Uji) => void> = {
    0: ({ bus }) => bus.ingest('trukKawan', 2, 'Ani', 'a'),
    5: ({ bus }) => bus.ingest('jet', 1, 'Budi', 'b'),
    6: ({ bus }) => {
      bus.ingest('jetKawan', 1, 'Citra', 'c');
      bus.ingest('like', 30, 'Dedi');
      bus.ingest('tukang', 1, 'Eka');
    },
    7: ({ bus }) => {
      bus.ingest('roket', 3, 'Ani', 'r', '', 30);
      bus.ingest('kuras', 2, 'Budi');
    },
    20: ({ bus }) => bus.ingest('winTambah', 2, 'Ani'),
    40: ({ bus }) => bus.ingest('jetKawan', 1, 'Citra', 'c'),
  };

  /** Plays the gifts; the page is replaced at the given second. */
  function mainkan(pindah: number) {
    let uji = buatInti();
    // Each second runs in two halves with the move between them, so a snapshot is taken half a
    // second after that second's gifts.
    for (let t = 0; t < 62; t++) {
      GIFT[t]?.(uji);
      uji.main(0.5);
      if (t === pindah) {
        const baru = buatInti();
        expect(baru.inti.dariPotret(lewatJson(uji.inti.potret()))).toBe(true);
        // From here on the gifts and steps go to the new page alone.
        uji = baru;
      }
      uji.main(0.5);
    }
    const { inti, S } = uji;
    const { papan, win, hp, bensin, jarak } = inti.keadaanHud();
    const { menangRonde } = inti.effects.adu.st;
    return {
      ronde: [S.ronde, S.fase, S.hasil, win, inti.tertunda(), S.diterapkan],
      papan,
      menangRonde,
      angka: [hp, bensin, jarak].map(Math.round),
    };
  }

  // No second equals -1, so this run is never moved and serves as the yardstick.
  const utuh = mainkan(-1);
  it.each([0, 3, 5, 6, 7, 8, 15, 20, 30, 45])('ends as if nothing had happened, moved at second %i', (detik) => {
    const pindah = mainkan(detik);
    // Wall, fuel and distance may drift by up to 12, as the physics need not repeat exactly;
    // everything else must be equal.
    expect(pindah.angka.every((n, i) => Math.abs(n - utuh.angka[i]) <= 12)).toBe(true);
    expect({ ...pindah, angka: [] }).toEqual({ ...utuh, angka: [] });
  });

  it.each([3, 4, 5, 6, 7, 8, 9, 10, 11, 12, 15, 17, 18, 19, 20, 21, 23, 24, 25, 27, 33])(
    'has the same whole state after %i moments',
    (saat) => {
      const buat = () => {
        const uji = buatInti();
        // Lifts the two snapshot methods to the top level for `harusLanjutUtuh`.
        return { ...uji, potret: uji.inti.potret, dariPotret: uji.inti.dariPotret };
      };
      // Odd runs draw from every action, even ones from four, which makes repeats of the same kind
      // far likelier.
      const kinds = saat % 2 > 0 ? Object.keys(AKSI_TANJAKAN) : ['nitro', 'perisai', 'lumpur', 'winTambah'];
      const aturan = {
        ...{ hpTembok: saat > 30 ? 100 : 900, tahanFinish: 7, jedaHasil: 4, targetWin: 2 },
        ...{ meterLike: 1, likeMaksKoin: 3, likeTim: 'bantuan' },
      };
      harusLanjutUtuh({
        ...{ saat, tiap: saat, benih: saat },
        mulai() {
          const uji = buat();
          uji.inti.atur({ aturan });
          // Some rounds are about to be won; the last has a wall that breaks.
          if (saat % 3 === 0 && uji.G.car && uji.G.track) uji.G.car.x = uji.G.track.finish + 5;
          return uji;
        },
        buat,
        main({ bus, main, input, inti }, pilih) {
          // Every choice goes through `pilih`; a value listed twice is there to come up more
          // often.
          const { by, av } = pilih(PENONTON_UJI);
          if (pilih([true, false, false]))
            bus.ingest(pilih(kinds), pilih([1, 1, 3]), by, 'e', av, pilih([undefined, 5, 30]));
          Object.assign(input, { gas: pilih([true, true, false]), rem: pilih([true, false, false]) });
          main(pilih([0.1, 0.5, 3]));
          // A vehicle on its way sets out anew on the new page, and no key is held there.
          const { pendorong, tertunda } = inti.effects;
          const datang = () => pendorong.aktor.filter(({ fase }) => fase === 'datang');
          // Runs on for at most 60 seconds, ending early once nothing is deferred, queued or on
          // its way.
          main(60, () => [...tertunda(), ...pendorong.antre, ...datang()].length === 0);
          Object.assign(input, { gas: false, rem: false });
          if (pilih([true, false, false, false])) inti.akhiri(pilih(['menang', 'kalah']));
          // During a result this takes the gifts out of the bus.
          inti.potret();
        },
        keadaan({ G, S, inti, main }) {
          // Every step finds out anew what pulls at the car.
          main(1 / 60);
          const { papan, adu, pendorong } = inti.effects;
          // A Map would come out of JSON as an empty object, so the senders are laid out as plain
          // records.
          const pengirim = perTim((tim) => Object.fromEntries(adu.st.pengirim[tim]));
          const bagian = { papan: papan.potret(), adu: { ...adu.st, pengirim }, slot: pendorong.potretSlot(S.pushes) };
          return { S, t: G.t, tim: G.tim, car: G.car, jeriken: G.jeriken, ...bagian };
        },
        beda: {
          'S.pushes.*.tahan': 'A push that is not held may also say nothing of it.',
          'S.lajuTertahan': 'Found out anew before it is read.',
          'S.detikAkhir': 'The second of a hold that was last heard; a new page begins with the next.',
        },
      });
    },
  );

  it('names who was still to be named, in their order, but not behind a result', () => {
    const kabar = (by: string, meter: number) => ({ kind: 'roket', by, sisi: 'maju' as const, n: 1, meter });
    // Two names the old page had not announced yet. Budi's has more metres but comes second, which
    // tells order of arrival from order of size.
    const lama = buatInti({ belumDibaca: () => [kabar('Ani', 50), kabar('Budi', 500)] });
    lama.mulai();
    lama.inti.akhiri('menang');
    const disebut: string[] = [];
    const baru = buatInti({ susulkan: ({ by }) => void disebut.push(by) });
    baru.inti.dariPotret(lewatJson(lama.inti.potret()));
    baru.main(1);
    // While the result is still shown nobody is named, and a snapshot taken now has to hand both
    // names on again.
    expect([disebut, baru.inti.potret()?.kabar.length]).toEqual([[], 2]);
    // Stops as soon as the result is over; the second after it leaves time for the names.
    baru.main(30, () => baru.S.fase !== 'hasil');
    baru.main(1);
    expect([disebut, baru.inti.potret()?.kabar]).toEqual([['Ani', 'Budi'], []]);
  });

  it('counts a push that the duel has counted only once', () => {
    const uji = buatInti();
    uji.mulai();
    uji.bus.ingest('trukKawan', 4, 'Ani');
    uji.bus.ingest('trukLawan', 4, 'Budi');
    // Long enough for the duel to count both pushes before the page changes.
    uji.main(2.5);
    const baru = buatInti();
    baru.inti.dariPotret(lewatJson(uji.inti.potret()));
    baru.main(0.5);
    // A second count after the restore would show as more than 200 on either side.
    expect(baru.inti.keadaanHud().adu).toMatchObject({ mJ: 200, mM: 200, nJ: 'Ani', nM: 'Budi' });
  });
});
