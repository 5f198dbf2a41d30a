// The water slide, in tiles that lie over the stones; on the card an eel shows how slippery it is.
import { taruh } from '../../../../lapis';
import { tumpal } from '../../dunia/ragam';
import { BAHAN, type Bahan, batang, bulat, GARIS, gores, kilau, persegi, pulas, ulang } from '../../gaya';
import { di, irisan, jalurPita, type Simpul, sulur } from '../../tokoh/bentuk';
import { hiasan, padat } from '../../tokoh/pahlawan/anggota';
import { type Aksi, ASAL, bagian, ikon, pahlawan } from '../baris';
import { raut } from '../raut';
import { AIR, barisTetes, cair, tetes } from '../unsur';

const TALANG = BAHAN.ungu;
const BELUT: Bahan = ['#FFB070', '#F0683C', '#B23A2C'];
const PANJANG_UBIN = 124;

/** A stripe right across a tile, so that it runs on into the next. */
const lajur = (atas: number, bawah: number, warna: string) =>
  pulas(persegi(-1, atas, PANJANG_UBIN + 2, bawah - atas), warna);

const pipa = (y: number, [terang, dasar, gelap]: Bahan) =>
  lajur(y - 10, y + 10, GARIS) + lajur(y - 6, y + 6, gelap) + lajur(y - 6, y + 2, dasar) + lajur(y - 5, y - 2, terang);

/** The far wall, the water, and the near wall with its batik. The water's middle line is y = 0. */
const ubin = () =>
  lajur(-44, 70, GARIS) +
  lajur(-40, -16, TALANG[2]) +
  lajur(-20, 20, AIR[2]) +
  lajur(-13, 20, AIR[1]) +
  gores('M12 -4q12 -7 24 0t24 0M76 5h30', '#FFFFFF', 4.4) +
  kilau(92, -10, 10) +
  lajur(20, 65, TALANG[2]) +
  lajur(20, 54, TALANG[1]) +
  tumpal(0, 28, PANJANG_UBIN, 4, 22, TALANG[0]) +
  pipa(-42, BAHAN.turun) +
  pipa(22, BAHAN.emas) +
  hiasan(persegi(54, 28, 16, 48, 6), BAHAN.turun);

/** Foam that bursts out of the slide's end, to the right of the origin. */
function buih(): string {
  const ombak =
    sulur([0, 6, 30], [56, -4, 32], [104, -40, 22], [100, -80, 13], [74, -84, 5]) +
    sulur([10, 20, 24], [80, 30, 20], [136, 14, 6]);
  const busa = ulang(5, (i) => bulat(4 + 10 * Math.sin(i * 2.4), -40 + 25 * i, 21));
  return (
    cair(ombak, gores('M40 -14Q84 -24 94 -60', '#FFFFFF', 6)) +
    hiasan(busa, ['#FFFFFF', '#F2FCFF', AIR[1]]) +
    tetes(10, di([146, -40], 230))
  );
}

const pangkal = () =>
  batang('M-6 60V-70Q-6 -104 -40 -104T-74 -70V60', BAHAN.turun, 13, 4.5) + padat(persegi(-92, 10, 96, 56, 10), TALANG);

// biome-ignore format: the chute's middle line
const LUNCURAN: readonly Simpul[] = [[190, -330, 44], [110, -306, 48], [20, -180, 56], [-90, -66, 62], [-230, -40, 66]];

function perosotan(): string {
  const ruas = irisan(LUNCURAN);
  const rel = (sisi: number) => `M${ruas.map(({ tepi }) => tepi(sisi).join(' ')).join('L')}`;
  const anakTangga = ulang(5, (i) => `M${204 + 6 * i} ${-240 + 56 * i}h${58 + 2 * i}`);
  return (
    batang(anakTangga, BAHAN.emas, 12, 4.5) +
    batang('M196 -300L234 30M256 -300L304 30M20 -110V30', BAHAN.turun, 17, 4.5) +
    batang('M190 -300V-400Q226 -460 262 -400V-300', BAHAN.turun, 15, 4.5) +
    padat(persegi(170, -316, 112, 36, 12), TALANG, '', 6) +
    padat(jalurPita(ruas, 1.4, -1), TALANG) +
    cair(jalurPita(ruas, 0.6, -0.7), gores(rel(-0.2), '#FFFFFF', 6, 0.8)) +
    batang(rel(-1), BAHAN.turun, 14, 4.5) +
    batang(rel(0.7), BAHAN.emas, 15, 4.5) +
    taruh(buih(), { x: -230, y: -44, cermin: true, skala: 1.1 })
  );
}

function belut(): string {
  // biome-ignore format: from the tail to the neck
  const ruas: Simpul[] = [[170, -440, 3], [120, -400, 18], [112, -326, 28], [30, -200, 38], [-60, -110, 44], [-130, -150, 46], [-134, -240, 48]];
  const tubuh = irisan(ruas);
  const sirip = (x: number, putar: number) =>
    taruh(
      padat('M0 12Q-40 30 -84 -8Q-50 -34 0 -12Z', BAHAN.emas, gores('M-10 0H-60', BAHAN.emas[2], 3), 5),
      di([x, -190], putar),
    );
  const bintik = ulang(9, (i) => bulat(...tubuh[18 + i * 9].tepi(-0.45), 7));
  return (
    sirip(-170, 24) +
    sirip(-100, 140) +
    padat(sulur(...ruas), BELUT, pulas(jalurPita(tubuh, 1, 0.35), '#FFE6B0') + pulas(bintik, BELUT[2])) +
    padat('M-150 -370Q-130 -430 -70 -424Q-86 -404 -50 -392Q-66 -376 -44 -340Z', BAHAN.emas, '', 5) +
    padat(
      'M-240 -290C-236 -360 -180 -384 -130 -380S-40 -340 -44 -286S-90 -206 -150 -208S-244 -236 -240 -290Z',
      BELUT,
      gores('M-206 -336q16 -24 46 -28', '#FFFFFF', 8, 0.7),
      10,
    ) +
    raut('jahil', { x: -150, y: -298, skala: 1, putar: -6, cermin: true }, BAHAN.ungu)
  );
}

const TITIK_UBIN = { sambungKiri: ASAL, sambungKanan: [PANJANG_UBIN, 0], air: [PANJANG_UBIN / 2, 0] };

export const PEROSOTAN: Aksi = {
  bagian: [
    bagian('perosotan-ubin', [-6, -57, 129, 84], ubin, TITIK_UBIN),
    bagian('perosotan-awal', [-102, -120, 12, 75], pangkal, { sambung: ASAL }),
    bagian('perosotan-akhir', [-39, -102, 165, 87], buih, { sambung: ASAL }),
    ...barisTetes('tetes'),
  ],
  ikon: ikon([-430, -466, 340, 79], perosotan),
  pahlawan: pahlawan([-411, -453, 321, 60], () => perosotan() + belut(), { wajah: [-70, -298], lempar: [-240, -220] }),
};
