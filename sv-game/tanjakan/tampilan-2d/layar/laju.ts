// What makes speed visible: lines across the screen, and streaks behind the host in the fast mode.
import { jepit } from '../../../shared/bersih/saring';
import { RENDER_25 } from '../../kanvas';
import { garisi } from '../dunia/coret';
import { acakTetap, type Ctx, type Titik2d, tarikGaris } from '../kuas';
import { KUALITAS_2D } from '../tetapan';

/** `vT` is the shown speed in m/s, `beban` the slope's load on the engine, `diam` the blend into the fast mode. */
export function gambarGarisLaju(ctx: Ctx, vT: number, beban: number, diam: number): void {
  const { W, H, waktu, kualitas } = RENDER_25;
  const laju = Math.abs(vT) * (1 - 0.35 * jepit(beban, -1, 1) * (1 - diam));
  const jumlah = Math.round(KUALITAS_2D[kualitas].garis * (0.5 + diam));
  if (!jumlah || laju < 10) return;
  ctx.save();
  ctx.globalAlpha *= Math.min(0.6, (laju - 10) / 18);
  ctx.beginPath();
  for (let i = 0; i < jumlah; i++) {
    const y = H * (0.18 + 0.6 * acakTetap(i, 1, 9));
    const fase = (waktu * (1.6 + acakTetap(i, 2, 9)) + acakTetap(i, 3, 9)) % 1;
    const x = W * (1 - fase) * 1.2 - 60;
    ctx.moveTo(x, y);
    ctx.lineTo(x + (70 + 60 * acakTetap(i, 4, 9)) * (1 + 1.5 * diam), y);
  }
  garisi(ctx, '#FFFFFF', 2);
  ctx.restore();
}

export function gambarJejakHost(ctx: Ctx, pusat: Titik2d, px: number, diam: number): void {
  if (diam < 0.06) return;
  ctx.save();
  ctx.lineCap = 'round';
  for (let i = Math.round(16 * diam) - 1; i >= 0; i--) {
    const fase = (RENDER_25.waktu * (2.4 + acakTetap(i, 1, 3)) + acakTetap(i, 2, 3)) % 1;
    const x = pusat.x + (0.9 - 3.2 * fase) * 1.6 * px;
    const y = pusat.y - px * (0.15 + 1.5 * acakTetap(i, 4, 3));
    ctx.globalAlpha = (1 - fase) * 0.55 * diam;
    tarikGaris(ctx, x, y, x - (22 + 30 * acakTetap(i, 6, 3)) * diam, y, '#FFFFFF', 1.5 + 1.5 * acakTetap(i, 5, 3));
  }
  ctx.restore();
}
