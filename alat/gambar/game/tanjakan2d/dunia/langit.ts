// Things in the air, fire and smoke, and the party's decorations.
import { gradasiBulat, kabur } from '../../../cat';
import { bulat, gores, pulas, ulang } from '../../../kuas';
import { taruh } from '../../../lapis';
import { awan } from '../awan';
import { ARANG, BIRU, campur, HIJAU, KUNING, lukisan, MERAH, noktah, PUTIH, pejal, petak } from '../gaya';
import { type BarisManifes, strip } from '../manifes';
import { antara, gumpalan, nyala } from './dasar';

/** Kites hang at 42 % of their width and 20 % of their height. */
const layangan = (d: string, warna: string, corak: string, pita: string) =>
  lukisan(
    90,
    130,
    gores('M38 60q20 16 6 32t22 32', pita, 3),
    ulang(3, (i) => pulas(`M${[40, 35, 46][i]} ${74 + 20 * i}l16 10v-10l-16 10Z`, warna)),
    pejal(d, warna, 3, corak + gores('M38 0V66M0 26H76', '#5A3A22', 1.5)),
  );

/**
 * Three strings of 240, with both ends at y 4, so a row of these pictures hangs on without a step.
 * `bentuk` is a flag drawn around its top middle, the point it is hung by.
 */
const untaian = (warna: readonly string[], bentuk: string) =>
  lukisan(
    720,
    90,
    ulang(
      3,
      (k) =>
        gores(`M${240 * k} 4q120 64 240 0`, '#4A3A30', 2.5) +
        ulang(7, (i) => {
          // Flags hang in the middle of seven equal parts. The first and last are half a part from
          // the knots, so the spacing also holds from one string to the next.
          const u = (i + 0.5) / 7;
          // The string's curve has its control point 64 below the ends, so its height at `u` is 4
          // + 128u(1 - u), and the flags sit right on it: 36 at the middle. The turn goes from 22
          // to -22 along the string to follow its slope. Colours count on through all strings:
          // with two colours one string ends red and the next begins white.
          return taruh(pejal(bentuk, warna[(7 * k + i) % warna.length], 2), {
            x: 240 * (k + u),
            y: 4 + 128 * u * (1 - u),
            putar: 22 - 44 * u,
          });
        }),
    ),
  );

const balon = (warna: string): BarisManifes => [
  lukisan(
    64,
    100,
    gores('M32 74q-7 12 0 26', '#5D5876', 1.5),
    pejal('M32 72l-6 9h12ZM32 2C72 2 66 56 32 75C-2 56 -8 2 32 2Z', warna, 9),
    pulas(bulat(20, 22, 5, 9), '#fff', 0.75),
  ),
  { m: 1.2 },
];

/**
 * `t` runs through one loop, and the picture at 1 would equal that at 0, so the last cell leads
 * back to the first. Sparks climb from 10 to -82 while shrinking to nothing, so their jump back to
 * the bottom isn't seen. At t 0 the second spark is at -13 with a radius of 2.6.
 */
const [GAMBAR_API, SEL_API] = strip(
  10,
  128,
  176,
  (t) =>
    nyala(0, 86, 112, 166, t) +
    ulang(4, (i) =>
      noktah(antara(-44, 44, i, 1), 10 - 92 * ((t + i / 4) % 1), 3.5 * (1 - ((t + i / 4) % 1)), '#FFD23F'),
    ),
);
/**
 * Puffs keep their heights and only sway and swell. Since `t` and `u` have opposite signs in the
 * sines, the motion travels up the column and looks like rising smoke.
 */
const [GAMBAR_ASAP, SEL_ASAP] = strip(10, 112, 168, (t) =>
  taruh(
    ulang(6, (i) => {
      // 0 for the lowest puff and 1 for the highest, which is drawn last and lies over the others.
      const u = i / 5;
      // Grows from 12 to 40 up the column, give or take 2 for the pulse.
      const r = 12 + 28 * u + 2 * Math.sin(2 * Math.PI * (t - u));
      // The seed depends on the puff and not on `t`, so its lumps keep their places from cell to
      // cell instead of flickering.
      return pejal(
        gumpalan(8 * Math.sin(2 * Math.PI * (0.8 * u - t)), 66 - 102 * u, r, r, i + 1),
        campur('#2E2220', '#6B5650', u),
        7,
      );
    }),
    { saring: kabur(1) },
  ),
);

/**
 * `m` is the size in metres, set by hand here where `barisBenda` works it out from the drawing's
 * height. The fire and smoke rows also carry what `strip` tells of its cells, with `m` after the
 * spread.
 */
export const REAL_LANGIT: Readonly<Record<string, BarisManifes>> = {
  awan3: [awan(560, 150, 3), { m: 3.8 }],
  awan5: [awan(460, 140, 5), { m: 3.4 }],
  awan6: [awan(500, 116, 6), { m: 2.8 }],
  burung1: [
    lukisan(
      72,
      44,
      pulas('M34 28Q34 8 50 2Q46 16 46 28Z', '#2C2A44'),
      pejal(
        'M2 24L16 29Q34 22 52 25Q60 18 65 25L72 28L64 31Q48 44 18 35L3 38L9 31ZM26 30Q26 10 10 2Q40 4 44 28Z',
        '#45436A',
        2,
      ),
    ),
    { m: 0.4 },
  ],
  bangau: [
    lukisan(
      104,
      56,
      gores('M30 38L2 44M30 40L4 50', '#E8862A', 2),
      pulas('M46 34Q52 10 68 4Q62 20 60 34ZM88 24L104 29L88 31Z', '#F2B04A'),
      pejal(
        'M22 38Q44 28 64 33Q76 36 78 27Q84 20 91 27Q88 32 84 32Q80 46 62 43Q42 50 22 38ZM36 36Q36 14 16 3Q54 2 58 34Z',
        PUTIH,
        2,
      ),
      noktah(86, 26, 1.3, '#222'),
    ),
    { m: 0.6 },
  ],
  layangan1: [
    layangan('M38 2L72 26L38 66L4 26Z', KUNING, petak(38, 0, 40, 26, MERAH) + petak(0, 26, 38, 44, MERAH), BIRU),
    { m: 1.5 },
  ],
  layangan3: [
    layangan(
      'M38 2Q46 16 74 14Q74 38 46 40L58 64L38 56L18 64L30 40Q2 38 2 14Q30 16 38 2Z',
      MERAH,
      petak(0, 26, 80, 9, PUTIH) + petak(0, 46, 80, 20, ARANG),
      KUNING,
    ),
    { m: 1.5 },
  ],
  matahari: [
    lukisan(
      128,
      128,
      pulas(
        bulat(64, 64, 63),
        gradasiBulat(
          0.5,
          0.5,
          0.5,
          ['#FFFFFF', 0],
          ['#FFF8CC', 0.6],
          ['#FFE480', 0.74],
          ['#FFE480', 0.78, 0.5],
          ['#FFE480', 1, 0],
        ),
      ),
    ),
    { m: 1.7 },
  ],
  bulan: [
    lukisan(
      120,
      120,
      pejal(
        bulat(60, 60, 54),
        '#FFF8DA',
        10,
        pulas(bulat(42, 46, 12) + bulat(76, 70, 15) + bulat(52, 86, 7) + bulat(78, 34, 6), '#CFC8A8', 0.6),
      ),
    ),
    { m: 1.5 },
  ],
  api: [GAMBAR_API, { ...SEL_API, m: 2 }],
  asap: [GAMBAR_ASAP, { ...SEL_ASAP, m: 4 }],
  bendera1: [untaian([MERAH, PUTIH], 'M-14 0H14L0 48Z'), { m: 1 }],
  bendera2: [untaian([KUNING, BIRU, MERAH, HIJAU, '#C77DFF'], 'M-13 0H13V46L0 32L-13 46Z'), { m: 1 }],
  balonMerah: balon(MERAH),
  balonKuning: balon(KUNING),
  balonHijau: balon(HIJAU),
  balonBiru: balon(BIRU),
  balonMuda: balon('#FF8AC8'),
  balonPutih: balon(PUTIH),
};
