import type { MesinSuara } from '../../shared/suara/mesin';

type Bunyi = (isyarat: string, opsi?: object) => unknown;

/** What the view asks of its sound. These are a mixer's, which a bare synthesizer lacks. */
export interface Suara25 extends MesinSuara {
  sintesis?: Bunyi;
  musikAkhir?(on: boolean): void;
  hujan?(level: number): void;
  /** The ambience's loop; null stops it. */
  suasana?(isyarat: string | null): void;
  status?(): unknown;
}
