// Plants, at 100 pixels a metre.
import { bulat, geser, gores, pulas, ulang } from '../../../kuas';
import { diRuas, kutub, pendar, type Ruas, sapuan, tabung } from '../../../kuas-padat';
import { b, taruh } from '../../../lapis';
import { balok, bola, gelap, noktah, PUTIH, pejal, sudut, terang, tongkat } from '../gaya';
import { antara, type Benda, benda, gumpalan, nyala } from './dasar';

const [KULIT_KAYU, HANGUS] = ['#86583A', '#33262C'];

/**
 * Centre and radii of one clump, measured from the foot of the trunk. The y axis points down, so
 * anything above the ground is negative.
 */
type Rumpun = readonly [x: number, y: number, rx: number, ry: number];

/** Clumps of foliage, the first ones deepest in the shade. */
const rimbun = (warna: string, daftar: readonly Rumpun[], bintik = terang(warna, 0.3)) =>
  ulang(daftar.length, (i) => {
    const [x, y, rx, ry] = daftar[i];
    // The leaf count follows the clump's width: rx 88 gives 18 leaves. Leaves 0, 3, 6 and so on
    // are darker than the foliage and the rest take the fleck colour.
    const daun = ulang(Math.round(rx / 5), (j) =>
      taruh(pulas(bulat(0, 0, 8, 4), j % 3 ? bintik : gelap(warna, 0.25), 0.75), {
        x: x + antara(-0.8, 0.7, j, i, 1) * rx,
        y: y + antara(-0.8, 0.4, j, i, 2) * ry,
        putar: antara(-50, 30, j, i, 3),
      }),
    );
    // Shade fades with list position: five clumps are darkened by 0.24, 0.18, 0.12, 0.06 and 0, so
    // the last one shows the plain colour. The cap of 18 matters for tall clumps, as ry 72 would
    // otherwise give 24.
    return pejal(
      gumpalan(x, y, rx, ry, i + 1),
      gelap(warna, 0.3 * (1 - (i + 1) / daftar.length)),
      Math.min(18, ry / 3),
      daun,
    );
  });

/**
 * The limbs are joined into one path string, so pejal receives trunk and branches as a single
 * shape in one colour.
 */
const batang = (warna: string, ...dahan: Ruas[][]) => pejal(dahan.map((satu) => tabung(...satu)).join(''), warna, 6);

function pohon(w: number, h: number, warna: string, tebal: number, daftar: readonly Rumpun[], bintik?: string): Benda {
  // Height of the fork. As heights are negative, the maximum finds the lowest clump: for mahoni
  // that is -280 + 35 = -245, and 0.7 of it puts the fork at -171.5. An empty list would give
  // -Infinity, so a tree needs at least one clump.
  const cabang = 0.7 * Math.max(...daftar.map(([, y, , ry]) => y + ry / 2));
  // One branch per clump, from the fork to the clump's centre, thinning from 0.6 to 0.2 of the
  // trunk's measure. The middle point covers 55% of the way across but only 35% of the climb, so
  // the branch leaves sideways and then bends up.
  const dahan = daftar.map(([x, y]): Ruas[] => [
    [0, cabang, 0.6 * tebal],
    [0.55 * x, (1.3 * cabang + 0.7 * y) / 2, 0.4 * tebal],
    [x, y, 0.2 * tebal],
  ]);
  // Wood goes down before foliage, so the leaves hide the branch tips. The trunk starts at y 10, a
  // little below the ground line.
  return benda(
    w,
    h,
    batang(
      KULIT_KAYU,
      [
        [0, 10, 1.5 * tebal],
        [-4, cabang / 2, 0.85 * tebal],
        [0, cabang, 0.8 * tebal],
      ],
      ...dahan,
    ),
    rimbun(warna, daftar, bintik),
  );
}

/** A feathered frond that leaves the origin at an angle and droops. */
function pelepah(derajat: number, panjang: number, warna: string): string {
  const [x, y] = kutub(derajat, panjang);
  // The droop grows with sideways reach. At 0 degrees and length 200 the middle rises to (110,
  // -26) while the tip sinks to (200, 44); a frond that points straight up has almost no x and
  // stays nearly straight.
  const ruas: Ruas[] = [
    [0, 0, 4],
    [0.55 * x, 0.6 * y - 0.13 * Math.abs(x), 3],
    [x, 0.95 * y + 0.22 * Math.abs(x), 1],
  ];
  const anak = (sisi: number) =>
    ulang(15, (i) => {
      // Leaflets start at 0.12, leaving a bare stalk. Their bases span 0.08 of the rib but follow
      // one another at steps of about 0.059, so neighbours overlap and leave no gaps.
      const t = 0.12 + (0.88 * i) / 15;
      const [[x0, y0], [x1, y1]] = [diRuas(ruas, t), diRuas(ruas, t + 0.08)];
      const r = panjang * (0.08 + 0.14 * Math.sin(Math.PI * t));
      // The leaflet points 48 degrees away from the rib's local direction, with sisi (1 or -1)
      // choosing the side. Its tip is then lowered by 0.35 of its length, so both sides hang.
      const [ux, uy] = kutub((Math.atan2(y1 - y0, x1 - x0) * 180) / Math.PI + 48 * sisi, r, [x0, y0]);
      return `M${b(x0)} ${b(y0)}L${b(ux)} ${b(uy + 0.35 * r)}L${b(x1)} ${b(y1)}Z`;
    });
  // With y pointing down, a positive turn faces the sky on a frond that leans left, and a negative
  // one on a frond that leans right. The lower side is painted first and darker, then the lit
  // side, then the rib over both.
  const atas = x < 0 ? 1 : -1;
  return (
    pulas(anak(-atas), gelap(warna, 0.18)) + pulas(anak(atas), warna) + pulas(tabung(...ruas), terang(warna, 0.35))
  );
}

function palem(
  w: number,
  h: number,
  ruas: Ruas[],
  kulit: string,
  daun: string,
  panjang: number,
  arah: number[],
  buah: string,
): Benda {
  // The last point of the trunk carries the crown. Fronds and fruit are drawn around the origin
  // and moved there together, so buah takes offsets from the crown, not from the ground.
  const [x, y] = ruas[ruas.length - 1];
  // Rings run from edge to edge of the trunk, since the third value of a Ruas is its half width.
  // The control point at 9 makes each arc sag by 4.5.
  const cincin = ulang(18, (i) => {
    const [cx, cy, r] = diRuas(ruas, i / 18);
    return gores(`M${b(cx - r)} ${b(cy)}q${b(r)} 9 ${b(2 * r)} 0`, gelap(kulit, 0.35), r / 4);
  });
  // The order of arah is the paint order, so later fronds cover earlier ones. The width w also
  // feeds the variation in length, so resizing a palm can change its fronds too.
  const tajuk = ulang(arah.length, (i) =>
    pelepah(arah[i], panjang * antara(0.88, 1, i, w), i % 3 ? terang(daun, 0.05 * (i % 3)) : gelap(daun, 0.18)),
  );
  return benda(w, h, pejal(tabung(...ruas), kulit, 6, cincin), geser(x, y, tajuk + buah));
}

const ARAH_KELAPA = [-100, -62, -132, 150, 32, -28, -158, 178, 4];
const BUTIR = bola(-16, 16, 15, '#7FA832') + bola(16, 16, 15, '#C9A032') + bola(0, 28, 15, '#6B9A2E');
const tandan = (x: number, y: number) =>
  bola(x, y, 22, '#A32C18') +
  ulang(9, (i) => noktah(x + antara(-14, 14, i, 1), y + antara(-14, 14, i, 2), 5, i % 2 ? '#FF8E28' : '#E0501C'));

/**
 * The trunk narrows from 34 to 25 and swells again to 31 under the crown. This palm stands outside
 * TUMBUHAN and is imported by name for the estate.
 */
export const SAWIT = palem(
  500,
  600,
  [
    [0, 10, 34],
    [4, -190, 25],
    [0, -370, 31],
  ],
  '#77553A',
  '#37903F',
  240,
  [-90, -70, -112, -50, -132, 150, 30, -28, -152, 172, 8, -8, -174],
  tandan(-24, 26) + tandan(24, 30),
);

/** Blades that fan out of one root. */
const bilah = (jumlah: number, tinggi: number, lebar: number, tebal: number, warna: string, benih: number) =>
  ulang(jumlah, (i) => {
    // Position across the fan, from -1 at the left edge to 1 at the right; lebar is therefore half
    // the full spread.
    const u = antara(-1, 1, i, benih);
    // Blades shorten towards the edges: the factor is 1 in the middle and 0.55 at u = 1 or -1. For
    // a height of 74 an edge blade reaches at most about 41.
    const t = tinggi * (1 - 0.45 * u * u) * antara(0.7, 1, i, benih, 1);
    // Roots stay within a quarter of the spread while tips use it in full, which makes the tuft
    // open upwards. The first half of the blades is darker and painted first, so it reads as the
    // back.
    return sapuan(
      [0.25 * u * lebar, 4],
      [0.5 * u * lebar, -0.62 * t],
      [u * lebar, -t],
      tebal,
      i < jumlah / 2 ? gelap(warna, 0.22) : terang(warna, 0.08 * (i % 3)),
    );
  });

/**
 * Five petals, 72 degrees apart. For r 14 their centres lie 8.4 out with radius 7, so the flower
 * reaches 15.4, slightly beyond r.
 */
const bunga = (x: number, y: number, r: number, warna: string) =>
  pulas(
    ulang(5, (i) => bulat(...kutub(72 * i, 0.6 * r, [x, y]), 0.5 * r)),
    warna,
  ) + noktah(x, y, 0.3 * r, '#FFE066');
/**
 * The rim spans y -52 to -39 and covers the top of the body. Pots are painted after their plants,
 * so the rim also hides the blade roots, which potDaun lifts by 48.
 */
const pot = (warna: string) =>
  pejal(sudut('-27 -44, 27 -44, 19 2, -19 2'), warna, 5) + balok(-32, -52, 64, 13, warna, 5);

const daunPisang = (derajat: number, i: number) => {
  const [x, y] = kutub(derajat, 170);
  const ruas: Ruas[] = [
    [0, 0, 3],
    [0.35 * x, 0.5 * y - 12, 24],
    [0.7 * x, 0.85 * y - 10, 26],
    [x, y + 0.25 * Math.abs(x), 4],
  ];
  const urat = ulang(7, (j) =>
    geser(diRuas(ruas, 0.2 + j / 10)[0], diRuas(ruas, 0.2 + j / 10)[1], gores('M0 0l8 28', '#1F6B30', 2)),
  );
  // The midrib reuses the leaf's own points with the width set to 2 throughout, so it follows the
  // blade whatever its bend.
  return pejal(
    tabung(...ruas),
    i % 2 ? '#5DBB46' : '#3E9E40',
    5,
    urat + pulas(tabung(...ruas.map(([px, py]): Ruas => [px, py, 2])), '#C4E88A'),
  );
};

const retakBara = (d: string) => gores(d, '#FF5A1A', 6, 0.8) + gores(d, '#FFD23F', 2);
/**
 * The bare tree is built once and shared by the burnt, burning and leaning entries. Side limbs
 * start on or beside points of their parent, such as (66, -280) on the right branch, so moving a
 * limb means moving its offshoots as well.
 */
const GUNDUL =
  batang(
    HANGUS,
    [
      [0, 10, 30],
      [-8, -150, 17],
      [8, -290, 11],
      [-6, -410, 2],
    ],
    [
      [-8, -160, 10],
      [-70, -230, 7],
      [-96, -330, 2],
    ],
    [
      [2, -230, 9],
      [66, -280, 6],
      [104, -366, 2],
    ],
    [
      [-66, -226, 5],
      [-104, -236, 4],
      [-134, -268, 1],
    ],
    [
      [66, -280, 5],
      [104, -278, 3],
      [132, -300, 1],
    ],
    [
      [6, -310, 5],
      [-30, -340, 4],
      [-44, -384, 1],
    ],
  ) + retakBara('M-4 -30l6 -26l-12 -24l6 -30');

/**
 * Entries are drawn around a foot at the origin, with the first two numbers giving the size of the
 * box. The index type accepts any name, so renaming one of the eight keys that zona.ts takes out
 * must be done there too.
 */
export const TUMBUHAN: Readonly<Record<string, Benda>> = {
  angsana: pohon(
    400,
    500,
    '#55B040',
    19,
    [
      [-105, -270, 88, 72],
      [108, -280, 86, 72],
      [20, -400, 115, 92],
      [-70, -360, 92, 76],
      [30, -300, 96, 70],
    ],
    '#FFE066',
  ),
  mahoni: pohon(300, 560, '#2F8F4A', 17, [
    [-60, -280, 82, 70],
    [64, -310, 78, 78],
    [8, -470, 80, 84],
    [-40, -390, 88, 80],
    [24, -330, 80, 66],
  ]),
  trembesi: pohon(640, 470, '#459E42', 27, [
    [-215, -285, 100, 52],
    [215, -290, 100, 52],
    [120, -355, 125, 66],
    [0, -395, 140, 68],
    [-125, -350, 125, 66],
    [0, -315, 115, 52],
  ]),
  trembesiMuda: pohon(340, 360, '#74BE48', 11, [
    [86, -240, 78, 46],
    [-86, -236, 78, 46],
    [0, -292, 106, 60],
  ]),
  ketapang: pohon(
    440,
    500,
    '#4AA552',
    15,
    [
      [-110, -240, 104, 34],
      [110, -246, 104, 34],
      [70, -330, 96, 33],
      [-70, -336, 96, 33],
      [0, -408, 104, 32],
      [0, -464, 56, 28],
    ],
    '#F08A3A',
  ),
  ketapangKecil: pohon(
    280,
    310,
    '#6DB84E',
    9,
    [
      [60, -160, 74, 26],
      [-60, -166, 74, 26],
      [0, -222, 90, 26],
      [0, -274, 50, 24],
    ],
    '#E8603A',
  ),
  kelapa: palem(
    420,
    660,
    [
      [0, 10, 20],
      [-16, -250, 13],
      [12, -490, 11],
    ],
    '#A67C50',
    '#46A840',
    185,
    ARAH_KELAPA,
    BUTIR,
  ),
  kelapaPantai: palem(
    640,
    600,
    [
      [0, 10, 21],
      [86, -200, 13],
      [124, -430, 11],
    ],
    '#BC9462',
    '#62B83E',
    180,
    ARAH_KELAPA,
    BUTIR,
  ),
  aren: palem(
    340,
    520,
    [
      [0, 10, 24],
      [0, -150, 22],
      [0, -290, 26],
    ],
    '#463A38',
    '#2C7F4A',
    210,
    [-90, -72, -108, -56, -124, -42, -138],
    ulang(5, (i) => gores(`M${10 * i - 20} 6q${8 * i - 16} 40 ${6 * i - 12} 90`, '#A8B048', 6)),
  ),
  semak: benda(
    200,
    112,
    rimbun('#4DAA44', [
      [48, -36, 48, 42],
      [-48, -34, 48, 40],
      [0, -54, 60, 54],
    ]),
  ),
  hibiscus: benda(
    190,
    150,
    rimbun('#2F8F4A', [
      [42, -44, 48, 48],
      [-42, -44, 48, 48],
      [0, -80, 60, 64],
    ]),
    ulang(7, (i) => bunga(-60 + 20 * i, -40 - 60 * Math.sin(i / 2) * (i % 2 ? 1.3 : 0.5), 14, '#F2384F')),
  ),
  pagarHijau: benda(
    260,
    106,
    balok(
      -126,
      -100,
      252,
      110,
      '#3A9A48',
      22,
      ulang(70, (i) =>
        pulas(bulat(antara(-120, 120, i, 1), antara(-96, 0, i, 2), 8, 4.5), i % 2 ? '#6CC456' : '#287A3C'),
      ),
    ),
  ),
  rumput: benda(130, 76, bilah(22, 74, 60, 8, '#6CBB44', 2)),
  padi: benda(
    170,
    120,
    bilah(26, 112, 66, 6, '#9CC840', 5),
    ulang(6, (i) =>
      taruh(
        gores('M0 0Q2 -120 34 -96', '#C9B840', 2) +
          ulang(6, (j) => noktah(14 + 5 * j, -97 + 1.1 * (j - 2) ** 2 * 1.6, 4.5, '#F7D548')),
        { putar: (i >> 1) * 12, cermin: i % 2 === 1 },
      ),
    ),
  ),
  pandan: benda(
    260,
    240,
    tongkat('M0 -70L-34 0M0 -70L30 0M0 0V-110M0 -80L-44 -120M0 -80L46 -126', '#9A7A50', 12),
    geser(-44, -116, bilah(16, 100, 80, 13, '#3F9E5A', 3)),
    geser(46, -122, bilah(16, 110, 78, 13, '#58B456', 7)),
    bola(0, -104, 16, '#F08A2A', 19),
  ),
  cemara: benda(
    260,
    540,
    tongkat('M0 0V-300', KULIT_KAYU, 20),
    ulang(6, (i) => {
      // Six tiers, painted from the lowest up. Radius falls from 122 to 37 while the base climbs
      // from -100 to -410; a tier is 125 high but the step is only 62, so neighbours overlap by
      // about half.
      const [r, y] = [122 - 17 * i, -100 - 62 * i];
      // The hem is four scallops, each moving left by r/4 twice and returning to the same height.
      // Together they cover 2r, from (r, y) to (-r, y), where the last curve climbs back to the
      // apex. Changing the count or the fractions would break that match.
      return pejal(
        `M0 ${y - 125}Q${0.3 * r} ${y - 50} ${r} ${y}${ulang(4, () => `q${-r / 6} 4 ${-r / 4} -12q${-r / 10} 18 ${-r / 4} 12`)}Q${-0.3 * r} ${y - 50} 0 ${y - 125}Z`,
        terang('#287F56', 0.035 * i),
        9,
      );
    }),
  ),
  pisang: benda(
    360,
    350,
    geser(
      0,
      -170,
      ulang(5, (i) => daunPisang([-95, -58, -128, -22, -162][i], i)),
    ),
    pejal(tabung([0, 10, 19], [-3, -90, 14], [0, -176, 9]), '#9CB850', 5),
    tongkat('M0 -168Q40 -180 42 -96', '#7A9A3A', 5),
    ulang(9, (i) =>
      sapuan(
        [42, -122 - 13 * Math.floor(i / 3)],
        [30 + 13 * (i % 3), -122 - 13 * Math.floor(i / 3)],
        [22 + 21 * (i % 3), -140 - 13 * Math.floor(i / 3)],
        10,
        '#F7D23A',
      ),
    ),
    bola(42, -92, 9, '#8E2A55', 15),
  ),
  bambu: benda(
    320,
    520,
    ulang(7, (i) => {
      // Stepping by 3 modulo 7 visits the seven slots once each in the order 0, 3, 6, 2, 5, 1, 4,
      // so u runs -1, 0, 1, -1/3 and so on. Canes painted one after another are thus not
      // neighbours.
      const u = (((3 * i) % 7) - 3) / 3;
      const ruas: Ruas[] = [
        [36 * u, 10, 8],
        [52 * u, -250, 6],
        [104 * u, -490 + 70 * u * u, 2],
      ];
      const di = (t: number, isi: string, putar = 0) =>
        taruh(isi, { x: diRuas(ruas, t)[0], y: diRuas(ruas, t)[1], putar });
      const daun = (j: number) =>
        ulang(3, (k) =>
          taruh(sapuan([0, 0], [24, -5], [50, 2], 11, (j + k) % 2 ? '#68BE48' : '#3C9A45'), { putar: 32 * k - 32 }),
        );
      // Joints sit at 0 to 0.6 along the cane and leaves at 0.5 to 0.98, so only the upper half is
      // leafy. Odd sprays point right at 12 degrees, even ones left at 168.
      return (
        pejal(tabung(...ruas), i % 2 ? '#A9C24E' : '#78A83E', 3) +
        ulang(7, (j) => di(j / 10, gores('M-7 0H7', '#4C7A2A', 3))) +
        ulang(7, (j) => di(0.5 + j / 12.5, daun(j), j % 2 ? 12 : 168))
      );
    }),
  ),
  potBunga: benda(
    110,
    130,
    rimbun('#3C9A45', [[0, -78, 46, 38]]),
    ulang(5, (i) => bunga(-34 + 17 * i, -84 - 24 * (i % 2), 12, i % 2 ? '#FF6FB0' : PUTIH)),
    pot('#D06A3A'),
  ),
  potDaun: benda(130, 160, geser(0, -48, bilah(13, 108, 56, 18, '#35A060', 4)), pot('#3F86C9')),
  pohonHangus: benda(290, 420, GUNDUL),
  pohonApi: benda(
    330,
    520,
    nyala(0, -250, 190, 260, 0.1),
    GUNDUL,
    nyala(-88, -250, 100, 140, 0.5),
    nyala(92, -280, 100, 150, 0.8),
    nyala(0, 0, 90, 100, 0.3),
  ),
  pohonMiring: benda(520, 380, taruh(GUNDUL, { y: 8, putar: 26, skala: 0.86 })),
  batangHangus: benda(
    280,
    104,
    batang(
      HANGUS,
      [
        [-110, -22, 24],
        [0, -26, 22],
        [112, -20, 19],
      ],
      [
        [-20, -36, 9],
        [4, -70, 6],
        [34, -98, 2],
      ],
    ),
    bola(-120, -22, 11, '#7A5038', 20),
    retakBara('M-70 -24l30 -8l22 10l34 -6M50 -18l30 -6'),
  ),
  semakHangus: benda(
    170,
    124,
    ulang(9, (i) =>
      taruh(tongkat('M0 0Q-6 -50 4 -112M-2 -50l-18 -30M-1 -70l18 -22', i % 2 ? '#5A4438' : HANGUS, 5), {
        putar: 12 * i - 48,
        skala: antara(0.7, 1, i, 3),
      }),
    ),
  ),
  tunggulApi: benda(
    150,
    96,
    pendar(0, -44, 60, '#FF7A1F', 0.5, 44),
    pejal(sudut('-68 2, -36 -24, -32 -76, -14 -58, 0 -90, 14 -60, 32 -72, 36 -24, 68 2'), HANGUS, 6),
    retakBara('M-12 -50l6 20l-10 20M16 -48l-4 22l10 14'),
  ),
};
