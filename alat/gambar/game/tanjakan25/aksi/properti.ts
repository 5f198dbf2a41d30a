// Small things that fly about: likes, cans, the horn and its notes, the storm cloud.
import { type Bahan, bulat, gores, kilau, persegi, pulas, ulang } from '../../../kuas';
import { kutub, mulus, sapuan, tabung } from '../../../kuas-padat';
import { taruh } from '../../../lapis';
import { BAHAN, GARIS, kuasUntuk } from '../gaya';
import { LAMBANG_TETES } from '../kendaraan/suku';
import { datar, lembar } from '../lembar';
import { tandan } from './tandan';

const { padat, batang, keping } = kuasUntuk(0.6667);

/**
 * Shared by the fuel heart and the mud heart. Both add drips below it, so their boxes differ only
 * at the bottom, 42 against 38.
 */
const HATI = 'M0 24C-34 2 -30 -23 -13 -23Q-4 -23 0 -14Q4 -23 13 -23C30 -23 34 2 0 24Z';
const BENSIN: Bahan = ['#FFF0A0', '#FFA526', '#E2581A'];
const AWAN: Bahan = ['#9C9CE0', '#56549E', '#2A2660'];

/**
 * Tips and notches take turns round the circle. Notches lie at 0.58 of `jari`, while tips vary
 * between 0.76 and 1 of it, so the splash looks uneven but is the same each time. With 7 tips
 * there are 14 points, about 25.7 degrees apart.
 */
const percik = (jari: number, jumlah: number) =>
  mulus(
    Array.from({ length: jumlah * 2 }, (_, i) =>
      kutub((i * 180) / jumlah, jari * (i % 2 ? 0.58 : 0.88 + 0.12 * Math.sin(i * 2.3))),
    ),
  );

/** A can that stands on the origin, its spout to the left. */
export const jeriken = () =>
  batang('M-4 -44V-53H14V-44', BAHAN.merah, 4.5) +
  taruh(padat(persegi(-5, -10, 10, 13, 2), BAHAN.kuning, { bulat: 2 }), { x: -15, y: -43, putar: -35 }) +
  padat('M-10 -46H15Q21 -46 21 -40V-6Q21 0 15 0H-15Q-21 0 -21 -6V-35Z', BAHAN.merah, {
    bulat: 5,
    corak: gores('M-14 -35L14 -7M14 -37L-14 -7', BAHAN.merah[2], 3.5, 0.7),
  }) +
  taruh(LAMBANG_TETES, { y: -22, skala: 0.25 });

/** Its tip is the origin. */
export const nosel = () =>
  batang('M0 0Q-3 -12 -15 -15', BAHAN.baja, 4) +
  batang('M-22 -9Q-22 4 -36 2', BAHAN.besi, 2, 0.7) +
  padat(tabung([-16, -16, 6], [-29, -14, 7], [-39, 1, 4.5]), BAHAN.merah, { bulat: 3 });
/**
 * These repeat places in the drawing of `nosel`: its tip at the origin, and a spot just past the
 * end of the grip at [-39, 1]. Move them together with the drawing.
 */
export const TITIK_NOSEL = { ujung: [0, 0], pangkal: [-40, 3] } as const;
export const KOTAK_NOSEL = [-48, -27, 7, 10] as const;

/**
 * The cords come first, so the canopy covers their upper ends and the can their lower ones. The
 * can stays on the origin, as in its own frame, which is why both boxes end at 4.
 */
function parasut(): string {
  const kubah = 'M-56 -96C-54 -156 54 -156 56 -96Q42 -106 28 -94Q14 -106 0 -94Q-14 -106 -28 -94Q-42 -106 -56 -96Z';
  return (
    batang('M-54 -96L-6 -50M-27 -95L-2 -52M27 -95L8 -52M54 -96L12 -50', BAHAN.krem, 1.4, 0.4) +
    padat(kubah, BAHAN.merah, {
      bulat: 9,
      corak: pulas('M0 -144Q-28 -128 -28 -90H28Q28 -128 0 -144Z', '#FFF8EC') + gores('M0 -142V-94', BAHAN.krem[2], 1.4),
    }) +
    jeriken()
  );
}

/**
 * A horn that widens from 2.5 either side of `y` at x = -34 to 12 at x = `panjang`, where the dark
 * disc forms its mouth.
 */
const terompet = (y: number, panjang: number) =>
  padat(
    `M-34 ${y - 2.5}Q${panjang - 14} ${y - 2} ${panjang} ${y - 12}V${y + 12}Q${panjang - 14} ${y + 2} -34 ${y + 2.5}Z`,
    BAHAN.emas,
    { bulat: 3 },
  ) + keping(bulat(panjang, y, 4.5, 12), '#8A4A10');

export function awanBadai(): string {
  // Passed to the brush as one list, so that the six puffs are painted as a single cloud.
  const gumpal = [
    bulat(-70, 12, 36, 30),
    bulat(-36, -22, 42),
    bulat(20, -32, 46),
    bulat(68, 2, 40, 36),
    bulat(30, 22, 44, 30),
    bulat(-24, 24, 44, 28),
  ];
  // `s` mirrors the white and the brow, but the pupils shift right in both eyes, so they look the
  // same way. The inner brow ends, at x = 13 and x = 23, are the low ones, which makes the frown.
  const mata = (x: number, s: number) =>
    keping(`M${x - s * 13} -6L${x + s * 13} -18Q${x + s * 15} 6 ${x} 5Q${x - s * 11} 4 ${x - s * 13} -6Z`, '#fff') +
    pulas(bulat(x + 2, -3, 4.5), GARIS) +
    gores(`M${x - s * 15} -8L${x + s * 16} -23`, '#1C1840', 6);
  // Rain and lightning are painted before the cloud, which hides their upper ends. The wind is
  // painted last and starts beside the mouth at [30, 26], the same place as the frame's `mulut`
  // point.
  return (
    ulang(6, (i) => batang(`M${-70 + i * 27} ${62 + (i % 2) * 12}l-5 14`, BAHAN.langit, 4.5, 0.6)) +
    padat('M-22 36H10L-2 62H14L-26 104L-15 72H-32Z', BAHAN.kuning, { bulat: 4 }) +
    padat(gumpal, AWAN, { bulat: 14, corak: gores('M-62 -6Q-56 -18 -44 -20M-4 -56Q12 -68 32 -64', AWAN[0], 4) }) +
    mata(-2, -1) +
    mata(38, 1) +
    pulas(bulat(-8, 20, 13, 9), '#C06AC0', 0.5) +
    keping(bulat(30, 26, 8, 9), '#1C1840') +
    batang('M48 26Q84 26 108 38q14 8 4 15M46 34Q72 42 86 58q6 12 -6 12', BAHAN.putih, 3.4, 0.5)
  );
}

/** A quaver, and two joined ones. */
export const NOT = [
  () =>
    padat([bulat(-5, 13, 9, 7), persegi(0, -20, 4.4, 33, 2), 'M2 -20Q20 -14 15 2Q13 -8 2 -9Z'], BAHAN.jambon, {
      bulat: 3,
    }),
  () =>
    padat(
      [
        bulat(-13, 15, 8, 6.4),
        bulat(10, 11, 8, 6.4),
        persegi(-9.4, -15, 4.4, 30, 2),
        persegi(13.6, -19, 4.4, 30, 2),
        'M-9 -16L18 -21V-12L-9 -7Z',
      ],
      BAHAN.toska,
      { bulat: 3 },
    ),
];

/**
 * Boxes and points are set by hand and must follow the drawings. For the spilt can, the inner
 * shift of 26 puts its middle on the origin before it turns by -105 degrees; the spout's tip then
 * lands near [-19, 27], which is `mulut`. The horn's two points lie 2 beyond the mouths of the
 * first and third horns, 38 + 2 and 12 + 2. Fruit bunch 1 is drawn at scale 0.55 and bunch 2 at
 * 0.48, so both fit one box.
 */
export const LEMBAR_PROPERTI = lembar('properti', 'aksi', [
  datar(
    'tetes-hati',
    [-32, -28, 32, 42],
    () =>
      padat([HATI, 'M0 20Q12 36 0 37Q-12 36 0 20Z'], BENSIN, { bulat: 6 }) +
      sapuan([-21, -4], [-19, -14], [-10, -17], 5, '#fff', 0.9) +
      kilau(15, -11, 6),
    undefined,
    { kunci: 'like' },
  ),
  datar(
    'tetes',
    [-17, -24, 17, 21],
    () =>
      padat('M0 -19C5 -9 13 -3 13 5A13 12 0 0 1 -13 5C-13 -3 -5 -9 0 -19Z', BENSIN, { bulat: 4 }) +
      sapuan([-7, 8], [-7, 1], [-3, -5], 3.4, '#fff', 0.9),
  ),
  datar(
    'lumpur-hati',
    [-32, -28, 32, 38],
    () =>
      padat([HATI, tabung([-13, 8, 4], [-13, 23, 3.6]), tabung([11, 8, 4], [11, 29, 4])], BAHAN.tanah, {
        bulat: 6,
        corak: pulas(bulat(9, -8, 4, 3) + bulat(-4, 6, 3) + bulat(17, -1, 2), BAHAN.tanah[2], 0.7),
      }) + sapuan([-21, -4], [-19, -14], [-10, -17], 4, '#F4D2A4'),
    undefined,
    { kunci: 'like' },
  ),
  datar(
    'lumpur',
    [-48, -44, 48, 44],
    () =>
      padat([percik(38, 7), bulat(39, -22, 4.5), bulat(-38, 26, 5), bulat(-25, -35, 3.5)], BAHAN.tanah, {
        bulat: 6,
        corak: pulas(bulat(7, 6, 8, 5) + bulat(-10, 12, 3), BAHAN.tanah[2], 0.6),
      }) + sapuan([-15, -2], [-11, -11], [-2, -14], 4, '#F4D2A4'),
  ),
  datar('jeriken', [-29, -60, 26, 4], jeriken),
  datar('jeriken-parasut', [-61, -146, 61, 4], parasut),
  datar(
    'jeriken-tumpah',
    [-44, -34, 36, 40],
    () =>
      taruh(taruh(jeriken(), { y: 26 }), { putar: -105 }) +
      padat('M-21 24Q-14 35 -21 36Q-28 35 -21 24Z', BENSIN, { bulat: 2, garis: 0.6 }),
    { mulut: [-19, 27] },
  ),
  datar('nosel', KOTAK_NOSEL, nosel, TITIK_NOSEL),
  datar(
    'klakson-telolet',
    [-50, -30, 48, 32],
    () =>
      terompet(-13, 38) +
      terompet(1, 26) +
      terompet(15, 12) +
      padat(persegi(-45, -20, 17, 42, 7), BAHAN.merah, { bulat: 4 }),
    { corong: [40, -13], corong2: [14, 15] },
  ),
  ...NOT.map((not, i) => datar(`not-${i + 1}`, [-25, -25, 23, 26], not)),
  datar('awan-badai', [-111, -83, 124, 110], awanBadai, { mulut: [30, 26], angin: [112, 44], hujan: [0, 54] }),
  ...[1, 2].map((i) =>
    datar(`tbs-${i}`, [-28, -28, 28, 28], () => taruh(tandan(i), { skala: 0.62 - i * 0.07, putar: i * 20 })),
  ),
]);
