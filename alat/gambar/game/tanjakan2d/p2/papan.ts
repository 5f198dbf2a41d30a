// Boards, dials and banners. All are blank: the view writes on them and turns the needles.
import type { Titik } from '../../../../../sv-game/runtime/kanvas/sprite/tipe';
import { gradasi } from '../../../cat';
import { bulat, geser, gores, persegi, pulas, segi, ulang } from '../../../kuas';
import { kutub, pendar } from '../../../kuas-padat';
import { taruh, teks } from '../../../lapis';
import {
  ARANG,
  BESI,
  balok,
  bola,
  gelap,
  HIJAU,
  KAYU,
  KROM,
  KUNING,
  type Lukisan,
  lukisan,
  MERAH,
  noktah,
  PUTIH,
  pejal,
  petak,
  regang,
  terang,
} from '../gaya';

/**
 * The point around which the marks stand, as a share of the picture's side, so that it holds at
 * any size. For `bensin` it lies below the middle, at 0.66 * 256 = 169.
 */
export const DIAL: Readonly<Record<'speedo' | 'bensin', Titik>> = { speedo: [0.5, 0.5], bensin: [0.5, 0.66] };
const SISI_DIAL = 256;

const bingkai = (w: number, h: number, tepi: number, warna: string, tebal: number, r = 10) =>
  gores(persegi(tepi, tepi, w - 2 * tepi, h - 2 * tepi, r), warna, tebal);
/**
 * The numbers 0 to 3 give top left, top right, bottom left and bottom right: odd ones go right,
 * the first two go to the top.
 */
const baut = (w: number, h: number, tepi: number, r = 6) =>
  ulang(4, (i) => bola(i % 2 ? w - tepi : tepi, i < 2 ? tepi : h - tepi, r, KROM));
/**
 * Wood grain, one wavy line for 13 units of height. The steps of 97, wrapped at half the width,
 * keep the line starts from forming a column: at w = 440 they are -20, 77, 174, 51. A line is two
 * thirds of the width long, as `t` repeats the first third mirrored.
 */
const serat = (w: number, h: number, warna: string) =>
  ulang(Math.round(h / 13), (i) =>
    gores(
      `M${((i * 97) % (w / 2)) - 20} ${8 + i * 13}q${w / 6} ${i % 2 ? 7 : -7} ${w / 3} 0t${w / 3} 0`,
      gelap(warna, 0.35),
      1.6,
      0.45,
    ),
  );
/**
 * Planks of height h / n. The odd ones are darker and sit 4 further right, so the ends are
 * staggered: even planks run from 2 to w - 6, odd ones from 6 to w - 2. The grain is made for one
 * plank, hence its height h / n.
 */
const bilah = (w: number, h: number, n: number, warna: string) =>
  ulang(n, (i) =>
    geser(
      0,
      (i * h) / n,
      balok(2 + (i % 2) * 4, 1, w - 8, h / n - 1, i % 2 ? gelap(warna, 0.08) : warna, 8, serat(w, h / n, warna)),
    ),
  );
const pelat = (w: number, h: number, warna: string, garis: string) =>
  lukisan(w, h, balok(1, 1, w - 2, h - 2, warna, 12), bingkai(w, h, 7, garis, 3, 7));

/** A dial whose marks span `rentang` degrees around straight up. */
function dial([px, py]: Titik, rentang: number, r: number, n: number, warna: (t: number) => string, isi = ''): Lukisan {
  // The middle of the casing. The marks turn around (px, py) instead, which for the fuel dial is
  // another point.
  const t = SISI_DIAL / 2;
  // n steps need n + 1 marks, and subtracting 0.5 centres them on straight up. With 270 degrees
  // and 20 steps they run from -135 to 135, 13.5 apart. Even marks are the long, thick ones, so an
  // even `n` ends in a long mark on both sides. `warna` gets the share from 0 to 1: on the speed
  // dial, mark 12 (0.6) is the first yellow one and mark 16 (0.8) the first red one.
  const tanda = ulang(n + 1, (i) =>
    taruh(gores(`M0 ${-r}v${i % 2 ? 9 : 19}`, warna(i / n), i % 2 ? 3.5 : 6), {
      x: px * SISI_DIAL,
      y: py * SISI_DIAL,
      putar: rentang * (i / n - 0.5),
    }),
  );
  // The faint gloss comes last, because it has to lie over the marks and `isi` like glass.
  return lukisan(
    SISI_DIAL,
    SISI_DIAL,
    bola(t, t, t - 1, KROM),
    noktah(t, t, t - 12, '#0F0C18'),
    pulas(bulat(t, t, t - 16), gradasi(0, '#3A3452', '#171322')),
    tanda,
    isi,
    pulas('M26 120A103 103 0 0 1 204 58Q100 56 26 120Z', '#fff', 0.1),
  );
}

/** The view lights 14 bulbs along each long edge, at these very places. */
function spanduk(w: number, h: number, warna: string, sinar: boolean): string {
  // Bulb radius, tied to the height: about 11.6 on a banner 277 high.
  const r = h * 0.042;
  // Twelve wedges of 15 degrees with gaps of the same size. Their points lie `w` away from the
  // middle, farther than the corners of the board, so that no ray ends in sight.
  const pancar = ulang(12, (i) =>
    pulas(
      segi([[w / 2, h / 2], kutub(i * 30, w, [w / 2, h / 2]), kutub(i * 30 + 15, w, [w / 2, h / 2])]),
      terang(warna),
      0.3,
    ),
  );
  // The bulbs come after the board so that they sit on its rim. Numbers 0 to 13 form the top row
  // and 14 to 27 the bottom one, from 0.06 to 0.94 of the width: at w = 676 from about 41 to 635.
  // These shares must stay in step with the lights of the view.
  return [
    balok(2, 1, w - 4, h - 2, '#D98A14', 26) + bingkai(w, h, 5, '#FFE488', 3, 22),
    pejal(
      persegi(24, 0.14 * h, w - 48, 0.72 * h, 14),
      warna,
      3,
      (sinar ? pancar : serat(w, h, warna)) +
        pendar(w / 2, h / 2, w / 2, terang(warna), 0.5, h / 2) +
        gores(persegi(24, 0.14 * h, w - 48, 0.72 * h, 14), gelap(warna, 0.6), 10),
    ),
    ulang(28, (i) =>
      geser(
        w * (0.06 + (0.88 * (i % 14)) / 13),
        h * (i < 14 ? 0.07 : 0.93),
        noktah(0, 0, r + 2, '#8A4A08') + bola(0, 0, r, '#FFF6C8'),
      ),
    ),
  ].join('');
}

/**
 * Twenty-four corners, 15 degrees apart and by turns at r and 0.76 r, make a star of twelve
 * points. Its centre is fixed at (80, 80), the middle of the 160 square of `hud-bintang`, where 79
 * is the largest radius that still leaves a margin.
 */
const bintang = (r: number) =>
  segi(Array.from({ length: 24 }, (_, i) => kutub(i * 15, i % 2 ? 0.76 * r : r, [80, 80])));
const hurufDial = (huruf: string, x: number, isi: string) => teks(huruf, { tinggi: 24, isi }, { x, y: 166 });

/**
 * Bolts and frames are given the height of the board's face, not of the picture. On
 * `hud-papan-besi` that is 164, which puts the lower bolts at y 147, clear of the striped band
 * that starts at 162.
 */
export const PAPAN: Readonly<Record<string, Lukisan>> = {
  'hud-rambu-hijau': lukisan(
    640,
    180,
    balok(1, 1, 638, 166, '#17803F', 22, pulas('M380 0h90l-90 180h-90Z', '#fff', 0.06)),
    bingkai(640, 168, 9, PUTIH, 4, 15),
    baut(640, 168, 24, 5),
  ),
  'hud-papan-17an': lukisan(
    440,
    190,
    bilah(440, 190, 3, '#9A5A28'),
    ulang(11, (i) => pejal(`M${12 + i * 38} 6h36l-18 26Z`, i % 2 ? PUTIH : MERAH, 2)),
    gores('M6 6H434', '#F0D9A8', 4),
    bola(20, 170, 6, KROM),
    bola(418, 170, 6, KROM),
  ),
  'hud-papan-besi': lukisan(
    440,
    180,
    balok(
      1,
      1,
      438,
      178,
      '#8B90A2',
      14,
      ulang(24, (i) => gores(`M0 ${4 + i * 7.3}H440`, i % 3 ? '#fff' : ARANG, 1, 0.12)) +
        petak(0, 162, 440, 18, KUNING) +
        ulang(15, (i) => pulas(`M${i * 32 - 10} 180l16 -18h16l-16 18Z`, ARANG)),
    ),
    baut(440, 164, 17),
  ),
  'hud-speedo': dial(
    DIAL.speedo,
    270,
    104,
    20,
    (t) => (t > 0.78 ? '#FF4A3C' : t > 0.58 ? KUNING : PUTIH),
    gores(bulat(128, 128, 62), '#6FD0FF', 2, 0.35),
  ),
  'hud-bensin': dial(
    DIAL.bensin,
    110,
    104,
    8,
    (t) => (t < 0.2 ? '#FF4A3C' : t > 0.7 ? '#6BE88A' : PUTIH),
    hurufDial('E', 54, '#FF4A3C') +
      hurufDial('F', 202, '#6BE88A') +
      balok(114, 194, 24, 32, PUTIH, 3) +
      petak(118, 198, 16, 10, ARANG) +
      gores('M138 208q8 0 8 14q6 2 5 -20l-5 -5', PUTIH, 3),
  ),
  'hud-lampu-merah': lukisan(
    96,
    96,
    pendar(48, 48, 47, '#FF2A2A', 1),
    bola(48, 48, 28, KROM),
    bola(48, 48, 22, '#FF2A2A'),
    pendar(44, 43, 16, '#FFF0C0', 1),
  ),
  'hud-plat-biru': pelat(256, 76, '#1D3A8A', '#DCE6FF'),
  'hud-papan-kayu': lukisan(346, 90, bilah(346, 90, 2, gelap(KAYU, 0.15)), baut(342, 90, 16, 4)),
  'hud-plat-nama': pelat(220, 68, '#FBFBF6', '#3A3548'),
  'hud-bintang': lukisan(160, 160, pejal(bintang(79), KUNING, 4), pejal(bintang(66), MERAH, 8)),
  // Drawn in the shape in which the view shows them: it squeezes the big ones and stretches the small one.
  'splashB-01': regang(lukisan(676, 277, spanduk(676, 277, gelap(HIJAU, 0.3), true)), 1 / 0.82),
  'splashB-01m': regang(lukisan(676, 277, spanduk(676, 277, '#6A2AA8', true)), 1 / 0.82),
  'sp-banner-bohlam': regang(lukisan(676, 226, spanduk(676, 226, '#4A2E2A', false)), 1 / 1.6),
  'splashB-05': pelat(300, 80, gelap(BESI, 0.55), '#E0A030'),
};
