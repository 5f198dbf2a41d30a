import type { PesanAksi } from '../../sv-game/shared/live/pesan';

/** A card, ribbon, scene or line that names a giver and can be read now. */
export interface Sebutan {
  /** Where it shows, such as "kartu" or "sinema". */
  tempat: string;
  /** The same value as long as it is the same card. */
  kartu: unknown;
  nama: string;
  /** How many gifts it tells of, and how far they push, where it tells that: in the unit of `gerak`. */
  n?: number;
  nilai?: number;
}

/** A game with all that decides what its viewers read, without its page. */
export interface Permainan {
  /** Steps a second. */
  hz: number;
  terima(aksi: PesanAksi): void;
  /** How many pieces the cards make of an action, where that is not its `n`. */
  keping?(aksi: PesanAksi): number;
  /** Plays the core and the view's queues. */
  langkah(dt: number): void;
  /** All that names a giver now, of every size. */
  sebutan(): Sebutan[];
  /** The game stands still for a gift's scene. */
  diam(): boolean;
  /** The running round, and what its ranking has for each giver. */
  papan(): { ronde: number; nilai: Readonly<Record<string, number>> };
  /** What the page stores each second, for one that is loaded anew. */
  potret(): unknown;
  /** Ends the round, where the result covers what names the givers. */
  akhiri?(): void;
  /** How far all gifts have pushed or will push, whichever side they were for. */
  gerak(): number;
}

/** A game in one of its modes and views. Every file in `game/` exports one as `BARIS`. */
export interface BarisMomen {
  game: string;
  /** What differs from the default rules: the mode or the view. */
  aturan?: object;
  /** `aturan`: the rules as the service sends them. `potret`: what the page before this one has stored. */
  buka(aturan: Record<string, unknown>, potret?: unknown): Permainan | Promise<Permainan>;
}
