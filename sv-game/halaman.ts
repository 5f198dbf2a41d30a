import { pilihCara } from './runtime/mode-main';
import type { Tampilan } from './shared/alamat-halaman';
import { pilihVersi } from './tangga/versi';

/** Each page is a part of its own that loads alone; loading it starts it. */
type Muat = () => Promise<unknown>;

const muatTangga = () =>
  pilihVersi(location.search) === 'melayang' ? import('./tangga/melayang/mulai') : import('./tangga/klasik/mulai');

/** A race has a page for each play mode, and downloads nothing of the other. */
const muatLomba =
  (game: string, lama: Muat, duakubu: Muat): Muat =>
  () =>
    pilihCara(location.search, game) === 'duakubu' ? duakubu() : lama();

/** The games, by their id in the address. A new game is entered here. */
const GAME = {
  tangga: muatTangga,
  kualibelanga: muatLomba(
    'kualibelanga',
    () => import('./lomba/kualibelanga/mulai'),
    () => import('./lomba/kualibelanga/duakubu/mulai'),
  ),
  pacu3: muatLomba(
    'pacu3',
    () => import('./lomba/pacu3/mulai'),
    () => import('./lomba/pacu3/duakubu/mulai'),
  ),
  zombi: () => import('./zombi/mulai'),
  pentoldaki: () => import('./pentoldaki/mulai'),
  bendungan: () => import('./sungai/bendungan/mulai'),
  pacu: () => import('./sungai/pacu/mulai'),
  pacu6: () => import('./sungai/pacu6/mulai'),
} satisfies Record<string, Muat>;

/** Tanjakan's views, and the overlays. */
const LAIN = {
  tanjakan3d: () => import('./tanjakan/tampilan-3d/mulai'),
  tanjakan25d: () => import('./tanjakan/tampilan-25d/mulai'),
  tanjakan2d: () => import('./tanjakan/tampilan-2d/mulai'),
  overlayTanjakan: () => import('./tanjakan/mulai-hud'),
  overlayMenara: () => import('./roblox/menara/mulai'),
  overlayRoblox: () => import('./roblox/umum/mulai'),
} satisfies Record<string, Muat>;

export type NamaHalaman = keyof typeof GAME | keyof typeof LAIN;

export const HALAMAN: Readonly<Record<NamaHalaman, Muat>> = { ...GAME, ...LAIN };

const GAME_ROBLOX = ['lari', 'jelajah', 'sultanbola', 'gerobak'];
/** With an overlay's `mode` their address opens tanjakan's overlay. */
const GAME_SUNGAI = ['bendungan', 'pacu', 'pacu6'];
const MODE_OVERLAY = ['hud', 'atur', 'pratinjau'];
const TANJAKAN = { '3d': 'tanjakan3d', '2.5d': 'tanjakan25d', '2d': 'tanjakan2d' } as const;

const adalahGame = (id: string): id is keyof typeof GAME => Object.hasOwn(GAME, id);

/** The page that an address asks for; whatever it does not know gets the tanjakan 3D view. */
export function pilihHalaman(query: URLSearchParams, tampilan: () => Tampilan): NamaHalaman {
  const game = query.get('game') ?? '';
  const mode = query.get('mode') ?? '';
  const overlay = MODE_OVERLAY.includes(mode);
  if (adalahGame(game) && !(overlay && GAME_SUNGAI.includes(game))) return game;
  if (overlay && mode !== 'atur') {
    if (game === 'menara') return 'overlayMenara';
    if (GAME_ROBLOX.includes(game)) return 'overlayRoblox';
  }
  if (overlay) return 'overlayTanjakan';
  return ['', 'tanjakan'].includes(game) ? TANJAKAN[tampilan()] : 'tanjakan3d';
}
