import type { Acak } from '../../acak';
import { buatDerau, type Panggung, type Suara } from '../resep/suara';

/** What a caller says of one play. */
export interface OpsiMain {
  /** Factors on loudness and pitch, and the chain that pitches a chain's sound. */
  kuat: number;
  nada: number;
  rantai: number;
}

/** What sounds in place of a recording that is not there. */
export type ResepGame = (opsi: OpsiMain, acak: Acak) => readonly Suara[];

/** Where a game's recipes are played: their lengths are those of the decay, and their noise is seeded. */
export const buatPanggung = (ctx: BaseAudioContext, acak: Acak): Panggung => ({
  ctx,
  derau: buatDerau(ctx, 1, acak),
  acak,
  sesudahSerang: true,
});
