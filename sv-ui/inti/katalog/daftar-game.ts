import { type BarisGame, GAME_ROBLOX, GAME_WEB } from './baris-game';

/** A game that the streamer can pick. */
export interface InfoGame {
  id: string;
  /** The game's code at the service; external games have none. */
  code?: string;
  /** Two characters for tiles without a picture. */
  short: string;
  name: string;
  /** "luar" for a game of the streamer's own, played outside this system. */
  kind: 'sorvani' | 'luar';
  /** Runs as a game page of ours. */
  web?: boolean;
  roblox?: boolean;
  /** A preview: for administrators unless the service releases it. */
  uji?: boolean;
  /** Tile colours. */
  color: string;
  ink: string;
  /** Icons of 128 pixels and full size, and the word mark. */
  logo?: string;
  logoBesar?: string;
  tulisan?: string;
  /** One sentence on the game. */
  desc: string;
  /** The catalogue's own icon, where the streamer may have chosen another. */
  logoResmi?: string;
  logoSendiri?: boolean;
}

type Jenis = Pick<InfoGame, 'web' | 'roblox'>;

function lengkapi(id: string, baris: BarisGame, jenis: Jenis = {}): InfoGame {
  const { short, name, uji = false, color, ink, desc, gambar } = baris;
  const folder = `./sv-games/${id}-logo`;
  return {
    id,
    code: id,
    short,
    name,
    kind: 'sorvani',
    web: false,
    roblox: false,
    ...jenis,
    uji,
    color,
    ink,
    desc,
    ...(gambar !== 'tanpa' && { logo: `${folder}/ikon-128.webp`, logoBesar: `${folder}/ikon.webp` }),
    ...(!gambar && { tulisan: `${folder}/tulisan.webp` }),
  };
}

const semua = (tabel: Readonly<Record<string, BarisGame>>, jenis: Jenis) =>
  Object.entries(tabel).map(([id, baris]) => lengkapi(id, baris, jenis));

/** What stands in where no other game can be chosen. */
export const gameRoyale: InfoGame = lengkapi('royale', {
  short: 'AT',
  name: 'Arena Terakhir',
  color: '#1E3A2A',
  ink: '#B6F2CF',
  gambar: 'tanpa',
  desc: 'Penonton masuk arena dan bertahan sampai tinggal satu pemenang.',
});

export const KATALOG_GAME: readonly InfoGame[] = [
  ...semua(GAME_WEB, { web: true }),
  ...semua(GAME_ROBLOX, { roblox: true }),
  gameRoyale,
];

/** An example for streamers who have not listed games of their own. */
export const GAME_LUAR_CONTOH: readonly Partial<InfoGame>[] = [
  {
    id: 'ml',
    short: 'ML',
    name: 'Mobile Legends',
    color: '#262B52',
    ink: '#B4C3FF',
    desc: 'Game di HP: gift penonton menjalankan aksi di HP streamer.',
  },
];
