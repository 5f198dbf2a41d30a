// Geometry for figures: points carried along with a placed part, and shapes that swell and taper along a line.
import type { Titik } from '../../../../../sv-game/runtime/kanvas/sprite/tipe';
import type { Letak } from '../../../lapis';
import { bulat, segi } from '../gaya';

export type { Titik };

const DERAJAT = Math.PI / 180;

/** Where a point of a drawing comes to lie when the drawing is placed so. */
export function dari({ x = 0, y = 0, putar = 0, skala = 1, cermin }: Letak, titik: Titik): Titik {
  const [dx, dy] = [titik[0] * (cermin ? -skala : skala), titik[1] * skala];
  const [cos, sin] = [Math.cos(putar * DERAJAT), Math.sin(putar * DERAJAT)];
  return [x + dx * cos - dy * sin, y + dx * sin + dy * cos];
}

export const di = ([x, y]: Titik, putar = 0, skala = 1): Letak => ({ x, y, putar, skala });

/** Degrees by which something that points up is turned to point from one place to the other. */
export const arahKe = (asal: Titik, tujuan: Titik) => Math.atan2(tujuan[0] - asal[0], asal[1] - tujuan[1]) / DERAJAT;

export const antara = (asal: Titik, tujuan: Titik, bagian: number): Titik => [
  asal[0] + (tujuan[0] - asal[0]) * bagian,
  asal[1] + (tujuan[1] - asal[1]) * bagian,
];

/** A place on a limb's middle line, and the limb's radius there. */
export type Simpul = readonly [x: number, y: number, r: number];

export interface Irisan {
  r: number;
  /** Degrees: where the line heads, 0 being up. */
  arah: number;
  /** A point across the limb: 1 is its edge on the left hand, -1 that on the right. */
  tepi(sisi: number): Titik;
}

const lengkung = (a: number, b: number, c: number, d: number, t: number) =>
  b + 0.5 * t * (c - a + t * (2 * a - 5 * b + 4 * c - d + t * (3 * (b - c) + d - a)));

/** Cross-sections of a smooth limb through these knots, about `jarak` apart. */
export function irisan(simpul: readonly Simpul[], jarak = 5): Irisan[] {
  const ambil = (i: number) => simpul[Math.min(simpul.length - 1, Math.max(0, i))];
  const garis = simpul.slice(0, -1).flatMap((awal, i) => {
    const jumlah = Math.max(4, Math.round(Math.hypot(ambil(i + 1)[0] - awal[0], ambil(i + 1)[1] - awal[1]) / jarak));
    return Array.from({ length: jumlah }, (_, j): Simpul => {
      const nilai = (k: number) => lengkung(ambil(i - 1)[k], awal[k], ambil(i + 1)[k], ambil(i + 2)[k], j / jumlah);
      return [nilai(0), nilai(1), Math.max(0.1, nilai(2))];
    });
  });
  garis.push(ambil(simpul.length));
  return garis.map(([x, y, r], i) => {
    const [lalu, nanti] = [garis[i - 1] ?? garis[i], garis[i + 1] ?? garis[i]];
    const arah = arahKe([lalu[0], lalu[1]], [nanti[0], nanti[1]]);
    return { r, arah, tepi: (sisi) => dari({ x, y, putar: arah }, [-sisi * r, 0]) };
  });
}

/** Path data of a band along a limb, between two places across it. */
export const jalurPita = (ruas: readonly Irisan[], kiri: number, kanan: number) =>
  segi([...ruas.map(({ tepi }) => tepi(kiri)), ...ruas.map(({ tepi }) => tepi(kanan)).reverse()]);

/** Path data of a limb, tail, horn or flame with round ends. Several in one path join into one shape. */
export function sulur(...simpul: Simpul[]): string {
  const ujung = [simpul[0], simpul[simpul.length - 1]].map(([x, y, r]) => bulat(x, y, r));
  return jalurPita(irisan(simpul), 1, -1) + ujung.join('');
}
