import type { Object3D, Vector3 } from 'three';
import { jepit } from '../../shared/bersih/saring';
import { JARAK_LARI_ZOMBI } from '../../shared/zombi/aksi';
import type { TokohZombi } from '../dunia';
import type { KeadaanZombi, RintanganRonde } from '../inti';
import { kemajuanKurva } from './kurva';

/** Puts a prop beside the zombie, at whatever height it has. With `kx` 0 it keeps to the centre line. */
export function taruhDiJalur<T extends Object3D>(obj: T, S: KeadaanZombi, dx = 0, dz = 0, kx = 1): T {
  obj.position.x = S.x * kx + dx;
  obj.position.z = -S.pos + dz;
  return obj;
}

export const posisiKepala = (tokoh: TokohZombi, hasil: Vector3): Vector3 => tokoh.kepala.getWorldPosition(hasil);

export const posisiRantang = (tokoh: TokohZombi, hasil: Vector3): Vector3 => tokoh.rantang.getWorldPosition(hasil);

export function masihDidorong(S: KeadaanZombi, kind: string): boolean {
  for (const dorong of S.dorong) if (dorong.kind === kind && dorong.m > 0) return true;
  return false;
}

/** The next obstacle, when it is at most `jarak` metres ahead. */
export function rintanganDepan(S: KeadaanZombi, jarak = 12): RintanganRonde | null {
  for (const r of S.rintangan) if (!r.lewat && r.z > S.pos && r.z - S.pos <= jarak) return r;
  return null;
}

/** The side of the road with more room. */
export const sisiLapang = (S: KeadaanZombi): -1 | 1 => (S.x > 0 ? -1 : 1);

/** True the first time that the condition holds. `bit` (1, 2, 4 …) names the moment among the actor's flags `f`. */
export function sekali(keadaan: { f: number }, bit: number, syarat: boolean): boolean {
  if (!syarat || keadaan.f & bit) return false;
  keadaan.f |= bit;
  return true;
}

export const jepitJalan = (x: number, batas = 2.8): number => jepit(x, -batas, batas);

/** Keeps a prop at the world's z out here, so many metres before the kitchen door. */
export const depanDapur = (z: number, jarak: number): number => Math.max(z, jarak - JARAK_LARI_ZOMBI);

/** Metres by which a vehicle at the world's z swings out, to drive past the kitchen and not into it. */
export const kitariDapur = (z: number): number => 3.6 * kemajuanKurva(-z, JARAK_LARI_ZOMBI - 14, JARAK_LARI_ZOMBI - 3);
