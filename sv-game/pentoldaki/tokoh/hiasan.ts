// What twinkles, drips and glows round the figures, with art or without.
import { type Ctx, jalurLingkaran, SEPUTARAN } from '../../runtime/kanvas/jalur';
import { bintangPentoldaki, elipsPentoldaki } from '../rupa';

const ORBIT_PUSING = { rx: 0.3, ry: 0.08, bintang: 0.08 };

/** Three stars on a flat orbit, which is given in `ukuran` like their radius. */
export function bintangPusingPentoldaki(
  ctx: Ctx,
  x: number,
  y: number,
  ukuran: number,
  tv: number,
  orbit = ORBIT_PUSING,
) {
  for (let i = 0; i < 3; i++) {
    const sudut = 5 * tv + (i * SEPUTARAN) / 3;
    const dx = orbit.rx * Math.cos(sudut);
    const dy = orbit.ry * Math.sin(sudut);
    bintangPentoldaki(ctx, x + dx * ukuran, y + dy * ukuran, orbit.bintang * ukuran, '#ffd35a');
  }
}

export function keringatPentoldaki(ctx: Ctx, x: number, y: number, ukuran: number, tv: number) {
  for (let i = 0; i < 2; i++) {
    const jauh = ((1.6 * tv + i / 2) % 1) * ukuran;
    elipsPentoldaki(ctx, x - 0.12 * jauh, y + 0.25 * jauh, 0.03 * ukuran, 0.05 * ukuran, '#9fe4ff');
  }
}

/** Adds a diamond of these half sides to the current path. */
export function jalurWajik(ctx: Ctx, x: number, y: number, rx: number, ry: number) {
  ctx.moveTo(x, y - ry);
  ctx.lineTo(x + rx, y);
  ctx.lineTo(x, y + ry);
  ctx.lineTo(x - rx, y);
  ctx.closePath();
}

/** A star of two crossed diamonds; `ramping` is their width as a share of their length. */
export function kilauEmpat(ctx: Ctx, x: number, y: number, r: number, ramping: number, warna: string) {
  ctx.beginPath();
  jalurWajik(ctx, x, y, ramping * r, r);
  jalurWajik(ctx, x, y, r, ramping * r);
  ctx.fillStyle = warna;
  ctx.fill();
}

/** Makes the painter of a soft glow that fades from `dalam`, a share of its radius, to its rim. */
export function buatPendar(rgb: string, dalam: number) {
  let gradien: CanvasGradient | undefined;
  return (ctx: Ctx, x: number, y: number, r: number, pekat: number) => {
    if (!gradien) {
      gradien = ctx.createRadialGradient(0, 0, dalam, 0, 0, 1);
      gradien.addColorStop(0, `rgb(${rgb})`);
      gradien.addColorStop(1, `rgba(${rgb},0)`);
    }
    ctx.save();
    ctx.translate(x, y);
    ctx.scale(r, r);
    ctx.globalAlpha *= pekat;
    ctx.fillStyle = gradien;
    jalurLingkaran(ctx, 0, 0, 1);
    ctx.fill();
    ctx.restore();
  };
}

const pendarHangat = buatPendar('255,226,140', 0.1);

/** The mascot's welcome, round the one who stands on (x, y). */
export function sinarSambutan(ctx: Ctx, x: number, y: number, ukuran: number, tv: number, sinar: number) {
  if (sinar > 0) pendarHangat(ctx, x, y - 0.6 * ukuran, ukuran * (1.4 + 0.08 * Math.sin(3 * tv)), 0.55 * sinar);
}
