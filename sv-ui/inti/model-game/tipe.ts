import type { EventAturan, KindTim, SetelanJoin } from '../../../sv-game/shared/aturan/event';
import type { PapanGift } from '../../../sv-game/shared/aturan/papan-gift';
import type { Rekam } from '../../../sv-game/shared/bersih/saring';
import type { hitungKode } from '../../../sv-game/shared/donasi';
import type { Tim } from '../../../sv-game/shared/tim';
import type { DEFINISI_GAME } from './definisi';

/** One gift rule of a game's settings document, as far as the games have it in common. */
export interface BarisEvent {
  id: string;
  on?: boolean;
  pemicu?: { jenis?: string; gift?: string; giftId?: string | number; img?: string; koin?: unknown };
  aksi: { kind: string; n?: number };
}

/** What the settings documents of all web games have. */
export interface DokumenGame {
  events: EventAturan[];
  papan?: PapanGift;
  aturan: Rekam;
  join: SetelanJoin;
  overlay: Rekam;
}

export type SetelanPerGame = {
  [Id in keyof typeof DEFINISI_GAME]: ReturnType<(typeof DEFINISI_GAME)[Id]['clean']>;
};

export type IdGameWeb = keyof SetelanPerGame;

/** A game's own document where its id is known in the code, else what all documents have. */
export type SetelanDari<Id extends string> = Id extends IdGameWeb ? SetelanPerGame[Id] : DokumenGame;

export interface AksiGame {
  readonly label: string;
  readonly golongan?: string;
  readonly tingkat?: number;
  readonly koin?: number;
  readonly efek?: string;
  readonly desk?: string;
  /** A free kind. */
  readonly khusus?: boolean;
}

export interface TimGame {
  readonly judul: string;
  readonly sub: string;
  /** The kind of a new gift row in the team's column. */
  readonly bawaan: string;
}

/** A free trigger whose action cannot be chosen. */
export interface GratisTetap {
  readonly kind: Readonly<Record<Tim, string>>;
  readonly ket: string | ((dokumen: { readonly aturan: object }) => string);
}

/** What the screens that serve every web game know of one. */
export interface DefinisiGame<D = DokumenGame> {
  readonly id: string;
  readonly nama: string;
  readonly AKSI: Readonly<Record<string, AksiGame>>;
  readonly AKSI_TIM: KindTim;
  readonly GOLONGAN: readonly Tim[];
  clean(masuk: unknown): D;
  setelanBawaan(): D;
  readonly VERSI_BAWAAN: string;
  /** The file of a kind's picture, and its folder. */
  gambarAksi(kind: string): string;
  readonly gambarDir: string;
  /** By how much the rules stretch the metres of the effect texts. */
  skalaArena(aturan?: object | null): number;
  efekAksi(kind: string, skala?: number, aturan?: object | null): string;
  efekKoin?(kind: string, koin: number, skala?: number): string;
  timBaris(baris: { aksi: { kind: string } }): Tim;
  kodeDonasiAktif(dokumen: { events: readonly EventAturan[] }): KodeDonasiAktif[];
  kodeDonasi(teks: unknown): string;
  /** A coin amount as steps of the join ladder. */
  pecahTangga(koin: number, join: SetelanJoin, tim: Tim): { i: number; kali: number; kind: string }[];
  readonly hitungKode: typeof hitungKode;
  readonly like: Readonly<Record<Tim, string>>;
  readonly TIM: Readonly<Record<Tim, TimGame>>;
  /** Keys of the window's layout and quality among this device's settings. */
  readonly prefLayar: string;
  readonly prefKualitas: string;
  readonly layar: 'datar' | 'tegak';
  readonly layarTetap?: boolean;
  /** The layouts of which the window's settings have a picture, `sv-games/<id>/aturan/latar-<layout>.webp`. */
  readonly latar?: readonly ('datar' | 'tegak')[];
  /** How the streamer plays. */
  readonly kendali: string;
  ketLike(tim: Tim, skala?: number, aturan?: object | null): string;
  /** How far one action goes, in the game's own unit. */
  meter(kind: string): number;
  /** An administrator may make these settings the default of new accounts. */
  readonly adminBawaan: boolean;
  /** Short team names. */
  readonly judulPanel?: Readonly<Record<Tim, string>>;
  readonly gratisTetap?: Readonly<Record<'follow' | 'share', GratisTetap>>;
  /** A gift's action follows from its price; `ketKunci` says so and `pecahKolom` splits the price. */
  readonly kolomKunci?: boolean;
  readonly ketKunci?: string;
  pecahKolom?(koin: unknown, tim: Tim): { kind: string; n: number }[];
  readonly tanggaTetap?: boolean;
  /** Under these rules gifts go by the game's board: an edit of their rows would not last, or not count. */
  lewatPapan?(aturan: Rekam): boolean;
  /** These three are offered unless they are false. */
  readonly donasiKode?: boolean;
  readonly panduanGift?: boolean;
  readonly kartuGabung?: boolean;
  /** In place of the usual note on how viewers get their team. */
  readonly catatanTim?: string;
}

export interface KodeDonasiAktif {
  e: EventAturan;
  kode: string;
  harga: number;
  tim: Tim;
}
