import type { Lembar } from '../aset';

export type Titik = readonly [x: number, y: number];

/** A point, which may go on with a radius or a width and height; a list of such points; or one coordinate. */
export type NilaiTitik = number | readonly number[] | readonly (readonly number[])[];

/** A frame of a game's table, in pixels of the sheet at full size. A game adds fields of its own. */
export interface EntriAtlas {
  /** The sheet, below the game's asset folder. */
  readonly b: string;
  /** Both absent: the frame is the whole file. */
  readonly x?: number;
  readonly y?: number;
  readonly w: number;
  readonly h: number;
  readonly pivot: Titik;
  readonly titik?: Readonly<Record<string, NilaiTitik>>;
  /** The load group. */
  readonly grup?: string;
  /** The scale at which it is drawn when none is given. */
  readonly logis?: number;
  /** Loaded only when a load asks for the spare frames. */
  readonly cadangan?: boolean;
}

export interface BerkasAtlas {
  readonly w: number;
  readonly h: number;
  /** Its weight in the progress of a load. */
  readonly byte: number;
}

/** What it takes to place a frame and its points: an entry of the table serves as well as a loaded sprite. */
export type BentukSprite = Pick<EntriAtlas, 'w' | 'h' | 'pivot' | 'titik' | 'logis'>;

/**
 * A loaded frame. The record stays the same while its id is loaded, and may be kept: a load at another quality puts
 * the new bitmap into it before the old one is closed. Never keep `bmp` itself.
 */
export interface Sprite<Entri extends EntriAtlas = EntriAtlas> extends BentukSprite {
  readonly id: string;
  /** Always stretched over `w` by `h`, whatever its own size. */
  bmp: Lembar;
  /** The scale at which `bmp` was cut. */
  skalaBmp: number;
  readonly titik: Readonly<Record<string, NilaiTitik>>;
  readonly info: Entri;
}
