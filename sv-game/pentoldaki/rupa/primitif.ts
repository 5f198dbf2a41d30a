/*
 * Draws the basic shapes of the game on a canvas and darkens colours for their shaded sides. The
 * closed shapes lay a path and hand it to `isiTepiPentoldaki`, so fill and outline follow one
 * rule: no `tebal`, no outline. Lines stroke themselves. None of the functions here saves the
 * context, so callers must not count on their path or line settings surviving.
 */
import { type Isi, isiGaris } from '../../runtime/kanvas/isi-garis';
import { type Ctx, jalurBintang, jalurElips, jalurKotakBulat } from '../../runtime/kanvas/jalur';
import { bacaWarna } from '../../shared/warna';
import { WARNA_GARIS_PENTOLDAKI } from './palet';

/** Fills the current path and, for a `tebal` above 0, outlines it. */
export const isiTepiPentoldaki = (ctx: Ctx, isi: Isi, tebal = 0, garis: Isi = WARNA_GARIS_PENTOLDAKI) =>
  isiGaris(ctx, isi, tebal, garis);

export function elipsPentoldaki(
  ctx: Ctx,
  x: number,
  y: number,
  rx: number,
  ry: number,
  isi: Isi,
  tebal = 0,
  sudut = 0,
) {
  // Canvas throws on a negative radius, which a shrinking animation can reach, so both radii stop
  // at 0.1.
  jalurElips(ctx, x, y, Math.max(0.1, rx), Math.max(0.1, ry), sudut);
  isiTepiPentoldaki(ctx, isi, tebal);
}

export function lingkaranPentoldaki(ctx: Ctx, x: number, y: number, r: number, isi: Isi, tebal = 0) {
  elipsPentoldaki(ctx, x, y, r, r, isi, tebal);
}

export function kotakBulatPentoldaki(
  ctx: Ctx,
  x: number,
  y: number,
  w: number,
  h: number,
  r: number,
  isi: Isi,
  tebal = 0,
) {
  jalurKotakBulat(ctx, x, y, w, h, r);
  isiTepiPentoldaki(ctx, isi, tebal);
}

export function garisPentoldaki(
  ctx: Ctx,
  x1: number,
  y1: number,
  x2: number,
  y2: number,
  tebal: number,
  warna: Isi = WARNA_GARIS_PENTOLDAKI,
) {
  ctx.beginPath();
  ctx.moveTo(x1, y1);
  ctx.lineTo(x2, y2);
  ctx.lineWidth = tebal;
  ctx.strokeStyle = warna;
  // Round caps reach half of `tebal` beyond both end points.
  ctx.lineCap = 'round';
  ctx.stroke();
}

export function bintangPentoldaki(ctx: Ctx, x: number, y: number, r: number, warna: Isi) {
  jalurBintang(ctx, x, y, r);
  isiTepiPentoldaki(ctx, warna);
}

/** A gold crown that stands on (x, y). */
export function mahkotaPermataPentoldaki(ctx: Ctx, x: number, y: number, w: number, tebal = 0) {
  // All heights follow from the width. At `w` = 100 the outer points stand 62 high, the middle one
  // 69.4 and the dips 27.9, with a jewel of radius 7 at 23.6.
  const h = 0.62 * w;
  ctx.beginPath();
  ctx.moveTo(x - w / 2, y);
  ctx.lineTo(x - w / 2, y - h);
  ctx.lineTo(x - w / 4, y - 0.45 * h);
  ctx.lineTo(x, y - 1.12 * h);
  ctx.lineTo(x + w / 4, y - 0.45 * h);
  ctx.lineTo(x + w / 2, y - h);
  ctx.lineTo(x + w / 2, y);
  ctx.closePath();
  isiTepiPentoldaki(ctx, '#ffd35a', tebal);
  lingkaranPentoldaki(ctx, x, y - 0.38 * h, 0.07 * w, '#ff6a7a');
}

/**
 * Answers by factor, then by colour. Nothing is ever removed, so each new factor adds a map that
 * stays.
 */
const warnaGelap = new Map<number, Map<string, string>>();

/** The shaded side of a colour. The answers are kept for the frame path, so don't animate the factor. */
export function gelapkanWarnaPentoldaki(warna: string, faktor = 0.78): string {
  const ada = warnaGelap.get(faktor)?.get(warna);
  if (ada) return ada;
  // Only the first three channels are kept, so a translucent colour comes back opaque.
  const kanal = bacaWarna(warna)?.slice(0, 3);
  // '#ffd35a' at 0.78 becomes rgb(199,165,70). A colour that can't be read is returned as it came,
  // and is remembered too, so it isn't parsed again each frame.
  const gelap = kanal ? `rgb(${kanal.map((nilai) => Math.round(nilai * faktor)).join(',')})` : warna;
  // `Map.set` returns the map, so one expression adds the colour and stores the inner map, new or
  // old.
  warnaGelap.set(faktor, (warnaGelap.get(faktor) ?? new Map<string, string>()).set(warna, gelap));
  return gelap;
}
