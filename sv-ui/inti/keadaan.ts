import type { EventLive } from '../../sv-game/shared/live/event';
import type { AksiBersih, AksiKustom } from '../aksi/model';

export type { DataPenonton, EventLive, JenisEvent } from '../../sv-game/shared/live/event';

export type * from './pesan';

// The types of the one record that the control app shares. Nothing here runs, so every module may import it.

/** What the service sends keeps fields that we do not name; they travel on unchanged. */
type Terbuka = Record<string, unknown>;

// ---------------------------------------------------------------- live events

/** One row of the gift feed. */
export interface BarisFeed {
  at: number;
  src: string;
  who: string;
  handle: string;
  gift: string;
  repeat: number;
  koin: number;
  status: string;
  fx: string;
  flags: string[];
}

export interface BarisLogAksi {
  at: number;
  text: string;
  ok: boolean;
}

/** The desktop TikTok reader's status record, forwarded whole. */
export interface StatusPembacaTt extends Terbuka {
  connected?: boolean;
}

// ---------------------------------------------------------------- account and session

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
  dunia?: { terlihat?: boolean; tunda?: boolean; tundaLewat?: number };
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

// ---------------------------------------------------------------- announcements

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

// ---------------------------------------------------------------- settings documents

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
export const GAME_BERSETELAN = [
  'tanjakan',
  'bendungan',
  'pacu',
  'tangga',
  'kualibelanga',
  'pacu3',
  'pacu6',
  'zombi',
  'pentoldaki',
  'lari',
  'jelajah',
  'sultanbola',
  'menara',
  'gerobak',
] as const;

export type GameBersetelan = (typeof GAME_BERSETELAN)[number];

// ---------------------------------------------------------------- overlay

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

/** The desktop host's report on the game window that it opened. */
export interface StatusJendelaHost {
  terbuka: boolean;
  game?: string;
  memuat?: boolean;
  galat?: string;
  layar?: string;
  kualitas?: string;
}

export interface StatusHpHost extends Terbuka {
  devices?: { serial: string; state: string }[];
  active?: string;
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

export interface GameBaru {
  kode: string;
  nama: string;
  dibuka: number;
  sampai: number;
}

export interface Pengumuman {
  id: number;
  judul: string;
  isi: string;
  tautan: string;
  gambar: string;
  app: string;
  sampai: number;
}

export interface InfoApkHp extends Terbuka {
  baru?: boolean;
  alasan?: string;
  url?: string;
}

export interface SambunganRoblox extends Terbuka {
  game: string;
  live?: boolean;
}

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
  /** When an open game window was last found to use an outdated token. */
  jendelaLama?: number;
  media?: ItemMedia[];
  robloxSambung?: SambunganRoblox[];
  hpApk?: InfoApkHp | null;
  lookError?: string;
}
