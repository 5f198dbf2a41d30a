/*
 * Draws the two dragging lanes from plain shapes and an emoji, keyed by lane so that a caller can
 * pick the painter by the lane's name. Both follow his drawn point, sway and hop included, and in
 * a duel swap loose movement for a tight tremble.
 */
import { campur } from '../../../runtime/kanvas/easing';
import { keadaanTangga as S } from '../../keadaan';
import { gambarDiTengah } from '../../seni/cap';
import { type Ctx, garisi, isiJalur, jalurElips } from '../../seni/kanvas';
import { emojiPolos } from '../../seni/stiker';
import { pudarkan } from '../lukis';
import { WARNA_BAYANG } from './bayang';
import type { PelukisProperti } from './tipe';

// What drags him down while the ninja's or the dragon's pictures are missing.

const UKURAN_NAGA = 92;

/** One pool with three tendrils, however many flows. */
const sulur: PelukisProperti = (ctx, { k }, _host, t) => {
  if (k) return;
  const { x, y } = S.vis;
  const yKolam = y + 16 + (S.adu.on ? 3 : 0);
  pudarkan(ctx, 0.9);
  jalurElips(ctx, x, yKolam, 46, 13);
  isiJalur(ctx, WARNA_BAYANG.kolam);
  ctx.restore();
  jalurElips(ctx, x, yKolam, 46 + 3 * Math.sin(6 * t), 13);
  garisi(ctx, 4, WARNA_BAYANG.tepi);
  for (let i = 0; i < 3; i++) {
    const awalX = x - 20 + 20 * i;
    // The tendrils take hold 26, 46.8 and 67.6 above his point, from left to right.
    const awalY = y - 1.3 * (20 + 16 * i);
    const liuk = Math.sin(7 * t + i) * (S.adu.on ? 4 : 10);
    ctx.beginPath();
    ctx.moveTo(awalX, awalY);
    ctx.bezierCurveTo(awalX + 18 + liuk, awalY + 40, awalX - liuk, yKolam - 30, x - 14 + 14 * i, yKolam);
    garisi(ctx, 9, WARNA_BAYANG.kolam);
    garisi(ctx, 4, i % 2 ? WARNA_BAYANG.pendar : WARNA_BAYANG.sulur);
  }
};

function gambarRantaiBesi(ctx: Ctx, x0: number, y0: number, x1: number, y1: number, t: number) {
  const jumlah = Math.max(3, Math.floor(Math.hypot(x1 - x0, y1 - y0) / 14));
  const arah = Math.atan2(y1 - y0, x1 - x0);
  for (let i = 0; i < jumlah; i++) {
    const bagian = (i + 0.5) / jumlah;
    // Outside a duel the chain sags as half a sine wave, by nearly nothing at the ends and up to
    // 14 in the middle. The next two lines apply it at right angles to the chain.
    const busur = S.adu.on ? 1.2 * Math.sin(60 * t + i) : 14 * Math.sin(Math.PI * bagian);
    const x = campur(x0, x1, bagian) - busur * Math.sin(arah);
    const y = campur(y0, y1, bagian) + busur * Math.cos(arah);
    jalurElips(ctx, x, y, i % 2 ? 4 : 7, i % 2 ? 7 : 4, arah);
    isiJalur(ctx, i % 2 ? '#C9C2D8' : '#8A84A0', 3.5);
  }
}

const naga: PelukisProperti = (ctx, { k }, _host, t) => {
  const { x, y, arah } = S.vis;
  const nagaX = x + (64 + 28 * k) * arah;
  const nagaY = y + 4 + 8 * k + 4 * Math.sin(5 * t + k) + (S.adu.on ? 3 : 0);
  gambarRantaiBesi(ctx, x + 6, y - 39, nagaX - 8 * arah, nagaY - 24, t);
  // These transforms are not undone here, so the caller must save and restore the context around
  // the painter.
  ctx.translate(nagaX, nagaY);
  ctx.rotate(-0.5 * arah);
  // The sign of arah mirrors the dragon, so that it faces the other way when the stair turns.
  ctx.scale(0.78 * arah, 0.78);
  gambarDiTengah(ctx, emojiPolos('🐉', UKURAN_NAGA, '#E0281F'), 0, 0);
};

export const CADANGAN_RANTAI = { turun3: sulur, turun4: naga };
