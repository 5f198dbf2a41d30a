/*
 * Paints one layer of the particle pool per call, either the screen's or the world's.
 * lukisPartikel skips what is dead, faded or far outside, projects world particles to canvas
 * points, sets opacity and blending, and passes the point and the current size to lukisButir,
 * which picks the shape by kind. The records are only read here; their movement and ageing happen
 * elsewhere.
 */
import { campur } from '../../../runtime/kanvas/easing';
import { type Ctx, jalurLingkaran } from '../../../runtime/kanvas/jalur';
import { gambarSprite, gambarTeksGaris, RENDER_25 } from '../../kanvas';
import type { ButirPartikel } from './partikel';

/** How far outside the canvas a particle is still drawn. */
const TEPI = 60;
/**
 * One scratch point for all projections: x and y are taken out of it before the next particle
 * overwrites it.
 */
const titik = { x: 0, y: 0 };
const letakSprite = { putar: 0 };

function lukisGores(ctx: Ctx, b: ButirPartikel, x: number, y: number, w: number, zoom: number) {
  // The tail points back along the movement. On the screen it is 0.03 s of travel long; in the
  // world du 4 and dv 2 give 1.8 times the zoom sideways.
  const ekorX = b.layar ? 0.03 * b.vx : 0.9 * (b.du - b.dv) * zoom;
  const ekorY = b.layar ? 0.03 * b.vy : (0.45 * (b.dv - b.du) - b.dz) * zoom;
  ctx.strokeStyle = b.warna;
  ctx.lineWidth = b.jenis === 'hujan' ? b.tebal || 1.5 : Math.max(1.5, 0.35 * w);
  ctx.beginPath();
  ctx.moveTo(x, y);
  ctx.lineTo(x - ekorX, y - ekorY);
  ctx.stroke();
}

function jalurKonfeti(ctx: Ctx, x: number, y: number, w: number, rot: number) {
  // Half the long side, turned by rot. At rot 0 the corners lie w / 2 to the sides and w / 4 up
  // and down, a strip twice as wide as high.
  const c = (Math.cos(rot) * w) / 2;
  const s = (Math.sin(rot) * w) / 2;
  ctx.beginPath();
  ctx.moveTo(x + c - s / 2, y + s + c / 2);
  ctx.lineTo(x - c - s / 2, y - s + c / 2);
  ctx.lineTo(x - c + s / 2, y - s - c / 2);
  ctx.lineTo(x + c + s / 2, y + s - c / 2);
}

function jalurTetes(ctx: Ctx, x: number, y: number, w: number) {
  ctx.beginPath();
  ctx.moveTo(x, y - w);
  ctx.quadraticCurveTo(x + 0.7 * w, y + 0.2 * w, x, y + 0.45 * w);
  ctx.quadraticCurveTo(x - 0.7 * w, y + 0.2 * w, x, y - w);
}

function lukisButir(ctx: Ctx, b: ButirPartikel, x: number, y: number, w: number, zoom: number) {
  if (b.jenis === 'percik' || b.jenis === 'hujan') lukisGores(ctx, b, x, y, w, zoom);
  else if (b.jenis === 'teks') gambarTeksGaris(ctx, b.teks, x, y, w, b.warna);
  else if (b.jenis === 'sprite') {
    letakSprite.putar = 0.15 * b.rot;
    // `w` has the zoom in it already.
    gambarSprite(ctx, b.id, x, y, ((b.k || 0.6) * w) / b.uk0, letakSprite);
  } else {
    if (b.jenis === 'konfeti') jalurKonfeti(ctx, x, y, w, b.rot);
    else if (b.jenis === 'tetes') jalurTetes(ctx, x, y, w);
    else jalurLingkaran(ctx, x, y, w / 2);
    ctx.fillStyle = b.warna;
    ctx.fill();
  }
}

/** Draws the screen's particles, or the world's. */
export function lukisPartikel(ctx: Ctx, kolam: readonly ButirPartikel[], layar: boolean): void {
  const { W, H, proj } = RENDER_25;
  const zoom = layar ? 1 : proj.zoom;
  let menyala = false;
  ctx.globalCompositeOperation = 'source-over';
  for (const b of kolam) {
    if (!b.hidup || b.layar !== layar) continue;
    const j = b.t / b.umur;
    // Full strength until 70 % of the life, then a linear fade: at 85 % half of `a` is left.
    const alfa = b.a * Math.min(1, (1 - j) / 0.3);
    if (alfa <= 0.01) continue;
    const { x, y } = layar ? b : proj.keLayar(b.u, b.v, b.z, titik);
    if (x < -TEPI || x > W + TEPI || y < -TEPI || y > H + TEPI) continue;
    // Fire is added to the picture as light. The mode is touched only where fire and other kinds
    // meet in the pool, and put back after the loop.
    if (menyala !== (b.jenis === 'api')) {
      menyala = !menyala;
      ctx.globalCompositeOperation = menyala ? 'lighter' : 'source-over';
    }
    ctx.globalAlpha = alfa;
    lukisButir(ctx, b, x, y, campur(b.uk0, b.uk1, j) * zoom, zoom);
  }
  ctx.globalAlpha = 1;
  if (menyala) ctx.globalCompositeOperation = 'source-over';
}
