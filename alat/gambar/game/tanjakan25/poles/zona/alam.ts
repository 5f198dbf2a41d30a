// The misty forest and the beach.

import { type Bahan, bulat, diDalam, geser, gores, persegi, pulas, ulang } from '../../../../kuas';
import { BAMBU, kutub, pendar, tabung } from '../../../../kuas-padat';
import { taruh } from '../../../../lapis';
import { bayangTanah } from '../../dunia/sawit';
import { BAHAN, GARIS } from '../../gaya';
import {
  balok,
  bola,
  bundar,
  cap,
  cat,
  deret,
  keping,
  lonjong,
  padat,
  petak,
  profil,
  selubung,
  sepasang,
  silinder,
  tambal,
} from '../../proyektor';
import {
  type Benda,
  bangun,
  empatTiang,
  JERAMI,
  jendelaRumah,
  limas,
  NYALA,
  papanKayu,
  pelana,
  pintu,
  tanam,
} from '../bangunan';
import { bintang, palang, tiang } from '../corak';
import { alang, BATU_KALI, batangPakis, batu, cemara, DAUN, kelapa, kuasBenda, pakis, pohonRindang } from '../tumbuhan';

/**
 * Light, middle and dark, the order batu relies on: it draws the crack with the last entry.
 */
const BATU_HITAM: Bahan = ['#8C8CA0', '#504E62', '#26242F'];

/**
 * A mushroom of fixed size, 10 wide, with its foot at the given point. The cap is painted after
 * the stalk and hides its upper end, and the white spot comes last.
 */
const jamur = (x: number, y: number) =>
  geser(
    x,
    y,
    kuasBenda.keping(persegi(-1.5, -5, 3, 6), '#FFF8E0') +
      kuasBenda.keping('M-5 -4Q0 -13 5 -4Z', BAHAN.merah[1]) +
      pulas(bulat(-1, -6.5, 1), '#FFFFFF'),
  );

/**
 * Built up from back to front: the pool, the outer rocks, the two tall rocks, and then the water
 * over the seam between them. The water ends in a straight edge at y -14, from -21 to 21; seven
 * overlapping rounds of foam, centred from -24 to 24, cover that edge, so they must follow the
 * water. The small stone and the ferns come last and stand in front. All sizes are fixed, so the
 * requested width and height have no effect here.
 */
const airTerjun = () =>
  kuasBenda.padat(bulat(0, -9, 76, 15), BAHAN.langit, {
    bulat: 4,
    garis: 0.6,
    corak: gores('M-48 -4q14 5 28 3M18 0q16 1 30 -5', '#FFFFFF', 1.6),
  }) +
  batu(-58, -14, 34, 46, BATU_KALI, true) +
  batu(58, -14, 34, 50, BATU_KALI, true) +
  batu(-26, -18, 30, 66, BATU_KALI, true) +
  batu(28, -18, 30, 64, BATU_KALI, true) +
  kuasBenda.padat('M-13 -79Q0 -83 13 -79Q20 -60 21 -14H-21Q-20 -60 -13 -79Z', ['#F0FCFF', '#8FDCFA', '#3E9EDC'], {
    bulat: 4,
    garis: 0.6,
    corak: gores('M-8 -76q-4 14 -4 30M1 -72v22M8 -77q4 20 4 40M-4 -44v24M-15 -38v16M5 -36v16', '#FFFFFF', 2),
  }) +
  pulas(
    ulang(7, (i) => bulat(i * 8 - 24, -14 + (i % 2) * 3, 7 - (i % 2))),
    '#FFFFFF',
  ) +
  batu(-72, 1, 15, 15, BATU_KALI) +
  geser(76, 0, pakis(22)) +
  geser(-82, -8, pakis(16));

/**
 * Maps a name to its drawing function. Flat plants are drawn when called, and those that take
 * width and height adapt to them: both cemara entries share one function and differ only by the
 * size asked for. The hut is assembled once, when the module loads, its two small trees included.
 * For those trees the height is given twice, to tanam and to cemara, and both must agree. The big
 * tree's hanging roots are painted before the crown so that the leaves cover their upper ends;
 * they have fixed places and do not move with the width.
 */
export const HUTAN: Readonly<Record<string, Benda>> = {
  'air-terjun': airTerjun,
  'batu-lumut': () =>
    bayangTanah(33, 7) + batu(-4, -1, 28, 46, BATU_KALI, true) + batu(20, 3, 12, 15, BATU_KALI, true) + jamur(-22, 4),
  'batu-pakis': () =>
    bayangTanah(30, 6) + geser(8, -6, pakis(25)) + batu(-12, 1, 17, 23, BATU_KALI, true) + batu(12, 3, 9, 9, BATU_KALI),
  'cemara-pendek': cemara,
  'cemara-tinggi': cemara,
  // Four overlapping glows without an outline or a ground shadow, so that the mist seems to float.
  // The last number follows the radius, 19.2 for a radius of 40, so a puff can be resized by its
  // first three numbers alone.
  kabut: () =>
    [
      [-14, -22, 40],
      [16, -28, 38],
      [0, -36, 34],
      [4, -16, 48],
    ]
      .map(([x, y, jari]) => pendar(x, y, jari, '#FFFFFF', 0.75, jari * 0.48))
      .join(''),
  'kayu-tumbang': () =>
    bayangTanah(33, 6) +
    kuasBenda.padat([tabung([-22, -6, 10], [24, -15, 8.5]), tabung([6, -16, 3], [11, -24, 2.4])], BAHAN.kayu, {
      bulat: 5,
      corak:
        gores('M-10 -5l26 -5M-4 -12l30 -5', BAHAN.kayu[2], 1.1) +
        pulas(bulat(-6, -18, 11, 4) + bulat(20, -23, 8, 4), DAUN.muda[1]),
    }) +
    kuasBenda.keping(bulat(-24, -6, 8, 10), BAHAN.karung[1]) +
    gores(bulat(-24, -6, 4.5, 6) + bulat(-24, -6, 1.4, 2), BAHAN.karung[2], 1) +
    jamur(4, 3) +
    jamur(15, 1),
  'pakis-haji': () => bayangTanah(26, 7) + batangPakis(66) + geser(0, -64, pakis(47)) + geser(14, 3, pakis(16)),
  'pohon-besar': (w, h) =>
    gores('M-70 -110q-3 30 1 58M-44 -100q3 26 0 66M52 -100q-3 30 0 60M80 -110q3 20 0 44', '#6E4A2A', 2) +
    pohonRindang(w, h, h * 0.7, [DAUN.pinus, DAUN.tua, DAUN.tengah]) +
    geser(-30, 3, pakis(20)) +
    jamur(26, 5),
  'pondok-gunung': bangun(
    [2.3, 1.7],
    padat(
      balok(1.9, 1.25, [0, 1.7]),
      BAHAN.kayu,
      cap('sisi', [0, 0.85], papanKayu(380, 6, BAHAN.kayu[2])),
      cap('belakang', [0, 0.85], papanKayu(250, 6, BAHAN.kayu[2])),
      pintu([0.5, 1.2], [0, 1.25], BAHAN.merah[2]),
      cap('sisi', [-0.8, 0.85], jendelaRumah(100, 56, NYALA)),
      cap('belakang', [0, 0.9], jendelaRumah(80, 60, NYALA)),
    ),
    pelana(2.2, 1.55, [1.74, 3.1], BAHAN.merah, BAHAN.kayu[1]),
    padat(balok([0.9, 1.35], [-0.6, -0.15], [3, 3.55]), BATU_KALI),
    tanam([-2.5, -1.9], 100, cemara(64, 100)),
    tanam([2.4, 2.3], 92, cemara(60, 92)),
    deret(3, (i) =>
      padat(
        silinder(
          [-2.4 + (i - 1) * 0.17, 0, i % 2 ? 0.45 : 0.16],
          [-2.4 + (i - 1) * 0.17, 0.9, i % 2 ? 0.45 : 0.16],
          0.16,
        ),
        BAHAN.karung,
      ),
    ),
  ),
};

/**
 * The hull of a long low body and two small balls at the ends. The balls sit at 0.68, above the
 * body's centre at 0.35, which draws both ends out into raised points. The shape is symmetric, so
 * bow and stern are alike. It is made once at load; the colour bands of the boat, blue up to 0.28
 * and red from 0.3 to 0.44, are measured against these heights.
 */
const lambung = selubung(
  lonjong([0, 0, 0.35], [1.5, 0.36, 0.32]),
  bola([-1.75, 0, 0.68], 0.06),
  bola([1.75, 0, 0.68], 0.06),
);

/**
 * The palms need wrappers, because kelapa takes a lean that a caller giving only width and height
 * would leave out; its sign decides the side, and the leaning palm needs a width above 58 to keep
 * a crown. The lifebuoy is one circle stroked twice, 24 wide in dark and 17 in white, which leaves
 * a rim of 3.5 on either side. Each white wedge of the parasol covers 45 of every 90 degrees, with
 * a point at 22 so that its edge follows the round rim and does not cut across it.
 */
export const PANTAI: Readonly<Record<string, Benda>> = {
  'batu-hitam': () =>
    bayangTanah(33, 7) +
    batu(2, -4, 24, 47, BATU_HITAM) +
    batu(-19, 2, 14, 22, BATU_HITAM) +
    batu(21, 3, 12, 14, BATU_HITAM) +
    taruh(bintang(7, BAHAN.jingga[1]), { y: -14, putar: 14 }),
  'gubuk-pantai': bangun(
    [1.3, 1.3],
    empatTiang(0.95, 0.95, [0, 0.8], 0.09, BAHAN.kayu),
    padat(balok(1.2, 1.25, [0.8, 0.92]), BAHAN.kayu),
    padat(
      balok(0.95, 0.9, [0.92, 2.7]),
      BAHAN.langit,
      cap('sisi', [0, 1.8], papanKayu(190, 6, '#FFFFFF')),
      cap('belakang', [0, 1.8], papanKayu(180, 6, '#FFFFFF')),
      pintu([-0.35, 0.35], [0.92, 2.15], BAHAN.kuning[1]),
      cap(
        'belakang',
        [0, 1.65],
        gores(bulat(0, 0, 28), GARIS, 24) +
          gores(bulat(0, 0, 28), '#FFFFFF', 17) +
          gores('M0 -23v-10M0 23v10M-23 0h-10M23 0h10', BAHAN.merah[1], 12),
      ),
    ),
    limas(1.35, 1.3, [2.74, 4.1], JERAMI),
    padat(
      lonjong([0.95, 1.4, 1.05], [0.3, 0.06, 1.05]),
      BAHAN.jambon,
      cat('sisi', petak([0.9, 1], [0, 2.1]), '#FFFFFF'),
    ),
  ),
  'jemur-jaring': () => {
    // The outline of the net serves three times, as tint, as clipping shape for the mesh and as
    // border, so a change here keeps all three together.
    const jala = 'M-30 -54Q0 -46 30 -60L29 -20Q14 -6 0 -16Q-16 -4 -29 -14Z';
    // Two sets of 20 slanting lines make the mesh. They run from -92 to 101, far beyond the net's
    // -30 to 30, because slanted lines would otherwise leave bare corners; diDalam cuts them to
    // the outline. The bamboo poles at -31 and 31 come after the net and cover its side edges. The
    // floats lie 14 apart from -21 to 21, the last one 2 higher, where the lower edge of the net
    // rises. The fish is painted last, on top of the mesh.
    return (
      bayangTanah(33, 6) +
      pulas(jala, BAHAN.toska[1], 0.3) +
      diDalam(
        jala,
        gores(
          ulang(20, (i) => `M${i * 7 - 92} -64l60 60M${i * 7 - 32} -64l-60 60`),
          BAHAN.toska[2],
          0.9,
        ),
      ) +
      gores(jala, BAHAN.toska[2], 1.5) +
      kuasBenda.bambu([-31, 3], [-31, -59], 3.4) +
      kuasBenda.bambu([31, -3], [31, -64], 3.4) +
      ulang(4, (i) =>
        kuasBenda.padat(bulat(i * 14 - 21, -12 - (i === 3 ? 2 : 0), 3.4), BAHAN.jingga, { bulat: 2, garis: 0.7 }),
      ) +
      taruh(
        kuasBenda.keping('M-9 0Q-1 -8 6 -1L11 -5V5L6 1Q-1 8 -9 0Z', BAHAN.baja[1]) + pulas(bulat(-5, -1, 1), GARIS),
        { y: -34, putar: 24 },
      )
    );
  },
  jukung: bangun(
    [1.6, 0.9],
    padat(
      lambung,
      BAHAN.putih,
      cat('sisi', petak(1.8, [0.3, 0.44]), BAHAN.merah[1]),
      cat('sisi', petak(1.8, [0, 0.28]), BAHAN.biru[1]),
      tambal('atas', bundar(0, 0, 1.1, 0.17), BAHAN.kayu[2]),
    ),
    sepasang((s) => [
      palang([-1.3, s * 1.15, 0.1], [1.3, s * 1.15, 0.1], 0.07, BAHAN.kuning),
      ...[-0.7, 0.7].map((u) => palang([u, s * 0.25, 0.76], [u, s * 1.15, 0.22], 0.04, BAMBU)),
    ]),
    padat(
      keping(
        [
          [0.6, 0, 0.85],
          [-1.2, 0, 1.35],
          [0.1, 0, 2.5],
        ],
        0.03,
      ),
      BAHAN.kuning,
      cat(
        'sisi',
        [
          [0.6, 0.85],
          [-0.85, 1.7],
          [-0.45, 2.05],
        ],
        BAHAN.merah[1],
      ),
    ),
  ),
  'kelapa-miring': (w, h) => kelapa(w, h, 46),
  'kelapa-tinggi': (w, h) => kelapa(w, h, -18),
  'palem-pendek': (w, h) => kelapa(w, h, 2, false),
  'payung-kursi': bangun(
    [1, 0.8],
    tiang(0.1, -0.2, [0, 2.1], 0.04, BAHAN.putih),
    padat(
      silinder([0.1, -0.2, 2.1], [0.1, -0.2, 2.65], 1.05, 0.05),
      BAHAN.merah,
      deret(4, (i) =>
        cat('atas', [[0.1, -0.2], ...[0, 22, 45].map((d) => kutub(i * 90 + d, 1.05, [0.1, -0.2]))], '#FFFFFF'),
      ),
    ),
    padat(
      balok([-0.95, 0.3], [0.15, 0.75], [0.2, 0.3]),
      BAHAN.langit,
      cat('atas', petak([-0.95, 0.3], [0.37, 0.53]), '#FFFFFF'),
    ),
    padat(
      profil(
        [
          [0.35, 0.26],
          [0.8, 0.8],
        ],
        [0.15, 0.75],
        0.05,
      ),
      BAHAN.langit,
    ),
    [-0.8, 0.3].map((u) => tiang(u, 0.7, [0, 0.2], 0.04, BAHAN.kayu)),
    padat(bola([-0.7, -0.5, 0.22], 0.22), BAHAN.kuning),
  ),
  'rumput-pantai': () =>
    geser(-8, -6, alang(45, ['#D8DC8A', '#9CB45C', '#5E7E3A'])) +
    geser(14, -4, alang(32, DAUN.muda)) +
    kuasBenda.padat('M-29 3Q-10 -14 6 -8T29 3Q0 9 -29 3Z', BAHAN.karung, { bulat: 4, garis: 0.6 }) +
    kuasBenda.keping('M-8 2l-5 -5q5 -6 10 0Z', BAHAN.jambon[0]),
  'warung-kelapa': bangun(
    [1.4, 1.2],
    padat(
      balok(1.15, 0.8, [0, 0.9]),
      BAMBU,
      cap('sisi', [0, 0.45], taruh(papanKayu(90, 8, BAMBU[2]), { putar: 90 })),
      cap('belakang', [0, 0.45], taruh(papanKayu(90, 5, BAMBU[2]), { putar: 90 })),
    ),
    padat(balok(1.25, 0.92, [0.9, 1]), BAHAN.kayu),
    empatTiang(1.1, 0.78, [1, 2.6], 0.06, BAMBU),
    deret(3, (i) => [
      padat(
        bola([i * 0.56 - 0.56, 0.55, 1.24], 0.25),
        BAHAN.daun,
        cat('atas', bundar(i * 0.56 - 0.56, 0.55, 0.12), '#FFFFFF'),
      ),
      palang([i * 0.56 - 0.56, 0.55, 1.5], [i * 0.56 - 0.46, 0.55, 1.75], 0.02, BAHAN.jambon),
    ]),
    deret(3, (i) => padat(bola([-1.45, (i - 1) * 0.25, i % 2 ? 0.62 : 0.24], 0.25), i % 2 ? BAHAN.kuning : BAHAN.daun)),
    limas(1.45, 1.15, [2.64, 3.7], JERAMI),
  ),
};
