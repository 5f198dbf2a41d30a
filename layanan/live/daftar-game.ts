import { ambilMilik } from '../../sv-game/shared/bersih/saring';
import { DAFTAR_ROBLOX, infoGameRoblox } from '../roblox/daftar';
import type { AturanGame } from './aturan-game';
import { ATURAN_BENDUNGAN } from './game/bendungan';
import { ATURAN_KUALIBELANGA } from './game/kualibelanga';
import { ATURAN_PACU } from './game/pacu';
import { ATURAN_PACU3 } from './game/pacu3';
import { ATURAN_PENTOLDAKI } from './game/pentoldaki';
import { ATURAN_TANGGA } from './game/tangga';
import { ATURAN_TANJAKAN } from './game/tanjakan';
import { ATURAN_ZOMBI } from './game/zombi';

/**
 * The games that this service has rules for; a new one is entered here. A game's settings only ever meet the rules of the
 * same game.
 */
const DAFTAR: Readonly<Record<string, AturanGame>> = {
  tanjakan: ATURAN_TANJAKAN,
  tangga: ATURAN_TANGGA,
  kualibelanga: ATURAN_KUALIBELANGA,
  pacu3: ATURAN_PACU3,
  zombi: ATURAN_ZOMBI,
  pentoldaki: ATURAN_PENTOLDAKI,
  pacu: ATURAN_PACU,
  bendungan: ATURAN_BENDUNGAN,
};

/** The games whose sounds the streamer can replace: those that our page plays. */
export const GAME_SUARA_GANTI: readonly string[] = Object.keys(DAFTAR);

/** What runs by itself in a window: it has a settings document of its own, and no live. */
const PAMERAN: Readonly<Record<string, AturanGame>> = { pacu6: { ...ATURAN_PACU, nama: 'Lomba Perahu Akbar' } };

export const cariAturan = (game: string) => ambilMilik(DAFTAR, game);

/** The rules of any game that is a page of ours, also of one without a live. */
export const cariAturanHalaman = (game: string) => cariAturan(game) ?? ambilMilik(PAMERAN, game);

/** Name, settings document and actions of any game, drawn by our page or played in Roblox. */
export const cariGame = (game: string) => cariAturanHalaman(game) ?? infoGameRoblox(game);

export const bisaLive = (game: string) => !!cariGame(game) && !Object.hasOwn(PAMERAN, game);

export const GAME_TERSEDIA = Object.keys({ ...DAFTAR, ...DAFTAR_ROBLOX });
