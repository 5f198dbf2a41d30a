// Si Belang, the Sumatran tiger, facing left: close stripes, a white ruff, and the rivals' blue.
import type { Titik } from '../../../../../sv-game/runtime/kanvas/sprite/tipe';
import { type Bahan, bulat, geser, gores, pulas, segi, ulang } from '../../../kuas';
import { type Letak, taruh } from '../../../lapis';
import { BAHAN, type Kuas, lebur, mulus, type Ruas, tabung } from '../../lomba/gaya';
import {
  bingkaiAksi,
  coretan,
  dari,
  diTulang,
  KUAS_BESAR,
  mata,
  mataKedut,
  mataSenang,
  pipi,
  rongga,
  songket,
  terendam,
  tetes,
  ujung,
} from './dasar';

/**
 * Draws a tiger from spines, one for the body, one for the tail and one for each limb, and poses
 * him pushing a hull or dancing in the water. Fur, stripes and paws are laid along these spines in
 * the frame's coordinates, so bending a spine carries everything on it along. The head is drawn
 * about its own middle, together with the scarf, and then placed by the pose. Far limbs go behind
 * the body and near ones in front, with the near forepaw last of all. The two pushing poses are
 * exported as functions as well, so that they can be had with other points or another cloth.
 */
const BULU: Bahan = ['#FFC766', '#F58A1F', '#BC4A12'];
const BULU_JAUH: Bahan = ['#F09A3A', '#D56C18', '#96380F'];
const PUTIH: Bahan = ['#FFFFFF', '#FFF3E0', '#DDB496'];
const BELANG = '#3A1A14';

/**
 * Each has its face in `WAJAH`, whose type requires one for every name here.
 */
type Raut = 'aum' | 'ngeden' | 'riang';

/**
 * The limbs meet the body by their numbers alone: nothing ties a first joint to it, so a moved
 * body needs its limbs, tail and head moved too.
 */
export interface PoseHarimau {
  raut: Raut;
  kepala: Letak & { x: number; y: number };
  /** Spines: from the chest to the hips, and from each joint outward. The far limb comes first. */
  badan: Ruas[];
  /**
   * The last entry of a limb is also the middle of its paw.
   */
  lengan: [Ruas[], Ruas[]];
  kaki: [Ruas[], Ruas[]];
  ekor: Ruas[];
  /** The paws show their pads and claws. */
  cakar?: boolean;
  /** The scarf's cloth, where he is not the rivals' alone. */
  kain?: Bahan;
}

/** A stripe that starts broad and ends in a point. */
const loreng = (pangkal: Titik, tengah: Titik, akhir: Titik, tebal: number) =>
  pulas(tabung([...pangkal, tebal / 2], [...tengah, tebal / 2.4], [...akhir, 0.3]), BELANG);

/** Stripes across a limb from one of its sides, long and short in turn. */
const belang = (ruas: Ruas[], jumlah: number, sisi: number, sampai = 0.9) =>
  ulang(jumlah, (i) =>
    diTulang(ruas, 0.08 + ((sampai - 0.08) * i) / (jumlah - 1), (r) => {
      // Where the limb is thinner than 15 the stripe runs across to the other edge like a ring. On
      // thicker parts it ends just past the middle or short of it, by turns.
      const panjang = r < 15 ? -1.4 : [-0.1, 0.3][i % 2];
      // Points are in shares of the radius and start a little outside the edge. For a radius of 20
      // on side 1 the first stripe goes from y 22 through 12 to -2 and is about 10 thick at its
      // root.
      return loreng([0, 1.1 * r * sisi], [-0.14 * r, 0.6 * r * sisi], [0.06 * r, panjang * r * sisi], 7 + r / 6);
    }),
  );

/**
 * Drawn about the origin with the toes to the left, then moved; the paw doesn't turn with its
 * limb.
 */
function telapak({ padat, rinci, keping }: Kuas, [x, y, r]: Ruas, cakar: boolean): string {
  // The outer toes sit 3 further back than the middle one. For a radius of 20 they are at x -9,
  // -12 and -9.
  const jari = [-1, 0, 1].map((i) => bulat(-0.6 * r + 3 * Math.abs(i), 0.68 * r * i - 2, 0.5 * r, 0.42 * r));
  const tangan = padat([bulat(0, 0, r, 1.12 * r), ...jari], PUTIH, { bulat: 6, garis: 0.85 });
  // Without claws, two short lines part the toes and nothing more is needed.
  if (!cakar) return geser(x, y, tangan + rinci(`M${-r} ${-0.42 * r}h${0.6 * r}M${-r} ${0.26 * r}h${0.6 * r}`));
  // `ulang` counts from 0, hence the `i - 1` to match the toes above. Claws and toes share these
  // offsets and must change together.
  const kuku = ulang(3, (i) =>
    geser(-r + 3 * Math.abs(i - 1), 0.68 * r * (i - 1) - 2, keping('M0 -4Q-10 -5 -13 5Q-6 2 0 4Z', '#fff')),
  );
  const bantal = ulang(3, (i) =>
    pulas(bulat(-0.55 * r + 3 * Math.abs(i - 1), 0.64 * r * (i - 1) - 2, 0.24 * r), '#F0808A'),
  );
  // The claws lie under the paw, which hides their roots; the pads lie on top.
  return geser(x, y, kuku + tangan + bantal + pulas(bulat(0.25 * r, 0, 0.42 * r, 0.55 * r), '#F0808A'));
}

/**
 * In the head's coordinates. The white patches in `kepala` are set round these same spots by
 * separate numbers.
 */
const MATA: readonly [jauh: Titik, dekat: Titik] = [
  [-35, -13],
  [11, -14],
];
/**
 * A negative height makes a lower fang: from 57 with -11 it points up to 46.
 */
const taring = ({ keping }: Kuas, x: number, y: number, tinggi: number) =>
  keping(
    `M${x - 4} ${y}Q${x - 3} ${y + 0.7 * tinggi} ${x} ${y + tinggi}Q${x + 4} ${y + 0.6 * tinggi} ${x + 4} ${y}Z`,
    '#fff',
  );
/**
 * The inner ends are the low ones, which makes the scowl. Roaring and straining share it, and as
 * it needs no brush it is built once.
 */
const ALIS_GARANG =
  coretan([-52, -33], [-38, -28], [-23, -18], 8, BELANG) + coretan([-4, -19], [13, -30], [31, -35], 9, BELANG);
/**
 * The middle and the half height both grow by half of `turun`, so the top stays at 8 and the whole
 * drop goes into the bottom: 8 gives 56, 14 gives 62 and 26 gives 74. Each face must pick a drop
 * that keeps its mouth inside.
 */
const dagu = (kuas: Kuas, turun: number) =>
  kuas.padat(bulat(-14, 28 + turun / 2, 31, 20 + turun / 2), PUTIH, { bulat: 5, garis: 0.7 });

/** Eyes, and the jaw that lies under the muzzle. */
const WAJAH: Record<Raut, (kuas: Kuas) => string> = {
  // The chin falls to 74 to hold a mouth that reaches 64. Two fangs hang from above and two rise
  // from below.
  aum: (kuas) =>
    mata(kuas, MATA[0], 10.5, { lirik: [-0.25, 0.15], iris: '#F2C21E', kelopak: [BULU[1], -1, -0.2] }) +
    mata(kuas, MATA[1], 13, { lirik: [-0.3, 0.15], iris: '#F2C21E', kelopak: [BULU[1], -0.2, -1] }) +
    ALIS_GARANG +
    dagu(kuas, 26) +
    rongga(kuas, 'M-41 20H15Q14 62 -14 64Q-40 62 -41 20Z', [-14, 60, 17]) +
    taring(kuas, -33, 26, 17) +
    taring(kuas, 5, 27, 18) +
    taring(kuas, -29, 57, -11) +
    taring(kuas, 1, 57, -11),
  // One eye is screwed up and the other half shut. The teeth are clenched, so the mouth is filled
  // white with a zigzag for the bite instead of a tongue.
  ngeden: (kuas) =>
    mataKedut(MATA[0], 10, 1) +
    mata(kuas, MATA[1], 13, { lirik: [-0.3, 0.2], iris: '#F2C21E', kelopak: [BULU[1], 0, -0.75] }) +
    ALIS_GARANG +
    dagu(kuas, 8) +
    kuas.keping('M-42 22H20Q20 46 -12 46Q-42 46 -42 22Z', '#fff') +
    kuas.rinci('M-38 36l8 4l8 -5l8 5l8 -5l8 4l12 -7', 0.9) +
    tetes(kuas, [46, -22], 5.5, 15),
  // The eyes are curved strokes without iris or lid, so the raised brows carry the joy.
  riang: (kuas) =>
    mataSenang(MATA[0], 11) +
    mataSenang(MATA[1], 13) +
    coretan([-46, -30], [-37, -35], [-27, -33], 5, BELANG) +
    coretan([1, -34], [12, -37], [24, -32], 5.5, BELANG) +
    pipi([32, 8], 11, 0.7) +
    dagu(kuas, 14) +
    rongga(kuas, 'M-38 22H16Q10 52 -13 52Q-34 50 -38 22Z', [-13, 50, 15]) +
    taring(kuas, -30, 27, 10) +
    taring(kuas, 4, 28, 11),
};

// biome-ignore format: a table of strokes
const LORENG_KEPALA = [
  loreng([-9, -60], [-11, -44], [-13, -26], 8),
  loreng([-9, -50], [-22, -50], [-34, -43], 6), loreng([-9, -50], [6, -52], [22, -46], 6),
  loreng([-11, -39], [-19, -39], [-26, -35], 5), loreng([-11, -39], [-2, -41], [7, -38], 5),
  loreng([66, -22], [50, -18], [34, -8], 10), loreng([68, 2], [52, 3], [36, 12], 10), loreng([60, 26], [48, 24], [34, 28], 8),
  loreng([52, -44], [42, -40], [35, -30], 7), loreng([-66, -8], [-57, -5], [-49, 2], 8), loreng([-62, 14], [-56, 13], [-50, 17], 6),
].join('');

function kepala(kuas: Kuas, raut: Raut): string {
  const { padat, keping } = kuas;
  const telinga = (x: number, y: number, r: number) =>
    padat(bulat(x, y, r), BULU, {
      bulat: 4,
      corak: gores(bulat(x, y, r), BELANG, 8) + pulas(bulat(x - 1, y + 3, 0.55 * r), '#FFD9C4'),
    });
  // biome-ignore format: outlines
  const [cambang, tengkorak] = [
    segi([[-56, -16], [-76, 8], [-66, 12], [-76, 32], [-58, 33], [-60, 50], [-30, 50], [10, 60], [26, 56], [44, 66], [47, 51], [72, 50], [66, 35], [86, 24], [72, 12], [80, -4], [58, -20]]),
    mulus([[-61, -10], [-47, -44], [-6, -58], [38, -49], [63, -14], [60, 20], [30, 42], [-12, 46], [-52, 26]]),
  ];
  // White round both eyes and under the muzzle. It is laid beneath the stripes, which run over it.
  const bercak = pulas(bulat(-36, -17, 16, 19) + bulat(12, -18, 20, 20) + bulat(6, 34, 52, 20), PUTIH[1]);
  const bintik = pulas([-40, -33, -2, 6, 3].map((x, i) => bulat(x, 15 + 5 * (i % 2), 1.3)).join(''), BELANG, 0.7);
  // Ears and ruff are behind the skull. The muzzle comes after the face, covering the top of the
  // chin and the upper rim of the mouth, and nose and whiskers go over the muzzle.
  return [
    telinga(-42, -44, 16) + telinga(39, -47, 18),
    padat(cambang, PUTIH, {
      bulat: 7,
      corak: loreng([82, 14], [68, 18], [54, 32], 7) + loreng([-74, 22], [-64, 22], [-54, 30], 6),
    }),
    padat(tengkorak, BULU, { bulat: 9, garis: 0.7, corak: bercak + LORENG_KEPALA }),
    WAJAH[raut](kuas),
    padat([bulat(-32, 17, 16, 13), bulat(-1, 18, 20, 14)], PUTIH, { bulat: 4, garis: 0.6 }) + bintik,
    kuas.rinci('M-18 12V26') + keping('M-31 0Q-18 -5 -4 0Q-6 9 -18 14Q-29 9 -31 0Z', '#EE6F7C'),
    pulas(bulat(-22, 1.5, 5, 1.8), '#fff', 0.75),
    gores('M12 16Q34 10 52 14M13 22Q32 22 48 30M-44 15Q-58 9 -72 12M-44 21Q-58 22 -68 30', '#fff', 1.6),
  ].join('');
}

/** The scarf round the neck, under the head and in its coordinates. */
const selendang = ({ padat }: Kuas, kain: Bahan) =>
  padat([tabung([66, 40, 6], [92, 24, 12], [122, 26, 2]), tabung([66, 44, 6], [94, 50, 11], [114, 68, 2])], kain, {
    bulat: 4,
    garis: 0.85,
  }) +
  padat('M-34 46Q10 96 66 56L70 30Z', kain, { bulat: 5, garis: 0.85, corak: songket(-30, 40, 100, 40, 14) }) +
  padat(bulat(69, 44, 10), kain, { bulat: 4, garis: 0.75 });

function badan({ padat }: Kuas, ruas: Ruas[]): string {
  // A thinner copy of the spine, moved to the left and down. The joint (208, 142, 54) becomes
  // about (185, 164, 33), so the white keeps to the chest and belly.
  const perut = tabung(...ruas.map(([x, y, r]): Ruas => [x - 0.42 * r, y + 0.4 * r, 0.62 * r]));
  // Side -1 is the back as long as the spine runs from the chest to the right. The belly is
  // painted after the stripes and ends them.
  return padat(tabung(...ruas), BULU, { bulat: 16, corak: belang(ruas, 7, -1, 1) + pulas(perut, PUTIH[1]) });
}

export function harimau(kuas: Kuas, pose: PoseHarimau): string {
  // The pushing poses may pass `kain` as undefined, and the default still steps in.
  const { lengan, kaki, ekor, cakar = false, kain = BAHAN.biru } = pose;
  // Five stripes from one side and four from the other fall at different places, so they interlock
  // rather than meet.
  const anggota = (ruas: Ruas[], bahan: Bahan, garis = 1) =>
    kuas.padat(tabung(...ruas), bahan, { bulat: 10, garis, corak: belang(ruas, 5, 1, 0.8) + belang(ruas, 4, -1, 0.7) });
  /** A near limb grows out of the body: its outline fades round the joint. */
  const dekat = (ruas: Ruas[]) => {
    // The first two joints must differ, for their distance is divided by below.
    const [[x, y, r], [x1, y1]] = ruas;
    // Chosen so that dividing by it leaves a step of 0.7 of the radius.
    const jauh = Math.hypot(x1 - x, y1 - y) / (0.7 * r);
    // The limb is drawn twice: plain, to keep the fur whole, and then with an outline that fades.
    // The fade lies behind the joint: from (208, 166, 32) towards (146, 194) its middle is about
    // (228, 157).
    return anggota(ruas, BULU, 0) + lebur(anggota(ruas, BULU), [x - (x1 - x) / jauh, y - (y1 - y) / jauh], 1.15 * r);
  };
  // The paw is 2 wider than the end of its limb, so that it covers the limb's rounded tip.
  const tapak = (ruas: Ruas[], berkuku: boolean) =>
    telapak(kuas, [ujung(ruas)[0], ujung(ruas)[1], ujung(ruas)[2] + 2], berkuku);
  // The near arm and its paw are parted on purpose: the arm goes under the head and scarf, while
  // the paw must lie over them.
  return [
    kuas.padat(tabung(...ekor), BULU, {
      bulat: 6,
      corak: belang(ekor, 7, 1) + pulas(bulat(ujung(ekor)[0], ujung(ekor)[1], 15), BELANG),
    }),
    anggota(kaki[0], BULU_JAUH) + tapak(kaki[0], false),
    anggota(lengan[0], BULU_JAUH) + tapak(lengan[0], cakar),
    badan(kuas, pose.badan),
    dekat(kaki[1]) + tapak(kaki[1], false),
    dekat(lengan[1]),
    taruh(selendang(kuas, kain) + kepala(kuas, pose.raut), pose.kepala),
    tapak(lengan[1], cakar),
  ].join('');
}

/** The middle of the head, from the tips of the ears. */
const diBawah = ([x, y]: Titik, putar: number) => ({ x, y: y + 72, putar, skala: 1.04 });
/**
 * The water is taken 1 above the frame's point, and with foam of 10 `terendam` cuts the figure 5
 * higher still. Legs may therefore run on well below the surface.
 */
const diSungai = (pose: PoseHarimau, [, y]: Titik, rentang: Titik) =>
  terendam(harimau(KUAS_BESAR, pose), y - 1, rentang, 10);

/**
 * Names just the points that the pushing poses read, so any set with these three will do, not the
 * table's frames alone.
 */
type TitikDorong = Readonly<Record<'kepala' | 'tapak' | 'air', Titik>>;

/** With both paws against a hull: roaring, and straining. */
// biome-ignore format: poses
export const harimauDorongA = ({ kepala, tapak, air }: TitikDorong, kain?: Bahan) => diSungai({
  kain, raut: 'aum', kepala: diBawah(kepala, -5),
  badan: [[208, 142, 54], [264, 170, 50], [322, 198, 48]],
  lengan: [[[176, 138, 26], [104, 142, 20], [...dari(tapak, 20, -6), 18]], [[208, 166, 32], [146, 194, 24], [92, 180, 20], [...dari(tapak, 42, 30), 20]]],
  kaki: [[[332, 204, 38], [380, 240, 26], [422, 290, 21]], [[322, 200, 44], [280, 240, 30], [304, 292, 22]]],
  ekor: [[352, 184, 13], [404, 176, 12], [438, 144, 12], [438, 104, 12], [460, 76, 12]],
}, air, [270, 452]);

// biome-ignore format: poses
export const harimauDorongB = ({ kepala, tapak, air }: TitikDorong, kain?: Bahan) => diSungai({
  kain, raut: 'ngeden', kepala: diBawah(dari(kepala, -14, 4), -9),
  badan: [[226, 150, 54], [270, 176, 51], [314, 202, 48]],
  lengan: [[[190, 144, 26], [110, 142, 20], [...dari(tapak, 20, -6), 18]], [[224, 174, 32], [156, 190, 24], [98, 182, 20], [...dari(tapak, 42, 30), 20]]],
  kaki: [[[306, 208, 38], [262, 240, 27], [272, 282, 21]], [[316, 204, 43], [340, 244, 29], [368, 282, 22]]],
  ekor: [[340, 186, 13], [378, 164, 12], [388, 126, 12], [370, 94, 12], [380, 62, 12]],
}, air, [246, 390]);

// biome-ignore format: poses
export const BINGKAI_HARIMAU = [
  bingkaiAksi('harimau-dorong-a', harimauDorongA),
  bingkaiAksi('harimau-dorong-b', harimauDorongB),
  bingkaiAksi('harimau-zapin', ({ kepala, tapak, air }) => diSungai({
    raut: 'riang', kepala: diBawah(kepala, 7),
    badan: [[172, 160, 48], [178, 202, 54], [176, 238, 50]],
    lengan: [[[142, 164, 25], [82, 160, 20], [44, 126, 18], [...dari(tapak, 26, 8), 18]], [[204, 172, 27], [256, 200, 21], [296, 184, 18], [312, 154, 18]]],
    kaki: [[[156, 244, 34], [106, 238, 26], [96, 278, 19]], [[190, 244, 38], [212, 276, 27], [198, 308, 22]]],
    ekor: [[210, 252, 13], [272, 270, 12], [326, 262, 12], [352, 228, 12], [350, 200, 12]],
  }, air, [140, 250])),
];
