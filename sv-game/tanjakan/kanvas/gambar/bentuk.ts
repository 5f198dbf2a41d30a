import { jepitSatu } from '../../../runtime/kanvas/easing';
import { hafalkan } from '../../../runtime/kanvas/hafalan';
import {
  jalurBintang as bintangTegak,
  type Ctx,
  jalurElips,
  jalurKotakBulat,
  jalurLingkaran,
} from '../../../runtime/kanvas/jalur';
import { WARNA_TIM } from '../../../shared/tanjakan/tabel-25d';
import { gambarPanelGaya } from '../../hud/kulit';
import { SUDUT_JALAN } from '../proyeksi';
import { gradienTetap } from './cahaya';
import { gambarTeks, ukurTeks } from './teks';

export { jalurKotakBulat };

export interface OpsiLencana {
  alfa?: number;
  /** Tilt of the whole badge, and turn of its star alone. */
  putar?: number;
  rot?: number;
  /** Points of the star. */
  sudut?: number;
  latar?: string;
  warna?: string;
}

/** At `rot` 0 a point looks to the right. */
export function jalurBintang(ctx: Ctx, cx: number, cy: number, rDalam: number, rLuar: number, ujung = 10, rot = 0) {
  bintangTegak(ctx, cx, cy, rLuar, rot + Math.PI / 2, ujung, rLuar ? rDalam / rLuar : 0);
}

/** Fills and outlines the present path; an empty `isi` or a `tebal` of 0 leaves that out. */
export function isiBergaris(ctx: Ctx, isi: string, tebal: number, garis: string = WARNA_TIM.garis): void {
  if (isi) {
    ctx.fillStyle = isi;
    ctx.fill();
  }
  if (!(tebal > 0)) return;
  ctx.lineWidth = tebal;
  ctx.strokeStyle = garis;
  ctx.stroke();
}

/** A rounded box that keeps its colours in every skin: for bars, and under dark letters. */
export function gambarKotakPolos(
  ctx: Ctx,
  x: number,
  y: number,
  w: number,
  h: number,
  r: number,
  isi: string,
  tebal = 0,
  garis: string = WARNA_TIM.garis,
): void {
  jalurKotakBulat(ctx, x, y, w, h, r);
  isiBergaris(ctx, isi, tebal, garis);
}

/** A box in the HUD's skin, or a plain rounded one. It leaves its path and colours on the context. */
export function gambarKotakBulat(
  ctx: Ctx,
  x: number,
  y: number,
  w: number,
  h: number,
  r: number,
  isi: string,
  tebal = 3,
  garis: string = WARNA_TIM.garis,
): void {
  if (gambarPanelGaya(ctx, x, y, w, h, r, isi, tebal, garis, jalurKotakBulat)) return;
  gambarKotakPolos(ctx, x, y, w, h, r, isi, tebal, garis);
}

/** A shadow on the ground, lying along the road. */
export function gambarBayangan(ctx: Ctx, x: number, y: number, w: number, h: number, alfa = 0.28): void {
  if (!(alfa > 0.01)) return;
  const { globalAlpha, fillStyle } = ctx;
  ctx.globalAlpha = globalAlpha * jepitSatu(alfa);
  ctx.fillStyle = '#1B140C';
  jalurElips(ctx, x, y, w / 2, h / 2, SUDUT_JALAN);
  ctx.fill();
  ctx.globalAlpha = globalAlpha;
  ctx.fillStyle = fillStyle;
}

const TANPA_OPSI: OpsiLencana = {};
const TEKS_LENCANA = { maksW: 0 };

/** A text on a flattened star, which grows with the text. */
export function gambarLencana(ctx: Ctx, teks: string, x: number, y: number, ukuran: number, opsi = TANPA_OPSI): void {
  const { alfa = 1, putar = 0, rot = 0, sudut = 12, latar = WARNA_TIM.emas, warna } = opsi;
  if (!(ukuran >= 1 && alfa > 0)) return;
  const r = Math.max(1.05 * ukuran, 0.56 * ukurTeks(ctx, teks, ukuran) + 0.3 * ukuran);
  ctx.save();
  ctx.globalAlpha *= jepitSatu(alfa);
  ctx.translate(x, y);
  ctx.rotate(putar);
  // Only the path is flattened: the outline keeps its width.
  ctx.save();
  ctx.scale(1, 0.62);
  jalurBintang(ctx, 0, 0, 0.8 * r, r, sudut, rot);
  ctx.restore();
  ctx.lineJoin = 'round';
  isiBergaris(ctx, latar, Math.max(3, 0.12 * ukuran));
  TEKS_LENCANA.maksW = 1.5 * r;
  gambarTeks(ctx, teks, 0, 0.04 * ukuran, ukuran, warna, TEKS_LENCANA);
  ctx.restore();
}

/** A sparkle, as added light. */
export function gambarKilau(ctx: Ctx, x: number, y: number, r: number, alfa = 1, rot = 0): void {
  if (!(alfa > 0.01 && r > 0.5)) return;
  ctx.save();
  ctx.globalCompositeOperation = 'lighter';
  ctx.globalAlpha *= jepitSatu(alfa);
  ctx.fillStyle = '#FFF6C8';
  jalurBintang(ctx, x, y, 0.22 * r, r, 4, rot);
  ctx.fill();
  ctx.restore();
}

const gradienDebu = hafalkan((rgb: string) =>
  gradienTetap(
    (ctx) => ctx.createLinearGradient(0, -0.4, 0, 1.8),
    [
      [0, `rgba(${rgb},1)`],
      [0.55, `rgba(${rgb},0.85)`],
      [1, `rgba(${rgb},0)`],
    ],
  ),
);

/** A row of dust puffs of radius r from x0 to x1, at time t. */
export function gambarAwanDebu(
  ctx: Ctx,
  x0: number,
  x1: number,
  y: number,
  r: number,
  t: number,
  rgb = '138,106,68',
  isi = '#F3E6CF',
): void {
  const panjang = x1 - x0;
  if (!(panjang >= 4 && r > 0)) return;
  ctx.save();
  ctx.transform(r, 0, 0, r, (x0 + x1) / 2, y);
  ctx.fillStyle = gradienDebu(rgb)(ctx);
  jalurElips(ctx, 0, 0.5, panjang / 2 / r + 1, 1.3);
  ctx.fill();
  ctx.restore();

  ctx.save();
  const n = Math.max(2, Math.round(panjang / (1.25 * r)));
  for (let i = 0; i <= n; i++) {
    const naik = 0.15 - 0.18 * Math.sin(1.9 * i + 4 * t);
    jalurLingkaran(ctx, x0 + (panjang * i) / n, y - r * naik, r * (0.5 + 0.14 * ((7 * i) % 3)));
    isiBergaris(ctx, isi, Math.max(2, 0.14 * r));
  }
  ctx.restore();
}
