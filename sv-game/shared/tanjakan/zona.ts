/*
 * Assigns screen elements to zones and does the box arithmetic that keeps them apart. The overlap
 * area of two boxes feeds a yes-or-no test, which in turn decides whether a box is dimmed.
 * Stacking works separately, moving items down past obstacles. Nothing here keeps state between
 * calls.
 */
import { jepit } from '../bersih/saring';

export type Zona = 'atas' | 'kiri' | 'kanan' | 'bawah' | 'tengah';
export type JenisZona = 'statis' | 'dinamis' | 'momen';

/** Where things stand on the screen: "w:" a page-element widget, "e:" a canvas element. */
export const ZONA_WIDGET: Readonly<Record<string, readonly [zona: Zona, jenis: JenisZona, lain?: Zona]>> =
  Object.freeze({
    'w:win': ['atas', 'statis'],
    'w:tembok': ['atas', 'statis'],
    'w:progres': ['atas', 'statis'],
    'w:bensin': ['atas', 'statis'],
    'w:ronde': ['atas', 'statis'],
    'w:efek': ['atas', 'statis'],
    'w:wintarget': ['atas', 'statis', 'kanan'],
    'w:laju': ['kanan', 'statis'],
    'w:pahlawan': ['kiri', 'statis'],
    'w:penjahat': ['kanan', 'statis'],
    'w:papan': ['kiri', 'dinamis'],
    'w:tim': ['kiri', 'dinamis'],
    'w:notif': ['bawah', 'dinamis'],
    'w:splash': ['bawah', 'dinamis'],
    'w:tengah': ['tengah', 'momen'],
    'w:tarik': ['tengah', 'momen'],
    'e:tembok': ['atas', 'statis'],
    'e:war': ['atas', 'statis'],
    'e:top3': ['kanan', 'statis'],
    'e:sisa': ['kiri', 'dinamis'],
    'e:pita': ['bawah', 'dinamis'],
    'e:vs': ['bawah', 'dinamis'],
    'e:kartu': ['bawah', 'momen'],
    'e:besar': ['tengah', 'momen'],
    'e:tengah': ['tengah', 'momen'],
    'e:timer': ['tengah', 'momen'],
    'e:go': ['tengah', 'momen'],
    'e:podium': ['tengah', 'momen'],
    'e:hasil': ['tengah', 'momen'],
    'e:pesawat': ['atas', 'momen'],
    'e:penonton': ['bawah', 'momen'],
  });

/**
 * Top left corner and size, with y growing downward. Boxes that are compared must share one unit.
 */
export interface Kotak {
  x: number;
  y: number;
  w: number;
  h: number;
}

/**
 * Clamped at 0 because boxes apart on both axes would otherwise multiply two negative lengths into
 * a positive area.
 */
const irisan = (a0: number, a1: number, b0: number, b1: number) => Math.max(0, Math.min(a1, b1) - Math.max(a0, b0));

export const luasTumpang = (a: Kotak, b: Kotak): number =>
  irisan(a.x, a.x + a.w, b.x, b.x + b.w) * irisan(a.y, a.y + a.h, b.y, b.y + b.h);

/**
 * NaN sizes fail too, as NaN > 0 is false.
 */
const kotakSah = (kotak: Kotak | null | undefined): kotak is Kotak =>
  !!kotak && Number.isFinite(kotak.x) && Number.isFinite(kotak.y) && kotak.w > 0 && kotak.h > 0;

/** Whether two boxes overlap by more than a share of the smaller one. */
export function cekTumpang(a: Kotak, b: Kotak, bagian = 0.04): boolean {
  const luas = luasTumpang(a, b);
  // The floor discards rounding slivers between touching boxes, so it suits boxes measured in
  // fractions of the screen.
  return luas > 1e-8 && luas / Math.max(1e-9, Math.min(a.w * a.h, b.w * b.h)) > bagian;
}

/** Opacity of a box that may cover another. */
export const hitungRedupTumpang = (kotak: Kotak, lain?: Kotak | null): number =>
  lain && kotakSah(kotak) && cekTumpang(kotak, lain, 0.02) ? 0.25 : 1;

/**
 * Frozen one by one, since callers receive these very objects.
 */
const KOTAK_AMAN = {
  tegak: Object.freeze({ x: 0.06, y: 0.3, w: 0.88, h: 0.34 }),
  datar: Object.freeze({ x: 0.22, y: 0.25, w: 0.56, h: 0.55 }),
};

/** The part of the screen kept free for the live app's own layer, in fractions. */
export const ambilKotakAman = (arah = 'tegak'): Readonly<Kotak> => KOTAK_AMAN[arah === 'datar' ? 'datar' : 'tegak'];

export interface BarangSusun {
  x0: number;
  x1: number;
  h: number;
}

/**
 * `y0` is the first top to try, `jarak` the gap left after items and obstacles, `batas` the top
 * and bottom limits.
 */
export interface OpsiSusun {
  y0?: number;
  rintangan?: readonly Kotak[];
  jarak?: number;
  batas?: readonly [number, number];
}

/** Stacks items downward around obstacles and returns their tops. */
export function susunHindari(
  barang: readonly BarangSusun[],
  { y0 = 0, rintangan = [], jarak = 0, batas = [-1e9, 1e9] }: OpsiSusun = {},
): number[] {
  const tipis = 1e-4;
  // Carried from item to item, so input order is stacking order, and items in different columns
  // still go below one another.
  let y = y0;
  return barang.map(({ x0, x1, h }) => {
    // Reads the current `y` at each call. The `tipis` margin lets edges touch without counting as
    // a hit.
    const halangan = () =>
      rintangan.find((r) => r.x < x1 - tipis && r.x + r.w > x0 + tipis && r.y < y + h - tipis && r.y + r.h > y + tipis);
    // Moving past one obstacle can land on another, hence the repeated search. After 40 moves the
    // item stays where it is, even if still covered.
    for (let i = 0; i < 40; i++) {
      const r = halangan();
      if (!r) break;
      y = r.y + r.h + jarak;
    }
    // Clamping comes after the search, so the limits outrank the obstacles and can put an item
    // back over one.
    const atas = jepit(y, batas[0], batas[1] - h);
    // Continues from the clamped top: 5 with height 20 and gap 2 makes the next start at 27.
    y = atas + h + jarak;
    return atas;
  });
}
