// Staging for the big pictures: a model enlarged into a box, and the clouds and streaks round it.
import type { Titik } from '../../../../../sv-game/runtime/kanvas/sprite/tipe';
import { bulat, geser, gores, pulas } from '../../../kuas';
import { tabung } from '../../../kuas-padat';
import { taruh } from '../../../lapis';
import { GARIS } from '../gaya';
import { type Bagian, batas, type Kotak, keLayar, lukis, type V3 } from '../proyektor';

/** The outline of a big picture, px. */
export const GARIS_BESAR = 4.5;

/** Parts as large as a box allows, standing on the middle of its lower edge. `di` gives a point's pixel. */
export function pentaskan(bagian: readonly Bagian[], [x0, y0, x1, y1]: Kotak) {
  const [kiri, atas, kanan, bawah] = batas(bagian, 1.5);
  const skala = Math.min((x1 - x0) / (kanan - kiri), (y1 - y0) / (bawah - atas));
  const [x, y] = [(x0 + x1 - (kiri + kanan) * skala) / 2, y1 - bawah * skala];
  return {
    /** All of the parts, or some of them as a layer. */
    gambar: (sebagian = bagian) => taruh(lukis(sebagian, GARIS_BESAR / skala), { x, y, skala }),
    di(p: V3): Titik {
      const [px, py] = keLayar(p);
      return [x + px * skala, y + py * skala];
    },
  };
}

/** A cloud of dust, smoke or foam from its puffs. */
export function kepul(
  gumpal: readonly (readonly [x: number, y: number, jari: number])[],
  terang = '#FFF8EA',
  gelap = '#E4C9A2',
): string {
  const d = (bagi: number) => gumpal.map(([x, y, jari]) => bulat(x, y, jari * bagi)).join('');
  return gores(d(1), GARIS, 2 * GARIS_BESAR) + pulas(d(1), gelap) + geser(-2, -4, pulas(d(0.82), terang));
}

/** A streak of speed that thickens towards its end. */
export function lesat([x0, y0]: Titik, [x1, y1]: Titik, tebal: number, warna: string): string {
  const d = tabung([x0, y0, 0.5], [x1, y1, tebal]);
  return gores(d, GARIS, 5) + pulas(d, warna);
}
