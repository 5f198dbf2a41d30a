/*
 * Tests how the crowds of both teams are placed and painted. The first tests call the arranging
 * function alone. The others run a real race core with camera and line-ups, and replace the
 * painters with ones that note what they were asked to draw. Such a test lets people join, runs
 * some seconds so that the events reach the line-ups, then paints one frame and looks at the
 * notes.
 */
import { describe, expect, it } from 'vitest';
import type { Ctx } from '../../runtime/kanvas/jalur';
import type { Tim } from '../../shared/tim';
import { siapkan } from '../inti/bantu-uji';
import { buatKameraPentoldaki } from '../kamera';
import { buatLerengPentoldaki } from '../lereng';
import { GAMBAR_TOKOH_PENTOLDAKI, type SifatKucing, type SifatMangBakso, type SifatPembeli } from '../tokoh';
import { buatBarisanPentoldaki } from './barisan';
import { susunBarisan } from './susun';

/**
 * With `berRaja` the king is the first member.
 */
const anggota = (n: number, berRaja = false) => Array.from({ length: n }, (_, i) => ({ raja: berRaja && i === 0 }));
/**
 * Members with the same `oy` form a row. Rows are counted in the order in which they first appear.
 */
const isiBaris = (tempat: { oy: number }[]) =>
  [...new Set(tempat.map(({ oy }) => oy))].map((baris) => tempat.filter(({ oy }) => oy === baris).length);

describe('the rows', () => {
  it.each([
    [10, false, [10]],
    [11, false, [6, 5]],
    [21, false, [7, 7, 7]],
    [4, true, [2, 2]],
    [9, true, [3, 3, 3]],
  ])('%i buyers, duel %s, stand as %j', (n, adu, baris) => {
    expect(isiBaris(susunBarisan('maju', anggota(n), adu, 1.6))).toEqual(baris);
  });

  // With less room the ten first split into more rows at the full 0.5 m. Once there are three
  // rows, the gap shrinks instead, down to 0.3 m.
  it.each([
    [9, [10], 0.5],
    [3.8, [6, 4], 0.5],
    [2.5, [4, 3, 3], 0.408],
    [1.6, [4, 3, 3], 0.3],
  ])('a king and nine cats in %f m stand as %j, %f m apart', (ruang, baris, jarak) => {
    const tempat = susunBarisan('mundur', anggota(10, true), false, ruang);
    expect(isiBaris(tempat)).toEqual(baris);
    // Measured between two cats, since the king is at index 0.
    expect(tempat[2].ox - tempat[1].ox).toBeCloseTo(jarak);
  });
});

interface Lukisan {
  siapa: string;
  x: number;
  y: number;
  sifat: SifatPembeli | SifatKucing | SifatMangBakso;
}

/** The line-ups of a real race, with painters and a canvas that only take notes. */
function panggung() {
  const uji = siapkan();
  const dunia = buatLerengPentoldaki();
  const kamera = buatKameraPentoldaki(dunia);
  const barisan = buatBarisanPentoldaki({ dunia, inti: uji.inti });
  let tv = 0;
  // The size of an upright phone screen. The pixel distances in the tests below depend on it.
  kamera.ukur(390, 844);

  function jalan(detik: number) {
    // Whole steps of a sixtieth of a second: 0.1 s makes 6. In each step the core goes first, then
    // its events, then the camera, so the line-ups see the state and the view of the same moment.
    for (let i = Math.round(detik * 60); i > 0; i--) {
      uji.jalan(1 / 60);
      tv += 1 / 60;
      for (const kejadian of uji.ambil('gabung', 'raja', 'ronde')) barisan.kejadian(kejadian, tv);
      kamera.perbarui(1 / 60, uji.S);
      barisan.perbarui(1 / 60, uji.S, tv, kamera);
    }
  }

  function lukis(rajaRaksasa = 0) {
    const tokoh: Lukisan[] = [];
    const teks: string[] = [];
    const geser: number[] = [];
    for (const siapa of ['pembeli', 'mangBakso', 'kucing'] as const) {
      // The painters are swapped in the table that the line-ups use, and each call of `lukis` sets
      // them again with fresh lists.
      GAMBAR_TOKOH_PENTOLDAKI[siapa] = (
        _ctx: Ctx,
        x: number,
        y: number,
        _ukuran: number,
        _tebal: number,
        sifat: Lukisan['sifat'],
      ) => {
        // A copy, so that the note keeps its values even if the record is written again for the
        // next figure.
        tokoh.push({ siapa, x, y, sifat: { ...sifat } });
      };
    }
    GAMBAR_TOKOH_PENTOLDAKI.gerobak = (_ctx, x, y) => {
      tokoh.push({ siapa: 'gerobak', x, y, sifat: {} });
    };
    const kanvas = {
      fillText: (isi: string) => teks.push(isi),
      measureText: () => ({ width: 50 }),
      translate: (x: number) => geser.push(x),
    };
    // Any method not listed above does nothing, so the drawing code runs without a real canvas.
    const ctx = new Proxy({} as Ctx, { get: (_, nama) => Reflect.get(kanvas, nama) ?? (() => {}) });
    barisan.gambar(ctx, kamera, uji.S, tv, { rajaRaksasa });
    // Each kind once, in the order first painted, which is from back to front.
    return { tokoh, teks, geser, urutan: [...new Set(tokoh.map(({ siapa }) => siapa))] };
  }

  // Names are the prefix and a number. The same prefix on the other team therefore brings back the
  // same people as turncoats.
  function gabung(tim: Tim, n: number, awalan: string = tim) {
    for (let i = 0; i < n; i++) uji.inti.interaksi({ jenis: 'gabung', tim, nama: awalan + i });
  }

  return { ...uji, barisan, kamera, jalan, lukis, gabung };
}

it('shows the listed members, pins the best, and counts the rest', () => {
  const { gabung, jalan, lukis, barisan, kirim } = panggung();
  gabung('maju', 1254);
  gabung('mundur', 2);
  kirim('meong', 1, 'mundur1');
  jalan(2);
  const { teks, geser, urutan } = lukis();
  // Twenty buyers and two cats. The other 1,234 of the 1,254 buyers are in the badge.
  expect(barisan.jumlahTokoh()).toBe(22);
  expect(teks).toEqual(['+1.234']);
  // The row's tail is off the screen, but its badge, some 30 px wide, is not.
  expect(geser[0]).toBeGreaterThan(15);
  expect(urutan).toEqual(['kucing', 'gerobak', 'mangBakso', 'pembeli']);
  expect(barisan.label.map(({ raja, nama, urut }) => (raja ? nama : urut))).toEqual(['mundur1', 2, 1, 0]);
  // With a giant king on the stage the small one is left out: the match needs exactly one cat, and
  // not the king.
  expect(lukis(0.5).tokoh.filter(({ siapa }) => siapa === 'kucing')).toMatchObject([{ sifat: { raja: false } }]);
});

it('lets the oldest note take in an eleventh join, and a turncoat run across', () => {
  const { gabung, jalan, lukis } = panggung();
  gabung('maju', 11, 'P');
  jalan(0.1);
  // Ten notes are shown at most. The eleventh join goes into the first one, which now counts two
  // and bears the newest name.
  expect(lukis().teks).toEqual(['+2 P10', ...Array.from({ length: 9 }, (_, i) => `+1 P${i + 1}`)]);
  jalan(2);
  // This is P0 again, now for the cats. He leaves the buyers at once and is painted twice among
  // the cats until his run is over.
  gabung('mundur', 1, 'P');
  jalan(0.1);
  const jumlah = (siapa: string) => lukis().tokoh.filter((satu) => satu.siapa === siapa).length;
  expect([jumlah('pembeli'), jumlah('kucing')]).toEqual([10, 2]);
  jalan(1.3);
  expect(jumlah('kucing')).toBe(1);
});

it("sends the seller's jump back through the crowd", () => {
  const { gabung, jalan, lukis, inti } = panggung();
  // How much lower on the screen the first painted buyer stands than the fifth. It grows while the
  // front one is in the air and shrinks when the jump has reached the back.
  const tangga = () => {
    const [belakang, , , , depan] = lukis().tokoh.filter(({ siapa }) => siapa === 'pembeli');
    return belakang.y - depan.y;
  };
  gabung('maju', 5);
  jalan(2);
  const datar = tangga();
  inti.lompat();
  jalan(0.4);
  expect(tangga()).toBeGreaterThan(datar + 30);
  jalan(0.35);
  expect(tangga()).toBeLessThan(datar - 30);
});

it('rolls the seller into the pond before the buyers only after the break', () => {
  const { gabung, jalan, lukis, inti, kirim, S, kamera } = panggung();
  gabung('maju', 2);
  // With one point left on the cart, the meows that follow decide the round.
  inti.setel({ pos: 0, hpGerobak: 1 });
  kirim('meong', 20, 'Oyen');
  while (S.fase !== 'akhir') jalan(0.1);
  // Right after the decision the seller is still painted before the buyers. Four seconds later he
  // comes last, in front of them.
  expect(lukis().urutan.at(-1)).toBe('pembeli');
  jalan(4);
  const { tokoh } = lukis();
  expect(tokoh.at(-1)).toMatchObject({ siapa: 'mangBakso', sifat: { pose: 'nyebur', sedih: true } });
  expect(tokoh.slice(0, 2)).toMatchObject([{ sifat: { mangkok: true } }, { siapa: 'gerobak', x: kamera.keX(-8) }]);
});

it('keeps the king in his cinematic when there is no giant to take his place', () => {
  const { jalan, lukis, inti, kirim, S } = panggung();
  kirim('meong', 1, 'Oyen');
  inti.besar({ tim: 'mundur', kind: 'rajaRaksasa', koin: 500, by: 'Oyen' });
  kirim('rajaRaksasa', 1, 'Oyen');
  jalan(3);
  // Checked first, so that the king is known to be painted during the cinematic and not after it.
  expect(S.fase).toBe('sinema');
  expect(lukis().tokoh[0]).toMatchObject({ sifat: { raja: true } });
});
