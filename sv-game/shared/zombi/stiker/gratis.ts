// The stickers of the free kinds, which differ by their team's colour.
import { buatAcakZombi } from '../acak';
import {
  batang,
  bergelombang,
  bulat,
  datar,
  garis,
  kilap,
  kotak,
  padat,
  polos,
  type Seni,
  taruh,
  ulang,
  type Warna,
} from './bentuk';
import { ABU, COKELAT, JERAMI, KAYU, KRIM } from './keping';

/**
 * A cracker on a string. `tim` colours only the tag at the top, so both teams share the rest.
 */
export function kerupuk(tim: Warna): Seni {
  const acak = buatAcakZombi(7);
  const noda = ulang(14, () => {
    const sudut = acak() * 2 * Math.PI;
    // The square root spreads the specks evenly over the disc; a plain random radius would crowd
    // them at the centre. A draw of 0.25 gives 13.5, half of 27.
    const jarak = 27 * Math.sqrt(acak());
    return bulat(50 + jarak * Math.cos(sudut), 62 + jarak * Math.sin(sudut), 1 + 0.7 * acak());
  });
  // The dough is piped in loops.
  const lingkar = ulang(9, (i) => taruh(50, 62, 40 * i, garis('M-6 -12C-14 -30 12 -31 6 -17', '#e2b872', 1.7)));
  // The string comes first so that the cracker and the tag cover its lower end. Eighteen bumps on
  // radius 33 start about 11.5 apart, which arcs of radius 6.2 can just span.
  return [
    batang('M50 24Q47 13 51 2', JERAMI[1], 2.4),
    padat(
      bergelombang(50, 62, 33, 18, 6.2),
      ['#fffbe9', '#fbe3ac', '#e2b872'],
      4.5,
      polos(bulat(50, 62, 21), KRIM[1]),
      ...lingkar,
      garis('M50 62c4 -3 7 3 2 6s-12 -2 -8 -9s15 -5 16 3', '#e2b872', 1.7),
      polos(noda.join(''), KAYU[1]),
      kilap('M24 54Q26 45 33 39'),
    ),
    padat(kotak(42, 18, 16, 17, 4), tim, 2.6),
    datar(bulat(50, 24.5, 2.2), ABU[0], 1.3),
  ];
}

export function bakiak(tim: Warna): Seni {
  // A strap drawn around its own foot, so `x` alone places it along the board.
  const tali = (x: number) =>
    taruh(
      x,
      0,
      0,
      padat(
        'M-13 3C-15 -33 15 -33 13 3H5.5C7 -20 -7 -20 -5.5 3Z',
        tim,
        2.6,
        garis('M-9 -9Q-8 -18 -3 -20.5', '#fffbe9', 1.5),
      ),
      datar(bulat(-9.2, -0.6, 1.4) + bulat(9.2, -0.6, 1.4), ABU[0], 0.8),
    );
  // Board and straps share one group and tilt together. The straps come last, to lie over the
  // wood.
  return [
    taruh(
      50,
      54,
      -10,
      padat('M-41 6H41L38 19H22L19 14H-19L-22 19H-38Z', COKELAT, 2.6),
      padat(
        kotak(-46, -7, 92, 16, 6),
        KAYU,
        3,
        polos('M-46 -8H46V-2H-46Z', KAYU[0]),
        garis('M-25 4q5 -2 10 0M4 3q5 3 10 1M33 3h7', KAYU[2], 1.2),
      ),
      ...[-29, 0, 29].map(tali),
    ),
  ];
}
