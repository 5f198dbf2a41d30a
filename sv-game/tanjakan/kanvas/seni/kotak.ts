// Figures that the big pictures and the fuel gauge are drawn to.
import type { Titik25 } from './tipe';

export type Kotak25 = readonly [x0: number, y0: number, x1: number, y1: number];

/** Degrees on the screen: 0 points right, and they grow clockwise. */
export const METERAN_BBM = {
  sudutKosongDerajat: 137.4,
  sudutPenuhDerajat: 42.4,
  sapuanDerajat: 265.1,
  /** Where the needle points in its frame. */
  jarumSudutAsliDerajat: -43.9,
  arah: 'searah jarum jam, dari kiri bawah lewat atas ke kanan bawah',
  rumus: 'putar = sudutKosong + bbm × sapuan − jarumSudutAsli',
} as const;

export interface KotakMomen {
  kotakIsi: Kotak25;
  dasarTengah: Titik25;
}

export const MOMEN: Readonly<Record<'menang' | 'kalah' | 'podium', KotakMomen>> = {
  menang: { kotakIsi: [8.2, 8.2, 633.1, 711.8], dasarTengah: [320.6, 711.8] },
  kalah: { kotakIsi: [11, 11, 769.5, 709], dasarTengah: [390.3, 709] },
  podium: { kotakIsi: [10.1, 10.1, 777.3, 709.9], dasarTengah: [393.7, 709.9] },
};

export interface KotakSplash {
  /** The screen's corner that it comes from. */
  sudut: 'kiri-bawah' | 'kanan-bawah';
  hadap: 'kanan' | 'kiri';
  kotakIsi: Kotak25;
  fokus: Titik25;
  /** Edges at which the picture's border cuts the drawing. */
  tepiPotong: readonly ('kanan' | 'bawah')[];
  /** Its size on the reference canvas. */
  tampil: number;
}

const MAJU = { sudut: 'kiri-bawah', hadap: 'kanan', tepiPotong: [] } as const;
const MUNDUR = { sudut: 'kanan-bawah', hadap: 'kiri', tepiPotong: [] } as const;

export const SPLASH: Readonly<Record<string, KotakSplash>> = {
  maju4: { ...MAJU, kotakIsi: [35.9, 179.1, 683.4, 684.1], fokus: [540.3, 387.1], tampil: 400 },
  maju5: { ...MAJU, kotakIsi: [36, 300.7, 684, 684], fokus: [630.2, 346.7], tampil: 480 },
  mundur4: { ...MUNDUR, kotakIsi: [36.7, 36.1, 683.9, 683.9], fokus: [159.7, 469.5], tampil: 400 },
  mundur5: {
    ...MUNDUR,
    kotakIsi: [69.9, 36.1, 683.9, 683.9],
    fokus: [309.2, 166.1],
    tepiPotong: ['kanan', 'bawah'],
    tampil: 480,
  },
};
