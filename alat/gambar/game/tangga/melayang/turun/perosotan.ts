// The water slide, in tiles that lie over the stones; on the card an eel shows how slippery it is.
import { taruh } from '../../../../lapis';
import { tumpal } from '../../dunia/ragam';
import { BAHAN, type Bahan, batang, bulat, GARIS, gores, kilau, persegi, pulas, ulang } from '../../gaya';
import { di, irisan, jalurPita, type Simpul, sulur } from '../../tokoh/bentuk';
import { coret, hiasan, mata, mulut, padat } from '../../tokoh/pahlawan/anggota';
import { type Aksi, ASAL, bagian, ikon, pahlawan } from '../baris';
import { AIR, barisTetes, cair, MENDUNG, mega, tetes } from '../unsur';

const TALANG = BAHAN.ungu;
const BELUT: Bahan = ['#FFB070', '#F0683C', '#B23A2C'];
const PERUT_BELUT = '#FFE6B0';
const PANJANG_UBIN = 124;

/** A stripe right across a tile, so that it runs on into the next. */
const lajur = (atas: number, bawah: number, warna: string) =>
  pulas(persegi(-1, atas, PANJANG_UBIN + 2, bawah - atas), warna);

const pipa = (y: number, [terang, dasar, gelap]: Bahan) =>
  lajur(y - 10, y + 10, GARIS) + lajur(y - 6, y + 6, gelap) + lajur(y - 6, y + 2, dasar) + lajur(y - 5, y - 2, terang);

/** The far wall, the water, and the near wall with its batik. The water's middle line is y = 0. */
const ubin = () =>
  lajur(-70, 94, GARIS) +
  lajur(-66, -30, TALANG[2]) +
  lajur(-38, 20, AIR[2]) +
  lajur(-29, 20, AIR[1]) +
  gores('M12 -14q12 -7 24 0t24 0M76 5h30', '#FFFFFF', 4.4) +
  kilau(92, -22, 13) +
  lajur(20, 89, TALANG[2]) +
  lajur(20, 74, TALANG[1]) +
  tumpal(0, 28, PANJANG_UBIN, 3, 34, TALANG[0]) +
  pipa(-68, BAHAN.turun) +
  pipa(22, BAHAN.emas) +
  hiasan(persegi(54, 28, 16, 74, 6), BAHAN.turun);

/** Foam that bursts out of the slide's end, to the right of the origin. */
function buih(): string {
  const ombak =
    sulur([0, 6, 30], [56, -4, 32], [104, -40, 22], [100, -80, 13], [74, -84, 5]) +
    sulur([10, 20, 24], [80, 30, 20], [136, 14, 6]);
  const busa = ulang(5, (i) => bulat(4 + 10 * Math.sin(i * 2.4), -58 + 33 * i, 27));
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
    taruh(buih(), { x: -230, y: -44, cermin: true, skala: 0.9 })
  );
}

function kepalaBelut(): string {
  const tengkorak =
    'M84 0C84 -56 40 -80 -6 -74C-50 -70 -70 -40 -124 -30C-156 -22 -156 14 -134 24C-110 74 -40 84 10 76C56 68 84 44 84 0Z';
  const corak =
    pulas('M-150 24Q-40 60 60 30L40 100H-150Z', PERUT_BELUT) +
    gores('M52 -6q10 16 0 34M66 -12q10 16 0 34', BELUT[2], 4);
  const gaya = { iris: BAHAN.ungu, lirik: [-0.3, 0.1], besar: 0.6, kelopak: [-0.3, -0.8] } as const;
  return (
    padat('M-20 -66Q0 -126 60 -120Q46 -100 86 -86Q70 -70 100 -30L60 -10Z', BAHAN.emas, '', 5) +
    padat(tengkorak, BELUT, corak, 10) +
    mata([-12, -36], [27, 30], gaya) +
    coret('M-42 -52L20 -72', 10) +
    pulas(bulat(-122, -12, 6, 4), GARIS) +
    mulut('M-134 20Q-50 34 22 6Q6 62 -56 60Q-110 56 -134 20Z', [-44, 64, 28], 'M-134 10H26V18Q-50 54 -134 30Z')
  );
}

function belut(): string {
  // biome-ignore format: from the tail to the neck
  const ruas: Simpul[] = [[60, -470, 3], [120, -420, 16], [112, -336, 27], [30, -210, 37], [-50, -120, 43], [-116, -150, 45], [-104, -260, 48]];
  const tubuh = irisan(ruas);
  const sirip = padat('M0 12Q-40 30 -84 -8Q-50 -34 0 -12Z', BAHAN.emas, gores('M-10 0H-60', BAHAN.emas[2], 3), 5);
  const bintik = ulang(9, (i) => bulat(...tubuh[18 + i * 9].tepi(-0.45), 7));
  return (
    taruh(sirip, di([-146, -186], 4)) +
    taruh(sirip, di([-76, -200], 150)) +
    padat(sulur(...ruas), BELUT, pulas(jalurPita(tubuh, 1, 0.35), PERUT_BELUT) + pulas(bintik, BELUT[2])) +
    taruh(kepalaBelut(), di([-130, -304], 6, 1.1))
  );
}

const meluncur = () => mega(-130, 50, 420, MENDUNG) + perosotan() + mega(150, 70, 380, MENDUNG) + belut();

const TITIK_UBIN = { sambungKiri: ASAL, sambungKanan: [PANJANG_UBIN, 0], air: [PANJANG_UBIN / 2, 0] };

export const PEROSOTAN: Aksi = {
  bagian: [
    bagian('perosotan-ubin', [-6, -81, 129, 108], ubin, TITIK_UBIN),
    bagian('perosotan-awal', [-102, -120, 12, 75], pangkal, { sambung: ASAL }),
    bagian('perosotan-akhir', [-39, -102, 165, 108], buih, { sambung: ASAL }),
    ...barisTetes('tetes'),
  ],
  ikon: ikon([-396, -465, 339, 78], perosotan),
  pahlawan: pahlawan([-378, -483, 348, 171], meluncur, { wajah: [-10, -298], lempar: [-240, -220] }),
};
