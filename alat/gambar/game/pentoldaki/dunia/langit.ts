// The sky's frames, in their own pixels. What is so far away has no outline.
import { bingkai } from '../../../atlas/bingkai';
import { gradasi, gradasiBulat } from '../../../cat';
import { taruh } from '../../../lapis';
import { bulat, diDalam, geser, gores, hapus, kilau, pendar, persegi, pulas, type Ruas, ulang } from '../gaya';
import { lembarArena } from './lembar';

/**
 * This goes into `ciri` as a label and does not scale the drawing, unlike the value given to
 * `sentimeter`.
 */
const PXM_LANGIT = 170;

/**
 * Centres the frame on the origin, so the numbers in these drawings are pixels from the middle.
 */
const benda = (kunci: string, w: number, h: number, gambar: () => string) =>
  bingkai({ kunci, kotak: [-w / 2, -h / 2, w / 2, h / 2], gambar, ciri: { pxm: PXM_LANGIT } });

/** Billows on a flat base; each is its x, its height above the base and its radius. */
function awan(kunci: string, w: number, h: number, gumpal: Ruas[]) {
  // The base lies 6 above the lower edge. For `awan-1`, 244 high, that is y 116, and its highest
  // billow tops out at 116 - 124 - 108 = -116, also 6 inside. In the list below a radius is
  // smaller than its height, so no billow sags under the base.
  const dasar = h / 2 - 6;
  // Gives the same billows again, shrunk and lifted, and moved left by 0.3 of the lift.
  const lingkar = (kecil: number, naik: number) =>
    gumpal.map(([x, tinggi, r]) => bulat(x - naik * 0.3, dasar - tinggi - naik, r * kecil)).join('');
  const bentuk = lingkar(1, 0) + persegi(6 - w / 2, dasar - 56, w - 12, 56, 28);
  // Two lighter copies, lifted by 20 and 34, leave the shade at the foot and to the right.
  const cahaya = pulas(lingkar(0.98, 20), '#EEF3FF') + pulas(lingkar(0.86, 34), '#FFFFFF');
  // The light is clipped to the cloud, because the lifted copies would stick out at the top.
  return benda(kunci, w, h, () => pulas(bentuk, gradasi(0, '#FFFFFF', '#D6DDF6')) + diDalam(bentuk, cahaya));
}

/**
 * Shared by the evening sun and the moon, and drawn round the origin, so it needs a disc centred
 * there.
 */
const wajah = (warna: string) =>
  gores('M-52 -8q14 -20 28 0M24 -8q14 -20 28 0M-22 26q22 22 44 0', warna, 8) +
  pulas(bulat(-62, 22, 17, 11) + bulat(62, 22, 17, 11), '#FF8F6A', 0.5);

/**
 * Long and short rays take turns, tips at 196 and 172. They start at 128, under the disc of 132,
 * so no gap shows between them.
 */
const matahariPagi = () =>
  ulang(12, (i) =>
    taruh(
      pulas(
        `M-22 -128Q-8 ${i % 2 ? -166 : -186} 0 ${i % 2 ? -172 : -196}Q8 ${i % 2 ? -166 : -186} 22 -128Z`,
        '#FFE27A',
      ),
      { putar: 30 * i },
    ),
  ) +
  pulas(bulat(0, 0, 132), '#FFF3B0') +
  pulas(bulat(0, 0, 116), gradasiBulat(0.4, 0.35, 0.7, '#FFF6B8', '#FFD84A', '#FFB92E'));

/**
 * The two haloes are see-through and overlap: 0.25 alone outside, about 0.51 together next to the
 * sun.
 */
const matahariSore = () =>
  pulas(bulat(0, 0, 196), '#FFF0C0', 0.25) +
  pulas(bulat(0, 0, 168), '#FFF0C0', 0.35) +
  pulas(bulat(0, 0, 140), gradasi(0, '#FFF0A0', '#FFB04A', '#FF6F55')) +
  gores('M-170 74H30M-40 104H160', '#FFD9AE', 13) +
  wajah('#D8642E');

/**
 * The crescent uses this drawing too, at 0.9 and with a disc of 104 taken out, so a change here
 * shows in both moons.
 */
const bulan = () =>
  pulas(bulat(0, 0, 128), gradasiBulat(0.38, 0.34, 0.75, '#FFFEF2', '#FFF1C0', '#E8C98E')) +
  pulas(
    bulat(-48, -70, 22, 18) + bulat(56, -62, 14) + bulat(48, 80, 24, 17) + bulat(-62, 72, 12) + bulat(94, -14, 9),
    '#E2C58C',
    0.6,
  ) +
  wajah('#B8905A');

/**
 * The glow fills half the width and the star stops 1 short of it, so its points stay inside the
 * frame.
 */
const bintang = (kunci: string, w: number, h = w) =>
  benda(kunci, w, h, () => pendar(0, 0, w / 2, '#FFF1C0', 0.7) + kilau(0, 0, w / 2 - 1, '#FFF8DA'));

// biome-ignore format: a row a frame
export const LEMBAR_LANGIT = lembarArena('langit', 660, [
  awan('awan-1', 548, 244, [[-180, 62, 60], [-90, 100, 88], [30, 124, 108], [140, 80, 76], [205, 50, 46]]),
  awan('awan-2', 460, 200, [[-150, 52, 50], [-60, 98, 90], [55, 76, 70], [145, 54, 50]]),
  awan('awan-3', 560, 170, [[-200, 44, 42], [-120, 62, 58], [-20, 58, 52], [80, 82, 76], [180, 50, 48]]),
  awan('awan-4', 340, 180, [[-95, 52, 50], [0, 90, 78], [95, 54, 50]]),
  benda('matahari-pagi', 400, 400, matahariPagi),
  benda('matahari-sore', 400, 400, matahariSore),
  benda('bulan-purnama', 262, 262, bulan),
  benda('bulan-sabit', 240, 240, () => hapus(taruh(bulan(), { skala: 0.9 }), geser(56, -28, pulas(bulat(0, 0, 104), '#000')))),
  bintang('bintang-besar', 88),
  bintang('bintang-sedang', 62),
  bintang('bintang-kecil', 46, 47),
]);
