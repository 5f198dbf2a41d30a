// Which zone lies where on the road.
import { jepitSatu, modulo } from '../../../runtime/kanvas/easing';
import { ZONA_2D, ZONA_ASPAL, ZONA_AWAL_2D, type Zona2d } from './tabel-zona';

export interface CampuranZona {
  /** The zone's index along the road. */
  i: number;
  a: Zona2d;
  b: Zona2d;
  /** How far the next zone, `b`, has come in: 0 to 1. */
  t: number;
}

export interface Gapura {
  x: number;
  zona: Zona2d;
  i: number;
}

const PANJANG_CAMPUR = 30;
const ZONA_BERCAMPUR = 40;
const X_GAPURA_PERTAMA = 11;

/**
 * An unknown id counts as the first zone, so the lookups below still find one.
 */
function urutanZona(id: string): number {
  for (let i = 0; i < ZONA_2D.length; i++) if (ZONA_2D[i].id === id) return i;
  return 0;
}

export const zonaDariId = (id: string): Zona2d => ZONA_2D[urutanZona(id)];
export const zonaKe = (i: number, awal: string): Zona2d => ZONA_2D[modulo(urutanZona(awal) + i, ZONA_2D.length)];
export const panjangZona = (panjangArena: number): number => Math.max(50, panjangArena / 10);
export const adalahZonaAspal = (zona: Zona2d): boolean => ZONA_ASPAL.includes(zona.id);

/**
 * The next zone comes in over the last 30 m. With zones of 100 m, x = 85 gives i = 0 and t = 1 -
 * 15 / 30 = 0.5. At x = 100 `b` becomes `a` and t falls to 0, so nothing jumps. A `keluar` that is
 * passed in is overwritten and returned.
 */
export function campurZona(
  x: number,
  panjangArena: number,
  awal: string,
  keluar: CampuranZona = { i: 0, a: ZONA_2D[0], b: ZONA_2D[0], t: 0 },
): CampuranZona {
  const panjang = panjangZona(panjangArena);
  const i = Math.max(0, Math.floor(x / panjang));
  keluar.i = i;
  keluar.a = zonaKe(i, awal);
  keluar.b = zonaKe(i + 1, awal);
  keluar.t = i + 1 < ZONA_BERCAMPUR ? jepitSatu(1 + (x - (i + 1) * panjang) / PANJANG_CAMPUR) : 0;
  return keluar;
}

/**
 * A road of 120 m has zones of 50 m, so gates stand at 11, 50 and 100; the first is moved off 0.
 */
export function daftarGapura(panjang: number, awal: string = ZONA_AWAL_2D): Gapura[] {
  const jarak = panjangZona(panjang);
  const daftar: Gapura[] = [];
  for (let i = 0; i * jarak < panjang; i++)
    daftar.push({ x: i ? i * jarak : X_GAPURA_PERTAMA, zona: zonaKe(i, awal), i });
  return daftar;
}
