// The stand in front of the road.
import { gradasi } from '../../../cat';
import { bulat, geser, gores, pulas, ulang } from '../../../kuas';
import { taruh } from '../../../lapis';
import {
  ARANG,
  BESI,
  BIRU,
  balok,
  bergaris,
  bola,
  campur,
  garisi,
  gelap,
  HIJAU,
  KAYU,
  KUNING,
  type Lukisan,
  lukisan,
  MERAH,
  noktah,
  PUTIH,
  pejal,
  petak,
  regang,
  sebar,
  sudut,
  TINTA,
  tongkat,
} from '../gaya';

const BAMBU = '#D8B356';

/**
 * One layer of grass. Layers 1 and 2 are painted over the ones before and are shorter, with base
 * heights of 104, 80 and 56, so the rear blades show above them. 150 blades at 7.3 span 1095, a
 * little more than the picture's 1080.
 */
const rumput = (lapis: number) =>
  ulang(150, (i) => {
    // Place, height and lean use different second arguments for `sebar`, and these don't overlap
    // between the three layers. Equal ones would tie the lean of a blade to its height.
    const [x, tinggi, condong] = [
      i * 7.3 + 6 * sebar(i, lapis),
      (104 - 24 * lapis) * (0.5 + 0.5 * sebar(i, lapis + 5)),
      44 * sebar(i, lapis + 9) - 22,
    ];
    const ujung = campur(['#8CD650', '#5DB843', '#3C9438'][lapis], '#C8E868', 0.3 * (i % 2));
    // The two curves go up to the tip at x + `condong` and back to the root. Their widths add up
    // to 14 whatever the lean, so the foot stays between x - 7 and x + 7 on the bottom edge, y
    // 120.
    return pulas(
      `M${x - 7} 120q2 ${-0.7 * tinggi} ${7 + condong} ${-tinggi}q${4 - condong / 2} ${0.45 * tinggi} ${7 - condong} ${tinggi}Z`,
      gradasi(0, ujung, '#3C9438'),
    );
  });
/**
 * Five petals around a yellow centre; 1.257 is a fifth of a full turn in radians. `i` sets the
 * colour: multiples of three are pink, the others white.
 */
const kuntum = (x: number, y: number, i: number, skala = 1) =>
  taruh(
    ulang(5, (k) => noktah(4.5 * Math.cos(k * 1.257), 4.5 * Math.sin(k * 1.257), 3, i % 3 ? PUTIH : '#FF9CC6')) +
      noktah(0, 0, 2.6, KUNING),
    { x, y, skala },
  );
const bunga = (i: number) => kuntum(20 + i * 62 + 30 * sebar(i, 3), 62 + 34 * sebar(i, 4), i);

/**
 * Poles are 22 wide and 33 apart, which leaves gaps of 11. The last of the 18 starts at 565 and
 * ends at 587, inside the 594 of the fence.
 */
const bambu = (i: number) => {
  // The height of the right corner. The left one lies 12 lower, for a slanted cut, and the two
  // joints are measured from here, so they move with the pole's top.
  const atas = 8 + 22 * sebar(i, 1);
  return geser(
    4 + i * 33,
    0,
    pejal(
      sudut(`0 150, 0 ${atas + 12}, 22 ${atas}, 22 150`),
      campur(BAMBU, '#9DB04A', 0.5 * sebar(i, 2)),
      5,
      gores(`M0 ${atas + 44}h22M0 ${atas + 88}h22`, '#7A5220', 3),
    ),
  );
};

/**
 * A row further down is nearer: it sits 38 lower, starts 14 further left and is 28 wider. The seat
 * of row 0 spans 32 to 554 and that of row 2 spans 4 to 582. Rows must be painted in rising order,
 * so that the nearer covers the one behind.
 */
const bangku = (i: number) =>
  balok(40 - i * 14, 52 + i * 38, 506 + i * 28, 38, gelap(KAYU, 0.55), 3) +
  balok(32 - i * 14, 44 + i * 38, 522 + i * 28, 17, KAYU, 6);
/**
 * Three half discs with radii 39, 27 and 15 on the same centre, the largest first, or it would
 * hide the others.
 */
const kipas = (i: number) =>
  geser(
    50 + i * 81,
    156,
    ['#E8333F', PUTIH, '#E8333F']
      .map((warna, k) => pejal(`M${-39 + k * 12} 0a${39 - k * 12} ${39 - k * 12} 0 0 0 ${78 - k * 24} 0Z`, warna, 2))
      .join(''),
  );

/** A length of red and white cloth on a bamboo rail, under a string of pennants. */
const barikade = (i: number) =>
  geser(
    i * 216,
    0,
    bergaris(
      pejal(
        'M6 30H210V108Q108 122 6 108Z',
        PUTIH,
        5,
        pulas('M0 20H216V70Q108 84 0 70Z', MERAH) + gores('M30 40q6 34 0 66M186 40q-6 34 0 66', TINTA, 3, 0.12),
      ),
    ) +
      bergaris(
        ulang(5, (k) => pejal(`M${18 + k * 37} 30h32l-16 30Z`, [KUNING, BIRU, PUTIH, HIJAU][(i + k) % 4], 2)),
        2,
      ) +
      bergaris(tongkat('M0 28H216M0 12V124M216 12V124', BAMBU, 12) + gores('M70 23v10M146 23v10', '#7A5220', 3)),
  );

/**
 * `tingkat` counts from the ground, and a level is 30 higher. The tyre is 48 high with its side,
 * so the levels overlap and a stack has to be painted from the bottom up, as `dp-ban-merah` does.
 */
const ban = (x: number, tingkat: number, warna: string) =>
  geser(
    x,
    82 - tingkat * 30,
    bergaris(
      balok(
        0,
        6,
        104,
        42,
        warna,
        19,
        ulang(7, (k) => gores(`M${12 + k * 13} 27l4 8l-4 8`, gelap(warna, 0.45), 2.5)),
      ) +
        bola(52, 15, 49, warna, 14) +
        pulas(bulat(52, 15, 28, 7), '#171222'),
      4,
    ),
  );
const kerucut = (x: number) =>
  geser(
    x,
    0,
    pejal(
      sudut('10 108, 32 4 8, 46 4 8, 68 108'),
      '#FF7A1F',
      7,
      petak(0, 32, 80, 16, PUTIH) + petak(0, 66, 80, 18, PUTIH),
    ) + balok(0, 104, 78, 14, ARANG),
  );

/**
 * The flowers alternate between two heights. Adding `x` to their number shifts the colours, so the
 * two bushes at 330 and 470 don't match.
 */
const semak = (x: number) =>
  geser(
    x,
    0,
    pejal('M-30 118q-22 -34 10 -44q4 -36 40 -26q26 -26 50 4q34 -2 30 28q22 16 6 38Z', '#2FA84F', 9) +
      ulang(5, (k) => kuntum(-8 + k * 23, 98 - (k % 2) * 26, k + x, 1.7)),
  );

/**
 * Five lengths of 216 fill the 1080 of the barricade. Its pennants count on in steps of four
 * colours, so length 1 starts with the colour that follows the last one of length 0. The tyres
 * stand in stacks of three, two and one, and adding stack and level makes red and white alternate
 * both ways.
 */
export const TRIBUN: Readonly<Record<string, Lukisan>> = {
  'dp-rumput-depan': lukisan(1080, 120, ulang(3, rumput), ulang(17, bunga)),
  'dp-pagar-bambu': lukisan(
    594,
    150,
    ulang(18, bambu),
    tongkat('M6 66H588M6 118H588', BAMBU, 13),
    ulang(18, (i) => gores(`M${9 + i * 33} 59l12 14m0 -14l-12 14`, '#4A3020', 2.5)),
  ),
  'dp-tribun': garisi(
    lukisan(
      586,
      214,
      tongkat(`M14 208V96L44 8H542L572 96V208${ulang(5, (i) => `M${127 + i * 83} 8V50`)}`, BESI, 9),
      ulang(3, bangku),
      balok(4, 152, 578, 60, '#26407E', 6),
      ulang(7, kipas),
      tongkat('M6 153H580', KUNING, 8),
    ),
  ),
  // The view stretches it by about a half.
  'dp-barikade': regang(lukisan(1080, 130, ulang(5, barikade)), 2 / 3),
  'dp-ban-merah': lukisan(
    540,
    134,
    [3, 2, 1].map((n, i) => ulang(n, (k) => ban(4 + i * 106 + (k % 2) * 4, k, (i + k) % 2 ? PUTIH : MERAH))).join(''),
  ),
  'dp-kerucut': garisi(lukisan(670, 120, [190, 586].map(kerucut).join(''), [330, 470].map(semak).join(''))),
};
