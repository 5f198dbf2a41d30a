import type { Object3D } from 'three';
import { sekali } from '../../bersama/dunia/alat';
import { buatKolamTitik, buatTeksturKilau, type KolamTitik } from '../../bersama/titik';
import { GRAVITASI } from '../tetapan';

export const teksturTitik = sekali(() => buatTeksturKilau());

/** The soft sprite fills only the middle of its square. */
export const SKALA_TITIK = 1.5;
/** Seconds; a drop lands long before. */
export const UMUR_TITIK = 9;

/** A pool of falling drops; `ukuran` is that of a drop's bright core. */
export function buatAwanTitik(
  induk: Object3D,
  banyak: number,
  color: string,
  ukuran: number,
  opacity: number,
): KolamTitik {
  const bahan = { map: teksturTitik(), color, size: ukuran * SKALA_TITIK, opacity };
  const kolam = buatKolamTitik({ banyak, bahan, gravitasi: GRAVITASI, lantai: 0.05 });
  kolam.points.renderOrder = 2;
  induk.add(kolam.points);
  return kolam;
}
