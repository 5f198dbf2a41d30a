// The lit city, and the road's own furniture. Props are shown mirrored too, so none carries words.

import { buatAcak } from '../../../../bentuk/benda';
import { gradasi } from '../../../../cat';
import { bulat, geser, gores, persegi, pulas, ulang } from '../../../../kuas';
import { taruh } from '../../../../lapis';
import { barrier, kerucut } from '../../dunia/portal';
import { bayangTanah } from '../../dunia/sawit';
import { BAHAN, GARIS } from '../../gaya';
import {
  type Bagian,
  balok,
  bundar,
  cap,
  cat,
  deret,
  kaca,
  lukisan,
  padat,
  petak,
  sepasang,
  silinder,
  tambal,
} from '../../proyektor';
import { type Benda, bangun, bohlam, NYALA, tanam, tenda } from '../bangunan';
import { cerah, kuasCm, tiang } from '../corak';
import { BATU_KALI, DAUN, kuasBenda, pohonRindang, taburBuah, tajuk } from '../tumbuhan';

/** Rows of windows round their middle, most of them lit. */
const deretJendela = (kolom: number, baris: number, dx: number, dy: number, benih: number) => {
  // The generator is made anew from `benih` in each call, so a wall's pattern depends on its seed
  // and not on what was drawn before. Equal seeds and grids give equal walls, which is why the
  // apartment passes `i + 1` and `i + 7` to vary its floors.
  const acak = buatAcak(benih);
  // Windows are numbered row by row: the remainder by `kolom` is the column and the whole part is
  // the row. With 4 columns, window 5 is in column 1 of row 1.
  return ulang(kolom * baris, (i) => {
    // A window fills 0.72 of its column, and 0.14 is half of what remains, which centres the grid
    // on the origin. Five columns of 86 run from -202.96 to 202.96.
    const d = persegi(
      ((i % kolom) - kolom / 2 + 0.14) * dx,
      (Math.floor(i / kolom) - baris / 2 + 0.18) * dy,
      dx * 0.72,
      dy * 0.62,
      4,
    );
    // Drawn once and kept, because the colour choice tests it twice; a second call inside the
    // condition would compare a different number and shift the shares.
    const undi = acak();
    // The frame is a stroke of 6 laid under the fill, so its inner half is covered and 3 units
    // show outside. If the draws are even between 0 and 1, about 22 in 100 windows are dark, 58
    // warm and 20 pale.
    return gores(d, '#232848', 6) + pulas(d, undi < 0.22 ? '#3A4A8A' : undi < 0.8 ? NYALA : '#C4F4FF');
  });
};

/**
 * Takes the arms as signs, -1 for left and 1 for right, and returns the drawing function. That
 * function uses the width it is given but takes its height from `tinggi`, so a lamp doesn't
 * stretch when the requested height changes.
 */
const lampuJalan = (arah: readonly number[], tinggi: number) => (lebar: number) => {
  // The cone of light spreads 18 to either side of the lamp head, so stopping the head 20 short of
  // the edge keeps the glow inside the width. At width 100 the head is at 30 and the light ends at
  // 48.
  const x = lebar / 2 - 20;
  // The sign moves the head but doesn't mirror its shapes, which works because glow, lens and hood
  // are symmetric. The hood comes last to cover the upper half of the lens and the end of the arm.
  const kepalaLampu = (s: number) =>
    pulas(`M${s * x - 7} ${8 - tinggi}h14l11 62h-36Z`, gradasi(0, [NYALA, 0, 0.6], [NYALA, 1, 0])) +
    kuasBenda.batang(`M0 ${26 - tinggi}Q0 ${-2 - tinggi} ${s * x} ${2 - tinggi}`, BAHAN.baja, 3) +
    kuasBenda.keping(bulat(s * x, 8 - tinggi, 7.5, 4.5), '#FFFBE0') +
    kuasBenda.padat(`M${s * x - 12} ${7 - tinggi}q12 -15 24 0Z`, BAHAN.besi, { bulat: 2 });
  // The pole follows the arms and rises 2 units past the point where they begin, so its thicker
  // stroke hides the joint. The foot then covers the lower end of the pole.
  return (
    bayangTanah(14, 5) +
    arah.map(kepalaLampu).join('') +
    kuasBenda.batang(`M0 0V${24 - tinggi}`, BAHAN.baja, 4.4) +
    kuasBenda.padat('M-7 3L-4 -20H4L7 3Q0 6 -7 3Z', BAHAN.besi, { bulat: 3 })
  );
};

/**
 * Drawn in hundredths of the solid's unit: 470 by 230 on a board of 5.1 by 2.6 leaves a rim of 0.2
 * at the sides and 0.15 above and below. The vehicle is turned by -10 to match the green slope,
 * which climbs 85 over 470, about 10 degrees.
 */
const IKLAN =
  pulas(persegi(-235, -115, 470, 230), gradasi(0, '#FF7AB0', '#FFD060')) +
  pulas(bulat(120, -30, 52), '#FFFBE0') +
  pulas('M-235 115V60L-110 -60L-20 30L50 -10L235 90V115Z', BAHAN.ungu[1]) +
  pulas('M-235 115L235 30V115Z', BAHAN.hijau[1]) +
  taruh(
    kuasCm.keping(persegi(-62, -58, 124, 56, 16), '#FFFFFF') +
      pulas(persegi(16, -48, 34, 22, 5), BAHAN.langit[1]) +
      pulas(bulat(-32, 0, 15) + bulat(34, 0, 15), GARIS),
    { x: -30, y: 66, putar: -10 },
  );

/**
 * Towers are stacked by arithmetic that must stay in step. An apartment floor is 1.25 of wall and
 * 0.1 of slab, so four floors end at 5.4, where the tank and the roof room begin. In `menara-tv`
 * each of the five segments starts with the radius at which the last one ended, 0.5 after the
 * first, and together they reach 6, the foot of the platform.
 */
export const KOTA: Readonly<Record<string, Benda>> = {
  'air-mancur': bangun(
    [1.5, 1.5],
    padat(
      silinder([0, 0, 0], [0, 0, 0.4], 1.65),
      BAHAN.beton,
      tambal('atas', bundar(0, 0, 1.4), BAHAN.langit[1]),
      cap('atas', [0, 0], gores(bulat(0, 0, 100), '#DDF8FF', 7)),
    ),
    tiang(0, 0, [0.4, 0.95], 0.2, BAHAN.beton),
    padat(silinder([0, 0, 0.95], [0, 0, 1.2], 0.3, 0.7), BAHAN.beton, cat('atas', bundar(0, 0, 0.56), BAHAN.langit[0])),
    lukisan(
      [-0.3, 0.3, 2.05],
      0.75,
      [[16, BAHAN.langit[1]] as const, [7, '#FFFFFF'] as const]
        .map(([tebal, warna]) =>
          gores(
            'M0 42V-62M0 20C-10 -70 -100 -60 -112 96M0 20C10 -70 100 -60 112 96M0 20C-4 -80 -44 -60 -46 30M0 20C4 -80 44 -60 46 30',
            warna,
            tebal,
            0.9,
          ),
        )
        .join(''),
    ),
  ),
  apartemen: bangun(
    [2.6, 1.8],
    deret(4, (i) => [
      padat(
        balok(2.3, 1.4, [i * 1.35, i * 1.35 + 1.25], 0.04),
        i ? ['#FFE6D2', '#F4B49A', '#B0706E'] : BAHAN.beton,
        cap('sisi', [0, i * 1.35 + 0.6], deretJendela(5, 1, 86, 110, i + 1)),
        cap('belakang', [0, i * 1.35 + 0.6], deretJendela(3, 1, 84, 110, i + 7)),
      ),
      padat(
        balok(2.4, [-1.45, 1.55], [i * 1.35 + 1.25, i * 1.35 + 1.35], 0.03),
        BAHAN.putih,
        i > 2 ? tambal('atas', petak(2.2, [-1.25, 1.35]), BAHAN.beton[2]) : [],
      ),
    ]),
    tiang(1.2, -0.3, [5.4, 6.2], 0.45, BAHAN.jingga),
    padat(balok([-1.6, -0.3], 0.6, [5.4, 6]), BAHAN.krem),
    tanam([1.8, 2], 30, tajuk([[0, -13, 15]], DAUN.tengah)),
  ),
  baliho: bangun(
    [2.2, 0.5],
    sepasang((s) => [
      padat(balok([s * 1.4 - 0.3, s * 1.4 + 0.3], 0.3, [0, 0.3]), BAHAN.beton),
      tiang(s * 1.4, 0, [0.3, 1.7], 0.14, BAHAN.besi),
    ]),
    padat(balok(2.55, 0.12, [1.7, 4.3]), BAHAN.baja, cap('sisi', [0, 3], IKLAN)),
    deret(4, (i) => bohlam([i * 1.3 - 1.95, 0.3, 4.42], 0.14)),
  ),
  halte: bangun(
    [1.9, 0.9],
    padat(balok(1.8, 0.8, [0, 0.14]), BAHAN.beton, cat('atas', petak(1.8, [0.6, 0.8]), BAHAN.kuning[1])),
    padat(
      balok(1.6, [-0.65, -0.55], [0.14, 2]),
      BAHAN.biru,
      deret(2, (i) => kaca('sisi', petak([i * 1.05 - 1.5, i * 1.05 - 0.55], [0.6, 1.85]))),
      tambal('sisi', petak([0.6, 1.5], [0.3, 1.85]), NYALA),
    ),
    padat(balok([-1.3, 0.5], [-0.5, 0], [0.14, 0.55]), BAHAN.jingga),
    padat(balok(1.75, [-0.75, 0.3], [2, 2.2], 0.1), BAHAN.toska),
    tiang(-1.65, 0.65, [0.14, 1.7], 0.04, BAHAN.baja),
    lukisan(
      [-1.65, 0.65, 2],
      0.34,
      kuasCm.keping(bulat(0, 0, 30), BAHAN.biru[1]) +
        pulas(persegi(-15, -17, 30, 29, 5) + bulat(-9, 14, 4) + bulat(9, 14, 4), '#FFFFFF') +
        pulas(persegi(-11, -12, 22, 11), BAHAN.biru[1]),
    ),
  ),
  'lampu-jalan': lampuJalan([-1, 1], 136),
  'menara-kantor': bangun(
    [1.3, 1.3],
    padat(
      balok(1.25, 1.25, [0, 1]),
      BAHAN.beton,
      tambal('sisi', petak(0.7, [0, 0.75]), NYALA),
      tambal('belakang', petak(0.9, [0.3, 0.75]), NYALA),
    ),
    padat(
      balok(1.15, 1.15, [1, 7]),
      BAHAN.langit,
      cap('sisi', [0, 4], deretJendela(4, 9, 52, 63, 3)),
      cap('belakang', [0, 4], deretJendela(4, 9, 52, 63, 5)),
    ),
    padat(
      balok(0.8, 0.8, [7, 8.6]),
      BAHAN.biru,
      cap('sisi', [0, 7.8], deretJendela(3, 2, 46, 64, 8)),
      cap('belakang', [0, 7.8], deretJendela(3, 2, 46, 64, 9)),
    ),
    padat(silinder([0, 0, 8.6], [0, 0, 10], 0.26, 0.03), BAHAN.baja),
    bohlam([0, 0, 10.1], 0.13, '#FF6A5A'),
  ),
  'menara-tv': bangun(
    [0.9, 0.9],
    padat(silinder([0, 0, 0], [0, 0, 0.5], 1, 0.8), BAHAN.beton),
    deret(5, (i) =>
      padat(
        silinder([0, 0, 0.5 + i * 1.1], [0, 0, 1.6 + i * 1.1], 0.56 - i * 0.06, 0.5 - i * 0.06),
        i % 2 ? BAHAN.merah : BAHAN.putih,
      ),
    ),
    padat(silinder([0, 0, 6], [0, 0, 6.5], 0.3, 1.05), BAHAN.baja),
    tiang(0, 0, [6.5, 7], 1.05, ['#FFFFFF', NYALA, '#F2B23C']),
    padat(silinder([0, 0, 7], [0, 0, 7.6], 1.12, 0.3), BAHAN.merah),
    padat(silinder([0, 0, 7.6], [0, 0, 10], 0.18, 0.03), BAHAN.putih),
    [8.6, 10.1].map((z) => bohlam([-0.1, 0.1, z], 0.14, '#FF6A5A')),
  ),
  'pohon-kota': (w, h) =>
    pulas(bulat(0, 0, 24, 7.5), BAHAN.beton[1]) +
    pohonRindang(w, h, h * 0.66) +
    taburBuah(14, [0, -h * 0.66], 36, 32, () => pulas(bulat(0, 0, 1.8), NYALA)),
  ruko: bangun(
    [3.2, 1.7],
    [BAHAN.kuning, BAHAN.toska, BAHAN.jambon].flatMap((bahan, i) => {
      // The centres are -2, 0 and 2 and each shop reaches 1 to either side, so the row has no
      // gaps. The middle one is 0.3 taller; the tank and the box after the loop stand on the outer
      // roofs at 3.2.
      const u = (i - 1) * 2;
      // `flatMap` removes one level of nesting, and `tenda` is spread so that its parts lie beside
      // the building in the same list. The goods are two rows of four: item 5 lands at x -28, y 0.
      // Adding `i` to the colour index keeps neighbouring shops from showing the same sequence.
      return [
        padat(
          balok([u - 1, u + 1], 1.2, [0, 3.2 + (i % 2) * 0.3]),
          bahan,
          tambal('sisi', petak([u - 0.8, u + 0.8], [0.05, 1.4]), NYALA),
          cap(
            'sisi',
            [u, 0.45],
            ulang(8, (j) => pulas(persegi((j % 4) * 34 - 62, (j >> 2) * 34 - 34, 22, 26, 4), cerah(i + j)[1])),
          ),
          cap('sisi', [u, 2.5], deretJendela(2, 1, 84, 110, i + 11)),
          cap('belakang', [0, 1.8], deretJendela(2, 2, 90, 120, 4)),
          tambal('atas', petak([u - 0.82, u + 0.82], 1.02), BAHAN.beton[1]),
        ),
        ...tenda([u - 0.9, u + 0.9], [1.25, 1.65], 1.9, [BAHAN.merah, BAHAN.biru, BAHAN.hijau][i], 5),
      ];
    }),
    tiang(-2, -0.3, [3.2, 3.8], 0.35, BAHAN.langit),
    padat(balok([1.6, 2.4], 0.35, [3.2, 3.6]), BAHAN.baja),
  ),
};

/**
 * The square of 30 stands on its corner, so it reaches 21.2 from its centre; placed at `22 -
 * tinggi`, its tip ends just under the requested height. The pole stops behind the board. `tanda`
 * is added outside the turned group, so the symbol stays upright, and it must be drawn round the
 * origin.
 */
const rambu = (tanda: string) => (_lebar: number, tinggi: number) =>
  bayangTanah(10, 4) +
  kuasBenda.batang(`M0 2V${30 - tinggi}`, BAHAN.baja, 3.4) +
  geser(
    0,
    22 - tinggi,
    taruh(
      kuasBenda.padat(persegi(-15, -15, 30, 30, 4), BAHAN.kuning, {
        bulat: 2,
        corak: gores(persegi(-12.5, -12.5, 25, 25, 2.5), GARIS, 1.1),
      }),
      { putar: 45 },
    ) + tanda,
  );

/**
 * Drawn bending to the right, with the head overlapping the end of the line by one unit so no gap
 * shows. The left sign mirrors this same string, so a change here alters both.
 */
const BELOK = gores('M-4 10V2Q-4 -4 3 -4', GARIS, 3.6) + pulas('M2 -10L10 -4L2 2Z', GARIS);

/**
 * Returns a bare list, so it can serve as the `bagian` of an object or as one part inside
 * `bangun`. The beam's back face, at v 0.02, touches the front of the posts, and each post gets a
 * red mark at its own u. `u0` must be below `u1`, since `balok` limits its edge radius to half the
 * span.
 */
const pagarBaja = (u0: number, u1: number, tiangDi: readonly number[]): Bagian[] => [
  ...tiangDi.map((u) => tiang(u, -0.06, [0, 0.8], 0.08, BAHAN.besi)),
  padat(
    balok([u0, u1], [0.02, 0.1], [0.38, 0.76], 0.03),
    BAHAN.baja,
    cat('sisi', petak([u0, u1], [0.53, 0.6]), BAHAN.baja[2]),
    tiangDi.map((u) => cat('sisi', petak([u - 0.07, u + 0.07], [0.46, 0.68]), BAHAN.merah[1])),
  ),
];

/**
 * `lampu-jalan` is also a key of `KOTA`, there with two arms, so the records can't be merged
 * without losing one. `tembok-batu` lays four stones and then three, the upper row shifted by
 * 0.27, about half a stone, so that its joints fall between those below.
 */
export const PERABOT: Readonly<Record<string, Benda>> = {
  kerucut: bangun([0.34, 0.34], kerucut()),
  'lampu-jalan': lampuJalan([1], 146),
  'pagar-pengaman': { bagian: pagarBaja(-1.7, 1.7, [-0.85, 0.85]) },
  // The dark bands are 12 wide on a body of 11, so they reach both edges. The red reflector lies
  // inside the upper band and must be painted after it.
  patok: () =>
    bayangTanah(9, 4) +
    kuasBenda.padat('M-5.5 2V-40Q0 -47 5.5 -40V2Q0 5 -5.5 2Z', BAHAN.putih, {
      bulat: 3,
      corak:
        pulas(persegi(-6, -36, 12, 12) + persegi(-6, -7, 12, 12), '#2A2430') +
        pulas(persegi(-2.5, -34, 5, 8, 1), BAHAN.merah[1]),
    }),
  pembatas: bangun([0.4, 0.9], barrier()),
  'rambu-kanan': rambu(BELOK),
  'rambu-kiri': rambu(taruh(BELOK, { cermin: true })),
  'rambu-tanjakan': rambu(
    pulas('M-11 7H10V-4Z', GARIS) +
      taruh(
        pulas(
          `${persegi(-6, -5, 12, 4, 1.4)}${persegi(-4, -8, 7, 4, 1.4)}${bulat(-3.4, -1, 1.7)}${bulat(3.4, -1, 1.7)}`,
          GARIS,
        ),
        { x: -1, putar: -27 },
      ),
  ),
  'tembok-batu': bangun(
    [1.15, 0.3],
    deret(7, (i) =>
      padat(
        balok(
          [(i % 4) * 0.55 - 1.1 + (i >> 2) * 0.27, (i % 4) * 0.55 - 0.55 + (i >> 2) * 0.27],
          0.22,
          [(i >> 2) * 0.34, (i >> 2) * 0.34 + 0.34],
          0.1,
        ),
        i % 3 ? BATU_KALI : BAHAN.beton,
      ),
    ),
  ),
  'ujung-pagar': bangun(
    [0.4, 0.15],
    pagarBaja(-0.2, 0.5, [0.25]),
    padat(
      balok([-0.3, -0.2], 0.2, [0, 0.95]),
      BAHAN.kuning,
      cap('belakang', [0, 0.5], gores('M-16 -14l32 -20M-16 12l32 -20M-16 38l32 -20', GARIS, 9)),
    ),
  ),
};
