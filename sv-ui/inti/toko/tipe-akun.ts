// The account, its live sessions, and what the live celebrates.

/** What the service sends keeps fields that we do not name; they travel on unchanged. */
type Terbuka = Record<string, unknown>;

export interface AkunTiktok {
  handle?: string;
  code?: string;
  foto?: string;
  nama?: string;
  id?: string;
}

export interface ChannelTiktok {
  id: string;
  handle: string;
  nama?: string;
  foto?: string;
  aktif?: boolean;
  belumTerbaca?: boolean;
}

export type PenontonRilis = 'admin' | 'semua';

export interface RilisAkun {
  boleh?: Record<string, boolean>;
  keadaan?: Record<string, PenontonRilis>;
}

/** The account record as the service sends it. */
export interface AkunSaya extends Terbuka {
  id?: string;
  email?: string;
  display_name?: string;
  account?: { id?: string; email?: string; display_name?: string };
  tiktok?: AkunTiktok | null;
  channels?: ChannelTiktok[];
  channelBatas?: { sisa: number; bolehLagi: number | null };
  overlayUrl?: string;
  /** Token of the account's game windows (desktop). */
  tokenJendela?: string;
  /** Absent means: leave the session as it is. */
  session?: SesiLive | null;
  hp?: { games?: { id: string }[]; boleh?: boolean; minVersionCode?: number; tenggangDetik?: number };
  rilis?: RilisAkun;
  perGameV?: number;
  admin?: boolean;
  dev?: boolean;
  overlays?: number;
  tampilan25?: boolean;
  tampilSedangLive?: boolean;
  sedangLive?: { boleh?: boolean; tampil?: boolean; saya?: boolean; tampilWeb?: boolean };
  kontak?: { wa?: string; waTampil?: string };
  roblox?: { name?: string } | string | null;
}

export interface TautanSesi {
  connected?: boolean;
  error?: string;
}

export interface AkhirOtomatis {
  /** When the TikTok live was seen to end; above 0 when armed. */
  pada?: number;
  sisaMs?: number;
  batal?: boolean;
}

/** The service's record of one broadcast with one game. */
export interface SesiLive extends Terbuka {
  id: string;
  status?: string;
  startedAt?: number;
  /** The game's session code, "luar" for an external game. */
  gameCode?: string;
  gameId?: string;
  title?: string;
  /** The TikTok user name that is read. */
  handle?: string;
  /** "hp" when it was started from the phone. */
  asal?: string;
  links?: { cloud?: TautanSesi; local?: TautanSesi; roblox?: TautanSesi; jendela?: TautanSesi };
  akhirOtomatis?: AkhirOtomatis;
  rekorCombo?: unknown;
  summary?: unknown;
  stats?: { gifts?: number };
  dunia?: { terlihat?: boolean; tunda?: number; tundaLewat?: number };
  /** The game's own last status. */
  game?: Terbuka;
}

/** One row of the session history. */
export interface BarisSesi extends Terbuka {
  id: string;
  status?: string;
  started_at?: string | number;
  ended_at?: string | number | null;
  game_code?: string;
  game_id?: string;
  gameCode?: string;
  gameId?: string;
  title?: string;
  gifts?: number;
  summary?: unknown;
  end_reason?: string;
}

export interface RingkasLive {
  on: boolean;
  startedAt: number;
  game: string;
  status?: string;
  id?: string;
}

export interface OpsiMulaiSesi {
  /** The streamer has confirmed the channel. */
  channelOk?: boolean;
  /** Reads this TikTok account instead (an admin's test live). */
  handle?: string;
  channelId?: string | number;
  asal?: 'hp';
}

export interface RekorCombo {
  user: { name?: string; handle?: string } & Terbuka;
  gift: string;
  giftId: string | number;
  img: string;
  repeat: number;
  unit: number;
  koin: number;
  at: number;
}

export interface OrangWinlose {
  id: string;
  name: string;
  handle: string;
  avatar: string;
}

export interface BabakWinlose {
  win: number;
  lose: number;
  streak: number;
  kiri: number;
  kanan: number;
  juara: '' | 'kiri' | 'kanan';
  laga: number;
}

export interface KeadaanWinlose {
  win: number;
  lose: number;
  /** Negative for a losing streak. */
  streak: number;
  vs: {
    kiri: number;
    kanan: number;
    lawan: OrangWinlose | null;
    antre: OrangWinlose[];
    juara: '' | 'kiri' | 'kanan';
    laga: number;
  };
  riwayat: BabakWinlose[] | null;
  nolAt: number;
}

export interface HasilWinlose {
  jenis: 'win' | 'lose' | 'kiri' | 'kanan' | 'juara';
  nama: string;
  teks: string;
  /** Counts the results, so that two equal ones are told apart. */
  n: number;
  at: number;
}
