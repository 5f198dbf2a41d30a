// A tea estate in the highlands, in centimetres.
import { BAHAN, type Bahan, bulat, geser, gores, pulas, tabung, ulang } from '../../gaya';
import {
  atap,
  atapJerami,
  balok,
  corakAnyam,
  corakPapan,
  dinding,
  jendela,
  type Kotak,
  papanNama,
  pintu,
  tapak,
} from '../bangunan';
import { berdiri, KUAS_LATAR as kuas, lembarTema } from '../lembar';
import { DAUN_MUDA, DAUN_TUA, daun, gumpalan, rimbun } from '../tumbuhan';

const CEMARA: Bahan = ['#74C49A', '#2F8468', '#1A5450'];
const IJUK: Bahan = ['#A8907E', '#6E5648', '#43322E'];

/** A bush that is plucked flat, with new tips standing on it. */
const perdu = (x: number, y: number, rx: number, bahan: Bahan) =>
  rimbun(kuas, x, y, rx, 38, bahan) +
  pulas(
    ulang(Math.floor(rx / 14), (i) =>
      [-125, -55].map((arah) => daun(x - rx + 22 + i * 25, y - 26 - (i % 2) * 7, 20, arah)).join(''),
    ),
    '#E8FA9A',
  );

function pondok(): string {
  // The floor is 40 above the ground; the posts fill the gap and the porch board hides where they
  // meet the wall.
  const badan: Kotak = [-150, -180, 300, 140];
  // Smoke and chimney come before the roof, which covers the chimney's foot. The railing stops at
  // x 16 to leave the way to the door free. Both steps are centred on the door's x 70: the upper
  // spans 34 to 106, the lower 26 to 114, and it ends at ground level.
  return (
    tapak(190) +
    pulas(gumpalan(112, -312, 34, 16, 7).join(''), '#FFFFFF', 0.85) +
    balok(kuas, [76, -292, 30, 70], BAHAN.batu) +
    kuas.batang('M-134 -40V-4M134 -40V-4M-50 -40V-4', BAHAN.kayu, 14) +
    dinding(kuas, badan, BAHAN.putih, corakPapan(badan, BAHAN.putih[2])) +
    jendela(kuas, -84, -146, BAHAN.hijau) +
    pintu(kuas, 70, -46, BAHAN.hijau) +
    balok(kuas, [-168, -50, 336, 14], BAHAN.kayu) +
    kuas.batang(`M-162 -84H16${ulang(7, (i) => `M${-158 + 28 * i} -84v32`)}`, BAHAN.kayuMuda, 6, 0.7) +
    ulang(2, (i) => balok(kuas, [34 - 8 * i, -34 + 17 * i, 72 + 16 * i, 17], BAHAN.batu)) +
    atap(kuas, [-196, -266, 392, 90], 230, ['#8FD8C0', '#3E9A86', '#246660']) +
    papanNama(kuas, 'TEH', [-46, -226, 92, 44], BAHAN.krem, BAHAN.hijau[2])
  );
}

/** A shade tree with a flat crown in tiers. */
const sengon = () =>
  tapak(70) +
  kuas.padat(
    [
      tabung([0, -17, 20], [-10, -150, 13], [6, -290, 10], [0, -430, 6]),
      tabung([-8, -190, 9], [-60, -260, 7], [-110, -300, 5]),
      tabung([2, -250, 8], [60, -310, 6], [104, -356, 5]),
    ],
    ['#EADCC8', '#B49A82', '#7A6252'],
  ) +
  rimbun(kuas, -104, -316, 88, 38) +
  rimbun(kuas, 100, -370, 92, 40) +
  rimbun(kuas, -20, -420, 140, 44, DAUN_TUA) +
  rimbun(kuas, 0, -460, 104, 40, DAUN_MUDA) +
  perdu(30, -34, 70, DAUN_TUA);

function tingkatCemara(i: number): string {
  // From the bottom tier to the top one the half width falls from 126 to 38 and the base rises
  // from -90 to -418. A seventh tier would get a negative width.
  const [lebar, y] = [126 - 22 * i, -90 - 82 * i];
  // Five scallops of 0.4 lebar make up the full width of 2 lebar, so the fringe ends exactly at
  // the left corner. Another count needs another step.
  const rumbai = ulang(5, () => `q${-lebar * 0.2} 30 ${-lebar * 0.4} 0`);
  const jarum = gores(
    ulang(4, (k) => `M${(k - 1.5) * lebar * 0.2} ${y - 46}l${(k - 1.5) * lebar * 0.16} 40`),
    CEMARA[0],
    4,
    0.6,
  );
  // A tier is 124 high but the next starts just 82 further up, so they overlap by 42 and no trunk
  // shows between them.
  return kuas.padat(
    `M0 ${y - 124}Q${lebar * 0.35} ${y - 44} ${lebar} ${y}${rumbai}Q${-lebar * 0.35} ${y - 44} 0 ${y - 124}Z`,
    CEMARA,
    { bulat: 16, corak: jarum },
  );
}

/**
 * The index counts from the ground up, so each higher tier lies over the tip of the one below. The
 * lowest covers the top of the trunk.
 */
const cemara = () => tapak(70) + balok(kuas, [-14, -100, 28, 100], BAHAN.kayu) + ulang(5, tingkatCemara);

/**
 * The darker back row comes first, and the lighter front row overlaps it.
 */
const perduTeh = () =>
  tapak(160) +
  perdu(-70, -84, 84, DAUN_TUA) +
  perdu(76, -88, 80, DAUN_TUA) +
  perdu(-88, -36, 76, BAHAN.daun) +
  perdu(60, -36, 100, BAHAN.daun);

/**
 * The width is half the opening, so 54 gives a basket 108 wide that narrows to 70 percent at the
 * foot. The body hides the lower part of the leaf heap, and the rim is drawn over both.
 */
const keranjang = (lebar: number, tinggi: number) =>
  rimbun(kuas, 0, -tinggi - 8, lebar - 4, 26, DAUN_MUDA) +
  kuas.padat(`M${-lebar} ${-tinggi}H${lebar}L${lebar * 0.7} 0H${-lebar * 0.7}Z`, BAHAN.bambu, {
    corak: corakAnyam([-lebar, -tinggi, 2 * lebar, tinggi], BAHAN.kayu[2]),
  }) +
  kuas.batang(`M${-lebar} ${-tinggi}H${lebar}`, BAHAN.kayu, 9);

const caping = () =>
  kuas.padat('M-56 0L0 -44L56 0Q0 16 -56 0Z', BAHAN.krem, {
    bulat: 7,
    corak: gores('M0 -44L-24 8M0 -44L24 8', BAHAN.krem[2], 3) + gores('M-44 -8Q0 6 44 -8', BAHAN.merah[1], 5),
  });

/**
 * The hat has the same x shift as the large basket and rests on its heap: the basket is 112 high
 * and the brim sits at -134. A change in height must move the hat too.
 */
const keranjangTeh = () =>
  tapak(104) + geser(-42, 0, keranjang(54, 112)) + geser(52, 0, keranjang(44, 66)) + geser(-42, -134, caping());

/**
 * Pot and cup both end at y -66, the upper edge of the bamboo rail that is centred on -58 and 16
 * thick, so they stand on it. The rail also hides the wall's lower edge, and the thatch, drawn
 * last, covers the tops of the posts.
 */
const saung = () =>
  tapak(150) +
  balok(kuas, [-108, -126, 216, 66], BAHAN.bambu, corakAnyam([-108, -126, 216, 66], BAHAN.kayu[2])) +
  [-110, 110].map((x) => kuas.bambu([x, -4], [x, -190], 13)).join('') +
  kuas.padat(
    [bulat(-30, -84, 22, 18), tabung([-14, -82, 5], [0, -90, 4], [6, -102, 3]), bulat(-30, -104, 5)],
    BAHAN.toska,
    { bulat: 6 },
  ) +
  kuas.keping('M22 -86h22l-3 20h-16Z', BAHAN.jingga[0]) +
  kuas.bambu([-134, -58], [134, -58], 16) +
  kuas.batang('M-22 -262L12 -294M22 -262L-12 -294', BAHAN.kayu, 7) +
  atapJerami(kuas, [-162, -266, 324, 104], 60, IJUK);

/**
 * The heights leave some room above the drawings: the fir's tip is at -542 in a frame of 562, and
 * the hat's at -178 in one of 198.
 */
export const LEMBAR_KEBUNTEH = lembarTema('kebunteh', 1016, 138, [
  berdiri('pondok-teh', 410, 346, pondok),
  berdiri('pohon-peneduh-1', 400, 520, sengon),
  berdiri('pohon-peneduh-2', 270, 562, cemara),
  berdiri('perdu-teh', 340, 156, perduTeh),
  berdiri('keranjang-teh', 220, 198, keranjangTeh),
  berdiri('gubuk-istirahat', 340, 316, saung),
]);
