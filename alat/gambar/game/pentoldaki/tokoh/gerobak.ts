// The meatball cart. Its body is drawn in the pixels of its frame, the other parts round their pivots.
import type { Titik } from '../../../../../sv-game/runtime/kanvas/sprite/tipe';
import { bingkai } from '../../../atlas/bingkai';
import type { Lembar } from '../../../atlas/tipe';
import { gradasi } from '../../../cat';
import { taruh, teks } from '../../../lapis';
import {
  BAHAN,
  type Bahan,
  batang,
  bulat,
  GARIS,
  geser,
  gores,
  keping,
  kuasPada,
  kutub,
  PXM,
  padat,
  persegi,
  pulas,
  rinci,
  sapuan,
  ulang,
} from '../gaya';
import { butirBakso, mangkokKosong } from './bakso';

/**
 * The point that gerobakUtuh moves to the origin. Its y of 502.5 lies below the frame's 480
 * pixels, which is why the frame names it under luar. It agrees with the wheel's lower edge: the
 * axle at 422.5 plus an outer radius of 81 gives 503.5.
 */
const PIVOT: Titik = [527.7, 502.5];
/**
 * In pixels of the body's frame, and published with it as its titik. poros, pegangan, kuali and
 * tutup also steer the drawing, so a change moves picture and point together. The others are plain
 * coordinates that must be kept in step with the shapes by hand.
 */
const TITIK = {
  poros: [307.3, 422.5],
  pegangan: [20, 306.1],
  peganganPangkal: [84.5, 306.1],
  kuali: [450.1, 210.9],
  tutup: [450.1, 209.7],
  atap: [304.8, 2.5],
  knalpot: [102.7, 434.4],
  depan: [607.2, 370.6],
} as const;

/**
 * One brush for the meatballs and bowls, whose functions take it as an argument.
 */
const KUAS = kuasPada(PXM);

/**
 * The stripes fan out downwards: 9 × 60 takes the lower edge from 52 to 592, and 9 × 47 takes the
 * top from 108 to 531. The outline in the return repeats these four ends as literals, so a new
 * count or width must be carried over there.
 */
function tenda(): string {
  const [kiri, lebar, jumlah] = [52, 60, 9];
  const puncak = (i: number) => 108 + i * 47;
  // A stripe is a scalloped flap from y 74 down to 108 plus the sloping roof panel above it. The
  // panel comes second and covers the upper outline of the flap.
  const lajur = (i: number) => {
    // Odd stripes are white, so with nine of them both outer ones, 0 and 8, are red.
    const bahan = i % 2 ? BAHAN.putih : BAHAN.merah;
    const x = kiri + i * lebar;
    return (
      padat(`M${x} 74h${lebar}v10q-2 24 -30 24t-30 -24Z`, bahan, { bulat: 7, garis: 0.8 }) +
      padat(
        `M${puncak(i)} 22h47Q${(x + puncak(i)) / 2 + 57} 42 ${x + lebar} 74h${-lebar}Q${(x + puncak(i)) / 2 + i - 4} 42 ${puncak(i)} 22Z`,
        bahan,
        { bulat: 4, garis: 0.6 },
      )
    );
  };
  // The dark side curves go first, so that the stripes hide their inner half. The bar comes last
  // and covers the stripes' top edge at y 22, as it spans 8 to 24.
  return (
    gores('M108 22Q76 42 52 74V84M531 22Q566 42 592 74V84', GARIS, 9) +
    ulang(jumlah, lajur) +
    padat(persegi(98, 8, 443, 16, 8), BAHAN.toska, { bulat: 4 })
  );
}

/** Noodles, greens and a heap of meatballs behind glass. */
function etalase(): string {
  const kaca = persegi(122, 146, 232, 136, 4);
  const mi = (x: number) =>
    padat(bulat(x, 194, 25, 15), BAHAN.kuning, {
      bulat: 4,
      garis: 0.6,
      corak: gores(`M${x - 18} 196q6 -14 12 -2t12 -2t12 0`, BAHAN.kuning[2], 2.5),
    });
  // Two rows, the lower one first so that the upper balls overlap it. The step of 32 is twice the
  // size of 16 given to butirBakso, and the upper row is shifted by half a step to rest in the
  // gaps.
  const tumpukan = [
    [156, 265],
    [188, 265],
    [220, 265],
    [172, 240],
    [204, 240],
  ];

  // Painted from back to front: case, pane, upper food, shelf, lower food. The white streaks must
  // stay last, or the glass would seem to stand behind the food.
  return (
    padat(persegi(110, 134, 256, 158, 10), BAHAN.kayuMuda, { bulat: 4 }) +
    keping(kaca, gradasi(0, '#B4E4EE', '#E9FAF8')) +
    mi(158) +
    mi(210) +
    padat('M252 208Q240 176 262 172Q272 156 288 170Q312 160 314 182Q338 186 326 208Z', BAHAN.daun, {
      bulat: 5,
      garis: 0.6,
      corak: gores('M284 208l-18 -24M288 208v-28M292 208l18 -20', BAHAN.daun[0], 3),
    }) +
    keping(persegi(122, 208, 232, 7), BAHAN.kayuMuda[1]) +
    tumpukan.map(([x, y]) => butirBakso(KUAS, x, y, 16)).join('') +
    ulang(2, (i) => taruh(mangkokKosong(KUAS), { x: 298, y: 234 + i * 13, skala: 0.72 })) +
    pulas('M226 146h34L186 282h-34ZM272 146h12L210 282h-12Z', '#FFFFFF', 0.3)
  );
}

/**
 * Drawn round the middle of the pot's rim, so the pot follows TITIK.kuali.
 */
function dandang(): string {
  const [x, y] = TITIK.kuali;
  const kilap = pulas('M-42 0h14v90h-14ZM-22 0h5v90h-5Z', '#FFFFFF', 0.7) + rinci('M-62 56Q0 66 62 56', 0.4);
  // The meatballs come after the pot and before the rim. The rim band covers y 0 to 12, so just
  // their upper halves show above it.
  return geser(
    x,
    y,
    batang('M-58 22q-16 0 -14 12t14 8M58 22q16 0 14 12t-14 8', BAHAN.besi, 6, 0.8) +
      padat('M-58 4H58V76Q0 88 -58 76Z', BAHAN.baja, { bulat: 14, corak: kilap }) +
      butirBakso(KUAS, -24, 1, 12) +
      butirBakso(KUAS, 22, 1, 12) +
      butirBakso(KUAS, 0, -1, 13) +
      padat(persegi(-64, 0, 128, 12, 6), BAHAN.baja, { bulat: 3 }),
  );
}

/**
 * Stands at y 290 with x as its middle. The counter board, painted later from y 284, hides its
 * foot.
 */
const botol = (x: number, isi: Bahan, tutup: Bahan) =>
  geser(
    x,
    290,
    padat('M-4 -72h8l2 14h-12Z', tutup, { bulat: 2, garis: 0.7 }) +
      padat('M-6 -58h12Q6 -48 12 -42V0H-12V-42Q-6 -48 -6 -58Z', isi, {
        bulat: 5,
        garis: 0.8,
        corak: pulas('M-12 -32h24v16h-24Z', '#FFF9EE'),
      }),
  );

function bak(): string {
  const panel = (x: number, lebar: number) =>
    padat(persegi(x, 318, lebar, 96, 10), BAHAN.krem, { bulat: 5, garis: 0.6 });
  // A half circle of radius 91 round x 307 and y 422, which is TITIK.poros rounded. The red
  // mudguard below is computed from that point, but these numbers are not, so shift them along
  // with the axle.
  const rumahRoda = `M216 442V422a91 91 0 0 1 182 0V442Z`;
  // 17 triangles at a step of 30 make 510, enough for the box's width of 502.
  const tumpal = ulang(17, (i) => pulas(`M${88 + i * 30} 442l15 -18l15 18Z`, BAHAN.kuning[1]));
  // The legs go first so that the box hides their tops. The mudguard comes last, over the wheel's
  // shadow; it runs from 186° over the top to 354°. That is 168°, and a span above 180° would need
  // the arc's large flag set.
  return (
    batang('M548 440l4 28M140 440l-4 28', BAHAN.kayu, 11) +
    padat('M88 296H590V416Q590 442 564 442H114Q88 442 88 416Z', BAHAN.toska, { bulat: 12, corak: tumpal }) +
    panel(104, 78) +
    ulang(4, (i) => gores(`M118 ${340 + i * 17}h50`, BAHAN.krem[2], 6)) +
    panel(432, 142) +
    geser(
      503,
      362,
      taruh(
        butirBakso(KUAS, -20, -8, 18) +
          butirBakso(KUAS, 20, -8, 18) +
          butirBakso(KUAS, 0, -18, 19) +
          mangkokKosong(KUAS),
        { y: 4, skala: 0.85 },
      ),
    ) +
    padat(persegi(586, 338, 16.5, 84, 8), BAHAN.karet, { bulat: 4 }) +
    padat(persegi(76, 284, 524, 18, 8), BAHAN.kayu, { bulat: 5 }) +
    pulas(rumahRoda, GARIS, 0.45) +
    batang(`M${kutub(186, 93, TITIK.poros)}A93 93 0 0 1 ${kutub(-6, 93, TITIK.poros)}`, BAHAN.merah, 12)
  );
}

/**
 * The board runs from 186 to 454, so 320, the x of the lettering, is its middle.
 */
const papanNama = () =>
  padat(persegi(186, 7, 268, 72, 22), BAHAN.kuning, { bulat: 6 }) +
  teks(
    'BAKSO',
    { tinggi: 47, isi: '#D02A2E', renggang: 4, tepi: [[3.5, '#FFF9EE']], tebal: [3, BAHAN.kuning[2]] },
    { x: 320, y: 66 },
  );

function badan(): string {
  const [x, y] = TITIK.pegangan;
  const lampu =
    gores('M470 100v22', GARIS, 4) +
    padat(bulat(470, 144, 12, 14), BAHAN.kuning, { bulat: 4, garis: 0.7 }) +
    padat('M450 136q20 -26 40 0Z', BAHAN.hijau, { bulat: 3, garis: 0.7 });
  // The order matters. bak comes after the posts, the glass case, the bottles and the pot, because
  // its counter board covers their lower ends. The awning then covers the tops of the posts, and
  // the name board lies over the awning.
  return (
    batang(`M${x - 6} ${y}H100M58 ${y + 2}Q66 344 96 352`, BAHAN.kayu, 13) +
    batang(`M${x - 6} ${y}h36`, BAHAN.merah, 16) +
    batang('M100 290V80M580 290V80', BAHAN.kayu, 11) +
    lampu +
    etalase() +
    botol(538, BAHAN.merah, BAHAN.kuning) +
    botol(564, BAHAN.rambut, BAHAN.merah) +
    dandang() +
    bak() +
    tenda() +
    papanNama()
  );
}

/**
 * The spokes are stroked twice, wide and dark, then narrow and yellow, which leaves an outline of
 * 2.25 on either side. The dark ring, 51 to 81, hides their ends at 60; the tyre, 63.5 to 76.5,
 * and the red rim, 54.5 to 61.5, lie on it.
 */
function roda(): string {
  const jeruji = ulang(10, (i) => `M0 0L${kutub(i * 36, 60)}`);
  // Tread marks every 18°, each slanted by 4°, that stay within the tyre's band.
  const kembang = ulang(20, (i) => `M${kutub(i * 18, 70)}L${kutub(i * 18 + 4, 75)}`);
  return (
    gores(jeruji, GARIS, 9) +
    gores(jeruji, BAHAN.kuning[1], 4.5) +
    gores(bulat(0, 0, 66), GARIS, 30) +
    gores(bulat(0, 0, 70), BAHAN.karet[1], 13) +
    gores(kembang, BAHAN.karet[0], 3) +
    gores(bulat(0, 0, 58), BAHAN.merah[1], 7) +
    gores(`M${kutub(200, 58)}A58 58 0 0 1 ${kutub(250, 58)}`, '#FFFFFF', 4) +
    padat(bulat(0, 0, 15), BAHAN.merah, { bulat: 5 }) +
    keping(bulat(0, 0, 5), BAHAN.baja[1])
  );
}

/**
 * The origin is the middle of the lid's lower edge. The knob is drawn first so that the dome hides
 * its foot, and its centre is the frame's point kenop.
 */
const tutupKuali = () =>
  padat(bulat(0, -38, 10, 8), BAHAN.merah, { bulat: 3 }) +
  padat('M-62 0Q-52 -30 0 -32T62 0Z', BAHAN.baja, { bulat: 7 }) +
  sapuan([-44, -12], [-30, -21], [-10, -25], 5, '#FFFFFF');

/**
 * The origin is where the pipe joins the cart; the pipe points to the left and widens towards its
 * mouth.
 */
const knalpot = () =>
  batang('M2 0H-30', BAHAN.besi, 14) +
  padat('M-20 -15L-84 -27V21L-20 13Z', BAHAN.baja, { corak: pulas('M-52 -30h14v60h-14Z', BAHAN.merah[1]) }) +
  padat(bulat(-85, -3, 9, 25), BAHAN.jingga, { bulat: 4 }) +
  pulas(bulat(-86, -3, 4, 16), BAHAN.kuning[0]);

function kepulan(gumpal: number, bahan: Bahan): string {
  // The radii vary by a fixed formula, so each drawing comes out alike: 22, 29, 27, 25, 23, 30, 28
  // for seven lumps. The farthest reach is 34 + 30 = 64, inside the frame's box of 70.
  const tepi = Array.from({ length: gumpal }, (_, i) => bulat(...kutub((i * 360) / gumpal, 34), 22 + ((i * 7) % 9)));
  return (
    padat([bulat(0, 0, 36), ...tepi], bahan, { bulat: 12, garis: 0.7 }) + gores('M-18 6q2 -20 20 -16t6 20', bahan[2], 4)
  );
}

/** The whole cart on the ground at its pivot, for the pictures that show it. */
export const gerobakUtuh = () =>
  geser(-PIVOT[0], -PIVOT[1], badan() + geser(...TITIK.poros, roda()) + geser(...TITIK.tutup, tutupKuali()));

/**
 * The body is given with size and pivot because it is drawn in frame pixels; the parts drawn round
 * an origin go through bingkai with a kotak. The puffs kepulan-1 to kepulan-3 have 5, 6 and 7
 * lumps.
 */
export const LEMBAR_GEROBAK: Lembar = {
  berkas: 'tokoh/gerobak.webp',
  awalan: 'gerobak.',
  size: [1024, 1024],
  ciri: { grup: 'tokoh', pxm: PXM },
  bingkai: [
    { kunci: 'badan', size: [610, 480], pivot: PIVOT, luar: ['pivot'], titik: TITIK, gambar: badan },
    bingkai({ kunci: 'roda', kotak: [-82.2, -83.5, 82.8, 83.5], gambar: roda }),
    bingkai({ kunci: 'tutup-kuali', kotak: [-69, -53, 69, 7], titik: { kenop: [0, -38] }, gambar: tutupKuali }),
    bingkai({
      kunci: 'knalpot-turbo',
      kotak: [-100.1, -33.4, 14.9, 41.6],
      titik: { mulut: [-97.8, -3.2] },
      gambar: knalpot,
    }),
    ...[BAHAN.putih, BAHAN.kuning, BAHAN.krem].map((bahan, i) =>
      bingkai({ kunci: `kepulan-${i + 1}`, kotak: [-70, -70, 70, 70], gambar: () => kepulan(5 + i, bahan) }),
    ),
  ],
};
