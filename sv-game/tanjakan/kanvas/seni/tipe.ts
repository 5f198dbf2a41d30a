export type Titik25 = readonly [x: number, y: number];

/**
 * A named anchor: a point, or a list of them (a line, a text quad from its upper left, a window's outline). The box of a
 * podium step is a point with its width and height after it.
 */
export type Jangkar25 = Titik25 | readonly Titik25[];

/** A sprite of the 2.5D art. All its points are pixels from its own upper left corner. */
export interface EntriAtlas {
  /** Its file, relative to the art folder. */
  b: string;
  /** Its place in the sheet; a sprite without one is the whole file. */
  x?: number;
  y?: number;
  w: number;
  h: number;
  pivot: Titik25;
  /** Units of the reference canvas a pixel. */
  k: number;
  /** Load group. */
  grup: string;
  /** The page's view never draws it, so no load fetches it. */
  cadangan?: boolean;
  titik?: Readonly<Record<string, Jangkar25>>;
  /** Its name within its family. */
  kunci?: string;
  /** A wheel's face: scaling a circle by the radii and then turning it gives the wheel's perspective. */
  rodaElips?: readonly [rx: number, ry: number, derajat: number];
  /** Radius of the driver. */
  rSopir?: number;
  /** Degrees by which a vehicle's axis is off the road's direction. */
  sudutSumbu?: number;
}

export interface Berkas25 {
  w: number;
  h: number;
  /** About the file's size; the loader weighs its progress by it. */
  byte: number;
}
