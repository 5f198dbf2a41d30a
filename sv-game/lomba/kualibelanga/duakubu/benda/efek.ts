// The small drawn effects round a runner. `t` is the clock, and `p` a progress from 0 to 1.
import { jepitSatu, modulo } from '../../../../runtime/kanvas/easing';
import { jalurGaris, jalurLengkung } from '../../../../runtime/kanvas/jalur';
import type { Tim } from '../../../../shared/tim';
import {
  type Ctx,
  gambarBintangLomba,
  gambarElipsLomba,
  goresBatangLomba,
  isiGarisLomba,
  jalurElipsLomba,
  PUTARAN,
  taruhLomba,
} from '../../../mesin/kanvas';
import { PALET_KUALIBELANGA as PALET, WARNA_TIM_KUALIBELANGA as WARNA } from '../../palet';

const KONFETI = ['#FFC93C', '#FFF4DC', '#7ED957', '#8EC9FF', '#FFB347'];

/**
 * Turns a growing clock into a progress that starts again at 0. Adding `i / n` spreads n items
 * evenly over the cycle.
 */
export const pecahan = (x: number) => modulo(x, 1);

/**
 * A negative `panjang` draws to the left of x.
 */
function goresDatar(ctx: Ctx, x: number, y: number, panjang: number, tebal: number, warna: string) {
  jalurGaris(ctx, x, y, x + panjang, y);
  isiGarisLomba(ctx, null, tebal, warna);
}

/**
 * Nothing here is random: each line's place comes from its index and the clock, so it glides from
 * frame to frame. `kuat` adds lines, speed and length; 2 gives five lines, 10 gives twelve.
 */
export function gambarGarisLaju(ctx: Ctx, tim: Tim, kuat: number, t: number, alfa: number) {
  const dasar = ctx.globalAlpha;
  for (let i = 0; i < 3 + Math.round(0.9 * kuat); i++) {
    const q = modulo(t * (700 + 90 * kuat) + 113 * i, 300);
    const panjang = 50 + 26 * (i % 3) + 8 * kuat;
    ctx.globalAlpha = dasar * alfa * (0.35 + 0.5 * (1 - q / 300));
    goresDatar(ctx, -110 - q, -24 - ((37 * i) % 170), -panjang, i % 2 ? 4 : 6, i % 3 ? PALET.putih : WARNA[tim].terang);
  }
  // These effects set alpha without a save, so they must put the caller's value back.
  ctx.globalAlpha = dasar;
}

export function gambarDebu(ctx: Ctx, kuat: number, t: number, alfa: number) {
  const dasar = ctx.globalAlpha;
  ctx.globalAlpha = dasar * alfa;
  for (let i = 0; i < 2 + Math.round(0.6 * kuat); i++) {
    const q = modulo(t * (520 + 70 * kuat) + 157 * i, 420);
    goresDatar(ctx, 40 - q, 14 - ((11 * i) % 24), -34 - 3 * kuat, 3, 'rgba(255,240,210,.55)');
  }
  // Both the number of puffs and the divisor of their spacing, so they stay evenly spread: 2 for a
  // `kuat` of 2, and 5 from 8 on.
  const banyak = Math.min(5, 1 + Math.floor(kuat / 2));
  for (let i = 0; i < banyak; i++) {
    const q = pecahan(1.8 * t + i / banyak);
    // Holds until two thirds of the cycle, then drops to 0, which hides the jump back to the
    // start.
    ctx.globalAlpha = dasar * alfa * 0.55 * Math.min(1, 3 * (1 - q));
    gambarElipsLomba(ctx, -60 - 130 * q, -6 - 26 * q, 12 + 16 * q, 9 + 12 * q, '#E9D6B0');
  }
  ctx.globalAlpha = dasar;
}

/** The highlight and the gloss of a bubble. */
export function gambarKilapGelembung(ctx: Ctx, x: number, y: number, r: number) {
  ctx.beginPath();
  // With y downwards, these angles lie on the upper left of the bubble.
  ctx.arc(x, y, 0.74 * r, 1.08 * Math.PI, 1.36 * Math.PI);
  isiGarisLomba(ctx, null, Math.min(8, 0.14 * r), PALET.putih);
  const kilap = Math.min(8, 0.12 * r);
  gambarElipsLomba(ctx, x + 0.5 * r, y - 0.52 * r, kilap, kilap, PALET.putih);
}

export function gambarGelembung(ctx: Ctx, tim: Tim, x: number, y: number, r: number) {
  jalurElipsLomba(ctx, x, y, r, r);
  isiGarisLomba(ctx, 'rgba(235,248,255,.28)', Math.max(2, 0.12 * r), WARNA[tim].terang);
  gambarKilapGelembung(ctx, x, y, r);
}

export function gambarArusGelembung(ctx: Ctx, tim: Tim, t: number) {
  const dasar = ctx.globalAlpha;
  for (let i = 0; i < 14; i++) {
    const q = pecahan(1.5 * t + i / 14);
    // The square keeps a bubble visible for longer: halfway through it still has 0.75 of its
    // alpha.
    ctx.globalAlpha = dasar * (1 - q * q);
    gambarGelembung(ctx, tim, -56 - 250 * q, -22 - ((41 * i) % 90) - 70 * q, 7 + 5 * (i % 4) + 8 * q);
  }
  ctx.globalAlpha = dasar;
}

/**
 * Throws crumbs to the left and upwards from a point at height `y`. The clamp keeps alpha at 0 or
 * more if `p` runs past 1.
 */
export function gambarRemah(ctx: Ctx, y: number, banyak: number, p: number) {
  const dasar = ctx.globalAlpha;
  ctx.globalAlpha = dasar * jepitSatu(1 - p);
  ctx.fillStyle = '#F3DDA6';
  for (let i = 0; i < banyak; i++) {
    const sudut = Math.PI * (1.06 + (0.5 * i) / banyak);
    const jauh = 20 + 140 * p;
    // The throw is even and the fall grows with the square of `p`: at 0.5 a crumb is 90 out and
    // has dropped 30. The -3 centres the square.
    ctx.fillRect(jauh * Math.cos(sudut) - 3, y + jauh * Math.sin(sudut) + 120 * p * p - 3, 6, 6);
  }
  ctx.globalAlpha = dasar;
}

export function gambarKilat(ctx: Ctx, x: number, t: number) {
  const dasar = ctx.globalAlpha;
  for (let i = 0; i < 4; i++) {
    const q = modulo(900 * t + 97 * i, 260);
    ctx.globalAlpha = dasar * 0.9 * (1 - q / 260);
    ctx.beginPath();
    // The first `lineTo` on an empty path only sets the start, so no `moveTo` is needed. The odd
    // and even points make the zigzag.
    for (let j = 0; j < 6; j++) ctx.lineTo(x - 60 - q - 26 * j, -40 - 34 * i + (j % 2 ? 9 : -9));
    goresBatangLomba(ctx, PALET.emas, 6, 2);
  }
  ctx.globalAlpha = dasar;
}

/** A funnel on the origin, `lebar` wide at its top. */
export function gambarPusaran(ctx: Ctx, lebar: number, tinggi: number, t: number, alfa: number) {
  const dasar = ctx.globalAlpha;
  ctx.globalAlpha = dasar * alfa;
  // Runs from the tip on the ground up to the rim, so that higher rings lie over lower ones. For a
  // `lebar` of 200 the radius goes from 28 to 100.
  for (let i = 5; i >= 0; i--) {
    const jari = (lebar / 2) * (1 - (0.72 * i) / 5);
    const mulai = 9 * t + 1.9 * i;
    ctx.beginPath();
    // Each ring is an open arc, turned 1.9 radians from its neighbour; the gaps make the spin
    // visible.
    ctx.ellipse(6 * Math.sin(5 * t + i), -tinggi * (1 - i / 5), jari, 0.16 * jari, 0, mulai, mulai + 1.3 * Math.PI);
    goresBatangLomba(ctx, '#FFF4DC', 5, 2);
  }
  ctx.globalAlpha = dasar;
}

/**
 * Needs a `banyak` of at least 2, because the spread divides by one less.
 */
export function gambarKonfeti(ctx: Ctx, p: number, banyak: number, tinggi: number) {
  for (let i = 0; i < banyak; i++) {
    // Fans the pieces from -0.9 to 0.9 radians off the vertical.
    const arah = 0.9 * ((2 * i) / (banyak - 1) - 1);
    const jauh = (160 + 40 * (i % 5)) * p;
    taruhLomba(ctx, jauh * Math.sin(arah), -0.4 * tinggi - jauh * Math.cos(arah) + 260 * p * p, 1, 9 * p + i);
    // Multiplying is fine here, as `taruhLomba` is paired with a restore for each piece. Alpha is
    // full up to a `p` of 0.4 and gone at 1.4, so `p` may pass 1.
    ctx.globalAlpha *= jepitSatu(1.4 - p);
    // Pieces 0 and 5 are thrown equally far; the extra step after every five gives them different
    // colours.
    ctx.fillStyle = KONFETI[(i + Math.floor(i / 5)) % KONFETI.length];
    ctx.fillRect(-5, -3, 10, 6);
    ctx.restore();
  }
}

export function gambarAngin(ctx: Ctx, x: number, y: number, baris: number, t: number) {
  const dasar = ctx.globalAlpha;
  for (let i = 0; i < baris; i++) {
    const q = modulo(520 * t + 73 * i, 200);
    ctx.globalAlpha = dasar * 0.85 * (1 - q / 200);
    goresDatar(ctx, x + q, y + 24 * i, 46 + 18 * (i % 3), 5, PALET.putih);
  }
  ctx.globalAlpha = dasar;
}

export function gambarUapBakso(ctx: Ctx, x: number, y: number, t: number) {
  const dasar = ctx.globalAlpha;
  for (let i = 0; i < 4; i++) {
    const q = pecahan(0.9 * t + i / 4);
    ctx.globalAlpha = dasar * 0.7 * (1 - q);
    gambarElipsLomba(ctx, x - 21 + 14 * i - 24 * q, y - 70 * q, 9 + 9 * q, 8 + 7 * q, PALET.putih);
  }
  // Has to come back before the meatballs, or they would take the alpha of the last puff of steam.
  ctx.globalAlpha = dasar;
  for (let i = 0; i < 3; i++) {
    const lompat = 60 * Math.sin(Math.PI * pecahan(1.6 * t + i / 3));
    // The outer two drift apart as they rise: 20 from the middle at rest, 38 at the top of the
    // jump.
    gambarElipsLomba(ctx, x + (i - 1) * (20 + 0.3 * lompat), y - lompat, 9, 9, '#8A5A2B', 2.5);
  }
}

export function gambarBintangPusing(ctx: Ctx, x: number, y: number, rx: number, ry: number, t: number) {
  for (let i = 0; i < 4; i++) {
    // Four stars a quarter turn apart on an ellipse; the same angle also spins each star.
    const sudut = 4 * t + (i * PUTARAN) / 4;
    gambarBintangLomba(ctx, x + rx * Math.cos(sudut), y + ry * Math.sin(sudut), 14, sudut, PALET.emasTerang, 1.8);
  }
}

export function gambarPanji(ctx: Ctx, tim: Tim, x: number, y: number, skala: number, t: number) {
  const kibar = 4 * Math.sin(9 * t);
  taruhLomba(ctx, x, y, skala);
  // The ends of the cloth move by `kibar` and the control points against it, which bends the flag
  // into a wave.
  jalurLengkung(ctx, 0, -54, 20, -58 - kibar, 42, -54 + kibar);
  ctx.lineTo(31, -42 + kibar);
  ctx.lineTo(42, -29 + kibar);
  ctx.quadraticCurveTo(20, -33 - kibar, 0, -29);
  isiGarisLomba(ctx, WARNA[tim].utama, 3);
  // The pole comes after the cloth and covers its edge. Its foot is at (x, y).
  jalurGaris(ctx, 0, 0, 0, -54);
  goresBatangLomba(ctx, '#B07A45', 4, 2);
  ctx.restore();
}

export function gambarPita(ctx: Ctx, tim: Tim, x: number, y: number, skala: number) {
  const { utama, terang } = WARNA[tim];
  taruhLomba(ctx, x, y, skala);
  jalurGaris(ctx, 0, 0, -9, 22);
  ctx.lineTo(0, 18);
  ctx.lineTo(7, 23);
  ctx.closePath();
  isiGarisLomba(ctx, utama, 2.5);
  for (let sisi = -1; sisi <= 1; sisi += 2) {
    jalurGaris(ctx, 0, 0, 18 * sisi, -11);
    ctx.quadraticCurveTo(24 * sisi, 0, 18 * sisi, 11);
    ctx.closePath();
    isiGarisLomba(ctx, utama, 2.5);
  }
  // The knot goes last, over the point where tail and loops meet.
  gambarElipsLomba(ctx, 0, 0, 5.5, 5.5, terang, 2.5);
  ctx.restore();
}

export function gambarBulu(ctx: Ctx, x: number, y: number, putar: number) {
  jalurElipsLomba(ctx, x, y, 13, 5, putar);
  isiGarisLomba(ctx, PALET.putih, 2);
}
