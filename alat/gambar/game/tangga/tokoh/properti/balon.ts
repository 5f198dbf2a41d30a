// The fairy's balloons. Like all props they are drawn in canvas units; a hero who holds one gives its outline's width.
import { taruh } from '../../../../lapis';
import { kawung, tumpal } from '../../dunia/ragam';
import { BAHAN, type Bahan, bidang, bulat, GARIS, gores, pulas, TEBAL_GARIS } from '../../gaya';
import { type Kotak, properti } from '../baris';
import { arahKe, dari, di, type Titik } from '../bentuk';

/**
 * Draws single balloons in three colours, plain or patterned, and bunches whose strings meet in
 * one point. `ikatBalon` places and turns each balloon, finds where its knot ends up and runs a
 * string there from the origin. The origin of a bunch is thus the hand that holds it. The list at
 * the end registers both sizes of bunch and each colour with and without its pattern.
 */
const WARNA = {
  toska: ['#A5F1FF', '#2CC8EE', '#1287B4'],
  emas: BAHAN.emas,
  koral: ['#FFA9B4', '#FF4D6D', '#C2264F'],
} as const satisfies Record<string, Bahan>;

export type WarnaBalon = keyof typeof WARNA;

/**
 * A fixed order, because `ikatBalon` picks colours by index and the props are listed in this
 * sequence.
 */
const SEMUA_WARNA = ['toska', 'emas', 'koral'] as const;
/**
 * Where the string is tied, inside the small knot that spans y 16 to 22. It is both the string's
 * end in a bunch and the attachment point of a single balloon.
 */
const SIMPUL: Titik = [0, 21];
const KULIT = 'M0 18C-7 16 -16 7 -16 -3S-9 -19 0 -19S16 -13 16 -3S7 16 0 18Z';

const motif = (warna: WarnaBalon) =>
  warna === 'koral'
    ? kawung(-18, -22, 36, 44, 12, '#FFD9DC')
    : tumpal(-18, -1, 36, 6, 6, '#FFFFFF') + gores('M-17 -5Q0 -2 17 -5', '#FFFFFF', 1.6);

export function balon(warna: WarnaBalon, bermotif: boolean, garis = TEBAL_GARIS * 0.85): string {
  const corak =
    (bermotif ? taruh(motif(warna), { pekat: 0.6 }) : '') + gores('M12 4Q9 11 3 14', WARNA[warna][0], 1.2, 0.8);
  // The knot is painted first so that the skin, which ends at y 18, covers its upper tip. The two
  // white highlights go on top of the pattern.
  return (
    bidang('M0 16L3.4 22Q0 23.4 -3.4 22Z', WARNA[warna], { garis, bayang: 1 }) +
    bidang(KULIT, WARNA[warna], { garis, bayang: 2.8, corak }) +
    taruh(pulas(bulat(0, 0, 2.6, 5), '#FFFFFF', 0.9), { x: -8, y: -9.5, putar: 36 }) +
    pulas(bulat(-11.4, -1.6, 1.2), '#FFFFFF', 0.8)
  );
}

/** Balloons at these places, their strings gathered at the origin. */
export function ikatBalon(tempat: readonly Titik[], garis?: number): string {
  // Each balloon is turned by the direction from the origin to its place, so those at the sides
  // lean differently from those in the middle.
  const letak = tempat.map((titik) => di(titik, arahKe([0, 0], titik)));
  // The knot is carried through the same placement as its balloon, so the string still ends on it
  // when the balloon is tilted.
  const tali = letak.map((satu) => `M0 0Q2 -8 ${dari(satu, SIMPUL).join(' ')}`).join('');
  // Colours repeat after three and odd indices are patterned: 0 is plain toska, 1 patterned emas,
  // 2 plain koral and 3 patterned toska. An undefined `garis` lets `balon` use its own default.
  const semua = letak.map((satu, i) => taruh(balon(SEMUA_WARNA[i % 3], i % 2 === 1, garis), satu));
  // The strings are stroked twice, wide and dark, then narrow and pale, which gives them an
  // outline. They come before the balloons, which hide their ends.
  return (
    gores(tali, GARIS, (garis ?? TEBAL_GARIS) * 1.2) + gores(tali, '#F4EAC7', (garis ?? 2) * 0.45) + semua.join('')
  );
}

// biome-ignore format: a bunch a line
const IKATAN: readonly (readonly Titik[])[] = [
  [[-21, -52], [21, -52], [0, -66]],
  [[-12, -74], [14, -72], [-24, -48], [22, -46]],
];

const KOTAK_BALON: Kotak = [-19, -22, 19, 26];

/**
 * A bunch's key is made from its number of balloons, here 3 and 4, so two bunches of the same size
 * would get the same key.
 */
export const BALON = [
  ...SEMUA_WARNA.flatMap((warna) => [
    properti(`balon-${warna}`, 0.33, KOTAK_BALON, () => balon(warna, false), { simpul: SIMPUL }),
    properti(`balon-${warna}-2`, 0.33, KOTAK_BALON, () => balon(warna, true), { simpul: SIMPUL }),
  ]),
  ...IKATAN.map((tempat) =>
    properti(`balon-ikat-${tempat.length}`, 0.5, [-45, -97, 45, 4], () => ikatBalon(tempat), { ikatan: [0, 0] }),
  ),
];
