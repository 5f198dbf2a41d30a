/*
 * Checks the drawing kit without a real canvas, through the texts and fills that its pieces ask
 * for. gambar builds a kit around a recording tulis, runs one piece on the context from buatCtx
 * and returns what was drawn; it also makes sure that the piece leaves opacity and scale as it
 * found them. Some tests build their own kit instead, to read positions that gambar drops. Many
 * inputs sit at or just past a limit, so that a shifted limit fails a test.
 */
import { describe, expect, it } from 'vitest';
import { createTampilDuaKubu, hashNama, type TampilDuaKubu } from './index';
import type { Ctx, HasilDuaKubu, WarnaTeks } from './tipe';

/** Every text that a piece drew, with the opacity and scale it was drawn with. */
interface Tulisan {
  teks: string;
  warna: WarnaTeks;
  alfa: number;
  skala: number;
}

/** A context that only keeps the state that the pieces change; `isi` collects the fills. */
function buatCtx() {
  const awal = { globalAlpha: 1, skala: 1 };
  const tumpukan: (typeof awal)[] = [];
  const isi: unknown[] = [];
  const ctx = {
    ...awal,
    isi,
    fillStyle: '' as unknown,
    // Stores copies, so later changes leave the stack alone. Opacity and scale come back on
    // restore; fillStyle keeps its last value.
    save: () => tumpukan.push({ globalAlpha: ctx.globalAlpha, skala: ctx.skala }),
    restore: () => Object.assign(ctx, tumpukan.pop()),
    // Takes the first factor for both axes, so it fits uniform scaling.
    scale: (s: number) => {
      ctx.skala *= s;
    },
    fill: () => isi.push(ctx.fillStyle),
    createLinearGradient: () => {
      // Keeps the colours in the order they were added and drops the offsets, so that a gradient
      // compares as a plain list.
      const warna: string[] = [];
      return { warna, addColorStop: (_: number, w: string) => warna.push(w) };
    },
  };
  // What the object lacks reads as a function that does nothing, so roundRect or translate need no
  // stub. With `??` an opacity of 0 still comes through as 0. Writes reach the object behind the
  // proxy, where save and fill read them.
  return new Proxy(ctx, { get: (t, nama) => Reflect.get(t, nama) ?? (() => {}) });
}

function gambar(piece: (T: TampilDuaKubu, ctx: Ctx) => void) {
  const ctx = buatCtx();
  const tulisan: Tulisan[] = [];
  const T = createTampilDuaKubu({
    tulis: (_, teks, _x, _y, _px, warna) =>
      tulisan.push({ teks, warna, alfa: ctx.globalAlpha, skala: Math.round(ctx.skala * 1000) / 1000 }),
  });
  piece(T, ctx as unknown as Ctx);
  // A missing restore after a fade or a zoom shows up here.
  expect([ctx.globalAlpha, ctx.skala]).toEqual([1, 1]);
  return { tulisan, teks: tulisan.map((t) => t.teks), isi: ctx.isi };
}

const hasil = (lain: Partial<HasilDuaKubu> = {}): HasilDuaKubu => ({
  menang: 'mundur',
  selisih: 12.6,
  win: { maju: 1, mundur: 2 },
  ...lain,
});

it('needs a text drawer and derives the team words', () => {
  expect(() => createTampilDuaKubu({} as never)).toThrow('createTampilDuaKubu: tulis wajib');
  const T = createTampilDuaKubu({ tulis: () => {}, label: { maju: 'KAWAN' }, palet: { maju: { a: '#000' } } });
  // The team and runner words follow from the label, and a partial palette replaces just the
  // colour it names.
  expect([T.TIM.maju, T.PELARI.maju, T.TIM.mundur, T.P.maju]).toEqual([
    'Tim Kawan',
    'SI KAWAN',
    'Tim Mundur',
    { a: '#000', b: '#FFB347', c: '#9A3F00' },
  ]);
  expect([T.splash(4), T.splash(5), T.fmt('x'), T.fmt(1234.5)]).toEqual([false, true, '0', '1.235']);
});

it("keeps a team's total off the faces beside it", () => {
  const wajah: number[] = [];
  let akhir = 0;
  const T = createTampilDuaKubu({
    tulis: (_, teks, x, _y, _px, _warna, { maksW = 0 }) => {
      // The total is left-aligned, so x + maksW is the furthest it may reach: 12 + 78 = 90. The
      // third face has its middle at 106 and a radius of 11, so it starts at 95 before its ring.
      if (teks.endsWith(' m')) akhir = x + maksW;
    },
  });
  const ctx = Object.assign(buatCtx(), { arc: (x: number, _y: number, r: number) => wajah.push(x - r) });
  T.panelTim(ctx as unknown as Ctx, 0, 0, 'maju', { meter: 123456, top: [{}, {}, {}] });
  expect(akhir).toBeLessThan(Math.min(...wajah));
});

it("ends a supporter's name before the runner in front of him", () => {
  let x = 0;
  const T = createTampilDuaKubu({
    tulis: (_, _teks, tengah) => {
      x = tengah;
    },
  });
  const nama = 'Dedi Sultan Juragan';
  // The name fills its 60, which makes the plate 74 wide and half of it 37. With 20 allowed right
  // of the head, the middle moves by 20 - 37 = -17, to 83.
  T.kepalaPendukung(buatCtx() as unknown as Ctx, 100, 100, 22, { nama, lebarNama: 60, kananNama: 20 });
  // Half of the name and of its plate's padding.
  expect(x + 30 + 7).toBe(120);
});

describe('the bar and the chips', () => {
  const bilah = (maju: number, mundur: number, gap: number) =>
    gambar((T, ctx) => T.bilahMeter(ctx, { xa: 0, xb: 100, y: 0, maju, mundur, gap }));

  it('shows the lead on the colour of the team that has it', () => {
    expect(bilah(0, 0, 0.4).teks).toEqual(['0', '0', 'SAMA']);
    const { teks, isi } = bilah(1, 5, -12.6);
    // The lead is written third, after both totals, and its chip is the last box filled. The 12.6
    // is rounded and loses its sign, as the colour tells the team.
    expect([teks[2], isi.at(-1)]).toEqual(['+13 m', '#3E86E0']);
  });

  it.each([
    [3, 'TERTAHAN 3'],
    [2.01, 'TERTAHAN 3'],
    [0, 'TERTAHAN 1'],
    [Number.NaN, 'TERTAHAN 1'],
  ])('counts a hold of %d s up to whole seconds', (sisa, teks) => {
    expect(gambar((T, ctx) => T.chipTertahan(ctx, 0, 0, sisa)).teks).toEqual([teks]);
  });
});

describe('timed pieces', () => {
  // The columns are time, text, scale and opacity. A new word starts at 1.4 times its size, and
  // 4.7 s lies in the closing fade.
  it.each([
    [1.1, 'LOMBA 4', 1, 1],
    [1.2, '3', 1.4, 1],
    [3, '1', 1.4, 1],
    [3.9, 'YA!', 1.4, 1],
    [4.7, 'YA!', 1, 0.5],
  ])('counts down: at %d s "%s"', (t, teks, skala, alfa) => {
    const [tulisan] = gambar((T, ctx) => T.hitungSiap(ctx, t, 4)).tulisan;
    expect(tulisan).toMatchObject({ teks, skala });
    expect(tulisan.alfa).toBeCloseTo(alfa, 5);
  });

  it('draws nothing outside its life', () => {
    const kartu = (umur: number) =>
      gambar((T, ctx) => T.kartuGift(ctx, 0, 0, 'maju', { nama: 'Ani', n: 2, meter: 5, aksi: 'Truk', lain: 3 }, umur));
    // Exactly at its end the card is still drawn, at opacity 0; a hundredth of a second later
    // nothing is.
    expect(kartu(3.6).tulisan.map((t) => [t.teks, t.alfa])).toEqual([
      ['Ani ×2', 0],
      ['Truk · +3 penonton', 0],
      ['+5 m', 0],
    ]);
    const sesudah = [
      kartu(3.61),
      gambar((T, ctx) => T.hitungSiap(ctx, 4.91, 1)),
      gambar((T, ctx) => T.bannerAdu(ctx, 0, 0, 2.7)),
      gambar((T, ctx) => T.teksLepas(ctx, 0, 0, -0.1)),
      gambar((T, ctx) => T.kabarGabung(ctx, 0, 0, { tim: 'maju', nama: 'Ani' }, 2.5)),
    ];
    expect(sesudah.flatMap((g) => g.teks)).toEqual([]);
  });

  it('gives the highest tiers a golden splash', () => {
    const splash = (tingkat: number, lain = {}) =>
      gambar((T, ctx) => {
        const gift = { tim: 'maju' as const, nama: 'Ani', tingkat, koin: 499, meter: 9, aksi: 'Truk', ...lain };
        // At 1 s the slide of 0.3 s is over and the closing fade has not begun.
        T.splashBesar(ctx, 0, 0, gift, 1);
      });
    const emas = splash(9, { tahan: 1.5, tunda: true });
    expect(emas.teks).toEqual(['ANI · TRUK', 'DORONG +9 m · TAHAN SI MUNDUR 1,5 dtk', '499 KOIN', '→ LOMBA BERIKUT']);
    // Plain colours are strings without `warna` and drop out, which leaves the plate's gradient.
    const gradasi = (g: typeof emas) => g.isi.flatMap((isi) => (isi as { warna?: string[] }).warna ?? []);
    expect([gradasi(emas), gradasi(splash(8))]).toEqual([
      ['#FFE27A', '#FF9F1C'],
      ['#FFB347', '#FF7A1A'],
    ]);
  });
});

describe('the end of a race', () => {
  const kartu = (isi: HasilDuaKubu | null, jeda?: number) =>
    gambar((T, ctx) => T.kartuHasil(ctx, isi, 5, { jeda })).teks;
  const orang = (nama: string) => ({ nama, tim: 'maju' as const, koin: 1 });

  it('names the winner, or nobody', () => {
    const habis = (isi: HasilDuaKubu) => gambar((T, ctx) => T.waktuHabis(ctx, isi, 1)).teks;
    expect(habis(hasil())).toEqual(['WAKTU HABIS!', 'SI MUNDUR UNGGUL 13 m']);
    expect(habis(hasil({ menang: null }))).toEqual(['WAKTU HABIS!', 'SERI!']);
    expect(kartu(null)).toEqual([]);
  });

  it('lists the givers that there are', () => {
    // arrayContaining ignores order and allows further texts. The 0.2 s left of the break are
    // shown rounded up to 1.
    expect(kartu(hasil({ podium: [] }), 0.2)).toEqual(
      expect.arrayContaining(['TIM MUNDUR MENANG!', 'Belum ada pemberi gift', 'Lomba berikut 1…']),
    );
    const dua = kartu(hasil({ podium: [orang('Ani'), orang('Budi')] }));
    expect(dua).toEqual(expect.arrayContaining(['3 BESAR LOMBA INI', 'Ani', 'Budi']));
    // Two givers of one coin must give exactly two such rows, with no filler for the third place.
    expect(dua.filter((teks) => teks === '1 koin')).toHaveLength(2);
    const perTim = kartu(hasil({ podiumTim: { maju: [orang('Ani')], mundur: [] } }));
    expect(perTim).toEqual(expect.arrayContaining(['PODIUM MAJU', 'Ani', 'belum ada pemberi gift']));
  });
});

it('hashes names', () => {
  // Exact values, so a changed hash fails here even if it still spreads names well.
  expect([hashNama('a'), hashNama(''), hashNama('?')]).toEqual([314, 280, 280]);
});
