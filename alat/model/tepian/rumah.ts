/*
 * Builds a stilt house as one nested list of parts and hands it to `jala` under a single name.
 * Heights of posts, walls, porch and stairs are counted from the floor at `LANTAI`, while the
 * roofs have heights of their own and do not follow it. Mirrored parts are written once as a
 * function of the side `s`, which multiplies x or z.
 */
import {
  abs,
  balok,
  bubut,
  campur,
  deret,
  kisi,
  PI,
  type Susunan,
  sapu,
  sepasang,
  taruh,
  type V,
} from '../bahan/bentuk';
import { jala } from '../bahan/jala';
import { rimbun } from './tanaman';

const KAYU = '#6b4226';
const KUNING = '#ffcf45';
const LANTAI = 1.7;

/** A saddle roof with its ridge along x, both ends swept up into crossed horns. */
function atap(panjang: number, lebar: number, y: number, tinggi: number, ujung = [-1, 1]): Susunan {
  // A point of the roof: x runs from -1 to 1 along the ridge, `turun` from 0 at the ridge to 1 at
  // the eave, and `s` picks the slope. The product of the two falling factors makes the slope sag:
  // halfway down, 0.39 of the height is left, not 0.5. Ends listed in `ujung` rise by 0.55 at the
  // ridge but only 0.22 at the eave.
  const titik = (x: number, turun: number, s: number): V => [
    (x * panjang) / 2,
    y +
      tinggi * (1 - turun) * (1 - 0.45 * turun) +
      (ujung.includes(Math.sign(x)) ? 0.55 : 0) * abs(x) ** 2.5 * (1 - 0.6 * turun),
    (s * turun * lebar) / 2,
  ];
  // Raises a point. Each row of the roof is lifted towards its lower edge and reaches 8 percent
  // into the next, so the rows lap like tiles.
  const naik = ([x, tegak, z]: V, dy: number): V => [x, tegak + dy, z];
  return [
    sepasang((s) =>
      deret(4, (baris) =>
        kisi(
          1,
          6,
          (u, v) => naik(titik(1 - 2 * v, (baris + u * 1.08) / 4, s), u * 0.09),
          (_p, _n, u) => campur('#a32c20', '#ee6a3c', u),
        ),
      ),
    ),
    sapu(
      deret(5, (_, t) => titik(2 * t - 1, 0, 1)),
      0.11,
      KUNING,
      { ruas: 6, sisi: 4, samping: [0, 1, 0] },
    ),
    ujung.map((x) => [
      sepasang((s) =>
        sapu(
          [titik(x, 1.02, s), titik(x, 0.5, s), titik(x, 0, s), [(x * panjang) / 2, y + tinggi + 1.25, -s * 0.4]],
          [0.1, 0.11, 0.1, 0.04],
          KUNING,
          { ruas: 6, sisi: 4 },
        ),
      ),
      kisi(
        4,
        2,
        (u, v) => naik(titik(x * 0.8, u * 0.82, 2 * v - 1), -0.05),
        (_p, _n, u) => campur(KUNING, '#c98a3c', u),
      ),
    ]),
  ];
}

/**
 * Built round its own origin and facing +z, so that the same window can be turned onto the side
 * walls.
 */
const jendela = (): Susunan => [
  balok([0, 0, 0], [0.95, 1.15, 0.1], '#fff3d6'),
  balok([0, 0, 0.03], [0.72, 0.92, 0.1], '#33222a'),
  sepasang((s) => balok([s * 0.66, 0, 0.12], [0.42, 1.05, 0.06], '#1f9e8c', { putar: [0, -s * 0.4, 0] })),
];

/** A Malay stilt house. Its porch and stairs face +z. */
export function rumah() {
  const tiang = [-2.9, -1, 1, 2.9].map((x) =>
    [-1.9, 1.9, 3.1].map((z) =>
      sapu(
        [
          [x, 0, z],
          [x, LANTAI, z],
        ],
        [0.19, 0.13],
        KAYU,
        { sisi: 5, terbuka: true },
      ),
    ),
  );
  // The boards are spaced by their own height, 0.42, and so leave no gaps; every second one stands
  // out a little to show the seams.
  const dinding = deret(6, (i) =>
    balok(
      [0, LANTAI + 0.3 + i * 0.42, 0],
      [6 + (i % 2) * 0.07, 0.42, 4 + (i % 2) * 0.07],
      i % 2 ? '#e6ad62' : '#d3964e',
    ),
  );
  // The rail runs from 0.75 to 3.15 on either side, which leaves 1.5 free in the middle for stairs
  // 1.4 wide.
  const pagar = sepasang((s) => [
    balok([s * 1.95, LANTAI + 0.85, 3.2], [2.4, 0.1, 0.12], KUNING),
    deret(5, (i) => balok([s * (1 + i * 0.45), LANTAI + 0.45, 3.2], [0.16, 0.75, 0.05], '#fff3d6')),
    sapu(
      [
        [s * 0.7, LANTAI + 0.85, 3.2],
        [s * 0.72, 1.4, 4.2],
        [s * 0.95, 0.3, 5.1],
      ],
      0.09,
      KUNING,
      { ruas: 3, sisi: 4 },
    ),
    sapu(
      [
        [s * 1.25, LANTAI, 3.15],
        [s * 1.25, 4, 3.15],
      ],
      0.08,
      KAYU,
      { sisi: 4, terbuka: true },
    ),
    taruh(
      bubut(
        [
          [0.2, 0],
          [0.34, 0.3],
          [0.28, 0.55],
        ],
        '#b85a34',
        { sisi: 7 },
      ),
      { di: [s * 1.5, 0, 4.6] },
    ),
    rimbun([s * 1.5, 0.75, 4.6], [0.45, 0.42, 0.45], ['#17602e', '#6cc43c'], 7),
  ]);
  // The porch roof is made with its ridge along x and then turned a quarter, which brings its -1
  // end to the front. Only that end gets horns; the other runs into the main roof.
  return jala(
    'rumah',
    [
      tiang,
      dinding,
      pagar,
      balok([0, LANTAI, 0.6], [6.5, 0.22, 5.4], KAYU),
      deret(5, (i) => balok([0, LANTAI - 0.3 * (i + 1), 3.45 + i * 0.32], [1.4, 0.12, 0.4], '#a87444')),
      balok([0, LANTAI + 1.05, 2.04], [1.2, 2, 0.1], '#fff3d6'),
      balok([0, LANTAI + 1, 2.07], [0.95, 1.8, 0.1], '#8a2c22'),
      sepasang((s) => [
        taruh(jendela(), { di: [s * 1.9, LANTAI + 1.4, 2.04] }),
        taruh(jendela(), { di: [s * 3.04, LANTAI + 1.4, 0], putar: [0, (s * PI) / 2, 0] }),
      ]),
      atap(7.5, 5.6, 3.95, 2.5),
      taruh(atap(3.6, 3.3, 3.85, 1.2, [-1]), { di: [0, 0, 2], putar: [0, PI / 2, 0] }),
    ],
    { duaSisi: true },
  );
}
