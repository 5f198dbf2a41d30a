// The flying pedicab and its driver. The origin is the floor of the cab, where the host rides.
import { taruh } from '../../../../lapis';
import { megamendung, rumbai, ukel } from '../../dunia/ragam';
import { BAHAN, type Bahan, batang, bulat, gores, kilau, persegi, pulas, ulang } from '../../gaya';
import { dari, di, sulur, type Titik } from '../../tokoh/bentuk';
import { hiasan, padat, type Sikap } from '../../tokoh/pahlawan/anggota';
import { type Aksi, ASAL, bagian, ikon, pahlawan } from '../baris';
import { KORAL, mega, roda, sayap, TOSKA } from '../unsur';
import { caping, kumis, orang } from './orang';

const BULU: Bahan = ['#FFFFFF', '#F4F6FF', '#B4BCE6'];
/**
 * Where the wing's hub sits on the body. The body part hands it out as the point sayap, and the
 * joined drawings use it too, so loose and fixed wings land on the same spot.
 */
const AKAR_SAYAP: Titik = [-64, 26];
/**
 * The propeller's axle, shared by the shaft, the blades and the body's point baling. The collar in
 * rangka has two further points written out as numbers, which must move along with it.
 */
const POROS_BALING: Titik = [-372, 20];
const LETAK_PENGAYUH = di([-250, 80], 0, 0.72);

// biome-ignore format: a line for the body, one for the arms, one for the legs
const MENGAYUH: Sikap = {
  kepala: [[34, -390], 4], badan: [[0, -256], 14], raut: 'seru',
  lengan: [[[-96, -300], [-128, -366], 'buka'], [[96, -250], [156, -244], 'kepal']],
  kaki: [[[66, -160], [52, -72], 0], [[92, -186], [108, -104], -10]],
};

function tudung(): string {
  const rusuk = gores('M-70 -40L-122 -170M-70 -40L-76 -226M-70 -40L-14 -246', KORAL[2], 5);
  const kain = 'M-96 -30C-150 -130 -124 -244 -10 -254Q40 -256 66 -232C0 -222 -56 -170 -54 -30Z';
  // These follow the front edge of the cloth: (28, -220) is that curve at a fifth of its way. If
  // the edge in kain changes, the points must change with it.
  const jumbai: Titik[] = [
    [58, -228],
    [28, -220],
    [0, -206],
    [-24, -182],
  ];
  // Lining first, then the tassels, then the cloth, which covers the tassels' upper ends.
  return (
    padat('M-70 -30C-90 -160 -50 -236 50 -232C10 -190 -6 -120 0 -30Z', [KORAL[2], '#A83430', '#7A2228']) +
    ulang(4, (i) => rumbai(di(jumbai[i], 0, 2.4), BAHAN.emas)) +
    padat(kain, KORAL, rusuk + gores('M66 -232C0 -222 -56 -170 -54 -30', BAHAN.emas[1], 18))
  );
}

/**
 * Back rest and seat are painted before the tub, whose front then hides their lower parts.
 */
function kabin(): string {
  const bak = 'M-98 -84Q-72 -98 -62 -70Q-56 0 0 2H84Q112 0 122 -40Q140 -48 144 -30Q140 44 84 48H-40Q-104 40 -98 -84Z';
  return (
    padat(persegi(-64, -130, 44, 110, 20), BAHAN.emas, gores('M-56 -96h28M-56 -66h28', BAHAN.emas[2], 3), 6) +
    padat(persegi(-60, -40, 120, 46, 18), BAHAN.emas, '', 6) +
    padat(bak, TOSKA, gores(bak, BAHAN.emas[1], 11) + megamendung({ x: 100, y: 22, skala: 1.8 }, KORAL)) +
    ukel({ x: 132, y: -38, skala: 2.2 }) +
    hiasan(bulat(146, -2, 15, 18), BAHAN.emas, pulas(bulat(150, -2, 8, 12), '#FFFFFF'))
  );
}

/**
 * The shaft goes under the rear wheel and the frame over it, so the wheel sits between the two.
 */
const rangka = () =>
  batang(`M-270 74L${POROS_BALING.join(' ')}M-250 -40L-340 20`, BAHAN.besi, 9, 4) +
  padat(
    sulur([...POROS_BALING, 15], [-336, 20, 22], [-312, 20, 14]),
    KORAL,
    gores('M-340 -4v48', BAHAN.emas[1], 8),
    5,
  ) +
  roda(-270, 74, 60, KORAL, 12) +
  batang('M-270 74L-250 -44L-196 50L-270 74M-244 -24H-100M-196 50L-80 30M-96 -30L-112 -100L-146 -96', TOSKA, 11, 4) +
  hiasan(bulat(-196, 50, 19), BAHAN.emas) +
  padat(sulur([-280, -54, 13], [-228, -50, 8]), BAHAN.kayu, '', 4);

/**
 * Painted from far to near: the far front wheel, the frame, the driver, hood and cab, then the
 * near wheel, larger and lower, with its mudguard.
 */
const badan = () =>
  roda(62, 66, 54, KORAL, 12) +
  rangka() +
  taruh(orang(MENGAYUH, { baju: BAHAN.turun, hiasanKepala: () => kumis() + caping() }), LETAK_PENGAYUH) +
  tudung() +
  kabin() +
  roda(10, 78, 60, KORAL, 12) +
  batang('M-58 66A70 70 0 0 1 78 66', BAHAN.emas, 13, 4);

/**
 * The hub lies on the origin, about which the wing turns, and hides its root at whatever angle.
 * The wing points left, so a positive turn raises it: 16 is the upper frame, -58 the lower.
 */
const kepak = (putar: number) =>
  taruh(sayap(BULU, BAHAN.naik, BULU), { putar, skala: 0.66 }) + hiasan(bulat(0, 0, 15), BAHAN.emas);

/** The blades at one moment of their turn, in the blur that they leave. */
function baling(panjang: number): string {
  // With arah -1 both coordinates change sign, so the second blade is the first after half a turn.
  // A smaller panjang shows the blades foreshortened, 34 against 68, while the blur keeps its
  // size.
  const bilah = (arah: number) => sulur([0, 0, 4], [3 * arah, arah * panjang * 0.65, 12], [0, arah * panjang, 7]);
  return (
    pulas(bulat(0, 0, 20, 76), '#FFFFFF', 0.4) +
    gores('M-14 -52Q-26 0 -14 52', '#FFFFFF', 4, 0.9) +
    padat(bilah(1) + bilah(-1), BAHAN.kayu, '', 4) +
    hiasan(bulat(-3, 0, 13, 11), BAHAN.emas)
  );
}

/**
 * The propeller's box reaches 27 left of its axle, which is why the box of this drawing starts at
 * -372 - 27 = -399.
 */
const utuh = () => badan() + taruh(kepak(-8), di(AKAR_SAYAP)) + taruh(baling(68), di(POROS_BALING));

/**
 * Tilts the hero with its nose up. The points for face and throw go through the same tilt: (-140,
 * -190) comes to about (-176, -157).
 */
const MENANJAK = { putar: -12 };
/**
 * The clouds stay outside the tilt and lie level behind the pedicab.
 */
const terbang = () =>
  mega(-190, 170, 380) + mega(50, 130, 260) + taruh(utuh() + kilau(170, -30, 26, BAHAN.emas[0]), MENANJAK);

/**
 * The loose wings and blades are for animating over becak-badan; becak-utuh-sayap-atas has them
 * painted in. The hero's box is 600 by 534, so its width sets the scale, 690 / 600 = 1.15, and its
 * height is 0.48 of the canvas.
 */
export const BECAK: Aksi = {
  bagian: [
    bagian('becak-badan', [-396, -312, 168, 147], badan, { kursi: ASAL, sayap: AKAR_SAYAP, baling: POROS_BALING }),
    bagian('becak-utuh-sayap-atas', [-399, -312, 168, 147], utuh, { kursi: ASAL }),
    bagian('sayap-atas', [-192, -159, 30, 75], () => kepak(16), { akar: ASAL }),
    bagian('sayap-bawah', [-204, -30, 63, 156], () => kepak(-58), { akar: ASAL }),
    bagian('baling-1', [-27, -84, 24, 84], () => baling(68), { poros: ASAL }),
    bagian('baling-2', [-27, -81, 24, 81], () => baling(34), { poros: ASAL }),
  ],
  ikon: ikon(
    [-268, -274, 178, 157],
    () => tudung() + kabin() + roda(10, 78, 60, KORAL) + taruh(kepak(14), di(AKAR_SAYAP)),
  ),
  pahlawan: pahlawan([-411, -261, 189, 273], terbang, {
    wajah: dari(MENANJAK, [-140, -190]),
    lempar: dari(MENANJAK, [146, -2]),
  }),
};
