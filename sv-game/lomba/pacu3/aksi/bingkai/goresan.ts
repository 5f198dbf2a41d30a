import { type Ctx, gambarElipsLomba, isiGarisLomba, jalurElipsLomba } from '../../../mesin/kanvas';
import { PALET_PACU3 } from '../../palet';

// The marks that the figures from paths are made of.

export const TEBAL = 2.4;

export function bulatan(ctx: Ctx, warna: string, x: number, y: number, rx: number, ry = rx, putar = 0) {
  jalurElipsLomba(ctx, x, y, rx, ry, putar);
  isiGarisLomba(ctx, warna, TEBAL);
}

/** A triangle from an upright base, `setengah` above and below (x, y), to a tip: a tail, a wing, a beak. */
export function baji(ctx: Ctx, warna: string, x: number, y: number, setengah: number, ujungX: number, ujungY: number) {
  ctx.beginPath();
  ctx.moveTo(x, y - setengah);
  ctx.lineTo(ujungX, ujungY);
  ctx.lineTo(x, y + setengah);
  ctx.closePath();
  isiGarisLomba(ctx, warna, TEBAL);
}

export const mata = (ctx: Ctx, x: number, y: number, r = 2.2) => gambarElipsLomba(ctx, x, y, r, r, PALET_PACU3.garis);
