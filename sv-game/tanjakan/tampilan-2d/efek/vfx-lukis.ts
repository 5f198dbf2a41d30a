/*
 * Paints what vfx.ts keeps, and holds no state but its gradients. Particles take their look from
 * their age `t` over their life `umur`, the beams from the clock and the time that they have left.
 */
import { jepitSatu } from '../../../runtime/kanvas/easing';
import { jalurElips } from '../../../runtime/kanvas/jalur';
import type { Tim } from '../../../shared/tim';
import { type Gradien, gambarCahaya, gradienBulat, gradienTetap } from '../../kanvas/gambar/cahaya';
import { type Ctx, lingkaran, tarikGaris } from '../kuas';
import type { LayarEfek } from './tipe';

export interface PartikelVfx {
  jenis: 'cincin' | 'percik' | 'serpih' | 'bara' | 'kembang';
  x: number;
  y: number;
  vx: number;
  vy: number;
  t: number;
  umur: number;
  ukuran: number;
  warna: string;
  /** A chip's angle and spin. */
  r: number;
  vr: number;
}

const kilau = (rgb: string) =>
  gradienBulat([
    [0, `rgba(${rgb},1)`],
    [1, `rgba(${rgb},0)`],
  ]);
const KILAU_LAYAR: Readonly<Record<Tim, Gradien>> = { maju: kilau('140,255,170'), mundur: kilau('190,120,255') };
const SOROT = gradienTetap(
  (ctx) => ctx.createLinearGradient(0, 0, 0, 1),
  [
    [0, 'rgba(255,244,210,1)'],
    [1, 'rgba(255,244,210,0)'],
  ],
);

export function gambarPartikelVfx(ctx: Ctx, { jenis, x, y, vx, vy, t, umur, ukuran, warna, r }: PartikelVfx) {
  const fase = t / umur;
  // Set outright and not multiplied, so the caller's alpha is lost and the new one stays behind;
  // the caller has to save and restore around its particles.
  ctx.globalAlpha = 1 - fase;
  if (jenis === 'cincin') {
    ctx.globalAlpha *= 0.85;
    ctx.strokeStyle = warna;
    ctx.lineWidth = 7 - 6 * fase;
    jalurElips(ctx, x, y, ukuran * (0.3 + fase), ukuran * (0.18 + 0.55 * fase));
    ctx.stroke();
  } else if (jenis === 'percik') {
    // The tail reaches back over the last 0.03 s of flight, so faster sparks are longer.
    tarikGaris(ctx, x, y, x - 0.03 * vx, y - 0.03 * vy, warna, ukuran);
  } else if (jenis === 'serpih') {
    ctx.save();
    // A chip stays solid until its last 0.3 s, unlike the others, which fade from the start.
    ctx.globalAlpha = jepitSatu((umur - t) / 0.3);
    ctx.translate(x, y);
    ctx.rotate(r);
    ctx.fillStyle = warna;
    ctx.fillRect(-0.5 * ukuran, -0.33 * ukuran, ukuran, 0.66 * ukuran);
    ctx.restore();
  } else {
    lingkaran(ctx, x, y, ukuran * (1 - fase / 2), warna);
  }
}

/** Three swinging beams; `sisa` is the time that they have left. */
export function gambarSorot(ctx: Ctx, { W, H, waktu }: LayarEfek, sisa: number) {
  ctx.save();
  ctx.globalCompositeOperation = 'lighter';
  // Full strength until the last 1.5 s.
  ctx.globalAlpha = 0.16 * jepitSatu(sisa / 1.5);
  // The gradient and the beams are laid out from 0 to 1 in y, and this stretches both over 70% of
  // the height.
  ctx.scale(1, 0.7 * H);
  ctx.fillStyle = SOROT(ctx);
  for (let i = 0; i < 3; i++) {
    const x = W * (0.15 + 0.35 * i);
    const kaki = x + 0.18 * W * Math.sin(1.4 * waktu + 2 * i);
    ctx.beginPath();
    ctx.moveTo(x - 12, 0);
    ctx.lineTo(x + 12, 0);
    ctx.lineTo(kaki + 0.14 * W, 1);
    ctx.lineTo(kaki - 0.14 * W, 1);
    ctx.fill();
  }
  ctx.restore();
}

export const gambarKilauLayar = (ctx: Ctx, { W, H }: LayarEfek, tim: Tim, kuat: number) =>
  gambarCahaya(ctx, KILAU_LAYAR[tim], W / 2, 0.55 * H, 0.7 * H, kuat);
