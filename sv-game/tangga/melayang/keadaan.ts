import type { JenisAdu } from '../../shared/tangga/pendukung';
import type { PerSisi } from '../../shared/tangga/sisi';
import type { KuasaiM } from '../inti/kuasai';

/** Who dominates the host, and what kind of duel that makes. */
export interface KeadaanKuasai extends KuasaiM {
  /** A dominating flow runs on that side. */
  aktif: PerSisi<boolean>;
  jenis: JenisAdu;
  net: number;
}

export type KotakLayar = readonly [x: number, y: number, lebar: number, tinggi: number];

/** What several rooms of this version share beside the engine's state. */
export interface KeadaanMelayang {
  /** Of this tick; null before the first one and after a reset. */
  kuasaiM: KeadaanKuasai | null;
  /** The duel pill of the last frame, which the spectators keep clear of. */
  pilKotak: KotakLayar | null;
}

export const keadaanMelayang: KeadaanMelayang = {
  kuasaiM: null,
  pilKotak: null,
};
