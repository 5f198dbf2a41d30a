import { ingat } from '../../../../runtime/kanvas/hafalan';
import { jalurLengkung } from '../../../../runtime/kanvas/jalur';
import { campur } from '../../../../shared/kurva';
import { type Ctx, gradienTetapLomba, isiGarisLomba, PUTARAN } from '../../../mesin/kanvas';
import type { Titik } from '../../../mesin/pentas';
import { PALET_PACU3 as PALET } from '../../palet';
import type { KonteksJalur } from '../tipe';

// The water of the Bono. `naik` is how far it has risen, from 0 to 1.

const Y_DASAR = 688;
/** Beyond what the camera sees when it steps back. */
const X_KIRI = -110;
const X_KANAN = 830;
const BAYANG = 'rgba(14,102,112,.3)';
const ARUS = 'rgba(255,255,255,.5)';
const JUMLAH_ARUS = 7;

const puncak: Titik = { x: 0, y: 0 };

/** The record is reused. */
export function puncakOmbak({ jalur, t }: KonteksJalur, naik: number): Readonly<Titik> {
  puncak.x = jalur.x - 318;
  puncak.y = campur(Y_DASAR, Math.min(jalur.y - 112, 513), naik) + 3 * naik * Math.sin(1.6 * t);
  return puncak;
}

/** By the crest's height in steps of eight, so that a frame makes none. */
const gradienDari = ingat((yPuncak: number) =>
  gradienTetapLomba(0, yPuncak - 20, 0, Y_DASAR + 40, ['#BFF6EE', '#62D6C8', PALET.air]),
);

/** The back, and the lip that curls over. */
function jalurPunggung(ctx: Ctx, { x, y }: Titik, naik: number) {
  ctx.beginPath();
  ctx.moveTo(Math.min(X_KIRI, x - 170), Y_DASAR + 8);
  ctx.bezierCurveTo(x - 110, campur(Y_DASAR, y, 0.55), x - 140, y, x, y);
  ctx.bezierCurveTo(x + 34, y, x + 62, y + 8 * naik, x + 58, y + 26 * naik);
  ctx.quadraticCurveTo(x + 48, y + 18 * naik, x + 36, y + 28 * naik);
}

/** Carries a path on from the lip: through the hollow, under the boat, and down to the river ahead of it. */
function lanjutkanLereng(ctx: Ctx, { x, y }: Titik, xJalur: number, yLunas: number) {
  ctx.bezierCurveTo(x + 18, campur(y, yLunas, 0.7), x + 40, yLunas, x + 110, yLunas);
  ctx.lineTo(xJalur + 60, yLunas);
  ctx.bezierCurveTo(xJalur + 300, yLunas, X_KANAN - 80, campur(yLunas, Y_DASAR, 0.3), X_KANAN, Y_DASAR);
}

/** The shade under the lip and the boat, and streaks that run down the wall of water. Without them it is lost on the river. */
function gambarDinding({ ctx, t }: KonteksJalur, { x, y }: Titik, yLunas: number) {
  const tinggi = Y_DASAR - yLunas;
  ctx.beginPath();
  ctx.moveTo(x + 36, y + 20);
  ctx.bezierCurveTo(x - 4, yLunas, x + 60, yLunas + 0.7 * tinggi, x + 260, yLunas + 0.55 * tinggi);
  ctx.quadraticCurveTo(x + 520, yLunas + 0.3 * tinggi, X_KANAN, Y_DASAR);
  ctx.lineTo(X_KANAN, y);
  isiGarisLomba(ctx, BAYANG, 0);
  const alfa = ctx.globalAlpha;
  for (let i = 0; i < JUMLAH_ARUS; i++) {
    const maju = (i / JUMLAH_ARUS + 0.25 * t) % 1;
    const kiri = campur(X_KANAN - 140, x - 20, maju);
    ctx.globalAlpha = alfa * Math.sin(Math.PI * maju);
    jalurLengkung(ctx, kiri, yLunas + 0.25 * tinggi, kiri + 14, Y_DASAR - 0.15 * tinggi, kiri + 96, Y_DASAR);
    isiGarisLomba(ctx, null, 3 + 2 * (i % 2), ARUS);
  }
  ctx.globalAlpha = alfa;
}

/** Six bobbing heaps of foam with one outline round them all. */
function gambarBuihPuncak({ ctx, t }: KonteksJalur, { x, y }: Titik, naik: number) {
  ctx.beginPath();
  for (let i = 0; i < 6; i++) {
    const dx = 22 * i - 70;
    const rx = 14 + 2 * (i % 3);
    const yBuih = y - 2 + (naik * dx ** 2) / 300 + 2 * Math.sin(5 * t + 1.3 * i);
    ctx.moveTo(x + dx + rx, yBuih);
    ctx.ellipse(x + dx, yBuih, rx, (rx - 4) * naik, 0, 0, PUTARAN);
  }
  isiGarisLomba(ctx, null, 6);
  isiGarisLomba(ctx, PALET.putih, 0);
}

export function gambarOmbakBonoPacu3(k: KonteksJalur, naik: number) {
  if (naik <= 0.01) return;
  const { ctx, jalur } = k;
  const { x, y } = puncakOmbak(k, naik);
  const yLunas = Math.max(jalur.y + 4, y + 40 * naik);
  jalurPunggung(ctx, puncak, naik);
  lanjutkanLereng(ctx, puncak, jalur.x, yLunas);
  ctx.lineTo(X_KANAN, Y_DASAR + 60);
  ctx.lineTo(X_KIRI, Y_DASAR + 60);
  isiGarisLomba(ctx, gradienDari(8 * Math.round(y / 8))(ctx), 0);
  ctx.save();
  ctx.clip();
  gambarDinding(k, puncak, yLunas);
  ctx.restore();
  ctx.beginPath();
  ctx.moveTo(x + 36, y + 28 * naik);
  lanjutkanLereng(ctx, puncak, jalur.x, yLunas);
  isiGarisLomba(ctx, null, 7 * naik, PALET.buih);
  jalurPunggung(ctx, puncak, naik);
  isiGarisLomba(ctx, null, 5);
  jalurLengkung(ctx, x - 104, y + 72 * naik, x - 90, y + 4, x + 40, y + 12 * naik);
  isiGarisLomba(ctx, null, 9, PALET.putih);
  gambarBuihPuncak(k, puncak, naik);
}
