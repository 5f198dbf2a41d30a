import { jepitSatu } from '../../../runtime/kanvas/easing';
// Glows and rays. A gradient is made once, at unit size and full strength, and is placed and faded by the context.
import { type Ctx, jalurLingkaran, SEPUTARAN } from '../../../runtime/kanvas/jalur';

export type Gradien = (ctx: Ctx) => CanvasGradient;
type Henti = readonly (readonly [letak: number, warna: string])[];

export function gradienTetap(buat: Gradien, henti: Henti): Gradien {
  let gradien: CanvasGradient | undefined;
  return (ctx) => {
    if (gradien) return gradien;
    gradien = buat(ctx);
    for (const [letak, warna] of henti) gradien.addColorStop(letak, warna);
    return gradien;
  };
}

/** From the origin out to radius 1. */
export const gradienBulat = (henti: Henti): Gradien =>
  gradienTetap((ctx) => ctx.createRadialGradient(0, 0, 0, 0, 0, 1), henti);

/** A round gradient with radius r about a point; `isi` is the share of that radius which is filled. */
export function gambarPendar(ctx: Ctx, gradien: Gradien, x: number, y: number, r: number, alfa = 1, isi = 1): void {
  if (!(alfa > 0.003 && r > 0)) return;
  ctx.save();
  ctx.globalAlpha *= jepitSatu(alfa);
  ctx.transform(r, 0, 0, r, x, y);
  ctx.fillStyle = gradien(ctx);
  jalurLingkaran(ctx, 0, 0, isi);
  ctx.fill();
  ctx.restore();
}

/** The same as added light. */
export function gambarCahaya(ctx: Ctx, gradien: Gradien, x: number, y: number, r: number, alfa = 1): void {
  const cara = ctx.globalCompositeOperation;
  ctx.globalCompositeOperation = 'lighter';
  gambarPendar(ctx, gradien, x, y, r, alfa);
  ctx.globalCompositeOperation = cara;
}

export interface Sinar {
  jumlah: number;
  /** Width of one ray, rad. */
  lebar: number;
  warna: string;
}

/** A sunburst as added light. */
export function gambarSinar(ctx: Ctx, sinar: Sinar, x: number, y: number, r: number, putar: number, alfa: number) {
  if (!(alfa > 0.003)) return;
  ctx.save();
  ctx.globalCompositeOperation = 'lighter';
  ctx.globalAlpha *= jepitSatu(alfa);
  ctx.fillStyle = sinar.warna;
  ctx.beginPath();
  for (let i = 0; i < sinar.jumlah; i++) {
    const arah = putar + (i / sinar.jumlah) * SEPUTARAN;
    ctx.moveTo(x, y);
    ctx.lineTo(x + r * Math.cos(arah), y + r * Math.sin(arah));
    ctx.lineTo(x + r * Math.cos(arah + sinar.lebar), y + r * Math.sin(arah + sinar.lebar));
  }
  ctx.fill();
  ctx.restore();
}
