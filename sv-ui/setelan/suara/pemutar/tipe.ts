import type { SetelanSuara } from '../../../../sv-game/shared/suara';
import type { MesinSuara, OpsiBunyi } from '../../../../sv-game/shared/suara/mesin';

/** What a preview needs of a player; the shared sound engine is one. */
export interface PemutarSuara extends Partial<Pick<MesinSuara, 'hujanLatar' | 'cobaKendaraan'>> {
  siap(): unknown;
  atur(level: SetelanSuara): void;
  bunyi(kunci: string, opsi?: OpsiBunyi): unknown;
  /** Settles when the files of these sounds have been tried. */
  muatSemua?(kunci: readonly string[]): Promise<unknown>;
}

/** The player of a game that has sounds of its own. */
export interface PemutarGame extends PemutarSuara {
  /** The folder of the game page, once it is known. No sound is fetched yet. */
  sumber(alamat: Promise<string>): void;
  /** Whether something was scheduled. */
  bunyi(kunci: string, opsi?: OpsiBunyi): Promise<boolean>;
  /** Also what is still loading never starts. */
  henti(): void;
}
