// The four cats of the gang and their king, and the head that all of them wear. Cats face left.
import { taruh } from '../../../lapis';
import { BAHAN, type Bahan, bulat, GARIS, geser, gores, type Kuas, kilau, kutub, pulas, sapuan, ulang } from '../gaya';
import { alis, type LetakMata, mata, mulut, pipi, type Raut } from './raut';

/**
 * A design is plain data plus two optional drawing hooks. kepalaKucing receives the face to draw
 * as a separate argument, so the same design serves every expression.
 */
export interface DesainKucing {
  bulu: Bahan;
  /** Muzzle, belly and paws. */
  dada: Bahan;
  iris: Bahan;
  /**
   * Also picks the face's light patch: a round one for striped cats, a blaze that rises between
   * the eyes for the others.
   */
  belang: boolean;
  /** Factor on the trunk's girth. */
  gemuk: number;
  ekor: 'panjang' | 'buntung' | 'lebat';
  /** His face while he walks. */
  raut: Raut;
  /** In head units: under the chin, and on the head. */
  kalung?(kuas: Kuas): string;
  /**
   * Drawn last, over eyes and muzzle. It gets the current face so that it can move out of the way
   * of the eyes.
   */
  hiasan?(kuas: Kuas, raut: Raut): string;
  /**
   * Either absent or true; the type does not admit false.
   */
  raja?: true;
}

const ZAMRUD: Bahan = ['#D4F27A', '#5FBE4A', '#1F7040'];
const tipis = { bulat: 3, garis: 0.7 };

/** A crown 60 wide that stands on the origin. */
export function mahkota(kuas: Kuas): string {
  // The pearls are centred one unit above the crown's three points, so they have to move with the
  // points in the path below.
  const mutiara = [
    [-29, -25],
    [0, -33],
    [29, -25],
  ].map(([x, y]) => bulat(x, y, 4.4));
  return (
    kuas.padat('M-22 -6Q-20 -26 0 -26T22 -6Z', BAHAN.merah, tipis) +
    kuas.padat(['M-24 0L-29 -24L-13 -13L0 -32L13 -13L29 -24L24 0Q0 6 -24 0Z', ...mutiara], BAHAN.emas, {
      bulat: 4,
      garis: 0.8,
      corak: gores('M-26 -5Q0 1 26 -5', BAHAN.emas[2], 1.6),
    }) +
    kuas.keping('M0 -18l5 7l-5 7l-5 -7Z', '#FF6A7A') +
    pulas(bulat(-16, -7, 2.4) + bulat(16, -7, 2.4), BAHAN.toska[1]) +
    kilau(-1.5, -13, 3)
  );
}

const SI_BELANG: DesainKucing = {
  bulu: BAHAN.oyen,
  dada: BAHAN.krem,
  iris: ZAMRUD,
  belang: true,
  gemuk: 1,
  ekor: 'panjang',
  raut: { mata: 'buka', mulut: 'senyum', kerut: 14, kelopak: 0.12 },
  kalung: (kuas) =>
    kuas.batang('M-28 36Q4 54 36 32', BAHAN.merah, 8, 0.8) + kuas.padat(bulat(-4, 51, 7), BAHAN.emas, tipis),
};

const SI_GEMBUL: DesainKucing = {
  bulu: ['#FFDDA4', '#F9B050', '#D87A26'],
  dada: BAHAN.putih,
  iris: ['#FFD27A', '#B8743C', '#5E3018'],
  belang: false,
  gemuk: 1.2,
  ekor: 'panjang',
  raut: { mata: 'buka', mulut: 'lapar', kerut: -6, angkat: 2 },
  kalung: (kuas) =>
    kuas.padat('M-34 32Q2 46 40 28L52 20L50 38L38 38Q20 54 -6 59Q-26 50 -34 32Z', BAHAN.biru, {
      ...tipis,
      corak: pulas(
        ulang(4, (i) => bulat(-18 + i * 13, 47 + (i % 2) * 3, 2.4)),
        '#FFFFFF',
      ),
    }),
};

const SI_PREMAN: DesainKucing = {
  bulu: ['#FFB56A', '#E9771C', '#AC4614'],
  dada: ['#FFE9C4', '#FFCF94', '#DB9A58'],
  iris: BAHAN.kuning,
  belang: true,
  gemuk: 1.05,
  ekor: 'buntung',
  raut: { mata: 'buka', mulut: 'sinis', kerut: 18, kelopak: 0.3 },
  // Seven links, 15 degrees apart on a circle of 48, run from 42 to 132 degrees, which is the arc
  // under the chin from right to left.
  kalung: (kuas) => ulang(7, (i) => kuas.keping(bulat(...kutub(42 + i * 15, 48), 4.5), BAHAN.emas[1])),
  // His dark glasses go up whenever his eyes have something to say.
  hiasan: (kuas, raut) =>
    geser(
      0,
      raut.mata === 'buka' ? 0 : -25,
      kuas.keping('M-48 -14H28V-6Q26 13 9 13T-8 -4H-13Q-14 13 -30 13T-48 -6Z', '#27222F') +
        gores('M28 -10L44 -14', GARIS, 4) +
        gores('M-38 4l9 -12M2 4l9 -12M10 5l5 -7', '#B9D8F0', 3),
    ) +
    taruh(kuas.keping('M-10 -4h20v8h-20Z', '#FFE9BC') + pulas('M-3 -4h6v8h-6Z', '#E0B080'), {
      x: 32,
      y: 22,
      putar: -30,
    }),
};

const SI_CANTIK: DesainKucing = {
  bulu: ['#FFEBC8', '#FCC47C', '#DE9044'],
  dada: BAHAN.putih,
  iris: BAHAN.toska,
  belang: false,
  gemuk: 0.94,
  ekor: 'lebat',
  raut: { mata: 'buka', mulut: 'senyum', kerut: -8, angkat: 3 },
  kalung: (kuas) => kuas.padat('M-30 32Q-30 50 -18 48Q-12 62 -2 54Q10 62 16 50Q32 52 36 30Z', BAHAN.putih, tipis),
  // The bow is drawn round its knot, so that it turns about the knot when it is tilted and set on
  // the head.
  hiasan: (kuas) =>
    gores('M21 -10l7 -5M23 -4l8 -2M-40 -10l-6 -5', GARIS, 2.6) +
    taruh(
      kuas.padat('M0 0L-19 -12Q-25 0 -19 12ZM0 0L19 -12Q25 0 19 12Z', BAHAN.jambon, tipis) +
        kuas.keping(bulat(0, 0, 5), BAHAN.merah[1]),
      { x: 22, y: -36, putar: 22 },
    ),
};

/**
 * The king is not in this list, so a loop over it gives the gang alone.
 */
export const DESAIN_KUCING: readonly DesainKucing[] = [SI_BELANG, SI_GEMBUL, SI_PREMAN, SI_CANTIK];

/** Where the king's crown sits on his head, and its tip. */
export const DUDUK_MAHKOTA = -35;
/**
 * The 33 is the height of the middle pearl's centre in mahkota and must follow it. The result is
 * -35 - 33 = -68.
 */
export const PUNCAK_MAHKOTA = DUDUK_MAHKOTA - 33;

export const RAJA_OYEN: DesainKucing = {
  bulu: BAHAN.oyen,
  dada: BAHAN.krem,
  iris: ZAMRUD,
  belang: true,
  gemuk: 1.24,
  ekor: 'lebat',
  raut: { mata: 'buka', mulut: 'sinis', kerut: 10, kelopak: 0.42 },
  raja: true,
  // The tufts hang along a parabola that is lowest near the third one: the first is at y 34.2, the
  // third at 43.7 and the last at 22. The five dark marks follow a similar curve with their own
  // spacing of 17.
  kalung: (kuas) =>
    kuas.padat(
      Array.from({ length: 7 }, (_, i) => bulat(-34 + i * 14, 44 - (i - 2.4) ** 2 * 1.7, 12)),
      BAHAN.putih,
      {
        bulat: 5,
        garis: 0.8,
        corak: ulang(5, (i) =>
          sapuan(
            [-26 + i * 17, 45 - (i - 1.5) ** 2 * 2],
            [-25 + i * 17, 49 - (i - 1.5) ** 2 * 2],
            [-26 + i * 17, 53 - (i - 1.5) ** 2 * 2],
            3.4,
            GARIS,
          ),
        ),
      },
    ),
  hiasan: (kuas) => geser(0, DUDUK_MAHKOTA, mahkota(kuas)),
};

const TENGKORAK =
  'M0 -40C26 -40 44 -28 48 -6L56 2L50 7L57 17L48 20C40 36 20 42 -2 42S-42 37 -48 22L-55 18L-49 9L-54 3L-47 -4C-44 -28 -26 -40 0 -40Z';
/**
 * The left eye is narrower because the head is turned that way. Halfway between the two is x -10,
 * the axis on which the mouth and the nose also sit.
 */
const MATA: readonly LetakMata[] = [
  { x: -29, y: -2, rx: 11, ry: 13, sisi: 1 },
  { x: 9, y: -2, rx: 13, ry: 14, sisi: -1 },
];

/**
 * The ears' roots reach down inside the skull's outline, so they must be drawn before the head,
 * which covers them.
 */
function telinga(kuas: Kuas, bulu: Bahan): string {
  const dalam = pulas('M-38 -26Q-42 -42 -39 -51Q-28 -46 -20 -36ZM20 -36Q30 -48 41 -52Q45 -38 40 -22Z', '#FF9FA6');
  return kuas.padat(['M-44 -14Q-50 -44 -43 -60Q-22 -54 -8 -34Z', 'M8 -36Q26 -56 45 -61Q53 -40 46 -10Z'], bulu, {
    bulat: 4,
    corak: dalam,
  });
}

function moncong(kuas: Kuas, { dada }: DesainKucing, raut: Raut): string {
  // The lip is an open line that is used twice: stroked as it is, and closed through the point
  // (-11, 10) to fill the muzzle.
  const bibir = 'M-27 17Q-24 26 -17 24Q-12 23 -11 18Q-9 24 -3 24Q4 24 6 16';
  // A smile is just the lip line; every other mouth gets its own drawing beneath it.
  const terbuka = raut.mulut !== 'senyum';
  // The open mouth comes first, so the filled muzzle covers its upper part and it seems to open
  // under the lip. Fangs follow the lip line, so that they hang over the mouth.
  return (
    (terbuka ? taruh(mulut(raut), { x: -10, y: 26, skala: 0.86, cermin: true }) : '') +
    pulas(`${bibir}L-11 10Z`, dada[1]) +
    gores(bibir, GARIS, 2.8) +
    (raut.mulut === 'tawa' ? pulas('M-22 25l3 6l3 -6ZM-4 25l3 6l3 -7Z', '#FFFFFF') : '') +
    kuas.keping('M-16 11Q-11 9 -6 11Q-8 16 -11 17Q-14 16 -16 11Z', '#FF7C96') +
    gores('M-38 17Q-48 13 -57 13M-38 22Q-47 22 -55 27M24 17Q40 11 54 11M24 23Q38 22 51 28', GARIS, 1.6, 0.75)
  );
}

/** A cat's head of radius 50 round the origin. */
export function kepalaKucing(kuas: Kuas, desain: DesainKucing, raut: Raut): string {
  // The hooks are taken off the design and called without it, so a hook must not rely on this.
  const { bulu, dada, iris, belang, kalung, hiasan } = desain;
  // Three stripes on the forehead, the middle one longer, and two that enter from beyond the right
  // edge of the head, which is its back.
  const loreng =
    ulang(3, (i) => sapuan([-20 + i * 13, -46], [-20 + i * 12, -34], [-18 + i * 10, i === 1 ? -16 : -22], 7, bulu[2])) +
    ulang(2, (i) => sapuan([60, -6 + i * 13], [46, -5 + i * 11], [30, -2 + i * 9], 6, bulu[2]));
  const topeng = belang ? bulat(-10, 30, 32, 21) : 'M-11 -24Q-4 8 26 16Q40 30 20 46H-40Q-52 26 -36 16Q-16 8 -11 -24Z';
  // The light patch lies over the stripes, and the blush over both.
  const corak = (belang ? loreng : '') + pulas(topeng, dada[1]) + pipi(24, 16, 10) + pipi(-42, 15, 7);
  // The gaze goes to -1, the way the cat faces, unless the face brings its own lirik. The brows
  // get the face without this default.
  const tatap = { lirik: -1, ...raut };
  // From back to front: collar, ears, skull, eyes with brows, muzzle, ornament. A missing hook
  // adds an empty string, not the word undefined.
  return (
    (kalung?.(kuas) ?? '') +
    telinga(kuas, bulu) +
    kuas.padat(TENGKORAK, bulu, { bulat: 7, corak }) +
    MATA.map((letak) => mata(letak, tatap, iris, bulu) + alis(letak, raut, '#9A4414', 4.4)).join('') +
    moncong(kuas, desain, raut) +
    (hiasan?.(kuas, raut) ?? '')
  );
}
