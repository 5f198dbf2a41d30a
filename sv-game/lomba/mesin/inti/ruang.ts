import type { Tim } from '../../../shared/tim';
import type { PeristiwaLomba } from './peristiwa';
import type { GiftLomba, HasilLomba, KeadaanInti, PerTim } from './tipe';

/** What makes a race this game's: its host model, its prices and its tally. Each hook works on the game's own state. */
export interface KaitInti {
  /** Who is named where no viewer can be. */
  namaBawaan: Readonly<Record<Tim, string>>;
  /** Marks likes, follows and shares as `gratis`: they then start no clash and never share a stream with a paid gift. */
  bedakanGratis: boolean;
  /** Metres of one gift of so many coins. */
  meterKoin(koin: number): number;
  /** The game's tally sees every accepted gift before it is booked or held. */
  hitungGift(gift: GiftLomba): void;
  /** The tally starts again with the session's other books. */
  resetHitungan(): void;
  /** Brings the host up to the race time, in every phase; the core then reads its `laju`. */
  langkahHost(): void;
  saatMulai(): void;
  /** In every step of a race, once the clash is decided, with the rates that count for it. The record is reused. */
  sesudahAdu(lajuAdu: Readonly<PerTim<number>>): void;
  /** The final phase has begun with its sprint. */
  saatSprint(): void;
  saatFinis(): void;
  /** Adds the game's own fields to a result before anyone sees it. */
  lengkapiHasil?(hasil: HasilLomba): HasilLomba;
}

/** What the core's modules share. */
export interface RuangInti {
  readonly S: KeadaanInti;
  readonly game: KaitInti;
  pancar(peristiwa: PeristiwaLomba): void;
  /** Scratch of a step: the rates of the streams that count for a clash. */
  readonly lajuAdu: PerTim<number>;
  /** The ready phase stands still; not part of a snapshot. */
  siapDitahan: boolean;
}
