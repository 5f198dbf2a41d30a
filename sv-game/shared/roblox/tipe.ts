import type { GiftSel } from '../aturan/gift';

/** The side that a gift serves: the sender's own, or (in some games) everybody else's harm. */
export type SisiRoblox = 'maju' | 'ganggu';

export interface AksiRoblox {
  jenis: SisiRoblox;
  /** From 1. */
  tingkat: number;
  /** Price at which a gift reaches it. */
  koin: number;
  label: string;
  /** An emoji. */
  ikon: string;
  ket: string;
}

export interface JenisRoblox {
  judul: string;
  sub: string;
  warna: string;
}

/** One row of a gift column. */
export interface BarisGiftRoblox {
  giftId: string;
  gift: string;
  koin: number;
  aksi: string;
  n: number;
}

/** A row of a default column: without `n` its coins say how often it runs. */
export type BarisBawaanRoblox = Omit<BarisGiftRoblox, 'n'> & { n?: number };

export interface PapanRoblox {
  koin: number[];
  /** Per side its cells, lowest tier first. */
  gift: Partial<Record<SisiRoblox, GiftSel[][]>>;
}

export interface DonasiRoblox {
  /** Rupiah that count as one coin. */
  rpKoin: number;
  /** Whether a donation whose message holds `kata` serves the side `ganggu`. */
  kataGanggu: boolean;
  kata: string;
}

/** What viewers can do without coins; each game adds numbers of its own. */
export interface GratisRoblox {
  like: boolean;
  follow: boolean;
  share: boolean;
  /** Comments of one of these words join the game. */
  kataIkut: string[];
  /** So does a comment that is only a Roblox name. */
  ikutNama: boolean;
  ingat: boolean;
}

/** Background music: of the Roblox game itself, or of files on the streamer's PC. */
export interface MusikRoblox {
  nyala: boolean;
  /** 0 to 100 */
  vol: number;
  sumber: 'roblox' | 'file';
  /** Per part of the game. */
  file: Record<string, { path: string; nama: string } | null>;
}

/** Rules that several of the games have; each adds its own. */
export interface AturanRoblox {
  likeTiap: number;
  likeMaksDtk: number;
  shareJeda: number;
  /** Studs that one coin pushes; 0 = the game's own measure. */
  studKoin?: number;
  musik?: MusikRoblox;
}

export interface SetelanRoblox<A extends AturanRoblox = AturanRoblox> {
  papan: PapanRoblox;
  /** The board read back as gift columns. */
  maju: BarisGiftRoblox[];
  ganggu: BarisGiftRoblox[];
  donasi: DonasiRoblox;
  gratis: GratisRoblox;
  aturan: A;
}

/** What a gift runs, and how many times its strength. */
export interface PutusanRoblox {
  aksi: string;
  kali: number;
}

/** A game that is played in Roblox, as its settings screens and its overlay know it. */
export interface DefinisiGameRoblox<A extends AturanRoblox = AturanRoblox> {
  readonly GAME: string;
  readonly NAMA: string;
  readonly AKSI: Readonly<Record<string, AksiRoblox>>;
  readonly JENIS: Readonly<Partial<Record<SisiRoblox, JenisRoblox>>>;
  /** The sides in display order. */
  readonly JENIS_DAFTAR: readonly SisiRoblox[];
  /** Default gift columns. */
  readonly MAJU_BAWAAN: readonly BarisBawaanRoblox[];
  readonly GANGGU_BAWAAN: readonly BarisBawaanRoblox[];
  /** The actions of the sender's side in tier order. */
  readonly URUT_AKSI: readonly string[];
  /** The game's own words in the texts of the settings screens, in place of the usual ones. */
  readonly TEKS?: Readonly<Record<string, unknown>>;
  readonly ISTILAH?: { readonly pemain: string; readonly ikut: string; readonly aksi: string; readonly lomba: string };
  /** Actions cannot be split: a stronger gift runs more of them. */
  readonly KALI_BULAT?: boolean;
  /** The part of the music that belongs to each phase of the game. */
  readonly MUSIK_FASE?: Readonly<Record<string, string>>;
  /** The link that starts the game in Roblox, "" before it is published. */
  linkMain(): string;
  /** Any value in, a complete settings document out. */
  clean(masuk?: unknown): SetelanRoblox<A>;
  aksiJenis(sisi: SisiRoblox): readonly string[];
  /** How often a gift of a default column runs its action. */
  nBawaan(koin: number, aksi: string): number;
  /** A coin amount as runs of actions. */
  pecah(koin: number, sisi?: SisiRoblox): { id: string; n: number }[];
  /** What coins run that come without a gift of the board. */
  putusanKoin(setelan: unknown, koin: number, sisi?: SisiRoblox): PutusanRoblox;
  /** Studs that a gift of so many coins pushes. */
  studGift?(aturan: Partial<A> | undefined, koin: number): number;
}
