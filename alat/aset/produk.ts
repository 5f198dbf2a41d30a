export type IsiBerkas = string | Uint8Array;

/**
 * One thing that the asset build makes: a picture, a sheet, a cue in its two encodings, a model. A source, which is any
 * file `*.aset.ts` under `alat`, exports its products as `PRODUK`.
 */
export interface Produk {
  /** Its files, relative to the repository; the first one names it. */
  berkas: readonly string[];
  /** Absolute path of the module that turns the recipe into files. When that or what it imports changes, so do they. */
  pembuat: string;
  /** Everything else that decides the result, as JSON can tell it. Asked for only when the source has changed. */
  resep(): unknown;
  /** The contents of its files, in their order. What it throws is reported under its name. */
  buat(): Promise<readonly IsiBerkas[]>;
  /** About how many seconds it takes: the long work is started first. */
  detik?: number;
  /** Products of one group are made by one process, since they share something that it keeps. */
  kelompok?: string;
  /** A source file of the pages, kept in git. The build never removes it. */
  diGit?: boolean;
}

/** A file whose text is known without any work. */
export const berkasTeks = (berkas: string, teks: () => string): Produk => ({
  berkas: [berkas],
  pembuat: import.meta.filename,
  resep: teks,
  buat: async () => [teks()],
  detik: 0,
});

/** A table that a page fetches. */
export const berkasJson = (berkas: string, isi: unknown): Produk => berkasTeks(berkas, () => JSON.stringify(isi));
