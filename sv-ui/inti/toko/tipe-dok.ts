import type { AksiKustom } from '../model-aksi';
import type { IdGameWeb } from '../model-game/tipe';

// The streamer's settings: the documents and the overlay.

/** What the service sends keeps fields that we do not name; they travel on unchanged. */
type Terbuka = Record<string, unknown>;

export interface TitikLayar {
  id: string;
  name: string;
  x: number;
  y: number;
}

export interface ZonaLayar {
  x: number;
  y: number;
  w: number;
  h: number;
}

/** The guard of PC and phone steps. */
export interface Pengaman {
  hpOn?: boolean;
  hpApps?: string[];
  zones?: ZonaLayar[];
  maxQueue?: number;
}

export interface Moderasi {
  users?: string[];
  words?: string[];
  perUserMax?: number;
  perUserSec?: number;
}

export interface LiveKontrol {
  akhirOtomatisMenit: number;
  replayGiftDetik: number;
}

/** Fields typed `unknown` have a cleaner where they are used. */
export interface DokAksi extends Terbuka {
  v: number;
  actions: AksiKustom[];
  points: TitikLayar[];
  games?: unknown;
  gameLogo?: unknown;
  giftMode?: unknown;
  perlawanan?: unknown;
  perlawananGames?: Record<string, unknown>;
}

export interface DokKontrol extends Terbuka {
  v: number;
  pengaman: Pengaman;
  live: LiveKontrol;
  moderasi?: Moderasi;
  /** The window that mirrors the phone on this PC. */
  mirror?: { title?: string; exe?: string; id?: string };
  slots?: string[];
  games?: Record<string, { pengaman?: Pengaman; slots?: string[] }>;
}

export interface BagianSuara extends Terbuka {
  sounds?: Terbuka[];
  tts?: unknown;
  komentar?: unknown;
  aktif?: boolean;
}

export interface DokSuara extends BagianSuara {
  v: number;
  sounds: Terbuka[];
  games?: Record<string, BagianSuara>;
}

export interface DokDonasi extends Terbuka {
  v: number;
}

export interface DokPreset extends Terbuka {
  v: number;
}

export interface DokTangga extends Terbuka {
  v: number;
  /** The account's coin ladder; null = the default. */
  tiers: unknown;
  games: Record<string, { tiers?: unknown }>;
}

export interface IsiDok {
  aksi: DokAksi;
  kontrol: DokKontrol;
  suara: DokSuara;
  donasi: DokDonasi;
  preset: DokPreset;
  tangga: DokTangga;
}

export type NamaDok = keyof IsiDok;

export interface DokSetelan<T = unknown> {
  /** Absent until the first successful load. */
  data?: T;
  version?: number;
  state: 'memuat' | 'siap' | 'menyimpan' | 'gagal';
  error?: string;
}

export type KumpulanDok = { [N in NamaDok]?: DokSetelan<IsiDok[N]> };

/** The store entry of one web game's settings, kept under the game's id. */
export interface KeadaanSetelanGame<T = unknown> {
  data: T | null;
  simpan: '' | 'menyimpan' | 'tersimpan' | 'gagal';
  error: string;
}

/** The games that have such an entry. */
export type GameBersetelan = IdGameWeb | 'lari' | 'jelajah' | 'sultanbola' | 'menara' | 'gerobak';

export interface WidgetOverlay extends Terbuka {
  on?: boolean;
  /** A theme key, or "" for the look's theme. */
  theme?: string;
}

export interface TampilanDasar extends Terbuka {
  theme?: { key: string } & Terbuka;
  widgets?: Record<string, WidgetOverlay>;
}

/** The overlay document. */
export interface TampilanOverlay extends TampilanDasar {
  games?: Record<string, TampilanDasar>;
  obs?: { pisah: string[]; simulasi: boolean };
}

export type KeadaanSimpan = '' | 'menyimpan' | 'tersimpan' | 'gagal';
