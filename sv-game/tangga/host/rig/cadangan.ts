/*
 * Draws the host from plain canvas shapes, either as a rolling ball or as a climber whose posture
 * comes from sikapCadangan. gambarHostCadangan puts the origin at his feet and applies facing and
 * squash, so the helpers work in one small space where he looks right and up is negative. Later
 * shapes cover earlier ones, so the order of the calls decides what lies in front.
 */
import { jalurGaris, jalurLengkung } from '../../../runtime/kanvas/jalur';
import { PALET } from '../../gaya';
import { type Ctx, garisi, isiJalur, jalurKotakBulatTangga, jalurLingkaran } from '../../seni/kanvas';
import { type PoseCadangan, type SikapCadangan, sikapCadangan, type WajahCadangan } from './cadangan-pose';
import { gambarKeringat } from './gambar';
import { SKALA_HOST } from './ukuran';

// A little climber with a helmet stands in for the host while his pictures are missing.

export interface OpsiHostCadangan {
  pose: PoseCadangan;
  t: number;
  sx: number;
  sy: number;
  /** The ball's roll. */
  rot: number;
  /**
   * Multiplies the width, so -1 mirrors him and 0 would flatten him to nothing.
   */
  arah: number;
}

const BAJU = '#FF7A2F';
const KULIT = '#FFD7B0';
const RANSEL = '#8A5A2B';
const GARIS = 4;
const GARIS_WAJAH = 2.5;
const Y_MATA = -45;

function kotak(ctx: Ctx, x: number, y: number, w: number, h: number, r: number, warna: string, garis = 0) {
  jalurKotakBulatTangga(ctx, x, y, w, h, r);
  isiJalur(ctx, warna, garis);
}

function bulatan(ctx: Ctx, x: number, y: number, r: number, warna: string, garis = 0) {
  jalurLingkaran(ctx, x, y, r);
  isiJalur(ctx, warna, garis);
}

/**
 * The same line is stroked twice, wide and then narrow, which leaves a rim of 3 on each side. With
 * sudut -2.4 and panjang 14 the end lies 9.5 behind the joint and 10.3 above it.
 */
function tungkai(ctx: Ctx, x: number, y: number, sudut: number, panjang: number, tebal: number, warna: string) {
  jalurGaris(ctx, x, y, x + panjang * Math.sin(sudut), y + panjang * Math.cos(sudut));
  garisi(ctx, tebal + 6);
  garisi(ctx, tebal, warna);
}

function gambarBola(ctx: Ctx, rot: number) {
  ctx.translate(0, -24);
  ctx.rotate(rot);
  bulatan(ctx, 0, 0, 24, BAJU);
  ctx.beginPath();
  ctx.moveTo(0, 0);
  ctx.arc(0, 0, 24, -2.4, -0.7);
  isiJalur(ctx, PALET.emas);
  kotak(ctx, -6, 6, 16, 12, 4, RANSEL);
  bulatan(ctx, 6, -4, 2.5, PALET.garis);
  bulatan(ctx, -4, 2, 2.5, PALET.garis);
  // The rim comes last, over the wedge and the box, and needs its circle again because those
  // replaced the path.
  jalurLingkaran(ctx, 0, 0, 24);
  garisi(ctx, 5);
}

/** `dalam` is the direction towards the nose. */
function gambarMata(ctx: Ctx, wajah: WajahCadangan, x: number, dalam: number) {
  if (wajah === 'biasa' || wajah === 'kaget' || wajah === 'tegang') {
    bulatan(ctx, x, Y_MATA, wajah === 'kaget' ? 3.4 : 2.6, PALET.garis);
  }
  // Drops the dot's circle from the path; without this the plain and startled eyes would be
  // stroked as well as filled.
  ctx.beginPath();
  if (wajah === 'senang') ctx.arc(x, Y_MATA + 1, 3, Math.PI, 0);
  if (wajah === 'tegang') jalurGaris(ctx, x - 3 * dalam, Y_MATA - 5, x + 2 * dalam, Y_MATA - 3);
  if (wajah === 'x') {
    jalurGaris(ctx, x - 2.5, Y_MATA - 2.5, x + 2.5, Y_MATA + 2.5);
    ctx.moveTo(x + 2.5, Y_MATA - 2.5);
    ctx.lineTo(x - 2.5, Y_MATA + 2.5);
  }
  // Twelve points wind out to a radius of 3.85. Each turn gains only about 2.75, so the spiral
  // gets a thinner stroke, or its turns would run together.
  if (wajah === 'spiral')
    for (let i = 0; i < 12; i++) ctx.lineTo(x + 0.35 * i * Math.cos(0.8 * i), Y_MATA + 0.35 * i * Math.sin(0.8 * i));
  garisi(ctx, wajah === 'spiral' ? 1.5 : GARIS_WAJAH);
}

function gambarMulut(ctx: Ctx, wajah: WajahCadangan) {
  if (wajah === 'kaget' || wajah === 'x') jalurLingkaran(ctx, 9, -36, 2.6);
  else if (wajah === 'tegang') {
    ctx.beginPath();
    for (let i = 0; i < 5; i++) ctx.lineTo(4 + 2.5 * i, i % 2 ? -38 : -35.5);
  } else jalurLengkung(ctx, 5, -38, 9, -33, 13, -38);
  garisi(ctx, GARIS_WAJAH);
}

function gambarKepala(ctx: Ctx, wajah: WajahCadangan, oleng: number) {
  ctx.save();
  // Turns about the middle of the head and moves back, so that the shapes below keep their body
  // coordinates.
  ctx.translate(1, -46);
  ctx.rotate(oleng);
  ctx.translate(-1, 46);
  bulatan(ctx, 1, -46, 17, KULIT, GARIS);
  ctx.beginPath();
  ctx.arc(1, -51, 18, Math.PI, 0);
  ctx.closePath();
  isiJalur(ctx, PALET.emas, GARIS);
  kotak(ctx, -14, -52, 30, 3, 0, '#E9A93A');
  bulatan(ctx, 14, -56, 5, '#FFF4C0', GARIS_WAJAH);
  bulatan(ctx, 0, -39, 3, 'rgba(255,142,142,.7)');
  bulatan(ctx, 14, -40, 2, 'rgba(255,142,142,.7)');
  gambarMata(ctx, wajah, 6, 1);
  gambarMata(ctx, wajah, 13, -1);
  gambarMulut(ctx, wajah);
  ctx.restore();
}

function gambarKaki(ctx: Ctx, sudut: number, duduk: boolean, warna: string) {
  // Seated, the leg ignores sudut and points almost straight ahead from a lower hip, ending near
  // (13.9, -4).
  if (duduk) tungkai(ctx, 0, -6, Math.atan2(14, 2), 14, 8, warna);
  else tungkai(ctx, 0, -14, sudut, 13, 8, warna);
}

function gambarPendaki(ctx: Ctx, sikap: Readonly<SikapCadangan>, t: number) {
  const pusing = sikap.wajah === 'spiral';
  // Moved before it is tilted, so turun stays vertical however far he leans.
  ctx.translate(0, sikap.turun + (pusing ? 10 : 0));
  ctx.rotate(sikap.miring);
  gambarKaki(ctx, sikap.kakiBelakang, pusing, '#3B4A8A');
  kotak(ctx, -24, -40, 14, 24, 5, RANSEL, GARIS);
  kotak(ctx, -22, -34, 10, 5, 0, '#B07A3C');
  tungkai(ctx, -2, -32, sikap.lenganBelakang, 14, 6, '#E9A06A');
  gambarKaki(ctx, sikap.kakiDepan, pusing, '#4C5CA8');
  kotak(ctx, -12, -38, 25, 27, 9, BAJU, GARIS);
  kotak(ctx, -3, -36, 5, 23, 0, PALET.emas);
  gambarKepala(ctx, sikap.wajah, pusing ? 0.15 * Math.sin(7 * t) : 0);
  if (sikap.wajah === 'tegang')
    for (let i = 0; i < 2; i++) gambarKeringat(ctx, -14 - 6 * i, -54, (1.6 * t + 0.5 * i) % 1);
  tungkai(ctx, 3, -32, sikap.lenganDepan, 14, 6, KULIT);
}

/** The stand-in, his feet at (x, y). */
export function gambarHostCadangan(ctx: Ctx, x: number, y: number, { pose, t, sx, sy, rot, arah }: OpsiHostCadangan) {
  ctx.save();
  ctx.translate(x, y);
  // Scaling after the move to (x, y) keeps his feet in place while he is squashed.
  ctx.scale(SKALA_HOST * arah * sx, SKALA_HOST * sy);
  // The roll is given as it is seen, so the mirror must not turn it round.
  if (pose === 'bola') gambarBola(ctx, rot * arah);
  else gambarPendaki(ctx, sikapCadangan(pose, t), t);
  ctx.restore();
}
