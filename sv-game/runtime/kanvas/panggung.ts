import { salinSisi } from './sisi-panggung';

/** The portrait stage of the canvas games, in their own units. */
export const LEBAR_PANGGUNG = 720;
export const TINGGI_PANGGUNG = 1280;

/**
 * How far the picture goes on above and below the stage, in its units: most phones are taller, and their whole screen is
 * broadcast. Cards, panels and touches keep to the stage. A page has one.
 */
export const luberan = { atas: 0, bawah: 0 };

/**
 * Begins a frame of the page's canvas: what follows is drawn in the stage's units. Also drops the saved states and the clip
 * that a layer left behind when it threw.
 */
export function mulaiPanggung(ctx: CanvasRenderingContext2D) {
  salinSisi(ctx.canvas);
  ctx.reset();
  skalakanPanggung(ctx);
}

/** For the page's canvas, or a layer that covers it. */
export function skalakanPanggung(ctx: CanvasRenderingContext2D) {
  const { canvas } = ctx;
  // Both sides are whole pixels: by the width's scale alone, the last row would keep what earlier frames left there.
  const skalaY = canvas.height / (TINGGI_PANGGUNG + luberan.atas + luberan.bawah);
  ctx.setTransform(canvas.width / LEBAR_PANGGUNG, 0, 0, skalaY, 0, luberan.atas * skalaY);
}

/** Fills the picture's whole width from `dari` to `sampai`, by themselves its upper and its lower edge. */
export function isiPanggung(
  ctx: CanvasRenderingContext2D,
  dari = -luberan.atas,
  sampai = TINGGI_PANGGUNG + luberan.bawah,
) {
  ctx.fillRect(0, dari, LEBAR_PANGGUNG, sampai - dari);
}
