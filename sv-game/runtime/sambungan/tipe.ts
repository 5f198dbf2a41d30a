import type { Rekam } from '../../shared/bersih/saring';
import type { JamBerulang } from '../jam';
import type { JembatanHp } from '../jembatan/jembatan-aktif';
import type { Penyimpanan } from '../penyimpanan';

/** One resolved viewer action. */
export interface PesanAksi {
  t: 'tn_aksi';
  kind: string;
  /** Count; a gift streak sends its count. */
  n?: number;
  /** Viewer name. */
  by?: string;
  /** Event id; for free actions `gratis-<team>-<like|follow|share>`. */
  ev?: string;
  /** Avatar address. */
  av?: string;
  /** Coin value that the game applies. */
  koin?: number;
  /** Action kind in the newer catalogue. */
  km?: string;
  /** The viewer's team. */
  tp?: 'maju' | 'mundur';
  /** The gift's own coin value. */
  kg?: number;
  /** Age of the action in ms when the service sent it. */
  umurMs?: number;
  wseq?: number;
  /** Service time in ms. */
  at?: number;
}

/** The commands that the link or a game knows; a game ignores the others. */
export type Perintah = 'ronde_baru' | 'win_tambah' | 'win_kurang' | 'win_reset' | 'lokal_selesai' | (string & {});

/** The members of one team as the service keeps them. */
export interface AnggotaTim {
  n?: number;
  akhir?: { nama?: string; av?: string }[];
}

export interface PesanTim {
  t: 'tn_tim';
  on?: boolean;
  cara?: Rekam;
  maju?: AnggotaTim;
  mundur?: AnggotaTim;
  /** A member who just joined. */
  baru?: { id?: number | string; nama?: string; tim?: 'maju' | 'mundur'; av?: string; cara?: string };
  wseq?: number;
}

export interface PesanSet {
  t: 'tn_set';
  overlay?: unknown;
  items?: unknown;
  tampilan?: string;
  wseq?: number;
}

/** The mirror of a running game's HUD. */
export interface PesanHud {
  t: 'tn_hud';
  s?: unknown;
  [tambahan: string]: unknown;
}

/** A game's own kinds come through as they are. */
export interface PesanLain {
  t: string;
  [medan: string]: unknown;
}

export type PeranSambungan = 'game' | 'hud';

export interface JamSambungan extends JamBerulang {
  /** A random number in [0, 1). */
  acak(): number;
}

export interface OpsiSambungan {
  /** Service origin (http or https). */
  srv: string;
  /** The page's ticket. */
  token: string;
  peran?: PeranSambungan;
  /** Game id; also names the storage keys. */
  game?: string;
  onAksi?(
    kind: string,
    n: number | undefined,
    by: string,
    ev: string,
    av: string,
    koin: number | undefined,
    pesan: PesanAksi,
  ): void;
  onAtur?(aturan: Rekam): void;
  onCmd?(perintah: Perintah): void;
  onSet?(pesan: PesanSet): void;
  /** Number of HUD mirror watchers; 0 on every disconnect. */
  onMinta?(n: number): void;
  onHud?(pesan: PesanHud): void;
  onTim?(pesan: PesanTim): void;
  /** A viewer's coin total. */
  onKt?(by: string, kt: number): void;
  /** Every delivered message, after its own callback. */
  onPesan?(pesan: PesanLain): void;
  /** Fields of the game's status, asked for every second; without it no status is sent. */
  status?(): object | null | undefined;
  jam?: JamSambungan;
  WebSocket?: new (alamat: string) => WebSocket;
  /** Where the sequence state, window id and local windows live; the default is session storage. */
  penyimpanan?: Penyimpanan | null;
  hp?: JembatanHp | (() => JembatanHp | null | undefined) | null;
  dokumen?: Document;
  jendela?: Window;
}

/** Start, end (0 while open), time of the last applied item, and 1 when `lokal_selesai` closed it. In ms. */
export type JendelaLokal = [mulai: number, akhir: number, terakhir: number, selesai?: 1];

export interface KeadaanSambungan {
  /** The service session, "" while none is known. */
  sesi: string;
  /** Last applied sequence number. */
  wseq: number;
  /** A `tn_dunia` came on the current connection. */
  dunia: boolean;
  /** Actions dropped as already seen. */
  dobel: number;
  /** Late duplicates merged. */
  digabung: number;
  /** Injected items applied. */
  lokal: number;
  /** Injected items skipped as empty. */
  lokalKosong: number;
  /** Repeated injection batches. */
  lokalUlang: number;
  /** Service actions dropped because a local window covered them. */
  dibuangLokal: number;
  /** `lokal_selesai` commands taken. */
  lokalSelesai: number;
  jendelaLokal: JendelaLokal[];
}

/** What the host gets back for a batch of local injection. */
export interface HasilLokal {
  diterapkan: number;
  /** True when injection was refused because the socket is alive. */
  tersambung: boolean;
  diabaikan?: number;
  ulang?: true;
  sebelumnya?: number;
}

export interface Sambungan {
  readonly tersambung: boolean;
  /** Sends the message when the socket is open; otherwise it is dropped. */
  kirim(pesan: object): void;
  /** Stops the link for good. */
  tutup(): void;
  /** Applies actions that the host kept while the socket was down. */
  lokal(kumpulan: unknown): HasilLokal | null;
  keadaan(): KeadaanSambungan;
  /** Delivers a held late action now. */
  siram(): void;
}
