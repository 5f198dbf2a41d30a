import type { Tim } from '../tim';

// The account and its live, as the service knows them and the control app shows them.

export interface TautanSesi {
  connected: boolean;
  error: string;
}

export interface AkhirOtomatis {
  /** When the TikTok live was seen to end; above 0 when armed. */
  pada?: number;
  sisaMs?: number;
  batal?: boolean;
}

/** The service's record of one broadcast with one game. */
export interface SesiLayanan {
  id: string;
  status: string;
  startedAt: number;
  /** How long it has run. A device's own clock need not agree with the service's. */
  lamaMs: number;
  /** The game's session code, "luar" for an external game. */
  gameCode: string;
  gameId: string;
  title: string;
  /** The TikTok user name that is read. */
  handle: string;
  /** "hp" when it was started from the phone. */
  asal: string;
  links: { cloud: TautanSesi; local: TautanSesi; roblox: TautanSesi; jendela: TautanSesi };
  akhirOtomatis?: AkhirOtomatis;
  rekorCombo?: unknown;
  stats: { gifts: number; koin: number };
  /** From the phone: whether viewers see the game, the effects that wait for that, and those that waited too long. */
  dunia?: { terlihat: boolean; tunda: number; tundaLewat: number };
  /** The game's own last status, its viewers, and for a game in Roblox the part of the round. */
  game: { phase?: unknown; joined: number; tim: Record<Tim, number> };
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

export interface AkunLayanan {
  id: string;
  email: string;
  display_name: string;
  account: { id: string; email: string; display_name: string };
  tiktok: { handle: string; code: string; foto?: string; nama?: string; id: string } | null;
  channels: ChannelTiktok[];
  channelBatas: { sisa: number; bolehLagi: number | null };
  /** The address of the overlay page. Its token, `t`, is that of all overlays: a page can only look with it. */
  overlayUrl: string;
  /** Token of the account's game windows (desktop). */
  tokenJendela: string;
  session: SesiLayanan | null;
  hp: { games: { id: string }[]; boleh: boolean; minVersionCode: number; tenggangDetik: number };
  rilis: { boleh: Record<string, boolean>; keadaan: Record<string, PenontonRilis> };
  perGameV: number;
  admin: boolean;
  dev: boolean;
  overlays: number;
  tampilan25?: boolean;
  tampilSedangLive?: boolean;
  sedangLive: { boleh: boolean; tampil: boolean; saya: boolean; tampilWeb: boolean };
  kontak?: { wa: string; waTampil: string };
  roblox?: { name: string } | string | null;
}
