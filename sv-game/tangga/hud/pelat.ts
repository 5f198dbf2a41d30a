import { hafalkan } from '../../runtime/kanvas/hafalan';
import { buatPermukaan } from '../../runtime/kanvas/permukaan';
import type { PerSisi } from '../../shared/tangga/sisi';
import { PALET } from '../gaya';
import { type Ctx, isiJalur, jalurKotakBulatTangga } from '../seni/kanvas';

/** Colours from first to last, at even distances unless one names its place. */
export type Gradasi = readonly (string | readonly [letak: number, warna: string])[];

export const GRADASI_SISI: Readonly<PerSisi<Gradasi>> = {
  naik: [PALET.naikTerang, PALET.naik],
  turun: [PALET.turunTerang, '#C8302B'],
};
export const EMAS_TEKS = ['#FFF6C2', PALET.emas, PALET.emasTua] as const;
export const BAYANGAN = 'rgba(26,14,10,.3)';
export const PELAT_PEKAT = 'rgba(42,26,16,.92)';

const GRADIEN_MAKS = 200;

/** A gradient serves on any canvas, whichever made it. */
const pembuat = hafalkan(() => buatPermukaan(1, 1));

function warnai(gradien: CanvasGradient, gradasi: Gradasi): CanvasGradient {
  for (const [i, henti] of gradasi.entries()) {
    if (typeof henti === 'string') gradien.addColorStop(i / (gradasi.length - 1), henti);
    else gradien.addColorStop(henti[0], henti[1]);
  }
  return gradien;
}

/** Kept by its list and its ends: hand in a constant list, and draw what moves about its own origin. */
export const gradienTegak = hafalkan(
  (gradasi: Gradasi, atas: number, bawah: number) => warnai(pembuat().createLinearGradient(0, atas, 0, bawah), gradasi),
  GRADIEN_MAKS,
);

/** From the origin out to radius 1: scale the context to the size wanted. */
export const gradienBulat = hafalkan((gradasi: Gradasi) =>
  warnai(pembuat().createRadialGradient(0, 0, 0, 0, 0, 1), gradasi),
);

/** A rounded box. Its path stays, for a clip or a later outline. */
export function gambarPelat(
  ctx: Ctx,
  x: number,
  y: number,
  lebar: number,
  tinggi: number,
  jari: number,
  isi: string | CanvasGradient,
  tebal = 0,
  garis?: string,
) {
  jalurKotakBulatTangga(ctx, x, y, lebar, tinggi, jari);
  isiJalur(ctx, isi, tebal, garis);
}

/** A band of gloss along the top of a box. */
export function gambarKilap(ctx: Ctx, x: number, y: number, lebar: number, tinggi: number) {
  gambarPelat(ctx, x, y, lebar, tinggi, tinggi / 2, 'rgba(255,255,255,.22)');
}

/** Saves the context and moves it to a piece's middle; the caller restores it. */
export function masukKe(ctx: Ctx, x: number, y: number, skala = 1, alfa = 1, sudut = 0) {
  ctx.save();
  ctx.translate(x, y);
  if (sudut) ctx.rotate(sudut);
  ctx.scale(skala, skala);
  ctx.globalAlpha *= Math.min(1, Math.max(0, alfa));
}

/** Adds a chevron with its tip to the right (`arah` 1) or left (-1) to the current path. */
export function jalurChevron(ctx: Ctx, x: number, y: number, ukuran: number, arah: number) {
  ctx.moveTo(x - 0.4 * ukuran * arah, y - ukuran);
  ctx.lineTo(x + 0.4 * ukuran * arah, y);
  ctx.lineTo(x - 0.4 * ukuran * arah, y + ukuran);
}
