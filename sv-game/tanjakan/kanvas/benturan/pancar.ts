/*
 * Spawns the pieces of one burst into the effect pools. `pancarkan` hands the same burst to four
 * emitters in turn; each takes objects with `ambil` and then sets further fields on them, so what
 * they change is the pools' contents. The loops stop at the caps in `batas`. Random draws are
 * keyed by the burst's number and a constant of their own, so a new quantity needs an unused
 * constant or it will move in step with another.
 */
import { SEPUTARAN } from '../../../runtime/kanvas/jalur';
import { acakTetap } from '../gambar/nilai';
import type { IsiEfek } from './kolam';

/** One burst. Its shape follows from its number and its strength alone. */
export interface Ledakan {
  nomor: number;
  x: number;
  y: number;
  /** Strength, direction and size factor. */
  g: number;
  p: number;
  b: number;
  warna: string;
}

export const PUTIH = '#FFFFFF';

function pancarKilau({ kilau, batas }: IsiEfek, { nomor, x, y, g, p, b, warna }: Ledakan) {
  const utama = kilau.ambil(x, y, 0, 0.26 + 0.22 * g, p, warna);
  utama.r = 28 * b;
  utama.rot = (acakTetap(nomor, 1) - 0.5) * 0.5;
  utama.ab = batas.aberasi && g > 0.5;
  if (g <= 0.55) return;
  const susulan = kilau.ambil(x + 22 * p * b, y, -0.07, 0.24 + 0.16 * g, p, warna);
  susulan.r = 19 * b;
  susulan.rot = 0.4 + 0.4 * acakTetap(nomor, 2);
  susulan.ab = false;
}

function pancarGelombang({ kerucut, gelombang, batas }: IsiEfek, { x, y, g, p, b, warna }: Ledakan) {
  // The limits are strict: `g` 0.8 still gives two cones, 0.81 gives three, before the cap. Their
  // `L` runs 190, 340, 490 times `b`.
  for (let i = 0; i < Math.min(batas.kerucut, g > 0.8 ? 3 : g > 0.45 ? 2 : 1); i++) {
    const satu = kerucut.ambil(x + 6 * p, y, -0.05 * i, 0.3 + 0.12 * g, p, warna);
    satu.L = (190 + 150 * i) * b;
    satu.lebar = (70 + 40 * i) * b;
  }
  // At `g` 1 this makes 1 + 3 = 4 rings with radii 80, 130, 180 and 230 times `b`, every second
  // one white.
  for (let i = 0; i < Math.min(batas.gelombang, 1 + Math.round(3 * g)); i++) {
    gelombang.ambil(x, y, -0.06 * i, 0.4 + 0.1 * i, p, i % 2 ? PUTIH : warna).r = (80 + 50 * i) * b;
  }
}

function pancarGaris({ garis, batas }: IsiEfek, { nomor, x, y, g, p, b, warna }: Ledakan) {
  for (let i = 0; i < Math.min(batas.garis, 7 + Math.round(20 * g)); i++) {
    const jauh = acakTetap(nomor, i, 3);
    // `jauh` is used again here, so lines that start farther out also spread wider: the factor
    // grows from 0.25 to 0.8.
    const samping = (2 * acakTetap(nomor, i, 4) - 1) * (0.25 + 0.55 * jauh);
    const satu = garis.ambil(x, y, 0, 0.2 + 0.16 * acakTetap(nomor, i, 5), p, i % 4 ? warna : PUTIH);
    satu.p = (14 + 70 * jauh) * b;
    satu.off = samping * (14 + 40 * g) * b * 0.8;
    satu.sl = 0.32 * samping;
    satu.len = (90 + 200 * acakTetap(nomor, i, 6)) * b;
    satu.v = (1100 + 2100 * g) * (0.7 + 0.6 * acakTetap(nomor, i, 7));
    satu.w = (1.6 + 3.2 * acakTetap(nomor, i, 8)) * (0.6 + 0.8 * g);
  }
}

/** Each quantity as its least value and its spread. */
const DEBU = { tipe: 'debu', laju: [150, 520], umur: [0.55, 0.5], ukuran: [9, 15], angkat: 20 } as const;
const SERPIH = { tipe: 'serpih', laju: [260, 420], umur: [0.7, 0.5], ukuran: [3, 6], angkat: 120 } as const;
const BUNGA = { tipe: 'bunga', laju: [700, 900], umur: [0.18, 0.14], ukuran: [2, 2], angkat: 20 } as const;
/**
 * Indexed by `i % 4`, and the `i % 8` colour tests below rely on this order: 2 falls on a shard
 * and 3 on a spark, so half of each kind gets the special colour.
 */
const GILIRAN = [DEBU, DEBU, SERPIH, BUNGA];

function pancarPartikel({ partikel, batas }: IsiEfek, { nomor, x, y, g, p, b, warna }: Ledakan) {
  for (let i = 0; i < Math.min(batas.partikel, Math.round(14 + 68 * g)); i++) {
    const { tipe, laju, umur, ukuran, angkat } = GILIRAN[i % 4];
    const sudut = (acakTetap(nomor, i, 9) - 0.5) * 0.9;
    const v = (laju[0] + laju[1] * acakTetap(nomor, i, 10)) * (0.6 + g);
    const satu = partikel.ambil(
      x + 8 * p * acakTetap(nomor, i, 11),
      y + (acakTetap(nomor, i, 12) - 0.5) * 26 * b,
      0,
      umur[0] + umur[1] * acakTetap(nomor, i, 13),
      p,
      tipe === 'debu' ? '#D7C6AA' : i % 8 === 3 ? PUTIH : i % 8 === 2 ? '#3A2A22' : warna,
    );
    satu.tipe = tipe;
    satu.vx = Math.cos(sudut) * v * p;
    satu.vy = Math.sin(sudut) * v - angkat;
    // For dust `b` scales the spread but not the least value: a draw of 0.5 at `b` 2 gives 9 + 15
    // * 0.5 * 2 = 24.
    satu.r = ukuran[0] + ukuran[1] * acakTetap(nomor, i, 14) * (tipe === 'debu' ? b : 1);
    satu.rot = acakTetap(nomor, i, 15) * SEPUTARAN;
    satu.w = (acakTetap(nomor, i, 16) - 0.5) * 14;
  }
}

export function pancarkan(isi: IsiEfek, ledakan: Ledakan): void {
  pancarKilau(isi, ledakan);
  pancarGelombang(isi, ledakan);
  pancarGaris(isi, ledakan);
  pancarPartikel(isi, ledakan);
  const { x, y, g, b, warna } = ledakan;
  // There is one glow for all bursts, so a new burst overwrites the place, colour and clock of the
  // one before.
  Object.assign(isi.pendar, { x, y, r: 80 * b, t: 0, u: 0.45 + 0.3 * g, c: warna });
}
