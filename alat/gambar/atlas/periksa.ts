/*
 * Checks a finished layout and returns its faults as messages rather than throwing, so that a
 * caller can report them together.
 */
import type { NilaiTitik } from '../../../sv-game/runtime/kanvas/sprite/tipe';
import type { Tata, Tempat } from './tipe';

/** The points in a named value; a single coordinate is none. */
export function daftarTitik(nilai: NilaiTitik): (readonly number[])[] {
  if (typeof nilai === 'number' || !nilai.length) return [];
  // `[3, 4]` holds only numbers and is one point; `[[3, 4], [5, 6]]` is a list of two.
  const daftar = nilai.filter((satu) => typeof satu !== 'number');
  return daftar.length ? daftar : [nilai.filter((satu) => typeof satu === 'number')];
}

function titikTersesat({ id, w, h, bingkai: { pivot, titik, luar = [] } }: Tempat): string[] {
  return Object.entries<NilaiTitik>({ pivot, ...titik }).flatMap(([nama, nilai]) =>
    daftarTitik(nilai)
      .filter(([x, y]) => !Number.isFinite(x + y) || !(luar.includes(nama) || (x >= 0 && x <= w && y >= 0 && y <= h)))
      .map(([x, y]) => `${id} has its ${nama} at ${x}, ${y}, outside its ${w} × ${h} (list it in "luar" if meant)`),
  );
}

/**
 * The comparisons are strict, so frames that share an edge, as grid cells do, don't overlap.
 */
const bertindih = (a: Tempat, b: Tempat) => a.x < b.x + b.w && b.x < a.x + a.w && a.y < b.y + b.h && b.y < a.y + a.h;

/** What is wrong with a sheet's numbers, frame by frame. */
export function periksaTata({ tempat }: Tata): string[] {
  // Comparing only with earlier frames reports each pair once.
  return tempat.flatMap((satu, i) => [
    ...titikTersesat(satu),
    ...tempat.slice(0, i).flatMap((lain) => (bertindih(satu, lain) ? [`${satu.id} overlaps ${lain.id}`] : [])),
  ]);
}
