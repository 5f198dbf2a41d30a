// The crocodiles, facing left: sly rather than fierce.
import type { Titik } from '../../../../../sv-game/runtime/kanvas/sprite/tipe';
import { type Bahan, bulat, geser, gores, pulas, ulang } from '../../../kuas';
import { taruh } from '../../../lapis';
import { type Kuas, lebur, type Ruas, sapuan, tabung, WARNA_GARIS } from '../../lomba/gaya';
import { bingkaiAksi, dari, diTulang, KUAS_KECIL, LIDAH, MULUT, mata, terendam } from './dasar';

/**
 * Draws a crocodile from a pose of joints and turns it into two frames, one afloat and one pushing
 * with its jaws ajar. Each frame works out the pose from its own points, so the snout and the paw
 * land where the scene expects them. The body and arm are laid along spines in the frame's
 * coordinates, while the head is drawn about the jaw hinge and then moved, turned and scaled
 * there. Pieces are strings joined from back to front, and the finished figure is cut off at the
 * water line under a strip of foam.
 */
const SISIK: Bahan = ['#C4E578', '#74AE42', '#357238'];
const DURI: Bahan = ['#8DBE52', '#4F8C38', '#28582E'];
const PERUT: Bahan = ['#FFF6CF', '#F0DA9C', '#C09E5C'];

/**
 * The hinge and the spines share the frame's coordinates, so a moved hinge needs the first `badan`
 * entry moved with it, or the neck comes apart.
 */
export interface PoseBuaya {
  /** The hinge of the jaws, the head's turn and size, and the degrees between the jaws. */
  engsel: Titik;
  putar?: number;
  skala?: number;
  buka?: number;
  /** From the neck on. */
  badan: Ruas[];
  /**
   * Runs from the shoulder to the wrist; the claws are set on the last entry.
   */
  lengan?: Ruas[];
}

/**
 * The hinge is the origin and the snout points to negative x, so any turn, of the jaw or of the
 * whole head, swings about the hinge.
 */
function kepala(kuas: Kuas, buka: number): string {
  const { padat, keping, rinci } = kuas;
  // Every second tooth is 0.8 as tall: 7, 5.6, 7 and so on. A negative height turns the row upward
  // for the lower jaw.
  const gigi = (jumlah: number, x: number, y: number, tinggi: number) =>
    ulang(jumlah, (i) =>
      keping(`M${x + 10.5 * i} ${y}l2.6 ${tinggi * (i % 2 ? 0.8 : 1)}l2.8 ${-tinggi * (i % 2 ? 0.8 : 1)}Z`, '#fff'),
    );
  // The lower teeth come before the jaw so that it covers their roots; a closed mouth has none.
  const rahang =
    (buka ? gigi(5, -62, 5, -6) : '') +
    padat('M0 0L-64 4Q-71 6 -67 11Q-62 15 -52 14Q-20 21 -2 18Q10 12 0 0Z', SISIK, {
      bulat: 3,
      corak: pulas('M-72 9Q-30 10 10 11V24H-72Z', PERUT[1]),
    });
  // Turned half as far as the jaw, it fills the wedge between: at 7 degrees the jaw drops by 7 and
  // this by 3.5.
  const mulut = taruh(
    keping('M2 3L-56 -12Q-44 2 -54 17Z', MULUT) + pulas(tabung([-8, 5, 2], [-26, 9, 4], [-44, 12, 2.5]), LIDAH),
    { putar: -buka / 2 },
  );
  const bintil = ulang(6, (i) => pulas(bulat(-52 + 9 * i, -4 + 2.5 * (i % 2), 1.7, 1.2), SISIK[2], 0.55));
  // The tip is near (-75, -5). The floating frame sets the hinge 76 right of and 5 below its snout
  // point, which brings the tip to within 1 of it.
  const moncong =
    'M12 8C14 -10 2 -17 -16 -15C-30 -11 -44 -8 -57 -9C-62 -17 -75 -15 -75 -5C-76 3 -70 5 -62 5C-40 4 -20 9 -4 3Z';
  // The far eye goes under the snout and the near eye over it; the upper teeth lose their roots
  // behind the snout too.
  return [
    buka ? mulut : '',
    taruh(rahang, { putar: -buka }),
    gigi(6, -68, 4, 7),
    padat(bulat(-27, -16, 8.5), SISIK, { bulat: 3 }),
    mata(kuas, [-28, -16], 5.4, { lirik: [-0.3, 0.2], iris: '#FFD23F', kelopak: [SISIK[1], -0.4, -0.6] }),
    lebur(
      padat([moncong, bulat(-12, -15, 11)], SISIK, {
        bulat: 4,
        corak: bintil + sapuan([-56, -6], [-42, -6], [-28, -8], 2.4, '#fff', 0.6),
      }),
      [17, 3],
      13,
      15,
    ),
    mata(kuas, [-13, -15], 7.2, { lirik: [-0.3, 0.2], iris: '#FFD23F', kelopak: [SISIK[1], -0.25, -0.7] }),
    pulas(bulat(-67, -9, 2.6, 1.8), WARNA_GARIS) + rinci('M-8 5Q-1 3 1 -3M-2 -4l5 2', 1),
  ].join('');
}

function badan({ padat }: Kuas, ruas: Ruas[]): string {
  // Spreads the pieces short of both ends: ten sit from about 0.08 to 0.92. `diTulang` also looks
  // back 0.04 for its direction, which still stays above 0.
  const sepanjang = (jumlah: number, gambar: (jari: number, i: number) => string) =>
    ulang(jumlah, (i) => diTulang(ruas, (i + 0.8) / (jumlah + 0.6), (jari) => gambar(jari, i)));
  // Negative y is the back only while the spine runs from the neck rightward; a reversed spine
  // would put the spikes on the belly.
  const duri = sepanjang(10, (r) =>
    geser(0, 1.5 - r, padat('M-5.5 2Q-3 -5 1.5 -6Q5 -3 5.5 2Z', DURI, { bulat: 2, garis: 0.75 })),
  );
  // Rows of three at -0.7, -0.34 and 0.02 of the radius, with odd rows moved by 0.16 to stagger
  // them above the belly.
  const sisik = sepanjang(12, (r, i) =>
    ulang(3, (j) => geser(0, r * (0.36 * j - 0.7 + 0.16 * (i % 2)), gores('M-1 -2.4q4 2.4 0 4.8', SISIK[2], 1.2, 0.6))),
  );
  const perut = sepanjang(14, (r) =>
    geser(0, 0.98 * r, pulas(bulat(0, 0, 8, 0.5 * r), PERUT[1]) + gores(`M-4 ${-0.42 * r}v${r}`, PERUT[2], 1)),
  );
  // The body is painted over the spikes' feet.
  return duri + padat(tabung(...ruas), SISIK, { bulat: 6, corak: sisik + perut });
}

function lengan({ padat }: Kuas, ruas: Ruas[]): string {
  // Needs at least one entry. The three claws fan out to the left, the way the animal faces.
  const [x, y] = ruas[ruas.length - 1];
  const jari = [
    [-5, -9],
    [-8, -1],
    [-5, 7],
  ].map(([dx, dy]) => tabung([x, y, 4], [x + dx, y + dy, 2.6]));
  return lebur(padat([tabung(...ruas), ...jari], SISIK, { bulat: 4 }), [ruas[0][0] + 7, ruas[0][1] - 3], 13);
}

/**
 * The head is laid last, over the neck and the shoulder. What is left in `pose` is the two spines.
 */
export function buaya(kuas: Kuas, { engsel: [x, y], putar, skala, buka = 0, ...pose }: PoseBuaya): string {
  return (
    badan(kuas, pose.badan) +
    (pose.lengan ? lengan(kuas, pose.lengan) : '') +
    taruh(kepala(kuas, buka), { x, y, putar, skala })
  );
}

// biome-ignore format: poses
export const BINGKAI_BUAYA = [
  bingkaiAksi('buaya-apung', ({ moncong, punggung, air }) => terendam(buaya(KUAS_KECIL, {
    engsel: dari(moncong, 76, 5),
    badan: [[84, 33, 15], [...dari(punggung, 6, 22), 20], [156, 35, 15], [190, 34, 8], [210, 19, 2.5]],
  }), air[1] + 0.5, [60, 196], 3.6)),
  bingkaiAksi('buaya-dorong', ({ moncong, tapak, air }) => terendam(
    KUAS_KECIL.padat(tabung([128, 84, 12], [143, 62, 7], [147, 38, 2]), DURI, { bulat: 4 }) + buaya(KUAS_KECIL, {
      engsel: dari(moncong, 64, 24), putar: 16, skala: 0.92, buka: 7,
      badan: [[80, 38, 16], [101, 50, 23], [112, 86, 25]],
      lengan: [[92, 58, 10], [58, 68, 7.5], [...dari(tapak, 12, 3), 6]],
    }), air[1], [78, 146], 5.5)),
];
