import { jepitNilai } from '../../runtime/keadaan/jepit';
import { adalahRekam } from '../../shared/bersih/saring';

/** Metres that arrive evenly: so many a second, for so many more seconds. */
export interface Aliran {
  laju: number;
  sisa: number;
}

export function alirkan(daftar: Aliran[], meter: number, detik: number): void {
  if (meter !== 0) daftar.push({ laju: meter / detik, sisa: detik });
}

/** Spends one step of every flow, drops the finished ones, and gives their joint rate in this step. */
export function langkahAliran(daftar: Aliran[], dt: number): number {
  let laju = 0;
  let tinggal = 0;
  for (const aliran of daftar) {
    const pakai = Math.min(dt, aliran.sisa);
    laju += (aliran.laju * pakai) / dt;
    aliran.sisa -= pakai;
    if (aliran.sisa > 1e-6) daftar[tinggal++] = aliran;
  }
  daftar.length = tinggal;
  return laju;
}

/** The flows of a snapshot. */
export const bersihkanAliran = (masuk: unknown): Aliran[] =>
  (Array.isArray(masuk) ? masuk.filter(adalahRekam).slice(0, 5000) : [])
    .map(({ laju, sisa }) => ({ laju: jepitNilai(laju), sisa: jepitNilai(sisa, 0, 0, 1e6) }))
    .filter(({ sisa }) => sisa > 0);
