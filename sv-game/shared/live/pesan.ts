import type { PodiumPendukung } from '../aturan/penonton';
import type { Medan } from '../bersih/bentuk';
import { adalahRekam, type Rekam } from '../bersih/saring';
import type { PesanOverlayRoblox } from '../roblox/pesan';
import type { SuaraBawaan } from '../suara/setelan';
import type { Tim } from '../tim';
import type { AkunLayanan, SesiLayanan } from './akun';
import type { BarisFeed } from './bersih-event';
import type { EventLive } from './event';

// Everything that the service and the pages say to each other. Who sends a message builds it as it stands here; who gets
// one reads it as `MasukMentah`, and cleans it.

/** A message, or a part of one, as it arrives: its fields have their names, and anything may be in them. */
export type MasukMentah<P> = P extends unknown ? { [K in keyof P]?: K extends 't' ? P[K] : unknown } : never;

/** What a cleaner's table may name of it. */
export type TabelDari<P> = { readonly [K in keyof P]?: Medan<unknown> };

/** The same after cleaning: what had another type is missing. */
export type Sebagian<P> = P extends readonly (infer Isi)[]
  ? Sebagian<Isi>[]
  : P extends object
    ? { [K in keyof P]?: Sebagian<P[K]> }
    : P;

// ---------------------------------------------------------------- the game socket: to game windows and overlays

/** One resolved viewer action. */
export interface PesanAksi {
  t: 'tn_aksi';
  kind: string;
  /** Count; a gift streak sends its count. */
  n?: number;
  /** Viewer name. */
  by?: string;
  /** Guide row to highlight; for free actions `gratis-<team>-<like|follow|share>`. */
  ev?: string;
  /** Avatar address. */
  av?: string;
  /** Coins of one run. In the games' cores they override the kind. */
  koin?: number;
  /** Action kind in the game's newer catalogue. */
  km?: string;
  /** The viewer's team, which need not be the side that the action pushes. */
  tp?: Tim;
  /** The coins that the viewer really paid, where `koin` may differ. */
  kg?: number;
  /** The price of a gift that is big enough for a scene. */
  besar?: number;
}

/** How viewers join. */
export interface CaraGabung {
  komentar: boolean;
  kataMaju: string;
  kataMundur: string;
  giftMaju: string;
  giftMundur: string;
  imgMaju: string | undefined;
  imgMundur: string | undefined;
  /** Likes for one push; 0 when likes do nothing. */
  likeTiap: number;
}

/** A team's size and its newest members. */
export interface RingkasTim {
  n: number;
  akhir: { id: string; nama: string; av: string }[];
}

export interface AnggotaBaru {
  id: string;
  nama: string;
  av: string;
  tim: Tim;
  cara: string;
}

/** Both teams, and who has just joined one. */
export interface PesanTim extends Partial<Record<Tim, RingkasTim>> {
  t: 'tn_tim';
  on?: boolean;
  cara?: CaraGabung;
  baru?: AnggotaBaru;
}

/** The overlay's switches and the guide's rows. */
export interface PesanSet {
  t: 'tn_set';
  overlay: unknown;
  items?: readonly object[];
  tampilan?: string;
}

export type Perintah =
  'ronde_baru' | 'win_tambah' | 'win_kurang' | 'win_reset' | 'lokal_selesai' | 'go_mulai' | 'go_batal';

/** Each team's supporters of the running round. */
export interface PesanPendukung extends Record<Tim, { n: number; top: { nama: string; av: string; koin: number }[] }> {
  t: 'tn_pendukung';
  ronde: number;
}

/** The answer to a round's result. */
export interface PesanPodium extends Record<Tim, PodiumPendukung[]> {
  t: 'tn_podium';
  hasil: string;
  /** Both teams in one list, for a team that has none of its own. */
  podium?: PodiumPendukung[];
}

/** Tanjakan's vote by comments; `tidak` comes alone. The teams' fields count their votes. */
export interface PesanGo extends Partial<Record<Tim, number>> {
  t: 'tn_go';
  fase: 'tidak' | 'hitung' | 'jalan' | 'menang' | 'habis' | 'batal';
  id?: number;
  kata?: string;
  target?: number;
  /** Seconds until the vote begins, and those left to vote. */
  hitung?: number;
  sisa?: number;
  /** The winner, and each team's prize. */
  tim?: Tim;
  km?: Record<Tim, string>;
}

/** The mirror of a running game's HUD, which the service hands on unread. */
export interface PesanHud {
  t: 'tn_hud';
  s?: unknown;
  /** What the HUD was told since the last message. */
  ev?: unknown;
  ronde?: unknown;
  hasil?: unknown;
  tampilan?: unknown;
  /** The game is seen from the side: its HUD has the 2.5D look and some words of its own. */
  samping?: unknown;
}

/** What a message gets that must not be lost, nor run twice. */
export interface NomorPesan {
  wseq?: number;
  /** Service time in ms, and the age when the service sent it. */
  at?: number;
  umurMs?: number;
}

export type PesanGame = NomorPesan &
  (
    | { t: 'hb' }
    /** Which live runs, and the number after which it goes on. */
    | { t: 'tn_dunia'; sesi: string; wseq: number }
    | PesanAksi
    | PesanTim
    | PesanSet
    | { t: 'tn_atur'; aturan: unknown }
    | { t: 'tn_cmd'; do: Perintah }
    /** A viewer's coins in this live. */
    | { t: 'tn_kt'; by: string; kt: number }
    | { t: 'tn_host'; nama: string }
    /** How many overlays mirror the window. */
    | { t: 'tn_hud_minta'; n: number }
    | PesanPendukung
    | PesanPodium
    | PesanGo
    | { t: 'tn_chat'; id?: string; nama: string; teks: string }
    /** Effects that have waited for the game to be seen again are played now. */
    | { t: 'tn_tunda'; putar: boolean }
    | { t: 'pd_komentar'; tim: Tim; by: string; av: string; teks: string }
    | { t: 'suara_bawaan'; isi: Record<string, SuaraBawaan> }
    | { t: 'suara_coba'; f: string }
    | (PesanHud & { live: true })
    | PesanOverlayRoblox
  );

/** One of them, or one of a kind, as it arrives. */
export type PesanGameMasuk<T extends PesanGame['t'] = PesanGame['t']> = MasukMentah<Extract<PesanGame, { t: T }>>;

export const adalahPesanGame = (masuk: unknown): masuk is PesanGameMasuk => adalahRekam(masuk);

// ---------------------------------------------------------------- the game socket: from game windows

/** What every game says of itself each second, beside fields of its own. */
export interface StatusGame {
  fase: string;
  ronde: number;
}

/** A round's result. Games add figures of their own. */
export interface HasilGame {
  /** For the streamer's side. */
  hasil: string;
  ronde: number;
  /** The WIN counter after it. */
  win: number;
  /** Each team's best. */
  mvp: Record<Tim, { nama: string; m: number } | null>;
}

/** A round's result in the races' two-camp mode, in which no side is the streamer's. */
export interface HasilDuaKubu {
  cara: 'duakubu';
  menang: Tim | null;
  ronde: number;
  win: Record<Tim, number>;
  podiumTim: Record<Tim, { nama: string; koin: number }[]>;
}

export type HasilHalaman = HasilGame | HasilDuaKubu;
/** Which of them it is, its reader has to find out. */
export type HasilMasuk = (MasukMentah<HasilGame> & { cara?: undefined }) | MasukMentah<HasilDuaKubu>;

export interface PesanStatus extends Partial<StatusGame> {
  t: 'tn_status';
  v: 2;
  /** The last message that the page has applied, and of which live. */
  wseq: number;
  wsesi: string;
  fps: number | null;
  /** Only from the phone: viewers see the game. */
  terlihat?: boolean;
}

/** A report that something on the page broke. */
export interface PesanGalat {
  t: 'tn_galat';
  /** `muat`, `skrip`, `janji`, `grafis`, `macet`, or a game's own kind. */
  jenis: string;
  pesan: string;
  info: string;
  /** Which occurrence of this error it is. */
  n: number;
}

export type PesanDariGame = PesanStatus | ({ t: 'tn_hasil' } & HasilHalaman) | PesanGalat | PesanHud;

/** What a game window answers to messages that the desktop host brings it past the service. */
export interface HasilLokal {
  diterapkan: number;
  /** They were refused because the service is in reach. */
  tersambung: boolean;
  diabaikan?: number;
  /** A repeated batch, and how many of it were applied before. */
  ulang?: true;
  sebelumnya?: number;
}

// ---------------------------------------------------------------- the control socket: from the service

/** Several kinds with the same fields. */
type Sejenis<T extends string, Isi> = { [S in T]: { t: S } & Isi }[T];

export type PesanKontrol =
  | { t: 'hello'; me: AkunLayanan; fitur: string[] }
  | { t: 'me'; me: AkunLayanan }
  | { t: 'session'; session: SesiLayanan | null }
  | { t: 'ended'; session: string; reason: string; summary: unknown }
  /** `replay`: delivered again after an outage, so many ms old. */
  | { t: 'ev'; seq: number; e: EventLive; replay?: true; umurMs?: number }
  /** This page reads aloud and acts from here on, or no longer. */
  | { t: 'pelaku'; ya: boolean; serius?: SeriusLive }
  /** The acting page has handled the events up to there. */
  | { t: 'ev_ok'; upto: number; serius?: SeriusLive }
  /** Which run of event numbers follows, and from where. */
  | { t: 'ev_mulai'; sesi: string; ep: string; seq: number }
  /** Events that are no longer kept. */
  | { t: 'ev_celah'; sebab: string; jenis: 'bayar' | 'gratis'; dari: number; sampai: number }
  | { t: 'tt_ok'; upto: number }
  | { t: 'jendela_game'; count: number; game: Record<string, number>; dunia: string | null }
  | { t: 'jendela_lama' }
  | { t: 'feed'; row: BarisFeed }
  | { t: 'feedAll'; rows: BarisFeed[] }
  | { t: 'log'; line: string }
  | { t: 'logAll'; lines: string[] }
  | { t: 'combo'; user: string; gift: string; repeat: number }
  | { t: 'combo_reset' }
  | { t: 'overlays'; count: number }
  | { t: 'viewers'; count: number }
  | { t: 'board'; data: unknown }
  | Sejenis<'papan_reset' | 'target_reset' | 'topdonasi_reset', { resetAt: number }>
  /** `kind` names a document, `overlay`, or `game/<id>` for a game's settings. */
  | { t: 'doc'; kind: string; version?: number }
  | { t: 'cmd_ok'; ok: boolean; pesan?: string }
  | { t: 'pong' }
  | { t: 'error'; error: string }
  /** Moments that the overlay celebrates, and others whose fields are read where they are shown. */
  | Sejenis<'juara' | 'target' | 'rajaBaru' | 'winlose' | 'rekorCombo' | 'round' | 'warn', Rekam>;

export type PesanKontrolMasuk<T extends PesanKontrol['t'] = PesanKontrol['t']> = MasukMentah<
  Extract<PesanKontrol, { t: T }>
>;

// ---------------------------------------------------------------- the control socket: from the control app

/** The first message of the app. */
export interface PesanHello {
  t: 'hello';
  token: string;
  device: { desktop: boolean; hp?: true };
  /** Names the page: with a new connection its old one is over. */
  halaman: string;
  appVersion: string;
  versi: string;
  jendela: 1;
  fitur: readonly string[];
  /** The position in the event sequence that this device has reached. */
  seqSesi: string;
  lastEp: string;
  lastSeq?: number;
}

/** The desktop TikTok reader's status record, forwarded whole. */
export interface StatusPembacaTt {
  connected?: boolean;
  error?: string;
  [medan: string]: unknown;
}

/** Events of the desktop's reader. They have a number when the service acknowledges them. */
export interface PesanTt {
  t: 'tt';
  session: string;
  events: EventLive[];
  n?: number;
}

/**
 * Serious mode as the acting page has it, null while it is off: the page that acts next goes on with it. `lamaMs` is how
 * long it has been on.
 */
export type SeriusLive = {
  lamaMs: number;
  by: string;
  gift: string | null;
  host: boolean;
  saat: 'jeda' | 'paksa';
} | null;

/** The acting page has handled the events up to there. `lepas`: it was told to stop, and has. */
export interface PesanEvOk {
  t: 'ev_ok';
  upto: number;
  lepas?: true;
  serius?: SeriusLive;
}

export type PesanDariKontrol =
  | PesanHello
  | PesanTt
  | PesanEvOk
  | ({ t: 'tt_status' } & StatusPembacaTt)
  | { t: 'ping' }
  | { t: 'game_dibuka'; game: string }
  | ({ t: 'aksi_stat' } & Rekam);
