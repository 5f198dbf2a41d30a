import type { Ctx, Gambar2d, Proyeksi2d, Titik2d } from '../kuas';
import type { Pantul } from './pantul';
import type { OpsiPose } from './pose';

export interface OpsiGambarKendaraan extends OpsiPose {
  alfa?: number;
  /** The view's clock in seconds: every motion is a function of it. */
  waktu?: number;
  pantul?: Pantul;
  tanpaPantulY?: boolean;
  /** The host's pitch, its wheelspin in radians, and its body with driver and livery. */
  sudutPaksa?: number;
  putarEkstra?: number;
  bodiGanti?: Gambar2d | null;
  tanpaMuatan?: boolean;
  /** Team colours and sender, for the plane's banner. */
  warna?: string;
  warnaGelap?: string;
  nama?: string;
}

export interface HasilGambarKendaraan {
  /** The anchor: a flyer's tow rope ends here. */
  pm: Titik2d;
  sudut?: number;
  /** Where a ground vehicle's label stands. */
  atas: Titik2d;
  depan: Titik2d;
  belakang: Titik2d;
  udara?: boolean;
  /** A single picture's height in pixels. */
  tinggi?: number;
}

/** Gives null, and draws nothing, while a picture that it needs is missing. */
export type PelukisKendaraan = (
  ctx: Ctx,
  P: Proyeksi2d,
  nama: string,
  x: number,
  opsi: OpsiGambarKendaraan,
) => HasilGambarKendaraan | null;
