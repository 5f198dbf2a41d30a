// Supporters, the podium's steps, signs and bursts: flat, in pixels round their pivot.

import type { Titik } from '../../../../../sv-game/runtime/kanvas/sprite/tipe';
import { bingkai, type Rancangan } from '../../../atlas/bingkai';
import type { Bingkai } from '../../../atlas/tipe';
import { buatAcak } from '../../../bentuk/benda';
import { gradasiBulat } from '../../../cat';
import { type Bahan, bulat, geser, gores, kilau, persegi, pulas, ulang } from '../../../kuas';
import { kutub, tabung } from '../../../kuas-padat';
import { taruh } from '../../../lapis';
import { BAHAN, GARIS, kuasUntuk } from '../gaya';
import { wajah } from '../kendaraan/suku';
import type { Kotak } from '../proyektor';
import { bintang, catur } from './corak';

/**
 * The brushes get this scale, and rata writes it into each frame as k, so the two have to stay the
 * same number.
 */
const K = 0.5556;
const { padat: isi, batang, keping: tempel } = kuasUntuk(K);
const BAJU = { maju: BAHAN.hijau, mundur: BAHAN.merah };
export type Tim = keyof typeof BAJU;

const rata = (kunci: string, kotak: Kotak, gambar: () => string, titik?: Rancangan['titik']) =>
  bingkai({ kunci, kotak, gambar, titik, ciri: { k: K } });

/**
 * Points are measured from the pivot between the feet, with y growing downwards. Only the trunk,
 * the head and the roots of the limbs follow turun; elbows, hands, knees and feet stay where they
 * are given, so a changed turun means adjusting them too.
 */
interface Pose {
  /** Elbow and hand, knee and foot; the left ones first. */
  lengan: readonly (readonly [Titik, Titik])[];
  tungkai: readonly (readonly [Titik, Titik])[];
  /** How far the body is below that of one who stands. */
  turun?: number;
}

const BERDIRI: Pose['tungkai'] = [
  [
    [-8, -15],
    [-10, -6],
  ],
  [
    [8, -15],
    [10, -6],
  ],
];

/**
 * The keys become part of the frames' names, and pendukung tests for "panji" to add the flag and
 * widen the box, so renaming a pose is more than a label.
 */
const POSE: Readonly<Record<string, Pose>> = {
  sorak: {
    lengan: [
      [
        [-27, -54],
        [-32, -72],
      ],
      [
        [27, -54],
        [32, -72],
      ],
    ],
    tungkai: BERDIRI,
  },
  lompat: {
    lengan: [
      [
        [-27, -58],
        [-33, -78],
      ],
      [
        [27, -58],
        [33, -78],
      ],
    ],
    tungkai: [
      [
        [-17, -23],
        [-20, -11],
      ],
      [
        [15, -17],
        [25, -17],
      ],
    ],
    turun: -3,
  },
  panji: {
    lengan: [
      [
        [-23, -37],
        [-15, -29],
      ],
      [
        [24, -39],
        [29, -48],
      ],
    ],
    tungkai: BERDIRI,
  },
  tepuk: {
    lengan: [
      [
        [-21, -34],
        [-5, -39],
      ],
      [
        [21, -34],
        [5, -41],
      ],
    ],
    tungkai: BERDIRI,
  },
  duduk: {
    lengan: [
      [
        [-21, -24],
        [-14, -14],
      ],
      [
        [27, -42],
        [31, -60],
      ],
    ],
    tungkai: [
      [
        [-15, -13],
        [-13, -5],
      ],
      [
        [15, -13],
        [17, -5],
      ],
    ],
    turun: 13,
  },
};

/** The head is large and clear of the hands, since the viewer's photo is laid over it. */
function pendukung(tim: Tim, nama: string, { lengan, tungkai, turun = 0 }: Pose): Bingkai {
  const baju = BAJU[tim];
  // The head's middle: -70 for one who stands, -73 in the jump and -57 when seated.
  const y = turun - 70;
  // Points up for maju and down for mundur. It is drawn where the shirt needs it; the flag shifts
  // the same arrow by 44, -53.
  const panah = gores(tim === 'maju' ? 'M-7 -30l7 -7l7 7' : 'M-7 -38l7 7l7 -7', '#FFFFFF', 4);
  const ikat = tempel('M-30 -8Q0 -24 30 -12L28 -21Q0 -33 -27 -18Z', baju[1]) + tempel('M-29 -13l-12 -8l2 16Z', baju[1]);
  const bendera =
    batang('M29 -26L33 -100', BAHAN.kayu, 3, 0.7) +
    isi('M33 -100Q46 -104 58 -94Q52 -86 58 -74Q44 -80 32 -72Z', baju, {
      bulat: 4,
      corak: geser(44, -53, panah),
    });
  // Painted from back to front: the flag, the legs, the trunk, the arms and then the head, so that
  // nothing covers the face. For mundur the head is mirrored, which also moves the headband's knot
  // to the other side.
  const gambar = () =>
    (nama === 'panji' ? bendera : '') +
    tungkai
      .map(
        ([lutut, telapak], i) =>
          isi(tabung([i ? 6 : -6, turun - 26, 6.5], [...lutut, 6], [...telapak, 4.5]), BAHAN.biru, { bulat: 3 }) +
          isi(bulat(telapak[0] + (i ? 2 : -2), telapak[1] + 1, 8, 4.6), BAHAN.putih, { bulat: 2 }),
      )
      .join('') +
    geser(
      0,
      turun,
      isi('M-13 -52H13Q18 -38 16 -24Q0 -19 -16 -24Q-18 -38 -13 -52Z', baju, {
        bulat: 5,
        corak: panah,
      }),
    ) +
    lengan
      .map(
        ([siku, tangan], i) =>
          isi(
            [tabung([i ? 13 : -13, turun - 45, 4.5], [...siku, 4], [...tangan, 3.6]), bulat(...tangan, 5.6)],
            BAHAN.kulit,
            { bulat: 3, garis: 0.8 },
          ) + isi(bulat(i ? 14 : -14, turun - 45, 6), baju, { bulat: 3, garis: 0.6 }),
      )
      .join('') +
    taruh(wajah({ topi: ikat }), { y, skala: 0.7, cermin: tim === 'mundur' });
  // The flag needs a box that reaches 106 up and 62 to the right. Other poses end 27 above the
  // head's middle, so at -97 when standing.
  const atas = nama === 'panji' ? -106 : y - 27;
  return rata(`${tim}-${nama}`, [-43, atas, nama === 'panji' ? 62 : 43, 4], gambar, {
    kepala: [0, y],
    kaki: [0, 0],
    mahkota: [0, y - 23],
  });
}

export const semuaPendukung = (tim: Tim) => Object.entries(POSE).map(([nama, pose]) => pendukung(tim, nama, pose));

const PERUNGGU: Bahan = ['#FFD2A6', '#DE8C4C', '#8E4A22'];

export const ANAK_PODIUM = (
  [
    [270, 344, BAHAN.emas],
    [256, 288, BAHAN.baja],
    [256, 257, PERUNGGU],
  ] as const
).map(([lebar, tinggi, logam], i) => {
  // Half the width and the top edge, each drawn 5 inside the frame. The first step, 270 by 344,
  // gets x 130 and y -339.
  const [x, y] = [lebar / 2 - 5, 5 - tinggi];
  const [yPanel, tinggiPanel] = [y + 84, 170];
  // Half a wreath of six leaves; s is 1 or -1 for its side.
  const daun = (s: number) =>
    ulang(6, (j) => {
      // Each leaf sits 21 degrees further round the circle than the last and is turned by the same
      // 21, so all keep one tilt to the wreath.
      const [dx, dy] = kutub(90 + s * (22 + j * 21), 72, [0, yPanel + 38]);
      return taruh(tempel('M-13 0Q0 -11 13 0Q0 11 -13 0Z', BAHAN.daun[j % 2]), {
        x: dx,
        y: dy,
        putar: s * (j * 21 + 44),
      });
    });
  // The medallion is painted after the leaves, and the red carpet after the tread it lies on. Only
  // the first step, with i = 0, gets stars: three of them, the middle one larger and 8 higher.
  const gambar = () =>
    isi(persegi(12 - x, y + 40, 2 * x - 24, tinggi - 60, 10), logam, {
      bulat: 18,
      corak: pulas(`M${-x} ${y + 190}L${x} ${y + 60}v44L${-x} ${y + 234}Z`, '#FFFFFF', 0.2),
    }) +
    daun(-1) +
    daun(1) +
    isi(bulat(0, yPanel + 38, 52), BAHAN.krem, { bulat: 7, corak: gores(bulat(0, yPanel + 38, 46), logam[1], 4) }) +
    isi(persegi(-x, -34, 2 * x, 30, 10), logam) +
    (i ? '' : ulang(3, (j) => geser((j - 1) * 56, -78 - (j % 2) * 8, bintang(j % 2 ? 27 : 19, '#FFFBEA')))) +
    isi(`M${22 - x} ${y}H${x - 22}L${x} ${y + 36}v24H${-x}v-24Z`, logam) +
    tempel(`M${22 - x} ${y}H${x - 22}L${x} ${y + 36}H${-x}Z`, logam[0]) +
    isi(`M-56 ${y}H56L68 ${y + 36}v20H-68v-20Z`, BAHAN.merah, { bulat: 4, garis: 0.6 }) +
    kilau(40 - x, y + 86, 15);
  // The frame's box holds left, top, right and bottom, whereas panel holds left, top, width and
  // height. atas lies 16 below the back edge, on the tread, which is 36 deep.
  return rata(String(i + 1), [-lebar / 2, -tinggi, lebar / 2, 0], gambar, {
    panel: [-70, yPanel, 140, tinggiPanel],
    atas: [0, y + 16],
  });
});

export const mahkota = () =>
  isi('M-42 28L-50 -18L-24 2L0 -30L24 2L50 -18L42 28Z', BAHAN.emas) +
  [
    [-49, -20],
    [0, -32],
    [49, -20],
  ]
    .map(([x, y]) => isi(bulat(x, y, 7), BAHAN.emas, { bulat: 3 }))
    .join('') +
  isi(persegi(-46, 22, 92, 16, 7), BAHAN.emas, { bulat: 4 }) +
  isi('M0 -6L10 7L0 19L-10 7Z', BAHAN.merah, { bulat: 3, garis: 0.6 }) +
  tempel(bulat(-27, 13, 4.5) + bulat(27, 13, 4.5), BAHAN.langit[1]);

/**
 * The yellow sector has a radius of 32 about the dial's middle at 0, 10, and the hand runs along
 * its lower edge. Every third tick starts at 24 instead of 28 and is therefore longer.
 */
const stopwatch = () =>
  batang('M0 -34V-48M28 -26l9 -10', BAHAN.baja, 9) +
  isi(persegi(-13, -57, 26, 12, 5), BAHAN.kuning, { bulat: 3 }) +
  isi(bulat(0, 10, 46), BAHAN.merah) +
  tempel(bulat(0, 10, 35), '#FFFBEA') +
  pulas('M0 10V-22A32 32 0 0 1 28 -6Z', BAHAN.kuning[1]) +
  gores(
    ulang(12, (i) => `M${kutub(i * 30, i % 3 ? 28 : 24, [0, 10]).join(' ')}L${kutub(i * 30, 31, [0, 10]).join(' ')}`),
    GARIS,
    2.6,
  ) +
  gores('M0 10L20 -2', BAHAN.merah[2], 5) +
  tempel(bulat(0, 10, 4), BAHAN.merah[1]);

/**
 * Drawn level and then turned by -12 as a whole, so the coordinates inside are those before the
 * turn.
 */
const toa = () =>
  taruh(
    isi(persegi(-32, 8, 16, 36, 6), BAHAN.besi, { bulat: 4 }) +
      isi('M-24 -14Q6 -16 26 -36V36Q6 16 -24 14Z', BAHAN.putih) +
      isi(persegi(-48, -17, 30, 34, 10), BAHAN.merah) +
      isi(bulat(27, 0, 13, 37), BAHAN.merah, { bulat: 4 }) +
      pulas(bulat(29, 0, 7, 28), '#5A0E1E') +
      batang('M48 -18l9 -7M50 0h11M48 18l9 7', BAHAN.kuning, 4, 0.7),
    { putar: -12, x: -4 },
  );

const benderaTarget = () =>
  batang('M-32 56V-52', BAHAN.baja, 6) +
  isi('M-29 -50Q-8 -60 10 -50T46 -48V4Q28 12 10 2T-29 2Z', BAHAN.putih, {
    bulat: 5,
    corak: taruh(catur(6, 6, 14), { x: 10, y: -24, putar: 3 }),
  }) +
  isi(bulat(-32, -55, 7), BAHAN.emas, { bulat: 3 });

export const TANDA = [
  rata('mahkota', [-60, -43, 60, 43], mahkota),
  rata('stopwatch', [-51, -61, 51, 61], stopwatch),
  rata('toa', [-62, -52, 62, 52], toa),
  rata('bendera-target', [-51, -66, 51, 66], benderaTarget),
];

export function ledakan(tim: Tim): Bingkai {
  // The random source is made anew inside the function, so each call draws the same burst; the
  // seed differs by team.
  const gambar = () => {
    const acak = buatAcak(tim === 'maju' ? 4 : 9);
    // A closed ring of teeth. Each rises from radius dalam to a tip halfway through its step and
    // returns to dalam, where the next begins. Even teeth reach 0.92 to 1 of luar and odd ones
    // 0.74 to 0.84: with 228 that is about 210 to 228 and 169 to 192. An even count keeps long and
    // short alternating where the ring closes.
    const gerigi = (jumlah: number, luar: number, dalam: number) =>
      `M${kutub(0, dalam).join(' ')}${ulang(jumlah, (i) => {
        const di = (t: number, jari: number) => kutub(((i + t) * 360) / jumlah, jari).join(' ');
        const ujung = luar * (i % 2 ? 0.74 + acak() * 0.1 : 0.92 + acak() * 0.08);
        return `Q${di(0.36, dalam * 1.08)} ${di(0.5, ujung)}Q${di(0.64, dalam * 1.08)} ${di(1, dalam)}`;
      })}Z`;
    // Kept in a constant because outline and fill both use it. A second call would draw other
    // random lengths, and the two would no longer match.
    const luar = gerigi(14, 228, 128);
    return (
      gores(luar, GARIS, 11) +
      pulas(luar, gradasiBulat(0.5, 0.5, 0.5, [BAJU[tim][0], 0.4], BAJU[tim][1])) +
      pulas(gerigi(12, 168, 88), gradasiBulat(0.5, 0.5, 0.5, ['#FFF3A0', 0.4], '#FFC52E')) +
      pulas(gerigi(10, 104, 52), '#FFFFFF') +
      ulang(7, (i) => {
        // Seven stars, 51.4 degrees apart, which is nearly 360 / 7.
        const [x, y] = kutub(i * 51.4 + 26, 202);
        return taruh(bintang(13 + (i % 3) * 3, '#FFE14A'), { x, y, putar: i * 20 });
      })
    );
  };
  // The longest teeth reach 228 and half the outline adds 5.5, so the burst stays within the box's
  // 237.
  return rata(`burst-${tim}`, [-248.5, -237, 248.5, 237], gambar, { tengah: [0, 0] });
}

/** The village cooperative's mark, 256 across: a roof over an ear of rice. */
export const lambangKoperasi = () =>
  pulas(bulat(0, 0, 126), '#D7262B') +
  pulas(bulat(0, 0, 106), '#FFFFFF') +
  gores('M-72 -18L0 -76L72 -18', '#D7262B', 22) +
  gores('M0 86V0', BAHAN.hijau[2], 9) +
  ulang(6, (i) =>
    taruh(pulas('M0 0Q8 -34 46 -34Q40 0 0 0Z', i > 3 ? BAHAN.hijau[1] : '#F2A71E'), {
      y: 18 + (i >> 1) * 29,
      cermin: i % 2 > 0,
    }),
  ) +
  pulas('M0 -44Q22 -16 0 6Q-22 -16 0 -44Z', '#F2A71E');
