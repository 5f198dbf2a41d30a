import type { DuniaRoblox, OpsiDunia } from '../../roblox/tipe';

/** Seconds for which a round's winners are shown. */
export const LAMA_HASIL = 15;

export interface OpsiTiruan extends Omit<OpsiDunia, 'server'> {
  acak(): number;
}

/** A pretended Roblox game: the least that moves every widget of its overlay. It has no clock of its own. */
export interface Tiruan extends Omit<DuniaRoblox, 'tutup'> {
  langkah(dt: number): void;
  /** The streamer's start button in the game. */
  mulai?(): void;
  /** Decides the running round as it stands. */
  akhiri(): void;
}

/** The state that a game goes on from: where it was left, else its beginning. */
export const lanjutkan = <K extends object>(potret: unknown, awal: K): K => ({ ...awal, ...(potret as Partial<K>) });
