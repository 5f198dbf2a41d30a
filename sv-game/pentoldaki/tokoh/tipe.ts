import type { Ctx } from '../../runtime/kanvas/jalur';
import type { Titik } from '../../runtime/kanvas/sprite/tipe';
import type { PoseHostPentoldaki } from '../inti';

// No painter keeps the record that it is given: on the frame path, keep one and refill it.

interface SifatTokoh {
  /** Pixels a metre for the sprites; without it they go by the size. */
  s?: number;
  /** The walk's phase in radians, and the time in seconds. */
  fase?: number;
  tv?: number;
}

export interface SifatPembeli extends SifatTokoh {
  kaos?: string;
  rambut?: string;
  kulit?: string;
  desain?: number;
  /** Radians forward. */
  condong?: number;
  sorak?: boolean;
  kaget?: boolean;
}

export type PoseMangBakso = 'menang' | 'nyebur' | 'takjub' | 'bangga' | 'menyapa';

export interface SifatMangBakso extends SifatTokoh {
  keadaan?: PoseHostPentoldaki;
  menoleh?: boolean;
  sorak?: boolean;
  sedih?: boolean;
  pose?: PoseMangBakso;
  /** Where he grips, if not at the handle of the cart drawn last. */
  pegangan?: Titik;
}

export interface SifatGerobak {
  s?: number;
  /** 0 to 1. */
  turbo?: number;
  /** Metres by which the pot's lid lifts. */
  lompat?: number;
}

export type PoseKucing = 'dorong' | 'terpental' | 'manja' | 'rebahan' | 'mangkok';

export interface SifatKucing extends SifatTokoh {
  warna?: string;
  desain?: number;
  raja?: boolean;
  /** Above 0, the crown sparkles large. */
  kilau?: number;
  pose?: PoseKucing;
  mangkok?: boolean;
  senang?: boolean;
  rebahan?: boolean;
  cermin?: boolean;
}

export interface SifatSiKuali extends SifatTokoh {
  lambai?: number;
  /** Pixels above the ground. */
  lompat?: number;
  /** The welcoming glow, 0 to 1. */
  sinar?: number;
  takut?: boolean;
}

/** Draws a figure with its feet on (x, y). `ukuran` and the outline's `tebal` are pixels. */
export type Pelukis<Sifat> = (ctx: Ctx, x: number, y: number, ukuran: number, tebal: number, sifat: Sifat) => void;

/** `miring` and the wheel's `putar` are radians; `uap` lets the pot steam. */
export type PelukisGerobak = (
  ctx: Ctx,
  x: number,
  y: number,
  ukuran: number,
  tebal: number,
  miring: number,
  putar: number,
  tv: number,
  uap: boolean,
  sifat?: SifatGerobak,
) => void;

export interface GambarTokohPentoldaki {
  pembeli: Pelukis<SifatPembeli>;
  mangBakso: Pelukis<SifatMangBakso>;
  gerobak: PelukisGerobak;
  kucing: Pelukis<SifatKucing>;
  siKuali: Pelukis<SifatSiKuali>;
}
