// The gate that stands across the river, and what floats on it: the distance marker and the buoys.
import { SKALA_LEMBAR_PACU3, TATA_DUNIA_PACU3 } from '../../../../../sv-game/lomba/pacu3/seni/tata';
import type { Titik } from '../../../../../sv-game/runtime/kanvas/sprite/tipe';
import { bingkai } from '../../../atlas/bingkai';
import type { Lembar } from '../../../atlas/tipe';
import { type Bahan, bulat, geser, gores, persegi, pulas, ulang } from '../../../kuas';
import { taruh } from '../../../lapis';
import { BAHAN, buatKuas, sapuan, WARNA_GARIS } from '../../lomba/gaya';
import { lampion } from '../../lomba/hiasan';
import { payung } from '../payung';
import { bunga, pilin, pucukRebung, riakAir } from '../ukiran';
import { atapLontiok } from './bangunan';
import { lapisSungai } from './lapis';

/**
 * Gate measures are shared with the game, which lets the sign, posts and lamps be moved in one
 * table.
 */
const { kakiDepan, kakiBelakang, papan, papanMiring, lampu, skalaTampil } = TATA_DUNIA_PACU3.gapura;
const [PAPAN_X, PAPAN_Y, PAPAN_W, PAPAN_H] = papan;
const kuas = buatKuas(3);
const { padat, batang, keping } = kuas;
/** The beam lies this far above the sign's middle. */
const BALOK = 80;

/**
 * A shear: y grows by `kemiringan` times x while x stays, so uprights remain upright and level
 * lines slope. With 0.1, a point at x = 50 sinks by 5.
 */
const miring = (kemiringan: number, isi: string) => `<g transform="matrix(1 ${kemiringan} 0 1 0 0)">${isi}</g>`;
/**
 * Height of the sloping beam at a given x, with the same slope as the sheared crown. Posts and
 * lamp cords use it to meet the beam.
 */
const yBalok = (x: number) => PAPAN_Y - BALOK + (x - PAPAN_X) * papanMiring;

/** A post wound with cloth, on a carved pier in the water and under a parasol. */
function tiang([x, y]: Titik, skala: number): string {
  // The distance is divided by `skala` because the whole post is scaled afterwards. The extra 22
  // units carry it past the beam.
  const tinggi = (y - yBalok(x)) / skala + 22;
  // One band for every 44 units, rounded up so that the top is not left bare: a height of 300 gets
  // 7. The overrun is cut by the post's shape.
  const lilitan = ulang(Math.ceil(tinggi / 44), (i) =>
    gores(`M-20 ${-i * 44 - 40}l40 -22`, i % 2 ? BAHAN.toska[1] : BAHAN.merah[1], 13),
  );
  const gelang = (atas: number) => padat(persegi(-18, -atas, 36, 13, 5), BAHAN.emas, { bulat: 3 });
  // The parasol is painted before the post, and the pier after it to cover its foot. The origin is
  // the waterline, where `taruh` puts the given point.
  const isi =
    riakAir(0, -2, 46) +
    geser(0, -tinggi, payung(3, 46, 62, BAHAN.kuning, BAHAN.merah)) +
    padat(persegi(-13, -tinggi, 26, tinggi - 20), BAHAN.kuning, { bulat: 7, corak: lilitan }) +
    padat('M-22 -42H22L30 -3Q0 6 -30 -3Z', BAHAN.rotan, { corak: pucukRebung(-30, 0, 4, 15, 24, BAHAN.emas[1]) }) +
    gelang(50) +
    gelang(tinggi + 4) +
    gelang(tinggi - 40);
  return taruh(isi, { x, y, skala });
}

/** Roof, beam and the blank sign, as seen from the front, round the sign's middle. */
function mahkota(): string {
  // Positions of the two posts measured from the sign's middle, which is the origin here. The beam
  // reaches 14 units beyond each.
  const [kiri, kanan] = [kakiBelakang[0] - PAPAN_X, kakiDepan[0] - PAPAN_X];
  // Fourteen scrolls at a fixed step of 31 span 403 units and turn alternately. Unlike the beam,
  // their number does not follow the posts' distance.
  const ukiran = ulang(14, (i) =>
    gores(pilin([kiri + 18 + i * 31, -BALOK], 9, 90, i % 2 ? 450 : -450), BAHAN.emas[1], 3),
  );
  const [w, h] = [PAPAN_W / 2, PAPAN_H / 2];
  // The parity of `i` chooses left or right, and its half top or bottom, so 0 to 3 visit each
  // corner once.
  const sudut = ulang(4, (i) => bunga(i % 2 ? w - 3 : 3 - w, i < 2 ? 3 - h : h - 3, 12, BAHAN.merah[1], BAHAN.emas[0]));
  return (
    batang(`M${-w + 30} ${-BALOK}V${-h}M${w - 30} ${-BALOK}V${-h}`, BAHAN.tali, 5) +
    pucukRebung(-w, h + 4, 10, PAPAN_W / 10, -22, BAHAN.merah[1]) +
    padat(persegi(-w - 5, -h - 5, PAPAN_W + 10, PAPAN_H + 10, 14), BAHAN.emas, { bulat: 4 }) +
    keping(persegi(-w + 7, -h + 7, PAPAN_W - 14, PAPAN_H - 14, 8), '#FFF6E2') +
    sudut +
    padat(persegi(kiri - 14, -BALOK - 15, kanan - kiri + 28, 30, 8), BAHAN.rotan, { bulat: 4, corak: ukiran }) +
    geser((kiri + kanan) / 2 - 4, -BALOK - 22, atapLontiok(kuas, 168, 84, BAHAN.merah))
  );
}

/**
 * The cord starts on the beam and ends in the lamp's middle, which then covers its lower end.
 */
const lentera = ([x, y, jari]: (typeof lampu)[number]) =>
  gores(`M${x} ${yBalok(x)}V${y}`, WARNA_GARIS, 3) + geser(x, y, lampion(kuas, jari * 0.82, BAHAN.jingga).join(''));

/**
 * Only the crown is sheared. The post and lamps are placed in scene coordinates and take the slope
 * through `yBalok`.
 */
const belakang = () =>
  geser(PAPAN_X, PAPAN_Y, miring(papanMiring, mahkota())) + tiang(kakiBelakang, 0.8) + lampu.map(lentera).join('');

/**
 * Two layers with equal size, anchor and scale, so they fit together when placed at one point.
 * Keeping the front post apart allows something to be drawn between them. Change these values in
 * both or neither.
 */
export const LEMBAR_GAPURA = [
  lapisSungai('gapura', [766, 816], belakang, kakiDepan, skalaTampil),
  lapisSungai('gapura-depan', [766, 816], () => tiang(kakiDepan, 1), kakiDepan, skalaTampil),
];

/** The marker's sign: its middle above the water, and half its width and height. */
const RAMBU = { y: -58, w: 28, h: 13 };

/**
 * Builds the marker with a blank plate and hands over the points where lettering can go. The
 * drawing and the points read the same `RAMBU`, so they move together.
 */
function penanda() {
  const { y, w, h } = RAMBU;
  const { penandaMiring } = TATA_DUNIA_PACU3.hias;
  // Takes -1 or 1 for each direction and applies the same shear as `miring` does to the plate. The
  // right corners thus lie at y = -58 ± 13 plus 28 times the slope.
  const pojok = (kanan: number, bawah: number): Titik => [kanan * w, y + bawah * h + kanan * w * penandaMiring];
  const halus = buatKuas(2);
  const rambu =
    halus.padat(persegi(-w - 3, -h - 3, 2 * w + 6, 2 * h + 6, 5), BAHAN.merah, { bulat: 2 }) +
    pulas(persegi(-w, -h, 2 * w, 2 * h, 3), '#FFF6E2');
  // `papanSudut` goes round the plate from the top left clockwise. `papanKotak` holds just two
  // opposite corners, already sheared, and the middle needs no correction because the shear is
  // zero at x = 0.
  return bingkai({
    kunci: 'penanda',
    kotak: [-35, -98, 35, 5],
    titik: {
      air: [0, 0],
      papanSudut: [pojok(-1, -1), pojok(1, -1), pojok(1, 1), pojok(-1, 1)],
      papanKotak: [pojok(-1, -1), pojok(1, 1)],
      papanPusat: [0, y],
    },
    gambar: () =>
      riakAir(0, 0, 15) +
      halus.keping('M2 -94L22 -86L2 -79Z', BAHAN.kuning[1]) +
      halus.bambu([0, -2], [0, -92], 5) +
      geser(0, y, miring(penandaMiring, rambu)),
  });
}

/**
 * Both buoys share the box and the water point at the origin, so they can be exchanged without a
 * jump. The pale band and the glint are the body's pattern and keep to its outline.
 */
function pelampung(kunci: string, warna: Bahan) {
  const corak = gores('M-18 -10Q0 -4 18 -10', '#FFF8EC', 6) + sapuan([-11, -16], [-8, -21], [-2, -24], 4, '#fff', 0.9);
  const gambar = () =>
    riakAir(0, 0, 22) +
    keping(bulat(0, -28, 4), warna[2]) +
    padat('M-12 0C-25 -36 25 -36 12 0Q0 4 -12 0Z', warna, { bulat: 4, corak });
  return bingkai({ kunci, kotak: [-25, -36, 25, 7], titik: { air: [0, 0] }, gambar });
}

export const LEMBAR_HIAS: Lembar = {
  berkas: 'dunia/hias.webp',
  awalan: 'hias.',
  ciri: { k: SKALA_LEMBAR_PACU3.hias, grup: 'dunia' },
  bingkai: [penanda(), pelampung('pelampung-kawan', BAHAN.jingga), pelampung('pelampung-lawan', BAHAN.biru)],
};
