import { jepit } from '../../../shared/bersih/saring';
import { type Ctx, jalurKotakBulat } from '../kuas';
import { WARNA_TIM_2D } from '../tetapan';

/** A rounded box shared out between the teams, with a white divider `sekat` wide where they meet. */
export function gambarTarik(ctx: Ctx, x: number, y: number, w: number, h: number, bagianMaju: number, sekat: number) {
  const batas = w * jepit(bagianMaju, 0, 1);
  ctx.save();
  jalurKotakBulat(ctx, x, y, w, h, h / 2);
  ctx.clip();
  ctx.fillStyle = WARNA_TIM_2D.maju;
  ctx.fillRect(x, y, batas, h);
  ctx.fillStyle = WARNA_TIM_2D.mundur;
  ctx.fillRect(x + batas, y, w - batas, h);
  ctx.fillStyle = '#FFFFFF';
  ctx.fillRect(x + batas - sekat / 2, y, sekat, h);
  ctx.restore();
}
