import { describe, expect, it } from 'vitest';
import type { Tim } from '../sv-game/shared/tim';
import { bukaBaris, NAMA_BARIS, type Pemberian } from './momen/main';
import type { Permainan } from './momen/permainan';

// The moments at which viewers spend most, in every game, mode and view with default settings: the service's rules, the core
// and the view's own queues, without a page.

/** So long it takes to read a name, s. */
const TERBACA = 2;
/** Within so many seconds who gives 99 coins or more has been named, and who gives the greatest gift. */
const DISEBUT = 60;
const SULTAN_DISEBUT = 20;
const SULTAN = { by: 'Sultan', koin: 44_999 };

const lawan = (i: number): Tim => (i % 2 ? 'mundur' : 'maju');

/** Two fans of two teams answer each other for ten minutes. */
const bergantian = (koin: number, selang: number): Pemberian[] =>
  Array.from({ length: 600 / selang }, (_, i) => ({
    saat: i * selang,
    by: i % 2 ? 'Budi' : 'Ani',
    tim: lawan(i),
    koin,
  }));

/** Five give at once, again and again. */
const berlima = (koin: number, setim: boolean): Pemberian[] =>
  Array.from({ length: 10 }, (_, i) => ({
    saat: 20 * Math.floor(i / 5) + 0.3 * (i % 5),
    by: `P${i % 5}`,
    tim: setim ? 'maju' : lawan(i),
    koin,
  }));

/** The greatest gift, so many seconds before or after small ones of his own team and the other. */
function sultan(koin: number, selisih: number, tim: Tim): Pemberian[] {
  const kecil = Array.from({ length: 6 }, (_, i) => ({
    saat: 10 + 0.5 * i,
    by: ['Ani', 'Budi', 'Cici', 'Dedi'][i % 4],
    tim: lawan(i),
    koin,
  }));
  return [...kecil, { saat: 10 + selisih, tim, ...SULTAN }].sort((a, b) => a.saat - b.saat);
}

/** What the viewers saw. */
interface Catatan {
  /** The longest time from a gift until its giver's name had been there to be read, s, and whose. */
  terlama: Record<string, number>;
  /** The longest time for which the game stood still, and the share of the time in which it ran. */
  diam: number;
  jalan: number;
  /** Cards that tell far more than the one they name has given. */
  salah: string[];
  /** What the rankings of all rounds have for each giver. */
  papan: Record<string, number>;
}

async function mainkan(baris: string, naskah: readonly Pemberian[], sesudah: number): Promise<Catatan> {
  const { permainan, jalan, kirim } = await bukaBaris(baris);
  const terlama: Record<string, number> = {};
  const salah = new Set<string>();
  const ronde = new Map<number, Readonly<Record<string, number>>>();
  /** Gifts whose giver has not been named since, and since when each name shows without a pause. */
  const belum = new Map<string, number>();
  const tampak = new Map<string, number>();
  const diberi = new Map<string, number>();
  let [t, diam, diamTerlama, diamSemua] = [0, 0, 0, 0];

  function amati() {
    t += 0.1;
    diam = permainan.diam() ? diam + 0.1 : 0;
    if (diam > 0) diamSemua += 0.1;
    diamTerlama = Math.max(diamTerlama, diam);
    const kini = new Set<string>();
    for (const { tempat, nama, n = 0 } of permainan.sebutan()) {
      kini.add(nama);
      // The others may be counted beside him, but not for more than he has given.
      if (n > 2 * (diberi.get(nama) ?? 0) + 1)
        salah.add(`${tempat}: ${nama} ×${n}, of which ${diberi.get(nama)} are his`);
    }
    for (const nama of tampak.keys()) if (!kini.has(nama)) tampak.delete(nama);
    for (const nama of kini) {
      if (!tampak.has(nama)) tampak.set(nama, t);
      if (t - tampak.get(nama)! >= TERBACA - 0.05) belum.delete(nama);
    }
    for (const [nama, sejak] of belum) terlama[nama] = Math.max(terlama[nama] ?? 0, t - sejak);
    const { ronde: ke, nilai } = permainan.papan();
    ronde.set(ke, { ...nilai });
  }

  for (const gift of naskah) {
    jalan(gift.saat - t, amati);
    diberi.set(gift.by, (diberi.get(gift.by) ?? 0) + kirim(gift));
    if (!belum.has(gift.by)) belum.set(gift.by, t);
  }
  jalan(sesudah, amati);

  const papan: Record<string, number> = {};
  for (const nilai of ronde.values()) {
    for (const [nama, n] of Object.entries(nilai)) papan[nama] = (papan[nama] ?? 0) + n;
  }
  return { terlama, diam: diamTerlama, jalan: 1 - diamSemua / t, salah: [...salah], papan };
}

const terlambat = ({ terlama }: Catatan) =>
  Object.entries(terlama).filter(([nama, detik]) => detik > (nama === SULTAN.by ? SULTAN_DISEBUT : DISEBUT));

describe.each(NAMA_BARIS)('%s', (baris) => {
  it.each([
    [99, 3],
    [999, 3],
    [2999, 3],
    [2999, 10],
  ])(
    'two fans answer each other with %i coins every %i s: both are named, and the game goes on',
    { timeout: 120_000 },
    async (koin, selang) => {
      const naskah = bergantian(koin, selang);
      const hasil = await mainkan(baris, naskah, 60);
      expect(terlambat(hasil)).toEqual([]);
      expect(hasil.diam).toBeLessThan(30);
      expect(hasil.jalan).toBeGreaterThan(0.4);
      // Both gave the same, so every gift counts once when both have what one gift counts for, times their gifts.
      const { papan } = await mainkan(baris, naskah.slice(0, 2), 60);
      for (const nama of ['Ani', 'Budi']) expect(hasil.papan[nama] / papan[nama]).toBeCloseTo(naskah.length / 2, 3);
    },
  );

  it.each([
    [99, true],
    [99, false],
    [2999, true],
    [2999, false],
  ])('five fans give %i coins at once, in one team: %s', { timeout: 60_000 }, async (koin, setim) => {
    const hasil = await mainkan(baris, berlima(koin, setim), 70);
    expect(terlambat(hasil)).toEqual([]);
  });

  it.each([
    [199, 3],
    [999, 3],
    [2999, 5],
  ])(
    'one fan goes on giving %i coins every %i s: a team mate who gives once is named, too',
    { timeout: 60_000 },
    async (koin, selang) => {
      const naskah = Array.from(
        { length: 120 / selang },
        (_, i): Pemberian => ({ saat: i * selang, by: 'Budi', tim: 'maju', koin }),
      );
      const sekali: Pemberian = { saat: 10, by: 'Ani', tim: 'maju', koin: 99 };
      const hasil = await mainkan(
        baris,
        [...naskah, sekali].sort((a, b) => a.saat - b.saat),
        10,
      );
      expect(terlambat(hasil)).toEqual([]);
    },
  );

  it.each([
    [0.3, [99, 199, 500, 1500]],
    [0, [99]],
  ])(
    'who waits for his card when the page loads anew is named after it, from gifts %d s apart',
    { timeout: 60_000 },
    async (selang, harga) => {
      const pemberi = Array.from({ length: 10 }, (_, i) => `P${i}`);
      const terbaca = new Map<string, number>();
      const amati = ({ sebutan }: Permainan) => {
        for (const nama of new Set(sebutan().map((satu) => satu.nama)))
          terbaca.set(nama, (terbaca.get(nama) ?? 0) + 0.1);
      };
      const lama = await bukaBaris(baris);
      for (const [i, by] of pemberi.entries()) {
        lama.kirim({ by, tim: lawan(i), koin: harga[i % harga.length] });
        lama.jalan(selang, amati);
      }
      lama.jalan(0.2, amati);
      const baru = await bukaBaris(baris, JSON.parse(JSON.stringify(lama.permainan.potret())));
      baru.jalan(DISEBUT, amati);
      expect(pemberi.filter((nama) => (terbaca.get(nama) ?? 0) < TERBACA)).toEqual([]);
    },
  );

  it.each([99, SULTAN.koin])(
    'a gift of %i coins right after a small one is told under its own name, and once, when the page loads anew',
    { timeout: 60_000 },
    async (koin) => {
      const lama = await bukaBaris(baris);
      lama.kirim({ by: 'Ani', tim: 'maju', koin: 30 });
      lama.jalan(0.5);
      const diberi = lama.kirim({ by: 'Budi', tim: 'maju', koin });
      lama.jalan(0.3);
      const baru = await bukaBaris(baris, JSON.parse(JSON.stringify(lama.permainan.potret())));
      const tampak: number[] = [];
      baru.jalan(20, ({ sebutan }) => {
        for (const { nama, n = 1 } of sebutan()) if (nama === 'Budi') tampak.push(n);
      });
      expect(tampak.length).toBeGreaterThan(10 * TERBACA);
      expect(Math.max(...tampak)).toBeLessThanOrEqual(diberi + 1);
    },
  );

  it('who gives thirty times stands over who gave once', { timeout: 60_000 }, async () => {
    const naskah = Array.from(
      { length: 31 },
      (_, i): Pemberian => ({ saat: 0.3 * i, by: i ? 'Budi' : 'Ani', tim: 'maju', koin: 99 }),
    );
    const hasil = await mainkan(baris, naskah, 60);
    expect([terlambat(hasil), hasil.salah]).toEqual([[], []]);
  });

  it('the greatest gift is named at once, whatever comes before or after it', { timeout: 240_000 }, async () => {
    const masalah: string[] = [];
    for (const koin of [1, 99, 999]) {
      for (const selisih of [-10, -3, -0.5, 0, 0.7, 2.6, 6]) {
        for (const tim of ['maju', 'mundur'] as const) {
          const hasil = await mainkan(baris, sultan(koin, selisih, tim), DISEBUT + 1);
          const siapa = terlambat(hasil).filter(([nama]) => nama === SULTAN.by || koin >= 99);
          if (siapa.length + hasil.salah.length)
            masalah.push(`${tim} ${koin} coins, ${selisih} s: ${siapa} ${hasil.salah}`);
        }
      }
    }
    expect(masalah).toEqual([]);
  });
});

const TANJAKAN = NAMA_BARIS.filter((baris) => baris.startsWith('tanjakan'));
// 1,299 coins are a WIN.
it.each(TANJAKAN.flatMap((baris) => [999, 1299].map((koin): [string, number] => [baris, koin])))(
  "%s: who gives %i coins in a round's last second is named all the same",
  { timeout: 60_000 },
  async (baris, koin) => {
    const { permainan, jalan, kirim } = await bukaBaris(baris);
    const pemberi = ['Ani', 'Budi', 'Cici'];
    const terbaca = new Map<string, number>();
    function amati() {
      for (const nama of new Set(permainan.sebutan().map((satu) => satu.nama))) {
        terbaca.set(nama, (terbaca.get(nama) ?? 0) + 0.1);
      }
    }
    for (const by of pemberi) kirim({ by, tim: 'maju', koin });
    jalan(0.5, amati);
    permainan.akhiri?.();
    jalan(40, amati);
    expect(pemberi.filter((nama) => (terbaca.get(nama) ?? 0) < TERBACA)).toEqual([]);
  },
);
