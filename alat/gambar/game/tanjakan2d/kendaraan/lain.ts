// The motorbike, the flyers, and the pieces that ride on a lorry.
import { kabur } from '../../../cat';
import { bulat, geser, gores, pulas, ulang } from '../../../kuas';
import { taruh } from '../../../lapis';
import {
  ARANG,
  BESI,
  BIRU,
  balok,
  bola,
  gelap,
  HIJAU,
  KROM,
  KUNING,
  kaca,
  lukisan,
  MERAH,
  noktah,
  PUTIH,
  pejal,
  petak,
  sudut,
  tongkat,
} from '../gaya';
import type { BarisManifes } from '../manifes';
import { kepala, RAMBUT } from '../orang';
import type { Mobil } from './mobil';
import { roda, rodaDi, speaker } from './suku';

/**
 * Draw the pilot after the pane he sits behind: kaca is filled with opaque colours and would hide
 * him.
 */
const pilot = (x: number, y: number, warna: string) =>
  taruh(kepala({ tutup: 'helm', warna, baju: RAMBUT, bawah: RAMBUT }, 'lambai'), { x, y, skala: 0.7 });

/**
 * Built by hand in pixels instead of by rakit. The wheels are left out of the body and given as
 * points: 160 + 30 = 190 puts them on the picture's lower edge.
 */
export const MOTOR: Mobil = {
  bodi: lukisan(
    210,
    190,
    tongkat('M174 160L154 76l-14 -4M38 160H90', BESI, 9),
    pejal(
      'M8 112Q50 100 96 112L102 146H130L146 86L166 88Q184 112 176 126Q198 126 205 146Q166 124 142 164H78Q56 122 14 134Z',
      HIJAU,
      7,
      gores('M20 120Q60 116 84 134', PUTIH, 5),
    ),
    balok(26, 100, 74, 14, ARANG, 7) +
      balok(2, 58, 48, 46, PUTIH, 7, petak(0, 72, 52, 12, HIJAU)) +
      bola(166, 82, 11, '#FFEE8A') +
      tongkat('M14 158H62', KROM, 9),
  ),
  rodaPos: [
    [40, 160],
    [174, 160],
  ],
  rodaR: 30,
  gayaRoda: { jari: 6 },
};

/**
 * Start of the leg, and also handed out as `pinggul`, so the drawing and the exported point move
 * together.
 */
const PINGGUL = [26, 104] as const;
/**
 * Read as an offset from the top left of MOTOR's body, x and y put `pinggul` at 48 + 26 = 74 and
 * -4 + 104 = 100, on the top edge of the saddle. The hand at 94 76 lands on 142 72, by the end of
 * the handlebar at 140 72. Shift the saddle or the bar and these numbers have to follow.
 */
export const PENGENDARA = {
  x: 48,
  y: -4,
  pinggul: PINGGUL,
  gambar: lukisan(
    110,
    158,
    tongkat(`M${PINGGUL.join(' ')}L66 108L64 142`, '#34477E', 19) + bola(71, 147, 15, PUTIH, 7),
    pejal('M8 108Q8 62 34 54Q60 54 56 76L46 110Z', '#2FA84F', 7, gores('M8 88L54 94', ARANG, 7)),
    taruh(kepala({ tutup: 'helm', warna: '#2FA84F', baju: RAMBUT, bawah: RAMBUT }, 'lambai'), {
      x: 46,
      y: 36,
      skala: 0.8,
    }),
    tongkat('M38 70L62 84L90 77', '#2FA84F', 14) + bola(94, 76, 8, ARANG),
  ),
};

/**
 * The heap is drawn first and the crate over it. The crate's top edge is at 92, so it hides the
 * lower part of the last row, whose centres lie at 88.
 */
export const MUATAN_SAWIT = {
  x: 4,
  y: -30,
  gambar: lukisan(
    376,
    184,
    ulang(18, (i) => {
      // Rows of 5, 6 and 7 bunches from top to bottom; i = 5 starts the second row at 58 62 and i
      // = 11 the third at 34 88. Lower rows come later and overlap the ones above.
      const [x, y] = i < 5 ? [84 + i * 52, 36] : i < 11 ? [58 + (i - 5) * 52, 62] : [34 + (i - 11) * 51, 88];
      // The fruits follow a spiral: each turns 2.4 radians further, and the square root keeps them
      // evenly dense. The last, j = 8, is at most 7 * 2.83 = 19.8 from the centre, so with its
      // radius of 5.5 it stays within the bunch.
      return (
        bola(x, y, 30, '#8A2420', 27) +
        ulang(9, (j) =>
          noktah(
            x + Math.cos(j * 2.4) * 7 * Math.sqrt(j),
            y + Math.sin(j * 2.4) * 6.5 * Math.sqrt(j),
            5.5,
            j % 3 ? '#FF7A22' : '#3A1420',
          ),
        )
      );
    }),
    balok(0, 92, 376, 92, '#2F9A4E', 6, gores('M0 122H376M0 152H376', '#1B6636', 3)) +
      ulang(5, (i) => balok(i * 91, 86, 12, 98, KUNING)),
  ),
};

/**
 * These points serve both the drawing and `titik`, so the caps on the body can't drift away from
 * the exported points. `as const` makes them tuples, which TypeScript needs to spread them into
 * the arguments of bola.
 */
const [ROTOR, EKOR, TALI] = [
  [410, 16],
  [48, 92],
  [410, 226],
] as const;
/**
 * Skids and mast come first so that the hull covers their ends. The rotor itself isn't in the
 * body: `rotorPj` of 290 is half the 580 width of the picture `rotorHeli`, and the two should
 * change together.
 */
export const HELI = {
  bodi: lukisan(
    620,
    260,
    tongkat('M360 206l-14 42M490 206l14 42M300 248H550q26 0 36 -18', BESI, 11) +
      tongkat(`M${ROTOR.join(' ')}v50`, BESI, 16),
    pejal(
      sudut('30 126, 14 30 10, 44 30 8, 84 96, 300 96, 300 170'),
      '#E04B3A',
      9,
      petak(110, 80, 30, 90, PUTIH) + petak(0, 44, 80, 14, PUTIH),
    ),
    balok(330, 44, 150, 50, KROM, 22) +
      pejal(
        'M250 108Q290 70 380 70H480Q580 80 614 164Q620 220 520 222H370Q290 214 250 108Z',
        '#E04B3A',
        16,
        gores('M250 160Q400 196 620 184', PUTIH, 20),
      ),
    kaca('M474 88Q556 92 592 158Q520 168 474 156Z') +
      pilot(516, 132, PUTIH) +
      kaca(sudut('380 90 12, 456 90 8, 456 154 8, 380 150 12')) +
      kaca(sudut('318 102 16, 362 92 8, 362 148 8, 326 140 12')),
    bola(...ROTOR, 24, ARANG, 10) + bola(...EKOR, 10, ARANG) + bola(...TALI, 10, ARANG),
  ),
  titik: { rotor: [ROTOR], rotorPj: 290, ekor: EKOR, ekorR: 52, tali: TALI },
};

/**
 * The cone on the nose takes only its y from BALING; its x values are written out in the path and
 * need changing by hand when the point moves sideways.
 */
const [BALING, KAIT] = [
  [722, 142],
  [330, 212],
] as const;
/**
 * Unlike the cars, the plane has its wheels drawn into the body, under the hull. The propeller is
 * separate: `balingR` of 104 is half the 208 height of the picture `baling`. The wing and its
 * strut come after the windows because they pass in front of them.
 */
export const PESAWAT = {
  bodi: lukisan(
    740,
    290,
    tongkat('M560 190l22 66M520 200l62 56M70 160l-12 26', BESI, 10) +
      rodaDi(582, 288, 32, { velg: KUNING }) +
      rodaDi(56, 204, 14) +
      tongkat(`M${KAIT.join(' ')}v-24`, BESI, 8),
    pejal(
      sudut('14 140, 8 10 26, 64 10 24, 160 124'),
      '#3C7BE0',
      10,
      petak(0, 40, 140, 16, KUNING) + petak(0, 62, 140, 8, PUTIH),
    ),
    pejal(
      'M6 116L310 96L380 52H530L590 92Q690 92 712 116V170Q680 208 560 210H400L12 158Z',
      PUTIH,
      15,
      pulas('M0 134L720 140V220H0Z', '#3C7BE0') + gores('M0 132L720 138', KUNING, 11) + petak(660, 80, 60, 140, MERAH),
    ),
    kaca(sudut('462 70, 530 70, 572 104, 566 124, 462 124')) +
      pilot(506, 100, KUNING) +
      kaca(sudut('388 70, 446 70, 446 124, 340 122, 346 100')),
    tongkat('M430 56L470 186', KROM, 8) +
      pejal('M310 52Q440 20 540 34Q572 48 540 62H330Z', '#3C7BE0') +
      bola(80, 138, 70, KUNING, 10) +
      pejal(`M708 120Q738 128 739 ${BALING[1]}Q738 156 708 164Z`, KUNING),
  ),
  titik: { baling: BALING, balingR: 104, kait: KAIT },
};

/**
 * A spinning disc seen nearly edge on, centred on the origin, so callers move it to the middle of
 * their picture. The dark shape has two lobes that narrow to nothing at the centre, and the second
 * half mirrors the first through that point, like twisted blades. For `baling` it is turned by 90
 * degrees, so the radius of 102 becomes the height.
 */
const cakram = (rx: number, ry: number) =>
  pulas(bulat(0, 0, rx, ry), '#4A4660', 0.3) +
  taruh(
    pulas(
      `M${-rx} 0Q${-rx / 2} ${-ry} 0 0Q${rx / 2} ${ry} ${rx} 0Q${rx / 2} ${-ry / 2} 0 0Q${-rx / 2} ${ry / 2} ${-rx} 0Z`,
      ARANG,
    ),
    { saring: kabur(1.2) },
  ) +
  gores(bulat(0, 0, rx - 4, ry - 2), PUTIH, 2, 0.6);

/** The rows that the vehicles need in the manifest `real`. */
export const REAL_KENDARAAN: Readonly<Record<string, BarisManifes>> = {
  rotorHeli: [lukisan(580, 48, geser(290, 24, cakram(286, 20))), { m: 0.48 }],
  baling: [lukisan(40, 208, taruh(cakram(102, 17), { x: 20, y: 104, putar: 90 })), { m: 2.08 }],
  rodaMobil: [lukisan(80, 80, geser(40, 40, roda(39))), { m: 0.8 }],
};

/** The picture's middle stands far back on the lorry, so the drum lies in its right part. */
export const MOLEN = lukisan(
  540,
  220,
  pejal(sudut('190 220, 206 130, 236 130, 256 220'), BESI) + pejal(sudut('470 220, 486 130, 516 130, 530 220'), BESI),
  pejal(
    sudut('186 44 10, 330 6 50, 430 22 40, 516 100 16, 504 176 16, 390 214 50, 300 190 40, 176 110 10'),
    PUTIH,
    18,
    ulang(4, (i) => gores(`M${220 + i * 78} 0q-20 110 50 220`, i % 2 ? BIRU : '#FF7A22', 26)),
  ),
  pejal(sudut('146 18, 204 22, 192 92, 170 88'), BESI) + tongkat('M208 138L150 178', KROM, 18),
);

/**
 * Three columns and four rows of 84 start at y 84 and end at 420, the picture's lower edge. As a
 * row has an odd number of boxes, i % 2 gives a chequered pattern. The upper two are centred: (260
 * - 168) / 2 = 46.
 */
export const TUMPUKAN_SPEAKER = lukisan(
  260,
  420,
  ulang(12, (i) => speaker(4 + (i % 3) * 84, 84 + Math.floor(i / 3) * 84, 84, 84, i % 2 ? '#FF4FA0' : '#3BD6FF')),
  ulang(2, (i) => speaker(46 + i * 84, 4, 84, 80, gelap(KUNING, 0.05))),
);
