import type { NilaiTitik, Titik } from '../../../sv-game/runtime/kanvas/sprite/tipe';

/** Fields that go into a frame's entry of the table as they are: `grup`, `logis`, `hadap`, `pxm`, `data`. */
export type Ciri = Readonly<Record<string, unknown>>;

/** One frame: its picture and its numbers, all in pixels from the frame's upper left corner. */
export interface Bingkai {
  kunci: string;
  size: readonly [lebar: number, tinggi: number];
  pivot: Titik;
  titik?: Readonly<Record<string, NilaiTitik>>;
  /** The points, "pivot" among them, that are meant to lie outside the frame. */
  luar?: readonly string[];
  /** SVG. As a function it is worked out only by the process that needs it. */
  gambar: string | (() => string);
  ciri?: Ciri;
}

/** One picture file. */
export interface Lembar {
  /** Below the game's folder: "kuali/rig.webp". */
  berkas: string;
  /** Put before the key of each frame: "kuali.". */
  awalan?: string;
  /** For all of its frames; a frame's own go before them. */
  ciri?: Ciri;
  /**
   * Packed 2 px apart, unless it is "utuh", one frame that is the whole file, or a grid of equal cells without gaps,
   * in the order of the rows. A strip is a grid with a column for each frame.
   */
  susun?: 'utuh' | { kolom: number };
  /** The size of a packed sheet, where it is fixed; otherwise the sheet is as small as its frames allow. */
  size?: readonly [lebar: number, tinggi: number];
  /** Another game's sheet: it stands in this table, and is painted by that game's atlas. */
  pinjaman?: boolean;
  bingkai: readonly Bingkai[];
}

export interface Atlas {
  /** The game's folder beside the page: "kualibelanga". */
  folder: string;
  /** Where its frame table is written: "sv-game/…/bingkai.buatan.ts". Sheets that are told of by JSON have none. */
  tabel?: string;
  lembar: readonly Lembar[];
}

/** A frame at its place in the sheet. */
export interface Tempat {
  id: string;
  x: number;
  y: number;
  w: number;
  h: number;
  bingkai: Bingkai;
}

export interface Tata {
  w: number;
  h: number;
  /** In the order of the rows. */
  tempat: Tempat[];
}
