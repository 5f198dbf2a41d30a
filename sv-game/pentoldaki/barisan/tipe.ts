import type { Ctx } from '../../runtime/kanvas/jalur';
import type { Tim } from '../../shared/tim';
import type { KeadaanPentoldaki, KejadianPentoldaki } from '../inti';
import type { KameraPentoldaki } from '../kamera';
import type { LerengPentoldaki } from '../lereng';

// Places are metres, times seconds on the picture's clock.

/** A place in the rows. */
export interface TempatBarisan {
  /** Along the slope from the cart, and the row's lift. */
  ox: number;
  oy: number;
  /** When the seller's jump gets there. */
  i: number;
}

/** A shown member, on his way to his place. */
export interface TokohBarisan extends TempatBarisan {
  readonly nama: string;
  av: string;
  readonly kaos: string;
  readonly rambut: string;
  readonly kulit: string;
  readonly bulu: string;
  readonly desain: number;
  fase: number;
  readonly lahir: number;
  /** How far he has appeared, 0 to 1. */
  muncul: number;
  /** His rank among the shown. */
  urutan: number;
  raja: boolean;
  mahkota: boolean;
}

export interface PinNama {
  nama: string;
  av: string;
  /** The pin's tip, in canvas pixels. */
  sx: number;
  sy: number;
  raja: boolean;
  mahkota: boolean;
  urut: number;
}

export interface AkhirInfo {
  /** The buyers have won. */
  maju: boolean;
  /** Since the round was decided. */
  t: number;
  /** The goal has broken, and how far the scene after that has come, 0 to 1. */
  brak: boolean;
  u: number;
}

/** How far these two effects have faded in, 0 to 1. */
export interface KuatEfekBarisan {
  turbo?: number;
  rajaRaksasa?: number;
}

/** What all painters of one frame go by. */
export interface AdeganBarisan {
  ctx: Ctx;
  kamera: KameraPentoldaki;
  dunia: LerengPentoldaki;
  S: KeadaanPentoldaki;
  tv: number;
  /** Pixels a metre, and the outline's width. */
  meter: number;
  tebal: number;
  akhir: AkhirInfo | null;
}

export interface BarisanPentoldaki {
  kejadian(kejadian: KejadianPentoldaki, tv: number): void;
  perbarui(dt: number, S: KeadaanPentoldaki, tv: number, kamera?: KameraPentoldaki): void;
  gambar(ctx: Ctx, kamera: KameraPentoldaki, S: KeadaanPentoldaki, tv: number, kuat?: KuatEfekBarisan): void;
  /** The pins of the last draw. The next one refills the list and its records. */
  readonly label: readonly PinNama[];
  /** Null while the round is undecided. The next call refills the record. */
  akhirInfo(S: KeadaanPentoldaki): AkhirInfo | null;
  /** From the cart to a team's last figure. */
  ekor(tim: Tim): number;
  jumlahTokoh(): number;
  hostX(S: KeadaanPentoldaki): number;
}
