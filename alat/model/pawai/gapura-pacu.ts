import { LETAK_GAPURA_PACU } from '../../../sv-game/sungai/pacu/tetapan';
import { balok, bulat, cincin, cos, deret, kisi, PI, type Susunan, sapu, sepasang, sin, taruh } from '../bahan/bentuk';
import { jala, kelompok } from '../bahan/jala';
import { atapTumpang, EMAS, HIJAU, KRIM, MERAH } from './hiasan';

const BIRU = '#1e6fd9';
const KAYU = '#a5642c';

/** An oar from its grip to its blade, across a pole. */
const dayung = (arah: number, z: number, warna: string): Susunan => [
  sapu(
    [
      [-arah * 1.4, 6.2, z],
      [arah * 1.2, 11.4, z],
    ],
    0.12,
    KAYU,
    { sisi: 6 },
  ),
  bulat([arah * 1.52, 12.05, z], [0.5, 1.15, 0.12], warna, { sisi: 8, putar: [0, 0, -arah * 0.46] }),
];

/** A plinth, a red ribbon wound round the pole, crossed oars, and a roof of three tiers on its top. */
const tiang = (): Susunan => [
  balok([0, 0.4, 0], [3.2, 3.8, 3.2], '#b8a890', { tumpul: 0.25 }),
  balok([0, 2.5, 0], [2.5, 0.5, 2.5], EMAS, { tumpul: 0.14 }),
  sapu(
    deret(49, (_, t) => [0.36 * sin(10 * PI * t), 2.8 + 12.6 * t, 0.36 * cos(10 * PI * t)] as const),
    0.17,
    MERAH,
    { ruas: 96, sisi: 5 },
  ),
  [5.2, 9, 14.6].map((y) => taruh(cincin(0.5, 0.2, EMAS), { di: [0, y, 0] })),
  sepasang((z) => [dayung(1, 0.62 * z, '#ff7a1a'), dayung(-1, 0.78 * z, BIRU)]),
  balok([0, 18.5, 0], [2.6, 0.5, 2.6], EMAS, { tumpul: 0.14 }),
  taruh(atapTumpang(), { di: [0, 18.7, 0], skala: 0.9 }),
];

/** A gilded long boat with its rowers, before the rising sun. */
const lambang = (): Susunan => [
  bulat([0, 0.6, 0], [2.9, 2.9, 0.16], '#ffcf45', { sisi: 24 }),
  deret(11, (_, t) => {
    const a = PI * (t - 0.5);
    return balok([4 * sin(a), 0.6 + 4 * cos(a), 0], [0.42, 1.5, 0.2], EMAS, { putar: [0, 0, -a] });
  }),
  sapu(
    [
      [-6.6, 2.9, 0],
      [-5.9, 1.1, 0],
      [-3.6, 0.1, 0],
      [0, -0.15, 0],
      [3.6, 0.1, 0],
      [5.9, 1.1, 0],
      [6.6, 2.9, 0],
    ],
    [0.1, 0.36, 0.62, 0.7, 0.62, 0.36, 0.1],
    MERAH,
    { ruas: 28 },
  ),
  deret(7, (i) => {
    const x = (i - 3) * 1.15;
    return [
      bulat([x, 0.95, 0], [0.36, 0.6, 0.36], i % 2 ? KRIM : HIJAU, { sisi: 8 }),
      bulat([x, 1.75, 0], 0.34, '#8a5434', { sisi: 8 }),
      sepasang((z) =>
        sapu(
          [
            [x + 0.1, 1.1, 0.4 * z],
            [x - 0.7, -1, 0.95 * z],
          ],
          [0.07, 0.17],
          '#ffd64a',
          { sisi: 5 },
        ),
      ),
    ];
  }),
];

/** What dresses the start and the finish of the boat race; the poles and the banner are the river's. */
export function hiasanGapura() {
  const { tiang: tepi, spanduk: y } = LETAK_GAPURA_PACU;
  const bubung = (x: number) => y + 1.9 + 3.4 * (1 - x / tepi) ** 1.6;
  return kelompok(
    jala(
      'hiasan',
      [
        sepasang((s) => [
          taruh(tiang(), { di: [s * tepi, 0, 0] }),
          balok([0, y + s * 1.42, 0], [38.4, 0.42, 0.8], EMAS, { tumpul: 0.14 }),
          // The bargeboard climbs from the pole's roof to the sun.
          sapu(
            [16.8, 13, 9.6, 6.6, 4.6].map((x) => [s * x, bubung(x), 0] as const),
            [0.2, 0.34, 0.36, 0.3, 0.16],
            MERAH,
            { samping: [0, 0, 1] },
          ),
          deret(9, (i) => {
            const x = 4.9 + i * 1.35;
            return balok([s * x, (y + 1.5 + bubung(x)) / 2, 0], [0.3, bubung(x) - y - 1.5, 0.2], i % 2 ? HIJAU : EMAS);
          }),
        ]),
        taruh(lambang(), { di: [0, y + 2.5, 0] }),
        // The race's camera passes just under these flags.
        deret(35, (i) =>
          kisi(
            1,
            1,
            (u, v) => [i - 17 + (v - 0.5) * 0.92 * (1 - u), y - 1.6 - 0.72 * u, 0],
            [MERAH, '#ffd23f', HIJAU, BIRU][i % 4],
          ),
        ),
      ],
      { duaSisi: true, kasar: 0.6 },
    ),
  );
}
