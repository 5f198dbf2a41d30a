/** Where a drawing of the icon set comes from. */
export interface GambarIkon {
  /** Name in the drawing library, or the paths of a drawing of our own. */
  asal: string | readonly string[];
  /** The accent layer: the shape of that number, or a path. */
  aksen?: number | string;
  /** Ready markup, for the solid drawings. */
  isi?: string;
}

export type AsalIkon = string | GambarIkon;

/** A drawing of our own on the 24-unit grid, a path a stroke. */
export const garis = (...jalur: string[]): GambarIkon => ({ asal: jalur });

/** Gives a drawing its accent layer: one of its own shapes (the first unless told otherwise) or a closed path. */
export const aksen = (gambar: AsalIkon, bentuk: number | string = 0): GambarIkon =>
  typeof gambar === 'string' ? { asal: gambar, aksen: bentuk } : { ...gambar, aksen: bentuk };

/** Ready markup. */
export const jadi = (...isi: string[]): GambarIkon => ({ asal: [], isi: isi.join('') });
