import type { Group } from 'three';
import type { KindZombi } from '../../../shared/zombi/aksi';
import type { SemburanZombi } from '../../kit';
import type { JalurKameraZombi, KonteksAksiZombi } from '../tipe';

/** What a scene knows of the actor that plays it. */
export interface KeadaanAktorLapar {
  /** Seconds since the start, and the length, which joins and a running push raise. */
  t: number;
  lama: number;
  /** Gifts in all, and the joins that brought them. */
  n: number;
  g: number;
  /** The bits of `sekali`. */
  f: number;
  /** In the last 0.4 s `tutup` rises from 0 to 1 and `ada` falls from 1 to 0. */
  tutup: number;
  ada: number;
  /** The scene's size factor; it follows `n` softly. */
  sz: number;
  /** The zombie's place in the world. */
  x: number;
  z: number;
  /** What each emission still owes, less than one particle. */
  akum: Record<string, number>;
}

export interface AdeganLapar {
  /** It stays at the origin; its parts are placed in the world's frame. */
  readonly obj: Group;
  /** The size factor is `skalaJumlah` of n to this power, and follows it at `laju` a second. */
  ukuran?: { pangkat: number; laju: number };
  /** The longest life in seconds, when it is not twice the base. */
  maks?: number;
  mulai?(keadaan: KeadaanAktorLapar): void;
  gerak(keadaan: KeadaanAktorLapar, dt: number): void;
  /** The ride for the side that the last start chose. */
  kamera?(): JalurKameraZombi;
  /** Frees what the scene made for itself. */
  buang(): void;
}

/** What all scenes of a manager share. */
export interface AlatAksiLapar {
  readonly sembur: SemburanZombi;
  /** How many particles an emission of so many a second owes in this frame; the factor defaults to the quality's. */
  laju(keadaan: Pick<KeadaanAktorLapar, 'akum'>, kunci: string, dt: number, perDetik: number, faktor?: number): number;
  /** The places by the roadside, each empty or held by a waiting kind. */
  readonly slotKecil: (KindZombi | null)[];
}

export type PembuatAdegan = (ctx: KonteksAksiZombi, alat: AlatAksiLapar) => AdeganLapar;
