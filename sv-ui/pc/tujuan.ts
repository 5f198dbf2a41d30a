import { adaModulRoblox } from '../../sv-game/shared/roblox';
import type { InfoGame } from '../inti/katalog/katalog-game';
import type { RuteDesktop } from '../inti/toko/keadaan';

export const ALAMAT_CHANNEL = '#/akun/perangkat/tiktok';
export const ALAMAT_PAPAN = '#/akun/papan';

const HALAMAN_GAME = ['jendela', 'aksigame', 'suaragame', 'aturan'];
const TAUTAN = [
  { page: 'jendela', label: 'Jendela & aturan', ikon: 'monitor' },
  { page: 'aksigame', label: 'Aksi game', ikon: 'gift' },
  { page: 'suaragame', label: 'Suara game', ikon: 'speaker' },
];
/** A game in Roblox makes its own sounds, and has an overlay in place of a window. */
const TAUTAN_ROBLOX = [
  { ...TAUTAN[0], label: 'Buka game & aturan' },
  TAUTAN[1],
  { page: 'overlaygame', label: 'Overlay game', ikon: 'overlay' },
];
const TAUTAN_ROYALE = [{ page: 'aturan', label: 'Aturan main', ikon: 'sliders' }];

/** The service runs no live of these; who sees them can edit their settings. */
const TANPA_LIVE = ['pacu6', 'royale'];

export const bisaMulaiLive = ({ id }: InfoGame): boolean => !TANPA_LIVE.includes(id);

/** A game of the streamer's own has no settings of ours. */
export function tautanGame({ id, kind }: InfoGame) {
  if (kind === 'luar') return [];
  if (id === 'royale') return TAUTAN_ROYALE;
  if (adaModulRoblox(id)) return TAUTAN_ROBLOX;
  // It makes no sound; its sound page would list another game's.
  return id === 'pacu6' ? TAUTAN.filter(({ page }) => page !== 'suaragame') : TAUTAN;
}

/** The game to begin with is one that can go live; the active game of a new account cannot. */
export function gameAwal(daftar: readonly InfoGame[], diminta: string): InfoGame | undefined {
  const pilihan = daftar.filter(bisaMulaiLive);
  return pilihan.find(({ id }) => id === diminta) ?? pilihan[0];
}

export const alamatAwalGame = (game: InfoGame) => `#/game/${game.id}/${tautanGame(game)[0]?.page ?? 'beranda'}`;

/** What an address is to this frame: one of its pages, a way to a game's first page, or nothing. */
export function jenisRute({ scope, game: id, page = '', sub }: RuteDesktop, daftar: readonly InfoGame[]) {
  const game = daftar.find((satu) => satu.id === id);
  if (game?.kind === 'luar') return page === 'beranda' ? 'halaman' : 'awal';
  if (scope === 'akun') return page === 'papan' || (page === 'perangkat' && sub === 'tiktok') ? 'halaman' : null;
  if (['sv', 'masuk', 'mulai'].includes(scope) || page === 'beranda') return 'awal';
  const ada = HALAMAN_GAME.includes(page) || (page === 'overlaygame' && adaModulRoblox(id));
  return scope === 'game' && ada && game ? 'halaman' : null;
}
