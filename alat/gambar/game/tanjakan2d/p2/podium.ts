// The teams' podium: a village stage for each team, three steps and the winner's crown. In drawing units of the view.
import { PANGGUNG, TINGGI_UNDAK } from '../../../../../sv-game/tanjakan/tampilan-2d/panggung/ukuran-podium';
import { WARNA_TIM_2D } from '../../../../../sv-game/tanjakan/tampilan-2d/tetapan';
import { gradasi } from '../../../cat';
import { geser, gores, persegi, pulas, ulang } from '../../../kuas';
import { taruh, teks } from '../../../lapis';
import {
  BIRU,
  balok,
  bergaris,
  bola,
  gelap,
  KAYU,
  KUNING,
  type Lukisan,
  lukisan,
  MERAH,
  noktah,
  PUTIH,
  pejal,
  petak,
  TINTA,
  terang,
  tongkat,
} from '../gaya';

/** Pixels a drawing unit. */
const RAPAT = 1.3;
/**
 * Metals by rank, the winner's first. The list starts at 0 and ranks at 1, hence the `peringkat -
 * 1` in `undak`.
 */
const LOGAM = ['#FFC72C', '#C9D2E8', '#E58A4A'];

/**
 * Takes sizes and layers in drawing units and scales both by `RAPAT`. The canvas is rounded to
 * whole pixels, but the drawing isn't: 64 by 48 units become 83 by 62 pixels for a content of 83.2
 * by 62.4.
 */
const rapat = (w: number, h: number, ...lapis: string[]) =>
  lukisan(Math.round(w * RAPAT), Math.round(h * RAPAT), taruh(lapis.join(''), { skala: RAPAT }));

function undak(peringkat: number): Lukisan {
  const w = PANGGUNG.undak;
  // `TINGGI_UNDAK` holds shares of the width and is read with the rank itself, unlike `LOGAM`.
  const h = w * TINGGI_UNDAK[peringkat];
  const logam = LOGAM[peringkat - 1];
  // The centre of the medal and also the lower end of the ribbon, so that the medal hides where
  // the ribbon is cut off.
  const y = h / 2 + 8;
  const kilap = pulas(`M20 0h22L12 ${h}H-10Z`, PUTIH, 0.25);
  // The order hides the joints: the ribbon starts at 16, and the top plate, painted after it,
  // reaches down to 19. Medal and number follow on top.
  return rapat(
    w,
    h,
    bergaris(balok(8, 12, w - 16, h - 15, logam, 4, kilap) + balok(4, h - 13, w - 8, 10, gelap(logam), 4)),
    bergaris(pejal(`M34 16H66V${y}H34Z`, MERAH, 2, petak(45, 0, 10, h, PUTIH)), 1.5),
    bergaris(balok(3, 3, w - 6, 16, terang(logam, 0.4), 6)),
    bergaris(bola(w / 2, y, 21, terang(logam, 0.55)), 2.5),
    teks(String(peringkat), { tinggi: 24, isi: TINTA }, { x: w / 2, y: y + 12 }),
  );
}

function panggung(warna: string): Lukisan {
  // `lantai` is the floor's distance from the top edge and `bawah` the depth below it; together
  // they make the height of the picture.
  const { atas: lantai, bawah, papan } = PANGGUNG;
  const w = 352;
  // Nine beams from one point 60 above the floor, 21 degrees apart, from -84 to 84. Beam 4 stands
  // upright.
  const sinar = ulang(9, (i) =>
    taruh(pulas('M0 0L-30 -340H30Z', PUTIH, 0.16), { x: w / 2, y: lantai - 60, putar: 21 * i - 84 }),
  );
  // The left curtain only. It is placed a second time, mirrored at x = w, for the right side.
  const tirai = bergaris(
    pejal(
      `M12 80H84Q76 170 30 214Q44 280 40 ${lantai}H12Z`,
      gelap(warna, 0.15),
      6,
      gores('M60 80Q56 160 24 210M36 80Q36 160 20 208M24 224V350', gelap(warna, 0.5), 3),
    ) + balok(10, 208, 26, 11, KUNING),
  );
  // With nine stripes, both outer ones have the team's colour.
  const belang = (i: number) => (i % 2 ? PUTIH : warna);
  // The awning widens downwards: a stripe is 32 wide at the top, from 32 to 320 in total, and 342
  // / 9 = 38 at the scalloped edge, from 5 to 347.
  const [kiri, sela] = [5, (w - 10) / 9];
  // Painted from back to front: the awning has to follow curtains and poles to cover their upper
  // ends, and the floor comes after the curtains to cover their hems. The shade appends an alpha
  // to `TINTA`, which therefore has to be a hex colour of six digits.
  return rapat(
    w,
    lantai + bawah,
    pejal(persegi(14, 70, w - 28, lantai - 66), terang(warna, 0.2), 10, sinar),
    pulas(persegi(14, 70, w - 28, 110), gradasi(0, `${TINTA}80`, `${TINTA}00`)),
    tirai + taruh(tirai, { x: w, cermin: true }),
    bergaris(tongkat(`M11 70V${lantai}M${w - 11} 70V${lantai}`, '#D8B356', 11)),
    bergaris(
      ulang(9, (i) =>
        pejal(`M${32 + i * 32} 38h32L${kiri + (i + 1) * sela} 78v6a${sela / 2} 15 0 0 1 ${-sela} 0v-6Z`, belang(i), 3),
      ),
    ),
    geser(
      w / 2,
      lantai - papan,
      bergaris(balok(-112, -27, 224, 54, KUNING, 16)) +
        balok(-102, -18, 204, 36, gelap(warna, 0.4), 10) +
        ulang(20, (i) => noktah(-94 + (i % 10) * 20.9, i < 10 ? -22.5 : 22.5, 2.8, '#FFFFFF')),
    ),
    bergaris(balok(7, lantai + 4, w - 14, bawah - 9, gelap(warna, 0.62), 8) + balok(3, lantai - 3, w - 6, 14, KAYU)),
    gores(`M20 ${lantai + bawah - 10}H${w - 20}`, KUNING, 2.5),
  );
}

/**
 * The keys `podium-1` to `podium-3` carry the rank, which `undak` also writes on the medal.
 */
export const PODIUM: Readonly<Record<string, Lukisan>> = {
  'podium-maju': panggung(WARNA_TIM_2D.maju),
  'podium-mundur': panggung(WARNA_TIM_2D.mundur),
  ...Object.fromEntries([1, 2, 3].map((peringkat) => [`podium-${peringkat}`, undak(peringkat)])),
  'podium-mahkota': rapat(
    64,
    48,
    bergaris(
      pejal('M12 44L7 14L22 26L32 8L42 26L57 14L52 44Q32 38 12 44Z', KUNING, 4) +
        bola(7, 13, 4, KUNING) +
        bola(32, 7, 4, KUNING) +
        bola(57, 13, 4, KUNING),
      2.5,
    ),
    bola(32, 31, 5, MERAH) + bola(19, 34, 3, BIRU) + bola(45, 34, 3, BIRU),
  ),
};
