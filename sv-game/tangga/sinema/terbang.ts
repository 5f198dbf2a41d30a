import type { Sisi } from '../../shared/tangga/sisi';
import { keadaanTangga as S } from '../keadaan';

/** Where a flier is on the screen, how it is turned, and how large. */
export interface LetakTerbang {
  x: number;
  y: number;
  sudut: number;
  skala: number;
}

/** The share of a flight by which a flier looks ahead for its heading. */
export const INTIP = 0.02;
/** Below this opacity a flier is not drawn. */
export const PEKAT_MIN = 0.02;

/** A quadratic curve from `dari` to `ke`, drawn towards `lewat`. */
export const lengkung = (dari: number, lewat: number, ke: number, t: number): number =>
  (1 - t) ** 2 * dari + 2 * (1 - t) * t * lewat + t * t * ke;

/** The camera phase of a full cutscene of this side is running. */
export const sedangTerbang = (sisi: Sisi): boolean =>
  S.sinema?.jeda === true && S.sinema.kamera && S.sinemaV.info?.sisi === sisi;
