// What vehicles leave on the road: shadows and tyre dust.
import { campur } from '../../../../runtime/kanvas/easing';
import { type Ctx, type Proyeksi2d, pxPerMeter } from '../../kuas';
import { cakram, elips, masuk } from '../coret';

const MAKS_DEBU_BAN = 28;

/** A ring of particles: road position and height above the road in m, speeds, age `t` and life `u` in s. */
export interface DebuBan extends Record<'x' | 'y' | 'vx' | 'vy' | 't' | 'u', Float32Array> {
  /** Particles made so far, and the part of one that is owed. */
  i: number;
  akum: number;
}

export function gambarBayanganKendaraan(ctx: Ctx, P: Proyeksi2d, x: number, panjang: number, alfa = 1): void {
  const px = pxPerMeter(P);
  masuk(ctx, P.sx(x), P.syH(x, 0) + 3, Math.atan2(P.syH(x + 0.8, 0) - P.syH(x - 0.8, 0), 1.6 * px));
  ctx.globalAlpha *= 0.34 * alfa;
  elips(ctx, 0, 0, 0.49 * panjang * px, 0.1 * px + 2, '#000');
  ctx.globalAlpha *= 0.7;
  elips(ctx, 0, 0, 0.36 * panjang * px, 0.06 * px + 1, '#000');
  ctx.restore();
}

export function buatDebuBan(): DebuBan {
  const deret = () => new Float32Array(MAKS_DEBU_BAN);
  return { x: deret(), y: deret(), vx: deret(), vy: deret(), t: deret(), u: deret(), i: 0, akum: 0 };
}

export function perbaruiDebuBan(debu: DebuBan, dt: number, xHost: number, laju: number, takaran: number): void {
  const { x, y, vx, vy, t, u } = debu;
  const belakang = laju >= 0 ? -1 : 1;
  if (Math.abs(laju) > 5 && takaran > 0) debu.akum += dt * Math.min(22, 0.7 * Math.abs(laju)) * takaran;
  for (; debu.akum >= 1; debu.akum--) {
    const k = debu.i++ % MAKS_DEBU_BAN;
    x[k] = xHost + 1.35 * belakang;
    y[k] = 0.12;
    vx[k] = belakang * campur(0.6, 2, Math.random()) + 0.04 * laju;
    vy[k] = campur(0.5, 1.4, Math.random());
    t[k] = 0;
    u[k] = campur(0.5, 0.9, Math.random());
  }
  for (let k = 0; k < MAKS_DEBU_BAN; k++) {
    if (t[k] >= u[k]) continue;
    t[k] += dt;
    x[k] += vx[k] * dt;
    y[k] += vy[k] * dt;
    vy[k] *= 1 - 1.5 * dt;
  }
}

export function gambarDebuBan(ctx: Ctx, P: Proyeksi2d, { x, y, t, u }: DebuBan, warna: string): void {
  for (let k = 0; k < MAKS_DEBU_BAN; k++) {
    if (t[k] >= u[k]) continue;
    const umur = t[k] / u[k];
    cakram(ctx, P.sx(x[k]), P.syH(x[k], y[k]), (0.1 + 0.34 * umur) * pxPerMeter(P), warna, 0.34 * (1 - umur));
  }
}
