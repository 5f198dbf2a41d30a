import type { Tampilan } from './tampilan';

/** Games whose page has their id, whatever the address's `mode`. A new game is entered here. */
const GAME = ['tangga', 'kualibelanga', 'pacu3', 'zombi', 'pentoldaki'] as const;
/** The same, but with an overlay's `mode` their address opens tanjakan's overlay. */
const GAME_SUNGAI = ['bendungan', 'pacu', 'pacu6'] as const;

export type NamaHalaman =
  | (typeof GAME | typeof GAME_SUNGAI)[number]
  | `overlay${'Menara' | 'Roblox' | 'Tanjakan'}`
  | `tanjakan${'2d' | '25d' | '3d'}`;

interface Baris {
  halaman: NamaHalaman;
  game?: readonly string[];
  mode?: readonly string[];
  tampilan?: Tampilan;
}

const TANJAKAN = ['', 'tanjakan'];
const senama = (halaman: NamaHalaman): Baris => ({ halaman, game: [halaman] });

/** The first row whose every condition holds names the page; games come before the overlays of the same address. */
const TABEL: readonly Baris[] = [
  ...GAME.map(senama),
  { halaman: 'overlayMenara', game: ['menara'], mode: ['hud', 'pratinjau'] },
  { halaman: 'overlayRoblox', game: ['lari', 'jelajah', 'sultanbola', 'gerobak'], mode: ['hud', 'pratinjau'] },
  { halaman: 'overlayTanjakan', mode: ['hud', 'atur', 'pratinjau'] },
  ...GAME_SUNGAI.map(senama),
  { halaman: 'tanjakan2d', game: TANJAKAN, tampilan: '2d' },
  { halaman: 'tanjakan25d', game: TANJAKAN, tampilan: '2.5d' },
];

/** The page that an address asks for; whatever it does not know gets the tanjakan 3D view. */
export function pilihHalaman(query: URLSearchParams, tampilan: () => Tampilan): NamaHalaman {
  const game = query.get('game') ?? '';
  const mode = query.get('mode') ?? '';
  const baris = TABEL.find(
    (satu) =>
      (!satu.game || satu.game.includes(game)) &&
      (!satu.mode || satu.mode.includes(mode)) &&
      (!satu.tampilan || satu.tampilan === tampilan()),
  );
  return baris?.halaman ?? 'tanjakan3d';
}
