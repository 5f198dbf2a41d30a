// The eight buyers: who they are and what they wear. Heads are in head units, the rest is measured from the hip.
import {
  BAHAN,
  type Bahan,
  batang,
  bulat,
  GARIS,
  gores,
  type Kuas,
  keping,
  kutub,
  padat,
  persegi,
  pulas,
  sapuan,
  ulang,
} from '../gaya';
import { type AlasKaki, cambang, type Dandanan, kumisTebal } from './orang';

/**
 * Clothes on the body are drawn with the fixed brushes of the figure scale, since gendongan and
 * hiasan take no argument. The head's outfit receives its brush, so it can be drawn at another
 * scale. All figures are turned to the right, which is why fronts of clothes lie right of x 0.
 */
export interface DesainPembeli {
  kulit: Bahan;
  baju: Bahan;
  /** The shirt's pattern, also on the sleeves. */
  corak?: string;
  /** Shares of the arm and of the leg that are clothed. */
  lengan: number;
  /**
   * The share is taken of the leg: 0.84 of a leg of 92 covers about 77.
   */
  celana: readonly [bahan: Bahan, panjang: number];
  alas: AlasKaki;
  /** Half the trunk's width, and how far the shirt hangs below the hip. */
  lebar: number;
  turun: number;
  /** Hip to sole. */
  tungkai: number;
  /** How far head and load reach to either side, where that is less than usual. */
  rentang?: number;
  /** Drawn behind the trunk, and on it. */
  gendongan?: () => string;
  hiasan?: () => string;
  dandan(kuas: Kuas): Dandanan;
}

/**
 * Three skins from fair to dark, each as light, middle and shade. The fourth set is for white
 * hair, beard and moustache.
 */
const LANGSAT: Bahan = ['#FFEBD0', '#F8CDA2', '#D99A6E'];
const SAWO: Bahan = ['#EDBB8A', '#D09562', '#A0623C'];
const MANIS: Bahan = ['#CF9A6E', '#AC7148', '#7C482E'];
const UBAN: Bahan = ['#FFFFFF', '#E6E2E6', '#A9A2B2'];

const tipis = { bulat: 4, garis: 0.7 };

/** A pattern in staggered rows over a trunk. */
const tabur = (jarak: number, motif: (x: number, y: number) => string) =>
  ulang(49, (i) => motif(((i % 7) - 3 + (Math.floor(i / 7) % 2) / 2) * jarak, (Math.floor(i / 7) - 4) * jarak));

/**
 * Five petals start at the top and stand 72 degrees apart. They reach 1.05 r, so a flower of
 * radius 10 is about 21 across.
 */
const bunga = (x: number, y: number, r: number, warna: string) =>
  pulas(
    ulang(5, (i) => bulat(...kutub(i * 72 - 90, r * 0.6, [x, y]), r * 0.45)),
    warna,
  ) + pulas(bulat(x, y, r * 0.3), BAHAN.kuning[1]);

/**
 * The far lens is narrower, 13 against 16, to suit the turned head. The bridge spans exactly the
 * gap from 15 to 20, and the arm runs back towards the ear.
 */
const kacamata = (warna: string) =>
  pulas(bulat(-1, -1, 16) + bulat(33, -1, 13, 15), '#FFFFFF', 0.18) +
  gores(`${bulat(-1, -1, 16)}${bulat(33, -1, 13, 15)}M15 -3h5M-17 -3L-34 0`, warna, 3.4);

const ANAK_SEKOLAH: DesainPembeli = {
  kulit: BAHAN.kulit,
  baju: BAHAN.putih,
  lengan: 0.22,
  celana: [BAHAN.merah, 0.34],
  alas: { jenis: 'sepatu', bahan: BAHAN.karet },
  lebar: 27,
  turun: 9,
  tungkai: 114,
  // The satchel reaches to x -45 while the trunk ends at -27, so 18 of it show behind the back.
  // Its pocket starts one unit outside the bag so that the colour runs up to the edge.
  gendongan: () =>
    padat(persegi(-45, -54, 30, 52, 11), BAHAN.biru, { corak: pulas('M-46 -26h22v16h-22Z', BAHAN.kuning[1]) }),
  // The tie hangs from x 12 to 20, where the middle of the chest appears on a turned trunk.
  hiasan: () => keping('M12 -48h8l5 26l-6 7l-7 -6Z', BAHAN.merah[1]),
  dandan: (kuas) => ({
    rambut:
      cambang(kuas) +
      kuas.padat('M-45 -22C-50 -54 -26 -66 0 -66S44 -56 43 -34Q0 -38 -45 -22Z', BAHAN.merah, {
        corak: pulas('M-6 -30Q-8 -56 4 -68Q40 -62 46 -30Z', '#FFFFFF') + pulas(bulat(18, -49, 7), BAHAN.kuning[1]),
      }) +
      kuas.padat('M-6 -32Q26 -44 48 -38Q54 -34 51 -29Q26 -35 -6 -32Z', BAHAN.merah, tipis),
  }),
};

/**
 * With a spacing of 17 the dots of tabur run from -51 to 51 across and from -68 to 34 down, and
 * every second row is shifted by 8.5. That has to cover the trunk, which is 33 to each side and
 * hangs to 26.
 */
const IBU_BERKERUDUNG: DesainPembeli = {
  kulit: LANGSAT,
  baju: BAHAN.ungu,
  corak: tabur(17, (x, y) => pulas(bulat(x, y, 2.6), '#FFFFFF', 0.7)),
  lengan: 0.68,
  celana: [BAHAN.nila, 0.84],
  alas: { jenis: 'sandal', bahan: BAHAN.jambon },
  lebar: 33,
  turun: 26,
  tungkai: 92,
  rentang: 58,
  // The front of the veil has no outline of its own. Only the edge round the face is stroked
  // afterwards, so the outer side melts into the piece of the same colour behind the head.
  dandan: (kuas) => ({
    belakang: kuas.padat(
      'M-52 -10C-54 -46 -28 -62 2 -62S54 -44 54 -8Q60 30 42 52Q34 72 14 80Q-22 72 -48 56Q-60 46 -50 30Z',
      BAHAN.jambon,
      {
        corak: kuas.rinci('M-36 48Q-10 66 16 64', 0.35),
      },
    ),
    rambut:
      kuas.padat(
        'M-45 -14C-46 -44 -22 -54 3 -54S48 -40 47 -14Q34 -36 12 -36Q-24 -32 -26 6Q-24 34 -4 48Q-44 42 -45 -14Z',
        BAHAN.jambon,
        { bulat: 4, garis: 0 },
      ) +
      gores('M46 -14Q34 -36 12 -36Q-24 -32 -26 6Q-24 34 -4 47', GARIS, 3.4) +
      sapuan([-42, -26], [-32, -44], [-12, -53], 5, '#FFFFFF', 0.7),
    depan: bunga(-30, 44, 10, '#FFFFFF'),
    tanpaTelinga: true,
    tebalAlis: 3.6,
  }),
};

const TUKANG_OJEK: DesainPembeli = {
  kulit: SAWO,
  baju: BAHAN.toska,
  lengan: 0.66,
  celana: [BAHAN.besi, 0.8],
  alas: { jenis: 'sepatu', bahan: BAHAN.kayu },
  lebar: 33,
  turun: 14,
  tungkai: 100,
  rentang: 58,
  hiasan: () => gores('M-29 -14Q0 -8 32 -14', BAHAN.kuning[1], 7) + gores('M16 -56Q24 -24 20 12', GARIS, 2.6),
  // The visor is drawn over the shell, and the small bolt over the visor's rear corner, where it
  // seems to turn. The strap goes in depan so that it crosses the cheek.
  dandan: (kuas) => ({
    rambut:
      kuas.padat(
        'M-52 22C-66 -36 -36 -68 2 -68S54 -50 50 -28Q10 -38 -16 -28Q-24 -10 -20 22Q-36 34 -52 22Z',
        BAHAN.kuning,
        {
          bulat: 10,
          corak: gores('M-56 -10Q-42 -52 6 -62', BAHAN.toska[1], 9),
        },
      ) +
      kuas.padat('M-24 -30Q-4 -66 44 -66Q60 -54 58 -38Q14 -42 -24 -30Z', ['#E4FAFF', '#8CCDE6', '#4C86B4'], tipis) +
      sapuan([6, -50], [22, -57], [42, -58], 5, '#FFFFFF') +
      keping(bulat(-28, -24, 6), BAHAN.besi[1]),
    depan: gores('M-24 26Q-16 46 4 49', BAHAN.karet[2], 5),
    tanpaTelinga: true,
  }),
};

/**
 * Each motif is a cross of four petals that reaches 8.5 from its centre, 17 across, so a spacing
 * of 19 keeps neighbours apart.
 */
const KAKEK_BERPECI: DesainPembeli = {
  kulit: SAWO,
  baju: BAHAN.kayu,
  corak: tabur(19, (x, y) =>
    pulas(
      bulat(x - 4.5, y, 4, 2.4) + bulat(x + 4.5, y, 4, 2.4) + bulat(x, y - 4.5, 2.4, 4) + bulat(x, y + 4.5, 2.4, 4),
      BAHAN.krem[1],
    ),
  ),
  lengan: 0.6,
  celana: [BAHAN.hijau, 0.66],
  alas: { jenis: 'sandal', bahan: BAHAN.kayu },
  lebar: 29,
  turun: 6,
  tungkai: 86,
  rentang: 52,
  // Not a load but a wrap round the hips. The trunk is drawn over it and hangs 6 below the hip,
  // which hides its upper edge at -6; from there it widens to about 35 and shows below the shirt.
  gendongan: () =>
    padat('M-28 -6H30L36 27Q0 33 -34 27Z', BAHAN.hijau, {
      bulat: 5,
      corak: gores('M-40 18h80M-20 0v34M0 0v34M20 0v34', BAHAN.krem[1], 3, 0.7),
    }),
  // The beard hangs behind the head from y 40, so the chin covers its root. The glasses are in
  // depan, in front of the face.
  dandan: (kuas) => ({
    belakang: kuas.padat('M0 40Q8 66 22 68Q34 58 34 36Z', UBAN, tipis),
    rambut:
      cambang(kuas, UBAN) +
      kuas.padat('M-45 -24L-42 -62Q-2 -74 38 -66L44 -34Q0 -38 -45 -24Z', BAHAN.karet, {
        corak: gores('M-46 -31Q0 -45 44 -41', BAHAN.emas[1], 2.4),
      }),
    kumis: kumisTebal(kuas, UBAN),
    depan: kacamata(BAHAN.emas[2]),
    warnaAlis: '#FFFFFF',
    tebalAlis: 7,
  }),
};

const GADIS_BERKUNCIR: DesainPembeli = {
  kulit: LANGSAT,
  baju: BAHAN.kuning,
  lengan: 0.14,
  celana: [BAHAN.biru, 0.2],
  alas: { jenis: 'sepatu', bahan: BAHAN.jambon },
  lebar: 25,
  turun: 6,
  tungkai: 80,
  // Bib and skirt are one shape, so the flower can lie over the waist without a seam. The bib sits
  // right of the middle, from 4 to 22.
  hiasan: () =>
    padat('M-22 -16H4V-38H22L25 -16L38 22Q0 32 -36 22Z', BAHAN.biru, { bulat: 6, garis: 0.8 }) +
    bunga(12, 4, 9, '#FFFFFF'),
  // The bunches are behind the head and the red ties in front, placed where each bunch leaves the
  // hair.
  dandan: (kuas) => ({
    belakang: kuas.padat(
      ['M-36 -44Q-62 -62 -68 -28Q-70 0 -58 14Q-56 -4 -44 -16Z', 'M30 -48Q56 -70 64 -38Q68 -16 58 -4Q54 -22 40 -26Z'],
      BAHAN.rambut,
    ),
    rambut:
      kuas.padat(
        'M-42 14C-58 -34 -30 -58 2 -58S52 -40 46 -14Q38 -22 34 -32Q24 -24 12 -26L8 -34Q-4 -22 -18 -22Q-22 -8 -24 4Z',
        BAHAN.rambut,
        { garis: 0.8 },
      ) +
      sapuan([-30, -38], [-12, -48], [12, -48], 5, '#A98C96') +
      keping(bulat(-40, -42, 8) + bulat(38, -48, 7), BAHAN.merah[1]),
    tebalAlis: 3.4,
  }),
};

/**
 * Nine stripes from x -40 to 40, 10 apart, go past the trunk's half width of 30 on both sides, so
 * no bare strip is left at the edges.
 */
const PETANI: DesainPembeli = {
  kulit: MANIS,
  baju: BAHAN.biru,
  corak: gores(
    ulang(9, (i) => `M${i * 10 - 40} -90V40`),
    BAHAN.nila[2],
    3,
    0.55,
  ),
  lengan: 0.42,
  celana: [BAHAN.karet, 0.52],
  alas: { jenis: 'sandal', bahan: BAHAN.hijau },
  lebar: 30,
  turun: 12,
  tungkai: 98,
  // The stalks are drawn before the basket. They start at -40, below its rim at -46, so their feet
  // are hidden and they seem to stand in it.
  gendongan: () =>
    batang('M-40 -40Q-44 -62 -54 -66M-34 -40Q-34 -62 -42 -72', BAHAN.kuning, 5, 0.7) +
    padat('M-56 -46H-20V2H-48Z', BAHAN.bambu, {
      bulat: 5,
      corak: gores('M-56 -34h40M-56 -22h40M-56 -10h40M-42 -46v50', BAHAN.bambu[2], 2.4),
    }),
  // The ribs all start at the hat's peak, (-4, -78). If the peak of the outline moves, the ribs
  // have to move with it.
  dandan: (kuas) => ({
    rambut:
      cambang(kuas) +
      kuas.padat('M-66 -18Q-30 -50 -4 -78Q30 -56 66 -34Q0 -38 -66 -18Z', BAHAN.bambu, {
        corak: gores(
          'M-4 -78L-40 -20M-4 -78L-12 -26M-4 -78L18 -30M-4 -78L44 -32M-40 -42Q0 -52 38 -50',
          BAHAN.bambu[2],
          1.8,
        ),
      }),
    depan: gores('M-26 14Q-20 42 2 48', BAHAN.merah[2], 2.6),
    tebalAlis: 6,
  }),
};

/**
 * The dress and the short clothed part of the leg share one material: 0.3 of 84 is about 25, just
 * within the hem at 27, so no trousers seem to show.
 */
const EMAK_BERDASTER: DesainPembeli = {
  kulit: BAHAN.kulit,
  baju: BAHAN.merah,
  corak: tabur(25, (x, y) => bunga(x, y, 8, '#FFF9EE')),
  lengan: 0.2,
  celana: [BAHAN.merah, 0.3],
  alas: { jenis: 'sandal', bahan: BAHAN.kuning },
  lebar: 42,
  turun: 27,
  tungkai: 84,
  dandan: (kuas) => ({
    belakang: kuas.padat(bulat(-46, -22, 19), BAHAN.rambut),
    rambut:
      kuas.padat(
        'M-42 12C-56 -34 -30 -56 2 -56S50 -40 45 -16Q30 -28 18 -38Q2 -24 -18 -22Q-22 -8 -24 4Z',
        BAHAN.rambut,
        { garis: 0.8 },
      ) +
      [BAHAN.toska, BAHAN.kuning, BAHAN.jambon]
        .map((bahan, i) => {
          // The curlers sit on a circle of 56 at -128, -93 and -58 degrees, roughly at (-34, -44),
          // (-3, -56) and (30, -48).
          const [x, y] = kutub(-128 + i * 35, 56);
          return kuas.padat(bulat(x, y, 12), bahan, tipis) + pulas(bulat(x, y, 5), GARIS);
        })
        .join(''),
    depan: gores(bulat(-36, 27, 6), BAHAN.emas[1], 3.4) + pulas(bulat(-6, 30, 2), GARIS),
    tebalAlis: 3.8,
  }),
};

const PEMUDA_KRIBO: DesainPembeli = {
  kulit: MANIS,
  baju: BAHAN.daun,
  corak: gores('M-50 -34h100M-50 -12h100', '#FFFFFF', 9),
  lengan: 0.22,
  celana: [BAHAN.putih, 0.36],
  alas: { jenis: 'sepatu', bahan: BAHAN.merah },
  lebar: 28,
  turun: 14,
  tungkai: 104,
  // Nine lumps ring the mass behind the head, from 140 to 356 degrees. Six more in the middle
  // tone, without outline, cover the skull's upper edge so that hair and head join. The
  // headphone's cup is in depan and covers both the lower end of the band and the place of the
  // ear, so no ear is drawn.
  dandan: (kuas) => ({
    belakang: kuas.padat(
      [bulat(-4, -24, 48), ...Array.from({ length: 9 }, (_, i) => bulat(...kutub(140 + i * 27, 42, [-4, -22]), 17))],
      BAHAN.rambut,
      { bulat: 9 },
    ),
    rambut:
      pulas(
        ulang(6, (i) => bulat(...kutub(180 + i * 27, 44, [2, 0]), 15)),
        BAHAN.rambut[1],
      ) +
      gores('M-34 -54q4 -8 12 -6M-4 -64q6 -6 12 -1M20 -54q7 -4 11 2M-50 -30q0 -8 8 -9', BAHAN.rambut[0], 3) +
      kuas.batang('M-36 0Q-36 -50 -12 -76', BAHAN.toska, 7, 0.7),
    depan: kuas.padat(bulat(-35, 8, 13, 17), BAHAN.toska, tipis) + keping(bulat(-37, 8, 5, 8), '#FFFFFF'),
    tanpaTelinga: true,
  }),
};

/**
 * The designs are private to the module, so a new buyer is reachable only once it is added here.
 */
export const DESAIN_PEMBELI: readonly DesainPembeli[] = [
  ANAK_SEKOLAH,
  IBU_BERKERUDUNG,
  TUKANG_OJEK,
  KAKEK_BERPECI,
  GADIS_BERKUNCIR,
  PETANI,
  EMAK_BERDASTER,
  PEMUDA_KRIBO,
];
