// The giants of the top tier, with what they throw about.

import { buatAcak } from '../../../../../sv-game/shared/acak';
import { bingkai } from '../../../atlas/bingkai';
import type { Lembar } from '../../../atlas/tipe';
import { taruh } from '../../../lapis';
import {
  BAHAN,
  type Bahan,
  bulat,
  GARIS,
  geser,
  gores,
  kuasPada,
  kutub,
  mulus,
  pulas,
  sapuan,
  tabung,
  ulang,
} from '../gaya';
import { mangkokBakso } from './bakso';
import { DUDUK_MAHKOTA, mahkota, RAJA_OYEN } from './desain-kucing';

import { diKepala, kucing, type PoseKucing } from './pose-kucing';
import { alis, type LetakMata, mata, mulut, pipi, RAUT } from './raut';

/**
 * This is the scale stated for the finished sheets. It is separate from the units below, in which
 * the outlines are reckoned.
 */
const PXM_RAKSASA = 450;
/** Giants are drawn in few units and enlarged; this many of them make a metre of their heavier outline. */
const SATUAN_SEMETER = 70;
/**
 * The pieces drawn here share this brush, as do the bowl and the crown. The king is given the bare
 * number instead, because his painter makes several brushes from it.
 */
const KUAS = kuasPada(SATUAN_SEMETER);
const DAGING: Bahan = ['#FBE0BC', '#D9A474', '#96583A'];

/** The pits and the sinews of a meatball's skin. */
function kulitBakso(): string {
  // The generator starts from a fixed 7, and each pit draws its angle, distance, radius and turn
  // in that order. One more draw in between would move all the pits after it.
  const acak = buatAcak(7);
  return ulang(46, () => {
    // For draws from 0 to 1 the pits lie 58 to 96 from the centre. That keeps them in the outer
    // ring and leaves the middle plain for the face.
    const [x, y] = kutub(acak() * 360, 58 + acak() * 38);
    const r = 1.2 + acak() * 3;
    // The pale oval is painted first and a little lower, so a lit rim shows under the dark pit.
    const lubang =
      pulas(bulat(0, r * 0.4, r * 1.4, r), DAGING[0], 0.8) + pulas(bulat(0, 0, r * 1.3, r * 0.8), DAGING[2], 0.6);
    return taruh(lubang, { x, y, putar: acak() * 60 - 30 });
  });
}

const seledri = (x: number, y: number, putar: number) =>
  taruh(
    KUAS.padat([bulat(-6, 0, 6, 4.5), bulat(6, 0, 6, 4.5), bulat(0, -6, 5, 6.5)], BAHAN.daun, {
      bulat: 2.5,
      garis: 0.7,
    }) + gores('M0 5V-7M0 2l-7 -3M0 2l7 -3', BAHAN.daun[2], 0.9),
    { x, y, putar },
  );

/** A meatball of radius 100, with chilli sauce for hair and a will of its own. */
export function baksoRaksasa(): string {
  // Eighteen points, 20 degrees apart, take the radii 99, 97.6 and 98.6 in turn, which makes the
  // ball slightly uneven. As 18 is a multiple of 3, the pattern closes without a seam.
  const bentuk = mulus(Array.from({ length: 18 }, (_, i) => kutub(i * 20, 98 + [1, -0.4, 0.6][i % 3])));
  const sambal =
    'M-74 -66Q-44 -102 2 -101Q50 -100 76 -64Q70 -54 60 -60Q54 -42 44 -50Q42 -66 26 -64Q10 -56 -2 -66Q-16 -70 -22 -56Q-30 -38 -38 -54Q-42 -64 -54 -58Q-68 -52 -74 -66Z';
  // The laugh is kept, but the brows now fall towards the nose by 14 degrees instead of rising by
  // 8, and the eyes look fully to the right.
  const raut = { ...RAUT.senang, kerut: 14, angkat: 1, lirik: 1 };
  // The nose lies between the eyes, hence the opposite signs of sisi. The right eye is a little
  // smaller, and the pair is centred at x = 6 rather than 0, so the face seems turned to the
  // right.
  const sepasang: LetakMata[] = [
    { x: -12, y: -4, rx: 11, ry: 13, sisi: 1 },
    { x: 24, y: -4, rx: 10, ry: 12.5, sisi: -1 },
  ];
  // The face is put together in the units of a common head and enlarged 1.45 times at the end,
  // outlines included. The cheeks go first so that the eyes lie over them.
  const wajah =
    pipi(-26, 15, 10) +
    pipi(37, 14, 8) +
    sepasang.map((letak) => mata(letak, raut, BAHAN.kayu, DAGING) + alis(letak, raut, GARIS, 5.5)).join('') +
    geser(7, 21, mulut(raut));
  // The order is the layering: skin, its gloss, sauce, the gloss on that, leaves, seeds and face.
  // The sauce would hide the leaves and seeds if it came after them.
  return (
    KUAS.padat(bentuk, DAGING, { bulat: 22, garis: 1.5, corak: kulitBakso() }) +
    sapuan([-86, -6], [-80, -32], [-68, -48], 8, '#FFFFFF', 0.6) +
    sapuan([76, 50], [52, 76], [18, 89], 5, BAHAN.kuah[0], 0.5) +
    KUAS.padat(sambal, BAHAN.merah, { bulat: 6, garis: 0.8 }) +
    sapuan([-56, -72], [-38, -86], [-14, -92], 5, '#FFFFFF', 0.75) +
    seledri(14, -82, 20) +
    seledri(42, -76, 70) +
    ulang(4, (i) =>
      KUAS.keping(bulat(-30 + i * 21, -76 - (i % 2) * 3 + (i === 3 ? -12 : 0), 4, 1.8), BAHAN.kuning[1]),
    ) +
    taruh(wajah, { x: 2, y: 4, skala: 1.45 })
  );
}

/** Broth that shoots up and to the right from the origin. */
function cipratan(semburan: readonly (readonly [sudut: number, panjang: number])[]): string {
  // Angles are in degrees, with 0 to the right and -90 straight up, so -104 leans slightly left.
  // Each tongue narrows from radius 13 to 5 and swells to 8 at its tip. Its middle lags 14 degrees
  // behind at 55% of the length, which bends it.
  const lidah = semburan.map(([sudut, panjang]) =>
    tabung(
      [-20, 14, 13],
      [...kutub(sudut - 14, panjang * 0.55, [-20, 14]), 5],
      [...kutub(sudut, panjang, [-20, 14]), 8],
    ),
  );
  // A drop flies 18 beyond each tip and 7 degrees further round. The radii run 3, 4, 5 and then 3
  // again.
  const tetes = semburan.map(([sudut, panjang], i) => bulat(...kutub(sudut + 7, panjang + 18, [-20, 14]), 3 + (i % 3)));
  const kilap = semburan.map(([sudut, panjang]) => bulat(...kutub(sudut - 2, panjang, [-20, 12]), 2.6, 1.8)).join('');
  return (
    KUAS.padat([bulat(-10, 20, 44, 10), ...lidah, ...tetes], BAHAN.kuah, { bulat: 5 }) +
    pulas(kilap, '#FFFFFF') +
    seledri(8, 16, 30)
  );
}

/**
 * The pale stroke goes under the dark fill, which covers its inner half. Of the 4 units about 2
 * remain as a rim round the crack.
 */
function retakJalan(): string {
  const celah =
    'M-112 -1L-84 -5L-70 -1L-52 -9L-30 -6L-14 -12L8 -8L30 -12L48 -5L70 -8L86 -2L112 -3L88 3L72 0L56 7L64 20L44 10L22 12L14 26L4 12L-20 13L-40 24L-36 10L-54 5L-72 6L-86 0Z';
  const bongkah = (x: number, y: number, putar: number) =>
    taruh(KUAS.padat('M-9 4L-6 -5L5 -7L10 3Z', BAHAN.batu, { bulat: 3 }), { x, y, putar });
  return (
    gores(celah, BAHAN.batu[0], 4) +
    pulas(celah, GARIS) +
    bongkah(-62, -10, -20) +
    bongkah(-84, -7, 10) +
    bongkah(58, -11, 24) +
    bongkah(82, -8, -8)
  );
}

function cakar(): string {
  // The four toes fan out evenly about -90, straight up. Fur and pads use the same centres, so
  // moving a toe here moves its pad too.
  const jemari = [-150, -110, -70, -30].map((sudut) => kutub(sudut, 30));
  return (
    KUAS.padat(
      [tabung([0, 70, 24], [0, 30, 25], [0, 0, 32]), ...jemari.map((titik) => bulat(...titik, 14))],
      BAHAN.oyen,
      {
        corak:
          pulas(bulat(0, -8, 48, 42), BAHAN.krem[1]) +
          ulang(2, (i) => sapuan([-30, 50 + i * 18], [-10, 54 + i * 18], [12, 50 + i * 18], 8, BAHAN.oyen[2])),
      },
    ) +
    KUAS.padat(
      ['M0 -10Q12 -10 18 6Q20 20 0 16Q-20 20 -18 6Q-12 -10 0 -10Z', ...jemari.map((titik) => bulat(...titik, 7, 8))],
      BAHAN.jambon,
      { bulat: 4, garis: 0.6 },
    )
  );
}

/** Uphill of a cart that is half his height, he leans down to it. */
// biome-ignore format: a limb reads best on one line
const POSE_RAKSASA: PoseKucing = {
  kotak: [-74, -127, 70, 6],
  kepala: [-16, -81, -9],
  raut: { ...RAUT.tekad, mulut: 'tawa', kelopak: 0.24 },
  badan: [[-6, -50, 19], [2, -37, 23], [8, -28, 20]],
  ekor: [[28, -26], [52, -44], [50, -70], [57, -92]],
  jauh: [[[-18, -58], [-42, -50], [-61, -50]], [[-6, -26], [-17, -16], [-23, -4]]],
  paha: [[14, -27], [25, -17], [41, -15]],
  dekat: [[[-6, -48], [-32, -33], [-58, -30]]],
  jubah: 'M0 -78C22 -80 38 -64 46 -44Q52 -30 60 -24Q46 -22 36 -30C24 -40 14 -54 -4 -58Z',
  jubahBelakang: 'M16 -50L60 -24Q54 -14 42 -16L16 -22Z',
};

export const LEMBAR_RAKSASA: Lembar[] = [
  {
    berkas: 'aksi/bakso-raksasa.webp',
    awalan: 'bakso-raksasa.',
    size: [2048, 1024],
    ciri: { grup: 'besar', pxm: PXM_RAKSASA },
    bingkai: [
      bingkai({
        kunci: 'bakso-raksasa',
        kotak: [-105, -105, 105, 105],
        skala: 3.6,
        titik: { jari: [100, 0], bawah: [0, 100] },
        gambar: baksoRaksasa,
      }),
      bingkai({
        kunci: 'cipratan-kuah-1',
        kotak: [-62, -76, 82, 34],
        skala: 3,
        // A longer splash must still fit the box. The last drop here lies 92 out at -7 degrees, so
        // its centre is near x = 71 and its edge near 74, within the 82 allowed.
        gambar: () =>
          cipratan([
            [-104, 46],
            [-72, 66],
            [-42, 76],
            [-14, 74],
          ]),
      }),
      bingkai({
        kunci: 'cipratan-kuah-2',
        kotak: [-74, -76, 70, 34],
        skala: 3,
        // These tongues lean further left, so the box is the first one's size, 144 by 110, moved
        // 12 units to the left.
        gambar: () =>
          cipratan([
            [-128, 44],
            [-88, 64],
            [-52, 58],
            [-20, 62],
          ]),
      }),
      bingkai({ kunci: 'retak-jalan', kotak: [-116, -24, 116, 30], skala: 3, gambar: retakJalan }),
      bingkai({
        kunci: 'mangkok-raksasa',
        kotak: [-54, -41, 54, 52],
        skala: 4.6,
        pivot: [0, 49],
        titik: { uap: [0, -36] },
        gambar: () => mangkokBakso(KUAS),
      }),
    ],
  },
  {
    berkas: 'aksi/raja-raksasa.webp',
    awalan: 'raja-raksasa.',
    size: [2048, 1024],
    ciri: { grup: 'besar', pxm: PXM_RAKSASA },
    bingkai: [
      bingkai({
        kunci: 'raja-raksasa-dorong',
        kotak: POSE_RAKSASA.kotak,
        skala: 7,
        pivot: [0, -1.5],
        titik: {
          tangan: [-52, -40],
          mahkota: diKepala(POSE_RAKSASA, DUDUK_MAHKOTA - 20),
        },
        // No face is passed, so the one in the pose is used.
        gambar: () => kucing(RAJA_OYEN, POSE_RAKSASA, SATUAN_SEMETER),
      }),
      bingkai({ kunci: 'cakar-raksasa', kotak: [-44, -46, 44, 98], skala: 4, gambar: cakar }),
      bingkai({ kunci: 'mahkota-besar', kotak: [-36, -40, 36, 6], skala: 6, gambar: () => mahkota(KUAS) }),
    ],
  },
];
