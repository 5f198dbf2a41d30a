// Roadside things and passers-by, at 100 pixels a metre. Those that the view mirrors carry no lettering.
import { bulat, geser, gores, pulas, ulang } from '../../../kuas';
import { taruh } from '../../../lapis';
import {
  ARANG,
  BESI,
  BIRU,
  balok,
  bola,
  HIJAU,
  KAYU,
  KROM,
  KUNING,
  kaca,
  MERAH,
  noktah,
  PUTIH,
  pejal,
  petak,
  sudut,
  tongkat,
} from '../gaya';
import { rodaDi } from '../kendaraan/suku';
import { gambarOrang, type Orang } from '../orang';
import { type Benda, benda } from './dasar';

/**
 * Builds a table of ready drawings, each made by benda from a width, a height and layers listed
 * from back to front. All of it is worked out once, when the module loads, and callers pick a
 * finished piece by its key. Shapes are placed around x 0 with the ground at y 0 and negative y
 * upwards, the sizes of the box being given before them. People go through pejalan, which fits a
 * figure to a wanted height, while things are put together from the shared shape helpers. The two
 * colours here are named because they dress or tint the figures below.
 */
const [SAWO, JINS] = ['#D0915C', '#34477E'];

/**
 * One height sets both the box and the scale, so tall and short people keep the same proportions.
 * For pria, 176 gives a box 0.64 * 176 = 112.64 wide and a scale of 176 / 202, about 0.87; for
 * anak, 122 gives 78.08 and about 0.6. Change the height alone to resize someone. The pose is
 * fixed to 'diam', which is why the seller in gerobak, who uses 'lambai' and is only one part of a
 * larger thing, calls gambarOrang directly.
 */
const pejalan = (orang: Orang, tinggi: number) =>
  benda(0.64 * tinggi, tinggi, taruh(gambarOrang(orang, 'diam'), { skala: tinggi / 202 }));

/**
 * The keys are plain strings, so the compiler does not report a misspelt one, and looking it up
 * yields undefined. Box sizes and shapes depend on each other: in lampuJalan 0.34 * 240 = 81.6,
 * which is why the lamp's head is at x 82, and a new width would part it from its glow. In
 * barikade both boards use the same step of 42, and the stripes start at -78 because a board from
 * -106 is 28 high. The planks of pagarKayu run from x -120 to 120, every second one 7 lower.
 */
export const TEPI: Readonly<Record<string, Benda>> = {
  pagarKayu: benda(
    280,
    112,
    tongkat('M-134 -36H134M-134 -78H134', '#A9803A', 11),
    ulang(9, (i) =>
      geser(
        30 * i - 120,
        7 * (i % 2),
        pejal(sudut('-9 4, -9 -98, 9 -110, 9 4'), '#DDB95C', 3, gores('M-9 -28h18M-9 -66h18', '#96702E', 3)),
      ),
    ),
  ),
  pagarKawat: benda(
    290,
    136,
    gores(
      `${ulang(
        11,
        (i) => `M${22 * i - 132} -116l22 26l-22 26l22 26l-22 26M${22 * i - 110} -116l-22 26l22 26l-22 26l22 26`,
      )}M110 -116l22 26l-22 26l22 26l-22 26`,
      '#B4B8C8',
      2.5,
    ),
    tongkat('M-134 0V-128M0 0V-128M134 0V-128M-134 -118H134M-134 -12H134', '#7A8094', 9),
  ),
  // The lamp's head lies at 34 % of the width right of the post, where the view lets it glow.
  lampuJalan: benda(
    240,
    480,
    tongkat('M0 0V-410Q0 -470 66 -470', '#7A8094', 12),
    balok(-14, -80, 28, 84, BESI, 7),
    bola(82, -458, 24, '#FFF2B0', 11),
    pejal('M50 -460Q52 -478 82 -478T116 -460Z', BESI, 3),
  ),
  rambuSegitiga: benda(
    110,
    250,
    tongkat('M0 0V-200', KROM, 9),
    pejal(sudut('0 -254 16, 58 -156 16, -58 -156 16'), ARANG, 2),
    pejal(sudut('0 -240 8, 45 -163 8, -45 -163 8'), KUNING, 3),
    gores('M0 -213V-190M0 -175h.1', MERAH, 9),
  ),
  rambuBulat: benda(
    90,
    256,
    tongkat('M0 0V-200', KROM, 9),
    bola(0, -212, 42, PUTIH),
    bola(0, -212, 37, BIRU),
    pulas('M0 -240L20 -214H8V-186H-8V-214H-20Z', PUTIH),
  ),
  tiangListrik: benda(
    220,
    600,
    pejal(
      sudut('-14 4, -8 -596, 8 -596, 14 4'),
      '#B4B0BC',
      4,
      petak(-16, -110, 32, 110, ARANG) + petak(-16, -84, 32, 26, KUNING),
    ),
    gores('M-84 -568Q-50 -440 -40 -456M84 -568Q60 -470 -30 -460M-60 -512Q0 -470 60 -512', ARANG, 2.5),
    tongkat('M-96 -552H96M-70 -500H70M-50 -552L0 -520L50 -552', BESI, 8),
    ulang(4, (i) => balok([-84, -40, 40, 84][i] - 7, -578, 14, 22, PUTIH, 5)),
    balok(-66, -456, 54, 76, '#7A8A9A', 9, gores('M-54 -446v56M-39 -446v56M-24 -446v56', BESI, 3)),
  ),
  barikade: benda(
    200,
    136,
    tongkat('M-84 0L-68 -104L-52 0M84 0L68 -104L52 0', BESI, 8),
    ulang(2, (j) =>
      balok(
        -96,
        -106 + 42 * j,
        192,
        28,
        PUTIH,
        4,
        ulang(5, (i) => pulas(`M${44 * i - 110} ${-78 + 42 * j}l22 -28h22l-22 28Z`, '#FF6A1A')),
      ),
    ),
    bola(-68, -120, 13, KUNING),
    bola(68, -120, 13, KUNING),
  ),
  pria: pejalan({ tutup: 'topi', warna: BIRU, baju: '#E8761E', bawah: JINS, kulit: SAWO }, 176),
  wanita: pejalan(
    { tutup: 'hijab', warna: '#2FB5B5', baju: PUTIH, bawah: '#8E44C9', ciri: ['rok'], bawa: 'bakul' },
    166,
  ),
  anak: pejalan({ tutup: 'kuncir', warna: MERAH, baju: KUNING, bawah: MERAH, ciri: ['pendek'] }, 122),
  lansia: pejalan(
    {
      tutup: 'peci',
      warna: ARANG,
      baju: '#8A6A4A',
      bawah: '#5A4A7A',
      kulit: SAWO,
      ciri: ['uban', 'kumis', 'rok', 'batik'],
      bawa: 'tongkat',
    },
    162,
  ),
  petani: pejalan(
    {
      tutup: 'caping',
      warna: '#E2BE6A',
      baju: '#6B4A2B',
      bawah: ARANG,
      kulit: '#B9794A',
      ciri: ['pendek', 'lurik'],
      bawa: 'bakul',
    },
    174,
  ),
  motorParkir: benda(
    210,
    140,
    rodaDi(-64, 0, 29),
    rodaDi(68, 0, 29),
    tongkat('M68 -29L46 -114l-20 -4M42 -116l-6 -16M-6 -26l-12 24', BESI, 7),
    pejal(
      'M-98 -76Q-54 -88 -10 -76L-4 -44H24L38 -104L58 -102Q78 -78 70 -64Q92 -64 99 -44Q60 -66 36 -26H-28Q-50 -68 -92 -56Z',
      MERAH,
      7,
      gores('M-86 -68Q-46 -72 -22 -54', PUTIH, 5),
    ),
    balok(-82, -92, 76, 16, ARANG, 8),
    bola(60, -106, 10, '#FFEE8A'),
    bola(-50, -106, 19, KUNING, 16),
    tongkat('M-92 -32H-44', KROM, 8),
  ),
  gerobak: benda(
    320,
    244,
    taruh(
      gambarOrang({ tutup: 'topi', warna: PUTIH, baju: HIJAU, bawah: ARANG, kulit: SAWO, ciri: ['kumis'] }, 'lambai'),
      { x: -112, skala: 0.8 },
    ),
    tongkat('M-52 -100V-206M132 -100V-206M-52 -90h-34M124 -50V0', KAYU, 8),
    kaca(sudut('-40 -172, 56 -172, 56 -114, -40 -114')),
    ulang(3, (i) => bola(-22 + 30 * i, -126, 12, ['#F7D548', '#C89A78', '#6CBB44'][i])),
    balok(74, -152, 48, 44, KROM, 8),
    bola(98, -154, 26, KROM, 7),
    balok(
      -60,
      -112,
      200,
      70,
      BIRU,
      7,
      petak(-60, -92, 200, 12, PUTIH) + ulang(6, (i) => noktah(-40 + 32 * i, -60, 6, KUNING)),
    ),
    pejal(
      sudut('-76 -200, -46 -240 8, 126 -240 8, 156 -200'),
      MERAH,
      5,
      ulang(4, (i) => petak(-50 + 52 * i, -244, 26, 48, PUTIH)),
    ),
    rodaDi(20, 0, 42, { jari: 12 }),
  ),
  bollard: benda(
    130,
    84,
    pejal('M-30 2L-19 -16V-56Q-40 -82 0 -82T19 -56V-16L30 2Z', '#4A5068', 6, pulas(bulat(0, -78, 34, 14), KUNING)),
    tongkat('M-20 -44H20M-20 -34H20Q44 -4 60 -8', '#D9BC80', 8),
  ),
};
