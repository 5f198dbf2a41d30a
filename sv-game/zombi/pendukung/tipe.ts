import type { Vector3 } from 'three';
import type { TimZombi } from '../../shared/zombi/aksi';
import type { InstansZombi, SemburanZombi } from '../kit';

export const MAKS_PENDUKUNG_ZOMBI = 12;
/** The first of each team carry a name pin. */
export const PIN_SETIM = 3;
export const LAMA_SORAK = 1.2;
/** Seconds in which a newcomer pops in. */
export const LAMA_MUNCUL = 0.35;

export interface EntriPendukung {
  nama?: string;
  av?: string;
  koin?: number;
}

export interface LabelPendukung {
  nama: string;
  av: string;
  readonly pos: Vector3;
  readonly tim: TimZombi;
  readonly mahkota: boolean;
  /** How far the pin is shown, 0 to 1. */
  tampil: number;
}

/** What both teams draw with. */
export interface PanggungPendukung {
  readonly sembur: SemburanZombi;
  readonly bayangan: boolean;
  /** Shows the name pin of one of a team's first three in this frame. */
  pin(tim: TimZombi, urutan: number, siapa: { nama: string; av: string }): LabelPendukung;
  /** Crowns a copy in this frame, once it has been placed. */
  mahkotai(pemakai: InstansZombi, i: number, y: number, z: number, besar: number): void;
}

export interface BarisanPendukung {
  /** At most twelve, best first. */
  isi(daftar: readonly { nama: string; av: string }[]): void;
  update(dt: number, t: number): void;
  sorak(): void;
  bersih(): void;
}

/** A cheer's clock at its start: each sets off within a quarter of a second. */
export const awalSorak = (): number => -0.25 * Math.random();

/** Closes a part of the gap to a goal, at a rate a second. */
export const kejar = (nilai: number, tujuan: number, laju: number, dt: number): number =>
  nilai + (tujuan - nilai) * Math.min(1, laju * dt);
