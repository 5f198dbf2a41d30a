/*
 * Bakes the two still pictures that lie in front of the track: a strip of dark onlookers that can
 * be laid end to end, and the ground of the lower market with its lanterns, glow and optional
 * tents. Each builder starts a generator of its own from a fixed seed, so a rebuilt picture looks
 * the same and neither depends on which is built first.
 */
import { jalurGaris } from '../../../runtime/kanvas/jalur';
import {
  buatKanvasLomba,
  type Ctx,
  gambarElipsLomba,
  gambarPelatLomba,
  gambarPendarLomba,
  gradienLinearLomba,
  isiGarisLomba,
} from '../../mesin/kanvas';
import { acakBenihLomba } from '../../mesin/pentas';
import { LEBAR_PANGGUNG_LOMBA } from '../../mesin/tetapan';
import { PALET_KUALIBELANGA as PALET } from '../palet';
import { LEBAR_LATAR_LOMBA } from '../tetapan';

// The dark half of the market in front of the track, over which the gift cards stand.

const TINGGI_KERUMUNAN = 160;
const TINGGI_BAWAH = 580;
const WARNA_LAMPION = [PALET.lampuPanas, PALET.tendaB, '#F6596E', PALET.tendaA];

function lukisSiluet(ctx: Ctx, x: number, y: number, ukuran: number, warna: string) {
  gambarElipsLomba(ctx, x, y, 0.5 * ukuran, 0.55 * ukuran, warna);
  // The body is as tall as the whole strip and starts below its top, so it runs off the lower edge
  // and its rounded bottom corners stay hidden.
  gambarPelatLomba(ctx, x - 0.9 * ukuran, y + 0.45 * ukuran, 1.8 * ukuran, TINGGI_KERUMUNAN, 0.7 * ukuran, warna, 0);
}

/** Heads and shoulders, as a strip that repeats. */
export function buatKerumunanDepanKualibelanga(): HTMLCanvasElement {
  const ctx = buatKanvasLomba(LEBAR_LATAR_LOMBA, TINGGI_KERUMUNAN);
  const acak = acakBenihLomba(31);
  for (let i = 0; i < 40; i++) {
    // Position and size are drawn before the copies are made. Drawn inside the inner loop, they
    // would differ between the copies, and the two halves of a person on the seam would not fit.
    const x = 36 * i + 12 * acak();
    const y = 40 + 30 * acak();
    const ukuran = 26 + 12 * acak();
    // Who stands on the seam is painted at both ends.
    for (const ulang of [-1, 0, 1]) {
      lukisSiluet(ctx, x + ulang * LEBAR_LATAR_LOMBA, y, ukuran, i % 2 ? '#2C1A48' : '#1E1236');
    }
  }
  // With source-atop the warm tint falls only on painted pixels, so the gaps between the heads
  // stay clear and the track shows through.
  ctx.globalCompositeOperation = 'source-atop';
  ctx.fillStyle = 'rgba(255,138,61,.12)';
  ctx.fillRect(0, 0, LEBAR_LATAR_LOMBA, TINGGI_KERUMUNAN);
  return ctx.canvas;
}

function lukisTenda(ctx: Ctx, x: number, y: number) {
  jalurGaris(ctx, x - 14, y, x + 70, y - 56);
  ctx.lineTo(x + 154, y);
  isiGarisLomba(ctx, '#2A1842', 0);
  gambarPelatLomba(ctx, x, y, 140, 220, 0, gradienLinearLomba(ctx, 0, y, 0, y + 220, ['#201233', '#170C22']), 0);
  for (const dx of [24, 82]) gambarPelatLomba(ctx, x + dx, y + 44, 34, 42, 5, 'rgba(255,194,74,.16)', 0);
}

function lukisLampion(ctx: Ctx) {
  ctx.beginPath();
  ctx.moveTo(0, 40);
  // Each bow hangs from y = 40 with its control point at 78, so its middle is at (40 + 78) / 2 =
  // 59. The lanterns below are centred there, at x = 45, 135 and so on, with y = 60.
  for (let x = 0; x < LEBAR_PANGGUNG_LOMBA; x += 90) ctx.quadraticCurveTo(x + 45, 78, x + 90, 40);
  isiGarisLomba(ctx, null, 2, '#4A3566');
  ctx.globalAlpha = 0.75;
  for (let i = 0; i < 9; i++) {
    const x = 45 + 90 * i;
    gambarPendarLomba(ctx, x, 60, 44, 'rgba(255,170,80,.5)');
    gambarElipsLomba(ctx, x, 60, 11, 13, WARNA_LAMPION[i % WARNA_LAMPION.length], 2);
  }
  ctx.globalAlpha = 1;
}

/** Without its tents it is the ground for the painted stalls. */
export function buatLatarBawahKualibelanga(bertenda: boolean): HTMLCanvasElement {
  const ctx = buatKanvasLomba(LEBAR_PANGGUNG_LOMBA, TINGGI_BAWAH);
  const acak = acakBenihLomba(41);
  ctx.fillStyle = gradienLinearLomba(ctx, 0, 0, 0, TINGGI_BAWAH, ['#24142E', '#180D22', '#120A16']);
  ctx.fillRect(0, 0, LEBAR_PANGGUNG_LOMBA, TINGGI_BAWAH);
  lukisLampion(ctx);
  // Without tents the loop takes no draws, so the glow spots that follow lie elsewhere than in the
  // picture with tents.
  for (let i = 0; bertenda && i < 5; i++) lukisTenda(ctx, 160 * i - 20 + 30 * acak(), 160 + 40 * acak());
  for (let i = 0; i < 12; i++) {
    gambarPendarLomba(ctx, LEBAR_PANGGUNG_LOMBA * acak(), 140 + 360 * acak(), 50 + 50 * acak(), 'rgba(255,170,80,.1)');
  }
  return ctx.canvas;
}
