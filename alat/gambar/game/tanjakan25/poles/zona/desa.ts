// The village and the rice fields.

import { jalurBintang } from '../../../../bentuk/benda';
import { type Bahan, bulat, geser, gores, persegi, pulas, ulang } from '../../../../kuas';
import { BAMBU } from '../../../../kuas-padat';
import { taruh } from '../../../../lapis';
import { bayangTanah } from '../../dunia/sawit';
import { bunga } from '../../dunia/ubin';
import { BAHAN, GARIS } from '../../gaya';
import { karung } from '../../kendaraan/suku';
import {
  balok,
  bola,
  bundar,
  cap,
  deret,
  kapsul,
  padat,
  petak,
  pindah,
  sabuk,
  sepasang,
  silinder,
  tambal,
} from '../../proyektor';
import {
  type Benda,
  bangun,
  empatTiang,
  GENTENG,
  JERAMI,
  jendelaRumah,
  limas,
  papanKayu,
  pelana,
  pintu,
  tanam,
  tenda,
} from '../bangunan';
import { cerah, kuasCm, palang, sisik, tiang } from '../corak';
import { alang, DAUN, kelapa, kuasBenda, pisang, pohonRindang, taburBuah, tajuk } from '../tumbuhan';

/**
 * Joins a leafy crown with four half-size flowers and hands the markup to `tanam` with its spot on
 * the ground. The leaves come first in the string because later markup paints over earlier, so
 * swapping the two would bury the flowers. `rumah-genteng` plants it at v 1.9, while the base slab
 * ends at v 1.7, so the clump stands 0.2 clear in front of the slab.
 */
const rumpunBunga = (u: number, v: number) =>
  tanam(
    [u, v],
    26,
    tajuk([[0, -11, 12]], DAUN.muda) + taburBuah(4, [0, -12], 8, 6, (i) => taruh(bunga(i), { skala: 0.5 })),
  );

/**
 * The outline is centred on the origin, from -34 to 34 across and from -30 to 30 down, so whoever
 * places it positions the middle of the cloth and not the shoulders. At the scale of 0.38 used on
 * the line it comes to about 26 by 23, and its collar sits roughly 11 above the point given. A new
 * scale therefore needs a new y as well, or the shirt leaves the rope.
 */
const kaus = (bahan: Bahan) =>
  kuasCm.padat('M-16 -30Q0 -22 16 -30L34 -16L25 -4L18 -9V30H-18V-9L-25 -4L-34 -16Z', bahan, { bulat: 6, garis: 0.8 });

/**
 * Entries come in two kinds: functions that return flat markup, where y is negative upwards from
 * the ground near 0, and results of `bangun`, a footprint followed by solids measured in u, v and
 * z. Solids are stacked by hand: in `rumah-panggung` the posts end at 0.9, the floor at 1.05 and
 * the walls at 2.9, and the roof starts at 2.94, so a change in one height must be carried to all
 * parts above it. Its steps run outwards and down, with tops at 0.8, 0.53 and 0.26.
 */
export const KAMPUNG: Readonly<Record<string, Benda>> = {
  // The rope is tied 3 below the top of each pole, from -39 on the left to -44 on the right, and
  // sags between them. The clothes follow that curve by hand: at x -25 the rope hangs near -37.6,
  // and the shirt placed at y -27 has its collar at about -38.4. Moving a pole or the rope means
  // moving the clothes too. They are painted after the rope so that they hang in front of it.
  jemuran: () =>
    bayangTanah(40, 5) +
    kuasBenda.bambu([-41, 2], [-41, -42], 3.4) +
    kuasBenda.bambu([41, -4], [41, -47], 3.4) +
    gores('M-41 -39Q0 -34 41 -44', GARIS, 1.2) +
    taruh(kaus(BAHAN.merah), { x: -25, y: -27, skala: 0.38 }) +
    kuasBenda.padat('M-9 -38H10L12 -10Q2 -7 -8 -10Z', BAHAN.biru, {
      bulat: 3,
      corak: gores('M-10 -30h24M-10 -18h24M-3 -40v34M5 -40v34', BAHAN.kuning[0], 1.4),
    }) +
    taruh(kaus(BAHAN.kuning), { x: 26, y: -30, skala: 0.38, putar: -7 }),
  'pagar-bambu': bangun(
    [1, 0.14],
    deret(7, (i) => tiang(i * 0.3 - 0.9, 0, [0, 0.75 + (i % 2) * 0.12], 0.085, BAMBU)),
    [0.25, 0.58].map((z) => palang([-1, 0.12, z], [1, 0.12, z], 0.045, BAHAN.kayu)),
  ),
  'pohon-kelapa': (w, h) => kelapa(w, h, 14),
  'pohon-mangga': (w, h) =>
    pohonRindang(w, h, h * 0.72) +
    taburBuah(9, [0, -h * 0.58], 48, 38, (i) =>
      kuasBenda.padat('M0 -5C7 -4 5 7 -2 7C-5 4 -6 -4 0 -5Z', i % 3 ? BAHAN.kuning : BAHAN.jingga, {
        bulat: 2,
        garis: 0.7,
      }),
    ),
  'pohon-pisang': () => taruh(pisang(), { skala: 0.94 }),
  'rumah-genteng': bangun(
    [2.3, 1.8],
    padat(balok(2.1, [-1.4, 1.7], [0, 0.2]), BAHAN.beton),
    padat(
      balok(1.95, 1.3, [0.2, 2.2]),
      BAHAN.krem,
      sabuk(1.95, 1.3, [0.2, 0.6], BAHAN.toska[1]),
      pintu([-0.38, 0.38], [0.2, 1.6], BAHAN.kayu[1]),
      sepasang((s) => cap('sisi', [s * 1.15, 1.15], jendelaRumah(72, 66, '#62C8FA'))),
      cap('belakang', [0, 1.2], jendelaRumah(110, 66, '#62C8FA')),
    ),
    pelana(2.2, 1.55, [2.24, 3.6], GENTENG, BAHAN.krem[1]),
    rumpunBunga(1.5, 1.9),
  ),
  'rumah-panggung': bangun(
    [2.1, 1.7],
    empatTiang(1.6, 1.1, [0, 0.9], 0.13, BAHAN.kayu),
    padat(balok(1.9, [-1.3, 1.6], [0.9, 1.05]), BAHAN.kayu),
    padat(
      balok(1.7, 1.15, [1.05, 2.9]),
      BAHAN.kayu,
      cap('sisi', [0, 2], papanKayu(340, 6, BAHAN.kayu[2])),
      cap('belakang', [0, 2], papanKayu(230, 6, BAHAN.kayu[2])),
      pintu([0.3, 1], [1.05, 2.4], BAHAN.hijau[2]),
      cap('sisi', [-0.8, 1.9], jendelaRumah(80, 64, '#4A2A1E', BAHAN.kuning[1])),
      cap('belakang', [0, 1.95], jendelaRumah(80, 64, '#4A2A1E', BAHAN.kuning[1])),
    ),
    pelana(2, 1.45, [2.94, 4.4], ['#8A86A0', '#544E68', '#2B2638'], BAHAN.kuning[1]),
    sepasang((s) => padat(kapsul([s * 2.05, 0, 4.55], [s * 2.35, 0, 5], 0.11, 0.03), BAHAN.emas)),
    deret(3, (i) => padat(balok([0.25, 1.05], [1.6 + i * 0.24, 1.84 + i * 0.24], [0, 0.8 - i * 0.27]), BAHAN.karung)),
  ),
  'semak-bunga': () =>
    bayangTanah(26, 6) +
    tajuk(
      [
        [-12, -10, 14],
        [12, -10, 14],
        [0, -21, 17],
      ],
      DAUN.tengah,
    ) +
    taburBuah(9, [0, -16], 20, 13, (i) => taruh(bunga(i % 2 ? 2 : i), { skala: 0.7 })),
  sumur: bangun(
    [0.75, 0.75],
    padat(
      silinder([0, 0, 0], [0, 0, 0.7], 0.68),
      GENTENG,
      tambal('atas', bundar(0, 0, 0.66), BAHAN.beton[0]),
      tambal('atas', bundar(0, 0, 0.46), BAHAN.langit[2]),
    ),
    sepasang((s) => tiang(s * 0.6, 0, [0.7, 2.1], 0.06, BAHAN.kayu)),
    tiang(0, 0, [1.3, 2.1], 0.015, BAHAN.karung),
    padat(silinder([0, 0, 1], [0, 0, 1.3], 0.13, 0.18), BAHAN.langit),
    pelana(0.78, 0.5, [2.14, 2.6], GENTENG, BAHAN.kayu[1]),
  ),
  warung: bangun(
    [1.7, 1.5],
    padat(
      balok(1.45, [-1.1, 0.8], [0, 2.4]),
      BAHAN.toska,
      tambal('sisi', petak(1.2, [0.8, 2.1], 0.05), '#4A2A1E'),
      cap(
        'sisi',
        [0, 1.4],
        ulang(24, (i) => pulas(persegi((i % 8) * 28 - 108, (i >> 3) * 24 - 40, 20, 20, 3), cerah(i % 8)[1])),
      ),
      cap('belakang', [-0.15, 1.4], jendelaRumah(80, 70, '#62C8FA')),
    ),
    padat(balok(1.3, [0.8, 1.25], [0, 0.75]), BAHAN.kayu, cap('sisi', [0, 0.38], papanKayu(260, 2, BAHAN.kayu[2]))),
    deret(4, (i) => tiang(i * 0.6 - 0.9, 1.03, [0.75, 1.05], 0.15, cerah(i))),
    tenda([-1.5, 1.5], [0.85, 1.3], 2.38, BAHAN.merah),
    pindah(pelana(1.6, 1.1, [2.45, 3.3], BAHAN.baja, BAHAN.toska[0]), { di: [0, -0.2, 0] }),
  ),
};

/**
 * The middle of the brim lies on the origin, with the tip at -13, so x and y in `taruh` say where
 * the brim goes and `putar` tilts the hat about that point. On `orang-sawah` the brim is set at
 * -64, 3 below the top of a head that reaches -67, which makes the hat sit on the head and not
 * float over it. `keranjang-teh` reuses the same string, tilted 38 degrees at the basket's foot.
 */
const caping = kuasBenda.padat('M-17 0L0 -13L17 0Q0 6 -17 0Z', JERAMI, { bulat: 3 });

/**
 * `pohon-kelapa` is also a key of `KAMPUNG`, there with 14 as the last argument and here with -10,
 * so spreading both records into one object would lose one of the two trees. In `gubuk-sawah` the
 * floor ends at 0.72, and the jar, a ball of radius 0.2 centred at 0.92, just touches it.
 * `tali-pengusir` takes its heights from a table of five that follows the sagging rope, so the
 * count given to `ulang` and the table must change together.
 */
export const SAWAH: Readonly<Record<string, Benda>> = {
  'gubuk-sawah': bangun(
    [1.4, 1.2],
    empatTiang(1.05, 0.85, [0, 0.6], 0.08, BAMBU),
    padat(balok(1.25, 1.05, [0.6, 0.72]), BAMBU, cap('atas', [0, 0], papanKayu(250, 7, BAMBU[2]))),
    empatTiang(1.05, 0.85, [0.72, 2.4], 0.07, BAMBU),
    padat(bola([-0.4, 0.5, 0.92], 0.2), GENTENG),
    karung([0.5, 0.3, 0.72], 0.27),
    limas(1.5, 1.25, [2.44, 3.6], JERAMI),
  ),
  // Paints the pole first and the two straw layers after it, lower before upper, so the upper
  // fringe hangs over the lower mound and just the pole's last 7 units show, from -51 to -58. Both
  // layers get the same 14 strokes. Their x and slant both grow with the distance from 6.5, which
  // fans them out from the middle: stroke 0 starts at x -16.9 and leans 7.15 to the left, and
  // stroke 13 mirrors it on the right.
  jerami: () =>
    bayangTanah(31, 7) +
    kuasBenda.batang('M0 -44V-58', BAHAN.kayu, 3) +
    [
      'M-30 1Q-30 -30 0 -34Q30 -30 30 1Q0 10 -30 1Z',
      'M-25 -18Q-20 -46 0 -51Q20 -46 25 -18l-7 -2l-5 6l-7 -4l-6 5l-6 -5l-7 4l-5 -6Z',
    ]
      .map((d) =>
        kuasBenda.padat(d, JERAMI, {
          corak: gores(
            ulang(14, (i) => `M${(i - 6.5) * 2.6} ${-42 + (i % 3) * 13}l${(i - 6.5) * 1.1} 14`),
            JERAMI[2],
            1,
            0.7,
          ),
        }),
      )
      .join(''),
  'keranjang-teh': () =>
    bayangTanah(26, 6) +
    kuasBenda.padat('M-21 -30H21L15 2Q0 7 -15 2Z', BAMBU, {
      corak: geser(0, -14, gores(sisik(7, 6, 7, 6), BAMBU[2], 1.2)),
    }) +
    tajuk(
      [
        [-9, -36, 12],
        [9, -36, 12],
        [0, -43, 12],
      ],
      DAUN.muda,
    ) +
    kuasBenda.batang('M-22 -30Q0 -23 22 -30', BAHAN.kayu, 4) +
    taruh(caping, { x: 13, y: -5, putar: 38, skala: 0.85 }),
  'orang-sawah': () =>
    bayangTanah(16, 5) +
    kuasBenda.bambu([0, 2], [0, -52], 3.6) +
    gores(
      ulang(10, (i) => `M${i % 2 ? 22 : -22} -44l${i % 2 ? 9 : -9} ${(i >> 1) * 3 - 5}`) +
        ulang(7, (i) => `M${i * 3 - 9} -22l${i - 3} 9`),
      JERAMI[1],
      1.8,
    ) +
    kuasBenda.padat('M-24 -49H24V-38H11L13 -19L6 -22L0 -18L-6 -22L-13 -19L-11 -38H-24Z', BAHAN.merah, {
      bulat: 4,
      corak: pulas(persegi(1, -34, 8, 8), BAHAN.langit[1]) + gores('M-24 -44h48M-6 -50v32', BAHAN.merah[2], 1.2),
    }) +
    kuasBenda.padat(bulat(0, -57, 10), BAHAN.karung, { bulat: 3 }) +
    gores('M-4 -58v1M4 -58v1M-4 -53q4 3 8 0', GARIS, 1.8) +
    taruh(caping, { y: -64, putar: -6 }),
  // A patch of water takes the place of the ground shadow used by the neighbouring drawings. The
  // clumps are listed from back to front: the one at y 3 is nearest and must come last to overlap
  // the other two. The size passed to `alang` falls as y grows, 48 for the two at -3 and 36 for
  // the one at 3, so the front clump doesn't hide those behind it.
  padi: () =>
    pulas(bulat(0, 0, 34, 7), '#8FD0D8', 0.8) +
    [
      [-9, -3],
      [9, -3],
      [0, 3],
    ]
      .map(([x, y]) => geser(x, y, alang(42 - y * 2, ['#D6DC62', '#8CC046', '#4E8A34'], true)))
      .join(''),
  'perdu-teh': () =>
    bayangTanah(24, 6) +
    kuasBenda.batang('M0 2V-12M0 -3l-9 -10M0 -3l9 -10', BAHAN.kayu, 3) +
    tajuk([[0, -22, 24]], DAUN.tua, 0.62) +
    tajuk([[0, -33, 22]], DAUN.muda, 0.55),
  'pintu-air': bangun(
    [1, 0.9],
    padat(
      balok(1, 0.5, [0, 0.1]),
      BAHAN.langit,
      cap('atas', [-0.5, 0], gores('M-30 -20h40M-40 5h50M-20 28h36', '#FFFFFF', 6)),
    ),
    sepasang((s) => [
      padat(balok(1, [s * 0.66 - 0.16, s * 0.66 + 0.16], [0, 0.4]), BAHAN.beton),
      tiang(0, s * 0.66, [0.4, 1.6], 0.1, BAHAN.biru),
    ]),
    padat(balok(0.06, 0.5, [0.3, 1.05]), BAHAN.biru),
    padat(balok(0.14, 0.8, [1.6, 1.76]), BAHAN.biru),
    tiang(0, 0, [1.05, 1.6], 0.04, BAHAN.baja),
    padat(
      silinder([0, 0, 1.85], [0, 0, 1.95], 0.4),
      BAHAN.kuning,
      cap('atas', [0, 0], gores('M-28 0h56M0 -28v56', GARIS, 7)),
    ),
  ),
  'pohon-kelapa': (w, h) => kelapa(w, h, -10),
  'pohon-trembesi': (w, h) =>
    pohonRindang(w, h, h * 0.56) +
    taburBuah(18, [0, -h * 0.72], 92, 34, () => pulas(jalurBintang(3.6, 7, 0.5), '#FFB4D0')),
  'tali-pengusir': () =>
    bayangTanah(27, 4) +
    kuasBenda.bambu([-25, 2], [-27, -38], 3) +
    kuasBenda.bambu([25, -2], [27, -41], 3) +
    gores('M-27 -35Q0 -24 27 -38', GARIS, 1.1) +
    ulang(5, (i) =>
      geser(
        i * 9.5 - 19,
        [-32, -30, -30, -31, -34][i],
        i % 2
          ? kuasBenda.padat(persegi(-3, 3, 6, 9, 1), BAHAN.baja, { bulat: 2, garis: 0.7 }) + gores('M0 0v3', GARIS, 1)
          : kuasBenda.keping('M-3 0h6q3 8 -1 17q-1 -9 -5 -17Z', cerah(i)[1]),
      ),
    ),
};
