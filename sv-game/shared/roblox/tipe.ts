import type { GiftSel, TandaGift } from '../aturan/gift';
import type { TanggaGift } from '../aturan/papan-gift';
import type { Rentang } from '../bersih/bentuk';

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

export interface LaguRoblox {
  /** A Roblox audio id. */
  id: string;
  nama: string;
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

export interface SetelanRoblox<A extends AturanRoblox = AturanRoblox, G extends GratisRoblox = GratisRoblox> {
  papan: PapanRoblox;
  /** The board read back as gift columns. */
  maju: BarisGiftRoblox[];
  ganggu: BarisGiftRoblox[];
  donasi: DonasiRoblox;
  gratis: G;
  aturan: A;
}

/** Where the board puts a gift. Each game adds what that does in it. */
export interface PutusanGiftRoblox {
  tingkat: number;
  /** The gift's own coins, and those that its effect counts: a cheap gift in a dear cell counts as the cell. */
  koin: number;
  koinEfek: number;
  dariPapan: boolean;
  /** Its own coins count. */
  lurus: boolean;
}

/** The picture of a gift by its id, or of a viewer by name; "" when there is none. */
export type CariGambar = (kunci: string) => string | undefined;

export interface GiftTanggaRoblox {
  name: string;
  img: string;
  koin: number;
  n: number;
}

export interface BarisTanggaRoblox extends Pick<AksiRoblox, 'label' | 'ikon' | 'ket' | 'koin'> {
  id: string;
  gifts: GiftTanggaRoblox[];
}

/** The gift ladder that an overlay shows: `lr_tangga`. */
export interface TanggaOverlayRoblox extends Record<SisiRoblox, BarisTanggaRoblox[]> {
  kataIkut: string[];
  /** What viewers may do for free, so that the overlay asks for nothing else. */
  gratis: Pick<GratisRoblox, 'like' | 'ikutNama'>;
  /** A footnote under a side's rows. */
  kaki?: Partial<Record<SisiRoblox, string>>;
}

/** A game that is played in Roblox, as its settings screens, its overlay and the service know it. */
export interface DefinisiGameRoblox<
  A extends AturanRoblox = AturanRoblox,
  G extends GratisRoblox = GratisRoblox,
  P extends PutusanGiftRoblox = PutusanGiftRoblox,
> {
  readonly GAME: string;
  readonly NAMA: string;
  readonly ROBLOX: { readonly placeId: string; readonly universeId?: string };
  readonly USERNAME_ROBLOX: RegExp;
  readonly AKSI: Readonly<Record<string, AksiRoblox>>;
  readonly JENIS: Readonly<Partial<Record<SisiRoblox, JenisRoblox>>>;
  /** The sides in display order. */
  readonly JENIS_DAFTAR: readonly SisiRoblox[];
  /** Default gift columns. */
  readonly MAJU_BAWAAN: readonly BarisBawaanRoblox[];
  readonly GANGGU_BAWAAN: readonly BarisBawaanRoblox[];
  readonly KATA_IKUT: readonly string[];
  readonly ATURAN_BAWAAN: Readonly<A>;
  readonly GRATIS_BAWAAN: Readonly<G>;
  readonly DONASI_BAWAAN: Readonly<DonasiRoblox>;
  /** Of the numbers in these blocks. */
  readonly RENTANG: Readonly<Record<'aturan' | 'gratis', Readonly<Partial<Record<string, Rentang>>>>>;
  /** The actions of the sender's side in tier order. */
  readonly URUT_AKSI: readonly string[];
  /** The operations on the game's gift board. */
  readonly TG: TanggaGift<SisiRoblox>;
  /** Metres shown for a stud, Roblox's unit of length. */
  readonly M_PER_STUD: number;
  /** The overlay's widgets in display order, and their labels. */
  readonly WIDGET: readonly string[];
  readonly WIDGET_NAMA: Readonly<Record<string, string>>;
  /** The game's own words in the texts of the settings screens, in place of the usual ones. */
  readonly TEKS?: Readonly<Record<string, unknown>>;
  readonly ISTILAH?: { readonly pemain: string; readonly ikut: string; readonly aksi: string; readonly lomba: string };
  /** Actions cannot be split: a stronger gift runs more of them. */
  readonly KALI_BULAT?: boolean;
  /** The part of the music that belongs to each phase of the game. */
  readonly MUSIK_FASE?: Readonly<Record<string, string>>;
  /** The link that starts the game in Roblox, and its page there; "" before it is published. */
  linkMain(): string;
  linkHalaman(): string;
  /** Any value in, a complete settings document out. */
  clean(masuk?: unknown): SetelanRoblox<A, G>;
  /** The board of a document: its own, else that of its columns, else the default one. */
  papanDari(setelan: unknown): PapanRoblox;
  aksiJenis(sisi: SisiRoblox): readonly string[];
  /** The dearest action of a side that the coins reach at the default prices, else its first. */
  aksiUntuk(koin: unknown, sisi?: SisiRoblox): string;
  /** How often a gift of a default column runs its action. */
  nBawaan(koin: number, aksi: string): number;
  /** A coin amount as runs of actions. */
  pecah(koin: number, sisi?: SisiRoblox): { id: string; n: number }[];
  /** What a gift id stands for on the board of cleaned settings. */
  jenisGift(setelan: unknown, giftId: unknown): { jenis: SisiRoblox; aksi?: string; n?: number };
  /** What a gift runs. `sisi` is the side that a gift off the board serves. */
  putusanGift(setelan: unknown, gift: TandaGift | null | undefined, koin: unknown, sisi?: SisiRoblox): P;
  putusanKoin(setelan: unknown, koin: unknown, sisi?: SisiRoblox): P;
  tanggaOverlay(setelan: unknown, gambar?: CariGambar): TanggaOverlayRoblox;
  /** What the Roblox game needs of the rules and of the board. */
  aturanDunia(aturan: A): object;
  tanggaDunia(setelan?: unknown): object;
  kodeDonasi(teks: unknown): string;
  /** These games have no donation keywords. */
  kodeDonasiAktif(setelan?: unknown): never[];
  /** Studs that a gift of so many coins pushes. */
  studGift?(aturan: Partial<A> | undefined, koin: number): number;
}
