import type { Rekam } from '../sv-game/shared/bersih/saring';
import type { Tim } from '../sv-game/shared/tim';
import type { GiftTim } from './hujan-gift';

/** What the viewers have given since the live began. */
export interface Kiriman {
  banyak: Record<Tim, number>;
  koin: Record<Tim, number>;
  /** How many gifts of each price, for a game whose effect does not grow evenly with the coins. */
  perHarga: Record<Tim, ReadonlyMap<number, number>>;
}

/**
 * A game in one of its modes, for `semua-game` and `tetangga-buruk`. Every file in `uji/game/` exports one as `BARIS`.
 * `hitung`, `suara` and `akhiri` run in the page: they see `SV` and nothing of their file.
 */
export interface BarisUji {
  /** The id by which the service and the page's address know the game. */
  game: string;
  /** More of the address, such as "cara=duakubu". */
  query?: string;
  /** Changes the game's built-in settings: the mode, short pauses. */
  setelan?(bawaan: Rekam & { aturan: Rekam }): Rekam;
  /** The comments that join the teams. */
  kata: Record<Tim, string>;
  /** Gifts that count for a team; only its members give them. */
  gift: readonly GiftTim[];
  /** The folders of `sv-game/public` that the game can play without. */
  folderAset: readonly string[];
  /** The game's books over the whole live. */
  hitung(): object;
  /** What they must hold once every gift has acted. */
  harapan(kiriman: Kiriman): object;
  /** The comment vote that the game shows, for one that has any. */
  suara?(): unknown;
  /** Brings a running round to its end, or near it. It is called again after every second of play until a result is out. */
  akhiri(): void;
}
