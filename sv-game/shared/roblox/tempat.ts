// The place ids are the deployment's: a game that it does not name is not published yet.
const {
  VITE_ROBLOX_LARI = '',
  VITE_ROBLOX_JELAJAH = '',
  VITE_ROBLOX_SULTANBOLA = '',
  VITE_ROBLOX_MENARA = '',
  VITE_ROBLOX_GEROBAK = '',
  VITE_ROBLOX_SULTANBOLA_UNIVERSE = '',
  VITE_ROBLOX_MENARA_UNIVERSE = '',
} = (import.meta.env ?? {}) as Partial<Record<string, string>>;

/** Where each game is published, "" for one that is not. */
export const TEMPAT_ROBLOX = {
  lari: VITE_ROBLOX_LARI,
  jelajah: VITE_ROBLOX_JELAJAH,
  sultanbola: VITE_ROBLOX_SULTANBOLA,
  menara: VITE_ROBLOX_MENARA,
  gerobak: VITE_ROBLOX_GEROBAK,
};

/** Roblox's page that starts a game. */
export const tautanMulai = (placeId: string): string =>
  placeId && `https://www.roblox.com/games/start?placeId=${encodeURIComponent(placeId)}`;

/** A game's own page on Roblox. */
const tautanHalaman = (placeId: string): string =>
  placeId && `https://www.roblox.com/games/${encodeURIComponent(placeId)}`;

const SEMESTA: Readonly<Record<string, string>> = {
  sultanbola: VITE_ROBLOX_SULTANBOLA_UNIVERSE,
  menara: VITE_ROBLOX_MENARA_UNIVERSE,
};

/** The members of a game's module that lead to Roblox. */
export function alamatRoblox(game: keyof typeof TEMPAT_ROBLOX) {
  const placeId = TEMPAT_ROBLOX[game];
  const ROBLOX: { placeId: string; universeId?: string } = { placeId };
  if (SEMESTA[game]) ROBLOX.universeId = SEMESTA[game];
  return { ROBLOX, linkMain: () => tautanMulai(placeId), linkHalaman: () => tautanHalaman(placeId) };
}
