/*
 * Builds a gate across a river and a bowed flagpole out of simple painted shapes. The tiered roof
 * and the colours are shared with the race's gate, so a change to them shows on both. Each of the
 * two builders gathers its painted parts in one mesh and keeps the cloth as another, with texture
 * coordinates and a colour of its own. Height curves inside the builders tie parts together: what
 * leans on a ridge or a pole asks the same curve for its place.
 */
import {
  abs,
  balok,
  berona,
  bubut,
  bulat,
  campur,
  cincin,
  cos,
  deret,
  kisi,
  lerp,
  PI,
  type Susunan,
  sapu,
  sepasang,
  sin,
  taruh,
} from '../bahan/bentuk';
import { jala, kelompok } from '../bahan/jala';

export const EMAS = berona('#d8901a', '#ffd64a');
export const KRIM = '#f7efe0';
export const MERAH = '#c8242b';
export const HIJAU = '#1f8a5a';
const SPANDUK = { lebar: 34, tinggi: 2.26, y: 10 };

/** Three roofs one over the other, whose corners turn up, and their finial. */
export const atapTumpang = (): Susunan => [
  deret(3, (i) =>
    kisi(
      4,
      24,
      (u, v) => {
        const a = 2 * PI * v;
        // Stretches the circle into a square: 1 at the middle of a side, about 1.41 at a corner.
        // The 24 steps are 15 degrees each, so a vertex falls exactly on each corner; a count that
        // is not a multiple of 8 would cut them off.
        const sudut = 1 / Math.max(abs(sin(a)), abs(cos(a)));
        const r = (2.3 - i * 0.55) * (1 - u) * sudut;
        // The corner's lift is about 0.54 at the eaves and fades to none at the top. The highest
        // tier ends at 2.3 + 1.9 = 4.2, so the finial, set at 3.9, grows out of it without a gap.
        return [r * sin(a), i * 1.15 + 1.9 * u ** 1.5 + (sudut - 1) * 1.3 * (1 - u) ** 2, r * cos(a)];
      },
      (_p, _n, u) => (u ? campur('#ee5a34', '#a32c20', u) : '#ffcf45'),
    ),
  ),
  taruh(
    bubut(
      [
        [0.12, 0],
        [0.36, 0.35],
        [0.12, 0.8],
        [0, 1.5],
      ],
      EMAS,
      { sisi: 8, ruas: 6 },
    ),
    { di: [0, 3.9, 0] },
  ),
];

/** A tower with a tiered roof. Its foot reaches under the bank. */
const menara = (): Susunan => [
  balok([0, 0.4, 0], [3, 3.6, 3], '#b8a890', { tumpul: 0.25 }),
  balok([0, 7, 0], [1.9, 10, 1.9], KRIM, { tumpul: 0.2 }),
  [2.5, 7.9, 11.7].map((y) => balok([0, y, 0], [2.3, 0.45, 2.3], EMAS, { tumpul: 0.14 })),
  deret(4, (k) =>
    taruh(
      deret(3, (i) =>
        balok([0, 3.9 + i * 1.35, 0.95], [0.8, 0.8, 0.12], i % 2 ? HIJAU : MERAH, { putar: [0, 0, PI / 4] }),
      ),
      { putar: [0, (k * PI) / 2, 0] },
    ),
  ),
  taruh(atapTumpang(), { di: [0, 11.9, 0] }),
];

/** A gate over the whole river. The banner faces +z; a copy turned about y is its back. */
export function gapura() {
  const { lebar, tinggi, y } = SPANDUK;
  // Stands at z = 0.22 to clear the green board behind it. It is shaped about its own centre and
  // lifted afterwards, so a half turn about y leaves it in the same place over the river.
  const spanduk = jala(
    'spanduk',
    kisi(1, 1, (u, v) => [(u - 0.5) * lebar, (0.5 - v) * tinggi, 0.22], '#fff'),
    { warna: '#fff', uv: true },
  );
  spanduk.position.y = y;
  // The ridge is 14.1 high in the middle and 11.5 at x = 18. Beyond 18 the base turns negative,
  // and its fractional power is NaN.
  const bubung = (x: number) => y + 1.5 + 2.6 * (1 - abs(x) / 18) ** 2.2;
  // The sign `s` does two jobs: it sets the towers left and right, and the gold rails above and
  // below the banner.
  const rangka = [
    sepasang((s) => [
      taruh(menara(), { di: [s * 19.6, 0, 0] }),
      balok([0, y + s * (tinggi / 2 + 0.16), 0], [38, 0.36, 0.7], EMAS, { tumpul: 0.14 }),
      // The two bargeboards cross over the middle.
      sapu(
        [
          ...[18, 12, 7, 3, 0].map((x) => [s * x, bubung(x), 0] as const),
          [-s * 1.2, y + 5.1, 0],
          [-s * 1.1, y + 5.9, 0],
        ],
        [0.2, 0.28, 0.3, 0.08],
        MERAH,
        { samping: [0, 0, 1] },
      ),
      deret(6, (i) =>
        sapu(
          [
            [s * (1.9 + i * 1.4), y + 1.3, 0],
            [s * (1.9 + i * 1.4), bubung(1.9 + i * 1.4), 0],
          ],
          0.13,
          EMAS,
          { sisi: 5 },
        ),
      ),
    ]),
    balok([0, y, 0], [38, tinggi, 0.3], HIJAU),
    taruh([cincin(0.85, 0.14, EMAS), bulat([0, 0, 0], [0.55, 0.2, 0.55], HIJAU)], {
      di: [0, y + 2.4, 0],
      putar: [PI / 2, 0, 0],
    }),
    deret(37, (i) =>
      kisi(1, 1, (u, v) => [i - 18 + (v - 0.5) * 0.9 * (1 - u), y - 1.4 - u, 0], [MERAH, '#ffd23f', HIJAU][i % 3]),
    ),
  ];
  return kelompok(jala('rangka', rangka, { duaSisi: true, kasar: 0.6 }), spanduk);
}

/** A bamboo pole that bows over its long flag. The flag's top is at 9.2 m, and it stands out toward +x. */
export function umbul() {
  // Straight up to 5.5, then 0.75 aside at 9.2. The clamp matters, since a negative base with this
  // power is NaN.
  const bambu = (y: number) => 0.75 * Math.max(0, (y - 5.5) / 3.7) ** 2.4;
  const tiang = [
    sapu(
      deret(9, (_, t) => [bambu(t * 9.3), t * 9.3, 0] as const),
      [0.085, 0.065, 0.03],
      (_p, _n, u) => (Math.round(u * 18) % 2 ? '#dcc682' : '#a8984e'),
      { ruas: 16, sisi: 5 },
    ),
    bulat([0.82, 9.36, 0], 0.11, EMAS, { sisi: 6 }),
  ];
  const kain = kisi(
    4,
    14,
    (u, v) => {
      const y = lerp(9.2, 3, v);
      // The inner edge keeps 0.04 from the pole by the same bend. The cloth is 0.12 wide at the
      // top and reaches its full 1.05 at v = 0.4; the free corner below hangs 0.5 lower.
      return [
        bambu(y) + 0.04 + u * lerp(0.12, 1.05, Math.min(1, v * 2.5) ** 0.7),
        y - u * 0.5 * v ** 4,
        0.07 * u * sin(y * 1.6),
      ];
    },
    '#fff',
  );
  return kelompok(jala('tiang', tiang), jala('kain', kain, { warna: '#ffd23f', uv: true, duaSisi: true }));
}
