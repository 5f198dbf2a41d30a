import { adalahRekam, ambilMilik } from '../../../sv-game/shared/bersih/saring';

/** Whether an id names one game; "" and "global" mean all. */
export const cekIdGame = (game: string): boolean => game !== '' && game !== 'global';

/** A game's own part of a settings document. */
export function entriGameDok<T>(data: { games?: Record<string, T> } | undefined, game: string): T | null {
  const milik = cekIdGame(game) && adalahRekam(data?.games) ? ambilMilik(data.games, game) : null;
  return adalahRekam(milik) ? milik : null;
}
