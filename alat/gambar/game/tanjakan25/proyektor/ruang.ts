// Points in metres, and the way from there to the screen.
import type { Titik } from '../../../../../sv-game/runtime/kanvas/sprite/tipe';
import { DUNIA } from '../../../../../sv-game/tanjakan/kanvas/seni/dunia';

/** Along the road, across it towards the viewer, and up. */
export type V3 = readonly [u: number, v: number, z: number];

export const tambah = (a: V3, b: V3, kali = 1): V3 => [a[0] + b[0] * kali, a[1] + b[1] * kali, a[2] + b[2] * kali];
export const kali = (a: V3, n: number): V3 => [a[0] * n, a[1] * n, a[2] * n];
export const dot = (a: V3, b: V3) => a[0] * b[0] + a[1] * b[1] + a[2] * b[2];
export const silang = (a: V3, b: V3): V3 => [
  a[1] * b[2] - a[2] * b[1],
  a[2] * b[0] - a[0] * b[2],
  a[0] * b[1] - a[1] * b[0],
];
export const satuan = (a: V3): V3 => kali(a, 1 / (Math.sqrt(dot(a, a)) || 1));

const { A, B, Z } = DUNIA.proyeksi;

/** In units of the reference canvas. */
export const keLayar = ([u, v, z]: V3): Titik => [u * A[0] + v * B[0], u * A[1] + v * B[1] - z * Z[1]];

/** The directions in which the screen's x and y grow, and the one that the projection flattens. */
export const KE_KANAN: V3 = [A[0], B[0], 0];
export const KE_BAWAH: V3 = [A[1], B[1], -Z[1]];
export const KE_MATA = satuan(silang(KE_KANAN, KE_BAWAH));

/** Where the three axes and the origin go. */
export type Matriks = readonly [V3, V3, V3, V3];

export const TETAP: Matriks = [
  [1, 0, 0],
  [0, 1, 0],
  [0, 0, 1],
  [0, 0, 0],
];

export const arahkan = (m: Matriks, p: V3): V3 => tambah(tambah(kali(m[0], p[0]), m[1], p[1]), m[2], p[2]);
export const terapkan = (m: Matriks, p: V3): V3 => tambah(arahkan(m, p), m[3]);
export const gabung = (luar: Matriks, m: Matriks): Matriks => [
  arahkan(luar, m[0]),
  arahkan(luar, m[1]),
  arahkan(luar, m[2]),
  terapkan(luar, m[3]),
];

/** Applied in the order of its fields. Angles are degrees. */
export interface Sikap {
  skala?: number;
  /** Mirrored along the road: it then faces down the road and still shows the same side. */
  balik?: boolean;
  /** About u: its top leans towards the viewer. */
  guling?: number;
  /** About v: its nose rises. */
  angguk?: number;
  /** About z: its nose turns towards the viewer. */
  belok?: number;
  di?: V3;
}

export function matriks({ skala = 1, balik, guling = 0, angguk = 0, belok = 0, di = [0, 0, 0] }: Sikap): Matriks {
  const [[cg, sg], [ca, sa], [cb, sb]] = [guling, angguk, belok].map((d) => [
    Math.cos((d * Math.PI) / 180),
    Math.sin((d * Math.PI) / 180),
  ]);
  const nol = TETAP[3];
  const urutan: Matriks[] = [
    [[cb, sb, 0], [-sb, cb, 0], [0, 0, 1], di],
    [[ca, 0, sa], [0, 1, 0], [-sa, 0, ca], nol],
    [[1, 0, 0], [0, cg, -sg], [0, sg, cg], nol],
    [[balik ? -skala : skala, 0, 0], [0, skala, 0], [0, 0, skala], nol],
  ];
  return urutan.reduce(gabung);
}
