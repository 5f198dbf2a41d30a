import { jepit } from '../../shared/bersih/saring';
import { acakAntara } from '../seni/acak';
import { SEPUTARAN } from '../seni/kanvas';
import { ukurLabel } from '../seni/teks';
import { LEBAR } from '../tetapan';
import { type JenisPartikel, partikel } from './kolam';

const WARNA_KONFETI: readonly string[] = ['#FF4D6D', '#FFC93C', '#2CC8EE', '#7CD34B', '#B266FF', '#FF8A2A', '#FFFFFF'];

/** Each pair of 0 and 1 is a range from which every particle draws its own value. */
export interface OpsiSembur {
  /** Colours, taken in turn. */
  w?: readonly string[];
  j?: JenisPartikel;
  v0?: number;
  v1?: number;
  umur0?: number;
  umur1?: number;
  u0?: number;
  u1?: number;
  /** The size at death; without it a particle keeps its size. */
  uAkhir?: number;
  ay?: number;
  drag?: number;
  /** The direction and how far to either side of it they stray; without one they fly all round. */
  sudut?: number;
  sebar?: number;
  /** How far from the point they may start. */
  r?: number;
  a?: number;
}

export function semburPartikel(x: number, y: number, layar: boolean, jumlah: number, opsi: OpsiSembur = {}) {
  const { w = WARNA_KONFETI, v0 = 120, v1 = 420, umur0 = 0.5, umur1 = 1.1, u0 = 4, u1 = 9 } = opsi;
  const { j, uAkhir, ay = 600, drag = 0.96, sudut, sebar = 0, r = 0, a } = opsi;
  for (let i = 0; i < jumlah; i++) {
    const arah = sudut === undefined ? acakAntara(0, SEPUTARAN) : sudut + acakAntara(-sebar, sebar);
    const laju = acakAntara(v0, v1);
    // biome-ignore format: a line for each group
    partikel({
      x: x + acakAntara(-r, r), y: y + acakAntara(-r, r), layar,
      vx: laju * Math.cos(arah), vy: laju * Math.sin(arah), ay, drag,
      umur: acakAntara(umur0, umur1), u: acakAntara(u0, u1), u1: uAkhir, w: w[i % w.length], j, a,
      rot: acakAntara(0, SEPUTARAN), vr: acakAntara(-10, 10),
    });
  }
}

/** A ring that grows from `r0` to `r1`. */
export const partikelCincin = (
  x: number,
  y: number,
  layar: boolean,
  warna: string,
  r0: number,
  r1: number,
  umur: number,
  garis = 10,
) => partikel({ x, y, layar, j: 'cincin', w: warna, u: r0, u1: r1, umur, garis });

/** A rising word. Without a tilt it gets a small one by chance. */
const partikelTeks = (x: number, y: number, layar: boolean, teks: string, warna: string, ukuran = 54, sudut = 0) =>
  partikel({
    x,
    y,
    layar,
    j: 'teks',
    teks,
    w: warna,
    u: ukuran,
    vy: -60,
    umur: 1,
    rot: sudut || acakAntara(-0.18, 0.18),
  });

/** A rising word on the screen, moved inward until even its overshoot fits. */
export function kataMelayang(x: number, y: number, teks: string, warna: string, ukuran: number, sudut = 0) {
  const separuh = Math.min(LEBAR / 2, (ukurLabel(teks, ukuran) / 2 + 0.3 * ukuran) * 1.2 + 8);
  partikelTeks(jepit(x, separuh, LEBAR - separuh), y, true, teks, warna, ukuran, sudut);
}

const KONFETI: OpsiSembur = { j: 'konfeti', ay: 520, drag: 0.95, umur0: 1, umur1: 2, u0: 5, u1: 9 };

export function semburKonfeti(x: number, y: number, layar: boolean, jumlah: number, kuat = 1) {
  semburPartikel(x, y, layar, jumlah, { ...KONFETI, v0: 200 * kuat, v1: 650 * kuat });
}

const PERCIK_KEMBANG_API = 16;

function letupan(x: number, y: number, layar: boolean, warna: string, tunda: number) {
  for (let i = 0; i < PERCIK_KEMBANG_API; i++) {
    const arah = (i * SEPUTARAN) / PERCIK_KEMBANG_API;
    const vx = 300 * Math.cos(arah);
    const vy = 300 * Math.sin(arah);
    partikel({ x, y, layar, j: 'percik', w: warna, vx, vy, ay: 160, drag: 0.93, umur: 1.1, u: 4, tunda });
  }
  partikelCincin(x, y, layar, warna, 8, 120, 0.45, 8).tunda = tunda;
}

/** So many bursts above (x, y), one after another. None is white. */
export function kembangApi(x: number, y: number, layar: boolean, jumlah: number) {
  for (let i = 0; i < jumlah; i++) {
    letupan(x + acakAntara(-200, 200), y + acakAntara(-260, 40), layar, WARNA_KONFETI[i % 6], 0.18 * i);
  }
}
