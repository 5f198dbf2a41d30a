/*
 * Draws the summit from plain shapes: an arch with a floating crown, a gong and a mallet. The arch
 * takes its place from posPuncak and the gong from tataPuncak, while the caller supplies the
 * angles of swing and mallet. The exported functions restore the context they change.
 */
import { PALET } from '../../gaya';
import { konteksTangga } from '../../keadaan';
import { type Ctx, garisi, isiJalur, jalurKotakBulatTangga, jalurLingkaran, jalurPoligon } from '../../seni/kanvas';
import { tataPuncak } from './tata';

// The summit without its pictures.

// biome-ignore format: a list of points
const MAHKOTA = [[-40, 22], [-46, -14], [-22, 2], [0, -26], [22, 2], [46, -14], [40, 22]];
/**
 * The arch radius is also the pillars' distance from the middle, so the arc ends on the centre of
 * each pillar top.
 */
const [JARI_GAPURA, TINGGI_TIANG] = [92, 200];

const dasar = { x: 0, y: 0 };

function gambarGapura(ctx: Ctx, t: number) {
  konteksTangga.J.posPuncak(dasar);
  ctx.save();
  ctx.translate(dasar.x, dasar.y);
  ctx.scale(0.78, 0.78);
  for (let sisi = -1; sisi <= 1; sisi += 2) {
    jalurKotakBulatTangga(ctx, sisi * JARI_GAPURA - 14, -TINGGI_TIANG, 28, TINGGI_TIANG, 6);
    isiJalur(ctx, '#D9C2A0', 5);
  }
  ctx.beginPath();
  ctx.arc(0, -TINGGI_TIANG, JARI_GAPURA, Math.PI, 0);
  garisi(ctx, 22);
  // The narrower gold stroke leaves 4 units of the wider one showing on either side as an outline.
  garisi(ctx, 14, PALET.emas);
  ctx.translate(0, -TINGGI_TIANG - JARI_GAPURA + 6 * Math.sin(3 * t));
  jalurPoligon(ctx, MAHKOTA);
  isiJalur(ctx, PALET.emas, 5);
  ctx.restore();
}

export function gambarPuncakCadangan(ctx: Ctx, t: number, ayun: number) {
  const { gongX, gongY } = tataPuncak();
  gambarGapura(ctx, t);
  ctx.save();
  ctx.translate(gongX, gongY);
  // The origin is the hanging point, so the disc 52 below it swings like a pendulum.
  ctx.rotate(ayun);
  ctx.beginPath();
  ctx.moveTo(-10, 14);
  ctx.lineTo(0, 0);
  ctx.lineTo(10, 14);
  garisi(ctx, 3);
  jalurLingkaran(ctx, 0, 52, 40);
  isiJalur(ctx, '#E3A33A', 5);
  jalurLingkaran(ctx, -3, 50, 12);
  isiJalur(ctx, '#FFD36A', 3);
  ctx.restore();
}

/** Held at (x, y), pointing the way of `hadap` at angle 0. */
export function gambarTabuhCadangan(ctx: Ctx, x: number, y: number, sudut: number, hadap: number) {
  ctx.save();
  ctx.translate(x, y);
  // Mirroring before the turn makes one angle mean the same lift on both sides.
  ctx.scale(hadap, 1);
  ctx.rotate(sudut);
  ctx.fillStyle = '#9A5B2E';
  ctx.fillRect(0, -3, 44, 6);
  jalurLingkaran(ctx, 48, 0, 9);
  isiJalur(ctx, '#E0403A', 3);
  ctx.restore();
}
