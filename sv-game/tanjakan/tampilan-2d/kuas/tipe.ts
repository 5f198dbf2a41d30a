export interface Titik2d {
  x: number;
  y: number;
}

/** A loaded picture, or a copy that was painted from one. */
export type Gambar2d = HTMLImageElement | HTMLCanvasElement;

/** From road metres to canvas pixels; canvas y grows downwards. */
export interface Proyeksi2d {
  readonly zoom: number;
  /** The track's height at a road position. */
  h(x: number): number;
  sx(x: number): number;
  sy(y: number): number;
  /** Canvas y of the point `naik` metres above the road. */
  syH(x: number, naik: number): number;
}

/** Canvas pixels a metre at zoom 1. */
export const PX_PER_METER_2D = 50;

export const pxPerMeter = (P: Proyeksi2d): number => PX_PER_METER_2D * P.zoom;
