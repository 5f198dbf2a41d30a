/*
 * Draws a fruit bunch as a spiky disc with 22 fruits in a spiral from the rim inwards, so that
 * inner fruits overlap outer ones. The seed turns the spiral and swaps the colours, and the same
 * seed gives the same bunch.
 */
import { bulat, gores, pulas, segi, ulang } from '../../../kuas';
import { kutub } from '../../../kuas-padat';
import { BAHAN, GARIS } from '../gaya';

const BUAH = ['#E8541E', '#FF8A28', '#B42A1E', '#7A1A24'];

/** A bunch of oil-palm fruit about 90 across, round the origin. */
export function tandan(benih: number): string {
  const duri = segi(Array.from({ length: 26 }, (_, i) => kutub(i * (360 / 26), i % 2 ? 36 : 45)));
  const buah = (i: number) => {
    // The distance falls from about 33 at i = 0 to 0 at i = 21. A 23rd fruit would take the root
    // of a negative number.
    const [x, y] = kutub(i * 137.5 + benih * 40, 7.2 * Math.sqrt(21 - i));
    // Parity picks one of two shades, and fruits towards the lower right move on to the darker
    // pair.
    const warna = BUAH[Math.min(3, ((i + benih) % 2) + (x + y > 12 ? 2 : 0))];
    return (
      gores(bulat(x, y, 8.4), BAHAN.sawit[2], 3) +
      pulas(bulat(x, y, 8.4), warna) +
      pulas(bulat(x - 2.6, y - 3, 2.6), '#FFD58A')
    );
  };
  return gores(duri, GARIS, 7) + pulas(duri, BAHAN.sawit[2]) + ulang(22, buah);
}
