/*
 * Lays a dark radial gradient over the whole view, at a strength that the caller gives for each
 * frame. The gradient, or the picture painted from it, is kept between frames and dropped when the
 * view's size or pixel scale changes. Strength is applied through the canvas alpha, so a change of
 * strength needs no repaint.
 */
import type { Ctx } from '../../runtime/kanvas/jalur';
import { ADEGAN_25, RENDER_25 } from '../kanvas';

/**
 * At 720 by 1280 the middle stays clear for 252 px around (360, 704), and full darkness would come
 * at 960 px, beyond the corners.
 */
function buatGradien(ctx: Ctx, W: number, H: number) {
  const gradien = ctx.createRadialGradient(
    W / 2,
    0.55 * H,
    0.35 * Math.min(W, H),
    W / 2,
    0.55 * H,
    0.75 * Math.max(W, H),
  );
  gradien.addColorStop(0, 'rgba(5,8,20,0)');
  gradien.addColorStop(1, 'rgba(5,8,20,1)');
  return gradien;
}

/** Darkens the corners. The sloped road, whose frames cost more, has it painted once into a picture. */
export function buatVinyet(): (ctx: Ctx, kuat: number) => void {
  const ukuran = { W: 0, H: 0, pxs: 0 };
  let gradien: CanvasGradient | null = null;
  let gambar: HTMLCanvasElement | null = null;

  function lukisGambar() {
    const { W, H, pxs } = ukuran;
    const kanvas = Object.assign(document.createElement('canvas'), {
      width: Math.round(W * pxs),
      height: Math.round(H * pxs),
    });
    const g = kanvas.getContext('2d');
    if (!g) return null;
    // Scaled so that the gradient uses view units while the picture has the screen's pixel
    // density.
    g.scale(pxs, pxs);
    g.fillStyle = buatGradien(g, W, H);
    g.fillRect(0, 0, W, H);
    return kanvas;
  }

  return (ctx, kuat) => {
    const { W, H, pxs } = RENDER_25;
    if (W !== ukuran.W || H !== ukuran.H || pxs !== ukuran.pxs) {
      Object.assign(ukuran, { W, H, pxs });
      gradien = gambar = null;
    }
    // Frees the picture as soon as the flag goes off, even in frames that draw nothing.
    if (!ADEGAN_25.polesDunia) gambar = null;
    // Written this way round so that NaN also draws nothing.
    if (!(kuat > 0)) return;
    // If no context was available the picture stays null, the gradient is used for this frame, and
    // the next frame tries again.
    if (ADEGAN_25.polesDunia) gambar ??= lukisGambar();
    ctx.globalAlpha = kuat;
    if (gambar) ctx.drawImage(gambar, 0, 0, W, H);
    else {
      gradien ??= buatGradien(ctx, W, H);
      ctx.fillStyle = gradien;
      ctx.fillRect(0, 0, W, H);
    }
    ctx.globalAlpha = 1;
  };
}
