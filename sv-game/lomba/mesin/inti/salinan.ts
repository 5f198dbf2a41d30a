import { isiDari } from '../../../runtime/keadaan/templat';
import { adalahRekam, keRekam, type Rekam } from '../../../shared/bersih/saring';
import type { KeadaanInti } from './tipe';

const miripKeadaan = ({ fase, arus, host, akun }: Rekam) =>
  typeof fase === 'string' && Array.isArray(arus) && adalahRekam(host) && adalahRekam(akun);

/** The state that a snapshot holds, or a stored record in its `S`; null when it is none. */
export function bacaPotret<K extends KeadaanInti>(
  potret: unknown,
  awal: K,
  cleanAturan: (masuk: unknown) => K['A'],
): K | null {
  const luar = keRekam(potret);
  const isi = adalahRekam(luar.S) ? luar.S : luar;
  return miripKeadaan(isi) ? { ...isiDari(awal, isi), A: cleanAturan(isi.A) } : null;
}
