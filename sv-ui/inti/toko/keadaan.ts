import type { BarisFeed } from '../../../sv-game/shared/live/bersih-event';
import type { EventLive } from '../../../sv-game/shared/live/event';
import type { ServerRoblox } from '../../../sv-game/shared/live/jawaban';
import type { Tim } from '../../../sv-game/shared/tim';
import type { StatusHpHost, StatusJendelaHost } from '../../host/status';
import type { AksiBersih, AksiKustom } from '../model-aksi';
import type {
  AkunSaya,
  BarisSesi,
  HasilWinlose,
  KeadaanWinlose,
  OpsiMulaiSesi,
  RekorCombo,
  RingkasLive,
  SesiLive,
} from './tipe-akun';
import type { GameBersetelan, KeadaanSetelanGame, KeadaanSimpan, KumpulanDok, TampilanOverlay } from './tipe-dok';

export type { BarisFeed } from '../../../sv-game/shared/live/bersih-event';
export type { DataPenonton, EventLive, JenisEvent } from '../../../sv-game/shared/live/event';
export type { StatusPembacaTt } from '../../../sv-game/shared/live/pesan';
export type * from '../../host/status';
export type * from './tipe-akun';
export type * from './tipe-dok';

// The one record that the control app shares, and the types of its fields.

/** What the service sends keeps fields that we do not name; they travel on unchanged. */
type Terbuka = Record<string, unknown>;

export interface BarisLogAksi {
  at: number;
  text: string;
  ok: boolean;
}

// ---------------------------------------------------------------- action engine

export type JalurAksi = 'hp' | 'pc' | 'suara' | 'game';
export type SumberJalan = 'gift' | 'tangga' | 'kode' | 'donasi' | 'gratis';

/** One entry of the run queue. */
export interface ItemAntrean {
  id: string;
  actionId: string;
  name: string;
  targets: string[];
  lanes: JalurAksi[];
  cara: 'antre' | 'langsung' | 'tunggu';
  /** Coins that this run stands for. */
  harga: number;
  lindung: boolean;
  /** Started by the streamer rather than by a viewer. */
  host: boolean;
  sumber: SumberJalan;
  pasti: boolean;
  by: string;
  gift: string;
  /** Seconds. */
  dur: number;
  state: 'antre' | 'jalan' | 'jeda';
  masukAt: number;
  startedAt: number;
  force: boolean;
  rung: number | null;
  /** Frozen when it was queued. */
  action: AksiBersih;
  picuSalin: Record<string, AksiKustom | null> | null;
  ctx: { e: EventLive | null; by: string };
  penutupSaja?: boolean;
}

/** Set while serious mode is on. */
export interface KeadaanSerius {
  since: number;
  by: string;
  gift: string | null;
  host: boolean;
  saat: 'jeda' | 'paksa';
}

/** Device steps that wait for the streamer's approval on this PC. */
export interface IzinAksi {
  tunda: Record<string, { sidik: string; aksi: string; on: boolean; pemicu: string; langkah: string[] }>;
  jendela: unknown[];
  hp: unknown[];
}

// ---------------------------------------------------------------- game windows, devices

/** Game windows that are connected to the service. */
export interface JendelaServer {
  count: number;
  game: Record<string, number> | null;
  dunia: string | null;
}

export interface StatusCadangan {
  aktif: true;
  putusSejak: number;
  mulai: number;
  gift: number;
  aksi: number;
  jendela: 'tanpa' | 'ada';
}

// ---------------------------------------------------------------- small records

export interface RuteDesktop {
  scope: 'masuk' | 'mulai' | 'mini' | 'game' | 'akun' | 'tambah' | 'sv' | 'global';
  game?: string;
  page?: string;
  sub?: string;
  sub2?: string;
  step?: number | string;
}

export interface Toast {
  id: string;
  text: string;
  /** Button text, "" without an action. */
  label: string;
  aksi: (() => void) | null;
  /** Mascot pose, "" for none. */
  maskot: string;
}

export interface Peringatan extends Terbuka {
  text: string;
  at: number;
  code?: string;
}

export interface Gift {
  id: string;
  name: string;
  coin: number;
  img?: string;
  /** The gift comes as a combo streak. */
  streak?: boolean;
  /** Colour of a built-in gift. */
  c?: string;
}

export interface ItemMedia extends Terbuka {
  id: string;
  file: string;
  nama?: string;
  jenis?: string;
  /** Seconds. */
  dur?: number;
}

/** A game that the service announces as new. */
export interface GameBaru {
  kode: string;
  nama: string;
  /** ISO dates: since when it can be played ("" = unknown), and until when it counts as new. */
  dibuka: string;
  sampai: string;
}

export interface Pengumuman {
  id: number;
  judul: string;
  isi: string;
  /** HTTPS addresses, or "". */
  tautan: string;
  gambar: string;
  /** False: not for the app. */
  app: boolean;
  /** ISO date of its end, "" for none. */
  sampai: string;
}

export interface InfoApkHp extends Terbuka {
  baru?: boolean;
  alasan?: string;
  url?: string;
}

export type SambunganRoblox = Pick<ServerRoblox, 'game'> & Partial<ServerRoblox>;

export interface KeadaanDonasi {
  local: unknown;
  links: Record<string, { status?: string; redam?: number }>;
  batas: Terbuka | null;
  potonganJam: number | null;
}

/** The royale game's settings profile, as the service sends it. */
export interface ProfilRoyale extends Terbuka {
  roblox?: { royale?: Terbuka } & Terbuka;
  view?: Terbuka;
  audio?: Terbuka;
  unknownGift?: unknown;
  bigGift?: unknown;
}

export interface KeadaanNet {
  ws: 'off' | 'connecting' | 'on';
  /** ms of the last round trip. */
  ping: number;
  error: string;
  /** Features of the service's last hello. */
  fitur: string[];
}

export const PINTASAN_BAWAAN = {
  rem: 'Ctrl+Shift+X',
  next: 'F8',
  pause: 'F9',
  mini: 'Ctrl+Shift+M',
  test: 'Ctrl+Shift+T',
};

export const PINTASAN_WL_BAWAAN = {
  win: 'Ctrl+Alt+W',
  lose: 'Ctrl+Alt+L',
  undo: 'Ctrl+Alt+Z',
  kiri: 'Ctrl+Alt+1',
  kanan: 'Ctrl+Alt+2',
  baru: 'Ctrl+Alt+N',
};

export type Pintasan = typeof PINTASAN_BAWAAN;
export type PintasanWl = typeof PINTASAN_WL_BAWAAN;

// ---------------------------------------------------------------- the record

/** Everything that the control app shares: replaced as a whole on every change, never changed in place. */
export interface KeadaanAplikasi extends Partial<Record<GameBersetelan, KeadaanSetelanGame>> {
  route: RuteDesktop;
  theme: string;
  railNama: boolean;
  menuKecil: boolean;
  railUrut: 'saya' | 'terakhir';
  railOrder: string[];
  auth: 'checking' | 'in' | 'out' | 'offline';
  bootError: string;
  me: AkunSaya | null;
  net: KeadaanNet;
  session: SesiLive | null;
  /** When the service will end the live by itself; 0 = not. */
  akhirSampai: number;
  /** Renewing the sign-in failed while a live runs: sign in again after it. */
  perluMasukLagi: boolean;
  tutupTanya: { at: number; exe: true } | null;
  live: RingkasLive;
  gameBaru: GameBaru[];
  pengumumanKabar: Pengumuman | null;
  starting: boolean;
  feed: BarisFeed[];
  logLines: string[];
  warns: Peringatan[];
  combo: { user: unknown; gift: unknown; repeat: number; at: number } | null;
  round: Terbuka | null;
  overlays: number;
  jendelaServer: JendelaServer | null;
  jendelaGame: StatusJendelaHost | null;
  viewers: number | null;
  cadangan: StatusCadangan | null;
  lastEnded: { id: string; reason: string; summary: unknown } | null;
  /** Raising it reloads every `pakaiMuatData` loader. */
  dataVersion: number;
  royale: ProfilRoyale | null;
  royaleSave: KeadaanSimpan;
  royaleError: string;
  docs: KumpulanDok;
  aksiLog: BarisLogAksi[];
  obs: { state: string; scenes: string[]; current: string; error: string };
  obsPasang: Terbuka;
  gifts: Gift[] | null;
  look: TampilanOverlay | null;
  papanResetAt: number;
  targetResetAt: number;
  topdonasiResetAt: number;
  rekorCombo: RekorCombo | null;
  winlose: KeadaanWinlose | null;
  winloseHasil: HasilWinlose | null;
  winloseHost: string;
  donasi: KeadaanDonasi | null;
  lookSave: KeadaanSimpan;
  /** Documents whose save waits for the service. */
  simpanTertunda: number;
  hp: StatusHpHost | null;
  alat: Terbuka | null;
  cermin: ({ id: string } & Terbuka)[];
  modeApp: '' | 'sederhana' | 'lengkap';
  pc: Terbuka | null;
  izinAksi: IzinAksi | null;
  board: unknown;
  palette: boolean;
  liveAsk: unknown;
  mini: boolean;
  toasts: Toast[];
  sessionRows: BarisSesi[] | null;
  queue: ItemAntrean[];
  queuePaused: boolean;
  serius: KeadaanSerius | null;
  hotkeys: Pintasan;
  hkOff: boolean;
  wlHotkeys: PintasanWl;
  hkRekam: boolean;
  hkGagal: string[];
  onboarded: boolean;

  // Only there once written.
  channelAsk?: { game: string; opsi: OpsiMulaiSesi; at: number } | null;
  /** Per game the join word that was typed and equals the other team's. */
  kataTunda?: Record<string, Partial<Record<Tim, string>> | undefined>;
  /** When an open game window was last found to use an outdated token. */
  jendelaLama?: number;
  media?: ItemMedia[];
  robloxSambung?: SambunganRoblox[];
  hpApk?: InfoApkHp | null;
  lookError?: string;
}
