/**
 * The fill comes first, so the outline lies over its edge; a null `isi` or zero `tebal` skips its
 * step.
 */
export type Isi = string | CanvasGradient;

/** Fills and outlines the current path. */
export function isiGaris(ctx: CanvasRenderingContext2D, isi: Isi | null, tebal = 0, garis: Isi = '#fff') {
  if (isi) {
    ctx.fillStyle = isi;
    ctx.fill();
  }
  if (tebal <= 0) return;
  ctx.lineWidth = tebal;
  ctx.strokeStyle = garis;
  ctx.lineJoin = 'round';
  ctx.lineCap = 'round';
  ctx.stroke();
}
