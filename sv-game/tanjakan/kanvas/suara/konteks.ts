import type { MesinSuara } from '../../../shared/suara/mesin';
import type { Meja } from '../../../shared/suara/pemutar/meja';
import type { BusMikser } from './tabel';

/** What the mixer's loops share. They exist only once there is an audio context. */
export interface KonteksMikser {
  ctx: AudioContext;
  bus: Meja<BusMikser>['bus'];
  synth: MesinSuara;
  /** The page plays no files. */
  paksaSintesis: boolean;
  /** A cue's recording; null while it is on its way, which asking sets off. */
  buffer(isyarat: string): AudioBuffer | null;
  musikBoleh(): boolean;
}
