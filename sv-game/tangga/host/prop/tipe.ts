import type { Arus } from '../../inti/arus';
import type { TitikGambar } from '../../jalur';
import type { Ctx } from '../../seni/kanvas';
import type { TitikJangkarHost } from '../rig/tipe';

export type LajurProperti = `${'naik' | 'turun'}${1 | 2 | 3 | 4}`;

/** The prop of one flow. */
export interface Properti {
  lajur: LajurProperti;
  arus: Arus;
  /** Its place among its lane's flows. */
  k: number;
  /** Its size as it pops in. */
  pop: number;
  /** How hard its side pulls, 0 to 1. */
  daya: number;
}

/** The context comes faded to the flow's opacity, and is restored afterwards. */
export type PelukisProperti = (ctx: Ctx, properti: Readonly<Properti>, host: TitikJangkarHost, t: number) => void;

export interface Balon extends TitikGambar {
  /** Its sprite. */
  id: string;
  /** From the point where it is tied: its place at rest, and its place and speed now. */
  ox: number;
  oy: number;
  rx: number;
  ry: number;
  vx: number;
  vy: number;
  /** That point in the last tick, and how fast it moved. */
  ikat: TitikGambar;
  iv: TitikGambar | null;
  sudut: number;
}

export interface KelompokBalon {
  arus: Arus;
  /** When its flow ended; 0 while that runs. */
  lepas: number;
  balon: Balon[];
}

/** What the props keep between two ticks. `t` is a time of birth, a `…T` that of the last one. */
export interface KeadaanProperti {
  /** By flow. */
  balon: Map<number, KelompokBalon>;
  /** The banana's smears, each with its angle. */
  licin: { x: number; y: number; t: number; r: number }[];
  licinT: number;
  apiNaga: { x: number; y: number; vx: number; vy: number; t: number }[];
  apiNagaT: number;
  /** The fireballs' own sequence of chance. */
  apiNagaUndi: number;
  /** The clock at the last step. */
  tempelT: number;
}

export const propertiAwal = (): KeadaanProperti => ({
  balon: new Map(),
  licin: [],
  licinT: -9,
  apiNaga: [],
  apiNagaT: -9,
  apiNagaUndi: 0.37,
  tempelT: 0,
});
