// Faces for the things that come alive. Each is about 150 wide round the origin, and looks to the right.
import { type Letak, taruh } from '../../../lapis';
import { BAHAN, type Bahan, GARIS, pulas } from '../gaya';
import { sulur } from '../tokoh/bentuk';
import { coret, mata, mataTerpejam, mulut, pipi } from '../tokoh/pahlawan/anggota';

/**
 * Brows are filled in the outline colour, not stroked, because sulur already gives them their
 * tapering width.
 */
const alis = (d: string) => pulas(d, GARIS);

const riang = (iris: Bahan) =>
  pipi(-54, 26, 17) +
  pipi(60, 22, 13) +
  mata([-28, -10], [21, 25], { iris, besar: 0.76 }) +
  mata([34, -12], [19, 24], { iris, besar: 0.76 }) +
  alis(sulur([-50, -44, 2], [-32, -53, 4.4], [-14, -49, 2.4]) + sulur([22, -51, 2.4], [38, -55, 4.4], [54, -46, 2])) +
  mulut('M-22 26Q6 32 34 23Q32 60 6 60T-22 26Z', [7, 60, 19], 'M-26 16H40V29Q6 41 -26 32Z');

/**
 * The inner ends of the brows dip towards the nose, and the lid values are set differently for
 * each eye. The lines between the teeth are drawn after the mouth, or it would cover them.
 */
const jahil = (iris: Bahan) =>
  mata([-30, -12], [24, 25], { iris, lirik: [0.32, 0.14], besar: 0.56, kelopak: [-0.85, -0.15] }) +
  mata([36, -14], [22, 25], { iris, lirik: [0.32, 0.14], besar: 0.56, kelopak: [-0.3, -1.1] }) +
  alis(sulur([-60, -46, 3], [-32, -36, 7.5], [-4, -20, 4]) + sulur([12, -26, 4], [36, -46, 7.5], [62, -58, 3])) +
  mulut('M-52 24Q4 44 60 16Q52 72 4 72T-52 24Z', [8, 76, 28], 'M-56 10H64V32Q4 64 -56 38Z') +
  coret('M-22 33v15M4 34v16M30 29v16M-58 28l10 -10M54 10l12 10', 3);

/**
 * The eyes are shut, so this face takes no iris; a colour passed to raut has no effect on it.
 */
const tawa = () =>
  pipi(-54, 18, 17) +
  pipi(60, 14, 13) +
  mataTerpejam([-28, -12], 20) +
  mataTerpejam([34, -14], 19) +
  mulut('M-36 16Q6 26 46 12Q44 68 6 68T-36 16Z', [7, 68, 26], 'M-40 4H50V21Q6 38 -40 25Z');

/**
 * Small irises in yellowish whites, and teeth as one zigzag shape instead of a plain strip.
 */
const melolong = (iris: Bahan) =>
  mata([-32, -14], [25, 27], { iris, lirik: [0.2, 0.34], besar: 0.46, kelopak: [-1.1, -0.1], putih: '#FFF6B8' }) +
  mata([36, -14], [25, 27], { iris, lirik: [0.1, 0.34], besar: 0.46, kelopak: [-0.1, -1.1], putih: '#FFF6B8' }) +
  alis(sulur([-68, -56, 3], [-36, -40, 9], [-4, -18, 4]) + sulur([8, -18, 4], [40, -40, 9], [72, -56, 3])) +
  mulut(
    'M-44 38Q-30 18 2 24T48 38Q54 80 2 78T-44 38Z',
    [2, 84, 26],
    'M-46 18l12 30l11 -16l12 14l13 -14l13 14l12 -14l11 16l12 -30Z',
  );

const RAUT = { riang, jahil, tawa, melolong };

/**
 * Taken from the table itself, so a face added to RAUT can be named at once, and a misspelt name
 * fails to compile.
 */
export type NamaRaut = keyof typeof RAUT;

/**
 * The face is drawn round its own origin and only then placed, so letak may move, turn or scale it
 * freely.
 */
export const raut = (nama: NamaRaut, letak: Letak, iris: Bahan = BAHAN.kayu) => taruh(RAUT[nama](iris), letak);
