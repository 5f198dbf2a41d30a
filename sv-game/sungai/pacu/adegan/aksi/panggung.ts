// What the director and its scenes know of each other.
import type { Object3D, Vector3 } from 'three';
import type { Patungan } from '../../../../runtime/terbesar';
import type { SisiPacu } from '../../../../shared/pacu';
import type { OpsiBunyi } from '../../../../shared/suara/mesin';
import type { buatSemburanPacu } from './percikan';

/** Radians, and a lift in metres. A positive pitch raises the bow. */
export type GoyangPerahu = Record<'roll' | 'yaw' | 'pitch' | 'angkat', number>;

/** A boat's lane, and the z of its bow, centre and stern. */
export interface LetakPerahu extends Record<'x' | 'haluan' | 'tengah' | 'buritan', number> {
  goyang: GoyangPerahu;
}

export interface Panggung extends Record<SisiPacu, LetakPerahu> {
  partikel: number;
  dt: number;
  T: number;
  semburan: ReturnType<typeof buatSemburanPacu>;
  /** Whether something that happens so often a second happens in this frame. */
  sesekali(laju: number): boolean;
  guncang(kuat: number): void;
  sorak(): void;
  ciprat(x: number, y: number, z: number, kuat: number): void;
  riak(x: number, z: number, ukuran: number, lama: number): void;
  kilau(x: number, y: number, z: number, banyak: number): void;
  bunyi(nama: string, opsi?: OpsiBunyi): void;
}

export interface EfekAksiPacu extends Patungan {
  kind: string;
  id: string;
  tim: SisiPacu;
  n: number;
  teks: string;
  lahir: number;
  /** Age and lifetime in seconds. */
  t: number;
  umur: number;
  kuat: number;
  anchor: Vector3;
  lakon: Lakon;
}

/** The actor of a scene. It is built once and plays again and again, so that a gift builds nothing. */
export interface Lakon {
  /** Placed in the world's coordinates. */
  benda: Object3D[];
  mulai(): void;
  /** `a` is the part of the lifetime that is over. */
  langkah(efek: EfekAksiPacu, a: number): void;
}

/** The strongest of the running scenes moves the boat. */
export function naikkan({ goyang }: LetakPerahu, sumbu: keyof GoyangPerahu, nilai: number): void {
  goyang[sumbu] = Math.max(goyang[sumbu], nilai);
}

export function tundukkan({ goyang }: LetakPerahu, pitch: number): void {
  goyang.pitch = Math.min(goyang.pitch, pitch);
}
