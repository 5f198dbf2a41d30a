import { ambilMilik } from '../bersih/saring';
import { modulGerobak } from './gerobak';
import { modulJelajah } from './jelajah';
import { modulLari } from './lari';
import { modulSultanbola } from './sultanbola';
import { TEMPAT_ROBLOX, tautanMulai } from './tempat';
import type { DefinisiGameRoblox } from './tipe';

export { modulGerobak } from './gerobak';
export { modulJelajah } from './jelajah';
export { modulLari } from './lari';
export { modulSultanbola } from './sultanbola';
export type * from './tipe';

/** The games that are played in Roblox, with their rules. */
export const GAME_ROBLOX: Readonly<Record<string, DefinisiGameRoblox>> = {
  lari: modulLari,
  jelajah: modulJelajah,
  sultanbola: modulSultanbola,
  gerobak: modulGerobak,
};

/** What can be said of a game before its rules are known. */
export type GameRoblox = Pick<DefinisiGameRoblox, 'GAME' | 'NAMA' | 'linkMain'>;

/** Climbs by rules of its own kind. */
const MENARA: GameRoblox = {
  GAME: 'menara',
  NAMA: 'Candi Awan',
  linkMain: () => tautanMulai(TEMPAT_ROBLOX.menara),
};

export const ambilModulRoblox = (id: string): DefinisiGameRoblox | null => ambilMilik(GAME_ROBLOX, id) ?? null;

export const ambilGameRoblox = (id: string): GameRoblox | null => (id === MENARA.GAME ? MENARA : ambilModulRoblox(id));

/** The game is played in Roblox. */
export const adaModulRoblox = (id: string): boolean => ambilGameRoblox(id) !== null;
