import type { Tim } from '../../../shared/tim';

export type Ctx = CanvasRenderingContext2D;
export type PerTim<T> = Record<Tim, T>;

/** One CSS colour, or several for a gradient from top to bottom. */
export type WarnaTeks = string | readonly string[];

export interface OpsiTulis {
  /** Centred when absent. */
  align?: 'left' | 'right';
  /** The body font; the heading font when absent. */
  huruf?: 'teks';
  /** Width of the outline; the drawer's own when absent. */
  tebal?: number;
  /** False: no drop shadow. */
  bayang?: boolean;
  /** The widest the text may be; the drawer shrinks or shortens it. */
  maksW?: number;
}

/** Draws a text with its vertical middle at `y`. */
export type Tulis = (
  ctx: Ctx,
  teks: string,
  x: number,
  y: number,
  px: number,
  warna: WarnaTeks,
  opsi: OpsiTulis,
) => unknown;

/** Main, light and dark colour of a team. */
export interface PaletTim {
  a: string;
  b: string;
  c: string;
}

export type Foto = CanvasImageSource | string | null;

export interface OpsiTampilDuaKubu {
  tulis: Tulis;
  lebarTeks?(teks: string, px: number, huruf?: 'judul' | 'teks'): number;
  palet?: Partial<PerTim<Partial<PaletTim>>>;
  /** Short team word ("MAJU"), display name ("Tim Maju") and the name of its runner ("SI MAJU"). */
  label?: Partial<PerTim<string>>;
  tim?: Partial<PerTim<string>>;
  pelari?: Partial<PerTim<string>>;
  /** Outline colour. */
  garis?: string;
  /** Draws a team's small icon centred at a point. */
  ikon?(ctx: Ctx, tim: Tim, x: number, y: number, skala: number, t: number): void;
}

export interface Penyumbang {
  nama: string;
  koin: number;
  foto?: Foto;
}

/** What the kit reads of a race's result. */
export interface HasilDuaKubu {
  /** Null for a tie. */
  menang: Tim | null;
  /** Metres by which the winner led. */
  selisih: number;
  win: PerTim<number>;
  /** Up to three givers of both teams in order of coins. */
  podium?: readonly (Penyumbang & { tim: Tim })[];
  podiumTim?: PerTim<readonly Penyumbang[]>;
}

/** A picture of the game's art, or a function that draws one of the given height. */
export type Stiker = ((ctx: Ctx, x: number, y: number, tinggi: number) => void) | StikerGambar;
export interface StikerGambar {
  c: CanvasImageSource;
  w: number;
  h: number;
}

interface GiftTampil {
  nama: string;
  foto?: Foto;
  n?: number;
  meter: number;
  /** Display name of the action. */
  aksi: string;
  /** Other viewers who sent the same. */
  lain?: number;
}

export interface KartuGift extends GiftTampil {
  /** 0 to 1, right after the card counted up. */
  pop?: number;
  stiker?: Stiker | null;
}

export interface SplashGift extends GiftTampil {
  tim: Tim;
  tingkat: number;
  koin: number;
  /** Seconds for which it holds the other team's runner. */
  tahan?: number;
  /** The gift acts in the next race. */
  tunda?: boolean;
  /** It acted in the last race. */
  lalu?: boolean;
}

export interface KabarGabung {
  tim: Tim;
  nama: string;
  foto?: Foto;
  /** Joined by a comment. */
  komen?: boolean;
}

/** Gifts that wait for the next race; `lain` counts those that have no line. */
export interface DaftarTunda {
  readonly baris: { tim: Tim; nama: string; foto: string; tingkat: number; aksi: string; n: number }[];
  lain: number;
}
