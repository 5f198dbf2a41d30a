import type { AkunLayanan, ChannelTiktok, SesiLayanan } from '../../../sv-game/shared/live/akun';
import type { BarisRiwayat } from '../../../sv-game/shared/live/jawaban';
import type { Sebagian } from '../../../sv-game/shared/live/pesan';

export type { AkhirOtomatis, ChannelTiktok, PenontonRilis } from '../../../sv-game/shared/live/akun';

// The account, its live sessions, and what the live celebrates.

/** What the service sends keeps fields that we do not name; they travel on unchanged. */
type Terbuka = Record<string, unknown>;

/** The account record, of which any field may be missing. */
export interface AkunSaya extends Omit<Sebagian<AkunLayanan>, 'channels' | 'channelBatas' | 'rilis' | 'session'> {
  channels?: ChannelTiktok[];
  channelBatas?: AkunLayanan['channelBatas'];
  rilis?: Partial<AkunLayanan['rilis']>;
  /** Absent means: leave the session as it is. */
  session?: SesiLive | null;
}

export interface SesiLive extends Sebagian<SesiLayanan> {
  id: string;
}

/** One row of the session history. */
export interface BarisSesi extends Partial<BarisRiwayat> {
  id: string;
  gameCode?: string;
  gameId?: string;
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
