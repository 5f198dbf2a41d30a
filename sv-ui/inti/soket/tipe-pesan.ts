import type { AkunSaya, BarisFeed, EventLive, SesiLive, StatusPembacaTt } from '../toko/keadaan';

type Terbuka = Record<string, unknown>;

/** The first message of the app on the control socket. */
export interface HelloKlien {
  t: 'hello';
  token: string;
  device: { desktop: boolean; hp?: true };
  appVersion: string;
  versi: string;
  jendela: 1;
  fitur: readonly string[];
  /** The position in the event sequence that this device has reached. */
  seqSesi: string;
  lastEp: string;
  lastSeq?: number;
}

/** Events of the desktop TikTok reader on their way to the service. */
export interface BatchTt {
  t: 'tt';
  session: string;
  events: EventLive[];
  /** Only when the service acknowledges batches. */
  n?: number;
}

export type PesanKlien =
  | HelloKlien
  | BatchTt
  | { t: 'ping' }
  | { t: 'game_dibuka'; game: string }
  | ({ t: 'aksi_stat' } & Terbuka)
  | ({ t: 'tt_status' } & StatusPembacaTt);

export interface PesanEv {
  t: 'ev';
  seq?: number;
  e: EventLive;
  /** Delivered again after an outage. */
  replay?: boolean;
  /** Age at sending. */
  umurMs?: number;
}

export interface PesanEvMulai {
  t: 'ev_mulai';
  sesi?: unknown;
  ep?: unknown;
  seq?: unknown;
}

export interface PesanEvCelah {
  t: 'ev_celah';
  sebab?: string;
  jenis?: string;
  dari?: number;
  sampai?: number;
}

export interface PesanAkhir {
  t: 'ended';
  session?: string;
  reason?: string;
  summary?: unknown;
}

export type PesanReset = 'papan_reset' | 'target_reset' | 'topdonasi_reset';
/** Moments that the overlay celebrates; their fields are read where they are announced. */
export type PesanPengumuman = 'juara' | 'target' | 'rajaBaru' | 'winlose' | 'rekorCombo';

export type PesanLayanan =
  | { t: 'hello'; me: AkunSaya; fitur?: unknown }
  | { t: 'me'; me: AkunSaya }
  | { t: 'session'; session: SesiLive | null }
  | PesanAkhir
  | PesanEv
  | PesanEvMulai
  | PesanEvCelah
  | { t: 'tt_ok'; upto?: unknown }
  | { t: 'jendela_game'; count?: unknown; game?: unknown; dunia?: unknown }
  | { t: 'jendela_lama' }
  | { t: 'feed'; row: BarisFeed }
  | { t: 'feedAll'; rows?: BarisFeed[] }
  | { t: 'log'; line: string }
  | { t: 'logAll'; lines?: string[] }
  | ({ t: 'warn'; text: string } & Terbuka)
  | { t: 'combo'; user: unknown; gift: unknown; repeat: number }
  | { t: 'combo_reset' }
  | ({ t: 'round' } & Terbuka)
  | { t: 'overlays'; count: number }
  | { t: 'viewers'; count: number }
  | { t: 'board'; data: unknown }
  | { [T in PesanPengumuman]: { t: T } & Terbuka }[PesanPengumuman]
  | { [T in PesanReset]: { t: T; resetAt?: unknown } }[PesanReset]
  | { t: 'doc'; kind?: unknown; version?: unknown }
  | { t: 'cmd_ok'; ok?: unknown; pesan?: unknown }
  | { t: 'pong' }
  | { t: 'error'; error?: unknown };
