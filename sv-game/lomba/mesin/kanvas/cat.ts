import { type Isi, isiGaris } from '../../../runtime/kanvas/isi-garis';
import { buatPermukaan } from '../../../runtime/kanvas/permukaan';
import { type Ctx, jalurElipsLomba, jalurKotakBulatLomba } from './jalur';

// The house style: a shape is filled, then outlined dark with round joins and caps.

export const GARIS_LOMBA = '#42170E';
const PELAT = 'rgba(26,14,10,.8)';

/** A canvas outside the page, of whole pixels and at least one. Its context's `canvas` is it. */
export const buatKanvasLomba = buatPermukaan;

/** Fills the current path unless `isi` is null, and outlines it unless `tebal` is 0. */
export function isiGarisLomba(ctx: Ctx, isi: Isi | null, tebal = 4, garis: Isi = GARIS_LOMBA) {
  isiGaris(ctx, isi, tebal, garis);
}

/** The background of a panel or card. */
export function gambarPelatLomba(
  ctx: Ctx,
  x: number,
  y: number,
  w: number,
  h: number,
  r = 12,
  isi: Isi | null = PELAT,
  tebal = 4,
  garis: Isi = GARIS_LOMBA,
) {
  jalurKotakBulatLomba(ctx, x, y, w, h, r);
  isiGaris(ctx, isi, tebal, garis);
}

/** A filled ellipse, with an outline only when it is given a width. */
export function gambarElipsLomba(ctx: Ctx, x: number, y: number, rx: number, ry: number, isi: Isi, tebal = 0) {
  jalurElipsLomba(ctx, x, y, rx, ry);
  isiGaris(ctx, isi, tebal, GARIS_LOMBA);
}

/** Strokes the current path as an outlined limb or rod that is `tebal` wide inside. */
export function goresBatangLomba(ctx: Ctx, warna: Isi, tebal: number, tepi = 3) {
  isiGaris(ctx, null, tebal + 2 * tepi, GARIS_LOMBA);
  isiGaris(ctx, null, tebal, warna);
}

/** The colours are spread evenly along the line. */
export function gradienLinearLomba(ctx: Ctx, x0: number, y0: number, x1: number, y1: number, warna: readonly string[]) {
  const gradien = ctx.createLinearGradient(x0, y0, x1, y1);
  for (let i = 0; i < warna.length; i++) gradien.addColorStop(i / Math.max(1, warna.length - 1), warna[i]);
  return gradien;
}

/** A gradient for the frame path: made at its first use, it then serves every context. */
export function gradienTetapLomba(x0: number, y0: number, x1: number, y1: number, warna: readonly string[]) {
  let gradien: CanvasGradient | undefined;
  return (ctx: Ctx): CanvasGradient => {
    gradien ??= gradienLinearLomba(ctx, x0, y0, x1, y1, warna);
    return gradien;
  };
}

/** A picture that is painted at its first use and kept. */
export function lapisTetapLomba<Gambar extends object>(lukis: () => Gambar) {
  let gambar: Gambar | undefined;
  return (): Gambar => {
    gambar ??= lukis();
    return gambar;
  };
}

/** Saves the context and moves its origin; `ctx.restore()` ends it. */
export function taruhLomba(ctx: Ctx, x: number, y: number, skala = 1, putar = 0) {
  ctx.save();
  ctx.translate(x, y);
  if (putar) ctx.rotate(putar);
  if (skala !== 1) ctx.scale(skala, skala);
}
