import type { TitikGambar } from '../jalur';
import { type OpsiSembur, partikelCincin, semburPartikel } from '../partikel/sembur';
import { acakAntara, acakVisual } from '../seni/acak';

// Short ways to say what the effects' tables say again and again.

type Titik = Readonly<TitikGambar>;

export const PUTIH = '#FFFFFF';
export const KE_ATAS = -Math.PI / 2;

/** By chance within so much of 0. */
export const sekitar = (jauh: number): number => acakAntara(-jauh, jauh);

export const salahSatu = (warna: string, lain: string, peluang = 0.5): string =>
  acakVisual() < peluang ? warna : lain;

/** The colour at so many degrees of the colour wheel. */
export const warnaPelangi = (derajat: number, terang: number): string =>
  `hsl(${Math.round(derajat % 360)},95%,${terang}%)`;

/** A burst in the world, `naik` above a point. */
export function sembur({ x, y }: Titik, jumlah: number, opsi: OpsiSembur, naik = 0) {
  semburPartikel(x, y - naik, false, jumlah, opsi);
}

/** A ring in the world. */
export function cincin({ x, y }: Titik, warna: string, r0: number, r1: number, umur: number, garis: number) {
  partikelCincin(x, y, false, warna, r0, r1, umur, garis);
}
