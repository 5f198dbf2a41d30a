import { adalahRekam, keRekam, type Rekam } from '../../../shared/bersih/saring';
import { pulihkanBuku } from './keadaan';
import type { KeadaanInti } from './tipe';

/** A deep copy of the named fields that a record has, as storage would give it back. */
export function salinMedan(asal: object, kunci: readonly string[]): Rekam {
  const rekam = keRekam(asal);
  return JSON.parse(JSON.stringify(Object.fromEntries(kunci.map((nama) => [nama, rekam[nama]]))));
}

const miripKeadaan = ({ fase, arus, host, akun }: Rekam) =>
  typeof fase === 'string' && Array.isArray(arus) && adalahRekam(host) && adalahRekam(akun);

/** Takes over the fields of a snapshot, or of the one that a stored record holds in `S`; false changes nothing. */
export function timpaDariPotret(S: KeadaanInti, potret: unknown, kunci: readonly string[]): boolean {
  const luar = keRekam(potret);
  const isi = adalahRekam(luar.S) ? luar.S : luar;
  if (!miripKeadaan(isi)) return false;
  Object.assign(S, salinMedan(isi, kunci));
  S.top = pulihkanBuku(S.top);
  S.akhir10 = pulihkanBuku(S.akhir10);
  S.malam = pulihkanBuku(S.malam);
  S.piala.top = pulihkanBuku(S.piala.top);
  return true;
}
