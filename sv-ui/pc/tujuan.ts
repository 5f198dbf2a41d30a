import { adaModulRoblox } from '../../sv-game/shared/roblox';
import { KATALOG_GAME } from '../inti/katalog/daftar-game';
import type { InfoGame } from '../inti/katalog/katalog-game';
import type { RuteDesktop } from '../inti/toko/keadaan';

export const ALAMAT_CHANNEL = '#/akun/perangkat/tiktok';

const HALAMAN_GAME = ['jendela', 'aksigame', 'suaragame', 'aturan'];
const TAUTAN = [
  { page: 'jendela', label: 'Jendela & aturan', ikon: 'monitor' },
  { page: 'aksigame', label: 'Aksi game', ikon: 'gift' },
  { page: 'suaragame', label: 'Suara game', ikon: 'speaker' },
];
/** A game in Roblox makes its own sounds, and has an overlay in place of a window. */
const TAUTAN_ROBLOX = [...TAUTAN.slice(0, 2), { page: 'overlaygame', label: 'Overlay game', ikon: 'overlay' }];
const TAUTAN_ROYALE = [{ page: 'aturan', label: 'Aturan main', ikon: 'sliders' }];

/** The service runs no live of these, so no account lists them; their settings are edited here all the same. */
const HANYA_SETELAN = ['pacu6', 'royale'];

export const denganGameSetelan = (daftar: readonly InfoGame[]): readonly InfoGame[] => [
  ...daftar,
  ...KATALOG_GAME.filter(({ id }) => HANYA_SETELAN.includes(id) && !daftar.some((game) => game.id === id)),
];

export function tautanGame(id: string) {
  if (id === 'royale') return TAUTAN_ROYALE;
  if (adaModulRoblox(id)) return TAUTAN_ROBLOX;
  // It makes no sound; its sound page would list another game's.
  return id === 'pacu6' ? TAUTAN.filter(({ page }) => page !== 'suaragame') : TAUTAN;
}

/** The game to begin with is one that can go live; the active game of a new account cannot. */
export function gameAwal(daftar: readonly InfoGame[], diminta: string): InfoGame | undefined {
  const pilihan = daftar.filter(({ id }) => !HANYA_SETELAN.includes(id));
  return pilihan.find(({ id }) => id === diminta) ?? pilihan[0];
}

export const alamatAwalGame = (id: string) => `#/game/${id}/${tautanGame(id)[0].page}`;

/** What an address is to this frame: one of its pages, a way to a game's first page, or nothing. */
export function jenisRute({ scope, game, page = '', sub }: RuteDesktop, daftar: readonly InfoGame[]) {
  if (scope === 'akun') return page === 'perangkat' && sub === 'tiktok' ? 'halaman' : null;
  if (scope === 'sv' || page === 'beranda') return 'awal';
  const ada = HALAMAN_GAME.includes(page) || (page === 'overlaygame' && adaModulRoblox(game));
  return scope === 'game' && ada && daftar.some(({ id }) => id === game) ? 'halaman' : null;
}
