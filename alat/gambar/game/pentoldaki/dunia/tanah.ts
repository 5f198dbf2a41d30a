// The road and what lines it, in the frames' own pixels. The tiles repeat without a seam.
import { buatAcak } from '../../../../../sv-game/shared/acak';
import type { Bingkai } from '../../../atlas/tipe';
import { gradasi } from '../../../cat';
import {
  BAHAN,
  type Bahan,
  buatKuasPadat,
  bulat,
  GARIS,
  gores,
  kuasPada,
  persegi,
  pulas,
  seputarPivot,
  ulang,
} from '../gaya';
import { balok } from './bangunan';
import { lembarArena } from './lembar';
import { talud, UBIN_TALUD } from './talud';
import { bunga, DAUN_TUA, daun, melingkar, rumpun } from './tumbuhan';

const kuas = kuasPada(200);
const BAMBU_HIJAU: Bahan = ['#D8E8B8', '#9CBC88', '#628A68'];
const kuasPagar = buatKuasPadat(2, '#4A6E58');
/** A slab is three metres long, so that one ends where the slope does. */
const COR = { w: 693, h: 132 };
const TEPI = { w: 530, h: 74 };
const DEPAN = { w: 880, h: 290 };
/** One metre, which lets the fence begin and end at a whole one. */
const PAGAR = { w: 200, h: 180 };
const RUMPUT_TEDUH: Bahan = ['#4FA45C', '#276E48', '#174434'];
const WARNA_BUNGA = ['#FFFFFF', '#FFD3DE', '#FFE45A', '#FF7A8A'];

const ubin = (kunci: string, { w, h }: typeof COR, pxm: number, gambar: () => string): Bingkai => ({
  kunci,
  size: [w, h],
  pivot: [0, 0],
  gambar,
  ciri: { pxm },
});

/** Pale concrete over a kerb that is painted black and white. */
function jalanCor(): string {
  const { w } = COR;
  const acak = buatAcak(3);
  const kerikil = ulang(46, () => bulat(12 + acak() * (w - 24), 20 + acak() * 44, 2 + acak() * 5, 2 + acak() * 1.5));
  return (
    pulas(persegi(0, 108, w, 24), gradasi(0, ['#2A140E', 0, 0.55], ['#2A140E', 1, 0])) +
    pulas(persegi(0, 0, w, 76), gradasi(0, '#FFF6E2', '#E6D8C2', '#D2C0A8')) +
    pulas(kerikil, '#A8947E', 0.55) +
    gores('M190 8l-14 22l16 12l-8 20M480 72l12 -20l-10 -14', '#A8947E', 3.5) +
    gores('M336 4l12 70', '#8F7A68', 5) +
    ulang(6, (i) => pulas(persegi((i * w) / 6, 74, w / 6 + 1, 36), i % 2 ? '#5C5668' : '#FFF9EE')) +
    pulas(persegi(0, 98, w, 12), GARIS, 0.2) +
    gores(`M0 3H${w}M0 110H${w}`, GARIS, 6) +
    gores(`M0 74H${w}`, GARIS, 3.5, 0.6)
  );
}

/** Tufts in a row along a tile's foot. */
function barisRumput({ w, h }: typeof COR, jumlah: number, tinggi: number, bahan: Bahan, benih: number): string {
  const acak = buatAcak(benih);
  const helai = ulang(jumlah, (i) => {
    const panjang = tinggi * (0.62 + 0.38 * acak());
    return melingkar(w, ((i + acak()) * w) / jumlah, tinggi, (x) => rumpun(x, h + 6, panjang));
  });
  return gores(helai, bahan[2], tinggi / 22) + pulas(helai, gradasi(0, bahan[0], bahan[1], bahan[2]));
}

const rumputTepi = () =>
  barisRumput(TEPI, 16, 70, RUMPUT_TEDUH, 1) + barisRumput(TEPI, 20, 42, DAUN_TUA, 2) + bunga(140, 46, 9, '#FFFFFF');

/** A taro leaf on its stalk. */
const talas = (x: number, y: number, arah: number) =>
  gores(`M${x} ${DEPAN.h}Q${x - arah * 10} ${y + 60} ${x} ${y}`, DAUN_TUA[2], 9) +
  kuas.padat(daun(x - arah * 34, y - 14, 150, 90 - arah * 78, 0.42), BAHAN.daun, {
    bulat: 12,
    garis: 0.7,
    corak: gores(`M${x - arah * 30} ${y - 13}l${arah * 130} 27`, BAHAN.daun[0], 5),
  });

const rumputDepan = () =>
  barisRumput(DEPAN, 9, 285, RUMPUT_TEDUH, 4) +
  talas(210, 90, -1) +
  talas(620, 110, 1) +
  barisRumput(DEPAN, 12, 195, DAUN_TUA, 5) +
  ulang(5, (i) =>
    bunga(90 + i * 178 + 46 * Math.sin(i * 2), 120 + ((i * 37) % 70), 18 + ((i * 5) % 9), WARNA_BUNGA[i % 4]),
  ) +
  barisRumput(DEPAN, 16, 120, BAHAN.daun, 6);

const ikat = (x: number, y: number) => gores(`M${x - 8} ${y - 8}l16 16m0 -16l-16 16`, BAMBU_HIJAU[2], 5);

/** Green bamboo with hardly an outline: the ginger cats walk right in front of it. */
const pagar = () =>
  kuasPagar.batang('M-20 62H220M-20 120H220', BAMBU_HIJAU, 10) +
  kuasPagar.batang('M100 200V22', BAMBU_HIJAU, 17) +
  gores('M92 40h16M92 92h16M92 148h16', BAMBU_HIJAU[2], 3) +
  ikat(100, 62) +
  ikat(100, 120);

/** A whitewashed end post with a red cap. */
const ujungPagar = (kunci: string): Bingkai => ({
  ...seputarPivot(
    kunci,
    [62, 226],
    [31, 214],
    () =>
      balok(kuas, [-19, -176, 38, 183], BAHAN.putih, pulas(persegi(-19, -50, 38, 60), BAHAN.besi[1])) +
      kuas.padat('M-25 -170v-14L0 -207L25 -184v14Z', BAHAN.merah, { bulat: 6 }),
  ),
  ciri: { pxm: 200 },
});

const papanMeter = () =>
  balok(kuas, [55, 70, 19, 188], BAHAN.kayu) +
  kuas.padat('M5 82V24Q5 14 16 14H44Q65 -4 86 14H114Q125 14 125 24V82Z', BAHAN.krem, {
    bulat: 5,
    corak: pulas(persegi(0, 0, 130, 21), BAHAN.merah[1]),
  }) +
  pulas(rumpun(64, 262, 46, 7), BAHAN.daun[1]);

export const LEMBAR_TANAH = lembarArena('tanah', 620, [
  ubin('talud', UBIN_TALUD, 186.2, talud),
  ubin('jalan-cor', COR, 231.1, jalanCor),
  ubin('rumput-tepi', TEPI, 176.7, rumputTepi),
  ubin('rumput-depan', DEPAN, 235, rumputDepan),
  ubin('pagar', PAGAR, 200, pagar),
  ujungPagar('pagar-ujung-kiri'),
  ujungPagar('pagar-ujung-kanan'),
  {
    ...ubin('papan-meter', { w: 130, h: 264 }, 200, papanMeter),
    pivot: [64.5, 261],
    titik: { papan: [65, 49, 118, 58] },
  },
]);
