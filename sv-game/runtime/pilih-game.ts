import type { Tampilan } from './tampilan';

export type NamaHalaman =
  | 'tangga'
  | 'kualibelanga'
  | 'pacu3'
  | 'zombi'
  | 'pentoldaki'
  | 'overlayMenara'
  | 'overlayRoblox'
  | 'overlayTanjakan'
  | 'bendungan'
  | 'pacu'
  | 'pacu6'
  | 'tanjakan2d'
  | 'tanjakan25d'
  | 'tanjakan3d';

interface Baris {
  halaman: NamaHalaman;
  game?: readonly string[];
  mode?: readonly string[];
  tampilan?: Tampilan;
}

const TANJAKAN = ['', 'tanjakan'];

/** The first row whose every condition holds names the page; games come before the overlays of the same address. */
const TABEL: readonly Baris[] = [
  { halaman: 'tangga', game: ['tangga'] },
  { halaman: 'kualibelanga', game: ['kualibelanga'] },
  { halaman: 'pacu3', game: ['pacu3'] },
  { halaman: 'zombi', game: ['zombi'] },
  { halaman: 'pentoldaki', game: ['pentoldaki'] },
  { halaman: 'overlayMenara', game: ['menara'], mode: ['hud', 'pratinjau'] },
  { halaman: 'overlayRoblox', game: ['lari', 'jelajah', 'sultanbola', 'gerobak'], mode: ['hud', 'pratinjau'] },
  { halaman: 'overlayTanjakan', mode: ['hud', 'atur', 'pratinjau'] },
  { halaman: 'bendungan', game: ['bendungan'] },
  { halaman: 'pacu', game: ['pacu'] },
  { halaman: 'pacu6', game: ['pacu6'] },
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
