import { berbatas } from '../../shared/tunggu';

/** How long a file of a game may take. */
export const BATAS_MUAT_MS = 20_000;

export type Lembar = ImageBitmap | HTMLImageElement | HTMLCanvasElement;

/** A rectangle of an atlas sheet; without `x` it is the whole sheet. */
export interface Bingkai {
  x?: number;
  y?: number;
  w: number;
  h: number;
}

/** A game's asset folder, relative to the page; a function is asked at every fetch. */
export type FolderAset = string | (() => string);

/** Address of a file in a game's asset folder, which lies beside the page. */
export const alamatAset = (folder: FolderAset, jalur: string): string =>
  new URL(jalur, new URL(typeof folder === 'string' ? folder : folder(), document.baseURI)).href;

const bisaBitmap = () => typeof createImageBitmap === 'function';

/** Through a request: its answer is decoded off the main thread. Null when only the way through an element is left. */
async function muatLewatPermintaan(alamat: string): Promise<ImageBitmap | null> {
  const batal = new AbortController();
  const pewaktu = setTimeout(() => batal.abort(), BATAS_MUAT_MS);
  let status = 0;
  try {
    const jawab = await fetch(alamat, { signal: batal.signal });
    if (!jawab.ok) status = jawab.status;
    else return await createImageBitmap(await jawab.blob());
  } catch (galat) {
    if (batal.signal.aborted) throw new Error('waktu habis', { cause: galat });
  } finally {
    clearTimeout(pewaktu);
  }
  if (status) throw new Error(`HTTP ${status}`);
  return null;
}

async function muatLewatElemen(alamat: string): Promise<Lembar> {
  const gambar = new Image();
  gambar.decoding = 'async';
  gambar.src = alamat;
  await berbatas(gambar.decode(), BATAS_MUAT_MS, 'waktu habis');
  return bisaBitmap() ? createImageBitmap(gambar) : gambar;
}

/** Makes the picture loader of a game from its asset folder. */
export function buatMuatGambar(folder: FolderAset) {
  return async function muatGambarAset(jalur: string): Promise<Lembar> {
    const alamat = alamatAset(folder, jalur);
    const lewatPermintaan = bisaBitmap() && /^https?:/.test(alamat);
    return (lewatPermintaan ? await muatLewatPermintaan(alamat) : null) ?? muatLewatElemen(alamat);
  };
}

/** Cuts a sprite out of a sheet, at the scale of the quality level. */
export async function potongBingkai(lembar: Lembar, bingkai: Bingkai, skala: number): Promise<Lembar> {
  if (bingkai.x === undefined && skala === 1) return lembar;
  const { x = 0, y = 0, w, h } = bingkai;
  const lebar = Math.max(1, Math.round(w * skala));
  const tinggi = Math.max(1, Math.round(h * skala));
  if (bisaBitmap()) {
    const ukuran = { resizeWidth: lebar, resizeHeight: tinggi, resizeQuality: 'high' } as const;
    return createImageBitmap(lembar, x, y, w, h, skala === 1 ? undefined : ukuran);
  }
  const kanvas = document.createElement('canvas');
  kanvas.width = lebar;
  kanvas.height = tinggi;
  const ctx = kanvas.getContext('2d')!;
  ctx.imageSmoothingQuality = 'high';
  ctx.drawImage(lembar, x, y, w, h, 0, 0, lebar, tinggi);
  return kanvas;
}
