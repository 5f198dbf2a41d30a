// The pictures of the gift cards, 720 square. Each stands in its team's lower corner.
import type { SPLASH_PENTOLDAKI } from '../../../../../sv-game/pentoldaki/seni/manifes';
import { type Letak, taruh, teks } from '../../../lapis';
import {
  BAHAN,
  type Bahan,
  GARIS,
  gores,
  type Kuas,
  kilau,
  kuasPada,
  kutub,
  pulas,
  segi,
  tabung,
  ulang,
} from '../gaya';
import {
  baksoRaksasa,
  DESAIN_KUCING,
  gerobakUtuh,
  kepalaKucing,
  kucing,
  mangBerdiri,
  POSE_KUCING,
  pembeliUtuh,
  RAJA_OYEN,
  RAUT,
} from '../tokoh/sosok';
import * as benda from './benda';

/** Brushes whose outline is the same in the finished picture, whatever the scale of the thing they draw. */
const pxmPada = (skala: number) => 290 / skala;
/**
 * Dividing the density by the scale makes up for the enlargement: a thing at 3.6 is drawn for
 * about 81 and one at 1 for 290. Since letak is spread last, it could override the position or
 * scale, but a skala given there would not reach the brush. Pass it only turns and mirrorings.
 */
const di = (x: number, y: number, skala: number, gambar: (kuas: Kuas) => string, letak: Letak = {}) =>
  taruh(gambar(kuasPada(pxmPada(skala))), { x, y, skala, ...letak });

/**
 * The counterpart of di for cats, needed because kucing takes the density itself and not a brush.
 */
const oyen = (x: number, y: number, skala: number, nomor: number, pose: keyof typeof POSE_KUCING, letak: Letak = {}) =>
  taruh(kucing(DESAIN_KUCING[nomor], POSE_KUCING[pose], pxmPada(skala)), { x, y, skala, ...letak });

/** A star of rays behind the subject. */
function letupan(x: number, y: number, jari: number, [terang, dasar]: Bahan): string {
  // The 24 corners lie 15 degrees apart and every second one is pulled in to 0.78, which makes 12
  // rays. With a radius of 274 the notches lie at about 214.
  const bintang = (besar: number) =>
    segi(Array.from({ length: 24 }, (_, i) => kutub(15 * i, besar * (i % 2 ? 0.78 : 1), [x, y])));
  // The pale star is the same shape at 84 percent, painted over the darker one. As both have their
  // corners at the same angles, a dark border shows all round.
  return pulas(bintang(jari), dasar) + pulas(bintang(jari * 0.84), terang);
}

/**
 * The heart goes through di, so its outline follows the splash density. The icons use it too,
 * where it does not share their brush.
 */
export const hati = (x: number, y: number, skala: number, putar = 0) =>
  di(x, y, skala, (kuas) => kuas.padat('M0 26C-44 -2 -22 -36 0 -12C22 -36 44 -2 0 26Z', BAHAN.jambon, { bulat: 7 }), {
    putar,
  });

const seru = (kata: string, x: number, y: number, tinggi: number, isi: string, putar = -10) =>
  teks(kata, { tinggi, isi, tepi: [[8, GARIS]] }, { x, y, putar });

/**
 * The three streaks end at the same x, and the middle one starts 30 later so that they look
 * ragged. For a length of 170 the rows are 51 apart and the thickness value grows from 2 to 9.35.
 */
const garisLaju = (x: number, y: number, panjang: number, warna = '#FFFFFF') =>
  ulang(3, (i) =>
    pulas(
      tabung([x + (i % 2) * 30, y + i * panjang * 0.3, 2], [x + panjang, y + i * panjang * 0.3, panjang * 0.055]),
      warna,
    ),
  );

/** A flame that blows to the left from the origin, 200 long. */
export const api = () =>
  [BAHAN.jingga[1], BAHAN.kuning[1], '#FFFFFF']
    .map((warna, i) =>
      taruh(pulas('M0 -24Q-50 -66 -140 -52L-108 -30L-200 -4L-116 16L-148 46Q-50 62 0 24Z', warna), {
        skala: 1 - 0.3 * i,
      }),
    )
    .join('');

/**
 * Taking the number first and the brush later lets the result be passed to di as a drawing. The
 * head comes before the box, whose front hides its lower edge. Odd numbers look proud, even ones
 * pleased.
 */
export const kucingKardus = (nomor: number) => (kuas: Kuas) =>
  taruh(kepalaKucing(kuas, DESAIN_KUCING[nomor], nomor % 2 ? RAUT.sombong : RAUT.senang), { y: -152, skala: 1.05 }) +
  benda.kardusTerbuka(kuas);

/**
 * No density is passed on here, so the outline of a buyer is not adjusted to its scale as it is in
 * di.
 */
const pembeli = (x: number, y: number, skala: number, nomor: number, suasana: 'lapar' | 'sorak') =>
  taruh(pembeliUtuh(nomor, suasana), { x, y, skala });

/**
 * The keys must match the manifest's and also become the file names of the splashes. Both
 * directions of pantul and kentongan share one card here, though each has its own icon. Every
 * picture is listed from back to front, with the burst first.
 */
export const SPLASH: Record<keyof typeof SPLASH_PENTOLDAKI, () => string> = {
  pentol: () =>
    letupan(310, 410, 274, BAHAN.toska) +
    taruh(mangBerdiri('menang'), { x: 230, y: 676, skala: 1.36 }) +
    di(540, 220, 2.3, benda.pentol, { putar: 14 }) +
    di(540, 470, 1.5, benda.pentol, { putar: -16 }) +
    di(470, 620, 1, (kuas) => benda.pentol(kuas, 'penyet')) +
    di(630, 600, 1, benda.seledri),
  mangkok: () =>
    letupan(320, 400, 284, BAHAN.toska) +
    di(160, 150, 1.5, (kuas) => benda.mangkokTerbang(kuas, -20), { putar: -12 }) +
    di(490, 120, 1.4, (kuas) => benda.mangkokTerbang(kuas, 14), { putar: 14 }) +
    gores('M270 300q-24 -30 0 -56t0 -50M326 290q-24 -34 0 -62t0 -56M382 300q-24 -30 0 -56t0 -50', '#FFFFFF', 16) +
    di(326, 470, 3.6, (kuas) => benda.mangkokTerbang(kuas, 16), { putar: -6 }),
  // The two cheering buyers of the back row come first. The front row stands lower, at y 672, and
  // is drawn larger, so it overlaps them.
  rombongan: () =>
    letupan(350, 386, 296, BAHAN.toska) +
    pembeli(220, 520, 1.35, 2, 'sorak') +
    pembeli(430, 500, 1.35, 5, 'sorak') +
    pembeli(130, 672, 1.45, 1, 'lapar') +
    pembeli(320, 672, 1.55, 6, 'lapar') +
    pembeli(520, 672, 1.6, 0, 'lapar'),
  // The flame stretches 200 * 1.25 = 250 to the left of x 290, so its tip stays about 40 inside
  // the picture's edge. It turns by nearly the same angle as the cart.
  turbo: () =>
    letupan(410, 432, 252, BAHAN.toska) +
    garisLaju(40, 300, 170, BAHAN.toska[0]) +
    taruh(api(), { x: 290, y: 600, skala: 1.25, putar: -8 }) +
    taruh(gerobakUtuh(), { x: 622, y: 640, skala: 0.86, putar: -7 }),
  // The buyer is painted before the giant meatball so that it appears to stand behind it.
  baksoRaksasa: () =>
    letupan(263, 330, 226, BAHAN.emas) +
    pembeli(250, 284, 0.86, 0, 'sorak') +
    taruh(baksoRaksasa(), { x: 263, y: 476, skala: 1.92 }) +
    kilau(90, 210, 46, BAHAN.emas[1]) +
    kilau(430, 150, 36, BAHAN.emas[1]),
  meong: () =>
    letupan(400, 400, 284, BAHAN.oyen) +
    oyen(374, 668, 4.1, 0, 'manja') +
    hati(190, 270, 2.3, -16) +
    hati(390, 190, 3.2, 6) +
    hati(580, 290, 1.8, 20),
  benang: () =>
    letupan(400, 390, 284, BAHAN.oyen) +
    di(250, 140, 1.6, (kuas) => benda.benang(kuas, BAHAN.ungu)) +
    di(430, 190, 1.5, benda.benangLepas, { putar: 20 }) +
    oyen(556, 672, 2.3, 1, 'dorong') +
    di(276, 514, 2.85, (kuas) => benda.benang(kuas, BAHAN.jambon)),
  kardus: () =>
    letupan(380, 432, 252, BAHAN.oyen) +
    di(190, 676, 1.4, kucingKardus(1)) +
    di(476, 680, 1.95, kucingKardus(0)) +
    seru('!', 190, 310, 100, BAHAN.kuning[1]),
  // Each cloud follows its cat and covers the cat's underside, and the front pair follows the back
  // pair. The letters grow from 80 to 104 as they rise.
  rebahan: () =>
    letupan(448, 400, 236, BAHAN.oyen) +
    oyen(470, 380, 2, 2, 'rebahan', { cermin: true }) +
    di(470, 392, 1, (kuas) => benda.awanEmpuk(kuas, 180, 44)) +
    oyen(448, 612, 2.7, 0, 'rebahan') +
    di(448, 626, 1, (kuas) => benda.awanEmpuk(kuas, 228, 52)) +
    seru('z', 330, 220, 80, '#FFFFFF') +
    seru('Z', 420, 160, 104, '#FFFFFF'),
  // The king is not in the numbered list of designs, so oyen cannot draw him. The scale stands
  // here twice, once for the density and once for the placing, and both must change together.
  rajaRaksasa: () =>
    letupan(390, 370, 294, BAHAN.emas) +
    taruh(kucing(RAJA_OYEN, POSE_KUCING.dorong, pxmPada(4.1)), { x: 448, y: 676, skala: 4.1 }) +
    kilau(170, 130, 50, '#FFFFFF') +
    kilau(600, 170, 40, '#FFFFFF'),
  pantul: () =>
    letupan(320, 400, 284, BAHAN.kuning) +
    gores('M90 260Q150 300 190 540M250 540Q330 250 430 230', '#FFFFFF', 16) +
    di(200, 580, 2.2, (kuas) => benda.pentol(kuas, 'penyet')) +
    di(520, 206, 2.6, benda.pentol, { putar: 16 }) +
    hati(500, 520, 2.8, 12),
  kentongan: () =>
    letupan(310, 410, 274, BAHAN.kuning) +
    di(330, 190, 2.4, benda.kentongan, { putar: 16 }) +
    di(600, 620, 2.3, benda.pemukul, { putar: -150 }) +
    seru('TUNG!', 536, 330, 62, '#FFFFFF', 12),
};
