// The dish that everybody is after.
import { taruh } from '../../../lapis';
import { BAHAN, bulat, gores, type Kuas, pulas, sapuan } from '../gaya';

/**
 * Positions and sizes all follow r, so a ball keeps its look at any size. With r = 17 the
 * highlight sits about 6 left of and 7 above the centre.
 */
export const butirBakso = (kuas: Kuas, x: number, y: number, r: number) =>
  kuas.padat(bulat(x, y, r), BAHAN.bakso, { bulat: r * 0.4, garis: 0.7 }) +
  pulas(bulat(x - r * 0.35, y - r * 0.4, r * 0.26, r * 0.17), '#FFFFFF', 0.7) +
  pulas(bulat(x + r * 0.3, y - r * 0.1, r * 0.08) + bulat(x - r * 0.1, y + r * 0.25, r * 0.07), BAHAN.bakso[2]);

/** The rooster that street vendors' bowls carry. */
const AYAM_JAGO =
  pulas('M-6 2Q-20 -14 -24 0Q-16 -6 -12 4Q-20 0 -20 8Q-12 4 -6 8Z', '#27343A') +
  pulas('M-9 2Q0 4 3 -6Q6 -11 10 -6L14 -4L10 -2Q12 11 0 11Q-8 10 -9 2Z', BAHAN.merah[1]) +
  pulas(bulat(7, -10, 3, 2.2), BAHAN.merah[2]) +
  gores('M-1 11v4M4 10v5', BAHAN.kuning[2], 1.4) +
  sapuan([20, 12], [24, 2], [32, -4], 6, BAHAN.daun[1]) +
  pulas(bulat(-33, -1, 4), BAHAN.jambon[2]);

/** A bowl 100 wide, round the middle of its rim. */
export const mangkokKosong = (kuas: Kuas) =>
  kuas.padat('M-20 38h40l2 10h-44Z', BAHAN.putih, { bulat: 3 }) +
  kuas.padat('M-50 0Q0 10 50 0C48 28 28 42 0 42S-48 28 -50 0Z', BAHAN.putih, {
    corak: gores('M-52 3Q0 13 52 3', BAHAN.merah[1], 3) + taruh(AYAM_JAGO, { y: 23, skala: 0.9 }),
  });

/**
 * The order makes the depth: soup first, then the rear ball, then the two front ones that overlap
 * it. The bowl has to come last, because its front wall hides the lower part of the balls, which
 * reach to about 11 while the rim dips to 5 in the middle. The soup's half width of 49 keeps it
 * just inside the rim's 50.
 */
export const mangkokBakso = (kuas: Kuas) =>
  kuas.padat(bulat(0, 0, 49, 11), BAHAN.kuah, { bulat: 3 }) +
  kuas.batang('M-42 -2q2 -14 12 -10t12 -8', BAHAN.kuning, 5, 0.6) +
  kuas.padat('M22 -6Q26 -30 46 -26Q48 -10 34 -2Z', BAHAN.daun, { bulat: 3, garis: 0.7 }) +
  butirBakso(kuas, 0, -20, 17) +
  butirBakso(kuas, -19, -5, 16) +
  butirBakso(kuas, 17, -4, 16) +
  mangkokKosong(kuas);
