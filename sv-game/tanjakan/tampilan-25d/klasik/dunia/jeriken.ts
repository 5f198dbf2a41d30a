import { type Ctx, jalurLingkaran } from '../../../../runtime/kanvas/jalur';
import { WARNA_TIM } from '../../../../shared/tanjakan/tabel-25d';
import { gambarBayangan, gambarSprite, isiBergaris, RENDER_25 } from '../../../kanvas';
import type { Benda } from './benda';

const titik = { x: 0, y: 0 };

/** A jerrycan to pick up: it hovers over a gold ring. */
export function lukisJeriken(ctx: Ctx, { id, u, v, x, y, skala }: Benda): void {
  const { proj, waktu } = RENDER_25;
  const { zoom } = proj;
  const denyut = Math.sin(4 * waktu);
  gambarBayangan(ctx, x, y, 26 * zoom, 16 * zoom, 0.25);
  ctx.save();
  ctx.globalAlpha *= 0.55 + 0.2 * denyut;
  ctx.transform(1, 0, 0, 0.5, x, y);
  jalurLingkaran(ctx, 0, 0, 24 * zoom * (1 + 0.06 * denyut));
  isiBergaris(ctx, '', 4 * zoom, WARNA_TIM.emas);
  ctx.restore();
  proj.keLayar(u, v, 0.15 + 0.12 * Math.sin(3 * waktu + u), titik);
  if (!gambarSprite(ctx, id, titik.x, titik.y, 1.1 * skala)) gambarJerikenPolos(ctx, titik.x, titik.y);
}

/** Stands in for a can's picture, with its foot on (x, y). */
export function gambarJerikenPolos(ctx: Ctx, x: number, y: number): void {
  const { zoom } = RENDER_25.proj;
  ctx.fillStyle = '#D8322A';
  ctx.fillRect(x - 10 * zoom, y - 26 * zoom, 20 * zoom, 26 * zoom);
}
