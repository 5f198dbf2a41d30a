// The Sumatran elephant, facing right, up to his knees in the river.
import type { Titik } from '../../../../../sv-game/runtime/kanvas/sprite/tipe';
import { type Bahan, bulat, gores, pulas, ulang } from '../../../kuas';
import { taruh } from '../../../lapis';
import { BAHAN, type Kuas, lebur, mulus, type Ruas, sapuan, tabung } from '../../lomba/gaya';
import {
  bingkaiAksi,
  coretan,
  dari,
  diTulang,
  KUAS_BESAR,
  mata,
  mataKedut,
  pipi,
  rongga,
  songket,
  terendam,
  tetes,
  ujung,
} from './dasar';

/**
 * Draws an elephant in the river in four moods, from pushing to sneezing, and adds a streak of air
 * to the one that breathes in. A pose holds two kinds of measures: body and trunk are in the
 * frame's coordinates, while the head is drawn about the near eye and then moved and turned as a
 * whole. The body goes down first, then the head with its tusk, and the trunk on top of both. Each
 * frame takes its eye, water line and trunk tip from the frame's table, and the whole figure is
 * cut at the water and edged with foam.
 */
const KULIT: Bahan = ['#D5DCEC', '#9CA8C2', '#5E668E'];
const KULIT_JAUH: Bahan = ['#9CA8C2', '#7682A4', '#4E5478'];
const JAMBON = '#F2B9B4';

/**
 * `WAJAH` is a Record over these, so a new mood won't compile until it has a face.
 */
type Raut = 'tekad' | 'hirup' | 'bersin' | 'malu';

/**
 * The trunk doesn't turn with the head. Whoever changes `putar` or `mata` must see that the first
 * entry of `belalai` still meets the face; the frames set it from the eye.
 */
export interface PoseGajah {
  raut: Raut;
  /** The near eye, about which the head turns, and the ear's own turn. */
  mata: Titik;
  putar: number;
  telinga: number;
  /** From the face to the tip. */
  belalai: Ruas[];
  /** Seen from close by, he shows his collar of bells. */
  kalung?: boolean;
  /** The body's left and right end, its back, and the ground; `condong` sets the feet behind it. */
  badan: { kiri: number; kanan: number; punggung: number; dasar: number; condong: number };
}

function badan({ padat, rinci, keping }: Kuas, { kiri, kanan, punggung, dasar, condong }: PoseGajah['badan']): string {
  // Maps a share of the body's length and a distance below the back to a point. With ends at 24
  // and 190 and the back at 58, `di(0.45, 0)` is (98.7, 58). Body, legs, tail and cloth therefore
  // stretch together.
  const di = (u: number, dy: number): Titik => [kiri + u * (kanan - kiri), punggung + dy];
  // The knee takes half of `condong` and the foot all of it. In the first frame, with 16, the leg
  // at 0.7 runs from x 140.2 through 132.2 to 124.2, so he leans forward over feet that trail.
  const kaki = (u: number, maju: number) =>
    tabung(
      [...di(u, 66), 27],
      [di(u, 0)[0] - condong / 2 + maju, dasar - 36, 21],
      [di(u, 0)[0] - condong + maju, dasar, 22],
    );
  // Repeats the knee's x without `maju`, and so fits the near legs, where that is 0.
  const lutut = (u: number) => rinci(`M${di(u, 0)[0] - condong / 2 - 12} ${dasar - 32}q10 5 20 0m-17 8q7 3 13 0`, 0.35);
  // The points go once round the trunk of the body, from the rump over the back to the chest and
  // home along the belly.
  const punggungnya = mulus([
    di(0, 54),
    di(0.12, 14),
    di(0.45, 0),
    di(0.85, 8),
    di(1, 56),
    di(0.8, 98),
    di(0.45, 104),
    di(0.1, 90),
  ]);
  const [x, y] = di(0.42, -2);
  const kain = `M${x - 34} ${y + 8}Q${x} ${y - 8} ${x + 38} ${y + 3}L${x + 40} ${y + 58}Q${x} ${y + 72} ${x - 40} ${y + 60}Z`;
  // The half sine lets the middle tassel hang 5 lower than the outer ones, along the curve of the
  // hem.
  const rumbai = ulang(7, (i) =>
    keping(bulat(x - 35 + 11.7 * i, y + 66 + 5 * Math.sin((i / 6) * Math.PI), 3.2, 4.6), BAHAN.emas[1]),
  );
  // Far legs and tail lie behind. The near legs share one `padat` call with the body, so that they
  // are shaded as one mass, and the tassels precede the cloth, which covers their tops.
  return [
    padat([kaki(0.36, 4), kaki(0.88, 8)], KULIT_JAUH),
    padat(
      [
        tabung([...di(0.06, 32), 4.5], [...di(0, 32), 4], [kiri - 11, punggung + 54, 3]),
        tabung([kiri - 11, punggung + 56, 5], [kiri - 9, punggung + 72, 1]),
      ],
      KULIT_JAUH,
      { bulat: 3, garis: 0.8 },
    ),
    padat([punggungnya, kaki(0.2, 0), kaki(0.7, 0)], KULIT, { bulat: 15 }),
    lutut(0.2) + lutut(0.7),
    rumbai +
      padat(kain, BAHAN.jingga, {
        garis: 0.7,
        corak: songket(x - 40, y, 80, 50, 17) + gores(`M${x - 42} ${y + 54}q42 13 84 -2`, '#C9242E', 9),
      }),
  ].join('');
}

/**
 * The ear's root is at the origin and the flap reaches left, so turning it swings it from the
 * root.
 */
function telinga({ padat, rinci }: Kuas): string {
  // The remainder scatters the freckles without chance: x goes -50, -37, -46 and on, each 8 lower
  // than the one before.
  const bintik = ulang(7, (i) => pulas(bulat(-50 + ((i * 13) % 22), -14 + i * 8, 1.6 + (i % 2)), '#B98793'));
  const dalam = pulas('M-8 -12C-26 -34 -54 -26 -54 0C-54 18 -42 24 -37 42C-26 42 -12 26 -8 12Z', JAMBON);
  const daun = 'M4 -22C-20 -52 -66 -40 -66 -2C-66 22 -52 28 -44 54C-32 66 -4 44 4 22Z';
  return padat(daun, KULIT, { bulat: 7, corak: dalam + bintik }) + rinci('M-8 -12C-18 -24 -32 -26 -42 -20', 0.5);
}

/**
 * Measured from the near eye, which is the origin of the whole head.
 */
const MATA_JAUH: Titik = [35, -3];

/**
 * The faces are in the head's coordinates. Lids mirror each other between the eyes: for `tekad`
 * both inner ends are the lower, at -0.4, which frowns; for `hirup` the outer ends are, at 0.15,
 * which looks strained. They are functions because the brush arrives with the call.
 */
const WAJAH: Record<Raut, (kuas: Kuas) => string> = {
  tekad: (kuas) =>
    mata(kuas, [0, 0], 13, { lirik: [0.35, 0.1], iris: '#9A5526', kelopak: [KULIT[1], -0.9, -0.4] }) +
    mata(kuas, MATA_JAUH, 9.5, { lirik: [0.35, 0.1], iris: '#9A5526', kelopak: [KULIT[1], -0.4, -0.9] }) +
    coretan([-15, -25], [-1, -23], [13, -15], 6) +
    coretan([27, -16], [36, -22], [45, -22], 5) +
    rongga(kuas, 'M-22 30Q-4 40 20 36Q14 54 -2 52Q-16 48 -22 30Z', [0, 53, 11]),
  hirup: (kuas) =>
    mata(kuas, [0, 0], 14, { lirik: [0.3, -0.05], kelopak: [KULIT[1], 0.15, -0.35] }) +
    mata(kuas, MATA_JAUH, 10.5, { lirik: [0.1, -0.05], kelopak: [KULIT[1], -0.35, 0.15] }) +
    coretan([-16, -20], [-3, -25], [10, -34], 6) +
    coretan([28, -32], [37, -25], [46, -21], 5) +
    rongga(kuas, 'M-18 30Q0 24 22 34Q26 68 2 68Q-20 64 -18 30Z', [2, 66, 16]) +
    tetes(kuas, [-19, 14], 4.5, 50),
  bersin: (kuas) =>
    mataKedut([0, 0], 13, 1) +
    mataKedut(MATA_JAUH, 9, -1) +
    coretan([-15, -25], [0, -20], [14, -10], 6.5) +
    coretan([26, -12], [36, -19], [46, -21], 5) +
    rongga(kuas, 'M-26 28Q0 32 26 34Q26 62 2 62Q-22 56 -26 28Z', [4, 62, 16]) +
    tetes(kuas, [-24, -6], 4, 100),
  malu: (kuas) =>
    mata(kuas, [0, 0], 13.5, { lirik: [-0.25, 0.3], iris: '#9A5526' }) +
    mata(kuas, MATA_JAUH, 10, { lirik: [-0.25, 0.3], iris: '#9A5526' }) +
    coretan([-16, -19], [-3, -22], [9, -30], 5.5) +
    coretan([28, -28], [37, -22], [46, -19], 4.5) +
    pipi([-14, 23], 17, 0.7) +
    kuas.rinci('M-22 20l-3 7m11 -7l-3 7m11 -7l-3 7', 0.45) +
    coretan([-16, 39], [-4, 44], [10, 41], 4) +
    tetes(kuas, [-26, -30], 6, 10),
};

/** The head round the near eye, with the twin domes of an Asian elephant. */
function kepala(kuas: Kuas, { raut, telinga: kibas }: PoseGajah): string {
  // biome-ignore format: an outline
  const tengkorak = mulus([[-56, -18], [-44, -52], [-16, -64], [6, -58], [26, -61], [46, -42], [52, -8], [48, 24], [28, 52], [-4, 60], [-38, 46], [-54, 16]]);
  // The roots stand close, at x 2, 5 and 8, and the tips spread to -4, 5 and 14. They are joined
  // to the skull's shape below.
  const rambut = [-1, 0, 1].map((i) => tabung([5 + 3 * i, -56, 2.4], [5 + 9 * i, -69 + 2 * Math.abs(i), 0.6]));
  const hiasDahi = 'M-38 -56Q2 -42 42 -48L40 -42Q24 -38 16 -26Q4 -36 -44 -47Z';
  const corak = sapuan([-44, -22], [-37, -40], [-26, -48], 6, '#fff', 0.5) + pipi([-16, 22], 12, 0.35);
  // The far ear is behind the skull and the near one over it, with its edge faded where it grows
  // on. The face comes last, so that a swung ear can't cover the eye.
  return [
    taruh(kuas.padat(bulat(0, 0, 20, 32), KULIT_JAUH), { x: 42, y: -22, putar: 14 }),
    kuas.padat([tengkorak, ...rambut], KULIT, { bulat: 12, corak }),
    kuas.padat(hiasDahi, BAHAN.jingga, { bulat: 2, garis: 0.5 }),
    kuas.padat(bulat(16, -37, 5.5), BAHAN.emas, { bulat: 2, garis: 0.45 }),
    lebur(taruh(telinga(kuas), { x: -40, y: -6, putar: kibas }), [-30, -4], 14, 28),
    WAJAH[raut](kuas),
  ].join('');
}

function belalai({ padat, rinci, keping }: Kuas, ruas: Ruas[]): string {
  // Seven folds from 0.16 to 0.82 of the trunk's length. Each starts at the upper edge and ends
  // just past the middle, at 0.1 of the radius.
  const kerut = ulang(7, (i) =>
    diTulang(ruas, 0.16 + 0.11 * i, (r) => rinci(`M0 ${-r}q5 ${0.5 * r} 2 ${1.1 * r}`, 0.4)),
  );
  // At 1 the spine's direction is that of the tip, so the opening faces along the trunk however it
  // is bent. It is pushed out by 0.45 of the radius to sit on the rounded end.
  const lubang = diTulang(ruas, 1, (r) =>
    taruh(
      keping(bulat(0, 0, 0.5 * r, 0.92 * r), JAMBON) +
        pulas(bulat(0.6, -0.36 * r, 0.2 * r, 0.26 * r) + bulat(0.6, 0.36 * r, 0.2 * r, 0.26 * r), '#6E2F3E'),
      { x: 0.45 * r },
    ),
  );
  const [x, y, jari] = ruas[0];
  // The fade is centred up and to the left of the first joint, inside the face: for a radius of 21
  // that is 11.6 left, 9.5 up and 31.5 wide. Without it an outline would cut the trunk off from
  // the head.
  return (
    lebur(padat(tabung(...ruas), KULIT, { bulat: 8, corak: kerut }), [x - 0.55 * jari, y - 0.45 * jari], 1.5 * jari) +
    lubang
  );
}

/**
 * The heights of the bells are set by hand to follow the strap, so another count needs more
 * numbers in both tables.
 */
const kalung = ({ padat, batang }: Kuas) =>
  batang('M-58 34Q-24 86 30 54', BAHAN.merah, 8, 0.8) +
  ulang(3, (i) =>
    padat(bulat(-34 + 22 * i, [70, 76, 73][i], 7), BAHAN.emas, {
      bulat: 3,
      garis: 0.7,
      corak: gores(`M${-34 + 22 * i} ${[72, 78, 75][i]}v6`, '#7A3A0A', 2),
    }),
  );

export function gajah(kuas: Kuas, pose: PoseGajah): string {
  // Whatever passes through here has the near eye at its origin.
  const diKepala = (isi: string) => taruh(isi, { x: pose.mata[0], y: pose.mata[1], putar: pose.putar });
  const gading = kuas.padat(tabung([15, 38, 6], [28, 52, 5], [46, 55, 1.5]), BAHAN.putih, { bulat: 3, garis: 0.65 });
  // The collar comes before the head, which covers its upper part. The trunk stays outside
  // `diKepala` because its spine is already in the frame's coordinates.
  return (
    badan(kuas, pose.badan) +
    diKepala((pose.kalung ? kalung(kuas) : '') + kepala(kuas, pose) + gading) +
    belalai(kuas, pose.belalai)
  );
}

const diSungai = (pose: PoseGajah) => {
  // The foam follows the feet rather than the body. In the first frame, with ends 24 and 190 and a
  // lean of 16, it spans 18 to 186.
  const { kiri, kanan, dasar, condong } = pose.badan;
  return terendam(gajah(KUAS_BESAR, pose), dasar, [kiri + 2 - condong / 2, kanan + 12 - condong], 9);
};

/** Air that is drawn into the trunk. */
const tarikan = (ruas: Ruas[]) => {
  const [x, y] = ujung(ruas);
  // Both strokes stop short of the trunk's tip, 14 and 22 to its left.
  return gores(`M${x - 40} ${y - 22}q16 -4 26 6M${x - 46} ${y - 6}q12 -5 24 -1`, '#fff', 3.5, 0.9);
};

// biome-ignore format: a pose on three lines
export const BINGKAI_GAJAH = [
  bingkaiAksi('gajah-tempel', ({ mata, air, belalai }) => diSungai({ raut: 'tekad', mata, putar: 4, telinga: 0,
    belalai: [[...dari(mata, 30, 28), 21], [248, 128, 17], [280, 142, 14], [304, 136, 12], [...dari(belalai, -5, 0), 13]],
    badan: { kiri: 24, kanan: 190, punggung: 58, dasar: air[1], condong: 16 } })),
  bingkaiAksi('gajah-hirup', ({ mata, air, belalai: ujungnya }) => {
    // Kept in a constant because the streaks of air must start from the same tip as the trunk.
    const belalai: Ruas[] = [[...dari(mata, 36, 19), 21], [220, 106, 17], [246, 86, 14], [250, 56, 12], [...dari(ujungnya, -4, 4), 13]];
    return diSungai({ raut: 'hirup', mata, putar: -14, telinga: 20, belalai,
      badan: { kiri: 22, kanan: 176, punggung: 68, dasar: air[1], condong: -4 } }) + tarikan(belalai);
  }),
  bingkaiAksi('gajah-bersin', ({ mata, air, belalai }) => diSungai({ raut: 'bersin', mata, putar: 6, telinga: 38,
    belalai: [[...dari(mata, 30, 28), 21], [288, 112, 17], [318, 107, 19], [342, 103, 14], [...dari(belalai, -19, 0), 19]],
    badan: { kiri: 34, kanan: 216, punggung: 50, dasar: air[1], condong: 28 } })),
  bingkaiAksi('gajah-malu', ({ mata, air, belalai }) => diSungai({ raut: 'malu', mata, putar: 5, telinga: -14,
    belalai: [[...dari(mata, 30, 29), 20], [195, 134, 16], [186, 162, 13], [160, 168, 11], [...dari(belalai, 4, 4), 10]],
    badan: { kiri: 22, kanan: 160, punggung: 68, dasar: air[1], condong: 0 } })),
];
