import { ambilMilik } from '../bersih/saring';
import * as menara from '../menara';
import { modulGerobak, modulJelajah, modulLari, modulSultanbola } from './umum';

export type * from './tipe';
export * from './umum';

/** The games that are played in Roblox, with their rules. */
export const GAME_ROBLOX = Object.freeze({
  lari: modulLari,
  jelajah: modulJelajah,
  sultanbola: modulSultanbola,
  menara: Object.freeze({ ...menara }),
  gerobak: modulGerobak,
});

export type IdGameRoblox = keyof typeof GAME_ROBLOX;
export type ModulRoblox = (typeof GAME_ROBLOX)[IdGameRoblox];

export const ambilModulRoblox = (id: unknown): ModulRoblox | null => ambilMilik<ModulRoblox>(GAME_ROBLOX, id) ?? null;

/** The game is played in Roblox. */
export const adaModulRoblox = (id: unknown): id is IdGameRoblox => ambilModulRoblox(id) !== null;
