// What grows on the stair and on the islands.
import { buatAcak } from '../../../../../sv-game/shared/acak';
import { b, type Letak, taruh } from '../../../lapis';
import { BAHAN, type Bahan, batang, bidang, bulat, gores, pulas, ulang } from '../gaya';

/**
 * An older, darker green that sets parts off from BAHAN.daun: the stem and every third leaf of a
 * creeper, the palm's rearmost fronds and the banyan's back mass.
 */
export const DAUN_TUA: Bahan = ['#7CC65A', '#3F9446', '#23623C'];

interface RupaTumbuhan {
  bahan?: Bahan;
  garis?: number;
  /**
   * Seeds buatAcak in rimbun and hamparan; in sulur it shifts the phase of the stem's swing
   * instead.
   */
  benih?: number;
}

/** A leaf that grows from the origin to the right. */
export function daun(panjang: number, letak: Letak, { bahan = BAHAN.daun, garis = 1 }: RupaTumbuhan = {}): string {
  // l is the offset of the control points, and a quadratic curve reaches half of that: a leaf 10
  // long has controls at 4.6 and bulges 2.3 to either side.
  const [p, l] = [b(panjang), b(panjang * 0.46)];
  const d = `M0 0Q${b(p * 0.35)} ${-l} ${p} 0Q${b(p * 0.4)} ${l} 0 0Z`;
  const corak = pulas(`M0 0H${p}V${l}H0Z`, bahan[2], 0.35) + gores(`M0 0H${b(p * 0.75)}`, bahan[0], p * 0.06);
  return taruh(bidang(d, bahan, { garis, bayang: p * 0.06, corak }), letak);
}

/** A mass of foliage round the origin, with clumps that catch the light. */
export function rimbun(rx: number, ry: number, letak: Letak, rupa: RupaTumbuhan = {}): string {
  const { bahan = BAHAN.daun, garis = 1.6, benih = 1 } = rupa;
  const acak = buatAcak(benih);
  // A flatter mass needs more lumps to close its rim: 58 by 22 gives 13, a round one 9. ry must
  // not be 0.
  const jumlah = Math.round(6 + (2.5 * rx) / ry);
  const tepi = ulang(jumlah, (i) => {
    const arah = (i / jumlah) * 2 * Math.PI;
    const r = ry * (0.36 + acak() * 0.16);
    // Each lump's centre is drawn in by its own radius, so the rim stays near the rx by ry
    // ellipse. Below the middle the height shrinks to 0.7, which flattens the underside.
    return bulat(Math.cos(arah) * (rx - r), Math.sin(arah) * (ry - r) * (Math.sin(arah) > 0 ? 0.7 : 1), r);
  });
  // The clumps go on drawing from the same acak as the rim, so one more draw above would reshape
  // them too.
  const gumpal = ulang(jumlah + 3, () => {
    const [x, y, r] = [(acak() - 0.55) * rx * 1.4, (acak() - 0.6) * ry * 1.2, ry * (0.14 + acak() * 0.1)];
    const sisik = `M${b(x - r * 1.5)} ${b(y)}q${b(r * 0.7)} ${b(r)} ${b(r * 1.5)} 0q${b(r * 0.7)} ${b(r)} ${b(r * 1.5)} 0`;
    return pulas(bulat(x, y - r * 0.3, r * 1.3, r * 0.7), bahan[0], 0.5) + gores(sisik, bahan[2], ry * 0.05, 0.55);
  });
  return taruh(
    bidang(tepi + bulat(0, 0, rx * 0.75, ry * 0.6), bahan, { garis, bayang: ry * 0.2, corak: gumpal }),
    letak,
  );
}

/** A five-petalled flower: jasmine, or frangipani in pink. */
export function bunga(r: number, letak: Letak, bahan: Bahan = BAHAN.gading, garis = 0.8): string {
  // Petals stand 72 degrees apart, the first nearly upright. Their centres lie 0.68 r from one
  // another and their radius is 0.44 r, so neighbours overlap into one outline.
  const arah = (i: number) => (i / 5) * 2 * Math.PI - 1.3;
  const kelopak = ulang(5, (i) => bulat(Math.cos(arah(i)) * r * 0.58, Math.sin(arah(i)) * r * 0.58, r * 0.44));
  const putik = pulas(bulat(0, 0, r * 0.3), BAHAN.emas[1]);
  return taruh(bidang(kelopak, bahan, { garis, bayang: r * 0.14 }) + putik, letak);
}

/** A creeper that hangs from the origin, its leaves ever smaller. */
export function sulur(panjang: number, letak: Letak = {}, rupa: RupaTumbuhan = {}): string {
  const { bahan = BAHAN.daun, garis = 1, benih = 1 } = rupa;
  // The swing is 0 at the origin and may reach its full 2.6 from y = 7.8 on, so the creeper stays
  // pinned where it hangs. Stem and leaves both use it, which keeps the leaves on the stem.
  const simpang = (y: number) => Math.sin(y / 7 + benih) * Math.min(2.6, y / 3);
  const tangkai = `M0 0${ulang(Math.floor(panjang / 2), (i) => `L${b(simpang(i * 2))} ${i * 2}`)}`;
  const jumlah = Math.floor(panjang / 5.5);
  const dedaunan = ulang(jumlah, (i) => {
    // Counts up from the tip: a length of 30 gives leaves at 28, 22.5, 17, 11.5 and 6, growing
    // from 7 to 10.2 long.
    const y = panjang - 2 - i * 5.5;
    const putar = i ? (i % 2 ? 35 : 145) : 90;
    return daun(7 + (4 * i) / jumlah, { x: simpang(y), y, putar }, { bahan: i % 3 === 2 ? DAUN_TUA : bahan, garis });
  });
  return taruh(batang(tangkai, DAUN_TUA, 1.5, garis) + dedaunan, letak);
}

/** A coconut palm that leans to the right. */
export function kelapa(tinggi: number, letak: Letak, { bahan = BAHAN.daun, garis = 0 }: RupaTumbuhan = {}): string {
  const pelepah = 'M0 0Q20 -20 46 4L38 1L37 7L30 0L28 6L21 -1L18 5L12 -1L8 4Z';
  // Three turns, each with a mirrored copy 6 degrees off, make six fronds. The inner taruh turns a
  // frond before the outer one mirrors it.
  const tajuk = [22, -12, -50].map((putar, i) => {
    const satu = bidang(pelepah, i ? bahan : DAUN_TUA, { garis, bayang: 2 });
    return taruh(satu, { putar }) + taruh(taruh(satu, { putar: putar - 6 }), { cermin: true });
  });
  const buah = bidang(bulat(-4, 4, 4) + bulat(4, 5, 4), BAHAN.kayu, { garis, bayang: 1.5 });
  const pohon = batang('M0 0Q2 -55 18 -100', BAHAN.kayu, 6.5, garis) + taruh(tajuk.join('') + buah, { x: 18, y: -100 });
  // The trunk is drawn 100 high, so tinggi measures the trunk and the crown rises above it. This
  // skala replaces one given in letak.
  return taruh(pohon, { ...letak, skala: tinggi / 100 });
}

/** A banyan with its hanging roots. */
export function beringin(tinggi: number, letak: Letak, rupa: RupaTumbuhan = {}): string {
  const { garis = 0, benih = 1 } = rupa;
  const pokok = 'M-18 0Q-5 -8 -7 -30Q-12 -44 -28 -54L-20 -58Q-6 -50 0 -42Q6 -54 22 -58L27 -52Q10 -42 8 -28Q7 -8 20 0Z';
  // Root lengths run 22, 29, 36, 27, 34, 25: irregular without a seed, and the longest still ends
  // 18 above the ground.
  const akar = ulang(6, (i) =>
    gores(`M${[-42, -32, -22, 20, 31, 43][i]} -54q2 12 0 ${22 + ((i * 7) % 16)}`, BAHAN.kayu[2], 1.5),
  );
  // The crown comes last to cover the tops of roots and trunk. garis is handed on because rimbun
  // would otherwise use its own 1.6, and the three seeds keep the masses from looking alike.
  const pohon =
    akar +
    bidang(pokok, BAHAN.kayu, { garis }) +
    rimbun(58, 22, { y: -60 }, { bahan: DAUN_TUA, garis, benih }) +
    rimbun(30, 18, { x: -26, y: -68 }, { ...rupa, garis, benih: benih + 1 }) +
    rimbun(36, 22, { x: 10, y: -80 }, { ...rupa, garis, benih: benih + 2 });
  return taruh(pohon, { ...letak, skala: tinggi / 100 });
}

/** An oval of turf round the origin, whose front edge hangs over in tongues. */
export function hamparan(rx: number, ry: number, { bahan = BAHAN.daun, garis = 2, benih = 1 }: RupaTumbuhan): string {
  const acak = buatAcak(benih);
  const jumlah = Math.round(rx / 7);
  const lidah = ulang(jumlah, (i) => {
    // Midpoints of equal steps keep u strictly between -1 and 1, so the root below stays real: ten
    // tongues run from -0.9 to 0.9.
    const u = ((i + 0.5) / jumlah) * 2 - 1;
    return bulat(u * rx * 0.97, ry * Math.sqrt(1 - u * u) + 1, 7 + acak() * 2, 5 + acak() * 7);
  });
  // One tuft to 90 square units of the surrounding rectangle; those that land in its corners are
  // cut off by the oval.
  const rumput = ulang(Math.round((rx * ry) / 90), (i) => {
    const [x, y] = [(acak() * 2 - 1) * rx, (acak() * 2 - 1) * ry];
    return gores(`M${b(x - 2)} ${b(y - 3)}l2 3l2 -4`, bahan[i % 2 ? 0 : 2], 1.1, 0.6);
  });
  const muka = bulat(0, 0, rx, ry);
  // The darker layer carries the tongues and the outline. The bright top covers their upper halves
  // and has no outline, so they read as an overhanging edge.
  return (
    bidang(muka + lidah, [bahan[1], bahan[2], bahan[2]], { garis }) +
    bidang(muka, [bahan[0], bahan[1], bahan[1]], { garis: 0, corak: rumput })
  );
}
