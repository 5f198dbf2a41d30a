// The birds: the hanging parrot, who faces right, and the duck family, who face left.
import type { Titik } from '../../../../../sv-game/runtime/kanvas/sprite/tipe';
import { type Bahan, bulat, geser, gores, pulas, ulang } from '../../../kuas';
import { taruh } from '../../../lapis';
import { BAHAN, buatKuas, type Kuas, kutub, lebur, sapuan, tabung } from '../../lomba/gaya';
import { bingkaiAksi, coretan, dari, KUAS_KECIL, mata, pipi, terendam, tetes } from './dasar';

/**
 * Draws a flying parrot, a mother duck and her ducklings, and makes their animation frames. The
 * parrot is built wholly from the points of its pose, so its head, wings and legs follow whatever
 * the frame gives. The mother has a fixed body, and just her raised wing and her feet reach for
 * the frame's points. The ducklings are drawn about an origin at their feet and then placed, with
 * the step as their one variable. In each bird the strings are joined from back to front, so their
 * order decides what hides what.
 */
const HIJAU: Bahan = ['#CDF56E', '#55C440', '#1F8644'];
const SAYAP: Bahan = ['#7FE07A', '#2AA04E', '#146444'];
const PARUH: Bahan = ['#FFD27A', '#FF9420', '#D45A10'];
const BULU_INDUK: Bahan = ['#FFFFFF', '#FFF6E8', '#CDB4B4'];
const BULU_ANAK: Bahan = ['#FFF9B8', '#FFD84A', '#E79C1E'];
const KUAS_MUNGIL = buatKuas(2.6);

/** A wing as a fan of quills from the shoulder. */
function sayap({ padat }: Kuas, bahu: Titik, sudut: number, panjang: number, bahan: Bahan): string {
  // `i` runs from -1 to 1. The tips spread by 19 degrees against 17 halfway, so the quills bend
  // apart, and their lengths are 0.83, 0.95 and 0.93 of `panjang`, which rounds the fan.
  const helai = (i: number) =>
    tabung(
      [...bahu, 0.14 * panjang],
      [...kutub(sudut + 17 * i, 0.62 * panjang, bahu), 0.17 * panjang],
      [...kutub(sudut + 19 * i, panjang * (1 - 0.12 * Math.abs(i - 0.4)), bahu), 0.07 * panjang],
    );
  return ulang(3, (i) => padat(helai(i - 1), bahan, { bulat: 2.5, garis: 0.7 }));
}

/**
 * The three points are in the frame's coordinates. The head has no point of its own: it is worked
 * out from the beak.
 */
export interface PoseSerindit {
  pusat: Titik;
  paruh: Titik;
  kaki: Titik;
  /** Where the wings point, in degrees. */
  sayap: number;
  /**
   * Leaves out the far wing, shortens the near one from 31 to 21, lowers the eyelid and adds a
   * drop of sweat.
   */
  capek?: boolean;
}

/** Green, with the blue crown and the red bib and rump of the cock. */
export function serindit(kuas: Kuas, { pusat, paruh, kaki, sayap: sudut, capek = false }: PoseSerindit): string {
  const { padat, batang } = kuas;
  // The head's middle hangs on the beak: a beak at (60, 30) puts it at (46, 27). Eye, cheek and
  // crown are set from there, so moving the beak moves them all.
  const kepala = dari(paruh, -14, -3);
  const corak =
    pulas(bulat(...dari(kepala, 0, -13), 8, 5), '#3E86E0') +
    pulas(bulat(...dari(kepala, 8, 15), 7, 6.5), '#F0382E') +
    pulas(bulat(...dari(pusat, 5, 11), 11, 6), '#E4F57A', 0.8);
  // The toes are a short stroke of 3 to the right, the way the bird faces.
  const cakar = (dx: number) =>
    batang(`M${pusat[0] + dx} ${pusat[1] + 8}L${kaki[0] + dx} ${kaki[1] - 1}h3`, PARUH, 2.2, 0.6);
  // The far wing is turned 26 degrees towards zero from either side, -128 to -102 and 122 to 96,
  // so that it shows beside the near one. The red fan comes before the body, which covers its
  // root.
  return [
    capek ? '' : sayap(kuas, dari(pusat, 1, -4), sudut + (sudut < 0 ? 26 : -26), 27, SAYAP),
    sayap(kuas, dari(pusat, -11, 4), capek ? 160 : 172, 21, BAHAN.merah),
    cakar(-3) + cakar(4),
    padat([tabung([...dari(pusat, -8, 3), 8], [...pusat, 13.5], [...kepala, 12]), bulat(...kepala, 13.5)], HIJAU, {
      bulat: 4.5,
      corak,
    }),
    sayap(kuas, dari(pusat, -4, -2), sudut, capek ? 21 : 31, SAYAP),
    geser(
      ...paruh,
      padat('M-6 2L1 3Q0 8 -5 7Z', PARUH, { bulat: 1, garis: 0.55 }) +
        padat('M-6 -6Q4 -7 3 5Q-1 1 -7 2Z', PARUH, { bulat: 1.5, garis: 0.6 }),
    ),
    mata(kuas, dari(kepala, 1.5, -1), 5.2, {
      lirik: [0.25, capek ? 0.4 : 0],
      kelopak: capek ? [HIJAU[1], 0.2, -0.1] : [HIJAU[1], -1.1, -0.6],
    }),
    pipi(dari(kepala, -4, 7), 3.4),
    capek ? tetes(kuas, dari(kepala, -20, -3), 3.2, 50) : '',
  ].join('');
}

/**
 * The second point is the sole, where the web lies flat; the leg stops just above it. `besar`
 * scales leg and web together.
 */
function kakiBebek({ padat }: Kuas, [x0, y0]: Titik, [x, y]: Titik, besar: number): string {
  // The toes point left: with `besar` 13 the web reaches 13 to the left of the point and 3.9 to
  // the right.
  const selaput = `M${x + 0.3 * besar} ${y}H${x - besar}Q${x - 0.6 * besar} ${y - 0.5 * besar} ${x + 0.2 * besar} ${y - 0.45 * besar}Z`;
  return padat([tabung([x0, y0, 0.2 * besar], [x, y - 0.2 * besar, 0.17 * besar]), selaput], PARUH, {
    bulat: 1.5,
    garis: 0.7,
  });
}

/** She wears a headscarf, and holds up a wing like a crossing guard. */
export function indukBebek(kuas: Kuas, ujungSayap: Titik, telapak: Titik): string {
  const { padat, rinci } = kuas;
  const dada = gores('M43 76q3 4 7 1m-3 8q3 4 7 1', BULU_INDUK[2], 1.6);
  // The remainder scatters the dots the same way on each drawing, and the square bends the row
  // down along the scarf: the first is at (44, 9), the last at (74, 40.2).
  const bintik = ulang(7, (i) => pulas(bulat(44 + 5 * i, 9 + ((i * 7) % 9) + 0.7 * i ** 2, 1.5), '#fff'));
  // Three feather tips spread from one root, 14 right of and 14 below the point of the wing.
  const jari = [
    [-3, -2],
    [-5, 7],
    [-1, 15],
  ].map(([dx, dy]) => tabung([...dari(ujungSayap, 14, 14), 6], [...dari(ujungSayap, dx, dy), 3.4]));
  // The raised wing comes before the body, which hides its shoulder, and the folded wing after it.
  // The body's numbers are fixed, so frame points set far away would stretch the limbs.
  return [
    kakiBebek(kuas, [68, 90], dari(telapak, 13, 0), 13) + kakiBebek(kuas, [54, 90], dari(telapak, -5, 0), 14),
    padat([tabung([46, 70, 9], [34, 67, 8], [...dari(ujungSayap, 12, 13), 7]), ...jari], BULU_INDUK, { bulat: 3.5 }),
    padat(
      [
        'M36 74C36 56 56 54 72 60Q84 62 92 52Q98 66 91 80C86 94 72 97 60 97C44 97 36 88 36 74Z',
        tabung([54, 64, 13], [55, 44, 11]),
        bulat(54, 29, 20, 19),
      ],
      BULU_INDUK,
      { bulat: 7, corak: dada },
    ),
    sayap(kuas, [60, 71], 16, 26, BULU_INDUK),
    padat(
      [
        tabung([60, 51, 3], [72, 50, 5], [80, 44, 1.5]),
        'M35 21C38 2 70 0 76 24C78 42 68 53 46 54L44 48C62 46 68 34 62 22C56 14 44 15 35 21Z',
      ],
      BAHAN.biru,
      { bulat: 3, garis: 0.75, corak: bintik },
    ),
    padat('M44 38Q34 46 25 42Q30 38 40 35Z', PARUH, { bulat: 1.5, garis: 0.7 }),
    padat('M42 28Q34 31 24 29Q17 31 21 35Q32 39 46 37Z', PARUH, { bulat: 2, garis: 0.7 }),
    mata(kuas, [51, 27], 6.4, { lirik: [-0.3, 0.1], kelopak: [BULU_INDUK[2], -0.3, -0.8] }),
    coretan([43, 22], [50, 18.5], [58, 18], 3) + rinci('M57 23l4 -2') + pipi([56, 39], 4.6),
  ].join('');
}

/** A duckling on the origin. `langkah` is how far its feet are apart; without one it has none to show. */
export function anakBebek(kuas: Kuas, langkah?: number): string {
  const { padat } = kuas;
  // Tested against undefined because 0 is a real step, with both feet down. A step of 4 puts the
  // first foot at (6, -2), lifted, and the other at (-8, 0); -3.5 lifts the second by 1.75
  // instead.
  const kaki =
    langkah === undefined
      ? ''
      : kakiBebek(kuas, [1, -10], [2 + langkah, -Math.max(0, langkah) / 2], 6.5) +
        kakiBebek(kuas, [-4, -10], [-4 - langkah, Math.min(0, langkah) / 2], 6.5);
  const bulu = [
    bulat(-3, -17, 12.5, 10),
    tabung([4, -18, 6], [10.5, -25, 1.6]),
    bulat(-8, -34, 11.5, 11),
    tabung([-7, -43, 2.4], [-4, -48.5, 1]),
  ];
  // The wing's tip bobs with the step: y is -21 at 4 and -17.25 at -3.5, while a swimmer without a
  // step keeps -19.
  return [
    kaki,
    padat(bulu, BULU_ANAK, { bulat: 4, corak: sapuan([-16, -37], [-13, -41], [-8, -43], 2.2, '#fff', 0.8) }),
    lebur(
      padat(tabung([-3, -18, 4.6], [5, -19 - (langkah ?? 0) / 2, 2]), BULU_ANAK, { bulat: 2, garis: 0.55 }),
      [-8, -18],
      5,
    ),
    padat('M-16 -34Q-21 -33 -25 -33Q-26 -28 -15 -28Z', PARUH, { bulat: 1.4, garis: 0.6 }),
    mata(kuas, [-10, -35.5], 3.7, { lirik: [-0.25, 0] }) + pipi([-5, -29], 2.8),
  ].join('');
}

/**
 * The second beat raises the body by 5 and lowers the feet by 6, but leaves the beak where it is.
 * The tired pose starts from the feet instead and sets the body 18 above them.
 */
export const BINGKAI_SERINDIT = [
  bingkaiAksi('serindit-kepak-a', (titik) => serindit(KUAS_MUNGIL, { ...titik, sayap: -128 })),
  bingkaiAksi('serindit-kepak-b', ({ pusat, paruh, kaki }) =>
    serindit(KUAS_MUNGIL, { pusat: dari(pusat, 1, -5), paruh, kaki: dari(kaki, 0, 6), sayap: 122 }),
  ),
  bingkaiAksi('serindit-capek', ({ kaki, paruh }) =>
    serindit(KUAS_MUNGIL, { pusat: dari(kaki, -5, -18), paruh: dari(paruh, 3, 2), kaki, sayap: 128, capek: true }),
  ),
];

/**
 * Ignores the frame's points. All three steps share one offset, so the body stays still while feet
 * and wing move.
 */
const berjalan = (langkah: number) => () => geser(28.6, 52.7, anakBebek(KUAS_MUNGIL, langkah));

/**
 * The swimmer's origin lies 17 below the water point and the cut about 4 below it, so its lower
 * part is hidden and it needs no feet.
 */
export const BINGKAI_BEBEK = [
  bingkaiAksi('induk-bebek', ({ sayap, telapak }) => indukBebek(KUAS_KECIL, sayap, telapak)),
  bingkaiAksi('anak-bebek-1', berjalan(4)),
  bingkaiAksi('anak-bebek-2', berjalan(0)),
  bingkaiAksi('anak-bebek-3', berjalan(-3.5)),
  bingkaiAksi('anak-bebek-renang', ({ air }) =>
    terendam(taruh(anakBebek(KUAS_MUNGIL), { x: air[0] + 4, y: air[1] + 17, skala: 0.94 }), air[1] + 6, [11, 38], 3.4),
  ),
];
