import type { Rekam } from '../../shared/bersih/saring';
import type {
  AnggotaBaru,
  HasilLokal,
  Perintah,
  PesanAksi,
  PesanDariGame,
  PesanGameMasuk,
  Sebagian,
  StatusGame,
  PesanTim as TimDikirim,
} from '../../shared/live/pesan';
import type { JamBerulang } from '../jam';
import type { JembatanHp } from '../jembatan/jembatan-aktif';
import type { Penyimpanan } from '../penyimpanan';

export type { Perintah, PesanAksi } from '../../shared/live/pesan';

/** The team message after cleaning. */
export interface PesanTim extends Sebagian<Omit<TimDikirim, 't' | 'on' | 'baru'>> {
  t: 'tn_tim';
  baru?: Omit<Sebagian<AnggotaBaru>, 'id'> & { id?: number | string };
  on?: unknown;
  wseq?: unknown;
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
  /** Which live runs, "" for none: told on every connection, and whenever one begins or ends. */
  onSesi?(sesi: string): void;
  onAksi?(
    kind: string,
    n: number | undefined,
    by: string,
    ev: string,
    av: string,
    koin: number | undefined,
    pesan: PesanAksi,
  ): void;
  /** Is asked once about each message as it came, before late ones are joined: the game has no need of it. */
  sudah?(pesan: PesanGameMasuk): boolean;
  onAtur?(aturan: Rekam): void;
  /** A game ignores the commands that it doesn't know. */
  onCmd?(perintah: Perintah): void;
  onSet?(pesan: PesanGameMasuk<'tn_set'>): void;
  /** Number of HUD mirror watchers; 0 on every disconnect. */
  onMinta?(n: number): void;
  onHud?(pesan: PesanGameMasuk<'tn_hud'>): void;
  onTim?(pesan: PesanTim): void;
  /** A viewer's coin total. */
  onKt?(by: string, kt: number): void;
  /** Every delivered message, after its own callback. */
  onPesan?(pesan: PesanGameMasuk): void;
  /** Fields of the game's status, asked for every second; without it no status is sent. */
  status?(): Partial<StatusGame> | null | undefined;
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

export interface Sambungan {
  readonly tersambung: boolean;
  /** Sends the message when the socket is open; otherwise it is dropped. */
  kirim(pesan: PesanDariGame): void;
  /** Stops the link for good. */
  tutup(): void;
  /** Applies actions that the host kept while the socket was down. */
  lokal(kumpulan: unknown): HasilLokal | null;
  keadaan(): KeadaanSambungan;
  /** Delivers a held late action now. */
  siram(): void;
}
