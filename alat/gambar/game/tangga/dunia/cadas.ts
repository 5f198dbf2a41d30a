// Stone of every kind: the roots of floating land, boulders, masonry, cracks and crystals.
import type { Titik } from '../../../../../sv-game/runtime/kanvas/sprite/tipe';
import { type Acak, buatAcak } from '../../../../../sv-game/shared/acak';
import { b, type Letak, taruh } from '../../../lapis';
import {
  BAHAN,
  type Bahan,
  bidang,
  bulat,
  GARIS,
  gores,
  kilau,
  persegi,
  pulas,
  segi,
  TEBAL_GARIS,
  ulang,
} from '../gaya';

export const GARIS_UNGU = '#22122F';
export const CADAS: Bahan = ['#DDA884', '#B0785E', '#7A4A42'];

export interface RupaBatu {
  bahan: Bahan;
  /**
   * Seed of the random shape: the same seed and sizes give the same stone.
   */
  benih: number;
  /**
   * In `akarCadas`, 0 leaves out the silhouette and draws thin lines in the rock's own dark shade.
   */
  garis?: number;
  warnaGaris?: string;
}

/** Pits and pale grains, strewn over a box. */
export function bintik(x: number, y: number, w: number, h: number, [terang, , gelap]: Bahan, benih: number): string {
  const acak = buatAcak(benih);
  // One grain for every 130 square units, rounded up: a face of 42 by 9 gets 3. Every third grain,
  // from the first on, is pale.
  return ulang(Math.ceil((w * h) / 130), (i) => {
    const r = 0.5 + acak() * 1.1;
    return pulas(bulat(x + acak() * w, y + acak() * h, r * 1.4, r * 0.8), i % 3 ? gelap : terang, 0.45);
  });
}

interface Taring {
  d: string;
  faset: string;
}

/** One hanging tooth of rock, whose tip leans to the middle. */
function taring(x: number, w: number, h: number, bahan: Bahan, acak: Acak): Taring {
  // `u` counts widths and `v` heights. The lean grows with the square of the depth, so a tooth at
  // x 20 has its tip near 14.8. The jitter is also scaled by `v`, which keeps the upper corners
  // exact.
  const di = (u: number, v: number): Titik => [x * (1 - 0.26 * v * v) + (u + (acak() - 0.5) * 0.1 * v) * w, v * h];
  // Each call of `di` draws a new random number, so asking twice for one spot gives two points.
  // These two are kept because the outline, the dark side and the crack must meet in them.
  const [ujung, bahu] = [di(-0.02, 1), di(0.12, 0.62)];
  const d = segi([
    di(-0.5, 0),
    di(0.5, 0),
    di(0.5, 0.46),
    di(0.38, 0.54),
    di(0.3, 0.88),
    ujung,
    di(-0.28, 0.9),
    di(-0.38, 0.68),
    di(-0.5, 0.6),
  ]);
  // The dark side runs out to 0.8 widths, past the edge at 0.5, and relies on being used as a
  // `corak` inside the outline.
  const sisiGelap = segi([di(0.2, 0), di(0.8, 0), di(0.8, 1.1), ujung, bahu]);
  const retakan = `M${di(-0.5, 0.5).map(b)}L${bahu.map(b)}M${di(-0.4, 0.74).map(b)}L${di(-0.1, 0.79).map(b)}`;
  return { d, faset: pulas(sisiGelap, bahan[2], 0.55) + gores(retakan, bahan[2], Math.max(0.7, w * 0.03), 0.6) };
}

/** The underside of floating land, hanging from the origin: tiers of teeth, each narrower, longer and darker. */
export function akarCadas(lebar: number, dalam: number, rupa: RupaBatu): string {
  const { bahan, benih, garis = TEBAL_GARIS, warnaGaris = GARIS } = rupa;
  const acak = buatAcak(benih);
  // The tooth count grows with the root of the width. For 56 it is 3, and the tiers get 1, 2 and 3
  // teeth. The first tier's count is odd, which puts one tooth in its middle.
  const terbanyak = Math.round(Math.sqrt(lebar) * 0.42);
  const tingkat = [0.46, 0.78, 1].map((bagian, j) => {
    const jumlah = j ? Math.round(terbanyak * bagian) : 1 + 2 * Math.round(terbanyak / 10);
    const w = (lebar * bagian) / jumlah;
    // The sideways shift shrinks as a tier widens and is zero for the full one, so no tier slides
    // out past the total width.
    const geser = (acak() - 0.5) * lebar * (1 - bagian) * 0.4;
    // Only inner borders are jittered, as `i % jumlah` is 0 at both ends. The shift is at most 0.3
    // of a tooth, so neighbouring borders stay at least 0.4 apart and cannot cross.
    const batas = Array.from(
      { length: jumlah + 1 },
      (_, i) => geser + (i - jumlah / 2 + (i % jumlah ? (acak() - 0.5) * 0.6 : 0)) * w,
    );
    return Array.from({ length: jumlah }, (_, i) => {
      const x = (batas[i] + batas[i + 1]) / 2;
      // Teeth get shorter away from the tier's middle and further forward. The factor is at most
      // 1, so none hangs deeper than `dalam`; frame boxes count on that.
      const h =
        dalam *
        [1, 0.8, 0.52][j] *
        (1 - acak() * (j ? 0.3 : 0.08) - (Math.abs(x - geser) / lebar) * [1.3, 0.7, 0.5][j]);
      // The extra 6 percent makes neighbours overlap and leaves no gaps.
      return taring(x, (batas[i + 1] - batas[i]) * 1.06, h, bahan, acak);
    });
  });
  const corak = bintik(-lebar / 2, 0, lebar, dalam * 0.5, bahan, benih);
  const gaya = {
    garis: garis ? garis * 0.3 : 0.7,
    warnaGaris: garis ? warnaGaris : bahan[2],
    bayang: lebar ** 0.4 / 3,
  };
  // The rear tiers get a dark veil of 0.55 and 0.3; only the front one shows grains.
  const lukis = (baris: Taring[], j: number) =>
    baris
      .map(({ d, faset }) =>
        bidang(d, bahan, { ...gaya, corak: faset + (j === 2 ? corak : pulas(d, bahan[2], 0.55 - 0.25 * j)) }),
      )
      .join('');
  // All the teeth are outlined together beneath the fills, so the heavy line shows only round the
  // whole mass.
  const siluet = tingkat.flatMap((baris) => baris.map(({ d }) => d)).join('');
  return (garis ? gores(siluet, warnaGaris, 2 * garis) : '') + tingkat.map(lukis).join('');
}

/** A boulder round the origin, with a lit top facet. */
export function bongkah(r: number, { bahan, benih, garis = 1.6, warnaGaris }: RupaBatu, letak: Letak = {}): string {
  const acak = buatAcak(benih);
  // A corner moves forward by at most half its slot, which keeps the seven in order round the
  // stone.
  const sudut = Array.from({ length: 7 }, (_, i): Titik => {
    const arah = ((i + acak() * 0.5) / 7) * 2 * Math.PI;
    const jauh = r * (0.85 + acak() * 0.15);
    return [Math.cos(arah) * jauh, Math.sin(arah) * jauh * 0.85];
  });
  const inti: Titik = [r * 0.15, -r * 0.05];
  // With y pointing down, corners 3 to 6 lie along the top and take the light; 6, 0 and 1 face
  // right and stay dark.
  const corak =
    pulas(segi([sudut[3], sudut[4], sudut[5], sudut[6], inti]), bahan[0], 0.6) +
    pulas(segi([sudut[6], sudut[0], sudut[1], inti]), bahan[2], 0.55) +
    bintik(-r, -r, 2 * r, 2 * r, bahan, benih);
  return taruh(bidang(segi(sudut), bahan, { garis, warnaGaris, bayang: r * 0.12, corak }), letak);
}

/** Courses of bevelled bricks over a box, as the pattern of a wall. */
export function susunanBata(x: number, y: number, w: number, h: number, bahan: Bahan, tinggi = 11): string {
  const [terang, , gelap] = bahan;
  // The seed comes from the box's size alone, so equal boxes get equal bricks wherever they stand.
  const acak = buatAcak(Math.round(w * 7 + h));
  const panjang = tinggi * 2;
  const bata = (kiri: number, atas: number) =>
    pulas(persegi(kiri, atas, panjang, tinggi), acak() < 0.5 ? terang : gelap, acak() * 0.34) +
    gores(`M${b(kiri + 2)} ${b(atas + 1.6)}h${b(panjang - 5)}`, terang, tinggi * 0.1, 0.6) +
    gores(`M${b(kiri)} ${b(atas)}v${tinggi}h${panjang}`, gelap, tinggi * 0.12, 0.9);
  // Odd courses start half a brick to the left, and the extra brick fills the gap this leaves at
  // the right. A box 42 wide with bricks of 11 gets 5 a course, so the wall must trim the
  // overhang.
  const baris = (j: number) =>
    ulang(Math.ceil(w / panjang) + 1, (i) => bata(x + (i - (j % 2) / 2) * panjang, y + j * tinggi));
  return ulang(Math.ceil(h / tinggi), baris) + bintik(x, y, w, h, bahan, 3);
}

/** A crack along a line, with the light on its lower lip. */
export const retakan = (d: string, tebal: number, warna = '#2A120C', bibir = '#FFE9C2') =>
  taruh(gores(d, bibir, tebal, 0.55), { x: tebal * 0.45, y: tebal * 0.5 }) + gores(d, warna, tebal);

/** One prism that grows from the origin. */
export function prisma(tinggi: number, letak: Letak = {}, garis = 1.5, bahan: Bahan = BAHAN.kristal): string {
  const di = (u: number, v: number): Titik => [u * tinggi, -v * tinggi];
  const d = segi([di(-0.12, 0), di(-0.2, 0.72), di(0, 1), di(0.2, 0.72), di(0.12, 0)]);
  const corak =
    pulas(segi([di(-0.04, 0), di(-0.07, 0.68), di(0, 1), di(-0.3, 0.72), di(-0.2, 0)]), bahan[0], 0.7) +
    pulas(segi([di(0.05, 0), di(0.09, 0.68), di(0, 1), di(0.3, 0.72), di(0.2, 0)]), bahan[2], 0.75) +
    pulas(segi([di(-0.07, 0.68), di(0, 1), di(0.09, 0.68)]), '#FFFFFF', 0.7);
  return taruh(bidang(d, bahan, { garis, warnaGaris: GARIS_UNGU, bayang: 0, corak }), letak);
}

/** A cluster of crystals that stands on the origin. */
export function gugusKristal(tinggi: number, letak: Letak = {}, garis = 1.5): string {
  // `u` moves and tilts a prism together, by 25 degrees for each unit, so the outer ones splay
  // out. The smallest come last and stand in front.
  const anak = (u: number, besar: number) => prisma(tinggi * besar, { x: u * tinggi * 0.14, putar: u * 25 }, garis);
  const isi = anak(-1, 0.7) + anak(1, 0.62) + anak(0.1, 1) + anak(-1.7, 0.38) + anak(1.6, 0.34);
  return taruh(isi + kilau(-tinggi * 0.06, -tinggi * 0.7, tinggi * 0.16), letak);
}
