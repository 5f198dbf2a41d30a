import { ambilMilik } from '../../sv-game/shared/bersih/saring';
import { KENDARAAN_TINGKAT } from '../../sv-game/shared/tanjakan';
import type { AturanGame } from './aturan-game';
import { ATURAN_TANJAKAN } from './tanjakan';

/** The games that can be played: each brings its settings document and its rules. */
const DAFTAR = { tanjakan: ATURAN_TANJAKAN };

// A game's settings only ever meet the rules of the same game.
export const cariAturan = (game: string) => ambilMilik(DAFTAR, game) as AturanGame | undefined;
export const GAME_TERSEDIA = Object.keys(DAFTAR);

/** The name of an action as the streamer reads it. */
export const bernama = (_game: string, kind: string) => ambilMilik(KENDARAAN_TINGKAT, kind)?.label ?? kind;

/** Games of the catalogue that this service has no rules for yet; the control app does not offer them. */
export const GAME_MENYUSUL = [
  ...['tangga', 'kualibelanga', 'pacu3', 'zombi', 'pentoldaki', 'bendungan', 'pacu', 'pacu6'],
  ...['menara', 'lari', 'jelajah', 'sultanbola', 'gerobak'],
];
