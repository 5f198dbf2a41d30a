// The brahminy kite: chestnut, with a white head and breast.
import { taruh } from '../../../../lapis';
import { BAHAN, type Bahan, bulat, gores, pulas, ulang } from '../../gaya';
import { dari, di, sulur, type Titik } from '../../tokoh/bentuk';
import { hiasan, mata, mulut, padat } from '../../tokoh/pahlawan/anggota';
import { type Aksi, ASAL, bagian, bagianKecil, ikon, pahlawan } from '../baris';
import { bulu, mega, sayap, tambang } from '../unsur';
import { palang } from './layangan';

const COKELAT: Bahan = ['#F0A060', '#C8642C', '#8C3C1C'];
/**
 * For the far wing and the far leg, so that they fall back behind the body.
 */
const COKELAT_TUA: Bahan = ['#C8703A', '#9C4620', '#682A16'];
const JINGGA: Bahan = ['#FFC488', '#E88A42', '#B05626'];
const UJUNG: Bahan = ['#6A4A50', '#46303A', '#2C1C26'];
const PUTIH: Bahan = ['#FFFFFF', '#FFFAF0', '#D8CCDC'];
/**
 * Share of its drawn size at which the kite appears as a part: 0.75 * 0.6 = 0.45 pixels to a unit.
 */
const SKALA = 0.6;
const CAKAR: Titik = [14, 164];
/**
 * The middle of the bar, 112 below the talons. The sling is 60 high and enlarged by 1 / 0.6, so
 * its upper ends come to y = 176, among the toes.
 */
const GENGGAM: Titik = [14, 276];

interface SikapElang {
  /** Degrees by which the near and the far wing are raised. */
  sayap: readonly [dekat: number, jauh: number];
  /**
   * Degrees by which the body turns; below 0 lifts the breast. The head turns back by a third of
   * it.
   */
  miring: number;
  /**
   * The point between the feet: the near one stands 32 to its left, the far one 36 to its right
   * and 4 higher.
   */
  cakar: Titik;
}

function kepala(): string {
  const tengkorak =
    'M84 -14C80 -64 36 -88 -10 -84Q-48 -100 -88 -88Q-72 -78 -68 -66Q-98 -62 -116 -40Q-94 -38 -84 -28Q-104 -8 -104 18Q-90 8 -78 8C-70 60 -30 82 14 80C62 76 88 36 84 -14Z';
  const paruh = 'M40 -6C70 -34 130 -26 146 18Q152 46 134 66Q130 42 112 36Q70 40 26 26Q26 6 40 -6Z';
  // The lower beak and the mouth come before the upper beak, which closes over them; eye and brow
  // lie on top.
  return (
    padat(tengkorak, PUTIH, gores('M-54 -30q-10 10 -10 24M-44 22q-2 16 6 28M-34 -62q-14 0 -22 8', PUTIH[2], 4)) +
    padat('M28 28Q70 60 112 58Q96 82 62 74Q34 62 28 28Z', BAHAN.emas, '', 4) +
    mulut('M30 27L112 34Q108 50 104 58Q58 58 30 27Z', [76, 58, 22]) +
    padat(paruh, BAHAN.emas, pulas(bulat(76, -2, 7, 4), BAHAN.kayu[2]) + gores('M96 -10q22 4 32 24', '#FFFFFF', 5), 6) +
    mata([6, -18], [25, 27], { iris: BAHAN.perunggu, lirik: [0.26, 0.06], besar: 0.7, kelopak: [-1.05, -0.35] }) +
    pulas(sulur([-28, -54, 3], [6, -46, 8], [42, -26, 4]), UJUNG[1])
  );
}

function kaki(pangkal: Titik, [x, y]: Titik, bahan: Bahan): string {
  const jari = (i: number) => sulur([0, -12, 9], [20 * (i - 1), 2, 10], [24 * (i - 1), 18, 7]);
  // Each claw starts within the end of its toe and curls inward. Painting claws before toes hides
  // the joint.
  const kuku = (i: number) => sulur([24 * (i - 1), 20, 6], [21 * (i - 1), 31, 4], [14 * (i - 1) - 3, 39, 1]);
  // Halfway from hip to foot, then 6 to the left for a bend: from (-16, 66) to (-18, 164) the knee
  // is at (-23, 115).
  const lutut: Titik = [(pangkal[0] + x) / 2 - 6, (pangkal[1] + y) / 2];
  return (
    padat(sulur([...lutut, 12], [x, y - 12, 10]), BAHAN.emas, '', 4) +
    padat(sulur([...pangkal, 36], [...lutut, 20]), bahan, '', 6) +
    taruh(hiasan(ulang(3, kuku), UJUNG) + padat(ulang(3, jari), BAHAN.emas, '', 4), { x, y })
  );
}

function badan(): string {
  const dada = 'M-10 -110H130V50L96 40L84 72L62 44L42 66L30 30L6 42L8 4L-18 4Z';
  const corak =
    hiasan(dada, PUTIH, gores('M50 -6l4 16M78 0v16', PUTIH[2], 4)) +
    gores('M-60 40q12 16 26 2M-24 62q12 16 26 0', COKELAT[2], 4);
  // Four tail feathers fan out in steps of 17 degrees, from -150 to -99. The body follows and
  // covers their roots.
  return (
    ulang(4, (i) => bulu(130, { x: -80, y: 50, putar: -150 + 17 * i }, COKELAT, PUTIH)) +
    padat('M50 -90C110 -60 112 40 60 80C10 116 -70 100 -110 60C-80 -10 -30 -90 50 -90Z', COKELAT, corak, 12)
  );
}

/**
 * Painted from the far side to the near, with the head last. Hips and neck are passed through the
 * body's turn so that they stay attached, whereas the wing roots are fixed and need a look when
 * miring grows. The far wing is mirrored, so it takes the opposite sign to rise.
 */
function elang({ sayap: [dekat, jauh], miring, cakar: [x, y] }: SikapElang): string {
  const tubuh = { putar: miring };
  return (
    taruh(sayap(COKELAT_TUA, UJUNG, COKELAT), { x: 64, y: -40, putar: -jauh, cermin: true, skala: 0.92 }) +
    kaki(dari(tubuh, [34, 60]), [x + 36, y - 4], COKELAT_TUA) +
    taruh(badan(), tubuh) +
    kaki(dari(tubuh, [-16, 66]), [x - 32, y], COKELAT) +
    taruh(sayap(COKELAT, UJUNG, JINGGA), { x: -34, y: -26, putar: dekat }) +
    taruh(kepala(), di(dari(tubuh, [62, -104]), miring / -3))
  );
}

/** The sling, from the talons to the bar at the origin. */
const taliPegangan = () => tambang('M-56 0L-18 -60M56 0L22 -60', 4) + palang();

/**
 * Returns a drawing to be called later, as bagianKecil expects. The sling is enlarged by 1 / SKALA
 * to cancel the kite's reduction, so it matches the loose tali-pegangan part. It is painted first,
 * and the talons close over it.
 */
const membawa = (dekat: number, jauh: number) => () =>
  taruh(taliPegangan(), di(GENGGAM, 0, 1 / SKALA)) + elang({ sayap: [dekat, jauh], miring: 0, cakar: CAKAR });

/**
 * Leans back with the feet thrust forward, at x = 98 and 166.
 */
const MENYAMBAR: SikapElang = { sayap: [30, 36], miring: -20, cakar: [130, 140] };
const sambar = () => elang(MENYAMBAR);

/**
 * The hero's face point is a plain number that fits this pose: the neck (62, -104) turned by -8 is
 * about (47, -112). Another miring needs another wajah.
 */
const menerjang = () =>
  mega(-90, 290, 340) + mega(110, 300, 300) + elang({ sayap: [20, 24], miring: -8, cakar: [70, 170] });

/**
 * The boxes of the small parts are in the kite's own units, before SKALA. The last argument of
 * pahlawan, 0.6, sets the share of the canvas's height by hand instead of deriving it from the
 * box.
 */
export const ELANG: Aksi = {
  bagian: [
    bagianKecil('elang-sambar', [-283, -340, 277, 223], SKALA, sambar, { cakar: [130, 160] }),
    bagianKecil('elang-sayap-atas', [-295, -322, 295, 310], SKALA, membawa(26, 30), { genggam: GENGGAM, cakar: CAKAR }),
    bagianKecil('elang-sayap-bawah', [-406, -214, 409, 310], SKALA, membawa(-30, -26), {
      genggam: GENGGAM,
      cakar: CAKAR,
    }),
    bagian('tali-pegangan', [-105, -69, 105, 18], taliPegangan, { genggam: ASAL }),
  ],
  ikon: ikon([-132, -108, 162, 96], kepala),
  pahlawan: pahlawan([-309, -294, 303, 381], menerjang, { wajah: [48, -112], lempar: [110, 150] }, 0.6),
};
