// The oblique projection of the road: u along it, v across it and h up, in metres.
import type { TitikLayar } from './gambar/nilai';
import { DUNIA } from './seni/dunia';

const { L, A, B, Z, hostTegak, hostDatar } = DUNIA.proyeksi;

export const PX_PER_M: number = L;
/** One metre on the screen. That of height is subtracted. */
export const VEKTOR_U: Readonly<TitikLayar> = { x: A[0], y: A[1] };
export const VEKTOR_V: Readonly<TitikLayar> = { x: B[0], y: B[1] };
export const VEKTOR_Z: Readonly<TitikLayar> = { x: Z[0], y: Z[1] };
export const SUDUT_JALAN = Math.atan2(VEKTOR_U.y, VEKTOR_U.x);
export const PANJANG_VEKTOR_U = Math.hypot(VEKTOR_U.x, VEKTOR_U.y);
const DETERMINAN = VEKTOR_U.x * VEKTOR_V.y - VEKTOR_U.y * VEKTOR_V.x;

export interface TitikJalan {
  u: number;
  v: number;
}

export interface RentangJalan {
  uMin: number;
  uMax: number;
  vMin: number;
  vMax: number;
}

/** The camera writes the fields. On the frame path, hand the operations a `keluar` of your own to be filled. */
export interface Proyeksi {
  /** Where the road point `u0` is drawn. */
  ox: number;
  oy: number;
  u0: number;
  zoom: number;
  /** Shake, added after the zoom. */
  gx: number;
  gy: number;
  /** The ground's height along a sloped road, and the height that counts as 0. */
  tinggi: ((u: number) => number) | null;
  hRef: number;
  /** Room for that relief around the visible range, m. */
  tepiZ: number;
  keLayar(u: number, v: number, h?: number, keluar?: TitikLayar): TitikLayar;
  /** The point of the flat ground under a screen point; it knows nothing of a slope. */
  dariLayar(x: number, y: number, keluar?: TitikJalan): TitikJalan;
  /** The ground that a canvas of this size covers, and `tepi` metres more. */
  terlihat(lebar: number, tinggi: number, tepi?: number, keluar?: RentangJalan): RentangJalan;
}

export function buatProyeksi(): Proyeksi {
  const sudut: TitikJalan = { u: 0, v: 0 };
  const p: Proyeksi = {
    ox: hostTegak[0],
    oy: hostTegak[1],
    u0: 0,
    zoom: 1,
    gx: 0,
    gy: 0,
    tinggi: null,
    hRef: 0,
    tepiZ: 0,
    keLayar(u, v, h = 0, keluar = { x: 0, y: 0 }) {
      const du = u - p.u0;
      const z = p.tinggi ? h + p.tinggi(u) - p.hRef : h;
      keluar.x = p.ox + p.gx + p.zoom * (du * VEKTOR_U.x + v * VEKTOR_V.x - z * VEKTOR_Z.x);
      keluar.y = p.oy + p.gy + p.zoom * (du * VEKTOR_U.y + v * VEKTOR_V.y - z * VEKTOR_Z.y);
      return keluar;
    },
    dariLayar(x, y, keluar = { u: 0, v: 0 }) {
      const s = (x - p.ox - p.gx) / (p.zoom || 1);
      const t = (y - p.oy - p.gy) / (p.zoom || 1);
      keluar.u = p.u0 + (s * VEKTOR_V.y - t * VEKTOR_V.x) / DETERMINAN;
      keluar.v = (VEKTOR_U.x * t - VEKTOR_U.y * s) / DETERMINAN;
      return keluar;
    },
    terlihat(lebar, tinggi, tepi = 0, keluar = { uMin: 0, uMax: 0, vMin: 0, vMax: 0 }) {
      const lebih = tepi + p.tepiZ;
      // The road climbs to the right and v grows to the lower right, so each corner holds one extreme.
      keluar.uMin = p.dariLayar(0, tinggi, sudut).u - lebih;
      keluar.uMax = p.dariLayar(lebar, 0, sudut).u + lebih;
      keluar.vMin = p.dariLayar(0, 0, sudut).v - lebih;
      keluar.vMax = p.dariLayar(lebar, tinggi, sudut).v + lebih;
      return keluar;
    },
  };
  return p;
}

/** Where the host car stands on a canvas of this size. */
export function hitungTitikHost(W: number, H: number, keluar: TitikLayar = { x: 0, y: 0 }): TitikLayar {
  keluar.x = H >= W ? (hostTegak[0] * W) / 720 : (hostDatar[0] * W) / 1280;
  keluar.y = H >= W ? (hostTegak[1] * H) / 1280 : (hostDatar[1] * H) / 720;
  return keluar;
}

/** Upright things are drawn in the ascending order of this. */
export const hitungKedalaman = (u: number, v: number): number => v - u;
