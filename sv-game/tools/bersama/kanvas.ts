/*
 * Makes canvases, fills them with gradients and shapes, and encodes them for saving. The gradient
 * helpers share one routine that places the colour stops, and the shape helpers return paths that
 * the fill and stroke helpers take. Drawing helpers leave their styles set on the context, so a
 * caller that needs the earlier ones must restore them.
 */
import { buatPermukaan } from '../../runtime/kanvas/permukaan';
import { type HasilSimpan, kanvasKeBlob, simpanBerkas } from '../../runtime/kanvas/simpan';

export type Kanvas = HTMLCanvasElement;
export type Kuas = CanvasRenderingContext2D;
export type SimpanKe = (jalur: string, isi: Blob) => Promise<HasilSimpan>;

/** A new canvas that scales pictures with care. */
export function buatKuas(lebar: number, tinggi = lebar): Kuas {
  const ctx = buatPermukaan(lebar, tinggi);
  ctx.imageSmoothingQuality = 'high';
  return ctx;
}

/** The path's ending chooses between PNG and WebP. */
export async function simpanKanvas(jalur: string, kanvas: Kanvas, mutu = 0.92, simpanKe: SimpanKe = simpanBerkas) {
  // Any ending but `.png` gives WebP. The quality has no effect on PNG, which is lossless.
  const isi = await kanvasKeBlob(kanvas, jalur.endsWith('.png') ? 'image/png' : 'image/webp', mutu);
  // Encoding can yield no blob, and then nothing is passed on to be saved.
  if (!isi) throw new Error(`gambar ${jalur} tidak dapat disandikan`);
  return simpanKe(jalur, isi);
}

export const keDataUrl = (kanvas: Kanvas, mutu = 0.9): string => kanvas.toDataURL('image/webp', mutu);

/** One after the other, each awaited. */
export async function berurutan<T, H>(daftar: Iterable<T>, kerja: (satu: T) => Promise<H>): Promise<H[]> {
  const hasil: H[] = [];
  // A rejection ends the loop, so later items are not started and the earlier results are not
  // returned.
  for (const satu of daftar) hasil.push(await kerja(satu));
  return hasil;
}

/** A colour, spread evenly with the others, or at a place of its own between 0 and 1. */
export type Henti = string | readonly [warna: string, letak: number];

function isiHenti(gradasi: CanvasGradient, warna: readonly Henti[]) {
  warna.forEach((henti, i) => {
    // Three plain colours land at 0, 0.5 and 1. A colour with its own place still takes up an
    // index, and a lone colour must bring its place, since 0 / 0 is no valid offset.
    if (typeof henti === 'string') gradasi.addColorStop(i / (warna.length - 1), henti);
    else gradasi.addColorStop(henti[1], henti[0]);
  });
  return gradasi;
}

export const gradasi = (ctx: Kuas, garis: readonly [number, number, number, number], ...warna: Henti[]) =>
  isiHenti(ctx.createLinearGradient(...garis), warna);

export const gradasiTegak = (ctx: Kuas, atas: number, bawah: number, ...warna: Henti[]) =>
  gradasi(ctx, [0, atas, 0, bawah], ...warna);

/**
 * Both circles share one centre, so the colours run evenly outwards from radius `dalam` to `luar`.
 */
export const gradasiBulat = (
  ctx: Kuas,
  [x, y, dalam, luar]: readonly [number, number, number, number],
  ...warna: Henti[]
) => isiHenti(ctx.createRadialGradient(x, y, dalam, x, y, luar), warna);

export function isiKotak(ctx: Kuas, cat: string | CanvasGradient, ...kotak: [number, number, number, number]): void {
  ctx.fillStyle = cat;
  ctx.fillRect(...kotak);
}

export function isiJalur(ctx: Kuas, cat: string | CanvasGradient, jalur: Path2D | string): void {
  ctx.fillStyle = cat;
  // The constructor takes SVG path data as well as an existing path, so callers may pass either.
  ctx.fill(new Path2D(jalur));
}

export function garisiJalur(ctx: Kuas, warna: string, tebal: number, jalur: Path2D | string): void {
  Object.assign(ctx, { strokeStyle: warna, lineWidth: tebal });
  ctx.stroke(new Path2D(jalur));
}

/**
 * Without `ry` it is a circle. `putar` is in radians.
 */
export function lonjong(x: number, y: number, rx: number, ry = rx, putar = 0): Path2D {
  const jalur = new Path2D();
  jalur.ellipse(x, y, rx, ry, putar, 0, 2 * Math.PI);
  return jalur;
}

export function kotakBulat(x: number, y: number, lebar: number, tinggi: number, jari: number): Path2D {
  const jalur = new Path2D();
  jalur.roundRect(x, y, lebar, tinggi, jari);
  return jalur;
}
