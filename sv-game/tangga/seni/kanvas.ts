import type { Ctx } from '../../runtime/kanvas/jalur';
import { PALET } from '../gaya';

export {
  type Ctx,
  jalurBintang,
  jalurElips,
  jalurGores,
  jalurHati,
  jalurKotakBulat as jalurKotakBulatTangga,
  jalurLingkaran,
  jalurPoligon,
  SEPUTARAN,
} from '../../runtime/kanvas/jalur';

/** Outlines the current path, with round corners and ends. */
export function garisi(ctx: Ctx, tebal: number, warna: string = PALET.garis) {
  ctx.lineWidth = tebal;
  ctx.strokeStyle = warna;
  ctx.lineJoin = 'round';
  ctx.lineCap = 'round';
  ctx.stroke();
}

/** Fills the current path and, given a width, outlines it. */
export function isiJalur(ctx: Ctx, isi: string | CanvasGradient, tebal = 0, garis?: string) {
  ctx.fillStyle = isi;
  ctx.fill();
  if (tebal > 0) garisi(ctx, tebal, garis);
}

/** Deeper than any drawing nests its `save` calls; a `restore` too many does nothing. */
const SIMPANAN_MAKS = 64;

/** After a frame that threw: its open clips, transforms and opacity would otherwise spoil every later frame. */
export function pulihkanKonteks(ctx: Ctx) {
  for (let i = 0; i < SIMPANAN_MAKS; i++) ctx.restore();
  ctx.resetTransform();
  ctx.globalAlpha = 1;
  ctx.globalCompositeOperation = 'source-over';
  ctx.setLineDash([]);
}
