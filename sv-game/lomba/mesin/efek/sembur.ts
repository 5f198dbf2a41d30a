import { PUTARAN } from '../kanvas/jalur';
import type { PentasLomba } from '../pentas';
import { acakAntaraLomba } from './acak';
import { ambilPartikelLomba, type JenisPartikel, type OpsiPartikel } from './partikel';

const WARNA_PARTIKEL_LOMBA = ['#FF7A1A', '#FFC93C', '#3E86E0', '#8EC9FF', '#FFB347', '#FFFFFF', '#2BB3A3'];

/** The look of a spray. Pairs such as `v0` and `v1` are the range from which each particle draws. */
export interface OpsiSemburLomba {
  /** Colours, given out in turn. */
  w?: readonly string[];
  /** The direction, 0 to the right and π / 2 down, and how far it strays; without one, every direction. */
  sudut?: number;
  sebar?: number;
  v0?: number;
  v1?: number;
  /** How far the start strays on each axis. */
  r?: number;
  ay?: number;
  drag?: number;
  umur0?: number;
  umur1?: number;
  u0?: number;
  u1?: number;
  /** The size at death, if it is another. */
  uAkhir?: number;
  j?: JenisPartikel;
  depan?: boolean;
  a?: number;
}

const BAWAAN: OpsiSemburLomba = {};
const KOSONG: OpsiPartikel = { x: 0, y: 0 };

/** Sprays `n` particles from a point. `kuat` is a factor on their speed, so that a look can stay a constant. */
export function semburPartikelLomba(pentas: PentasLomba, x: number, y: number, n: number, opsi = BAWAAN, kuat = 1) {
  const { w = WARNA_PARTIKEL_LOMBA, sudut, sebar = 0, r = 0, umur0 = 0.5, umur1 = 1.1, u0 = 4, u1 = 9 } = opsi;
  for (let i = 0; i < n; i++) {
    const partikel = ambilPartikelLomba(pentas, KOSONG);
    const arah =
      sudut === undefined ? acakAntaraLomba(pentas, 0, PUTARAN) : sudut + acakAntaraLomba(pentas, -sebar, sebar);
    const laju = kuat * acakAntaraLomba(pentas, opsi.v0 || 120, opsi.v1 || 420);
    partikel.vx = laju * Math.cos(arah);
    partikel.vy = laju * Math.sin(arah);
    partikel.x = x + acakAntaraLomba(pentas, -r, r);
    partikel.y = y + acakAntaraLomba(pentas, -r, r);
    partikel.umur = acakAntaraLomba(pentas, umur0, umur1);
    partikel.u0 = acakAntaraLomba(pentas, u0, u1);
    partikel.u1 = opsi.uAkhir ?? partikel.u0;
    partikel.rot = acakAntaraLomba(pentas, 0, PUTARAN);
    partikel.vr = acakAntaraLomba(pentas, -10, 10);
    partikel.ay = opsi.ay ?? 600;
    partikel.drag = opsi.drag || 0.96;
    partikel.warna = w[i % w.length];
    partikel.jenis = opsi.j ?? 'bulat';
    partikel.depan = opsi.depan ?? false;
    partikel.a = opsi.a ?? 1;
  }
}

/** A ring that grows from one radius to another. */
export const cincinLomba = (
  pentas: PentasLomba,
  x: number,
  y: number,
  warna: string,
  dari: number,
  ke: number,
  umur: number,
  tebal = 10,
  depan = false,
) => ambilPartikelLomba(pentas, { x, y, w: warna, u: dari, u1: ke, umur, garis: tebal || 10, depan, j: 'cincin' });

export function teksMelayangLomba(pentas: PentasLomba, x: number, y: number, teks: string, warna: string, px = 48) {
  const rot = acakAntaraLomba(pentas, -0.15, 0.15);
  ambilPartikelLomba(pentas, { x, y, teks, w: warna, u: px, rot, vy: -50, umur: 1, depan: true, j: 'teks' });
}

// biome-ignore format: one look
const KONFETI: OpsiSemburLomba = { j: 'konfeti', depan: true, v0: 200, v1: 650, ay: 520, drag: 0.95, umur0: 1, umur1: 2, u0: 5, u1: 9 };

export function konfetiLomba(
  pentas: PentasLomba,
  x: number,
  y: number,
  n: number,
  warna?: readonly string[],
  kuat = 1,
) {
  semburPartikelLomba(pentas, x, y, n, { ...KONFETI, w: warna }, kuat);
}

// biome-ignore format: one look
const UAP: OpsiSemburLomba = { j: 'asap', w: ['#FFFFFF', '#F3E3CC'], sudut: -Math.PI / 2, sebar: 0.35, v0: 80, v1: 160,
  ay: -40, drag: 0.94, umur0: 0.5, umur1: 0.9, u0: 5, u1: 8, uAkhir: 18, a: 0.8 };

export const uapLomba = (pentas: PentasLomba, x: number, y: number, n = 2) => semburPartikelLomba(pentas, x, y, n, UAP);

const PERCIK_KEMBANG_API = { j: 'percik', ay: 160, drag: 0.93, umur: 1.1, u: 4, depan: true } as const;
const KEMBANG_API = { percik: 16, laju: 300, jeda: 0.18 };

/** Fireworks: `n` bursts round a point, one after the other. */
export function letuskanKembangApiLomba(
  pentas: PentasLomba,
  x: number,
  y: number,
  n: number,
  warna: readonly string[] = WARNA_PARTIKEL_LOMBA,
) {
  for (let i = 0; i < n; i++) {
    const letusan = {
      ...PERCIK_KEMBANG_API,
      x: x + acakAntaraLomba(pentas, -200, 200),
      y: y + acakAntaraLomba(pentas, -200, 40),
      w: warna[i % warna.length],
      tunda: KEMBANG_API.jeda * i,
    };
    for (let ke = 0; ke < KEMBANG_API.percik; ke++) {
      const arah = (ke / KEMBANG_API.percik) * PUTARAN;
      const percik = ambilPartikelLomba(pentas, letusan);
      percik.vx = KEMBANG_API.laju * Math.cos(arah);
      percik.vy = KEMBANG_API.laju * Math.sin(arah);
    }
    cincinLomba(pentas, letusan.x, letusan.y, letusan.w, 8, 120, 0.45, 8, true).tunda = letusan.tunda;
  }
}
