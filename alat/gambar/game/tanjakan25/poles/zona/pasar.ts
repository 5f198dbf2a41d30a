// The night market. The view darkens it, so its colours are the brightest of all.

import type { Titik } from '../../../../../../sv-game/runtime/kanvas/sprite/tipe';
import { type Bahan, bulat, geser, gores, persegi, pulas, ulang } from '../../../../kuas';
import { kutub, pendar, tabung } from '../../../../kuas-padat';
import { bayangTanah } from '../../dunia/sawit';
import { BAHAN, GARIS } from '../../gaya';
import { ban, kepala } from '../../kendaraan/suku';
import {
  type Bagian,
  balok,
  bundar,
  cap,
  cat,
  deret,
  kapsul,
  lonjong,
  lukisan,
  padat,
  petak,
  sabuk,
  sepasang,
  silinder,
  tambal,
} from '../../proyektor';
import { type Benda, bangun, bohlam, empatTiang, limas, NYALA, pelana } from '../bangunan';
import { bintang, cerah, kuasCm, palang, panji, tiang } from '../corak';
import { kuasBenda } from '../tumbuhan';

/**
 * Paints a wheel with ten cabins from back to front. `PASAR` lists it by shorthand, so the
 * function's name is also the key of the prop, and renaming it would change that key.
 */
function bianglala(): string {
  // The hub, 166 above the ground. Spokes, rims, lights and cabins are derived from it, but the
  // legs carry their own numbers in the path strings and must be moved by hand with it.
  const pusat: Titik = [0, -166];
  // Whole steps are 36 degrees apart, one for each cabin and spoke, starting at 18. Fractions are
  // valid too: `i / 3` spaces 30 rim lights 12 degrees apart, and `i / 2` puts lamps alternately
  // on a spoke and halfway between two.
  const di = (i: number, jari: number) => kutub(i * 36 + 18, jari, pusat);
  // The cabin is shifted to its place on the rim and not turned, so it hangs upright at every
  // angle. Its hanger starts at the origin, which is the rim point. The lit window comes before
  // roof and body, whose edges then overlap it.
  const kabin = (i: number) =>
    geser(
      ...di(i, 110),
      gores('M0 0v6M-9 8v10M9 8v10', GARIS, 1.6) +
        pulas(persegi(-9, 9, 18, 9), NYALA) +
        kuasBenda.padat('M-13 10Q0 -3 13 10Z', cerah(i), { bulat: 3 }) +
        kuasBenda.padat('M-13 17H13Q13 31 0 31T-13 17Z', cerah(i), { bulat: 4 }),
    );
  // One pair of legs is painted before the wheel and the other after the cabins, which puts the
  // wheel between them. A cabin straight below the hub would end at -166 + 110 + 31 = -25, still
  // 12 above the red base, so a larger rim soon needs a higher hub.
  return (
    bayangTanah(84, 7) +
    kuasBenda.batang('M-40 -12L4 -170L52 -12', BAHAN.ungu, 6) +
    kuasBenda.batang(
      ulang(10, (i) => `M${pusat.join(' ')}L${di(i, 110).join(' ')}`),
      BAHAN.putih,
      2.4,
      0.7,
    ) +
    kuasBenda.batang(bulat(...pusat, 66), BAHAN.toska, 3.5) +
    kuasBenda.batang(bulat(...pusat, 110), BAHAN.jambon, 6) +
    ulang(30, (i) => pendar(...di(i / 3, 110), 9, NYALA, 0.8) + pulas(bulat(...di(i / 3, 110), 2.6), '#FFFFFF')) +
    ulang(20, (i) => pulas(bulat(...di(i / 2, i % 2 ? 66 : 88), 2.4), NYALA)) +
    ulang(10, kabin) +
    kuasBenda.batang('M-56 -6L0 -166L56 -6M-34 -68H34', BAHAN.langit, 7) +
    kuasBenda.padat(bulat(...pusat, 19), BAHAN.merah) +
    geser(...pusat, bintang(14, NYALA)) +
    kuasBenda.padat(persegi(-74, -13, 148, 16, 4), BAHAN.merah, {
      bulat: 4,
      corak: pulas(
        ulang(9, (i) => bulat(i * 16 - 64, -5, 3)),
        NYALA,
      ),
    })
  );
}

/**
 * The legs come first so that the body covers their upper ends, and both hooves end at y 32. Body,
 * neck and head are tapered tubes given as x, y and radius. Of the `Bahan` passed in, just the
 * shade at index 1 is used, for the saddle.
 */
const kuda = (pelanaKuda: Bahan) =>
  kuasCm.batang('M-24 10l-16 22M18 10l18 6l-2 16', BAHAN.putih, 9, 0.8) +
  kuasCm.padat(
    [tabung([-22, 0, 16], [14, 0, 17]), tabung([16, -4, 12], [26, -32, 10]), tabung([26, -34, 10], [44, -24, 7])],
    BAHAN.putih,
    { corak: pulas(persegi(-16, -20, 24, 24, 8), pelanaKuda[1]) },
  ) +
  gores('M20 -44Q8 -34 8 -18M-38 -6q-12 4 -10 20', BAHAN.emas[1], 8) +
  pulas(bulat(31, -35, 2.5), GARIS);

/**
 * Builds the platform, column, rim and roof on touching heights: 0.4, 3.3, 3.7 and 5.3. Each white
 * wedge covers 30 degrees of every 60, leaving red between, and its middle point at 15 keeps the
 * outer edge close to the round roof. The nine bulbs span 55 to 215 degrees, not the full circle.
 */
const komidiPutar = () =>
  bangun(
    [2.1, 2.1],
    tiang(0, 0, [0, 0.4], 2.1, BAHAN.ungu),
    tiang(0, 0, [0.4, 3.3], 0.45, BAHAN.kuning),
    deret(6, (i) => {
      // Six places 60 degrees apart, from 45 to 345. The radius of 1.65 lies between the column at
      // 0.45 and the platform's edge at 2.1.
      const [u, v] = kutub(i * 60 + 45, 1.65);
      // The pole runs exactly from the platform to the rim, while the horse is set 0.12 off it in
      // both u and v. Odd horses ride 0.3 higher, at 1.5 against 1.2.
      return [
        tiang(u, v, [0.4, 3.3], 0.04, BAHAN.emas),
        lukisan([u - 0.12, v + 0.12, 1.2 + (i % 2) * 0.3], 0.5, kuda(cerah(i))),
      ];
    }),
    tiang(0, 0, [3.3, 3.7], 2.2, BAHAN.emas),
    padat(
      silinder([0, 0, 3.7], [0, 0, 5.3], 2.15, 0.08),
      BAHAN.merah,
      deret(6, (i) => cat('atas', [[0, 0], ...[0, 15, 30].map((d) => kutub(i * 60 + d, 2.15))], '#FFFFFF')),
    ),
    deret(9, (i) => bohlam([...kutub(55 + i * 20, 2.32), 3.5], 0.12)),
    panji([0, 0, 5.3], 0.9, BAHAN.kuning),
  );

/** A pushcart with a lit glass case. */
const gerobak = (bahan: Bahan, dagangan: string): Bagian[] => [
  padat(balok(0.95, 0.45, [0.4, 1.1]), bahan, sabuk(0.95, 0.45, [0.88, 0.98], '#FFFFFF')),
  ban(-0.1, [0.45, 0.55], 0.42),
  tiang(0.8, 0.35, [0, 0.4], 0.04, BAHAN.kayu),
  ...sepasang((s) => palang([-0.97, s * 0.35, 0.95], [-1.45, s * 0.35, 1.05], 0.04, BAHAN.kayu)),
  padat(
    balok([-0.1, 0.9], 0.4, [1.1, 1.9]),
    bahan,
    tambal('sisi', petak([0, 0.8], [1.16, 1.8]), NYALA),
    tambal('belakang', petak(0.3, [1.16, 1.8]), NYALA),
    cap('sisi', [0.4, 1.42], dagangan),
  ),
  ...sepasang((s) => tiang(-0.88, s * 0.38, [1.1, 2.1], 0.03, BAHAN.kayu)),
];

/** A stall under a striped tent with a string of bulbs along its eaves. */
const lapak = (bahan: Bahan, ...isi: Bagian[]) =>
  bangun(
    [1.45, 1.3],
    empatTiang(1.25, 1.1, [0, 2.5], 0.05, BAHAN.baja),
    limas(1.42, 1.28, [2.54, 3.6], bahan, '#FFFFFF'),
    deret(4, (i) => [bohlam([i * 0.8 - 1.1, 1.42, 2.36], 0.1), bohlam([-1.55, i * 0.7 - 1.15, 2.36], 0.1)]),
    isi,
  );

/**
 * The glow is laid first so that it shines out from behind the body. The gold caps come last to
 * close both ends of the lantern, and the cord runs from -3 to 25, past the caps on each side.
 */
const lampion = (bahan: Bahan) =>
  pendar(0, 9, 17, NYALA, 0.7) +
  gores('M0 -3V25', BAHAN.emas[1], 1.6) +
  kuasBenda.padat(bulat(0, 9, 9.5, 8.5), bahan, {
    bulat: 3,
    corak: pendar(0, 9, 8, '#FFF8C0', 0.9) + gores(bulat(0, 9, 4.5, 8.5), bahan[2], 0.8),
  }) +
  kuasBenda.keping(persegi(-3.5, -1, 7, 2.4) + persegi(-3.5, 17, 7, 2.4), BAHAN.emas[1]);

/**
 * `komidi-putar` is called here and stored as a finished object, while `bianglala` is stored
 * uncalled as a drawing function. `gerobak` gives bare parts, so each cart wraps them in `bangun`
 * with its own roof or extras; `lapak` calls `bangun` itself and takes the extras as arguments. On
 * `tiang-lampu` the bulbs are placed by hand along the wires, so a new wire curve needs new
 * points.
 */
export const PASAR: Readonly<Record<string, Benda>> = {
  // Takes no size, so the bunch has the same proportions whatever is asked for.
  balon: () => {
    // One list serves both the strings and the balloons, so each string ends at the centre of its
    // balloon. The order is also the paint order: the one at (0, -62) follows its neighbours 16
    // away and, being 9 in radius, overlaps them both.
    const letak: Titik[] = [
      [-8, -76],
      [9, -75],
      [-16, -60],
      [16, -59],
      [0, -62],
      [-8, -46],
      [9, -45],
    ];
    // The strings start at -14, inside the box whose top is at -16, so the box painted next hides
    // their lower ends and the balloons hide the upper ones. Each highlight is drawn with its own
    // balloon, which lets the next balloon cover it.
    return (
      bayangTanah(13, 5) +
      gores(letak.map(([x, y]) => `M0 -14L${x} ${y}`).join(''), '#FFF8E0', 0.8) +
      kuasBenda.padat(persegi(-6, -16, 12, 19, 4), BAHAN.langit, { bulat: 3 }) +
      letak
        .map(
          ([x, y], i) =>
            kuasBenda.padat(bulat(x, y, 9, 10.5), cerah(i), { bulat: 4, garis: 0.8 }) +
            pulas(bulat(x - 3, y - 4, 2, 3), '#FFFFFF', 0.8),
        )
        .join('')
    );
  },
  bianglala,
  'gerobak-bakso': bangun(
    [1.15, 0.6],
    gerobak(
      BAHAN.langit,
      pulas(bulat(-12, -4, 10) + bulat(11, -5, 10) + bulat(0, -13, 10), BAHAN.tanah[1]) +
        kuasCm.keping('M-28 0H28Q24 22 0 22T-28 0Z', BAHAN.merah[1]),
    ),
    tiang(-0.5, 0, [1.1, 1.5], 0.28, BAHAN.baja),
    pelana(1.1, 0.5, [2.14, 2.5], BAHAN.merah, '#FFFFFF'),
  ),
  'gerobak-gulali': bangun(
    [1.15, 0.6],
    gerobak(
      BAHAN.jambon,
      ulang(
        3,
        (i) => gores(`M${i * 24 - 24} 0v22`, '#FFFFFF', 4) + pulas(bulat(i * 24 - 24, -8, 12, 16), cerah(i + 2)[1]),
      ),
    ),
    deret(3, (i) =>
      padat(
        lonjong([i * 0.45 - 0.1, 0, 2.25 + (i % 2) * 0.2], [0.27, 0.27, 0.36]),
        [BAHAN.jambon, BAHAN.langit, BAHAN.kuning][i],
      ),
    ),
    sepasang((s) => bohlam([-0.88, s * 0.38, 2.2], 0.12)),
    padat(
      silinder([-0.5, 0, 1.1], [-0.5, 0, 1.35], 0.22, 0.32),
      BAHAN.baja,
      cat('atas', bundar(-0.5, 0, 0.25), BAHAN.jambon[0]),
    ),
  ),
  'komidi-putar': komidiPutar(),
  // Inside the arrow `lampion` is the helper above, not this entry. The two rows are 27 apart: an
  // upper cord ends at -50 and the lower one begins at -51, so they join into one line, and the
  // top cords start at -78, the height of the bar's ends. The upper pair is red, and the sign
  // picks the colour of the lower one.
  lampion: () =>
    bayangTanah(13, 5) +
    kuasBenda.bambu([0, 2], [0, -85], 4) +
    kuasBenda.batang('M-19 -78Q0 -88 19 -78', BAHAN.kayu, 2.6) +
    [-1, 1]
      .map(
        (s) =>
          geser(s * 17, -75, lampion(BAHAN.merah)) + geser(s * 17, -48, lampion(s > 0 ? BAHAN.kuning : BAHAN.jingga)),
      )
      .join(''),
  'tenda-makan': lapak(
    BAHAN.biru,
    padat(
      balok(1, [-0.1, 0.65], [0, 0.75]),
      BAHAN.kuning,
      deret(3, (i) => [
        tambal('atas', bundar(i * 0.62 - 0.62, 0.3, 0.24), '#FFFFFF'),
        cat('atas', bundar(i * 0.62 - 0.62, 0.3, 0.13), cerah(i * 4)[1]),
      ]),
    ),
    ...deret(3, (i) => tiang(i * 0.7 - 0.7, 1, [0, 0.42], 0.2, BAHAN.merah)),
  ),
  'tenda-sate': lapak(
    BAHAN.merah,
    padat(
      balok(1, [0.35, 0.95], [0, 0.8]),
      BAHAN.besi,
      tambal('atas', petak(0.9, [0.43, 0.87]), '#FF8324'),
      cap(
        'atas',
        [0, 0.65],
        gores(
          ulang(7, (i) => `M${i * 24 - 72} -16v32`),
          '#6E2A14',
          12,
        ),
      ),
      cat('sisi', petak(0.85, [0.45, 0.58]), '#FFB23C'),
    ),
    lukisan([0.2, 1, 1.35], 0.45, pulas(bulat(-18, 24, 14) + bulat(4, 2, 19) + bulat(-8, -24, 15), '#FFFFFF', 0.7)),
    padat(kapsul([-0.5, -0.05, 0.3], [-0.5, -0.05, 0.9], 0.27), BAHAN.hijau),
    kepala([-0.6, 0.05, 1.4]),
  ),
  'tiang-lampu': () =>
    bayangTanah(18, 6) +
    kuasBenda.batang('M0 2V-124', BAHAN.putih, 5) +
    gores(
      ulang(10, (i) => `M-2 ${-6 - i * 12}l4 -4`),
      BAHAN.merah[1],
      2.6,
    ) +
    kuasBenda.batang('M-44 -96H44', BAHAN.kayu, 2.6) +
    [-1, 1]
      .map(
        (s) =>
          gores(`M0 -122Q${s * 18} -100 ${s * 44} -96Q${s * 24} -62 0 -80`, GARIS, 1) +
          [
            [11, -111],
            [26, -102],
            [43, -95],
            [33, -81],
            [21, -75],
            [9, -75],
          ]
            .map(
              ([x, y], i) =>
                pendar(s * x, y, 10, cerah(i)[0], 0.9) + kuasBenda.keping(bulat(s * x, y, 3.4), cerah(i)[0]),
            )
            .join(''),
      )
      .join('') +
    geser(0, -126, bintang(10, NYALA)),
};
