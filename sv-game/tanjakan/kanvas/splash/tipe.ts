import type { Patungan } from '../../../runtime/terbesar';
import type { Tim } from '../../../shared/tim';

/** Seconds in which a card slides in, and out. */
export const LAMA_MASUK = 0.34;
export const LAMA_KELUAR = 0.36;

/** Gifts of one kind, taken together, with each sender's metres. */
export interface Kiriman extends Patungan {
  kind: string;
  n: number;
  /** Display metres. */
  m: number;
  /** Each sender's gifts. */
  banyak: Map<string, number>;
}

export interface Kartu extends Kiriman {
  id: number;
  sisi: Tim;
  /** Its picture's key. */
  kunci: string;
  tingkat: 4 | 5;
  /** Age, that at which it got its name, and life, s. */
  t: number;
  sejak: number;
  dur: number;
  /** The bump of a further gift, 1 to 0. */
  pop: number;
  adu: boolean;
  /** Its impact has shaken the screen. */
  kena: boolean;
  /** Its texts, made when they change. */
  judul: string;
  pengirim: string;
  meter: string;
}

/** A card in this frame. */
export interface BingkaiKartu {
  id: string;
  /** The splash box's scale, and the picture's. */
  sw: number;
  k: number;
  /** Where the picture's pixel (0, 0) lies. */
  ox: number;
  oy: number;
  /** The picture's filled part on the canvas. */
  kiri: number;
  atas: number;
  kanan: number;
  bawah: number;
  /** How far it has left, 0 to 1. */
  keluar: number;
  alfa: number;
}

/** Not yet leaving: a side has at most one such card. */
export const kartuAktif = ({ t, dur }: Kartu): boolean => t < dur - LAMA_KELUAR - 1e-9;
