// The buildings at both ends of the road, each around the middle of its base.
import type { Gedung2d, KunciGedung } from '../../../../../sv-game/tanjakan/tampilan-2d/dunia/gedung/tabel';
import { geser, gores, pulas, ulang } from '../../../kuas';
import { taruh } from '../../../lapis';
import {
  ARANG,
  BESI,
  BIRU,
  balok,
  bola,
  gelap,
  HIJAU,
  KAYU,
  KROM,
  KUNING,
  MERAH,
  noktah,
  PUTIH,
  pejal,
  petak,
  sudut,
  terang,
  tongkat,
} from '../gaya';
import { MOBIL } from '../kendaraan/mobil';
import { rodaDi } from '../kendaraan/suku';
import {
  atap,
  BAN,
  bangku,
  bendera,
  dinding,
  gulung,
  jam,
  jendela,
  KARDUS,
  KARUNG,
  kanopi,
  mejaBuah,
  palang,
  papanKayu,
  pelana,
  pilar,
  pintu,
  plang,
  rak,
  tong,
  tumpuk,
  warga,
} from './bangunan';
import { batu, huruf, nyala, tanam } from './dasar';
import { TUMBUHAN } from './tumbuhan';

/**
 * Each entry pairs a number with a function that turns one Gedung2d, its name and its wall, roof
 * and accent colours, into a list of drawing strings. The functions share one system of
 * coordinates: x 0 is the middle of the base, y 0 the ground, and up is negative. The lists run
 * from back to front, walls before windows, doors and signs, so moving an entry changes what it
 * covers. Small helpers supply the parts that recur within or between entries. They keep no state;
 * candi is built once when the module loads, while the rest of a building is put together when its
 * function is called with g.
 */
const { kelapa, cemara, potDaun, semak, hibiscus } = TUMBUHAN;

/** A host car without its driver, parked. */
function parkir(nama: keyof typeof MOBIL, x: number, skala: number): string {
  // The body is drawn from its top left corner, so the shift by half the scaled width puts its
  // middle at x, and the shift up by the scaled height puts its lower edge on y 0. The wheels take
  // only their x from rodaPos and stand on y bodi.h, which lands on the same ground line after the
  // shift. A body 400 wide at scale 0.5 and x 90 would start at 90 - 100 = -10 and end at 190. The
  // wheels are joined after the body and so lie over it. A caller that wants the car higher, as
  // pameran does, has to wrap the result in geser.
  const { bodi, rodaPos, rodaR, gayaRoda } = MOBIL[nama];
  return taruh(bodi.isi + rodaPos.map(([rx]) => rodaDi(rx, bodi.h, rodaR, gayaRoda)).join(''), {
    x: x - (bodi.w * skala) / 2,
    y: -bodi.h * skala,
    skala,
  });
}

/**
 * Runs through the cells row by row from the left, as one counter split into column i and row j,
 * and joins what satu returns. With 4 columns and 3 rows, k 5 gives i 1 and j 1, so the hotel's
 * sixth window goes to x -118 + 64 = -54 and y -324 + 62 = -262. Columns come first in the
 * arguments; swapping the two counts changes the reach of i and j and moves cells out of the
 * building. A cell may return an empty string to stay blank: pangkalanTaksi does so where i + j is
 * odd, which leaves a chequered band.
 */
const kisi = (kolom: number, baris: number, satu: (i: number, j: number) => string) =>
  ulang(kolom * baris, (k) => satu(k % kolom, Math.floor(k / kolom)));
/**
 * Draws a tent with its middle at x, r as half its width and h as its height. The two ropes reach
 * the ground 20 beyond the cloth on either side, so r 76 at x 190 gives cloth from 114 to 266 and
 * ropes from 94 to 286; leave that room when placing a neighbour. The control points of the sides
 * lie at 0.45 of the height, where a straight side would be at 0.6, and this makes the cloth sag
 * inwards. The dark opening ends at 0.7 of the height, and the paler triangle on its right is the
 * flap folded back from it.
 */
const tenda = (x: number, r: number, h: number, warna: string) =>
  gores(`M${x - r - 20} 0L${x} ${-h}L${x + r + 20} 0`, PUTIH, 1.5) +
  pejal(
    `M${x - r} 2Q${x - 0.4 * r} ${-0.45 * h} ${x} ${-h}Q${x + 0.4 * r} ${-0.45 * h} ${x + r} 2Z`,
    warna,
    9,
    pulas(`M${x - 0.4 * r} 2L${x} ${-0.7 * h}L${x + 0.4 * r} 2Z`, ARANG) +
      pulas(`M${x} ${-0.7 * h}L${x + 0.4 * r} 2L${x + 0.6 * r} ${-0.15 * h}Z`, terang(warna, 0.4)),
  );
/** One half of a split temple gate; its sheer side is at x 0. */
const candi = pejal(
  `M0 2V-270${'h14v-8h6v46'.repeat(6)}V2Z`,
  '#C8643E',
  6,
  ulang(7, (i) => petak(0, -238 + 38 * i, 130, 9, '#8A8494')),
);
/**
 * The bolt is drawn around its own middle, from -11 to 11 across and -20 to 20 down, so x and y
 * name its centre and not its foot, unlike most shapes here that stand on the ground. At scale 0.9
 * and y -42 it covers y -60 to -24, well inside the front of a charging post. The two on the
 * stasiunDaya sign sit at y -189, the same height as the name, because the board starts at -216
 * and is 54 high; if the board moves, all three have to move with it.
 */
const petir = (x: number, y: number, skala: number, warna: string) =>
  taruh(pulas('M4 -20L-11 3H-1L-4 20L11 -4H1Z', warna), { x, y, skala });

/** The height of its roof line, and its drawing. */
type Rancangan = readonly [tinggi: number, gambar: (g: Gedung2d) => string[]];

/**
 * The Record type demands an entry for every KunciGedung, so a new key needs a drawing before the
 * table compiles. The first number does not bound the shapes: dapurMbg gives 260, yet its puffs of
 * smoke have centres up to y -360. Where a list is indexed by i, it needs at least as many values
 * as ulang counts, or undefined ends up in a coordinate or colour. Offsets must follow the shape
 * beneath: the terminal's three arcs are 172 wide from x -320, so their middles are -234, -62 and
 * 110, just where -234 + 172 * i puts the numbered discs.
 */
export const RANCANGAN: Record<KunciGedung, Rancangan> = {
  dapurMbg: [
    260,
    (g) => [
      balok(170, -310, 36, 90, KROM, 3) + balok(162, -318, 52, 14, BESI),
      ulang(3, (i) => bola(192 + 16 * i, -332 - 14 * i, 11 + 3 * i, PUTIH)),
      dinding(-280, -180, 560, g.dinding, g.aksen),
      atap(-304, -260, 608, 86, 60, g.atap, true),
      jendela(
        -256,
        -132,
        250,
        84,
        PUTIH,
        3,
        1,
        ulang(3, (i) => balok(-240 + 82 * i, -84, 50, 36, KROM, 6) + bola(-215 + 82 * i, -86, 27, PUTIH, 6)),
      ),
      gulung(
        110,
        150,
        130,
        0.3,
        ulang(14, (i) => balok(124 + 64 * (i % 2), -11 - 11 * (i >> 1), 56, 10, KROM, 3)),
      ),
      pintu(24, 56, 112, g.aksen),
      warga(88, { tutup: 'peci', warna: PUTIH, baju: PUTIH, bawah: HIJAU }),
      plang(g.nama, -70, -200, 320, 58, PUTIH, g.aksen),
      geser(
        -70,
        -266,
        bola(0, 0, 36, PUTIH) + bola(-12, -8, 13, '#FFE9B0') + bola(14, -6, 11, HIJAU) + bola(1, 15, 11, '#F08A1E'),
      ),
    ],
  ],
  sekolah: [
    270,
    (g) => [
      dinding(-300, -160, 600, g.dinding, MERAH),
      atap(-322, -236, 644, 82, 70, g.atap),
      ulang(4, (i) => jendela([-278, -184, 112, 206][i], -122, 72, 64, g.aksen, 3, 2)),
      dinding(-90, -210, 180, PUTIH, MERAH),
      pelana(-100, -286, 200, 76, PUTIH, g.atap),
      jam(0, -238, 21),
      plang(g.nama, 0, -174, 200, 50, g.aksen),
      pintu(-44, 44, 112, g.aksen) + pintu(0, 44, 112, g.aksen),
      bendera(-236, 0, 320),
      ulang(2, (i) =>
        warga(110 + 54 * i, {
          tutup: i ? 'kuncir' : 'topi',
          warna: MERAH,
          baju: PUTIH,
          bawah: MERAH,
          ciri: ['pendek', 'dasi'],
        }),
      ),
      tanam(hibiscus, 270, 0, 0.45),
    ],
  ],
  gudangKoperasi: [
    270,
    (g) => [
      dinding(110, -140, 200, gelap(g.dinding, 0.08), g.aksen),
      atap(100, -184, 222, 48, 14, g.atap, true),
      jendela(170, -104, 100, 46, PUTIH, 3),
      dinding(-300, -200, 440, g.dinding, g.aksen),
      pelana(-306, -290, 452, 90, g.dinding, g.atap),
      noktah(-80, -248, 18, PUTIH) + gores('M-92 -254h24M-95 -247h30M-92 -240h24', BESI, 3),
      plang(g.nama, -80, -188, 400, 50, g.aksen),
      gulung(-190, 220, 140, 0.2, tumpuk(-160, 5, 40, 18, KARUNG)),
      tumpuk(-282, 2, 40, 18, KARUNG),
      tumpuk(170, 3, 40, 18, KARUNG),
      pintu(56, 52, 106, g.aksen),
      bendera(286, -180, 110),
    ],
  ],
  pasarDesa: [
    250,
    (g) => [
      dinding(-256, -150, 512, gelap(g.dinding, 0.45)),
      atap(-150, -276, 300, 56, 90, g.atap),
      atap(-284, -226, 568, 76, 110, g.atap),
      ulang(
        3,
        (i) =>
          warga(-170 + 170 * i, {
            tutup: (['hijab', 'caping', 'sanggul'] as const)[i],
            warna: [HIJAU, '#E2BE6A', KUNING][i],
            baju: [KUNING, BIRU, MERAH][i],
            bawah: ARANG,
          }) +
          mejaBuah(
            -230 + 170 * i,
            [
              ['#F2542D', KUNING, HIJAU],
              ['#9B59B6', '#FF8E28', '#8CD04A'],
              [MERAH, '#F0E0B0', '#FF8E28'],
            ][i],
          ) +
          kanopi(-254 + 170 * i, -140, 168, 28, [BIRU, MERAH, HIJAU][i]),
      ),
      ulang(4, (i) => pilar(-255 + 170 * i, -148, 12, KAYU)),
      plang(g.nama, 0, -186, 270, 52, g.dinding, gelap(g.aksen)),
    ],
  ],
  rumah: [
    280,
    (g) => [
      dinding(-210, -250, 230, g.dinding),
      atap(-232, -318, 274, 74, 90, g.atap),
      ulang(2, (i) => jendela(-180 + 100 * i, -218, 66, 58, g.aksen, 2, 2)),
      balok(-218, -146, 246, 12, g.aksen, 3),
      gores(`M-210 -172H20${ulang(16, (i) => `M${-208 + 15 * i} -172v26`)}`, PUTIH, 3),
      dinding(20, -140, 196, terang(g.dinding)),
      atap(8, -194, 224, 58, 40, g.atap),
      gulung(48, 140, 104, 1),
      jendela(-186, -104, 86, 62, g.aksen, 3),
      pintu(-66, 54, 108, g.aksen),
      plang(g.nama, 118, -160, 130, 36, g.aksen),
      tanam(hibiscus, -170, 0, 0.36),
      tanam(potDaun, 14, 0, 0.42),
    ],
  ],
  wisata: [
    270,
    (g) => [
      pejal(
        'M-170 2Q-120 -200 0 -210Q120 -200 170 2Z',
        '#5CA858',
        14,
        petak(-30, -214, 60, 220, g.dinding) +
          gores('M-16 -190v70M2 -160v90M18 -196v60M-10 -90v60M16 -70v50', PUTIH, 4),
      ),
      ulang(4, (i) => bola(-36 + 24 * i, -8, 18, PUTIH)),
      tanam(kelapa, -220, 0, 0.5),
      tanam(kelapa, 226, 0, 0.44, true),
      geser(76, 0, candi),
      taruh(candi, { x: -76, cermin: true }),
      plang(g.nama, 0, -236, 290, 50, g.aksen, ARANG),
      ulang(2, (i) =>
        geser(
          i ? 236 : -236,
          0,
          tongkat('M0 0V-130', KAYU, 4) +
            pejal('M-40 -100V-116L0 -140L40 -116V-100Z', KUNING, 3, petak(-40, -108, 80, 8, MERAH)),
        ),
      ),
      tanam(hibiscus, -170, 0, 0.4),
      tanam(hibiscus, 170, 0, 0.4),
    ],
  ],
  poolTravel: [
    230,
    (g) => [
      petak(-70, -170, 320, 170, gelap(g.dinding, 0.5)),
      parkir('mpv', 90, 0.5),
      pilar(244, -176, 12, KROM),
      pejal('M-84 -164Q90 -250 264 -164Z', g.atap, 6),
      dinding(-250, -200, 186, g.dinding, g.aksen),
      balok(-260, -212, 206, 18, g.aksen, 3),
      jendela(-232, -112, 84, 60, g.aksen),
      kanopi(-246, -142, 112, 22, g.aksen),
      pintu(-128, 48, 108, g.aksen),
      jam(-104, -156, 17),
      plang(g.nama, -70, -232, 320, 54, KUNING, g.aksen),
      ulang(2, (i) => balok(-226 + 36 * i, -38 + 8 * i, 30, 40 - 8 * i, i ? HIJAU : MERAH)),
    ],
  ],
  terminal: [
    250,
    (g) => [
      dinding(190, -290, 100, g.dinding, g.aksen),
      balok(178, -312, 124, 24, g.atap),
      jendela(200, -276, 80, 40, g.aksen, 3),
      jam(240, -192, 26),
      pintu(214, 52, 106, g.aksen),
      dinding(-296, -170, 486, g.dinding),
      jendela(-280, -150, 454, 96, PUTIH, 9),
      parkir('angkot', -150, 0.46),
      bangku(20, 130, '#F08A1E'),
      ulang(4, (i) => pilar(-296 + 160 * i, -180, 12, g.aksen)),
      pejal(`M-320 -164V-190${'q86 -76 172 0'.repeat(3)}V-164Z`, g.atap, 7),
      ulang(3, (i) => bola(-234 + 172 * i, -190, 17, KUNING) + huruf(`${i + 1}`, -234 + 172 * i, -190, 18, 20, ARANG)),
      tongkat('M-150 -240v30M26 -240v30', BESI, 6),
      plang(g.nama, -62, -262, 290, 56, PUTIH, g.aksen),
    ],
  ],
  pangkalanTaksi: [
    220,
    (g) => [
      dinding(-206, -170, 130, g.dinding, g.aksen),
      jendela(-188, -120, 94, 56, g.aksen),
      pilar(204, -170, 10, BESI),
      parkir('sedan', 64, 0.52),
      balok(
        -220,
        -196,
        440,
        40,
        g.atap,
        6,
        kisi(37, 2, (i, j) => ((i + j) % 2 ? '' : petak(-220 + 12 * i, -180 + 12 * j, 12, 12, g.aksen))),
      ),
      plang(g.nama, 0, -222, 350, 54, g.aksen, KUNING),
      bangku(-196, 100),
    ],
  ],
  hotel: [
    360,
    (g) => [
      ulang(
        2,
        (i) =>
          dinding(i ? 130 : -250, -280, 120, gelap(g.dinding, 0.1)) + balok(i ? 124 : -258, -292, 134, 16, g.atap, 3),
      ),
      dinding(-140, -350, 280, g.dinding),
      balok(-152, -362, 304, 18, g.atap, 3),
      kisi(
        4,
        3,
        (i, j) =>
          jendela(-118 + 64 * i, -324 + 62 * j, 44, 42) + balok(-123 + 64 * i, -292 + 62 * j, 54, 12, g.aksen, 2),
      ),
      kisi(2, 3, (i, j) => jendela(i ? 166 : -226, -252 + 70 * j, 60, 44)),
      plang(g.nama, 0, -388, 220, 56, g.atap, KUNING),
      jendela(-70, -104, 140, 102, g.aksen, 4),
      pilar(-104, -110, 12, g.aksen),
      pilar(104, -110, 12, g.aksen),
      kanopi(-128, -138, 256, 28, g.atap),
      tanam(potDaun, -134, 0, 0.5),
      tanam(potDaun, 134, 0, 0.5),
    ],
  ],
  baseCamp: [
    230,
    (g) => [
      tanam(cemara, -210, 0, 0.58),
      tanam(cemara, 60, 0, 0.62),
      tanam(cemara, 210, 0, 0.5),
      dinding(-220, -130, 220, KAYU, gelap(KAYU), papanKayu(-220, -130, 220)),
      pelana(-228, -236, 236, 106, g.dinding, g.atap),
      jendela(-200, -96, 70, 48, g.dinding),
      pintu(-92, 54, 100, g.atap),
      plang(g.nama, -110, -142, 210, 46, gelap(KAYU, 0.4), '#FFE9B0'),
      tenda(190, 76, 120, g.atap),
      tenda(90, 84, 140, '#F08A1E'),
      bendera(8, 0, 250),
      tongkat('M-20 -2l40 -10M20 -2l-40 -10', KAYU, 7),
      nyala(0, -8, 36, 48, 0.2),
    ],
  ],
  puncak: [
    290,
    (g) => [
      pejal(sudut('-20 2, 140 -220 12, 290 2'), gelap(g.dinding, 0.1), 12),
      pejal(
        sudut('-290 2, -170 -150, -130 -170, -50 -310 16, 10 -250, 50 -220, 220 2'),
        g.dinding,
        14,
        pulas('M-50 -310L-30 -200L-70 -130L-10 0H230Z', ARANG, 0.16) +
          pulas('M-130 -210L-90 -228L-70 -200L-40 -232L-6 -204L20 -226L60 -210L-50 -330Z', g.atap) +
          gores('M-150 -20L40 -70L-110 -130L-20 -180', '#E2D2B0', 7),
      ),
      bendera(-50, -298, 80, g.aksen),
      ulang(4, (i) => tanam(cemara, [-250, -204, 214, 256][i], 0, 0.2 + 0.05 * (i % 2))),
      pilar(-90, -110, 10, KAYU),
      pilar(130, -110, 10, KAYU),
      plang(g.nama, 20, -104, 290, 50, gelap(KAYU, 0.3), '#FFE9B0'),
      batu(-150, 0, 34, KROM),
      tanam(semak, 60, 0, 0.36),
    ],
  ],
  stasiunDaya: [
    230,
    (g) => [
      dinding(110, -170, 136, g.dinding, g.aksen),
      jendela(126, -126, 104, 124, PUTIH),
      pilar(-236, -180, 14, PUTIH),
      ulang(3, (i) =>
        geser(
          -170 + 104 * i,
          0,
          gores('M18 -76q30 6 20 54q-10 10 -14 -28', ARANG, 4) +
            balok(-21, -108, 42, 110, PUTIH, 14, petak(-13, -94, 26, 22, ARANG) + petak(-10, -88, 16, 10, '#5CF09A')) +
            petir(0, -42, 0.9, g.aksen),
        ),
      ),
      ulang(5, (i) =>
        pejal(
          sudut(`${-244 + 98 * i} -214, ${-222 + 98 * i} -258, ${-138 + 98 * i} -258, ${-156 + 98 * i} -214`),
          '#2C4A9A',
          2,
          gores(`M${-240 + 98 * i} -236h100m-60 -24l-20 46m50 -46l-20 46`, '#9CC4F0', 1.5),
        ),
      ),
      balok(-260, -216, 520, 54, g.atap, 22),
      huruf(g.nama, 0, -189, 27, 380),
      petir(-220, -189, 1, KUNING),
      petir(220, -189, 1, KUNING),
    ],
  ],
  mal: [
    310,
    (g) => [
      dinding(-310, -260, 620, g.dinding, g.aksen),
      balok(-318, -272, 636, 20, g.atap, 4),
      ulang(4, (i) =>
        geser(
          [-250, -166, 166, 250][i],
          -236,
          balok(-34, 0, 68, 104, ['#FF6FA0', KUNING, '#2FB5B5', '#F08A1E'][i], 3) +
            huruf(['50%', 'BARU', 'FILM', 'KAFE'][i], 0, 52, 20, 56),
        ),
      ),
      ulang(
        2,
        (i) =>
          jendela(i ? 130 : -290, -96, 160, 72, PUTIH, 3, 1, rak(i ? 132 : -288, -64, 156, 2)) +
          kanopi(i ? 122 : -298, -120, 176, 20, g.aksen),
      ),
      pejal('M-118 2V-290Q0 -370 118 -290V2Z', g.atap, 8),
      jendela(
        -100,
        -236,
        200,
        234,
        PUTIH,
        5,
        4,
        ulang(2, (i) => petak(-100, -170 + 59 * i, 200, 14, g.aksen, 0.55)) + petak(-20, -58, 40, 56, ARANG, 0.6),
      ),
      huruf(g.nama, 0, -280, 50, 180, KUNING),
    ],
  ],
  gudangEkspedisi: [
    250,
    (g) => [
      pejal(`M-306 -196${'v-70l204 70'.repeat(3)}Z`, g.atap, 5),
      ulang(3, (i) => jendela(-296 + 204 * i, -236, 60, 26, PUTIH, 3)),
      dinding(
        -306,
        -200,
        612,
        g.dinding,
        BESI,
        gores(
          ulang(44, (i) => `M${-300 + 14 * i} -200V0`),
          BESI,
          1,
          0.3,
        ),
      ),
      plang(g.nama, 0, -176, 400, 48, g.aksen),
      ulang(
        3,
        (i) =>
          gulung(-280 + 170 * i, 140, 122, [0.25, 1, 0.4][i], tumpuk(-258 + 170 * i, 4 - i, 32, 27, KARDUS)) +
          huruf(`0${i + 1}`, -210 + 170 * i, -106, 16, 40, g.aksen),
      ),
      tumpuk(222, 3, 32, 27, KARDUS),
      warga(90, { tutup: 'helm', warna: KUNING, baju: g.aksen, bawah: ARANG }),
    ],
  ],
  tokoGrosir: [
    280,
    (g) => [
      pejal(sudut('-246 -260, -246 -286, -90 -286, -90 -312, 90 -312, 90 -286, 246 -286, 246 -260'), g.atap, 4),
      dinding(-240, -270, 480, g.dinding),
      ulang(5, (i) => jendela(-216 + 92 * i, -250, 62, 44, g.aksen)),
      gulung(-216, 432, 120, 0.1, rak(-206, -92, 412, 4)),
      pilar(0, -130, 16, g.dinding),
      kanopi(-256, -142, 512, 24, g.aksen),
      plang(g.nama, 0, -170, 360, 52, g.aksen),
      tumpuk(-226, 3, 32, 27, KARDUS),
      tumpuk(140, 3, 40, 18, KARUNG),
      tumpuk(40, 2, 28, 26, bola(0, -13, 14, '#7CC83A')),
    ],
  ],
  posAmbulans: [
    230,
    (g) => [
      tongkat('M-170 -200V-310M-184 -290h28M-180 -272h20', BESI, 4),
      pejal('M100 -206V-230Q120 -256 140 -230V-206Z', MERAH, 5),
      dinding(-206, -200, 412, g.dinding, g.aksen),
      balok(-218, -212, 436, 20, g.atap, 4),
      gulung(
        -10,
        196,
        122,
        0.3,
        tongkat('M40 -36H140M56 -36L120 -4M120 -36L56 -4', KROM, 4) + balok(36, -48, 108, 11, '#F08A1E'),
      ),
      jendela(-188, -108, 84, 56, g.aksen),
      pintu(-86, 52, 108, g.aksen),
      plang(g.nama, 30, -164, 310, 46, g.aksen),
      palang(-162, -162, 27, g.aksen),
    ],
  ],
  rumahSakit: [
    330,
    (g) => [
      dinding(-286, -250, 572, gelap(g.dinding, 0.05), g.aksen),
      balok(-296, -262, 592, 16, g.atap, 3),
      kisi(
        2,
        3,
        (i, j) =>
          jendela(i ? 134 : -266, -226 + 68 * j, 132, 40, PUTIH, 4) +
          petak(i ? 114 : -286, -176 + 68 * j, 172, 5, g.aksen),
      ),
      dinding(-114, -330, 228, g.dinding),
      balok(-124, -342, 248, 16, g.atap, 3),
      palang(0, -356, 38, g.aksen),
      plang(g.nama, 0, -282, 280, 50, g.aksen),
      kisi(3, 2, (i, j) => jendela(-92 + 66 * i, -240 + 52 * j, 52, 34)),
      jendela(-64, -100, 128, 98, KROM),
      pilar(-96, -110, 10, KROM),
      pilar(96, -110, 10, KROM),
      plang('IGD', 0, -122, 220, 34, MERAH),
      tanam(semak, -160, 0, 0.36),
      tanam(semak, 160, 0, 0.36),
    ],
  ],
  garasi: [
    250,
    (g) => [
      dinding(100, -124, 136, gelap(g.dinding, 0.15), KAYU, papanKayu(100, -124, 136)),
      atap(92, -160, 158, 40, 8, '#A8704A', true),
      jendela(140, -96, 60, 42, KAYU, 3, 2),
      dinding(-236, -180, 350, g.dinding, KAYU, papanKayu(-236, -180, 350)),
      pelana(-240, -274, 358, 94, '#A8563A', g.atap),
      rodaDi(-61, -212, 21, { jari: 10, putih: true }),
      gulung(-196, 270, 124, 0.12, parkir('klasik', -61, 0.48)),
      taruh(plang(g.nama, 0, 0, 340, 46, '#F4E4C0', g.aksen), { x: -61, y: -170, putar: -2 }),
      ulang(5, (i) => geser(-222, -12 * i, BAN)),
      tong(130, MERAH),
      tong(164, HIJAU),
      ulang(3, (i) => geser(214, -12 * i, BAN)),
    ],
  ],
  pameran: [
    290,
    (g) => [
      pejal(
        'M-130 -240Q-120 -366 0 -366T130 -240Z',
        '#7CC4D8',
        10,
        gores('M0 -366Q-70 -340 -74 -240M0 -366Q70 -340 74 -240M0 -366V-240M-120 -310H120', PUTIH, 3),
      ),
      dinding(-304, -210, 608, g.dinding),
      balok(-316, -222, 632, 18, g.atap, 3),
      ulang(
        2,
        (i) =>
          jendela(
            i ? 130 : -290,
            -150,
            160,
            126,
            g.aksen,
            1,
            1,
            geser(0, -26, parkir(i ? 'klasik' : 'sport', i ? 210 : -210, 0.33)),
          ) + bendera(i ? 262 : -290, -220, 80),
      ),
      jendela(-46, -130, 92, 128, g.aksen),
      ulang(4, (i) => pilar([-108, -66, 66, 108][i], -190, 22, PUTIH)),
      pelana(-170, -290, 340, 64, PUTIH, g.atap),
      plang(g.nama, 0, -202, 350, 48, g.aksen),
      pulas('M-46 -8H46L60 2H-60Z', MERAH),
    ],
  ],
};
