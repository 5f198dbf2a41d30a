// Buto Ijo, the green giant, up to his waist in a storm cloud. He looks to the left; the origin is his near shoulder.
import { taruh } from '../../../../lapis';
import { permata, pilin, setangkup, ukel } from '../../dunia/ragam';
import { BAHAN, type Bahan, batang, bulat, gores, persegi, pulas, ulang } from '../../gaya';
import { dari, di, sulur, type Titik } from '../../tokoh/bentuk';
import { hiasan, mata, mataTerpejam, mulut, padat, tangan } from '../../tokoh/pahlawan/anggota';
import { type Aksi, ASAL, bagian, ikon, pahlawan } from '../baris';
import { MENDUNG, mega } from '../unsur';

const KULIT: Bahan = ['#A6E86C', '#58B846', '#2A7C44'];
/**
 * A darker skin for the far arm and its fist, which sets them back behind the body.
 */
const KULIT_JAUH: Bahan = ['#74C456', '#3E9644', '#22623C'];
const RAMBUT: Bahan = ['#6A4C8C', '#3C2858', '#221638'];
/**
 * Shared by body and card, and also the source of the card's wajah point, so the face point
 * follows the head.
 */
const LETAK_KEPALA = di([-40, -232], -7, 1.12);
/**
 * The wrist as seen from the shoulder. It is both the last point of the drawn arm and the joint
 * given out for it.
 */
const PERGELANGAN: Titik = [-384, -270];
/** From the middle of the pressing palm's underside. */
const PERGELANGAN_TELAPAK: Titik = [116, -26];

/**
 * Places the raised hand on the card and serves as its lempar point as well.
 */
const TELAPAK_TERANGKAT: Titik = [-394, -122];

function rambut(): string {
  // Eleven curls on a circle of radius 160 round (0, 10), from -125 to 125 degrees in steps of 25.
  // The sixth, i = 5, stands at the top, at (0, -150).
  const ikal = (i: number) => dari({ y: 10, putar: -125 + 25 * i }, [0, -160]);
  // Even curls are larger than odd ones, which keeps the edge of the hair uneven. Joined with the
  // big circle into one shape, they share a single outline.
  const gumpal = ulang(11, (i) => bulat(...ikal(i), i % 2 ? 46 : 56));
  return padat(
    bulat(0, 0, 160) + gumpal,
    RAMBUT,
    gores(
      ulang(11, (i) => pilin(...ikal(i), 28, i < 5 ? 1 : -1)),
      RAMBUT[0],
      5,
    ),
    10,
  );
}

/**
 * Only the right ear is plotted; kepala passes it through setangkup for the pair. The ring comes
 * first, so the lobe covers its upper part.
 */
const telinga = () =>
  batang(bulat(156, 62, 20), BAHAN.emas, 9, 3.5) +
  padat('M120 -20Q160 -40 196 -62Q196 30 130 48Z', KULIT, gores('M174 -28Q164 10 142 18', KULIT[2], 6), 6);

/**
 * The ornaments sink towards the sides, with y at -92, -107, -112, -107 and -92, to follow the
 * curved band. The middle one is the largest, and the band is drawn over their feet.
 */
const mahkota = () =>
  ulang(5, (i) =>
    ukel({ x: 48 * (i - 2) - 8, y: -112 + 5 * (i - 2) ** 2, skala: i === 2 ? 3.8 : 2.7, cermin: i < 2 }),
  ) +
  padat('M-126 -98Q-8 -146 122 -98L126 -72Q-8 -116 -130 -72Z', BAHAN.emas, '', 5) +
  permata(-10, -112, 17, BAHAN.turun);

/**
 * Laughing lowers the chin from 128 to 150, and the mouth and the roots of the fangs move with it,
 * while the fang tips stay at 22. The teeth are 34, 36, 38, 36 and 34 high.
 */
function mulutBertaring(tertawa: boolean): string {
  const dagu = tertawa ? 150 : 128;
  const taring = padat(sulur([68, dagu - 26, 15], [84, 62, 13], [82, 22, 2]), BAHAN.gading, '', 5);
  const gigi = ulang(5, (i) => persegi(-60 + 24.5 * i, 44, 22, 38 - 2 * Math.abs(i - 2), 6));
  return mulut(`M-100 42Q0 72 100 42Q92 ${dagu} 0 ${dagu}T-100 42Z`, [0, dagu + 4, 46], gigi) + setangkup(taring);
}

/**
 * The flag changes only eyes and mouth, so both heads share one shape and origin and can be
 * swapped in place. Nose and crown come last, since they overlap the mouth and the hair.
 */
function kepala(tertawa: boolean): string {
  const gaya = { iris: BAHAN.turun, lirik: [-0.34, 0.14], besar: 0.54, putih: '#FFF8D0' } as const;
  const melotot =
    mata([-64, -28], [34, 35], { ...gaya, kelopak: [-1.1, -0.45] }) +
    mata([40, -28], [37, 36], { ...gaya, kelopak: [-0.45, -1.1] });
  const alis = sulur([-22, -44, 9], [-64, -68, 15], [-114, -74, 4]) + sulur([0, -44, 9], [44, -68, 16], [100, -78, 4]);
  const hidung = bulat(-16, 16, 30, 26) + bulat(-46, 26, 17) + bulat(16, 26, 18);
  return (
    rambut() +
    setangkup(telinga()) +
    padat(
      'M-124 -50C-124 -116 -60 -134 0 -134S124 -116 126 -50C160 40 140 168 -6 170C-146 168 -160 40 -124 -50Z',
      KULIT,
      gores('M96 4q24 14 22 44', KULIT[2], 5),
      14,
    ) +
    (tertawa ? mataTerpejam([-64, -24], 30) + mataTerpejam([40, -24], 32) : melotot) +
    hiasan(alis, RAMBUT) +
    taruh(mulutBertaring(tertawa), { x: -12, y: 6 }) +
    padat(
      hidung,
      KULIT,
      pulas(bulat(-40, 34, 8, 6) + bulat(8, 35, 9, 6), '#1C4A2C') + pulas(bulat(-26, 4, 10, 6), '#FFFFFF', 0.6),
      6,
    ) +
    mahkota()
  );
}

/** The black and white chequered cloth round his hips. */
function poleng(): string {
  // Eleven columns by four rows, counted in one index. Squares with an odd sum of column and row
  // stay empty and let the pale cloth show: i = 1 is skipped, while i = 12 is column 1, row 1 and
  // is painted at (-200, 310).
  const petak = ulang(44, (i) =>
    ((i % 11) + Math.floor(i / 11)) % 2 ? '' : persegi(-240 + 40 * (i % 11), 270 + 40 * Math.floor(i / 11), 40, 40),
  );
  return (
    padat('M-206 280Q-30 340 160 270L176 420H-210Z', BAHAN.gading, pulas(petak, BAHAN.besi[2])) +
    batang('M-204 284Q-30 344 160 274', BAHAN.turun, 34, 4.5) +
    permata(-90, 312, 24, BAHAN.ungu)
  );
}

/**
 * The cloth is laid over the lower torso, and the gold chain with its gem over the chest, so the
 * order of these pieces matters.
 */
function tubuh(): string {
  const dada =
    'M-170 -90C-70 -170 110 -170 180 -60C224 20 190 110 176 160Q190 230 156 300H-200C-290 230 -270 130 -206 80C-240 20 -226 -50 -170 -90Z';
  const otot =
    pulas(bulat(-120, 196, 124, 100), KULIT[0], 0.55) +
    gores(`M-206 80Q-130 112 -84 76Q-30 120 30 90${pilin(-120, 226, 13)}`, KULIT[2], 6);
  return (
    padat(dada, KULIT, otot, 22) +
    poleng() +
    batang('M-170 -56Q-110 70 10 -70', BAHAN.emas, 22, 4.5) +
    permata(-98, 12, 20, BAHAN.turun)
  );
}

/**
 * Place and angle come as one pair, spread into di. The band is centred on that point, so lebar
 * should exceed the limb's thickness there.
 */
const gelang = (letak: readonly [Titik, number], lebar: number) =>
  taruh(
    padat(persegi(-lebar / 2, -20, lebar, 40, 12), BAHAN.emas, '', 5) + permata(0, 0, 11, BAHAN.turun),
    di(...letak),
  );

/** The far arm, with its fist raised behind his head. */
const lenganJauh = () =>
  padat(sulur([90, -30, 62], [216, -40, 56], [256, -170, 42]), KULIT_JAUH, '', 12) +
  gelang([[254, -150], 8], 100) +
  taruh(tangan('kepal', KULIT_JAUH), di([260, -214], 6, 2.3));

/**
 * One cloud lies behind him and two in front, which hide the lower end of the body. The near arm
 * is missing here because it is a part of its own, joined at the shoulder.
 */
const badan = () =>
  mega(90, 380, 400, MENDUNG) +
  lenganJauh() +
  tubuh() +
  taruh(kepala(false), LETAK_KEPALA) +
  mega(110, 460, 380, MENDUNG) +
  mega(-130, 440, 400, MENDUNG);

/**
 * Three curls step down the outer side, turned 30, 60 and 90 degrees, and the plate drawn after
 * them covers their inner ends.
 */
const pelindungBahu = () =>
  ulang(3, (i) => ukel({ x: 16 + 22 * i, y: -40 + 24 * i, putar: 30 + 30 * i, skala: 3 })) +
  padat(
    'M-66 -34C-50 -72 40 -76 66 -20C86 24 60 80 16 86C-4 40 -30 0 -66 -34Z',
    BAHAN.emas,
    gores(pilin(24, 4, 34), BAHAN.emas[2], 5),
  ) +
  permata(22, 2, 14, BAHAN.turun);

/**
 * The arm tapers to 38 at the wrist, the same figure with which the hand begins in telapak; keep
 * them equal, or a step shows at the joint. The shoulder plate goes last and hides the arm's round
 * top.
 */
const lengan = () =>
  padat(
    sulur([0, 10, 66], [-120, 34, 66], [-250, -10, 52], [-330, -130, 54], [...PERGELANGAN, 38]),
    KULIT,
    gores('M-226 -50q-20 10 -26 34', KULIT[2], 6),
    14,
  ) +
  gelang([[-150, 26], -84], 132) +
  pelindungBahu();

/** The hand lies flat on the lid, its fingers curled over the far edge. */
function telapak(): string {
  // Each finger starts lower and reaches less far than the one before: the tips lie at x = -122,
  // -102, -82 and -62. The claw is drawn over the tip.
  const jari = (i: number) =>
    padat(
      sulur([-10, -62 + 9 * i, 22], [-76 + 8 * i, -62 + 13 * i, 21], [-122 + 20 * i, -20 + 13 * i, 17]),
      KULIT,
      '',
      6,
    ) + hiasan(sulur([-126 + 20 * i, -14 + 13 * i, 9], [-136 + 21 * i, 8 + 13 * i, 2]), BAHAN.gading);
  // Runs from the wrist to the knuckles. Below it is joined with the thumb into one shape, so no
  // outline parts the two, and it covers the roots of the fingers.
  const punggung = sulur([...PERGELANGAN_TELAPAK, 38], [60, -48, 46], [-6, -44, 44]);
  return (
    ulang(4, jari) +
    padat(
      punggung + sulur([64, -24, 26], [44, 8, 21], [14, 24, 16]),
      KULIT,
      gores('M-14 -68l40 2M-16 -46l40 -2', KULIT[2], 4),
      10,
    ) +
    gelang([[124, -12], -28], 100)
  );
}

/** On the card his hand is raised to press. */
const menerkam = () =>
  lenganJauh() +
  tubuh() +
  taruh(kepala(false), LETAK_KEPALA) +
  mega(130, 380, 360, MENDUNG) +
  mega(-170, 390, 380, MENDUNG) +
  padat(sulur([-180, -20, 62], [-300, 40, 56], [-372, -60, 44]), KULIT, '', 14) +
  gelang([[-366, -48], -26], 108) +
  taruh(tangan('buka', KULIT), { ...di(TELAPAK_TERANGKAT, -20, 2.6), cermin: true });

/**
 * Arm and hand meet where their pergelangan points coincide. With neither turned, the pressing
 * point then lies at (-384 - 116, -270 + 26), which is (-500, -244) from the shoulder. The icon's
 * box is the laughing head's box widened by 10 on each side.
 */
export const BUTO: Aksi = {
  bagian: [
    bagian('buto-badan', [-339, -462, 339, 561], badan, { bahu: ASAL }),
    bagian('kepala-tertawa', [-219, -204, 219, 180], () => kepala(true), { wajah: ASAL }),
    bagian('lengan', [-432, -318, 132, 111], lengan, { bahu: ASAL, pergelangan: PERGELANGAN }),
    bagian('telapak-tekan', [-147, -105, 183, 57], telapak, { tekan: ASAL, pergelangan: PERGELANGAN_TELAPAK }),
  ],
  ikon: ikon([-229, -214, 229, 190], () => kepala(false)),
  pahlawan: pahlawan([-534, -462, 339, 492], menerkam, { wajah: dari(LETAK_KEPALA, ASAL), lempar: TELAPAK_TERANGKAT }),
};
