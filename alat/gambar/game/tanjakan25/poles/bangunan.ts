// What houses and stalls are put together from, and how a prop is fitted into its picture.

import type { Titik } from '../../../../../sv-game/runtime/kanvas/sprite/tipe';
import type { PropertiZona } from '../../../../../sv-game/tanjakan/kanvas/seni/zona';
import { bingkai } from '../../../atlas/bingkai';
import type { Bingkai } from '../../../atlas/tipe';
import { gradasi } from '../../../cat';
import { type Bahan, bulat, geser, gores, persegi, pulas, ulang } from '../../../kuas';
import { pendar } from '../../../kuas-padat';
import { taruh } from '../../../lapis';
import { BAHAN, GARIS } from '../gaya';
import {
  alas,
  type Bagian,
  batas,
  bingkaiModel,
  bundar,
  cap,
  cat,
  deret,
  diTanah,
  keping,
  lukis,
  lukisan,
  padat,
  petak,
  type Rentang,
  sepasang,
  type Tempelan,
  tambal,
  type V3,
} from '../proyektor';
import { palang, sisik, tiang } from './corak';

/**
 * A model with the half measures of its shadow, or a flat drawing for a picture of this width and height over its foot.
 * A model is fitted into its picture; one without `tapak` keeps its true size, since it has to join its neighbours.
 */
export type Benda = { bagian: readonly Bagian[]; tapak?: Titik } | ((lebar: number, tinggi: number) => string);

export const bangun = (tapak: Titik, ...bagian: (Bagian | readonly Bagian[])[]): Benda => ({
  tapak,
  bagian: bagian.flat(),
});

/** Room under the foot of a flat prop, for its shadow. */
const DASAR = 8;

export function bingkaiBenda({ nama, tinggi, lebar }: PropertiZona, benda: Benda): Bingkai {
  const [w, h] = [lebar * 30, tinggi * 27];
  const k = Math.max(0.5, Number((h / 360).toFixed(2)));
  const dasar = { kunci: nama, skala: 1 / k, ciri: { k } };
  if (typeof benda === 'function')
    return bingkai({ ...dasar, kotak: [-w / 2, DASAR - h, w / 2, DASAR], gambar: () => benda(w, h - DASAR) });
  if (!benda.tapak) return bingkaiModel(nama, benda, k);
  const [u, v] = benda.tapak;
  const jari = Math.min(u, v) * 0.6;
  const [kiri, atas, kanan, bawah] = batas([...benda.bagian, padat(alas(u, v, 0, jari), BAHAN.tanah)], 0);
  const skala = Math.min((w - 4) / (kanan - kiri), (h - 4) / (bawah - atas));
  const [x, y] = [((kiri + kanan) / 2) * skala, bawah * skala + 2];
  const bayang = diTanah(pulas(persegi(-u * 100, -v * 100, u * 200, v * 200, jari * 100), '#1B2A0C', 0.24));
  return bingkai({
    ...dasar,
    kotak: [x - w / 2, y - h, x + w / 2, y],
    gambar: () => `<g transform="scale(${skala})">${bayang}${lukis(benda.bagian, 1.15 / skala)}</g>`,
  });
}

/** A flat plant `tinggi` units high that stands among solids. */
export const tanam = ([u, v]: Titik, tinggi: number, gambar: string) =>
  lukisan([u, v, tinggi / 54], tinggi / 62, taruh(geser(0, tinggi / 2, gambar), { skala: 3.03 }));

export const GENTENG: Bahan = ['#FFA070', '#DC5E34', '#8E2E22'];
export const JERAMI: Bahan = ['#F9E29A', '#D8AC56', '#8A622C'];
export const NYALA = '#FFE98A';

/** A saddle roof with its ridge along the road. */
export function pelana(u: number, v: number, [z0, z1]: Rentang, bahan: Bahan, dinding: string): Bagian[] {
  const [kolom, baris] = [Math.round(u * 5), Math.round(v * 3)];
  return [
    padat(
      profilAtap(u, u, v, [z0, z1]),
      bahan,
      // At this pitch the gloss would bleach the whole slope.
      cat('atas', petak(u, [0, v]), gradasi(20, bahan[0], [bahan[1], 0.3])),
      cap('atas', [0, v / 2], gores(sisik(kolom, baris, (u * 200) / kolom, (v * 100) / baris), bahan[2], 4.5, 0.75)),
      tambal(
        'belakang',
        [
          [-v * 0.76, z0 + 0.02],
          [v * 0.76, z0 + 0.02],
          [0, z0 + (z1 - z0) * 0.78],
        ],
        dinding,
      ),
      tambal('belakang', bundar(0, z0 + (z1 - z0) * 0.32, v * 0.12), '#4A2A1E'),
    ),
    palang([-u, 0, z1 + 0.08], [u, 0, z1 + 0.08], 0.1, bahan),
  ];
}

const profilAtap = (u: number, bubung: number, v: number, [z0, z1]: Rentang) =>
  keping(
    sepasang((s): V3[] => [
      [s * u, -v, z0],
      [s * u, v, z0],
      [s * bubung, 0, z1],
    ]),
    0.06,
  );

/** A hipped roof: thatch, or with `belang` a tent's stripes. */
export function limas(u: number, v: number, z: Rentang, bahan: Bahan, belang?: string): Bagian {
  const bubung = Math.max(0.01, u - v);
  const iris = (i: number, tebal: number) => [i / 3.5 - 1, (i + tebal) / 3.5 - 1];
  const garis = deret(belang ? 4 : 7, (n) => {
    const [a, c] = belang ? iris(n * 2, 1) : iris(n + 0.45, 0.12);
    const warna = belang ?? bahan[2];
    return [
      cat(
        'atas',
        [
          [a * u, v + 0.06],
          [c * u, v + 0.06],
          [((a + c) / 2) * bubung, 0],
        ],
        warna,
      ),
      cat(
        'atas',
        [
          [-u - 0.06, a * v],
          [-u - 0.06, c * v],
          [-bubung, 0],
        ],
        warna,
      ),
    ];
  });
  return padat(profilAtap(u, bubung, v, z), bahan, garis);
}

export const empatTiang = (u: number, v: number, z: Rentang, jari: number, bahan: Bahan) =>
  sepasang((a) => sepasang((c) => tiang(a * u, c * v, z, jari, bahan)));

/** A striped awning on the side towards the viewer. */
export const tenda = ([u0, u1]: Rentang, [v0, v1]: Rentang, z: number, bahan: Bahan, jumlah = 6): Bagian[] =>
  deret(jumlah, (i) => {
    const tepi = [i, i + 1].map((j) => u0 + ((u1 - u0) * j) / jumlah);
    return padat(
      keping(
        tepi.flatMap((u): V3[] => [
          [u, v0, z],
          [u, v1, z - 0.3],
          [u, v1, z - 0.46],
        ]),
      ),
      i % 2 ? BAHAN.putih : bahan,
    );
  });

/** A window with a cross, round its middle, in centimetres. */
export const jendelaRumah = (lebar: number, tinggi: number, isi: string, kusen = '#FFFFFF') => {
  const d = persegi(-lebar / 2, -tinggi / 2, lebar, tinggi, 4);
  return (
    gores(d, GARIS, 15) + pulas(d, isi) + gores(`${d}M0 ${-tinggi / 2}v${tinggi}M${-lebar / 2} 0h${lebar}`, kusen, 7)
  );
};

/** Boards over a wall, round its middle. */
export const papanKayu = (lebar: number, jumlah: number, warna: string) =>
  gores(
    ulang(jumlah, (i) => `M${-lebar / 2} ${(i - (jumlah - 1) / 2) * 28}h${lebar}`),
    warna,
    4,
    0.7,
  );

export const pintu = (u: Rentang, z: Rentang, warna: string): Tempelan[] => [
  tambal('sisi', petak(u, z, 0.05), warna),
  cat('sisi', bundar(u[1] - 0.14, (z[0] + z[1]) / 2, 0.05), BAHAN.emas[1]),
];

/** A lamp with its halo. */
export const bohlam = (p: V3, jari: number, warna = NYALA) =>
  lukisan(
    p,
    jari * 1.6,
    pendar(0, 0, jari * 200, warna, 0.75) +
      gores(bulat(0, 0, jari * 80), GARIS, 4) +
      pulas(bulat(0, 0, jari * 80), warna) +
      pulas(bulat(-jari * 15, -jari * 15, jari * 42), '#FFFFFF'),
  );
