import { jepitSatu } from '../../../runtime/kanvas/easing';
import { type Ctx, jalurLingkaran } from '../../../runtime/kanvas/jalur';
import { ADEGAN_25 } from '../../../shared/tanjakan/kanvas-25d';
import { RENDER_25 } from '../render';
import { isiBergaris } from './bentuk';
import type { TitikLayar } from './nilai';

/** Colour and width of a rope's outline, and of its core. */
export interface RupaTali {
  warna: string;
  tebal: number;
  warnaIsi: string;
  tebalIsi: number;
}

/** The shown speed at which a rope is taut, m/s. */
const LAJU_TEGANG = 12;
const BESI = '#2B2F36';

/** A tow rope from (x, y) to its hook on `ke`. It sags and sways while the car is slow. */
export function gambarTali(
  ctx: Ctx,
  x: number,
  y: number,
  ke: Readonly<TitikLayar>,
  rupa: RupaTali,
  skala: number,
  fase: number,
  maju: boolean,
): void {
  const panjang = Math.hypot(ke.x - x, ke.y - y);
  const kendur = 1 - jepitSatu(Math.abs(ADEGAN_25.vT) / LAJU_TEGANG);
  const lendut = panjang * (0.05 + 0.2 * kendur);
  const ayun = Math.sin(2.3 * RENDER_25.waktu + fase) * panjang * 0.012 * kendur;
  ctx.save();
  ctx.lineCap = 'round';
  ctx.beginPath();
  ctx.moveTo(x, y);
  ctx.quadraticCurveTo((x + ke.x) / 2 + ayun, (y + ke.y) / 2 + 2 * lendut, ke.x, ke.y);
  isiBergaris(ctx, '', rupa.tebal * skala, rupa.warna);
  isiBergaris(ctx, '', rupa.tebalIsi * skala, rupa.warnaIsi);

  ctx.transform(maju ? -skala : skala, 0, 0, skala, ke.x, ke.y);
  jalurLingkaran(ctx, 0, 0, 5);
  isiBergaris(ctx, '', 3, BESI);
  isiBergaris(ctx, '', 1.5, '#C9D0D8');
  ctx.beginPath();
  ctx.moveTo(4, 2);
  ctx.quadraticCurveTo(10, 10, 3, 12);
  isiBergaris(ctx, '', 3, BESI);
  ctx.restore();
}
