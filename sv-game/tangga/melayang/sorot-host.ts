import { hafalkan } from '../../runtime/kanvas/hafalan';
import { buatPermukaan } from '../../runtime/kanvas/permukaan';
import { PALET } from '../gaya';
import { keadaanTangga as S } from '../keadaan';
import { type Ctx, garisi, jalurElips } from '../seni/kanvas';

const [SISI_CAHAYA, LEBAR_SOROT] = [128, 124];

const cahaya = hafalkan(() => {
  const ctx = buatPermukaan(SISI_CAHAYA, SISI_CAHAYA);
  const tengah = SISI_CAHAYA / 2;
  const gradien = ctx.createRadialGradient(tengah, tengah, 4, tengah, tengah, tengah);
  gradien.addColorStop(0, 'rgba(255,255,255,.55)');
  gradien.addColorStop(0.55, 'rgba(255,255,255,.22)');
  gradien.addColorStop(1, 'rgba(255,255,255,0)');
  ctx.fillStyle = gradien;
  ctx.fillRect(0, 0, SISI_CAHAYA, SISI_CAHAYA);
  return ctx.canvas;
});

/** A glow behind the host and a ring at his feet, which set him apart from the spectators. In the world. */
export function gambarSorotHost(ctx: Ctx, t: number) {
  if (S.ekspres > 0.6) return;
  const { x, y, titik } = S.vis;
  const xBadan = titik?.badan?.x ?? x;
  const yBadan = titik?.badan?.y ?? y - 45;
  ctx.save();
  ctx.globalAlpha = 0.9;
  ctx.drawImage(cahaya(), xBadan - LEBAR_SOROT / 2, yBadan - LEBAR_SOROT / 2, LEBAR_SOROT, LEBAR_SOROT);
  ctx.globalAlpha = 0.72 + 0.28 * Math.sin(5 * t);
  if (S.kualitas > 0) {
    ctx.shadowColor = PALET.emas;
    ctx.shadowBlur = 8;
  }
  jalurElips(ctx, x, y + 2, 31, 8.5);
  garisi(ctx, 3, PALET.emasTerang);
  ctx.restore();
}
