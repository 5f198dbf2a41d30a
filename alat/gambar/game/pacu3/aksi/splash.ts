// The four big splashes. Each fills its box, and runs out of it only at the sides where the page expects a cut.
import type { KindSplash } from '../../../../../sv-game/lomba/pacu3/seni/daftar';
import { POTONG_SPLASH_PACU3, SKALA_LEMBAR_PACU3 } from '../../../../../sv-game/lomba/pacu3/seni/tata';
import type { Titik } from '../../../../../sv-game/runtime/kanvas/sprite/tipe';
import { utuh } from '../../../atlas/bingkai';
import { type Bahan, diDalam, persegi, pulas } from '../../../kuas';
import { taruh } from '../../../lapis';
import { BAHAN, buatKuas, type Kuas, sapuan, tabung } from '../../lomba/gaya';
import { ikatBono, wajahBono } from './bono';
import { buaya } from './buaya';
import { AIR, gumpalan, tetes } from './dasar';
import { gajah } from './gajah';
import { harimau } from './harimau';
import { ikan } from './ikan';

/**
 * Composes four large scenes from animal figures, a wave, foam and drops, and wraps each as a
 * sheet entry of 720 by 720. The figures come from their own modules at a small scale and are
 * enlarged here, with a brush thinned by the same factor. `splash` then looks up the content box
 * of its kind, clips the picture to it and derives the anchor points from its edges. The scene
 * functions may therefore draw past the box, and they run only when the entry's `gambar` is
 * called.
 */
const GARIS = 6;
/**
 * For shapes drawn directly at sheet size. An enlarged figure gets a brush of its own: at 2.5
 * times it is 6 / 2.5 = 2.4, which grows back to 6. Using this one inside `diperbesar` would give
 * an outline of 15.
 */
const KUAS = buatKuas(GARIS);

/** A figure enlarged about the origin, with a brush that leaves its outline as wide as the others'. */
const diperbesar = (skala: number, [x, y]: Titik, gambar: (kuas: Kuas) => string) =>
  taruh(gambar(buatKuas(GARIS / skala)), { x, y, skala });

/**
 * Takes one tuple per drop: position, radius and turn in degrees. Positions are sheet coordinates,
 * so drops belong outside `diperbesar`, where they would be scaled and shifted.
 */
const percikan = (...butir: [x: number, y: number, r: number, putar: number][]) =>
  butir.map(([x, y, r, putar]) => tetes(KUAS, [x, y], r, putar)).join('');

// biome-ignore format: a pose and its spray
const gajahBersin = () => [
  diperbesar(2.5, [0, 0], (kuas) => gajah(kuas, { raut: 'bersin', mata: [128, 143], putar: -6, telinga: 24, kalung: true,
    belalai: [[161, 168, 21], [184, 192, 16], [204, 196, 14], [211, 174, 15]],
    badan: { kiri: 30, kanan: 178, punggung: 192, dasar: 350, condong: 0 } })),
  KUAS.padat([
    tabung([530, 414, 13], [546, 310, 28], [566, 236, 38]), tabung([536, 416, 11], [590, 350, 22], [640, 318, 30]),
  ], AIR, { bulat: 9, corak: sapuan([528, 400], [538, 330], [552, 270], 10, '#fff', 0.8) + sapuan([548, 388], [586, 348], [616, 330], 7, '#fff', 0.7) }),
  gumpalan(KUAS, [[530, 232, 26], [562, 214, 32], [600, 230, 28], [572, 250, 22]], 0.9),
  gumpalan(KUAS, [[628, 296, 22], [652, 314, 25], [644, 344, 20]], 0.9),
  taruh(ikan(buatKuas(2.6), BAHAN.emas, BAHAN.jingga), { x: 624, y: 440, putar: 200, skala: 2.1 }),
  percikan([490, 210, 10, 130], [654, 240, 11, -140], [590, 520, 10, -50]),
].join('');

/** `turun` makes its foot longer, for a wave that is to stand deep in the river. */
// biome-ignore format: outlines and balls of foam
export function ombakBono(kain: Bahan = BAHAN.jingga, turun = 0): string {
  // `turun` moves only the two bottom corners, so crest, curl and face stay where they are: 0 puts
  // the foot at y = 700, and 60 puts it at 760.
  const badan = `M44 ${700 + turun}C60 520 60 330 170 190C260 80 440 70 560 140C640 190 660 280 610 330C590 280 540 280 520 340C496 430 540 560 676 620V${700 + turun}Z`;
  // Shade and streaks have fixed coordinates and do not stretch with `turun`. The shade's outline
  // runs past the wave's edge on the right and relies on being passed as the body's pattern.
  const arus =
    pulas('M520 250C440 380 470 600 680 680V560L620 250Z', AIR[2], 0.45) +
    sapuan([92, 640], [108, 470], [150, 330], 16, '#fff', 0.55) + sapuan([150, 680], [152, 600], [168, 530], 10, '#fff', 0.4) +
    sapuan([470, 480], [510, 590], [600, 660], 12, '#fff', 0.45) + sapuan([400, 600], [430, 650], [480, 690], 9, '#fff', 0.35);
  // Foam goes over the body to hide its hard edge along the crest and at the foot. Face and
  // headband follow, so no foam ball covers them; they have separate scales and positions and must
  // be moved together.
  return [
    KUAS.padat(badan, AIR, { bulat: 34, corak: arus }),
    gumpalan(KUAS, [[196, 160, 28], [240, 124, 38], [304, 100, 44], [374, 96, 48], [448, 104, 48], [518, 128, 50], [580, 168, 48], [624, 224, 44], [636, 284, 36], [610, 326, 24], [570, 236, 30]], 1),
    gumpalan(KUAS, [[560, 610, 26], [602, 606, 34], [646, 630, 32], [590, 660, 40], [530, 664, 28], [646, 680, 32]], 0.9),
    diperbesar(1.85, [326, 386], (kuas) => wajahBono(kuas, true)),
    diperbesar(2.3, [178, 218], (kuas) => taruh(ikatBono(kuas, [0, 0], [[-52, -40], [-57, 12]], 150, kain), { putar: -5 })),
    percikan([650, 130, 13, -140], [640, 400, 13, -10], [596, 440, 10, 0], [648, 484, 9, 0]),
  ].join('');
}

// biome-ignore format: poses
const barisanBuaya = () => [
  diperbesar(3.6, [560, 170], (kuas) => buaya(kuas, { engsel: [0, 0], putar: 10, buka: 14, badan: [[4, 3, 16], [24, 26, 21], [30, 80, 24], [30, 150, 24]] })),
  diperbesar(5.2, [470, 420], (kuas) => buaya(kuas, { engsel: [0, 0], putar: 14, buka: 30, badan: [[4, 4, 16], [20, 24, 22], [24, 64, 26]],
    lengan: [[16, 34, 9], [-6, 45, 7], [-28, 42, 5.5]] })),
  percikan([150, 210, 12, 140], [210, 160, 9, 160], [130, 620, 12, 120]),
].join('');

// biome-ignore format: a pose and balls of foam
export const harimauMenerkam = (kain?: Bahan) => [
  diperbesar(1.72, [36, 172], (kuas) => harimau(kuas, { raut: 'aum', cakar: true, kain, kepala: { x: 114, y: 100, putar: -7, skala: 1.36 },
    badan: [[166, 172, 54], [226, 192, 50], [282, 214, 46]],
    lengan: [[[130, 186, 26], [84, 222, 22], [44, 224, 21]], [[196, 200, 32], [176, 248, 25], [122, 260, 23]]],
    kaki: [[[288, 218, 34], [326, 240, 24], [342, 262, 19]], [[280, 216, 41], [256, 244, 28], [268, 266, 20]]],
    ekor: [[306, 196, 12], [346, 168, 11], [352, 122, 11], [330, 84, 11], [346, 46, 11]] })),
  gumpalan(KUAS, [[392, 662, 14], [420, 644, 32], [462, 658, 20], [502, 660, 18], [548, 648, 29], [588, 660, 18], [626, 660, 18], [656, 648, 21]], 0.9),
  percikan([340, 644, 10, 120]),
].join('');

/**
 * `wajah` is required by the type, while other points are optional extras. `gambar` takes no
 * arguments, which is why scenes whose parameters are all optional can be passed directly and then
 * use their defaults.
 */
function splash(kind: KindSplash, titik: Record<string, Titik> & { wajah: Titik }, gambar: () => string) {
  // The box holds four edges, not a position and a size.
  const {
    kotakIsi: [kiri, atas, kanan, bawah],
    sudut,
  } = POTONG_SPLASH_PACU3[kind];
  // The pivot is a bottom corner of the content box, not of the sheet: the left one for
  // 'kiri-bawah', the right one for any other value. A box of [10, 20, 700, 690] would give [10,
  // 690] or [700, 690], and `dasarTengah` at [355, 690]. Points from the caller are spread last,
  // so one with that name would replace the computed one.
  return utuh(`splash/${kind}.webp`, {
    kunci: `splash.${kind}`,
    size: [720, 720],
    pivot: [sudut === 'kiri-bawah' ? kiri : kanan, bawah],
    titik: { dasarTengah: [(kiri + kanan) / 2, bawah], ...titik },
    // Edges become width and height here: the same box would clip to a rectangle at (10, 20) of
    // 690 by 670. Whatever a scene draws beyond it is cut off.
    gambar: () => diDalam(persegi(kiri, atas, kanan - kiri, bawah - atas), gambar()),
    ciri: { k: SKALA_LEMBAR_PACU3.splash, grup: 'splash' },
  });
}

// The page sets `wajah` just above the caption, so in the pictures that it can move, that point is the mouth.
export const LEMBAR_SPLASH = [
  splash('maju4', { wajah: [330, 490], semburan: [530, 420] }, gajahBersin),
  splash('maju5', { wajah: [326, 490] }, ombakBono),
  splash('mundur4', { wajah: [400, 400], wajah2: [510, 130] }, barisanBuaya),
  splash('mundur5', { wajah: [222, 360] }, harimauMenerkam),
];
