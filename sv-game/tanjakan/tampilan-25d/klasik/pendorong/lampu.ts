// Hazard lights, roof lamp and loudspeakers of the vehicles that have them.
import { type Ctx, jalurElips } from '../../../../runtime/kanvas/jalur';
import { ambilBidang, gambarCahaya, gradienBulat, isiBergaris, type PoseSprite, RENDER_25 } from '../../../kanvas';

/**
 * The glow fades from the given colour at the centre to full transparency at the rim.
 */
const pijar = (warna: string) =>
  gradienBulat([
    [0, warna],
    [1, 'rgba(255,160,40,0)'],
  ]);
const HAZARD = pijar('rgba(255,160,40,0.85)');
const LAMPU_ATAP = pijar('rgba(255,236,120,0.7)');
const SPEAKER = [1, 3, 5, 7, 9].map((nomor) => `speaker-${nomor}`);

const a = { x: 0, y: 0 };
const b = { x: 0, y: 0 };

function gambarDentum(ctx: Ctx, pose: PoseSprite) {
  const { zoom } = RENDER_25.proj;
  // Runs from 0 to 1 and starts again. Halfway, the ring's radii are 17 and 11.5 px at zoom 1 and
  // its opacity is 0.4.
  const fase = (2.2 * RENDER_25.waktu) % 1;
  // Kept because the assignments below replace the canvas's opacity; without this factor the rings
  // of a fading pusher would stay bright.
  const alfa = ctx.globalAlpha;
  ctx.save();
  ctx.globalAlpha = (1 - fase) * 0.8 * alfa;
  for (const nama of SPEAKER) {
    if (!pose.titik(nama, a)) continue;
    jalurElips(ctx, a.x, a.y, (6 + 22 * fase) * zoom, (4 + 15 * fase) * zoom, -0.45);
    isiBergaris(ctx, '', 2.5 * zoom, fase < 0.5 ? '#CE60DB' : '#55C7D3');
  }
  const neon = ambilBidang(pose.id, 'neon');
  // The neon is a line, so it needs both of its end points.
  if (neon && neon.length >= 2 && pose.titik(neon[0], a) && pose.titik(neon[1], b)) {
    ctx.globalAlpha = 0.55 * alfa;
    ctx.globalCompositeOperation = 'lighter';
    ctx.beginPath();
    ctx.moveTo(a.x, a.y);
    ctx.lineTo(b.x, b.y);
    isiBergaris(ctx, '', 5 * zoom, '#CE60DB');
  }
  ctx.restore();
}

export function gambarLampu(ctx: Ctx, alias: string, pose: PoseSprite, sudahTiba: boolean): void {
  const { waktu, proj } = RENDER_25;
  // The hazards are lit for half of each cycle.
  if (alias === 'mobil' && Math.sin(9 * waktu) > 0) {
    const lampu = ambilBidang(pose.id, 'hazard');
    if (lampu) for (const satu of lampu) if (pose.titik(satu, a)) gambarCahaya(ctx, HAZARD, a.x, a.y, 9 * proj.zoom);
  } else if (alias === 'gokartLawan' && Math.sin(5 * waktu) > 0.2) {
    // The threshold of 0.2 keeps the roof lamp lit for a little less than half of its cycle, about
    // 44%.
    if (pose.titik('lampuAtap', a)) gambarCahaya(ctx, LAMPU_ATAP, a.x, a.y, 8 * proj.zoom);
  } else if (alias === 'tnt' && sudahTiba) gambarDentum(ctx, pose);
}
