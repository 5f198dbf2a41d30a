/*
 * Turns a stored value of unknown shape back into a full race state, or refuses it with null. A
 * check of the phase and the main parts comes first; a fresh state then serves as the template for
 * the stored fields, and a few of them are repaired afterwards.
 */
import { jepitNilai, salinPeta } from '../../runtime/keadaan/jepit';
import { isiDari } from '../../runtime/keadaan/templat';
import { adalahRekam, keRekam, type Rekam } from '../../shared/bersih/saring';
import { bersihkanAturanPentoldaki } from '../../shared/pentoldaki';
import { keadaanBaru } from './keadaan';
import { BELUM_PERNAH } from './tetapan';
import type { KeadaanPentoldaki } from './tipe';

const FASE: readonly unknown[] = ['ayo', 'main', 'sinema', 'akhir', 'hasil'];

const lengkap = ({ fase, dorong, rintangan, host, anggota, akun }: Rekam) =>
  FASE.includes(fase) && [dorong, rintangan].every(Array.isArray) && [host, anggota, akun].every(adalahRekam);

/** A state of its own out of a stored one, or out of `{S}`; null when that is not complete. */
export function bacaPotret(potret: unknown): KeadaanPentoldaki | null {
  const luar = keRekam(potret);
  const isi = adalahRekam(luar.S) ? luar.S : luar;
  if (!lengkap(isi)) return null;
  const A = bersihkanAturanPentoldaki(isi.A);
  // The cleaned rules are set last, so that the stored raw ones cannot take their place.
  const S: KeadaanPentoldaki = { ...isiDari(keadaanBaru(A), isi), A };
  for (const tertunda of Object.values(S.tunda)) tertunda.per = salinPeta(tertunda.per);
  if (!adalahRekam(isi.sinema)) S.sinema = null;
  S.sinemaAkhir = jepitNilai(S.sinemaAkhir, BELUM_PERNAH);
  // Has to follow the check of `sinema` above: a cinematic phase without its cinematic would have
  // nothing to play, so the race goes on.
  if (S.fase === 'sinema' && !S.sinema) S.fase = 'main';
  return S;
}
