// A Javanese village in the morning, in centimetres.
import { taruh } from '../../../../lapis';
import { BAHAN, type Bahan, bulat, gores, kutub, persegi, pulas, tabung, ulang } from '../../gaya';
import {
  atap,
  balok,
  corakAnyam,
  corakBata,
  corakPapan,
  dinding,
  jendela,
  type Kotak,
  papanNama,
  pintu,
  tapak,
  tenda,
} from '../bangunan';
import { toples } from '../dagangan';
import { berdiri, KUAS_LATAR as kuas, lembarTema } from '../lembar';
import { bunga, DAUN_MUDA, DAUN_TUA, rimbun } from '../tumbuhan';

const TEMBOK_JAMBON: Bahan = ['#FFEAF0', '#F7C4D2', '#D48CA8'];
const TEMBOK_BIRU: Bahan = ['#EAF9FF', '#B4E0F2', '#74A8CC'];

const semak = (x: number) =>
  rimbun(kuas, x, -24, 38, 28, DAUN_MUDA) + bunga(x - 10, -30, 8, '#FF6A7A') + bunga(x + 14, -20, 7, '#FFFFFF');
/**
 * Centred on x 0 and reaching 2 below the ground. The houses draw it after walls and doors, so
 * that it covers their lower edges.
 */
const pondasi = (lebar: number) =>
  balok(kuas, [-lebar / 2, -22, lebar, 24], BAHAN.batu, corakBata([-lebar / 2, -22, lebar, 24], BAHAN.batu[2]));

/**
 * The roofs come last, the lower one first. It covers the top of the wall from -150 to -140, and
 * the upper one ends at -192, overlapping the lower roof's top at -196.
 */
const rumahJoglo = () =>
  tapak(185) +
  dinding(kuas, [-145, -150, 290, 140], BAHAN.kayuMuda, corakPapan([-145, -150, 290, 140], BAHAN.kayuMuda[2])) +
  pintu(kuas, 0, -20, BAHAN.kayu) +
  jendela(kuas, -88, -114, BAHAN.hijau) +
  jendela(kuas, 88, -114, BAHAN.hijau) +
  kuas.batang('M-160 -146V-20M160 -146V-20', BAHAN.kayu, 10) +
  pondasi(344) +
  atap(kuas, [-186, -196, 372, 56], 190) +
  atap(kuas, [-106, -272, 212, 80], 70);

/**
 * The side wing and its roof come first, because the gable front covers their left end. Wall,
 * gable boards, vent and window share the axis x -56 and have to move together.
 */
const rumahPelana = () =>
  tapak(180) +
  dinding(kuas, [10, -136, 150, 126], TEMBOK_JAMBON) +
  atap(kuas, [-30, -204, 212, 72], 150) +
  kuas.padat('M-156 -10V-160L-56 -252L44 -160V-10Z', TEMBOK_JAMBON, {
    corak: pulas(persegi(-160, -52, 210, 44), TEMBOK_JAMBON[2], 0.6),
  }) +
  kuas.batang('M-176 -150L-56 -262L64 -150', BAHAN.merah, 20) +
  kuas.keping(bulat(-56, -188, 17), BAHAN.krem[0]) +
  gores('M-70 -193h28M-70 -183h28', BAHAN.kayu[2], 3) +
  jendela(kuas, -56, -130, BAHAN.putih) +
  pintu(kuas, 102, -18, BAHAN.toska) +
  pondasi(330) +
  semak(-140);

const rumahBendera = () =>
  tapak(180) +
  dinding(kuas, [-156, -152, 270, 142], TEMBOK_BIRU, corakAnyam([-156, -70, 270, 60], TEMBOK_BIRU[2])) +
  pintu(kuas, -100, -18, BAHAN.kuning) +
  jendela(kuas, 30, -118, BAHAN.biru) +
  pondasi(300) +
  atap(kuas, [-186, -246, 330, 100], 170, ['#B8A0A8', '#8A6468', '#5A3C48']) +
  kuas.batang('M186 0V-276', BAHAN.putih, 5) +
  kuas.padat('M184 -274q-36 -10 -74 4v48q38 -14 74 -4Z', BAHAN.putih, {
    bulat: 3,
    corak: gores('M184 -274q-36 -10 -74 4', BAHAN.merah[1], 48),
  }) +
  semak(128);

function warung(): string {
  // The wall and its planks share this box, so they stay in step.
  const badan: Kotak = [-125, -170, 250, 170];
  // There are three colours for the three strips, at x 52, 72 and 92. A fourth strip would find no
  // colour and throw.
  const renceng = (i: number) => gores(`M${52 + 20 * i} -140v52`, [BAHAN.merah, BAHAN.kuning, BAHAN.biru][i][1], 13);
  // Painted from back to front: the goods stand before the dark opening, and the counter from -70
  // to -57 then hides its lower edge at -66 and the feet of the jars. The awning covers the top of
  // the wall, and the sign overlaps the awning by 2.
  return (
    tapak(150) +
    dinding(kuas, badan, BAHAN.hijau, corakPapan(badan, BAHAN.hijau[2])) +
    kuas.keping(persegi(-106, -150, 212, 84), '#6A4636') +
    ulang(3, renceng) +
    ulang(3, (i) => toples(-80 + 42 * i, -68, [BAHAN.krem, BAHAN.jingga, BAHAN.jambon][i])) +
    balok(kuas, [-120, -70, 240, 13], BAHAN.kayuMuda) +
    tenda(kuas, [-152, -208, 304, 40], 26, BAHAN.biru) +
    papanNama(kuas, 'WARUNG', [-96, -256, 192, 50], BAHAN.kuning, BAHAN.merah[2]) +
    kuas.padat([persegi(112, -44, 42, 44, 14), persegi(123, -56, 20, 16, 4)], DAUN_MUDA)
  );
}

/**
 * Trunk and limbs are one shape in a single call, and the limbs start at -100, inside the trunk
 * that ends at -120, so they join. The fruit comes last to hang in front of the leaves.
 */
const pohonMangga = () =>
  tapak(70) +
  rimbun(kuas, 0, -226, 158, 74, DAUN_TUA) +
  kuas.padat(
    [
      'M-34 2Q-14 -20 -16 -120H16Q14 -20 36 2Z',
      tabung([0, -100, 14], [-24, -160, 10], [-60, -210, 7]),
      tabung([2, -100, 14], [26, -160, 10], [54, -214, 7]),
    ],
    BAHAN.kayu,
  ) +
  rimbun(kuas, 4, -312, 116, 78) +
  rimbun(kuas, -82, -246, 74, 56) +
  rimbun(kuas, 78, -250, 76, 56) +
  [
    [-110, -196],
    [-52, -222],
    [44, -206],
    [112, -208],
    [-20, -290],
    [56, -306],
  ]
    .map(([x, y]) =>
      kuas.padat(tabung([x, y, 10], [x + 2, y + 8, 11], [x - 3, y + 18, 6]), BAHAN.kuning, { bulat: 6, garis: 0.7 }),
    )
    .join('');

/** A banana leaf from the top of the stem, torn by the wind. */
function daunPisang(derajat: number, panjang: number, bahan: Bahan): string {
  // The leaf starts at 0, 0 and a negative angle points upwards. Its middle is raised by 16 and
  // its tip lowered by 14, which makes it arch: at -18 degrees and length 100 the middle is near
  // 48, -35 and the tip near 95, -17.
  const [x, y] = kutub(derajat, panjang);
  const sobek = ulang(3, (i) => `M${x * (0.45 + 0.17 * i)} ${y * (0.5 + 0.15 * i) - 14}l${x * 0.1} 34`);
  const corak = gores(`M0 0Q${x * 0.5} ${y * 0.7 - 40} ${x} ${y + 14}`, bahan[0], 4) + gores(sobek, bahan[2], 3);
  return kuas.padat(tabung([0, 0, 3], [x * 0.5, y * 0.6 - 16, 23], [x, y + 14, 9]), bahan, { corak });
}

/**
 * The leaves are drawn around their own origin and lifted by 180 to the top of the stem, so both
 * values belong together. The fruit sits in three pairs at y -142, -126 and -110, left and right
 * of the hanging stalk.
 */
const pohonPisang = () =>
  tapak(50) +
  kuas.padat(tabung([0, -14, 18], [2, -90, 14], [0, -180, 9]), ['#E6F0A0', '#A8C060', '#6C8A40']) +
  taruh(
    daunPisang(-115, 135, DAUN_TUA) +
      daunPisang(-66, 140, DAUN_TUA) +
      daunPisang(-160, 100, BAHAN.daun) +
      daunPisang(-18, 100, BAHAN.daun) +
      daunPisang(-92, 130, DAUN_MUDA),
    { y: -180 },
  ) +
  kuas.batang('M4 -176q34 0 34 80', DAUN_TUA, 5) +
  ulang(6, (i) =>
    kuas.batang(
      `M36 ${-142 + 16 * Math.floor(i / 2)}q${i % 2 ? 16 : -16} 4 ${i % 2 ? 20 : -20} -14`,
      BAHAN.kuning,
      10,
      0.7,
    ),
  ) +
  kuas.padat('M38 -102q18 12 0 36q-18 -24 0 -36Z', BAHAN.ungu, { bulat: 4 });

/**
 * The line goes up before the clothes, which then cover it. It sags from -150 at the poles to -136
 * in the middle, so the clothes have their upper edges around that height.
 */
const jemuran = () =>
  tapak(140) +
  kuas.bambu([-132, 0], [-136, -160], 10) +
  kuas.bambu([132, 0], [136, -160], 10) +
  kuas.rinci('M-136 -150Q0 -122 136 -150') +
  kuas.padat('M-100 -144l20 8l22 -4l20 22l-14 12l-6 -6v46h-46v-48l-6 6l-12 -14Z', BAHAN.merah, { bulat: 6 }) +
  balok(
    kuas,
    [-26, -137, 70, 98],
    BAHAN.kayu,
    pulas(
      ulang(12, (i) => bulat(-13 + 22 * (i % 3), -124 + 24 * Math.floor(i / 3), 7, 9)),
      BAHAN.krem[1],
    ),
  ) +
  kuas.padat('M60 -139l50 -6l8 66h-24l-8 -36l-4 38h-24Z', BAHAN.biru, { bulat: 6 });

/**
 * The three houses share one frame size. Their parts reach from x -186 to about 188, so little
 * room is left within the 195 on either side.
 */
export const LEMBAR_KAMPUNG = lembarTema('kampung', 916, 150, [
  berdiri('rumah-1', 390, 302, rumahJoglo),
  berdiri('rumah-2', 390, 302, rumahPelana),
  berdiri('rumah-3', 390, 302, rumahBendera),
  berdiri('warung-kecil', 320, 276, warung),
  berdiri('pohon-mangga', 330, 410, pohonMangga),
  berdiri('pohon-pisang', 232, 336, pohonPisang),
  berdiri('jemuran', 296, 184, jemuran),
]);
