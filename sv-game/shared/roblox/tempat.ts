// The place ids are the deployment's: until it names its published games, these lead to Roblox's "not found" page.
const {
  VITE_ROBLOX_LARI = '900000000000001',
  VITE_ROBLOX_JELAJAH = '900000000000002',
  VITE_ROBLOX_SULTANBOLA = '900000000000003',
  VITE_ROBLOX_MENARA = '900000000000004',
  VITE_ROBLOX_GEROBAK = '900000000000005',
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
