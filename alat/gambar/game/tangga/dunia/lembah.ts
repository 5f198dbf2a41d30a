// The shadow valley below the ground: purple rock, crystals, dead wood and fog.
import { pendar } from '../../../bentuk/benda';
import { type Letak, taruh } from '../../../lapis';
import { BAHAN, type Bahan, bidang, bulat, gores, luwes, pulas, ulang } from '../gaya';
import { akarCadas, bintik, bongkah, GARIS_UNGU, gugusKristal, prisma, type RupaBatu, retakan } from './cadas';
import { dasarBalok } from './dekal';
import { berdiri, huruf, keluarga, mengambang } from './keping';
import { kabut } from './langit';
import { pilin } from './ragam';

const KAYU_MATI: Bahan = ['#9A7A9E', '#5E4266', '#382344'];
const TANAH_UNGU: Bahan = ['#C4ACE4', '#8C6FB0', '#6B4A8C'];
const JAMUR: Bahan = ['#D8FFF4', '#5FE8D0', '#22A0A8'];

/**
 * The seed is all that differs between stones of this rock, so neighbours should be given
 * different ones.
 */
const batuUngu = (benih: number): RupaBatu => ({ bahan: BAHAN.batuUngu, benih, warnaGaris: GARIS_UNGU });

/** A bare tree, 50 high, whose twigs end in curls. */
export function pohonMati(letak: Letak, garis = 1.5): string {
  const d =
    'M-12 0Q-4 -4 -5 -16Q-6 -23 -13 -27Q-18 -31 -16 -39Q-13 -31 -7 -30L-3 -27Q-4 -38 3 -49Q1 -38 4 -29Q11 -31 14 -40Q18 -28 6 -21Q4 -6 13 0Q6 1 3 -1Q0 3 -4 -1Q-8 1 -12 0Z';
  const corak =
    gores('M-2 -3Q0 -10 -2 -20M2 -22Q0 -30 1 -36', KAYU_MATI[2], 0.9) + pulas(bulat(1, -14, 2, 3), GARIS_UNGU);
  // The curls start near the ends of the two side twigs and are painted first, so that the wood
  // covers their joints. Their width is fixed, so they remain even with a `garis` of 0, as on the
  // far islands.
  const ikal = gores(pilin(-18.5, -40, 3, -1) + pilin(16.5, -41, 3), KAYU_MATI[1], 1.2);
  return taruh(ikal + bidang(d, KAYU_MATI, { garis, warnaGaris: GARIS_UNGU, bayang: 1.6, corak }), letak);
}

/**
 * Stands on its origin and is 11 high. The glow is painted first, so that stalk and cap stay crisp
 * before it.
 */
export function jamur(letak: Letak): string {
  const gaya = { garis: 1, warnaGaris: GARIS_UNGU, bayang: 0.9 };
  const bercak = pulas(bulat(-2, -8, 1) + bulat(2, -7, 0.8), '#FFFFFF');
  return taruh(
    pendar(9, JAMUR[1], { y: -6 }, 0.5) +
      bidang('M-1.5 0L-1 -6H1L1.5 0Z', BAHAN.gading, gaya) +
      bidang('M-5 -5Q-4 -11 0 -11Q4 -11 5 -5Z', JAMUR, { ...gaya, corak: bercak }),
    letak,
  );
}

function tunggulPatah(): string {
  const d =
    'M-16 0Q-8 -4 -9 -22L-6 -29L-3 -23L1 -33L4 -24L8 -27L9 -16L15 -21L16 -17L10 -9Q11 -3 17 0Q9 2 5 -1Q0 4 -5 -1Q-10 2 -16 0Z';
  // The dark hollow with two yellow dots reads as a face that peers out of the stump.
  const corak =
    gores('M-6 -20Q-5 -10 -8 -3M6 -20Q5 -10 8 -3', KAYU_MATI[2], 1) +
    pulas(bulat(0, -12, 4.5, 5.5), GARIS_UNGU) +
    pulas(bulat(-1.7, -12.5, 1, 1.4) + bulat(1.7, -12.5, 1, 1.4), '#FFE27A');
  return bidang(d, KAYU_MATI, { garis: 1.5, warnaGaris: GARIS_UNGU, bayang: 2, corak }) + jamur({ x: -12, y: 1 });
}

/** A slab of valley rock with its roots; the origin is the middle of its top. */
function lempeng(rx: number, ry: number, dalam: number, benih: number): string {
  // Fourteen points round an ellipse. Every third lies at 0.97 of the radius and the others at
  // 1.04, so the rim is uneven yet the same in each build: with `rx` 46 it swings between 44.6 and
  // 47.8.
  const muka = luwes(
    Array.from({ length: 14 }, (_, i) => {
      const [arah, jauh] = [(i / 14) * 2 * Math.PI, i % 3 ? 1.04 : 0.97];
      return [Math.cos(arah) * rx * jauh, Math.sin(arah) * ry * jauh];
    }),
  );
  const corak = bintik(-rx, -ry, 2 * rx, 2 * ry, TANAH_UNGU, benih);
  // The roots are a little narrower than the slab. The same outline, 5 lower and in darker rock,
  // shows below the top as its thickness.
  return (
    akarCadas(rx * 1.88, dalam, batuUngu(benih)) +
    taruh(bidang(muka, BAHAN.batuUngu, { warnaGaris: GARIS_UNGU }), { y: 5 }) +
    bidang(muka, TANAH_UNGU, { garis: 1.4, warnaGaris: GARIS_UNGU, corak })
  );
}

/**
 * Picked by the variant's number, so there must be an entry for each number that `LEMBAH` passes
 * to `batuMelayang`; a missing one would throw when the frame is drawn.
 */
const DI_ATAS_BATU = [
  () => gugusKristal(44, { x: -8, y: 2 }) + jamur({ x: 26, y: 4 }),
  () => pohonMati({ x: 6 }) + gugusKristal(20, { x: -22, y: 4 }),
  () => bongkah(14, batuUngu(4), { x: -10, y: -8 }) + gugusKristal(28, { x: 14, y: 3 }) + jamur({ x: -24, y: 5 }),
];

/**
 * Later variants are smaller: radius 46, 42, 38 and depth 70, 64, 58. All share one box, whose
 * foot at 74 leaves room for the deepest.
 */
const batuMelayang = (i: number) =>
  prisma(20, { x: 16, y: 28, putar: 155 }) +
  lempeng(46 - i * 4, 10, 70 - i * 6, 30 + i) +
  DI_ATAS_BATU[i]() +
  bongkah(6, batuUngu(i), { x: -32, y: 54 });

function bibirJurang(): string {
  const bara = ['M-250 8l30 -6l22 10l36 -4', 'M120 14l26 -10l30 8l40 -10', 'M-90 22l34 -6l26 10l40 -6'];
  const tepi = [-286, -214, -150, 168, 232, 284];
  // The prisms come before the slab, so that it covers their upper ends and they seem to grow out
  // of its underside. The outer two sit at y 74, the inner three at 110, where the rock reaches
  // deeper.
  return (
    ulang(5, (i) => prisma(54 - (i % 2) * 16, { x: i * 104 - 214, y: 74 + (i % 4 ? 36 : 0), putar: 195 - i * 8 })) +
    lempeng(330, 36, 230, 8) +
    bara.map((d) => gores(d, BAHAN.kristal[1], 7, 0.45) + retakan(d, 2.4, BAHAN.kristal[0], GARIS_UNGU)).join('') +
    pohonMati({ x: -182, y: -14, skala: 1.7 }) +
    pohonMati({ x: 200, y: -16, skala: 1.3, cermin: true }) +
    tepi
      .map((x, i) => (i % 2 ? gugusKristal(40 + i * 7, { x, y: -2 }) : bongkah(20 - i, batuUngu(i), { x, y: -8 })))
      .join('') +
    ulang(4, (i) => jamur({ x: [-250, -122, 130, 258][i], y: 14, skala: 1.5 }))
  );
}

/**
 * The names end up in the ids, as in `kristal-xs`, and `xs` is also compared by name below to
 * choose its scale.
 */
const TINGGI_KRISTAL = { l: 80, m: 56, s: 38, xs: 20 };

export const LEMBAH = keluarga('lembah', [
  ...[0, 1, 2].flatMap((i) => [
    mengambang({
      kunci: `batu-melayang-${huruf(i)}`,
      logis: 0.42,
      kotak: [-52, -54, 52, 74],
      gambar: () => batuMelayang(i),
    }),
    kabut(`kabut-${huruf(i)}`, ['#E3D6FF', '#A98AE0', '#7A5BB0'], 12 + i, 1.6),
  ]),
  mengambang({ kunci: 'bibir-jurang', logis: 0.56, kotak: [-350, -106, 350, 232], gambar: bibirJurang }),
  ...[0, 1].map((i) =>
    mengambang({
      kunci: `dasar-ungu-${huruf(i)}`,
      logis: 0.25,
      kotak: [-38, -14, 38, 50],
      // The second variant mirrors the first: the prism moves from x 12 to -12, and its angle from
      // 25 below 180 to 25 above.
      gambar: () => dasarBalok(batuUngu(40 + i * 4)) + prisma(20, { x: i ? -12 : 12, y: 12, putar: i ? 205 : 155 }),
    }),
  ),
  ...Object.entries(TINGGI_KRISTAL).map(([ukuran, tinggi]) =>
    berdiri({
      kunci: `kristal-${ukuran}`,
      logis: ukuran === 'xs' ? 0.3 : 0.34,
      kotak: [-tinggi * 0.56 - 3, -tinggi - 3, tinggi * 0.56 + 3, tinggi * 0.14 + 3],
      // All parts grow with the height, and so does the box, plus 3 on each side for the outline.
      // At 80 the boulders have size 10.4 and sit at x -9.6 and 9.6.
      gambar: () =>
        gugusKristal(tinggi) + ulang(2, (i) => bongkah(tinggi * 0.13, batuUngu(i), { x: (i - 0.5) * tinggi * 0.24 })),
    }),
  ),
  berdiri({
    kunci: 'tunggul-a',
    logis: 0.34,
    kotak: [-24, -53, 24, 5],
    gambar: () => pohonMati({}) + jamur({ x: 10, y: 1 }),
  }),
  berdiri({ kunci: 'tunggul-b', logis: 0.34, kotak: [-22, -37, 21, 5], gambar: tunggulPatah }),
]);
