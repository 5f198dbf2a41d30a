// The JSON files of the art folder, as the asset build writes them and the view reads them.
import type { Titik } from '../../../runtime/kanvas/sprite/tipe';

export type Manifes<Entri> = Readonly<Record<string, Entri | undefined>>;

export interface EntriGambar {
  /** Relative to the art folder. */
  berkas: string;
}

/** A picture and its box on a rig's body. */
export interface BagianRig extends EntriGambar {
  x: number;
  y: number;
  w: number;
  h: number;
}

/** A vehicle in parts, facing right. All figures are in the units in which its body measures `w` by `h`. */
export interface EntriRig {
  bodi: string;
  w: number;
  h: number;
  roda?: string;
  rodaPos?: readonly [belakang: Titik, depan: Titik];
  rodaR?: number;
  muatan?: BagianRig;
  /** `pinggul`, the point that the rider tilts about, is counted from the corner of the rider's own box. */
  pengendara?: BagianRig & { pinggul: Titik };
  /** A helicopter: rotor hubs and half a rotor's length, the tail rotor, where the rope hangs. */
  rotor?: readonly Titik[];
  rotorPj?: number;
  ekor?: Titik;
  ekorR?: number;
  tali?: Titik;
  /** A plane: the propeller and the tow hook. */
  baling?: Titik;
  balingR?: number;
  kait?: Titik;
}

export interface EntriReal extends EntriGambar {
  /** Drawn height in metres, and width over height. */
  m: number;
  asp: number;
  /** A strip: its frames side by side, each `cw` by `ch` pixels. */
  n?: number;
  cw?: number;
  ch?: number;
  mode?: GlobalCompositeOperation;
  /** The blank area of a board, in fractions of the picture. */
  panel?: KotakPecahan;
  banner?: KotakPecahan;
}

export type KotakPecahan = readonly [x: number, y: number, w: number, h: number];

/** A picture with its drawn size in canvas pixels. */
export interface EntriUbin extends EntriGambar {
  w: number;
  h: number;
}

export interface EntriJalan extends EntriUbin {
  /** The share of the height that lies above the road line. */
  y: number;
  /** The ground's colour below the picture, "#RRGGBB". */
  bawah: string;
}

/** Figures in canvas pixels at zoom 1. */
export interface EntriGedung extends EntriGambar {
  /** The same building on fire, of the same size. */
  bakar?: string;
  /** Height of the roof line. */
  h: number;
  /** The base point: from the picture's left edge, and above its bottom edge. */
  cx: number;
  by: number;
  iw: number;
  ih: number;
}

export interface EfekP2 {
  n: number;
  cw: number;
  ch: number;
  blend?: 'lighter';
}

export interface KendaraanP2 {
  /** The ground line, as a fraction of the picture's height. */
  dasar: number;
}

export interface ManifesP2 {
  gambar: Manifes<{ w: number; h: number }>;
  efek: Manifes<EfekP2>;
  kendaraan: Manifes<KendaraanP2>;
  /** Needle pivots, in fractions of the picture. */
  dial?: Manifes<Titik>;
}
