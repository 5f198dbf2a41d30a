// What comes out of the river: the catfish, and the fisherman's net with its catch.
import type { Titik } from '../../../../../sv-game/runtime/kanvas/sprite/tipe';
import { type Bahan, bulat, diDalam, geser, gores, pulas, ulang } from '../../../kuas';
import { taruh } from '../../../lapis';
import { BAHAN, type Kuas, kutub, mulus, type Ruas, sapuan, tabung, WARNA_GARIS } from '../../lomba/gaya';
import { bingkaiAksi, coretan, dari, diTulang, KUAS_KECIL, MULUT, mata, pipi, tetes } from './dasar';

/**
 * Builds a catfish, a small fish, a sandal and a cast net in two states as strings of drawing
 * markup, then wraps them as frames. Each drawing joins its parts from back to front, so order in
 * an array is depth. A frame hands its named points to the drawing, which hangs the mouth, hook or
 * rope on them, while much of the rest sits at fixed coordinates. Fish and sandal are drawn round
 * the origin, so the full net can reuse them as its catch.
 */
const PATIN: Bahan = ['#DCE8FA', '#8EA6CE', '#4C5F96'];
const SIRIP: Bahan = ['#FFB8B0', '#E0788A', '#96466E'];
const PERAK: Bahan = ['#FFFFFF', '#C0D2E8', '#7288B4'];
const BENANG = '#F3DDA8';

/** A forked tail from the origin to the right. */
const siripEkor = ({ padat }: Kuas, bahan: Bahan) =>
  padat('M-3 -4Q6 -13 17 -14Q14 -5 9 0Q14 5 17 14Q6 13 -3 4Z', bahan, {
    bulat: 3,
    garis: 0.9,
    corak: gores('M2 -2l10 -8M2 2l10 8', bahan[2], 1.2),
  });

/** `badan` runs from the head to the root of the tail. */
export function patin(kuas: Kuas, badan: Ruas[], mulut: Titik, megap: boolean): string {
  const { padat, batang, rinci, keping } = kuas;
  // The belly follows the pose: each joint moves right by 0.35 and down by 0.6 of its radius and
  // shrinks to 0.7. The head joint [35, 70, 21] gives [42.35, 82.6, 14.7].
  const perut = tabung(...badan.map(([px, py, r]): Ruas => [px + 0.35 * r, py + 0.6 * r, 0.7 * r]));
  // The shine, like the eyes, gill line and cheek below, has fixed coordinates. It fits only while
  // the first joint of `badan` stays near [35, 70, 21], as it does in both poses.
  const kilap = sapuan([26, 58], [40, 51], [56, 45], 3.6, '#fff', 0.7);
  const bibir =
    padat(bulat(0, 0, 7.5, megap ? 9 : 6.5), SIRIP, { bulat: 2, garis: 0.7 }) +
    keping(bulat(-1, 0, 3, megap ? 4.4 : 1), MULUT);
  // Whiskers and lips are both drawn round the origin, so the single shift to `mulut` keeps them
  // together.
  const sungut = batang('M6 -3Q16 0 14 14', PATIN, 1.8, 0.5) + batang('M-4 -5Q-18 -8 -17 8', PATIN, 1.8, 0.5);
  // Tail and back fin come before the body, which hides their roots; the side fin comes after it
  // and lies on top.
  return [
    diTulang(badan, 1, () => siripEkor(kuas, SIRIP)),
    padat('M40 52Q36 36 44 27Q48 38 60 42Z', SIRIP, { bulat: 3, garis: 0.9 }),
    padat(tabung(...badan), PATIN, { bulat: 7, corak: pulas(perut, '#FFF4F0') + kilap }),
    rinci('M49 58Q55 68 50 79', 0.55),
    padat(tabung([58, 72, 3], [66, megap ? 70 : 77, 6], [75, megap ? 66 : 83, 2]), SIRIP, { bulat: 2.5, garis: 0.7 }),
    mata(kuas, [21, 61], 6.4, { lirik: megap ? [0.2, -0.3] : [-0.3, 0] }) +
      mata(kuas, [36, 62], 8, { lirik: megap ? [-0.2, 0.2] : [-0.3, 0] }),
    coretan([30, 49], [37, 48], [44, 52], 2.8) + pipi([43, 76], 4.4),
    geser(...mulut, sungut + bibir),
  ].join('');
}

/** A small fish round the origin, facing left. */
export function ikan(kuas: Kuas, badan: Bahan, sirip: Bahan): string {
  // The tail root ends up at x = 9 - 3 * 0.68 = 6.96, inside the body that reaches 11, so the body
  // must be drawn after it.
  const sisik = gores('M-1 -5q3 3 0 5q3 3 0 5M4 -3q3 3 0 6', badan[2], 1.1, 0.7);
  return [
    taruh(siripEkor(kuas, sirip), { x: 9, skala: 0.68 }),
    kuas.padat('M-8 -8Q0 -17 6 -6Z', sirip, { bulat: 2, garis: 0.7 }),
    kuas.padat('M-20 1C-16 -13 4 -12 11 0C4 12 -14 13 -20 1Z', badan, { bulat: 3.5, garis: 0.85, corak: sisik }),
    mata(kuas, [-11, -2], 3.6) + kuas.rinci('M-19 3q3 2 6 1'),
  ].join('');
}

/**
 * The tilt of -20 is built in and adds to the caller's turn: in the full net, -30 makes -50.
 */
const sandal = ({ padat, batang }: Kuas) =>
  taruh(
    padat('M-19 0C-19 -13 -4 -10 4 -8C22 -10 22 10 4 8C-4 10 -19 13 -19 0Z', BAHAN.biru, {
      bulat: 2.5,
      garis: 0.85,
      corak: pulas(bulat(-1, -1, 15, 6), '#EAF4FF'),
    }) + batang('M4 -7Q-4 -9 -11 0Q-4 7 4 7', BAHAN.biru, 3, 0.5),
    { putar: -20 },
  );

/** Twine that shows on light and on dark water. */
const benang = (d: string) => gores(d, WARNA_GARIS, 3, 0.75) + gores(d, BENANG, 1.4);
const pemberat = ({ padat }: Kuas, [x, y]: Titik) =>
  padat(bulat(x, y, 4.4, 5.4), BAHAN.besi, { bulat: 2.4, garis: 0.7 });

/** The cast net in the air: spokes from the hand line, rings between them, and a rim of sinkers. */
function jalaTerbuka(kuas: Kuas, tali: Titik): string {
  // Rim points lie on an ellipse round (76, 96), with every odd one pulled in by 5% to scallop the
  // edge. The count must be even, or two outer points would meet where the ring closes.
  const tepi = Array.from({ length: 14 }, (_, i): Titik => {
    const [x, y] = kutub((i * 360) / 14, 1 - 0.05 * (i % 2));
    return [76 + 66 * x, 96 + 75 * y];
  });
  const puncak = dari(tali, -22, 14);
  // `u` runs from 0 at the gathering point to 1 on the rim.
  const menuju = ([x, y]: Titik, u: number): Titik => [
    puncak[0] + (x - puncak[0]) * u,
    puncak[1] + (y - puncak[1]) * u,
  ];
  const jari = tepi.map((titik) => `M${puncak.join(' ')}L${titik.join(' ')}`).join('');
  // Rings sit at 1/6 to 5/6 of each spoke. The full 6/6 is left out because the rim gets its own,
  // thicker rope.
  const cincin = ulang(5, (i) => mulus(tepi.map((titik) => menuju(titik, (i + 1) / 6))));
  // The blue knot goes last, over the point where all the spokes meet.
  return [
    pulas(mulus(tepi), BENANG, 0.22) + benang(jari + cincin),
    kuas.batang(mulus(tepi), BAHAN.tali, 3, 0.6) + tepi.map((titik) => pemberat(kuas, titik)).join(''),
    kuas.batang(`M${puncak.join(' ')}L${tali.join(' ')}`, BAHAN.tali, 5, 0.7) +
      kuas.padat(bulat(...puncak, 6), BAHAN.biru, { bulat: 3, garis: 0.7 }),
  ].join('');
}

/** The net hangs from its hook as a bag, with two fish and somebody's sandal in it. */
export function jalaNyangkut(
  kuas: Kuas,
  { kait, tali, bawahKiri, bawahKanan }: Record<'kait' | 'tali' | 'bawahKiri' | 'bawahKanan', Titik>,
): string {
  const [x, y] = kait;
  // One closed outline serves as tint, as clip for the mesh and as edge rope, so the three cannot
  // drift apart. Hook and lower corners come from the frame; the bulge of the sides is fixed.
  const kantong = `M${x - 5} ${y}C${x - 16} 96 12 130 12 186Q14 224 ${bawahKiri.join(' ')}Q80 252 ${bawahKanan.join(' ')}Q144 214 142 180C140 128 ${x + 18} 96 ${x + 5} ${y}Z`;
  // Two fans of strands leave the hook, mirrored about x = 75: for i = 0 they end at -10 and 160.
  // They run down to y = 262 and beyond the sides, so they need the clip to the bag.
  const anyaman = ulang(
    11,
    (i) => `M${x} ${y}Q${-70 + 22 * i} 160 ${-10 + 26 * i} 262M${x} ${y}Q${220 - 22 * i} 160 ${160 - 26 * i} 262`,
  );
  const tangkapan =
    taruh(sandal(kuas), { x: 92, y: 150, putar: -30, skala: 1.3 }) +
    taruh(ikan(kuas, PERAK, PATIN), { x: 52, y: 180, putar: 40, skala: 1.5 }) +
    taruh(ikan(kuas, BAHAN.emas, BAHAN.jingga), { x: 92, y: 208, putar: -10, skala: 1.6 });
  // Only the two corner sinkers follow the frame's points; the other four must be moved by hand if
  // the bag changes shape.
  const timah: Titik[] = [[15, 208], bawahKiri, [64, 245], [93, 243], bawahKanan, [139, 205]];
  // The catch lies between tint and mesh, so the strands cross in front of it. The three windings
  // come after the rope and cover it at the neck.
  return [
    pulas(kantong, '#7A5434', 0.3) +
      tangkapan +
      diDalam(kantong, gores(anyaman, WARNA_GARIS, 2.4, 0.55) + gores(anyaman, BENANG, 1.1)),
    kuas.batang(kantong, BAHAN.tali, 3, 0.6) + timah.map((titik) => pemberat(kuas, titik)).join(''),
    kuas.batang(`M${tali.join(' ')}L${x} ${y + 22}`, BAHAN.tali, 6, 0.7),
    ulang(3, (i) => kuas.batang(`M${x - 9} ${y - 2 + 7 * i}q9 5 18 -2`, BAHAN.tali, 5, 0.6)),
    kuas.padat(bulat(x + 15, y + 38, 8, 10), BAHAN.biru, {
      bulat: 4,
      garis: 0.8,
      corak: gores(`M${x + 5} ${y + 38}h20`, '#fff', 4),
    }),
  ].join('');
}

// biome-ignore format: spines
export const BADAN_PATIN: Readonly<Record<'a' | 'b', Ruas[]>> = {
  a: [[35, 70, 21], [58, 64, 22], [72, 45, 12], [67, 26, 5]],
  b: [[35, 70, 21], [61, 67, 22], [80, 47, 12], [75, 25, 5]],
};

/**
 * Both frames keep the same head joint and swing only the rest of the spine, so the fixed face
 * fits each of them.
 */
export const BINGKAI_PATIN = [
  bingkaiAksi('patin-a', ({ mulut }) => patin(KUAS_KECIL, BADAN_PATIN.a, mulut, false)),
  bingkaiAksi(
    'patin-b',
    ({ mulut }) => patin(KUAS_KECIL, BADAN_PATIN.b, mulut, true) + tetes(KUAS_KECIL, [24, 34], 3.4, 150),
  ),
];

/**
 * Figures drawn round the origin need a shift into their frame: the nose of `ikan-b` at x = -20
 * lands at 4.4.
 */
export const BINGKAI_JALA = [
  bingkaiAksi('jala', ({ tali }) => jalaTerbuka(KUAS_KECIL, tali)),
  bingkaiAksi('jala-nyangkut', (titik) => jalaNyangkut(KUAS_KECIL, titik)),
  bingkaiAksi('ikan-a', () => taruh(ikan(KUAS_KECIL, PERAK, PATIN), { x: 18.3, y: 24.3, putar: 68, skala: 0.94 })),
  bingkaiAksi('ikan-b', () => geser(24.4, 21, ikan(KUAS_KECIL, BAHAN.emas, BAHAN.jingga))),
  bingkaiAksi('sandal', () => geser(24.3, 19.9, sandal(KUAS_KECIL))),
];
