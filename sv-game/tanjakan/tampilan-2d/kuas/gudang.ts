// The art folder's store. Nothing waits for a picture: painters take what is here and draw a fallback for the rest.
import type { EntriGambar, EntriGedung, EntriJalan, EntriReal, EntriRig, EntriUbin, Manifes } from './manifes';

const DASAR_ASET_2D = './tanjakan2d/';

/** A manifest is absent until its file has come. */
export interface GudangAset2d {
  rig?: Manifes<EntriRig>;
  real?: Manifes<EntriReal>;
  sawit?: Manifes<EntriGambar>;
  gedung?: Manifes<EntriGedung>;
  zona?: Manifes<EntriUbin>;
  toko?: Manifes<EntriUbin>;
  jalan?: Manifes<EntriJalan>;
  tumbuhan?: Manifes<EntriReal>;
  latar?: Manifes<EntriUbin>;
  readonly img: Map<string, HTMLImageElement>;
}

export const GUDANG_2D: GudangAset2d = { img: new Map() };

const muatan = new Map<string, Promise<HTMLImageElement | null>>();

export const urlAset2d = (jalur: string): string => new URL(DASAR_ASET_2D + jalur, document.baseURI).href;

/** One load a path for the life of the page; a picture that fails gives null and is not tried again. */
export function muatGambar2d(jalur: string): Promise<HTMLImageElement | null> {
  let janji = muatan.get(jalur);
  if (!janji) {
    janji = new Promise((selesai) => {
      const gambar = new Image();
      gambar.decoding = 'async';
      gambar.fetchPriority = 'high';
      gambar.onload = () => {
        GUDANG_2D.img.set(jalur, gambar);
        selesai(gambar);
      };
      gambar.onerror = () => selesai(null);
      gambar.src = urlAset2d(jalur);
    });
    muatan.set(jalur, janji);
  }
  return janji;
}

/** The picture if it is here. Never starts a load. */
export const ambilGambar2d = (jalur: string | undefined): HTMLImageElement | null =>
  (jalur && GUDANG_2D.img.get(jalur)) || null;

export function pesanGambar2d(jalur: string): void {
  void muatGambar2d(jalur);
}

/** The picture if it is here; else it is asked for, for a later frame. */
export function mintaGambar2d(jalur: string): HTMLImageElement | null {
  const gambar = ambilGambar2d(jalur);
  if (!gambar) pesanGambar2d(jalur);
  return gambar;
}

/** Rejects when the file cannot be fetched or holds no JSON record. */
export async function muatJson2d<Isi extends object>(berkas: string): Promise<Isi> {
  const jawab = await fetch(urlAset2d(berkas));
  if (!jawab.ok) throw new Error(`${berkas}: ${jawab.status}`);
  const isi: unknown = await jawab.json();
  if (typeof isi !== 'object' || !isi) throw new Error(`${berkas} holds no record`);
  return isi as Isi;
}
